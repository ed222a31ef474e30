/** The war of the guilds: ten cities in the evening light, the flags over them, and the boxes that wait afterwards. */
import { at, brush, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { rowsOf } from '../../tables.ts';
import { heaven, inThree, land, type Mood, page } from '../backgrounds.ts';
import { cottage, mansion, type Paint, plinth, tower } from '../home/city/houses.ts';
import { tree, leaves } from '../home/city/islands.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, pine, ridge } from '../scenery.ts';

const { gilt, night } = colours;

// ---- the land

const mood: Mood = { light: '#ffe3b0', stars: true, sky: ['#1c1b33', '#46365a', '#93586a', '#dc8f6a', '#f8cd93'],
  ridges: ['#b98a86 #f3c79c', '#8f6670 #dba68c', '#674c60 #b08078', '#2c5a5a #4d7f72', '#173a42 #0f2830'] };

/** Where the cities stand, as the screen has them, and the roads between them. */
const sites = [[92, 500], [338, 486], [584, 500], [214, 692], [460, 692], [92, 884], [338, 894], [584, 884], [214, 1086], [460, 1086]];
const roads = [[0, 3], [3, 1], [1, 4], [4, 2], [3, 5], [3, 6], [6, 4], [4, 7], [5, 8], [8, 6], [6, 9], [9, 7]].map(([from, to]) => {
  const [[x, y], [endX, endY]] = [sites[from], sites[to]];
  const middle = (y + endY) / 2;
  return `M${x},${y} C${x},${middle + 30} ${endX},${middle - 30} ${endX},${endY}`;
}).join('');

/** Woods in the corners that the roads leave free, three trees each. */
const woods = [[338, 600], [40, 640], [690, 640], [338, 780], [24, 760], [700, 770], [210, 990], [470, 985], [40, 1040], [690, 1050], [338, 1190]]
  .flatMap(([x, y], index) => [[-34, 0, .62], [0, -10, .7], [30, 4, .66]].map(([off, lower, size]) =>
    pine(x + off, y + lower, size, index % 2 ? '#21534f' : '#2c6258'))).join('');

/** A green valley between mountains; roads lead from city to city. */
const field = (): Picture => {
  const [far, high, , low, shore] = land(mood, 71);
  return page(heaven(mood, 150, 350) + ridge({ ...far, y: 440, rise: 260, rough: .57, depth: 120 }) + cloud(560, 330, 1.7, .5)
    + ridge({ ...high, y: 500, rise: 150, depth: 150, pines: 6 }) + cloud(120, 430, 1.8, .5)
    + down('plain', [0, '#b79f74'], [.16, '#7f9a72'], [.5, '#4f8071'], [1, '#23484f']) + path('M0,470 Q360,430 720,470 V1560 H0Z', tone('url(#plain)'))
    + line(roads, '#1d3d3c', 20, 'opacity=".22" transform="translate(0 4)"') + line(roads, '#ecd29c', 13, 'opacity=".75"') + line(roads, '#a97f4c', 2, 'opacity=".6" stroke-dasharray="9 12"')
    + woods + cloud(640, 770, 1.6, .22) + cloud(60, 980, 1.9, .22)
    + ridge({ ...low, y: 1240, rise: 80, rough: .5, depth: 160, pines: 12 }) + cloud(520, 1210, 2.4, .3) + ridge({ ...shore, y: 1400, rise: 110, rough: .5, pines: 9 }));
};

pictureFiles(inThree('ui/guildWar', field, { middle: 'zmdbp_bg', up: 'zmdbp_bgUp', down: 'zmdbp_bgDown' }));
tabPictures({ zmdbp_tab_zmdb: 'tower-flag', army_gldWr: 'tower-flag' });

// ---- cities, the weakest first

const paints: Paint[] = [
  { tiles: ['#6c9ca6', '#274c5b'], wall: '#a33a28' }, { tiles: ['#5aa58b', '#24604f'], wall: '#8c4a2c' }, { tiles: ['#d98a4a', '#8f4526'], wall: '#a33a28' },
  { tiles: ['#a276b4', '#553468'], wall: '#93384a' }, { tiles: ['#6d8fc4', '#2b4274'], wall: '#a33a28' },
];

/** A wall with a gate before its houses. */
const rampart = rect(-84, -34, 168, 36, 2, edged('#7d8a8c', '#1d3a44', 2.5)) + [-78, -52, -26, 14, 40, 64].map(x => rect(x, -44, 14, 12, 1, edged('#93a09f', '#1d3a44', 2))).join('')
  + path('M-15,2 V-16 Q-15,-30 0,-30 Q15,-30 15,-16 V2Z', edged('#3d2018', gilt, 2.2));

const houses = [
  (paint: Paint) => cottage(-42, 34, paint) + cottage(40, 36, paint),
  (paint: Paint) => mansion(58, paint),
  (paint: Paint) => cottage(-54, 28, paint) + at(30, 0, tower(paint), 'scale(.62)'),
  (paint: Paint) => at(0, 0, tower(paint), 'scale(.78)') + cottage(-62, 24, paint) + cottage(62, 24, paint),
];

const city = (index: number): Picture => {
  const paint = paints[index % paints.length];
  const size = index < 6 ? 0.82 + index * 0.016 : 0.8;
  const mound = ellipse(88, 140, 172, 26, tone(night, .3)) + ellipse(88, 136, 168, 26, edged('#a9b878', '#5f7d55', 2.5));
  return picture(176, 154, mound + at(88, 134, at(0, -20, plinth(60, 20) + houses[Math.min(3, Math.floor(index / 2.6))](paint))
    + tree(-82, 0, .5, leaves.jade, index + 2) + tree(82, 0, .5, leaves.maple, index + 5) + rampart, `scale(${size})`));
};

const nameplate = (name: string): Picture => picture(136, 40, rect(2, 4, 132, 34, 8, tone(night, .4)) + rect(2, 2, 132, 34, 8, edged('#1d2f3d', 'url(#gold)', 2.5))
  + brush(name, 68, 28, 26, 'text-anchor="middle" fill="#ffe9b8"'));

/** Long enough for six words below each other. */
const flag = ([light, deep]: [string, string]): Picture => picture(58, 170, line('M4,4 H54', '#3d2018', 7) + line('M4,3 H54', '#b98550', 3) + down(`banner${light.slice(1)}`, [0, light], [1, deep])
  + path('M7,7 H51 V150 L29,165 7,150Z', edged(`url(#banner${light.slice(1)})`, 'url(#gold)', 3)) + path('M12,12 H46 V147 L29,158 12,147Z', outline(gilt, 1.2, .5)));

const box = ([symbol, glow]: [Cast, number]): Picture => picture(120, 104, circle(60, 52, 51, tone('url(#glow)', glow)) + ellipse(60, 94, 86, 14, tone(night, .3)) + cast(symbol, 14, 4, 92));
const mark = (colour: string, symbol: Cast) => medallion(colour, cast(symbol, 17, 15, 50));

/** The evening before a city, at the head of its window. */
const view = picture(604, 160, '<clipPath id="view"><rect width="604" height="160" rx="14"/></clipPath><g clip-path="url(#view)">'
  + down('dusk', [0, '#3a3056'], [.5, '#a35f68'], [1, '#f3bb86']) + rect(0, 0, 604, 160, 0, tone('url(#dusk)')) + circle(552, 44, 90, tone('url(#glow)', .6)) + circle(552, 44, 24, tone('#fff1cf'))
  + ridge({ y: 130, rise: 90, seed: 71, colour: '#7d5568', haze: '#d99a7f', depth: 60 }) + cloud(330, 96, 1.4, .4)
  + ridge({ y: 160, rise: 60, seed: 208, colour: '#37545c', haze: '#6b7f78', depth: 50, pines: 8 })
  + down('meadow', [0, '#6f8f6c'], [1, '#2f5a54']) + path('M0,146 Q150,126 330,146 T604,142 V160 H0Z', tone('url(#meadow)')) + '</g>'
  + rect(1.25, 1.25, 601.5, 157.5, 13, outline('url(#gold)', 2.5)));

const cities = rowsOf<{ city_icon: number; city_name: string }>('guild_war_new_data', 'guild_newwar_city');

sheet('guildWar3', {
  ...Object.fromEntries(cities.flatMap(({ city_icon: icon, city_name }, index) =>
    [[`jt_pic_cheng${icon}`, () => city(index)], [`jt_pic_chengname${icon}`, nameplate(city_name)]])),
  ...family<[string, string]>('jt_pic_qi', { 1: ['#b8442f', '#6d1d14'], 2: ['#3f9c84', '#185548'] }, flag),
  ...family<[Cast, number]>('jt_pic_bx', { 2: ['locked-chest_gold', 1], '01': ['locked-chest_violet', .8], 1: ['locked-chest_azure', .6], 0: ['locked-chest_jade', .4] }, box),
  jt_pic_kf: picture(58, 28, rect(1, 1, 56, 26, 6, edged('#6a3f9c', 'url(#gold)', 2))),
  guildWar_view: view,
  guildWar_boxes: mark('#8a4a12', 'locked-chest_gold'),
  guildWar_ranks: mark('#2d5f9e', 'podium_gold'),
  guildWar_help: mark('#2f6b5d', 'scroll-unfurled_gold'),
  guildWar_prizes: mark('#a3402a', 'trophy-cup_gold'),
});
