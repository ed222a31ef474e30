import type { Group } from '../engine/display/Group.ts';
import { Image } from '../engine/display/Image.ts';
import { Ease } from '../engine/ease.ts';
import { BitmapLabel } from '../engine/text/BitmapLabel.ts';
import { removeTweens, tween } from '../engine/tween.ts';

/** What heroes train on in the court. */
export class WoodenMan extends Image {
  constructor() {
    super('wooden_man');
    this.addEventListener('removedFromStage', () => removeTweens(this));
  }

  /** A blow has struck: it shakes, and a number rises over it, those of a series side by side. */
  strike(blow: number): void {
    removeTweens(this);
    tween(this).set({ rotation: 9 }).to({ rotation: -5 }, 110, Ease.sineInOut).to({ rotation: 2 }, 110, Ease.sineInOut).to({ rotation: 0 }, 110);
    const number = new BitmapLabel(`-${Math.round(8000 + Math.random() * 9000)}`, 'fightNum_hurt_fnt');
    const y = this.y - 230 - 40 * blow;
    Object.assign(number, { anchorOffsetX: number.width / 2, anchorOffsetY: number.height, x: this.x + 16 * blow, y, touchEnabled: false });
    (this.parent as Group).addChild(number);
    tween(number).set({ scaleX: .5, scaleY: .5 }).to({ scaleX: 1, scaleY: 1 }, 160, Ease.backOut).wait(250)
      .to({ y: y - 60, alpha: 0 }, 350, Ease.quadIn).call(() => number.destroy());
  }
}
