import { g } from '../../../core/g.ts';
import type { TaskReward } from './AcvConst.ts';

/** What a table writes as rewards. */
export function rewardsOf(award: readonly string[] = []): TaskReward[] {
  return award.flatMap(text => {
    const reward = g.PropsCtrl.getRewardVo(text);
    return reward ? { count: reward.quantity, itemId: reward.base_id, data: g.PropsCtrl.getItemDataConfigByBaseId(reward.base_id) } : [];
  });
}
