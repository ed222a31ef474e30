import table from '../../../resource/config/game/arena_data.json' with { type: 'json' };
import { answers, type Answer } from '../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../src/net/schema/kinds.ts';
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { awaitAttack, challenge, drawOffer, freeLeft, listRivals, rivalAt, sufferAttack } from '../../rules/contests/arena/fights.ts';
import { endOfSeason, pointsOf, rankOf, renew, settleRanks } from '../../rules/contests/arena/ladder.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, type Orders, push, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import { teamOf } from '../../rules/battles/lineups.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** Without a free challenge, one costs this. */
const ticket = 1000110;

const boxes: Record<string, { award: string[] } | undefined> = table.targetreward;
/** What the client calls a box that isn't reached yet, one that was taken, and one that waits. */
const [doing, have, canGain] = [0, 1, 2];

function boxStatus({ arena }: Readonly<Role>, num: number): number {
  if (arena.taken.includes(num)) return have;
  return arena.total >= num ? canGain : doing;
}

function stateOf(role: Role, zone: Zone): Answer<14201> {
  renew(role, zone);
  awaitAttack(role, zone);
  const { total: total_count, ever: his_total_count, point, log: log_list, isUnread } = role.arena;
  return {
    enemy_list: listRivals(role, zone), total_count, his_total_count, point, pos: rankOf(role, zone), end_time: endOfSeason(zone), log_list,
    target_awards: Object.keys(boxes).map(Number).map(num => ({ num, status: boxStatus(role, num) })), free_count: freeLeft(role),
    log_read_st: isUnread ? 0 : 1,
  };
}

const desk = {
  14201: (role, _, zone) => stateOf(role, zone),
  14202: (role, { order, id }, zone) => {
    renew(role, zone);
    const rival = rivalAt(role, order, zone);
    if (!rival?.rid.isEqual(id)) refuse(14202, '对手已更换，请重新选择');
    if (freeLeft(role)) role.arena.free++;
    else if (role.count(ticket)) role.spend(ticket, 1);
    else refuse(14202, '演武令不足');
    const { outcome, report } = challenge(role, rival, zone);
    for (const kind of [EType.araP, EType.araTms]) did(role, kind);
    return [answer(14202, { res: 1, msg: '' }), report, answer(14206, outcome)];
  },
  14203: (role, _, zone) => {
    drawOffer(role, zone);
    if (awaitAttack(role, zone)) push(role, 14207, {});
    return answer(14204, { enemy_list: listRivals(role, zone) });
  },
  14205: (role, { num }) => {
    if (boxStatus(role, num) !== canGain || !boxes[num]) refuse(14205, '宝箱尚不可开启');
    role.arena.taken.push(num);
    reward(role, boxes[num].award.map(gainOf));
    return { res: 1, msg: '', num, status: have };
  },
  14208: role => {
    role.arena.isUnread = false;
  },
  12090: (role, { order }, zone) => {
    const rival = rivalAt(role, order, zone);
    if (!rival) refuse(12096, '对手已更换，请重新选择');
    const { rid, zone_id, name, sex, lev, guild_name, vip_lev: vip, looks, reg_pf: platform } = rival;
    return {
      ...emptyRecord(answers[12090]), rid, zone_id, name, sex, lev, guild_name, vip, looks, platform, point: pointsOf(rival, zone),
      ...teamOf(rival, embattleType.arena),
    };
  },
} satisfies Desk;

const orders = {
  /** Somebody attacks the player in the arena, now. */
  被挑战: (role, _, zone) => {
    sufferAttack(role, zone);
    push(role, 14207, {});
  },
} satisfies Orders;

/** The zone's own ladder. */
export const arena = {
  desk, orders,
  newDay(role, zone) {
    if (role.arena.season) renew(role, zone);
  },
  beat(role, zone) {
    if (role.arena.season && settleRanks(role, zone)) zone.store.touch(role);
  },
  // Whoever has been there since it began.
  missed: (role, zone) => role.arena.season ? [answer(14201, stateOf(role, zone))] : [],
} satisfies Feature;
