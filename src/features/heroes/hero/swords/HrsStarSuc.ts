import type { Group } from '../../../../engine/display/Group.ts';
import { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { EffID } from '../../../../core/global/ComCt.ts';
import { SWORD_STAR_GAINED_EVT } from '../../../../core/lists/HeroConst.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { HrsStarVo } from './records.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import type { EffTitleView } from '../../../../ui/parts/EffTitleView.ts';

/** In ms: how long the title takes to open. */
const opening = 200;

/** A flying sword has gained a star. */
export class HrsStarSuc extends Popup {
  declare titleView: EffTitleView;
  /** The sword before, and now. */
  declare lastCell: Group;
  declare crtCell: Group;
  declare lastStars: Group;
  declare crtStars: Group;
  /** What stars add: to attack and life before and now, and to the rest; and by how much that has risen. */
  declare addLabel1: Label;
  declare addLabel2: Label;
  declare addLabel3: Label;
  declare addLabel4: Label;
  declare gainLabel1: Label;
  declare gainLabel2: Label;
  declare skillLabel: Label;
  declare sureBtn: Group;
  private readonly cells: ItemSlot[];

  constructor() {
    super('HrsStarSucSk', g.HeroCtrl);
    this.cells = [this.lastCell, this.crtCell].map(cell => new ItemSlot(cell, true));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.sureBtn, this.onHide);
    this.aDEvtLit(SWORD_STAR_GAINED_EVT, event => this.show(...event.getDataArray() as [HrsStarVo, ItemRow, string[]]), this);
    this.titleView.scaleY = 0;
    tween(this.titleView).to({ scaleY: 1 }, opening).call(() => this.titleView.playEff(EffID.EFF_1000031, EffID.EFF_1000032, false));
  }

  private show({ star, nextStar, addStr1, addStr2, addStr3, addStr4, skillDesc }: HrsStarVo, row: ItemRow, gains: string[]) {
    for (const cell of this.cells) cell.updateData([], row);
    drawStars(this.lastStars, star);
    drawStars(this.crtStars, nextStar);
    this.addLabel1.text = `飞剑攻击生命加成：${addStr1}`;
    this.addLabel2.text = addStr2;
    this.addLabel3.text = `飞剑抗暴闪避加成：${addStr3}`;
    this.addLabel4.text = addStr4;
    [this.gainLabel1.text, this.gainLabel2.text] = gains;
    setHtml(this.skillLabel, skillDesc);
  }

  override onDestroy(): void {
    removeTweens(this.titleView);
    this.titleView.destroy();
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }
}

/** A silver one stands for none. */
function drawStars(place: Group, count: number) {
  place.removeChildren();
  for (let index = 0; index < Math.max(1, count); index++) place.addChild(new Image(count ? 'sys_icon_star1' : 'sys_icon_star0'));
}
