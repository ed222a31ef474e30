/** Operations of the idle campaign: the gifts for stages that are passed. */
import { g } from '../../../core/g.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { splitArrayIntoChunks } from '../../../core/utils/data.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { STAGE_GIFTS_CHANGED_EVT } from './HangupConst.ts';
import type { StageAwardRow } from './HangupModel.ts';

/** How far the player is on the way to the next gift. */
export interface GiftProgress {
  /** The gift; of the last one, once all are taken. None if there are no gifts. */
  data?: StageAwardRow;
  curStage?: number;
  tarStage?: number;
}

type StageIds = { id: number }[];

const giftRows = () => g.HangupCtrl.m_curModel.getExtAdwData();

export function getCurExtAdw(rows: readonly StageAwardRow[]): GiftProgress {
  const data = rows.find(row => !checkIsHasGetById(row.stage_id));
  if (data) return { data, curStage: Math.min(g.HangupCtrl.lastPassedStage(), data.stage_id), tarStage: data.stage_id };
  const last = rows.at(-1);
  return last ? { data: last, curStage: last.stage_id, tarStage: last.stage_id } : {};
}

/** Whether the gift for a stage is taken. */
export function checkIsHasGetById(stageId: number): boolean {
  return !!g.HangupCtrl.m_stageBaseInfo?.ids.some(({ id }) => id === stageId);
}

/** Whether it can be taken. */
export function checkCanRewardByStageId(stageId: number): boolean {
  return !checkIsHasGetById(stageId) && g.HangupCtrl.m_curStageId > stageId;
}

export function isGetAllRewardHaoLi(): boolean {
  const { m_stageBaseInfo, m_curStageId } = g.HangupCtrl;
  const rows = giftRows();
  return !!m_stageBaseInfo && m_curStageId >= (rows.at(-1)?.stage_id ?? 0) && m_stageBaseInfo.ids.length >= rows.length;
}

/** Something has changed that gifts depend on. */
export function updateStageAward(): void {
  const ctrl = g.HangupCtrl;
  if (!ctrl.m_stageBaseInfo) return;
  if (ctrl.m_stageBaseInfo.show_new_task === 1) return ctrl.exeHgUi();
  if (!giftRows().length) return;
  ctrl.zzhlIsGetAll = isGetAllRewardHaoLi();
  exeOpenHangupHaoLiView();
}

/** Has the page of the gifts show them anew. */
export function exeOpenHangupHaoLiView(): void {
  g.HangupCtrl.sendEvent(STAGE_GIFTS_CHANGED_EVT);
}

// ---- the page of three

/** The page that holds the next gift. */
export function getCurShowHaoLiList(): StageAwardRow[] {
  const rows = giftRows();
  const { tarStage } = getCurExtAdw(rows);
  return splitArrayIntoChunks(rows).find(page => page.some(row => row.stage_id === tarStage)) ?? [];
}

/** What can be taken on that page; null without one. */
export function getCurCanGetHaoLiIdList(): StageIds | null {
  const page = getCurShowHaoLiList();
  return page.length ? page.filter(row => checkCanRewardByStageId(row.stage_id)).map(row => ({ id: row.stage_id })) : null;
}

/** Takes gifts, if the next one is reached; else a tip says how many stages are left. */
export function getExtAdw(ids: StageIds): void {
  const { data, curStage = 0, tarStage = 0 } = getCurExtAdw(giftRows());
  if (tarStage <= curStage) return g.HangupCtrl.snMsg(14109, { ids });
  g.ViewMgr.showTips(StringUtil.format(g.HangupCtrl.gLang(8600), tarStage - curStage, data?.show_name));
}

export function rv14109({ res, msg, ids }: Answer<14109>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  if (g.HangupCtrl.m_stageBaseInfo) g.HangupCtrl.m_stageBaseInfo.ids = ids;
  updateStageAward();
}

/** Whether the campaign's screen leads to the gifts: as long as any is left. */
export function getQianChouHaoLiIconIsShow(): boolean {
  if (!g.FunOpenCtrl.check(FunOpenType.QIAN_CHOU_HAO_LI, false)) return false;
  return !g.WelfareCtrl.isLogin10AllGet || !g.HangupCtrl.zzhlIsGetAll;
}
