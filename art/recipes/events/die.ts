/** An ivory die, from any side; and how it rolls. */
import { at, circle, ellipse, glint, outline, rect, tone } from '../../draw.ts';
import { colours, round } from '../../palette.ts';
import type { Effect } from '../effects.ts';

type Vector = [x: number, y: number, z: number];
/** Where the axes of the die point: right, down and towards the eye. */
type Turn = [Vector, Vector, Vector];

const { cos, sin, PI } = Math;

const combined = (outer: Turn, inner: Turn): Turn => inner.map(([x, y, z]) =>
  [0, 1, 2].map(way => outer[0][way] * x + outer[1][way] * y + outer[2][way] * z) as Vector) as Turn;
const aroundX = (angle: number): Turn => [[1, 0, 0], [0, cos(angle), sin(angle)], [0, -sin(angle), cos(angle)]];
const aroundY = (angle: number): Turn => [[cos(angle), 0, -sin(angle)], [0, 1, 0], [sin(angle), 0, cos(angle)]];
const aroundZ = (angle: number): Turn => [[cos(angle), sin(angle), 0], [-sin(angle), cos(angle), 0], [0, 0, 1]];

/** What turns a face with so many points towards the eye. */
const towardsEye: Record<number, Turn> = {
  1: aroundX(0), 6: aroundX(PI), 2: aroundX(PI / 2), 5: aroundX(-PI / 2), 3: aroundY(PI / 2), 4: aroundY(-PI / 2),
};

/** Lying still, and seen from above: two more faces show. */
export const faceUp = (points: number): Turn => combined(combined(aroundX(.66), aroundZ(.5)), towardsEye[points]);

const far = .5;
const pips: Record<number, [number, number][]> = {
  1: [[0, 0]], 2: [[-far, -far], [far, far]], 3: [[-far, -far], [0, 0], [far, far]], 4: [[-far, -far], [far, -far], [-far, far], [far, far]],
  5: [[-far, -far], [far, -far], [0, 0], [-far, far], [far, far]], 6: [[-far, -far], [far, -far], [-far, 0], [far, 0], [-far, far], [far, far]],
};

/** The die around 0, 0; half its edge is so long. */
export function dieAt(turn: Turn, half: number): string {
  const faces = Object.entries(pips).map(([points, dots]) => {
    // The inverse of a turn has its rows for columns.
    const back = towardsEye[Number(points)];
    const [across, along, out] = [0, 1, 2].map(row => combined(turn, [back.map(axis => axis[row]) as Vector, [0, 0, 0], [0, 0, 0]])[0]);
    if (out[2] <= .02) return '';
    const light = Math.max(0, .35 * out[2] - .75 * out[1] - .35 * out[0]);
    const isRed = points === '1' || points === '4';
    const body = rect(-1, -1, 2, 2, .16, 'fill="#b89a62"') + rect(-.97, -.97, 1.94, 1.94, .3, 'fill="#fff8e4"') + rect(-.97, -.97, 1.94, 1.94, .3, tone('#7a5426', Math.max(0, .42 - light * .5)))
      + dots.map(([x, y]) => circle(x, y, points === '1' ? .34 : .2, tone(isRed ? '#c22a1c' : '#1d4a4a')) + circle(x + .03, y + .05, points === '1' ? .24 : .13, tone(isRed ? '#f0683c' : '#2f7a72'))).join('');
    const numbers = [across[0] * half, across[1] * half, along[0] * half, along[1] * half, out[0] * half, out[1] * half].map(value => value.toFixed(2));
    return `<g transform="matrix(${numbers.join(' ')})">${body}</g>`;
  });
  return faces.join('');
}

export const dieRoll = {
  /** It jumps out of the bowl, comes down twice, and spins until a flash hides how it lies. */
  dieRoll: { size: [220, 330], frames: 26, rate: 22, draw(time, [light, hue]) {
    const leaps: [start: number, end: number, height: number][] = [[0, .55, 190], [.55, .84, 66], [.84, 1, 14]];
    const [start, end, height] = leaps.find(leap => time < leap[1])!;
    const share = (time - start) / (end - start);
    const rise = 4 * share * (1 - share) * height;
    const spin = (1 - (1 - time) ** 2) * 4 * PI;
    const x = sin(time * PI * 2) * 46 * (1 - time);
    const floor = 96;
    const flash = Math.max(0, (time - .86) / .14);
    const dust = share < .35 && start ? ellipse(x, floor + 40, 120 + share * 160, 34 + share * 30, outline(light, 4 * (1 - share * 2.6), .7)) : '';
    const trail = [.06, .12].map((late, index) => at(x * .9, floor - rise + (time < .3 ? 1 : -1) * late * 260, circle(0, 0, 34 - index * 8, tone('url(#spot)', .22)))).join('');
    return ellipse(x, floor + 40, 92 - rise * .2, 26 - rise * .05, tone(colours.night, .42 - rise * .0014)) + dust + trail
      + at(x, floor - rise, dieAt(combined(faceUp(1), combined(aroundX(spin * 1.5), aroundY(spin))), 37))
      + (flash ? round('flash', [0, '#ffffff'], [.4, light, .9], [1, hue, 0]) + circle(x, floor, 50 + 56 * flash, tone('url(#flash)', Math.min(1, flash * 1.5))) + glint(x + 34, floor - 34, 20 * flash, '#fff') : '');
  } },
} satisfies Record<string, Effect>;
