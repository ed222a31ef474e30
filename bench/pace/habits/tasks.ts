import achievements from '../../../resource/config/game/achieve_data.json' with { type: 'json' };
import { activitySteps } from '../../../src/tasks/AcvConst.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const ids = Object.keys(achievements.achieve).map(Number);

/** Takes what the tasks of the day bring, their boxes, and what he has reached. */
export function tasks(player: DailyPlayer): void {
  const { daily_tasks: day, achievements: reached } = player.role;
  for (const task_id of day.ids) if (!day.taken.includes(task_id)) player.ask(30503, { task_id }, 1);
  for (const place of activitySteps.keys()) if (!day.boxes.includes(place)) player.ask(30504, { index: place + 1 }, 2);
  for (const id of ids) if (!reached.taken.includes(id)) player.ask(12503, { id }, 1);
}
