/**
 * Operations of the tasks' controller: the general battle pass, a season with levels and tasks of its own. It has no screen: the city has
 * a button while it runs, badges tell what can be claimed, and daily tasks show the experience that they give there.
 */
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { ETaskState, EZLType, passReds as reds } from './AcvConst.ts';

type Claims = Answer<19122>;
type Task = Claims['week_tasks'][number];

const running = 1;

/** The city's button of each kind. */
const buttons: Record<number, number> = {
  [EZLType.type1]: EActivityId.zhanling1, [EZLType.type2]: EActivityId.zhanling2, [EZLType.type3]: EActivityId.zhanling3,
};

/** The season; none before the server has told it. */
export const gZLInfoDt = () => g.AcvCtrl.zlInfoDt;

/** The free rewards of all its levels. */
export const gZLLvCfgById = () => g.AcvCtrl.zlLevRwDt;

export function send19121(): void {
  g.AcvCtrl.snMsg(19121);
}

export function send19122(): void {
  g.AcvCtrl.snMsg(19122);
}

// ---- answers

export function scmd19121({ lev_award_list, ...info }: Answer<19121>): void {
  const before = g.AcvCtrl.zlInfoDt;
  if (before?.id && before.id !== info.id) g.RedCtrl.destroyRedDot(reds.root);
  g.AcvCtrl.zlLevRwDt = lev_award_list;
  g.AcvCtrl.zlInfoDt = info;
  showButton(info);
  updateAll();
}

/** One kind runs at a time. */
function showButton({ id, status }: Pick<Claims, 'id' | 'status'>) {
  if (status !== running) return g.CityCtrl.delAcivityBtn(buttons[id]);
  g.CityCtrl.addAcivityBtn(buttons[id]);
  for (const [kind, button] of Object.entries(buttons)) if (Number(kind) !== id) g.CityCtrl.delAcivityBtn(button);
}

export function scmd19122(claims: Claims): void {
  g.AcvCtrl.zlTskDt = claims;
  const { zlInfoDt } = g.AcvCtrl;
  if (zlInfoDt) {
    const { status, lev, is_adv } = claims;
    Object.assign(zlInfoDt, { status, lev, is_adv });
    g.RedCtrl.destroyRedDot(reds.root);
  }
  updateAll();
}

/** Rewards of levels were taken. */
export function scmd19123({ lev_award }: Answer<19123>): void {
  const { zlTskDt } = g.AcvCtrl;
  if (!zlTskDt) return;
  replace(zlTskDt.lev_award, lev_award, 'lev');
  for (const { lev } of lev_award) markLevel(lev, false);
  chkZLRed();
}

export function scmd19124({ week_tasks }: Answer<19124>): void {
  takeTasks('week_tasks', week_tasks);
}

export function scmd19125({ month_tasks }: Answer<19125>): void {
  takeTasks('month_tasks', month_tasks);
}

function takeTasks(list: 'week_tasks' | 'month_tasks', tasks: Task[]) {
  const { zlTskDt } = g.AcvCtrl;
  if (!zlTskDt) return;
  replace(zlTskDt[list], tasks, 'id');
  chkZLTskRed();
  chkZLRed();
}

/** New records take the places of those with the same key, or follow behind. */
function replace<One extends object>(list: One[], fresh: One[], key: keyof One) {
  for (const one of fresh) {
    const index = list.findIndex(other => other[key] === one[key]);
    list[index < 0 ? list.length : index] = one;
  }
}

/** Refusals of what no screen asks for. */
export function showPassRefusal({ res, msg }: Answer<19126>): void {
  if (!res) g.GlobalCtrl.showErrorMsg(msg);
}

// ---- badges

function updateAll() {
  chkZLLaRed();
  chkZLTskRed();
  chkZLRed();
}

const isRunning = () => g.AcvCtrl.zlInfoDt?.status === running;

/** Lights a badge under its parent, or ends it. */
function mark(name: string, parent: string, isLit: boolean) {
  if (isLit) g.RedCtrl.setRedDotState(name, parent, true);
  else g.RedCtrl.destroyRedDot(name, parent);
}

/** Keeps a badge with others below it only while one of them shows. */
function link(name: string, parent: string) {
  if (g.RedCtrl.getRedDotIsShow(name)) g.RedCtrl.setRedDotState(name, parent);
  else g.RedCtrl.destroyRedDot(name, parent);
}

/** Those of all levels. */
export function chkZLLaRed(): void {
  const { zlInfoDt, zlTskDt, zlLevRwDt = [] } = g.AcvCtrl;
  if (!zlInfoDt || !zlTskDt) return;
  for (const { lev, award } of zlLevRwDt) markLevel(lev, zlInfoDt.is_adv > 0 || award.length > 0);
}

/** What was claimed of a level decides; of one that has no record yet, whether it holds anything for the player. */
function markLevel(lev: number, hasRewards: boolean) {
  const { zlInfoDt, zlTskDt } = g.AcvCtrl;
  const claim = zlTskDt?.lev_award.find(one => one.lev === lev);
  const isDue = claim ? !claim.is_reward || !!zlInfoDt?.is_adv && !claim.is_adv_reward : hasRewards;
  mark(reds.level + lev, reds.levels, isRunning() && lev <= zlInfoDt!.lev && isDue);
}

/** Those of all tasks. */
export function chkZLTskRed(): void {
  const { zlInfoDt, zlTskDt } = g.AcvCtrl;
  if (!zlInfoDt || !zlTskDt) return;
  const isDue = ({ status }: Task) => status === ETaskState.finish && isRunning();
  for (const task of zlTskDt.week_tasks) mark(reds.weekTask + task.id, reds.weekTasks, isDue(task));
  for (const task of zlTskDt.month_tasks) mark(reds.monthTask + task.id, reds.monthTasks, isDue(task));
}

/** What stands above them. A season that is over lights nothing. */
export function chkZLRed(): void {
  const { zlInfoDt } = g.AcvCtrl;
  if (!zlInfoDt) return;
  if (isRunning()) {
    mark(reds.weekGift, reds.tasks, !zlInfoDt.is_reward_week && zlInfoDt.is_adv === 1);
    link(reds.levels, reds.root);
    for (const name of [reds.weekTasks, reds.monthTasks, reds.weekGift]) link(name, reds.tasks);
    link(reds.tasks, reds.root);
    g.CityCtrl.setAcivityBtnRed(buttons[zlInfoDt.id], g.RedCtrl.getRedDotIsShow(reds.root), reds.root);
  }
  if (!isRunning() || !g.RedCtrl.getRedDotIsShow(reds.root)) g.RedCtrl.destroyRedDot(reds.root);
  g.AcvCtrl.upActIcRed();
}
