import table from '../../../resource/config/game/tax_data.json' with { type: 'json' };
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { daySeconds, dayStart } from '../../../src/core/utils/serverDay.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { ETypes, levyFor, levyOffers } from '../../../src/features/shops/exchange/TaxLyConst.ts';
import { dayOf } from '../../rules/calendar.ts';
import { did } from '../../rules/deeds.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const rows = Object.values(table[2]);

/** What was taken today. */
function takenOf(role: Role, zone: Zone): Record<number, number> {
  const today = dayOf(zone.now());
  if (role.exchanges.day !== today) role.exchanges = { day: today, times: {} };
  return role.exchanges.times;
}

const timesLeft = (role: Role, type: number, zone: Zone) => (levyOffers[type]?.times ?? 0) - (takenOf(role, zone)[type] ?? 0);

/** Who can't take any sees no reminder either. */
const left = keptByClient(30701, (role, zone): Answer<30701> => ({
  left_refresh_time: dayStart(zone.seconds) + daySeconds,
  tax_list: isOpenTo(role, FunOpenType.WISH, zone) ? Object.values(ETypes).map(type => ({ type, left_times: timesLeft(role, type, zone) })) : [],
}));

const desk = {
  30701: (role, _, zone) => left.list(role, zone),
  30702: (role, { type }, zone) => {
    const { price } = levyOffers[type] ?? refuse(30702, '没有这种兑换');
    if (!isOpenTo(role, FunOpenType.WISH, zone)) refuse(30702, '灵石兑换尚未开放');
    if (timesLeft(role, type, zone) <= 0) refuse(30702, '今日次数已用完，请明日再来');
    if (role.gold < price) refuse(30702, '仙玉不足');
    role.spendGold(price);
    const taken = takenOf(role, zone);
    taken[type] = (taken[type] ?? 0) + 1;
    did(role, EType.taxesLevy);
    reward(role, levyFor(rows, type, role.lev)!.award.map(gainOf));
    // The answer tells of it.
    left.list(role, zone);
    return { res: 1, msg: '', type, left_times: timesLeft(role, type, zone) };
  },
} satisfies Desk;

/** Coin, for nothing or for 仙玉. */
export const exchange = { desk, tell: left.tell, missed: left.missed } satisfies Feature;
