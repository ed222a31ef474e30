/** What the model of the restriction mountain tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { PassSale } from '../../goals/passes/PassSaleUi.ts';
import type { PassStep } from '../../goals/passes/steps.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import type { MountainPass } from './pass.ts';
import type { ToolRow } from './YsEctModel.ts';

/** A place where a tool works, and then what it has found waits. */
export interface OreSlot {
  /** From 1, in the order of the places. */
  field: number;
  /** It needs the privilege; and whether the player may use it now. */
  isPrge: boolean;
  isOpen: boolean;
  /** What was found; 0 for nothing. */
  id: number;
  /** The tool; 0 in an empty slot. */
  toolId: number;
  /** The player has a tool for it. */
  isTools: boolean;
  /** When the work ends, and how long all of it takes; in seconds. */
  eTime: number;
  mTime: number;
}

export interface MountainInfo {
  /** The player has the privilege, until then; with it he ends one tool's work a day for nothing. */
  isPrge: boolean;
  prgeTime: number;
  isFree: boolean;
  /** The pass runs, its paid side was bought, and a reward of it waits. */
  isOpZl: boolean;
  isTopZl: boolean;
  isZLR: boolean;
  oreLs: OreSlot[];
}

/** What a tool may find, how long it takes, and how many of it the player has. */
export interface ToolPreview {
  nTime: string;
  ids: RewardVo[];
  nums: number;
}

export const MOUNTAIN_PASS_STEPS_EVT = eventNamed<[steps: PassStep[]]>('evt1');
export const MOUNTAIN_PASS_EVT = eventNamed<[pass: MountainPass]>('evt4');
export const MOUNTAIN_PASS_SALE_EVT = eventNamed<[sale: PassSale]>('evt5');
export const MOUNTAIN_SLOTS_EVT = eventNamed<[info: MountainInfo]>('EVT7');
/** The tools to choose from, and the place of the slot. */
export const MOUNTAIN_TOOLS_EVT = eventNamed<[tools: ToolRow[], position: number]>('EVT8');
export const MOUNTAIN_TOOL_PREVIEW_EVT = eventNamed<[preview: ToolPreview]>('EVT9');
export const MOUNTAIN_PASS_CHANGED_EVT = eventNamed<[info: MountainInfo]>('EVT10');
/** Whether a reward of the pass waits. */
export const MOUNTAIN_PASS_BADGE_EVT = eventNamed<[isRed: boolean]>('evt11');
export const MOUNTAIN_FIND_TAKEN_EVT = eventNamed<[slot: OreSlot]>('evt12');
