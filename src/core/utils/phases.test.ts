import { expect, test } from 'vitest';
import { type Phase, phaseAt } from './phases.ts';

const attack = { from: 8, to: 14 };
const plunder = { from: 14, to: 20 };
const war = { from: 20, to: 22, days: [1, 3, 5] };

/** 5 January 2026 is a Monday. */
const at = (day: number, hour: number, minute = 0, second = 0) => new Date(2026, 0, day, hour, minute, second).getTime() / 1000;

test.each<[string, Phase[], now: number, phase: Phase, start: number, isOn: boolean]>([
  ['just before the first', [attack, plunder], at(5, 7, 59, 59), attack, at(5, 8), false],
  ['as it begins', [attack, plunder], at(5, 8), attack, at(5, 8), true],
  ['as one follows the other', [attack, plunder], at(5, 14), plunder, at(5, 14), true],
  ['after the last', [attack, plunder], at(5, 20), attack, at(6, 8), false],
  ['on one of its days', [war], at(5, 21, 59, 59), war, at(5, 20), true],
  ['between its days', [war], at(5, 22), war, at(7, 20), false],
  ['over the weekend', [war], at(9, 22), war, at(12, 20), false],
])('which phase is on: %s', (_, phases, now, phase, start, isOn) => {
  expect(phaseAt(phases, now)).toEqual({ phase, start, end: start + (phase.to - phase.from) * 3600, isOn });
});
