import type { Group } from '../../../../engine/display/Group.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { filling, Pages } from '../../../../core/view/Pages.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { COMB_GUAN_TAB_LEV } from '../../../items/forge/CombConst.ts';
import { GnrlTabItem } from '../../../../ui/tabs/GnrlTabItem.ts';
import { HRlveUi } from './HRlveUi.ts';
import { SeResUi } from './SeResUi.ts';

/** In the order of the tabs. */
const pages = [HRlveUi, SeResUi];

/** How high the main screen's top bar is, and the window for which screens are drawn. */
const [topBar, designHeight] = [118, 1280];

/** Where heroes and seals are resolved: a page for each. */
export class ResSysUi extends ViewUiBase {
  declare pageGroup: Group;
  declare tabGroup: Group;
  declare itemGroup1: Group;
  declare itemGroup2: Group;
  declare wenhaoBtn: Group;
  declare closeBtn: Button;
  private pages!: Pages;
  private tabs: GnrlTabItem[] = [];

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.HeroCtrl;
    this.skinName = 'ResSysUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Pages lie on the landscape, and reach down to the window's edge.
    this.pageGroup.top = topBar + Math.max(0, Math.ceil((this.height - designHeight) / 2));
    this.pages = new Pages(() => this.pageGroup, index => Object.assign(filling(new pages[index]()), { name: `page${index}` }));
    this.tabs = [this.itemGroup1, this.itemGroup2].map((part, index) =>
      Object.assign(new GnrlTabItem(part, index), { backFun: (one: number) => this.selectTab(one) }));
    this.tabGroup.visible = g.RoleCtrl.getRoleLv() >= COMB_GUAN_TAB_LEV;
    this.vSRegUiClkEft(this.wenhaoBtn);
    this.button(this.closeBtn, () => g.HeroCtrl.closeHeroResolveUi(), EBtnSoundType.voice3);
    this.selectTab(0);
  }

  private selectTab(chosen: number) {
    for (const tab of this.tabs) tab.setSelect(tab.index === chosen);
    this.pages.select(chosen);
  }

  override onDestroy(): void {
    this.pages.destroy();
    for (const tab of this.tabs) tab.destroy();
    super.onDestroy();
  }
}
