import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { List } from '../../engine/ui/List.ts';
import { g } from '../../core/g.ts';
import { equipTypeList } from '../../core/lists/HeroConst.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../core/utils/display.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import { ShenBingItemSlot } from '../heads/ShenBingItemSlot.ts';
import type { ItemRow } from '../item/PropsCtrl.ts';
import { GearTips } from './GearTips.ts';
import type { DivineWeaponTip, WeaponTalent } from './records/divineWeapons.ts';
import { attributeText } from './records/words.ts';
import { DIVINE_WEAPON_TIP_EVT, EShenBingWayType } from './TipsConst.ts';

/** The level from which a weapon does what its description says. */
const awakeLevel = 25;

/** A divine weapon with its attributes and the talents of its levels. */
export class ShenBingTips extends GearTips {
  declare itemCell: Group;
  declare talentList: List;
  declare resolveBtn: Button;
  declare downBtn: Button;
  declare changeBtn: Button;
  declare changeRed: Image;
  declare strengBtn: Button;
  declare strengRed: Image;
  private m_itemData!: DivineWeaponTip;
  private cell!: ShenBingItemSlot;

  constructor() {
    super('ShenBingTipsSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cell = new ShenBingItemSlot(this.itemCell, true);
    this.talentList.itemRenderer = SbTipsRen;
    this.onRecord(DIVINE_WEAPON_TIP_EVT, this.setData);
    this.onTap(this.resolveBtn, () => this.item ? g.HeroCtrl.openShenBingResolvetUi(this.item) : false);
    this.onTap(this.downBtn, () => this.item ? g.HeroCtrl.send20021(this.item.pos!) : false);
    this.onTap(this.changeBtn, () => g.HeroCtrl.opHCiceEUi(equipTypeList.shenbing));
    this.onTap(this.strengBtn, () => g.HeroCtrl.openShenBingStrengthenUi(this.m_itemData));
  }

  private get item() {
    return this.m_itemData.itemShowData;
  }

  override onHide(): void {
    g.TipsCtrl.closeAllTips();
  }

  private setData(record: DivineWeaponTip) {
    this.m_itemData = record;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(record.base_id);
    if (row) this.showWeapon(row);
    for (let place = 1; place <= 4; place++) {
      const one = record.attr_list[place - 1];
      Object.assign(this.getChildByName(`typeImg${place}`)!, { source: one && `sys_attr_icon_${one.key}` });
      Object.assign(this.getChildByName(`attrValueLabel${place}`)!, { text: one ? attributeText(one.key, one.value) : '' });
    }
    this.talentList.dataProvider = new ArrayCollection(record.talent_list);
    this.offer(...record.wayType === EShenBingWayType.backpack ? [this.resolveBtn]
      : record.wayType === EShenBingWayType.hero_equip ? [this.downBtn, this.changeBtn, this.strengBtn] : []);
  }

  private showWeapon(row: ItemRow) {
    const { item, m_itemData: { base_id, hero_id } } = this;
    const level = g.BackpackCtrl.gSbStrengLev(item);
    this.showItem(row);
    this.cell.updateData({ base_id, hero_id, itemData: item });
    HtmlUtil.setHtml(this.desLb, row.desc + (level >= awakeLevel
      ? "<font color='#8bff70'>（已解锁）</font>" : "<font color='#ffcc53'>（神兵+25解锁）</font>"));
    this.strengRed.visible = g.HeroCtrl.getShenBingStrengRed(g.HeroCtrl.getHeroBaseIdByShenBingBaseId(base_id), item, level);
    this.changeRed.visible = g.HeroCtrl.getShenBingChangeRed(item, level);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.cell.destroy();
    disposeDataGroup(this.talentList);
  }
}

/** A talent of a divine weapon. */
export class SbTipsRen extends VRdBase<WeaponTalent> {
  declare descLabel: Label;

  constructor() {
    super();
    this.skinName = 'SbTipsRenSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.descLabel.style = this.data.isActivate ? 'newfontStyle28' : 'newfontStyle84';
    this.descLabel.text = this.data.desc;
  }
}
