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

export const HALF_YEAR_GIFT_EVT = eventNamed<[gift: BnqdInfoVo, isRed: boolean]>('e1');
export const HALF_YEAR_GIFT_TAKEN_EVT = eventNamed('e2');
