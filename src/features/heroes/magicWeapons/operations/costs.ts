/** What the stars of magic weapons cost, as game and zone both read it. */

/** So many copies of a weapon, or with a `color` so many of anything that counts as of this grade. What the game doesn't know is empty. */
export interface WeaponCost {
  base_id?: number;
  color?: number;
  num?: number;
}

/** What stands in for weapons as material, by their grades. */
export const fodder: Readonly<Record<number, readonly number[] | undefined>> = { 3: [1001210], 4: [1001200] };

/** Reads "{self,1},{color_rand,3,2}". */
export function weaponCosts(baseId: number, text: string): WeaponCost[] {
  return text.slice(1, -1).split('},{').map(entry => {
    const [kind, ...values] = entry.split(',').map(value => value.trim());
    const [first, second] = values.map(Number);
    if (kind === 'self') return { base_id: baseId, num: first };
    return kind === 'color_rand' ? { base_id: 0, color: first, num: second } : {};
  });
}
