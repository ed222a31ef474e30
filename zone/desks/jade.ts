import { IEquipAttrType } from '../../src/core/lists/BackpackConst.ts';
import type { HeroInfo } from '../../src/net/schema/hero.ts';
import { type Desk, type Feature, refuse } from '../desk.ts';
import { putOn, takeOff, takeOver, wornAt } from '../gear.ts';
import { setLevel } from '../growth.ts';
import { experienceIn, fits, grown, isOpenTo, isStrongest, jadePlaces } from '../jade.ts';
import type { Role } from '../role.ts';

const list = 'jade_list';

type Command = 20050 | 20051 | 20052 | 20054;

const heroOf = (role: Role, id: number, command: Command): HeroInfo => role.heroes.find(one => one.id === id) ?? refuse(command, '没有这位修士');

/** Refuses what a hero can't wear in a place. */
function check(role: Role, hero: HeroInfo, place: number, jadeId: number, command: Command): void {
  if (!isOpenTo(hero, role, place)) refuse(command, '该禁制位尚未解锁');
  if (!fits(jadeId, place)) refuse(command, '禁制与位置不符');
}

/** Whether an id is named twice. */
const isRepeated = (ids: number[]) => new Set(ids).size < ids.length;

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
  20052: (role, { src_hero_id, src_pos, tar_hero_id, tar_pos }) => {
    const [from, to] = [src_hero_id, tar_hero_id].map(id => heroOf(role, id, 20052));
    const jade = wornAt(from, list, src_pos) ?? refuse(20052, '禁制已不在原处');
    if (from === to) refuse(20052, '修士已穿戴该禁制');
    check(role, to, tar_pos, jade.base_id, 20052);
    takeOver(role, from, src_pos, to, tar_pos, list);
    return { res: 1, msg: '' };
  },
  20053: ({ heroes }, { hero_id }) => ({
    list: heroes.filter(({ id }) => id !== hero_id).flatMap(({ id, name, jade_list }) =>
      jade_list.map(({ pos, base_id, exattr }) => ({ hero_id: id, hero_name: name, pos, base_id, exattr }))),
  }),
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
