/** What a small team does together each day: both members' deeds count, and each takes the rewards for himself. */
import table from '../../../../resource/config/game/immortal_fate_data.json' with { type: 'json' };
import { daySeconds, dayStart } from '../../../../src/core/utils/serverDay.ts';
import { Random } from '../../../battle/random.ts';
import { dayOf, weekOfDay } from '../../calendar.ts';
import { gainOf } from '../../items.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import { deal, partOf, statesOf, type Task, type TaskState } from '../../tasks.ts';
import type { Zone } from '../../../zone.ts';
import { grow } from './levels.ts';
import { changed, membersOf, type Team, teamOf } from './team.ts';

interface TeamTask extends Task {
  readonly points: number;
}

export const tasks = Object.values(table.fateTaskData).map((row): TeamTask =>
  ({ id: row.task_id, kind: row.type, needed: row.value, gains: row.award.map(gainOf), points: row.point }));

/** What it does counts from now on. */
export const dealTasks = (role: Role): void => deal(role, role.team_tasks, tasks);

/** One of the zone's people does so much of a task, by his mood, and is done with it in the evening. */
const [leastShare, mostShare, evening] = [0.35, 0.65, 20 / 24];

function workOf(member: Readonly<Role>, task: Task, zone: Zone): number {
  const today = dayOf(zone.now());
  if (!isPerson(member)) return member.day === today ? Math.max(0, partOf(member, member.team_tasks, task)) : 0;
  const share = new Random(member.rid.dataNum * 31 + today * 7 + task.id).between(leastShare, mostShare);
  const dayGone = (zone.seconds - dayStart(zone.seconds)) / daySeconds;
  return Math.floor(task.needed * share * Math.min(1, dayGone / evening));
}

/** How far a role's team has come with a task; who has none comes nowhere. */
export function reachedIn(role: Readonly<Role>, zone: Zone): (task: Task) => number {
  const team = teamOf(role, zone);
  const members = team ? membersOf(team, zone) : [];
  return task => members.reduce((sum, member) => sum + workOf(member, task, zone), 0);
}

/** To who has no team, nothing is done, whatever he did in another. */
export const taskStates = (role: Readonly<Role>, zone: Zone): TaskState[] => teamOf(role, zone)
  ? statesOf(role, role.team_tasks, tasks, reachedIn(role, zone)) : tasks.map(({ id }) => ({ id, progress: 0, status: 0 }));

/** A task's points count once a day: for the team's level, in each member's box, and to who has done how much of it. */
export function countPoints(team: Team, task: Task, zone: Zone): void {
  const today = dayOf(zone.now());
  if (team.counted.day !== today) team.counted = { day: today, ids: [] };
  if (team.counted.ids.includes(task.id)) return;
  team.counted.ids.push(task.id);
  const { points } = tasks.find(({ id }) => id === task.id)!;
  const works = membersOf(team, zone).map(member => workOf(member, task, zone));
  const all = works.reduce((sum, work) => sum + work, 0) || 1;
  for (const [place, member] of team.members.entries()) {
    const part = Math.round(points * (works[place] ?? 0) / all);
    member.weekly = (weekOfDay(member.day) === weekOfDay(today) ? member.weekly : 0) + part;
    member.daily = (member.day === today ? member.daily : 0) + part;
    member.day = today;
    member.box += points;
  }
  grow(team, points);
  changed(team, zone);
}
