/** Base64 of byte strings: texts whose characters stand for one byte each. */

const base64EncodeChars = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const base64DecodeChars = new Map([...base64EncodeChars].map((character, value) => [character, value]));

export function base64encode(bytes: string): string {
  return btoa(bytes.replace(/[^\0-\xff]/g, character => String.fromCharCode(character.charCodeAt(0) & 0xff)));
}

/** Skips what isn't Base64, as line breaks, and ends with the first "=" that can be an end. */
export function base64decode(text: string): string {
  let bytes = '';
  let bits = 0;
  let group = 0;
  for (let i = 0; i < text.length; i++) {
    const character = String.fromCharCode(text.charCodeAt(i) & 0xff);
    if (character === '=' && group % 4 > 1) break;
    const value = base64DecodeChars.get(character);
    if (value === undefined) continue;
    bits = (bits << 6 | value) & 0xffffff;
    // The second, third and fourth character of a group complete a byte each.
    if (group++ % 4) bytes += String.fromCharCode(bits >> 6 - 2 * ((group - 1) % 4) & 0xff);
  }
  return bytes;
}
