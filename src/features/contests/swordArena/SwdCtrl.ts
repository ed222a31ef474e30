import { g } from '../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { tabType } from '../../../core/lists/ShopConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getRewardVoList } from '../../../ui/item/rewards.ts';
import { IFightType } from '../crossFight/CFConst.ts';
import * as SwdConst from './SwdConst.ts';
import { SwdModel } from './SwdModel.ts';

const { EVType } = SwdConst;

/** The kind of reminder that leads here. */
const swordReminder = 3;

/** 诸天论道, the ranking of all zones' players by duels. The server decides them all. */
export class SwdCtrl extends CtrlBase<SwdModel> {
  override m_curModel = new SwdModel();
  /** None before the server has told it. */
  bsDt?: SwdConst.SwordBase;
  private rivals: SwdConst.SwordRival[] = [];
  private champions: SwdConst.SwordChampion[] = [];
  /** While the list of records stands, the server is asked only once for each of its pages. */
  private readonly duels = new Map<SwdConst.DuelsOf, SwdConst.SwordDuel[]>();
  /** Whom the player looks at: himself, since other rivals may come meanwhile. */
  private chosen?: SwdConst.SwordRival;
  /** A battle was chosen from the records, and leads back there. */
  private isVdo = false;
  private hasNews = false;

  override regNetLit(): void {
    this.aNetLit(14211, this.recvBase);
    for (const command of [14212, 14213, 14222] as const) this.aNetLit(command, answer => void this.isGranted(answer));
    this.aNetLit(14214, answer => this.isGranted(answer) && this.tellRivals(answer.enemy_list));
    this.aNetLit(14215, answer => this.isGranted(answer) && this.sendEvent(SwdConst.SWORD_ARENA_RANKING_EVT, answer));
    this.aNetLit(14216, answer => this.isGranted(answer) && this.tellChampions(answer.top_rank_list));
    this.aNetLit(14217, this.recvDuels);
    this.aNetLit(14218, this.recvLike);
    this.aNetLit(14219, answer => this.isGranted(answer) && g.ArenaCtrl.setChanllInfo(answer));
    this.aNetLit(14220, this.recvRival);
    this.aNetLit(14221, this.recvPurchase);
    this.aNetLit(14223, answer => this.isGranted(answer) && this.tellNews(true));
    this.aNetLit(14225, this.ask);
  }

  override reqDataBeforeEnter(): void {
    this.snMsg(14211);
  }

  override clearCtrlState(): void {
    this.bsDt = this.chosen = undefined;
    this.rivals = [];
    this.champions = [];
    this.hasNews = false;
    this.resetIsVdo();
  }

  /** The arena has changed, or its screen opens. */
  private ask() {
    this.snMsg(14211);
    if (g.ViewMgr.viewIsVisible(ViewConst.swdMain)) this.snMsg(14216);
  }

  // ---- when it is open

  get opSwd(): boolean {
    return g.GlobalCtrl.serverStatus?.kfarena_status === 1;
  }

  /** When it begins, or ends; -1 while neither is known. */
  getOpenTime(): number {
    const { next_time = 0, end_time = 0 } = this.bsDt ?? {};
    const now = g.NetMgr.getTime();
    return this.opSwd && [next_time, end_time].find(time => time > now) || -1;
  }

  /** Whether the server takes challenges now. */
  get isF(): boolean {
    return !!this.bsDt?.can_challenge && this.bsDt.next_time <= g.NetMgr.getTime();
  }

  // ---- badges

  private get isLevelReached(): boolean {
    return g.RoleCtrl.getRoleLv() >= g.FunOpenCtrl.getFunOpenLev(FunOpenType.CROSS_FIGHT);
  }

  /** A challenge is left. */
  get _isFRed(): boolean {
    return this.opSwd && this.isLevelReached && this.isF && this.bsDt!.remain_count > 0;
  }
  /** One of the best three can still be liked. */
  get _isLRed(): boolean {
    return this.opSwd && this.isLevelReached && this.champions.some(({ is_thumb }) => !is_thumb);
  }
  /** There are records that the player hasn't seen. */
  get _isRRed(): boolean {
    return this.opSwd && this.isLevelReached && this.hasNews;
  }

  isShowRed(): boolean {
    return g.FunOpenCtrl.check(FunOpenType.SWD, false) && (this._isFRed || this._isLRed || this._isRRed);
  }

  private tellReds() {
    this.sendEvent(SwdConst.SWORD_ARENA_LIKE_BADGE_EVT, this._isLRed);
    this.sendEvent(SwdConst.SWORD_ARENA_RECORD_BADGE_EVT, this._isRRed);
    g.CFightCtrl.upSwdRed(this._isFRed || this._isLRed || this._isRRed);
  }

  private tellNews(isNew: boolean) {
    this.hasNews = isNew;
    this.tellReds();
  }

  // ---- the main screen

  /** Shows it, if it is open to the player; on top of it the records, if a replay leads back there. */
  opMain(isRcd = false): void {
    const leastLevel = Number(g.CFightCtrl.m_curModel.getConfigByKey(IFightType.swd)?.cond1);
    if (!this.opSwd) return g.ViewMgr.showTips('暂未开启');
    if (!g.FunOpenCtrl.check(FunOpenType.SWD)) return;
    if (!((g.GlobalCtrl.worldLev ?? 0) >= leastLevel)) return g.ViewMgr.showTips('暂未开启');
    this.showViewThen(ViewConst.swdMain, () => {
      this.ask();
      if (isRcd) this.opVideo();
    }, ['sword.json', 'arena.json', 'sword/jm_bg_middle.jpg']);
    if (g.CityCtrl.gHasTsDt(swordReminder)) g.CityCtrl.sd11204(swordReminder);
  }

  private recvBase(base: SwdConst.SwordBase) {
    if (!this.isGranted(base)) return;
    this.bsDt = base;
    this.sendEvent(SwdConst.SWORD_ARENA_STANDING_EVT, base);
    this.tellReds();
  }

  private tellRivals(rivals: SwdConst.SwordRival[]) {
    this.rivals = rivals;
    this.sendEvent(SwdConst.SWORD_ARENA_RIVALS_EVT, rivals);
  }

  /** Other rivals. */
  send14213(): void {
    this.snMsg(14213);
  }

  opHelp(): void {
    g.TipsCtrl.showTipsByNum(7508);
  }

  opShop(): void {
    g.ShopCtrl.openShopUi(tabType.Swd);
  }

  /** Who fights for the player while he is away. */
  opDefense(): void {
    g.EmbattleCtrl.openEmbattle(embattleType.swdDf, embattleSecType.swdDf);
  }

  // ---- duels

  /** Looks at one of the rivals before the duel; who has no challenge left is offered one. */
  chanllenge(index: number): void {
    const rival = this.rivals[index];
    if (!this.bsDt || !rival) return;
    if (this.bsDt.remain_count < 1) return this.offer('7506');
    if (!this.isF) return this.shLang('7501');
    if (!g.FightCtrl.gCanFight()) return;
    this.chosen = rival;
    this.snMsg(14220, { id: rival.id });
  }

  /** Unless the player has left by now. */
  private recvRival(rival: Answer<14220>) {
    if (!rival.res || !g.ViewMgr.viewIsVisible(ViewConst.swdMain)) return;
    this.showViewThen(ViewConst.swdFight, () => this.sendEvent(SwdConst.SWORD_ARENA_RIVAL_DETAILS_EVT, rival), ['sword.json']);
  }

  /** The duel with the rival whom the player looks at. */
  send14212(): void {
    if (this.chosen && g.FightCtrl.gCanFight()) this.snMsg(14212, { index: this.chosen.index, id: this.chosen.id });
  }

  /** Sells a challenge, if one can still be bought; otherwise the text of a key says no. */
  private offer(refusal: string) {
    if (this.bsDt!.remain_buy_count > 0) this.addNums();
    else this.shLang(refusal);
  }

  /** Answers whether there is one to buy. */
  addNums(): boolean {
    const left = this.bsDt?.remain_buy_count;
    if (left === undefined) return false;
    if (left <= 0) {
      this.shLang('7514');
      return false;
    }
    const count = this.m_curModel.gBuyCount();
    const price = this.m_curModel.gBuyCost(Math.min(count, count - left + 1));
    const question = `是否花费<font color='#177a06'>${price}仙玉</font>购买<font color='#177a06'>1</font>次挑战次数？`;
    g.AlertCtrl.confirm(question, () => this.snMsg(14221));
    return true;
  }

  private recvPurchase(answer: Answer<14221>) {
    if (!this.isGranted(answer) || !this.bsDt) return;
    this.recvBase({ ...this.bsDt, remain_count: this.bsDt.remain_count + 1, remain_buy_count: this.bsDt.remain_buy_count - 1 });
  }

  /** Wins all challenges that are left, without a better rank. */
  aKeySweep(): void {
    if (!this.bsDt) return;
    if (this.bsDt.remain_count < 1) return this.offer('7206');
    if (!this.isF) return this.shLang('7515');
    g.AlertCtrl.confirm(this.gLang('7504'), () => this.snMsg(14222));
  }

  // ---- the ranking, and what it brings

  opRank(): void {
    this.showViewThen(ViewConst.swdRank, () => this.snMsg(14215), ['sword.json']);
  }

  opRankRw(): void {
    const rank = this.bsDt?.my_rank_lev ?? 0;
    const bands = this.m_curModel.gRankRw().map(({ low, up, award }) => ({ rank1: low, rank2: up, rwDtLs: getRewardVoList(award).filter(one => one !== null) }));
    const own = bands.find(({ rank1, rank2 }) => rank1 <= rank && rank <= rank2);
    g.RankRwCtrl.opRankRw({ descTxt: this.gLang('7516'), rank, rwLs: bands, myLt: own?.rwDtLs ?? [] });
  }

  // ---- the best three

  opInfo(): void {
    this.showViewThen(ViewConst.swdInfo, () => this.snMsg(14216), ['sword.json', 'sword/ztld_podium.png']);
  }

  private tellChampions(champions: SwdConst.SwordChampion[]) {
    this.champions = champions;
    this.sendEvent(SwdConst.SWORD_ARENA_CHAMPIONS_EVT, champions);
    this.tellReds();
  }

  /** Likes one of them. */
  send14218(place: number): void {
    const champion = this.champions[place];
    if (champion) this.snMsg(14218, { index: champion.index, rank: champion.rank, id: champion.id });
  }

  private recvLike(answer: Answer<14218>) {
    if (!this.isGranted(answer)) return;
    this.tellChampions(this.champions.map(one => one.rank === answer.rank ? { ...one, thumb_num: one.thumb_num + 1, is_thumb: 1 } : one));
  }

  // ---- records

  get _isVdo(): boolean {
    return this.isVdo;
  }

  opVideo(): void {
    this.showViewThen(ViewConst.swdVdo, () => {
      this.isVdo = true;
      this.send14217(EVType.self);
      this.snMsg(14224);
      this.tellNews(false);
    }, ['sword.json']);
  }

  /** Shows a page of them. */
  send14217(type: SwdConst.DuelsOf): void {
    const known = this.duels.get(type);
    if (known?.length) this.sendEvent(SwdConst.SWORD_ARENA_DUELS_EVT, known);
    else this.snMsg(14217, { type });
  }

  private recvDuels(answer: Answer<14217>) {
    if (!this.isGranted(answer)) return;
    this.duels.set(answer.type === EVType.self ? EVType.self : EVType.top, answer.my_list);
    this.sendEvent(SwdConst.SWORD_ARENA_DUELS_EVT, answer.my_list);
  }

  replayVdo(recordId: int64): void {
    if (g.FightCtrl.gCanFight(1)) g.FightCtrl.send14009(recordId);
  }

  clsVideo(): void {
    this.closeView(ViewConst.swdVdo);
    this.resetIsVdo();
  }

  /** The player goes elsewhere. */
  resetIsVdo(): void {
    this.isVdo = false;
    this.duels.clear();
  }
}
