/** The draw of god animals: by the rows that players read as its odds. */
import { ECjType } from '../../../../src/core/lists/RechargeConst.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { dayOf } from '../../calendar.ts';
import { draw, type Lot } from '../../draws.ts';
import type { Gain } from '../../items.ts';
import { chances } from './tables.ts';

/** Each day so many draws are free; they come back at midnight. */
export const freeDraws = 3;
/** What the very first draw brings, alone in its light. */
export const firstDrawn = 13040020;

const lotOf = ({ item_id: base_id, number: num, prob }: (typeof chances)[number]): Lot<Gain> => ({ weight: parseFloat(prob), prizes: [{ base_id, num }] });

/** One of the best tier is certain after so many draws; all of these come equally often. */
const best = chances.filter(one => one.award_type === 1);
const pool = {
  kind: ECjType.sxsq, certain: 60,
  lots: [
    { weight: best.reduce((sum, one) => sum + parseFloat(one.prob), 0), prizes: best.flatMap(one => lotOf(one).prizes) },
    ...chances.filter(one => one.award_type !== 1).map(lotOf),
  ],
};

export function search(role: Role, zone: Zone): Gain {
  const beginning = { kind: pool.kind, lots: [{ weight: 1, prizes: [{ base_id: firstDrawn, num: 1 }] }] };
  return draw(role, role.draws[pool.kind]?.all ? pool : beginning, zone);
}

/** What a role has drawn today by other means than bells. */
export function today(role: Role, zone: Zone): Role['god_draws'] {
  const day = dayOf(zone.now());
  return role.god_draws.day === day ? role.god_draws : { day, free: 0, gold: 0 };
}
