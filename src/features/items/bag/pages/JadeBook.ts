import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { JADE_BOOK_PAGE_EVT } from '../../../../core/lists/BackpackConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { ComTabBarUi } from '../../../../ui/tabs/ComTabBarUi.ts';
import type { JadeKind } from '../lists.ts';

/** All kinds of jade that there are, whether the player has them or not. */
export class BagYsBkUi extends Popup {
  declare mainCon: Group;
  declare tabGroup: Group;
  declare bookList: List;
  private readonly kinds = new ArrayCollection<JadeKind>();

  constructor() {
    super('HHBSysUiSk', g.BackpackCtrl, 'mainCon');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.title = '禁制图鉴';
    this.bookList.itemRenderer = BagYsBkIt;
    this.bookList.dataProvider = this.kinds;
    this.aDEvtLit(JADE_BOOK_PAGE_EVT, event => this.kinds.source = event.getData().dt, this);
    const tabs = this.tabGroup.addChild(new ComTabBarUi(['五行禁制', '大道禁制'], index => g.BackpackCtrl.gYsBkDt(index + 1)));
    tabs.selectTab(0);
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.bookList);
  }
}

/** A kind of jade, and all pieces of it. */
export class BagYsBkIt extends VRdBase<JadeKind> {
  declare jadeList: List;

  constructor() {
    super();
    this.skinName = 'BagYsBkItSk';
  }

  protected override dataChanged(): void {
    this.jadeList.dataProvider = new ArrayCollection(this.data?.bIdLs);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.jadeList);
  }
}

/** A piece by its base id; a tap explains it. */
export class BagYsBkRd extends VRdBase<number> {
  declare item: Group;
  declare nameLabel: Label;
  private slot!: ItemSlot;

  constructor() {
    super();
    this.skinName = 'BagYsBkRdSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slot = this.hold(new ItemSlot(this.item));
  }

  protected override dataChanged(): void {
    const row = this.data ? g.PropsCtrl.getItemDataConfigByBaseId(this.data) : undefined;
    if (!row) return;
    this.slot.updateData([], row);
    this.nameLabel.style = getItemLbStyle(row.color);
    this.nameLabel.text = row.name;
  }
}
