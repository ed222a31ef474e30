import { HSLIKM_SGC } from '../../../src/core/lists/HeroConst.ts';
import { refreshShopType } from '../../../src/core/lists/ShopConst.ts';
import { drawnShop } from '../../../zone/rules/shops/drawnShops.ts';
import { wornAt } from '../../../zone/rules/heroes/gear.ts';
import { isOpenFor, isSilkBag } from '../../../zone/rules/heroes/silkBags.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { teamOf } from './heroes.ts';

const type = refreshShopType.Kit;

/** Buys silk bags for what idling brings him, and gives them to who fights for him. */
export function silkBags(player: DailyPlayer): void {
  const { role, zone } = player;
  if (!isOpenFor(role, 1)) return;
  for (const { pos, lable, is_buy } of drawnShop(role, type, zone).list) if (lable === 'strategy' && !is_buy) player.ask(12111, { type, pos });
  for (let pos = 1; pos <= HSLIKM_SGC && isOpenFor(role, pos); pos++) for (const hero of teamOf(player)) {
    if (!wornAt(hero, 'jinnang_list', pos)) role.items.some(one => isSilkBag(one.base_id) && player.ask(20030, { hero_id: hero.id, pos, item_id: one.id }));
  }
}
