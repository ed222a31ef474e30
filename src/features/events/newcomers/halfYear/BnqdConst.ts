import { eventNamed } from '../../../../core/mvc/event.ts';

/** The gift, as the popup shows it. */
export interface BnqdInfoVo {
  /** Until when it can be taken. */
  eTime: number;
  status: number;
  /** 1 once it is taken. */
  rewSta: number;
  giftList: { baseId: number; name: string; num: number }[];
}

/** Carries the gift, and whether it has a badge. */
export const EVT1 = eventNamed<[gift: BnqdInfoVo, isRed: boolean]>('e1');
/** It was taken. */
export const EVT2 = eventNamed('e2');
