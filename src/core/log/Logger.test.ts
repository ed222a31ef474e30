import { expect, test, vi } from 'vitest';
import { GameConfig } from '../config/GameConfig.ts';
import { g, openRooms } from '../g.ts';
import { Logger, printER, printf, printFight, printLogin, printWarn } from './Logger.ts';

test('lines print by channel and switch; errors are reported whatever the switches say', () => {
  const reported: string[] = [];
  class StatisticsMgr {
    reportErrorLog(text: string) {
      reported.push(text);
    }
  }
  openRooms({ GameConfig, StatisticsMgr });
  vi.setSystemTime(new Date(2026, 0, 5, 9, 5, 3, 7));
  const printed: string[] = [];
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(text => void printed.push(`${level} ${text}`));
  const all = () => [printf, printFight, printLogin, printWarn, printER].forEach(print => print('hello'));
  const heard = (act: () => void) => {
    printed.length = 0;
    act();
    return [...printed];
  };

  expect(heard(all)).toEqual([]);
  Logger.init();
  expect(heard(all)).toEqual(['log 9:5:3:7 [login] hello']);
  g.GameConfig.SHOW_LOG = true;
  expect(heard(all)).toEqual([
    'log 9:5:3:7 [printf] hello', 'log 9:5:3:7 [login] hello', 'warn 9:5:3:7 [printWarn] hello', 'error 9:5:3:7 [printER] hello',
  ]);
  Logger.clearEnabledTypes();
  expect(heard(all)).toEqual([]);
  expect(reported).toEqual(Array(4).fill('CommonUtils.error:hello'));
  vi.useRealTimers();
  vi.restoreAllMocks();
});
