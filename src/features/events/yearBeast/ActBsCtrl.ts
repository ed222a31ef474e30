import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { embattleSecType, embattleType } from '../../../core/lists/EmbattleConst.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { format } from '../../../core/text/StringUtil.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { rewardsOf } from '../../goals/passes/steps.ts';
import type { Ranking, RankRow } from '../halls/ranking/EventRanking.ts';
import {
  type BeastState, type BuffSlot, type FightResult, type ShownBox, YEAR_BEAST_BOXES_EVT, YEAR_BEAST_BUFFS_EVT, YEAR_BEAST_EVT,
  YEAR_BEAST_RANKING_EVT,
} from './ActBsConst.ts';
import { ActBsModel } from './ActBsModel.ts';

/** The beast of the year's end: the player makes it stronger, and its defeat counts the more. */
export class ActBsCtrl extends CtrlBase<ActBsModel> {
  override m_curModel = new ActBsModel();
  /** None until the server has told it. */
  bsDt?: BeastState;
  rslDt?: FightResult;
  rankDt?: Ranking;
  myRank = 0;

  override regNetLit(): void {
    this.aNetLit(19201, answer => this.isGranted(answer) && this.setState(this.stateOf(answer)));
    this.aNetLit(19202, answer => {
      // The row has shown it already.
      if (!this.isGranted(answer) && this.bsDt) this.sendEvent(YEAR_BEAST_EVT, this.bsDt);
    });
    for (const command of [19203, 19205] as const) this.aNetLit(command, answer => void this.isGranted(answer));
    this.aNetLit(19204, answer => void (this.isGranted(answer) && (this.rslDt = this.resultOf(answer))));
    this.aNetLit(19206, answer => this.isGranted(answer) && this.sendEvent(YEAR_BEAST_RANKING_EVT, this.rankDt = rankingOf(answer)));
    this.aNetLit(19207, answer => {
      if (!this.isGranted(answer)) return;
      this.myRank = answer.my_rank;
      this.opRankRw();
    });
    this.aNetLit(19208, answer => {
      if (!this.isGranted(answer) || !this.bsDt) return;
      this.setState({ ...this.bsDt, resBC: this.bsDt.resBC - 1, resFC: this.bsDt.resFC + 1 });
    });
  }

  override clearCtrlState(): void {
    this.bsDt = this.rslDt = this.rankDt = undefined;
    this.myRank = 0;
  }

  /** How the last fight went, for the screen of victories. */
  get _rslDt(): FightResult | undefined {
    return this.rslDt;
  }

  // ---- requests

  send19201(): void {
    this.snMsg(19201);
  }
  /** Puts a buff into its slot, or drops it: an `ESel`. */
  send19202(opera_type: number, buff_id: number): void {
    this.snMsg(19202, { opera_type, buff_id });
  }
  /** Fights, as soon as the line-up stands. */
  send19203(): void {
    if (this.bsDt) this.snMsg(19203, { buff_list: this.bsDt.bfDts.map(({ id }) => ({ id })) });
  }
  send19205(): void {
    this.snMsg(19205);
  }
  send19206(): void {
    this.snMsg(19206);
  }
  send19207(): void {
    this.snMsg(19207);
  }
  send19208(): void {
    this.snMsg(19208);
  }

  // ---- what the server tells

  private stateOf(answer: Answer<19201>): BeastState {
    const { m_curModel: model } = this;
    const { score: aSc, difficulty_lev: hDif, box_type: hAwLv } = answer;
    const open = answer.buff_list.map(({ id }, index): BuffSlot => ({ id, isUL: true, config: id ? model.gBfCfgById(id) : model.gFstCfgByGpId(index + 1) }));
    const locked = model.gBfCfgByDif(hDif);
    const nAwCfg = model.gAwCfgByBoxLv(hAwLv + 1);
    return {
      uId: answer.unique_id, aSt: answer.activity_status, eTime: answer.end_time, cTime: answer.close_time, aSc, hDif, hAwLv,
      resFC: answer.remain_enter_num, resBC: answer.remain_buy_num, cAwCfg: model.gAwCfgByBoxLv(hAwLv), nAwCfg,
      isGot: !!nAwCfg && aSc >= nAwCfg.score_condition, baseSc: model.gBaseSc, maxFC: model.gMaxFC,
      bfDts: locked ? [...open, { id: 0, isUL: false, config: locked }] : open, bfSc: model.gBfAScore(open), bfDif: model.gBfADif(open),
      skCfgs: [1, 2, 3, 4].map(number => ({ ...g.FightCtrl.getCurlModel().getSkillData(model.gSkId(number)), id: model.gSkId(number) })),
    };
  }

  private resultOf({ is_win, difficulty_lev: hDif, add_lev: cDif, add_score: gSc, unlock_buff_list }: Answer<19204>): FightResult {
    const bfDts = unlock_buff_list.flatMap(({ id }) => {
      const config = this.m_curModel.gBfCfgById(id);
      return config ? [{ id, config }] : [];
    });
    return { isW: is_win === 1, hDif, cDif, gSc, bfDts };
  }

  private setState(state: BeastState) {
    this.bsDt = state;
    this.sendEvent(YEAR_BEAST_EVT, state);
    const { aSt, eTime, cTime, isGot, resFC } = state;
    if (aSt !== activityStatus.open && aSt !== activityStatus.end) return g.CityCtrl.delAcivityBtn(EActivityId.actBs);
    g.CityCtrl.addAcivityBtn(EActivityId.actBs);
    if (aSt === activityStatus.open) g.CityCtrl.setAcivityBtnTime(EActivityId.actBs, eTime, 'actBs');
    else g.CityCtrl.setAcivityBtnTime(EActivityId.actBs, cTime, 'actBsEnd');
    g.CityCtrl.setAcivityBtnRed(EActivityId.actBs, isGot || resFC > 0);
  }

  // ---- screens

  /** Links lead here too when it is over. */
  opActBsUi(): void {
    if (!this.bsDt || this.bsDt.aSt === activityStatus.close || this.bsDt.aSt === activityStatus.close2) return g.ViewMgr.showTips('活动已结束');
    this.showView(ViewConst.actBsUi, ['actboss.json', ...['', '1', '2'].map(part => `actboss/cj_bg_ns${part}.jpg`)]);
  }

  /** The screen has been created. */
  exeActBsUi(): void {
    this.send19201();
  }

  opHelp(): void {
    g.ETCtrl.opETdescUi([537, 539, 541, 543, 545].map(key => ({ title: this.gLang(key), desc: this.gLang(key + 1) })));
  }

  opSkTips(skill: number): void {
    if (skill > 0) g.TipsCtrl.showSkillTips(skill);
  }

  /** The unit by which the server knows the two bosses who share a line-up; an `embattleSecType`. */
  getEmbattleOrder(battle: number): number {
    const units: Record<number, number> = { [embattleSecType.hyBoss]: 1, [embattleSecType.actBs]: 2 };
    return units[battle] ?? 3;
  }

  // ---- fights

  chanllenge(): void {
    const { bsDt } = this;
    if (bsDt && bsDt.resFC < 1) {
      if (bsDt.resBC > 0) this.addNums();
      else this.shLang(547);
    } else if (g.FightCtrl.gCanFight()) {
      g.EmbattleCtrl.openEmbattle(embattleType.actBs, embattleSecType.actBs);
    }
  }

  /** Offers one more fight; answers whether it could. */
  addNums(): boolean {
    const { bsDt, m_curModel: model } = this;
    if (!bsDt) return false;
    const obstacle = bsDt.resBC <= 0 ? 533 : bsDt.resFC >= bsDt.maxFC ? 534 : 0;
    if (obstacle) {
      this.shLang(obstacle);
      return false;
    }
    const cost = model.gBuyCost(Math.min(model.gBuyCount - bsDt.resBC + 1, model.gBuyCount));
    g.AlertCtrl.confirm(format(this.gLang(532), cost), () => this.send19208());
    return true;
  }

  // ---- buffs

  /** Offers the buffs of a slot. */
  opBf(slot: BuffSlot | undefined): void {
    if (!slot?.config) return;
    const { group, unlock_lev } = slot.config;
    if (!slot.isUL) return g.ViewMgr.showTips(format(this.gLang(531), unlock_lev));
    this.showViewThen(ViewConst.actBsBf, () => this.sendEvent(YEAR_BEAST_BUFFS_EVT, this.m_curModel.gBfCfgsByGpId(group, slot.id)));
  }

  // ---- boxes

  /** Takes the next one, or shows them. */
  opAwBox(): void {
    if (!this.bsDt) return;
    if (this.bsDt.isGot) this.send19205();
    else this.showViewThen(ViewConst.actBsAw, () => this.sendEvent(YEAR_BEAST_BOXES_EVT, this.shownBoxes()));
  }

  /** The first ones in any case; behind them up to the next to come, and one more for who has come far. */
  private shownBoxes(): ShownBox[] {
    const { hAwLv } = this.bsDt!;
    const boxes: ShownBox[] = [];
    let [counter, isFurther] = [1, false];
    for (const { box_type: level, score_condition: awSc, box_award } of this.m_curModel.gAwCfgs) {
      const isGot = level <= hAwLv;
      boxes.push({ isGot, awSc, itemLs: rewardsOf(box_award) });
      if (level >= this.m_curModel.gShowLv && !isGot && !isFurther) break;
      if (level - 2 <= counter) continue;
      counter++;
      isFurther = isGot;
    }
    return boxes;
  }

  // ---- the ranking

  opRank(): void {
    this.showView(ViewConst.actBsRank);
    this.send19206();
  }

  /** What the ranks bring. */
  opRankRw(): void {
    const { myRank: rank } = this;
    const rows = this.m_curModel.gRankRw.map(({ low: rank1, up: rank2, award }) => ({ rank1, rank2, rwDtLs: rewardsOf(award) }));
    const myLt = rows.filter(({ rank1, rank2 }) => rank1 <= rank && rank <= rank2).flatMap(({ rwDtLs }) => rwDtLs);
    g.RankRwCtrl.opRankRw({ descTxt: this.gLang(549), rank, rwLs: rows, myLt });
  }
}

function rankingOf({ my_rank: mRank, my_score: mSc, rank_list }: Answer<19206>): Ranking {
  const rows = rank_list.map(({ rank, name, score: aSc, role_id: id, lev: level, looks }): RankRow => ({ rank, name, aSc, head: { id, level, looks } }));
  return { mRank, mSc, first: rows.find(({ rank }) => rank === 1), rankLs: rows.filter(({ rank }) => rank !== 1) };
}
