/** Creatures of the river and of its ice. */
import { at, circle, line, tone } from '../../draw.ts';
import { around, bead, dark, darker, gleam, inlay, lighter, mix, piece } from '../paper.ts';
import { cheeks, facesOf } from './faces.ts';
import type { Joint } from '../rig.ts';
import type { Kind } from './kinds.ts';
import { fringe } from './leaves.ts';

/** A claw that grows out of a wrist, its tips downwards. */
const claw = (colour: string, size = 1) => at(0, 14,
  piece('M-7,-6 C-22,4 -26,28 -12,46 Q-10,36 -2,30 Q-4,18 0,12 Q10,20 9,32 Q15,42 12,48 C28,32 24,6 8,-6Z', colour)
  + line('M-14,12 Q-18,24 -13,34', lighter(colour, .5), 2.6, 'opacity=".7"')
  + line('M-4,22 l-4,2 M-5,28 l-4,2 M8,26 l4,1', darker(colour, .4), 1.8), `scale(${size})`);

const shell = 'M-50,-22 C-48,-8 -26,6 4,6 C34,6 56,-8 58,-22 L70,-30 57,-36 66,-50 48,-52 50,-66 32,-62'
  + ' Q18,-72 4,-72 Q-10,-72 -24,-62 L-42,-66 -40,-52 -58,-50 -49,-36 -62,-30Z';

/** What grows out of a head in front, and behind: how it stands there, and how it sways. */
const pair = (back: Joint['rest'], front: Joint['rest'], loose: Joint['loose']): Kind['joints'] =>
  ({ lockBack: { rest: back, loose }, lockFront: { rest: front, loose } });

/** A crab in the rank of a general: he needs no weapon. */
export const crab: Kind = {
  look: { woman: false, shoulders: 'armour', skirt: 'apron', weapon: 'hammer', stature: 1 },
  joints: { head: { rest: [1, -43], scale: 1.12 }, ...pair([-24, -62, -.2], [33, -62, .2], { length: 24, stiff: 170, calm: 9, along: 1 }) },
  draw: ({ hair, skin, trim, robe, gem }) => {
    const stalk = line('M0,4 V-22', darker(hair, .55), 8) + line('M0,4 V-22', hair, 4.6) + bead(0, -26, 7, gem)
      + circle(-1.6, -28, 2.2, tone('#fff', .9));
    const arm = piece('M-10,-5 Q0,-10 10,-5 L13,17 Q0,23 -13,17Z', robe);
    return {
      tail: '', sleeveBack: '', sleeveFront: '', weapon: '', lockBack: stalk, lockFront: stalk,
      head: piece(shell, hair) + inlay('M-42,-16 C-34,0 -16,4.6 4,4.6 C26,4.6 44,0 51,-16 Q28,-30 4,-20 Q-20,-30 -42,-16Z', skin)
        + [[-24, -54, 4], [-10, -61, 3], [22, -60, 4.4], [36, -52, 3], [-36, -46, 2.6]]
          .map(([x, y, size]) => circle(x, y, size, tone(lighter(hair, .45), .8))).join('') + cheeks,
      hair: piece('M-14,-64 Q4,-90 24,-64 Q14,-58 5,-63 Q-4,-58 -14,-64Z', trim) + line('M4,-78 V-90', trim, 3.4) + bead(4, -92, 4.4, gem),
      foreBack: arm + claw(hair, .92), foreFront: arm + claw(hair, 1.28),
      shoulders: [-1, 1].map(side => at(3 + 26 * side, -42,
        piece('M-3,-9 C-20,-8 -26,10 -18,22 L-10,16 -4,23 3,15 11,20 C18,8 12,-8 -3,-9Z', hair)
        + line('M-15,6 Q-4,0 9,5', lighter(hair, .5), 2), `scale(${-side} 1)`)).join(''),
    };
  },
  faces: look => facesOf(look, { lids: look.hair }),
};

/** A shrimp with a spear: the river has ten thousand of them. */
export const shrimp: Kind = {
  look: { woman: false, skirt: 'slit', weapon: 'trident', stature: .92 },
  joints: { head: { rest: [1, -44], scale: 1.08 }, tail: { parent: 'hips', rest: [-10, 8, .55],
    loose: { length: 40, stiff: 70, calm: 8, along: .5 } },
    ...pair([2, -80, -.9], [12, -80, -.35], { length: 60, stiff: 60, calm: 5, along: .9 }) },
  draw: ({ hair, skin, trim, gem }) => {
    const feeler = line('M0,2 C-4,-34 -30,-56 -62,-58', darker(hair, .5), 5) + line('M0,2 C-4,-34 -30,-56 -62,-58', lighter(hair, .15), 2.6);
    return {
      lockBack: feeler, lockFront: feeler,
      tail: [0, 1, 2].map(ring => at(0, 13 * ring, piece('M-15,0 Q0,-6 15,0 L14,15 Q0,20 -14,15Z', ring % 2 ? lighter(hair, .25) : hair),
        `scale(${1 - .16 * ring} 1)`)).join('')
        + at(0, 42, around([-42, 42, 0], piece('M-4,0 Q-12,16 0,28 Q12,16 4,0Z', trim))),
      head: piece('M-36,-34 C-39,-10 -22,4 4,5 C30,5 45,-9 44,-34 C43,-62 24,-73 4,-73 C-18,-73 -33,-60 -36,-34Z', skin) + cheeks,
      hair: piece('M46,-42 Q64,-56 84,-52 Q66,-70 42,-76 C20,-96 -22,-90 -38,-60 C-48,-40 -44,-14 -36,0 Q-26,-12 -28,-30 Q-24,-46 4,-50 Q32,-52 46,-42Z', hair)
        + line('M-42,-38 Q-34,-42 -28,-36 M-40,-22 Q-34,-26 -29,-22 M-34,-62 Q-24,-62 -18,-52 M-16,-80 Q-8,-70 -6,-52'
          + ' M14,-84 Q16,-70 12,-51 M42,-74 Q38,-60 32,-49', darker(hair, .3), 2.4)
        + line('M-24,-72 Q-6,-86 18,-82', lighter(hair, .6), 3, 'opacity=".7"') + bead(5, -62, 4.6, gem),
    };
  },
  faces: look => facesOf(look),
};

const spike = (turn: number, length: number, colour: string, width = 9) =>
  around([turn], piece(`M${-width},-26 L${-width * .5},${-length * .8} 0,${-length} ${width * .6},${-length * .78} ${width},-26Z`, colour)
  + inlay(`M${-width * .7},-28 L${-width * .35},${-length * .78} 0,${-length + 3} V-28Z`, '#ffffff', .55));

/** A child of the frost: what it breathes on stands still. */
export const frost: Kind = {
  look: { woman: true, shoulders: 'fur', weapon: 'staff', stature: .86 },
  joints: { head: { rest: [1, -44], scale: 1.14 } },
  draw: ({ hair, skin, robe, under, gem }) => ({
    tail: '', sash: '', lockBack: '', lockFront: '',
    head: at(4, -38, [-104, 104, -82, 82, -60, 60, -38, 38, -18, 18, 0]
      .map((turn, index) => spike(turn, 66 + index % 3 * 8, index % 2 ? hair : mix(hair, gem, .35), 10)).join(''))
      + piece('M-35,-34 C-38,-10 -22,4 4,4 C28,4 44,-9 43,-34 C42,-62 24,-73 4,-73 C-18,-73 -32,-60 -35,-34Z', skin) + cheeks,
    hair: piece('M45,-28 L40,-50 31,-40 24,-56 14,-43 4,-58 -5,-43 -15,-56 -23,-40 -32,-50 -37,-26 C-46,-60 -26,-82 4,-82 C34,-82 54,-62 45,-28Z', hair)
      + line('M-26,-64 Q-10,-76 10,-75', '#ffffff', 3.4, 'opacity=".8"')
      + at(4, -66, around([0, 60, 120], line('M0,-10 V10', gem, 2.6)) + circle(0, 0, 2.6, tone('#fff'))),
    skirt: fringe(9, 28, share => at(0, 0, piece('M-9,-6 L-8,44 0,58 8,42 9,-6Z', mix(robe, under, .8 * (1 - Math.abs(share))))
      + inlay('M-6,0 L-5,38 0,50 V0Z', '#ffffff', .4), `scale(1 ${1 - .24 * Math.abs(share)})`)),
    weapon: line('M0,44 V-56', darker(gem, .6), 6.4) + line('M0,44 V-56', lighter(gem, .4), 3.8) + gleam(0, -80, 34, 34, gem, '#ffffff')
      + at(0, -80, [0, 60, 120, 180, 240, 300].map(turn =>
        around([turn], piece('M-4,0 L-5,-18 0,-29 5,-18 4,0Z', lighter(gem, .55)) + line('M-8,-15 L0,-10 8,-15', '#ffffff', 2))).join('')
      + bead(0, 0, 5, gem)),
  }),
  faces: look => facesOf(look),
};

/** The old one of the river: half of him is dragon already. */
export const wyrm: Kind = {
  look: { woman: false, shoulders: 'armour', skirt: 'apron', weapon: 'trident', stature: 1.15 },
  joints: { tail: { parent: 'hips', rest: [-10, 6, .5], loose: { length: 80, stiff: 46, calm: 6, along: .5 } },
    ...pair([-12, -10, .9], [28, -10, -.9], { length: 44, stiff: 46, calm: 5, along: .7 }) },
  draw: ({ hair, skin, trim, robe, under, gem }) => {
    const whisker = line('M0,0 C-2,22 14,34 4,62', darker(trim, .5), 6) + line('M0,0 C-2,22 14,34 4,62', trim, 3.4);
    const horn = piece('M-7,6 C-10,-18 2,-30 6,-58 C16,-48 14,-34 11,-24 C18,-30 26,-32 32,-42 C34,-26 22,-14 10,-8 L8,6Z', under)
      + line('M-5,-4 L8,-2 M-3,-14 L9,-12', darker(under, .3), 2);
    const fin = at(0, 0, piece('M0,6 L-8,-40 Q0,-34 6,-48 Q10,-36 20,-40 Q18,-26 28,-24 Q18,-10 14,6Z', hair)
      + line('M2,2 L-3,-32 M5,2 L7,-38 M8,2 L19,-32', darker(hair, .3), 1.8), 'rotate(-66) scale(1.15)');
    const scales = (x: number, y: number) => line(`M${x - 8},${y} q4,7 8,0 q4,7 8,0`, lighter(robe, .35), 2);
    return {
      lockBack: whisker, lockFront: at(0, 0, whisker, 'scale(-1 1)'),
      tail: piece('M-18,-6 C-36,24 -40,52 -66,60 C-84,64 -94,50 -92,36 C-102,56 -92,80 -66,80 C-34,80 -14,56 10,4Z', robe)
        + inlay('M4,6 C-14,48 -36,72 -66,76 C-80,77 -89,70 -93,60 C-84,74 -52,72 -30,48 Q-14,28 -6,2Z', under, .9)
        + at(-92, 40, around([-60, -30, 0, 26], piece('M-5,4 Q-14,-18 0,-36 Q13,-18 5,4Z', hair)))
        + [[-8, 14], [-20, 36], [-37, 55]].map(([x, y]) => scales(x, y)).join(''),
      head: at(-26, -44, fin) + at(36, -44, fin, 'scale(-1 1)')
        + at(-16, -70, horn, 'rotate(-14) scale(-1.1 1.1)') + at(24, -70, horn, 'rotate(14) scale(1.1)')
        + piece('M-40,-36 C-42,-14 -30,0 -18,8 Q4,20 28,8 C40,0 50,-14 48,-36 C46,-64 26,-76 4,-76 C-20,-76 -38,-64 -40,-36Z', skin)
        + inlay('M-26,-4 Q-20,-20 10,-21 Q38,-20 35,-4 Q30,12 4,14 Q-18,12 -26,-4Z', lighter(skin, .5)) + circle(4, -15, 2, tone(dark))
        + circle(16, -15, 2, tone(dark))
        + piece('M-9,13 Q4,19 17,13 Q17,28 10,26 Q8,38 3,42 Q-1,36 -3,28 Q-10,28 -9,13Z', hair),
      hair: [-42, -22, 0, 22, 42].map(turn => at(4, -58, piece('M-8,6 Q-12,-24 0,-46 Q12,-24 8,6Z', turn % 4 ? hair : lighter(hair, .2)),
        `rotate(${turn})`)).join('') + bead(4, -58, 7.4, gem) + gleam(4, -58, 15, 15, gem, '#ffffff'),
      shoulders: [-1, 1].map(side => at(3 + 25 * side, -42,
        piece('M-4,-11 C-24,-12 -32,8 -24,26 Q-16,18 -10,26 Q-4,16 4,22 Q8,12 16,14 C20,0 12,-10 -4,-11Z', under)
        + line('M-2,-8 L-19,20 M0,-8 L-6,20 M2,-8 L8,16', darker(under, .3), 2), `scale(${-side} 1)`)).join('') + bead(3, -36, 6, gem),
    };
  },
  faces: look => facesOf(look, { eyes: [[-14, -38, 1.06], [28, -38, 1]], mouth: [
    line('M-16,-3 Q-4,4 10,0 Q22,4 30,-4', dark, 2.6) + inlay('M-9,0 L-6,8 -2,1.6Z M20,1.6 L24,8 27,-1Z', '#fffdf2'),
    inlay('M-17,-6 Q8,-10 31,-6 Q28,14 8,15 Q-12,14 -17,-6Z', '#5c1d26') + inlay('M-13,-6.4 L-9,3 -5,-7.4Z M18,-7.4 L23,3 27,-6.4Z', '#fffdf2')
      + inlay('M-4,11 Q8,3 20,11 Q14,15 8,15 Q0,15 -4,11Z', '#ef8478'),
  ] }),
};
