/** Operations of the festivals' controller: rewards for tasks, for each day that the player comes, and for days on which he pays. */
import { g } from '../../../core/g.ts';
import type { EventWith } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { activityIds, EEnterType } from '../activityHall/DesenoActivityConst.ts';
import { goalStatus } from '../activityHall/goals.ts';
import { isOpen, type Placed, place } from '../recruitEvents/standing.ts';
import { FESTIVAL_HERO_STARS_EVT, FESTIVAL_RECHARGE_DAYS_EVT, FESTIVAL_SIGN_IN_EVT, FESTIVAL_TASKS_EVT } from './MidAutumnActivityConst.ts';

/**
 * The one field that stars, days and tasks share. The objects passed as steps are the entries of
 * the stored answers themselves, so a status written here changes the model.
 */
interface Step {
  status: number;
}

const getModel = () => g.MidAutumnActivityCtrl.getCurlModel();

/**
 * Registers what to do with each answer. A full list is stored and then shown. An answer to taking
 * a reward carries the key of one entry, and what is left of it goes to isGranted. If that
 * refuses, or if no list has come yet, nothing changes.
 */
export function hearPresents(): void {
  const { MidAutumnActivityCtrl: ctrl } = g;

  ctrl.aNetLit(19140, stars => showStars(getModel().scmd19140Data = stars));
  ctrl.aNetLit(19141, ({ id, ...taken }) => {
    const { scmd19140Data: stars } = getModel();
    if (ctrl.isGranted(taken) && stars) showStars(stars, stars.list.filter(one => one.id === id));
  });

  ctrl.aNetLit(19145, signIn => showSignIn(getModel().scmd19145Data = signIn));
  // The entry is found by its day, not by its position in the list. An unknown day gives an empty
  // selection: nothing is marked, and the standing is merely worked out again.
  ctrl.aNetLit(19146, ({ day, ...taken }) => {
    const { scmd19145Data: signIn } = getModel();
    if (ctrl.isGranted(taken) && signIn) showSignIn(signIn, signIn.list.filter(one => one.day === day));
  });

  ctrl.aNetLit(19150, recharges => showRecharges(getModel().scmd19150Data = recharges));
  ctrl.aNetLit(19151, ({ day, ...taken }) => {
    const { scmd19150Data: recharges } = getModel();
    if (ctrl.isGranted(taken) && recharges) showRecharges(recharges, recharges.list.filter(one => one.day === day));
  });
  // Days are counted in both lists of this answer, so the same number may stand in each. 19151
  // therefore marks entries of list and this one entries of tar_list; mixing them would mark the
  // wrong reward.
  ctrl.aNetLit(19152, ({ day, ...taken }) => {
    const { scmd19150Data: recharges } = getModel();
    if (ctrl.isGranted(taken) && recharges) showRecharges(recharges, recharges.tar_list.filter(one => one.day === day));
  });

  ctrl.aNetLit(19155, tasks => showTasks(getModel().scmd19155Data = tasks));
  ctrl.aNetLit(19156, ({ id, ...taken }) => {
    const { scmd19155Data: tasks } = getModel();
    if (ctrl.isGranted(taken) && tasks) showTasks(tasks, tasks.list.filter(one => one.id === id));
  });
  // Brings changes to some tasks only. With tasks 1, 2 and 3 known and 2 in the answer, find gives
  // undefined for 1 and 3, which Object.assign ignores, so they stay as they were. A task that
  // isn't known yet is not added. The page is told once, after the loop.
  ctrl.aNetLit(19157, ({ list }) => {
    const { scmd19155Data: tasks } = getModel();
    if (!tasks) return;
    for (const task of tasks.list) Object.assign(task, list.find(({ id }) => id === task.id));
    showTasks(tasks);
  });
}

// ---- requests: what there is, and to take a reward

export function send19140(): void {
  g.MidAutumnActivityCtrl.snMsg(19140);
}
export function send19141(id: number): void {
  g.MidAutumnActivityCtrl.snMsg(19141, { id });
}
export function send19145(activity_id: number): void {
  g.MidAutumnActivityCtrl.snMsg(19145, { activity_id });
}
export function send19146(day: number): void {
  g.MidAutumnActivityCtrl.snMsg(19146, { day });
}
export function send19150(): void {
  g.MidAutumnActivityCtrl.snMsg(19150);
}
export function send19151(day: number): void {
  g.MidAutumnActivityCtrl.snMsg(19151, { day });
}
export function send19152(day: number): void {
  g.MidAutumnActivityCtrl.snMsg(19152, { day });
}
export function send19155(activity_id: number): void {
  g.MidAutumnActivityCtrl.snMsg(19155, { activity_id });
}
export function send19156(id: number): void {
  g.MidAutumnActivityCtrl.snMsg(19156, { id });
}

// ---- answers

/** Marks what was taken; the hall is lit while more can be, which ends with the event. */
function show(event: Placed & { status: number }, steps: readonly Step[], taken: readonly Step[], told: EventWith<[]>) {
  // Must come before the search for due steps below, since taken holds the same objects as steps.
  // Of two due rewards, taking one leaves the hall lit; taking the second puts it out.
  for (const step of taken) step.status = goalStatus.taken;
  const isOn = event.status > 0;
  // The event goes out only if place returns something truthy, so pages hear nothing of an
  // activity that it turns down.
  if (place(event, isOn, isOpen(event) && steps.some(({ status }) => status === goalStatus.due))) g.MidAutumnActivityCtrl.sendEvent(told);
}

/** Of one activity only, which belongs to the feast's hall. */
function showStars(stars: Answer<19140>, taken: readonly Step[] = []) {
  // The answer has no entrance that place could use, so a copy gets one. The copy is shallow: its
  // entries are still those of the model, and marks made on them last. Stars of another activity
  // are stored but not shown.
  if (stars.activity_id === activityIds.heroStars) show({ ...stars, entrance: EEnterType.swing }, stars.list, taken, FESTIVAL_HERO_STARS_EVT);
}

const showSignIn = (signIn: Answer<19145>, taken: readonly Step[] = []) => show(signIn, signIn.list, taken, FESTIVAL_SIGN_IN_EVT);

/**
 * Both lists count for one light. The joined array is new, but its entries are the stored ones.
 */
const showRecharges = (recharges: Answer<19150>, taken: readonly Step[] = []) =>
  show(recharges, [...recharges.list, ...recharges.tar_list], taken, FESTIVAL_RECHARGE_DAYS_EVT);

/**
 * Serves three answers: the full list, a reward taken and a change in progress. The last passes no
 * taken steps, so it only looks again for what is due.
 */
const showTasks = (tasks: Answer<19155>, taken: readonly Step[] = []) => show(tasks, tasks.list, taken, FESTIVAL_TASKS_EVT);
