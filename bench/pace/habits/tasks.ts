import type { Answer } from '../../../src/net/schema/index.ts';
import { activitySteps } from '../../../src/features/goals/tasks/AcvConst.ts';
import { taskStatus } from '../../../zone/rules/tasks.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Takes what the tasks of the day bring, their boxes, and what he has reached. */
export function tasks(player: DailyPlayer): void {
  const { role, role: { daily_tasks: day }, zone } = player;
  for (const task_id of day.ids) if (!day.taken.includes(task_id)) player.ask(30503, { task_id }, 1);
  for (const place of activitySteps.keys()) if (!day.boxes.includes(place)) player.ask(30504, { index: place + 1 }, 2);
  const { achieve_list } = zone.desk[12501]!(role, {}, zone) as Answer<12501>;
  for (const { id, status } of achieve_list) if (status === taskStatus.due) player.ask(12503, { id }, 1);
}
