import { g } from '../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { UPDATE_SUCCESS_RESULT_EVT } from '../../../core/lists/FightConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { getTimeFormat2 } from '../../../core/utils/time.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import { landscapeOf } from '../../battles/fight/ends/results.ts';
import { getFightSuccessInfo } from '../../battles/fight/ends/successInfo.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { RankType } from '../rankings/RankConst.ts';
import * as StorageUtils from '../../../core/utils/StorageUtils.ts';
import * as ArenaConst from './ArenaConst.ts';
import { ArenaModel } from './ArenaModel.ts';
import { registerContestReds } from './badges.ts';

const { EAwardStatus, ERecordStatus, ERsl } = ArenaConst;

/** The kind of reminder that leads here. */
const arenaReminder = 4;
/** The goods that are tickets for challenges. */
const tickets = 701001;
/** So long after others were asked for, in seconds, they can't be asked for again. */
const freshWait = 3;

/** The zone's own ladder: whom the player may challenge, how that went, and what it brings. The server decides it all. */
export class ArenaCtrl extends CtrlBase<ArenaModel> {
  override m_curModel = new ArenaModel();
  /** What the server last told of the player's season. */
  arenaSelfInfo?: ArenaConst.ArenaInfo;
  /** How long the season goes on. */
  remainTime = '';
  private readonly season = new Countdown();
  private readonly wait = new Countdown();
  /** Whom the player sets his line-up against: himself, since the offer may change. */
  private chosen?: ArenaConst.ArenaEnemy;
  /** How the last challenge went; a battle that is watched again comes back to it. */
  private outcome?: ArenaConst.Outcome;
  /** Whose results show. */
  private rslType: ArenaConst.Rsl = ERsl.nml;
  /** The battle under way was chosen from the list of records, and leads back there. */
  private isChkRcrd = false;

  override regNetLit(): void {
    this.aNetLit(14201, this.recvBaseInfo);
    this.aNetLit(14202, this.recvChallenge);
    this.aNetLit(14204, this.recvEmyLs);
    this.aNetLit(14205, this.recvGainAwrdRst);
    this.aNetLit(14206, this.recvChnlgeInfo);
    // The new record comes with the rest.
    this.aNetLit(14207, this.send14201);
    this.aNetLit(12090, this.recvEmyDetail);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.DFC), fun: this.send14201 }];
  }

  override registerRed(): void {
    registerContestReds();
  }

  /** Challenges are free again. */
  override newDay(): void {
    if (this.arenaSelfInfo) this.send14201();
  }

  override clearCtrlState(): void {
    this.season.stop();
    this.wait.stop();
    this.arenaSelfInfo = this.chosen = this.outcome = undefined;
    this.remainTime = '';
    this.isChkRcrd = false;
  }

  send14201(): void {
    this.snMsg(14201);
  }

  /** By `EArenaType`. */
  getArenaBaseCofVo<Value = number>(key: number): { val: Value } | undefined {
    return this.m_curModel.getArenaBaseCfg<Value>(key);
  }

  // ---- screens

  /** The way of the city: the hub of all contests. */
  openArenaMainUi(): void {
    if (!g.FunOpenCtrl.check(FunOpenType.DFC)) return;
    this.showViewThen(ViewConst.douXianTaiMainUi, () => this.send14201(), ['douXianTai.json', 'douXianTai/dfcBg.jpg']);
  }

  opAnUi(): void {
    if (!g.RoleCtrl.getRoleInfo() || !g.FunOpenCtrl.check(FunOpenType.DFC)) return;
    this.showView(ViewConst.anUi, ['arena.json', 'arena/dxt_22.jpg']);
    if (g.CityCtrl.gHasTsDt(arenaReminder)) g.CityCtrl.sd11204(arenaReminder);
  }

  opAnAwrdUi(): void {
    this.showView(ViewConst.anAwrdUi, ['arena.json']);
  }

  /** The rules. */
  showDes(): void {
    this.showView(ViewConst.anDesUi);
  }

  /** What has happened, and that the player has seen it by now. */
  showRecordUi(): void {
    const info = this.arenaSelfInfo;
    if (!info) return;
    this.snMsg(14208);
    info.log_read_st = ERecordStatus.see;
    this.tellRecords();
    this.showViewThen(ViewConst.anRcrdUi, () => this.sendEvent(ArenaConst.ARENA_RECORDS_EVT, info.log_list), ['arena.json']);
  }

  closeRcrdUi(): void {
    this.closeView(ViewConst.anRcrdUi);
    this.resetRcrdSt();
  }

  /** Who fights for the player: against the opponent that he has chosen, or else while he is away. */
  showDefendTeam(battle: number = embattleSecType.none): void {
    g.EmbattleCtrl.openEmbattle(embattleType.arena, battle);
  }

  showShop(): void {
    g.ShopCtrl.openShopUi(4);
  }

  showRank(): void {
    g.RankCtrl.showRankView(RankType.arena);
  }

  /** Sells tickets. */
  addCurreny(): void {
    g.ShopCtrl.openQuickBuyView(tickets);
  }

  // ---- the season

  private recvBaseInfo(info: ArenaConst.ArenaInfo) {
    this.arenaSelfInfo = info;
    this.sendEvent(ArenaConst.ENEMY_LIST_EVT, info.enemy_list);
    this.sendEvent(ArenaConst.ARENA_STANDING_EVT, info);
    this.season.start(info.end_time, left => this.tellTime(getTimeFormat2(left)));
    this.sendEvent(ArenaConst.AWARD_STATUS_EVT, info.target_awards);
    this.sendEvent(ArenaConst.ARENA_FREE_CHALLENGES_EVT, info.free_count > 0, info.free_count);
    this.tellRecords();
  }

  private tellTime(time: string) {
    if (time === this.remainTime) return;
    this.remainTime = time;
    this.sendEvent(ArenaConst.REMAIN_TIME_EVT, time);
  }

  private tellRecords() {
    this.sendEvent(ArenaConst.RECORD_RED_EVT, this.hasNews);
  }

  private get hasNews(): boolean {
    return this.arenaSelfInfo?.log_read_st === ERecordStatus.wait;
  }

  /** Whether a challenge is free, a box waits, or a record that the player hasn't seen. */
  isShowRed(): boolean {
    const info = this.arenaSelfInfo;
    if (!info || !g.FunOpenCtrl.check(FunOpenType.ARENA, false)) return false;
    return this.hasNews || info.free_count > 0 || info.target_awards.some(({ status }) => status === EAwardStatus.canGain);
  }

  /** Whether any contest behind the city's house has something to do. */
  isAnRed(): boolean {
    return g.RedMgr.renew(RedType.CityArena);
  }

  /** What only time has changed shows too. */
  setCityRed(): void {
    g.CityCtrl.setArenaRed(this.isAnRed());
  }

  /** Opens a score box. */
  reqGainAward(num: number): void {
    this.snMsg(14205, { num });
  }

  private recvGainAwrdRst(answer: Answer<14205>) {
    const boxes = this.arenaSelfInfo?.target_awards;
    if (!this.isGranted(answer) || !boxes) return;
    const box = boxes.find(({ num }) => num === answer.num);
    if (box) box.status = answer.status;
    this.sendEvent(ArenaConst.AWARD_STATUS_EVT, boxes);
  }

  /** Who may not challenge has seen rivals, or free challenges, that are no more. */
  private recvChallenge(answer: Answer<14202>) {
    if (!this.isGranted(answer)) this.send14201();
  }

  // ---- opponents

  /** Asks for others. */
  frsEmyLs(): void {
    this.snMsg(14203);
    this.wait.start(g.NetMgr.getTime() + freshWait, left => this.sendEvent(ArenaConst.ARENA_REFRESH_EVT, !left, left ? `冷却 ${left}秒` : undefined));
  }

  get isWaiting(): boolean {
    return this.wait.isRunning;
  }

  private recvEmyLs({ enemy_list }: Answer<14204>) {
    if (this.arenaSelfInfo) this.arenaSelfInfo.enemy_list = enemy_list;
    this.sendEvent(ArenaConst.ENEMY_LIST_EVT, enemy_list);
  }

  /** Looks at an opponent. */
  showEnemyDetail(enemy: ArenaConst.ArenaEnemy): void {
    this.chosen = enemy;
    this.snMsg(12090, { order: enemy.order });
  }

  /** Unless the player has left by now. */
  private recvEmyDetail(enemy: Answer<12090>) {
    if (!g.ViewMgr.viewIsVisible(ViewConst.anUi)) return;
    this.showViewThen(ViewConst.anInfoUi, () => this.sendEvent(ArenaConst.ARENA_OPPONENT_DETAILS_EVT, enemy), ['arena.json']);
  }

  // ---- challenges

  /** Whoever skips battles goes into this one with the line-up as it is; others set it first. */
  chnlgeEmy(enemy: ArenaConst.ArenaEnemy): void {
    this.chosen = enemy;
    if (this.skipArenaFight) this.setChnlgeEmyStart();
    else this.showDefendTeam(embattleSecType.arena);
  }

  /** The place of whom the player has chosen; 0 without one. */
  getEmbattleOrder(): number {
    return this.chosen?.order ?? 0;
  }

  setChnlgeEmyStart(): void {
    if (!this.chosen || !g.FightCtrl.gCanFight()) return;
    const { order, id } = this.chosen;
    this.outcome = undefined;
    this.snMsg(14202, { order, id });
  }

  private recvChnlgeInfo(outcome: Answer<14206>) {
    this.setChanllInfo(outcome);
    // Rank, challenges and opponents are others now.
    this.send14201();
  }

  /** Whether battles are settled without being watched: for all roles of the device. */
  get skipArenaFight(): boolean {
    return StorageUtils.getItemToDic(StorageUtils.CHECK_SKIP_ARENA) === true;
  }
  set skipArenaFight(isOn: boolean) {
    StorageUtils.setItem(StorageUtils.CHECK_SKIP_ARENA, isOn);
  }

  // ---- results

  /** How a challenge went: it comes before its battle has ended, or after that. */
  setChanllInfo(outcome: ArenaConst.Outcome): void {
    this.outcome = outcome;
    this.dealArenaResultData();
  }

  dealArenaResultData(): void {
    if (this.outcome) this.sendEvent(ArenaConst.FIGHT_RESULT_EVT, this.outcome, this.rslType);
  }

  showChnlgeSuc(kind: ArenaConst.Rsl = ERsl.nml): void {
    this.showWatched(true, kind);
  }
  showChnlgeFail(kind: ArenaConst.Rsl = ERsl.nml): void {
    this.showWatched(false, kind);
  }

  /** Who has watched his battle in the arena finds himself there again; who went elsewhere meanwhile is left alone. */
  private showWatched(isWon: boolean, kind: ArenaConst.Rsl) {
    if (kind === ERsl.nml) {
      if (!g.MainCtrl.isCurFunc(funcGroup.fight)) return;
      this.returnToArena();
    }
    this.showResult(isWon, kind);
  }

  /** One that wasn't watched. */
  showSkippedFight(isWon: boolean): void {
    this.showResult(isWon, ERsl.nml);
    g.FightCtrl.resetFightType();
  }

  private showResult(isWon: boolean, kind: ArenaConst.Rsl) {
    this.rslType = kind;
    g.FightCtrl.openResult(isWon ? ViewConst.anSucUi : ViewConst.anFailUi, () => {
      this.dealArenaResultData();
      this.sendEvent(UPDATE_SUCCESS_RESULT_EVT, getFightSuccessInfo());
    }, ['arena.json', ...landscapeOf(isWon)]);
  }

  private returnToArena() {
    g.MainCtrl.returnFromBattle();
    this.opAnUi();
  }

  /** From a result, or from a record. */
  backToArena(): void {
    this.resetRcrdSt();
    for (const name of [ViewConst.anSucUi, ViewConst.anFailUi]) this.closeView(name);
    if (this.rslType === ERsl.swd) g.SwdCtrl.opMain();
    else if (!g.ViewMgr.viewIsVisible(ViewConst.anUi)) this.returnToArena();
    // A guide may have waited for the end of the battle.
    g.GuideCtrl.finishOpenRoleLevUi();
  }

  // ---- records

  /** Plays a battle from the list of records. */
  showFightRcrd(recordId: int64): void {
    this.rslType = ERsl.nml;
    this.isChkRcrd = g.FightCtrl.gCanFight(1);
    if (this.isChkRcrd) g.FightCtrl.send14009(recordId);
  }

  isShowRcrd(): boolean {
    return this.isChkRcrd;
  }
  resetRcrdSt(): void {
    this.isChkRcrd = false;
  }
}
