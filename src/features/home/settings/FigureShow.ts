import { Group } from '../../../engine/display/Group.ts';
import { g } from '../../../core/g.ts';
import { HeroModelScale } from '../../../core/lists/HeroConst.ts';
import { BonesAni } from '../../../res/BonesAni.ts';

/** A figure that a player can go about in, as he stands before the moon gate. */
export class FigureShow extends Group {
  private readonly bones = Object.assign(new BonesAni(), { scaleX: HeroModelScale.ui_scale_big, scaleY: HeroModelScale.ui_scale_big });

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.addChild(this.bones);
  }

  /** By the figure's id; one without a model leaves the place empty. */
  show(id: number): void {
    const files = id ? g.GlobalCtrl.getSkinModelRes(id, true) : undefined;
    this.bones.visible = !!files;
    if (!files) return;
    this.bones.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, files.bonesName);
    this.bones.playAni('stand');
  }

  override destroy(): void {
    super.destroy();
    this.bones.destroy();
  }
}
