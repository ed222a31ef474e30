import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { escape } from '../../../core/text/HtmlUtil.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { RankRewardRewardRoleInfo } from '../../../net/schema/contests/rankings.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getRankTypeFunOpenType, rankTypeArrDic, worshipBoards } from './boards.ts';
import { RANKING_FIRSTS_EVT, RANKING_REWARDS_TAKEN_EVT, RankType } from './RankConst.ts';
import { RankModel } from './RankModel.ts';
import type { RankListItemVo } from './records.ts';

/** Between the requests with which play begins, in ms. */
const pause = 1000;
const leaders = 3;

/** These open also while nobody stands on them. */
const alwaysOpen: readonly number[] = [
  RankType.warlords, RankType.quick, RankType.travel, RankType.expedition, RankType.adventure, RankType.taxes, RankType.maoxian,
];

/** The boards of the server: who leads them, where the player stands, and what was reached there first. */
export class RankCtrl extends CtrlBase<RankModel> {
  override m_curModel = new RankModel();
  /** By board and reward: who was the first to reach it. */
  rankRewardRoleInfoDic: Record<number, Record<number, RankRewardRewardRoleInfo | undefined> | undefined> = {};
  /** By board: the rewards that the player has taken. */
  rankRewardHasGetIdArrDic: Record<number, number[] | undefined> = {};
  /** The leaders of the endless trial, or of the fairyland, were asked for by their modes. */
  private flag = false;
  private fairylandflag = false;
  /** The boards were asked for since play began; the later ones still wait for their turn. */
  private isSend = false;
  private waiting: number[] = [];

  override regNetLit(): void {
    this.aNetLit(15001, this.recvBoard);
    this.aNetLit(15005, answer => this.m_curModel.scmd15005Handler(answer));
    this.aNetLit(15006, answer => {
      if (answer.res) this.m_curModel.scmd15006Handler(answer);
      else g.GlobalCtrl.showErrorMsg(answer.msg);
    });
    this.aNetLit(15007, ({ from_name }) => g.GlobalCtrl.showErrorMsg(`${escape(from_name)}膜拜了您！`));
    this.aNetLit(15008, answer => this.m_curModel.scmd15008Handler(answer));
    this.aNetLit(15009, this.recvFirsts);
    this.aNetLit(15010, ({ type, ids }) => this.take(type, ids.map(({ id }) => id)));
    this.aNetLit(15011, ({ res, msg, type, ids }) => {
      if (res === 1) this.take(type, [...this.getRankRewardHasGetIdArr(type) ?? [], ...ids.map(({ id }) => id)]);
      else g.GlobalCtrl.showErrorMsg(msg);
    });
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ fun: this.sendMsg, level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.RANK) }];
  }

  override newDay(): void {
    this.send15005();
  }

  override clearCtrlState(): void {
    for (const handle of this.waiting) g.Schedule.removeTimesCall(handle);
    this.waiting = [];
    this.isSend = this.flag = this.fairylandflag = false;
    this.rankRewardRoleInfoDic = {};
    this.rankRewardHasGetIdArrDic = {};
    this.m_curModel.rankDataDic = {};
    this.m_curModel.worship_dic = {};
  }

  /** Asks for the leaders of all boards and for the rewards there, one board after the other. */
  private sendMsg() {
    if (this.isSend) return;
    this.isSend = true;
    this.waiting = rankTypeArrDic.flat().map((type, index) => g.Schedule.onceCall((index + 1) * pause, () => {
      // A board that shows already must not shrink to its leader.
      if (!this.m_curModel.getRankDataByType(type)) this.send15001(type, 1, 1);
      this.send15009(type);
      this.send15010(type);
    }, this));
  }

  // ---- the server

  send15001(type: number, page = 1, num = 100): void {
    this.snMsg(15001, { type, page, num });
  }

  /** Whose leaders were worshipped today? */
  send15005(): void {
    this.snMsg(15005);
  }

  /** Worships the leader of a board. */
  send15006(type: number): void {
    this.snMsg(15006, { type });
  }

  send15008(type: number): void {
    this.snMsg(15008, { type });
  }

  /** Who was the first to reach what a board rewards? */
  send15009(type: number): void {
    this.snMsg(15009, { type });
  }

  /** What did the player take of that? */
  send15010(type: number): void {
    this.snMsg(15010, { type });
  }

  /** Takes rewards of a board. */
  send15011(type: number, ids: number[]): void {
    this.snMsg(15011, { type, ids: ids.map(id => ({ id })) });
  }

  getEndlessTriaRankDataList(): void {
    this.flag = true;
    this.send15001(RankType.endlessTrial, 1, leaders);
  }

  getFairylandRankDataList(): void {
    this.fairylandflag = true;
    this.send15001(RankType.fairyland, 1, leaders);
  }

  private recvBoard(board: Answer<15001>) {
    this.m_curModel.scmd15001Handler(board);
    if (this.flag && board.type === RankType.endlessTrial) {
      this.flag = false;
      g.ETCtrl.setRankData(board);
    }
    if (this.fairylandflag && board.type === RankType.fairyland) {
      this.fairylandflag = false;
      g.DailyDungeonCtrl.sFaAwardData(board);
    }
  }

  private recvFirsts({ type, progress_list }: Answer<15009>) {
    const known = this.rankRewardRoleInfoDic[type] ??= {};
    for (const one of progress_list) known[one.id] = one;
    this.m_curModel.showBadge();
    this.sendEvent(RANKING_FIRSTS_EVT, { type });
  }

  private take(type: number, ids: number[]) {
    this.rankRewardHasGetIdArrDic[type] = ids;
    this.m_curModel.showBadge();
    this.sendEvent(RANKING_REWARDS_TAKEN_EVT, { type });
  }

  // ---- screens

  private open(view: string, exData?: unknown) {
    this.showView(view, ['rank.json'], exData);
  }

  showRankMainView(): void {
    this.open(ViewConst.rankUi);
  }

  /** Opens a board, if anybody stands on it. */
  showRankView(type: number): void {
    if (alwaysOpen.includes(type) || this.m_curModel.getRankDataByType(type)?.list.length) this.showRankListUi(type);
    else g.ViewMgr.showTips('排行榜数据为空');
  }

  /** Opens a board; answers whether the player may see it already. */
  showRankListUi(type: number): boolean {
    const isOpen = g.FunOpenCtrl.check(getRankTypeFunOpenType(type), true);
    if (isOpen) this.open(ViewConst.rankListUi, type);
    return isOpen;
  }

  showRankListPopUi(type: number): void {
    this.open(ViewConst.rankListPopUi, type);
  }

  /** Shows a list that the caller has made: the player's own row, and all rows. */
  showRankListPopUi2(rows: [own: RankListItemVo, all: RankListItemVo[]]): void {
    this.open(ViewConst.rankListPopUi2, rows);
  }

  showRankRechargeListUi(type: number): void {
    this.open(ViewConst.rankRechargeListUi, type);
  }

  showRankRewardUi(type: number): void {
    this.open(ViewConst.rankRewardUi, type);
  }

  showRankRechargeUi(type: number): void {
    this.open(ViewConst.rankRechargeRewardUi, type);
  }

  // ---- rewards for what somebody was the first to reach

  getRankRewardRoleInfo(type: number, id: number): RankRewardRewardRoleInfo | null {
    return this.rankRewardRoleInfoDic[type]?.[id] ?? null;
  }

  getRankRewardHasGetIdArr(type: number): number[] | undefined {
    return this.rankRewardHasGetIdArrDic[type];
  }

  checkRankRewardIdIsGet(type: number, id: number): boolean {
    return !!this.getRankRewardHasGetIdArr(type)?.includes(id);
  }

  // ---- badges

  getRankRed(): boolean {
    return g.FunOpenCtrl.check(FunOpenType.RANK, false) && worshipBoards.some(type => this.getOneRankTypeRed(type));
  }

  getOneRankUiIndexRed(tab: number): boolean {
    return rankTypeArrDic[tab].some(type => this.getOneRankTypeRed(type));
  }

  getOneRankTypeRed(type: number, forWorship = true, forRewards = true): boolean {
    return forWorship && this.getOneRankMoBaiRed(type) || forRewards && this.getOneRankRewardRed(type);
  }

  /** Whether the leader of a board waits to be worshipped. */
  getOneRankMoBaiRed(type: number): boolean {
    return this.isOpen(type) && this.m_curModel.getCanWorship(type);
  }

  /** Whether a reward of a board waits. */
  getOneRankRewardRed(type: number): boolean {
    return this.isOpen(type) && !!this.m_curModel.getRankRewardTypeArr(type)
      ?.some(({ id }) => this.getRankRewardRoleInfo(type, id) && !this.checkRankRewardIdIsGet(type, id));
  }

  isOpen(type: number): boolean {
    return g.FunOpenCtrl.check(getRankTypeFunOpenType(type), false);
  }
}
