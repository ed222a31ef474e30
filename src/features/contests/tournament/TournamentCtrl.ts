import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BASE_ID_BET } from '../../../ui/item/PropsConst.ts';
import { getRewardVoList } from '../../../ui/item/rewards.ts';
import type { Edition } from './editions.ts';
import { tournaments } from './evenings.ts';
import type { BetRecord, BracketEntry, ContestState, Honours } from './records.ts';
import {
  contestStatus, tabType, TOURNAMENT_BET_SIDE_EVT, TOURNAMENT_BRACKET_EVT, TOURNAMENT_LAST_RESULT_EVT, TOURNAMENT_MATCH_BOUTS_EVT,
  TOURNAMENT_OWN_BETS_EVT, TOURNAMENT_PAIR_EVT,
} from './WarlordsConst.ts';
import { WarlordsModel } from './WarlordsModel.ts';

/** In milliseconds: so often it is looked whether a battle is over; its result, or the next one, may take a moment. */
const patience = 500;
const quietLooks = 2;

/** A tournament: 128 fight for the crown while the others bet. The server runs it; both editions do the same. */
export abstract class TournamentCtrl extends CtrlBase<WarlordsModel> {
  override m_curModel: WarlordsModel;
  /** The prizes open as soon as the player's rank is known. */
  private isRw = false;
  /** The two whose bouts were asked for. */
  private info: BracketEntry[] = [];
  /** The bout that plays, or played last. */
  private watched?: int64;
  /** What opens when the battle under way is over. */
  private waiting: (() => void)[] = [];
  private timer = 0;

  constructor(readonly edition: Edition) {
    super();
    this.m_curModel = new WarlordsModel(edition);
  }

  override regNetLit(): void {
    const { commands } = this.edition;
    const model = this.m_curModel;
    this.aNetLit(commands.start, () => this.atPeace(() => this.oWarSTipsUi()));
    this.aNetLit(commands.state, state => {
      model.setState(state);
      this.showButton(state);
    });
    this.aNetLit(commands.ownMatch, match => model.setOwnMatch(match));
    this.aNetLit(commands.betMatch, match => model.setBetMatch(match));
    this.aNetLit(commands.bracket, bracket => model.sendEvent(TOURNAMENT_BRACKET_EVT, bracket));
    this.aNetLit(commands.bet, answer => {
      if (!this.isGranted(answer)) return;
      this.closeView(this.edition.views.bet);
      model.setBet(answer);
    });
    this.aNetLit(commands.honours, this.recvHonours);
    this.aNetLit(commands.worship, answer => {
      if (this.isGranted(answer)) model.setWorshipped(answer.pos);
    });
    this.aNetLit(commands.history, this.recvHistory);
    this.aNetLit(commands.lastResult, result => model.sendEvent(TOURNAMENT_LAST_RESULT_EVT, result));
    this.aNetLit(commands.sides, ({ list }) => model.setSides(list));
    this.aNetLit(commands.end, champions => {
      model.champions = champions;
      // Whoever looks at the best four sees the new ones, whom nobody has worshipped yet.
      if (model.select_tab_index === tabType.tabIndex_1 && g.ViewMgr.viewIsVisible(this.edition.views.main)) this.askHonours();
      this.atPeace(() => {
        this.closeView(this.edition.views.start);
        this.oWarETipsUi();
      });
    });
    this.aNetLit(commands.payout, ({ coin }) => this.atPeace(() => g.BackpackCtrl.showAwGUi([{ base_id: BASE_ID_BET, num: coin }])));
    // The page has drawn it already.
    this.aNetLit(commands.rearrange, ({ res, msg }) => {
      g.GlobalCtrl.showErrorMsg(msg);
      if (!res) this.askOwnMatch();
    });
    this.aNetLit(commands.bets, answer => this.sendEvent(TOURNAMENT_OWN_BETS_EVT, parseJc(answer)));
  }

  override reqDataBeforeEnter(): void {
    this.askState();
  }

  override clearCtrlState(): void {
    this.m_curModel.clear();
    this.isRw = false;
    this.info = [];
    this.watched = undefined;
    this.waiting = [];
    g.Schedule.removeTimesCall(this.timer);
    this.timer = 0;
  }

  /** Nobody is called away from a battle, nor told how it ends before he has seen it. */
  private atPeace(open: () => void) {
    this.waiting.push(open);
    let quiet = 0;
    this.timer ||= g.Schedule.timesCall(patience, 0, () => {
      quiet = g.FightCtrl.isShowOn() ? 0 : quiet + 1;
      if (quiet < quietLooks) return;
      g.Schedule.removeTimesCall(this.timer);
      this.timer = 0;
      for (const one of this.waiting.splice(0)) one();
    });
  }

  // ---- the city's button

  /** What the button says while the contest has such a status. */
  protected abstract readonly buttonTexts: { readonly [status: number]: string | undefined };

  protected showButton({ status, end_time }: ContestState) {
    const { button, kind } = this.edition;
    const text = this.buttonTexts[status];
    const counts = status === (kind === 'cross' ? contestStatus.waits : contestStatus.announced);
    if (!text && !counts) return g.CityCtrl.delAcivityBtn(button);
    g.CityCtrl.addAcivityBtn(button);
    if (text) g.CityCtrl.setActivyBtnDesc(button, text);
    else if (kind === 'cross') g.CityCtrl.setAcivityBtnTime(button, this.m_curModel.getOpenTime());
    else g.CityCtrl.setAcivityBtnTime(button, end_time, 'warlords');
  }

  // ---- requests

  askState(): void {
    this.snMsg(this.edition.commands.state);
  }
  askOwnMatch(): void {
    this.m_curModel.ownMatch = undefined;
    this.snMsg(this.edition.commands.ownMatch);
  }
  askBetMatch(): void {
    this.m_curModel.betMatch = undefined;
    this.snMsg(this.edition.commands.betMatch);
  }
  askBracket(): void {
    this.snMsg(this.edition.commands.bracket);
  }
  askHonours(): void {
    this.snMsg(this.edition.commands.honours);
  }
  askLastResult(): void {
    this.snMsg(this.edition.commands.lastResult);
  }
  askBets(): void {
    this.snMsg(this.edition.commands.bets);
  }
  /** Bets so many coins on a player. */
  bet(id: int64, num: number): void {
    this.snMsg(this.edition.commands.bet, { id, num });
  }
  /** One of the best four, by his place. */
  worship(pos: number): void {
    this.snMsg(this.edition.commands.worship, { pos });
  }
  /** The player's heroes stand so from now on. */
  rearrange(list: { pos: number; id: number }[]): void {
    this.snMsg(this.edition.commands.rearrange, { list });
  }
  /** Plays a bout; who has left it while it goes on is taken back there. */
  watch(recordId: int64): void {
    const isOn = g.FightCtrl.isBattleOn();
    const isTournament = g.FightCtrl.isJudgeFightType(tournaments[this.edition.kind].fight);
    if (isOn && isTournament && this.watched?.isEqual(recordId)) return g.MainCtrl.selectMainFunc(funcGroup.fight);
    if (!isOn) this.watched = recordId;
    this.play(recordId);
  }
  protected abstract play(recordId: int64): void;
  /** Opens the board. */
  abstract showRanking(): void;

  // ---- screens

  openWarMainUi(tab: number = tabType.tabIndex_1): void {
    if (!g.FunOpenCtrl.check(tournaments[this.edition.kind].needs)) return;
    const model = this.m_curModel;
    model.select_tab_index = tab === tabType.tabIndex_1 && model.isRunning ? tabType.tabIndex_2 : tab;
    this.showView(this.edition.views.main, [...this.edition.resources]);
  }

  /** Asks how much the player bets on one of the two: 0 left, 1 right. */
  oWarCtSelUi(index: number): void {
    if (!this.m_curModel.betMatch?.guess_coin) return g.ViewMgr.showTips('竞猜筹码不足');
    this.showViewThen(this.edition.views.bet, () => this.sendEvent(TOURNAMENT_BET_SIDE_EVT, index));
  }

  /** The player's bets. */
  showJcUi(): void {
    this.showView(this.edition.views.bets);
  }

  oWarSTipsUi(): void {
    this.openUnguided(this.edition.views.start);
  }
  oWarETipsUi(): void {
    this.openUnguided(this.edition.views.end);
  }
  oWarLInfoUi(): void {
    this.openUnguided(this.edition.views.lastResult);
  }
  private openUnguided(view: string) {
    if (!g.GuideCtrl.isGuideIng) this.showView(view, ['warlords2.json']);
  }

  // ---- prizes

  /** What ranks bring, with the player's own as it is now. */
  oWarARankUi(): void {
    this.isRw = true;
    this.askHonours();
  }

  private recvHonours(honours: Honours) {
    this.m_curModel.setHonours(honours);
    if (this.isRw) this.sRwView(honours.rank);
    this.isRw = false;
  }

  sRwView(rank: number): void {
    const rewardsOf = (texts: string[] = []) => getRewardVoList(texts).filter(one => one !== null);
    const rwLs = this.m_curModel.gRAList().map(({ low, up, show_award }) => ({ rank1: low, rank2: up, rwDtLs: rewardsOf(show_award) }));
    const myLt = rewardsOf(this.m_curModel.gRACfg(rank)?.show_award);
    g.RankRwCtrl.opRankRw({ descTxt: '排行奖励在活动结束后邮件发送', rank, rwLs, myLt });
  }

  // ---- bouts that are over

  /** Those of a match, by its two entries in the bracket. */
  oWarCtVUi(pair: BracketEntry[]): void {
    if (!pair.length) return;
    this.info = pair;
    const [{ stage, id: role_id }] = pair;
    this.snMsg(this.edition.commands.history, { stage, role_id });
  }

  private recvHistory(history: Answer<14248>) {
    if (!history.his_list.length) return g.ViewMgr.showTips('暂无历史对战信息');
    this.showViewThen(this.edition.views.videos, () => {
      this.sendEvent(TOURNAMENT_PAIR_EVT, this.info);
      this.m_curModel.sendEvent(TOURNAMENT_MATCH_BOUTS_EVT, history);
    });
  }
}

/** The player's bets, as the list shows them. */
export const parseJc = ({ list }: Answer<14254>): BetRecord[] => list.map(one => ({
  id1: one.id1, sId1: one.zone_id1, name1: one.name1, looks1: one.looks1, coin1: one.guess_coin1, isWin1: one.res1 === 1,
  id2: one.id2, sId2: one.zone_id2, name2: one.name2, looks2: one.looks2, coin2: one.guess_coin2, isWin2: one.res2 === 1,
  oCoin: one.old_coin, nCoin: one.new_coin, result: one.result === 1, time: one.time,
}));
