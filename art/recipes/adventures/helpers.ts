/** 助阵: steps lead up through the air, past gates in the mist, to the animals' meadow and the house of treasures. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { gilt, type Paint, plinth, roof, walls } from '../home/city/houses.ts';
import { island, leaves, tree } from '../home/city/islands.ts';
import { type Cast, cast } from '../icons.ts';
import { cloud, ridge, stars } from '../scenery.ts';

const { night } = colours;

// ---- the way up

/** Where the way turns, from the valley up: place and width. */
const way: [x: number, y: number, width: number][] = [[250, 1500, 92], [470, 1330, 74], [330, 1180, 60], [420, 1030, 50], [590, 930, 40], [440, 800, 32], [250, 730, 26], [350, 640, 20]];

const stone = (x: number, y: number, width: number): string => at(x, y, path('M-48,0 Q-30,26 -8,30 L2,44 10,30 Q34,24 48,0Z', tone('#3f6670')) + path('M-48,0 Q-30,26 -8,30 L2,44 Q-4,20 -12,6Z', tone('#6f979a'))
  + ellipse(0, 0, 100, 24, edged('#d9d6bd', '#5d7f84', 2)) + ellipse(-4, -2, 72, 11, tone('#fff6d8', .85)), `scale(${width / 100})`);

/** Steps of stone hang in the air, smaller the higher they lie. */
const steps = (): string => way.slice(1).map(([x, y, width], turn) => {
  const [startX, startY, startWidth] = way[turn];
  const count = Math.round((startY - y) / (startWidth * .52));
  return Array.from({ length: count }, (_, step) => {
    const share = step / count;
    return stone(startX + (x - startX) * (3 - 2 * share) * share ** 2, startY + (y - startY) * share, startWidth + (width - startWidth) * share);
  }).join('');
}).join('');

/** Evening over a sea of mist; the last light stands behind the house of treasures. */
const heights = (): Picture => page(between('eve', 0, 1240, [0, '#0b1d36'], [.26, '#1c4a66'], [.46, '#4d8c96'], [.62, '#e2bd8c'], [.74, '#f7dcae'], [1, '#cfd8c4']) + rect(0, 0, 720, 1560, 0, tone('url(#eve)')) + stars(31, 110, 560)
  + round('dawn', [0, '#fff0c2', .9], [.35, '#ffd79a', .5], [1, '#ffce8a', 0]) + circle(360, 470, 430, tone('url(#dawn)'))
  + ridge({ y: 820, rise: 300, rough: .57, seed: 91, colour: '#6c9ba2', haze: '#f0d9ae', depth: 170 }) + cloud(90, 660, 1.7, .8) + cloud(650, 700, 1.8, .8)
  + ridge({ y: 960, rise: 270, seed: 143, colour: '#3f7480', haze: '#cfcfb2', depth: 190, pines: 7, towers: [[70, .5]] }) + cloud(60, 880, 1.8, .75) + cloud(680, 900, 1.9, .75)
  + ridge({ y: 1130, rise: 240, seed: 47, colour: '#28586a', haze: '#9fbcb2', depth: 190, pines: 12 }) + cloud(360, 1010, 2.2, .6) + cloud(80, 1090, 2.2, .7) + cloud(650, 1100, 2.2, .7)
  + steps() + ridge({ y: 1360, rise: 170, seed: 211, colour: '#1c4553', haze: '#6f9a9c', depth: 170, pines: 9 })
  + [[110, 1210, 2.2], [620, 1230, 2.3], [350, 1290, 2.7], [90, 1370, 2.6], [650, 1390, 2.7], [350, 1470, 3], [120, 1540, 3], [620, 1540, 3]].map(([x, y, size]) => cloud(x, y, size, .55)).join(''));

pictureFiles(inThree('icon/zhuzhen', heights, { middle: 'zhuzhanBg', up: 'zhuzhanBgUp', down: 'zhuzhanBgDown' }));

// ---- the house of treasures

const paint: Paint = { tiles: ['#4f93a0', '#1d4856'], wall: '#a33a28' };

/** What shines between its pillars: how large, and how far from the middle. */
const goods: [mark: Cast, x: number, size: number][] = [
  ['painted-pottery_azure', -190, 68], ['crystal-ball_jade', -108, 72], ['magic-lamp_gold', 0, 118], ['ringing-bell_cinnabar', 108, 72], ['spell-book_violet', 190, 70],
];

const hall = (): string => {
  const posts = [-236, -150, -68, 68, 150, 236];
  return down('lit', [0, '#a8541f'], [.3, '#ffc566'], [.7, '#fff0b8'], [1, '#f2a653']) + rect(-236, -128, 472, 128, 0, tone('url(#lit)'))
    + posts.slice(1).map((x, index) => line(`M${posts[index] + 8},-102 Q${(x + posts[index]) / 2},-128 ${x - 8},-102`, '#7a3a1c', 4)).join('')
    + goods.map(([mark, x, size]) => circle(x, -size / 2 - 10, size * .72, tone('url(#light)', .7)) + path(`M${x - size * .4},-2 L${x - size * .3},-15 H${x + size * .3} L${x + size * .4},-2Z`, edged('#7b3a22', '#3a1710', 2)) + cast(mark, x - size / 2, -size - 10, size)).join('')
    + posts.map(x => rect(x - 8, -128, 16, 128, 3, edged('#b33a28', '#4a1410', 2)) + rect(x - 5, -126, 4, 122, 2, tone('#ff9a6a', .5))).join('')
    + rect(-250, -136, 500, 14, 3, edged('#1d4a4c', gilt, 2)) + line('M-244,-129 H244', gilt, 2.4, 'stroke-dasharray="4 8"');
};

const treasures = at(340, 330, at(0, 4, island(5), 'scale(2.1 1.2)') + ellipse(0, -110, 676, 420, tone('url(#glow)', .6)) + `<g transform="scale(1.9 1.5)">${plinth(150, 36)}</g>` + hall()
  + at(0, -132, roof(316, 206, 62, paint)) + at(0, -186, walls(150, 40, 7, paint)) + at(0, -222, roof(214, 92, 62, paint))
  + circle(0, -296, 9, edged('#fff0b8', gilt, 3)) + path('M-9,-286 Q0,-292 9,-286 L5,-278 H-5Z', tone(gilt))
  + glint(-70, -110, 14, '#fffbe2') + glint(62, -96, 10, '#fffbe2') + glint(232, -60, 9, '#fffbe2'));

// ---- the animals' meadow

const meadow = at(340, 232, `<g transform="scale(2.36 1.5)">${island(8)}</g>` + tree(-244, 4, 1.6, leaves.plum) + tree(238, 0, 1.3, leaves.jade, 3) + tree(286, 16, .8, leaves.plum, 5));

// ---- gates in the mist

const grey = '#4d7079';
/** Nobody has lit its lantern yet. */
const gate = at(80, 150, circle(0, -56, 80, tone('url(#mist)', .35)) + rect(-50, -96, 11, 100, 2, tone(grey)) + rect(39, -96, 11, 100, 2, tone(grey)) + rect(-62, -100, 124, 10, 2, tone(grey)) + rect(-52, -78, 104, 7, 2, tone(grey))
  + path('M-76,-104 Q-58,-106 -44,-124 H44 Q58,-106 76,-104 Q70,-98 62,-99 H-62 Q-70,-98 -76,-104Z', edged('#3f626c', '#35545e', 2)) + line('M-74,-103 Q0,-98 74,-103', '#8fb0ac', 1.6, 'opacity=".7"')
  + line('M0,-71 V-62', '#35545e', 2.5) + path('M-12,-60 H12 Q20,-47 12,-34 H-12 Q-20,-47 -12,-60Z', edged('#5f7f86', '#35545e', 2)) + line('M-5,-60 Q-9,-47 -5,-34 M5,-60 Q9,-47 5,-34', '#35545e', 1.4, 'opacity=".6"') + line('M0,-34 V-24', '#35545e', 2)
  + cloud(-10, 2, .5, .95) + cloud(24, -10, .36, .7));

// ---- plaques

const plaque = (ground: string, rim: string, inner: string): Picture => picture(90, 64, path('M12,6 H78 L88,33 78,62 H12 L2,33Z', tone(night, .4)) + path('M12,3 H78 L88,30 78,58 H12 L2,30Z', edged(ground, rim, 3)) + path('M15,8 H75 L82.5,30 75,53 H15 L7.5,30Z', outline(inner, 1.3, .5)), [24, 10, 42, 42]);

sheet('zhuzhen', {
  zhuzhan_treasures: picture(680, 480, treasures), zhuzhan_meadow: picture(680, 430, meadow), zhuzhan_gate: picture(160, 166, gate),
  zhuzhan_bg_001: plaque('url(#lacquer)', 'url(#gold)', '#f7e2a8'), zhuzhan_bg_002: plaque('#3d5b66', '#86a3a8', '#c9d8d6'),
});
