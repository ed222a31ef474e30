/** What the player has of each kind of draw. */
import type { Answer } from '../../../net/schema/index.ts';

/** The pools of heroes; times are in milliseconds here. */
export type RecruitBaseInfoVo = Answer<30401>;
/** The pool of magic weapons, and the wheel of spirit animals. */
export type FaBaoPool = Answer<30403>;
export type SpiritAnimalPool = Answer<30406>;
/** A draw of cards, and a card: a group of heroes. */
export type CardDraw = Answer<30420>['draw_list'][number];
export type CardGroup = CardDraw['group_list'][number];

export const emptyFaBaoPool = (): FaBaoPool =>
  ({ update_time: 0, term_id: 0, progress: 0, max_progress: 0, option: 0, left_times: 10, ids: [] });

export const emptySpiritAnimalPool = (): SpiritAnimalPool => ({ update_time: 0, grid: 0, lucky_val: 0 });

/** When a draw of cards ends, in the server's seconds. */
export const endOfDraw = ({ refresh_time, close_time }: CardDraw): number => refresh_time > 0 ? refresh_time : close_time;

/** A card was taken, and the gift was bought. */
export const isDrawFinished = ({ status, buy_status }: CardDraw): boolean => !!status && !!buy_status;
