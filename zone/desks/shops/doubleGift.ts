import { EDbgType } from '../../../src/core/lists/RechargeConst.ts';
import { showRecords } from '../../battle/shows.ts';
import { endOfDay } from '../../rules/calendar.ts';
import { type Desk, type Feature, push, refuse } from '../../desk.ts';
import type { Gain } from '../../rules/items.ts';
import { sendEarned } from '../../rules/letters.ts';
import { dayReached } from '../../rules/shops/ladders.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** It runs on these days of a role, from a level on, for who pays so many yuan meanwhile. */
const [firstDay, lastDay, level, goal] = [11, 13, 10, 648];

const gift: Gain[] = [{ base_id: 2, num: 6480 }, { base_id: 4405030, num: 50 }, { base_id: 5013010, num: 1 }, { base_id: 1002070, num: 4 }];

function isOn(role: Readonly<Role>, zone: Zone): boolean {
  const day = dayReached(role.reg_time, zone.now()) ?? 0;
  return day >= firstDay && day <= lastDay && role.lev >= level;
}

function statusOf({ double_gift: { yuan, is_taken } }: Readonly<Role>): number {
  if (is_taken) return EDbgType.gain;
  if (yuan >= goal) return EDbgType.act;
  return yuan ? EDbgType.six : EDbgType.none;
}

const offer = keptByClient(12310, (role, zone) => ({
  is_show: Number(isOn(role, zone)), status: statusOf(role), record_id: showRecords.doubleGift,
  list: gift.map(({ base_id: item_id, num }) => ({ item_id, num })), is_alert: 0, end_time: endOfDay(role.reg_time, lastDay),
}));

const desk = {
  12310: (role, _, zone) => offer.list(role, zone),
  12311: (role, _, zone) => {
    if (!isOn(role, zone)) refuse(12311, '活动已结束');
    if (statusOf(role) !== EDbgType.act) refuse(12311, role.double_gift.is_taken ? '奖励已经领取' : `累计充值未满${goal}元`);
    role.double_gift.is_taken = true;
    reward(role, gift);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** A gift that doubles what is paid within three days. */
export const doubleGift = {
  desk, tell: offer.tell, missed: offer.missed,
  charged(role, yuan, zone) {
    if (!isOn(role, zone)) return;
    const before = statusOf(role);
    role.double_gift.yuan += yuan;
    // It shows itself as soon as it's earned.
    if (before !== EDbgType.act && statusOf(role) === EDbgType.act) push(role, 12310, { ...offer.list(role, zone), is_alert: 1 });
  },
  newDay(role, zone) {
    if (isOn(role, zone) || statusOf(role) !== EDbgType.act) return;
    role.double_gift.is_taken = true;
    sendEarned(role, { title: '双倍礼奖励', text: '双倍礼已结束，道友尚有奖励未领，特此奉上。', gains: gift }, zone);
  },
} satisfies Feature;
