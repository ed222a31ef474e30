import { Container, Graphics, Text } from 'pixi.js';
import type { Rect } from '../display/DisplayObject.ts';
import { listensToTouches } from '../display/Group.ts';
import type { TouchEvent } from '../touch.ts';
import { type Line, type Lines, linesOf, type Piece, type Run } from './lines.ts';
import { fontsVersion, type Look, lookOf, type LookSettings } from './looks.ts';
import { textStyle, type TextStyleName } from './styles.ts';
import { type TextAlign, type VerticalAlign, WrittenObject } from './WrittenObject.ts';

/** A part of a rich text: its style says only what differs from the label's own. */
export interface TextRun {
  text: string;
  style?: Partial<Omit<LookSettings, 'letterSpacing'>> & {
    /** "event:X" makes it a link that raises "link" with X. */
    href?: string;
  };
}

/** All that a label, or a named text style, can set. */
export interface TextSettings extends LookSettings {
  textAlign: TextAlign;
  verticalAlign: VerticalAlign;
  /** Added between two lines. */
  lineSpacing: number;
}

const defaults: TextSettings = {
  textColor: 0xffffff, size: 24, bold: false, italic: false, underline: false, stroke: 0, strokeColor: 0, fontFamily: '',
  letterSpacing: 0, textAlign: 'left', verticalAlign: 'top', lineSpacing: 0,
};

const event = 'event:';
/** How far beside a link a finger may come down. */
const reach = 10;

/** With a property for each setting; they are defined at the end. */
const WithSettings = WrittenObject as abstract new () => WrittenObject & TextSettings;

/**
 * Words on the screen. Wraps at its width, or at `maxWidth`, where it has one; a box of fixed size cuts nothing off.
 * Raises "link" with the link's data when one is tapped.
 */
export class Label extends WithSettings {
  private readonly settings: TextSettings = { ...defaults };
  private runsSet: readonly TextRun[] = [];
  private styleName = '';
  /** The runs with their looks, as long as these hold. */
  private runs?: Run[];
  private laid?: Lines;
  private laidFor = 0;
  private version = 0;
  private hasLinks = false;
  private readonly painted: Text[] = [];
  private underlines?: Graphics;

  constructor(text = '') {
    super();
    this.hitArea = this;
    if (text) this.text = text;
  }

  /** The words without their styles. */
  get text(): string {
    return this.runsSet.map(one => one.text).join('');
  }
  set text(value: string) {
    const text = `${value ?? ''}`;
    const [only] = this.runsSet;
    if (this.runsSet.length < 2 && !only?.style && (only?.text ?? '') === text) return;
    this.textFlow = text ? [{ text }] : [];
  }

  /** The text in runs of different styles. */
  get textFlow(): readonly TextRun[] {
    return this.runsSet;
  }
  set textFlow(value: readonly TextRun[]) {
    this.runsSet = value;
    const hasLinks = value.some(one => one.style?.href?.startsWith(event));
    if (hasLinks && !this.hasLinks) this.addEventListener('tap', this.follow, this);
    if (!hasLinks && this.hasLinks) this.removeEventListener('tap', this.follow, this);
    this.hasLinks = hasLinks;
    this.changed();
  }

  /** The named text style that was applied last; what is set afterwards stands over it. */
  get style(): TextStyleName {
    return this.styleName;
  }
  set style(name: TextStyleName) {
    this.styleName = name;
    if (!name) return;
    Object.assign(this.settings, textStyle(name));
    this.changed();
  }

  get textWidth(): number {
    return Math.ceil(this.lines.width);
  }
  get textHeight(): number {
    return this.lines.height;
  }

  /** The width that the text wants by itself. */
  override get measuredWidth(): number {
    return Math.ceil(this.linesWithin(this.maxWidth ?? Infinity).width);
  }

  /** @internal A width that only its limits gave is left open, so that it grows with its text at once. */
  override layOut(width: number, height: number): void {
    super.layOut(this.maxWidth !== undefined && width === this.measuredWidth ? NaN : width, height);
  }

  /** @internal */
  changed(): void {
    this.runs = this.laid = undefined;
    this.sizeChanged();
  }

  // ---- lines

  /** The text as it stands in its present width. */
  private get lines(): Lines {
    const { laidWidth, setWidth } = this;
    const width = laidWidth === laidWidth ? laidWidth : setWidth;
    return this.linesWithin(width === width ? width : this.maxWidth ?? Infinity);
  }

  private linesWithin(most: number): Lines {
    if (this.version !== fontsVersion) this.runs = this.laid = undefined;
    const laid = this.laid;
    if (laid && (most === this.laidFor || !laid.wrapped && laid.width <= most)) return laid;
    this.version = fontsVersion;
    this.laidFor = most;
    return this.laid = linesOf(this.runs ??= this.runsWithLooks(), most, this.lineSpacing);
  }

  private runsWithLooks(): Run[] {
    return this.runsSet.map(({ text, style }) => {
      return { text, look: lookOf(style ? { ...this.settings, ...style } : this.settings), href: style?.href };
    });
  }

  /** Where a line begins within the label. */
  private lineLeft(line: Line): number {
    return share(this.textAlign) * (this.width - line.width);
  }

  /** Where the first line begins. */
  private get upperEdge(): number {
    return Math.round(share(this.verticalAlign) * (this.height - this.lines.height));
  }

  /** @internal */
  get boundsArea(): Rect {
    const { width, height } = this.lines;
    const around = this.stroke;
    const x = share(this.textAlign) * (this.width - width);
    return { x: x - around, y: this.upperEdge - around, width: width + 2 * around, height: height + 2 * around };
  }

  // ---- touch

  /** Labels let touches through, unless they have links or listeners. */
  override get touchedByDefault(): boolean {
    return listensToTouches(this);
  }

  /** @internal Whether a point lies on it: with links only these count, unless it is told to take touches. */
  contains(x: number, y: number): boolean {
    if (this.hasLinks && !this.touchSet) return !!this.linkAt(x, y);
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  private follow(tap: TouchEvent) {
    const { x, y } = tap.local;
    const link = this.linkAt(x, y);
    if (link) this.dispatchEventWith('link', false, link.href!.slice(event.length));
  }

  /** The link under a point, else one close by. */
  private linkAt(x: number, y: number): Piece | undefined {
    return this.linkWithin(x, y, 0) ?? this.linkWithin(x, y, reach);
  }

  private linkWithin(x: number, y: number, around: number): Piece | undefined {
    const top = this.upperEdge;
    for (const line of this.lines.list) {
      if (y < top + line.top - around || y >= top + line.top + line.height + around) continue;
      const at = x - this.lineLeft(line);
      const found = line.pieces.find(one => {
        return one.href?.startsWith(event) && at >= one.x - around && at < one.x + one.width + around;
      });
      if (found) return found;
    }
    return undefined;
  }

  // ---- painting

  /** @internal */
  override paint(resolution: number): void {
    const top = this.upperEdge;
    let count = 0;
    this.underlines?.clear();
    for (const line of this.lines.list) {
      const left = this.lineLeft(line);
      const feet = top + line.top + line.ascent;
      for (const piece of line.pieces) {
        const text = piece.text.trimEnd();
        if (text) this.write(count++, text, piece.look, left + piece.x, feet, resolution);
        if (piece.look.settings.underline) this.drawUnderline(piece, left + piece.x, feet);
      }
    }
    for (const one of this.painted.splice(count)) one.destroy();
  }

  private write(index: number, text: string, look: Look, x: number, feet: number, resolution: number) {
    let one = this.painted[index];
    if (!one) {
      one = this.painted[index] = new Text({ text, style: look.style, roundPixels: true });
      Container.prototype.addChild.call(this as any, one);
    }
    one.text = text;
    if (one.style !== look.style) one.style = look.style;
    // A shared style would otherwise hold every label that ever used it.
    look.style.off('update', one.onViewUpdate, one);
    one.resolution = resolution;
    one.position.set(x - look.settings.stroke, feet - look.ascent - look.settings.stroke);
  }

  private drawUnderline({ width, look }: Piece, x: number, feet: number) {
    const { size, textColor } = look.settings;
    if (!this.underlines) Container.prototype.addChild.call(this as any, this.underlines = new Graphics());
    this.underlines!.rect(x, feet + Math.round(size / 10), width, Math.max(1, Math.round(size / 16))).fill(textColor);
  }

  /** Gives back its textures. */
  override destroy(): void {
    super.destroy();
    for (const one of this.painted.splice(0)) one.destroy();
    this.underlines?.clear();
  }
}

/** How much of the room that is left lies before the text. */
function share(align: TextAlign | VerticalAlign): number {
  if (align === 'left' || align === 'top') return 0;
  return align === 'right' || align === 'bottom' ? 1 : .5;
}

for (const key of Object.keys(defaults) as (keyof TextSettings)[]) {
  Object.defineProperty(Label.prototype, key, {
    get(this: Label) {
      return this['settings'][key];
    },
    set(this: Label, value: never) {
      if (this['settings'][key] === value) return;
      this['settings'][key] = value;
      this.changed();
    },
    configurable: true,
  });
}
