import { eventNamed } from '../../../core/mvc/event.ts';
import type { ItemRow, RewardVo } from '../../../ui/item/PropsCtrl.ts';

/** A pack at a discount: worth `origin`, sold for `price`, both in yuan, and bought `times` of `limit` times. */
export interface DiscountPack {
  /** Its charge id. */
  id: number;
  origin: number;
  price: number;
  limit: number;
  times: number;
  name: string;
  items: { rewVo: RewardVo; proVo?: ItemRow }[];
}

/** The packs that are sold at a discount, until when, and what is said about them. */
export interface LimitDtInfoVo {
  /** Their activity. */
  id: number;
  status: number;
  sTime: number;
  eTime: number;
  slogan: string;
  list: DiscountPack[];
}

/** Those packs, as they are or as they are by now. */
export const EVT25 = eventNamed<[offer: LimitDtInfoVo]>('e25');
