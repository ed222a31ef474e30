/** What grows on a land; everything stands on 0, 0. */
import { at, circle, ellipse, line, path, tone } from '../../draw.ts';
import { dice } from '../scenery.ts';

export const shade = (width: number, opacity = .3): string => ellipse(width * .12, 2, width, width * .3, tone('#10303a', opacity));

const leaf = (x: number, y: number, turn: number, length: number) => {
  const angle = turn * Math.PI / 180;
  const [toX, toY] = [x + Math.cos(angle) * length, y + Math.sin(angle) * length];
  const [midX, midY] = [(x + toX) / 2 - Math.sin(angle) * length * .16, (y + toY) / 2 + Math.cos(angle) * length * .16];
  return `M${x.toFixed(1)},${y.toFixed(1)} Q${midX.toFixed(1)},${midY.toFixed(1)} ${toX.toFixed(1)},${toY.toFixed(1)} Q${((x + toX) / 2).toFixed(1)},${((y + toY) / 2).toFixed(1)} ${x.toFixed(1)},${y.toFixed(1)}Z`;
};

/** A clump of bamboo, some 200 high. */
export function bamboo(seed: number): string {
  const roll = dice(seed);
  const stems = Array.from({ length: 5 }, (_, index) => {
    const x = (index - 2) * 11 + (roll() - .5) * 8;
    const [height, lean] = [150 + roll() * 60, (index - 2) * 7 + (roll() - .5) * 14];
    const way = `M${x},${(roll() - .5) * 8} Q${x + lean * .2},${-height * .6} ${x + lean},${-height}`;
    const joints = [.18, .36, .54, .72].map(share => `M${x + lean * share * share - 3.4},${-height * share} h6.8`).join('');
    const blades = Array.from({ length: 20 }, () => {
      const share = .42 + roll() * .6;
      return leaf(x + lean * share * share, -height * share, roll() > .5 ? 15 + roll() * 40 : 125 + roll() * 40, 20 + roll() * 17);
    });
    return { way, joints, blades };
  });
  const blades = (from: number, to: number) => stems.flatMap(one => one.blades.slice(from, to)).join('');
  return shade(74) + path(blades(0, 8), tone('#1d5a4d'))
    + stems.map(({ way, joints }) => line(way, '#1f5f48', 7) + line(way, '#7fbf6c', 4.4) + line(way, '#d3ee9f', 1.3, 'opacity=".8"') + line(joints, '#2a6a4a', 1.8)).join('')
    + path(blades(8, 15), tone('#3f8f62')) + path(blades(15, 20), tone('#a5d77f'));
}

/** Round leaves close to the ground. */
export function bush(seed: number, [light, middle, deep]: readonly string[]): string {
  const roll = dice(seed);
  const puffs = (colour: string, count: number, wide: number, radius: number, rise: number) => Array.from({ length: count }, (_, index) => {
    const turn = index * 2.4 + roll();
    const far = Math.sqrt((index + .5) / count);
    return circle(Math.cos(turn) * far * wide - rise * .4, -12 + Math.sin(turn) * far * wide * .4 - rise, radius * (.8 + roll() * .4), tone(colour));
  }).join('');
  return shade(62) + puffs(deep, 11, 24, 11, 0) + puffs(middle, 9, 19, 9, 4) + puffs(light, 13, 20, 3, 8);
}

/** A fir tree in several skirts of needles, some 170 high; snow lies on it where there is any. */
export function fir(seed: number, [light, middle, deep]: readonly string[], isSnowy = false): string {
  const roll = dice(seed);
  const skirts = [0, 1, 2, 3].map(index => {
    const [half, top, bottom] = [46 - index * 9, -78 - index * 28, -16 - index * 31];
    const hem = Array.from({ length: 6 }, (_, step) => {
      const x = half - (step + 1) * half / 3;
      return `Q${x + half / 6},${bottom + 13 + roll() * 4} ${x},${bottom - Math.abs(step - 2) * 2}`;
    }).join(' ');
    const body = `M0,${top} Q${half * .35},${bottom - 22} ${half},${bottom - 4} ${hem} Q${-half * .35},${bottom - 22} 0,${top}Z`;
    const lit = `M0,${top} Q${-half * .35},${bottom - 22} ${-half},${bottom - 4} Q${-half * .5},${bottom + 5} ${-half * .28},${bottom - 2} Q${-half * .1},${bottom - 30} 0,${top}Z`;
    return path(body, tone(index % 2 ? middle : deep)) + path(lit, tone(isSnowy ? '#f4fbff' : light, isSnowy ? .9 : .55));
  });
  return shade(86) + line('M0,0 V-24', '#3c2620', 9) + skirts.join('');
}

/** Reeds at the shore. */
export function reeds(seed: number): string {
  const roll = dice(seed);
  const stalks = Array.from({ length: 9 }, () => `M${(roll() - .5) * 30},2 q${(roll() - .5) * 8},${-18 - roll() * 14} ${(roll() - .5) * 24},${-30 - roll() * 22}`);
  return line(stalks.join(''), '#2f6b5a', 3) + line(stalks.slice(4).join(''), '#a9cf86', 1.8);
}

/** Lotus leaves on the water, some with a flower. */
export function lotus(seed: number): string {
  const roll = dice(seed);
  const pads = Array.from({ length: 5 }, (_, index) => {
    const [x, y, wide] = [(index % 3 - 1) * 26 + roll() * 12, (index > 2 ? 13 : -3) + roll() * 7, 26 + roll() * 13];
    return ellipse(x + 2, y + 3, wide, wide * .5, tone('#123f49', .5)) + ellipse(x, y, wide, wide * .5, tone('#4f9a6b'))
      + ellipse(x - 1, y - 1.5, wide * .72, wide * .32, tone('#86c97f', .7)) + line(`M${x},${y} l${wide * .4},${wide * .1}`, '#2b6b55', 1.6);
  }).join('');
  const petals = [-56, 56, -28, 28, 0].map((turn, index) =>
    at(0, 0, path('M0,0 Q-7,-9 0,-20 Q7,-9 0,0Z', tone(['#e98aa0', '#e98aa0', '#f6b3bd', '#f6b3bd', '#ffe3e2'][index])), `rotate(${turn})`)).join('');
  return pads + (roll() > .35 ? at(roll() * 30 - 15, 0, petals, 'scale(1.15)') : '');
}
