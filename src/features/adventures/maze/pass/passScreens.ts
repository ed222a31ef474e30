/** The maze's battle pass. */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { g } from '../../../../core/g.ts';
import { PassRow } from '../../../goals/passes/PassRow.ts';
import { PassSaleUi } from '../../../goals/passes/PassSaleUi.ts';
import { PassUi } from '../../../goals/passes/PassUi.ts';
import { isAllTaken } from '../../../goals/passes/steps.ts';
import { MAZE_PASS_EVT, MAZE_PASS_SALE_EVT, MAZE_PASS_STEPS_EVT } from '../MzConst.ts';

/** A threshold, with what it brings: a seal stands in place of the button once all is taken. */
export class MaZlRen extends PassRow {
  declare getImg: DisplayObject;

  protected override claim(num: number): void {
    g.MzCtrl.sd20232(num);
  }

  protected override sell(): void {
    g.MzCtrl.sActiveUi();
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const isTaken = !!this.data && isAllTaken(this.data);
    this.getBtn.visible = !isTaken;
    this.getImg.visible = isTaken;
  }
}

export class MaZlUi extends PassUi {
  constructor() {
    super(g.MzCtrl, { state: 'mazeState', sourceUrl: 'mz_tab_zl', nameStr: '闯关之证', Row: MaZlRen, help: 7720, until: '重置时间' });
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(MAZE_PASS_EVT, event => {
      const { id, num, eTime, isAdv } = event.getData();
      this.buyBtn.label = `￥${g.MzCtrl.m_curModel.getZlMoneyById(id)}`;
      this.showInfo(`经验值:${num}`, eTime, isAdv > 0);
    }, this);
    this.aDEvtLit(MAZE_PASS_STEPS_EVT, event => this.showSteps(event.getData()), this);
  }

  protected override sell(): void {
    g.MzCtrl.sActiveUi();
  }
}

/** What the paid side brings, and its price. */
export class MaZlAdvUi extends PassSaleUi {
  constructor() {
    super(g.MzCtrl, 'mazeState', '购买进阶战令后解锁高阶专属奖励，达到指定经验值即可领取对应奖励');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(MAZE_PASS_SALE_EVT, event => this.showSale(event.getData()), this);
  }

  protected override buy(): void {
    g.MzCtrl.cMzAdvBuy();
  }
}
