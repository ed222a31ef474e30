import { noTasks } from './tasks.ts';

export const targets = () => ({
  /** Those of the first days: the tasks of each period, … */
  targets: { 1: noTasks(), 2: noTasks() } as Record<number, ReturnType<typeof noTasks>>,
  /** … the boxes that were opened for them, and how often each gift was taken. */
  target_boxes: [] as number[],
  target_gifts: {} as Record<number, number | undefined>,
});
