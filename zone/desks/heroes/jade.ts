import { IEquipAttrType } from '../../../src/core/lists/BackpackConst.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { type Desk, type Feature, isRepeated, refuse } from '../../desk.ts';
import { putOn, seize, takeOff, wornAt, wornByOthers } from '../../rules/heroes/gear.ts';
import { setLevel } from '../../rules/heroes/growth.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import { experienceIn, fits, grown, isOpenTo, isStrongest, jadePlaces } from '../../rules/heroes/jade.ts';
import type { Role } from '../../role.ts';

const list = 'jade_list';

/** Refuses what a hero can't wear in a place. */
function check(role: Role, hero: HeroInfo, place: number, jadeId: number, command: 20050 | 20052): void {
  if (!isOpenTo(hero, role, place)) refuse(command, '该禁制位尚未解锁');
  if (!fits(jadeId, place)) refuse(command, '禁制与位置不符');
}

const desk = {
  20050: (role, { hero_id, wear_list }) => {
    const hero = heroOf(role, hero_id, 20050);
    if (!wear_list.length || isRepeated(wear_list.map(one => one.item_id)) || isRepeated(wear_list.map(one => one.pos))) refuse(20050, '没有可穿戴的禁制');
    const pieces = wear_list.map(({ pos, item_id }) => {
      const jade = role.items.find(one => one.id === item_id) ?? refuse(20050, '没有这道禁制');
      check(role, hero, pos, jade.base_id, 20050);
      return { pos, jade };
    });
    for (const { pos, jade } of pieces) putOn(role, hero, list, pos, jade);
    return { res: 1, msg: '' };
  },
  20051: (role, { hero_id, pos }) => {
    const hero = heroOf(role, hero_id, 20051);
    const taken = (pos ? [pos] : jadePlaces).filter(place => takeOff(role, hero, list, place));
    return taken.length ? { res: 1, msg: '' } : refuse(20051, '没有可卸下的禁制');
  },
  20052: (role, ask) => seize(role, ask, 20052, list, (hero, baseId) => check(role, hero, ask.tar_pos, baseId, 20052)),
  20053: (role, { hero_id }) => ({ list: wornByOthers(role, hero_id, list) }),
  20054: (role, { hero_id, pos, item_list }) => {
    const hero = heroOf(role, hero_id, 20054);
    const jade = wornAt(hero, list, pos) ?? refuse(20054, '该位置没有禁制');
    if (isStrongest(jade)) refuse(20054, '该禁制强化等级已到达上限');
    if (!item_list.length || isRepeated(item_list.map(one => one.item_id))) refuse(20054, '请选择强化材料');
    const foods = item_list.map(({ item_id, num }) => {
      const food = role.items.find(one => one.id === item_id);
      if (!food || !(num > 0) || num > food.quantity) return refuse(20054, '数量不足');
      return { food, num, experience: experienceIn(food, jade) || refuse(20054, '材料不能用于这道禁制') };
    });
    const after = grown(jade, foods.reduce((sum, { num, experience }) => sum + num * experience, 0));
    for (const { food, num } of foods) role.take(food, num);
    setLevel(jade, IEquipAttrType.ysLev, after.lev);
    setLevel(jade, IEquipAttrType.ysExp, after.exp);
    return { res: 1, msg: '', ...after };
  },
} satisfies Desk;

/** The jade that heroes wear and strengthen. */
export const jade = { desk } satisfies Feature;
