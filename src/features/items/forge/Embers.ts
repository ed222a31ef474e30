import { Group } from '../../../engine/display/Group.ts';
import { Image } from '../../../engine/display/Image.ts';
import { startMotion, stopTick } from '../../../engine/ticker.ts';

const count = 20;

/** Sparks that rise from a fire at the lower edge, sway, and go out. */
export class Embers extends Group {
  private readonly sparks = Array.from({ length: count }, () => ({
    image: this.addChild(new Image('comb_spark')), start: Math.random(), span: 2600 + Math.random() * 3200,
    side: Math.random() * 2 - 1, size: .45 + Math.random() * .9,
  }));

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.addEventListener('addedToStage', () => startMotion(this.rise, this));
    this.addEventListener('removedFromStage', () => stopTick(this.rise, this));
  }

  private rise(now: number) {
    for (const { image, start, span, side, size } of this.sparks) {
      const way = (now / span + start) % 1;
      image.x = this.width * (.5 + side * (.2 + .3 * way)) + 12 * Math.sin(way * 11 + start * 6);
      image.y = this.height * (1 - way ** .8);
      image.scaleX = image.scaleY = size * (1.2 - way);
      image.alpha = Math.min(1, way * 8) * (1 - way) ** .7;
    }
  }
}
