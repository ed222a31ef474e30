import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { g } from '../../../../core/g.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { type TabVo, TabViewBase } from '../../../../core/view/TabViewBase.ts';
import type { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { classOf } from '../../../../core/registry.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { CbEquipUi } from '../CbEquipUi.ts';
import { CbSealUi } from '../CbSealUi.ts';
import { CbSilkUi } from '../CbSilkUi.ts';
import { COMB_SILK_TAB_LEV } from '../CombConst.ts';
import { HeroRelifeUi } from './HeroRelifeUi.ts';
import { HeroUpStarBatchUi } from './HeroUpStarBatchUi.ts';
import { SpiritAnimalDecomposeUI } from './SpiritAnimalDecomposeUI.ts';
import { tabType } from './TianGongLuConst.ts';

/** The height for which pages are drawn, and the main screen's top bar: the forge's own pages reach behind it. */
const [designHeight, topBar] = [1280, 118];
const forgePages: readonly number[] = [tabType.CbEquip, tabType.CbSeal, tabType.CbSilk];

/** By tab: the language text that explains it. */
const rules: Readonly<Record<number, number>> = {
  [tabType.CbEquip]: 9505, [tabType.CbSeal]: 9507, [tabType.CbSilk]: 9509, [tabType.HRlve]: 9506, [tabType.SeRes]: 9508,
  [tabType.HeroUpStarBatch]: 9503, [tabType.HeroRelife]: 9500, [tabType.SpiritAnimalDecompose]: 11007, [tabType.FjRes]: 8102,
};

/** By tab: the state of the skin that shows its landscape. All others stand in the forge's hall. */
const landscapes: Readonly<Record<number, string>> = {
  [tabType.HRlve]: 'gate', [tabType.HeroUpStarBatch]: 'stars', [tabType.HeroRelife]: 'dial', [tabType.SpiritAnimalDecompose]: 'pool',
};

/** Pages that come with the screens of heroes. */
const borrowed = (name: string) => classOf(name) as (new () => ViewUiBase) | undefined;

/** From the right. */
const tabs = (): TabVo[] => [
  { idx: tabType.CbEquip, funOpenType: FunOpenType.EQUIP_COMPOSE, label: '装备合成', resName: 'tgl_tab_zbhc', clz: CbEquipUi },
  { idx: tabType.HRlve, funOpenType: FunOpenType.HERO_DECOMPOSE, label: '修士分解', resName: 'tgl_tab_xsfj', clz: borrowed('HRlveUi') },
  { idx: tabType.HeroUpStarBatch, funOpenType: FunOpenType.HERO_STAR_UP, label: '修士升星', resName: 'wj_tab_star', clz: HeroUpStarBatchUi },
  { idx: tabType.HeroRelife, funOpenType: FunOpenType.HERO_RESET, label: '修士回退', resName: 'tgl_tab_xsht', clz: HeroRelifeUi },
  {
    idx: tabType.SpiritAnimalDecompose, funOpenType: FunOpenType.SPIRIT_ANIMAL, label: '灵兽回收', resName: 'tgl_tab_xsfj',
    checkOpenFun: () => g.SpiritAnimalCtrl.animalHasNum > 0, clz: SpiritAnimalDecomposeUI,
  },
  { idx: tabType.CbSeal, funOpenType: FunOpenType.MI_BAO, label: '秘宝合成', resName: 'tgl_tab_zbhc', clz: CbSealUi },
  { idx: tabType.SeRes, funOpenType: FunOpenType.MI_BAO, label: '秘宝分解', resName: 'tgl_tab_xsfj', clz: borrowed('SeResUi') },
  { idx: tabType.CbSilk, openLv: COMB_SILK_TAB_LEV, label: '锦囊合成', resName: 'tgl_tab_zbhc', clz: CbSilkUi },
  {
    idx: tabType.FjRes, funOpenType: FunOpenType.FEI_JIAN, label: '飞剑分解', resName: 'tgl_tab_xsfj',
    checkOpenFun: () => !!borrowed('GAResUi'), clz: borrowed('GAResUi'),
  },
];

/** The workshop: a page for each thing that becomes another one there. */
export class TianGongLuUi extends TabViewBase {
  declare helpBtn: DisplayObject;

  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.TianGongLuCtrl;
  }

  override getSkinName(): string {
    return 'TianGongLuSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.helpBtn, () => {
      const text = rules[this.getSelectIdx()];
      if (text) g.TipsCtrl.showStringTips({ str: this.gLang(text) });
    });
    this.initTabList(tabs());
    this.bindTabRedType(tabType.CbEquip, RedType.TIANGONGLU_EquipCBRed);
    this.bindTabRedType(tabType.HeroUpStarBatch, RedType.TIANGONGLU_HeroUpStar);
  }

  /** Whoever opens it anew says which tab he means. */
  override onShow(): void {
    super.onShow();
    this.setSelectIdx(g.TianGongLuCtrl.m_curModel.currentMain);
  }

  /** Pages stand on the landscape, whose middle higher windows keep. */
  override onTabChanged(): void {
    g.TianGongLuCtrl.m_curModel.currentMain = this.getSelectIdx();
    this.currentState = landscapes[this.getSelectIdx()] ?? 'hall';
    const above = Math.max(0, Math.ceil((this.height - designHeight) / 2));
    const top = above + (forgePages.includes(this.getSelectIdx()) ? 0 : topBar);
    if (this.currView) Object.assign(this.currView, { left: 0, right: 0, top, bottom: 0 });
  }

  override onDestroy(): void {
    super.onDestroy();
    // What was chosen to be made is forgotten.
    g.CombCtrl.clearCtrlState();
  }
}
