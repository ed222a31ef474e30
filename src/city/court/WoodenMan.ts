import type { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/display/Image.ts';
import { Ease } from '../../engine/ease.ts';
import { BitmapLabel } from '../../engine/text/BitmapLabel.ts';
import { removeTweens, tween } from '../../engine/tween.ts';

/** So many numbers have room between it and the houses. */
const mostNumbers = 3;

/** What heroes train on in the court. */
export class WoodenMan extends Image {
  /** The numbers over it, from below. */
  private readonly numbers: BitmapLabel[] = [];
  /** Where the last one stands. */
  private place = 0;

  constructor() {
    super('wooden_man');
    this.addEventListener('removedFromStage', () => removeTweens(this));
  }

  /** A blow has struck: it shakes, and a number rises over it. */
  strike(): void {
    removeTweens(this);
    tween(this).set({ rotation: 9 }).to({ rotation: -5 }, 110, Ease.sineInOut).to({ rotation: 2 }, 110, Ease.sineInOut).to({ rotation: 0 }, 110);
    const number = new BitmapLabel(`-${Math.round(8000 + Math.random() * 9000)}`, 'fightNum_hurt_fnt');
    this.place = this.numbers.some(one => one.parent) ? (this.place + 1) % mostNumbers : 0;
    this.numbers[this.place]?.destroy();
    this.numbers[this.place] = number;
    const y = this.y - 215 - 54 * this.place;
    Object.assign(number, { anchorOffsetX: number.width / 2, anchorOffsetY: number.height, x: this.x, y, touchEnabled: false });
    (this.parent as Group).addChild(number);
    tween(number).set({ scaleX: .5, scaleY: .5 }).to({ scaleX: 1, scaleY: 1 }, 160, Ease.backOut).wait(350)
      .to({ y: y - 12, alpha: 0 }, 300, Ease.quadIn).call(() => number.destroy());
  }
}
