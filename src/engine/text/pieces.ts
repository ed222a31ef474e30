/** Fonts that lie in pieces: which piece holds a letter, and whether it has come. */

/** By family, then by letter. */
const fonts = new Map<string, Map<number, FontFace>>();
let isPatient = true;

/** Whether texts wait for pieces that are under way; otherwise they stand in the device's face until then. */
export function waitForPieces(value: boolean): void {
  isPatient = value;
}

/** Notes which letters a piece holds: "U+4e00,U+4e2d-4e30". */
export function notePiece(family: string, piece: FontFace, unicodeRange: string): void {
  const letters = fonts.get(family) ?? new Map<number, FontFace>();
  fonts.set(family, letters);
  for (const range of unicodeRange.split(',')) {
    const [first, last = first] = range.trim().slice(2).split('-').map(code => parseInt(code, 16));
    for (let code = first; code <= last; code++) letters.set(code, piece);
  }
}

/** Whether a text can be shown by now; fetches what is missing of its own face. What can't be fetched stands in the device's face. */
export function hasLetters(fontFamily: string, text: string): boolean {
  const letters = fonts.get(fontFamily.split(',')[0]);
  if (!letters) return true;
  const missing = new Set(Array.from(text, letter => letters.get(letter.codePointAt(0)!)).filter(piece => piece && !isSettled(piece)));
  // Those who wait hear of failures too, from the page's fonts.
  for (const piece of missing) piece!.load().catch(() => {});
  return !missing.size || !isPatient;
}

const isSettled = ({ status }: FontFace) => status === 'loaded' || status === 'error';
