import { g } from '../../../../core/g.ts';
import { funcGroup, TOP_BAR_CURRENCIES_EVT } from '../../../../core/lists/MainConst.ts';
import { ERecruitIndex } from '../../../../core/lists/RecruitConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { TabViewBase } from '../../../../core/view/TabViewBase.ts';
import type { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { defaultMoneyTypeArr } from '../../../../ui/item/PropsConst.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { landscapes } from '../landscapes.ts';
import { RecruitFaBaoUi } from '../magicWeapons/RecruitFaBaoUi.ts';
import { RecruitSpiritAnimalUi } from '../spiritAnimals/RecruitSpiritAnimalUi.ts';
import { RecruitUi } from './RecruitUi.ts';

const { hero_recruit_type: heroes, fabao_type: magicWeapons, spirit_animal_type: spiritAnimals } = ERecruitIndex;

/** The recruiting hall, for heroes, magic weapons and spirit animals. */
export class RecruitMainUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.RecruitCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList([
      { idx: heroes, label: '修士招募', resName: 'xxt_tab_icon', clz: RecruitUi, funOpenType: FunOpenType.HERO_RECRUIT },
      { idx: magicWeapons, label: '仙界寻宝', resName: 'fbzm_tab_qctc', clz: RecruitFaBaoUi, funOpenType: FunOpenType.FA_BAO_RECRUIT },
      { idx: spiritAnimals, label: '灵兽降世', resName: 'lsjs_tab_lsjs', clz: RecruitSpiritAnimalUi, funOpenType: FunOpenType.SPIRIT_ANIMAL_RECRUIT },
    ]);
    const { m_openType } = g.RecruitCtrl;
    this.setSelectIdx(this.getTabIsOpen(m_openType) ? m_openType : this.getFirstOpenIdx());
    this.bindTabRedType(heroes, RedType.Hero_recruit_RedType);
    this.bindTabRedType(magicWeapons, RedType.FaBao_recruit_RedType);
    this.bindTabRedType(spiritAnimals, RedType.SP_recruit_RedType);
  }

  override onTabChanged(): void {
    const [picture, above, below] = landscapes[this.getSelectIdx()].map(name => `assets/ui/recruit/${name}.jpg`);
    Object.assign(this.landscape!, { picture, above, below });
    if (this.getSelectIdx() === heroes) g.RecruitCtrl.updateRecruitBase();
  }

  /** The player comes back to the city. */
  override onHide(): void {
    super.onHide();
    g.MainCtrl.selectMainFunc(funcGroup.city);
  }

  /** Whoever shows next begins with the usual purses. */
  override onDestroy(): void {
    super.onDestroy();
    g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, ...defaultMoneyTypeArr);
  }

  /** Guides begin their ways to the page of heroes with its name. */
  get RecruitUi(): ViewUiBase | undefined {
    return this.getViewByIdx(heroes);
  }
}
