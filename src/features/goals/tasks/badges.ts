/** Operations of the tasks' controller: its badges, on its tabs, in the city and in the campaign. */
import { g } from '../../../core/g.ts';
import { EActType } from '../../../core/lists/NCityConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { ETaskState, passReds, TASK_PAGE_BADGE_EVT } from './AcvConst.ts';

const isOpen = () => g.FunOpenCtrl.check(FunOpenType.TASK, false);

/** An achievement waits … */
export const gHvGain = (): boolean => !!g.AcvCtrl.acvDt?.some(({ status }) => status === 1) && isOpen();

/** … a daily task … */
export const gHvGainTsk = (): boolean => !!g.AcvCtrl.taskDt?.some(({ status }) => status === ETaskState.finish) && isOpen();

/** … or a box. */
export const gHvTskAwrd = (): boolean => !!g.AcvCtrl.tskStateLs?.some(status => status === ETaskState.finish) && isOpen();

export const updateTaskViewRed = (): boolean => gHvGainTsk() || gHvTskAwrd();

/** Anything at all, the general battle pass included. */
export const gHvGainAct = (): boolean => gHvGain() || updateTaskViewRed() || g.RedCtrl.getRedDotIsShow(passReds.root);

export function upTskPageRed(): void {
  g.AcvCtrl.sendEvent(TASK_PAGE_BADGE_EVT, 0, updateTaskViewRed());
  upTaskMainRed();
}

export function upPageRed(): void {
  g.AcvCtrl.sendEvent(TASK_PAGE_BADGE_EVT, 1, gHvGain());
  upTaskMainRed();
}

export function upTaskMainRed(): void {
  g.CityCtrl.setActBtnRed(EActType.task, updateTaskViewRed() || gHvGain(), RedType.main_task_type);
}

export function upActIcRed(): void {
  const isRed = gHvGainAct();
  g.CityCtrl.setAchieveActRed(isRed);
  g.HangupCtrl.setAchieveActRed(isRed);
}
