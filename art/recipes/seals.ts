/** What the screens of seals show: the signs of their places, the masters' medals, and the light that runs along a row that has grown. */
import { circle, edged, family, glint, outline, picture, type Picture, tone } from '../draw.ts';
import { colours } from '../palette.ts';
import { sheet } from '../register.ts';
import type { Effect } from './effects.ts';
import { emptyPlace } from './forge.ts';
import { type Cast, cast } from './icons.ts';

const { gilt, night } = colours;

/** By the place on a hero: a soul jade, and a spirit pearl. */
const places = { 6: 'rune-stone', 7: 'oyster-pearl' };

/** A master's medal: of strengthening, or of refining. */
const medal = ([sign, ground]: readonly [Cast, string]): Picture => picture(84, 84,
  circle(42, 44, 39, tone(night, .4)) + circle(42, 42, 38, edged(ground, 'url(#gold)', 4)) + circle(42, 42, 38, tone('url(#shade)'))
  + circle(42, 42, 32, outline(gilt, 1.4, .6)) + cast(sign, 17, 16, 50));

sheet('common3', family('hero_seal_icon', places, emptyPlace));
sheet('hero1', family('mb_tab_', { qhgm_1: ['anvil-impact_gold', '#7c2a1c'], jlgm_1: ['flame_azure', '#27496f'] } as const, medal));

/** A light runs from one end of a row to the other, and glints stay behind. */
const sweep: Effect = { size: [520, 48], frames: 14, rate: 24, draw(time, [light, hue]) {
  const front = -280 + time * 560;
  const trail = Array.from({ length: 9 }, (_, index) => circle(front - index * 20, 0, 23 - index * 2, tone('url(#spot)', .5 - index * .05)));
  const left = Array.from({ length: 11 }, (_, index) => {
    const x = -225 + index * 45;
    const age = (front - x) / 220;
    const shine = age > 0 && age < 1 ? Math.sin(age * Math.PI) : 0;
    return shine ? glint(x, index * 29 % 31 - 15, 10 * shine, index % 2 ? light : hue, shine) : '';
  });
  return [...trail, ...left].join('');
} };

export const rowLights = { sweep };
