/** The popup of the combat power: what its numbers stand on, and the light around them. */
import { at, brush, circle, edged, ellipse, glint, path, picture, type Picture, rect, tone } from '../draw.ts';
import { colours, materials } from '../palette.ts';
import { sheet } from '../register.ts';
import type { Effect } from './effects.ts';
import { dice } from './scenery.ts';

/** A stroke of a broad brush that runs dry towards its ends: what stands on it is read over any screen. */
function inkStroke(): Picture {
  const roll = dice(12);
  const hairs = Array.from({ length: 46 }, (_, index) => {
    const y = 12 + index * 2.4;
    const outer = Math.abs(index - 22.5) / 22.5;
    const from = 8 + (roll() * 110 + 50 * outer) * outer;
    const to = 672 - (roll() * 130 + 40 * outer) * outer;
    const thick = 6 + roll() * 4;
    return path(`M${from},${y + 4} Q340,${y - 4 - thick} ${to},${y} Q340,${y - 4 + thick} ${from},${y + 4}Z`, tone(colours.night));
  }).join('');
  const thread = (y: number) => rect(90, y, 500, 2, 1, tone('url(#thread)'));
  return picture(680, 132, `<g opacity=".86">${hairs}</g>` + thread(17) + thread(112));
}

/** Above the number, with a small lozenge on either side. */
const powerWord = picture(150, 44, brush('战力', 75, 33, 36, `text-anchor="middle" ${edged(materials.gold[3], materials.gold[3], 6)}`)
  + brush('战力', 75, 33, 36, 'text-anchor="middle" fill="url(#goldShine)"')
  + [14, 136].map(x => path(`M${x},14 l7,8 -7,8 -7,-8Z`, edged('url(#cinnabar)', '#f7e2a8', 1.5))).join(''));

/**
 * Goes round behind the number: a breath of light, sparks that run along the threads, and embers that rise. At half its size:
 * light needs no more.
 */
export const glory: Effect = { size: [290, 130], frames: 24, rate: 20, draw(time, [light, hue]) {
  const whole = 2 * Math.PI;
  const breath = .5 + .5 * Math.sin(time * whole);
  const rays = Array.from({ length: 18 }, (_, index) => at(0, 0, path('M0,0 L10,-154 H-10Z', tone('url(#rays)', index % 2 ? .28 : .5)),
    `scale(1.75 .8) rotate(${(index + time * 2) * 20})`)).join('');
  const runner = (y: number, way: number) => Array.from({ length: 9 }, (_, index) => {
    const x = ((time + index * -.012 + 1) % 1 * 2 - 1) * 230 * way;
    return circle(x, y, 11 - index, tone('url(#spot)', Math.cos(x / 230 * Math.PI / 2) * (1 - index / 9)));
  }).join('');
  const roll = dice(27);
  const embers = Array.from({ length: 22 }, () => {
    const height = (time + roll()) % 1;
    const x = (roll() - .5) * 480;
    return glint(x + 10 * Math.sin(height * whole + x), 70 - height * 170, (5 + roll() * 8) * Math.sin(height * Math.PI), roll() > .4 ? light : hue);
  }).join('');
  const glow = ellipse(0, 0, 520, 170, tone('url(#spot)', .3 + .18 * breath));
  return at(0, 0, glow + rays + runner(-48, 1) + runner(47, -1) + embers, 'scale(.5)');
} };

sheet('common3', { power_stroke: inkStroke(), power_word: powerWord });
