import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/display/Image.ts';
import type { Label } from '../../engine/text/Label.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { List } from '../../engine/ui/List.ts';
import type { Panel } from '../../engine/ui/Panel.ts';
import { g } from '../../core/g.ts';
import { GETATTRNAME } from '../../core/role/AttrNameConst.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../core/utils/display.ts';
import { VRdBase } from '../../core/view/VRdBase.ts';
import type { WornSeal } from '../../features/heroes/hero/seals/records.ts';
import { HeroSealItemSlot } from '../heads/HeroSealItemSlot.ts';
import { GearTips } from './GearTips.ts';
import type { SealAttributes, SealTip, SpiritAttribute } from './records/seals.ts';
import { comingColor, reachedColor, valueText } from './records/words.ts';
import { SEAL_TIP_EVT, tipsType } from './TipsConst.ts';

/** The pages of the screen that grows a seal. */
const growth = { strengthen: 0, refine: 1, spirit: 2 } as const;

/** A seal, and what strengthening, refining and its spirit have made of it. */
export class SealTips extends GearTips {
  declare itemCell: Group;
  declare attrList: List;
  declare mgGroup: Panel;
  declare mgLimitLabel: Label;
  declare mgPassLabel: Label;
  declare mgList: List;
  /** Only what a hero wears can grow. */
  declare growthGroup: Group;
  declare strengBtn: Button;
  declare jlBtn: Button;
  declare mgBtn: Button;
  declare downBtn: Button;
  declare changeBtn: Button;
  declare getWayBtn: Button;
  declare strengRed: Image;
  declare jlRed: Image;
  declare mgRed: Image;
  declare changeRed: Image;
  private m_itemData!: SealTip;
  private cell!: HeroSealItemSlot;

  constructor() {
    super('SealTipsSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cell = new HeroSealItemSlot(this.itemCell, true);
    this.attrList.itemRenderer = SealTipsAttrRenderer;
    this.mgList.itemRenderer = MgAttrIt;
    this.onRecord(SEAL_TIP_EVT, this.setData);
    const grow = (page: number) => () => g.HeroCtrl.showHeroSealCultivate(this.m_itemData.sealData as WornSeal, page);
    this.onTap(this.strengBtn, grow(growth.strengthen));
    this.onTap(this.jlBtn, grow(growth.refine));
    this.onTap(this.mgBtn, grow(growth.spirit));
    this.onTap(this.downBtn, () => g.HeroCtrl.send20041(this.m_itemData.pos!, this.m_itemData.hero_id));
    this.onTap(this.changeBtn, () => {
      const { group, type } = g.PropsCtrl.getItemDataConfigByBaseId(this.m_itemData.base_id)!;
      g.HeroCtrl.openSealSlTips(g.HeroCtrl.getHeroEquipType(group, type));
    });
    this.onTap(this.getWayBtn, () => {
      g.GetWayCtrl.showGetWayUi(this.m_itemData);
      return false;
    });
  }

  private setData(record: SealTip) {
    this.m_itemData = record;
    const { base_id, sealData, opMg, arrtList, tips_type } = record;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (row) {
      this.showItem(row);
      this.cell.updateData(sealData);
      this.attrList.dataProvider = new ArrayCollection(arrtList);
    }
    for (const one of [this.mgBtn, this.mgGroup]) setVisibleAndLayout(one, opMg);
    if (opMg) this.showSpirit(record);
    setVisibleAndLayout(this.growthGroup, tips_type === tipsType.heroEquip);
    this.offer(...tips_type === tipsType.heroEquip ? [this.downBtn, this.changeBtn] : []);
    this.showReds(record);
  }

  private showSpirit({ mgLev, mgMaxLev, country_pass_sum, mgAttrLs }: SealTip) {
    this.mgLimitLabel.text = `铸灵上限（${mgLev}/${mgMaxLev}）`;
    this.mgPassLabel.text = `已累计通过${country_pass_sum}层`;
    this.mgList.dataProvider = new ArrayCollection(mgAttrLs);
  }

  /** Only what a hero wears calls for the player. */
  private showReds({ base_id, sealData, streng_lev, jl_lev, tips_type }: SealTip) {
    const isWorn = tips_type === tipsType.heroEquip;
    this.strengRed.visible = isWorn && g.HeroCtrl.checkSealStrengLevUpRed(base_id, streng_lev);
    this.jlRed.visible = isWorn && g.HeroCtrl.checkSealJlUpRed(base_id, jl_lev);
    this.mgRed.visible = isWorn && g.HeroCtrl.checkMgRed(sealData);
    this.changeRed.visible = isWorn && g.HeroCtrl.checkSealGhRed(sealData);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.cell.destroy();
    disposeDataGroup(this.attrList);
    disposeDataGroup(this.mgList);
  }
}

/** What a seal has from strengthening, or from refining. */
export class SealTipsAttrRenderer extends VRdBase<SealAttributes> {
  declare nameLabel: Label;
  declare dsNameLabel: Label;
  declare list: List;

  constructor() {
    super();
    this.skinName = 'SealTipsAttrRendererSkin';
    this.list.itemRenderer = SealTxtItemRenderer;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, lev, max_lev, attrList } = this.data;
    this.nameLabel.text = type === 1 ? '基础属性' : '精炼属性';
    this.dsNameLabel.text = `${type === 1 ? '强化' : '精炼'}上限（${lev}/${max_lev}）`;
    // One column or two.
    this.list.width = attrList.length > 1 ? 470 : 232;
    this.list.dataProvider = new ArrayCollection(attrList);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.list);
  }
}

export class SealTxtItemRenderer extends VRdBase<SealAttributes['attrList'][number]> {
  declare txtLabel: Label;

  constructor() {
    super();
    this.skinName = 'SealTxtItemRendererSkin';
  }

  protected override dataChanged(): void {
    this.txtLabel.text = this.data?.string ?? '';
    this.txtLabel.textColor = this.data?.value > 0 ? reachedColor : comingColor;
  }
}

/** An attribute of a seal's spirit, and when it counts. */
export class MgAttrIt extends VRdBase<SpiritAttribute> {
  declare txtLabel: Label;

  constructor() {
    super();
    this.skinName = 'MgAttrItSk';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { key, value, activateLev, isActivate } = this.data;
    this.txtLabel.text = `四灵塔累计通关${activateLev}层激活：${GETATTRNAME(key)}+${valueText(key, value)}`;
    this.txtLabel.textColor = isActivate ? reachedColor : comingColor;
  }
}
