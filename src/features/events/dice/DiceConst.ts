/** What the board of dice tells its screens, and in what. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { PosData } from '../../../core/utils/geometry.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';

/** Where the player stands today. */
export interface BoardInfo {
  maze_id: number;
  /** Of so many that today allows. */
  round: number;
  max_round: number;
  /** The cell that his figure stands on. */
  index: number;
  /** How much of the map is explored. */
  percent: number;
  freeTimes: number;
  /** Throws that were paid for today. */
  buyTimes: number;
  /** What the next throw costs; 0 while throws are free. */
  costBaseId: number;
  costNum: number;
  /** The end of the map is to be celebrated. */
  isShow: boolean;
  /** He has paid something today: that opens the next map. */
  isRecharge: boolean;
}

/** A cell of the track, as its tile shows it. */
export interface BoardCell {
  id: number;
  pos: PosData;
  /** Its neighbours; 0 for none. */
  pre: number;
  rear: number;
  /** The pictures of its tile, and of its treasure: "" for none. */
  res: string;
  bRes: string;
  bType: number;
  /** Its treasure is gone. */
  hasGet: boolean;
}

/** What a cell promises, above it. */
export interface BoardBubble {
  id: number;
  bType: number;
  pos: PosData;
  award: RewardVo[];
}

/** A cell on the way of a throw. */
export interface PathStep {
  ground: number;
  pos: PosData;
}

/** Kinds of treasures that show otherwise: one lies lower, the best has a golden frame. */
export const treasureType = { low: 1, best: 3 } as const;

/** The tile of a cell is so wide; the figure stands in its middle. */
export const tileWidth = 132;
export const footing = { x: 66, y: 51 };

/** The place is missing while the figure doesn't stand there; it looks to the right (1) or left (-1). */
export const DICE_BOARD_EVT = eventNamed<[
  cells: BoardCell[], bubbles: BoardBubble[], background: string, place: PosData | undefined, facing: number, isNewRound: boolean,
]>('e1');
export const DICE_FIGURE_WALKS_EVT = eventNamed<[path: PathStep[]]>('e3');
export const DICE_PROGRESS_EVT = eventNamed<[info: BoardInfo]>('e4');
export const DICE_ROLL_EVT = eventNamed<[point: number]>('e5');
export const DICE_POSSIBLE_REWARDS_EVT = eventNamed<[rewards: (RewardVo & { showName: boolean })[]]>('e6');
export const DICE_PAID_TODAY_EVT = eventNamed<[isRecharge: boolean]>('e8');
export const DICE_MISSING_EVT = eventNamed<[message: string, cost: number, owned: number, count: number, total: number]>('e9');
export const DICE_ITEM_FOUND_EVT = eventNamed<[icon: string]>('e10');
