/** The arena: a ring of stone high above the mountains at dusk, stands for three rivals, and what its windows are made of. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, heaven, land, type Mood, moods, page, type Part } from '../backgrounds.ts';
import { cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { stoneLamp } from '../entrance/loginLandscape.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, pavilion, pine, ridge } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { gilt, night } = colours;

/** A pole with a long flag, which the wind takes to one side. */
const banner = (x: number, y: number, way: 1 | -1, word: string): string => at(x, y,
  line('M0,0 V-300', '#1b2c35', 9) + line('M2,0 V-300', '#6d7f80', 2, 'opacity=".6"') + circle(0, -306, 9, edged('url(#gold)', '#3c230c', 2))
  + at(0, 0, path('M4,-288 Q40,-276 92,-290 Q84,-200 96,-96 Q60,-112 46,-88 Q32,-110 4,-104Z', edged('url(#cinnabar)', '#4d100d', 2.5))
    + path('M12,-276 Q44,-266 82,-277 Q76,-200 85,-112', outline(gilt, 2, .5)), `scale(${way} 1)`)
  + brush(word, way * 48, -172, 62, `text-anchor="middle" ${tone('#ffe9bd')}`));

/** The ring: two steps of stone, and the signs in its floor. */
const ring = between('ring', 700, 1180, [0, '#7d8f8c'], [.35, '#4c6a70'], [1, '#1d3842'])
  + ellipse(360, 930, 980, 460, tone('#0b1c24', .45)) + ellipse(360, 912, 960, 440, edged('#22414b', '#0e2029', 3))
  + ellipse(360, 896, 930, 420, edged('url(#ring)', '#d9c79a', 3)) + ellipse(360, 896, 860, 380, outline('#ffe9bd', 2, .35))
  + at(360, 900, circleOfSigns, 'scale(1.12 .5)');

function ground(): Picture {
  const mood: Mood = moods.dusk;
  const [far, high, middle, low, shore] = land(mood, 29);
  return page(heaven(mood, 360, 420)
    + ridge({ ...far, y: 700, rise: 300, rough: .57, depth: 150 }) + cloud(150, 520, 1.7, .75)
    + ridge({ ...high, y: 740, rise: 230, depth: 170, pines: 6 }) + pavilion(118, 640, .8) + pavilion(612, 652, .9) + cloud(590, 640, 1.9, .85)
    + ridge({ ...middle, y: 800, rise: 120, rough: .5, depth: 150, pines: 14 }) + cloud(220, 740, 2.2, .75)
    + between('floor', 760, 1560, [0, low.haze], [.18, middle.colour], [.5, low.colour], [1, shore.colour])
    + path('M0,800 Q360,750 720,800 V1560 H0Z', tone('url(#floor)')) + ring
    + pine(30, 800, 1.5, shore.colour) + pine(694, 794, 1.6, shore.colour)
    + banner(52, 810, 1, '斗') + banner(668, 810, -1, '仙')
    + at(60, 1090, stoneLamp, 'scale(1.05)') + at(660, 1090, stoneLamp, 'scale(1.05)')
    + cloud(100, 1150, 2.2, .25) + cloud(640, 1170, 2.2, .22)
    + between('feet', 1000, 1300, [0, '#0c1f28', 0], [1, '#0c1f28', .85]) + rect(0, 1000, 720, 560, 0, tone('url(#feet)')));
}

/** The player's own line: lacquer between two threads of gold. */
const ownLine = picture(720, 94, `<linearGradient id="lane">${[[0, .95], [.5, .7], [1, .95]].map(([offset, opacity]) =>
  `<stop offset="${offset}" stop-color="${night}" stop-opacity="${opacity}"/>`).join('')}</linearGradient>`
  + rect(0, 0, 720, 94, 0, tone('url(#lane)')) + rect(0, 0, 720, 2, 0, tone('url(#thread)')) + rect(0, 92, 720, 2, 0, tone('url(#thread)'))
  + rect(385, 20, 1.5, 54, 0, tone(gilt, .35)));

const parts: Record<string, Part> = { dxt_22: 'middle', dxt_20: 'up', dxt_21: 'down' };
pictureFiles({
  ...Object.fromEntries(Object.entries(parts).map(([name, part]) => [`ui/arena/${name}.jpg`, () => cut(ground(), part)])),
  'ui/arena/dxt_18.png': ownLine,
  /** Behind an opponent whom one looks at. */
  'ui/arena/lt_bg_xx.png': () => ({ width: 400, height: 276, body: at(-36, -300, ground().body, 'scale(.655)'), part: [0, 0, 400, 276] }),
});

tabPictures({ dxt_tab_dxt: 'crossed-swords' });

/** A round stage of stone with a rim of gold, lit from below. */
const stand = picture(220, 104, round('lit', [0, '#ffe9a0', .55], [1, '#ffe9a0', 0]) + ellipse(110, 64, 220, 78, tone(night, .45))
  + down('side', [0, '#4f6b70'], [1, '#162c35'])
  + path('M8,42 V62 A102,34 0 0 0 212,62 V42Z', edged('url(#side)', '#0e2029', 2)) + path('M8,60 A102,34 0 0 0 212,60', outline('url(#gold)', 3))
  + ellipse(110, 42, 204, 68, edged('#8fa19b', 'url(#gold)', 3.5)) + ellipse(110, 42, 180, 56, edged('#5f7a7c', '#d9c79a', 1.2))
  + ellipse(110, 42, 190, 60, tone('url(#lit)')) + ellipse(110, 42, 118, 34, outline('#ffe9bd', 1.6, .5)));

/** Hangs beside a rival, with his name. */
const flag = picture(44, 160, rect(1, 4, 42, 8, 4, edged('#6b3a22', gilt, 1.6)) + rect(4, 11, 36, 138, 0, edged('url(#cinnabar)', 'url(#gold)', 2.4))
  + rect(8, 16, 28, 128, 0, outline(gilt, 1, .5)) + path('M4,148 L22,158 40,148Z', edged('#98291c', 'url(#gold)', 1.6)), [12, 30, 20, 90]);

const plate = picture(120, 60, rect(1, 1, 118, 58, 12, `fill="${night}" fill-opacity=".82" stroke="#b98d4c" stroke-width="1.6"`)
  + rect(4.5, 4.5, 111, 51, 9, outline(gilt, 1, .18)), [20, 20, 80, 20]);

const strip = picture(40, 124, rect(0, 0, 40, 124, 0, tone(night, .74)) + rect(0, 0, 40, 1.5, 0, tone('#c99b45')) + rect(0, 122.5, 40, 1.5, 0, tone('#c99b45')),
  [10, 10, 20, 104]);

/** A record: warm after a victory, and cool after a defeat. */
const record = (ground: string, rim: string, word: string): Picture => picture(660, 168,
  rect(1.5, 1.5, 657, 165, 16, edged(ground, rim, 2.5)) + rect(6, 6, 648, 156, 12, outline('#fffdf2', 1.5, .6))
  + path('M250,4 H410 L372,164 H288Z', tone(rim, .16)) + brush(word, 330, 62, 54, `text-anchor="middle" ${tone(rim, .95)}`));

const sign = (name: string) => symbol(name, 20, 19, 44, '#fff3d3');

/** Round a view in a window; outside its corners lies the window's paper. */
const frame = picture(60, 60, path('M0,0 H60 V60 H0Z M15,1.5 Q1.5,1.5 1.5,15 V45 Q1.5,58.5 15,58.5 H45 Q58.5,58.5 58.5,45 V15 Q58.5,1.5 45,1.5Z', 'fill="#f8eed6" fill-rule="evenodd"')
  + rect(1.5, 1.5, 57, 57, 13.5, outline('url(#gold)', 3)) + rect(4, 4, 52, 52, 11, outline(night, 1, .3)), [20, 20, 20, 20]);

sheet('arena', {
  an_frame: frame,
  an_stand: stand, an_flag: flag, an_plate: plate, an_strip: strip,
  dxt_25: record('#fbeccd', '#b0361f', '胜'), dxt_26: record('#dfe3dc', '#5f6f74', '败'),
  an_queue: medallion('#9a6226', sign('trophy')),
  an_reward: medallion('#8e2f55', sign('open-treasure-chest')),
  an_defend: medallion('#2f5a63', sign('shield')),
  an_record: medallion('#2f5a63', sign('scroll-unfurled')),
  an_shop: medallion('#b5432f', sign('shop')),
  an_describe: medallion('#2f5a63', sign('help')),
  an_play: medallion('#b5432f', sign('play-button')),
  an_versus: picture(84, 84, circle(42, 44, 38, tone(night, .35)) + circle(42, 42, 37, edged('url(#cinnabar)', 'url(#gold)', 4)) + cast('crossed-swords_gold', 17, 16, 50)),
});
