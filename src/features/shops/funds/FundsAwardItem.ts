import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { EFundIds, type FundDay } from './FundsConst.ts';

/** The grounds of each fund's days: to come, and taken. */
const grounds: Record<number, [open: string, taken: string]> = {
  [EFundIds.fundId1]: ['jj_com_bg_6', 'jj_com_bg_7'], [EFundIds.fundId2]: ['jj_com_bg_8', 'jj_com_bg_9'],
};

/** A day of a fund. */
export class FundsAwardItem extends VRdBase<FundDay | undefined> {
  declare bgImg: Image;
  declare dayLab: Label;
  declare goodsItem: Group;
  declare redImg: DisplayObject;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'FundsAwardItemSkin';
    this.slot = this.hold(new ItemSlot(this.goodsItem));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, fundId, day, vo, propVo, showRed } = this.data;
    const isTaken = g.FundsCtrl.getRewardHis(fundId, id);
    this.bgImg.source = grounds[fundId][Number(isTaken)];
    this.dayLab.text = `第${day}天`;
    this.slot.updateData(vo, propVo);
    this.slot.setGetStatus(isTaken);
    this.redImg.visible = showRed;
  }
}
