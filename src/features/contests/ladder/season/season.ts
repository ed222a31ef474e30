/** Operations of the ladder's controller: the season, where the player stands in it, and what that brings. */
import { g } from '../../../../core/g.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { daySeconds } from '../../../../core/utils/serverDay.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import * as KfLolConst from '../KfLolConst.ts';

/** The first half of a season has so many days, the contest of the best the last of them. */
const [daysOfHalf, daysOfKing] = [10, 3];
/** The tier from which on one may join that. */
const kingTier = 10;

export function send14301(): void {
  g.KfLolCtrl.snMsg(14301);
}

export function rv14301(state: KfLolConst.LadderState): void {
  const { KfLolCtrl } = g;
  KfLolCtrl.scmd14301 = state;
  KfLolCtrl.selZJSea = state.season_id;
  KfLolCtrl.sendEvent(KfLolConst.LADDER_SEASON_EVT, seasonOf(state));
  tellCounts();
  g.CFightCtrl.updateDwRp(getKfLolRed());
  KfLolCtrl.sendEvent(KfLolConst.LADDER_STANDING_EVT);
}

/** Where the player stands; none before the server has told it. */
export const getLolMainInfo = (): KfLolConst.LadderState | undefined => g.KfLolCtrl.scmd14301;

function seasonOf(state: KfLolConst.LadderState): KfLolConst.KfLolSeasonVo {
  const { season_id: seasonNum, area_id: seasonZone, season_start_time: seasonStarTime, season_end_time: seasonEndTime } = state;
  return {
    seasonNum, seasonZone, seasonZoneName: g.KfLolCtrl.m_curModel.gSeaInfoCfg(seasonZone)?.name, seasonStarTime, seasonEndTime,
    seasonUpEndTime: seasonStarTime + daysOfHalf * daySeconds, seasonKingTime: kingTime(state), canJoinKing: isCanJoinKing(),
  };
}

export function tellCounts(): void {
  const { scmd14301: state } = g.KfLolCtrl;
  if (state) g.KfLolCtrl.sendEvent(KfLolConst.LADDER_MATCHES_LEFT_EVT, { yppNum: state.left_count, remainBuyNum: state.left_buy_count });
}

/** What 斗法场 counts down to: the season's start, or its end; -1 outside of one. */
export function getOpenTime(): number {
  const { season_start_time: start = 0, season_end_time: end = 0 } = g.KfLolCtrl.scmd14301 ?? {};
  const now = g.NetMgr.getTime();
  return now < start ? start : now < end ? end : -1;
}

// ---- the contest of the best

const kingTime = ({ season_end_time }: KfLolConst.LadderState) => season_end_time - daysOfKing * daySeconds;

export function isOpenKinging(): boolean {
  const { scmd14301: state } = g.KfLolCtrl;
  return !!state && g.NetMgr.getTime() >= kingTime(state);
}

export function isCanJoinKing(): boolean {
  const { scmd14301: state, m_curModel: model } = g.KfLolCtrl;
  const needed = model.gDConValue(kingTier);
  return !!state && !!needed && state.max_level >= needed.val && isOpenKinging();
}

// ---- tiers

export const getDanInfo = (tier: number): KfLolConst.Tier | undefined => g.KfLolCtrl.m_curModel.getDanInfo(tier);

/** The next tier whose reward waits, or will. */
function nextReward({ level_rewards, max_level }: KfLolConst.LadderState) {
  const tier = Math.max(1, ...level_rewards.map(one => one.level)) + 1;
  const row = getDanInfo(tier);
  return row && { tier, row, isReached: max_level >= tier };
}

/** Tells the page of a contest: 0 is the regular one, 1 that of the best. */
export function getKfLolTabData(type: number): void {
  const { KfLolCtrl, GzlCtrl } = g;
  const { scmd14301: state } = KfLolCtrl;
  const row = state && getDanInfo(state.level);
  if (!state || !row) return;
  const next = nextReward(state);
  KfLolCtrl.sendEvent(KfLolConst.LADDER_PAGE_EVT, {
    type, canJoinKing: isCanJoinKing(), kingBegin: isOpenKinging(), danName: row.name, danIconKey: row.prefix, cond: row.cond, myRank: state.rank,
    progress: state.level_exp, maxProgress: row.need_exp, lanProgress: state.cache_exp,
    isShowProgress: !state.adv_res_list.length, resultList: state.adv_res_list.map(({ res }) => res), freeCount: state.free_count,
    zlRed: GzlCtrl.isShowRed, zlType: GzlCtrl.getInfo()?.isUpgrade ?? 0, nextDanName: getDanInfo(state.level + 1)?.name,
    nextGetDanName: next?.row.name, canGetDan: next?.tier, canGetDanReward: next?.isReached,
    rewardList: g.PropsCtrl.getRewardVoList(next?.row.frist_award),
  });
}

/** Takes the reward of a tier. */
export function send14312(level: number): void {
  g.KfLolCtrl.snMsg(14312, { level });
}

// ---- badges

/** Whether a match is free, or something waits to be taken, also in the battle pass. */
export function getKfLolRed(): boolean {
  const { scmd14301: state } = g.KfLolCtrl;
  if (!state || !g.FunOpenCtrl.check(FunOpenType.KFLOL, false)) return false;
  return state.free_count > 0 || !!nextReward(state)?.isReached || g.GzlCtrl.isShowRed;
}

/** The badge of the battle pass has changed. */
export function updateZlRed(isLit: boolean): void {
  g.CFightCtrl.updateDwRp(getKfLolRed());
  g.KfLolCtrl.sendEvent(KfLolConst.LADDER_PASS_BADGE_EVT, isLit);
}

/** Its paid side was bought. */
export function updateZlType(kind: number): void {
  g.KfLolCtrl.sendEvent(KfLolConst.LADDER_PASS_KIND_EVT, kind);
}

// ---- what each tier brings

export function openKfReRankUi(): void {
  g.KfLolCtrl.showView(ViewConst.kfRewardRankUi, ['kfLol.json']);
}

/** Tells what all tiers bring: 0 when they are first reached in a season, 1 after each half of it. */
export function gRankReData(kind: number): void {
  const { scmd14301: state, m_curModel: model } = g.KfLolCtrl;
  if (!state) return;
  const tiers = Array.from({ length: KfLolConst.SGC0 }, (_, index) => ({ danNum: index + 1, row: getDanInfo(index + 1) }));
  const list = tiers.flatMap(({ danNum, row }) => {
    const rewards = (kind ? row?.blance_award : row?.frist_award) ?? [];
    if (!row || !kind && !rewards.length) return [];
    return { danNum, danName: row.name, danIconKey: row.prefix, rewardList: g.PropsCtrl.getRewardVoList(rewards) };
  });
  g.KfLolCtrl.sendEvent(KfLolConst.LADDER_TIER_REWARDS_EVT, { myDanName: model.getDanName(state.level), list });
}
