import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

export type JadeGift = Answer<20301>['gift_list'][number];
export type DelayedGift = Answer<20401>['gift_list'][number];

export const JADE_GIFT_EVT = eventNamed<[gift: JadeGift]>('e1');
/** Those that last longest come first. */
export const DEFEAT_GIFTS_EVT = eventNamed<[gifts: DelayedGift[]]>('e2');
