import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { MAGIC_WEAPONS_CHANGED_EVT } from '../../../../core/lists/HeroConst.ts';
import { GETATTRLISTBYATTR } from '../../../../core/role/AttrNameConst.ts';
import { onPaper } from '../../../../core/text/colours.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { MagicWeaponResonanceRow } from '../operations/MagicWeaponTables.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { gradeOf, showGrades } from './grades.ts';

/** What a row gives: its first attribute, whichever that is. */
const gainOf = ({ attr }: MagicWeaponResonanceRow) => GETATTRLISTBYATTR(attr, true)[0]?.commonAttStr('{0}+{1}') ?? '';

/** Magic weapons that strengthen each other, by grade. */
export class MagicWeaponResonanceUi extends Popup {
  declare tabList: List;
  declare itemList: List;
  private readonly groups = new ArrayCollection<MagicWeaponResonanceItemVo>();

  constructor() {
    super('MagicWeaponResonanceUiSkin', g.HeroCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.itemList, { itemRenderer: MagicWeaponResonanceItem, dataProvider: this.groups });
    showGrades(this.tabList, RedType.getMagicWeaponResonanceColorTipsNum);
    this.addObjEvtLit(this.tabList, 'itemTap', this.showGroups, this);
    this.aDEvtLit(MAGIC_WEAPONS_CHANGED_EVT, this.showGroups, this);
    this.showGroups();
  }

  override onDestroy(): void {
    for (const list of [this.tabList, this.itemList]) disposeDataGroup(list);
    super.onDestroy();
  }

  private showGroups() {
    this.groups.source = g.HeroCtrl.getCurlModel().getMagicWeaponResonanceArrByColor(gradeOf(this.tabList)).map(describe);
  }
}

/** Weapons that resonate, and how far they have come. */
interface MagicWeaponResonanceItemVo {
  baseCfgVo: MagicWeaponResonanceRow;
  /** None before it is activated. */
  crtCfgVo?: MagicWeaponResonanceRow;
  /** None at the top. */
  nextCfgVo?: MagicWeaponResonanceRow;
  group_id: number;
  canUp: boolean;
  goodsItemVoArr: MagicWeaponResonanceGoodItemVo[];
}

/** One of them, with the stars that it needs. */
interface MagicWeaponResonanceGoodItemVo {
  itemSlotVo: { base_id: number; star: number };
  isReach: boolean;
}

function describe(baseCfgVo: MagicWeaponResonanceRow): MagicWeaponResonanceItemVo {
  const { group_id } = baseCfgVo;
  const reached = g.HeroCtrl.getMagicWeaponResonnanceStar(group_id);
  const [crtCfgVo, nextCfgVo] = [reached, reached + 1].map(one => g.HeroCtrl.getCurlModel().getMagicWeaponResonanceVoBy_GroupId_Star(group_id, one));
  const star = (nextCfgVo ?? crtCfgVo)?.star ?? 0;
  return {
    baseCfgVo, crtCfgVo, nextCfgVo, group_id, canUp: g.HeroCtrl.canMagicWeaponResonanceUp(group_id),
    goodsItemVoArr: (g.HeroCtrl.parseResonanceLoss(baseCfgVo, 'array') ?? [])
      .map(base_id => ({ itemSlotVo: { base_id, star }, isReach: g.HeroCtrl.getMagicWeaponStar(base_id) >= star })),
  };
}

class MagicWeaponResonanceItem extends VRdBase<MagicWeaponResonanceItemVo> {
  declare crtLb: Label;
  declare nextLb: Label;
  declare conditionLb: Label;
  declare upBtn: Button;
  declare attBtn: Button;
  declare maxImg: DisplayObject;
  declare redImg: DisplayObject;
  declare goodsList: List;
  private readonly goods = new ArrayCollection<MagicWeaponResonanceGoodItemVo>();

  constructor() {
    super();
    this.skinName = 'MagicWeaponResonanceItemSkin';
    Object.assign(this.goodsList, { itemRenderer: MagicWeaponResonanceGoodItem, dataProvider: this.goods });
    this.button(this.upBtn, () => {
      if (this.data?.canUp) g.HeroCtrl.send32004(this.data.group_id);
      else g.ViewMgr.showTips('未满足条件');
    });
    this.button(this.attBtn, () => this.data && g.HeroCtrl.openMagicWeaponResonanceTips(this.data.group_id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { crtCfgVo: present, nextCfgVo: next, canUp, goodsItemVoArr } = this.data;
    HtmlUtil.setHtml(this.crtLb, `共鸣属性：${present ? HtmlUtil.color(gainOf(present), onPaper.green) : HtmlUtil.color('未激活', onPaper.red)}`);
    HtmlUtil.setHtml(this.nextLb, next ? `下一级：${HtmlUtil.color(gainOf(next), onPaper.green)}` : '已升至最高');
    this.conditionLb.text = present ? `法宝均升至${next?.star}星` : '激活法宝图鉴';
    this.upBtn.label = present ? '升星' : '激活';
    this.upBtn.visible = this.conditionLb.visible = !!next;
    this.maxImg.visible = !next;
    this.redImg.visible = canUp;
    this.goods.source = goodsItemVoArr;
  }

  override vRDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.vRDestroy();
  }
}

class MagicWeaponResonanceGoodItem extends VRdBase<MagicWeaponResonanceGoodItemVo> {
  declare goodItem: Group;
  declare maskImg: DisplayObject;
  private readonly cell: ItemSlot;

  constructor() {
    super();
    this.skinName = 'MagicWeaponResonanceGoodItemSkin';
    this.cell = this.hold(new ItemSlot(this.goodItem));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.cell.updateData({ ...this.data.itemSlotVo });
    this.maskImg.visible = !this.data.isReach;
  }
}

/** All that a resonance, which is its extra data, can come to. */
export class MagicWeaponResonanceTips extends Popup {
  declare itemList: List;

  constructor() {
    super('MagicWeaponResonanceTipsSkin', g.HeroCtrl, 'panel');
  }

  override onShow(): void {
    super.onShow();
    const crtStar = g.HeroCtrl.getMagicWeaponResonnanceStar(this.exData);
    this.itemList.itemRenderer = MagicWeaponResonanceTipsItem;
    this.itemList.dataProvider = new ArrayCollection(g.HeroCtrl.getCurlModel().getMagicWeaponResonanceArrByGroup(this.exData)
      .map((cofVo): MagicWeaponResonanceTipsItemVo => ({ cofVo, isAct: crtStar >= cofVo.star })));
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    super.onDestroy();
  }
}

/** A star of it, and whether it is reached. */
interface MagicWeaponResonanceTipsItemVo {
  cofVo: MagicWeaponResonanceRow;
  isAct: boolean;
}

class MagicWeaponResonanceTipsItem extends VRdBase<MagicWeaponResonanceTipsItemVo> {
  declare effectLb: Label;

  constructor() {
    super();
    this.skinName = 'MagicWeaponResonanceTipsItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo, isAct } = this.data;
    this.effectLb.text = `${cofVo.star ? `【共鸣${cofVo.star}星】` : '【初始共鸣】'} ${gainOf(cofVo)}`;
    this.currentState = isAct ? 'hasAct' : 'noAct';
  }
}
