/** Where six heroes carry destiny together: a wheel of stars above the clouds; and what god powers are shown by. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { cloud, dice, pavilion, ridge, stars } from '../scenery.ts';
import { signs } from '../signs.ts';

const { bronze, gilt, night } = colours;

/** A river of stars from one corner of the sky to the other. */
function river(seed: number): string {
  const roll = dice(seed);
  const spread = () => (roll() + roll() + roll() - 1.5) * 150;
  return at(360, 560, [[-330, 210], [-150, 90], [40, -30], [230, -150], [400, -250]].map(([x, y]) => ellipse(x, y, 420, 190, tone('url(#haze)', .5))).join('')
    + Array.from({ length: 240 }, () => {
      const along = (roll() - .5) * 900;
      return circle(Math.round(along + spread() * .4), Math.round(-along * .62 + spread()), .7 + roll() * 1.5, tone(roll() > .3 ? '#e9f3ff' : '#ffe3b4', .35 + roll() * .6));
    }).join(''));
}

const sky = (): Picture => page(between('deep', 0, 1240, [0, '#090d24'], [.3, '#1a2350'], [.56, '#3a3f7c'], [.76, '#7a6a9c'], [.9, '#dba79a'], [1, '#ffdcae'])
  + round('haze', [0, '#b7a7f0', .5], [.5, '#7f8fe0', .2], [1, '#7f8fe0', 0]) + rect(0, 0, 720, 1560, 0, tone('url(#deep)')) + stars(7, 190, 980) + river(23)
  + round('dawn', [0, '#ffe9b8', .9], [.4, '#ffc890', .4], [1, '#ffc890', 0]) + ellipse(360, 1120, 1100, 420, tone('url(#dawn)'))
  + ridge({ y: 1130, rise: 150, rough: .57, seed: 137, colour: '#6a6294', haze: '#e2ac9c', depth: 90 }) + pavilion(110, 1046, .42) + pavilion(628, 1058, .36)
  + cloud(130, 1090, 2, .75) + cloud(600, 1096, 2.1, .75) + cloud(360, 1130, 2.8, .8)
  + ridge({ y: 1250, rise: 110, seed: 71, colour: '#3b3c6c', haze: '#5a4f80', depth: 120, pines: 12 }) + cloud(90, 1210, 2.4, .5) + cloud(640, 1216, 2.4, .5)
  + down('foot', [0, night, 0], [1, night, .9]) + rect(0, 1200, 720, 360, 0, tone('url(#foot)')));

/** Where the six stand, in the picture of the wheel: the last one in the middle, in front. */
const places: [x: number, y: number, size: number][] = [[360, 206, 1], [132, 226, 1], [588, 226, 1], [140, 526, 1.1], [580, 526, 1.1], [360, 560, 1.35]];

/** A drum of jade that floats in its own light. */
const drum = ([x, y, size]: [number, number, number], index: number) => at(x, y, ellipse(0, 20, 200, 70, tone('url(#wheelGlow)', .8))
  + path('M-74,0 V12 A74,24 0 0 0 74,12 V0Z', edged(index === 5 ? '#6b3a1e' : '#1a3350', index === 5 ? 'url(#gold)' : '#8fc3e0', 2))
  + ellipse(0, 0, 148, 46, edged(index === 5 ? '#b8752f' : '#3f6a94', index === 5 ? 'url(#gold)' : '#cfe8f8', 3)) + ellipse(0, 0, 118, 34, outline(index === 5 ? '#ffe9a8' : '#bfe3ff', 1.5, .7))
  + ellipse(0, 1, 84, 22, tone(index === 5 ? '#ffe3a0' : '#d5efff', .4)), `scale(${size})`);

const wheel = (): Picture => {
  const chain = [1, 0, 2, 4, 5, 3, 1].map(index => places[index].slice(0, 2));
  return picture(720, 660, round('wheelGlow', [0, '#fff0c0', .7], [.5, '#ffd98a', .25], [1, '#ffd98a', 0])
    + at(360, 318, ellipse(0, 0, 700, 620, tone('url(#wheelGlow)', .45)) + circle(0, 0, 292, outline('url(#gold)', 4, .8)) + circle(0, 0, 282, outline(gilt, 1.4, .6))
      + circle(0, 0, 214, outline('url(#gold)', 3, .7)) + `<g opacity=".75">${signs('#ffe3a0')}</g>` + circle(0, 0, 120, outline(gilt, 1.6, .5))
      + Array.from({ length: 24 }, (_, index) => at(0, 0, line('M0,-206 V-196', gilt, 2, 'opacity=".6"'), `rotate(${index * 15})`)).join('')
      + [0, 60, 120].map(turn => at(0, 0, ellipse(0, 0, 420, 130, outline(gilt, 1.4, .35)), `rotate(${turn})`)).join(''))
    + line(`M${chain.join(' L')}`, '#fff3cf', 2.5, 'stroke-dasharray="3 9" opacity=".8"') + places.map(drum).join('')
    + glint(66, 90, 13, '#fffbe6', .9) + glint(650, 120, 11, '#fffbe6', .9) + glint(250, 60, 8, '#fffbe6', .8));
};

pictureFiles({
  'icon/hero1/hero_destiny_bg1.jpg': () => cut(sky(), 'middle'),
  'icon/hero1/hero_destiny_bg2.jpg': () => cut(sky(), 'up'),
  'icon/hero1/hero_destiny_bg3.jpg': () => cut(sky(), 'down'),
  'icon/hero1/hero_destiny_bg4.png': wheel,
});

/** A god power: a symbol in a disc of violet enamel. */
export const godPower = (name: Cast): Picture => picture(100, 100, round('enamel', [0, '#9a66d6'], [.55, '#5a2f94'], [1, '#2c1150']) + circle(50, 50, 49, tone('url(#enamel)'))
  + ellipse(50, 26, 70, 38, tone('#fff', .14)) + cast(name, 18, 18, 64));

/** The five places of god powers hang on a star, whose points are bound to each other. */
const star = picture(600, 350, round('starGlow', [0, '#c39bf5', .55], [1, '#c39bf5', 0]) + ellipse(300, 176, 560, 350, tone('url(#starGlow)'))
  + line('M300,46 L382,293 170,140 430,140 218,293Z', '#7a5aa8', 3, 'opacity=".4"') + line('M300,46 L430,140 382,293 218,293 170,140Z', '#8a6b4a', 3, 'stroke-dasharray="4 8" opacity=".55"')
  + circle(300, 184, 54, outline('#8a6b4a', 2, .5)) + circle(300, 184, 46, outline('#8a6b4a', 1, .4)) + cast('lotus_violet', 268, 150, 64));

sheet('hero1', {
  god_star: star,
  /** Round a god power: a ring of violet enamel. */
  god_ring: picture(112, 112, circle(56, 58, 53, tone(night, .3)) + circle(56, 56, 51, edged('#3b2360', 'url(#gold)', 5)) + circle(56, 56, 45, outline('#e2c4ff', 1.5, .5))),
  /** Over one that nobody has chosen, or that is still closed. */
  god_veil: picture(88, 88, circle(44, 44, 43, tone('#140c24', .62))),
  /** Round the talent that is chosen. */
  god_chosen: picture(108, 108, circle(54, 54, 49, outline('#ffb52e', 8, .4)) + circle(54, 54, 49, outline('url(#gold)', 5)) + circle(54, 54, 46, outline('#fffbe0', 1.5, .9))
    + at(84, 84, circle(0, 0, 15, edged('url(#jade)', gilt, 2)) + line('M-7,0 L-2,6 7,-5', '#fffbe6', 4))),
  /** The ground of the two halves of a resonance. */
  wj_grid_bg1: picture(120, 120, down('gridGround', [0, '#fffaf0'], [1, '#efe0be']) + rect(2, 2, 116, 116, 14, edged('url(#gridGround)', bronze, 2)) + rect(6.5, 6.5, 107, 107, 10, outline(bronze, 1, .35)), [40, 40, 40, 40]),
});
