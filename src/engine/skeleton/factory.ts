/** Builds skeletons from the data and the sheets that were added under a name. */
import type { Texture } from 'pixi.js';
import type { SheetFile } from '../formats.ts';
import { warn } from '../warn.ts';
import { decodeSkeleton, type SkeletonFile } from './file.ts';
import { type Model, prepare } from './model.ts';
import { Skeleton } from './Skeleton.ts';

interface Entry {
  data?: SkeletonFile;
  sheet?: SheetFile;
  picture?: Texture;
  /** By armature, made ready when first built. */
  models: Map<string, Model>;
}

/** A damaged file is as good as none: whoever waits for the figure must go on. */
function unlessDamaged<T>(name: string, read: () => T): T | undefined {
  try {
    return read();
  } catch (error) {
    warn(`the skeleton ${name} can't be read (${(error as Error).message})`);
    return undefined;
  }
}

export class SkeletonFactory {
  private readonly entries = new Map<string, Entry>();

  addData(name: string, bytes: ArrayBuffer | Uint8Array): void {
    this.change(name, { data: unlessDamaged(name, () => decodeSkeleton(bytes)) });
  }

  addAtlas(name: string, sheet: SheetFile, picture: Texture): void {
    // Figures are shown in all sizes: without this, small ones would flicker when they move.
    picture.source.autoGenerateMipmaps = true;
    this.change(name, { sheet, picture });
  }

  private change(name: string, more: Partial<Entry>) {
    this.entries.set(name, { ...this.entries.get(name), ...more, models: new Map() });
  }

  /**
   * Builds an armature; none if it isn't there, or its files are damaged. Without a data name, the first that has such an
   * armature serves.
   */
  build(armature: string, name?: string): Skeleton | undefined {
    const entry = name === undefined ? [...this.entries.values()].find(one => one.data?.armatures[armature])
      : this.entries.get(name);
    const model = entry && (entry.models.get(armature) ?? this.prepare(entry, armature));
    return model && new Skeleton(model);
  }

  private prepare({ data, sheet, picture, models }: Entry, name: string): Model | undefined {
    const armature = data?.armatures[name];
    if (!armature || !sheet || !picture) return undefined;
    const model = unlessDamaged(name, () => prepare(armature, sheet, picture));
    if (model) models.set(name, model);
    return model;
  }

  /** Forgets data and sheet. Displays built from them live on; the picture belongs to whoever loaded it. */
  remove(name: string): void {
    this.entries.delete(name);
  }
}
