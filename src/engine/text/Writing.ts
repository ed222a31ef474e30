import { Container } from 'pixi.js';
import { DisplayObject, pixi, type Rect } from '../display/DisplayObject.ts';
import { listensToTouches } from '../display/Group.ts';
import type { Stage } from '../Stage.ts';
import { type TextAlign, textDefaults, type TextSettings, textStyle, type TextStyleName, type VerticalAlign } from './styles.ts';

/** What must be painted anew before the next picture. */
const due = new Set<Writing>();
/** Everything written that hangs on a stage. */
const shown = new Set<Writing>();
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

/** The screens are shown at another scale now: texts are painted for it, so that they stay sharp. */
export function setTextScale(value: number): void {
  if (value === scale) return;
  scale = value;
  for (const one of shown) due.add(one);
}

/** A font has changed: what names it is measured and painted anew; everything, without a name. */
export function rewriteAll(family: string): void {
  for (const one of shown) if (one.fontFamily.includes(family)) one.sizeChanged();
}

function isSeen(one: DisplayObject | null): boolean {
  while (one?.visible) one = one.parent;
  return !one;
}

/** With a property for each setting; they are defined at the end. */
const WithSettings = DisplayObject as new () => DisplayObject & TextSettings;

/** What labels of all kinds share: they measure when asked, and are painted when they are seen. */
export abstract class Writing extends WithSettings {
  /** @internal */
  readonly settings: TextSettings = { ...textDefaults };
  private styleName: TextStyleName = '';

  constructor() {
    super();
    this.hitArea = this;
  }

  /** The named text style that holds: another one takes back what it has set. What is set afterwards stands over it. */
  get style(): TextStyleName {
    return this.styleName;
  }
  set style(name: TextStyleName) {
    const { settings } = this;
    const before = textStyle(this.styleName);
    for (const key of Object.keys(before) as (keyof TextSettings)[]) {
      if (settings[key] === before[key]) Object.assign(settings, { [key]: textDefaults[key] });
    }
    this.styleName = name;
    Object.assign(settings, textStyle(name));
    this.changed();
  }

  /** The size of what is written, in whole pixels. */
  abstract readonly textWidth: number;
  abstract readonly textHeight: number;

  override get measuredWidth(): number {
    return this.textWidth;
  }
  override get measuredHeight(): number {
    return this.textHeight;
  }

  /** @internal The text or a setting has changed: forgets what was measured. */
  changed(): void {
    this.sizeChanged();
  }

  override sizeChanged(): void {
    this.markPaint();
    super.sizeChanged();
  }

  /** Has it painted anew before the next picture. */
  protected markPaint(): void {
    pixi(this)._didViewChangeTick++;
    if (this.stage) due.add(this);
  }

  /** @internal Brings what PixiJS draws in line with the text. */
  abstract paint(resolution: number): void;

  /** A part of PixiJS's own, drawn as a part of this. */
  protected addPart<T extends Container>(part: T): T {
    return Container.prototype.addChild.call(this as any, part) as T;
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

  // ---- where it lies

  /** Where a line of a width begins. */
  protected leftEdge(width: number): number {
    return share(this.textAlign) * (this.width - width);
  }

  /** @internal Where the first line begins. */
  get upperEdge(): number {
    return Math.round(share(this.verticalAlign) * (this.height - this.textHeight));
  }

  /** @internal What the letters cover, as PixiJS asks for it. */
  get boundsArea(): Rect {
    const { textWidth, textHeight, stroke } = this;
    return { x: this.leftEdge(textWidth) - stroke, y: this.upperEdge - stroke, width: textWidth + 2 * stroke, height: textHeight + 2 * stroke };
  }

  /** Texts let touches through, unless someone listens for them. */
  override get touchedByDefault(): boolean {
    return listensToTouches(this);
  }

  /** @internal Whether a point lies on it. */
  contains(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }
}

/** How much of the room that is left over lies before the text. */
function share(align: TextAlign | VerticalAlign): number {
  if (align === 'left' || align === 'top') return 0;
  return align === 'right' || align === 'bottom' ? 1 : .5;
}

for (const key of Object.keys(textDefaults) as (keyof TextSettings)[]) {
  Object.defineProperty(Writing.prototype, key, {
    get(this: Writing) {
      return this.settings[key];
    },
    set(this: Writing, value: never) {
      if (this.settings[key] === value) return;
      (this.settings as any)[key] = value;
      this.changed();
    },
    configurable: true,
  });
}
