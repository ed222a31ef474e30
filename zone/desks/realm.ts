import type { Answer } from '../../src/net/schema/index.ts';
import { answer, type Desk, type Feature, type Orders, push, refuse } from '../desk.ts';
import { gainOf } from '../items.ts';
import { enterRealm, finishTask, isRipe, openTasks, realms } from '../realm.ts';
import type { Role } from '../role.ts';
import { Told } from '../told.ts';
import { reward } from './bag.ts';

/** What the client knows of the realm. */
const told = new Told<Answer<12401>>();

function stateOf(role: Role): Answer<12401> {
  const state = { vip_lv: role.realm_lv, task_list: openTasks(role), buy_list: [] };
  told.set(role, state);
  return state;
}

/** As much as the message about progress can carry. */
const mostProgress = 0xffff;

/** What has moved on since the client heard of it; a new realm as a whole. */
function tell(role: Role): void {
  const known = told.get(role);
  if (!known) return;
  const now = stateOf(role);
  const before = new Map(known.task_list.map(task => [task.task_id, task]));
  const moved = now.task_list.filter(({ task_id, progress, status }) => {
    const task = before.get(task_id);
    return progress !== task?.progress || status !== task.status;
  });
  if (now.vip_lv !== known.vip_lv || moved.some(({ progress }) => progress > mostProgress)) push(role, 12401, now);
  else if (moved.length) push(role, 12402, { task_list: moved });
}

const desk = {
  // The realm's battle pass hasn't begun.
  12321: () => {},
  12401: role => stateOf(role),
  12403: (role, { task_id }) => {
    const award = finishTask(role, task_id) ?? refuse(12403, '境界任务尚未完成');
    reward(role, award.map(gainOf));
    return { res: 1, msg: '', task_id };
  },
  12405: (role, { vip_lev }) => {
    if (vip_lev !== role.realm_lv + 1 || !isRipe(role)) refuse(12405, '尚不能突破此境界');
    enterRealm(role, vip_lev);
    return { res: 1, msg: '', vip_lev };
  },
} satisfies Desk;

const orders = {
  /** One of this realm's tasks, by its place; without a number all of them. */
  完成境界任务: (role, [word]) => {
    const tasks = openTasks(role);
    const chosen = word ? tasks.slice(Number(word) - 1, Number(word)) : tasks;
    if (!chosen.length) refuse(12096, `当前境界还有${tasks.length}个任务`);
    role.realm_tasks.done.push(...chosen.filter(({ status }) => !status).map(({ task_id }) => task_id));
  },
  设置境界等级: (role, [word]) => {
    const level = Number(word);
    if (!realms[level]) refuse(12096, `境界等级须为0至${Object.keys(realms).length - 1}`);
    enterRealm(role, level);
  },
} satisfies Orders;

/** The way to immortality. */
export const realm = { desk, orders, tell, missed: role => [answer(12401, stateOf(role))] } satisfies Feature;
