import { Image } from '../../../engine/display/Image.ts';
import { startMotion, stopTick } from '../../../engine/ticker.ts';

/** How many ms a whole turn takes. */
const span = 24_000;

/** What turns about its anchor against the clock. */
export class Rewinding extends Image {
  constructor() {
    super();
    this.touchEnabled = false;
    this.addEventListener('addedToStage', () => startMotion(this.turn, this));
    this.addEventListener('removedFromStage', () => stopTick(this.turn, this));
  }

  private turn(now: number) {
    this.rotation = -now / span * 360 % 360;
  }
}
