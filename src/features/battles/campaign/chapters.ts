/** Operations of the idle campaign: opening chapters, and their list. */
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { withRows } from './gains.ts';
import { CAMPAIGN_CHAPTERS_EVT } from './HangupConst.ts';
import type { ChapterRow } from './records.ts';

/** The list looks so many chapters ahead. */
const ahead = 9;

/** Opens the chapter that waits. */
export function activeNextChapter(): void {
  const ctrl = g.HangupCtrl;
  const chapter_id = ctrl.m_needActiveChapterId;
  if (!chapter_id) return;
  ctrl.m_needActiveChapterId = 0;
  ctrl.snMsg(14108, { chapter_id });
}

export function recvActiveChapterResult({ res, msg, next_id }: Answer<14108>): void {
  const ctrl = g.HangupCtrl;
  // It also tells which chapter waits on after a refusal.
  ctrl.reqHangupBaseInfo();
  if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
  ctrl.updateCurStage(next_id);
  ctrl.comfirmUpdateChallengeView();
  ctrl.openChapterEffUi();
}

/** Hands the list of chapters to its screen. */
export function initChapterView(): void {
  const { m_curStageId, m_curModel: model } = g.HangupCtrl;
  const current = model.getStageData(m_curStageId)?.chapter;
  if (!current) return;
  const rows: ChapterRow[] = [];
  for (let chapter = current + ahead; chapter > 0; chapter--) {
    if (model.getIsChapterExist(chapter)) rows.push(rowOf(chapter, current));
  }
  g.HangupCtrl.sendEvent(CAMPAIGN_CHAPTERS_EVT, rows, current, false);
}

function rowOf(chapter: number, current: number): ChapterRow {
  const { m_curStageId, m_curModel: model } = g.HangupCtrl;
  const stageId = chapter === current ? m_curStageId : model.getChapterFirstStageId(chapter);
  const row: ChapterRow = {
    num: chapter, chapterName: model.getChapterName(chapter), bgIndex: model.getChapterBgIndex(chapter), isPass: chapter < current,
  };
  if (chapter === current) row.hgContent = model.getHgChapterContent(chapter, stageId);
  if (chapter > current) Object.assign(row, lockOf(model.getStageLimitLv(stageId)));
  if (!stageId) return row;
  const rewards = model.getStageAllAwardData(stageId);
  return { ...row, awardsInfo: model.getStageHgInfo(stageId) ?? undefined, itemData: rewards ? withRows(rewards) : undefined };
}

const lockOf = (level: number) => level > g.RoleCtrl.getRoleLv() ? { limitLv: level } : { isLock: true };
