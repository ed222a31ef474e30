import { g } from '../../../core/g.ts';
import { demoShield } from '../../../core/lists/GlobalConst.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { compare } from '../../../core/utils/sorting.ts';
import { turn } from '../../../core/view/Turns.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { DEFEAT_GIFTS_EVT, type DelayedGift, JADE_GIFT_EVT, type JadeGift } from './SongliGifConst.ts';
import { SongliGifModel } from './SongliGifModel.ts';

const isRunning = (gift?: { expire: number }) => !!gift && gift.expire > g.NetMgr.getTime();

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
    for (const name of [ViewConst.songliGitUi, ViewConst.rfmGifUi]) g.ViewMgr.turns.drop(name);
  }

  private showButton(id: number, end: number | undefined) {
    if (!end) return g.CityCtrl.delAcivityBtn(id);
    g.CityCtrl.addAcivityBtn(id);
    g.CityCtrl.setAcivityBtnTime(id, end);
  }

  // ---- at a discount

  private rv31601(gift?: Answer<31602>) {
    this.discountGift = gift;
    if (!gift) g.ViewMgr.turns.drop(ViewConst.songliGitUi);
    this.closeView(ViewConst.songliGitUi);
    this.showButton(EActivityId.songliGif, gift?.expire);
  }

  private rv31602(gift: Answer<31602>) {
    if (g.GuideCtrl.isGuideIng) return;
    this.discountGift = gift;
    this.showButton(EActivityId.songliGif, gift.expire);
    g.ViewMgr.turns.add(ViewConst.songliGitUi, {
      rank: turn.offer, open: () => this.openSongliGifUi(), isWorthIt: () => isRunning(this.discountGift),
    });
  }

  openSongliGifUi(): void {
    if (demoShield || g.GameConfig.isShieldCharge || !this.discountGift) return;
    this.showViewThen(ViewConst.songliGitUi, () => g.ViewMgr.turns.drop(ViewConst.songliGitUi), ['songli.json', 'songliGif/xszk_lb_xianshizhekou.png']);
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
    if (!gifts.length) g.ViewMgr.turns.drop(ViewConst.rfmGifUi);
    if (!g.ViewMgr.viewIsVisible(ViewConst.rfmGifUi)) return;
    if (!gifts.length) this.closeView(ViewConst.rfmGifUi);
    this.sendEvent(DEFEAT_GIFTS_EVT, this.delayedGifts);
  }

  private rv20402(gifts: DelayedGift[]) {
    if (g.GuideCtrl.isGuideIng) return;
    const isNew = ({ gift_id }: DelayedGift) => !gifts.some(one => one.gift_id === gift_id);
    this.takeDelayedGifts([...this.delayedGifts.filter(isNew), ...gifts]);
    g.ViewMgr.turns.add(ViewConst.rfmGifUi, {
      rank: turn.offer, open: () => this.opRfmGifUi(), isWorthIt: () => this.delayedGifts.some(isRunning),
    });
  }

  private takeDelayedGifts(gifts: DelayedGift[]) {
    this.delayedGifts = gifts.sort(compare('expire'));
    this.showButton(EActivityId.rfmGif, gifts[0]?.expire);
  }

  opRfmGifUi(): void {
    if (g.GameConfig.isShieldCharge) return;
    this.showViewThen(ViewConst.rfmGifUi, () => this.exeRfmGifUi(), ['songli.json', 'songliGif/xslb_bg_1.png']);
  }

  /** Their screen stands. */
  exeRfmGifUi(): void {
    g.ViewMgr.turns.drop(ViewConst.rfmGifUi);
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
    if (!this.delayedGifts.some(isRunning)) g.CityCtrl.delAcivityBtn(EActivityId.rfmGif);
  }
}
