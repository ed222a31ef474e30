import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { HeroVo } from '../../hero/roster/HeroVo.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { MagicWeaponReplaceHeadItem } from './MagicWeaponReplaceHeadItem.ts';
import { wearersOf } from './MagicWeaponReplaceUi.ts';

/** Who is to give a weapon to whom, and for which place: its extra data, once somebody is chosen. */
interface MagicWeaponRobItemVo {
  heroInfo: HeroVo;
  target_hero_id: number;
  pos: number;
  item_id: number;
}

/** As many heroes wear a magic weapon as can: one of them is to give it up. */
export class MagicWeaponRobUi extends Popup {
  declare goodItem: Group;
  declare effectLb: Label;
  declare heroList: List;
  private readonly cell: ItemSlot;

  constructor() {
    super('MagicWeaponRobUiSkin', g.HeroCtrl, 'panel');
    this.cell = new ItemSlot(this.goodItem);
  }

  override onShow(): void {
    super.onShow();
    const wish: Omit<MagicWeaponRobItemVo, 'heroInfo'> = this.exData;
    const star = g.HeroCtrl.getMagicWeaponStar(wish.item_id);
    const row = g.HeroCtrl.getCurlModel().getMagicWeaponUpStarVoBy_BaseId_Star(wish.item_id, star);
    this.cell.updateData({ base_id: wish.item_id, star });
    this.effectLb.text = row ? `${g.PropsCtrl.getItemNameByBaseId(wish.item_id)}：${row.talent_desc}` : '';
    this.heroList.itemRenderer = MagicWeaponRobItem;
    this.heroList.dataProvider = new ArrayCollection(wearersOf(wish.item_id).map((heroInfo): MagicWeaponRobItemVo => ({ ...wish, heroInfo })));
  }

  override onDestroy(): void {
    this.cell.destroy();
    disposeDataGroup(this.heroList);
    super.onDestroy();
  }
}

class MagicWeaponRobItem extends VRdBase<MagicWeaponRobItemVo> {
  declare head: MagicWeaponReplaceHeadItem;
  declare nameLb: Label;
  declare robBtn: Button;

  constructor() {
    super();
    this.skinName = 'MagicWeaponRobItemSkin';
    this.button(this.robBtn, () => {
      if (this.data) g.HeroCtrl.send32007(this.data.heroInfo.id, this.data.target_hero_id, this.data.pos, this.data.item_id);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { heroInfo } = this.data;
    this.head.data = { heroInfo };
    this.nameLb.text = g.HeroCtrl.getHName(heroInfo.wakeLev, heroInfo.name);
  }

  override vRDestroy(): void {
    this.head.vRDestroy();
    super.vRDestroy();
  }
}
