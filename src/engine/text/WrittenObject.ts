import { DisplayObject, pixi, type Rect } from '../display/DisplayObject.ts';
import type { Stage } from '../Stage.ts';

export type TextAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

/** What must be painted anew before the next picture. */
const due = new Set<WrittenObject>();
/** Everything written that hangs on a stage. */
const shown = new Set<WrittenObject>();
/** Stage pixels that one pixel of a text takes. */
let scale = 1;

/** Paints what has changed and can be seen, for a number of device pixels to each stage pixel. */
export function paintTexts(resolution: number): void {
  for (const one of due) {
    if (!isSeen(one)) continue;
    due.delete(one);
    one.paint(resolution * scale);
  }
}

/** The screens are shown at another scale now: texts are painted in it, so that they stay sharp. */
export function setTextScale(value: number): void {
  if (value === scale) return;
  scale = value;
  for (const one of shown) due.add(one);
}

/** Fonts have changed: everything is measured and painted anew. */
export function rewriteAll(): void {
  for (const one of shown) one.sizeChanged();
}

function isSeen(one: DisplayObject | null): boolean {
  while (one?.visible) one = one.parent;
  return !one;
}

/** What labels of all kinds share: they measure at once, but are painted only when they are seen. */
export abstract class WrittenObject extends DisplayObject {
  /** The size of what is written, in whole pixels. */
  abstract readonly textWidth: number;
  abstract readonly textHeight: number;

  /** @internal Brings what PixiJS draws in line with the text. */
  abstract paint(resolution: number): void;

  override get measuredWidth(): number {
    return this.textWidth;
  }
  override get measuredHeight(): number {
    return this.textHeight;
  }

  override sizeChanged(): void {
    pixi(this)._didViewChangeTick++;
    if (this.stage) due.add(this);
    super.sizeChanged();
  }

  override enterStage(stage: Stage): void {
    shown.add(this);
    due.add(this);
    super.enterStage(stage);
  }

  override leaveStage(): void {
    shown.delete(this);
    due.delete(this);
    super.leaveStage();
  }

  /** Where the writing lies, in own pixels; PixiJS asks for it too. */
  abstract readonly boundsArea: Rect;
}
