/** Operations of the tasks' controller: achievements. Of each kind the server lists the next one. */
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import {
  ACHIEVEMENT_ADDED_EVT, ACHIEVEMENT_CLAIMED_EVT, ACHIEVEMENT_PROGRESS_EVT, ACHIEVEMENTS_EVT, type AchievementVo, EState,
} from './AcvConst.ts';
import { rewardsOf } from './rewards.ts';

/** As the server counts. */
const [inProgress, claimable] = [0, 1];

export function send12501(): void {
  g.AcvCtrl.snMsg(12501);
}

/** Claims one. */
export function send12503(id: number): void {
  g.AcvCtrl.snMsg(12503, { id });
}

/** Tells the page all of them: those that can be claimed lead. */
export function upAcvPage(): void {
  const { acvDt } = g.AcvCtrl;
  if (!acvDt) return;
  const rows = acvDt.flatMap(record => describe(record) ?? []);
  const isDue = ({ state }: AchievementVo) => state === EState.finish;
  g.AcvCtrl.sendEvent(ACHIEVEMENTS_EVT, [...rows.filter(isDue), ...rows.filter(row => !isDue(row))]);
}

/** One that the tables don't know isn't shown. */
function describe({ id, progress, status }: Answer<12501>['achieve_list'][number]): AchievementVo | undefined {
  const row = g.AcvCtrl.m_curModel.gAcvCfgById(id);
  const state = status === inProgress ? EState.doing : status === claimable ? EState.finish : EState.none;
  return row && {
    achieveId: id, name: row.name, maxValue: row.client_value, achiType: row.type, curValue: progress, itemGroup: rewardsOf(row.award), state,
  };
}

// ---- answers

export function scmd12501({ achieve_list }: Answer<12501>): void {
  g.AcvCtrl.acvDt = achieve_list;
  upAcvPage();
  updateBadges();
}

/** One has moved on, or a new one is there. */
export function scmd12502({ id, progress }: Answer<12502>): void {
  const { acvDt } = g.AcvCtrl;
  const target = g.AcvCtrl.m_curModel.gAcvCfgById(id)?.client_value;
  if (!acvDt || target === undefined) return;
  const isDone = progress >= target;
  const known = acvDt.find(one => one.id === id);
  if (known) {
    known.progress = progress;
    if (isDone) known.status = claimable;
    g.AcvCtrl.sendEvent(ACHIEVEMENT_PROGRESS_EVT, id, progress, isDone ? EState.finish : EState.doing);
  } else {
    const record = { id, progress, status: isDone ? claimable : inProgress };
    if (isDone) acvDt.unshift(record);
    else acvDt.push(record);
    g.AcvCtrl.sendEvent(ACHIEVEMENT_ADDED_EVT, describe(record)!, isDone);
  }
  updateBadges();
}

export function scmd12503({ res, msg, id }: Answer<12503>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const index = g.AcvCtrl.acvDt?.findIndex(one => one.id === id) ?? -1;
  if (index >= 0) {
    g.AcvCtrl.acvDt!.splice(index, 1);
    g.AcvCtrl.sendEvent(ACHIEVEMENT_CLAIMED_EVT, id);
  }
  updateBadges();
}

function updateBadges() {
  g.AcvCtrl.upPageRed();
  g.AcvCtrl.upActIcRed();
}
