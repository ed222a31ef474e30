import { Group } from '../../../engine/display/Group.ts';
import { BonesAni } from '../../../res/BonesAni.ts';

/** The beast itself: it snaps at what flies to it, and leaps for joy. */
export class LuckyBeast extends Group {
  private readonly figure = this.addChild(new BonesAni());

  constructor() {
    super();
    this.figure.loadBonesByUrl('ui/luckyBeast');
    this.figure.playAni('stand');
    this.figure.bonesCompleteCb = () => this.figure.playAni('stand');
    this.hitArea = { contains: (x, y) => Math.abs(x) < 76 && y > -170 && y < 0 };
  }

  /** It swallows one after the other. */
  eat(): void {
    if (this.figure.curAniName === 'stand') this.figure.playAni('eat');
  }

  leap(): void {
    this.figure.playAni('leap');
  }
}
