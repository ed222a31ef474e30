/** The layers of the treasure hunt, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { DrawCounter } from '../../shops/recharge/drawCounters.ts';
import type { XunBInfoVo, XunBProVo } from './records.ts';

/** As screens count them; the server counts from 1. */
export const treasureTab = { normal: 0, advanced: 1 } as const;
export type TreasureTab = (typeof treasureTab)[keyof typeof treasureTab];

export const TREASURE_HUNTS_TODAY_EVT = eventNamed<[counter?: DrawCounter]>('e0');
/** The layer that the screen is to show. */
export const TREASURE_HUNT_LAYER_EVT = eventNamed<[layer: TreasureTab]>('e1');
export const TREASURE_HUNT_ODDS_EVT = eventNamed<[chances: XunBProVo[]]>('e2');
/** All about both layers. */
export const TREASURE_HUNT_STATE_EVT = eventNamed<[info: XunBInfoVo]>('e3');
/** The box at which an exploration stopped, or "fail". */
export const TREASURE_HUNT_OUTCOME_EVT = eventNamed<[outcome: number | 'fail']>('e4');
