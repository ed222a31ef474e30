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

/** The thresholds of the pass, the pass itself, and what is said to who may buy its paid side. */
export const E1 = eventNamed<[steps: PassStep[]]>('evt1');
export const E4 = eventNamed<[pass: MountainPass]>('evt4');
export const E5 = eventNamed<[sale: PassSale]>('evt5');
/** All about the slots. */
export const E7 = eventNamed<[info: MountainInfo]>('EVT7');
/** The tools to choose from, and the place of the slot. */
export const E8 = eventNamed<[tools: ToolRow[], position: number]>('EVT8');
export const E9 = eventNamed<[preview: ToolPreview]>('EVT9');
/** The pass has changed. */
export const E10 = eventNamed<[info: MountainInfo]>('EVT10');
/** Whether a reward of the pass waits. */
export const E11 = eventNamed<[isRed: boolean]>('evt11');
/** What was found in a slot is taken. */
export const E12 = eventNamed<[slot: OreSlot]>('evt12');
