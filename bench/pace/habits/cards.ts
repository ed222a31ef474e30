import system from '../../../resource/config/game/system_data.json' with { type: 'json' };
import type { CardDraw, CardGroup } from '../../../src/features/draws/recruit/records.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { kinds } from '../worth.ts';

/** The level from which on the city shows the way there. */
const { lev } = system.system_icon[47];
/** In seconds: he shakes the tube, looks at ten heroes, and decides which card gives way. */
const look = 7;

/** Draws cards until none are left, keeps the best four, and takes the heroes of the best one. */
export function cards(player: DailyPlayer): void {
  const { role, zone } = player;
  if (role.lev < lev) return;
  const { draw_list } = zone.desk[30420]!(role, {}, zone) as Answer<30420>;
  for (const draw of draw_list) {
    while (!draw.status && player.ask(30421, { draw_id: draw.draw_id }, look)) letWorstGo(player, draw);
    if (!draw.status && !draw.count) player.ask(30423, { draw_id: draw.draw_id, group_id: ranked(draw)[0].group_id }, look);
  }
}

/** A hero with one star more is worth several of the others. */
const worthOf = ({ ids }: CardGroup) => ids.reduce((sum, { base_id }) => sum + 5 ** kinds[base_id].star, 0);
const ranked = ({ group_list }: CardDraw) => group_list.toSorted((one, other) => worthOf(other) - worthOf(one));

/** The fifth card has no place of its own. */
function letWorstGo(player: DailyPlayer, draw: CardDraw) {
  if (draw.group_list.some(({ group_id }) => !group_id)) player.ask(30422, { draw_id: draw.draw_id, group_id: ranked(draw).at(-1)!.group_id }, 0);
}
