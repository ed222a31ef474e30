/** Robes: every piece is drawn around the joint from which it hangs. */
import { at, circle, line, tone } from '../../draw.ts';
import { bead, darker, inlay, lighter, mix, piece, ring, skinPiece } from '../paper.ts';
import type { Look, Shoulders, Skirt } from './look.ts';

/** The sign of a faction, some 20 wide: a flame, a sun over clouds, a peak with a leaf, a moon with a star. */
export function crest(faction: number, colour: string, size = 1): string {
  return at(
    0,
    0,
    [
      inlay('M0,-11 Q9,-2 6,6 Q3,11 0,11 Q-4,11 -6,6 Q-8,0 -3,-3 Q-3,1 -1,2 Q2,-3 0,-11Z', colour),
      circle(0, -3, 4.5, tone(colour)) + line('M-10,6 Q-7,1 -3,5 Q0,1 4,5 Q7,1 10,6 M-6,10 H6', colour, 2.2),
      inlay('M-11,8 L-3,-6 L1,0 L4,-4 L11,8Z', colour) + inlay('M3,-11 Q9,-9 7,-4 Q2,-5 3,-11Z', colour),
      inlay('M3,-10 A10,10 0 1 0 9,6 A9,9 0 0 1 3,-10Z', colour)
        + inlay('M7,-6 l1.4,3 3,1.4 -3,1.4 -1.4,3 -1.4,-3 -3,-1.4 3,-1.4Z', colour),
    ][faction - 1],
    `scale(${size})`
  );
}

/** From the belt to the neck. */
export function chestOf(look: Look): string {
  const { robe, under, trim, skin, woman, shoulders, faction } = look;
  const neck = skinPiece('M-5,-40 L-5,-54 L9,-54 L9,-40Z', mix(skin, '#ef9a7e', .3));
  const body = woman
    ? piece('M-16,-45 C-23,-36 -18,-14 -15,4 L18,4 C21,-14 26,-34 20,-45 Q3,-51 -16,-45Z', robe)
    : piece('M-19,-46 C-28,-36 -22,-14 -19,4 L22,4 C25,-14 31,-34 23,-46 Q3,-52 -19,-46Z', robe);
  const shirt = inlay('M-7,-47 L4,-22 L13,-47 Q3,-50 -7,-47Z', under);
  const collar =
    line('M-9,-47 L6,-16 L12,3', darker(trim, .5), 6.4)
    + line('M15,-47 L3,-20', darker(trim, .5), 6.4)
    + line('M15,-47 L3,-20', trim, 4)
    + line('M-9,-47 L6,-16 L12,3', trim, 4);
  const sign = shoulders !== 'collar' ? '' : at(-11, -21, crest(faction, trim, .55));
  return neck + body + shirt + collar + sign;
}

const shoulders: Record<Shoulders, (look: Look) => string> = {
  collar: ({ robe, under, trim }) =>
    piece('M-22,-47 Q3,-55 27,-47 Q31,-38 25,-35 Q3,-44 -20,-35 Q-26,-39 -22,-47Z', lighter(mix(robe, under, .3), .12))
    + line('M-19,-38 Q3,-47 24,-38', trim, 2.2),
  armour: ({ trim }) => {
    const plates = mix(trim, '#8a93a0', .35);
    return (
      piece('M-27,-50 Q-38,-34 -26,-24 Q-13,-29 -9,-47Z', plates)
      + piece('M31,-50 Q42,-34 30,-24 Q17,-29 13,-47Z', plates)
      + line('M-30,-39 Q-20,-36 -12,-42 M-29,-31 Q-20,-29 -13,-35 M34,-39 Q24,-36 16,-42 M33,-31 Q24,-29 17,-35', darker(trim, .4), 1.8)
    );
  },
  fur: ({ faction, robe }) => {
    const fur = faction === 1 ? '#4b3a44' : mix('#fbf6ea', robe, .1);
    return piece(
      'M-28,-42 Q-29,-52 -18,-52 Q-12,-57 -4,-52 Q3,-56 10,-52 Q18,-57 24,-51 Q34,-50 32,-41'
        + ' Q30,-34 23,-37 Q17,-32 11,-38 Q3,-34 -5,-38 Q-12,-32 -18,-37 Q-27,-33 -28,-42Z',
      fur
    );
  },
  feathers: ({ robe, trim, gem }) => {
    const row = (y: number, count: number, colour: string) => {
      const feather = piece('M-6,-4 Q-7,8 0,15 Q7,8 6,-4Z', colour);
      const sides = Array.from({ length: count }, (_, i) => (2 * i) / (count - 1) - 1);
      return sides.map(side => at(2 + 24 * side, y + 5 * side * side, feather, `rotate(${-34 * side})`)).join('');
    };
    return row(-38, 7, mix(robe, trim, .3)) + row(-46, 6, trim) + bead(3, -43, 4.4, gem);
  },
  straw: ({ trim }) => {
    const straw = mix(trim, '#b98d4c', .45);
    return (
      piece('M-18,-52 Q3,-57 23,-52 L36,-20 L29,-25 L25,-17 L18,-24 L11,-16 L3,-23 L-4,-16 L-11,-24 L-18,-17 L-24,-25 L-31,-20Z', straw)
      + line('M-12,-48 L-21,-26 M-4,-49 L-8,-25 M4,-49 L4,-25 M12,-49 L15,-25 M19,-48 L27,-26', darker(straw, .35), 1.6)
    );
  },
};

/** What lies over both shoulders. */
export const shouldersOf = (look: Look): string => shoulders[look.shoulders](look);

const hems = [
  // Clouds along the hem.
  (colour: string) => line('M-30,45 q4,-8 9,-1 q4,-7 9,0 M14,46 q4,-8 9,-1 q4,-6 8,-1', colour, 2.2),
  // Tongues of flame.
  (colour: string) =>
    inlay('M-33,53 Q-30,40 -26,46 Q-24,34 -19,44 Q-15,38 -12,56Z M35,53 Q32,40 28,46 Q26,34 21,44 Q17,38 14,56Z', colour, .85),
  // Bamboo leaves.
  (colour: string) =>
    inlay(
      'M-30,48 Q-22,34 -15,34 Q-18,46 -30,48Z M-24,50 Q-14,42 -11,46 Q-15,53 -24,50Z M30,47 Q22,33 17,34 Q19,45 30,47Z',
      colour,
      .85
    ),
  // Stars.
  (colour: string) =>
    [
      [-26, 42, 1],
      [-15, 49, .7],
      [20, 48, .8],
      [29, 39, 1],
    ]
      .map(([x, y, size]) =>
        at(x, y, inlay('M0,-6 L1.6,-1.6 6,0 1.6,1.6 0,6 -1.6,1.6 -6,0 -1.6,-1.6Z', colour), `scale(${size})`)
      )
      .join(''),
];

/** What hangs over the robe in front. */
const fronts: Record<Skirt, (look: Look) => string> = {
  panel: ({ under, trim }) => piece('M-7,-4 L-12,57 Q2,61 17,57 L12,-4Z', under) + line('M-12,52 Q2,56 17,52', trim, 2.6),
  slit: ({ under, trim }) => inlay('M-1,-4 L-13,58 Q5,61 22,57 L9,-4Z', under) + line('M-1,-4 L-13,57 M9,-4 L22,57', trim, 2.8),
  apron: ({ robe, under, trim }) =>
    piece('M-16,-5 C-22,10 -24,24 -20,34 Q-6,42 2,54 Q14,40 25,33 C28,22 25,8 20,-5Z', mix(robe, under, .5))
    + line('M-20,34 Q-6,42 2,54 Q14,40 25,33', trim, 2.6),
};

/** From the belt to the feet. */
export function skirtOf(look: Look): string {
  const { robe, trim, skirt, woman, faction } = look;
  const back = piece('M-17,-5 C-27,18 -36,38 -39,53 Q2,64 43,53 C40,38 30,18 20,-5Z', robe);
  const hem = line('M-38,49 Q2,60 42,49', trim, 3.6) + hems[faction - 1](lighter(trim, .1));
  return at(0, 0, back + hem + fronts[skirt](look), `scale(${woman ? 1.06 : 1} .91)`);
}

export function beltOf({ trim, gem, under, faction }: Look): string {
  const colour = mix(under, trim, .4);
  return (
    piece('M-19,-6 Q2,-2 22,-6 L22,4 Q2,8 -19,4Z', colour)
    + line('M-18,-3 Q2,1 21,-3', lighter(colour, .5), 1.4, 'opacity=".7"')
    + bead(5, 1, 7.4, trim)
    + at(5, 1, crest(faction, mix(gem, '#401828', .3), .52))
  );
}

/** Ribbons and a jade that hang from the belt. */
export const sashOf = ({ gem, trim, under }: Look): string =>
  piece('M-4,0 L-8,33 L-3,30 L0,35 L3,0Z', lighter(mix(under, gem, .45), .1))
  + line('M6,0 V14', trim, 1.8)
  + ring(6, 18, 4.6, gem, 3)
  + line('M6,23 V35 M4,23 L3,33 M8,23 L9,33', gem, 1.6);

export const bootOf = ({ robe, woman }: Look): string => {
  const leather = woman ? darker(mix(robe, '#ffffff', .25), .2) : '#3a2f3d';
  return (
    piece('M-7,-26 L-8,0 Q-8,7 0,7 L13,7 Q17,7 16,2 Q13,-3 7,-5 L7,-26Z', leather)
    + inlay('M-8,3 Q-8,7 0,7 L13,7 Q17,7 16.4,4Z', '#f0e6d2')
  );
};

export const upperArmOf = ({ robe }: Look): string => piece('M-9,-4 Q0,-11 9,-4 L11,24 Q0,30 -11,24Z', robe);

/** Forearm, cuff and hand. */
export const foreArmOf = ({ robe, trim, skin, under }: Look): string =>
  skinPiece('M-6,19 Q-9,32 0,33 Q9,32 7,19Z', skin)
  + inlay('M-12,19 Q0,24 12,19 L12,15 L-12,15Z', darker(under, .3))
  + piece('M-10,-5 Q0,-10 10,-5 L15,19 Q0,25 -15,19Z', robe)
  + line('M-14,16 Q0,22 14,16', trim, 3.4);

/** The wide end of the sleeve, which hangs. */
export const sleeveOf = ({ robe, trim }: Look): string =>
  piece('M-13,-4 L12,-4 Q16,16 9,31 Q0,36 -8,30 Q-16,14 -13,-4Z', darker(robe, .14))
  + line('M9,30 Q0,35 -8,29', trim, 3)
  + line('M-3,6 Q-5,16 -2,25 M4,6 Q6,16 4,25', darker(robe, .45), 1.6, 'opacity=".5"');
