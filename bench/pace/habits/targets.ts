import table from '../../../resource/config/game/seven_day_goal_data.json' with { type: 'json' };
import type { Answer } from '../../../src/net/schema/index.ts';
import { sevenTargetTypeArr } from '../../../src/features/goals/targets/SeTgtConst.ts';
import { taskStatus } from '../../../zone/rules/tasks.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const gifts = Object.values(table[3]).filter(gift => 'current_price' in gift && gift.current_price[0] === 'gold,0');

/** Takes what the first days' targets bring, their boxes, and what each of these days gives for nothing. */
export function targets(player: DailyPlayer): void {
  for (const type of sevenTargetTypeArr) {
    const period = player.zone.desk[30901]!(player.role, { type }, player.zone) as Answer<30901> | undefined;
    if (!period) continue;
    for (const { task_id, status } of period.day_list.flatMap(({ task_list }) => task_list)) {
      if (status === taskStatus.due) player.ask(30904, { task_id }, 2);
    }
    for (const { id, num } of Object.values(table[4]).filter(box => box.type === type)) {
      if (period.finish_num >= num && !player.role.target_boxes.includes(id)) player.ask(30905, { treasure_id: id });
    }
  }
  for (const { gift_id } of gifts) player.ask(30906, { gift_id });
}
