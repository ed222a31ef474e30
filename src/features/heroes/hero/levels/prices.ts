/** What levels cost: alike for the screens and for the zone. */
import type { Cost, LevelRow } from '../kinds/rows.ts';

export interface Purse {
  hero_exp: number;
  coin: number;
}

/** Levels that are bought together, and what they cost. */
export interface LevelPrice extends Purse {
  num: number;
}

/** A press of the button buys so many levels; from the level `singly` on, one. */
const [together, singly] = [5, 60];

export const amountOf = (loss: Cost[], label: string): number => loss.reduce((sum, one) => one.label === label ? sum + one.num : sum, 0);

export const isRaisedSingly = (lev: number): boolean => lev >= singly;

/** Up to which level a press may raise a hero. */
export function levelInReach(lev: number, cap: number): number {
  return isRaisedSingly(lev) ? lev + 1 : Math.min(lev + together, cap);
}

/** The levels from `first` up to `end` that a purse suffices for: what is too dear is passed over. */
export function affordableLevels(levels: Record<string, LevelRow>, career: number, first: number, end: number, purse: Purse): LevelPrice {
  const sum = { hero_exp: 0, coin: 0, num: 0 };
  for (let lev = first; lev < end; lev++) {
    const loss = levels[10_000 * career + lev]?.loss;
    if (!loss) continue;
    const [hero_exp, coin] = [sum.hero_exp + amountOf(loss, 'hero_exp'), sum.coin + amountOf(loss, 'coin')];
    if (hero_exp <= purse.hero_exp && coin <= purse.coin) Object.assign(sum, { hero_exp, coin, num: sum.num + 1 });
  }
  return sum;
}
