import { Graphics, Text } from 'pixi.js';
import type { Group } from '../display/Group.ts';
import type { Stage } from '../Stage.ts';
import type { TouchEvent } from '../touch.ts';
import { type Box, type Lines, linesOf, type Piece, type Run } from './lines.ts';
import { fontsVersion, type Look, lookOf, type LookSettings } from './looks.ts';
import { hasLetters } from './pieces.ts';
import { Writing } from './Writing.ts';

/** A part of a rich text: its style says only what differs from the label's own. */
export interface TextRun {
  text: string;
  style?: Partial<Omit<LookSettings, 'letterSpacing'>> & {
    /** "event:X" makes it a link that raises "link" with X. */
    href?: string;
  };
  /** Keeps room for a picture instead of showing the text: `boxes` tells where it stands. */
  box?: Box;
}

const linkStart = 'event:';
/** How far beside a link a finger may come down. */
const reach = 10;

/** Labels that have left the stage with their pictures, the last ones last: a window opened again stands at once. */
const away = new Set<Label>();
const mostAway = 300;

/** A part has left the stage for good: the pictures of its texts go at once, or they would keep all of it. */
export function forgetTexts(part: Group): void {
  for (const one of away) if (part.contains(one)) one.release();
}

/**
 * Words on the screen. Wraps at its width, or at `maxWidth`, where it has one; a box of fixed size cuts nothing off.
 * Raises "link" with the link's data when one is tapped.
 */
export class Label extends Writing {
  private flow: readonly TextRun[] = [];
  private hasLinks = false;
  /** The runs with their looks, and the lines that they make within a width, as long as these hold. */
  private runs?: Run[];
  private laid?: Lines;
  private laidWithin = 0;
  private version = 0;
  private readonly painted: Text[] = [];
  private underlines?: Graphics;

  constructor(text = '') {
    super();
    if (text) this.text = text;
  }

  /** The words without their styles. */
  get text(): string {
    return this.flow.map(one => one.text).join('');
  }
  set text(value: string) {
    const text = `${value ?? ''}`;
    const [only] = this.flow;
    if (this.flow.length < 2 && !only?.style && (only?.text ?? '') === text) return;
    this.textFlow = text ? [{ text }] : [];
  }

  /** The text in runs of different styles. */
  get textFlow(): readonly TextRun[] {
    return this.flow;
  }
  set textFlow(value: readonly TextRun[]) {
    this.flow = value;
    const hasLinks = value.some(one => isLink(one.style?.href));
    if (hasLinks && !this.hasLinks) this.addEventListener('tap', this.follow, this);
    if (!hasLinks && this.hasLinks) this.removeEventListener('tap', this.follow, this);
    this.hasLinks = hasLinks;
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

  override changed(): void {
    this.runs = this.laid = undefined;
    super.changed();
  }

  /** Where its boxes stand, in their order, from its own corner. */
  get boxes(): (Box & { x: number; y: number })[] {
    const top = this.upperEdge;
    return this.lines.list.flatMap(line => line.pieces.filter(one => one.box).map(({ x, box, look }) => {
      const middle = line.top + line.ascent - look.ascent + look.lineHeight / 2;
      return { ...box!, x: this.leftEdge(line.width) + x, y: Math.round(top + middle - box!.height / 2) };
    }));
  }

  // ---- lines

  /** The text as it stands in its present width. */
  private get lines(): Lines {
    const { laidWidth, setWidth } = this;
    const width = laidWidth === laidWidth ? laidWidth : setWidth;
    return this.linesWithin(width === width && this.wraps ? width : this.maxWidth ?? Infinity);
  }

  /** Whether its width breaks lines. */
  protected get wraps(): boolean {
    return true;
  }

  private linesWithin(most: number): Lines {
    if (this.version !== fontsVersion) this.runs = this.laid = undefined;
    const laid = this.laid;
    if (laid && (most === this.laidWithin || !laid.wrapped && laid.width <= most)) return laid;
    this.version = fontsVersion;
    this.laidWithin = most;
    return this.laid = linesOf(this.runs ??= this.runsWithLooks(), most, this.lineSpacing);
  }

  private runsWithLooks(): Run[] {
    return this.flow.map(({ text, style, box }) => {
      return { text, look: lookOf(style ? over(this.settings, style) : this.settings), href: style?.href, box };
    });
  }

  // ---- links

  /** @internal With links only these count, unless it is told to take touches. */
  override contains(x: number, y: number): boolean {
    return this.hasLinks && !this.touchSet ? !!this.linkAt(x, y) : super.contains(x, y);
  }

  private follow(tap: TouchEvent) {
    const { x, y } = tap.local;
    const link = this.linkAt(x, y);
    if (link) this.dispatchEventWith('link', false, link.href!.slice(linkStart.length));
  }

  /** The link under a point, else one close by. */
  private linkAt(x: number, y: number): Piece | undefined {
    return this.linkWithin(x, y, 0) ?? this.linkWithin(x, y, reach);
  }

  private linkWithin(x: number, y: number, around: number): Piece | undefined {
    const isNear = (at: number, start: number, size: number) => at >= start - around && at < start + size + around;
    for (const line of this.lines.list) {
      if (!isNear(y - this.upperEdge, line.top, line.height)) continue;
      const left = this.leftEdge(line.width);
      const found = line.pieces.find(one => isLink(one.href) && isNear(x - left, one.x, one.width));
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
      const left = this.leftEdge(line.width);
      const feet = top + line.top + line.ascent;
      for (const piece of line.pieces) {
        const text = piece.box ? '' : piece.text.trimEnd();
        if (text) this.write(count++, text, piece.look, left + piece.x, feet, resolution);
        if (piece.look.settings.underline) this.drawUnderline(piece, left + piece.x, feet);
      }
    }
    for (const one of this.painted.splice(count)) one.destroy();
  }

  private write(index: number, text: string, look: Look, x: number, feet: number, resolution: number) {
    const one = this.painted[index] ??= this.addPart(new Text({ text, style: look.style, roundPixels: true }));
    one.text = text;
    // No letter shows in another face first.
    one.visible = hasLetters(look.settings.fontFamily, text);
    if (one.style !== look.style) one.style = look.style;
    // A shared style would otherwise hold every label that ever used it.
    look.style.off('update', one.onViewUpdate, one);
    one.resolution = resolution;
    one.position.set(x - look.settings.stroke, feet - look.ascent - look.settings.stroke);
  }

  private drawUnderline({ width, look }: Piece, x: number, feet: number) {
    const { size, textColor } = look.settings;
    this.underlines ??= this.addPart(new Graphics());
    this.underlines.rect(x, feet + Math.round(size / 10), width, Math.max(1, Math.round(size / 16))).fill(textColor);
  }

  override enterStage(stage: Stage): void {
    away.delete(this);
    super.enterStage(stage);
  }

  override leaveStage(): void {
    super.leaveStage();
    if (this.painted.length) away.add(this);
    for (const one of away) if (away.size > mostAway) one.release();
  }

  /** @internal Gives back its pictures; they are painted again when it is shown again. */
  release(): void {
    away.delete(this);
    for (const one of this.painted.splice(0)) one.destroy();
  }

  override destroy(): void {
    super.destroy();
    this.release();
  }
}

/** A run's own settings over the label's. */
function over(settings: LookSettings, style: object): LookSettings {
  const own = Object.entries(style).filter(([, value]) => value !== undefined);
  return { ...settings, ...Object.fromEntries(own) };
}

const isLink = (href?: string) => !!href?.startsWith(linkStart);
