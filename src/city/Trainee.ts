import { Group } from '../engine/display/Group.ts';
import { Image } from '../engine/display/Image.ts';
import type { FrameNotice } from '../engine/skeleton/Skeleton.ts';
import { removeTweens, tween } from '../engine/tween.ts';
import { g } from '../core/g.ts';
import { BonesAni } from '../res/BonesAni.ts';
import { fadeIn } from '../ui/parts/fade.ts';

/** The sound of a blow. */
const blowSound = 'skill/1001_2';

/** A hero who trains in the court: he strikes now and then, and whenever he is tapped. Raises "blow" with the blow's number. */
export class Trainee extends Group {
  private readonly figure = this.addChild(new BonesAni());

  constructor() {
    super();
    const shadow = new Image(g.ResMgr.getResAbsolutePath('assets/unpack/ui/bonesshadow.png'));
    this.addChildAt(Object.assign(shadow, { x: -65, y: -18, touchEnabled: false }), 0);
    this.figure.bonesFrameCb = ({ name, numbers }: FrameNotice) => {
      if (name === 'atk') this.dispatchEventWith('blow', true, numbers[0]);
    };
    this.figure.bonesCompleteCb = () => this.rest();
    // His body as a whole, also between arm and weapon.
    this.hitArea = { contains: (x, y) => Math.abs(x) < 70 && y > -190 && y < 0 };
    this.addEventListener('tap', () => this.strike(true));
    this.addEventListener('removedFromStage', () => removeTweens(this));
  }

  /** Who he is: the base id of a hero. */
  set hero(baseId: number) {
    g.SoundMgr.loadSound(blowSound);
    this.visible = false;
    g.GlobalCtrl.getHBonesAni(this.figure, baseId, undefined, undefined, undefined, () => {
      this.visible = true;
      fadeIn(this, 300);
      this.rest();
    });
  }

  private rest() {
    this.figure.playAni('stand');
    removeTweens(this);
    tween(this).wait(3000 + Math.random() * 12000).call(() => this.strike(false));
  }

  private strike(isHeard: boolean) {
    this.figure.playAni(Math.random() < .7 ? 'attack1' : 'attack2');
    if (isHeard) g.SoundMgr.playSound(blowSound);
  }
}
