/** The mountain's battle pass. */
import { g } from '../../../core/g.ts';
import { PassRow } from '../../goals/passes/PassRow.ts';
import { PassSaleUi } from '../../goals/passes/PassSaleUi.ts';
import { PassUi } from '../../goals/passes/PassUi.ts';
import { MOUNTAIN_PASS_EVT, MOUNTAIN_PASS_SALE_EVT, MOUNTAIN_PASS_STEPS_EVT } from './YsEctConst.ts';

/** A threshold, with what it brings. */
export class YsEctZlRen extends PassRow {
  protected override claim(num: number): void {
    g.YsEctCtrl.send20112(num);
  }

  protected override sell(): void {
    g.YsEctCtrl.sActiveUi();
  }
}

export class YsEctZlUi extends PassUi {
  constructor() {
    super(g.YsEctCtrl, { state: 'ysEctState', sourceUrl: 'jzs_tab_jzzl', nameStr: '禁制战令', Row: YsEctZlRen, help: 7320 });
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(MOUNTAIN_PASS_EVT, event => {
      const { num, eTime, isAdv } = event.getData();
      this.showInfo(`解禁领取:${num}`, eTime, isAdv > 0);
    }, this);
    this.aDEvtLit(MOUNTAIN_PASS_STEPS_EVT, event => this.showSteps(event.getData()), this);
  }

  protected override sell(): void {
    g.YsEctCtrl.sActiveUi();
  }
}

/** What the paid side brings, and its price. */
export class YsEctAdvUi extends PassSaleUi {
  constructor() {
    super(g.YsEctCtrl, 'ysEctState', '购买进阶战令后解锁高阶专属奖励，战令达到指定解禁次数即可领取');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(MOUNTAIN_PASS_SALE_EVT, event => this.showSale(event.getData()), this);
  }

  protected override buy(): void {
    g.YsEctCtrl.cYsAdvBuy();
  }
}
