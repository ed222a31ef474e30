import { answer, type Desk, type Feature, refuse } from '../../desk.ts';
import { entryOf, handbookList, kinds, strategies } from '../../rules/heroes/handbook.ts';
import { gainOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import { reward } from '../items/bag.ts';

const listClaims = ({ strategy_claims }: Role) => ({ res: 1, msg: '', lineup_list: strategy_claims });

const desk = {
  20013: (role, _, zone) => handbookList.list(role, zone),
  20067: (role, { hero_base_id }) => {
    const entry = entryOf(role, hero_base_id) ?? refuse(20099, '尚未获得该修士');
    if (entry.star) refuse(20099, '该图鉴已激活');
    const { star, guide_reward } = kinds[hero_base_id];
    entry.star = star;
    reward(role, guide_reward.map(({ label, num }) => gainOf(`${label},${num}`)));
  },
  20068: (role, { hero_base_id }) => {
    const entry = entryOf(role, hero_base_id);
    if (!entry?.star) refuse(20099, '该图鉴尚未激活');
    if (entry.star >= entry.max_star) refuse(20099, '修士星级不足');
    entry.star++;
  },
  20069: listClaims,
  20070: (role, { id }) => {
    const row = strategies[id] ?? refuse(20099, '没有这个攻略');
    const collected = row.array.split(',').filter(kind => entryOf(role, Number(kind))).length;
    const claim = role.strategy_claims.find(one => one.id === id) ?? { id, count: 0 };
    if (claim.count >= collected) refuse(20099, '没有可领取的奖励');
    if (!claim.count) role.strategy_claims.push(claim);
    reward(role, [gainOf(row.reward[claim.count++])]);
    return answer(20069, listClaims(role));
  },
} satisfies Desk;

/** The handbook of heroes. What it changes there the client hears by itself. */
export const handbook = {
  desk, tell: handbookList.tell,
  missed: (role, zone) => [...handbookList.missed(role, zone), answer(20069, listClaims(role))],
} satisfies Feature;
