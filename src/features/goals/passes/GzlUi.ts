import { g } from '../../../core/g.ts';
import { LADDER_PASS_EVT, LADDER_PASS_REWARDS_TAKEN_EVT, LADDER_PASS_SALE_EVT } from './GzlConst.ts';
import { PassRow } from './PassRow.ts';
import { PassSaleUi } from './PassSaleUi.ts';
import { PassUi } from './PassUi.ts';

/** A number of wins, with what it brings. */
class GzlItem extends PassRow {
  protected override claim(num: number): void {
    g.GzlCtrl.sd19160(num);
  }

  protected override sell(): void {
    g.GzlCtrl.showActiveUi();
  }
}

/** The battle pass of the ranked ladder. */
export class GzlUi extends PassUi {
  constructor() {
    super(g.GzlCtrl, { state: 'gzlState', sourceUrl: 'dwzl_tab_dwzl', nameStr: '段位战令', Row: GzlItem, help: 6002 });
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(LADDER_PASS_EVT, event => {
      const [{ winTimes, endTime, isUpgrade }, steps] = event.getDataArray();
      this.showInfo(`胜场:${winTimes}`, endTime, isUpgrade > 0);
      this.showSteps(steps);
    }, this);
    this.aDEvtLit(LADDER_PASS_REWARDS_TAKEN_EVT, event => this.showSteps(event.getData()), this);
  }

  protected override sell(): void {
    g.GzlCtrl.showActiveUi();
  }
}

/** What its paid side brings, and the price. */
export class GzlActUi extends PassSaleUi {
  constructor() {
    super(g.GzlCtrl, 'gzlState', '购买进阶战令后解锁高阶专属奖励，达到指定经验值即可领取对应奖励');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(LADDER_PASS_SALE_EVT, event => this.showSale(event.getData()), this);
  }

  protected override buy(): void {
    g.GzlCtrl.activeHandler();
  }
}
