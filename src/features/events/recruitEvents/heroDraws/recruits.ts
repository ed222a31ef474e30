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
  FAVOURED_HERO_CHOSEN_EVT, FAVOURED_HERO_DRAW_EVT, FAVOURED_HERO_DRAWS_TODAY_EVT, FAVOURED_HERO_STAGES_EVT, FAVOURED_HEROES_DRAWN_EVT,
  FEAST_DRAW_EVT, FEAST_DRAWS_TODAY_EVT, FEAST_HEROES_DRAWN_EVT, FEAST_STAGES_EVT, NEW_HERO_DRAW_EVT, NEW_HERO_DRAWS_TODAY_EVT,
  NEW_HERO_STAGES_EVT, NEW_HEROES_DRAWN_EVT, RESTRICTION_DRAWS_TODAY_EVT,
} from '../SwingGiftConst.ts';

/**
 * Connects three hero draws, the feast, the newcomers and the festival's, with the zone. An answer
 * with the state of a draw is stored in the model and shown; a draw's answer is merged into that
 * state before the guests are shown; stage rewards replace the stages. All three draws share one
 * lock, m_isReqing, set when a draw is sent and released when its answer arrives. The counts of
 * draws made today come from another controller and are passed on as events of their own.
 */
type Recruit = Answer<19036> | Answer<19078> | Answer<19340>;
type Drawn = Answer<19037> | Answer<19079> | Answer<19341>;

/**
 * Registers the listeners, with the same pattern for each draw: its state, what was drawn, and
 * what a stage has given. The state has to arrive first, because the later answers change the
 * stored object and do nothing to the model without it.
 */
export function hearRecruits(): void {
  const { SwingGiftCtrl: ctrl } = g;

  ctrl.aNetLit(19036, recruit => {
    // Stored before it is told, since the draw's record reads the model and would otherwise give
    // the old state.
    getModel().scmd19036Data = recruit;
    show(recruit, isDue(recruit), FEAST_DRAW_EVT);
    upDayNums();
  });
  ctrl.aNetLit(19037, drawn => {
    // A refusal, or a draw whose state isn't known, ends here: no guests are shown and no event is
    // sent.
    if (!take(drawn, getModel().scmd19036Data)) return;
    showGuests(feast, drawn);
    ctrl.sendEvent(FEAST_HEROES_DRAWN_EVT, drawn);
  });
  ctrl.aNetLit(19039, taken => ctrl.isGranted(taken) && setStages(taken, getModel().scmd19036Data, FEAST_STAGES_EVT));

  // Works on a shallow copy, so the entrance is added to the model's record and not to the answer
  // itself.
  ctrl.aNetLit(19078, ({ ...recruit }) => {
    recruit.entrance = EEnterType.swing;
    getModel().scmd19078Data = recruit;
    show(recruit, isDue(recruit), NEW_HERO_DRAW_EVT);
    sdXjzmCjEvt();
  });
  ctrl.aNetLit(19079, drawn => {
    if (!take(drawn, getModel().scmd19078Data)) return;
    showGuests(newcomers, drawn);
    ctrl.sendEvent(NEW_HEROES_DRAWN_EVT, drawn);
  });
  ctrl.aNetLit(19080, taken => ctrl.isGranted(taken) && setStages(taken, getModel().scmd19078Data, NEW_HERO_STAGES_EVT));

  ctrl.aNetLit(19340, recruit => {
    getModel().scmd19340Data = recruit;
    show(recruit, isDue(recruit), FAVOURED_HERO_DRAW_EVT);
    sdXbXjzmCjEvt();
  });
  ctrl.aNetLit(19341, drawn => {
    if (!take(drawn, getModel().scmd19340Data)) return;
    showGuests(chosen, drawn);
    ctrl.sendEvent(FAVOURED_HEROES_DRAWN_EVT, drawn);
  });
  ctrl.aNetLit(19342, answer => {
    if (!ctrl.isGranted(answer)) return;
    // The heroes are marked and the page told before the popup closes. A refused choice changes
    // nothing and leaves the popup open.
    choose(answer.base_id);
    ctrl.closeXjSelUi();
  });
  // Checks the grant and nothing more; this draw's stages come separately in 19344.
  ctrl.aNetLit(19343, taken => void ctrl.isGranted(taken));
  ctrl.aNetLit(19344, stages => setStages(stages, getModel().scmd19340Data, FAVOURED_HERO_STAGES_EVT));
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
  // The kind names the counter that limits the day, so it has to match the draw's own counter in
  // heroDraws.ts.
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
  // One lock serves all the draws, so a feast draw under way also holds back the festival's.
  if (ctrl.m_isReqing) return g.ViewMgr.showTips('招募正在进行中');
  if (!isWithinDay(kind, times)) return;
  // Set after both checks. If it were set earlier, a draw refused for the day's limit would send
  // nothing, and no answer would come to release it.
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
  // Released before the result is looked at, so a refused draw can be tried again.
  resetRecruitStatus();
  if (drawn.res !== 1) g.RecruitCtrl.tellFailure(drawn.msg);
  if (drawn.res !== 1 || !recruit) return false;
  // Not every draw tells of the stages.
  const { left_free_times, next_free_time, left_up_times, cur_stage, stage_list } = { ...recruit, ...drawn };
  // The drawn values win and absent ones keep what was known: an answer without stage_list leaves
  // the old stages. Naming the five fields keeps res, msg and hero_list out of the record. The
  // object is changed in place, so the model needs no new assignment.
  Object.assign(recruit, { left_free_times, next_free_time, left_up_times, cur_stage, stage_list });
  // Judged after the merge: when the last free draw is gone, the light depends on whether a stage
  // is still due.
  light(recruit, isDue(recruit));
  return true;
}

/**
 * Serves 19039, 19080 and 19344 alike. Stages that arrive before their draw's state are dropped,
 * and no event is sent.
 */
function setStages({ cur_stage, stage_list }: Answer<19344>, recruit: Recruit | undefined, told: EventWith<[]>) {
  if (!recruit) return;
  Object.assign(recruit, { cur_stage, stage_list });
  light(recruit, isDue(recruit));
  g.SwingGiftCtrl.sendEvent(told);
}

function choose(hero: number) {
  // Gives the chosen hero status 1 and the others 0, so the former favourite is cleared in the
  // same pass. A hero outside the list would leave them all at 0.
  for (const one of getModel().scmd19340Data?.up_list ?? []) one.status = Number(one.base_id === hero);
  g.SwingGiftCtrl.sendEvent(FAVOURED_HERO_CHOSEN_EVT, hero);
}

// ---- how many draws were made today, for their pages

type CounterEvent = typeof FEAST_DRAWS_TODAY_EVT;

function sdCjEvt(kind: number, told: CounterEvent) {
  const counter = g.RechargeCtrl.getCjInfo(kind);
  // Without a counter for this kind nothing is sent, so listeners never receive an undefined one.
  if (counter) g.SwingGiftCtrl.sendEvent(told, counter);
}

export function upDayNums(): void {
  sdCjEvt(ECjType.xszm, FEAST_DRAWS_TODAY_EVT);
}
export function sdXjzmCjEvt(): void {
  sdCjEvt(ECjType.xjzm, NEW_HERO_DRAWS_TODAY_EVT);
}
export function sdXbXjzmCjEvt(): void {
  sdCjEvt(ECjType.xbxjzm, FAVOURED_HERO_DRAWS_TODAY_EVT);
}
/** Of restrictions. */
export function sdTgysCjEvt(): void {
  sdCjEvt(ECjType.tgys, RESTRICTION_DRAWS_TODAY_EVT);
}
