import table from '../../../resource/config/game/activity_voucher_rebate_data.json' with { type: 'json' };
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import type { Desk, Feature } from '../../desk.ts';
import { type Gain, gainOf } from '../../rules/items.ts';
import { countPurchase, timesIn } from '../../rules/shops/purchases.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import { isOffered, weekOfZone } from '../../rules/shops/weeklyOffers.ts';
import type { Zone } from '../../zone.ts';

const rows: Record<number, { limit: number; rebate: string[] } | undefined> = table.xianYuanReturnBaseData;

const counts = keptByClient(12325, ({ rebates }, zone) => ({
  charge_list: Object.keys(rows).map(id => ({ charge_id: Number(id), times: timesIn(rebates, Number(id), weekOfZone(zone)) })),
}));

/** What a pack of 仙元 brings beside it now, and counts it. */
export function rebateOn(role: Role, id: number, zone: Zone): Gain[] {
  const row = rows[id];
  const term = weekOfZone(zone);
  if (!row || !isOffered(role, activityIds.crystalRebate, zone) || timesIn(role.rebates, id, term) >= row.limit) return [];
  countPurchase(role.rebates, id, term);
  return row.rebate.map(gainOf);
}

const desk = {
  12325: (role, _, zone) => counts.list(role, zone),
} satisfies Desk;

/** Packs of 仙元 that bring more, so often in the week in which that is offered. */
export const crystalRebate = { desk, tell: counts.tell, missed: counts.missed } satisfies Feature;
