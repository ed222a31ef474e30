import { Sprite, type Texture } from 'pixi.js';
import { getAsset } from '../assets.ts';
import { BitmapFont, type LetterPicture, type PictureLetters } from './BitmapFont.ts';
import { fontsVersion } from './looks.ts';
import { type PaintedLetters, paintedLetters } from './PaintedLetters.ts';
import { Writing } from './Writing.ts';

/**
 * A line of letters that are pictures, for numbers and countdowns: it may change in every frame.
 * The letters come from its `font`; without one they are painted as the text settings say.
 */
export class BitmapLabel extends Writing {
  private written = '';
  private fontSet?: string | BitmapFont;
  private loaded?: BitmapFont;
  private painted?: PaintedLetters;
  private version = 0;
  /** The text's width, once it was measured. */
  private measured?: number;
  private readonly sprites: Sprite[] = [];

  constructor(text = '', font?: string | BitmapFont) {
    super();
    if (font) this.font = font;
    if (text) this.text = text;
  }

  get text(): string {
    return this.written;
  }
  set text(value: string) {
    const text = `${value ?? ''}`;
    if (text === this.written) return;
    const { textWidth, textHeight } = this;
    this.written = text;
    this.measured = undefined;
    // A countdown keeps its size most of the time: then nothing around it has to move.
    if (this.textWidth === textWidth && this.textHeight === textHeight) this.markPaint();
    else this.sizeChanged();
  }

  /** A bitmap font, or its resource key. */
  get font(): string | BitmapFont | undefined {
    return this.fontSet;
  }
  set font(value: string | BitmapFont | undefined) {
    if (value === this.fontSet) return;
    this.fontSet = value;
    this.loaded = value instanceof BitmapFont ? value : undefined;
    this.changed();
    if (typeof value === 'string') getAsset(value, this.received, this);
  }

  /** An answer that comes after another font was asked for is dropped. */
  private received(content: unknown, source: string) {
    if (source !== this.fontSet || !(content instanceof BitmapFont)) return;
    this.loaded = content;
    this.changed();
  }

  override changed(): void {
    this.painted = this.measured = undefined;
    super.changed();
  }

  private get letters(): PictureLetters | undefined {
    if (this.fontSet) return this.loaded;
    if (this.painted && this.version === fontsVersion) return this.painted;
    this.version = fontsVersion;
    this.measured = undefined;
    return this.painted = paintedLetters(this.settings);
  }

  get textWidth(): number {
    const letters = this.letters;
    if (this.measured !== undefined) return this.measured;
    let width = 0;
    if (letters) for (const letter of this.written) width += letters.advance(letter) + this.letterSpacing;
    return this.measured = Math.ceil(width && width - this.letterSpacing);
  }
  get textHeight(): number {
    return this.written ? this.letters?.lineHeight ?? 0 : 0;
  }

  /** Has letters painted that it will show later. */
  prepare(letters: string): void {
    this.painted?.prepare(letters);
  }

  /** @internal */
  override paint(resolution: number): void {
    const placed = this.place(resolution);
    let count = 0;
    for (const { outline, x, y } of placed) if (outline) this.show(count++, outline, x, y);
    for (const { texture, x, y } of placed) this.show(count++, texture, x, y);
    for (; count < this.sprites.length; count++) this.sprites[count].visible = false;
  }

  /** The pictures of the letters, where they stand in the label. */
  private place(resolution: number): LetterPicture[] {
    const placed: LetterPicture[] = [];
    const letters = this.letters;
    if (!letters) return placed;
    const top = this.upperEdge;
    let x = this.leftEdge(this.textWidth);
    for (const letter of this.written) {
      const picture = letters.picture(letter, resolution);
      if (picture) placed.push({ ...picture, x: x + picture.x, y: top + picture.y });
      x += letters.advance(letter) + this.letterSpacing;
    }
    return placed;
  }

  private show(index: number, texture: Texture, x: number, y: number) {
    const sprite = this.sprites[index] ??= this.addPart(new Sprite({ roundPixels: true }));
    sprite.texture = texture;
    sprite.position.set(x, y);
    sprite.visible = true;
  }
}
