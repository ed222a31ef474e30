import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { SIGN_IN_CHANGED_EVT, SIGN_IN_PAGE_READY_EVT, signInType } from '../../../../core/lists/WelfareConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { SignInRow } from '../../recharge/WelfareModel.ts';
import type { SignInBoxUi } from './SignInBoxUi.ts';
import { daysInRow, SignInListItemUi } from './SignInListItemUi.ts';

/** From this day on the last rows are shown, which lie so far down. */
const lastRowsFrom = 20;
const lastRows = 260;

/** What each day of signing in brings, and the boxes for several. */
export class SignInNewUi extends ViewUiBase {
  declare scroller: Scroller;
  declare dayList: List;
  declare box0: SignInBoxUi;
  declare box1: SignInBoxUi;
  declare boxBar: ProgressBar;
  declare barLab: Label;
  /** The days that count for the boxes. */
  declare dayLab: Label;
  private readonly rows = new ArrayCollection<SignInRow[]>();
  private scrolling = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'SignInNewUiSkin';
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dayList.itemRenderer = SignInListItemUi;
    this.dayList.dataProvider = this.rows;
    this.aDEvtLit(SIGN_IN_CHANGED_EVT, this.showDays, this);
    g.WelfareCtrl.sendEvent(SIGN_IN_PAGE_READY_EVT);
  }

  /** For the guide. */
  get getShopList(): List {
    return this.dayList;
  }

  override onShow(): void {
    super.onShow();
    this.showDays();
    g.WelfareCtrl.send30101();
  }

  private showDays() {
    const { m_curModel } = g.WelfareCtrl;
    const record = m_curModel.scmd30101Data;
    if (!record) return;
    const days = m_curModel.getSignInListByCycle(signInType.day, record.acc_cycle);
    this.rows.source = Array.from({ length: Math.ceil(days.length / daysInRow) }, (_, row) => days.slice(row * daysInRow, (row + 1) * daysInRow));
    this.showBoxes(m_curModel.getSignInListByCycle(signInType.box, record.cont_cycle), record.cont_days);
    g.Schedule.removeTimesCall(this.scrolling);
    const isLate = record.acc_days > lastRowsFrom || record.acc_days === lastRowsFrom && !record.is_cont_award;
    if (isLate) this.scrolling = g.Schedule.onceCall(50, () => this.scroller.scrollV = lastRows);
  }

  private showBoxes(boxes: SignInRow[], days: number) {
    const last = boxes.at(-1)?.day ?? 0;
    for (const [place, box] of [this.box0, this.box1].entries()) box.data = boxes[place];
    Object.assign(this.boxBar, { minimum: 0, maximum: last, value: days });
    this.barLab.text = `${days}/${last}`;
    this.dayLab.text = `${days}`;
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.scrolling);
    disposeDataGroup(this.dayList);
    for (const box of [this.box0, this.box1]) box.vRDestroy();
    super.onDestroy();
  }
}
