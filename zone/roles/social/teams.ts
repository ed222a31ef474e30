import { noTasks } from '../goals/tasks.ts';

export const teams = () => ({
  /** The level of its small team, which strengthens its heroes; -1 without one. */
  team_level: -1,
  /** What it does of the team's tasks today, and whose rewards it has taken, in whatever team. */
  team_tasks: noTasks(),
  /** The first captain has invited it. */
  is_courted: false,
});
