import type { Answer } from '../../../src/net/schema/index.ts';
import { answer, type Desk, type Feature, type Orders, push, refuse } from '../../desk.ts';
import { enterRealm, isRipe, openTasks, realms, tasksIn } from '../../rules/goals/realm.ts';
import type { Role } from '../../role.ts';
import { takeTask, type TaskState, ToldTasks } from '../../rules/tasks.ts';
import { Told } from '../../server/told.ts';
import { reward } from '../items/bag.ts';

/** What the client knows: the realm, and how far its tasks are. */
const toldRealm = new Told<number>();
const toldTasks = new ToldTasks();

const listed = (tasks: readonly TaskState[]) => tasks.map(({ id, ...state }) => ({ task_id: id, ...state }));

function stateOf(role: Role): Answer<12401> {
  const tasks = openTasks(role);
  toldRealm.set(role, role.realm_lv);
  toldTasks.mark(role, tasks);
  return { vip_lv: role.realm_lv, task_list: listed(tasks), buy_list: [] };
}

/** As much as the message about progress can carry. */
const mostProgress = 0xffff;

/** What has moved on since the client heard of it; a new realm as a whole. */
function tell(role: Role): void {
  const known = toldRealm.get(role);
  if (known === undefined) return;
  const steps = toldTasks.steps(role, openTasks(role));
  if (role.realm_lv !== known || steps.some(({ progress }) => progress > mostProgress)) push(role, 12401, stateOf(role));
  else if (steps.length) push(role, 12402, { task_list: listed(steps) });
}

const desk = {
  12401: role => stateOf(role),
  12403: (role, { task_id }) => {
    const { gains } = takeTask(role, role.realm_tasks, tasksIn(role.realm_lv), task_id) ?? refuse(12403, '境界任务尚未完成');
    reward(role, [...gains]);
    return { res: 1, msg: '', task_id };
  },
  12405: (role, { vip_lev }) => {
    if (vip_lev !== role.realm_lv + 1 || !isRipe(role)) refuse(12405, '尚不能突破此境界');
    enterRealm(role, vip_lev);
    return { res: 1, msg: '', vip_lev };
  },
} satisfies Desk;

const orders = {
  /** One of this realm's tasks that are left, by its place; without a number all of them. */
  完成境界任务: (role, [word]) => {
    const tasks = openTasks(role);
    const chosen = word ? tasks.slice(Number(word) - 1, Number(word)) : tasks;
    if (!chosen.length) refuse(12096, `当前境界还有${tasks.length}个任务`);
    role.realm_tasks.done.push(...chosen.filter(({ status }) => !status).map(({ id }) => id));
  },
  设置境界等级: (role, [word]) => {
    const level = Number(word);
    if (!realms[level]) refuse(12096, `境界等级须为0至${Object.keys(realms).length - 1}`);
    enterRealm(role, level);
  },
} satisfies Orders;

/** The way to immortality. */
export const realm = {
  desk, orders, tell, missed: role => [answer(12401, stateOf(role))],
  dealings: { vip_data: role => ({ hand: role.realm_tasks, tasks: tasksIn(role.realm_lv) }) },
} satisfies Feature;
