/** What grows on a land; everything stands on 0, 0. */
import { at, circle, ellipse, line, path, tone } from '../../draw.ts';
import { dice } from '../scenery.ts';

export const shade = (width: number, opacity = .3): string => ellipse(width * .12, 2, width, width * .3, tone('#10303a', opacity));

/** A narrow leaf, bent by its weight. */
function leaf(x: number, y: number, turn: number, length: number): string {
  const angle = turn * Math.PI / 180;
  const [right, down] = [Math.cos(angle) * length, Math.sin(angle) * length];
  // The bend is the leaf's middle moved sideways by .16 of its length. With turn 0 and length 30
  // it lies at 15, 4.8, so this edge sags by 2.4 at most, half as far as its control point.
  const [bendX, bendY] = [right / 2 - down * .16, down / 2 + right * .16];
  const round = (...values: number[]) => values.map(value => value.toFixed(1)).join(' ');
  // The way back has its control point on the straight line between tip and foot, so that edge is
  // straight and the sag of the first one is the leaf's whole width.
  return `M${round(x, y)} q${round(bendX, bendY, right, down)} q${round(-right / 2, -down / 2, -right, -down)}Z`;
}

/** A clump of bamboo, some 200 high. */
export function bamboo(seed: number): string {
  const roll = dice(seed);
  const stems = Array.from({ length: 5 }, (_, index) => {
    const x = (index - 2) * 11 + (roll() - .5) * 8;
    const [height, lean] = [150 + roll() * 60, (index - 2) * 7 + (roll() - .5) * 14];
    const way = `M${x},${(roll() - .5) * 8} Q${x + lean * .2},${-height * .6} ${x + lean},${-height}`;
    // Joints follow the stem's lean by the square of their share of the height, which stays close
    // to the curve of `way`: with a lean of 20, the joint at .54 moves 5.8 aside. Each is 6.8 wide
    // and starts 3.4 to the left, so that it sits across the stem.
    const joints = [.18, .36, .54, .72].map(share => `M${x + lean * share * share - 3.4},${-height * share} h6.8`).join('');
    const blades = Array.from({ length: 20 }, () => {
      // Shares run from .42 to 1.02, so the lower stem stays bare and a few leaves spring from
      // just above the tip. As y grows downwards, turns of 15 to 55 hang to the right and 125 to
      // 165 to the left.
      const share = .42 + roll() * .6;
      return leaf(x + lean * share * share, -height * share, roll() > .5 ? 15 + roll() * 40 : 125 + roll() * 40, 20 + roll() * 17);
    });
    return { way, joints, blades };
  });
  // Takes the same range of leaves from each stem. The three ranges below must cover all 20
  // without overlap: 0 to 8 lie dark behind the stems, 8 to 15 and 15 to 20 ever lighter before
  // them.
  const blades = (from: number, to: number) => stems.flatMap(one => one.blades.slice(from, to)).join('');
  return shade(74) + path(blades(0, 8), tone('#1d5a4d'))
    + stems.map(({ way, joints }) => line(way, '#1f5f48', 7) + line(way, '#7fbf6c', 4.4) + line(way, '#d3ee9f', 1.3, 'opacity=".8"')
      + line(joints, '#2a6a4a', 1.8)).join('')
    + path(blades(8, 15), tone('#3f8f62')) + path(blades(15, 20), tone('#a5d77f'));
}

/** Round leaves close to the ground. */
export function bush(seed: number, [light, middle, deep]: readonly string[]): string {
  const roll = dice(seed);
  const puffs = (colour: string, count: number, wide: number, radius: number, rise: number) => Array.from({ length: count }, (_, index) => {
    // Steps of 2.4 radians, about the golden angle, keep puffs from lining up in spokes, and the
    // square root below spreads them evenly over the area: of 9 puffs the first lies at .24 of the
    // width, the last at .97.
    const turn = index * 2.4 + roll();
    const far = Math.sqrt((index + .5) / count);
    const [x, y] = [Math.cos(turn) * far * wide - rise * .4, -12 + Math.sin(turn) * far * wide * .4 - rise];
    return circle(x, y, radius * (.8 + roll() * .4), tone(colour));
  }).join('');
  // Deep puffs come first and light ones last, each layer raised further up and to the left, so
  // that the light seems to fall from there.
  return shade(62) + puffs(deep, 11, 24, 11, 0) + puffs(middle, 9, 19, 9, 4) + puffs(light, 13, 20, 3, 8);
}

/** A fir tree in several skirts of needles, some 170 high; snow lies on it where there is any. */
export function fir(seed: number, [light, middle, deep]: readonly string[], isSnowy = false): string {
  const roll = dice(seed);
  const skirts = [0, 1, 2, 3].map(index => {
    // Each skirt is narrower and higher than the one before, and its hem hangs below that one's
    // top: the second ends at -47, the first begins at -78. They must be drawn from the bottom up
    // for the upper to cover the lower.
    const [half, top, bottom] = [46 - index * 9, -78 - index * 28, -16 - index * 31];
    const hem = Array.from({ length: 6 }, (_, step) => {
      // Six scallops, each a third of `half` wide, lead from the right edge to exactly `-half`,
      // where the body's left side goes on.
      const x = half - (step + 1) * half / 3;
      return `Q${x + half / 6},${bottom + 13 + roll() * 4} ${x},${bottom - Math.abs(step - 2) * 2}`;
    }).join(' ');
    const body = `M0,${top} Q${half * .35},${bottom - 22} ${half},${bottom - 4} ${hem} Q${-half * .35},${bottom - 22} 0,${top}Z`;
    const lit = `M0,${top} Q${-half * .35},${bottom - 22} ${-half},${bottom - 4} Q${-half * .5},${bottom + 5} ${-half * .28},${bottom - 2}
      Q${-half * .1},${bottom - 30} 0,${top}Z`;
    return path(body, tone(index % 2 ? middle : deep)) + path(lit, tone(isSnowy ? '#f4fbff' : light, isSnowy ? .9 : .55));
  });
  return shade(86) + line('M0,0 V-24', '#3c2620', 9) + skirts.join('');
}

/** Lotus leaves on the water, some with a flower. */
export function lotus(seed: number): string {
  const roll = dice(seed);
  const pads = Array.from({ length: 5 }, (_, index) => {
    const [x, y, wide] = [(index % 3 - 1) * 26 + roll() * 12, (index > 2 ? 13 : -3) + roll() * 7, 26 + roll() * 13];
    return ellipse(x + 2, y + 3, wide, wide * .5, tone('#123f49', .5)) + ellipse(x, y, wide, wide * .5, tone('#4f9a6b'))
      + ellipse(x - 1, y - 1.5, wide * .72, wide * .32, tone('#86c97f', .7)) + line(`M${x},${y} l${wide * .4},${wide * .1}`, '#2b6b55', 1.6);
  }).join('');
  const petals = [['#e98aa0', 56], ['#f6b3bd', 28], ['#ffe3e2', 0]].flatMap(([colour, turn]) => [-1, 1].map(side =>
    at(0, 0, path('M0,0 Q-7,-9 0,-20 Q7,-9 0,0Z', tone(`${colour}`)), `rotate(${side * Number(turn)})`))).join('');
  return pads + (roll() > .35 ? at(roll() * 30 - 15, 0, petals, 'scale(1.15)') : '');
}

/** Ice that drifts on the water. */
export function floe(seed: number): string {
  const roll = dice(seed);
  // Made once and used for all three layers: fresh rolls for each would give shadow, edge and top
  // different outlines.
  const rim = Array.from({ length: 7 }, (_, index) => {
    const turn = index / 7 * 2 * Math.PI;
    return `${(Math.cos(turn) * 34 * (.7 + roll() * .4)).toFixed(1)},${(Math.sin(turn) * 14 * (.7 + roll() * .4)).toFixed(1)}`;
  }).join(' L');
  return at(0, 5, path(`M${rim}Z`, tone('#1f4f6c', .6))) + at(0, 2, path(`M${rim}Z`, tone('#9cc6d6'))) + path(`M${rim}Z`, tone('#eef8fc'));
}
