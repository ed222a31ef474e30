import { Graphics } from 'pixi.js';
import { DisplayObject, pixi } from './DisplayObject.ts';

/** Drawn shapes: `graphics` takes the strokes and fills. A shape filled at alpha 0 is unseen, but takes touches. */
export class Shape extends DisplayObject {
  readonly graphics = new Graphics();

  constructor() {
    super();
    pixi(this).addChild(this.graphics);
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
