import { MONTH_GIFT_TYPE, WEEK_GIFT_TYPE } from '../../../../src/core/lists/WelfareConst.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import type { Desk, Feature } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { enterRun, runOf } from '../../../rules/events/runs.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { hasBought } from '../../shops/giftPacks.ts';

const { newPlayers: activity_id } = activityIds;

/** So much jade there is for each player; so much of what he buys he gets again, in tenths. */
const [pool, percent] = [30_000, 10];

const offer = keptByClient(19088, (role, zone) => {
  const run = runOf(role, activity_id, zone);
  return {
    activity_id, status: Number(!!run), end_time: run?.end_time ?? 0, left_gold: pool - (run?.count ?? 0), percent,
    month_flag: Number(hasBought(role, MONTH_GIFT_TYPE, zone)), week_flag: Number(hasBought(role, WEEK_GIFT_TYPE, zone)),
  };
});

/** What a purchase of jade brings a new player besides, and takes from the pool. */
export function jadeBeside(role: Role, gold: number, zone: Zone): number {
  const run = enterRun(role, activity_id, zone);
  if (!run) return 0;
  const more = Math.min(gold * percent / 10, pool - run.count);
  run.count += more;
  return more;
}

const desk = {
  19088: (role, _, zone) => offer.list(role, zone),
} satisfies Desk;

/** In a player's first days purchases of jade bring as much again. */
export const firstPurchases = { desk, tell: offer.tell } satisfies Feature;
