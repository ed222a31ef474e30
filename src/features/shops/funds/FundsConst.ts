import { eventNamed } from '../../../core/mvc/event.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';

/** The funds, by their charge ids. */
export const EFundIds = { fundId1: 81, fundId2: 82 } as const;

/** The tabs of their screen. */
export const ETabType = { tabIndex1: 0, tabIndex2: 1 } as const;

/** A fund, and how far the player is with it. */
export interface FundVo {
  id: number;
  /** The month card without which it isn't sold, and whether the player has it. */
  cardId: number;
  status: boolean;
  price: number;
  value: number;
  /** When it was bought, and when it is over; 0 before. */
  aTime: number;
  eTime: number;
  aStatus: boolean;
  /** The first reward that can be taken; 0 for none. */
  rewId: number;
}

/** A day of a fund. */
export interface FundDay {
  id: number;
  fundId: number;
  day: number;
  vo: RewardVo;
  propVo?: ItemRow;
  /** It can be taken. */
  showRed: boolean;
}

/** Carries them in their order, and when they are sold. */
export const FUNDS_CHANGED_EVT = eventNamed<[funds: { fundList: FundVo[]; sTime: number; eTime: number }]>('EVT1');
export const FUND_DAYS_EVT = eventNamed<[days: FundDay[]]>('EVT3');
export const FUND_BADGES_EVT = eventNamed<[first: boolean, second: boolean]>('EVT4');
