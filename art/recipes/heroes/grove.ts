/** Where heroes practise: a clearing in the bamboo on a mountain, open to the moon. Its sides stay quiet, for what stands around a hero. */
import { at, circle, ellipse, line, path, type Picture, rect, tone } from '../../draw.ts';
import { between, round } from '../../palette.ts';
import { page } from '../backgrounds.ts';
import { cloud, dice, pavilion, ridge, stars } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

/** The ground begins here; so far up the canes reach, that the grove can lie lower in its picture. */
const [edge, crown] = [716, -360];

/** One slender leaf after the other, as a brush leaves them. */
function spray(roll: () => number, count: number, length: number, colour: string): string {
  return Array.from({ length: count }, () => {
    const long = length * (.6 + roll() * .6);
    return at(0, 0, path(`M0,0 Q${long * .35},${-long * .09} ${long},0 Q${long * .4},${long * .1} 0,0Z`, tone(colour)), `rotate(${20 + roll() * 140})`);
  }).join('');
}

/** A cane from the ground to its crown: its joints, the light on its side, and leaves at some of them. */
function cane(x: number, foot: number, thick: number, lean: number, [body, lit]: string[], roll: () => number): string {
  const joints: string[] = [];
  const twigs: string[] = [];
  for (let y = foot - 50, step = 0; y > crown; y -= 74 + roll() * 26, step++) {
    const left = x + lean * (foot - y) / (foot - crown);
    joints.push(`M${left - thick * .62},${y} h${thick * 1.24}`);
    if (step > 2 && roll() < .62) twigs.push(at(left, y, spray(roll, 5, 46 + thick * 2.4, body)));
  }
  return path(`M${x - thick / 2},${foot} L${x + lean - thick * .36},${crown} h${thick * .72} L${x + thick / 2},${foot}Z`, tone(body))
    + line(`M${x + thick * .2},${foot} L${x + lean + thick * .14},${crown}`, lit, thick * .2, 'opacity=".5"') + line(joints.join(''), lit, 2.4, 'opacity=".65"')
    + twigs.join('');
}

/** Canes on both sides; the middle stays free for the moon. */
function canes(seed: number, count: number, reach: number, thick: number, colours: string[]): string {
  const roll = dice(seed);
  return Array.from({ length: count }, (_, index) => {
    const far = (index + .15 + roll() * .7) / count * reach;
    const lean = 16 + roll() * 38;
    const size = thick * (.75 + roll() * .5);
    return cane(far, edge + 30 - far * .1, size, lean, colours, roll) + cane(720 - far - roll() * 14, edge + 30 - far * .1, size, -lean, colours, roll);
  }).join('');
}

/** It lights the sky around it less than elsewhere, so that the night keeps its colour. */
const largeMoon = round('moonshine', [.4, '#ffeec2', .75], [.62, '#f3dfae', .26], [1, '#f3dfae', 0]) + circle(360, 470, 360, tone('url(#moonshine)'))
  + circle(360, 470, 158, tone('#fff3d2'));

const ground = `M-10,${edge + 18} Q360,${edge - 18} 730,${edge + 18}`;

export const grove = (): Picture => page(between('late', 0, 800, [0, '#0a1c2e'], [.26, '#163f54'], [.56, '#3c7c84'], [.8, '#c4bd96'], [.92, '#f4dcab'])
  + rect(0, crown, 720, 1560 - crown, 0, tone('url(#late)')) + stars(21, 120, 480) + largeMoon
  + ridge({ y: 720, rise: 230, rough: .57, seed: 61, colour: '#7fa5a3', haze: '#ecdab0', depth: 120 }) + pavilion(212, 640, .34) + pavilion(532, 652, .3)
  + cloud(200, 640, 1.9, .8) + cloud(560, 660, 2, .8)
  + canes(5, 5, 190, 9, ['#5c9590', '#a9cdbd']) + cloud(90, 600, 1.8, .5) + cloud(650, 590, 1.8, .5)
  + canes(14, 4, 120, 15, ['#2d6a68', '#7fb8a4']) + cloud(60, 690, 2, .5) + cloud(670, 690, 2, .5) + cloud(360, 706, 2.6, .75)
  + between('moss', edge, 1000, [0, '#a9bb9c'], [.16, '#6f9a8c'], [.5, '#356469'], [1, '#17363f'])
  + path(`${ground} V1570 H-10Z`, tone('url(#moss)')) + line(ground, '#f6efcf', 2, 'opacity=".55"')
  + round('pool', [0, '#ffe9b4', .55], [1, '#ffe9b4', 0]) + ellipse(360, 850, 700, 190, tone('url(#pool)')) + at(360, 850, circleOfSigns, 'scale(1.02 .25)')
  + canes(33, 2, 26, 24, ['#153f47', '#4f8b83']) + cloud(40, 770, 1.7, .35) + cloud(690, 776, 1.7, .35));
