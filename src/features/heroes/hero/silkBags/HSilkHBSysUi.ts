import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { COMB_SILK_TAB_LEV } from '../../../items/forge/CombConst.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import { ComTabBarUi } from '../../../../ui/tabs/ComTabBarUi.ts';

/** A tab for each colour, from this one on; the last only for those who can make such silk bags. */
const firstColor = 3;
const tabs = ['紫色锦囊', '橙色锦囊', '红色锦囊', '金色锦囊'];

/** All silk bags that there are, whether the player has them or not. */
export class HSilkHBSysUi extends Popup {
  declare mainCon: Group;
  declare tabGroup: Group;
  declare bookList: List;
  declare emptyLabel: Label;

  constructor() {
    super('HHBSysUiSk', g.HeroCtrl, 'mainCon');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.title = '锦囊图鉴';
    this.currentState = 'silkBags';
    this.bookList.itemRenderer = HSilkHBRen;
    const names = tabs.slice(0, g.RoleCtrl.getRoleLv() >= COMB_SILK_TAB_LEV ? 4 : 3);
    this.tabGroup.addChild(new ComTabBarUi(names, index => this.show(index + firstColor))).selectTab(0);
  }

  private show(color: number) {
    const bags = g.HeroCtrl.getSilkBookList(color);
    this.bookList.dataProvider = new ArrayCollection(bags);
    this.emptyLabel.visible = !bags.length;
  }

  override onDestroy(): void {
    disposeDataGroup(this.bookList);
    super.onDestroy();
  }
}

/** A silk bag by its base id; a tap explains it. */
export class HSilkHBRen extends VRdBase<number> {
  private readonly slot: HeroSilkBookItem;

  constructor() {
    super();
    this.skinName = 'HeroSilkBookItemSkin';
    this.slot = this.hold(new HeroSilkBookItem(this));
  }

  protected override dataChanged(): void {
    if (this.data) this.slot.updateData(this.data);
  }
}

/** The cell and the name of a silk bag, in any part that has both. */
export class HeroSilkBookItem {
  private cell?: ItemSlot;

  constructor(private readonly view: Group) {}

  updateData(baseId?: number): void {
    this.view.visible = !!baseId;
    if (!baseId) return;
    const place = this.view.getChildByName('itemGroup') as Group;
    this.cell ??= new ItemSlot(place.getChildByName('item') as Group);
    const row = g.PropsCtrl.getItemDataConfigByBaseId(baseId);
    if (!row) return;
    this.cell.updateData([], row);
    Object.assign(place.getChildByName('nameLabel') as Label, { text: row.name, style: getItemLbStyle(row.color) });
  }

  resetView(): void {
    this.updateData();
  }

  destroy(): void {
    this.resetView();
    this.cell?.destroy();
  }
}
