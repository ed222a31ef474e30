/** What looks wrong to a machine: finds it in the running game, part by part. */
import { type DisplayObject, pixi, type Point, type Rect } from '../src/engine/display/DisplayObject.ts';
import type { Stage } from '../src/engine/Stage.ts';
import { Label } from '../src/engine/text/Label.ts';
import { partUnder } from '../src/engine/touch.ts';
import { List } from '../src/engine/ui/List.ts';
import { isWithin } from '../src/core/utils/display.ts';
import { pathOf } from './parts.ts';

/** Nothing to tap is smaller, at a design width of 720. */
const least = 60;

/** The faults of everything that shows, or of one screen, each in a line. */
export function inspect(stage: Stage, root: DisplayObject = stage): string[] {
  const faults: string[] = [];
  const unit = Math.min(stage.width / 720, stage.height / 1280);
  const whole = { x: 0, y: 0, width: stage.width, height: stage.height };
  const texts: Writing[] = [];
  visit(root, whole, (one, seen) => {
    // A label's links are as small as its words, and reach a little further.
    const isTarget = !(one instanceof Label) && takesTaps(one, stage);
    if (one instanceof Label) faults.push(...textFaults(one));
    if (one instanceof Label && one.text.trim()) texts.push({ label: one, box: common(lettersOf(one), seen) });
    if (isTarget) faults.push(...targetFaults(one, seen, stage, unit));
    // What a scroller cuts off can be scrolled to.
    if ((isTarget || one instanceof Label && one.text) && seen === whole && isCut(boxOf(one), whole)) {
      faults.push(`${pathOf(one)}: partly outside the window`);
    }
  });
  return [...new Set([...faults, ...collisions(texts)])];
}

/** A text, and what its letters cover on the stage. */
interface Writing {
  label: Label;
  box: Rect;
}

/** Texts that are written on each other. */
function collisions(texts: Writing[]): string[] {
  return texts.flatMap(({ label, box }, index) => texts.slice(index + 1)
    .filter(other => Math.min(common(box, other.box).width, common(box, other.box).height) > 4)
    .map(other => `${pathOf(label)}: "${label.text}" lies under "${other.label.text}" of ${pathOf(other.label)}`));
}

/** Lines are higher than their letters. */
function lettersOf(label: Label): Rect {
  const { x, y, width, height } = label.boundsArea;
  const air = label.size * .15 + label.stroke;
  return boxOf(label, { x: x + label.stroke, y: y + air, width: width - 2 * label.stroke, height: height - 2 * air });
}

const takesTaps = (one: DisplayObject, stage: Stage) => one !== stage && one.touchEnabled && one.hasEventListener('tap');

/** All that a finger could tap now, each with the middle of what shows of it; a list stands for its rows. */
export function findTargets(stage: Stage): (Point & { part: DisplayObject })[] {
  const found = new Map<DisplayObject, Point>();
  visit(stage, { x: 0, y: 0, width: stage.width, height: stage.height }, (one, seen) => {
    if (!takesTaps(one, stage)) return;
    for (const part of one instanceof List ? one.children : [one]) {
      const { x, y, width, height } = common(tapBox(part), seen);
      if (part.visible && width > 0 && height > 0) found.set(part, { x: x + width / 2, y: y + height / 2 });
    }
  });
  return [...found].filter(([part, { x, y }]) => isWithin(partUnder(stage, x, y), part)).map(([part, at]) => ({ part, ...at }));
}

/** Goes through all that is visible, with the part of the stage in which it can be seen. */
function visit(one: DisplayObject, window: Rect, look: (one: DisplayObject, window: Rect) => void): void {
  if (!one.visible || !one.alpha || !pixi(one).isDisplayObject) return;
  const seen = one.clip ? common(window, boxOf(one, one.clip)) : window;
  if (seen.width <= 0 || seen.height <= 0) return;
  look(one, seen);
  for (const child of one.children) visit(child, seen, look);
}

function textFaults(label: Label): string[] {
  if (!label.text.trim()) return [];
  const faults: string[] = [];
  if (label.textWidth > Math.ceil(label.width) + 1) faults.push(`${pathOf(label)}: "${label.text}" is wider than its box`);
  if (label.textHeight > Math.ceil(label.height) + 1) faults.push(`${pathOf(label)}: "${label.text}" is higher than its box`);
  if (label.size < 18) faults.push(`${pathOf(label)}: "${label.text}" is under 18 px`);
  return faults;
}

function targetFaults(one: DisplayObject, seen: Rect, stage: Stage, unit: number): string[] {
  const box = tapBox(one);
  const shown = common(box, seen);
  // A backdrop that closes its window is covered by that.
  if (shown.width <= 0 || shown.height <= 0 || box.width >= stage.width && box.height >= stage.height) return [];
  const faults: string[] = [];
  // Those say themselves how far a finger finds them.
  if (!one.hitArea && Math.min(box.width, box.height) < least * unit - 1) {
    faults.push(`${pathOf(one)}: only ${Math.round(box.width / unit)}x${Math.round(box.height / unit)} px to tap`);
  }
  // Figures have shapes of their own, and may stand before each other.
  const above = one.hitArea ? one : partUnder(stage, shown.x + shown.width / 2, shown.y + shown.height / 2);
  // A part around it may take the taps for all that it holds.
  if (!isWithin(above, one) && !(above && isWithin(one, above))) faults.push(`${pathOf(one)}: covered by ${above ? pathOf(above) : 'nothing that takes touches'}`);
  return faults;
}

/** A group is touched on its pictures, which may reach beyond its box. */
function tapBox(one: DisplayObject): Rect {
  const [layout, content] = [boxOf(one), boxOf(one, one.contentBounds)];
  return content.width * content.height > layout.width * layout.height ? content : layout;
}

/** An object's box, or one in its pixels, on the stage. */
function boxOf(one: DisplayObject, { x, y, width, height }: Rect = { x: 0, y: 0, width: one.width, height: one.height }): Rect {
  const corners = [[x, y], [x + width, y], [x, y + height], [x + width, y + height]].map(([a, b]) => one.localToGlobal(a, b));
  const left = Math.min(...corners.map(at => at.x));
  const top = Math.min(...corners.map(at => at.y));
  return { x: left, y: top, width: Math.max(...corners.map(at => at.x)) - left, height: Math.max(...corners.map(at => at.y)) - top };
}

function common(a: Rect, b: Rect): Rect {
  const x = Math.max(a.x, b.x);
  const y = Math.max(a.y, b.y);
  return { x, y, width: Math.min(a.x + a.width, b.x + b.width) - x, height: Math.min(a.y + a.height, b.y + b.height) - y };
}

function isCut(box: Rect, seen: Rect): boolean {
  const { width, height } = common(box, seen);
  return width > 0 && height > 0 && (width < box.width - 2 || height < box.height - 2);
}
