import type { HeroInfo } from '../../../src/net/schema/heroes/hero.ts';
import { refreshShopType } from '../../../src/core/lists/ShopConst.ts';
import { canWearWeapon, isWeaponOf, weaponPlace } from '../../../zone/rules/heroes/divineWeapons.ts';
import { drawnShop, freeDraws } from '../../../zone/rules/shops/drawnShops.ts';
import { wornAt } from '../../../zone/rules/heroes/gear.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { teamOf } from './heroes.ts';

const type = refreshShopType.Weapon;
/** What stands in for copies; and the level from which these are needed. */
const [spirit, dear] = [1000150, 5];
/** Coin is for heroes first. */
const kept = 300_000;

/** Buys the weapons of who fights for him, has them wear these, and strengthens them. */
export function divineWeapons(player: DailyPlayer): void {
  const { role, zone } = player;
  const team = teamOf(player).filter(canWearWeapon);
  buy(player, team);
  const shop = drawnShop(role, type, zone);
  while (freeDraws(type, shop) && player.ask(12112, { type })) buy(player, team);
  for (const hero of team) {
    const found = !wornAt(hero, 'weapon_list', weaponPlace) && role.items.find(one => isWeaponOf(hero, one.base_id));
    if (found) player.ask(20020, { hero_id: hero.id, item_id: found.id });
    for (let step = 0; step < dear && role.coin > kept; step++) if (!player.ask(20022, { hero_id: hero.id, pos: weaponPlace }, 2)) break;
  }
}

/** Their weapons, and what stands in for copies of these. */
function buy(player: DailyPlayer, team: HeroInfo[]) {
  for (const { pos, base_id, lable, is_buy } of drawnShop(player.role, type, player.zone).list) {
    const isWanted = base_id === spirit || team.some(hero => isWeaponOf(hero, base_id) && !wornAt(hero, 'weapon_list', weaponPlace));
    if (lable === 'artifact_soul' && !is_buy && isWanted && team.length) player.ask(12111, { type, pos });
  }
}
