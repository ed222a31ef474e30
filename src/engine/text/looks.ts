/** How letters look, and how wide they are: equal looks share one object, so that equal texts share one texture. */
import { CanvasTextMetrics, DOMAdapter, TextStyle } from 'pixi.js';
import { rewriteAll } from './Writing.ts';

/** What can differ from one run of letters to the next. */
export interface LookSettings {
  textColor: number;
  size: number;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  /** Width of the outline around the letters. */
  stroke: number;
  strokeColor: number;
  /** The default font where it is empty. */
  fontFamily: string;
  letterSpacing: number;
}

/** The plain Chinese face of each system. */
const deviceFonts = 'PingFang SC, Microsoft YaHei, Noto Sans CJK SC, Noto Sans SC, Source Han Sans SC, sans-serif';

/** Letters sit on the same lines in every font: a Chinese letter stands in the middle of its line. */
const ascent = 0.98;
const lineHeight = 1.2;
/** Room in the texture below the baseline. */
const descent = 0.26;

let defaultFont = deviceFonts;
const looks = new Map<string, Look>();
const fonts = new Map<string, Font>();

/** Counts the changes of fonts: what was measured before the last one no longer holds. */
export let fontsVersion = 0;

/** The font of all text that names none of its own; without a name the device's plain Chinese face. */
export function setDefaultFont(family?: string): void {
  defaultFont = family ? `${family}, ${deviceFonts}` : deviceFonts;
  fontsChanged();
}

/** A font's file has arrived: what names it is measured and painted anew; all text, if it is the default font. */
export function fontsChanged(family = ''): void {
  fontsVersion++;
  looks.clear();
  fonts.clear();
  rewriteAll(family);
}

/** The widths of a font's letters at one size. */
class Font {
  private readonly widths = new Map<string, number>();

  constructor(private readonly css: string) {}

  /** The way from a letter to the next one. */
  width(letter: string, before: string): number {
    if (letter >= '\u4e00' && letter <= '\u9fff') return this.measured('国');
    // Latin letters move closer to some neighbours.
    if (isLatin(letter) && isLatin(before)) return this.measured(before + letter) - this.measured(before);
    return this.measured(letter);
  }

  private measured(text: string): number {
    let width = this.widths.get(text);
    if (width !== undefined) return width;
    const context = ruler();
    context.font = this.css;
    width = context.measureText(text).width;
    this.widths.set(text, width);
    return width;
  }
}

const isLatin = (letter: string) => letter >= 'A' && letter <= 'z';

let rulerContext: CanvasRenderingContext2D | undefined;
/** @internal What text is measured with. */
export const ruler = () => rulerContext ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d') as CanvasRenderingContext2D;

export class Look {
  readonly lineHeight: number;
  /** From the top of a line to the feet of its letters. */
  readonly ascent: number;
  /** The font as a canvas takes it. */
  readonly css: string;
  private readonly font: Font;
  private pixiStyle?: TextStyle;

  constructor(readonly settings: LookSettings) {
    const { size, bold, italic } = settings;
    this.lineHeight = Math.round(size * lineHeight);
    this.ascent = Math.ceil(size * ascent);
    this.css = `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${size}px ${this.family}`;
    let font = fonts.get(this.css);
    if (!font) fonts.set(this.css, font = new Font(this.css));
    this.font = font;
  }

  get family(): string {
    return this.settings.fontFamily ? `${this.settings.fontFamily}, ${defaultFont}` : defaultFont;
  }

  /** The way from a letter to the next one, the spacing included. */
  width(letter: string, before: string): number {
    return this.font.width(letter, before) + this.settings.letterSpacing;
  }

  /** For PixiJS; made when something is painted in it. It never changes. */
  get style(): TextStyle {
    if (this.pixiStyle) return this.pixiStyle;
    const { textColor, size, bold, italic, stroke, strokeColor, letterSpacing } = this.settings;
    const style = new TextStyle({
      fontFamily: this.family,
      fontSize: size,
      fontWeight: bold ? 'bold' : 'normal',
      fontStyle: italic ? 'italic' : 'normal',
      fill: textColor,
      stroke: stroke ? { color: strokeColor, width: stroke * 2, join: 'round' } : undefined,
      letterSpacing,
      padding: italic ? Math.ceil(size / 5) : 0,
    });
    looksByStyle.set(style, this);
    return this.pixiStyle = style;
  }

  /** @internal What PixiJS wants to know before it paints: the widths are known, and measuring again would be dear. */
  measure(text: string): CanvasTextMetrics {
    const { size, stroke } = this.settings;
    let width = 0;
    let before = '';
    for (const letter of text) {
      width += this.width(letter, before);
      before = letter;
    }
    const box = { ascent: this.ascent, descent: Math.ceil(size * descent), fontSize: this.ascent + Math.ceil(size * descent) };
    // The last letter may reach over the end of its place.
    const room = width + 2 * stroke + size / 8;
    return new CanvasTextMetrics(text, this.style, room, box.fontSize + 2 * stroke, [text], [width], box.fontSize, width, box);
  }
}

export function lookOf(settings: LookSettings): Look {
  const { textColor, size, bold, italic, underline, stroke, strokeColor, fontFamily, letterSpacing } = settings;
  const key = `${size},${textColor},${bold},${italic},${underline},${stroke},${stroke && strokeColor},${letterSpacing},${fontFamily}`;
  let look = looks.get(key);
  if (!look) looks.set(key, look = new Look({ ...settings }));
  return look;
}

const looksByStyle = new WeakMap<TextStyle, Look>();
const measureElsewhere = CanvasTextMetrics.measureText;
CanvasTextMetrics.measureText = (text, style, ...more) => {
  return looksByStyle.get(style)?.measure(text) ?? measureElsewhere(text, style, ...more);
};
