import type { Group } from '../../../engine/display/Group.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { g } from '../../../core/g.ts';
import type { AnimationNode } from '../../../res/AnimationNode.ts';
import { BonesAni } from '../../../res/BonesAni.ts';

/** How often he looks whether his effects have come, and after how many looks he begins without them. */
const [pause, patience] = [100, 30];

/** A hero who shows himself on a screen: he comes, speaks, shows off once, and goes on standing there. */
export class IdleShow {
  private readonly figure = new BonesAni();
  private effects: AnimationNode[] = [];

  /** Called as soon as he can be seen. */
  arrived?: () => void;

  /** With `isLarge` he is drawn for a place of his own: twice as high, and finer. */
  constructor(private readonly place: Group, private readonly isLarge = false) {
    this.figure.bonesCompleteCb = () => this.figure.playAni('stand');
  }

  /** Another hero, or the same one in other clothes, takes his place. */
  show(baseId: number, skin = 0, wakeLev = 0, scale = 1): void {
    this.drop();
    g.GlobalCtrl.getHBonesAni(this.figure, baseId, undefined, skin, wakeLev, () => this.begin(baseId), scale, this.isLarge);
    if (!this.figure.parent) this.place.addChild(this.figure);
  }

  private begin(baseId: number) {
    this.arrived?.();
    g.SoundMgr.playHeroFreeSound(g.GlobalCtrl.getHeroModelId(baseId), this);
    if (this.figure.isAniExist('free')) this.wait(g.GlobalCtrl.getHeroFreeEftIds(baseId)?.map(Number) ?? []);
  }

  /** He waits for the effects of his kind; what isn't there is on its way from now on. */
  private wait(effectIds: number[], looks = 0) {
    const missing = effectIds.filter(id => !g.GlobalCtrl.isEffectExist(id, !looks));
    if (missing.length && looks < patience) tween(this).wait(pause).call(this.wait, this, effectIds, looks + 1);
    else this.showOff(effectIds);
  }

  private showOff(effectIds: number[]) {
    this.figure.playAni('free', 1);
    this.effects = effectIds.flatMap(id => g.GlobalCtrl.getHeroFreeEffect(id) ?? []);
    for (const effect of this.effects) effect.setParentEx(this.figure);
  }

  private drop() {
    removeTweens(this);
    for (const effect of this.effects) effect.destroy();
    this.effects = [];
  }

  destroy(): void {
    this.drop();
    g.SoundMgr.removeFreeSoundUse(this);
    this.figure.destroy();
    this.figure.removeFromParent();
  }
}
