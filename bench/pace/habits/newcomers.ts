import firstTasks from '../../../resource/config/game/new_data.json' with { type: 'json' };
import calendars from '../../../resource/config/game/seven_day_login_data.json' with { type: 'json' };
import welfare from '../../../resource/config/game/welfare_data.json' with { type: 'json' };
import type { DailyPlayer } from '../DailyPlayer.ts';

/** What a new player gets in his first days: for coming, for staying, and for his first tasks. */
export function newcomers(player: DailyPlayer): void {
  const { role } = player;
  for (const { day } of Object.values(calendars[2])) if (!role.calendar_days.includes(day)) player.ask(30802, { day });
  for (const { id } of Object.values(welfare[4])) if (!role.online_gifts.includes(id)) player.ask(30111, { ol_gift_id: id });
  for (const { id } of Object.values(firstTasks[2])) if (!role.first_tasks.taken.includes(id)) player.ask(31104, { id });
  if (!role.first_tasks.is_done) player.ask(31105, {});
}
