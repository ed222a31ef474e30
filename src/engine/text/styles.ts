/** The theme's named text styles. */
import { warn } from '../warn.ts';
import type { TextSettings } from './Label.ts';

/** Members of this type take the name of a text style; in skins the build checks it. */
export type TextStyleName = string;

const styles = new Map<string, Partial<TextSettings>>();

export function addTextStyles(rows: Record<string, Partial<TextSettings>>): void {
  for (const [name, row] of Object.entries(rows)) styles.set(name, row);
}

export function textStyle(name: string): Partial<TextSettings> {
  const style = styles.get(name);
  if (!style) warn(`there is no text style ${name}`);
  return style ?? {};
}
