/** Demons of the maple woods: foxes, and who plays tricks beside them. */
import { at, circle, ellipse, line, path, tone } from '../../draw.ts';
import { around, bead, dark, darker, edge, gleam, inlay, lighter, mix, piece } from '../paper.ts';
import { cheeks, facesOf } from './faces.ts';
import { type Kind, locks } from './kinds.ts';
import { fringe, maple } from './leaves.ts';

const muzzle = 'M-41,-22 C-32,-2 -16,6 5,6 C27,6 42,-2 50,-22 Q44,-26 45,-36 C42,-62 24,-74 4,-74 C-18,-74 -34,-62 -36,-36 Q-35,-26 -41,-22Z';
const snout = (colour = dark) => inlay('M4,-17 Q10,-20 16,-17 Q14,-11.5 10,-11.5 Q6,-11.5 4,-17Z', colour);
const [shut, open] = [
  line('M10,-12 V-9 M1,-8 Q6,-4 10,-9 Q14,-4 20,-8', dark, 2.3) + inlay('M15,-6.4 L17,-1 19,-7.4Z', '#fffdf2'),
  inlay('M0,-9 Q10,-12 21,-9 Q19,3 10,3 Q2,3 0,-9Z', '#5c1d26') + inlay('M2.6,-9.6 L5,-4 7.6,-10.4Z M13,-10.4 L15.6,-4 18,-9.6Z', '#fffdf2')
    + inlay('M5,0 Q10,-4 15,0 Q13,2.6 10,2.6 Q7,2.6 5,0Z', '#ef8478'),
];

/** A tail that stands up from its root, with a pale tip. */
const brush = (colour: string, tip: string, length = 92) => at(0, 0, piece('M-5,3 C-30,-28 -24,-69 4,-92 C25,-66 24,-28 6,3Z', colour)
  + inlay('M-14.5,-61 Q-8,-79 4,-90 Q16,-77 18,-59 Q11,-66 6,-55 Q-4,-66 -14.5,-61Z', tip)
  + line('M0,-6 Q-9,-28 -5,-50', lighter(colour, .3), 2, 'opacity=".6"'), `scale(1 ${length / 92})`);

/** Open below, where it grows out of the head. */
const ear = (colour: string, inner: string, length = 44) => at(0, 0,
  inlay('M-16,10 C-20,-22 -12,-40 -4,-44 C12,-31 17,-13 16,8Z', lighter(colour, .08))
  + path('M-16.5,2 C-19,-22 -12,-40 -4,-44 C12,-31 17,-13 15.6,0', `fill="none" ${edge(colour)}`)
  + inlay('M-8,2 C-12,-18 -7,-29 -3,-33 C6,-22 9,-9 8,1Z', inner), `scale(1 ${length / 44})`);

/** Around the neck, in the colour of the belly. */
const ruff = (colour: string) =>
  piece('M-26,-44 Q-32,-36 -25,-31 Q-24,-24 -15,-26 Q-8,-16 2,-18 Q13,-16 19,-26 Q28,-24 30,-31 Q36,-37 30,-44 Q3,-56 -26,-44Z', colour);

const whiskers = (colour: string) => line('M-22,-12 L-42,-15 M-22,-8 L-41,-5 M38,-12 L55,-15 M38,-8 L54,-5', colour, 1.4, 'opacity=".8"');

/** How ears hang together with their head. */
const pricked = { length: 24, stiff: 160, calm: 10, along: 1 };
const tailed = { parent: 'hips', loose: { length: 54, stiff: 40, calm: 5, along: .6 } };

/** A fox cub that carries a light which is not its own. */
export const cub: Kind = {
  look: { woman: true, shoulders: 'fur', weapon: 'lantern', stature: .84 },
  joints: { head: { rest: [1, -43], scale: 1.14 }, tail: { ...tailed, rest: [-14, -2, -.75] },
    lockBack: { rest: [-22, -58, -.28], loose: pricked }, lockFront: { rest: [30, -60, .24], loose: pricked } },
  draw: ({ hair, skin, trim, gem }) => ({
    tail: brush(hair, skin), lockBack: ear(hair, '#ffb7a6'), lockFront: ear(hair, '#ffb7a6'),
    head: piece(muzzle, hair) + inlay('M-38,-20 C-29,-2 -16,4.6 5,4.6 C27,4.6 40,-2 47,-20 Q30,-28 11,-14 Q-10,-28 -38,-20Z', skin) + cheeks
      + whiskers(darker(hair, .5)),
    hair: maple(6, -74, 12, 1.25, trim) + inlay('M4,-60 Q8,-54 4,-48 Q0,-54 4,-60Z', gem),
    shoulders: ruff(skin),
    weapon: line('M0,40 Q-4,0 4,-46', darker('#7a4a2c', .5), 6.4) + line('M0,40 Q-4,0 4,-46', '#9a6238', 3.6)
      + gleam(6, -70, 36, 38, gem, lighter(gem, .6))
      + piece('M6,-102 C22,-82 26,-68 18,-56 Q6,-46 -6,-56 C-14,-68 -6,-78 6,-102Z', gem)
      + inlay('M6,-82 C14,-70 14,-62 10,-56 Q6,-53 2,-56 C-3,-62 0,-70 6,-82Z', '#fffbe0'),
  }),
  faces: look => facesOf(look, { lids: look.hair, mouth: [shut, open], below: snout() }),
};

/** A raccoon dog as round as his drum; who puts a leaf on his head can't be seen, he believes. */
export const drummer: Kind = {
  look: { woman: false, shoulders: 'straw', skirt: 'apron', weapon: 'hammer', stature: 1.02 },
  joints: { head: { rest: [1, -44], scale: 1.1 }, tail: { ...tailed, rest: [-18, 4, -1.2] },
    lockBack: { rest: [-25, -56, -.5], loose: pricked }, lockFront: { rest: [34, -58, .45], loose: pricked } },
  draw: ({ hair, skin, trim, robe, under, gem }) => {
    const button = bead(0, -6, 14, hair) + circle(0, -5, 7.4, tone(darker(hair, .45)));
    return {
      lockBack: button, lockFront: button, sleeveBack: '', sleeveFront: '',
      tail: brush(hair, darker(hair, .45), 74) + line('M-17,-22 Q0,-30 17,-22 M-19,-38 Q0,-46 20,-38', darker(hair, .45), 7),
      head: piece('M-46,-20 C-40,2 -18,8 4,8 C28,8 48,2 54,-20 Q47,-26 47,-38 C44,-64 26,-74 4,-74 C-20,-74 -38,-64 -39,-38 Q-39,-26 -46,-20Z',
        hair)
        + inlay('M-42,-17 C-36,0 -18,6.4 4,6.4 C28,6.4 44,0 50,-17 Q30,-24 10,-12 Q-12,-24 -42,-17Z', skin)
        + inlay('M-34,-24 C-36,-44 -20,-50 -4,-46 Q6,-40 3,-28 Q-10,-16 -34,-24Z M43,-24 C46,-44 32,-50 20,-46 Q11,-40 14,-28 Q26,-16 43,-24Z',
          darker(hair, .55))
        + inlay('M-18,-56 Q4,-66 28,-56 Q18,-50 10,-52 Q4,-44 -1,-52 Q-8,-50 -18,-56Z', skin) + whiskers(darker(hair, .6)),
      hair: maple(4, -82, -8, 1.75, trim),
      chest: piece('M-24,-46 C-42,-32 -40,2 -30,14 Q3,26 34,14 C44,2 46,-32 28,-46 Q3,-53 -24,-46Z', robe),
      belt: piece('M-29,-30 C-34,-2 -26,16 4,18 C34,16 42,-2 36,-30 Q4,-44 -29,-30Z', skin)
        + line('M-16,-22 Q4,-30 24,-22 M-12,8 Q4,14 22,8', darker(skin, .2), 1.8)
        + circle(4, -3, 9, `fill="none" stroke="${under}" stroke-width="3"`),
      weapon: line('M0,42 V-60', darker('#7a4a2c', .6), 7) + line('M0,42 V-60', '#8a5a34', 4)
        + piece('M-27,-90 Q-33,-72 -27,-54 H27 Q33,-72 27,-90Z', trim)
        + ellipse(-28, -72, 14, 38, `fill="${lighter(under, .4)}" ${edge(under)}`)
        + line('M-18,-88 Q-14,-72 -18,-56 M22,-88 Q26,-72 22,-56', darker(trim, .35), 2.6) + bead(3, -72, 6, gem),
    };
  },
  faces: look => facesOf(look, { lids: darker(look.hair, .55), mouth: [shut, open], below: snout() }),
};

/** He has no face but his mask. */
export const mask: Kind = {
  look: { woman: false, shoulders: 'feathers', skirt: 'slit', weapon: 'glaive', stature: 1.03 },
  joints: { tail: { loose: { length: 60, stiff: 40, calm: 5, along: .3 } }, ...locks },
  draw: ({ hair, skin, trim, gem }) => ({
    tail: piece('M-28,-30 C-56,0 -54,50 -40,92 Q-34,78 -26,94 Q-18,78 -8,90 Q2,70 8,80 C18,40 16,0 14,-22Z', hair)
      + line('M-34,0 Q-44,36 -37,72 M-18,0 Q-24,40 -17,74', lighter(hair, .3), 2.4, 'opacity=".5"') + maple(-36, 40, 30, .8, trim)
      + maple(-14, 62, -20, .7, trim),
    head: at(-24, -62, ear(skin, gem, 46), 'rotate(-20)') + at(33, -62, ear(skin, gem, 46), 'rotate(20)')
      + piece('M-37,-48 C-40,-22 -20,2 8,16 C34,2 48,-22 45,-48 C40,-70 22,-76 4,-76 C-16,-76 -32,-70 -37,-48Z', skin)
      + inlay('M-33,-24 L-16,-16 -29,-13Z M44,-24 L29,-16 39,-13Z', gem) + inlay('M4,-72 Q11,-62 5,-52 Q-2,-62 4,-72Z', gem)
      + line('M-10,-66 Q-12,-58 -6,-54 M19,-66 Q21,-58 15,-54', gem, 3),
    hair: piece('M46,-44 C58,-80 30,-96 4,-94 C-24,-96 -50,-80 -39,-40 Q-36,-56 -26,-64 L-18,-54 -10,-70 Q4,-64 16,-71 L25,-56 33,-65 Q42,-58 46,-44Z', hair)
      + maple(-24, -80, -28, 1.1, trim) + maple(-6, -90, 14, .8, lighter(trim, .25)),
    lockBack: piece('M-4,-4 C-12,16 -10,42 0,60 C6,40 7,14 4,-4Z', hair), lockFront: piece('M-4,-4 C-7,14 -6,40 0,60 C10,42 12,16 4,-4Z', hair),
  }),
  faces: look => facesOf(look, { eyes: [[-9, -35, .9], [25, -35, .84]], mouth: [
    line('M-4,-9 Q8,-1 21,-9', look.gem, 2.6), line('M-4,-9 Q8,-1 21,-9', look.gem, 2.6)
      + inlay('M-1,-8 L2,-1 5,-5.6Z M13,-5.6 L16,-1 18.4,-8Z', dark),
  ], below: inlay('M4,-16 L8.5,-11.5 13,-16Z', dark) }),
};

/** Lord of the red woods: for each hundred years another tail. */
export const vixen: Kind = {
  look: { woman: true, shoulders: 'fur', skirt: 'slit', weapon: 'plume', stature: 1.14 },
  joints: { tail: { ...tailed, rest: [-6, -4], loose: { length: 110, stiff: 60, calm: 7, along: .5 } },
    lockBack: { rest: [-22, -64, -.3], loose: pricked }, lockFront: { rest: [31, -66, .26], loose: pricked } },
  draw: ({ hair, skin, trim, under, gem }) => ({
    tail: [74, -108, 50, -86, 26, -62, -38, 2, -16].map((turn, index) =>
      at(0, 0, brush(index % 2 ? mix(hair, darker(hair, .3), .4) : hair, skin, 118), `rotate(${turn})`)).join(''),
    lockBack: ear(hair, gem, 56), lockFront: ear(hair, gem, 56),
    head: piece(muzzle, skin) + inlay('M-34,-22 L-14,-15 -30,-11Z M45,-22 L30,-15 40,-11Z', gem)
      + inlay('M4,-70 Q12,-60 5,-48 Q-3,-60 4,-70Z', gem) + line('M-9,-63 Q-10,-56 -4,-52 M18,-63 Q19,-56 13,-52', gem, 2.6),
    hair: piece('M47,-30 C58,-78 30,-92 4,-90 C-24,-92 -50,-78 -38,-28 Q-34,-54 -14,-58 Q2,-62 5,-76 Q10,-62 24,-58 Q42,-54 47,-30Z', hair)
      + at(4, -84, fringe(5, 34, share => maple(0, 6 * share * share * 2, share * 46, 1.3 - .35 * Math.abs(share),
        Math.abs(share) === .5 ? lighter(trim, .25) : trim)))
      + line('M-34,-66 Q4,-86 43,-66', darker(under, .3), 6) + line('M-34,-66 Q4,-86 43,-66', under, 3.4) + bead(5, -77, 5.6, gem),
    shoulders: ruff(skin) + bead(3, -22, 5, gem),
    weapon: line('M0,18 V-8', darker('#7a4a2c', .5), 7) + line('M0,18 V-8', '#9a6238', 4)
      + around([-60, 60, -36, 36, -12, 12], maple(0, -48, 0, 1.35, trim) + line('M0,-6 V-34', darker(trim, .3), 2.4)) + bead(0, -6, 6, gem),
  }),
  faces: look => facesOf(look, { mouth: [shut, open], below: snout(look.hair) }),
};
