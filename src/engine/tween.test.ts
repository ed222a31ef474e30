/*
 * Drives the tween chains by hand: the ticker's clock is replaced by a plain variable, and
 * `frames` plays pictures at chosen times, so no test waits for real time. Chains write to small
 * target objects, and the values they reach and the calls they make are compared. The list of
 * running chains is shared by the tests, so it has to be emptied between them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Ease } from './ease.ts';
import { clock, runLater, startTick, stopTick, tick } from './ticker.ts';
import { removeTweens, tween, type Tween } from './tween.ts';

let time = 0;
const realNow = clock.now;

/** Pictures at the given times. */
function frames(...times: number[]) {
  for (time of times) {
    tick();
    // Later calls come after the tick, so a chain made during the tick still starts in the same
    // picture.
    runLater();
  }
}

beforeEach(() => {
  time = 0;
  clock.now = () => time;
});

afterEach(() => {
  // A picture far ahead finishes chains that a test left under way, while the replaced clock still
  // holds; a loop never ends this way.
  frames(1e9);
  clock.now = realNow;
  vi.restoreAllMocks();
});

class Point {
  x = 0;
  y = 0;
  log: string[] = [];
  say(text: string) {
    this.log.push(`${text} at x ${this.x}`);
  }
}

type Build = (chain: Tween<Point>, point: Point) => unknown;

/**
 * In the first case the picture at 120 runs the call, due at 100, and the wait counts from 100 to
 * 150, so at 200 the way back is half done and x is 5.
 */
const chains: [what: string, build: Build, xAt: Record<number, number>, log: string[]][] = [
  ['steps follow each other without losing time between pictures',
    (chain, point) => chain.to({ x: 10 }, 100).call(point.say, point, 'there').wait(50).to({ x: 0 }, 100),
    { 0: 0, 50: 5, 120: 10, 200: 5, 250: 0 }, ['there at x 10']],
  ['one late picture runs everything that is due, in order',
    (chain, point) => chain.to({ x: 10 }, 100).call(point.say, point, 'first').set({ x: 3 }).call(point.say, point, 'second'),
    { 0: 0, 900: 3 }, ['first at x 10', 'second at x 3']],
  ['0 ms sets at once', (chain, point) => chain.to({ x: 7 }, 0).call(point.say, point, 'set'), { 0: 7 }, ['set at x 7']],
  ['easing', chain => chain.to({ x: 8 }, 100, Ease.quadOut), { 0: 0, 50: 6, 100: 8 }, []],
];

test.each(chains)('%s', (_what, build, xAt, log) => {
  const point = new Point();
  build(tween(point), point);
  for (const [at, x] of Object.entries(xAt)) {
    frames(Number(at));
    expect(point.x, `at ${at} ms`).toBeCloseTo(x);
  }
  expect(point.log).toEqual(log);
});

test('a loop starts again where it should be by now; one without length runs once a picture', () => {
  const [point, other] = [new Point(), new Point()];
  tween(point, { loop: true }).to({ x: 10 }, 100).to({ x: 0 }, 100);
  tween(other, { loop: true }).call(other.say, other, 'round');
  frames(0, 50, 250);
  expect(point.x).toBeCloseTo(5);
  // A round takes 200 ms, so 1000150 lies 150 into one: the way back is half done.
  frames(1e6 + 150);
  expect(point.x).toBeCloseTo(5);
  expect(other.log).toHaveLength(4);
  removeTweens(point);
  removeTweens(other);
});

test('removing an object\'s tweens from within a call, a setter or a tick runs none of what was left', () => {
  const point = new Point();
  const other = new Point();
  const both = (chain: Tween<Point>) => chain.call(point.say, point, 'never').to({ x: 99 }, 10);
  const remove = () => removeTweens(point);
  both(tween(point).wait(100).call(remove));
  both(tween(point).wait(100));
  tween(other).to({ x: 1 }, 100);
  frames(0, 100, 500);
  expect([point.x, point.log, other.x]).toEqual([0, [], 1]);

  // The first write to `width` ends the chain, so `height`, the next key of the same step, must
  // stay 0.
  const door = { get width() { return 0; }, set width(_value: number) { removeTweens(door); }, height: 0 };
  tween(door).to({ width: 5, height: 5 }, 100).set({ height: 7 });
  frames(600, 900);
  expect(door.height).toBe(0);

  startTick(remove);
  both(tween(point));
  frames(1000, 1100);
  stopTick(remove);
  expect(point.log).toEqual([]);
});

test('a tween made during a frame starts before that frame is drawn, and beside older ones', () => {
  const point = new Point();
  tween(point).to({ y: 10 }, 100);
  tween(point).call(() => tween(point).set({ x: -5 }).to({ x: 5 }, 100));
  frames(0);
  expect(point.x).toBe(-5);
  frames(50);
  expect([point.x, point.y]).toEqual([0, 5]);
});

test('a setter that throws stops neither its own chain nor the others, and warns once', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const broken = { get x() { return 0; }, set x(_value: number) { throw new Error('gone'); } };
  const point = new Point();
  tween(broken).to({ x: 1 }, 100).call(point.say, point, 'over');
  tween(point).to({ x: 10 }, 100);
  frames(0, 50, 100);
  expect(point.x).toBe(10);
  expect(point.log).toHaveLength(1);
  // The setter throws at 0, 50 and 100, yet one message is expected.
  expect(error).toHaveBeenCalledOnce();
});
