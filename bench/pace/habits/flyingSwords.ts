/*
 * Runs from buying to growing, below firstLevel not at all: pieces come from the shop, are
 * combined, and the swords go to team members without one. Handbook entries that are ready are
 * claimed on the way.
 */
import combining from '../../../resource/config/game/comb_data.json' with { type: 'json' };
import book from '../../../resource/config/game/hero_horse_data.json' with { type: 'json' };
import { shopType } from '../../../src/core/lists/ShopConst.ts';
import { firstLevel, isReady, isSword } from '../../../zone/rules/heroes/flyingSwords.ts';
import { wornAt } from '../../../zone/rules/heroes/gear.ts';
import { goods } from '../../../zone/rules/shops/shops.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { teamOf } from './heroes.ts';

const pieces = Object.keys(combining[7]).map(Number);
/** What the shop of swords has of them. */
const wares = Object.entries(goods).filter(([, row]) => row!.shop_type === shopType.hrs && pieces.includes(row!.base_id)).map(([id]) => Number(id));

/** Makes swords of what idling brings him, gives them to who fights for him, and has them grow. */
export function flyingSwords(player: DailyPlayer): void {
  const { role } = player;
  if (role.lev < firstLevel) return;
  // Buys one at a time until the shop refuses, then goes on to the next ware.
  for (const id of wares) while (player.ask(12101, { type: shopType.hrs, id, num: 1, use_type: 0 }));
  for (const pieces_bid of pieces) player.ask(17056, { pieces_bid, num: 1 });
  for (const { handbook_id: id } of Object.values(book.hero_horse_handbook)) if (isReady(role, id)) player.ask(20064, { id });
  const place = { pos: 1 };
  for (const { id: hero_id, horse_list } of teamOf(player)) {
    // Offers his swords one by one and stops at the first that is granted; a hero who already has
    // one keeps it.
    if (!horse_list.length) role.items.some(one => isSword(one.base_id) && player.ask(20055, { hero_id, item_id: one.id, ...place }));
  }
  // The team is read again, so that heroes who have just got a sword are included.
  for (const hero of teamOf(player)) if (wornAt(hero, 'horse_list', place.pos)) player.ask(20059, { hero_id: hero.id, ...place });
}
