import { goods, shopTypes } from '../../../zone/rules/shops/shops.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** What he buys every day as long as it can be had, by the ids of the goods: what heroes grow by, for coin and renown. */
const wanted = [101001, 101002, 401001, 401002, 401003];
/** What contests, wars and the devil sea pay in buys nothing but goods. Skills of the guild take its contribution. */
const purses = ['exploit', 'jade', 'zl_score', 'honour', 'sword_door_score', 'reputation', 'magic_weapon_score', 'devilcrystal'];
/** What stands in for heroes, then tokens and pieces of the best: the dearest first. */
const others = shopTypes.flatMap(type => Object.values(goods).filter(row => row!.shop_type === type))
  .map(row => ({ row: row!, price: row!.today_buy_loss[1].loss[0] }))
  .filter(({ price }) => purses.includes(price.label!)).toSorted((one, other) => other.price.num! - one.price.num!).map(({ row }) => row.id);

/** Up to this level he saves it: opponents are reckoned without what it buys. Later it lets him keep up. */
const saved = 70;

export function shops(player: DailyPlayer): void {
  for (const id of player.role.lev > saved ? [...wanted, ...others] : wanted) {
    while (player.ask(12101, { type: goods[id]!.shop_type, id, num: 1, use_type: 0 }, 2));
  }
}
