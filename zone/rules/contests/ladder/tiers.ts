/** The tiers of the ladder, and how a match moves somebody on them. */
import table from '../../../../resource/config/game/kfdan_data.json' with { type: 'json' };
import type { Tier } from '../../../../src/features/contests/ladder/KfLolConst.ts';

export const tiers: Record<number, Tier | undefined> = table[2];
export const highest = Object.keys(tiers).length;

export interface Climb {
  level: number;
  exp: number;
  /** Who has filled his tier fights for the next one: how that went so far, 1 won, 0 lost. */
  series?: number[];
}

/** What a match fills of a tier, or takes. */
const [won, lost] = [1 / 4, 1 / 10];

/** Where somebody stands after a match. */
export function climb({ level, exp, series }: Climb, isWon: boolean): Climb {
  const { need_exp: full, cond } = tiers[level]!;
  if (series) return decide(level, [...series, Number(isWon)], cond === 1 ? 1 : 2);
  const next = exp + (isWon ? won : -lost) * full;
  if (next < 0) return level > 1 ? { level: level - 1, exp: tiers[level - 1]!.need_exp * (1 - lost) } : { level, exp: 0 };
  if (next < full) return { level, exp: next };
  return { level, exp: full, ...level < highest && { series: [] } };
}

/** It ends with so many bouts won or lost. */
function decide(level: number, series: number[], needed: number): Climb {
  const wins = series.filter(Boolean).length;
  const { need_exp: full } = tiers[level]!;
  if (wins === needed) return { level: level + 1, exp: 0 };
  return series.length - wins === needed ? { level, exp: full * (1 - lost) } : { level, exp: full, series };
}
