import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { RadioButton } from '../../../engine/ui/RadioButton.ts';
import { activityIds, DAILY_STAR_GOALS_EVT } from '../activityHall/DesenoActivityConst.ts';
import { goalsIn, goalStatus } from '../activityHall/goals.ts';
import { g } from '../../../core/g.ts';
import { tabType } from '../../../core/lists/RechargeConst.ts';
import { disposeDataGroup, setComponentGray, setVisibleAndLayout } from '../../../core/utils/display.ts';
import { convertTime2, getSpecialTime2 } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';

/** The hall whose row of the activity says what it asks for. */
const entrance = 1;
/** The tab whose goal asks for a payment too. */
const withCharge = 1;
const pictures = ['mrsx_lb_meirishengxing', 'mrsx_lb_shengxingwuci'];
/** The text that explains it. */
const helpText = 20001;

/** Two goals of a day: to raise stars, and to recharge besides. */
export class DailyUpStarUi extends Popup {
  declare tab0: RadioButton;
  declare red0: DisplayObject;
  declare red1: DisplayObject;
  declare goalImg: Image;
  declare goodList: List;
  declare starLab: Label;
  declare chargeGroup: DisplayObject;
  declare chargeLab: Label;
  declare actBtn: Button;
  declare helpBtn: DisplayObject;
  declare timeLab: Label;
  private readonly goals = goalsIn(this.model.getAcCfg2(entrance, activityIds.dailyStars)?.rules ?? '');
  private timer = 0;

  constructor() {
    super('DailyUpStarUiSkin', g.DesenoActivityCtrl, 'panel');
  }

  private get model() {
    return g.DesenoActivityCtrl.getCurlModel();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addObjEvtLit(this.tab0.group, 'change', this.showGoal, this);
    this.button(this.actBtn, this.act);
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(helpText));
    this.aDEvtLit(DAILY_STAR_GOALS_EVT, this.showGoal, this);
    this.timer = g.Schedule.timesCall(1000, 0, this.showTime, this);
    this.showTime();
  }

  override onShow(): void {
    super.onShow();
    this.tab0.selected = true;
    this.showGoal();
    g.DesenoActivityCtrl.send19013();
  }

  /** A tap beside it does nothing. */
  override onCLickMaskImg(): void {}

  private get tab(): number {
    return Number(this.tab0.group!.selectedValue);
  }

  private stateOf(tab: number) {
    return this.model.dailyUSGiftDic.get(this.goals[tab].rewardCfgId) ?? { status: goalStatus.open, star_value: 0, charge_value: 0 };
  }

  private showGoal() {
    const { tab } = this;
    const { star, charge, rewardCfgId } = this.goals[tab];
    const { status, star_value, charge_value } = this.stateOf(tab);
    const award = this.model.getRewardDataByKey(rewardCfgId)?.award;
    this.goalImg.source = pictures[tab];
    if (award) this.goodList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardVoList(award));
    this.starLab.text = `${star_value}/${star}`;
    setVisibleAndLayout(this.chargeGroup, tab === withCharge);
    this.chargeLab.text = `${charge_value}/${charge}`;
    this.actBtn.label = status === goalStatus.due ? '领取奖励' : status === goalStatus.taken ? '已领取' : this.lacksCharge ? '前往充值' : '前往升星';
    setComponentGray(this.actBtn, status !== goalStatus.taken);
    [this.red0, this.red1].forEach((red, index) => red.visible = this.stateOf(index).status === goalStatus.due);
  }

  /** The stars are there, the payment isn't. */
  private get lacksCharge(): boolean {
    return this.tab === withCharge && this.stateOf(withCharge).star_value >= this.goals[withCharge].star;
  }

  private act() {
    const { status } = this.stateOf(this.tab);
    if (status === goalStatus.due) g.DesenoActivityCtrl.send19014(this.goals[this.tab].rewardCfgId);
    else if (status === goalStatus.open && this.lacksCharge) g.RechargeCtrl.showRechargeView(tabType.dayGift);
    else if (status === goalStatus.open) g.HeroCtrl.opHSysUi();
  }

  /** Until both begin anew. */
  private showTime() {
    this.timeLab.text = `重置倒计时:${convertTime2((getSpecialTime2(23, 59, 59) - g.NetMgr.getTime()) * 1000, 'hh:mm:ss')}`;
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.timer);
    disposeDataGroup(this.goodList);
    super.onDestroy();
  }
}
