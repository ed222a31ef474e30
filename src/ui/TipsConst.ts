/** Where item cells stand, and what the controller of tips tells. */

/** Where a cell is shown: it decides what a tap does. */
export const EWayType = {
  normal: 0,
  backpack: 1,
  /** The items offered to the chat: a tap posts one. */
  facePanel: 11,
  heroEquipSeal: 19,
} as const;
export type WayType = (typeof EWayType)[keyof typeof EWayType];

export { serverStatusEvent as EVT10 } from '../core/lists/GlobalConst.ts';
