/** Battles that can be watched again: they are fought anew, and come out the same. */
import type { int64 } from '../../../src/net/int64.ts';
import type { Answer, AnswerNumber } from '../../../src/net/schema/index.ts';
import { fight } from '../../battle/fight.ts';
import type { BattleRecord } from '../../battle/Records.ts';
import { shownRecords } from '../../battle/shows.ts';
import { refuse } from '../../desk.ts';
import type { Zone } from '../../zone.ts';
import { topDuel, topDuels } from '../contests/swordArena/records.ts';
import { boutPart, recallBout } from '../contests/tournament/contest.ts';
import { invented } from '../contests/videos/invented.ts';

/**
 * Battles between invented people, and those of tournaments, are kept nowhere: the lower half of their number tells all of them. By the
 * upper half, which is 0 for battles that were fought.
 */
const inventors: Readonly<Record<number, (number: number, zone: Zone) => BattleRecord | undefined>> = { 1: invented, [boutPart]: recallBout, [topDuels]: topDuel };

/** None when it is forgotten by now. */
export const recordAt = (id: int64, zone: Zone): BattleRecord | undefined =>
  id.highInt ? inventors[id.highInt]?.(id.lowInt, zone) : zone.store.records.find(id.lowInt);

/** What happened in a battle; `command` refuses when that is forgotten. */
export function recall(id: int64, zone: Zone, command: AnswerNumber): Answer<14002> {
  const kept = recordAt(id, zone);
  const report = kept ? fight(kept.fight).report : shownRecords[id.dataNum]?.() ?? refuse(command, '战报已经过期');
  return { ...report, record_type: 1 };
}
