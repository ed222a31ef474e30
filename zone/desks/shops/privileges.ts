/*
 * Sells timed and permanent privileges, either for jade by request 31002 or for money through
 * `sales`. Both ways share `obstacle` and `grant`, so level limits, expiry dates and awards follow
 * the same rules. `role.privileges` maps an id to its expiry, and `hasPrivilege` decides whether
 * that entry still counts.
 */
import table from '../../../resource/config/game/privilege_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { daySeconds } from '../../../src/core/utils/serverDay.ts';
import { campaignOf } from '../../rules/battles/campaign.ts';
import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import { hasPrivilege } from '../../rules/shops/privileges.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

interface Row {
  id: number;
  limit: number;
  /**
   * Falsy for a privilege without a jade price. This decides the way of sale: such rows go into
   * `sales`, the others to request 31002.
   */
  loss: string[] | string;
  award: string[];
  lev: number;
}

const rows = table[1] as Record<number, Row | undefined>;

/** By their `limit`: for how many days they last; 0 is for good. */
const days = [0, 7, 30, 15];

/**
 * Entries can outlast their privilege in `role.privileges`, so the list is filtered by what is in
 * force now.
 */
const owned = keptByClient(31001, (role, zone): Answer<31001> => ({
  privilege_list: Object.entries(role.privileges).map(([id, expire_date]) => ({ gift_id: Number(id), expire_date }))
    .filter(({ gift_id }) => hasPrivilege(role, gift_id, zone)),
}));

function obstacle(role: Readonly<Role>, { id, lev }: Row, zone: Zone): string | undefined {
  if (role.lev < lev) return '特权尚未开放';
  return hasPrivilege(role, id, zone) ? '特权仍在生效' : undefined;
}

function grant(role: Role, { id, limit, award }: Row, zone: Zone): void {
  // Counted from now, in seconds: a `limit` of 1 ends seven days from this moment, and 0 stores
  // -1. A new `limit` needs its entry in `days`, since a missing one would also give -1.
  role.privileges[id] = days[limit] ? zone.seconds + days[limit] * daySeconds : -1;
  reward(role, award.map(gainOf), NOTICE_TYPE.popup);
}

const saleOf = (row: Row): Sale => ({
  obstacle: (role, zone) => obstacle(role, row, zone),
  deliver: (role, zone) => grant(role, row, zone),
});

const desk = {
  31001: (role, _, zone) => owned.list(role, zone),
  /** For jade. */
  31002: (role, { gift_id }, zone) => {
    const row = rows[gift_id];
    // An unknown id and a privilege sold for money are refused alike.
    if (!row?.loss) refuse(31002, '没有这项特权');
    const reason = obstacle(role, row, zone);
    if (reason) refuse(31002, reason);
    // Just the first entry of `loss` sets the price, and its amount is taken as jade.
    const price = gainOf(row.loss[0]).num;
    if (role.gold < price) refuse(31002, '仙玉不足');
    role.spendGold(price);
    grant(role, row, zone);
    // The answer tells of it.
    owned.list(role, zone);
    return [answer(14101, campaignOf(role, zone)), answer(31002, { res: 1, msg: '', gift_id, expire_date: role.privileges[gift_id] })];
  },
} satisfies Desk;

/** The privilege shop. */
export const privileges = {
  desk, tell: owned.tell, missed: owned.missed,
  sales: Object.fromEntries(Object.values(rows).filter(row => !row!.loss).map(row => [row!.id, saleOf(row!)])),
} satisfies Feature;
