import type { Group } from '../../../../engine/display/Group.ts';
import { g } from '../../../../core/g.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';
import { FigureEffects } from '../../../../ui/parts/FigureEffects.ts';

/** A hero who shows himself on a screen: he comes, speaks, shows off once, and goes on standing there. */
export class IdleShow {
  private readonly figure = new BonesAni();
  private readonly effects = new FigureEffects();

  /** Called as soon as he can be seen. */
  arrived?: () => void;

  /** With `isLarge` he is drawn for a place of his own: twice as high, and finer. */
  constructor(private readonly place: Group, private readonly isLarge = false) {
    this.figure.bonesCompleteCb = () => this.figure.playAni('stand');
  }

  /** Another hero, or the same one in other clothes, takes his place. */
  show(baseId: number, skin = 0, wakeLev = 0, scale = 1): void {
    this.effects.clear();
    g.GlobalCtrl.getHBonesAni(this.figure, baseId, undefined, skin, wakeLev, () => this.begin(baseId), scale, this.isLarge);
    if (!this.figure.parent) this.place.addChild(this.figure);
  }

  private begin(baseId: number) {
    this.arrived?.();
    g.SoundMgr.playHeroFreeSound(g.GlobalCtrl.getHeroModelId(baseId), this);
    if (this.figure.isAniExist('free')) this.effects.load(g.GlobalCtrl.getHeroFreeEftIds(baseId), () => this.showOff());
  }

  private showOff() {
    this.figure.playAni('free', 1);
    this.effects.play(this.figure);
  }

  destroy(): void {
    this.effects.clear();
    g.SoundMgr.removeFreeSoundUse(this);
    this.figure.destroy();
    this.figure.removeFromParent();
  }
}
