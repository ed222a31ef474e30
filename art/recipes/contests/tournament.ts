/** The tournaments: a terrace under the eyes of all, in the embers of a day for 群仙夺魁, and between the stars for 乾坤大会. */
import { at, brush, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, type Mood, moods, page } from '../backgrounds.ts';
import { stoneLamp } from '../entrance/loginLandscape.ts';
import { tabPictures } from '../home/mainBars.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { cloud, pavilion, ridge } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { gilt, night } = colours;

/** Hangs from its pole into the court. */
const banner = (x: number, y: number, size: number, word: string, silk: string): string => at(x, y,
  line('M0,0 V-250', '#160f14', 9) + line('M1.5,0 V-250', '#8b6b52', 2) + circle(0, -255, 8, edged('url(#gold)', '#3c230c', 2)) + line('M-34,-236 H34', '#3d2018', 6)
  + path('M-29,-233 H29 V-92 L0,-74 -29,-92Z', edged(silk, 'url(#gold)', 3)) + path('M-23,-228 H23 V-95 L0,-82 -23,-95Z', outline(gilt, 1.2, .5))
  + brush(word, 0, -142, 46, `text-anchor="middle" ${tone('#ffe9bd')}`), `scale(${size})`);

/** Rows of seats around the court, with a lantern here and there. */
const stands = (stone: string, light: string): string => [0, 1, 2].map(row => path(`M-20,${742 + row * 34} Q360,${690 + row * 40} 740,${742 + row * 34} V${784 + row * 34} Q360,${732 + row * 40} -20,${784 + row * 34}Z`,
  edged(stone, '#120b14', 2))).join('')
  + Array.from({ length: 13 }, (_, place) => {
    const x = 30 + place * 55;
    const y = 734 - 26 * Math.sin(Math.PI * x / 720) + place % 3 * 34;
    return circle(x, y, 18, tone(light, .35)) + circle(x, y, 3.4, tone('#fff0c8'));
  }).join('');

interface Court {
  mood: Mood;
  seed: number;
  stone: [far: string, middle: string, near: string];
  seats: string;
  light: string;
  silk: string;
  words: [string, string];
}

/** The whole of it: heroes stand on the floor, so that is calm. */
function court({ mood, seed, stone: [far, middle, near], seats, light, silk, words: [left, right] }: Court): Picture {
  const [back, high, hill, low] = land(mood, seed);
  return page(heaven(mood, 360, 330) + at(0, -150, ridge({ ...back, y: 640, rise: 260, rough: .57, depth: 150 }) + cloud(120, 520, 1.7, .6) + cloud(620, 560, 1.8, .6)
    + ridge({ ...high, y: 690, rise: 190, depth: 150, pines: 4 }) + pavilion(150, 664, .62) + pavilion(570, 664, .62) + pavilion(360, 690, 1.02) + cloud(250, 690, 2, .6) + cloud(560, 700, 1.8, .55)
    + ridge({ ...hill, y: 740, rise: 40, rough: .5, depth: 80, pines: 10 }) + stands(seats, light))
    + between('floor', 650, 1560, [0, far], [.25, middle], [1, near]) + path('M0,700 Q360,650 720,700 V1560 H0Z', tone('url(#floor)')) + path('M0,700 Q360,650 720,700', outline('url(#gold)', 4))
    + round('shine', [0, light, .34], [1, light, 0]) + ellipse(360, 960, 860, 460, tone('url(#shine)')) + at(360, 960, circleOfSigns, 'scale(1.06 .6)')
    + ellipse(360, 960, 560, 310, outline('#ffe9bd', 2, .22))
    + banner(34, 720, .86, left, silk) + banner(686, 720, .86, right, silk) + at(40, 1310, stoneLamp, 'scale(1)') + at(680, 1310, stoneLamp, 'scale(1)')
    + cloud(90, 1390, 2.2, .16) + cloud(640, 1410, 2.3, .16) + between('feet', 1100, 1480, [0, low.colour, 0], [1, near, .9]) + rect(0, 1100, 720, 460, 0, tone('url(#feet)')));
}

const ofZone: Court = {
  mood: moods.ember, seed: 14, stone: ['#a5644a', '#5b3238', '#1a0f1a'], seats: '#4a2730', light: '#ffb45e', silk: 'url(#cinnabar)', words: ['夺', '魁'],
};
const ofServers: Court = {
  mood: { light: '#eaf2ff', stars: true, sky: ['#0a0d26', '#1c1d4a', '#41407f', '#8a78b0', '#d9b9c8'],
    ridges: ['#6f6a9e #c9b3c8', '#4f4c86 #a090b8', '#33346a #6f6a9e', '#1f2250 #45467c', '#12153a #0c0e28'] },
  seed: 21, stone: ['#7a74a6', '#35366c', '#0d1030'], seats: '#2a2b5a', light: '#9fb4ff', silk: '#3b3f8f', words: ['乾', '坤'],
};

pictureFiles({
  ...inThree('ui/warlords', () => court(ofZone), { middle: 'qx_34', up: 'qx_32', down: 'qx_33' }),
  ...inThree('ui/warlordsKf', () => court(ofServers), { middle: 'middle', up: 'top', down: 'bottom' }),
});

tabPictures({ qxdg_tab_dgqz: 'crown', qxdg_tab_wdjs: 'crossed-swords', qxdg_tab_jc: 'coins-pile', qxdg_tab_32qs: 'family-tree', qxdg_tab_gjs: 'trophy-cup', army_warlords: 'crown' });

/** Where a hero stands, and how it shines while another one is held over it. */
const place = picture(140, 57, ellipse(70, 28, 136, 52, tone(night, .4)) + ellipse(70, 28, 126, 46, outline('#f7e2a8', 2, .55)) + ellipse(70, 28, 100, 34, outline('#f7e2a8', 1, .35)));
const light = picture(140, 170, down('lit', [0, '#ffe9a0', 0], [1, '#ffe9a0', .6]) + path('M14,0 H126 L138,142 A68,26 0 0 1 2,142Z', tone('url(#lit)')) + ellipse(70, 142, 136, 50, outline('#fff3c4', 2.5, .9)));

/** Behind a contestant's name: lacquer that fades towards the middle. */
const side = picture(350, 108, `<linearGradient id="lane"><stop stop-color="${night}" stop-opacity=".9"/><stop offset=".8" stop-color="${night}" stop-opacity=".6"/><stop offset="1" stop-color="${night}" stop-opacity="0"/></linearGradient>`
  + rect(0, 0, 350, 108, 0, tone('url(#lane)')) + rect(0, 0, 350, 2, 0, tone('url(#thread)')) + rect(0, 106, 350, 2, 0, tone('url(#thread)')));

/** What the best stand on, the first one highest. */
const step = ([number, height, stone]: [string, number, string]): Picture => picture(176, height + 34, down(`stone${height}`, [0, stone], [1, '#23161f']) + ellipse(88, height + 14, 174, 34, tone(night, .45))
  + path(`M4,18 V${height + 8} A84,17 0 0 0 172,${height + 8} V18Z`, edged(`url(#stone${height})`, 'url(#gold)', 2.5)) + ellipse(88, 18, 168, 32, edged('#d8b48a', 'url(#gold)', 3)) + ellipse(88, 18, 134, 22, outline('#5c340c', 1.2, .6))
  + brush(number, 88, 74, 40, `text-anchor="middle" ${tone('#ffe9bd', .9)}`));

sheet('warlords', {
  ...family<[string, number, string]>('warl_step', { 1: ['魁', 190, '#a5502f'], 2: ['二', 160, '#6d6f7c'], 3: ['三', 136, '#7c5237'], 4: ['四', 136, '#7c5237'] }, step),
  warl_gift: medallion('#8e2f55', cast('open-treasure-chest_gold', 17, 15, 50)),
  warl_rank: medallion('#2d5f9e', cast('podium_gold', 17, 15, 50)),
  warl_panel: picture(120, 120, rect(1.5, 1.5, 117, 117, 16, `fill="${night}" fill-opacity=".78" stroke="#b98d4c" stroke-width="2"`) + rect(6, 6, 108, 108, 12, outline(gilt, 1, .25)), [30, 30, 60, 60]),
  warl_help: medallion('#2f5a63', cast('help_gold', 17, 15, 50)), warl_place: place, warl_light: light, warl_side: side,
  warl_win: picture(40, 40, circle(20, 20, 18, edged('url(#cinnabar)', 'url(#gold)', 2.5)) + brush('胜', 20, 29, 24, `text-anchor="middle" ${tone('#fff3d3')}`)),
  warl_versus: picture(100, 100, circle(50, 52, 46, tone(night, .4)) + circle(50, 50, 45, edged('url(#cinnabar)', 'url(#gold)', 4)) + cast('crossed-swords_gold', 20, 19, 60)),
  warl_shop: medallion('#b5432f', cast('shop_gold', 17, 15, 50)),
});

/** Around the head of one of the best, with his place on a ribbon. */
const laurel = (word: string, ground: string, leaf: Cast): Picture => picture(232, 212, '<g transform="translate(16 20)">'
  + circle(100, 82, 96, tone('url(#glow)', .7)) + cast(leaf, 0, -14, 200) + circle(100, 78, 66, edged(ground, 'url(#gold)', 4)) + circle(100, 78, 58, outline(gilt, 1.2, .5))
  + path('M18,140 H182 L170,157 182,174 H18 L30,157Z', edged(ground, 'url(#gold)', 2.5)) + brush(word, 100, 168, 30, `text-anchor="middle" ${tone('#fff3d3')}`) + '</g>');

/** Lines between those who meet, and arrows from each match to the one that its winner comes to. */
const ways = (height: number, lines: string[], arrows: [x: number, y: number][]): Picture => picture(720, height, lines.map(way => line(way, night, 8, 'opacity=".5"') + line(way, '#d8a14c', 3)).join('')
  + arrows.map(([x, y]) => at(x, y, path('M0,-11 L13,7 H-13Z', edged('url(#gold)', '#3c230c', 2)))).join(''));

/** The four columns of a quarter, in which two stand one above the other. */
const columns = [8, 185, 362, 539];

sheet('warlords2', {
  warl_quarter: ways(620, [...columns.map(x => `M${x + 111},393 H${x + 143} V539 H${x + 111}`), 'M145,227 H220', 'M499,227 H574', 'M235,57 H485'],
    [...columns.map((x): [number, number] => [x + 86, 332]), [183, 162], [537, 162]]),
  warl_final: ways(460, ['M158,377 H208', 'M512,377 H562', 'M245,77 H475', 'M183,300 V216', 'M537,300 V216'], [[183, 216], [537, 216]]),
  warl_watch: picture(52, 52, circle(26, 27, 24, tone(night, .4)) + circle(26, 26, 23, edged('url(#jade)', 'url(#gold)', 2.5)) + cast('play-button_gold', 13, 12, 28)),
  warl_laurel1: laurel('魁首', '#a3341f', 'laurels_gold'), warl_laurel2: laurel('次席', '#4b6a7a', 'laurels_silver'),
  warl_laurel3: laurel('三席', '#7a4a2a', 'laurels_wood'), warl_laurel4: laurel('四席', '#7a4a2a', 'laurels_wood'),
  warl_crown: picture(150, 116, circle(75, 58, 74, tone('url(#glow)')) + cast('crown_gold', 20, 3, 110)),
  warl_coins: picture(120, 96, cast('coins-pile_gold', 16, 4, 88)),
});
