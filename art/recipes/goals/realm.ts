/** The way to immortality: stones that rise through the night to a palace in the moon, and what tells how far one has come. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, dice, moon, pavilion, ridge, stars } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { bronze, gilt, night } = colours;
const { PI, sin } = Math;

// ---- the landscape

/** A stone that hangs in the air, with light on its upper side. */
const step = (x: number, y: number, wide: number) => at(x, y, ellipse(0, 16, 150, 26, tone('#bfe6ff', .12))
  + path('M-58,0 Q-50,26 -22,34 L-8,56 4,36 Q44,30 58,0Z', edged('url(#stone)', '#13263c', 2)) + ellipse(0, 0, 118, 26, edged('#a9c3cf', '#13263c', 2))
  + ellipse(0, -2, 100, 18, tone('#e4f0ee', .75)) + ellipse(0, -2, 60, 9, tone('#fff8de', .8)), `scale(${wide})`);

/** They wind upwards, ever smaller, into the moon. */
const stairs = Array.from({ length: 15 }, (_, index) => {
  const way = 1 - index / 14;
  return step(360 + 205 * sin(way * 1.75 * PI) * way ** .7, 405 + 330 * way ** 1.25, .16 + .74 * way ** 1.3);
}).join('');

const palace = { roof: '#3b5a86', rib: '#d8b06a', wall: '#9a4a3a' };

const petal = 'M0,0 Q-36,-14 -34,-50 Q-12,-44 0,-20 Q12,-44 34,-50 Q36,-14 0,0Z';

/** A terrace of white stone on a lotus of light: who cultivates himself stands there. */
const terrace = at(360, 800, round('lotuslight', [0, '#d8f6ff', .65], [1, '#7fc4ff', 0]) + ellipse(0, 30, 700, 220, tone('url(#lotuslight)'))
  + [-4, 4, -3, 3, -2, 2, -1, 1, 0].map(place => at(place * 56, 78 - Math.abs(place) * 9, path(petal, edged('url(#petal)', '#3a6ea8', 2)) + line('M0,-4 V-18', '#ffffff', 1.5, 'opacity=".7"'), `scale(1.25 -1) rotate(${place * 5})`)).join('')
  + ellipse(0, 26, 520, 120, edged('#3f5b74', '#14283e', 2.5)) + ellipse(0, 6, 520, 120, edged('url(#floor)', '#e6c888', 3))
  + at(0, 6, circle(0, 0, 236, outline('#e6c888', 3, .55)) + circleOfSigns + circle(0, 0, 150, outline('#bfe6ff', 3, .5)), 'scale(.98 .22)')
  + ellipse(0, 0, 230, 46, tone('#fff8de', .28)));

const heaven = (): Picture => {
  const roll = dice(19);
  return page(down('aether', [0, '#0a1533'], [.2, '#1c3566'], [.36, '#41689c'], [.47, '#a7a5b8'], [.54, '#f0cfa6']) + rect(0, 0, 720, 1560, 0, tone('url(#aether)'))
    + '<linearGradient id="stone" x2="0" y2="1"><stop stop-color="#7d99a8"/><stop offset="1" stop-color="#2c4660"/></linearGradient>'
    + '<linearGradient id="petal" x2="0" y2="1"><stop stop-color="#dff6ff"/><stop offset="1" stop-color="#6fb2e6"/></linearGradient>'
    + '<linearGradient id="floor"><stop stop-color="#5f8296"/><stop offset=".5" stop-color="#9dbcc4"/><stop offset="1" stop-color="#567a90"/></linearGradient>'
    + stars(11, 150, 560) + moon(360, 400, 150, '#fff4d6') + cloud(360, 440, .8, .95) + pavilion(360, 424, .62, palace) + cloud(290, 446, .6, .9) + cloud(440, 450, .55, .9)
    + ridge({ y: 740, rise: 250, rough: .57, seed: 311, colour: '#6a86ad', haze: '#e4c9b0', depth: 130 }) + cloud(110, 610, 1.5, .75) + cloud(640, 560, 1.3, .6)
    + ridge({ y: 800, rise: 190, rough: .55, seed: 127, colour: '#41648c', haze: '#b9b4bb', depth: 130, pines: 8, towers: [[84, .6], [652, .5]] })
    + stairs + cloud(600, 730, 1.5, .6) + cloud(90, 760, 1.6, .6)
    + between('deep', 800, 1180, [0, '#8fa3b8', 0], [.3, '#4f7391'], [1, '#132a44']) + rect(0, 800, 720, 760, 0, tone('url(#deep)'))
    + cloud(180, 850, 2.2, .5) + cloud(580, 870, 2.2, .5) + terrace + cloud(60, 930, 1.8, .6) + cloud(670, 936, 1.9, .6) + cloud(360, 980, 2.6, .4)
    + cloud(120, 1160, 2.4, .16) + cloud(620, 1300, 2.6, .14) + cloud(200, 1440, 2.6, .12)
    + Array.from({ length: 24 }, () => glint(roll() * 720, 180 + roll() * 620, 3 + roll() * 7, '#fffbe2', .3 + roll() * .5)).join(''));
};

pictureFiles(inThree('ui/jingJie', heaven, { up: 'ls_jjBgUp_02', middle: 'jjBg_02', down: 'ls_jjBgDown_02' }));

tabPictures({ vavu_tab_vavu: 'lotus-flower' });

// ---- what stands before it

/** A task on paper; one that is done has faded. */
const taskCard = (isDone: boolean): Picture => picture(80, 80, rect(2, 3, 76, 75, 12, tone(night, .35))
  + rect(1.5, 1.5, 77, 75, 12, isDone ? edged('#b9c0b6', '#7c8a88', 2) : edged('url(#paper)', 'url(#gold)', 2.5))
  + rect(6, 6, 68, 66, 8, outline(isDone ? '#d8dcd2' : bronze, 1.2, .7)), [24, 24, 32, 32]);

/** A realm among the others: a banner of silk, dull until it is reached. */
function banner(isReached: boolean): Picture {
  const [light, deep, rim] = isReached ? ['#3f7f92', '#173a52', 'url(#gold)'] : ['#7f8c90', '#4b595f', '#b4bcba'];
  return picture(216, 168, down(`banner${Number(isReached)}`, [0, light], [1, deep]) + path('M8,12 H208 V128 L108,160 8,128Z', `${edged(`url(#banner${Number(isReached)})`, rim, 4)} filter="url(#shadow)"`)
    + path('M17,21 H199 V122 L108,150 17,122Z', outline(isReached ? gilt : '#d8dcd6', 1.4, .6))
    + at(108, 52, cloud(0, 34, .3, .5) + at(0, 30, path('M-34,0 L-12,-34 -2,-20 10,-40 36,0Z', tone(isReached ? '#cfeee6' : '#c3c9c7', .4))))
    + rect(2, 4, 212, 15, 7, edged(isReached ? 'url(#cinnabar)' : '#6a7376', isReached ? gilt : '#aab2b0', 1.8)));
}

/** A seal on what is done. */
const done = picture(116, 62, at(58, 31, rect(-52, -24, 104, 48, 8, 'fill="#fff8e6" fill-opacity=".92" stroke="#a3301f" stroke-width="4"')
  + rect(-45, -17, 90, 34, 4, outline('#a3301f', 1.4, .75)) + brush('已完成', 0, 11, 31, 'text-anchor="middle" fill="#a3301f"'), 'rotate(-8) scale(.92)'));

/** Above the last realm there is none. */
const summit = picture(420, 120, cloud(210, 86, .75, .9) + path('M56,28 H364 L392,62 364,96 H56 L28,62Z', edged('url(#jade)', 'url(#gold)', 4))
  + path('M62,36 H358 L380,62 358,88 H62 L40,62Z', outline(gilt, 1.5, .6)) + brush('已达最高境界', 210, 80, 50, 'text-anchor="middle" fill="#fffbe8" stroke="#123f36" stroke-width="6" paint-order="stroke"'));

sheet('jingJie', {
  jj_com_bg_01: banner(true), jj_com_bg_02: banner(false), jj_com_bg_06: taskCard(true), jj_com_bg_07: taskCard(false),
  jj_done: done, jj_summit: summit,
  /** Behind the name of the player's realm. */
  jj_plaque: picture(280, 76, path('M20,6 H260 L276,38 260,70 H20 L4,38Z', `${edged('url(#lacquer)', 'url(#gold)', 3.5)} filter="url(#shadow)"`)
    + path('M24,13 H256 L268,38 256,63 H24 L12,38Z', outline(gilt, 1.3, .45)), [40, 20, 200, 36]),
  /** Leads to all realms. */
  jj_steps: picture(64, 64, symbol('stairs-goal', 4, 4, 56, 'url(#snow)')),
});
