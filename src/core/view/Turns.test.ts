import { beforeEach, expect, test } from 'vitest';
import { endGame } from '../../engine/end.ts';
import { openRooms } from '../g.ts';
import { turn, Turns } from './Turns.ts';

let turns: Turns;
let opened: string[];
/** Windows whose files are on their way. */
let coming: string[];

beforeEach(() => {
  endGame();
  opened = [];
  coming = [];
  openRooms({ ViewMgr: class { isViewComing = (name: string) => coming.includes(name); } });
  turns = new Turns();
});

function add(view: string, rank: number, isWorthIt?: () => boolean) {
  turns.add(view, { rank, isWorthIt, open: () => {
    opened.push(view);
    turns.drop(view);
  } });
}

test('what comes while the player is busy opens once he is free, by rank, and only once', () => {
  let isBusy = true;
  turns.holdWhile(() => isBusy);
  add('gift', turn.offer);
  add('level', turn.level);
  turns.next();
  expect(opened).toEqual([]);
  isBusy = false;
  turns.next();
  turns.next();
  expect(opened).toEqual(['level', 'gift']);
});

test('an offer waits behind a level that is held back alone; one that has expired by then never opens', () => {
  let isHeld = true;
  let isRunning = true;
  turns.holdWhile(() => isHeld, turn.level);
  add('level', turn.level);
  add('gift', turn.offer);
  add('short gift', turn.offer, () => isRunning);
  turns.next();
  expect(opened).toEqual([]);
  isHeld = isRunning = false;
  turns.next(turn.level);
  expect(opened).toEqual(['level']);
  turns.next();
  isRunning = true;
  turns.next();
  expect(opened).toEqual(['level', 'gift']);
});

test('a window on its way is not asked for again; given up, it has another turn', () => {
  turns.add('level', { rank: turn.level, open: () => opened.push('level') });
  coming = ['level'];
  turns.next();
  expect(opened).toEqual(['level']);
  coming = [];
  turns.next();
  expect(opened).toEqual(['level', 'level']);
});
