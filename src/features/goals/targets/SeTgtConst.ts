import { eventNamed } from '../../../core/mvc/event.ts';

/** The periods of targets, in their order. */
export const SevenTargetType = { type1: 1, type2: 2 } as const;
export const sevenTargetTypeArr: readonly number[] = Object.values(SevenTargetType);

/** The screen's tab of each. */
export const SevenTargetMainUiIndexId = { index1: 0, index2: 1 } as const;

/** A period has so many days, and stays open for some more. */
export const sevenTargetRoundOpenDay = 7;
export const sevenTargetRoundOpenAddDay = 2;

/** The last day on which a period is open, by the server's days. */
export const lastDayOf = (type: number): number => type * sevenTargetRoundOpenDay + sevenTargetRoundOpenAddDay;

/** Whether a period is open on a day of the server. */
export const checkIsOpen = (type: number, serverDay: number): boolean =>
  sevenTargetTypeArr.includes(type) && serverDay > (type - 1) * sevenTargetRoundOpenDay && serverDay <= lastDayOf(type);

/** Of a task: in progress, its reward can be taken, and was taken. */
export const targetStatus = { open: 0, due: 1, taken: 2 } as const;

export const TARGETS_CHANGED_EVT = eventNamed('UPDATE_SEVEN_TARGET_INFO');
