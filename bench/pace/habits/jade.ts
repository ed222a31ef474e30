import { wornAt } from '../../../zone/rules/heroes/gear.ts';
import { experienceIn, fits, isOpenTo, jadePlaces } from '../../../zone/rules/heroes/jade.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { teamOf } from './heroes.ts';

/** Gives jade to who fights for him, and feeds it with all that it takes but other jade. */
export function jade(player: DailyPlayer): void {
  const { role } = player;
  for (const pos of jadePlaces) for (const hero of teamOf(player)) {
    if (!isOpenTo(hero, role, pos)) continue;
    const found = !wornAt(hero, 'jade_list', pos) && role.items.find(one => fits(one.base_id, pos));
    if (found) player.ask(20050, { hero_id: hero.id, wear_list: [{ pos, item_id: found.id }] });
    const worn = wornAt(hero, 'jade_list', pos);
    const food = worn && role.items.filter(one => !fits(one.base_id, pos) && experienceIn(one, worn));
    if (food?.length) player.ask(20054, { hero_id: hero.id, pos, item_list: food.map(({ id, quantity }) => ({ item_id: id, num: quantity })) });
  }
}
