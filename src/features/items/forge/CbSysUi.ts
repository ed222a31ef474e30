import type { Group } from '../../../engine/display/Group.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import { g } from '../../../core/g.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import type { PageBase } from '../../../core/view/PageBase.ts';
import { filling, Pages } from '../../../core/view/Pages.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { loopEffect } from '../../../ui/parts/loopEffect.ts';
import { GnrlTabItem } from '../../../ui/tabs/GnrlTabItem.ts';
import { CbEquipUi } from './CbEquipUi.ts';
import { CbSealUi } from './CbSealUi.ts';
import { CbSilkUi } from './CbSilkUi.ts';
import { COMB_GUAN_TAB_LEV, COMB_SILK_TAB_LEV } from './CombConst.ts';

/** The places of the second and the third tab. */
const [second, third] = [147, 294];
const designHeight = 1280;
/** The effect of a fire that burns on. */
const fire = 1000079;

/** The forge: a page for each kind of thing that is made there. */
export class CbSysUi extends ViewUiBase {
  declare tabGroup: Group;
  declare itemGroup1: Group;
  declare itemGroup2: Group;
  declare itemGroup3: Group;
  declare panelGroup: Group;
  declare closeBtn: Button;
  /** Over the furnace. */
  declare fireGroup: Group;
  private classes: (new () => PageBase)[] = [];
  private readonly pages = new Pages(() => this.panelGroup, index => filling(new this.classes[index]()));
  private tabs: GnrlTabItem[] = [];

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.CombCtrl;
    this.skinName = 'CbSysUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Pages stand on the landscape, and reach down to the window's edge.
    this.panelGroup.top = Math.max(0, Math.ceil((this.height - designHeight) / 2));
    loopEffect(this.fireGroup, fire);
    this.arrangeTabs(g.RoleCtrl.getRoleLv());
    this.button(this.closeBtn, () => g.CombCtrl.closeCombUi(), EBtnSoundType.voice3);
    this.selectTab(0);
  }

  /** Silk bags are the second page, but stand third. */
  private arrangeTabs(level: number) {
    const hasSilk = level >= COMB_SILK_TAB_LEV;
    this.classes = hasSilk ? [CbEquipUi, CbSilkUi, CbSealUi] : [CbEquipUi, CbSealUi];
    const parts = [this.itemGroup1, this.itemGroup2, this.itemGroup3].slice(0, this.classes.length);
    this.tabs = parts.map((part, index) => Object.assign(new GnrlTabItem(part, index), { backFun: (one: number) => this.selectTab(one) }));
    this.tabGroup.visible = level >= COMB_GUAN_TAB_LEV;
    this.itemGroup3.visible = hasSilk;
    this.itemGroup2.x = hasSilk ? third : second;
    this.itemGroup3.x = second;
    this.tabs[1].setBtnLabel(hasSilk ? '锦囊合成' : '秘宝合成');
    this.tabs[2]?.setBtnLabel('秘宝合成');
  }

  private selectTab(chosen: number) {
    for (const tab of this.tabs) tab.setSelect(tab.index === chosen);
    this.pages.select(chosen);
  }

  override onDestroy(): void {
    this.pages.destroy();
    for (const tab of this.tabs) tab.destroy();
    disposeDataGroup(this.fireGroup);
    super.onDestroy();
    // What was chosen to be made is forgotten, whichever way the player leaves.
    g.CombCtrl.clearCtrlState();
  }
}
