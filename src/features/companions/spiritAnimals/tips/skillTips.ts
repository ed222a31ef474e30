/** Tell what animals do in battle, and what each of their stars brings. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { doScrollerBottom } from '../../../../core/UiUtil.ts';
import { type CustomTab, CustomTabItem } from '../../../../ui/tabs/CustomTabs.ts';
import { AnimalWindow } from '../AnimalWindow.ts';
import { SkillTipsIndexId } from '../SpiritAnimalConst.ts';
import type { SpiritAnimalSkillImgItem } from '../SpiritAnimalSkillImgItem.ts';
import { SpiritAnimalSkillItem, SpiritAnimalSkillTalentItem } from './skillRows.ts';

/** What each star of an animal brings. */
export class SpiritAnimalSkillTalentTips extends AnimalWindow {
  declare skillList: List;

  constructor() {
    super('SpiritAnimalSkillTalentTipsSkin');
  }

  override onShow(): void {
    super.onShow();
    const { baseId, showStar, isAwake } = this.exData;
    const rows = g.SpiritAnimalCtrl.getCurlModel().getSpiritAnimalSkillDataVoBaseIdArr(baseId) ?? [];
    this.fill(this.skillList, SpiritAnimalSkillTalentItem, rows.map(cofVo => ({ cofVo, isAwake, isAct: showStar >= cofVo.star })));
  }
}

const tabs: CustomTab[] = [
  { tabName: '星级技能', skinName: 'ComTabSkin105', exData: SkillTipsIndexId.star },
  { tabName: '觉醒技能', skinName: 'ComTabSkin106', exData: SkillTipsIndexId.awake },
];

/** All levels of an animal's skill, before and after its awakening. */
export class SpiritAnimalSkillTips extends AnimalWindow {
  declare crtSkilltem: SpiritAnimalSkillImgItem;
  declare nameLb: Label;
  declare desLb: Label;
  declare tabCon: DisplayObject;
  declare tabList: List;
  declare skillScroller: Scroller;
  declare skillList: List;

  constructor() {
    super('SpiritAnimalSkillTipsSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtLit(this.tabList, 'itemTap', () => this.choose(this.tabList.selectedIndex), this);
  }

  override onShow(): void {
    super.onShow();
    const { baseId, skillLv, forceIndex } = this.exData;
    const tables = g.SpiritAnimalCtrl.getCurlModel();
    const canAwake = !!tables.getSpiritAnimalAwakeDataVo(baseId);
    this.fill(this.tabList, CustomTabItem, tabs);
    this.tabCon.visible = canAwake;
    this.desLb.text = '灵兽技能伤害与战力最高的6名修士的平均属性相关';
    this.nameLb.text = tables.getSpiritAnimalSkillDataVoBy_BaseId_SkillLv(baseId, skillLv)?.name ?? '';
    this.choose(canAwake && forceIndex !== SkillTipsIndexId.star ? SkillTipsIndexId.awake : SkillTipsIndexId.star);
  }

  private choose(tab: number) {
    const { baseId, skillLv, needTweenDown } = this.exData;
    const tables = g.SpiritAnimalCtrl.getCurlModel();
    const isAwake = tab === SkillTipsIndexId.awake;
    const present = tables.getSpiritAnimalSkillDataVoBy_BaseId_SkillLv(baseId, skillLv);
    this.tabList.selectedIndex = tab;
    this.crtSkilltem.data = { animalBaseId: baseId, skillLv, isAwake };
    this.fill(this.skillList, SpiritAnimalSkillItem, (tables.getSpiritAnimalSkillDataVoBaseIdArr(baseId) ?? []).filter(row => row.performance)
      .map(cofVo => ({ cofVo, isAwake, isAct: cofVo.star === present?.star })));
    this.validateNow();
    if (needTweenDown) doScrollerBottom(this.skillScroller);
    else this.skillScroller.scrollV = 0;
  }
}
