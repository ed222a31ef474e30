import { daySeconds, dayStart } from '../../../src/core/utils/serverDay.ts';
import { type Feature, type Orders, refuse } from '../../desk.ts';
import { momentAt } from '../../rules/calendar.ts';
import type { Zone } from '../../zone.ts';

/** Year, month, day, and the time of day as far as it is given, where the servers stand; in milliseconds. */
function momentOf(words: string[]): number {
  const [year, month, day, hour, minute, second] = words.map(Number);
  const time = momentAt(year, month, day, hour, minute, second) * 1000;
  // The protocol counts seconds in 31 bits.
  return time > 0 && time < 2 ** 31 * 1000 ? time : refuse(12096, '时间格式：年 月 日 时 分 秒');
}

/** All players hear of it at once, not with their next heartbeat. */
function tellTime({ sessions, seconds: now, store }: Zone) {
  for (const session of sessions) {
    session.send(10010, { now });
    session.send(10012, { now, open_time: store.world.open_time });
  }
}

const orders = {
  /** Without a time it is set right again. */
  设服务器时间: (_, words, zone) => {
    if (words.length) zone.setClock(momentOf(words));
    else zone.store.world.clock_lead = 0;
    tellTime(zone);
  },
  设定开服时间: (_, words, zone) => {
    const time = momentOf(words);
    if (time > zone.now()) refuse(12096, '开服时间不能晚于现在');
    zone.store.world.open_time = Math.floor(time / 1000);
    tellTime(zone);
  },
  设置开服天数: (_, [word], zone) => {
    const day = Number(word);
    const open_time = dayStart(zone.seconds) - (day - 1) * daySeconds;
    if (!Number.isInteger(day) || day < 1 || open_time <= 0) refuse(12096, '开服天数须为正整数');
    zone.store.world.open_time = open_time;
    tellTime(zone);
  },
} satisfies Orders;

/** The zone's clock and its age. */
export const clock = { orders } satisfies Feature;
