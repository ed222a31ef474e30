import { expect, test } from 'vitest';
import { meet } from '../../../test/meet.ts';
import { advance } from '../../rules/tasks.ts';
import { tasks } from './tasks.ts';

test('whoever comes in the morning opens the last box without the raid of the afternoon', () => {
  const { zone, roles: [role], ask, wait } = meet([60]);
  zone.store.world.open_time = zone.seconds - 24 * 3600;
  wait(0);
  const raid = 14;
  const { daily_tasks: day } = role;
  tasks.tellBehind(role, zone);
  expect(day.ids).toContain(raid);
  for (const task_id of day.ids.filter(id => id !== raid)) {
    advance(day, task_id, 100);
    ask(role, 30503, { task_id });
  }
  expect(day.activity).toBe(100);
});
