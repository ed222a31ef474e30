/** The layers of the treasure hunt, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { DrawCounter } from '../../shops/recharge/drawCounters.ts';
import type { XunBInfoVo, XunBProVo } from './records.ts';

/** As screens count them; the server counts from 1. */
export const treasureTab = { normal: 0, advanced: 1 } as const;
export type TreasureTab = (typeof treasureTab)[keyof typeof treasureTab];

/** How often one explores in a day. */
export const EVT0 = eventNamed<[counter?: DrawCounter]>('e0');
/** The layer that the screen is to show. */
export const EVT1 = eventNamed<[layer: TreasureTab]>('e1');
/** What can be found, and how often. */
export const EVT2 = eventNamed<[chances: XunBProVo[]]>('e2');
/** All about both layers. */
export const EVT3 = eventNamed<[info: XunBInfoVo]>('e3');
/** The box at which an exploration stopped, or "fail". */
export const EVT4 = eventNamed<[outcome: number | 'fail']>('e4');
