/** Matches of 群英会: three teams fight three, one after another, and who wins two bouts has won. */
import table from '../../../../resource/config/game/kf_multiarena_data.json' with { type: 'json' };
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import type { int64 } from '../../../../src/net/int64.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { fightOnRecord } from '../../../battle/battle.ts';
import type { Side } from '../../../battle/sides.ts';
import { push } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { amount } from '../../amount.ts';
import { remind } from '../../reminders.ts';
import { isAttackDue } from '../attacks.ts';
import type { Bout } from '../ladder/matches.ts';
import { attackers, defenders, drawAttacker, drawOffer, type Offered, points, sidesOf, sidesWith } from './rivals.ts';
import { isOn } from './season.ts';
import { peopleThere, type Ranked, rankOf } from './standings.ts';

const { kf_multiarena_max_round: { val: rounds }, kf_multiarena_log_num: { val: mostMatches }, kf_multiarena_battle_award: { val: spoils } } = table.key;
/** What a challenge brings, won or lost. */
const award = Array.from(spoils.matchAll(/{(\d+),\d+,(\d+)}/g), ([, base_id, num]) => ({ base_id: Number(base_id), num: Number(num) }));
/** What who has lost loses, and who has defended himself gains. */
const stake = 10;
/** The kind of reminder that leads there. */
const ofMatches = 5;

/** What is kept of one. */
export interface Match {
  id: int64;
  time: number;
  /** Who attacked, and who defended himself; the player is at this place. */
  role_list: Answer<31809>['list'][number]['role_list'];
  own: number;
  bouts: Bout[];
}

interface Contender extends Ranked {
  sides: Side[];
}

/** All three are fought. A team without heroes has lost. */
const fightBouts = ([attacker, defender]: Contender[], zone: Zone): Bout[] => attacker.sides.map((side, index) => {
  const teams: Bout['teams'] = [index + 1, index + 1];
  const other = defender.sides[index];
  if (!side.fighters.length || !other.fighters.length) return { teams, isWon: !other.fighters.length && side.fighters.length > 0 };
  const { isWon, record_id: record } = fightOnRecord({ type: ERoundFightType.dzrVd, sides: [side, other], rounds }, zone);
  return { teams, isWon, record };
});

/** `prize`: the points that a victory brings who attacks. */
function fight(contenders: [Contender, Contender], prize: number, zone: Zone): { isWon: boolean; match: Omit<Match, 'own'>; outcome: Answer<31803> } {
  const bouts = fightBouts(contenders, zone);
  const isWon = bouts.filter(one => one.isWon).length * 2 > bouts.length;
  const changes = isWon ? [prize, -stake] : [-stake, stake];
  const role_list = contenders.map(({ one: { zone_id, name, lev, looks }, point }, index) => {
    const after = Math.max(0, point + changes[index]);
    return { zone_id, name, lev, looks, point: after, change_point: after - point, result: Number(isWon === !index) };
  });
  const [own, other] = role_list;
  const [{ one: { rid: s_role_id } }, { one: { rid: t_role_id } }] = contenders;
  return {
    isWon, match: { id: amount(zone.now()), time: zone.seconds, role_list, bouts },
    outcome: {
      s_role_id, s_name: own.name, s_lev: own.lev, s_looks: own.looks, s_point: own.point, s_point_change: own.change_point,
      t_role_id, t_name: other.name, t_lev: other.lev, t_looks: other.looks, t_point: other.point, t_point_change: other.change_point,
      all_result: isWon ? 1 : -1, award: [], combat_list: bouts.map(({ record = amount(0), isWon: isBoutWon }, index) => ({
        index: index + 1, record_id: record, result: isBoutWon ? 1 : 2,
        fighter_list: contenders.map(({ one, sides }, side) => ({ group_1: side + 1, name_1: one.name, hero_list_1: sides[index].fighters.map(shown) })),
      })),
    },
  };
}

/** A hero of a team, as lists of the client show it. */
export const shown = ({ base_id, lev, star, skin_id, wake_lev, dragon_vein_status = 0, pos }: Side['fighters'][number]): Answer<31803>['combat_list'][number]['fighter_list'][number]['hero_list_1'][number] =>
  ({ base_id, lev, star, skin_id, wake_lev, dragon_vein_status, pos });

/** The match counts for a player, who was at this place in it. */
function settle(role: Role, match: Omit<Match, 'own'>, own: number, zone: Zone) {
  const { three_teams: state } = role;
  state.point = match.role_list[own].point;
  state.log = [{ ...match, own }, ...state.log].slice(0, mostMatches);
  const rank = rankOf(role, zone);
  if (rank) state.best = Math.min(state.best || Infinity, rank);
}

const contender = (role: Role, set: readonly number[]): Contender => ({ one: role, point: role.three_teams.point, sides: sidesOf(role, set) });

/** A player challenges one of those whom he was offered, and is offered others then. */
export function challenge(role: Role, { id, order, powers }: Offered, zone: Zone): Answer<31803> {
  const rival = peopleThere(zone).find(({ one }) => one.rid.dataNum === id)!;
  const { isWon, match, outcome } = fight([contender(role, attackers), { ...rival, sides: sidesWith(rival.one, powers) }], points[order - 1], zone);
  const { three_teams: own } = role;
  own.matches++;
  own.total++;
  settle(role, match, 0, zone);
  if (!isWon) role.defeats++;
  role.gain(award);
  drawOffer(role, zone);
  return { ...outcome, award: award.map(one => ({ ...one, bind: 0 })) };
}

/** Now and then somebody attacks a player who has challenged others. He isn't made to watch it. */
export function awaitAttack(role: Role, zone: Zone): void {
  if (!isOn(zone) || !isAttackDue(role.three_teams, role.three_teams.matches > 0, zone)) return;
  zone.store.touch(role);
  const attacker = drawAttacker(role, zone);
  const { match } = fight([attacker, contender(role, defenders)], stake, zone);
  settle(role, match, 1, zone);
  role.three_teams.isUnread = true;
  push(role, 31807, {});
  push(role, 31821, { point: role.three_teams.point, my_rank_lev: rankOf(role, zone) });
  remind(role, ofMatches, `${attacker.one.name}在群英会挑战了你`);
}
