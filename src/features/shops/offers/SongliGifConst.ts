import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

export type JadeGift = Answer<20301>['gift_list'][number];
export type DelayedGift = Answer<20401>['gift_list'][number];

/** The gift for jade is to be shown. */
export const EVT1 = eventNamed<[gift: JadeGift]>('e1');
/** The gifts after a defeat are, those that last longest first. */
export const EVT2 = eventNamed<[gifts: DelayedGift[]]>('e2');
