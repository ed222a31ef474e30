import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import { Component } from '../../engine/ui/Component.ts';
import { BonesAni } from '../../res/BonesAni.ts';
import { WrapMode } from '../../core/lists/WrapMode.ts';
import { disposeDataGroup } from '../../core/utils/display.ts';
import { loopEffect, playAction } from './loopEffect.ts';

/** A title that an effect plays, over a ground of its own. */
export class EffTitleView extends Component {
  declare bgImg: Image;
  declare effGroup: Group;

  constructor() {
    super();
    this.skinName = 'EffTitleViewSkin';
  }

  /** A frame animation goes round; a skeleton plays once, and then goes round with another action, if there is one. */
  playEff(effectId: number, loopEffectId = 0, hasGround = true): void {
    this.bgImg.visible = hasGround;
    const player = loopEffect(this.effGroup, effectId);
    if (!(player instanceof BonesAni)) return;
    playAction(player, effectId, WrapMode.ONCE);
    player.bonesCompleteCb = () => {
      player.bonesCompleteCb = undefined;
      if (loopEffectId) playAction(player, loopEffectId, WrapMode.LOOP);
    };
  }

  override destroy(): void {
    disposeDataGroup(this.effGroup);
  }
}
