import { g } from '../../../core/g.ts';
import { TabViewBase } from '../../../core/view/TabViewBase.ts';
import { DiceUi } from './DiceUi.ts';

/** The window around the board of dice, its only page. */
export class DiceTabUi extends TabViewBase {
  constructor() {
    super();
    this.isMainUp = true;
    this.vCtrl = g.DiceCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initTabList([{ idx: 0, label: '剑行天下', resName: 'jxtx_icon_jxtx', clz: DiceUi }]);
    this.setSelectIdx(0);
  }
}
