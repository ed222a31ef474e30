/** Faces of demons: eyes that glow, a fang that peeps out. */
import { at, circle, ellipse, line, tone } from '../../draw.ts';
import { blush, dark, gleam, inlay, lighter } from '../paper.ts';
import type { Look } from '../hero/look.ts';

type Eye = [x: number, y: number, wide?: number];

export interface Features {
  eyes?: [Eye, Eye];
  /** What covers the eyes from above when it is angry. */
  lids?: string;
  /** Shut, and open. */
  mouth?: [shut: string, open: string];
  /** Below all that. */
  below?: string;
}

const usual: [Eye, Eye] = [[-7, -32], [24, -32, .92]];

/** An eye with light in it. */
const ember = ([x, y, wide = 1]: Eye, gem: string) =>
  gleam(x, y, 15 * wide, 16, gem, lighter(gem, .2)) + ellipse(x, y, 16 * wide, 20.5, tone(dark))
  + ellipse(x, y + .6, 12.6 * wide, 17, tone(gem)) + ellipse(x, y + 3.6, 9.4 * wide, 9, tone(lighter(gem, .6)))
  + ellipse(x + .8, y - .4, 4.2 * wide, 11.5, tone(dark)) + circle(x + 2.8 * wide, y - 4.8, 2.4, tone('#fff'));

const smirk = line('M1,-14 Q9,-9.5 18,-14.5', dark, 2.4) + inlay('M12,-11.6 L14.6,-5.4 16.8,-13Z', '#fffdf2');
const roar = inlay('M-1,-17 Q9,-20 20,-17 Q19,-5.5 9.5,-5 Q0,-5.5 -1,-17Z', '#5c1d26')
  + inlay('M1.6,-17.4 L4.4,-11 7,-18.2Z M12.4,-18.2 L15,-11 17.6,-17.4Z', '#fffdf2')
  + inlay('M4,-8 Q9.5,-11 15,-8 Q13,-5.5 9.5,-5.3 Q6,-5.5 4,-8Z', '#ef8478');

/** What stands in an eye's place, drawn for the left one. */
const [asleep, squeezed, glad] = [line('M-8,1 Q0,6 8,1', dark, 3), line('M-6,-5 L5,0 -6,5', dark, 3.2), line('M-8,4 Q0,-6 8,4', dark, 3.2)];

/** Calm, blinking, fierce, hurt and happy. */
export function facesOf({ gem, skin }: Look, { eyes = usual, lids = skin, mouth = [smirk, roar], below = '' }: Features = {}): string[] {
  const [shut, open] = mouth;
  const [[x, y], [otherX, otherY]] = eyes;
  const both = (body: string) => at(x, y, body) + at(otherX, otherY, body, 'scale(-1 1)');
  const awake = eyes.map(eye => ember(eye, gem)).join('');
  const frown = both(inlay('M-11,-13 L11,-13 10,-.5 -10,-8.5Z', lids) + line('M-10,-8.5 L10,-.5', dark, 3.4));
  return [awake + shut, both(asleep) + shut, awake + frown + open, both(squeezed) + open, both(glad) + open].map(face => below + face);
}

export const cheeks = blush(-17, -19, 12) + blush(33, -19, 9);
