import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { getCostTypeName } from '../../../core/lists/RechargeConst.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { EFundIds, FUND_DAYS_EVT, FUNDS_CHANGED_EVT, type FundVo } from './FundsConst.ts';

/** A fund: what each day pays, and one button that buys it, or takes what is due. */
export class FundsUi extends ViewUiBase {
  declare titleImg: Image;
  /** Shows while the fund isn't sold. */
  declare emptyLab: DisplayObject;
  declare valueLab: Label;
  declare dayList: List;
  declare buyGroup: DisplayObject;
  declare buyBtn: Button;
  declare redImg: DisplayObject;
  protected readonly fundId: number = EFundIds.fundId1;
  private fund?: FundVo;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'FundsUiSkin';
    this.vCtrl = g.FundsCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.buyBtn, this.act);
  }

  override onShow(): void {
    super.onShow();
    this.titleImg.source = `jj_title_${this.fundId}`;
    this.removeAllDataListener();
    this.aDEvtLit(FUNDS_CHANGED_EVT, event => this.show(event.getData().fundList.find(({ id }) => id === this.fundId)), this);
    this.aDEvtLit(FUND_DAYS_EVT, event => this.dayList.dataProvider = new ArrayCollection(event.getData()), this);
    const { value = 0 } = g.FundsCtrl.getBaseCfg(this.fundId) ?? {};
    this.valueLab.text = `总价值${getCostTypeName(value)}，连领${g.FundsCtrl.getAwardList(this.fundId).length}天`;
    g.FundsCtrl.openFundsAwardView(this.fundId);
    g.FundsCtrl.tellFunds();
    g.FundsCtrl.send12303();
  }

  /** Only the page that shows listens. */
  override onHide(): void {
    this.removeAllDataListener();
  }

  private show(fund?: FundVo) {
    if (!fund) return;
    this.fund = fund;
    this.emptyLab.visible = false;
    this.buyGroup.visible = true;
    const { aStatus, rewId, price, status } = fund;
    this.buyBtn.label = aStatus ? rewId ? '领取' : '已领取' : getCostTypeName(price);
    setComponentGray(this.buyBtn, aStatus ? rewId > 0 : status);
    this.redImg.visible = rewId > 0;
    g.FundsCtrl.openFundsAwardView(this.fundId);
  }

  private act() {
    if (!this.fund) return;
    const { aStatus, rewId, status, id } = this.fund;
    if (rewId) g.FundsCtrl.send12304(rewId);
    else if (aStatus) return;
    else if (status) g.RechargeCtrl.rechargeMoney(id);
    else g.ViewMgr.showTips('请先激活豪华月卡');
  }

  override onDestroy(): void {
    disposeDataGroup(this.dayList);
    super.onDestroy();
  }
}

/** The dearer one. */
export class FundsUi2 extends FundsUi {
  protected override readonly fundId = EFundIds.fundId2;
}
