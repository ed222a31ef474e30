import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { convertToChineseUnits } from '../../../../core/utils/numbers.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { ADVENTURE_BOX_EVT, ADVENTURE_RESULT_EVT } from '../AdvConst.ts';
import type { AdvResultItemVo } from '../records.ts';

/** A box that takes a key. */
export class AdvBoxUi extends Popup {
  declare itemList: List;
  declare item: Group;
  declare openBtn: Button;
  private readonly key: ItemSlot;

  constructor() {
    super('AdvBoxUiSk', g.AdvCtrl, 'panel');
    this.key = new ItemSlot(this.item);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.openBtn, () => g.AdvCtrl.boxOpen());
    this.aDEvtLit(ADVENTURE_BOX_EVT, event => {
      const { item_list, need_base, has_num } = event.getData();
      this.itemList.dataProvider = new ArrayCollection(item_list);
      this.key.updateData(need_base);
      this.key.setLevStr(StringUtil.format('[0]/1', has_num), 80);
    }, this);
  }

  override onDestroy(): void {
    this.key.destroy();
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}

/** In ms. */
const shownFor = 5000;

/** What the player takes along: it goes by itself. */
export class AdvRsltUi extends Popup {
  declare list: List;
  private timer = 0;

  constructor() {
    super('AdvRsltUiSk', g.AdvCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = AdvRsltRndr;
    this.aDEvtLit(ADVENTURE_RESULT_EVT, event => this.list.dataProvider = new ArrayCollection(event.getData()), this);
    this.timer = g.Schedule.onceCall(shownFor, () => g.AdvCtrl.closeResultUi(), this);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.timer);
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}

export class AdvRsltRndr extends VRdBase<AdvResultItemVo | undefined> {
  declare iconImg: CustomImage;
  declare nameLabel: Label;
  declare numLabel: Label;

  constructor() {
    super();
    this.skinName = 'AdvRsltRndrSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(this.data.baseId);
    if (row) this.iconImg.loadRemoteIcon(`item/${row.icon}.png`);
    Object.assign(this.nameLabel, { text: row?.name ?? '', style: getItemLbStyle(row?.color ?? 0) });
    this.numLabel.text = convertToChineseUnits(this.data.num);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.iconImg.destroy();
  }
}
