import { setDefaultFont } from '../text/looks.ts';
import { warn } from '../warn.ts';

/** Fetches a font from exactly this address, and writes all text in it from then on; without it the device's font stays. */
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
