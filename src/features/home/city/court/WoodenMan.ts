import type { Group } from '../../../../engine/display/Group.ts';
import { Image } from '../../../../engine/display/Image.ts';
import { Ease } from '../../../../engine/ease.ts';
import { BitmapLabel } from '../../../../engine/text/BitmapLabel.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import type { AnimationNode } from '../../../../res/AnimationNode.ts';

const sparkEffect = 1000601;
/** Its numbers and sparks stand before everybody in the court. */
const foremost = 2000;

/** So many numbers have room between it and the houses. */
const mostNumbers = 3;

/** What heroes train on in the court. */
export class WoodenMan extends Image {
  /** The numbers over it, from below. */
  private readonly numbers: BitmapLabel[] = [];
  /** Where the last one stands. */
  private place = 0;
  /** Somebody is on his way to it, or strikes it. */
  isTaken = false;
  private spark?: AnimationNode;

  constructor() {
    super('wooden_man');
    this.addEventListener('removedFromStage', () => removeTweens(this));
  }

  /** Lets the spark of the first blow come while the hero runs. */
  prepareSpark(): void {
    this.spark ??= g.GlobalCtrl.getAnimation(sparkEffect, EResHttpItemType.uiEft);
  }

  /** A blow has struck: it sparks and shakes, and a number rises over it. */
  strike(): void {
    removeTweens(this);
    if (this.spark?.isLoadFinish()) {
      (this.parent as Group).addChild(Object.assign(this.spark, { x: this.x - 22, y: this.y - 104, zIndex: foremost, touchEnabled: false }));
      this.spark.playAni();
    }
    tween(this).set({ rotation: 9 }).to({ rotation: -5 }, 110, Ease.sineInOut).to({ rotation: 2 }, 110, Ease.sineInOut).to({ rotation: 0 }, 110);
    const number = new BitmapLabel(`-${Math.round(8000 + Math.random() * 9000)}`, 'fightNum_hurt_fnt');
    this.place = this.numbers.some(one => one.parent) ? (this.place + 1) % mostNumbers : 0;
    this.numbers[this.place]?.destroy();
    this.numbers[this.place] = number;
    const y = this.y - 165 - 54 * this.place;
    Object.assign(number, { anchorOffsetX: number.width / 2, anchorOffsetY: number.height, x: this.x, y, zIndex: foremost, touchEnabled: false });
    (this.parent as Group).addChild(number);
    tween(number).set({ scaleX: .5, scaleY: .5 }).to({ scaleX: 1, scaleY: 1 }, 160, Ease.backOut).wait(350)
      .to({ y: y - 12, alpha: 0 }, 300, Ease.quadIn).call(() => number.destroy());
  }
}
