import combining from '../../../resource/config/game/comb_data.json' with { type: 'json' };
import { refreshShopType } from '../../../src/core/lists/ShopConst.ts';
import { drawnShop } from '../../../zone/rules/shops/drawnShops.ts';
import { goods, shopTypes } from '../../../zone/rules/shops/shops.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { farSighted, teamOf } from './heroes.ts';

/** What he buys every day as long as it can be had, by the ids of the goods: what heroes grow by, for coin and renown. */
const wanted = [101001, 101002, 401001, 401002, 401003];
/** What contests, wars and the devil sea pay in buys nothing but goods. Skills of the guild take its contribution. */
const purses = ['prestige', 'exploit', 'jade', 'zl_score', 'honour', 'sword_door_score', 'reputation', 'magic_weapon_score', 'devilcrystal'];
/** What stands in for heroes, then tokens and pieces of the best: the dearest first. */
const others = shopTypes.flatMap(type => Object.values(goods).filter(row => row!.shop_type === type))
  .map(row => ({ row: row!, price: row!.today_buy_loss[1].loss[0] }))
  .filter(({ price }) => purses.includes(price.label!)).toSorted((one, other) => other.price.num! - one.price.num!).map(({ row }) => row);

/** Of what he has so much he buys no more. */
const plenty = 200;

const pieces: Record<number, { hero_id: number } | undefined> = combining[2];

export function shops(player: DailyPlayer): void {
  const { role, zone } = player;
  for (const id of wanted) if (role.count(goods[id]!.base_id) < plenty) buy(player, id);
  if (role.lev < farSighted) return;
  const isForTeam = (base_id: number) => teamOf(player).some(one => one.base_id === pieces[base_id]?.hero_id);
  for (const { id, base_id } of others) if (isForTeam(base_id)) buy(player, id);
  for (const { id } of others) buy(player, id);
  const type = refreshShopType.Hero;
  for (const { pos, base_id, lable, is_buy } of [...drawnShop(role, type, zone).list]) {
    if (lable === 'hero_soul' && !is_buy && isForTeam(base_id)) player.ask(12111, { type, pos });
  }
}

function buy(player: DailyPlayer, id: number): void {
  while (player.ask(12101, { type: goods[id]!.shop_type, id, num: 1, use_type: 0 }, 2));
}
