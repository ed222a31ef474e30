import { expect, test } from 'vitest';
import { type Climb, climb } from './tiers.ts';

const [won, lost] = [true, false];

test.each<[what: string, from: Climb, matches: boolean[], to: Climb]>([
  ['a win fills a quarter of a tier', { level: 1, exp: 0 }, [won], { level: 1, exp: 25 }],
  ['nobody falls below the first tier', { level: 1, exp: 5 }, [lost], { level: 1, exp: 0 }],
  ['a full tier calls for a bout', { level: 3, exp: 90 }, [won], { level: 3, exp: 100, series: [] }],
  ['who wins that bout is promoted', { level: 3, exp: 100, series: [] }, [won], { level: 4, exp: 0 }],
  ['who loses it tries again later', { level: 3, exp: 100, series: [] }, [lost, won, won], { level: 4, exp: 0 }],
  ['who loses in an empty tier falls into the one below', { level: 4, exp: 0 }, [lost], { level: 3, exp: 90 }],
  ['from the eleventh tier on it takes two wins of three', { level: 11, exp: 160, series: [] }, [won, lost], { level: 11, exp: 160, series: [1, 0] }],
  ['the third bout decides', { level: 11, exp: 160, series: [1, 0] }, [won], { level: 12, exp: 0 }],
  ['two lost bouts end it', { level: 11, exp: 160, series: [0] }, [lost], { level: 11, exp: 144 }],
  ['the highest tier only fills', { level: 22, exp: 198 }, [won, won], { level: 22, exp: 220 }],
])('%s', (_, from, matches, to) => expect(matches.reduce(climb, from)).toEqual(to));
