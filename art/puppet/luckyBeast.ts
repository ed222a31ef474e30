/** The lucky beast that a guild feeds: a pixiu with a mane of curls, small wings, and a bell at its neck. */
import { circle, line, path, tone } from '../draw.ts';
import { bodyOf } from './animal/animal.ts';
import { stand } from './animal/motions.ts';
import type { Coat } from './animal/species.ts';
import type { Figure } from './figure.ts';
import { around, bead, blush, dark, darker, eye, inlay, lighter, piece } from './paper.ts';
import { land, type Motion, rush, through } from './rig.ts';

/**
 * The coat is used twice: bodyOf() gets it for the body, and the eyes below take their gem colour
 * straight from it, so body and face change together.
 */
const coat: Coat = { fur: '#fff1d6', belly: '#ffffff', gem: '#35b08a' };
const [mane, flame, silk] = ['#f0a92e', '#e2603a', '#cf3a2a'];

/** A lock of the mane, rolled up. */
const curl = (x: number, y: number, radius: number, colour = mane): string => bead(x, y, radius, colour)
  + line(`M${x - radius * .1},${y + radius * .1} q${radius * .1},${-radius * .45} ${radius * .45},${-radius * .15} q${radius * .15},${radius * .6} ${-radius * .5},${radius * .6} q${-radius * .75},${-radius * .2} ${-radius * .5},${-radius * .85}`, darker(colour, .4), 2);

/** All round the head, the lower ones first. */
const locks = ([[8, 22, 15], [-14, 20, 16], [30, 17, 14], [-34, 8, 17], [46, 4, 14], [-46, -14, 17], [52, -14, 13], [-46, -36, 17], [50, -34, 14], [-34, -54, 16], [40, -52, 14], [-14, -64, 15], [22, -63, 14]] as const)
  .map(([x, y, radius], index) => curl(x, y, radius, index % 3 ? mane : lighter(mane, .3))).join('');

/**
 * The horn's foot reaches down to y -46, over the top of the face at -53, so it has to be painted
 * after the face.
 */
const horn = piece('M-4,-46 C-8,-66 0,-84 18,-96 C18,-80 20,-66 14,-46Z', '#ffd65c') + line('M-3,-58 Q6,-54 15,-58 M0,-70 Q8,-66 16,-70', '#b8701a', 2.2);

/**
 * The collar and bell are part of the head's picture and therefore nod and stretch with it. The
 * band is laid before the bell, which hangs over its middle.
 */
const bell = line('M-26,17 Q2,34 34,15', silk, 9) + line('M-24,15 Q2,30 32,13', lighter(silk, .35), 2) + bead(6, 29, 10, '#ffd03c') + line('M-3,28 H15', '#a8651a', 2) + circle(6, 33, 2.4, tone(dark))
  + path('M0,22 Q4,19 9,22', 'fill="none" stroke="#fff8d8" stroke-width="2.4" stroke-linecap="round"');

/**
 * The colour is a parameter because the far legs use a darker fur than the near ones; the tuft at
 * the heel keeps the mane's colour on all four.
 */
const foot = (colour: string) => piece('M-10,-22 L-10,-4 Q-12,5 0,5 L12,5 Q17,4 15,-4 L11,-6 V-22 Q0,-28 -10,-22Z', colour) + line('M3,5 V0 M8,5 V0', darker(colour, .45), 2)
  + piece('M-11,-12 Q-22,-14 -25,-26 Q-14,-22 -9,-24 Z', mane);

const wing = (colour: string) => piece('M8,8 C0,-14 -18,-34 -46,-42 Q-40,-34 -43,-28 Q-36,-27 -36,-19 Q-28,-18 -26,-9 Q-10,10 8,8Z', colour)
  + line('M-34,-34 Q-14,-22 0,0 M-32,-22 Q-16,-14 -2,2', darker(colour, .35), 2);

/**
 * The keys name the parts that the motions below move, so renaming one here means renaming it
 * there. Legs and wing on the far side are mixed a little towards dark, .16 and .12, to set them
 * behind the near ones. In the head the locks come first, so that the face covers their inner
 * halves and they show as a fringe.
 */
const draw = ({ fur, belly, gem }: Coat) => ({
  hindBack: foot(darker(fur, .16)), foreBack: foot(darker(fur, .16)), hindFront: foot(fur), foreFront: foot(fur),
  body: piece('M-34,-2 C-36,-24 -14,-28 4,-26 C26,-26 34,-14 32,4 C30,20 14,22 0,22 C-18,22 -33,15 -34,-2Z', fur) + inlay('M6,-22 Q30,-14 30,4 Q20,17 8,17 Q14,-4 6,-22Z', belly)
    + [[-20, -12], [-8, -18], [-22, 2], [-8, -4]].map(([x, y]) => circle(x, y, 3.4, tone(gem, .75))).join(''),
  tail: around([-84, -58, -32], piece('M-6,4 C-28,-20 -22,-56 -2,-82 C2,-62 26,-42 8,4Z', mane) + inlay('M-3,-14 C-12,-32 -10,-50 -2,-66 C4,-50 10,-30 3,-14Z', flame)),
  wingBack: wing(darker('#ffd27a', .12)), wingFront: wing('#ffd27a'),
  head: locks + piece('M-35,-20 C-37,8 -18,17 2,17 C24,17 41,6 40,-20 C39,-43 22,-53 2,-53 C-18,-53 -34,-43 -35,-20Z', fur)
    + piece('M-22,-40 Q-14,-54 2,-46 Q-6,-40 -8,-34 Q-16,-40 -22,-40Z', flame) + piece('M34,-40 Q28,-54 14,-46 Q20,-40 22,-34 Q28,-40 34,-40Z', flame) + horn + bell,
});

/**
 * The nose sits around x 10 and not 0, as the head is turned a little to the right; eyes and mouth
 * are placed to match.
 */
const nose = piece('M1,-8 Q10,-14 20,-8 Q20,0 10,1 Q1,0 1,-8Z', '#d8674c') + circle(7, -7, 2, tone('#fff', .8));
/**
 * The cheek on the far side is narrower, 8 against 12, for the same turn of the head.
 */
const cheeks = blush(-19, -4, 12) + blush(33, -5, 8);
const smile = line('M10,1 V5 M-2,5 Q4,12 10,6 Q16,12 23,5', dark, 2.4);
/**
 * The tongue and teeth have no edge of their own and must follow the dark mouth, or it would cover
 * them.
 */
const laugh = piece('M-4,3 Q10,8 25,3 Q24,18 10,19 Q-3,18 -4,3Z', '#8c2f34') + inlay('M3,14 Q10,9 18,14 Q10,19 3,14Z', '#ff8f80') + inlay('M0,5 L4,11 7,6Z M14,6 L17,11 21,5Z', '#fff');
const open = eye(-9, -18, coat.gem, 1.12) + eye(28, -18, coat.gem, 1.12);
/**
 * These arcs are centred on -9 and 28, just where the open eyes are, so the eyes do not jump when
 * the face changes. The closed lids among the faces keep to the same centres.
 */
const happy = line('M-18,-15 Q-9,-27 0,-15 M19,-15 Q28,-27 37,-15', dark, 4);

/** Calm, blinking, and glad. */
const faces = [open + cheeks + smile + nose, line('M-17,-17 Q-9,-12 -1,-17 M20,-17 Q28,-12 36,-17', dark, 3) + cheeks + smile + nose, happy + cheeks + laugh + nose];

/**
 * 2 is the place of the laughing face in the list above, so reordering the faces changes what this
 * shows. Each key of both motions carries it, which keeps the beast glad from start to end.
 */
const glad = { pictures: { face: 2 } };

/** It snaps at what flies to it. */
const eat: Motion = {
  seconds: .36, blend: 60,
  at: through([
    [0, {}, glad],
    [.35, { head: [3, -9, -.12], body: [0, -3, 0, .98, 1.04], wingBack: [0, 0, -.3], wingFront: [0, 0, -.25] }, { ...glad, ease: rush }],
    [.6, { head: [2, 6, .08, 1.06, .94], body: [0, 4, 0, 1.05, .94] }, { ...glad, ease: land }],
    [1, {}, glad],
  ]),
};

/** It has grown, or is greeted: it leaps with its wings spread. */
const leap: Motion = {
  seconds: 1.1, blend: 80,
  at: through([
    [0, {}, glad],
    [.16, { body: [0, 9, 0, 1.08, .86], head: [0, 7, .04] }, { ...glad, ease: land }],
    [.42, { root: [0, -46], body: [0, -4, -.06, .96, 1.06], head: [0, -5, -.08], wingBack: [0, 0, -.9], wingFront: [0, 0, -.8], foreFront: [6, 4, -.5], foreBack: [6, 4, -.5], hindFront: [-6, 4, .5], hindBack: [-6, 4, .5] },
      { ...glad, ease: land }],
    [.62, { root: [0, 0], wingBack: [0, 0, .2], wingFront: [0, 0, .2] }, { ...glad, ease: rush }],
    [.72, { body: [0, 10, 0, 1.1, .84], head: [0, 8, .05] }, { ...glad, ease: land }],
    [.86, { body: [0, -4, 0, .98, 1.03], head: [0, -3] }, glad],
    [1, {}, glad],
  ]),
};

/**
 * The density and motions stand after the spread so that they replace whatever bodyOf() brings
 * under those names.
 */
export const luckyBeast: Figure = { ...bodyOf({ height: 34, draw }, coat, faces), density: 2, motions: { stand, eat, leap } };
