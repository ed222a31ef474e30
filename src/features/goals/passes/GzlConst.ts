/** What the model of the ladder's pass tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { GradePass } from './GzlCtrl.ts';
import type { PassSale } from './PassSaleUi.ts';
import type { PassStep } from './steps.ts';

/** The pass as a whole; rewards that were taken; what is said to who may buy the paid side. */
export const E1 = eventNamed<[pass: GradePass, steps: PassStep[]]>('e1');
export const E2 = eventNamed<[steps: PassStep[]]>('e2');
export const E6 = eventNamed<[sale: PassSale]>('e6');
