import { g } from '../../../core/g.ts';
import { lookOf, lookType } from '../../../core/lists/SettingConst.ts';
import { BonesAni } from '../../../res/BonesAni.ts';

/** A player's figure, which stands in its place. */
export class Statue extends BonesAni {
  private figure = 0;
  private pose = 0;

  /**
   * Shows the figure that a player has chosen; without one, or without its model, the place stays empty. In a pose, a frame of its
   * salute, it stands still.
   */
  show(looks: readonly { key: number; val: number }[] = [], pose = 0): void {
    const figure = lookOf(looks, lookType.figure) ?? 0;
    if (figure === this.figure && pose === this.pose) return;
    Object.assign(this, { figure, pose });
    this.resetBones();
    const files = figure ? g.GlobalCtrl.getSkinModelRes(figure, true) : undefined;
    if (!files) return;
    this.bonesLoadedCb = () => pose && this.freezeFrame('free', pose);
    this.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, files.bonesName);
    if (!pose) this.playAni('stand');
  }
}
