import { Graphics } from 'pixi.js';
import { DisplayObject, pixi } from './DisplayObject.ts';

/**
 * Drawn shapes: `graphics` takes rectangles, circles, paths, lines and gradients.
 * It is touched where it is drawn, also where it is filled at alpha 0 and thus unseen.
 * Layouts pass it over unless told otherwise: a mask or a surface for fingers must not push its neighbours aside.
 */
export class Shape extends DisplayObject {
  readonly graphics = new Graphics();

  constructor() {
    super();
    pixi(this).addChild(this.graphics);
    this.includeInLayout = false;
    this.hitArea = { contains: (x, y) => this.graphics.containsPoint({ x, y } as never) };
  }

  override get measuredWidth(): number {
    return this.contentBounds.x + this.contentBounds.width;
  }
  override get measuredHeight(): number {
    return this.contentBounds.y + this.contentBounds.height;
  }

  /** Takes the drawing away; new strokes may follow. */
  override destroy(): void {
    this.removeFromParent();
    this.graphics.clear();
  }
}
