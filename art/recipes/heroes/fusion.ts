/** The terrace of the bronze sparrows, where heroes melt into one another, and the light that burns there. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page } from '../backgrounds.ts';
import type { Effect } from '../effects.ts';
import { cloud, dice, moon, pavilion, ridge, stars } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';
import { silk } from '../words.ts';

const { gilt, night } = colours;
const dark = '#0b1a22';
const bronze = { roof: '#2c5c52', rib: '#d8b06a', wall: '#8a5426' };

const sky = between('sky', 0, 620, [0, '#0c1830'], [.45, '#243f66'], [.78, '#7c6f86'], [1, '#eab183']) + rect(0, 0, 720, 1560, 0, tone('url(#sky)')) + stars(23, 110, 430)
  + moon(360, 300, 104, '#fff0cf')
  + ridge({ y: 520, rise: 190, rough: .56, seed: 47, colour: '#5d6a89', haze: '#d7a58a', depth: 90 }) + cloud(130, 402, 1.5, .6)
  + ridge({ y: 548, rise: 120, rough: .54, seed: 83, colour: '#37506c', haze: '#a98a84', depth: 90, pines: 8, towers: [[70, .5], [640, .45]] })
  + cloud(600, 470, 1.8, .55);

/** A bird of bronze that looks to the right, its wings half open. */
const sparrow = path('M-30,4 Q-52,10 -66,-6 Q-44,-4 -34,-14 Q-38,-42 -14,-62 Q-16,-40 -2,-30 Q10,-44 24,-42 Q34,-40 35,-32 L46,-28 35,-24 Q34,-6 16,4 L14,16 H6 L6,6 Q-10,8 -18,6 L-20,16 H-28Z',
  edged('url(#gold)', dark, 2.6)) + line('M-24,-14 Q-22,-34 -14,-50 M-14,-12 Q-14,-28 -8,-38', '#8b5a1c', 2.4) + circle(26, -33, 2.6, tone(dark));

/** A column with a bowl of fire, and a sparrow on it. */
const column = (x: number, turn: number) => at(x, 560, circle(0, -236, 120, tone('url(#glow)', .55))
  + rect(-19, -196, 38, 200, 3, edged('url(#shaft)', dark, 2.6)) + line('M-19,-150 H19 M-19,-142 H19 M-19,-40 H19 M-19,-32 H19', '#f0c667', 2, 'opacity=".6"')
  + rect(-32, 0, 64, 16, 4, edged('#4b5d62', dark, 2.6)) + rect(-30, -210, 60, 16, 4, edged('url(#gold)', dark, 2.6)) + at(0, -226, sparrow, `scale(${turn} 1)`));

/** Round steps of stone, with the signs of all things inlaid in gold: heroes stand on it. */
const terrace = '<linearGradient id="shaft"><stop stop-color="#3a2210"/><stop offset=".35" stop-color="#b57a35"/><stop offset=".6" stop-color="#8a5624"/><stop offset="1" stop-color="#2c180a"/></linearGradient>'
  + between('floor', 540, 1000, [0, '#5e6f72'], [.3, '#2c444d'], [1, '#0e1e27']) + path('M0,556 Q360,520 720,556 V1560 H0Z', tone('url(#floor)'))
  + [[0, 700, 270, 30], [1, 620, 228, 22]].map(([step, wide, deep, tall]) => ellipse(360, 588 + tall - step * 18, wide, deep, edged('#182c35', dark, 2.4))
    + ellipse(360, 588 - step * 18, wide, deep, edged(step ? '#4d696b' : '#3d575c', '#d8b06a', 2.6))).join('')
  + round('heart', [0, '#ffdf9a', .75], [.5, '#ff9d52', .3], [1, '#ff9d52', 0]) + ellipse(360, 570, 600, 216, tone('url(#heart)'))
  + at(360, 570, circleOfSigns + circle(0, 0, 338, outline('#ffe0a0', 6, .7)) + circle(0, 0, 196, outline('#ffe0a0', 4, .55)), 'scale(.84 .3)');

const scene: Picture = page(sky + pavilion(360, 500, 1.9, bronze) + terrace + column(88, 1) + column(632, -1) + cloud(110, 600, 1.5, .22) + cloud(640, 640, 1.8, .2));

pictureFiles({
  'ui/common/tqt_bg_tongquetai.jpg': () => cut(scene, 'middle'),
  'ui/common/tqt_bg_tongquetai_shang.jpg': () => cut(scene, 'up'),
  'ui/common/tqt_bg_tongquetai_xia.jpg': () => cut(scene, 'down'),
});

/** A sign in a pearl of light. */
const pearl = (sign: string, hue: string, deep: string): Picture => picture(124, 124, round(`pearl${deep.slice(1)}`, [0, '#ffffff'], [.5, hue, .95], [.82, deep, .85], [1, deep, 0])
  + circle(62, 62, 60, tone(`url(#pearl${deep.slice(1)})`)) + circle(62, 62, 47, outline('#fff8e0', 2, .7)) + brush(sign, 62, 88, 76, `text-anchor="middle" fill="#fffdf0" stroke="${deep}" stroke-width="5" paint-order="stroke"`));

sheet('herofuse', {
  /** Somebody is to be chosen; somebody will come of it. */
  jjf_pic_gth: pearl('！', '#ffc25c', '#b5561a'),
  jjf_pic_wh: pearl('？', '#8ee6d2', '#1f6f74'),
  /** All that a fusion takes is there. */
  fusion_ready: picture(220, 44, path('M16,2 H204 L218,22 204,42 H16 L2,22Z', edged('url(#jade)', 'url(#gold)', 2.6)) + brush('诸材齐备', 110, 32, 30, 'text-anchor="middle" fill="#fffbe8"')),
  /** Behind the name of who stands there. */
  fusion_name: picture(120, 64, rect(1, 1, 118, 62, 18, `fill="${night}" fill-opacity=".66" stroke="${gilt}" stroke-opacity=".5" stroke-width="1.5"`), [24, 20, 72, 24]),
  fusion_done: silk('转化成功'),
});

const { PI, sin, cos } = Math;

/** A circle of light on the ground that waits for somebody: it turns, and sparks rise from it. */
const summons: Effect = { size: [240, 150], ground: 42, frames: 24, rate: 12, isFine: true, draw(time, [light, hue, deep]) {
  const breath = .75 + .25 * sin(time * 2 * PI);
  const marks = Array.from({ length: 24 }, (_, index) => {
    const angle = (index + time) / 24 * 2 * PI;
    const at2 = (radius: number) => [cos(angle) * radius, sin(angle) * radius];
    return `M${at2(96)} L${at2(index % 3 ? 103 : 110)}`;
  }).join('');
  const roll = dice(17);
  const sparks = Array.from({ length: 14 }, () => {
    const [angle, far, start] = [roll() * 2 * PI, 30 + roll() * 72, roll()];
    const way = (time + start) % 1;
    return glint(cos(angle) * far, 42 + sin(angle) * far * .3 - way * 84, 4 * sin(way * PI) + .5, way < .5 ? light : hue, sin(way * PI));
  }).join('');
  return at(0, 42, circle(0, 0, 112, tone('url(#spot)', .34 * breath)) + circle(0, 0, 112, outline(deep, 5, .5)) + circle(0, 0, 112, outline(light, 2, .9))
    + circle(0, 0, 88, outline(hue, 1.6, .8)) + line(marks, light, 3), 'scale(1 .3)') + sparks;
} };

export const fusionLights = { summons };
