/** The skins and text styles that the build has compiled: whoever starts the game says where they come from. */

export interface ThemeAdapter {
  /** Makes the theme's skins and styles known; fails if they can't be had. */
  getTheme(address: string): Promise<unknown>;
}

let adapter: ThemeAdapter | undefined;

/** Set once, before the first skin is built. */
export function setThemeAdapter(value: ThemeAdapter): void {
  adapter = value;
}

export async function loadTheme(address: string): Promise<void> {
  if (!adapter) throw new Error('No theme adapter is set');
  await adapter.getTheme(address);
}
