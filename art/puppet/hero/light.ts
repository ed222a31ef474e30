/** Light: the ornament that awakened heroes carry behind their backs, the ring in which they gather strength, their blows. */
import { at, circle, ellipse, line, outline, tone } from '../../draw.ts';
import { around, darker, gleam, inlay, lighter, pair, piece, ring } from '../paper.ts';
import type { Look } from './look.ts';
import type { Style } from './weapons.ts';
import { crest } from './clothes.ts';

const spread = (count: number, from: number, to: number) =>
  Array.from({ length: count }, (_, i) => from + ((to - from) * i) / (count - 1));

const dashes = (colour: string, width: number) => `${outline(colour, width)} stroke-dasharray="8 6"`;

/** Around the shoulders, in the sign of the faction. */
export function ornamentOf({ faction, gem, trim }: Look): string {
  const glow = gleam(0, 0, 82, 82, gem, lighter(gem, .6));
  const pale = lighter(gem, .55);
  return at(
    2,
    -52,
    [
      // Flying swords, spread like a fan.
      () =>
        glow
        + around(
          spread(7, -108, 108),
          piece('M-4,-46 L-4,-84 L0,-96 L4,-84 L4,-46Z', pale)
            + piece('M-8,-48 H8 V-43 H-8Z', trim)
            + line('M0,-42 V-34', darker(gem, .5), 4)
        ),
      // A wheel of the sun.
      () =>
        glow
        + ring(0, 0, 66, trim, 5.5)
        + around(spread(13, -150, 150), piece('M-5,-70 L0,-92 L5,-70Z', lighter(trim, .3)))
        + circle(0, 0, 56, dashes(pale, 2)),
      // Wings of leaves.
      () =>
        glow
        + around(
          [...spread(5, -125, -38), ...spread(5, 38, 125)],
          piece('M0,-30 Q15,-58 0,-94 Q-15,-58 0,-30Z', gem) + line('M0,-36 V-84', lighter(gem, .7), 1.8)
        ),
      // Wings of a night moth, under a moon.
      () =>
        glow
        + pair(
          0,
          0,
          0,
          piece('M8,-4 C24,-66 70,-92 92,-70 C96,-40 74,-14 46,-8 C74,2 76,34 54,46 C34,46 18,26 8,8Z', gem)
            + inlay('M22,-16 C36,-52 64,-72 80,-62 C80,-42 62,-24 40,-18Z', pale, .55)
            + circle(64, -50, 6, tone(trim))
            + circle(48, 24, 5, tone(trim))
        ),
    ][faction - 1]()
  );
}

/** A ring on the ground. */
export const auraOf = ({ gem }: Look): string =>
  gleam(0, 0, 74, 20, gem, lighter(gem, .5))
  + ellipse(0, 0, 124, 28, outline(lighter(gem, .6), 2.4))
  + ellipse(0, 0, 96, 20, dashes(gem, 1.8))
  + [-50, -27, 0, 24, 47]
    .map((x, i) => inlay(`M${x},${-4 - (i % 2) * 5} l2.4,-26 2.4,26 -2.4,8Z`, lighter(gem, .6), .7))
    .join('');

/** Of the dust that rises where somebody falls. */
export const puff = gleam(0, 0, 30, 24, '#e9dfc6', '#f7f0dd');

export function strikeOf({ gem, faction }: Look, style: Style): string {
  const pale = lighter(gem, .75);
  if (style === 'swing') {
    return (
      inlay('M-34,-66 C28,-66 62,-18 40,54 C46,0 14,-40 -34,-66Z', gem, .8)
      + inlay('M-22,-60 C26,-52 50,-10 38,44 C36,-2 12,-34 -22,-60Z', pale)
      + line('M-14,-74 Q58,-62 58,14', pale, 2, 'opacity=".7"')
    );
  }
  if (style === 'thrust') {
    return (
      inlay('M-60,0 Q10,-17 76,0 Q10,17 -60,0Z', gem, .8)
      + inlay('M-50,0 Q20,-8 74,0 Q20,8 -50,0Z', pale)
      + line('M-30,-16 L38,-9 M-30,16 L38,9', pale, 2, 'opacity=".7"')
      + inlay('M66,-24 L71,-5 90,0 71,5 66,24 61,5 44,0 61,-5Z', pale)
    );
  }
  return (
    gleam(0, 0, 52, 52, gem, lighter(gem, .4))
    + circle(0, 0, 42, outline(pale, 3))
    + circle(0, 0, 33, dashes(gem, 2))
    + around([0, 60, 120, 180, 240, 300], inlay('M0,-50 L4,-39 0,-34 -4,-39Z', pale))
    + crest(faction, pale, 1.7)
  );
}
