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

  /** Paints letters that will be shown later, as large as those that are. */
  prepare(letters: string): void {
    if (this.paintedAt) for (const letter of letters) this.picture(letter, this.paintedAt);
  }

  private paint(letter: string): LetterPicture {
    const { stroke, size } = this.look.settings;
    // Room for the outline, and for what a slanted letter puts over its edge.
    const around = stroke + Math.ceil(size / 8);
    const width = Math.ceil((this.look.width(letter, '') + 2 * around) * this.paintedAt);
    const height = Math.ceil((size * 1.25 + 2 * around) * this.paintedAt);
    const draw = (part: 'fillText' | 'strokeText') => {
      const full = !this.sheet?.makeRoom(width, height);
      if (full) this.sheet = new Sheet(this.paintedAt, Math.max(width, height) * 6);
      return this.sheet!.paint(width, height, context => {
        dress(context, this.look);
        context[part](letter, around, around + this.look.ascent);
      });
    };
    return { outline: stroke ? draw('strokeText') : undefined, texture: draw('fillText'), x: -around, y: -around };
  }
}

function dress(context: CanvasRenderingContext2D, { css, settings }: Look): void {
  context.font = css;
  context.lineJoin = 'round';
  context.lineWidth = 2 * settings.stroke;
  context.strokeStyle = cssColor(settings.strokeColor);
  context.fillStyle = cssColor(settings.textColor);
}

/** Sheets with new letters that the graphics card doesn't know yet. */
const changed = new Set<CanvasSource>();

/** Before each picture: once for each sheet, however many letters are new. */
export function sendLetters(): void {
  for (const source of changed) source.update();
  changed.clear();
}

const cssColor = (color: number) => `#${color.toString(16).padStart(6, '0')}`;

/** A canvas that fills up with letters of one height, row by row. */
class Sheet {
  private readonly canvas: HTMLCanvasElement;
  private readonly source: CanvasSource;
  private x = 0;
  private y = 0;

  constructor(private readonly resolution: number, side: number) {
    this.canvas = DOMAdapter.get().createCanvas(side, side) as HTMLCanvasElement;
    this.source = new CanvasSource({ resource: this.canvas, resolution });
  }

  /** Goes to where the next letter fits; false when the sheet is full. */
  makeRoom(width: number, height: number): boolean {
    if (this.x + width > this.canvas.width) {
      this.x = 0;
      this.y += height + 1;
    }
    return this.y + height <= this.canvas.height;
  }

  /** Has something drawn into the next box; its size is in device pixels. */
  paint(width: number, height: number, draw: (context: CanvasRenderingContext2D) => void): Texture {
    const { resolution, x, y } = this;
    const context = this.canvas.getContext('2d')!;
    context.setTransform(resolution, 0, 0, resolution, x, y);
    draw(context);
    changed.add(this.source);
    this.x += width + 1;
    return new Texture({ source: this.source, frame: new Rectangle(x / resolution, y / resolution, width / resolution, height / resolution) });
  }
}

const made = new WeakMap<Look, PaintedLetters>();

/** The letters of a look, as long as its fonts hold. */
export function paintedLetters(settings: LookSettings): PaintedLetters {
  const look = lookOf({ ...settings, letterSpacing: 0, underline: false });
  let letters = made.get(look);
  if (!letters) made.set(look, letters = new PaintedLetters(look));
  return letters;
}
