/** Islands that float in the air, and what grows on them. */
import { at, circle, ellipse, line, path, rect, tone } from '../../../draw.ts';
import { between, down } from '../../../palette.ts';
import { dice } from '../../scenery.ts';

type Spot = [x: number, y: number];

const half = 138;
/** The front edge of the ground. */
const rim = (x: number) => 6 + 23 * Math.sqrt(Math.max(0, 1 - (x / half) ** 2));
const draw = (spots: Spot[], look: string) => path(`M${spots.map(([x, y]) => `${x.toFixed(1)},${y.toFixed(1)}`).join(' L')}Z`, look);

/** Rock in facets, lit from the left, that dissolves into mist below; the seed shapes it. */
function rock(seed: number): string {
  const roll = dice(seed);
  const count = 9;
  const above = Array.from({ length: count + 1 }, (_, index): Spot => {
    const x = -half + index * half * 2 / count;
    return [x, rim(x) - 3];
  });
  const below = Array.from({ length: count }, (_, index): Spot => {
    const x = (above[index][0] + above[index + 1][0]) / 2;
    const deep = 104 * (1 - (x / half) ** 2) ** .9;
    return [x * .86 + (roll() - .5) * 8, rim(x) + deep * (index % 2 ? .6 + roll() * .15 : .85 + roll() * .15)];
  });
  const light = ['#7d9c97', '#6b8d8b', '#5b7e7f'];
  const dark = ['#2f5159', '#294952', '#36595f'];
  const pick = (list: string[]) => list[Math.floor(roll() * list.length)];
  const facets = below.map((point, index) => draw([above[index], above[index + 1], point], tone(pick(index < 5 ? light : dark)))
    + (index ? draw([below[index - 1], above[index], point], tone(pick(dark))) : '')).join('');
  const strokes = Array.from({ length: 24 }, () => {
    const x = (roll() - .5) * 190;
    const y = rim(x) + 8 + roll() * 34 * (1 - (x / half) ** 2);
    return `M${x},${y} q${(roll() - .5) * 5},${4 + roll() * 5} ${-x * .05},${8 + roll() * 10}`;
  }).join('');
  return between('depth', 30, 128, [0, '#fff'], [.3, '#fff'], [1, '#000'])
    + `<mask id="vanish" maskUnits="userSpaceOnUse" x="-150" y="0" width="300" height="140">
      ${rect(-150, 0, 300, 140, 0, tone('url(#depth)'))}</mask>`
    + `<g mask="url(#vanish)">${facets}${line(strokes, '#12303a', 1.5, 'opacity=".3"')}</g>`;
}

/** Grass that hangs over the edge. */
function turf(seed: number): string {
  const roll = dice(seed + 5);
  const count = 22;
  const fringe = Array.from({ length: count }, (_, index) => {
    const x = half - index * half * 2 / count;
    const next = x - half * 2 / count;
    return `Q${(x + next) / 2},${rim((x + next) / 2) + 9 + roll() * 9} ${next},${rim(next) + 1}`;
  });
  const tufts = Array.from({ length: 16 }, () => {
    const x = (roll() - .5) * 230;
    const y = 8 + (roll() - .2) * 14;
    return `M${x},${y} l-2,-6 M${x},${y} l1,-8 M${x},${y} l4,-5`;
  }).join('');
  return path(`M${half},6 ${fringe.join(' ')}Z`, tone('#437560'))
    + down('grass', [0, '#86ad7b'], [.55, '#a9c98a'], [1, '#6f9f70']) + ellipse(0, 5, half * 2 - 6, 40, tone('url(#grass)'))
    + line(tufts, '#4c7f5e', 1.6, 'opacity=".7"');
}

export const island = (seed: number): string => rock(seed) + turf(seed);

/** Water that runs over the edge and turns to mist. */
export const fall = (x: number, width: number, length: number): string =>
  between('falling', 0, length, [0, '#eafaf4', .95], [.5, '#d9f1ee', .75], [1, '#f4fbf2', 0])
    + at(x - width / 2, rim(x) - 6,
      path(`M0,0 q${width / 2},-4 ${width},0 q4,10 3,${length} h${-width - 6} q-1,${10 - length} 3,${-length}Z`, tone('url(#falling)'))
      + line(`M${width * .3},2 v${length * .6} M${width * .7},2 v${length * .75}`, '#7fb3b8', 1.4, 'opacity=".55"')
      + ellipse(width / 2, length * .94, width * 3.4, 22, tone('url(#mist)', .8)));

/** Leaves or blossoms in clouds: where each is, and how large. */
const crown: [Spot, number][] = [[[-26, -60], 20], [[24, -66], 21], [[-3, -84], 24], [[-44, -48], 12], [[43, -50], 13], [[2, -60], 18]];

/** A tree; its crown has the colours of light, middle and deep. */
export function tree(x: number, y: number, size: number, [light, middle, deep]: readonly string[], seed = 7): string {
  const roll = dice(seed);
  /** Tufts around the middle of each cloud: how many, how far out, how large, and how much higher up. */
  const tufts = (colour: string, count: number, reach: number, radius: number, rise: number) => {
    const list = crown.flatMap(([[left, top], wide]) => Array.from({ length: count }, (_, index) => {
      const turn = (index + roll() * .5) / count * 2 * Math.PI;
      const far = wide * reach * (.8 + roll() * .4);
      const [across, down] = [Math.cos(turn) * far - rise * .7, Math.sin(turn) * far * .8 - rise];
      return circle(left + across, top + down, wide * radius * (.8 + roll() * .4), '');
    }));
    return `<g fill="${colour}">${list.join('')}</g>`;
  };
  // Large trees have more blossoms, not larger ones.
  const [blossoms, fine] = [Math.round(9 * size), size ** -.6];
  return at(x, y, line('M0,0 Q-4,-22 2,-40 M1,-32 Q-12,-44 -24,-54 M2,-36 Q12,-48 22,-58', '#35211f', 6)
    + line('M-1.5,-2 Q-5,-22 0,-38', '#8a5b45', 1.8) + tufts(deep, 7, .66, .45, -3) + tufts(middle, 6, .5, .42, 1)
    + tufts(light, blossoms, .3, .13 * fine, 8) + tufts(light, blossoms, .66, .12 * fine, 4)
    + `<g opacity=".7">${tufts(light, blossoms, .98, .09 * fine, 0)}</g>`, `scale(${size})`);
}

export const leaves = {
  plum: ['#ffe3e2', '#f2a5ae', '#b85a72'],
  maple: ['#ffc27a', '#e9773f', '#a23a26'],
  jade: ['#b9dd9a', '#5f9f72', '#2c6350'],
  ginkgo: ['#fff0a8', '#ecb94a', '#b0742a'],
} as const;
