/*
 * Draws a gauge by masking a picture with a sector. The skin brings the picture, and each new
 * `progress` clears the sector and fills it again, so only that wedge shows.
 */
import type { Image } from '../../engine/display/Image.ts';
import { Shape } from '../../engine/display/Shape.ts';
import { Component } from '../../engine/ui/Component.ts';

/** A round gauge: as much of its picture shows as has been reached, clockwise from the top. */
export class PosRewardtBarSkin extends Component {
  declare bg: Image;
  private readonly sector = new Shape();
  /**
   * A new maximum draws nothing by itself: set it before `progress`. While it is 0 the gauge stays
   * empty.
   */
  max = 0;
  private reached = 0;

  constructor() {
    super();
    Object.assign(this, { touchEnabled: false, touchChildren: false, skinName: 'GaugeSkin' });
    this.addChild(this.sector);
  }

  protected override childrenCreated(): void {
    this.bg.mask = this.sector;
    this.draw();
  }

  get progress(): number {
    return this.reached;
  }
  set progress(value: number) {
    this.reached = value;
    this.draw();
  }

  private draw() {
    const { graphics } = this.sector;
    // 3 of 4 gives 0.75, an arc of 270 degrees; 6 of 4 stops at 1.
    const share = this.max > 0 ? Math.min(1, this.reached / this.max) : 0;
    graphics.clear();
    if (!share) return;
    const { x, y, width, height } = this.bg;
    const [middleX, middleY, top] = [x + width / 2, y + height / 2, -Math.PI / 2];
    graphics.moveTo(middleX, middleY).arc(middleX, middleY, width / 2 + 5, top, top + 2 * Math.PI * share).fill(0xffff00);
  }
}
