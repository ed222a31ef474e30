import { type LiveTexture, liveTextures } from '../../../engine/display/textures.ts';
import type { Stage } from '../../../engine/Stage.ts';

/** A picture in the graphics card's memory. */
export interface ImageRecord {
  id: number;
  /** Its address. */
  src: string;
  /** Its file's name. */
  name: string;
  width: number;
  height: number;
  /** In bytes. */
  size: number;
}

/** How many bytes a pixel takes in formats that are compressed; others aren't known. */
const compressed: Record<string, number | undefined> = { 'astc-4x4-unorm': 1, 'astc-8x8-unorm': .25 };
const pixel = 4;

const sizeOf = ({ width, height, format }: LiveTexture): number =>
  width * height * (/^(astc|bc|etc|eac)/.test(format) ? compressed[format] ?? 0 : pixel);

/** How much of the graphics card's memory the game's textures take, in bytes. */
export class MemoryStatManager {
  private stage?: Stage;
  private limit = 0;

  setup(stage: Stage): void {
    this.stage ??= stage;
  }

  get gpu_image_memory(): number {
    return this.sum('image');
  }
  get gpu_text_memory(): number {
    return this.sum('text');
  }
  get gpu_graphics_memory(): number {
    return this.sum('vector');
  }

  private sum(kind: LiveTexture['kind']): number {
    return this.textures(kind).reduce((sum, one) => sum + sizeOf(one), 0);
  }

  private textures(kind: LiveTexture['kind']): LiveTexture[] {
    return liveTextures(this.stage?.renderer).filter(one => one.kind === kind);
  }

  /** The pictures that lie there, by their ids. */
  get bitmap_dict(): Record<number, ImageRecord> {
    return Object.fromEntries(this.textures('image').map(one => {
      const { id, address: src, width, height } = one;
      return [id, { id, src, name: src.split('?')[0].split('/').at(-1)!, width, height, size: sizeOf(one) }];
    }));
  }

  /** In bytes; 0 for none. */
  setMaxMemory(limit: unknown): void {
    this.limit = Number(limit) || 0;
  }

  /** Whether pictures take more than they should. */
  gcTexture(): boolean {
    return this.limit > 0 && this.gpu_image_memory > this.limit;
  }
}
