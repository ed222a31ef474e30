import { HBUYGMLS_SGC } from '../../../src/core/lists/HeroConst.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { placeOf } from '../../rules/heroes/equipment.ts';
import { putOn, takeOff } from '../../rules/heroes/gear.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import { roomOf } from '../../rules/heroes/roster.ts';

const desk = {
  20007: role => {
    const price = HBUYGMLS_SGC[role.room_purchases] ?? HBUYGMLS_SGC.at(-1)!;
    if (role.gold < price) refuse(20007, '仙玉不足');
    role.spendGold(price);
    role.room_purchases++;
    return { res: 1, msg: '扩充成功', max_num: roomOf(role), buy_count: role.room_purchases };
  },
  20010: (role, { hero_id, item_id }) => {
    const hero = heroOf(role, hero_id, 20010);
    const piece = role.items.find(one => one.id === item_id) ?? refuse(20010, '背包里没有这件装备');
    const pos = placeOf(piece.base_id) ?? refuse(20010, '这不是装备');
    putOn(role, hero, 'eqm_list', pos, piece);
    return { res: 1, msg: '', pos };
  },
  20011: (role, { hero_id, eqm_id }) => {
    const hero = heroOf(role, hero_id, 20011);
    const worn = hero.eqm_list.find(one => one.id === eqm_id) ?? refuse(20011, '修士没有穿戴这件装备');
    takeOff(role, hero, 'eqm_list', worn.pos);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Heroes put equipment on and off, and players buy room for more heroes. */
export const equipment = { desk } satisfies Feature;
