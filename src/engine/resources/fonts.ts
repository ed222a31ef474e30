import type { FontPieces } from '../formats.ts';
import { fontsChanged, setDefaultFont } from '../text/looks.ts';
import { notePiece, waitForPieces } from '../text/pieces.ts';
import { warn } from '../warn.ts';

/** On a slow line texts wait so many ms for their face. */
const patience = 3000;

/** Fetches a font from exactly this address, and has all text stand in it; without it the device's font stays. */
export async function loadDefaultFont(family: string, address: string): Promise<void> {
  // Without a page there are only the machine's own fonts.
  if (typeof FontFace === 'undefined') return;
  try {
    document.fonts.add(await new FontFace(family, `url("${address}")`).load());
    setDefaultFont(family);
  } catch {
    warn(`the font ${address} can't be loaded`);
  }
}

/** Makes a font known to the text styles that name it. Its pieces come when a text first needs one of their letters, which waits for them. */
export function addFont(family: string, pieces: FontPieces, addressOf: (piece: string) => string): void {
  if (typeof FontFace === 'undefined') return;
  for (const [piece, unicodeRange] of Object.entries(pieces)) {
    const face = new FontFace(family, `url("${addressOf(piece)}")`, { unicodeRange });
    document.fonts.add(face);
    notePiece(family, face, unicodeRange);
  }
  const rewrite = (isPatient: boolean) => {
    waitForPieces(isPatient);
    fontsChanged(family);
  };
  let timer = 0;
  document.fonts.addEventListener('loading', () => timer = window.setTimeout(rewrite, patience, false));
  // Failures end it too.
  document.fonts.addEventListener('loadingdone', () => {
    clearTimeout(timer);
    rewrite(true);
  });
  // Texts that show already ask for theirs.
  fontsChanged(family);
}
