import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { HangupInfoItemVo } from '../records.ts';
import { rateOf } from '../yield.ts';

/** What a minute of idling earns, thing by thing. */
export class HgRevenueInfoUi extends Popup {
  declare hangInfoList: List;

  constructor() {
    super('HgRevenueInfoUiSkin', g.HangupCtrl, 'panelSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hangInfoList.dataProvider = new ArrayCollection(g.HangupCtrl.getHanupInfoList());
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.hangInfoList);
  }
}

/** One of them; its button leads to what adds to it. */
export class HgRevenueInfoItem extends VRdBase<HangupInfoItemVo | undefined> {
  declare goodItem: Group;
  declare nameLb: Label;
  declare valLb: Label;
  declare upBtn: Button;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'HgRevenueInfoItemSkin';
    this.slot = this.hold(new ItemSlot(this.goodItem));
    this.button(this.upBtn, () => g.HangupCtrl.openHgRevenueJiaChengInfoUi(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(this.data.icon);
    this.slot.updateData([], row);
    this.nameLb.text = row?.name ?? '';
    this.valLb.text = `总效率：${rateOf(this.data)}/m`;
  }
}
