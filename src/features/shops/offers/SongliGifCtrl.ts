import { g } from '../../../core/g.ts';
import { demoShield } from '../../../core/lists/GlobalConst.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { compare } from '../../../core/utils/sorting.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { DEFEAT_GIFTS_EVT, type DelayedGift, JADE_GIFT_EVT, type JadeGift } from './SongliGifConst.ts';
import { SongliGifModel } from './SongliGifModel.ts';

/** Battles, and new levels, are to be seen first. */
const hasToWait = () => g.FightCtrl.isShowOn() || g.GuideCtrl.isLevelToCelebrate;

/**
 * Gifts that offer themselves for a while, each kind with a button in the city: at a discount, for jade, and after defeats. The first
 * and the last open by themselves, though never over a battle, nor over a new level.
 */
export class SongliGifCtrl extends CtrlBase<SongliGifModel> {
  override m_curModel = new SongliGifModel();
  /** What is offered now; nothing before the server has told it. */
  discountGift?: Answer<31602>;
  private jadeGift?: JadeGift;
  private delayedGifts: DelayedGift[] = [];
  /** Gifts of the two kinds that wait for the end of a battle; and whether the player watches that battle once more. */
  private delayOpen = false;
  private isWatchFight = false;
  private delayRfm = false;
  private isWatchRfm = false;

  override regNetLit(): void {
    this.aNetLit(31601, ({ gift_list: [gift] }) => this.rv31601(gift));
    this.aNetLit(31602, this.rv31602);
    this.aNetLit(20301, ({ gift_list: [gift] }) => this.rv20301(gift));
    this.aNetLit(20302, ({ gift_list: [gift] }) => !g.GuideCtrl.isGuideIng && this.takeJadeGift(gift));
    this.aNetLit(20303, ({ res, msg }) => void (res || g.GlobalCtrl.showErrorMsg(msg)));
    this.aNetLit(20401, ({ gift_list }) => this.rv20401(gift_list));
    this.aNetLit(20402, ({ gift_list }) => this.rv20402(gift_list));
  }

  override reqDataBeforeEnter(): void {
    this.snMsg(31601);
    this.snMsg(20301);
    this.sd20401();
  }

  override clearCtrlState(): void {
    this.discountGift = this.jadeGift = undefined;
    this.delayedGifts = [];
    this.delayOpen = this.isWatchFight = this.delayRfm = this.isWatchRfm = false;
  }

  private showButton(id: number, end: number | undefined) {
    if (!end) return g.CityCtrl.delAcivityBtn(id);
    g.CityCtrl.addAcivityBtn(id);
    g.CityCtrl.setAcivityBtnTime(id, end);
  }

  // ---- at a discount

  private rv31601(gift?: Answer<31602>) {
    this.discountGift = gift;
    // What waits for the end of a battle may be over by then.
    if (!gift) this.delayOpen = false;
    this.closeView(ViewConst.songliGitUi);
    this.showButton(EActivityId.songliGif, gift?.expire);
  }

  private rv31602(gift: Answer<31602>) {
    if (g.GuideCtrl.isGuideIng) return;
    this.discountGift = gift;
    this.showButton(EActivityId.songliGif, gift.expire);
    if (hasToWait()) this.delayOpen = true;
    else this.openSongliGifUi();
  }

  openSongliGifUi(): void {
    if (demoShield || g.GameConfig.isShieldCharge || !this.discountGift) return;
    this.delayOpen = this.isWatchFight = false;
    this.showView(ViewConst.songliGitUi, ['songli.json', 'songliGif/xszk_lb_xianshizhekou.png']);
  }

  // ---- for jade

  private rv20301(gift?: JadeGift) {
    this.closeView(ViewConst.oneGifUi);
    this.takeJadeGift(gift);
  }

  private takeJadeGift(gift?: JadeGift) {
    this.jadeGift = gift;
    this.showButton(EActivityId.oneGif, gift?.expire);
  }

  /** Buys it. */
  sd20303(gift_id: number): void {
    this.snMsg(20303, { gift_id });
  }

  opOneGifUi(): void {
    if (!this.jadeGift) return;
    this.showView(ViewConst.oneGifUi, ['songli.json', 'songliGif/xs_bg_tuisong2.png']);
  }

  /** Its screen stands. */
  exeOneGifUi(): void {
    if (this.jadeGift) this.sendEvent(JADE_GIFT_EVT, this.jadeGift);
  }

  // ---- after defeats

  private sd20401() {
    this.snMsg(20401);
  }

  private rv20401(gifts: DelayedGift[]) {
    this.takeDelayedGifts(gifts);
    if (!gifts.length) this.delayRfm = false;
    if (!g.ViewMgr.viewIsVisible(ViewConst.rfmGifUi)) return;
    if (!gifts.length) this.closeView(ViewConst.rfmGifUi);
    this.sendEvent(DEFEAT_GIFTS_EVT, this.delayedGifts);
  }

  private rv20402(gifts: DelayedGift[]) {
    if (g.GuideCtrl.isGuideIng) return;
    const isNew = ({ gift_id }: DelayedGift) => !gifts.some(one => one.gift_id === gift_id);
    this.takeDelayedGifts([...this.delayedGifts.filter(isNew), ...gifts]);
    if (hasToWait()) this.delayRfm = true;
    else this.opRfmGifUi();
  }

  private takeDelayedGifts(gifts: DelayedGift[]) {
    this.delayedGifts = gifts.sort(compare('expire'));
    this.showButton(EActivityId.rfmGif, gifts[0]?.expire);
  }

  opRfmGifUi(): void {
    if (g.GameConfig.isShieldCharge) return;
    this.delayRfm = this.isWatchRfm = false;
    this.showView(ViewConst.rfmGifUi, ['songli.json', 'songliGif/xslb_bg_1.png']);
  }

  /** Their screen stands. */
  exeRfmGifUi(): void {
    this.sendEvent(DEFEAT_GIFTS_EVT, this.delayedGifts);
    this.sd20401();
  }

  // ---- paying

  onBuyGift(chargeId: number): void {
    g.RechargeCtrl.rechargeMoney(chargeId);
  }

  goToCharge(): void {
    g.RechargeCtrl.sRecharge();
  }

  // ---- an offer is over

  delActBtn(): void {
    g.CityCtrl.delAcivityBtn(EActivityId.songliGif);
  }

  delOneBtn(): void {
    g.CityCtrl.delAcivityBtn(EActivityId.oneGif);
  }

  /** The button of those after defeats stays as long as one of them runs. */
  delRfmBtn(): void {
    const now = g.NetMgr.getTime();
    if (!this.delayedGifts.some(({ expire }) => expire > now)) g.CityCtrl.delAcivityBtn(EActivityId.rfmGif);
  }

  // ---- what waits for the end of a battle

  get gDelayOpen(): boolean {
    return this.delayOpen && (this.discountGift?.expire ?? 0) > g.NetMgr.getTime();
  }

  get gWatchFight(): boolean {
    return this.isWatchFight;
  }

  /** The player watches the battle once more: whichever kind waits goes on waiting. */
  set sWatchFight(isWatching: boolean) {
    if (this.delayOpen) this.isWatchFight = isWatching;
  }

  set IsWatchRfm(isWatching: boolean) {
    if (this.delayRfm) this.isWatchRfm = isWatching;
  }

  /** He has watched it. */
  delayRfmView(): void {
    if (this.isWatchRfm) this.openDelayed();
  }

  /** Its result was put away. */
  delayRfmView2(): void {
    if (!this.isWatchRfm) this.openDelayed();
  }

  private openDelayed() {
    const now = g.NetMgr.getTime();
    if (this.delayRfm && this.delayedGifts.some(({ expire }) => expire > now)) this.opRfmGifUi();
  }
}
