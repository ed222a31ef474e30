import table from '../../../resource/config/game/magic_weapon_seek_data.json' with { type: 'json' };
import { RECRUIT_TEN_COUNT } from '../../../src/recruit/RecruitConst.ts';
import { refreshShopType } from '../../../src/shop/ShopConst.ts';
import { drawnShop } from '../../../zone/shops/drawnShops.ts';
import { gainOf, magicWeapons as weapons } from '../../../zone/items.ts';
import { bestWeaponsFor, firstLevel, weaponStar } from '../../../zone/heroes/magicWeapons.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { teamOf } from './heroes.ts';

const compass = gainOf(table.magicWeaponSeekCfg[6].val[0]).base_id;
/** It holds a compass each day, for nothing. */
const present = 1101;
const shop = refreshShopType.Kit;

/** Seeks magic weapons, buys those that he lacks, activates them, and gives the best to who fights for him. */
export function magicWeapons(player: DailyPlayer): void {
  const { role, zone } = player;
  if (role.lev < firstLevel) return;
  player.ask(30121, { gift_id: present });
  while (role.count(compass) && player.ask(30404, { type: role.count(compass) < RECRUIT_TEN_COUNT ? 1 : RECRUIT_TEN_COUNT }, 8));
  const isMissing = (id: number) => weaponStar(role, id) < 0 && !role.count(id);
  for (const { pos, base_id, is_buy } of drawnShop(role, shop, zone).list) {
    if (!is_buy && weapons.includes(base_id) && isMissing(base_id)) player.ask(12111, { type: shop, pos });
  }
  for (const item_id of weapons) if (role.count(item_id) && weaponStar(role, item_id) < 0) player.ask(32002, { item_id });
  for (const hero of teamOf(player)) {
    const list = bestWeaponsFor(role, hero);
    const wears = (pos: number, id: number) => hero.magic_weapon_list.some(one => one.pos === pos && one.base_id === id);
    if (list.some(({ pos, item_id }) => !wears(pos, item_id))) player.ask(32005, { hero_id: hero.id, list });
  }
}
