import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { ECjType } from '../../../src/core/lists/RechargeConst.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { draw, isWithinDay, tellCounter } from '../../rules/draws.ts';
import { heroesWhere } from '../../rules/heroes/handbook.ts';
import type { Gain } from '../../rules/items.ts';
import { roomOf } from '../../rules/heroes/roster.ts';
import { reward } from '../items/bag.ts';

const [factionToken, jade] = [1000120, 18];

/** Heroes of a faction, or pieces of one. */
function lotsOf(realm: number) {
  const [rare, fine] = [5, 4].map(stars => heroesWhere(row => row.realm === realm && row.star === stars));
  const pieces = (ids: number[], num: number): Gain[] => ids.map(id => ({ base_id: 4_000_000 + id, num }));
  return [
    { weight: 6, prizes: rare.map((base_id): Gain => ({ base_id, num: 1 })) },
    { weight: 30, prizes: fine.map((base_id): Gain => ({ base_id, num: 1 })) },
    { weight: 64, prizes: [...pieces(rare, 5), ...pieces(fine, 10)] },
  ];
}

const desk = {
  30301: (role, { realm_id, count }, zone) => {
    if (realm_id < 1 || realm_id > 4 || count < 1) refuse(30301, '请先选择一个阵营');
    if (!isWithinDay(role, ECjType.jjf, count, zone)) refuse(30301, '今日次数已用完，请明日再来');
    if (role.heroes.length + count > roomOf(role)) refuse(30301, '修士剩余空间不足');
    if (role.count(factionToken) < count) refuse(30301, '阵营令不足');
    role.spend(factionToken, count);
    const pool = { kind: ECjType.jjf, lots: lotsOf(realm_id) };
    const summoned = Array.from({ length: count }, () => draw(role, pool, zone));
    reward(role, [...summoned, { base_id: jade, num: count }], NOTICE_TYPE.office);
    tellCounter(role, ECjType.jjf, zone);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** The general office: whoever is summoned brings a piece of jade along. */
export const office = { desk } satisfies Feature;
