import { Rectangle, type Texture, Texture as PixiTexture } from 'pixi.js';
import type { BitmapFontFile } from '../formats.ts';

/** A letter's picture, and where its corner lies from the upper left of the letter's place. */
export interface LetterPicture {
  texture: Texture;
  /** Drawn below all letters, so that it doesn't cover its neighbour. */
  outline?: Texture;
  x: number;
  y: number;
}

/** Letters that are there as pictures, so that a text of them costs next to nothing to change. */
export interface PictureLetters {
  readonly lineHeight: number;
  /** The way from a letter to the next one. */
  advance(letter: string): number;
  /** None for a space. `resolution`: device pixels to each pixel of the text. */
  picture(letter: string, resolution: number): LetterPicture | undefined;
}

/** A font that came as a file with a picture: numbers in gold, or whatever else no text style can do. */
export class BitmapFont implements PictureLetters {
  private readonly pictures = new Map<string, LetterPicture>();

  constructor(private readonly file: BitmapFontFile, readonly sheet: Texture) {
    for (const [letter, [x, y, width, height, offsetX, offsetY]] of Object.entries(file.letters)) {
      const frame = new Rectangle(sheet.frame.x + x, sheet.frame.y + y, width, height);
      this.pictures.set(letter, { texture: new PixiTexture({ source: sheet.source, frame }), x: offsetX, y: offsetY });
    }
  }

  get lineHeight(): number {
    return this.file.lineHeight;
  }

  advance(letter: string): number {
    return this.file.letters[letter]?.[6] ?? (letter === ' ' ? this.file.size / 4 : 0);
  }

  picture(letter: string): LetterPicture | undefined {
    return this.pictures.get(letter);
  }
}
