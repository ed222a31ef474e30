import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import type { Ask } from '../../../src/net/schema/index.ts';
import { type Desk, type Feature, isRepeated, type Orders, refuse } from '../../desk.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import { isMagicWeapon } from '../../rules/items.ts';
import {
  bookPoints, canRaiseBook, isFreeFor, isLastBookLevel, isOpenFor, isPaidBy, nextResonance, setResonance, setWeaponStar, wear, weaponBook, weaponRow,
  weaponStar,
} from '../../rules/heroes/magicWeapons.ts';
import type { Role } from '../../role.ts';

/** Refuses what a hero can't wear. */
function check(role: Role, hero: HeroInfo, list: Ask<32005>['list'], command: 32005 | 32007): void {
  if (!list.length || isRepeated(list.map(({ pos }) => pos)) || isRepeated(list.map(({ item_id }) => item_id))) refuse(command, '请选择法宝');
  for (const { pos, item_id } of list) {
    if (!isOpenFor(hero, pos)) refuse(command, '修士未达到孔位解锁条件');
    if (weaponStar(role, item_id) < 0) refuse(command, '法宝尚未激活');
  }
}

const desk = {
  32000: (role, _, zone) => weaponBook.list(role, zone),
  32001: role => {
    if (isLastBookLevel(role)) refuse(32001, '已达最大等级');
    if (!canRaiseBook(role)) refuse(32001, '未达到升级条件');
    return { res: 1, msg: '', lv: ++role.weapon_book_lev, val: bookPoints(role) };
  },
  32002: (role, { item_id }) => {
    if (!isMagicWeapon(item_id)) refuse(32002, '这不是法宝');
    if (weaponStar(role, item_id) >= 0) refuse(32002, '法宝已激活');
    if (!role.count(item_id)) refuse(32002, '法宝不足');
    role.spend(item_id, 1);
    setWeaponStar(role, item_id, 0);
    return { res: 1, msg: '', item_id, star: 0 };
  },
  32003: (role, { item_id, loss_list }) => {
    const star = weaponStar(role, item_id) + 1;
    if (!star) refuse(32003, '法宝尚未激活');
    const next = weaponRow(item_id, star) ?? refuse(32003, '法宝星级已达上限');
    const material = loss_list.map(one => ({ base_id: one.item_id, num: one.num }));
    const isSound = !isRepeated(material.map(one => one.base_id)) && material.every(({ num }) => num > 0);
    if (!isSound || !isPaidBy(next, material)) refuse(32003, '选择的材料不满足条件');
    if (material.some(({ base_id, num }) => role.count(base_id) < num)) refuse(32003, '道具数量不足');
    for (const { base_id, num } of material) role.spend(base_id, num);
    setWeaponStar(role, item_id, star);
    return { res: 1, msg: '', item_id, star };
  },
  32004: (role, { group_id }) => {
    const star = nextResonance(role, group_id) ?? refuse(32004, '未满足条件');
    setResonance(role, group_id, star);
    return { res: 1, msg: '', group_id, star };
  },
  32005: (role, { hero_id, list }) => {
    const hero = heroOf(role, hero_id, 32005);
    check(role, hero, list, 32005);
    if (!list.every(({ item_id }) => isFreeFor(role, hero, item_id))) refuse(32005, '穿戴该法宝的修士已达上限');
    wear(role, hero, list);
    return { res: 1, msg: '', hero_id };
  },
  32006: (role, { hero_id, list }) => {
    const hero = heroOf(role, hero_id, 32006);
    const isNamed = (pos: number, baseId: number) => list.some(one => one.pos === pos && one.item_id === baseId);
    const rest = hero.magic_weapon_list.filter(({ pos, base_id }) => !isNamed(pos, base_id));
    if (rest.length === hero.magic_weapon_list.length) refuse(32006, '没有可卸下的法宝');
    hero.magic_weapon_list = rest;
    return { res: 1, msg: '', hero_id };
  },
  32007: (role, { old_hero_id, hero_id, pos, item_id }) => {
    const [from, to] = [old_hero_id, hero_id].map(id => heroOf(role, id, 32007));
    if (from === to || !from.magic_weapon_list.some(one => one.base_id === item_id)) refuse(32007, '已不在原处');
    check(role, to, [{ pos, item_id }], 32007);
    from.magic_weapon_list = from.magic_weapon_list.filter(one => one.base_id !== item_id);
    wear(role, to, [{ pos, item_id }]);
    return { res: 1, msg: '', old_hero_id, hero_id };
  },
} satisfies Desk;

const orders = {
  /** 激活法宝 3400010: without a copy. */
  激活法宝: (role, [id]) => {
    const baseId = Number(id);
    if (!isMagicWeapon(baseId)) refuse(12096, '用法：激活法宝 法宝id');
    if (weaponStar(role, baseId) < 0) setWeaponStar(role, baseId, 0);
  },
} satisfies Orders;

/** Magic weapons: a copy activates one, more of them raise it, and heroes wear it. */
export const magicWeapons = { desk, orders, tell: weaponBook.tell, missed: weaponBook.missed } satisfies Feature;
