import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { List } from '../../engine/ui/List.ts';
import { classes } from '../registry.ts';
import type { ItemSlot } from '../../ui/item/ItemSlot.ts';
import { g } from '../g.ts';
import type { PreviewRow } from '../global/GlobalCtrl.ts';
import { BOX_PREVIEW_EVT } from '../lists/GlobalConst.ts';
import type { Notice } from '../mvc/event.ts';
import { disposeDataGroup } from '../utils/display.ts';
import { Popup } from './Popup.ts';
import { VRdBase } from './VRdBase.ts';

/** What is in a box, before it is opened. */
export class CbAPreUi extends Popup {
  declare contentGroup: Group;
  declare awardList: List;
  declare okBtn: DisplayObject;
  private readonly rewards = new ArrayCollection<PreviewRow>();

  constructor() {
    super('TaskPrvSk', g.GlobalCtrl, 'contentGroup');
    this.setMaskClickFunc(this.close);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.awardList.itemRenderer = CbAPreRndr;
    this.awardList.dataProvider = this.rewards;
    this.aDEvtLit(BOX_PREVIEW_EVT, this.show, this);
    for (const button of [this.closeBtn, this.okBtn]) this.button(button, this.close);
  }

  private show(event: Notice<typeof BOX_PREVIEW_EVT>) {
    this.rewards.source = event.getData();
  }

  private close() {
    g.GlobalCtrl.closeBoxPreviewAward();
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.awardList);
  }
}

/** One of its items. */
export class CbAPreRndr extends VRdBase<PreviewRow> {
  private slot!: ItemSlot;

  constructor() {
    super();
    this.skinName = 'GoodItemSkin';
  }

  protected override childrenCreated(): void {
    this.slot = this.hold(new classes.ItemSlot(this));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.slot.updateData([], this.data.data);
    this.slot.setNum(this.data.count);
  }
}
