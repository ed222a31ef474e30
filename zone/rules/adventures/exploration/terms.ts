/** When the eight trigrams are open: from Thursday to Sunday. On Monday they can still be seen, and their shop sells on. */
import { EActSt } from '../../../../src/features/adventures/exploration/ElrConst.ts';
import { daySeconds } from '../../../../src/core/utils/serverDay.ts';
import { weekStart } from '../../calendar.ts';

export interface Term {
  /** Its first moment, by which it is known; this and the others in seconds. */
  start: number;
  /** An `EActSt`, and until when that holds; 0 while it's closed. */
  status: number;
  end: number;
  /** The end of its last day, on which the shop closes too. */
  closes: number;
}

/** The days of the week count from 0, a Monday. */
const [thursday, week] = [3, 7];

/** The term of a moment, or the last one. */
export function termAt(moment: number): Term {
  const monday = weekStart(moment * 1000);
  const isOpen = moment >= monday + thursday * daySeconds;
  const start = monday + (isOpen ? thursday : thursday - week) * daySeconds;
  const over = start + (week - thursday) * daySeconds;
  const closes = over + daySeconds;
  const status = isOpen ? EActSt.open : moment < closes ? EActSt.ended : EActSt.closed;
  return { start, status, end: [0, over, closes][status], closes };
}

/** What has to be added to a moment for a status to hold then: for testers. */
export function leadTo(status: number, moment: number): number {
  const { start, closes } = termAt(moment);
  const time = moment - Math.floor((moment - start) / daySeconds) * daySeconds;
  const days = [closes, start, closes - daySeconds].map(day => (day - start) / daySeconds);
  return time + days[status] * daySeconds - moment;
}
