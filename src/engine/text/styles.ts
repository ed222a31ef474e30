/** What can be set on a text, and the theme's named sets of it. */
import { warn } from '../warn.ts';
import type { LookSettings } from './looks.ts';

export type TextAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

/** The name of one of the theme's sets: skins are checked for it. */
export type TextStyleName = string;

/** All that a label, or a named text style, can set. */
export interface TextSettings extends LookSettings {
  textAlign: TextAlign;
  verticalAlign: VerticalAlign;
  /** Added between two lines. */
  lineSpacing: number;
}

export const textDefaults: TextSettings = {
  textColor: 0xffffff, size: 24, bold: false, italic: false, underline: false, stroke: 0, strokeColor: 0, fontFamily: '',
  letterSpacing: 0, textAlign: 'left', verticalAlign: 'top', lineSpacing: 0,
};

const styles = new Map<string, Partial<TextSettings>>();

export function addTextStyles(rows: Record<string, Partial<TextSettings>>): void {
  for (const [name, row] of Object.entries(rows)) styles.set(name, row);
}

/** What a set names; an empty name stands for none. */
export function textStyle(name: TextStyleName): Partial<TextSettings> {
  const style = styles.get(name);
  if (!style && name) warn(`there is no text style ${name}`);
  return style ?? {};
}
