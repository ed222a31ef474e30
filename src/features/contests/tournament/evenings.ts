/** When the tournaments are held: the client counts down to the same moments at which the zone begins them. */
import { ERoundFightType } from '../../../core/lists/FightConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { lastBegun, type Phase, phaseAt } from '../../../core/utils/phases.ts';
import { daySeconds, dayStart } from '../../../core/utils/serverDay.ts';

interface Tournament {
  /** It is over long before midnight; its end shows until then. */
  evening: Phase;
  /** Opens it to a player. */
  needs: number;
  fight: number;
}

/** The zone's own, 群仙夺魁, and the one between servers, 乾坤大会. */
export const tournaments = {
  local: { evening: { from: 21, to: 24, days: [2, 4] }, needs: FunOpenType.QUN_XIAN_DUO_KUI, fight: ERoundFightType.warlords },
  cross: { evening: { from: 21, to: 24, days: [6] }, needs: FunOpenType.KF_WARLORDS, fight: ERoundFightType.warlordsKf },
} as const satisfies Record<string, Tournament>;

export type TournamentKind = keyof typeof tournaments;

/** None before this day of a server. */
export const firstDay = 3;

/** The first that hasn't begun yet, for a server that opened then; all in seconds. */
export function nextStart(kind: TournamentKind, now: number, openTime: number): number {
  const from = Math.max(now, dayStart(openTime) + (firstDay - 1) * daySeconds);
  const { start, end } = phaseAt([tournaments[kind].evening], from);
  return start > now ? start : phaseAt([tournaments[kind].evening], end).start;
}

/** The last that has begun. */
export const lastStart = (kind: TournamentKind, now: number): number => lastBegun([tournaments[kind].evening], now).start;

/** Whether an evening is on, or over only since today. */
export const isEvening = (kind: TournamentKind, now: number): boolean => phaseAt([tournaments[kind].evening], now).isOn;

/** Until Friday at seven nobody knows who takes part between servers. */
const undrawn: Phase[] = [{ from: 0, to: 24, days: [1, 2, 3, 4] }, { from: 0, to: 7, days: [5] }];
export const isUndrawn = (now: number): boolean => phaseAt(undrawn, now).isOn;
