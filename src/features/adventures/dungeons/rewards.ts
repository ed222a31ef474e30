/** What dungeons bring, as their table writes it. */
import type { ItemSlot } from '../../../ui/item/ItemSlot.ts';

/** So many of an item, or as many as the player's campaign brings of it in some hours. */
export interface DungeonReward {
  label: 'item';
  base_id: number;
  num?: number;
  hours?: number;
}

/** One in a list, perhaps only for the first clear. */
export interface ShownReward {
  reward: DungeonReward;
  isFirst: boolean;
}

/** What a dungeon brings now: the first clear brings more. */
export const rewardsNow = ({ first_award, award }: Record<'first_award' | 'award', DungeonReward[]>, isPassed: boolean): ShownReward[] => [
  ...isPassed ? [] : first_award.map(reward => ({ reward, isFirst: true })), ...award.map(reward => ({ reward, isFirst: false })),
];

/** Shows one in a cell. */
export function showReward(slot: ItemSlot, { base_id, num = 0, hours }: DungeonReward): void {
  slot.updateData({ base_id, quantity: num });
  if (hours) slot.setLevStr(`${hours}小时`, 80);
}
