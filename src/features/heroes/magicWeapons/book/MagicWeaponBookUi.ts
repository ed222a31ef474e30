import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { MAGIC_WEAPONS_CHANGED_EVT, MagicWeaponColorId } from '../../../../core/lists/HeroConst.ts';
import { ERecruitIndex } from '../../../../core/lists/RecruitConst.ts';
import * as attributes from '../../../../core/role/attributes.ts';
import type { AttVo } from '../../../../core/role/AttVo.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { MagicWeaponStarRow } from '../operations/MagicWeaponTables.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getDropOutItemLbStyle } from '../../../../ui/item/PropsConst.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { bookAttributes, shownAttributes } from './bookAttributes.ts';
import { gradeOf, showGrades } from './grades.ts';

const shownIds = [
  attributes.Player_hp_max, attributes.Player_phy_def, attributes.Player_dmg_per, attributes.Player_dmg, attributes.Player_spell_def,
  attributes.Player_hp_max_per,
];
const helpText = 10001;

/** The book of magic weapons: its level, what it does for all heroes, and the weapons by grade. */
export class MagicWeaponBookUi extends ViewUiBase {
  declare bestImg: CustomImage;
  declare levelLb: Label;
  declare levelBar: ProgressBar;
  declare barLb: Label;
  declare attList: List;
  declare upLevelBtn: Button;
  declare upLevelRed: DisplayObject;
  declare attBtn: DisplayObject;
  declare helpBtn: DisplayObject;
  declare tabList: List;
  declare scroller: Scroller;
  declare itemList: List;
  declare resonanceBtn: Button;
  declare resonanceRed: DisplayObject;
  declare recruitBtn: Button;
  declare recruitRed: DisplayObject;
  private readonly weapons = new ArrayCollection<MagicWeaponBookItemVo>();

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'MagicWeaponBookUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.attList.itemRenderer = MagicWeaponBookAttItem;
    Object.assign(this.itemList, { itemRenderer: MagicWeaponBookItem, dataProvider: this.weapons });
    showGrades(this.tabList, RedType.getMagicWeaponBookUpStarColorTipsNum);
    this.addObjEvtLit(this.tabList, 'itemTap', this.showFromTop, this);
    this.bindRedType(RedType.FaBao_recruit_RedType, this.recruitRed);
    this.button(this.upLevelBtn, this.raise);
    this.button(this.resonanceBtn, () => g.ViewMgr.showView(ViewConst.magicWeaponResonanceUi));
    this.button(this.attBtn, () => g.HeroCtrl.openMagicWeaponAttTips());
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(helpText));
    this.button(this.recruitBtn, () => {
      g.HeroCtrl.closeMagicWeaponBookMainUi();
      openFeature('RecruitCtrl', 'showRecruitView', ERecruitIndex.fabao_type);
    });
    this.aDEvtLit(MAGIC_WEAPONS_CHANGED_EVT, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    setVisibleAndLayout(this.recruitBtn, g.FunOpenCtrl.check(FunOpenType.FA_BAO_RECRUIT, false));
    this.refresh();
  }

  override onDestroy(): void {
    for (const list of [this.attList, this.tabList, this.itemList]) disposeDataGroup(list);
    super.onDestroy();
  }

  private refresh() {
    this.bestImg.source = `resource/assets/icon/magicWeapon/${bestWeapon() ?? 'book'}.png`;
    this.showLevel();
    const values = bookAttributes();
    if (values) this.attList.dataProvider = new ArrayCollection<MagicWeaponBookAttItemVo>(shownAttributes(values, shownIds));
    this.showWeapons();
    this.resonanceRed.visible = g.HeroCtrl.getMagicWeaponResonanceTipsNum();
  }

  // ---- its level

  private get nextLevel() {
    return g.HeroCtrl.getCurlModel().getMagicWeaponBookVo(g.HeroCtrl.magicWeaponLv + 1);
  }

  private showLevel() {
    const { magicWeaponLv: level, magicWeaponVal: points } = g.HeroCtrl;
    const next = this.nextLevel;
    const before = g.HeroCtrl.getCurlModel().getMagicWeaponBookVo(level)?.manual_num_sum ?? 0;
    const [progress, span] = next ? [points - before, next.manual_num_sum - before] : [100, 100];
    this.levelLb.text = `${level}级`;
    Object.assign(this.levelBar, { minimum: 0, maximum: span, value: Math.min(progress, span) });
    this.barLb.text = next ? `${progress}/${span}` : '已满级';
    this.upLevelBtn.label = next ? '升级' : '已满级';
    this.upLevelRed.visible = g.HeroCtrl.getMagicWeaponBookUpLevelTipsNum();
    setComponentGray(this.upLevelBtn, !!next);
  }

  private raise() {
    if (!this.nextLevel) g.ViewMgr.showTips('已达最大等级');
    else if (!g.HeroCtrl.getMagicWeaponBookUpLevelTipsNum()) g.ViewMgr.showTips('未达到升级条件');
    else g.HeroCtrl.send32001();
  }

  // ---- the weapons

  private showFromTop() {
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.showWeapons();
  }

  private showWeapons() {
    this.weapons.source = g.HeroCtrl.getCurlModel().getMagicWeaponUpStarArrByColor(gradeOf(this.tabList))
      .map((cofVo): MagicWeaponBookItemVo => ({
        kind: 'book', cofVo, baseId: cofVo.base_id, star: g.HeroCtrl.getMagicWeaponStar(cofVo.base_id), canUp: g.HeroCtrl.canMagicWeaponUp(cofVo.base_id),
      }))
      .sort((one, other) => one.baseId - other.baseId);
  }
}

/** Of the activated weapons one of the highest grade, and of these one with the most stars. */
function bestWeapon(): number | undefined {
  const grades = Object.values(MagicWeaponColorId).toSorted((one, other) => other - one);
  for (const grade of grades) {
    const [best] = g.HeroCtrl.getCurlModel().getMagicWeaponUpStarArrByColor(grade)
      .map(({ base_id: id }) => ({ id, star: g.HeroCtrl.getMagicWeaponStar(id) })).filter(({ star }) => star >= 0).sort((one, other) => other.star - one.star);
    if (best) return best.id;
  }
}

/** A weapon in the book. A tap on its cell, and its tip, read this. */
export interface MagicWeaponBookItemVo {
  kind: 'book';
  /** As it is when it has just been activated. */
  cofVo: MagicWeaponStarRow;
  baseId: number;
  /** -1 before it is activated. */
  star: number;
  /** It can be activated, or gain a star. */
  canUp: boolean;
}

class MagicWeaponBookItem extends VRdBase<MagicWeaponBookItemVo> {
  declare nameLb: Label;
  declare goodItem: Group;
  declare activateImg: DisplayObject;
  declare riseImg: DisplayObject;
  declare asleepImg: DisplayObject;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'MagicWeaponBookItemSkin';
    this.cell = this.hold(new ItemSlot(this.goodItem, true));
    this.button(this, () => this.cell.clickItemHandler());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { baseId, star, canUp, cofVo } = this.data;
    this.nameLb.style = getDropOutItemLbStyle(cofVo.color);
    this.nameLb.text = g.PropsCtrl.getItemNameByBaseId(baseId);
    this.cell.updateData({ base_id: baseId, star: Math.max(0, star), exData: this.data });
    this.activateImg.visible = canUp && star < 0;
    this.riseImg.visible = canUp && star >= 0;
    this.asleepImg.visible = !canUp && star < 0;
  }
}

/** What the book does for all heroes. */
interface MagicWeaponBookAttItemVo {
  attId: number;
  attVo: AttVo;
}

class MagicWeaponBookAttItem extends VRdBase<MagicWeaponBookAttItemVo> {
  declare attLb: Label;

  constructor() {
    super();
    this.skinName = 'MagicWeaponBookAttItemSkin';
  }

  protected override dataChanged(): void {
    if (this.data) HtmlUtil.setHtml(this.attLb, `${this.data.attVo.attName}：${HtmlUtil.color(this.data.attVo.valueStr, '#85F983')}`);
  }
}
