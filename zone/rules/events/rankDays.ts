/** On which days it counts who has paid most; days are numbered as by `dayOf`. */
import type { Role } from '../../role.ts';
import { dayOf, weekdayOfDay } from '../calendar.ts';

/** A player's day, from which on he takes part; and his level. */
const firstDay = 15;
export const rankLevel = 20;
const friday = 5;

/** The first one counts too. */
export const daysSince = (time: number, day: number): number => day - dayOf(time * 1000) + 1;

export const isRankDay = ({ reg_time }: Readonly<Role>, day: number): boolean => weekdayOfDay(day) > friday && daysSince(reg_time, day) >= firstDay;
