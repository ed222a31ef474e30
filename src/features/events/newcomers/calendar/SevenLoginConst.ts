import { eventNamed } from '../../../../core/mvc/event.ts';
import type { RewardVo } from '../../../../ui/item/rewards.ts';

/** What can be done with a day's reward. */
export const dayStatus = { waiting: 0, due: 1, taken: 2 } as const;

/** A day of the calendar. */
export interface SevenLoginDayVo {
  day: number;
  status: (typeof dayStatus)[keyof typeof dayStatus];
  award: RewardVo[];
  /** The reward in a word or two. */
  title: string;
  effect_id: number;
}

export interface SevenLoginInfoVo {
  /** On so many days the player has come, today included. */
  day: number;
  day_list: SevenLoginDayVo[];
}

/** The day is the one that is proposed. */
export const LOGIN_CALENDAR_EVT = eventNamed<[calendar: SevenLoginInfoVo, day: number]>('SCMD_30801');
