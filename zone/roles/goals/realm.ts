import { noTasks } from './tasks.ts';

export const realm = () => ({
  /** How far he has come on the way to immortality, 0 to begin with. */
  realm_lv: 0,
  /** Those of his realm. */
  realm_tasks: noTasks(),
});
