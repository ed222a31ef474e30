/** Where pieces of spirit animals become something else: a pool that shines from within, below a waterfall in their meadow. */
import { at, circle, ellipse, line, outline, path, rect, tone } from '../../draw.ts';
import { between, down, round } from '../../palette.ts';
import { animalOf } from '../../puppet/animal/animal.ts';
import { drawn } from '../../puppet/drawn.ts';
import { pictureFiles } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { cloud, dice, pine, ridge, stars } from '../scenery.ts';

const [x, y] = [360, 560];

const sky = between('twilight', 60, 620, [0, '#0d2540'], [.4, '#1f5a6a'], [.75, '#6fae96'], [1, '#d9e6ae']) + rect(0, 0, 720, 1560, 0, tone('url(#twilight)'))
  + stars(17, 60, 360)
  + ridge({ y: 560, rise: 300, rough: .56, seed: 62, colour: '#4f8f90', haze: '#b9d8ac', depth: 110 }) + cloud(130, 420, 1.6, .5) + cloud(600, 400, 1.5, .45);

/** Two cliffs, and the water between them. */
const cliffs = [-1, 1].map(side => at(x, 0, down('rock', [0, '#3f7272'], [.5, '#285254'], [1, '#173a3e'])
  + path('M52,262 L84,226 132,232 168,272 214,286 240,350 300,372 330,440 380,470 V600 H44 Q60,420 52,262Z', tone('url(#rock)'))
  + line('M84,226 L92,300 70,380 82,470 M168,272 L156,352 190,430 176,520 M240,350 L236,430 266,500 M132,232 L124,290', '#8fc0ae', 2.4, 'opacity=".4"')
  + pine(140, 236, .8, '#14383a') + pine(232, 326, .7, '#14383a') + pine(316, 402, .9, '#14383a')
  + ellipse(100, 232, 76, 16, tone('#7fb87c', .7)) + ellipse(206, 288, 70, 14, tone('#7fb87c', .6)), `scale(${side} 1)`)).join('');

function waterfall(): string {
  const roll = dice(5);
  const threads = Array.from({ length: 26 }, () => `M${x - 50 + roll() * 100},${252 + roll() * 120} q${roll() * 6 - 3},60 0,${70 + roll() * 90}`).join('');
  return down('fall', [0, '#e9fff6'], [.5, '#a8ecdf'], [1, '#e9fffa']) + path(`M${x - 52},250 Q${x},238 ${x + 52},250 Q${x + 50},420 ${x + 66},540 H${x - 66} Q${x - 50},420 ${x - 52},250Z`, tone('url(#fall)'))
    + line(threads, '#ffffff', 3, 'opacity=".75"') + line(threads, '#5fb8b4', 1.4, 'opacity=".5" transform="translate(7 12)"')
    + round('spray', [0, '#ffffff', .95], [1, '#e9fffa', 0]) + ellipse(x, 530, 260, 76, tone('url(#spray)'));
}

const pool = down('bank', [0, '#5f9a62'], [.16, '#2f6a50'], [.42, '#1a4540'], [1, '#0c2529']) + path('M0,520 Q180,486 360,506 T720,516 V1560 H0Z', tone('url(#bank)'))
  + ellipse(x, y + 8, 596, 176, tone('#123c3e')) + ellipse(x, y, 584, 164, outline('#cfe8b0', 4, .6))
  + round('depth', [0, '#fbfff0'], [.25, '#b8fbe4'], [.6, '#4fd0c4'], [1, '#1f7f88']) + ellipse(x, y, 580, 160, tone('url(#depth)'))
  + [[120, 26], [230, 56], [360, 94], [480, 128]].map(([wide, high]) => ellipse(x, y - 6, wide, high, outline('#f4fff6', 2.4, .55))).join('');

/** A leaf of lotus with its flower; and blades of grass. */
const lotus = (left: number, top: number, size: number) => at(left, top, ellipse(0, 0, 74, 22, tone('#2f7f5c')) + ellipse(-2, -2, 66, 17, tone('#5fb87a'))
  + [-62, -32, 0, 32, 62].map(turn => at(10, -4, path('M0,0 Q-9,-14 0,-28 Q9,-14 0,0Z', `fill="#ffc2d6" stroke="#c25a86" stroke-width="1.6"`), `rotate(${turn})`)).join('')
  + circle(10, -8, 4, tone('#ffe9a0')), `scale(${size})`);

const grass = (left: number, top: number, size: number, colour: string) =>
  at(left, top, path('M-22,4 Q-24,-18 -34,-30 Q-14,-20 -10,0 Q-10,-32 -16,-50 Q2,-30 2,0 Q6,-28 18,-40 Q14,-18 14,0 Q22,-14 34,-20 Q26,-4 24,4Z', tone(colour)), `scale(${size})`);

function meadow(): string {
  const roll = dice(29);
  const tufts = Array.from({ length: 46 }, () => {
    const top = 690 + roll() * 780;
    return grass(roll() * 720, top, .5 + (top - 690) / 900, roll() > .5 ? '#245a48' : '#1c4a40');
  });
  const flowers = Array.from({ length: 60 }, () => circle(Math.round(roll() * 720), Math.round(680 + roll() * 760), 2 + roll() * 2.6, tone(['#ffe9a0', '#ffc2d6', '#dffcff'][Math.floor(roll() * 3)], .6)));
  return tufts.join('') + flowers.join('');
}

const animal = (id: number, left: number, top: number, size: number, side = 1) => at(left, top, ellipse(0, 0, 96, 18, tone('#0b2226', .45)) + drawn(animalOf(`${id}`)), `scale(${size * side} ${size})`);

pictureFiles(inThree('ui/tianGongLu', () => page(sky + waterfall() + cliffs + pool + round('mirror', [0, '#ffffff', .8], [1, '#ffffff', 0]) + ellipse(x, 516, 230, 50, tone('url(#mirror)'))
  + animal(13020040, 112, 560, .95) + animal(13020030, 622, 556, .8, -1)
  + lotus(214, 612, 1) + lotus(500, 606, 1.15) + lotus(540, 566, .7) + meadow()
  + grass(40, 660, 1.7, '#143a38') + grass(110, 676, 1.2, '#1a4a40') + grass(676, 664, 1.8, '#143a38') + grass(600, 678, 1.2, '#1a4a40')),
{ up: 'tgl_poolUp', middle: 'tgl_pool', down: 'tgl_poolDown' }));
