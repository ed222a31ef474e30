/** Leaves, blossoms and bark, of which demons of the woods are made. */
import { at, circle, line, tone } from '../../draw.ts';
import { around, darker, lighter, piece } from '../paper.ts';

/** A pointed leaf that grows upwards from a point. */
export const leaf = (x: number, y: number, turn: number, length: number, colour: string, width = length * .24): string => at(x, y,
  piece(`M0,2 Q${width * 1.5},${-length * .4} 0,${-length} Q${-width * 1.5},${-length * .4} 0,2Z`, colour)
  + line(`M0,-2 V${-length * .8}`, darker(colour, .28), 1.4), `rotate(${turn})`);

export const maple = (x: number, y: number, turn: number, size: number, colour: string): string => at(x, y,
  piece('M0,13 L-1.6,4 -11,7 -9,2 -17,-4 -10,-5 -12,-12 -5,-9 0,-20 5,-9 12,-12 10,-5 17,-4 9,2 11,7 1.6,4Z', colour)
  + line('M0,9 V-13 M0,2 L-11,-3 M0,2 L11,-3', darker(colour, .3), 1.2), `rotate(${turn}) scale(${size})`);

/** A peach blossom. */
export const blossom = (x: number, y: number, size: number, colour: string): string => at(x, y,
  around([0, 72, 144, 216, 288], piece('M0,0 C-9,-5 -7,-15 0,-13 C7,-15 9,-5 0,0Z', colour))
  + around([36, 108, 180, 252, 324], line('M0,0 V-6', '#fff3c4', 1.2)) + circle(0, 0, 2.6, tone('#ffc93d')), `scale(${size})`);

/** Leaves or petals side by side, as a skirt or a collar: the middle ones lie above. */
export function fringe(count: number, reach: number, draw: (share: number) => string): string {
  const shares = Array.from({ length: count }, (_, index) => 2 * index / (count - 1) - 1);
  return shares.toSorted((a, b) => Math.abs(b) - Math.abs(a)).map(share => at(2 + reach * share, 0, draw(share))).join('');
}

/** Grain along a piece of wood. */
export const grain = (way: string, colour: string): string => line(way, darker(colour, .38), 2.2, 'opacity=".75"')
  + at(1.4, 1.2, line(way, lighter(colour, .35), 1, 'opacity=".5"'));

export const knot = (x: number, y: number, colour: string): string =>
  circle(x, y, 5, `fill="${darker(colour, .5)}"`) + circle(x + .8, y + .8, 2.6, `fill="${darker(colour, .2)}"`);
