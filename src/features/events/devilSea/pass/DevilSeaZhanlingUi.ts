import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { g } from '../../../../core/g.ts';
import { ZhanLingType } from '../../../../core/lists/RechargeConst.ts';
import { DEVIL_STONE_EXP_SHOP_ID } from '../../../../core/lists/ShopConst.ts';
import { daySeconds } from '../../../../core/utils/serverDay.ts';
import { setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { ZhanLingUi } from '../../../goals/passes/ZhanLingUi.ts';
import { activityIds } from '../../activityHall/DesenoActivityConst.ts';

const { zhanLingType_3: type } = ZhanLingType;
const term_id = 1;
/** So many points a purchase brings. */
const pointsOfPurchase = 100;

/** The pass of the devil sea: its points come from tasks, and on the last day for gold. */
export class DevilSeaZhanlingUi extends ZhanLingUi {
  declare buyGroup: Group;
  declare moneyLabel: Label;
  declare addBtn: DisplayObject;
  declare trialBtn: DisplayObject;
  declare trialRed: DisplayObject;

  protected override getSkinName(): string {
    return 'DevilSeaZhanlingUiSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.trialBtn, () => g.DevilSeaCtrl.openDevilSeaTrialUi());
    this.button(this.addBtn, () => this.buyPoints());
    this.bindRedType(RedType.DevilSeaHallUi_zhanling_task, this.trialRed);
  }

  override onShow(): void {
    this.exData = { type, term_id };
    this.checkTime();
    super.onShow();
  }

  private get endTime(): number {
    return g.DesenoActivityCtrl.m_curModel.getActEndTime(activityIds.devilSea);
  }

  /** It ends with the event's week. */
  protected override checkTime(mayEnd = true): void {
    this.countdown.stop();
    if (mayEnd) this.countdown.start(this.endTime, left => this.timerFunc(left));
  }

  protected override checkMoney(chargeId: number, term: number): void {
    super.checkMoney(chargeId, term);
    setVisibleAndLayout(this.buyGroup, this.buyBtn.visible);
  }

  protected override updateProgressLb(): void {
    super.updateProgressLb();
    this.moneyLabel.text = `${g.RechargeCtrl.getZlVal(type)}`;
  }

  /** Only what is missing for the last reward is sold. */
  private buyPoints() {
    const left = this.endTime - g.NetMgr.getTime();
    if (left <= 0) return g.GlobalCtrl.showErrorMsg('活动已结束');
    if (left > daySeconds) return g.GlobalCtrl.showErrorMsg('活动最后一天才可购买魔雾石');
    const last = g.RechargeCtrl.m_curModel.getZlRewardTermList(type, term_id).at(-1)?.val ?? 0;
    const count = Math.ceil((last - g.RechargeCtrl.getZlVal(type)) / pointsOfPurchase);
    if (count > 0) g.ShopCtrl.openQuickBuyView(DEVIL_STONE_EXP_SHOP_ID, 0, count);
    else g.GlobalCtrl.showErrorMsg('积分已满，无需购买');
  }
}
