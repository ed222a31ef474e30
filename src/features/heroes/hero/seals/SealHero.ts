import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/global/ComCt.ts';
import { equipTypeList, HERO_BADGES_EVT, HERO_SEALS_TAB_EVT } from '../../../../core/lists/HeroConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { PageBase } from '../../../../core/view/PageBase.ts';
import { colorOf, itemOf, levelOf } from '../gear/pieces.ts';
import { sealGrowth, type WornSeal } from './records.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { HeroSealItemSlot } from '../../../../ui/heads/HeroSealItemSlot.ts';
import { getItemLbStyle, qualityColor } from '../../../../ui/item/PropsConst.ts';
import { tipsType } from '../../../../ui/tips/TipsConst.ts';

const kinds = [equipTypeList.seal1, equipTypeList.seal2];
const kindNames = ['魂玉', '灵珠'];

/** A hero's seals: two places, and what can be done for both at once. */
export class SealHero extends PageBase {
  /** The places, each with its cell, and what it says of the seal. */
  declare cp1: Group;
  declare cp2: Group;
  declare cell1: Group;
  declare cell2: Group;
  declare name1: Label;
  declare name2: Label;
  declare growth1: Label;
  declare growth2: Label;
  /** The master levels; puts on the best; takes off all. */
  declare cp3: Button;
  declare cp4: Button;
  declare cp5: Button;
  /** There is something to put on. */
  declare red1: DisplayObject;
  declare powerTxt: Label;
  declare masterLabel: Label;
  private hero?: HeroVo;
  private cells: HeroSealItemSlot[] = [];

  /** `ready` is called once its parts stand. */
  constructor(private readonly ready: () => void) {
    super();
    this.skinName = 'SealHeroSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cells = [this.cell1, this.cell2].map(cell => new HeroSealItemSlot(cell, true));
    [this.cp1, this.cp2].forEach((place, index) => this.button(place, () => this.hero && this.open(this.hero, index)));
    this.button(this.cp3, () => this.hero && g.HeroCtrl.showHeroSealDsUi(this.hero.id, sealGrowth.strengthen));
    this.button(this.cp4, () => this.hero && this.putOnBest(this.hero));
    this.button(this.cp5, () => this.hero && takeOff(this.hero));
    this.aDEvtLit(HERO_SEALS_TAB_EVT, event => this.show(event.getData()), this);
    this.aDEvtLit(HERO_BADGES_EVT, this.showReds, this);
    this.ready();
  }

  override onDestroy(): void {
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }

  // ---- what it shows

  private show(hero: HeroVo | undefined) {
    if (!hero) return;
    this.hero = hero;
    this.powerTxt.text = `${hero.fc}`;
    const { getHeroSealStrengDsLev, getHeroSealJlDsLev } = g.HeroCtrl;
    this.masterLabel.text = `强化大师 ${getHeroSealStrengDsLev(hero.seal_list)} 级    精炼大师 ${getHeroSealJlDsLev(hero.seal_list)} 级`;
    this.cells.forEach((cell, index) => {
      const seal = wornIn(hero, index);
      cell.sImgAdd(!seal);
      cell.updateData(seal);
      if (!seal) cell.setQBg(qualityColor.color0);
      this.describe(index, seal);
    });
    this.showReds();
  }

  private describe(index: number, seal: WornSeal | undefined) {
    const [name, growth] = [[this.name1, this.name2][index], [this.growth1, this.growth2][index]];
    Object.assign(name, { style: seal ? getItemLbStyle(colorOf(seal)) : 'newfontStyle35', size: 24, bold: true });
    name.text = seal ? itemOf(seal)?.name ?? '' : kindNames[index];
    const limits = seal && g.HeroCtrl.getSealInfoDataByBaseId(seal.base_id);
    growth.text = seal && limits
      ? `强化 ${levelOf(seal, IEquipAttrType.sealStren)}/${limits.max_lev}\n精炼 ${levelOf(seal, IEquipAttrType.sealRefine)}/${limits.max_refine_lev}`
      : '尚未穿戴';
  }

  private showReds() {
    const { hero } = this;
    if (!hero || !g.FunOpenCtrl.check(FunOpenType.MI_BAO, false)) return;
    this.cells.forEach((cell, index) => cell.setRed(g.HeroCtrl.sealPlaceRed(hero, index + 1)));
    this.red1.visible = this.cells.some((_, index) => {
      const seal = wornIn(hero, index);
      return seal ? g.HeroCtrl.checkSealGhRed(seal) : !!g.HeroCtrl.getSealDataList(kinds[index], hero.realm)?.length;
    });
  }

  // ---- taps

  private open(hero: HeroVo, index: number) {
    const seal = wornIn(hero, index);
    if (seal) g.TipsCtrl.showSealTips(g.TipsCtrl.getSealTipsData(seal, tipsType.heroEquip));
    else g.HeroCtrl.openSealSlTips(kinds[index]);
  }

  private putOnBest(hero: HeroVo) {
    if (!this.red1.visible) return g.GlobalCtrl.showErrorMsg('没有可穿戴的秘宝');
    g.HeroCtrl.send20040(kinds.flatMap((kind, index) => {
      // The best colour; among equals the strongest, which comes first.
      const [best] = (g.HeroCtrl.getSealDataList(kind, hero.realm) ?? []).sort((one, other) => colorOf(other) - colorOf(one));
      const worn = wornIn(hero, index);
      return best && (!worn || g.HeroCtrl.getSealComparison(worn, best)) ? { item_id: best.id } : [];
    }));
  }
}

const wornIn = ({ seal_list }: HeroVo, index: number) => seal_list.find(({ pos }) => pos === index + 1);

function takeOff({ id, seal_list }: HeroVo) {
  if (seal_list.length) g.HeroCtrl.send20041(0, id);
  else g.GlobalCtrl.showErrorMsg('没有可卸下的秘宝');
}
