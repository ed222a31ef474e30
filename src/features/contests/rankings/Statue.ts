import { g } from '../../../core/g.ts';
import { lookOf, lookType } from '../../../core/lists/SettingConst.ts';
import { BonesAni } from '../../../res/BonesAni.ts';

/** A player's figure, which stands in its place. */
export class Statue extends BonesAni {
  private figure = 0;

  /** Shows the figure that a player has chosen; without one, or without its model, the place stays empty. */
  show(looks: readonly { key: number; val: number }[] = []): void {
    const figure = lookOf(looks, lookType.figure) ?? 0;
    if (figure === this.figure) return;
    this.figure = figure;
    this.resetBones();
    const files = figure ? g.GlobalCtrl.getSkinModelRes(figure, true) : undefined;
    if (!files) return;
    this.loadBones(files.bonesDataUrl, files.texDataUrl, files.texUrl, files.bonesName);
    this.playAni('stand');
  }
}
