import tasks from '../../../resource/config/game/activity_active_task_data.json' with { type: 'json' };
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { starsDuring } from '../../../zone/rules/events/stars.ts';
import { runOf } from '../../../zone/rules/events/runs.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Takes what festivals, and the weeks of the lucky beast, bring to who comes and does his tasks, and between them what his heroes' stars do. */
export function festival(player: DailyPlayer): void {
  const { role, zone } = player;
  const signIn = runOf(role, activityIds.signIn, zone) ?? runOf(role, activityIds.beastSignIn, zone);
  for (let day = 1; signIn && day <= 7; day++) if (!signIn.taken.includes(day)) player.ask(19146, { day });
  if (role.event_tasks[activityIds.festivalTasks] ?? role.event_tasks[activityIds.beastTasks]) for (const { task_id: id } of Object.values(tasks[1])) player.ask(19156, { id });
  const raising = runOf(role, activityIds.heroStars, zone);
  if (raising) for (const { star: id } of starsDuring(role, raising)) if (!raising.taken.includes(id)) player.ask(19141, { id });
}
