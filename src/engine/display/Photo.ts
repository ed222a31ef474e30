import { RenderTexture } from 'pixi.js';
import type { Stage } from '../Stage.ts';
import { type DisplayObject, pixi } from './DisplayObject.ts';
import type { Group } from './Group.ts';
import { Image } from './Image.ts';

/** The stage as it looked when this was made. */
export class Photo extends Image {
  constructor(private readonly taken: Stage) {
    const { width, height, renderer } = taken;
    const target = RenderTexture.create({ width, height, resolution: renderer?.resolution });
    renderer?.render({ container: pixi(taken) as any, target, clearColor: renderer.background.colorRgba });
    super(target);
    this.touchEnabled = false;
  }

  /** Covers the whole stage, but for a part of some layer and what lies above that. */
  hangBelow(part: DisplayObject): void {
    const layer = part.parent as Group;
    const start = layer.globalToLocal(0, 0);
    const end = layer.globalToLocal(this.taken.width, this.taken.height);
    layer.addChildAt(Object.assign(this, { ...start, width: end.x - start.x, height: end.y - start.y }), layer.getChildIndex(part));
  }

  override destroy(): void {
    const { texture } = this;
    super.destroy();
    texture.destroy(true);
  }
}
