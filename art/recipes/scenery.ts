/** Ink-wash land: ridges that fade into mist, pavilions with lit windows, pines, clouds, the moon. */
import { at, circle, ellipse, line, path, rect, tone } from '../draw.ts';
import { between, down, round } from '../palette.ts';

/** The same numbers for the same seed, so that a landscape stays as it is. */
export function dice(seed: number): () => number {
  const roll = () => (seed = seed * 16807 % 2147483647) / 2147483647;
  for (let start = 0; start < 3; start++) roll();
  return roll;
}

/** Heights along a mountain ridge from 0 to 1, by halving and shifting. */
function heights(seed: number, rough: number, count = 256): number[] {
  const roll = dice(seed);
  const list = [roll(), ...Array<number>(count - 1).fill(0), roll()];
  for (let step = count, swing = 1; step > 1; step /= 2, swing *= rough) {
    for (let index = step / 2; index < count; index += step) {
      list[index] = (list[index - step / 2] + list[index + step / 2]) / 2 + (roll() - .5) * swing;
    }
  }
  return list;
}

export interface Ridge {
  /** Where the foot of the ridge lies, and how high it rises above it. */
  y: number;
  rise: number;
  rough?: number;
  seed: number;
  colour: string;
  /** What the ridge dissolves into below its crest. */
  haze: string;
  /** How far below the crest that happens. */
  depth?: number;
  pines?: number;
  /** Towers that stand on it: where from the left, and how large. */
  towers?: [x: number, size: number][];
}

/** A ridge as ink on wet paper: dark at the crest, dissolving into the mist below, with brush strokes down its slopes. */
export function ridge({ y, rise, rough = .55, seed, colour, haze, depth = 260, pines = 0, towers = [] }: Ridge): string {
  const crest = heights(seed, rough).map((height, index, all) => [index / (all.length - 1) * 720, y - height * rise]);
  const heightAt = (x: number) => crest[Math.round(x / 720 * (crest.length - 1))][1];
  const top = Math.min(...crest.map(point => point[1]));
  const outline = crest.map(([x, height]) => `${x},${height}`).join(' L');
  const roll = dice(seed + 1);
  const forest = Array.from({ length: pines }, () => {
    const x = roll() * 720;
    return pine(x, heightAt(x) + 5, .35 + roll() * .45, colour);
  }).join('');
  return between(`ridge${seed}`, top, top + rise * .4 + depth, [0, colour], [.3, colour], [1, haze])
    + towers.map(([x, size]) => pavilion(x, heightAt(x) - 8 * size, size)).join('') + forest
    + path(`M0,1640 L${outline} L720,1640Z`, tone(`url(#ridge${seed})`)) + slopes(crest, roll, colour)
    + line(`M${outline}`, '#fff4d8', 1.2, 'opacity=".18"');
}

/** Dry strokes that run down from the crest, along the fall of the land. */
function slopes(crest: number[][], roll: () => number, colour: string): string {
  const strokes = Array.from({ length: 170 }, () => {
    const place = 3 + Math.floor(roll() * (crest.length - 6));
    const [x, height] = crest[place];
    const fall = (crest[place + 3][1] - crest[place - 3][1]) / 17;
    const start = height + 5 + roll() * roll() * 110;
    const length = 12 + roll() * 26;
    const lean = Math.max(-1.2, Math.min(1.2, fall)) * length * .8;
    return `M${x},${start} q${lean * .7},${length * .3} ${lean},${length}`;
  });
  return line(strokes.slice(0, 100).join(''), '#0f2c36', 1.8, 'opacity=".16"')
    + line(strokes.slice(100).join(''), colour, 3.2, 'opacity=".3"');
}

/** A mountain pine: a bent trunk with flat clouds of needles. */
export function pine(x: number, y: number, size: number, colour: string): string {
  const tier = (left: number, top: number, width: number) =>
    at(left, top, path('M0,0 q.2,-13 .5,-12 q.32,0 .5,12 q-.5,6 -1,0Z', tone(colour)), `scale(${width} 1)`);
  const tiers = tier(-30, -30, 42) + tier(-8, -44, 44) + tier(-24, -58, 40) + tier(-12, -72, 28);
  return at(x, y, line('M0,0 q-5,-22 2,-40 q5,-14 1,-30', colour, 4) + tiers, `scale(${size})`);
}

interface Paint {
  roof: string;
  /** The light along its ribs. */
  rib: string;
  wall: string;
}

const tower: Paint = { roof: '#213f4b', rib: '#5f8a91', wall: '#8a3d2d' };

/** One floor with lit windows under a curved roof; 0, 0 is the middle of its ceiling. */
function storey(half: number, { roof, rib, wall }: Paint, windows = 5): string {
  const inner = half * .54;
  const lights = Array.from({ length: windows }, (_, index) => {
    const wide = inner * 1.2 / windows;
    const left = -inner + (index + .5) * inner * 2 / windows - wide / 2;
    return rect(left, 6, wide, 15, 1.5, tone('#ffdf95')) + rect(left, 6, wide, 6, 1.5, tone('#fff4cf', .7));
  });
  return rect(-inner, -2, inner * 2, 26, 0, tone(wall)) + rect(-inner, 1, inner * 2, 6, 0, tone('#3a1a17', .55)) + lights.join('')
    + rect(-inner - 5, 22, inner * 2 + 10, 3.5, 1, tone('#d9a25a', .8))
    + path(`M${-half},-4 q${half * .42},-3 ${half * .58},-25 h${half * .84} q${half * .16},22 ${half * .58},25
      q-6,9 -14,7 q${-half + 14},5 ${-2 * half + 28},0 q-8,2 -14,-7Z`, tone(roof))
    + line(`M${8 - half},-3 q${half * .4},-4 ${half * .54},-24 M${half - 8},-3 q${-half * .4},-4 ${-half * .54},-24`,
      rib, 1.6, 'opacity=".55"')
    + line(`M${-half + 4},1 q${half},6 ${2 * half - 8},0`, '#e0aa5c', 1.4, 'opacity=".55"');
}

/** The point of a roof, with its pearl. */
const spire = (y: number, { roof }: Paint): string =>
  path(`M-8,${y} q8,-10 8,-34 q0,24 8,34Z`, tone(roof)) + circle(0, y - 16, 4, tone('#e8b565'));

/** A tower of several floors. */
export function pavilion(x: number, y: number, size: number, paint = tower, floors = 3): string {
  const body = Array.from({ length: floors }, (_, floor) => at(0, -floor * 46, storey(88 - floor * 19, paint))).join('');
  return at(x, y, circle(0, -30, 130, tone('url(#glow)', .35)) + body + spire(-(floors - 1) * 46 - 28, paint), `scale(${size})`);
}

const puffs = ellipse(0, 0, 260, 34, '') + ellipse(52, -12, 148, 34, '')
  + ellipse(-46, -9, 128, 28, '') + ellipse(10, 11, 180, 22, '');

/** A bank of mist. */
export const cloud = (x: number, y: number, size: number, opacity: number): string =>
  at(x, y, `<g ${tone('url(#mist)', opacity)}>${puffs}</g>`, `scale(${size})`);

export const moon = (x: number, y: number, radius: number, colour: string): string =>
  round('moonlight', [0, colour, .9], [.24, colour, .6], [.55, colour, .18], [1, colour, 0])
  + circle(x, y, radius * 4, tone('url(#moonlight)')) + circle(x, y, radius, tone(colour));

/** Stars of the evening above, thinning out towards the horizon. */
export function stars(seed: number, count: number, depth: number): string {
  const roll = dice(seed);
  return Array.from({ length: count }, () => {
    const y = roll() * roll() * depth;
    return circle(Math.round(roll() * 720), Math.round(y), .7 + roll() * 1.1, tone('#fff6dc', .75 - y / depth * .6));
  }).join('');
}

/** Low water with the light of the sky on it; its far shore lies in the mist. */
export function water(y: number, height: number, lightAt: number, far: string, near: string): string {
  const roll = dice(y);
  const glints = Array.from({ length: 46 }, () => {
    const depth = roll();
    const width = 14 + roll() * 70 * (.4 + depth);
    const x = lightAt + (roll() - .5) * (30 + depth * 190) - width / 2;
    return `M${x},${y + height * (.12 + depth * .85)} h${width}`;
  }).join('');
  return down('water', [0, far, 0], [.28, far], [1, near]) + rect(0, y, 720, height, 0, tone('url(#water)'))
    + line(glints, '#ffe9bd', 2, 'opacity=".5"');
}
