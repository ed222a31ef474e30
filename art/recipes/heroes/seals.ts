/** What the screens of seals show: the signs of their places, the masters' medals, and the light that runs along a row that has grown. */
import { at, circle, edged, ellipse, family, glint, outline, picture, type Picture, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { sheet } from '../../register.ts';
import type { Effect } from '../effects.ts';
import { stamp } from '../cells.ts';
import { emptyPlace } from '../items/forge.ts';
import { type Cast, cast } from '../icons.ts';

const { gilt, night } = colours;

/** By the place on a hero: a soul jade, and a spirit pearl. */
const places = { 6: 'rune-stone', 7: 'oyster-pearl' };

/** A master's medal: of strengthening, or of refining. */
const medal = ([sign, ground]: readonly [Cast, string]): Picture => picture(84, 84,
  circle(42, 44, 39, tone(night, .4)) + circle(42, 42, 38, edged(ground, 'url(#gold)', 4)) + circle(42, 42, 38, tone('url(#shade)'))
  + circle(42, 42, 32, outline(gilt, 1.4, .6)) + cast(sign, 17, 16, 50));

/** What grows has reached its highest level, or its last star. */
const ends = { ji: '已满级', xingi: '已满星' };

sheet('common3', {
  ...family('hero_seal_icon', places, emptyPlace),
  ...family('com_lb_yiman', ends, words => picture(132, 90, at(66, 45, at(-47, -47, stamp(words, '#a3301f', 'cinnabar')), 'scale(1.35)'))),
});
sheet('hero1', family('mb_tab_', { qhgm_1: ['anvil-impact_gold', '#7c2a1c'], jlgm_1: ['flame_azure', '#27496f'] } as const, medal));

/** A light runs from one end of a row to the other, and glints stay behind. */
const sweep: Effect = { size: [520, 48], frames: 14, rate: 24, draw(time, [light, hue]) {
  const front = -280 + time * 560;
  const left = Array.from({ length: 11 }, (_, index) => {
    const x = -225 + index * 45;
    const age = (front - x) / 220;
    const shine = age > 0 && age < 1 ? Math.sin(age * Math.PI) : 0;
    return shine ? glint(x, index * 29 % 31 - 15, 10 * shine, index % 2 ? light : hue, shine) : '';
  });
  const trail = ellipse(front - 80, 0, 300, 40, tone('url(#spot)', .55)) + ellipse(front, 0, 70, 46, tone('url(#spot)', .8));
  return trail + left.join('');
} };

export const rowLights = { sweep };
