import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { PRIVILEGE_BOUGHT_EVT } from '../../../../core/lists/WelfareConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { getSpecialTime2, getTimeFormat } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { MoneyButton } from '../../../../ui/item/MoneyButton.ts';
import { BASE_ID_GOLD } from '../../../../ui/item/PropsConst.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import { withRows } from '../gains.ts';
import { QUICK_IDLING_LEFT_TODAY_EVT, QUICK_IDLING_REWARDS_EVT } from '../HangupConst.ts';
import { idleGains, quickMinutes } from '../yield.ts';

/** Two hours' income at once. */
export class HgQuickUi extends Popup {
  declare img0: CustomImage;
  /** What the stage can bring, and what the time earns in any case. */
  declare awardGroup: List;
  declare awardGroup0: List;
  /** A free one; and one that is paid for. */
  declare btnFree: Button;
  declare quickBtnGroup: MoneyButton;
  /** How many are left today, or when there will be some. */
  declare payText: Label;
  private readonly coolingDown = new Countdown();
  private isOver = false;

  constructor() {
    super('HgQuickUiSkin', g.HangupCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addLoadIcon(this.img0, 'hangup/zxcg_bj_y13.png');
    this.quickBtnGroup.imgType = BASE_ID_GOLD;
    this.button(this.btnFree, this.idle);
    this.button(this.quickBtnGroup, this.idle);
    this.aDEvtLit(QUICK_IDLING_REWARDS_EVT, this.showGains, this);
    this.aDEvtLit(QUICK_IDLING_LEFT_TODAY_EVT, this.showCount, this);
    this.addObjEvtLit(g.WelfareCtrl.getCurlModel(), PRIVILEGE_BOUGHT_EVT, () => g.HangupCtrl.updateQuickChalllageView(), this);
  }

  private idle() {
    if (this.isOver) g.ViewMgr.showTips('今日次数不足，请明日再来');
    else g.HangupCtrl.reqGetWipeoutAwards();
  }

  override onHide(): void {
    g.HangupCtrl.closeQuickView();
  }

  private showGains(event: Notice<typeof QUICK_IDLING_REWARDS_EVT>) {
    const minute = g.HangupCtrl.m_curModel.getStageHgInfo(g.HangupCtrl.m_curStageId);
    const sure = idleGains.map(({ baseId, name }) => ({ itemId: baseId, count: quickMinutes * (minute?.[name] ?? 0) }));
    this.awardGroup0.dataProvider = new ArrayCollection(withRows(sure));
    this.awardGroup.dataProvider = new ArrayCollection(event.getData().awardsInfo);
  }

  private showCount(event: Notice<typeof QUICK_IDLING_LEFT_TODAY_EVT>) {
    const { isFree, left_free_count, content, next_cost, isOver = false } = event.getData();
    this.isOver = isOver;
    this.btnFree.visible = isFree || isOver;
    this.btnFree.label = isFree ? '免费' : '冷却中';
    setComponentGray(this.btnFree, isFree);
    this.quickBtnGroup.visible = !this.btnFree.visible;
    this.quickBtnGroup.label = `x${next_cost}`;
    this.coolingDown.stop();
    if (isOver) this.coolingDown.start(getSpecialTime2(24) - 1, left => this.payText.text = `冷却时间：${getTimeFormat(left)}`);
    else this.payText.text = isFree ? `剩余免费次数：${left_free_count}` : `剩余付费次数：${content}`;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.coolingDown.stop();
    this.quickBtnGroup.vRDestroy();
    for (const list of [this.awardGroup, this.awardGroup0]) disposeDataGroup(list);
  }
}
