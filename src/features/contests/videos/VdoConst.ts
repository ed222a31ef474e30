/** The words for the hall of recorded battles. */
import type { Point } from '../../../engine/display/DisplayObject.ts';
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { ListRow } from './VdoModel.ts';

export type Video = Answer<14040>['record_list'][number];

/** One of the hall's lists. */
export interface VideoList {
  id: number;
  /** What it is called. */
  lbSort: string;
  rcrdLs: Video[];
  /** Just fetched: it shows from its top; otherwise only a record in it has changed. */
  isTop: boolean;
}

/** The names of the pages, which are kinds 1 to 6. */
export const SGC0: readonly string[] = ['本周热门', '擂台', '异逐鹿', '切磋', '乾坤大会', '跨服段位'];
/** A player likes so many a day. */
export const SGC1 = 3;
/** In milliseconds, between two shares, two likes and two plays. */
export const [SGC2, SGC3, SGC4] = [10_000, 2000, 6000];
/** A player keeps so many. */
export const SGC5 = 30;

/** Where a record is shared. */
export const EShare = { world: 0, guild: 1, cross: 2 } as const;
export type ShareTarget = (typeof EShare)[keyof typeof EShare];

/** Kinds of lists, and of battles: the pages in their order, the player's own battles, and those that he keeps. */
export const EMchType = { mcht1: 1, mcht2: 2, mcht3: 3, mcht4: 4, mcht5: 5, mcht6: 6, mcht7: 7, mcht8: 8 } as const;

/** Keeps a record, or lets it go. */
export const EOpClct = { add: 1, cancel: 2 } as const;

/** The picture beside who has won, or lost. */
export const sealOf = (isWon: boolean): string => isWon ? 'lt_icon_1sheng' : 'lt_icon_2bai';

// ---- events of the model

/** How a battle went that was watched. */
export interface Watched {
  atkNm: string;
  defNm: string;
  isSuc: boolean;
  atkHd: object;
  defHd: object;
}
export const VIDEO_RESULT_EVT = eventNamed<[watched: Watched]>('e0');
/** Counted from 0. */
export const VIDEO_PAGE_CHOSEN_EVT = eventNamed<[page: number]>('e1');
/** Where the button stands by which a record is shared. */
export const VIDEO_SHARE_PLACE_EVT = eventNamed<[place: Point]>('e2');
export const VIDEO_PAGE_LISTS_EVT = eventNamed<[lists: ListRow[]]>('e3');
/** It has come, or a record in it has changed; so with the player's own, and those that he keeps. */
export const VIDEO_LIST_EVT = eventNamed<[list: VideoList, type: number]>('e4');
export const VIDEO_LIKES_TODAY_EVT = eventNamed<[likes: number]>('e5');
export const VIDEO_OWN_LIST_EVT = eventNamed<[list: VideoList, type: number]>('e6');
export const VIDEO_KEPT_LIST_EVT = eventNamed<[list: VideoList, type: number]>('e7');
