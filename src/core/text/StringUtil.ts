/** Placeholders, large numbers, empty texts. */
import { toFixedNumber } from '../utils/numbers.ts';

type Value = string | number | null | undefined;

/** Fills "[0]", "[1]" … in order; what a value brings in is filled too. */
export function format(template: string, ...values: Value[]): string {
  return values.reduce<string>((text, value, i) => text.replaceAll(`[${i}]`, () => `${value ?? ''}`), template);
}

/** The same for "{0}", "{1}" … */
export function substitute(template: string | null | undefined, ...values: Value[]): string {
  return values.reduce<string>((text, value, i) => text.replaceAll(`{${i}}`, () => `${value ?? ''}`), template ?? '');
}

/** Gold is always shown in full. */
const goldId = 2;

/** An amount in 万 from ten thousand, in 亿 from a hundred million. */
export function convertNumber(amount: number, decimals = 2, itemId = 0): string {
  if (itemId === goldId || amount < 1e4) return `${amount}`;
  return amount >= 1e8 ? `${toFixedNumber(amount / 1e8, decimals)}亿` : `${toFixedNumber(amount / 1e4, decimals)}万`;
}

/** True for nothing, "" and 0. */
export function isNullOrEmpty(value: unknown): boolean {
  return value === undefined || value === null || value === '' || value === 0;
}

export function removeAllSpaces(text: string): string {
  return text.replace(/\s/g, '');
}

export function capitalizeFirstLetter(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}
