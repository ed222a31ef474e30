import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { getCostTypeName, tabType } from '../../../../core/lists/RechargeConst.ts';
import { PRIVILEGE_BOUGHT_EVT, PRIVILEGES_KNOWN_EVT } from '../../../../core/lists/WelfareConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { openFeature, way } from '../../../../core/view/openFeature.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import { RedType } from '../../../../ui/red/RedType.ts';
import { CAMPAIGN_IDLE_TIME_EVT, CAMPAIGN_INCOME_EVT } from '../HangupConst.ts';
import { idlingGift } from '../HangupModel.ts';
import type { HangupInfoItemVo } from '../records.ts';
import { rateOf } from '../yield.ts';
import { PrivilegeTime } from './PrivilegeTime.ts';

/** The server's minute is over a little before the client's. */
const lateness = 2;
/** Where a longer idling time is to be had. */
const moreTime = way('RechargeCtrl', 'showRechargeView', tabType.godVip);
const surplusQuestion = '当前已有<font color=#448822>[0]/[1]</font>悬赏值，领取后超出上限部分将损失，是否确认领取？';

/** What idling has earned so far and earns in a minute, and what adds to it. */
export class HgRevenueUi extends Popup {
  declare timeLb: Label;
  declare hangInfoList: List;
  declare rewardList: List;
  declare noRewardCon: Group;
  declare getReward: Button;
  declare quickFightBtnCon: Group;
  declare quickFightBtn: Button;
  declare quickRed: Image;
  declare addTimeBtn: Button;
  declare infoBtn: Button;
  declare tipsBtn: Button;
  /** The privilege that adds to the income: what comes with it, its price, and how long it lasts. */
  declare tequanList: List;
  declare moneyBtn: Button;
  declare tqTimeLb: Label;
  /** Since when the party has idled, and until when that earns; in the server's seconds. */
  private lastTime = 0;
  private maxEndTime = 0;
  /** The whole minutes whose income shows. */
  private shownMinutes = 0;
  private timer = 0;
  private privilege!: PrivilegeTime;

  constructor() {
    super('HgRevenueUiSkin', g.HangupCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.privilege = new PrivilegeTime(this.tqTimeLb, this.moneyBtn, '剩余\n');
    this.answerTaps();
    this.aDEvtLit(CAMPAIGN_IDLE_TIME_EVT, this.showTime, this);
    this.aDEvtLit(CAMPAIGN_INCOME_EVT, this.showRewards, this);
    for (const event of [PRIVILEGES_KNOWN_EVT, PRIVILEGE_BOUGHT_EVT])
      this.addObjEvtLit(g.WelfareCtrl.getCurlModel(), event, this.showPrivilege, this);
    this.bindRedType(RedType.HgRevenueUi_quick_red, this.quickRed);
    setVisibleAndLayout(this.quickFightBtnCon, g.FunOpenCtrl.check(FunOpenType.QUICK_BATTLE, false));
    setVisibleAndLayout(this.addTimeBtn, !g.GameConfig.isShieldCharge);
  }

  private answerTaps() {
    this.button(this.getReward, this.collect);
    this.button(this.quickFightBtn, () => g.HangupCtrl.openQuickView());
    this.button(this.addTimeBtn, () => openFeature(...moreTime));
    this.button(this.moneyBtn, () => g.RechargeCtrl.rechargeMoney(idlingGift));
    this.button(this.infoBtn, () => g.HangupCtrl.openHgRevenueInfoUi());
    this.button(this.tipsBtn, () => g.HangupCtrl.showRevenueTips());
  }

  override onShow(): void {
    super.onShow();
    this.showPrivilege();
    g.HangupCtrl.updateHgTimeView();
    this.askForRewards();
    g.Schedule.removeTimesCall(this.timer);
    this.timer = g.Schedule.timesCall(1000, 0, this.checkMinute, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    g.Schedule.removeTimesCall(this.timer);
    this.privilege.destroy();
    for (const list of [this.hangInfoList, this.rewardList, this.tequanList]) disposeDataGroup(list);
  }

  // ---- the time, and what it has earned

  private showTime(event: Notice<typeof CAMPAIGN_IDLE_TIME_EVT>) {
    const { timeStr, maxTimeStr, lastTime, maxEndTime } = event.getData();
    HtmlUtil.setHtml(this.timeLb, `当前挂机时长：${HtmlUtil.color(`${timeStr}/${maxTimeStr}`, '#2D8948')}`);
    Object.assign(this, { lastTime, maxEndTime });
  }

  private get minutes(): number {
    const idled = Math.min(this.maxEndTime, g.NetMgr.getTime()) - this.lastTime;
    return Math.floor(Math.max(0, idled - lateness) / 60);
  }

  /** Another minute has earned something; once the time is full, none does. */
  private checkMinute() {
    if (this.lastTime && this.minutes !== this.shownMinutes) this.askForRewards();
  }

  private askForRewards() {
    this.shownMinutes = this.minutes;
    g.HangupCtrl.send14110();
  }

  private showRewards(event: Notice<typeof CAMPAIGN_INCOME_EVT>) {
    const { list } = event.getData();
    this.rewardList.dataProvider = new ArrayCollection(list.map(({ base_id, bind, num }) => ({ base_id, bind, quantity: num })));
    this.rewardList.visible = list.length > 0;
    this.noRewardCon.visible = !list.length;
  }

  /** Collects, unless bounty points would be lost: then the player is asked. The guide isn't held up by that. */
  private collect() {
    if (g.HangupCtrl.ischanllaging) return g.ViewMgr.showTips('正在攻城中');
    const stage = g.HangupCtrl.getStageData(g.HangupCtrl.m_curStageId);
    const role = g.RoleCtrl.getRoleInfo();
    if (!stage || !role) return;
    const mostPoints = g.TravelCtrl.getCurMaxTravelVal();
    const points = stage.pm_info * Math.floor(g.HangupCtrl.getGgTime() / 60) + role.travel;
    const backFun = () => g.HangupCtrl.reqGetHangupAwards();
    if (points <= mostPoints || g.GuideCtrl.isGuideIng) return backFun();
    g.AlertCtrl.confirm(StringUtil.format(surplusQuestion, role.travel, mostPoints), backFun);
  }

  // ---- the privilege

  private showPrivilege() {
    this.hangInfoList.dataProvider = new ArrayCollection(g.HangupCtrl.getHanupInfoList());
    const gift = g.WelfareCtrl.getPrivilegeShopCfgVoById(idlingGift);
    if (gift) this.tequanList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardVoList(gift.award));
    const product = g.GlobalCtrl.getCurlModel().getChargeData(idlingGift);
    if (product) this.moneyBtn.label = getCostTypeName(product.price);
    this.privilege.show();
  }
}

/** What a minute earns of one thing. */
export class HgRevenueItem extends VRdBase<HangupInfoItemVo | undefined> {
  declare smallIcon: SmallIcon;
  declare crtLb: Label;

  constructor() {
    super();
    this.skinName = 'HgRevenueItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.smallIcon.data = this.data.icon;
    this.crtLb.text = `${rateOf(this.data)}/m`;
  }
}
