/** The text styles that the build has compiled: whoever starts the game says where they come from. */

export interface ThemeAdapter {
  /** Makes the text styles known, and the skins of the engine's components; fails if they can't be had. */
  getTheme(address: string): Promise<unknown>;
}

let adapter: ThemeAdapter = {
  getTheme: () => Promise.reject(new Error('No theme adapter is set')),
};

/** Set before the first skin is built. */
export function setThemeAdapter(value: ThemeAdapter): void {
  adapter = value;
}

export function loadTheme(address: string): Promise<unknown> {
  return adapter.getTheme(address);
}
