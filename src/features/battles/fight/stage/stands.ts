/** Where the fighters stand: three in front, three behind, on either side of the field's middle. */
import type { Point } from '../../../../engine/display/DisplayObject.ts';

/** The numbers of the stands, by place in the line-up: who stands lower on the screen has the higher one, and is drawn later. */
const SELF_INDEX_GROUP = [0, 2, 4, 1, 3, 5];
const ENEMY_INDEX_GROUP = [6, 8, 10, 7, 9, 11];

export interface Stand extends Point {
  number: number;
}

/** The stand of a place, from 0 to 5. */
export function standOf(place: number, isAttacker: boolean): Stand {
  const [row, column] = [Math.floor(place / 3), place % 3];
  const x = 120 + 140 * row + 10 * column;
  return {
    x: isAttacker ? -x : x,
    y: -120 + 20 * row + 220 * column,
    number: (isAttacker ? SELF_INDEX_GROUP : ENEMY_INDEX_GROUP)[place],
  };
}
