/** The azure dragon that winds through its vein. */
import { at, circle, line, path, tone } from '../draw.ts';
import type { Figure, Part } from './figure.ts';
import { gleam, inlay, lighter, piece } from './paper.ts';
import type { Joint, Shift } from './rig.ts';

const { sin, cos, PI, atan2 } = Math;
const whole = 2 * PI;
/** Where a joint of its body is, by its share from the head on: a long wave that runs along it. */
function spine(share: number, time: number): [x: number, y: number] {
  const turn = share * 1.75 * whole - time * whole;
  return [186 - share * 430 + 26 * sin(turn * .5 + 1), -60 * sin(turn) * (.5 + .6 * share) + 90 * share - 30];
}

const thickness = (share: number) => (share < .15 ? .74 + share * 1.7 : 1.06 - (share - .15) * .95);

/** What it is made of: in the colours of its hide, of the lines on it, and of its mane. */
function made(hide: string, deep: string, mane: string) {
  const scale = piece('M-32,-21 Q0,-29 32,-21 Q41,0 32,21 Q0,29 -32,21 Q-41,0 -32,-21Z', hide) + inlay('M-33,8 Q0,18 33,8 L32,20 Q0,28 -32,20Z', '#f7e7b4', .9)
    + line('M-14,-16 Q-5,-7 -14,3 M0,-18 Q9,-7 0,4 M14,-16 Q23,-7 14,3', deep, 2, 'opacity=".6"') + piece('M-12,-22 L-3,-40 L8,-24Z', mane);
  const tail = piece('M26,-10 Q-10,-18 -54,-44 Q-34,-14 -66,-4 Q-34,4 -50,36 Q-10,18 26,10Z', mane);
  const leg = piece('M-8,-4 Q-12,22 2,34 L-8,46 L4,42 L6,50 L13,41 L24,44 L15,32 Q10,14 10,-4Z', hide);
  const whisker = line('M0,0 Q34,-10 50,16 Q58,32 80,26', '#f4c04a', 4);
  const head = piece('M-46,-26 Q-30,-48 0,-42 Q30,-40 66,-16 Q80,-8 74,4 Q52,12 34,8 Q46,22 62,22 Q44,38 10,30 Q-26,32 -46,18Z', hide)
    + piece('M-30,-34 Q-52,-60 -80,-64 Q-62,-74 -38,-62 Q-40,-84 -60,-94 Q-22,-86 -12,-42Z', mane) + piece('M-40,-22 Q-76,-26 -96,-6 Q-70,-8 -62,2 Q-88,8 -92,28 Q-64,12 -42,18Z', lighter(mane, .25))
    + inlay('M30,8 Q44,10 66,4 L58,12 50,7 42,14Z', '#fffdf2') + circle(18, -18, 10, tone('#fffbe2')) + circle(21, -17, 5.5, tone('#10222a')) + circle(23, -20, 2, tone('#ffffff'))
    + line('M4,-32 Q20,-36 32,-24', deep, 5) + circle(66, -8, 3, tone(deep));
  return { scale, tail, leg, whisker, head };
}

const azure = made('#2f9c97', '#14565f', '#f4c04a');
const { scale, tail, leg, whisker, head } = azure;
export const golden = made('#efb03a', '#8b4a12', '#d04a2c');

const pearl = gleam(0, 0, 60, 60, '#7ce8d2', '#f0fff8') + circle(0, 0, 20, tone('#eafff6')) + path('M-10,-8 Q-2,-17 9,-11 Q0,-10 -4,0Z', tone('#ffffff'));

/** The thinner it is, the closer its joints are. */
const shares = [.03];
while (shares.at(-1)! < 1) shares.push(shares.at(-1)! + .046 * thickness(shares.at(-1)!));
const count = shares.length;
const legs = [5, 14];

const rig: Joint[] = [
  { name: 'all', rest: [0, 0] }, { name: 'pearl', parent: 'all', rest: [0, 0] }, { name: 'head', parent: 'all', rest: [0, 0], scale: 1.1 },
  ...shares.map((share, index): Joint => ({ name: `body${index}`, parent: 'all', rest: [0, 0], scale: thickness(share) })),
];

const parts: Part[] = [
  { name: 'tail', bone: `body${count - 1}`, pictures: [at(-8, 0, tail, 'scale(2.6)')] },
  ...shares.flatMap((_, index): Part[] => [
    ...legs.includes(index) ? [{ name: `leg${index}`, bone: `body${index}`, pictures: [leg] }] : [], { name: `body${index}`, bone: `body${index}`, pictures: [scale] },
  ]).toReversed(),
  { name: 'whisker', bone: 'head', pictures: [at(58, 4, whisker)] }, { name: 'head', bone: 'head', pictures: [head] },
  { name: 'pearl', bone: 'pearl', pictures: [pearl], fine: .6 },
];

function swim(time: number): Record<string, Shift> {
  const turnAt = (share: number) => {
    const [[x, y], [behindX, behindY]] = [spine(share, time), spine(share + .02, time)];
    return atan2(y - behindY, x - behindX);
  };
  const [x, y] = spine(0, time);
  return {
    head: [x + 16, y, turnAt(0) * .6], pearl: [x + 128, y + 8 * sin(time * whole) - 6, 0, 1 + .08 * cos(time * whole), 1 + .08 * cos(time * whole)],
    ...Object.fromEntries(shares.map((share, index) => [`body${index}`, [...spine(share, time), turnAt(share)] as Shift])),
  };
}

export const dragon: Figure = { density: 1, rig, parts, motions: { animation: { seconds: 6, blend: 0, loop: true, at: time => ({ bones: swim(time) }) } } };

/** A dragon as a drawing that lies along a way, its head at the beginning. */
export function dragonAlong(way: (share: number) => [x: number, y: number], { scale, tail, leg, whisker, head } = azure): string {
  const place = (share: number, body: string, size: number) => {
    const [[x, y], [behindX, behindY]] = [way(share), way(share + .01)];
    return at(x, y, body, `rotate(${atan2(y - behindY, x - behindX) * 180 / PI}) scale(${size})`);
  };
  const body = shares.map((share, index) => (legs.includes(index) ? place(share, leg, 1) : '') + place(share, scale, thickness(share)));
  return place(1, tail, .8) + body.toReversed().join('') + place(0, at(16, 0, at(58, 4, whisker) + head), 1.1);
}
