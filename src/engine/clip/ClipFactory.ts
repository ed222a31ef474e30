import type { Texture } from 'pixi.js';
import { cut } from '../display/textures.ts';
import { sendAhead } from '../display/upload.ts';
import type { ClipFile } from '../formats.ts';

/** What a clip shows: ready to be played by any number of displays. */
export interface ClipData {
  /** Frames a second. */
  rate: number;
  frames: ClipFrame[];
}

export interface ClipFrame {
  texture: Texture;
  /** Where the picture's corner lies from the clip's origin. */
  x: number;
  y: number;
  label?: string;
}

/** Makes the clips of a data file and the picture that belongs to it. */
export class ClipFactory {
  private readonly pictures = new Map<string, Texture>();
  private readonly made = new Map<string, ClipData>();

  constructor(private readonly file: ClipFile, private readonly picture: Texture) {
    picture.source.resolution = file.density ?? 1;
    sendAhead(picture);
  }

  get names(): string[] {
    return Object.keys(this.file.clips);
  }

  /** None if the file has no clip of that name. */
  clipData(name: string): ClipData | undefined {
    const known = this.made.get(name);
    if (known || !Object.hasOwn(this.file.clips, name)) return known;
    const { rate, frames, labels } = this.file.clips[name];
    const data = { rate, frames: frames.map(([frame, x, y], index) => ({ texture: this.frame(frame), x, y, label: labels?.[index + 1] })) };
    this.made.set(name, data);
    return data;
  }

  private frame(name: string): Texture {
    const known = this.pictures.get(name) ?? cut(this.picture.source, this.file.frames[name]);
    this.pictures.set(name, known);
    return known;
  }

  /** Forgets what was made so far; clips that play go on. */
  clear(): void {
    // The picture may stay: it no longer needs to know of them.
    for (const texture of this.pictures.values()) texture.destroy();
    this.pictures.clear();
    this.made.clear();
  }
}
