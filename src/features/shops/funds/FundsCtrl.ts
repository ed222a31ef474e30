import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import { dayOfPurchase } from '../../../core/utils/time.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { FundInfo } from '../../../net/schema/shops/funds.ts';
import { EFundIds, FUND_BADGES_EVT, FUND_DAYS_EVT, FUNDS_CHANGED_EVT, type FundVo } from './FundsConst.ts';
import { type FundRewardRow, type FundRow, FundsModel } from './FundsModel.ts';

/** The server's moments of purchase count so many seconds less. */
const delay = 2;

/** Funds: bought once, they pay a reward a day. */
export class FundsCtrl extends CtrlBase<FundsModel> {
  override m_curModel = new FundsModel();
  /** None until the server has told it. */
  private fundsVo?: Answer<12303>;
  /** Whether a reward waits, by the funds' ids. */
  private redDic = new Map<number, boolean>();

  override regNetLit(): void {
    this.aNetLit(12303, this.takeFunds);
    this.aNetLit(12304, this.recvReward);
  }

  override reqDataBeforeEnter(): void {
    this.send12303();
  }

  /** Another day of each is due. */
  override newDay(): void {
    this.send12303();
  }

  override clearCtrlState(): void {
    this.fundsVo = undefined;
    this.redDic.clear();
  }

  openFundsMainView(): void {
    this.showView(ViewConst.fundsUi, ['overFlowFunds.json']);
  }

  // ---- the server

  send12303(): void {
    this.snMsg(12303);
  }

  /** Takes a reward. */
  send12304(reward_id: number): void {
    this.snMsg(12304, { reward_id });
  }

  private recvReward({ res, msg, reward_id }: Answer<12304>) {
    if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
    if (!this.fundsVo) return this.send12303();
    const { fund_id = 0 } = this.getAwardCfg(reward_id) ?? {};
    if (!this.getRewardHis(fund_id, reward_id)) this.getOwned(fund_id)?.reward_his.push({ reward_id });
    this.takeFunds(this.fundsVo);
  }

  private takeFunds(funds: Answer<12303>) {
    this.fundsVo = funds;
    if (!this.showButton(funds)) return;
    const fundList = this.m_curModel.getFunds().map(row => this.describe(row, funds)).sort(compareUp('id'));
    this.redDic = new Map(fundList.map(({ id, rewId }) => [id, rewId > 0]));
    g.CityCtrl.setAcivityBtnRed(EActivityId.premiumFund, this.RedSta);
    this.sendEvent(FUNDS_CHANGED_EVT, { fundList, sTime: funds.buy_start_time, eTime: funds.buy_end_time });
    this.sendEvent(FUND_BADGES_EVT, this.getRedById(EFundIds.fundId1), this.getRedById(EFundIds.fundId2));
  }

  /** Tells once more what is known. */
  tellFunds(): void {
    if (this.fundsVo) this.takeFunds(this.fundsVo);
  }

  /** The city's button is there for who has a fund, and while funds are sold: then it counts down. */
  private showButton({ fund_list, buy_start_time, buy_end_time }: Answer<12303>): boolean {
    const now = g.NetMgr.getTime();
    const isSold = buy_start_time < now && now < buy_end_time;
    if (!fund_list.length && !isSold) {
      g.CityCtrl.delAcivityBtn(EActivityId.premiumFund);
      return false;
    }
    g.CityCtrl.addAcivityBtn(EActivityId.premiumFund);
    g.CityCtrl.setAcivityBtnTime(EActivityId.premiumFund, fund_list.length ? 0 : buy_end_time);
    return true;
  }

  private describe({ fund_id: id, month_id: cardId, price, value }: FundRow, { card_list }: Answer<12303>): FundVo {
    const owned = this.getOwned(id);
    return {
      id, cardId, price, value, status: card_list.some(card => card.id === cardId), aStatus: !!owned,
      aTime: owned?.active_time ?? 0, eTime: owned?.expire_time ?? 0,
      rewId: this.getAwardList(id).find(row => this.checkCanGet(row, owned))?.id ?? 0,
    };
  }

  // ---- rewards

  private getOwned(fundId: number): FundInfo | undefined {
    return this.fundsVo?.fund_list.find(({ id }) => id === fundId);
  }

  /** Whether a reward of a fund can be taken now; never without the fund. */
  checkCanGet({ id, day }: FundRewardRow, fund?: FundInfo): boolean {
    return !!fund && !fund.reward_his.some(({ reward_id }) => reward_id === id) && dayOfPurchase(fund.active_time - delay) >= day;
  }

  /** Whether it was taken. */
  getRewardHis(fundId: number, rewardId: number): boolean {
    return !!this.getOwned(fundId)?.reward_his.some(({ reward_id }) => reward_id === rewardId);
  }

  getRedById(fundId: number): boolean {
    return this.redDic.get(fundId) ?? false;
  }

  get RedSta(): boolean {
    return [...this.redDic.values()].some(isRed => isRed);
  }

  /** Tells the days of a fund. */
  openFundsAwardView(fundId: number): void {
    const owned = this.getOwned(fundId);
    this.sendEvent(FUND_DAYS_EVT, this.getAwardList(fundId).map(row => {
      const vo = g.PropsCtrl.getRewardVo(row.award[0])!;
      return { id: row.id, fundId, day: row.day, vo, propVo: g.PropsCtrl.getItemDataConfigByBaseId(vo.base_id), showRed: this.checkCanGet(row, owned) };
    }).sort(compareUp('id')));
  }

  // ---- the tables

  getBaseCfg(fundId: number): FundRow | undefined {
    return this.m_curModel.getFunds().find(({ fund_id }) => fund_id === fundId);
  }

  getAwardCfg(rewardId: number): FundRewardRow | undefined {
    return this.m_curModel.getRewards().find(({ id }) => id === rewardId);
  }

  getAwardList(fundId: number): FundRewardRow[] {
    return this.m_curModel.getRewards().filter(({ fund_id }) => fund_id === fundId);
  }
}
