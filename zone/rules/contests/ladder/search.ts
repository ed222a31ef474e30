/** Before a match of the ladder: a rival is sought and found, and both wait for it to begin. */
import { matchType } from '../../../../src/features/contests/ladder/KfLolConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import type { Side } from '../../../battle/sides.ts';
import { answer, type Message } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { Told } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { fightRival, teamShown } from './matches.ts';
import { renew } from './renewal.ts';
import { isAmongBest, seasonAt } from './seasons.ts';
import { drawRival, type Rival, sidesOf } from './teams.ts';

/** So long a rival is sought, and so long both wait then, in seconds. */
const [seekTime, waitTime] = [3, 10];

/** It ends with the connection: then nothing has happened. */
interface Search {
  /** A `matchType`. */
  type: number;
  /** The day to which the match counts, and its season. */
  day: number;
  season: number;
  /** When a rival turns up, or the match begins, in seconds. */
  next: number;
  rival?: Rival;
}

const searches = new Told<Search | undefined>();

export const searchOf = (role: Readonly<Role>): Readonly<Search> | undefined => searches.get(role);

export const contestOf = (role: Readonly<Role>, zone: Zone): number => isAmongBest(role, zone) ? matchType.top : matchType.regular;

export function beginSearch(role: Role, zone: Zone): void {
  const { day, season } = role.ladder;
  searches.set(role, { type: contestOf(role, zone), day, season, next: zone.seconds + seekTime });
}

/** Time has passed: answers what a client hears of its search. */
export function goOnSearching(role: Role, zone: Zone): Message[] {
  const search = searches.get(role);
  if (!search || search.next > zone.seconds) return [];
  zone.store.touch(role);
  if (search.rival || search.season !== seasonAt(zone).id) return beginMatch(role, zone);
  search.rival = drawRival(role, renew(role, zone).level, zone);
  search.next = zone.seconds + waitTime;
  return [answer(14303, showMatch(role, zone))];
}

/** Nobody has to wait for his rival; in the next season nobody waits any more. */
export function beginMatch(role: Role, zone: Zone): Message[] {
  const { type, day, season, rival } = searches.get(role)!;
  searches.set(role, undefined);
  const ended = answer(14309, { match_status: 0 });
  if (!rival || season !== seasonAt(zone).id) return [ended, answer(12096, { msg: '本赛季已经结束' })];
  if (role.ladder.day === day) role.ladder.used++;
  return [ended, answer(14306, fightRival(role, rival, type, zone))];
}

/** The player, and whom he will meet, if that is known. */
export function showMatch(role: Role, zone: Zone): Answer<14303> {
  const { rival, next = 0 } = searches.get(role) ?? {};
  const show = ({ rid: role_id, name, zone_id, lev, fc, looks }: Readonly<Role>, level: number, sides: Side[]) =>
    ({ role_id, name, zone_id, level, lev, fc, looks, ga_list: [], embattle_list: sides.map(teamShown) });
  return {
    type: contestOf(role, zone), field_end_time: rival ? next : 0, is_skip: Number(role.ladder.is_skip),
    role_list: [show(role, renew(role, zone).level, sidesOf(role)), ...rival ? [show(rival.one, rival.level, rival.sides)] : []],
  };
}
