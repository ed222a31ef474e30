/*
 * Moves a scroller by finger, wheel, tween and assignment, and checks its position together with
 * the order of events in heard. Time is simulated: clock.now returns now, which wait and drag push
 * forward, so speeds and throws come out the same on each run. The clock runs on from test to
 * test, while the stage and heard start afresh.
 */
import { beforeEach, expect, test } from 'vitest';
import { Group } from '../display/Group.ts';
import { HorizontalLayout } from '../display/HorizontalLayout.ts';
import { VerticalLayout } from '../display/VerticalLayout.ts';
import { Ease } from '../ease.ts';
import { Stage } from '../Stage.ts';
import { clock } from '../ticker.ts';
import { tween } from '../tween.ts';
import { Scroller } from './Scroller.ts';

let now = 0;
let stage: Stage;
const heard: string[] = [];

beforeEach(() => {
  stage = new Stage(720, 1280);
  heard.length = 0;
  clock.now = () => now;
});

/** Lets time pass, a frame at a time. */
function wait(ms: number, frame = 20) {
  // The end is fixed before the first frame. Where the frame does not divide the time, the last
  // one goes past it by less than a frame.
  for (const end = now + ms; now < end;) {
    now += frame;
    stage.frame();
  }
}

/** Ten parts of 100 × 100 in a window of 300 × 300; each says when it is tapped or its touch is taken away. */
function scroller(layout: VerticalLayout | HorizontalLayout = new VerticalLayout()): Scroller {
  const one = Object.assign(new Scroller(), { width: 300, height: 300 });
  one.viewport = Object.assign(new Group(), { layout });
  for (let i = 0; i < 10; i++) {
    const part = one.viewport.addChild(Object.assign(new Group(), { width: 100, height: 100, name: `part ${i}` }));
    for (const type of ['tap', 'touchCancel']) part.addEventListener(type, () => heard.push(`${type} ${part.name}`));
  }
  one.addEventListener('scrollEnd', () => heard.push('scrollEnd'));
  return one;
}

/** Drags from the middle of the first part, 20 ms for each step; the finger stays down. */
function drag(right: number, below: number, steps = 5) {
  stage.touches.begin(50, 50);
  for (let i = 1; i <= steps; i++) {
    // The clock moves before the finger does, so each step has a duration from which a speed can
    // be taken: 200 in five steps is 2 units per ms.
    now += 20;
    stage.touches.move(50 + right * i / steps, 50 + below * i / steps);
    stage.frame();
  }
}

test('a finger that hardly moves taps; one that drags takes the tap away and moves the content', () => {
  const one = stage.addChild(scroller());
  stage.frame();
  drag(0, -8);
  stage.touches.end(50, 42);
  expect([one.scrollV, ...heard]).toEqual([0, 'tap part 0']);
  heard.length = 0;
  drag(0, -150, 10);
  // Ten steps of 15: the first decides that this is a drag, the other nine move the content by
  // 135. The part under the finger loses its touch and so hears no tap.
  expect([one.scrollV, one.viewport!.y, ...heard]).toEqual([135, -135, 'touchCancel part 0']);
  // The finger rests before it lifts, so there is no speed left for a throw.
  wait(200);
  stage.touches.end(50, -100);
  wait(40);
  expect([one.scrollV, ...heard]).toEqual([135, 'touchCancel part 0', 'scrollEnd']);
});

test('a throw goes equally far at any frame rate, and a touch catches it without a tap', () => {
  const ends = [10, 1000 / 45, 60].map(frame => {
    const one = stage.addChild(scroller());
    // With 100 parts the content is 10,000 high, so the throw runs out by itself and is not
    // stopped by the end, which would make all three equal for the wrong reason.
    for (let i = 0; i < 90; i++) one.viewport!.addChild(Object.assign(new Group(), { width: 100, height: 100 }));
    stage.frame();
    drag(0, -200);
    stage.touches.end(50, -150);
    wait(5000, frame);
    stage.removeChild(one);
    return one.scrollV;
  });
  expect(ends[0]).toBeGreaterThan(800);
  for (const end of ends) expect(Math.abs(end - ends[0])).toBeLessThan(6);

  const one = stage.addChild(scroller());
  stage.frame();
  drag(0, -60);
  stage.touches.end(50, -10);
  wait(40);
  heard.length = 0;
  // The content is still moving here. The finger goes down and up in one place, which would
  // otherwise be a tap, but this touch is spent on stopping it.
  stage.touches.begin(50, 50);
  const caught = one.scrollV;
  wait(100);
  stage.touches.end(50, 50);
  wait(100);
  expect(one.scrollV).toBe(caught);
  expect(heard.filter(what => what.startsWith('tap'))).toEqual([]);
});

test.each([[true, 54], [false, 0]])('beyond its end the content gives way and springs back, if it bounces: %s', (bounces, furthest) => {
  const one = stage.addChild(Object.assign(scroller(), { bounces }));
  stage.frame();
  drag(0, 150);
  // A precision of -1 allows a difference of just under 5. The finger goes 150, but the content
  // gives way by only about 54.
  expect(-one.scrollV).toBeCloseTo(furthest, -1);
  stage.touches.end(50, 200);
  wait(1000);
  expect([one.scrollV, one.viewport!.y]).toEqual([0, 0]);
  expect(heard.at(-1)).toBe('scrollEnd');
});

test('a scroller in a scroller: the direction of the drag decides, and an inner one at its end gives over', () => {
  const outer = stage.addChild(scroller());
  const strip = scroller(new HorizontalLayout());
  const inner = scroller();
  outer.viewport!.addChildAt(strip, 0);
  stage.frame();
  drag(-100, 20);
  expect([outer.scrollV, strip.scrollH > 50]).toEqual([0, true]);
  stage.touches.cancel();
  // Stops what may still be moving after the touch was taken away, so that the position can be
  // compared after the next drag.
  strip.stopAnimation();
  const stopped = strip.scrollH;
  drag(20, -100);
  expect([outer.scrollV > 50, strip.scrollH]).toEqual([true, stopped]);
  stage.touches.cancel();
  outer.stopAnimation();

  outer.scrollV = 100;
  outer.viewport!.removeChild(strip);
  outer.viewport!.addChildAt(inner, 0);
  // At 50 the outer one has room both ways. It stands still in the next drag because the inner one
  // goes first, not because it is at an end.
  outer.scrollV = 50;
  stage.frame();
  drag(0, -50);
  expect([outer.scrollV, inner.scrollV > 0]).toEqual([50, true]);
  stage.touches.cancel();
  inner.stopAnimation();
  inner.scrollV = 0;
  // Pulled down while the inner one is at its start and has nothing to show above, so the outer
  // one moves instead.
  drag(0, 30);
  expect([outer.scrollV < 50, inner.scrollV]).toEqual([true, 0]);
});

test('the position can be set and tweened, and stays within the content', () => {
  const one = scroller();
  let told = 0;
  one.addEventListener('scroll', () => told = one.scrollV);
  // Set before there is a stage or a layout, and it must survive the first frame.
  one.scrollV = 400;
  stage.addChild(one);
  stage.frame();
  expect([one.scrollV, one.contentHeight]).toEqual([400, 1000]);
  tween(one).to({ scrollV: 9999 }, 100, Ease.sineOut);
  wait(200);
  // Held at 1000 - 300 = 700 although the tween aims at 9999. No scrollEnd is heard for a move
  // made by the program.
  expect([one.scrollV, ...heard]).toEqual([700]);
  one.viewport!.removeChildAt(0);
  stage.frame();
  // With one part fewer the end is at 600. The position is pulled back, and listeners to "scroll"
  // are told of it.
  expect([one.scrollV, told]).toEqual([600, 600]);
});

test('what fits, or may not scroll, leaves the finger to others; what is cut off is not touched', () => {
  const one = stage.addChild(Object.assign(scroller(), { scrollPolicyV: 'off' as const }));
  stage.frame();
  drag(0, -100);
  // No touchCancel either: the part keeps its touch, as nobody else claims it.
  expect([one.scrollV, ...heard]).toEqual([0]);
  stage.touches.cancel();
  heard.length = 0;
  // Part 3 lies from 300 to 400, so it is under this point but below the window.
  stage.touches.begin(50, 350);
  stage.touches.end(50, 350);
  expect(heard).toEqual([]);
});

test('the wheel scrolls, and at the end turns the scroller around it', () => {
  const outer = stage.addChild(scroller());
  const inner = scroller();
  outer.viewport!.addChildAt(inner, 0);
  stage.frame();
  stage.touches.wheel(50, 50, 0, 650);
  expect([inner.scrollV, outer.scrollV]).toEqual([650, 0]);
  stage.touches.wheel(50, 50, 0, 100);
  stage.touches.wheel(50, 50, 0, 100);
  // The first 100 finds 50 left in the inner one, and the rest is not passed on. The second finds
  // it at its end and goes whole to the outer one.
  expect([inner.scrollV, outer.scrollV]).toEqual([700, 100]);
  wait(300);
  expect(heard).toEqual(['scrollEnd', 'scrollEnd']);
});

test('a wheel that only turns up and down also moves what goes across, unless a scroller around it goes down', () => {
  const alone = stage.addChild(scroller(new HorizontalLayout()));
  stage.frame();
  stage.touches.wheel(50, 50, 0, 120);
  expect(alone.scrollH).toBe(120);
  // Taken away so that it does not lie under the wheel together with the next scroller.
  alone.destroy();
  const outer = stage.addChild(scroller());
  const inner = scroller(new HorizontalLayout());
  outer.viewport!.addChildAt(inner, 0);
  stage.frame();
  stage.touches.wheel(50, 50, 0, 120);
  expect([inner.scrollH, outer.scrollV]).toEqual([0, 120]);
});

test('whoever listens to the scroller hears the finger come and go, wherever it is let go', () => {
  const one = stage.addChild(scroller());
  stage.frame();
  for (const type of ['touchBegin', 'touchEnd', 'releaseOutside']) one.addEventListener(type, () => heard.push(type));
  drag(0, -40);
  // At 10 the finger is still within the window, so this is a touchEnd. Further down it is let go
  // at 650, below the 300 of the window, and becomes a releaseOutside.
  stage.touches.end(50, 10);
  expect(heard).toEqual(['touchBegin', 'touchCancel part 0', 'touchEnd']);
  // Long enough for the throw to run out, so that the next touch does not merely catch it.
  wait(5000);
  heard.length = 0;
  drag(0, 600);
  stage.touches.end(50, 650);
  expect(heard.filter(what => !what.includes('part'))).toEqual(['touchBegin', 'releaseOutside']);
});

test('a part that drags something itself keeps the finger', () => {
  const one = stage.addChild(scroller());
  stage.frame();
  const hero = one.viewport!.children[0] as Group;
  // The part claims the finger as it goes down, before any move could make the scroller claim it.
  hero.addEventListener('touchBegin', () => stage.touches.take(0, hero));
  drag(0, -100);
  expect(one.scrollV).toBe(0);
});
