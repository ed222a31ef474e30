/** The hall of the immortal masters, where ranks are conferred: broad steps to a gate of gold, in the last light. */
import { at, brush, circle, edged, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { cast } from '../icons.ts';
import { stoneLamp } from '../entrance/loginLandscape.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, moon, pavilion, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;
const gold = { roof: '#8a4a1e', rib: '#ffd98a', wall: '#a93a2c' };

/** Steps that grow broader towards whoever comes up. */
const steps = Array.from({ length: 20 }, (_, index) => {
  const tall = 14 + index * 3.2;
  const [y, half] = [500 + index * (tall + 10.8) / 2, 120 + index * 22];
  return path(`M${360 - half},${y} H${360 + half} L${360 + half + 12},${y + tall} H${360 - half - 12}Z`, edged('url(#marble)', '#4a2236', 1.6))
    + line(`M${360 - half},${y + 1} H${360 + half}`, '#fff0d0', 2.2, 'opacity=".65"');
}).join('');

const hall = (): Picture => page(down('evening', [0, '#1a1233'], [.14, '#4a2358'], [.27, '#a24a68'], [.36, '#f0a070'], [.42, '#ffe0a6']) + rect(0, 0, 720, 1560, 0, tone('url(#evening)'))
  + '<linearGradient id="marble"><stop stop-color="#8d5a68"/><stop offset=".5" stop-color="#f2d3ae"/><stop offset="1" stop-color="#8d5a68"/></linearGradient>'
  + stars(41, 90, 330) + moon(360, 330, 96, '#fff4d6') + cloud(130, 300, 1.4, .5) + cloud(620, 350, 1.5, .5)
  + ridge({ y: 560, rise: 230, rough: .57, seed: 611, colour: '#9a5570', haze: '#f5bd88', depth: 130 })
  + ridge({ y: 640, rise: 190, rough: .55, seed: 77, colour: '#6a3558', haze: '#d98f76', depth: 150, pines: 8, towers: [[90, .7], [636, .7]] })
  + cloud(360, 500, 1.5, .8) + pavilion(360, 488, 1.5, gold) + between('dusk', 620, 1100, [0, '#7a4560', 0], [.35, '#6a3656'], [1, '#1d1230'])
  + rect(0, 620, 720, 940, 0, tone('url(#dusk)')) + steps + between('shade', 760, 1300, [0, '#1d1230', 0], [1, '#1d1230', .8]) + rect(0, 760, 720, 800, 0, tone('url(#shade)'))
  + [[168, 640, .8], [552, 640, .8], [96, 800, 1.15], [624, 800, 1.15]].map(([x, y, size]) => at(x, y, stoneLamp, `scale(${size})`)).join('')
  + cloud(80, 900, 1.9, .3) + cloud(650, 930, 1.9, .3));

pictureFiles(inThree('ui/recharge', hall, { up: 'gsxjBgUp', middle: 'gsxjBg', down: 'gsxjBgDown' }));

tabPictures({ gushenxingji_tab_gsxj: 'laurel-crown' }, 'tabAct');

/** A box that shines through its joints: each day there is one. */
const box = picture(128, 128, round('boxlight', [0, '#fff6cf', .95], [.55, '#ffc65a', .5], [1, '#ff9d3c', 0]) + circle(64, 64, 63, tone('url(#boxlight)')) + cast('locked-chest_gold', 16, 18, 96));

/** The number of a rank, in a wreath. */
const wreath = picture(84, 84, circle(42, 44, 38, tone(night, .35)) + circle(42, 42, 38, edged('url(#lacquer)', 'url(#gold)', 4.5)) + circle(42, 42, 31, outline(gilt, 1.3, .5))
  + path('M14,62 Q42,88 70,62 L66,74 Q42,92 18,74Z', edged('url(#cinnabar)', gilt, 1.5)));

/** Something that no lower rank has. */
const fresh = picture(44, 32, path('M4,3 H40 V24 L34,29 H4 L10,16Z', edged('url(#cinnabar)', gilt, 1.8)) + brush('新', 24, 24, 23, 'text-anchor="middle" fill="#fff6dc"'));

sheet('recharge4', { vip_box: box, vip_wreath: wreath, vip_new: fresh });

/** Before the name of a player with such a rank. */
export const rankEmblem = (rank: string): Picture => picture(64, 32, down('silk', [0, '#a2457a'], [1, '#57204a'])
  + path('M1.5,2 H62.5 L56,16 62.5,30 H1.5 L8,16Z', edged('url(#silk)', 'url(#gold)', 2)) + brush(`仙${rank}`, 32, 24, 23, 'text-anchor="middle" fill="#ffe9b8"'));
