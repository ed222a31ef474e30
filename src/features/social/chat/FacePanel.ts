import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import { Component } from '../../../engine/ui/Component.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import { BagLIRen2 } from '../../items/bag/pages/rows.ts';
import { g } from '../../../core/g.ts';
import { COLUMN_MAX_COUNT, EItemType } from '../../../core/lists/BackpackConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { ItemRecord } from '../../../ui/item/ItemRecord.ts';
import { type UiTab, UiTabRenderer4 } from '../../../ui/tabs/UiTabRenderers.ts';
import { FaceItem, type FaceRow, getFaceList } from './FaceItem.ts';
import { CHAT_FACE_CHOSEN_EVT } from './MsgEumn.ts';

/** What can be put into a message, by pages. */
const pages = { faces: '表情', items: '道具', gear: '装备' };
type Page = keyof typeof pages;

/** Lies over the chat, and offers what a message can carry: faces, items of the bag, gear. */
export class FacePanel extends Component {
  declare tabList: List;
  declare faceScroller: Scroller;
  declare faceList: List;
  declare itemScroller: Scroller;
  declare itemList: List;
  declare emptyLabel: Label;
  /** Items and gear, each in rows of five. */
  private readonly rows = { items: new ArrayCollection<ItemRecord[]>(), gear: new ArrayCollection<ItemRecord[]>() };

  constructor() {
    super();
    this.skinName = 'FacePanelSkin';
    this.faceList.itemRenderer = FaceItemRenderer;
    this.itemList.itemRenderer = BagLIRen2;
    this.tabList.itemRenderer = UiTabRenderer4;
  }

  /** Shows a page; gear that heroes wear comes from the server. */
  open(page: Page = 'faces'): void {
    this.visible = true;
    this.tabList.dataProvider = new ArrayCollection(Object.entries(pages).map(([key, tabName]): UiTab =>
      ({ tabName, isSelect: key === page, isVisible: true, clickCb: () => this.open(key as Page) })));
    this.faceScroller.visible = page === 'faces';
    this.itemScroller.visible = page !== 'faces';
    if (page === 'faces') {
      this.emptyLabel.visible = false;
      this.faceList.dataProvider ??= new ArrayCollection(getFaceList());
      return;
    }
    this.itemList.dataProvider = this.rows[page];
    this.fill(page, g.BackpackCtrl.getGoodsByType(page === 'items' ? EItemType.item : EItemType.equip));
    if (page === 'gear') g.ChatCtrl.send10415();
  }

  /** What the server tells of gear may come when another page shows. */
  fill(page: Exclude<Page, 'faces'>, items: ItemRecord[]): void {
    const rows = this.rows[page];
    const count = Math.ceil(items.length / COLUMN_MAX_COUNT);
    rows.source = Array.from({ length: count }, (_, row) => items.slice(row * COLUMN_MAX_COUNT, (row + 1) * COLUMN_MAX_COUNT));
    if (this.itemScroller.visible && this.itemList.dataProvider === rows) this.emptyLabel.visible = !count;
  }

  dispose(): void {
    for (const one of [this.tabList, this.faceList, this.itemList]) disposeDataGroup(one);
  }
}

/** A face to choose. */
class FaceItemRenderer extends VRdBase<FaceRow | undefined> {
  declare modelGroup: Group;
  private readonly face: FaceItem;

  constructor() {
    super();
    this.skinName = 'FaceItemSkin';
    this.face = this.modelGroup.addChild(new FaceItem());
    this.button(this, () => this.data && g.ChatCtrl.sendEvent(CHAT_FACE_CHOSEN_EVT, this.data.id));
  }

  protected override dataChanged(): void {
    this.modelGroup.visible = !!this.data;
    if (this.data) this.face.addModel(this.data.id);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    this.face.destroy();
  }
}
