/** The beast of the year's end, which comes down to the villages when the old year goes. */
import { at, circle, line, tone } from '../../draw.ts';
import { around, bead, dark, darker, gleam, inlay, lighter, mix, piece } from '../paper.ts';
import { facesOf } from './faces.ts';
import type { Kind } from './kinds.ts';
import { fringe } from './leaves.ts';

/** A flame of fur that grows upwards from a point. */
const tuft = (turn: number, length: number, colour: string, width = 15) => around([turn],
  piece(`M${-width},0 C${-width * 1.3},${-length * .5} ${-width * .2},${-length * .62} ${width * .25},${-length} C${width * 1.5},${-length * .6} ${width * 1.2},${-length * .2} ${width},0Z`, colour)
  + line(`M${-width * .3},${-length * .2} Q${-width * .2},${-length * .55} ${width * .2},${-length * .78}`, lighter(colour, .4), 2, 'opacity=".6"'));

const scales = (x: number, y: number, colour: string) => line(`M${x - 9},${y} q4.5,7 9,0 q4.5,7 9,0`, colour, 2);

export const nian: Kind = {
  look: { woman: false, shoulders: 'fur', skirt: 'apron', weapon: 'hammer', stature: 1.2 },
  joints: {
    head: { rest: [2, -42], scale: 1.16 }, tail: { parent: 'hips', rest: [-14, 4, .3], loose: { length: 74, stiff: 46, calm: 6, along: .5 } },
    lockBack: { rest: [-30, 0] }, lockFront: { rest: [38, 0] },
  },
  draw: ({ hair, skin, trim, robe, under, gem }) => {
    const paw = piece('M-11,-7 Q0,-13 11,-7 L14,12 Q15,26 6,28 Q0,31 -6,28 Q-16,25 -14,12Z', robe) + scales(0, 0, lighter(robe, .35))
      + [-9, 0, 9].map(x => piece(`M${x - 4},22 Q${x - 3},34 ${x + 2},40 Q${x + 6},32 ${x + 4},22Z`, under)).join('');
    const foot = piece('M-8,-17 H9 Q12,-6 20,-3 Q25,8 14,9 H-9 Q-15,0 -8,-17Z', robe) + [3, 11, 18].map(x => piece(`M${x - 3},3 Q${x + 3},2 ${x + 5},10 H${x - 3}Z`, under)).join('');
    const whisker = line('M0,0 C-8,18 6,30 -6,56', darker(trim, .5), 6.4) + line('M0,0 C-8,18 6,30 -6,56', trim, 3.6);
    const ear = (side: number) => at(4 + side * 48, -54, piece('M-12,10 C-20,-12 -8,-30 12,-34 C16,-16 14,2 6,14Z', robe)
      + inlay('M-6,6 C-10,-10 -2,-20 8,-24 C10,-12 8,0 2,8Z', under, .8), `scale(${side} 1)`);
    const brow = (side: number) => at(4 + side * 20, -50, piece('M-16,6 Q-20,-8 -6,-11 Q4,-18 14,-12 Q26,-16 28,-2 Q20,0 18,6 Q10,2 4,7 Q-4,2 -8,8Z', trim), `scale(${side} 1)`);
    return {
      sleeveBack: '', sleeveFront: '', weapon: '', sash: '', foreBack: paw, foreFront: paw, footBack: foot, footFront: foot,
      lockBack: whisker, lockFront: at(0, 0, whisker, 'scale(-1 1)'),
      tail: piece('M-12,-4 C-34,10 -52,8 -66,-14 L-52,-24 C-42,-8 -24,-10 2,-16Z', robe)
        + at(-58, -18, [-74, -46, -20, 6].map((turn, index) => tuft(turn, 52 - index % 2 * 8, index % 2 ? lighter(hair, .2) : hair, 12)).join('')),
      head: at(4, -36, [-126, 126, -102, 102, -80, 80, -58, 58, -36, 36, -14, 14].map((turn, index) =>
        tuft(turn, 76 + index % 3 * 9, index % 4 < 2 ? hair : mix(hair, trim, .45), 17)).join('')) + ear(-1) + ear(1)
        + piece('M-44,-32 C-48,-8 -32,10 -14,14 Q4,19 24,14 C42,9 56,-8 52,-32 C52,-58 30,-72 4,-72 C-22,-72 -44,-58 -44,-32Z', skin)
        // The muzzle, with its nose.
        + piece('M-34,-8 C-36,-24 -14,-30 4,-26 C24,-30 44,-24 42,-8 C40,8 22,15 4,15 C-16,15 -32,8 -34,-8Z', lighter(skin, .55))
        + piece('M-8,-27 Q5,-35 18,-27 Q17,-17 5,-15 Q-7,-17 -8,-27Z', dark) + circle(0, -27, 2.4, tone('#fff', .7)),
      hair: piece('M-4,-66 C-8,-88 2,-106 20,-116 C20,-96 20,-80 14,-66Z', under) + line('M-3,-76 L15,-74 M-1,-87 L17,-84 M6,-98 L18,-96', darker(under, .35), 2.4)
        + brow(-1) + brow(1) + bead(5, -61, 6.4, gem) + gleam(5, -61, 14, 14, gem, '#fffbe0'),
      chest: piece('M-24,-46 C-40,-32 -38,0 -30,12 Q3,22 34,12 C42,0 44,-32 28,-46 Q3,-53 -24,-46Z', robe)
        + piece('M-14,-44 C-22,-24 -20,4 -14,14 Q4,19 20,14 C26,4 28,-24 18,-44Z', under)
        + [-30, -19, -8, 3].map(y => line(`M-16,${y} Q3,${y + 6} 22,${y}`, darker(under, .28), 2)).join('')
        + [[-27, -18], [-27, -2], [31, -18], [31, -2]].map(([x, y]) => scales(x, y, lighter(robe, .35))).join(''),
      belt: '',
      shoulders: fringe(9, 32, share => at(0, -46 + 6 * share * share, around([180 - share * 44], tuft(0, 34, Math.abs(share) % .5 ? hair : mix(hair, trim, .45), 9)))),
      skirt: fringe(7, 27, share => at(0, 0, around([180 - share * 16], tuft(0, 46 - 8 * Math.abs(share), mix(robe, hair, .25 + .5 * (1 - Math.abs(share))), 11)))),
    };
  },
  faces: look => facesOf(look, { lids: darker(look.skin, .12), eyes: [[-15, -37, 1.1], [27, -37, 1.04]], mouth: [
    line('M-22,-3 Q-10,7 5,1 Q20,7 33,-3', dark, 3) + inlay('M-16,2 L-12,12 -7,4Z M18,4 L23,12 27,1Z', '#fffdf2'),
    inlay('M-25,-7 Q5,-13 36,-7 Q34,18 5,19 Q-23,18 -25,-7Z', '#5c1d26') + inlay('M-20,-8 L-15,4 -9,-9.6Z M20,-9.6 L26,4 31,-8Z M-10,16 L-7,8 -3,17.6Z M13,17.6 L17,8 20,16Z', '#fffdf2')
      + inlay('M-8,12 Q5,1 19,12 Q12,18 5,18 Q-2,18 -8,12Z', '#ef8478'),
  ] }),
};
