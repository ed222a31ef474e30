/** How a role goes through the terms of the eight trigrams. */
import { EActSt } from '../../../../src/features/adventures/exploration/ElrConst.ts';
import { dayOf } from '../../calendar.ts';
import { sendEarned } from '../../letters.ts';
import type { Role } from '../../../role.ts';
import { explorationResult } from '../../../roles/adventures/exploration.ts';
import type { Zone } from '../../../zone.ts';
import { payOf, rankOf, standings } from './ranking.ts';
import { newRun } from './run.ts';
import { type Term, termAt } from './terms.ts';

/** So many points come each day, and there can't be more. */
const pointsADay = 40;
export const mostPoints = 80;

/** For testers the eight trigrams may be ahead of the calendar. */
export const momentOf = (zone: Zone): number => zone.seconds + zone.store.world.trigrams_lead;
export const termOf = (zone: Zone): Term => termAt(momentOf(zone));
export const toClock = (moment: number, zone: Zone): number => moment - zone.store.world.trigrams_lead;

export const newSeed = (): number => Math.floor(Math.random() * 2 ** 20);

/** A term begins, its days bring points, and when it's over its ranks are paid. */
export function passTerm(role: Role, zone: Zone): Term {
  const { exploration } = role;
  const term = termOf(zone);
  if (exploration.result.term !== term.start) {
    Object.assign(exploration, {
      before: exploration.result, result: explorationResult(term.start), run: newRun(newSeed()), points: 0, points_day: 0, bought: {},
    });
    zone.store.touch(role);
  }
  const today = dayOf(momentOf(zone) * 1000);
  if (term.status === EActSt.open && exploration.points_day < today) {
    const days = today - Math.max(exploration.points_day, dayOf(term.start * 1000) - 1);
    exploration.points = Math.min(mostPoints, exploration.points + pointsADay * days);
    exploration.points_day = today;
    zone.store.touch(role);
  }
  payRank(role, term, zone);
  return term;
}

function payRank(role: Role, term: Term, zone: Zone) {
  const { before, result } = role.exploration;
  for (const one of term.status === EActSt.open ? [before] : [before, result]) {
    if (!one.cleared || one.is_paid) continue;
    one.is_paid = true;
    sendRank(role, one.term, zone);
  }
}

function sendRank(role: Role, term: number, zone: Zone) {
  const { end } = termAt(term);
  const rank = rankOf(standings(zone.store.inhabitants(role.zone_id, dayOf(toClock(end, zone) * 1000) - 1), term, end), role);
  const gains = payOf(rank);
  sendEarned(role, { title: '奇门八卦排名奖励', text: `本期八卦阵已经结束，你在奇门八卦排行榜上名列第${rank}。\n谨奉薄礼，下期阵中再会。`, gains }, zone);
}
