import { afterAll, expect, test, vi } from 'vitest';
import * as CommonUtils from '../CommonUtils.ts';
import * as MathUtil from './MathUtil.ts';
import * as StringUtil from './StringUtil.ts';

const { getTimeFormat, getTimeFormat2, getTimeFormat3, convertActivityTime, getTime5, getTime6 } = CommonUtils;

test.each([
  [0, '00:00:00', '1分钟', '1分钟', '00:00:00', '0秒', '0分0秒'],
  [59, '00:00:59', '1分钟', '1分钟', '00:00:59', '59秒', '0分59秒'],
  [60, '00:01:00', '1分钟', '1分钟', '00:01:00', '1分', '1分0秒'],
  [120, '00:02:00', '2分钟', '2分钟', '00:02:00', '2分', '2分0秒'],
  [3599, '00:59:59', '59分钟', '59分钟', '00:59:59', '59分', '59分59秒'],
  [3600, '01:00:00', '1小时0分钟', '1小时', '01:00:00', '1时', '1时0分'],
  [86399, '23:59:59', '23小时59分钟', '23小时', '23:59:59', '23时', '23时59分'],
  [86400, '24:00:00', '1天0小时', '1天', '24:00:00', '0天24时', '0天24时'],
  [90061, '25:01:01', '1天1小时', '1天', '1天1小时', '1天1时', '1天1时'],
  [172800, '48:00:00', '2天0小时', '2天', '2天0小时', '1天24时', '1天24时'],
])('%i seconds in all formats', (seconds, ...texts) => {
  expect([getTimeFormat, getTimeFormat2, getTimeFormat3, convertActivityTime, getTime5, getTime6].map(write => write(seconds))).toEqual(texts);
});

test.each([
  // amount, with 4, 2 and 0 figures, then with up to 2, 1 and 0 decimals
  [12345, '12345', '12345', '12345', '1.23万', '1.2万', '1万'],
  [99999, '99999', '99999', '99999', '10万', '10万', '10万'],
  [123456, '12.35万', '12万', '12万', '12.35万', '12.3万', '12万'],
  [12345678, '1235万', '1235万', '1235万', '1234.57万', '1234.6万', '1235万'],
  [99995000, '10000万', '10000万', '10000万', '9999.5万', '9999.5万', '10000万'],
  [123456789, '1.235亿', '1.2亿', '1亿', '1.23亿', '1.2亿', '1亿'],
  [1e12, '1万亿', '1万亿', '1万亿', '10000亿', '10000亿', '10000亿'],
  [-123456, '-123456', '-123456', '-123456', '-123456', '-123456', '-123456'],
])('%i in short', (amount, ...texts) => {
  const shown = [4, 2, 0].map(digits => CommonUtils.convertToChineseUnits(amount, digits));
  expect([...shown, ...[2, 1, 0].map(decimals => StringUtil.convertNumber(amount, decimals))]).toEqual(texts);
});

test.each(Object.entries({
  0: '零', 10: '十', 11: '一十一', 20: '二十', 101: '一百零一', 110: '一百一十', 1010: '一千零一十', 10005: '一万零五', 10100: '一万零一百',
  110000: '一十一万', 100000005: '一亿零五', 100050000: '一亿零五万', 123456789: '一亿二千三百四十五万六千七百八十九', 1000000005: '十亿零五',
}))('%s is %s', (value, text) => expect(CommonUtils.numberToChinese(Number(value))).toBe(text));

test('other forms of numbers, durations and texts', () => {
  const { toFixedNumber, convertNumAtBaseToStr, convertTime2, convertTimeToHMS } = CommonUtils;
  expect([toFixedNumber(12.3456), toFixedNumber(1.999), toFixedNumber(12.5, 0), toFixedNumber(3)]).toEqual(['12.35', '2', '13', '3']);
  expect([convertNumAtBaseToStr(99999999, 10000, 0), convertNumAtBaseToStr(5, 3, 2)]).toEqual(['9999', '1.66']);
  expect([convertTime2(90061000), convertTime2(90061000, 'hh:mm:ss'), convertTime2(86400000)]).toEqual(['1天 1:1:1', '25:1:1', '1天 0:0:0']);
  expect([0, 1, 2].map(type => convertTimeToHMS(3661, type))).toEqual(['1:1:1', '1小时1分1秒', '1:1']);
  expect([convertTimeToHMS(86400), convertTimeToHMS(86401)]).toEqual(['24:0:0', '']);
  expect([MathUtil.formateRate(12.3456, 2), MathUtil.formateRate(12, 2), MathUtil.formateRate(0.125, 2)]).toEqual(['12.35', '12', '0.13']);
  expect([StringUtil.format('限购：[0]/[1]', 3, 5), StringUtil.format('[0]/[1]', 7), StringUtil.format('[0]', '[1]', '$&')]).toEqual(['限购：3/5', '7/[1]', '$&']);
  expect([StringUtil.substitute('{0}{1}', 'a', 2), StringUtil.substitute(undefined, 1)]).toEqual(['a2', '']);
});

test('days begin at midnight where the servers stand, whatever the clock of the device', () => {
  const midnight = Date.UTC(2024, 2, 4, 16) / 1000;
  for (const zone of ['America/New_York', 'Asia/Shanghai']) {
    vi.stubEnv('TZ', zone);
    expect([midnight, midnight + 86399].map(CommonUtils.getTimeZero)).toEqual([midnight, midnight]);
    expect(CommonUtils.get24When(new Date((midnight + 5) * 1000))).toBe((midnight + 86399) * 1000);
  }
  vi.stubEnv('TZ', 'Asia/Shanghai');
  const time = midnight + 9 * 3600 + 7 * 60 + 3;
  const { timeLayout, timeLayout2, formatDate } = CommonUtils;
  expect([timeLayout(time), timeLayout(time, true, true, false), timeLayout(time, true, false), timeLayout(time, false)])
    .toEqual(['2024-03-05 09:07:03', '03-05 09:07:03', '09:07:03', '2024-03-05']);
  expect([timeLayout2(time, true, true, false), formatDate(time * 1000)]).toEqual(['03月05日', '2024.3.5']);
});

afterAll(() => void vi.unstubAllEnvs());
