import { IEquipAttrType, NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import { HSBMLEV_SGC, HSBOM_SGC } from '../../../src/core/lists/HeroConst.ts';
import { recyclingPrice } from '../../../src/features/heroes/hero/divineWeapons/weaponPrices.ts';
import { charge, costOf, missing } from '../../rules/shops/costs.ts';
import { type Desk, type Feature, isRepeated, refuse } from '../../desk.ts';
import { canWearWeapon, isWeapon, isWeaponOf, weaponPlace, weaponSteps } from '../../rules/heroes/divineWeapons.ts';
import { putOn, takeOff, wornAt } from '../../rules/heroes/gear.ts';
import { countCopies, levelOf, setLevel, useUpCopies } from '../../rules/heroes/growth.ts';
import { heroOf } from '../../rules/heroes/heroes.ts';
import { gainOf, nameOf } from '../../rules/items.ts';
import { joined, reward } from '../items/bag.ts';

const { weaponStren } = IEquipAttrType;

const desk = {
  20020: (role, { hero_id, item_id }) => {
    const hero = heroOf(role, hero_id, 20020);
    const weapon = role.items.find(one => one.id === item_id) ?? refuse(20020, '背包里没有这件神兵');
    if (!isWeaponOf(hero, weapon.base_id)) refuse(20020, '这不是他的神兵');
    if (!canWearWeapon(hero)) refuse(20020, '修士星级不足');
    putOn(role, hero, 'weapon_list', weaponPlace, weapon);
    return { res: 1, msg: '' };
  },
  20021: (role, { hero_id, pos }) => {
    const hero = heroOf(role, hero_id, 20021);
    if (!takeOff(role, hero, 'weapon_list', pos)) refuse(20021, '修士没有佩戴神兵');
    return { res: 1, msg: '' };
  },
  20022: (role, { hero_id, pos }) => {
    const hero = heroOf(role, hero_id, 20022);
    const weapon = wornAt(hero, 'weapon_list', pos) ?? refuse(20022, '修士没有佩戴神兵');
    const level = levelOf(weapon, weaponStren);
    if (level >= HSBMLEV_SGC) refuse(20022, '神兵已达最高等级');
    const { num, loss } = weaponSteps[level]!;
    const copies = Math.min(num, countCopies(role, weapon.base_id));
    const costs = [...num > copies ? [{ label: 'item', base_id: HSBOM_SGC, num: num - copies }] : [], ...loss.map(costOf)];
    const lacks = missing(role, costs);
    if (lacks) refuse(20022, `${nameOf(lacks)}不足`);
    useUpCopies(role, weapon.base_id, copies);
    charge(role, costs);
    setLevel(weapon, weaponStren, level + 1);
    return { res: 1, msg: '', hero_id };
  },
  20023: (role, { list }) => {
    const weapons = list.map(({ id }) => role.items.find(one => one.id === id && isWeapon(one.base_id)) ?? refuse(20023, '背包里没有这件神兵'));
    if (!weapons.length || isRepeated(weapons) || list.some(({ num }) => num !== 1)) refuse(20023, '请选择要回收的神兵');
    const levels = weapons.map(weapon => levelOf(weapon, weaponStren));
    const price = levels.reduce((sum, level) => sum + recyclingPrice(level), 0);
    if (role.gold < price) refuse(20023, '仙玉不足');
    role.spendGold(price);
    for (const weapon of weapons) role.take(weapon, 1);
    reward(role, joined(levels.flatMap(level => weaponSteps[level]!.back.map(gainOf))), NOTICE_TYPE.popup);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Heroes bear weapons of their own, which grow and can be given up. */
export const divineWeapons = { desk } satisfies Feature;
