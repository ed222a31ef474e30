/** Operations of the trial's controller: what stages and ranks bring, and the badges. */
import { g } from '../../../core/g.ts';
import { embattleHelpType as helps } from '../../../core/lists/EmbattleConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getRewardVoList } from '../../../ui/item/rewards.ts';
import { earnedBy } from './estimate.ts';
import { EState, PassGuanRed, TRIAL_BADGES_EVT, TRIAL_GAINS_EVT, TRIAL_RANKING_EVT, TRIAL_RED, TRIAL_START_RED } from './ETConst.ts';
import type { StageReward } from './ETModel.ts';

// ---- for each stage, once a day

/** A stage was passed before the player's eyes. */
export function addHFightId(id: number): void {
  const { ETCtrl } = g;
  if (ETCtrl.endLsData?.psIds.includes(id) || ETCtrl.hFightIdLs.includes(id)) return;
  ETCtrl.hFightIdLs.push(id);
  ETCtrl.sendEvent(TRIAL_GAINS_EVT, gAccuRw());
}

/** What the day's stages have brought so far. */
export function gAccuRw(): { coin: number; exp: number } {
  const { endLsData, hFightIdLs, m_curModel } = g.ETCtrl;
  return earnedBy([...endLsData?.psIds ?? [], ...hFightIdLs].map(id => m_curModel.getTriaGuanKa(id)?.award));
}

// ---- for the first clear of some

/** The next one that the player hasn't taken; none after the last. */
export function nextReward(): StageReward | undefined {
  const highest = g.ETCtrl.endLsData?.fAwrdIds.at(-1) ?? 0;
  return g.ETCtrl.m_curModel.stageRewards.find(({ id }) => id > highest);
}

export function sd11032(id: number): void {
  g.ETCtrl.snMsg(11032, { id });
}

export function rv11032({ res, msg }: Answer<11032>): void {
  if (res) g.ETCtrl.sd11030(1);
  else g.GlobalCtrl.showErrorMsg(msg);
}

// ---- ranks

/** Asks for the best of the board. */
export function gETRankData(): void {
  g.RankCtrl.getEndlessTriaRankDataList();
}

export function setRankData({ list, self_rank }: Answer<15001>): void {
  g.ETCtrl.myRank = self_rank;
  g.ETCtrl.sendEvent(TRIAL_RANKING_EVT, list.map(({ rank, name, val1 }) => ({ rank, name, num: val1.dataNum })), self_rank);
}

/** Shows what ranks are worth. */
export function opETRankSys(): void {
  const { m_curModel, myRank: rank } = g.ETCtrl;
  const shown = (award: string[]) => getRewardVoList(award).flatMap(one => one ?? []);
  g.RankRwCtrl.opRankRw({
    rank, descTxt: '排行奖励在0点后通过邮件发送',
    rwLs: m_curModel.getRankData().map(({ min: rank1, max: rank2, award }) => ({ rank1, rank2, rwDtLs: shown(award) })),
    myLt: shown(m_curModel.bandOf(rank)?.award ?? []),
  });
}

// ---- badges

/** Those of a mode in which lent heroes help; the trial's own too. */
export function updateRed(kind: number = helps.emdless): void {
  const { ETCtrl, FunOpenCtrl, RedCtrl, RoleCtrl } = g;
  if (kind === helps.expedition) return;
  ETCtrl.cDisPatchRed(kind);
  if (kind === helps.singCamp) return void g.DailyDungeonCtrl.sScHelpRed(ETCtrl.isNobodyLent(kind));
  const isOpen = RoleCtrl.getRoleLv() >= FunOpenCtrl.getFunOpenLev(FunOpenType.ET_LV);
  const { endLsData: state } = ETCtrl;
  RedCtrl.setRedDotState(TRIAL_START_RED, TRIAL_RED, isOpen && state?.status === EState.ready);
  RedCtrl.setRedDotState(PassGuanRed, TRIAL_RED, isOpen && !!state && (nextReward()?.id ?? Infinity) <= state.maxId);
  ETCtrl.sendEvent(TRIAL_BADGES_EVT);
  g.EpncCtrl.chkEpncRed();
}

/** Something waits in the trial. */
export const gLessARed = (): boolean => g.RedCtrl.getRedDotIsShow(TRIAL_RED);
