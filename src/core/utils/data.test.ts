import { expect, test } from 'vitest';
import * as SortTools from './SortTools.ts';
import { PosData } from './geometry.ts';
import { getAngle, normalize } from './TwVector.ts';
import { copyDataHandler, makeClassVoByObj, splitArrayIntoChunks } from './data.ts';
import { compare, compareMore, compareUp, compareUpMore } from './sorting.ts';

interface Hero {
  id: number;
  team: number;
  star?: number | string | null;
}
const heroes: Hero[] = [
  { id: 1, team: 2, star: 5 }, { id: 2, team: 1 }, { id: 3, team: 1, star: '5' }, { id: 4, team: 2, star: 9 }, { id: 5, team: 1, star: 5 },
  { id: 6, team: 2, star: null },
];

test.each([
  ['compareMore', compareMore<Hero>('star', compare('id')), [6, 2, 3, 4, 5, 1]],
  ['compareUpMore', compareUpMore<Hero>('star', compareUp('id')), [1, 5, 4, 3, 2, 6]],
  ['by a flag', compare<Hero>('star', true), [1, 3, 4, 5, 2, 6]],
  ['by several fields', SortTools.TableUpperSorter<Hero>(['team', 'id']), [6, 4, 1, 5, 3, 2]],
])('%s', (_, comparison, ids) => expect(heroes.toSorted(comparison).map(one => one.id)).toEqual(ids));

test('lists are cut into full pieces, records copied with their class, plain ones given one', () => {
  expect([5, 2, 0, 6].map(length => splitArrayIntoChunks([0, 1, 2, 3, 4, 5].slice(0, length))))
    .toEqual([[[0, 1, 2], [2, 3, 4]], [[0, 1]], [], [[0, 1, 2], [3, 4, 5]]]);
  const place = Object.assign(new PosData(1), { near: [new PosData(2)] });
  const copy = copyDataHandler(place);
  copy.near[0].x = 3;
  expect([copy instanceof PosData, copy.near[0] instanceof PosData, place.near[0].x]).toEqual([true, true, 2]);
  const record = { x: 4 };
  expect(makeClassVoByObj(PosData, record)).toBe(record);
  expect([record instanceof PosData, record]).toEqual([true, new PosData(4)]);
});

test('directions count clockwise from the left', () => {
  const angle = (x: number, y: number) => getAngle(new PosData(x, y));
  expect([[-1, 0], [-1, -1], [0, -5], [1, -1], [1, 0], [1, 1], [0, 2], [-1, 1], [-1, 0.0001], [0, 0]].map(([x, y]) => angle(x, y)))
    .toEqual([0, 45, 90, 135, 180, 225, 270, 315, 359, NaN]);
  const nowhere = new PosData();
  normalize(nowhere);
  expect(nowhere).toEqual(new PosData(1, 0));
});
