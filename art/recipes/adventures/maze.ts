/** The maze: cells of carved stone over a sea of clouds, what lies on them, and the relics that are found there. */
import relics from '../../../resource/config/game/maze_data.json' with { type: 'json' };
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, qualities, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, type Mood, page } from '../backgrounds.ts';
import { type Cast, cast, icon } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, dice, ridge } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';
import { silk } from '../words.ts';

const { gilt, night } = colours;

// ---- the land

const moods = {
  calm: { light: '#eafff6', stars: true, sky: ['#0a1730', '#12304e', '#235568', '#4b8a8c', '#9cc4ac'],
    ridges: ['#4a868c #8fb8a8', '#306a76 #6f9f9a', '#1e4e5a #4f8488', '#143844 #326470', '#0d2a34 #0a1e27'] },
  fierce: { light: '#ffd9b0', stars: true, sky: ['#170b1d', '#3a1830', '#74303a', '#bd6040', '#f0b070'],
    ridges: ['#8f4a44 #e0a06c', '#6b3338 #b8704e', '#4a242f #84473f', '#301829 #5c3034', '#1c0e1b #150b15'] },
} satisfies Record<string, Mood>;

/** Whoever went in here before let a lantern rise, so that others find the way. */
const lanterns = () => {
  const roll = dice(31);
  return Array.from({ length: 12 }, (_, index) => {
    const [x, y, size] = [index % 2 ? 20 + roll() * 130 : 570 + roll() * 130, 330 + index * 78 + roll() * 40, .5 + roll() * .7];
    return at(x, y, circle(0, 0, 52, tone('url(#glow)', .75)) + path('M-13,-16 Q0,-25 13,-16 L16,10 Q0,19 -16,10Z', tone('#f28a3e'))
      + path('M-8,-15 Q0,-20 8,-15 L9,10 Q0,15 -9,10Z', tone('#ffd98a')) + ellipse(0, 12, 26, 8, tone('#fff3c8')), `scale(${size})`);
  }).join('');
};

function abyss(name: keyof typeof moods): Picture {
  const mood = moods[name];
  const [far, high, middle] = land(mood, 71);
  return page(heaven(mood, 560, 260) + ridge({ ...far, y: 560, rise: 240, rough: .58, depth: 180 }) + cloud(150, 460, 2, .7) + cloud(600, 520, 1.9, .6)
    + ridge({ ...high, y: 700, rise: 170, depth: 220, pines: 6, towers: [[110, .7], [640, .6]] }) + cloud(330, 690, 2.8, .6) + cloud(80, 780, 2.4, .5)
    + at(360, 960, circleOfSigns, 'scale(1 .62)') + lanterns()
    + ridge({ ...middle, y: 1120, rise: 120, rough: .5, depth: 200 }) + [[90, 940], [620, 900], [330, 1050], [110, 1170], [640, 1150], [360, 1270], [80, 1390], [610, 1400], [340, 1500]]
      .map(([x, y], index) => cloud(x, y, 2.6 + index % 3 * .4, .42)).join(''));
}

pictureFiles({
  ...inThree('ui/maze', () => abyss('calm'), { middle: 'vavuBg1', up: 'vavuBg1Up', down: 'vavuBg1Down' }),
  ...inThree('ui/maze', () => abyss('fierce'), { middle: 'vavuBg2', up: 'vavuBg2Up', down: 'vavuBg2Down' }),
  ...inThree('ui/maze', () => ({ ...abyss('calm'), body: abyss('calm').body + rect(0, 0, 720, 1560, 0, tone('#081a26', .5)) }), { middle: 'mazeZlBg', up: 'mazeZlBgUp', down: 'mazeZlBgDown' }),
});

tabPictures({ mz_tab_mz: 'honeycomb', mz_tab_zl: 'scroll-unfurled', army_maze: 'honeycomb' });

// ---- the cells

const top = 'M95,3 L187,56 V163 L95,216 3,163 V56Z';

/** A rock that floats: its top is cut and carved, below it is as it broke. */
const tile = (ground: string, side: string, rim: string, carving: string, more = ''): Picture => picture(190, 242,
  path('M3,163 L10,190 38,202 60,228 97,240 122,226 152,206 179,190 187,163 95,150Z', edged(side, night, 2.5))
  + path('M6,170 L36,188 38,202 10,190Z M60,206 L95,222 97,240 60,228Z M136,200 L184,170 179,190 152,206Z', tone(carving, .16))
  + line('M38,188 V202 M95,220 V238 M136,198 L122,226', night, 2, 'opacity=".5"')
  + path(top, edged(ground, rim, 4)) + path('M95,17 L175,63 V156 L95,202 15,156 V63Z', outline(carving, 2, .45))
  + at(95, 110, `<g opacity=".34">${circle(0, 0, 56, outline(carving, 2.5)) + circle(0, 0, 46, outline(carving, 1.2))
    + Array.from({ length: 6 }, (_, index) => at(0, 0, line('M0,-46 V-56 M-12,-70 H12', carving, 2.5), `rotate(${index * 60})`)).join('')}</g>`) + more);

const lit = (name: string, colour: string) => round(name, [0, colour, .95], [.6, colour, .55], [1, colour, .2]) + path(top, tone(`url(#${name})`)) + path('M95,11 L180,60 V159 L95,208 10,159 V60Z', outline('#fffbe2', 2.5, .7));

const calmStone = down('calm', [0, '#4d828a'], [.5, '#356571'], [1, '#244a5a']);
const fierceStone = down('fierce', [0, '#96604f'], [.5, '#6f3d42'], [1, '#4a2632']);

// ---- what lies on them

const herbs = picture(190, 242, at(95, 112, ellipse(0, 34, 120, 30, tone(night, .35)) + circle(0, 0, 64, tone('url(#glow)', .45)))
  + cast('herbs-bundle_jade', 46, 52, 98) + cast('lotus-flower_rose', 98, 104, 46) + glint(58, 70, 11, '#eafff2') + glint(140, 84, 8, '#fffbe2'));

/** Over guards: what they leave. */
const prize = (name: Cast, light: string): Picture => picture(150, 130, circle(75, 65, 60, tone(light, .16)) + circle(75, 65, 60, tone('url(#glow)', .6)) + cast(name, 25, 14, 100));

// ---- relics

/** By the quality of a relic; gradients of one sheet need names of their own. */
const grounds = [0, 3, 4].map(quality => ({ quality, colours: qualities[quality] }));
type Ground = (typeof grounds)[number];

const card = ({ quality, colours: [deep, light, rim] }: Ground): Picture => picture(212, 460, down(`relic${quality}`, [0, light], [.42, deep], [.43, '#fffaf0'], [1, '#f1e2c0']) + rect(4, 8, 204, 450, 20, tone(night, .45))
  + rect(4, 4, 204, 448, 20, edged(`url(#relic${quality})`, rim, 5)) + rect(11, 11, 190, 434, 15, outline(gilt, 1.6, .6)) + circle(106, 116, 78, tone('#fff', .2)) + circle(106, 116, 66, outline('#fff', 2, .5)));
const titleGround = ({ quality, colours: [, light] }: Ground): Picture => picture(150, 40, `<linearGradient id="band${quality}"><stop stop-color="${light}"/><stop offset=".6" stop-color="${light}"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></linearGradient>`
  + path('M2,2 H130 L148,20 130,38 H2Z', tone(`url(#band${quality})`, .75)));
const relicFrame = ({ quality, colours: [deep, light, rim] }: Ground): Picture => picture(130, 130, round(`well${quality}`, [0, light], [1, deep]) + rect(3, 5, 124, 122, 20, tone(night, .4)) + rect(3, 3, 124, 122, 20, edged(`url(#well${quality})`, rim, 4)));

const numbered = (name: string, draw: (ground: Ground) => Picture) => Object.fromEntries(grounds.map((ground, index) => [`${name}${index + 1}`, draw(ground)]));

pictureFiles(Object.fromEntries(Object.values(relics.maze_drop_data).map(row => [`icon/maze/${row.icon}.png`, () => icon(row.icon as Cast)])));

// ---- whom one meets

const clearing = (ground: string, more: string): Picture => picture(560, 330, down('field', [0, '#1c4a52'], [.6, ground], [1, '#e6dcb4']) + `<clipPath id="view"><rect x="3" y="3" width="554" height="324" rx="18"/></clipPath><g clip-path="url(#view)">`
  + rect(0, 0, 560, 330, 0, tone('url(#field)')) + circle(280, 130, 190, tone('url(#glow)', .6)) + `<svg width="560" height="330" viewBox="0 300 720 424">${ridge({ y: 560, rise: 190, seed: 23, colour: '#3d7b82', haze: '#a9cbb0', depth: 150, pines: 8 })}</svg>`
  + cloud(90, 190, 1.3, .6) + cloud(480, 170, 1.4, .6) + ellipse(280, 300, 520, 90, tone('#2a5a4a', .55)) + more + '</g>' + rect(3, 3, 554, 324, 18, outline('url(#gold)', 5)));

pictureFiles({
  'ui/maze/mz_herbs.png': () => clearing('#7fb08f', [[90, 210, 84], [390, 200, 96], [210, 150, 140]].map(([x, y, size]) => cast('herbs-bundle_jade', x, y, size)).join('')
    + cast('mushroom-gills_rose', 330, 240, 54) + cast('lotus-flower_rose', 160, 246, 50) + glint(250, 150, 16, '#eafff2') + glint(430, 190, 12, '#fffbe2')),
  'ui/maze/mz_healer.png': () => clearing('#9fb8a0', cast('cauldron_gold', 196, 118, 170) + cast('medicine-pills_rose', 96, 214, 84) + cast('round-potion_azure', 384, 206, 90)
    + glint(282, 120, 18, '#fffbe2') + glint(420, 200, 11, '#eafff2')),
});

const mark = (colour: string, symbol: Cast) => medallion(colour, cast(symbol, 17, 15, 50));

/** Stones by which the party has come up out of the clouds. */
const steps = picture(170, 190, [[92, 26, .8, 1], [62, 78, .66, .85], [98, 122, .5, .6], [74, 158, .36, .35]].map(([x, y, size, opacity]) => at(x, y, `<g opacity="${opacity}">${
  path('M-62,0 L-30,22 -8,44 14,30 44,20 62,0Z', edged('#1d4048', night, 2.5)) + ellipse(0, 0, 128, 38, edged('#3f7480', '#8fb9a8', 3)) + ellipse(0, 0, 92, 24, outline('#eaffee', 2, .4))}</g>`, `scale(${size})`)).join(''));

/** From above down to where the player can see: the night between the clouds. */
const fog = picture(360, 260, down('fog', [0, '#0d2233'], [.25, '#0d2233', .97], [.6, '#143244', .72], [1, '#1d4455', 0]) + rect(0, 0, 360, 260, 0, tone('url(#fog)'))
  + [[40, 120, .5], [170, 96, .62], [320, 130, .5], [100, 170, .42], [250, 176, .46]].map(([x, y, size]) => cloud(x, y, size, .07)).join(''), [4, 4, 352, 30]);

sheet('maze', {
  dj_pic_ta1: tile('url(#calm)', '#1d4048', '#8fb9a8', '#eaffee', calmStone),
  dj_pic_ta2: tile('url(#calm)', '#1d4048', 'url(#gold)', '#fff3c4', calmStone + lit('calmLight', '#c9ffe4')),
  dj_pic_tb1: tile('url(#fierce)', '#40202a', '#c98f78', '#ffe9d8', fierceStone),
  dj_pic_tb2: tile('url(#fierce)', '#40202a', 'url(#gold)', '#fff3c4', fierceStone + lit('fierceLight', '#ffd0a0')),
  maze_herb: herbs,
  dj_icon_bx1: prize('chest_wood', '#ffe9b0'), dj_icon_bx2: prize('chest_violet', '#e6c9ff'), dj_icon_bx3: prize('chest_gold', '#fff0b0'),
  cgzz_icon_zhanling: mark('#8e2f55', 'scroll-unfurled_gold'),
  mz_shop: mark('#8a4a12', 'shop_gold'), mz_potion: mark('#a3402a', 'medicine-pills_gold'),
  mz_heroes: mark('#2d5f9e', 'three-friends_gold'), mz_relics: mark('#6a35a6', 'knapsack_gold'),
  ...numbered('mz_relic', card), ...numbered('dj_title_bg', titleGround), ...numbered('dj_icon_ywbg', relicFrame),
  mz_chosen: picture(228, 476, rect(7, 7, 214, 462, 26, outline('#fff1a8', 11, .4)) + rect(8, 8, 212, 460, 25, outline('#ffd45e', 5)), [40, 40, 148, 396]),
  mz_pass: mark('#8a4a12', 'trophy_gold'),
  mz_fog: fog, mz_steps: steps,
});

sheet('gradeZL', { maze_title: silk('闯关之证') });
