import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { BitmapLabel } from '../../../engine/text/BitmapLabel.ts';
import type { BuffRow } from '../../battles/fight/FightModel.ts';

/** Buffs of one kind over a hero's head. */
export interface FightBuffIconVo {
  buffId: number;
  /** The row of the buff that came first. */
  cofVo: BuffRow;
  count: number;
}

const mostShown = 99;
/** What tables write where a buff has no icon. */
export const noIcon = "'";

/** An icon over a hero's head, with a number where he has several such buffs. */
export class FightBuffIcon extends VRdBase<FightBuffIconVo> {
  declare buffImg: Image;
  declare countLab: BitmapLabel;

  constructor() {
    super();
    this.skinName = 'FightBuffIconSkin';
  }

  protected override dataChanged(): void {
    const { cofVo, count } = this.data;
    if (cofVo.icon && cofVo.icon !== noIcon) this.buffImg.source = cofVo.icon;
    this.countLab.text = count > 1 ? `${Math.min(count, mostShown)}` : '';
  }
}
