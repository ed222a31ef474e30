import table from '../../../resource/config/game/jade_mine_data.json' with { type: 'json' };
import type { DailyPlayer } from '../DailyPlayer.ts';

/** The best first. */
const tools = Object.keys(table[3]).map(Number).reverse();
/** Those that are sold for coin, by the id of the goods; he buys some as long as he has plenty of it. */
const [rakes, plenty] = [101024, 200_000];
const step = 10;

/** Takes what was found on the mountain, leaves tools there for the next, and claims what the pass brings. */
export function mountain(player: DailyPlayer): void {
  const { role: { mountain: { slots, pass } } } = player;
  player.ask(20106, {});
  for (const [place, slot] of slots.entries()) {
    if (slot.shovel_id) continue;
    if (!tools.some(id => player.role.count(id)) && player.role.coin > plenty) player.ask(12101, { type: 101, id: rakes, num: 1, use_type: 0 });
    const tool = tools.find(id => player.role.count(id));
    if (tool) player.ask(20102, { shovel_id: tool, id: place + 1 });
  }
  for (let count = step; count <= pass.count; count += step) if (!pass.free.includes(count)) player.ask(20112, { count });
}
