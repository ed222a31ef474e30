import table from '../../../resource/config/game/common_war_order_data.json' with { type: 'json' };
import { openTasks } from '../../../zone/rules/goals/realm.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** The level at which its line appears. */
const opens = 6;

/** What a term of its battle pass is called for. */
const passes = Object.values(table[1]).map(({ type, term_id }) => ({ type, term_id }));

/** Takes what his realm's tasks bring, breaks through as soon as he can, and takes what that brings to all. */
export function realm(player: DailyPlayer): void {
  const { role } = player;
  if (role.lev < opens) return;
  for (const { id, status } of openTasks(role)) if (status) player.ask(12403, { task_id: id }, 2);
  if (player.ask(12405, { vip_lev: role.realm_lv + 1 })) for (const pass of passes) player.ask(12322, pass);
}
