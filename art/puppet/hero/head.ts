/** Heads, drawn around the neck and turned a little to the right, and the faces that they make. */
import { at, circle, line, tone } from '../../draw.ts';
import { blush, dark, darker, eye, inlay, mix, piece, skinPiece } from '../paper.ts';
import type { Beard, Look, Mark } from './look.ts';

/** The faces that a hero can make, in this order. */
export const faces = { calm: 0, blink: 1, fierce: 2, hurt: 3, happy: 4, sad: 5 };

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
  const { woman, beard, mark, hair, gem } = look;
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
    line('M-13,-31 Q-6,-26 1,-30 M17,-30 Q23,-26 29,-31', dark, 2.8)
      + brows(look, -49, -42.5)
      + line('M4,-11.5 Q9,-16 14,-11.5', lips, 2.4)
      + inlay('M-12,-25 Q-7.5,-17 -12,-15.5 Q-16.5,-17 -12,-25Z', '#9fe0ff'),
  ];
  const below = (beard ? beards[beard](mix(hair, '#ffffff', .15)) : '') + (mark === 'mask' ? mask(look) : '');
  return made.map(one => one + below);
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

const moustache = (colour: string) => line('M8,-17.5 Q2,-15 -6,-20 M10,-17.5 Q16,-15 24,-20', colour, 2.6);

const beards: Record<Beard, (colour: string) => string> = {
  goatee: colour => moustache(colour) + inlay('M4,-6 Q9,-8 14,-6 Q13,7 8,18 Q5,7 4,-6Z', colour),
  long: colour =>
    piece('M-14,-14 Q-6,-9 2,-12 Q9,-8 16,-12 Q24,-9 30,-14 Q34,6 22,22 Q16,34 8,46 Q0,34 -6,22 Q-18,6 -14,-14Z', colour)
    + line('M2,0 Q4,16 7,32 M14,0 Q13,14 10,28', darker(colour, .22), 1.8)
    + line('M8,-17.5 Q-2,-19 -12,-12 M10,-17.5 Q20,-19 28,-12', colour, 5),
  full: colour =>
    piece(
      'M-32,-30 Q-27,-14 -12,-13 Q0,-21 9,-18 Q20,-21 29,-13 Q38,-16 40,-32 Q44,-6 26,8 L20,3 L12,14 L4,6 L-6,13 L-12,2'
        + ' Q-30,-6 -32,-30Z',
      colour
    )
    + line('M4,-9.5 Q9,-7 14,-9.5', '#7d2c2c', 2.6),
};

/** A cloth over mouth and nose. */
const mask = ({ under, trim }: Look) =>
  inlay('M-32,-24 Q6,-15 40,-25 Q36,-4 22,1 Q4,6 -14,0 Q-28,-6 -32,-24Z', darker(under, .3)) + line('M-32,-24 Q6,-15 40,-25', trim, 2.2);

/** What is on the face besides. */
const marks: Record<Exclude<Mark, 'mask'>, (look: Look) => string> = {
  brow: browMark,
  eye: ({ gem }) => inlay('M-1,-55 Q9,-64 19,-55 Q9,-47 -1,-55Z', '#fff4d8') + circle(9, -55, 3.6, tone(gem))
    + circle(9, -55, 1.6, tone(dark)),
  scar: ({ skin }) => line('M20,-50 L30,-17 M20,-32 l7,-2 M22,-24 l7,-2', darker(mix(skin, '#c24a3a', .5), .12), 2.2),
  stripes: ({ hair }) =>
    line('M-31,-27 L-20,-24 M-31,-20 L-21,-18 M39,-27 L30,-24 M38,-20 L30,-18 M3,-60 V-52 M9,-61 V-50 M15,-60 V-52',
      darker(hair, .45), 3),
  tipsy: () => blush(-14, -21, 17) + blush(30, -21, 14)
    + line('M-19,-21 l4,-4 M-13,-20 l4,-4 M25,-21 l4,-4 M31,-20 l4,-4', '#e8646a', 1.7),
};

export function headOf(look: Look): string {
  const { skin, woman, mark } = look;
  const ear =
    skinPiece('M-33,-38 Q-43,-41 -41,-29 Q-39,-20 -31,-23Z', skin) + line('M-37,-33 Q-35,-30 -36,-27', darker(skin, .3), 1.4);
  const ring = woman ? circle(-38, -18, 2.6, tone(look.gem)) : '';
  return (
    ear
    + ring
    + skinPiece(skull, skin)
    + blush(-15, -19, 13)
    + blush(31, -19, 10)
    + (mark && mark !== 'mask' ? marks[mark](look) : '')
  );
}
