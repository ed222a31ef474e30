import { g } from '../../../core/g.ts';
import { MONTH_CARDS_CHANGED_EVT } from '../../../core/lists/WelfareConst.ts';
import { setComponentGray } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { MonthCardRow } from '../recharge/WelfareModel.ts';
import { daySeconds } from '../../../core/utils/serverDay.ts';

/** So many days a card pays. */
const days = 30;

/** Two cards that fill with what is recharged, and then pay each day. */
export class MonthCardUi extends ViewUiBase {
  declare card1: MonthCard;
  declare card2: MonthCard;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'MonthCardUiSkin';
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.aDEvtLit(MONTH_CARDS_CHANGED_EVT, this.showCards, this);
  }

  override onShow(): void {
    super.onShow();
    this.showCards();
    g.WelfareCtrl.send30105();
  }

  private showCards() {
    const rows = g.WelfareCtrl.m_curModel.getMonthCardList();
    for (const [place, card] of [this.card1, this.card2].entries()) card.data = rows[place];
  }

  override onDestroy(): void {
    for (const card of [this.card1, this.card2]) card.vRDestroy();
    super.onDestroy();
  }
}

/** One of them. */
export class MonthCard extends VRdBase<MonthCardRow | undefined> {
  declare priceLab: Label;
  declare dayLab: Label;
  declare monthLab: Label;
  /** How far it is filled, or how long it still runs. */
  declare stateLab: Label;
  declare gainBtn: Button;
  declare rechargeBtn: Button;
  declare redImg: DisplayObject;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.gainBtn, () => this.data && g.WelfareCtrl.send30107(this.data.month_id));
    this.button(this.rechargeBtn, () => g.RechargeCtrl.sRecharge());
  }

  protected override dataChanged(): void {
    const card = this.data && g.WelfareCtrl.m_curModel.getMonthCardDataById(this.data.month_id);
    if (!this.data || !card) return;
    const { price, days_award: [daily] } = this.data;
    const quantity = g.PropsCtrl.getRewardVo(daily)?.quantity ?? 0;
    this.priceLab.text = `${price}元`;
    this.dayLab.text = `${quantity}`;
    this.monthLab.text = `${quantity * days}`;
    const left = card.expire - g.NetMgr.getTime();
    const isRunning = left >= 0;
    const isDue = isRunning && !card.is_award;
    this.stateLab.text = isRunning ? `剩余天数:${Math.floor(left / daySeconds)}天` : `已充值:${card.charge}元`;
    this.rechargeBtn.visible = !isRunning;
    this.gainBtn.visible = isRunning;
    this.gainBtn.label = isDue ? '领取' : '已领取';
    this.redImg.visible = isDue;
    setComponentGray(this.gainBtn, isDue);
  }
}
