import table from '../../../resource/config/game/kf_multiarena_data.json' with { type: 'json' };
import type { Answer } from '../../../src/net/schema/index.ts';
import type { Message } from '../../../zone/desk.ts';
import { isOn, mayFight } from '../../../zone/rules/contests/threeTeams/season.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const { kf_multiarena_item_id: { val: ticket }, kf_multiarena_cost_num: { val: price } } = table.key;

/** Challenges the weakest rival as often as his tickets allow, opens the boxes, and worships the best. */
export function threeTeams(player: DailyPlayer): void {
  const { role, zone } = player;
  if (!mayFight(role, zone) || !isOn(zone)) return;
  while (role.count(ticket) >= price && role.three_teams.total < 5) {
    if (!player.ask(31801, {})) break;
    const [{ id, order }] = role.three_teams.offer;
    const rival = zone.store.inhabitants(Math.floor(id % 50_000 / 100)).find(({ rid }) => rid.dataNum === id);
    const messages = rival && player.ask(31802, { order, id: rival.rid }) as Message[] | undefined;
    if (!messages) break;
    const { combat_list } = messages.find(({ command }) => command === 31803)!.record as Answer<31803>;
    for (const { record_id } of combat_list) player.ask(14318, { record_id }, 0);
  }
  for (const num of Object.keys(table.targetreward).map(Number)) player.ask(31806, { num });
  const best = player.ask(31811, {}) as Answer<31811> | Message | undefined;
  if (best && 'top_rank_list' in best) for (const { rank, id, is_thumb } of best.top_rank_list) if (!is_thumb) player.ask(31812, { rank, id });
}
