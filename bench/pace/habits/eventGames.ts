/** Small games beside festivals and the feast: he plays them with what he is given, and buys nothing. */
import table from '../../../resource/config/game/activity_shu_treasure_data.json' with { type: 'json' };
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { timesOf } from '../../../zone/rules/events/calendar.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const spade = 1000320;
/** The deepest are the best. */
const treasures = Object.values(table[2]).toReversed();

export function archery(player: DailyPlayer): void {
  while (player.ask(19086, {}, 6));
}

export function treasureDig(player: DailyPlayer): void {
  const { role, zone } = player;
  if (!timesOf(role, activityIds.treasureDig, zone)) return;
  while (role.count(spade)) {
    player.ask(19225, {}, 2);
    if (!role.treasure_dig.chosen && !treasures.some(({ id }) => player.ask(19223, { id }, 4))) return;
    const cell = Array.from({ length: 35 }, (_, index) => index + 1).find(index => !(index in role.treasure_dig.found));
    if (!cell || !player.ask(19224, { index: cell }, 2)) return;
  }
}

export function numberDraw(player: DailyPlayer): void {
  player.ask(19172, {}, 3);
}
