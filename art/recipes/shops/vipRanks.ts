/** The hall of the immortal masters, where ranks are conferred: broad steps to a golden table before the moon, on which the seals stand. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, type Material, materials, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { cast } from '../icons.ts';
import { stoneLamp } from '../entrance/loginLandscape.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, moon, pavilion, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;
const gold = { roof: '#8a4a1e', rib: '#ffd98a', wall: '#a93a2c' };

/** Steps that grow broader towards whoever comes up. */
const steps = Array.from({ length: 18 }, (_, index) => {
  const tall = 13 + index * 3.4;
  const [y, half] = [646 + index * (tall + 9.6) / 2, 104 + index * 21];
  return path(`M${360 - half},${y} H${360 + half} L${360 + half + 12},${y + tall} H${360 - half - 12}Z`, edged('url(#marble)', '#4a2236', 1.6))
    + line(`M${360 - half},${y + 1} H${360 + half}`, '#fff0d0', 2.2, 'opacity=".65"');
}).join('');

/** What stands at the upper end of the steps, under the seal: a table of gold in the clouds. */
const stand = path('M286,640 H434 L448,662 H272Z', edged('url(#gold)', '#5c340c', 2.4)) + path('M262,622 H458 L444,642 H276Z', edged('url(#gold)', '#5c340c', 2.4))
  + line('M270,627 H450', '#fff6cf', 2.4, 'opacity=".8"') + line('M296,651 H424', '#8b5a1c', 2.4, 'stroke-dasharray="9 6" opacity=".8"');

const hall = (): Picture => page(down('evening', [0, '#140f2c'], [.16, '#3d1f55'], [.28, '#8f3f66'], [.36, '#e68a68'], [.43, '#ffdc9e']) + rect(0, 0, 720, 1560, 0, tone('url(#evening)'))
  + '<linearGradient id="marble"><stop stop-color="#8d5a68"/><stop offset=".5" stop-color="#f2d3ae"/><stop offset="1" stop-color="#8d5a68"/></linearGradient>'
  + stars(41, 90, 330) + moon(360, 520, 142, '#fff4d6')
  + at(360, 520, Array.from({ length: 20 }, (_, index) => path('M0,0 L26,-420 H-26Z', `fill="#fff0c0" opacity=".07" transform="rotate(${index * 18 + 9})"`)).join(''))
  + ridge({ y: 660, rise: 210, rough: .57, seed: 611, colour: '#8a4a68', haze: '#f5bd88', depth: 130 }) + circle(360, 520, 142, tone('#fff4d6', .5))
  + cloud(70, 520, 1.3, .6) + cloud(660, 530, 1.3, .6) + pavilion(86, 640, 1.15, gold) + pavilion(634, 640, 1.15, gold)
  + cloud(110, 668, 1.7, .8) + cloud(610, 668, 1.7, .8) + between('dusk', 660, 1100, [0, '#7a4560', 0], [.35, '#6a3656'], [1, '#1d1230'])
  + rect(0, 660, 720, 900, 0, tone('url(#dusk)')) + steps + cloud(360, 668, 1.3, .55) + stand + between('shade', 760, 1300, [0, '#1d1230', 0], [1, '#1d1230', .8]) + rect(0, 760, 720, 800, 0, tone('url(#shade)'))
  + [[188, 742, .8], [532, 742, .8], [96, 900, 1.15], [624, 900, 1.15]].map(([x, y, size]) => at(x, y, stoneLamp, `scale(${size})`)).join('')
  + cloud(80, 980, 1.9, .3) + cloud(650, 1010, 1.9, .3));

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

/** The seals of the ranks, from the lowest: what is written on each, what it is cut from, and who sits on it. */
const seals: [name: string, stuff: Material, knob: string][] = [
  ['布衣', 'wood', 'bamboo'], ['执事', 'jade', 'lotus'], ['供奉', 'jade', 'lotus-flower'], ['客卿', 'jade', 'paper-crane'], ['护法', 'azure', 'turtle'], ['长老', 'azure', 'lion'],
  ['真人', 'violet', 'tiger-head'], ['真君', 'violet', 'unicorn'], ['天师', 'cinnabar', 'yin-yang'], ['国师', 'cinnabar', 'dragon-orb'],
  ['仙君', 'gold', 'dragon-head'], ['仙尊', 'gold', 'sea-dragon'], ['帝师', 'gold', 'double-dragon'],
];

/** A block with its knob; its face tells the rank. */
function seal([name, stuff, knob]: typeof seals[number]): Picture {
  const [light, middle, deep, edge] = materials[stuff];
  return picture(180, 180, down('sealFace', [0, middle], [1, deep]) + ellipse(90, 166, 150, 20, tone('#000', .35)) + cast(`${knob}_${stuff}`, 47, 1, 86)
    + path('M34,74 H146 L160,92 H20Z', edged(light, edge, 5)) + rect(20, 90, 140, 76, 9, edged('url(#sealFace)', edge, 5)) + rect(25, 95, 130, 8, 4, tone(light, .55))
    + rect(30, 100, 120, 58, 5, edged('#fff6e2', 'url(#gold)', 3)) + brush(name, 90, 147, 54, 'text-anchor="middle" fill="#a3301f"'));
}

/** Items show them by their numbers. */
pictureFiles(Object.fromEntries(seals.map((one, rank) => [`icon/item/${1009000 + rank}.png`, () => seal(one)])));

/** Before the name of a player with such a rank. */
export const rankEmblem = (rank: string): Picture => picture(64, 32, down('silk', [0, '#a2457a'], [1, '#57204a'])
  + path('M1.5,2 H62.5 L56,16 62.5,30 H1.5 L8,16Z', edged('url(#silk)', 'url(#gold)', 2)) + brush(`仙${rank}`, 32, 24, 23, 'text-anchor="middle" fill="#ffe9b8"'));
