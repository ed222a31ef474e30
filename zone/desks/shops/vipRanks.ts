/*
 * Hands out one gift for each VIP rank and experience for a daily sign-in. `role.vip_gifts`
 * remembers the ranks whose gift was taken, and `role.vip_sign` holds the last day of signing with
 * its streak. Both requests check first and change the role afterwards.
 */
import { charge, costOf, missing } from '../../rules/shops/costs.ts';
import { dayOf } from '../../rules/calendar.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { gainOf, nameOf } from '../../rules/items.ts';
import { vipRanks as ranks } from '../../rules/levels.ts';
import { isSigned, signDay, signExperience, vipRecord } from '../../rules/vipRanks.ts';
import { reward } from '../items/bag.ts';

const desk = {
  12404: (role, { vip_lev }) => {
    const rank = ranks[vip_lev] ?? refuse(12404, '没有这份礼包');
    // Gifts of lower ranks stay open: at rank 5, that of rank 3 can still be taken, once.
    if (role.vip_lev < vip_lev) refuse(12404, '仙师阶级不足');
    if (role.vip_gifts.includes(vip_lev)) refuse(12404, '礼包已经领取');
    const price = rank.loss.map(costOf);
    const lack = missing(role, price);
    if (lack) refuse(12404, `${nameOf(lack)}不足`);
    charge(role, price);
    role.vip_gifts.push(vip_lev);
    reward(role, rank.award.map(gainOf));
    return { res: 1, msg: '', vip_lev };
  },
  12407: (role, _, zone) => vipRecord.list(role, zone),
  12408: (role, _, zone) => {
    if (role.vip_lev < ranks[role.vip_lev]!.open) refuse(12408, '仙师阶级不足');
    if (isSigned(role, zone)) refuse(12408, '今日已签到，请明日再来');
    // The streak is worked out before `vip_sign` is overwritten with today's entry, and its length
    // sets the experience paid below.
    const streak = signDay(role, zone);
    role.vip_sign = { day: dayOf(zone.now()), streak };
    reward(role, [gainOf(`vip_exp,${signExperience(streak)}`)]);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** VIP ranks, their gifts and their daily sign-in. */
export const vipRanks = { desk, tell: vipRecord.tell, missed: vipRecord.missed } satisfies Feature;
