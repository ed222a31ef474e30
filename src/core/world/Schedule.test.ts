import { beforeEach, expect, test } from 'vitest';
import { endGame } from '../../engine/end.ts';
import { clock, pause, resume, tick } from '../../engine/ticker.ts';
import { GameConfig } from '../config/GameConfig.ts';
import { openRooms } from '../g.ts';
import { Schedule } from './Schedule.ts';

let now: number;
let ran: string[];
let schedule: Schedule;

beforeEach(() => {
  endGame();
  now = 0;
  clock.now = () => now;
  ran = [];
  schedule = new Schedule();
});

const say = (word: string) => () => void ran.push(word);
/** One frame after so many ms; tells what ran. */
function after(ms: number): string {
  now += ms;
  ran = [];
  tick();
  return ran.join(' ');
}

test('frame calls run first, the oldest first; timed calls then, the newest first; what they add waits its turn', () => {
  schedule.onceCall(10, say('first'));
  schedule.onceCall(10, () => {
    say('second')();
    schedule.onceCall(0, say('by second'));
  });
  schedule.addFrameCall(() => {
    say('frame')();
    if (ran.length === 1) schedule.onceCall(0, say('by frame'));
    schedule.addFrameCall(late);
    schedule.removeFrameCall(late);
  });
  const late = say('never');
  schedule.addFrameCall(say('frame 2'));
  expect([after(10), after(1)]).toEqual(['frame frame 2 by frame second first', 'frame frame 2 by frame by second']);
});

test('a repeated call keeps its rhythm, catches up once after a stall, and loses no time in the background', () => {
  schedule.timesCall(100, 0, say('beat'));
  expect([after(60), after(60), after(79), after(1)]).toEqual(['', 'beat', '', 'beat']);
  expect([after(1000), after(1), after(1), after(97), after(1)]).toEqual(['beat', 'beat', '', '', 'beat']);
  pause();
  now += 60_000;
  resume();
  schedule.exeResume();
  expect([after(99), after(1)]).toEqual(['', 'beat']);
});

test('calls are replaced before their first run, cancelled by handle, and end by themselves', () => {
  const beat = say('beat');
  const first = schedule.timesCall(10, 0, beat);
  const second = schedule.timesCall(10, 0, beat);
  expect([first, second, schedule.timesCall(10, 1, undefined)]).toEqual([1, 2, 0]);
  expect(after(10)).toBe('beat');
  schedule.removeTimesCall(first);
  schedule.removeTimesCall(undefined);
  const third = schedule.timesCall(10, 0, beat);
  expect(after(10)).toBe('beat beat');
  schedule.removeTimesCall(second);
  schedule.removeTimesCall(third);
  schedule.timesCall(10, 2, say('twice'));
  expect([after(10), after(10), after(10)]).toEqual(['twice', 'twice', '']);
});

test('a call that fails is reported, and the others of the tick still run', () => {
  const reported: string[] = [];
  class StatisticsMgr {
    reportErrorLog(text: string) {
      reported.push(text);
    }
  }
  openRooms({ GameConfig, StatisticsMgr });
  schedule.timesCall(10, 0, say('after it'));
  schedule.timesCall(10, 0, () => {
    say('fails')();
    throw new Error('stumbled');
  });
  expect([after(10), after(10)]).toEqual(['fails after it', 'fails after it']);
  expect(reported).toEqual(Array(2).fill(expect.stringContaining('stumbled')));
});
