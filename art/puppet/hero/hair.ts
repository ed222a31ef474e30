/** Hair, drawn around the neck: the cap over the skull, long hair behind the back, strands in front of the ears. */
import { line } from '../../draw.ts';
import { lighter, piece } from '../paper.ts';
import { headwearOf } from './headwear.ts';
import type { Fringe, Look, Tail } from './look.ts';

/** The lower edge of the cap, from the right temple to the left one. */
const fringes: Record<Fringe, string> = {
  // Parted in the middle, sweeping to both sides.
  parted: 'Q41,-50 30,-58 Q16,-62 11,-73 Q4,-52 -18,-52 Q-30,-48 -33,-28',
  // A broad wave from the right.
  wave: 'Q41,-50 35,-60 Q30,-49 18,-47 Q20,-52 19,-57 Q10,-46 -10,-47 Q-6,-52 -6,-56 Q-14,-48 -26,-46 Q-32,-42 -33,-26',
  straight: 'Q41,-44 36,-49 L30,-46 L27,-50 Q12,-44 4,-49 L0,-45 L-6,-50 Q-18,-46 -25,-49 Q-32,-44 -33,-26',
  // Combed back from a high brow.
  back: 'Q41,-54 33,-63 Q20,-71 8,-62 Q-8,-71 -24,-60 Q-33,-50 -34,-30',
  // Loose strands.
  loose: 'Q41,-50 36,-56 L31,-44 L25,-58 L17,-45 L12,-60 L0,-44 L-3,-57 L-16,-44 L-18,-56 L-28,-40 L-29,-50 Q-33,-42 -33,-26',
  // A long wave from the left, over half the brow.
  long: 'Q41,-46 38,-54 Q32,-64 18,-69 Q22,-56 10,-47 Q-6,-42 -20,-49 Q-31,-44 -33,-26',
};

function cap({ hair, fringe, beard }: Look): string {
  const shine = lighter(hair, hair > '#888888' ? .8 : .28);
  return (
    piece(`M42,-30 ${fringes[beard ? 'back' : fringe]} L-38,-24 C-50,-72 -22,-88 3,-88 C30,-88 54,-70 44,-26Z`, hair)
    + line('M-26,-70 Q-12,-81 8,-81', shine, 3.4, 'opacity=".5"')
    + line('M17,-80 Q25,-77 30,-72', shine, 3, 'opacity=".4"')
  );
}

/** With what sits in it and on it. */
export function hairOf(look: Look): string {
  const { below = '', above = '' } = headwearOf(look);
  return below + cap(look) + above;
}

const tails: Record<Tail, [shape: string, strands: string]> = {
  straight: ['M-26,-16 C-40,10 -42,44 -32,70 Q-26,62 -22,72 Q-14,64 -8,74 Q0,62 6,70 C14,40 12,8 14,-16Z',
    'M-24,6 Q-30,34 -25,58 M-10,6 Q-14,36 -9,60'],
  side: ['M-16,-18 C-44,-8 -46,30 -28,74 C-22,52 -12,40 -10,20 Q-6,4 6,-12Z', 'M-26,2 Q-34,26 -27,54'],
  braid: ['M-20,-14 C-34,-4 -34,8 -28,14 C-38,24 -36,34 -28,38 C-36,48 -32,58 -26,62 L-28,80'
    + ' Q-20,84 -14,76 L-16,60 C-10,54 -10,44 -16,38 C-8,30 -10,18 -16,12 Q-6,2 4,-14Z', 'M-28,14 L-16,20 M-28,38 L-16,44'],
  curls: ['M-30,-20 C-54,6 -52,52 -38,86 Q-32,74 -26,84 Q-18,70 -10,78 C-2,44 4,14 8,-14Z',
    'M-34,6 Q-42,40 -34,68 M-20,8 Q-26,40 -20,66'],
  short: ['M-24,-20 C-36,-6 -36,14 -30,26 L-22,18 L-18,28 L-10,18 L-4,26 L4,16 Q10,4 12,-16Z', 'M-22,0 V12'],
};

/** Long hair behind the back, around the nape. */
export function tailOf({ hair, tail, trim }: Look): string {
  const [shape, strands] = tails[tail];
  return piece(shape, hair) + line(strands, lighter(hair, .25), 2.2, 'opacity=".45"')
    + (tail === 'braid' ? line('M-32,62 H-13', trim, 4) : '');
}

/** A strand in front of the ear. */
export const lockOf = ({ hair, woman }: Look): string =>
  woman ? piece('M-4,-4 C-8,14 -7,34 1,48 C5,34 6,12 4,-4Z', hair) : piece('M-4,-4 C-7,6 -5,20 1,28 C4,20 5,8 4,-4Z', hair);
