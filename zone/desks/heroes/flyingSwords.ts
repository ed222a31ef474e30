import { IEquipAttrType, NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { charge, missing } from '../../rules/shops/costs.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import {
  enterSwords, firstLevel, isHighest, isOpenTo, isReady, isSword, isTaken, levelCosts, mostStars, rebirthOf, rebirthPrice, resolvingOf, starCosts,
  suits, swordBook,
} from '../../rules/heroes/flyingSwords.ts';
import { putOn, seize, takeOff, wornAt, wornByOthers } from '../../rules/heroes/gear.ts';
import { levelOf, payFor, setLevel } from '../../rules/heroes/growth.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import { isNew, nameOf } from '../../rules/items.ts';
import type { Role } from '../../role.ts';
import { joined, reward } from '../items/bag.ts';

const list = 'horse_list';
const { hrsLv, hrsStar } = IEquipAttrType;

/** Refuses what a hero can't wear in a place. */
function check(role: Role, hero: HeroInfo, place: number, swordId: number, command: 20055 | 20057): void {
  if (role.lev < firstLevel) refuse(command, `角色${firstLevel}级开启飞剑`);
  if (!isOpenTo(hero, place)) refuse(command, '该飞剑位尚未解锁');
  if (!suits(hero, swordId, place)) refuse(command, '该飞剑不适合这位修士');
}

/** The sword that a hero has grow. */
const grownOne = (role: Role, { hero_id, pos }: { hero_id: number; pos: number }, command: 20059 | 20060) =>
  wornAt(heroOf(role, hero_id, command), list, pos) ?? refuse(command, '该位置没有飞剑');

const desk = {
  20055: (role, { hero_id, pos, item_id }) => {
    const hero = heroOf(role, hero_id, 20055);
    const sword = role.items.find(one => one.id === item_id);
    if (!sword || !isSword(sword.base_id)) return refuse(20055, '没有这柄飞剑');
    check(role, hero, pos, sword.base_id, 20055);
    if (wornAt(hero, list, pos)?.base_id !== sword.base_id && isTaken(role, sword.base_id)) refuse(20055, '佩戴该飞剑的修士已达上限');
    putOn(role, hero, list, pos, sword);
    return { res: 1, msg: '' };
  },
  20056: (role, { hero_id, pos }) =>
    takeOff(role, heroOf(role, hero_id, 20056), list, pos) ? { res: 1, msg: '' } : refuse(20056, '该位置没有飞剑'),
  20057: (role, ask) => seize(role, ask, 20057, list, (hero, baseId) => check(role, hero, ask.tar_pos, baseId, 20057)),
  20058: (role, { hero_id }) => ({ res: 1, msg: '', list: wornByOthers(role, hero_id, list) }),
  20059: (role, ask) => {
    const sword = grownOne(role, ask, 20059);
    if (isHighest(sword)) refuse(20059, '飞剑等级已达上限');
    const lack = payFor(role, levelCosts(sword));
    if (lack) refuse(20059, lack);
    setLevel(sword, hrsLv, levelOf(sword, hrsLv) + 1);
    return { res: 1, msg: '', hero_id: ask.hero_id };
  },
  20060: (role, ask) => {
    const sword = grownOne(role, ask, 20060);
    if (levelOf(sword, hrsStar) >= mostStars) refuse(20060, '飞剑星级已达上限');
    const { costs, copies } = starCosts(sword);
    const lack = payFor(role, costs, copies);
    if (lack) refuse(20060, lack);
    setLevel(sword, hrsStar, levelOf(sword, hrsStar) + 1);
    return { res: 1, msg: '', hero_id: ask.hero_id };
  },
  20061: (role, { list: chosen }) => {
    if (!chosen.length) refuse(20061, '请选择要分解的飞剑');
    // Clients name each sword of a stack by itself.
    const counts = new Map<number, number>();
    for (const { id, num } of chosen) counts.set(id, num > 0 ? (counts.get(id) ?? 0) + num : NaN);
    const resolved = [...counts].map(([id, num]) => {
      const entry = role.items.find(one => one.id === id);
      if (!entry || !(num > 0) || num > entry.quantity) return refuse(20061, '数量不足');
      return { entry, num, gains: resolvingOf(entry, num) ?? refuse(20061, '只能分解飞剑与飞剑碎片') };
    });
    for (const { entry, num } of resolved) role.take(entry, num);
    reward(role, joined(resolved.flatMap(({ gains }) => gains)), NOTICE_TYPE.popup);
    return { res: 1, msg: '' };
  },
  20062: (role, { item_id }) => {
    const sword = role.items.find(one => one.id === item_id);
    if (!sword || !isSword(sword.base_id)) return refuse(20062, '没有这柄飞剑');
    if (isNew(sword)) refuse(20062, '飞剑未经培养，无需重生');
    const price = [{ label: 'gold', num: rebirthPrice }];
    const lack = missing(role, price);
    if (lack) refuse(20062, `${nameOf(lack)}不足`);
    const gains = joined(rebirthOf(sword));
    charge(role, price);
    role.take(sword, 1);
    reward(role, gains, NOTICE_TYPE.popup);
    return { res: 1, msg: '' };
  },
  20063: (role, _, zone) => swordBook.list(role, zone),
  20064: (role, { id }) => {
    if (!isReady(role, id)) refuse(20064, '这对飞剑尚不能激活');
    role.sword_pairs.push(id);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Flying swords: heroes wear them, have them grow, and gain by the pairs that the player has owned. */
export const flyingSwords = {
  desk,
  tell(role, zone) {
    enterSwords(role);
    swordBook.tell(role, zone);
  },
  missed: (role, zone) => role.lev < firstLevel ? [] : swordBook.missed(role, zone),
} satisfies Feature;
