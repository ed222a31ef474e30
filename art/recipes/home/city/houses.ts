/** Houses in the old style, seen from the front: tiled roofs with raised corners over walls of lit lattice. */
import { at, circle, edged, ellipse, line, path, rect, tone } from '../../../draw.ts';
import { down } from '../../../palette.ts';

export interface Paint {
  tiles: [light: string, deep: string];
  wall: string;
}

export const gilt = '#e9bb62';
const ink = '#142830';

/** A roof whose eaves lie on 0, 0; half as wide below, and at its crest, as told. */
export function roof(half: number, crest: number, height: number, { tiles: [light, deep] }: Paint): string {
  /** How much lower than the middle's the eaves lie there: the corners are raised. */
  const drop = (share: number) => -.34 * height * Math.max(0, (Math.abs(share) - .4) / .6) ** 2;
  /** Down the tiles, from the crest to the eaves. */
  const slope = (share: number) => {
    const [above, below] = [share * crest, share * half];
    return `M${above},${-height} Q${above + (below - above) * .3},${-height * .42} ${below},${drop(share)}`;
  };
  const eaves = Array.from({ length: 17 }, (_, index) => index / 8 - 1).map(share => `${share * half},${drop(share)}`);
  const rim = `M${eaves.join(' L')}`;
  const count = Math.round(half / 7);
  const ribs = Array.from({ length: count * 2 - 1 }, (_, index) => slope((index + 1) / count - 1)).join('');
  const hips = slope(-1) + slope(1);
  const id = `tiles${light.slice(1)}${height}`;
  const horn = path('M-3,2 Q5,2 6,-7 Q11,-2 8,4 Q5,7 -3,6Z', tone(gilt));
  return down(id, [0, light], [.45, deep], [.8, light], [1, deep])
    + path(`${slope(-1)} L${eaves.join(' L')} Q${crest + (half - crest) * .3},${-height * .42} ${crest},${-height}Z`, tone(`url(#${id})`))
    + line(ribs, ink, 1.7, 'opacity=".38"') + at(-1.2, 0, line(ribs, '#fff1d0', .9, 'opacity=".3"'))
    + line(rim, ink, 6) + line(rim, gilt, 2.4) + line(hips, ink, 5) + line(hips, gilt, 2.2)
    + rect(-crest - 5, -height - 6, crest * 2 + 10, 9, 3, tone(ink)) + rect(-crest - 4, -height - 5, crest * 2 + 8, 4, 2, tone(gilt))
    + at(crest - 1, -height - 5, horn) + at(1 - crest, -height - 5, horn, 'scale(-1 1)');
}

/** Walls that stand on 0, 0: bays of glowing lattice between posts. */
export function walls(half: number, height: number, bays: number, { wall }: Paint): string {
  const wide = half * 2 / bays;
  const lattice = Array.from({ length: bays }, (_, bay) => {
    const left = -half + bay * wide + 3;
    const [width, top, bottom] = [wide - 6, 8 - height, -5];
    const bars = [.25, .5, .75].map(share => `M${left + width * share},${top} V${bottom}`).join('')
      + [.3, .62].map(share => `M${left},${top + (bottom - top) * share} h${width}`).join('');
    return rect(left, top, width, bottom - top, 1, tone('url(#lamplight)')) + line(bars, '#7a3a1c', 1.1, 'opacity=".7"');
  }).join('');
  const posts = Array.from({ length: bays + 1 }, (_, post) => {
    const x = -half + post * wide;
    return rect(x - 2.6, -height, 5.2, height, 1, tone(wall)) + rect(x - 2.2, -height, 1.5, height, .7, tone('#ffc08a', .55));
  }).join('');
  return down('lamplight', [0, '#ffb85c'], [.35, '#ffe9a8'], [.75, '#ffd27a'], [1, '#ee8f45'])
    + rect(-half, -height, half * 2, height, 0, tone('#4a1c16')) + lattice + posts
    + rect(-half - 3, -height - 1, half * 2 + 6, 7, 1, tone('#1d4a4c'))
    + line(`M${-half},${3 - height} H${half}`, gilt, 1.6, 'stroke-dasharray="3 5"') + rect(-half - 3, -4, half * 2 + 6, 4, 1, tone(wall));
}

/** The stone on which a house stands, with steps up to the door, and the light that falls out of it. */
export function plinth(half: number, steps = 22): string {
  const tread = (y: number) => `M${-steps - y * .4},${y} H${steps + y * .4}`;
  return rect(-half, -1, half * 2, 12, 2, tone('#8d9c93')) + rect(-half, -1, half * 2, 4, 2, tone('#e6e2c8'))
    + line(`M${4 - half},8 H${half - 4}`, '#5d706d', 1.4, 'opacity=".6"')
    + path(`M${-steps},-1 H${steps} L${steps + 8},18 H${-steps - 8}Z`, tone('#b4bba6'))
    + line(tread(3) + tread(8) + tread(13), '#6b7b76', 1.5) + line(tread(1.5) + tread(6.5) + tread(11.5), '#f4efd8', 1.1)
    + ellipse(0, 6, half * 2.3, 46, tone('url(#glow)', .75));
}

/** The pearl on the point of a roof. */
const pearl = (y: number): string => path(`M-7,${y} Q-2,${y - 8} 0,${y - 30} Q2,${y - 8} 7,${y}Z`, tone(gilt))
  + circle(0, y - 14, 5.4, tone('#f6d48c')) + circle(-1.4, y - 15.6, 1.8, tone('#fffdf0'));

/** One floor and one roof. */
export const cottage = (x: number, half: number, paint: Paint): string => at(x, 2, plinth(half + 8, half * .4)
  + walls(half, 28, half > 30 ? 3 : 2, paint) + at(0, -26, roof(half * 1.75, half * .66, half * .4 + 16, paint)));

/** Two floors, the name over the door, and a pearl on the roof. */
export const mansion = (half: number, paint: Paint): string => plinth(half + 4) + walls(half - 14, 36, 5, paint)
  + at(0, -34, roof(half + 20, half * .66, 31, paint)) + at(0, -61, walls(half * .54, 28, 3, paint))
  + at(0, -87, roof(half * .88, half * .36, 35, paint)) + pearl(-125)
  + rect(-15, -92, 30, 11, 2, edged('#1c3f5c', gilt, 1.8)) + line('M-9,-86.5 H9', '#ffe9b0', 2.4, 'stroke-dasharray="3 4.5"');

/** Four floors. */
export const tower = (paint: Paint): string => plinth(64) + [0, 1, 2, 3].map(floor => at(0, -floor * 43,
  walls(50 - floor * 8, 28, 5 - floor, paint) + at(0, -26, roof(82 - floor * 13, 36 - floor * 6, 19, paint)))).join('') + pearl(-179);
