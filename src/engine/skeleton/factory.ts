import type { Texture } from 'pixi.js';
import { sendAhead } from '../display/upload.ts';
import type { SheetFile } from '../formats.ts';
import { warn } from '../warn.ts';
import { decodeSkeleton } from './file.ts';
import { type Model, prepare } from './model.ts';
import { Skeleton } from './Skeleton.ts';

/** Builds the figures of a skeleton file, with the pictures of its sheet. They outlive it; the picture belongs to whoever loaded it. */
export class SkeletonFactory {
  /** By armature. */
  private readonly models: Map<string, Model>;

  /** Throws if the file is damaged, or the sheet lacks a picture. */
  constructor(bytes: ArrayBuffer | Uint8Array, sheet: SheetFile, picture: Texture) {
    const { armatures } = decodeSkeleton(bytes);
    this.models = new Map(Object.entries(armatures).map(([name, one]) => [name, prepare(one, sheet, picture)]));
    // Figures are shown in all sizes: without this, small ones would flicker when they move.
    picture.source.autoGenerateMipmaps = true;
    sendAhead(picture);
  }

  /** None if there is no such armature. */
  build(armature: string): Skeleton | undefined {
    const model = this.models.get(armature);
    if (!model) warn(`A skeleton file has no armature "${armature}": it has ${[...this.models.keys()].join(', ')}`);
    return model && new Skeleton(model);
  }
}
