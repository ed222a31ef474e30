/** Bytes as the wire and the map files hold them: little-endian, with one position for reading and writing. */

const decoder = new TextDecoder('utf-8', { ignoreBOM: true });
const encoder = new TextEncoder();

/** Up to here, in bytes read or characters written, a loop is quicker than the platform's coders. */
const shortRead = 48;
const shortWrite = 32;

export class ByteArray {
  /** Where the next read or write starts. */
  position = 0;
  /** How many bytes it holds; a smaller number cuts off the rest. */
  length: number;
  /** What holds the bytes; may have room for more than `length`. */
  bytes!: Uint8Array;
  view!: DataView;

  /** Without bytes an empty one; with bytes it reads (and writes over) exactly these. */
  constructor(bytes: Uint8Array = new Uint8Array(0)) {
    this.hold(bytes);
    this.length = bytes.length;
  }

  clear(): void {
    this.position = this.length = 0;
  }

  readInt8(): number {
    return this.view.getInt8(this.pass(1));
  }

  readUint8(): number {
    return this.view.getUint8(this.pass(1));
  }

  readInt16(): number {
    return this.view.getInt16(this.pass(2), true);
  }

  readUint16(): number {
    return this.view.getUint16(this.pass(2), true);
  }

  readInt32(): number {
    return this.view.getInt32(this.pass(4), true);
  }

  readUint32(): number {
    return this.view.getUint32(this.pass(4), true);
  }

  /** A copy of the next bytes. */
  readBytes(count: number): Uint8Array {
    const start = this.pass(count);
    return this.bytes.slice(start, start + count);
  }

  /** A text after the 16-bit count of its bytes. */
  readText(): string {
    const count = this.readUint16();
    const start = this.pass(count);
    const end = start + count;
    const { bytes } = this;
    if (count > shortRead) return decoder.decode(bytes.subarray(start, end));
    let text = '';
    for (let at = start; at < end; at++) {
      const first = bytes[at];
      if (first < 0x80) {
        text += String.fromCharCode(first);
        continue;
      }
      const code = at + 2 < end ? threeByteCode(first, bytes[at + 1], bytes[at + 2]) : 0;
      if (!code) return decoder.decode(bytes.subarray(start, end));
      text += String.fromCharCode(code);
      at += 2;
    }
    return text;
  }

  /** Writes a signed or unsigned byte; like the wider ones it keeps the low bits of a number that doesn't fit. */
  writeInt8(value: number): void {
    const at = this.grow(1);
    this.view.setInt8(at, value);
  }

  writeInt16(value: number): void {
    const at = this.grow(2);
    this.view.setInt16(at, value, true);
  }

  writeInt32(value: number): void {
    const at = this.grow(4);
    this.view.setInt32(at, value, true);
  }

  writeBytes(bytes: Uint8Array): void {
    const at = this.grow(bytes.length);
    this.bytes.set(bytes, at);
  }

  /** The 16-bit count of its bytes, then the text; throws when the count can't hold it. */
  writeText(text: string): void {
    this.room(2 + text.length * 3);
    const start = this.position + 2;
    const end = writeCharacters(text, this.bytes, start);
    const count = end - start;
    if (count > 0xffff) throw new RangeError(`A text of ${count} bytes is too long`);
    this.view.setUint16(this.position, count, true);
    this.position = end;
    if (end > this.length) this.length = end;
  }

  /** Makes room for so many bytes after the position, so that the view can be written to directly. */
  room(count: number): void {
    const needed = this.position + count;
    if (needed <= this.bytes.length) return;
    const wider = new Uint8Array(Math.max(needed, this.bytes.length * 2, 64));
    wider.set(this.bytes);
    this.hold(wider);
  }

  private hold(bytes: Uint8Array) {
    this.bytes = bytes;
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  }

  /** Steps over bytes that are about to be read; gives where they start. */
  private pass(count: number): number {
    const start = this.position;
    if (count < 0 || start + count > this.length) throw new RangeError(`No ${count} bytes at ${start} of ${this.length}`);
    this.position = start + count;
    return start;
  }

  /** Steps over bytes that are about to be written; gives where they start. May replace `view`. */
  private grow(count: number): number {
    this.room(count);
    const start = this.position;
    this.position = start + count;
    if (this.position > this.length) this.length = this.position;
    return start;
  }
}

/** The character of three UTF-8 bytes, as nearly all Chinese ones are; 0 when they are anything else. */
function threeByteCode(first: number, second: number, third: number): number {
  if ((first & 0xf0) !== 0xe0 || (second & 0xc0) !== 0x80 || (third & 0xc0) !== 0x80) return 0;
  const code = (first & 15) << 12 | (second & 63) << 6 | third & 63;
  return code < 0x800 || code >= 0xd800 && code < 0xe000 ? 0 : code;
}

/** Writes a text as UTF-8; gives where it ends. */
function writeCharacters(text: string, bytes: Uint8Array, start: number): number {
  if (text.length > shortWrite) return encodeWhole(text, bytes, start);
  let at = start;
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    if (code < 0x80) {
      bytes[at++] = code;
    } else if (code < 0x800) {
      bytes[at++] = 0xc0 | code >> 6;
      bytes[at++] = 0x80 | code & 63;
    } else if (code < 0xd800 || code > 0xdfff) {
      bytes[at++] = 0xe0 | code >> 12;
      bytes[at++] = 0x80 | code >> 6 & 63;
      bytes[at++] = 0x80 | code & 63;
    } else {
      return encodeWhole(text, bytes, start);
    }
  }
  return at;
}

function encodeWhole(text: string, bytes: Uint8Array, start: number): number {
  return start + encoder.encodeInto(text, bytes.subarray(start)).written;
}
