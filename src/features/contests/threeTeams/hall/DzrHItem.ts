import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { Statue } from '../../rankings/Statue.ts';
import { figureKind, type FigureVo } from '../DzrConst.ts';
import { nameOf } from '../names.ts';

/** So much higher hang the signs of the first. */
const raise = 14;

/** Who stands in the hall: a rival, or one of the best three. */
export class DzrHItem extends VRdBase<FigureVo | undefined> {
  /** Of the best three: their rank, their title, and how often they were worshipped. */
  declare cp1: Image;
  declare cp2: CustomImage;
  declare cp4: Group;
  declare cp5: Label;
  declare cp3: Label;
  /** Of rivals: their points, their power, and the challenge. */
  declare cp6: Label;
  declare cp7: DisplayObject;
  declare cp8: Label;
  declare cp9: Button;
  /** The figure. */
  declare cp11: Group;
  private readonly statue = this.hold(new Statue());

  constructor() {
    super();
    this.skinName = 'DzrHItSk';
    this.cp11.addChild(this.statue);
    // The body as a whole: the parts of a figure take no touches.
    this.cp11.hitArea = { contains: (x, y) => Math.abs(x) < 110 && y > -330 && y < 0 };
    this.button(this.cp4, () => this.data?.type === figureKind.champion && g.DzrCtrl.sd31812(this.data.index, this.data.rank, this.data.id));
    for (const part of [this.cp9, this.cp11]) this.button(part, () => this.data && g.DzrCtrl.sd31819(this.data.index, this.data.id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const isRival = this.data.type === figureKind.rival;
    for (const part of [this.cp1, this.cp2, this.cp4]) part.visible = !isRival;
    for (const part of [this.cp6, this.cp7, this.cp9]) part.visible = isRival;
    this.cp3.text = nameOf(this.data);
    this.statue.show(this.data.looks);
    if (this.data.type === figureKind.rival) {
      this.cp6.text = `积分：${this.data.score}`;
      this.cp8.text = `${this.data.fc}`;
      return;
    }
    const { rank, ch, isMb, num } = this.data;
    this.cp1.source = `kf_icon_0${rank}bg`;
    this.cp2.y = rank === 1 ? 0 : raise;
    if (ch) this.cp2.loadRemoteIcon(`designation/${ch}.png`);
    this.cp5.text = `${num}`;
    this.cp4.touchEnabled = this.cp4.touchChildren = !isMb;
    setComponentGray(this.cp4, !isMb);
  }
}
