/** Scrolling to a place, movements of cards and prizes, and the like. */
import type { DisplayObject, Point } from '../engine/display/DisplayObject.ts';
import { Ease } from '../engine/ease.ts';
import type { Label } from '../engine/text/Label.ts';
import { removeTweens, tween } from '../engine/tween.ts';
import type { List } from '../engine/ui/List.ts';
import type { Scroller } from '../engine/ui/Scroller.ts';
import { g } from './g.ts';
import { Logger, LogerType } from './log/Logger.ts';
import { throttle } from './utils/throttle.ts';

export { tweenMoveYLoop as tweenMoveYLoop2 } from './utils/tweens.ts';

/** As that of CommonUtils, with a time of its own that begins with the page's. */
export const checkTimesClickInTimer = throttle(0);

// ---- scrolling

export function isScrollerBottom(scroller: Scroller, tolerance = 0): boolean {
  return scroller.scrollV + scroller.height + tolerance >= scroller.contentHeight;
}

export function isScrollerTop(scroller: Scroller, tolerance = 0): boolean {
  return scroller.scrollV <= tolerance;
}

/** Brings a position beyond the ends back to the nearer one. */
export function updateScrollScrollV(scroller: Scroller): void {
  scroller.scrollV = Math.max(0, Math.min(scroller.scrollV, scroller.contentHeight - scroller.height));
}

/** Scrolls to the end, unless it shows already. */
export function doScrollerBottom(scroller: Scroller | undefined, ms = 300): void {
  if (!scroller) return;
  scroller.stopAnimation();
  const bottom = scroller.contentHeight - scroller.height;
  if (bottom < 0 || scroller.scrollV >= bottom && scroller.scrollV <= bottom + 10) return;
  scrollTo(scroller, 'scrollV', bottom, ms);
}

/** Scrolls so that the view begins with an item; `extra` shifts it further. */
export function doScrollerHorizontalIndex(scroller?: Scroller, list?: List, index = 0, width = 0, ms = 300, extra = 0): void {
  const offset = scrollToIndex(scroller, list, 'width', index, width, ms, extra);
  if (offset !== undefined) Logger.log(LogerType.printBq, `UiUtil.doScrollerHorizontalIndex, scrollValue:${offset}, index:${index}`);
}

export function doScrollerVerticalIndex(scroller?: Scroller, list?: List, index = 0, height = 0, ms = 300, extra = 0): void {
  const offset = scrollToIndex(scroller, list, 'height', index, height, ms, extra);
  if (offset === undefined) return;
  const words = `scrollValue:${offset}, index:${index}, viewHeight:${scroller!.height}`;
  Logger.log(LogerType.printBq, `UiUtil.doScrollerVerticalIndex, ${words}`);
}

/** Answers where it scrolls to; nothing if there is no such item. */
function scrollToIndex(
  scroller: Scroller | undefined, list: List | undefined, side: 'width' | 'height', index: number, length: number, ms: number, extra: number,
): number | undefined {
  if (!scroller || !list) return undefined;
  scroller.stopAnimation();
  removeTweens(scroller);
  if (index < 0 || index >= list.count) return undefined;
  const gap = (list.layout as { gap?: number }).gap || 0;
  let offset = extra;
  for (let i = 0; i < index; i++) offset += (list.virtual ? length : list.getRow(i)?.[side] ?? length) + gap;
  const end = list.count * (length + gap) - gap - scroller[side];
  offset = Math.min(offset, Math.max(0, end));
  scrollTo(scroller, side === 'width' ? 'scrollH' : 'scrollV', offset, ms);
  return offset;
}

function scrollTo(scroller: Scroller, position: 'scrollH' | 'scrollV', value: number, ms: number) {
  removeTweens(scroller);
  if (ms) tween(scroller).to({ [position]: value }, ms, Ease.sineOut);
  else scroller[position] = value;
}

// ---- movements

export function tweenRotationLoop(target: DisplayObject, angle: number, ms = 120, loop = true, pause = 200): void {
  tween(target, { loop }).to({ rotation: -angle }, ms).to({ rotation: 0 }, ms).to({ rotation: angle }, ms)
    .to({ rotation: 0 }, ms).wait(pause);
}

/** Bobs around y 0, with a rest at both ends. */
export function tweenMoveYLoop(target: DisplayObject, dy = 0, ms = 120, loop = true, pause = 200): void {
  tween(target, { loop }).to({ y: dy }, ms).wait(pause).to({ y: 0 }, ms).to({ y: -dy }, ms).wait(pause).to({ y: 0 }, ms);
}

/** Unfolds from a line. */
export function tweenScaleyVis(target: DisplayObject, alpha: number, scaleY: number, middle: number, delay = 150, ms = 150): void {
  Object.assign(target, { alpha, scaleY });
  tween(target).wait(delay).set({ alpha: 0.5, scaleY: middle }).to({ alpha: 1, scaleY: 1 }, ms, Ease.backOut);
}

/** Turns over like a card. */
export function tweenTurnRound(target: DisplayObject, scaleX: number, skewY: number, delay = 150, ms = 200): void {
  Object.assign(target, { scaleX, skewY });
  tween(target).wait(delay).set({ scaleX: 0, skewY: 0 }).to({ scaleX, skewY: 0 }, ms, Ease.backOut);
}

/** Flies in an arc over the second point to the third. */
export function tweenParabolicMove(target: DisplayObject, points: readonly [Point, Point, Point], ms = 200, done?: () => void): void {
  const [start, top, end] = points.map(({ x, y }) => ({ x, y }));
  Object.assign(target, start, { visible: true });
  tween(target).to(top, ms, Ease.quadOut).to(end, ms, Ease.quadIn).call(() => done?.());
}

export function tweenHorizontalMove(target: DisplayObject, y: number, from: number, to: number, ms = 200, done?: () => void): void {
  Object.assign(target, { x: from, y, visible: true });
  tween(target).to({ x: to }, ms, Ease.quadIn).call(() => done?.());
}

export function tweenVerticalMove(target: DisplayObject, x: number, from: number, to: number, ms = 200, done?: () => void): void {
  Object.assign(target, { x, y: from, visible: true });
  tween(target).to({ y: to }, ms, Ease.quadIn).call(() => done?.());
}

/** Disappears and comes back three times. */
export function tweenFlickerTimes(target: DisplayObject, ms = 150, done?: () => void): void {
  const chain = tween(target);
  for (let time = 0; time < 3; time++) chain.to({ alpha: 0 }, ms).wait(ms).to({ alpha: 1 }, ms);
  chain.call(() => done?.());
}

/** Where a wheel comes to rest, in degrees: some whole turns, and the slot. `offset` counts in slots too. */
export function getRotationLong(slots: number, index: number, minTurns: number, maxTurns: number, offset: number): number {
  const turns = Math.floor(Math.random() * (maxTurns - minTurns)) + minTurns;
  return 360 * turns + 360 / slots * (index + offset);
}

// ---- realm levels

/** Text and stroke colours: for level 0, then for three levels each, the last for all above. */
const realmColours = [
  [0xd5d4d4, 0x313131], [0x90f7b5, 0x063523], [0x8bcaff, 0x243576], [0xd792ff, 0x3b035c], [0xffbb4f, 0x4b2200], [0xff5656, 0x460000],
];

/** Shows the name of a realm level in its colours. */
export function setReamLevLab(label: Label, level: number): void {
  const [textColor, strokeColor] = realmColours[Math.ceil(level / 3)] ?? realmColours.at(-1)!;
  Object.assign(label, { textColor, strokeColor, stroke: 2, text: g.VipCtrl.getJingJieName(level) });
}

/** All that an object stands in, the nearest first. */
export function checkDisTopParent(one: DisplayObject): DisplayObject[] {
  const above: DisplayObject[] = [];
  for (let parent = one.parent; parent; parent = parent.parent) above.push(parent);
  return above;
}
