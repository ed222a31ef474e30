/** Little heads that pull faces, for the lines of the chat: some 45 high, around 0, 0. */
import { at, line } from '../draw.ts';
import type { Figure, Part } from './figure.ts';
import { hairOf } from './hero/hair.ts';
import { faces, facesOf, headOf } from './hero/head.ts';
import { lookOf } from './hero/lookOf.ts';
import { edge, inlay, piece } from './paper.ts';
import type { Motion, Rig, Shift } from './rig.ts';

const rig: Rig = [
  { name: 'figure', rest: [0, 0], scale: .4 },
  { name: 'head', parent: 'figure', rest: [-2, 48] },
  { name: 'mark', parent: 'figure', rest: [38, -34] },
];

const { sin, abs, PI } = Math;
const drop = (x: number, y: number) => at(x, y, piece('M0,-12 Q9,2 5,8 Q0,13 -5,8 Q-9,2 0,-12Z', '#7fd0ff'));

/** A face, what flies beside it, and how the head moves (in turns of a wave). */
const moods: { face: keyof typeof faces; mark: string; nod: (wave: number) => Shift }[] = [
  {
    face: 'happy',
    mark: piece('M0,14 C-24,-2 -14,-18 0,-7 C14,-18 24,-2 0,14Z', '#f0525f'),
    nod: wave => [0, -7 * abs(wave), .06 * wave],
  },
  {
    face: 'fierce',
    mark: line('M-10,-4 Q-3,-3 -3,-11 M10,4 Q3,3 3,11 M-10,5 Q-2,4 -4,11 M10,-5 Q2,-4 4,-11', '#d8322a', 4.6),
    nod: wave => [3 * wave, 0, .03 * wave],
  },
  { face: 'hurt', mark: drop(0, 0) + drop(-12, 14), nod: wave => [0, 4 * wave, .1 * wave] },
  {
    face: 'blink',
    mark: line('M-10,-8 H4 L-10,8 H4 M6,-20 H15 L6,-10 H15', '#ffffff', 4.4),
    nod: wave => [0, 3 * wave, .12 + .04 * wave],
  },
  {
    face: 'calm',
    mark: `<g ${edge('#ffc247', 1.6)}>${inlay('M0,-16 L4,-4 16,0 4,4 0,16 -4,4 -16,0 -4,-4Z', '#ffd65c')}</g>`,
    nod: wave => [0, 0, .14 * wave],
  },
];

const motions = moods.map(({ nod }): Motion => ({
  seconds: 1.2,
  loop: true,
  blend: 0,
  at: share => {
    const wave = sin(share * 4 * PI);
    return { bones: { head: nod(wave), mark: [0, 2 * wave, 0, 1 + .16 * wave, 1 + .16 * wave] } };
  },
}));

export function faceOf(id: string): Figure {
  const look = lookOf(`face${id}`);
  const number = Number(/\d+$/.exec(id)?.[0]) || id.length;
  const mood = number % moods.length;
  const parts: Part[] = [
    { name: 'head', bone: 'head', pictures: [headOf(look) + facesOf(look)[faces[moods[mood].face]] + hairOf(look)] },
    { name: 'mark', bone: 'mark', pictures: [moods[mood].mark] },
  ];
  return { rig, parts, density: 1, motions: { stand1: motions[mood] } };
}
