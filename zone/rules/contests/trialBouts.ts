/** Trial bouts, which nobody sees: power alone says little of how well heroes fight together. */
import { type Fight, fight } from '../../battle/fight.ts';
import type { Side } from '../../battle/sides.ts';

const bouts = 3;

/** Whether a side would most likely beat another: it wins each of some bouts, fought as the contest has them. */
export function beats(own: Side, other: Side, contest: Pick<Fight, 'type' | 'rounds'>): boolean {
  return Array.from({ length: bouts }, () => Math.floor(Math.random() * 2 ** 31)).every(seed =>
    fight({ ...contest, scene: 1, sides: [own, other], seed }).report.result === 1);
}
