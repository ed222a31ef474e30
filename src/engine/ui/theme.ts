/** The skins and text styles that the build has compiled: whoever starts the game says where they come from. */

export interface ThemeAdapter {
  /** Makes the text styles known, and the skins that the first screens need; fails if they can't be had. */
  getTheme(address: string): Promise<unknown>;
  /** The same for all other skins, and for what they need. */
  getOtherSkins(): Promise<unknown>;
}

let adapter: ThemeAdapter = {
  getTheme: () => Promise.reject(new Error('No theme adapter is set')),
  getOtherSkins: () => Promise.resolve(),
};
let others: Promise<unknown> | undefined;

/** Set before the first skin is built. */
export function setThemeAdapter(value: ThemeAdapter): void {
  adapter = value;
  others = undefined;
}

export function loadTheme(address: string): Promise<unknown> {
  return adapter.getTheme(address);
}

/** To be waited for before any but the first screens open. Loads once, whoever asks; after a failure the next one tries again. */
export function loadOtherSkins(): Promise<unknown> {
  return others ??= adapter.getOtherSkins().catch((error: Error) => {
    others = undefined;
    throw error;
  });
}
