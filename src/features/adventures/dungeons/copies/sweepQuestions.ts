import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { CheckBox } from '../../../../engine/ui/ToggleButton.ts';
import { g } from '../../../../core/g.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { buyType, dailyDungeonTypeArr } from '../DailyDungeonConst.ts';

/** Whether an attempt is to be bought, and a dungeon swept with it. */
export class DailyCopySDTips extends Popup {
  /** The price, and how often one can still pay it. */
  declare lb1: Label;
  declare lb2: Label;
  /** No more questions. */
  declare btn_qd: CheckBox;
  declare btn_ok: Button;
  declare btn_qx: Button;

  constructor() {
    super('DailyCopySDTipsSkin', g.DailyDungeonCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btn_qd.selected = g.DailyDungeonCtrl.isOpenSDTip;
    this.btn_qd.addEventListener('change', () => g.DailyDungeonCtrl.isOpenSDTip = this.btn_qd.selected, this);
    this.button(this.btn_ok, this.sweep);
    this.button(this.btn_qx, this.onHide);
  }

  private get kind(): number {
    return Number(this.exData);
  }

  override onShow(): void {
    super.onShow();
    const bought = g.DailyDungeonCtrl.getBuyCountTypeObj(this.kind)?.buy_count ?? 0;
    const price = g.DailyDungeonCtrl.gDgnCostCfg2(this.kind, bought + 1);
    if (price) this.lb1.text = `${price.gold}仙玉`;
    this.lb2.text = `${g.DailyDungeonCtrl.purchasesLeft(this.kind)}`;
  }

  private sweep() {
    g.DailyDungeonCtrl.send11007(g.DailyDungeonCtrl.getSaoDanCopyId(), this.kind, buyType.saodang);
    this.onHide();
  }
}

/** Whether all attempts that are for sale are to be bought, and all daily dungeons swept with them. */
export class DailyCopySDAllTips extends Popup {
  declare la1: Label;
  declare btn_ok: Button;
  declare btn_qx: Button;

  constructor() {
    super('DailyCopySDAllTipsSkin', g.DailyDungeonCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const total = dailyDungeonTypeArr.reduce((sum, kind) => sum + priceOfAll(kind), 0);
    this.la1.text = `是否消耗当前所有仙玉扫荡次数（总计消耗仙玉：${total}），扫荡所有类型试炼？`;
    this.button(this.btn_ok, this.sweep);
    this.button(this.btn_qx, this.onHide);
  }

  private sweep() {
    if (g.DailyDungeonCtrl.getAllTotalBuyCount()) g.DailyDungeonCtrl.send11002(1);
    this.onHide();
  }
}

/** What all attempts of a kind cost that can still be bought; nothing where there is nothing to sweep. */
function priceOfAll(kind: number): number {
  const state = g.DailyDungeonCtrl.getDungeonData(kind);
  if (!state?.his_list.length) return 0;
  const numbers = Array.from({ length: Math.max(0, state.total_buy_count - state.buy_count) }, (_, place) => state.buy_count + place + 1);
  return numbers.reduce((sum, number) => sum + (g.DailyDungeonCtrl.gDgnCostCfg2(kind, number)?.gold ?? 0), 0);
}
