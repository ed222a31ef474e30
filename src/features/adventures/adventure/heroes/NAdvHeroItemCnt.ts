/** Where a slot with one of the adventure's heroes stands: there a tap chooses who fights, or who gets a potion. */
export const itemType = { normal: 0, advUseUiHero: 1 } as const;
export type AdvSlotType = (typeof itemType)[keyof typeof itemType];
