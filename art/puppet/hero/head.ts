/** Heads, drawn around the neck and turned a little to the right: faces, hair, crowns. */
import { at, circle, ellipse, line, tone } from '../../draw.ts';
import { around, bead, blush, dark, darker, edge, eye, inlay, lighter, mix, piece, skinPiece } from '../paper.ts';
import type { Look } from './look.ts';

/** The faces that a hero can make, in this order. */
export const faces = { calm: 0, blink: 1, fierce: 2, hurt: 3, happy: 4 };

const skull = 'M-33,-37 C-35,-14 -22,2 4,3 C27,3 41,-13 40,-37 C39,-65 20,-74 3,-74 C-17,-74 -32,-62 -33,-37Z';

/** The upper lid: a line that women draw out to the side. */
const lash = (x: number, wide: number, woman: boolean) =>
  woman
    ? line(`M${x - 6.5 * wide},-35 Q${x - 5 * wide},-42 ${x + 1},-42 Q${x + 6 * wide},-41 ${x + 8 * wide},-36.5`, dark, 2.8)
    : line(`M${x - 6.5 * wide},-36 Q${x - 3 * wide},-41.5 ${x + 1},-41 Q${x + 5 * wide},-40.5 ${x + 6.5 * wide},-37`, dark, 2.6);

function brows({ hair, woman }: Look, inner: number, outer: number): string {
  const colour = mix(hair, dark, .55);
  const width = woman ? 2 : 3;
  return (
    line(`M-14,${outer} Q-8,${(inner + outer) / 2 - 2.5} -1,${inner}`, colour, width)
    + line(`M17,${inner} Q23,${(inner + outer) / 2 - 2.5} 29,${outer}`, colour, width)
  );
}

/** Eyes, brows, mouth and beard for each face. */
export function facesOf(look: Look): string[] {
  const { woman, beard, hair, gem } = look;
  const lips = woman ? '#c8473f' : '#a9564a';
  const eyes = eye(-6, -31.5, gem) + lash(-6, 1, woman) + eye(23, -31.5, gem, .92) + lash(23, .92, woman);
  const smile = line('M4,-15 Q9,-11 14,-15', lips, 2.3);
  const made = [
    eyes + brows(look, -48, -47) + smile,
    line('M-13,-30 Q-6,-25 1,-30 M17,-30 Q23,-25 29,-30', dark, 2.8) + brows(look, -47, -46) + smile,
    eyes
      + inlay('M-15,-43 L3,-35 L3,-44Z M32,-43 L15,-35 L15,-44Z', look.skin)
      + brows(look, -41.5, -49)
      + inlay('M2,-17 Q9,-20 16,-17 Q15,-8 9,-7.5 Q3,-8 2,-17Z', '#7d2c2c')
      + inlay('M4.5,-11 Q9,-13 13.5,-11 Q12,-8 9,-7.9 Q6,-8 4.5,-11Z', '#ef8478'),
    line('M-12,-36 L-2,-31 L-12,-26 M28,-36 L18,-31 L28,-26', dark, 3)
      + brows(look, -46, -41)
      + line('M2,-13 q3.5,-4 7,0 q3.5,4 7,0', lips, 2.4),
    line('M-13,-28 Q-6,-37 1,-28 M16,-28 Q23,-37 29,-28', dark, 3)
      + brows(look, -50, -48)
      + inlay('M2,-18 Q9,-16 16,-18 Q14,-8 9,-8 Q4,-8 2,-18Z', '#a43c38')
      + inlay('M5,-10.5 Q9,-13 13,-10.5 Q11,-8.2 9,-8.2 Q7,-8.2 5,-10.5Z', '#ff9d8a'),
  ];
  return beard ? made.map(one => one + moustache(mix(hair, '#ffffff', .15))) : made;
}

/** A sign on the brow: a flame, a sun, a leaf, a moon. */
function browMark({ faction, gem }: Look): string {
  return at(
    9,
    -53,
    [
      inlay('M0,-7 Q5,-1 2.5,4 Q0,6 -2.5,4 Q-5,-1 0,-7Z', gem),
      circle(0, 0, 2.6, tone(gem)) + line('M0,-6.5 V-5 M0,6.5 V5 M-5.5,0 H-4.6 M5.5,0 H4.6', gem, 1.6),
      inlay('M0,-6 Q5,0 0,6 Q-5,0 0,-6Z', gem),
      inlay('M2,-6 A6,6 0 1 0 2,6 A7.5,7.5 0 0 1 2,-6Z', gem),
    ][faction - 1]
  );
}

const moustache = (colour: string) =>
  line('M8,-17.5 Q2,-15 -6,-20 M10,-17.5 Q16,-15 24,-20', colour, 2.6) + inlay('M4,-6 Q9,-8 14,-6 Q13,7 8,18 Q5,7 4,-6Z', colour);

export function headOf(look: Look): string {
  const { skin, woman, crown } = look;
  const ear =
    skinPiece('M-33,-38 Q-43,-41 -41,-29 Q-39,-20 -31,-23Z', skin) + line('M-37,-33 Q-35,-30 -36,-27', darker(skin, .3), 1.4);
  const ring = woman ? circle(-38, -18, 2.6, tone(look.gem)) : '';
  return (
    ear
    + ring
    + skinPiece(skull, skin)
    + blush(-15, -19, 13)
    + blush(31, -19, 10)
    + (woman || crown % 3 === 0 ? browMark(look) : '')
  );
}

// ---- hair

/** The cap of hair over the skull; each fringe is its lower edge, from the right temple to the left one. */
const fringes = [
  // Parted in the middle, sweeping to both sides.
  'Q41,-50 30,-58 Q16,-62 11,-73 Q4,-52 -18,-52 Q-30,-48 -33,-28',
  // A broad wave from the right.
  'Q41,-50 35,-60 Q30,-49 18,-47 Q20,-52 19,-57 Q10,-46 -10,-47 Q-6,-52 -6,-56 Q-14,-48 -26,-46 Q-32,-42 -33,-26',
  // Straight across.
  'Q41,-44 36,-49 L30,-46 L27,-50 Q12,-44 4,-49 L0,-45 L-6,-50 Q-18,-46 -25,-49 Q-32,-44 -33,-26',
  // Combed back from a high brow.
  'Q41,-54 33,-63 Q20,-71 8,-62 Q-8,-71 -24,-60 Q-33,-50 -34,-30',
  // Loose strands.
  'Q41,-50 36,-56 L31,-44 L25,-58 L17,-45 L12,-60 L0,-44 L-3,-57 L-16,-44 L-18,-56 L-28,-40 L-29,-50 Q-33,-42 -33,-26',
  // A long wave from the left, over half the brow.
  'Q41,-46 38,-54 Q32,-64 18,-69 Q22,-56 10,-47 Q-6,-42 -20,-49 Q-31,-44 -33,-26',
];

function cap({ hair, fringe, woman, beard }: Look): string {
  const choice = beard ? 3 : woman ? [0, 1, 2, 5, 2, 0][fringe % 6] : [0, 1, 3, 4, 5, 3, 4][fringe % 7];
  const shine = lighter(hair, hair > '#888888' ? .8 : .28);
  return (
    piece(`M42,-30 ${fringes[choice]} L-38,-24 C-50,-72 -22,-88 3,-88 C30,-88 54,-70 44,-26Z`, hair)
    + line('M-26,-70 Q-12,-81 8,-81', shine, 3.4, 'opacity=".5"')
    + line('M17,-80 Q25,-77 30,-72', shine, 3, 'opacity=".4"')
  );
}

const pin = (colour: string, gem: string) =>
  line('M-21,-95 L27,-101', darker(colour, .5), 4.6) + line('M-21,-95 L27,-101', colour, 2.6) + bead(28, -101, 3.6, gem);

/** What sits on top: knots, crowns, horns, hats. */
function crownOf(look: Look): string {
  const { hair, trim, gem, woman, crown, faction } = look;
  const knot = piece('M-12,-84 C-18,-104 -6,-110 4,-110 C14,-110 24,-103 19,-84Z', hair);
  const band = piece('M-14,-90 Q4,-84 21,-90 L20,-82 Q4,-77 -13,-82Z', trim);
  const stone = bead(4, -85, 3.4, gem);
  const tall = knot + piece('M-13,-84 L-9,-104 L-3,-97 L4,-112 L11,-97 L17,-104 L21,-84 Q4,-78 -13,-84Z', trim) + stone;
  const loops =
    piece('M-18,-80 C-44,-84 -42,-112 -24,-110 C-10,-108 -8,-92 -12,-82Z', hair)
    + piece('M26,-80 C52,-84 50,-112 32,-110 C18,-108 16,-92 20,-82Z', hair)
    + line('M-30,-100 Q-22,-103 -18,-96 M38,-100 Q30,-103 26,-96', lighter(hair, .35), 2.4, 'opacity=".6"');
  const petal = ellipse(0, -5, 7.6, 10, `fill="${lighter(gem, .45)}" ${edge(gem, 1)}`);
  const flower = (x: number, y: number, size: number) =>
    at(x, y, around([0, 72, 144, 216, 288], petal) + circle(0, 0, 2.8, tone(trim)), `scale(${size})`);
  const horns =
    piece('M-22,-76 Q-42,-84 -38,-108 Q-30,-94 -12,-86Z', mix(gem, '#3a2030', .55))
    + piece('M28,-76 Q48,-84 46,-108 Q36,-94 18,-86Z', mix(gem, '#3a2030', .55));
  const ears =
    piece('M-30,-66 Q-42,-96 -30,-108 Q-12,-98 -8,-82Z', hair)
    + inlay('M-28,-76 Q-34,-92 -28,-99 Q-18,-93 -15,-84Z', '#ffb7b0')
    + piece('M36,-66 Q50,-96 38,-108 Q20,-98 16,-82Z', hair)
    + inlay('M34,-76 Q41,-92 36,-99 Q26,-93 23,-84Z', '#ffb7b0');
  const straw =
    piece('M-58,-60 Q-30,-72 3,-106 Q36,-72 64,-60 Q3,-44 -58,-60Z', '#d8b36a')
    + line('M3,-104 L-28,-61 M3,-104 L-8,-56 M3,-104 L14,-56 M3,-104 L36,-61', '#9a7536', 1.8, 'opacity=".6"')
    + line('M-54,-61 Q3,-47 60,-61', '#f3dca0', 2.2);
  const plain = knot + band + pin(trim, gem);
  const woven = loops + flower(-20, -82, 1) + flower(29, -82, .9);
  const single = knot + flower(-12, -88, 1.25) + pin(trim, gem);
  const own = [horns + plain, tall, woman ? woven : straw, ears + (woman ? flower(-16, -84, 1.1) : band)][faction - 1];
  return [own, woman ? woven : plain, woman ? single : tall, own, woman ? single : plain][crown % 5];
}

export const hairOf = (look: Look): string => crownOf(look) + cap(look);

/** Long hair behind the back, around the nape. */
export function tailOf({ hair, tail, woman, trim }: Look): string {
  const choice = woman ? tail % 4 : [0, 1, 4, 4, 1][tail % 5];
  const strands = (lines: string) => line(lines, lighter(hair, .25), 2.2, 'opacity=".45"');
  return [
    piece('M-26,-16 C-40,10 -42,44 -32,70 Q-26,62 -22,72 Q-14,64 -8,74 Q0,62 6,70 C14,40 12,8 14,-16Z', hair)
      + strands('M-24,6 Q-30,34 -25,58 M-10,6 Q-14,36 -9,60'),
    piece('M-16,-18 C-44,-8 -46,30 -28,74 C-22,52 -12,40 -10,20 Q-6,4 6,-12Z', hair) + strands('M-26,2 Q-34,26 -27,54'),
    piece(
      'M-20,-14 C-34,-4 -34,8 -28,14 C-38,24 -36,34 -28,38 C-36,48 -32,58 -26,62 L-28,80'
        + ' Q-20,84 -14,76 L-16,60 C-10,54 -10,44 -16,38 C-8,30 -10,18 -16,12 Q-6,2 4,-14Z',
      hair
    )
      + line('M-32,62 H-13', trim, 4)
      + strands('M-28,14 L-16,20 M-28,38 L-16,44'),
    piece('M-30,-20 C-54,6 -52,52 -38,86 Q-32,74 -26,84 Q-18,70 -10,78 C-2,44 4,14 8,-14Z', hair)
      + strands('M-34,6 Q-42,40 -34,68 M-20,8 Q-26,40 -20,66'),
    piece('M-24,-20 C-36,-6 -36,14 -30,26 L-22,18 L-18,28 L-10,18 L-4,26 L4,16 Q10,4 12,-16Z', hair),
  ][choice];
}

/** A strand in front of the ear. */
export const lockOf = ({ hair, woman }: Look): string =>
  woman ? piece('M-4,-4 C-8,14 -7,34 1,48 C5,34 6,12 4,-4Z', hair) : piece('M-4,-4 C-7,6 -5,20 1,28 C4,20 5,8 4,-4Z', hair);
