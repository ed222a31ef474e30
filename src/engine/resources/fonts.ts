import { fontsChanged, setDefaultFont } from '../text/looks.ts';
import { warn } from '../warn.ts';

/** Fetches a font from exactly this address, for the text styles that name its family. Gives false if it can't be had. */
export async function loadFont(family: string, address: string): Promise<boolean> {
  // Without a page there are only the machine's own fonts.
  if (typeof FontFace === 'undefined') return false;
  try {
    document.fonts.add(await new FontFace(family, `url("${address}")`).load());
    fontsChanged();
    return true;
  } catch {
    warn(`the font ${address} can't be loaded`);
    return false;
  }
}

/** The same for all text; without it the device's font stays. */
export async function loadDefaultFont(family: string, address: string): Promise<void> {
  if (await loadFont(family, address)) setDefaultFont(family);
}
