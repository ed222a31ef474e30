import { expect, test } from 'vitest';
import { Random } from '../../../battle/random.ts';
import { draw, fieldSize, selectionRounds } from './course.ts';

test('where the stronger always wins, all of the best and nobody of the weaker half are among the last 32; who plays begins against somebody whom he can beat', () => {
  const [own, luck] = [30, new Random(1)];
  const powerOf = (id: number) => 1000 - id * 7;
  let ids = Array.from({ length: fieldSize }, (_, id) => id);
  for (let round = 0; round < selectionRounds; round++) {
    const drawn = draw(round, ids.map(id => ({ id, power: powerOf(id), isPlayer: id === own })), luck);
    const rival = drawn[drawn.indexOf(own) + 1];
    expect(powerOf(rival) / powerOf(own)).toBeLessThanOrEqual(0.9);
    ids = drawn.flatMap((id, place) => place % 2 ? [] : [Math.min(id, drawn[place + 1])]);
  }
  expect([ids.length, [0, 1, 2, 3].every(id => ids.includes(id)), Math.max(...ids) < fieldSize / 2]).toEqual([32, true, true]);
});
