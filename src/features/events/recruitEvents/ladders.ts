/** Operations of the events' controller: rewards for days, for payments, for jade spent, and for a hero's stars. */
import { g } from '../../../core/g.ts';
import { goalStatus } from '../activityHall/goals.ts';
import { EEnterType } from '../activityHall/DesenoActivityConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getModel, isOpen, place, show } from './standing.ts';
import { DAY_REWARDS_EVT, HERO_STAR_REWARDS_EVT, PAYMENT_REWARDS_EVT, SPENT_JADE_REWARDS_EVT } from './SwingGiftConst.ts';

/**
 * Keeps four ladders of rewards in step with the zone: for days, for payments, for jade spent and
 * for a hero's stars. A full answer fills the model; later answers bring a new total or a reward
 * taken, and change the steps of the stored ladder in place. Steps move from open to due to taken,
 * and after each change the ladder is shown again with word of whether anything is still due.
 * Changes for a ladder that isn't stored are ignored.
 */
interface Step {
  status: number;
}

const hasDue = (steps: readonly Step[]) => steps.some(({ status }) => status === goalStatus.due);

export function hearLadders(): void {
  const { SwingGiftCtrl: ctrl } = g;

  ctrl.aNetLit(19033, days => {
    // An answer for a closed event isn't stored, yet it is still passed on to be shown, so that
    // its entrance can be judged.
    if (isOpen(days)) getModel().scmd19033Data = days;
    showDays(days);
  });
  ctrl.aNetLit(19034, ({ day, ...taken }) => {
    const { scmd19033Data: days } = getModel();
    // The filter returns the stored steps themselves and not copies, so marking them changes the
    // model.
    if (ctrl.isGranted(taken) && days) showDays(days, days.list.filter(one => one.day === day));
  });

  ctrl.aNetLit(19040, payments => showPayments(getModel().scmd19040Data = payments));
  ctrl.aNetLit(19041, ({ activity_id, acc_charge }) => {
    const { scmd19040Data: payments } = getModel();
    // Also returns when no payments are stored yet, since undefined differs from the id.
    if (payments?.activity_id !== activity_id) return;
    payments.acc_charge = acc_charge;
    // The new sum replaces the old one, and a step is reached at its exact amount: with 100 paid,
    // steps of 60 and 100 become due and one of 300 stays open.
    reach(payments.acc_list.filter(({ money }) => money <= acc_charge));
    showPayments(payments);
  });
  ctrl.aNetLit(19042, ({ activity_id, money, ...taken }) => {
    const { scmd19040Data: payments } = getModel();
    // The reward is found by its amount of money, which serves as the step's key within the
    // activity.
    if (ctrl.isGranted(taken) && payments?.activity_id === activity_id) showPayments(payments, payments.acc_list.filter(one => one.money === money));
  });

  ctrl.aNetLit(19325, expenses => showExpenses(getModel().scmd19325Data = expenses));
  ctrl.aNetLit(19326, ({ activity_id, total }) => {
    const { scmd19325Data: expenses } = getModel();
    if (expenses?.activity_id !== activity_id) return;
    expenses.total = total;
    // Works as with payments, but compares the cost of a step with the total of jade spent.
    reach(expenses.acc_list.filter(({ cost }) => cost <= total));
    showExpenses(expenses);
  });
  ctrl.aNetLit(19327, ({ activity_id, cost, ...taken }) => {
    const { scmd19325Data: expenses } = getModel();
    if (ctrl.isGranted(taken) && expenses?.activity_id === activity_id) showExpenses(expenses, expenses.acc_list.filter(one => one.cost === cost));
  });

  ctrl.aNetLit(19081, stars => showStars(getModel().scmd19081Data = stars));
  ctrl.aNetLit(19082, ({ id, ...taken }) => {
    const { scmd19081Data: stars } = getModel();
    // Stars have no message of progress here: apart from a reward taken, their steps change when a
    // whole new 19081 arrives.
    if (ctrl.isGranted(taken) && stars) showStars(stars, stars.list.filter(one => one.id === id));
  });
}

// ---- requests: what there is, and to take a reward

export function send19033(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19033, { activity_id });
}
export function send19034(day: number): void {
  g.SwingGiftCtrl.snMsg(19034, { day });
}
export function send19040(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19040, { activity_id });
}
export function send19042(activity_id: number, money: number): void {
  g.SwingGiftCtrl.snMsg(19042, { activity_id, money });
}
export function send19325(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19325, { activity_id });
}
export function send19327(activity_id: number, cost: number): void {
  g.SwingGiftCtrl.snMsg(19327, { activity_id, cost });
}
export function send19081(): void {
  g.SwingGiftCtrl.snMsg(19081);
}
export function send19082(id: number): void {
  g.SwingGiftCtrl.snMsg(19082, { id });
}

// ---- answers

function reach(steps: readonly Step[]) {
  // Moves open steps alone. Without this test a new payment would make rewards already taken due
  // again.
  for (const step of steps) if (step.status === goalStatus.open) step.status = goalStatus.due;
}

/**
 * Callers pass steps here after the zone has granted them; the empty default means that nothing
 * was taken.
 */
function mark(taken: readonly Step[]) {
  for (const step of taken) step.status = goalStatus.taken;
}

function showDays(days: Answer<19033>, taken: readonly Step[] = []) {
  // Marked before hasDue looks, so that taking the last due reward puts the light out.
  mark(taken);
  // The entrance goes onto a copy, which leaves the stored days as the zone sent them.
  show({ ...days, entrance: EEnterType.swing }, hasDue(days.list), DAY_REWARDS_EVT);
}

/** What payments have earned can be taken when it's over too. */
function showPayments(payments: Answer<19040>, taken: readonly Step[] = []) {
  mark(taken);
  // Whether it is open and whether something is due are passed separately, as the second can
  // outlast the first. The event follows only if place agrees.
  if (place(payments, isOpen(payments), hasDue(payments.acc_list))) g.SwingGiftCtrl.sendEvent(PAYMENT_REWARDS_EVT);
}

function showExpenses(expenses: Answer<19325>, taken: readonly Step[] = []) {
  mark(taken);
  if (place(expenses, isOpen(expenses), hasDue(expenses.acc_list))) g.SwingGiftCtrl.sendEvent(SPENT_JADE_REWARDS_EVT);
}

function showStars(stars: Answer<19081>, taken: readonly Step[] = []) {
  mark(taken);
  // Stars are entered from midm, unlike the days, which use swing.
  show({ ...stars, entrance: EEnterType.midm }, hasDue(stars.list), HERO_STAR_REWARDS_EVT);
}
