import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { areMet, speedUpPrice } from '../../../src/features/adventures/travel/rules.ts';
import { bountiesOf, conditionsOf, payOf, rarityOf, renew, speedUps, travellers } from '../../rules/adventures/bounties.ts';
import { did } from '../../rules/deeds.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import type { Role } from '../../role.ts';
import type { Bounty } from '../../roles/adventures/travel.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

/** The board is renewed so often a day for nothing, then for a token, or for 仙玉. */
const freeRenewals = 2;
const [token, price] = [1000160, 30];
/** In seconds: who taps as soon as his clock says so pays nothing for ours. */
const grace = 2;

const listed = (ids: readonly number[]) => ids.map(id => ({ id }));

const board = keptByClient(30201, (role, zone): Answer<30201> => ({
  is_activity_open: 0,
  event_list: bountiesOf(role, zone).map(one => ({
    id: one.id, base_id: one.base_id, finish_time: one.finish_time, item_list: [payOf(role, one, zone)], cond_list: listed(one.conditions),
  })),
  left_ref_times: Math.max(0, freeRenewals - role.bounties.renewals),
  exe_id_list: listed(travellers(role)),
}));

const timeLeft = ({ finish_time }: Bounty, zone: Zone) => finish_time - zone.seconds - grace;

function payOut(role: Role, done: Bounty[], zone: Zone): void {
  role.bounties.list = role.bounties.list.filter(one => !done.includes(one));
  reward(role, joined(done.map(one => payOf(role, one, zone))));
}

const desk = {
  30201: (role, _, zone) => board.list(role, zone),
  30202: (role, { id, hero_id_list }, zone) => {
    const bounty = bountiesOf(role, zone).find(one => one.id === id && !one.finish_time) ?? refuse(30202, '这张悬赏已不在榜上');
    const { time, travel_value, number } = rarityOf(bounty);
    const ids = [...new Set(hero_id_list.map(one => one.id))];
    const heroes = role.heroes.filter(one => ids.includes(one.id));
    const away = travellers(role);
    if (heroes.length < hero_id_list.length) refuse(30202, '修士选择有误');
    if (ids.some(one => away.includes(one))) refuse(30202, '有修士正在派遣中');
    if (heroes.length > number) refuse(30202, '已达该任务最大可派遣数量');
    if (!heroes.length || !areMet(conditionsOf(bounty), heroes)) refuse(30202, '派遣修士不满足条件');
    if (role.travel < travel_value) refuse(30202, '悬赏值不足');
    role.travel -= travel_value;
    Object.assign(bounty, { finish_time: zone.seconds + time * 60, heroes: ids });
    did(role, EType.tvlLs);
    // The answer tells of it.
    board.list(role, zone);
    return { res: 1, msg: '', id, finish_time: bounty.finish_time, hero_id_list: listed(ids) };
  },
  30203: (role, { id }, zone) => {
    // The client knows this sentence.
    const bounty = role.bounties.list.find(one => one.id === id) ?? refuse(30203, '事件不存在');
    if (!bounty.finish_time) refuse(30203, '尚未派遣修士');
    const cost = speedUpPrice(speedUps, timeLeft(bounty, zone)) ?? 0;
    if (role.gold < cost) refuse(30203, '仙玉不足');
    role.spendGold(cost);
    payOut(role, [bounty], zone);
    return { res: 1, msg: '', id };
  },
  30204: (role, _, zone) => {
    if (bountiesOf(role, zone).filter(one => one.finish_time).length >= role.bounties.places) refuse(30204, '榜上悬赏皆已派遣');
    if (role.bounties.renewals >= freeRenewals) {
      if (role.count(token)) role.spend(token, 1);
      else if (role.gold >= price) role.spendGold(price);
      else refuse(30204, '仙玉不足');
    }
    renew(role, zone);
    // The client asks for it.
    const { event_list } = board.list(role, zone);
    return { res: 1, msg: '', event_list };
  },
  30205: (role, _, zone) => {
    const done = role.bounties.list.filter(one => one.finish_time && timeLeft(one, zone) <= 0);
    if (!done.length) refuse(30205, '没有可领取的悬赏');
    payOut(role, done, zone);
    board.list(role, zone);
    return { res: 1, msg: '', finish_list: listed(done.map(one => one.id)) };
  },
} satisfies Desk;

/** Bounties, for which heroes are away for hours. */
export const travel = { desk, tellBehind: board.tell, missed: board.missed } satisfies Feature;
