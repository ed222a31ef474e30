/** Where the hall of battles shows what was fought in a mode. */
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { EMchType } from '../../../../src/features/contests/videos/VdoConst.ts';
import type { BattleRecord } from '../../../battle/Records.ts';

export const pages = {
  arena: EMchType.mcht2, warlords: EMchType.mcht3, duels: EMchType.mcht4, warlordsKf: EMchType.mcht5, ladder: EMchType.mcht6,
} as const;

const pagesByMode: Readonly<Record<number, number | undefined>> = {
  [ERoundFightType.arena]: pages.arena, [ERoundFightType.swd]: pages.arena, [ERoundFightType.warlords]: pages.warlords,
  [ERoundFightType.challenge]: pages.duels, [ERoundFightType.warlordsKf]: pages.warlordsKf, [ERoundFightType.kflol]: pages.ladder,
};

/** None for battles that the hall doesn't show. */
export const pageOf = ({ fight: { type } }: BattleRecord): number | undefined => pagesByMode[type];

/** From this rank on a battle is one of the ten best. */
const best = 10;

/** What a page's lists choose by: the ten best, the matches of a tournament's round, or the ladder's season; 0 if it is nothing of that. */
export function kindOf(record: BattleRecord): number {
  const ranks = (record.fighters ?? []).map(({ rank = 0 }) => rank).filter(rank => rank > 0);
  switch (pageOf(record)) {
    case pages.arena: return ranks.some(rank => rank <= best) ? best : 0;
    case pages.ladder: return record.season ?? 1;
    case pages.duels: return 0;
    default: return ranks[0] ?? 0;
  }
}
