import { onTestFinished } from 'vitest';
import { g, openRooms } from '../src/core/g.ts';

/** Puts an obliging stand-in in the place of a controller, as long as the test runs; answers what it is told. */
export function build(name: string, methods: Record<string, unknown>): unknown[] {
  const told: unknown[] = [];
  const listen = (method: string, answer: unknown) => (...values: unknown[]) => {
    told.push([method, ...values]);
    return answer;
  };
  const spies = Object.fromEntries(Object.entries(methods).map(([method, answer]) => [method, listen(method, answer)]));
  openRooms({ [name]: class { constructor() { Object.assign(this, spies); } } });
  onTestFinished(() => void delete (g as unknown as Record<string, unknown>)[name]);
  return told;
}
