import { ESel } from '../../../src/features/events/yearBeast/ActBsConst.ts';
import { goods } from '../../../zone/rules/events/bosses/eventBoss.ts';
import { slotsOf } from '../../../zone/rules/events/bosses/yearBeast.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** He makes the beast so strong: then he beats it two times of three. */
const courage = 10;

/** Fights the bosses of events, and takes what that brings. */
export function eventBosses(player: DailyPlayer): void {
  let left = courage;
  for (const [index, chosen] of slotsOf(player.role).entries()) {
    const level = Math.min(3, left);
    left -= level;
    const buff = level && (index + 1) * 100 + level;
    if (buff && buff !== chosen) player.ask(19202, { opera_type: ESel.sel, buff_id: buff }, 2);
  }
  while (player.ask(19203, { buff_list: [] }));
  while (player.ask(19205, {}, 2));
  while (player.ask(19314, {}));
  for (const index of goods.keys()) while (player.ask(19317, { shop_id: index + 1, num: 1 }, 2) && goods[index].limit);
}
