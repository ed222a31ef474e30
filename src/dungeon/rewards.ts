/** What dungeons bring, as their table writes it. */
import type { ItemSlot } from '../ui/item/ItemSlot.ts';

/** So many of an item, or as many as the player's campaign brings of it in some hours. */
export interface DungeonReward {
  label: 'item';
  base_id: number;
  num?: number;
  hours?: number;
}

/** Shows one in a cell. */
export function showReward(slot: ItemSlot, { base_id, num = 0, hours }: DungeonReward): void {
  slot.updateData({ base_id, quantity: num });
  if (hours) slot.setLevStr(`${hours}小时`, 80);
}
