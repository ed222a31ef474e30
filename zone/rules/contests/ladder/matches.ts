/** Matches of the ladder: how they are fought, what they bring, and what is kept of them. */
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { matchType } from '../../../../src/features/contests/ladder/KfLolConst.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import type { int64 } from '../../../../src/net/int64.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { fightOnRecord } from '../../../battle/battle.ts';
import type { Side } from '../../../battle/sides.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { amount } from '../../amount.ts';
import { recordAt } from '../../battles/records.ts';
import { did } from '../../deeds.ts';
import { gainOf } from '../../items.ts';
import { renew } from './renewal.ts';
import { placeOf, type SeasonRecord } from './seasons.ts';
import { type Rival, sidesOf } from './teams.ts';
import { climb } from './tiers.ts';

/** What one brings who wins, and who loses: honour, and points of the season. */
const [wonHonour, lostHonour] = ['honour,40', 'honour,20'].map(gainOf);
const [wonPoints, lostPoints] = [15, 5];

/** So many are kept of each contest. */
const mostMatches = 20;

export interface Match {
  id: int64;
  time: number;
  /** The player, and his rival. */
  role_list: Answer<14307>['list'][number]['role_list'];
  bouts: Bout[];
}

/** A fight of two teams, in a match of several. */
export interface Bout {
  /** Which teams have fought, from 1. */
  teams: [number, number];
  isWon: boolean;
  /** None where nobody stood in the player's team: it has lost. */
  record?: int64;
}

/** All that the player's heroes have done in it. */
type OwnBout = Bout & { damage: number };

/** Both teams fight among the best; if each side has won once, the winners fight each other. */
function fightBouts(type: number, fight: (own: number, other: number) => OwnBout): OwnBout[] {
  const first = fight(1, 1);
  if (type === matchType.regular) return [first];
  const second = fight(2, 2);
  if (first.isWon === second.isWon) return [first, second];
  return [first, second, first.isWon ? fight(1, 2) : fight(2, 1)];
}

/** The player and his rival, and where both stand before they fight. */
type Opponents = { one: Readonly<Role>; level: number; rank: number }[];

function fightTeams(own: Side, other: Side, type: number, opponents: Opponents, zone: Zone): Omit<OwnBout, 'teams'> {
  if (!own.fighters.length) return { isWon: false, damage: 0 };
  const fighters = opponents.map(({ level: dan, rank }) => ({ dan, rank }));
  const { isWon, record_id: record, report } = fightOnRecord({ type: ERoundFightType.kflol, sides: [own, other] }, zone, { season: type, fighters });
  return { isWon, record, damage: damageIn(report.record as Answer<14002>) };
}

export function fightRival(role: Role, rival: Rival, type: number, zone: Zone): Answer<14306> {
  const { ladder } = role;
  const record = renew(role, zone);
  const before = { level: record.level, exp: ladder.exp, point: record.point };
  const opponents = [{ one: role, level: record.level }, rival].map(({ one, level }) => ({ one, level, rank: placeOf(one, ladder.season, zone).rank }));
  const own = sidesOf(role);
  const bouts = fightBouts(type, (team, other) => ({ teams: [team, other], ...fightTeams(own[team - 1], rival.sides[other - 1], type, opponents, zone) }));
  const isWon = bouts.filter(one => one.isWon).length * 2 > bouts.length;
  const { level, exp, series } = climb({ ...before, series: ladder.series }, isWon);
  Object.assign(ladder, { exp, series });
  Object.assign(record, { level, max_level: Math.max(record.max_level, level) });
  count(record, type, isWon, Math.max(...bouts.map(({ damage }) => damage)));
  keep(role, type, opponents, isWon, bouts, zone);
  const award = [isWon ? wonHonour : lostHonour];
  role.gain(award);
  if (isWon) did(role, EType.kfLol);
  else role.defeats++;
  return {
    match_type: type, result: Number(isWon), old_level: before.level, new_level: level, old_exp: before.exp, new_exp: exp, new_cache_exp: 0,
    old_point: before.point, new_point: record.point, award, adv_res_list: (series ?? []).map(res => ({ res })),
    record_ids: ladder.is_skip ? [] : bouts.flatMap(one => one.record ? { id: one.record } : []),
  };
}

function keep({ ladder }: Role, type: number, opponents: Opponents, isWon: boolean, bouts: Bout[], zone: Zone) {
  const role_list = opponents.map(({ one: { zone_id, name, lev, looks }, level, rank }, index) =>
    ({ zone_id, name, lev, looks, level, rank, result: Number(isWon === !index) }));
  ladder.log[type] = [{ id: amount(zone.now()), time: zone.seconds, role_list, bouts }, ...ladder.log[type] ?? []].slice(0, mostMatches);
}

const damageIn = ({ hero_stat }: Answer<14002>) => hero_stat.reduce((sum, { group, total_dmg }) => sum + (group === 1 ? total_dmg : 0), 0);

function count(record: SeasonRecord, type: number, isWon: boolean, damage: number) {
  record[`${type === matchType.top ? 'king' : 'regular'}_${isWon ? 'win' : 'fail'}`]++;
  record.streak = isWon ? record.streak + 1 : 0;
  record.max_win_streak = Math.max(record.max_win_streak, record.streak);
  record.point = Math.max(0, record.point + (isWon ? wonPoints : -lostPoints));
  record.max_point = Math.max(record.max_point, record.point);
  record.max_dmg = amount(Math.max(record.max_dmg.dataNum, damage));
}

// ---- what others see of it

export const teamShown = ({ fc, fighters }: Side) => ({
  fc, pos_list: fighters.map(({ pos }) => ({ pos, id: pos })),
  hero_list: fighters.map(({ pos: id, base_id, lev, star, wake_lev, dragon_vein_status = 0 }) => ({ id, base_id, lev, star, wake_lev, dragon_vein_status })),
});

/** A match of any contest, as far as its bouts tell of it. */
interface Watchable {
  time: number;
  role_list: Pick<Match['role_list'][number], 'name' | 'zone_id' | 'looks'>[];
  bouts: Bout[];
}

/** Both sides of a bout that nobody can watch. */
const nobody: ReturnType<typeof teamShown> = { fc: 0, pos_list: [], hero_list: [] };

/** All bouts, as long as one of them can still be watched. Those that can't have no number. */
export function boutsOf({ time, role_list, bouts }: Watchable, zone: Zone): Answer<14308>['his_list'] {
  const shown = bouts.map(({ teams, isWon, record }, index) => {
    const kept = record && recordAt(record, zone);
    return {
      loop: index + 1, time, record_id: kept ? record : amount(0), role_list: role_list.map(({ name, zone_id, looks }, side) =>
        ({ name, zone_id, looks, result: Number(isWon === !side), index: teams[side], ...kept ? teamShown(kept.fight.sides[side]) : nobody })),
    };
  });
  return shown.some(({ record_id }) => record_id.dataNum) ? shown : [];
}
