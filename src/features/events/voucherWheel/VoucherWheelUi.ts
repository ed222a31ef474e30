import { g } from '../../../core/g.ts';
import { NOTICE_TYPE } from '../../../core/lists/BackpackConst.ts';
import { EventName } from '../../../core/lists/EventName.ts';
import { TOP_BAR_CURRENCIES_EVT } from '../../../core/lists/MainConst.ts';
import { tabType } from '../../../core/lists/RechargeConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { doScrollerBottom } from '../../../core/UiUtil.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../core/utils/display.ts';
import * as StorageUtils from '../../../core/utils/StorageUtils.ts';
import { convertActivityTime } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import { Ease } from '../../../engine/ease.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import type { ToggleButton } from '../../../engine/ui/ToggleButton.ts';
import type { VoucherWheelLogVo } from '../../../net/schema/events/activityHall.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BASE_ID_GOLD, defaultMoneyTypeArr, YUAN_JING_BASE_ID } from '../../../ui/item/PropsConst.ts';
import type { VoucherWheelRow } from '../../shops/recharge/RechargeModel.ts';
import {
  VOUCHER_WHEEL_CRYSTALS_EVT, VOUCHER_WHEEL_DRAWN_EVT, VOUCHER_WHEEL_EVT, VOUCHER_WHEEL_WIN_EVT,
} from '../activityHall/DesenoActivityConst.ts';
import { VoucherWheelGridUi } from './VoucherWheelGridUi.ts';

/** So many wins are listed. */
const intLogLimit = 150;
const pieces = 8;
/** In degrees. */
const pieceWidth = 360 / pieces;
/** What lies on the pieces. */
const icons = [648, 6, 30, 68, 68, 128, 198, 328].map(price => `cz_icon_${price}.png`);
/** Whole turns of the arrow, and how long they take; then the piece that has won flashes until the last blink. In ms. */
const [leastTurns, otherTurns, turnTime] = [8, 3, 3000];
const [turnCount, blinkTime] = [7, 180];
/** The text that explains it. */
const helpText = 21001;

/** A cat's wheel: who has recharged puts 仙元 in, and gets more back. */
export class VoucherWheelUi extends ViewUiBase {
  /** The activity. */
  declare exData: number;
  declare grids: Group;
  /** The arrow with the light that it draws behind it. */
  declare arrowsImg: Group;
  declare trailImg: Image;
  declare sectorImg: Image;
  /** The cat's raised paw, and the lamps around the wheel, every other of which shines. */
  declare pawImg: Image;
  declare lampsImg0: Image;
  declare lampsImg1: Image;
  declare drawGp: Group;
  declare drawRed: Image;
  declare costGp: Group;
  declare costLb: Label;
  declare nextGp: Group;
  declare moneyLb1: Label;
  declare moneyLb2: Label;
  declare yuanJinImg: DisplayObject;
  declare moneyLb3: Label;
  declare countLb: Label;
  declare remianTimeLabel: Label;
  declare closeBtn: Button;
  declare wenhaoBtn: DisplayObject;
  declare skipBtn: ToggleButton;
  declare gotoBtn: Button;
  declare logScroll: Scroller;
  declare logList: List;
  declare emptyLabel: Label;
  private m_data?: Answer<19363>;
  private idList: VoucherWheelRow[] = [];
  private grid: VoucherWheelGridUi[] = [];
  private readonly log = new ArrayCollection<VoucherWheelLogVo>();
  private readonly countdown = new Countdown();
  private readonly skipKey = `${g.RoleCtrl.getRoleInfo()!.rid.dataStr}_${StorageUtils.CHECK_SKIP_VOUCHERWHEEL}`;
  private isCheckSkip = StorageUtils.getItemToDic(this.skipKey) === true;
  private targetGrid = 0;
  private blinks = 0;
  private blinking = 0;
  /** What was won is being shown. */
  private bDrawing = false;
  /** A finger lies on the list of wins; and some have come that it doesn't show yet. */
  private bDraging = false;
  private bAdd = false;

  constructor() {
    super();
    this.isMainUp = true;
    this.aSkCplLit();
    this.vCtrl = g.DesenoActivityCtrl;
    this.skinName = 'VoucherWheelUiSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.logList.itemRenderer = VoucherWheelLogRndr;
    this.logList.dataProvider = this.log;
    this.grid = icons.map((icon, index) => new VoucherWheelGridUi(this.grids.getChildByName(`grid${index + 1}`) as Group, icon));
    this.addObjEvtLit(this.logScroll, 'touchBegin', () => this.bDraging = true, this);
    for (const end of ['touchEnd', 'releaseOutside']) this.addObjEvtLit(this.logScroll, end, this.letLogGo, this);
    this.addObjEvtLit(this.skipBtn, 'change', () => this.setSkip(this.skipBtn.selected), this);
    this.button(this.closeBtn, this.onHide, EBtnSoundType.voice3);
    this.button(this.wenhaoBtn, () => g.TipsCtrl.showTipsByNum(helpText));
    this.button(this.gotoBtn, () => g.RechargeCtrl.showRechargeView(tabType.yuanJing));
    this.button(this.drawGp, this.draw);
    const ofThis = (act: () => void) => (event: Notice<typeof VOUCHER_WHEEL_EVT>) => void (event.getData() === this.exData && act.call(this));
    this.aDEvtLit(VOUCHER_WHEEL_EVT, ofThis(this.recordCame), this);
    this.aDEvtLit(VOUCHER_WHEEL_CRYSTALS_EVT, ofThis(this.crystalsChanged), this);
    this.aDEvtLit(VOUCHER_WHEEL_WIN_EVT, event => this.somebodyWon(event.getData()), this);
    this.aDEvtLit(VOUCHER_WHEEL_DRAWN_EVT, event => this.drawn(event.getData()), this);
    g.GlobalCtrl.getCurlModel().addEventListener(EventName.UPDATE_TOPUI_PARENT, this.showPurses, this);
    this.enliven();
  }

  override onShow(): void {
    super.onShow();
    this.stopTurn();
    this.bDrawing = this.bDraging = this.bAdd = false;
    this.skipBtn.selected = this.isCheckSkip;
    this.logScroll.stopAnimation();
    this.logScroll.scrollV = 0;
    this.setDrawable(true);
    this.remianTimeLabel.text = convertActivityTime(0);
    this.sectorImg.visible = this.costGp.visible = this.nextGp.visible = this.drawRed.visible = false;
    g.DesenoActivityCtrl.sd19363(this.exData);
  }

  /** Who leaves while it turns sees at once what he has won. */
  override onHide(): void {
    if (this.bDrawing) this.endDraw();
    super.onHide();
  }

  override onDestroy(): void {
    this.countdown.stop();
    this.stopTurn();
    for (const one of [this.pawImg, this.lampsImg0, this.lampsImg1]) removeTweens(one);
    this.idList = [];
    for (const one of this.grid) one.destroy();
    disposeDataGroup(this.logList);
    g.GlobalCtrl.getCurlModel().removeListenersOf(this);
    super.onDestroy();
    g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, ...defaultMoneyTypeArr);
  }

  /** The main bar tells what counts here, whenever it comes to this screen. */
  private showPurses() {
    if (g.ViewMgr.showTopParent === this) g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, YUAN_JING_BASE_ID, BASE_ID_GOLD);
  }

  /** The cat beckons, and the lamps twinkle. */
  private enliven() {
    tween(this.pawImg, { loop: true }).to({ rotation: 4 }, 620, Ease.sineInOut).to({ rotation: 24 }, 620, Ease.sineInOut);
    tween(this.lampsImg0, { loop: true }).to({ alpha: .25 }, 700, Ease.sineInOut).to({ alpha: 1 }, 700, Ease.sineInOut);
    tween(this.lampsImg1, { loop: true }).to({ alpha: 1 }, 700, Ease.sineInOut).to({ alpha: .25 }, 700, Ease.sineInOut);
  }

  // ---- the record

  private recordCame() {
    this.m_data = g.DesenoActivityCtrl.getVoucherWheelData(this.exData);
    if (!this.m_data) return;
    this.idList = g.RechargeCtrl.getCurlModel().getVoucherWheelIdList(this.m_data.unique_id);
    this.countdown.start(this.m_data.end_time, left => this.remianTimeLabel.text = convertActivityTime(left));
    // What turns shows the pieces among which it chooses.
    if (!this.bDrawing) this.showTurn();
    this.crystalsChanged();
    if (!this.bDrawing) this.showLog(0);
  }

  /** The next turn: what can be won, and what has to be put in. After the last one its pieces stay. */
  private showTurn() {
    const next = this.idList[this.m_data?.times ?? 0];
    this.costGp.visible = !!next;
    if (next) this.costLb.text = `x${next.invest}`;
    const pool = g.RechargeCtrl.getCurlModel().getVoucherWheelPoolList((next ?? this.idList.at(-1))?.pool ?? 0);
    if (pool.length) this.grid.forEach((piece, index) => piece.updateGrid(pool[index]));
  }

  private crystalsChanged() {
    this.showNextRecharge();
    this.showCount();
  }

  private showNextRecharge() {
    const crystal = this.m_data?.crystal ?? 0;
    const next = this.idList.find(row => row.need_recharge > crystal);
    this.nextGp.visible = true;
    this.moneyLb1.text = next ? '再充值' : '已达到最大次数';
    if (next) this.moneyLb2.text = `${next.need_recharge - crystal}`;
    for (const part of [this.moneyLb2, this.yuanJinImg, this.moneyLb3]) setVisibleAndLayout(part, !!next);
  }

  /** Turns that were won by recharging. */
  private get unlocked(): number {
    return this.m_data ? g.RechargeCtrl.getCurlModel().getVoucherWheelCount(this.m_data.unique_id, this.m_data.crystal) : 0;
  }

  private showCount() {
    this.countLb.text = `${Math.max(0, this.unlocked - (this.m_data?.times ?? 0))}`;
    this.drawRed.visible = g.DesenoActivityCtrl.getEoughInvest(this.exData);
  }

  // ---- turning

  private setSkip(isOn: boolean) {
    if (isOn === this.isCheckSkip) return;
    this.isCheckSkip = isOn;
    StorageUtils.setItem(this.skipKey, isOn);
  }

  private draw() {
    const times = this.m_data?.times ?? 0;
    if (this.idList.length && times >= this.idList.length) g.GlobalCtrl.showErrorMsg('已达到最大次数');
    else if (this.unlocked > times) g.DesenoActivityCtrl.sd19365(this.exData);
    else g.GlobalCtrl.showErrorMsg('没有抽取次数');
  }

  private setDrawable(isOn: boolean) {
    this.drawGp.touchEnabled = this.drawGp.touchChildren = isOn;
  }

  private drawn({ activity_id, grid }: Answer<19365>) {
    if (activity_id !== this.exData) return;
    this.targetGrid = grid;
    this.bDrawing = true;
    if (!grid || this.isCheckSkip) return this.endDraw();
    this.setDrawable(false);
    this.stopTurn();
    const target = 360 * (leastTurns + Math.floor(Math.random() * otherTurns)) + pieceWidth * (this.targetGrid - 1);
    this.sectorImg.rotation = target;
    tween(this.arrowsImg).to({ rotation: target }, turnTime, Ease.circInOut).call(this.arrive, this);
    // The faster it turns, the brighter is its trail.
    tween(this.trailImg).to({ alpha: 1 }, turnTime / 2, Ease.quadIn).to({ alpha: 0 }, turnTime / 2, Ease.quadOut);
  }

  private stopTurn() {
    removeTweens(this.arrowsImg);
    removeTweens(this.trailImg);
    g.Schedule.removeTimesCall(this.blinking);
    this.arrowsImg.rotation = this.sectorImg.rotation = this.trailImg.alpha = 0;
    this.sectorImg.visible = false;
  }

  private arrive() {
    this.blinks = 0;
    this.blinking = g.Schedule.timesCall(blinkTime, 0, this.blink, this);
    this.blink();
  }

  private blink() {
    if (this.blinks >= turnCount - 1) return this.endDraw();
    this.sectorImg.visible = this.blinks % 2 === 0;
    this.blinks++;
  }

  private endDraw() {
    this.stopTurn();
    this.bDrawing = this.bAdd = false;
    this.setDrawable(true);
    this.showTurn();
    this.showCount();
    this.showLog(100);
    g.BackpackCtrl.openRewardUi(NOTICE_TYPE.notice_type_19);
  }

  // ---- who has won

  private somebodyWon({ activity_id, ...win }: Answer<19364>) {
    if (activity_id !== this.exData || !this.m_data) return;
    const { invest_log } = this.m_data;
    if (invest_log.length >= intLogLimit) invest_log.shift();
    invest_log.push(win);
    this.bAdd = true;
    if (!this.bDraging && !this.bDrawing) this.showLog(0);
  }

  private letLogGo() {
    this.bDraging = false;
    this.showLog(this.bAdd ? 0 : undefined);
  }

  /** Scrolls to the last one within so many ms; without them the player reads on where he is. */
  private showLog(ms?: number) {
    if (!this.m_data) return;
    this.log.source = [...this.m_data.invest_log];
    this.emptyLabel.visible = !this.log.length;
    this.bAdd = false;
    if (ms === undefined) return;
    this.logScroll.validateNow();
    doScrollerBottom(this.logScroll, ms);
  }
}

/** Somebody has won: how much he put in, and what it has brought. */
export class VoucherWheelLogRndr extends VRdBase<VoucherWheelLogVo | undefined> {
  declare logLb: Label;

  constructor() {
    super();
    this.skinName = 'VoucherWheelLogItem';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, invest_num, multiple, gain_num } = this.data;
    HtmlUtil.setHtml(this.logLb, `恭喜<font color='#98F877'>${HtmlUtil.escape(name)}</font>投入<font color='#FFD308'>${invest_num}仙元</font>向招财猫祈福，`
      + `获得<font color='#FFD308'>${multiple / 10_000}倍</font>赐福,\n获得<font color='#FFD308'>${gain_num}仙元</font>`);
  }
}
