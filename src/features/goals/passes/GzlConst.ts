/** What the model of the ladder's pass tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { GradePass } from './GzlCtrl.ts';
import type { PassSale } from './PassSaleUi.ts';
import type { PassStep } from './steps.ts';

/** The pass as a whole; rewards that were taken; what is said to who may buy the paid side. */
export const LADDER_PASS_EVT = eventNamed<[pass: GradePass, steps: PassStep[]]>('e1');
export const LADDER_PASS_REWARDS_TAKEN_EVT = eventNamed<[steps: PassStep[]]>('e2');
export const LADDER_PASS_SALE_EVT = eventNamed<[sale: PassSale]>('e6');
