import { CanvasSource, DOMAdapter, Rectangle, Texture } from 'pixi.js';
import type { LetterPicture, PictureLetters } from './BitmapFont.ts';
import { type Look, lookOf, type LookSettings } from './looks.ts';

/** Letters of a text style as pictures, each painted at its exact size when it is first shown. */
export class PaintedLetters implements PictureLetters {
  private readonly pictures = new Map<string, LetterPicture>();
  private paintedAt = 0;
  private sheet?: Sheet;

  constructor(private readonly look: Look) {}

  get lineHeight(): number {
    return this.look.lineHeight;
  }

  advance(letter: string): number {
    return this.look.width(letter, '');
  }

  picture(letter: string, resolution: number): LetterPicture | undefined {
    if (resolution !== this.paintedAt) {
      this.pictures.clear();
      this.sheet = undefined;
      this.paintedAt = resolution;
    }
    let picture = this.pictures.get(letter);
    if (!picture && letter.trim()) this.pictures.set(letter, picture = this.paint(letter));
    return picture;
  }

  private paint(letter: string): LetterPicture {
    const { stroke, size } = this.look.settings;
    // Room for the outline, and for what a slanted letter puts over its edge.
    const around = stroke + Math.ceil(size / 8);
    const width = Math.ceil((this.look.width(letter, '') + 2 * around) * this.paintedAt);
    const height = Math.ceil((size * 1.25 + 2 * around) * this.paintedAt);
    let place = this.sheet?.place(width, height);
    if (!place) {
      this.sheet = new Sheet(this.paintedAt, Math.max(width, height) * 6);
      place = this.sheet.place(width, height)!;
    }
    return { texture: this.sheet!.paint(letter, this.look, place, around), x: -around, y: -around };
  }
}

/** A canvas that fills up with letters, row by row. */
class Sheet {
  private readonly canvas: HTMLCanvasElement;
  private readonly source: CanvasSource;
  private x = 0;
  private y = 0;

  constructor(private readonly resolution: number, side: number) {
    this.canvas = DOMAdapter.get().createCanvas(side, side) as HTMLCanvasElement;
    this.source = new CanvasSource({ resource: this.canvas, resolution });
  }

  /** The box for one more letter; none when the sheet is full. Letters of one font are equally high. */
  place(width: number, height: number): Rectangle | undefined {
    if (this.x + width > this.canvas.width) {
      this.x = 0;
      this.y += height + 1;
    }
    if (this.y + height > this.canvas.height) return undefined;
    const place = new Rectangle(this.x, this.y, width, height);
    this.x += width + 1;
    return place;
  }

  paint(letter: string, look: Look, { x, y, width, height }: Rectangle, around: number): Texture {
    const { resolution } = this;
    const { stroke, strokeColor, textColor } = look.settings;
    const context = this.canvas.getContext('2d')!;
    context.setTransform(resolution, 0, 0, resolution, x, y);
    context.font = look.css;
    context.lineJoin = 'round';
    context.lineWidth = 2 * stroke;
    context.strokeStyle = cssColor(strokeColor);
    context.fillStyle = cssColor(textColor);
    if (stroke) context.strokeText(letter, around, around + look.ascent);
    context.fillText(letter, around, around + look.ascent);
    this.source.update();
    const frame = new Rectangle(x / resolution, y / resolution, width / resolution, height / resolution);
    return new Texture({ source: this.source, frame });
  }
}

const cssColor = (color: number) => `#${color.toString(16).padStart(6, '0')}`;

const made = new WeakMap<Look, PaintedLetters>();

/** The letters of a look, as long as its fonts hold. */
export function paintedLetters(settings: LookSettings): PaintedLetters {
  const look = lookOf({ ...settings, letterSpacing: 0, underline: false });
  let letters = made.get(look);
  if (!letters) made.set(look, letters = new PaintedLetters(look));
  return letters;
}
