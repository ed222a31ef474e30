import { g } from '../../../core/g.ts';
import { type TabVo, TabViewBase } from '../../../core/view/TabViewBase.ts';
import { SevenTargetMainUiIndexId, SevenTargetType, TARGETS_CHANGED_EVT } from './SeTgtConst.ts';
import { SevenTargetUi } from './SevenTargetUi.ts';

const { index1, index2 } = SevenTargetMainUiIndexId;
const { type1, type2 } = SevenTargetType;

const landscape = {
  picture: 'assets/icon/sevenTarget/qrmb_0001.jpg', above: 'assets/icon/sevenTarget/qrmb_0002.jpg', below: 'assets/icon/sevenTarget/qrmb_0003.jpg',
};

const tab = (idx: number, type: number, label: string, resName: string): TabVo =>
  ({ idx, label, resName, clz: SevenTargetUi, clzCtorParam: type, checkOpenFun: () => g.SeTgtCtrl.isOpen(type) });

/** Targets for the first days: a tab for each period that is open. */
export class SevenTargetMainUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.SeTgtCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList([tab(index1, type1, '小试锋芒', 'qrmb_tab_xsfm'), tab(index2, type2, '百炼成钢', 'qrmb_tab_blcg')]);
    this.aDEvtLit(TARGETS_CHANGED_EVT, this.showReds, this);
    this.setSelectIdx(this.getFirstOpenIdx());
  }

  override onShow(): void {
    super.onShow();
    this.showReds();
  }

  override onTabChanged(): void {
    Object.assign(this.landscape!, landscape);
  }

  private showReds() {
    this.setRed(index1, g.SeTgtCtrl.getTypeRed(type1));
    this.setRed(index2, g.SeTgtCtrl.getTypeRed(type2));
  }
}
