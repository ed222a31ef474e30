/** Durations, count-downs and dates as the screens write them; in seconds unless a name says otherwise. */
import { daySeconds, dayStart } from './serverDay.ts';
import { g } from '../g.ts';

/** Patterns for `convertTime2`. */
export const TTHH_STR = 'TThh时';
export const HHMM_STR = 'hh时mm分';
export const MMSS_STR = 'mm分ss秒';
export const HH_STR = 'hh时';
export const MM_STR = 'mm分';
export const SS_STR = 'ss秒';
export const HHMMSS_STR = 'hh时mm分ss秒';
/** Of these it fills only the hours, minutes and seconds: DD, MM and YYYY stay. */
export const DDHHMM_STR = 'DD天hh时mm分';
export const DDHHMMSS_STR = 'DD天hh时mm分ss秒';
export const YYYYMMDD_STR = 'YYYY年MM月DD日';
export const MMDD_STR = 'MM月DD日';

/** The layouts of `convertTimeToHMS`. */
export const ETimeType = { Type1: 0, Type2: 1, Type3: 2 } as const;

/** Fills a number up with zeros from the left. */
export function secondFill(value: number, width = 2, fill = '0'): string {
  return `${value}`.padStart(width, fill);
}

// ---- durations

const split = (time: number) => ({
  days: Math.floor(time / daySeconds),
  hours: Math.floor(time % daySeconds / 3600),
  minutes: Math.floor(time % 3600 / 60),
  seconds: Math.floor(time % 60),
});

/** "25:01:01" */
export function getTimeFormat(time = 0): string {
  const { minutes, seconds } = split(time);
  return [Math.floor(time / 3600), minutes, seconds].map(one => secondFill(one)).join(':');
}

/** The two largest units: "1天1小时"; at least a minute. */
export function getTimeFormat2(time = 0): string {
  const { days, hours, minutes } = split(time);
  if (days >= 1) return `${days}天${hours}小时`;
  return hours >= 1 ? `${hours}小时${minutes}分钟` : `${Math.max(1, minutes)}分钟`;
}

/** What screens say of anything that runs for a while; nothing left means that it's over. */
export const timeLeft = (time: number, format: (time: number) => string = getTimeFormat2): string =>
  `剩余时间：${time > 0 ? format(time) : '活动已结束'}`;

/** The largest unit only. */
export function getTimeFormat3(time = 0): string {
  const { days, hours, minutes } = split(time);
  if (days >= 1) return `${days}天`;
  return hours >= 1 ? `${hours}小时` : `${Math.max(1, minutes)}分钟`;
}

/** To the second on the last day, roughly before it. */
export function convertActivityTime(time: number): string {
  return time > daySeconds ? getTimeFormat2(time) : getTimeFormat(time);
}

/** One unit below a day, then days and hours. */
export function getTime5(time: number): string {
  if (time < 60) return convertTime2(time * 1000, SS_STR);
  if (time < 3600) return convertTime2(time * 1000, MM_STR);
  return convertTime2(time * 1000, time < daySeconds ? HH_STR : TTHH_STR);
}

/** Always two units. */
export function getTime6(time: number): string {
  if (time < 3600) return convertTime2(time * 1000, MMSS_STR);
  return convertTime2(time * 1000, time < daySeconds ? HHMM_STR : TTHH_STR);
}

/** Fills a pattern: TT with the days, hh, mm and ss with what is left. Without TT the hours count on beyond a day. */
export function convertTime2(ms: number, pattern = 'TT hh:mm:ss'): string {
  const { days, hours, minutes, seconds } = split(ms / 1000);
  const hasDays = pattern.includes('TT');
  // A whole day still has its 24 hours, where nothing smaller shows.
  const isFull = pattern === TTHH_STR && days >= 1 && !hours;
  const shownHours = hasDays ? hours : Math.floor(ms / 3600_000);
  return pattern.replace('TT', `${isFull ? days - 1 : days}天`).replace('hh', `${isFull ? 24 : shownHours}`)
    .replace('mm', `${minutes}`).replace('ss', `${seconds}`);
}

/** Up to a day; "" beyond it. */
export function convertTimeToHMS(time: number, type: number = ETimeType.Type1): string {
  if (time > daySeconds) return '';
  const { minutes, seconds } = split(time);
  const hours = Math.floor(time / 3600);
  if (type === ETimeType.Type2) return `${hours}小时${minutes}分${seconds}秒`;
  return type === ETimeType.Type3 ? `${hours}:${minutes}` : `${hours}:${minutes}:${seconds}`;
}

// ---- moments, by the player's own clock

const calendar = (time: number) => {
  const date = new Date(time * 1000);
  const parts = [date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds()];
  const [month, day, ...clock] = parts.map(one => secondFill(one));
  return { year: date.getFullYear(), month, day, clock: clock.join(':') };
};

/** "2024-03-05 09:07:03", or a part of it. */
export function timeLayout(time: number, withTime = true, withDate = true, withYear = true): string {
  const { year, month, day, clock } = calendar(time);
  if (!withDate) return clock;
  const date = withYear ? `${year}-${month}-${day}` : `${month}-${day}`;
  return withTime ? `${date} ${clock}` : date;
}

/** "2024-03-05", or "03月05日" without the year. */
export function timeLayout2(time: number, _withTime?: boolean, _withDate?: boolean, withYear = true): string {
  const { year, month, day } = calendar(time);
  return withYear ? `${year}-${month}-${day}` : `${month}月${day}日`;
}

/** "2024-3-5" */
export function dateOf(time: number): string {
  return formatDate(time * 1000).replaceAll('.', '-');
}

/** "2024.3.5" */
export function formatDate(ms: number): string {
  const date = new Date(ms);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('.');
}

export function getSpecialTime(ms: number): number {
  return ms / 1000;
}

// ---- the server's days

/** The moment by the server's clock. */
export function getNowDay(): Date {
  return new Date(g.NetMgr.getTime() * 1000);
}

/** The last second of a moment's day, in ms. */
export function get24When(date: Date): number {
  return (dayStart(date.getTime() / 1000) + daySeconds - 1) * 1000;
}

/** A time of today; hour 24 is the next midnight. */
export function getSpecialTime2(hour = 0, minute = 0, second = 0): number {
  return dayStart(g.NetMgr.getTime()) + hour * 3600 + minute * 60 + second;
}

/** When a moment's day began. */
export function getTimeZero(time: number): number {
  return dayStart(time);
}

/** Which day it is for what was bought at a moment: 1 until the next midnight, then one more each day. */
export function dayOfPurchase(time: number): number {
  return (dayStart(g.NetMgr.getTime()) - dayStart(time)) / daySeconds + 1;
}
