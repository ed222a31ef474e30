import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { List } from '../../engine/ui/List.ts';
import type { Scroller } from '../../engine/ui/Scroller.ts';
import { g } from '../../core/g.ts';
import { HSLIKOPLV_SGC } from '../../core/lists/HeroConst.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../core/utils/display.ts';
import { ItemSlot } from '../item/ItemSlot.ts';
import { GearTips } from './GearTips.ts';
import { HeroRow } from './HeroRow.ts';
import type { SilkBagTip } from './records/items.ts';
import { EShenBingWayType, SILK_BAG_TIP_EVT } from './TipsConst.ts';

/** A silk bag, and what it does for the heroes whom it suits. */
export class SilkTips extends GearTips {
  declare itemCell: Group;
  declare powerLabel: Label;
  declare heroList: List;
  declare scroller: Scroller;
  declare emptyNotice: Label;
  declare levelNotice: Label;
  declare sellBtn: Button;
  declare changeBtn: Button;
  private m_itemData!: SilkBagTip;
  private cell!: ItemSlot;

  constructor() {
    super('SilkTipsSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cell = new ItemSlot(this.itemCell, true);
    this.heroList.itemRenderer = SilkTipsRenderer;
    setVisibleAndLayout(this.levelNotice, g.RoleCtrl.getRoleLv() < HSLIKOPLV_SGC);
    this.levelNotice.text = `${HSLIKOPLV_SGC}级后修士可佩戴锦囊`;
    this.onRecord(SILK_BAG_TIP_EVT, this.setData);
    this.onTap(this.sellBtn, () => g.BackpackCtrl.openSellGoodsUi({ base_id: this.m_itemData.base_id, quantity: 1, id: this.m_itemData.id }));
    this.onTap(this.changeBtn, () => g.HeroCtrl.openHeroChoiceSilkUi({ id: this.m_itemData.hero_id }, this.m_itemData.pos));
  }

  private setData(record: SilkBagTip) {
    const { base_id, wayType } = this.m_itemData = record;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (row) {
      this.showItem(row);
      this.cell.updateData([], row);
    }
    this.powerLabel.text = `战力：${g.HeroCtrl.getCurlModel().getHeroJinNangInfoData(base_id)?.fc ?? 0}`;
    const heroes = g.HeroCtrl.getSilkDescList(base_id);
    this.heroList.dataProvider = new ArrayCollection(heroes);
    setVisibleAndLayout(this.scroller, heroes.length > 0);
    setVisibleAndLayout(this.emptyNotice, !heroes.length);
    this.offer(...wayType === EShenBingWayType.backpack ? [this.sellBtn] : wayType === EShenBingWayType.hero_equip ? [this.changeBtn] : []);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.cell.destroy();
    disposeDataGroup(this.heroList);
  }
}

/** A hero, and what the silk bag does for it. */
export class SilkTipsRenderer extends HeroRow<{ base_id: number; desc: string }> {
  declare descLabel: Label;

  constructor() {
    super('SilkTipsRendererSkin');
  }

  protected override dataChanged(): void {
    const hero = this.data && g.HeroCtrl.getHeroBaseByBaseId(this.data.base_id);
    if (!hero) return;
    const { base_id, desc } = this.data;
    const { name, star, realm } = hero;
    this.showHero({ base_id, name, star, realm });
    this.descLabel.text = desc;
  }
}
