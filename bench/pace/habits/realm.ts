import { openTasks } from '../../../zone/realm.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** The level at which its line appears. */
const opens = 6;

/** Takes what his realm's tasks bring, and breaks through as soon as he can. */
export function realm(player: DailyPlayer): void {
  const { role } = player;
  if (role.lev < opens) return;
  for (const { id, status } of openTasks(role)) if (status) player.ask(12403, { task_id: id }, 2);
  player.ask(12405, { vip_lev: role.realm_lv + 1 });
}
