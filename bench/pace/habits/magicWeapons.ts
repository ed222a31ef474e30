import table from '../../../resource/config/game/magic_weapon_data.json' with { type: 'json' };
import seek from '../../../resource/config/game/magic_weapon_seek_data.json' with { type: 'json' };
import { fodder, weaponCosts } from '../../../src/features/heroes/magicWeapons/operations/costs.ts';
import { RECRUIT_TEN_COUNT } from '../../../src/core/lists/RecruitConst.ts';
import { refreshShopType } from '../../../src/core/lists/ShopConst.ts';
import { drawnShop } from '../../../zone/rules/shops/drawnShops.ts';
import { gainOf, magicWeapons as weapons } from '../../../zone/rules/items.ts';
import { bestWeaponsFor, canRaiseBook, firstLevel, nextResonance, weaponRow, weaponStar } from '../../../zone/rules/heroes/magicWeapons.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { teamOf } from './heroes.ts';

const compass = gainOf(seek.magicWeaponSeekCfg[6].val[0]).base_id;
/** It holds some each week, for nothing. */
const present = 1101;
const shop = refreshShopType.Kit;
const resonances = [...new Set(Object.values(table.magicWeaponResonance).map(({ group_id }) => group_id))];

/** What stands in for a weapon of the second grade, for the points of his draws. */
const spirits = { type: 1601, id: 1601007, num: 1, use_type: 0 };

/** Seeks magic weapons, buys copies that he lacks, raises all as far as he can, and gives the best to who fights for him. */
export function magicWeapons(player: DailyPlayer): void {
  const { role, zone } = player;
  if (role.lev < firstLevel) return;
  player.ask(30121, { gift_id: present });
  while (role.count(compass) && player.ask(30404, { type: role.count(compass) < RECRUIT_TEN_COUNT ? 1 : RECRUIT_TEN_COUNT }, 8));
  const copiesFor = (id: number) => weaponCosts(id, weaponRow(id, weaponStar(role, id) + 1)?.loss ?? '').find(one => one.base_id)?.num ?? 0;
  const isMissing = (id: number) => role.count(id) < copiesFor(id);
  while (player.ask(12101, spirits, 2));
  for (const { pos, base_id, is_buy } of drawnShop(role, shop, zone).list) {
    if (!is_buy && weapons.includes(base_id) && isMissing(base_id)) player.ask(12111, { type: shop, pos });
  }
  for (const item_id of weapons) if (role.count(item_id) && weaponStar(role, item_id) < 0) player.ask(32002, { item_id });
  // The rarest first: the others are its material.
  for (const item_id of weapons.toSorted((one, other) => gradeOf(other) - gradeOf(one))) {
    for (let loss_list = materialFor(player, item_id); loss_list && player.ask(32003, { item_id, loss_list }); loss_list = materialFor(player, item_id));
  }
  while (canRaiseBook(role) && player.ask(32001, {}));
  for (const group_id of resonances) while (nextResonance(role, group_id) !== undefined && player.ask(32004, { group_id }));
  for (const hero of teamOf(player)) {
    const list = bestWeaponsFor(role, hero);
    const wears = (pos: number, id: number) => hero.magic_weapon_list.some(one => one.pos === pos && one.base_id === id);
    if (list.some(({ pos, item_id }) => !wears(pos, item_id))) player.ask(32005, { hero_id: hero.id, list });
  }
}

const gradeOf = (id: number) => weaponRow(id, 0)!.color;

/** What he gives for a weapon's next star, what only stands in for weapons first; nothing if he lacks something. */
function materialFor({ role }: DailyPlayer, baseId: number): { item_id: number; num: number }[] | undefined {
  const next = weaponRow(baseId, weaponStar(role, baseId) + 1);
  if (!next || weaponStar(role, baseId) < 0) return undefined;
  const given = new Map<number, number>();
  const give = (id: number, most: number) => {
    const num = Math.min(most, role.count(id) - (given.get(id) ?? 0));
    if (num > 0) given.set(id, (given.get(id) ?? 0) + num);
    return Math.max(0, num);
  };
  for (const { base_id, color = 0, num = 0 } of weaponCosts(baseId, next.loss)) {
    const kinds = base_id ? [base_id] : [...fodder[color] ?? [], ...weapons.filter(id => gradeOf(id) === color)];
    if (kinds.reduce((rest, id) => rest - give(id, rest), num)) return undefined;
  }
  return [...given].map(([item_id, num]) => ({ item_id, num }));
}
