/** Operations of the events' controller: draws of heroes that favour some of them. */
import { g } from '../../../../core/g.ts';
import { ECjType } from '../../../../core/lists/RechargeConst.ts';
import type { EventWith } from '../../../../core/mvc/event.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { EEnterType } from '../../activityHall/DesenoActivityConst.ts';
import { goalStatus } from '../../activityHall/goals.ts';
import { isWithinDay } from '../../halls/draws/EventDraw.ts';
import { getModel, light, show } from '../standing.ts';
import { chosen, feast, newcomers, showGuests } from './heroDraws.ts';
import {
  E20, E21, EVT19, EVT26, EVT27, EVT28, EVT29, EVT30, SCMD_19036, SCMD_19037, SCMD_19039, SCMD_19078, SCMD_19079, SCMD_19080,
} from '../SwingGiftConst.ts';

type Recruit = Answer<19036> | Answer<19078> | Answer<19340>;
type Drawn = Answer<19037> | Answer<19079> | Answer<19341>;

export function hearRecruits(): void {
  const { SwingGiftCtrl: ctrl } = g;

  ctrl.aNetLit(19036, recruit => {
    getModel().scmd19036Data = recruit;
    show(recruit, isDue(recruit), SCMD_19036);
    upDayNums();
  });
  ctrl.aNetLit(19037, drawn => {
    if (!take(drawn, getModel().scmd19036Data)) return;
    showGuests(feast, drawn);
    ctrl.sendEvent(SCMD_19037, drawn);
  });
  ctrl.aNetLit(19039, taken => ctrl.isGranted(taken) && setStages(taken, getModel().scmd19036Data, SCMD_19039));

  ctrl.aNetLit(19078, ({ ...recruit }) => {
    recruit.entrance = EEnterType.swing;
    getModel().scmd19078Data = recruit;
    show(recruit, isDue(recruit), SCMD_19078);
    sdXjzmCjEvt();
  });
  ctrl.aNetLit(19079, drawn => {
    if (!take(drawn, getModel().scmd19078Data)) return;
    showGuests(newcomers, drawn);
    ctrl.sendEvent(SCMD_19079, drawn);
  });
  ctrl.aNetLit(19080, taken => ctrl.isGranted(taken) && setStages(taken, getModel().scmd19078Data, SCMD_19080));

  ctrl.aNetLit(19340, recruit => {
    getModel().scmd19340Data = recruit;
    show(recruit, isDue(recruit), EVT26);
    sdXbXjzmCjEvt();
  });
  ctrl.aNetLit(19341, drawn => {
    if (!take(drawn, getModel().scmd19340Data)) return;
    showGuests(chosen, drawn);
    ctrl.sendEvent(EVT27, drawn);
  });
  ctrl.aNetLit(19342, answer => {
    if (!ctrl.isGranted(answer)) return;
    choose(answer.base_id);
    ctrl.closeXjSelUi();
  });
  ctrl.aNetLit(19343, taken => void ctrl.isGranted(taken));
  ctrl.aNetLit(19344, stages => setStages(stages, getModel().scmd19340Data, EVT28));
}

// ---- requests

export function send19036(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19036, { activity_id });
}
export function send19078(): void {
  g.SwingGiftCtrl.snMsg(19078);
}
export function send19340(): void {
  g.SwingGiftCtrl.snMsg(19340);
}

/** Draw once or ten times. */
export function send19037(times: number): void {
  draw(19037, times, ECjType.xszm);
}
export function send19079(times: number): void {
  draw(19079, times, ECjType.xjzm);
}
export function send19341(times: number): void {
  draw(19341, times, ECjType.xbxjzm);
}

/** Take what a number of draws has earned. */
export function send19039(stage: number): void {
  g.SwingGiftCtrl.snMsg(19039, { stage });
}
export function send19080(stage: number): void {
  g.SwingGiftCtrl.snMsg(19080, { stage });
}
export function send19343(stage: number): void {
  g.SwingGiftCtrl.snMsg(19343, { stage });
}

/** Chooses the hero that is favoured. */
export function send19342(base_id: number): void {
  g.SwingGiftCtrl.snMsg(19342, { base_id });
}

/** One after another, and no more than the day allows. */
function draw(command: 19037 | 19079 | 19341, times: number, kind: number) {
  const { SwingGiftCtrl: ctrl } = g;
  if (ctrl.m_isReqing) return g.ViewMgr.showTips('招募正在进行中');
  if (!isWithinDay(kind, times)) return;
  ctrl.m_isReqing = true;
  ctrl.snMsg(command, { times });
}

/** Who has seen what was drawn can draw again. */
export function resetRecruitStatus(): void {
  g.SwingGiftCtrl.m_isReqing = false;
}

// ---- answers

const isDue = ({ left_free_times, stage_list }: Recruit) => left_free_times > 0 || stage_list.some(({ status }) => status === goalStatus.due);

/** Heroes were drawn, or the player reads why not; answers whether the event is known. */
function take(drawn: Drawn, recruit: Recruit | undefined): boolean {
  resetRecruitStatus();
  if (drawn.res !== 1) g.RecruitCtrl.tellFailure(drawn.msg);
  if (drawn.res !== 1 || !recruit) return false;
  // Not every draw tells of the stages.
  const { left_free_times, next_free_time, left_up_times, cur_stage, stage_list } = { ...recruit, ...drawn };
  Object.assign(recruit, { left_free_times, next_free_time, left_up_times, cur_stage, stage_list });
  light(recruit, isDue(recruit));
  return true;
}

function setStages({ cur_stage, stage_list }: Answer<19344>, recruit: Recruit | undefined, told: EventWith<[]>) {
  if (!recruit) return;
  Object.assign(recruit, { cur_stage, stage_list });
  light(recruit, isDue(recruit));
  g.SwingGiftCtrl.sendEvent(told);
}

function choose(hero: number) {
  for (const one of getModel().scmd19340Data?.up_list ?? []) one.status = Number(one.base_id === hero);
  g.SwingGiftCtrl.sendEvent(EVT29, hero);
}

// ---- how many draws were made today, for their pages

type CounterEvent = typeof EVT19;

function sdCjEvt(kind: number, told: CounterEvent) {
  const counter = g.RechargeCtrl.getCjInfo(kind);
  if (counter) g.SwingGiftCtrl.sendEvent(told, counter);
}

export function upDayNums(): void {
  sdCjEvt(ECjType.xszm, EVT19);
}
export function sdXjzmCjEvt(): void {
  sdCjEvt(ECjType.xjzm, E21);
}
export function sdXbXjzmCjEvt(): void {
  sdCjEvt(ECjType.xbxjzm, EVT30);
}
/** Of restrictions. */
export function sdTgysCjEvt(): void {
  sdCjEvt(ECjType.tgys, E20);
}
