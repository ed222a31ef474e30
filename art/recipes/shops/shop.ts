/** The shops: a lit room in the evening, where a keeper waits before a round window, and goods stand on shelves. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page, type Part } from '../backgrounds.ts';
import { cottage, roof } from '../home/city/houses.ts';
import { type Cast, cast } from '../icons.ts';
import { tabPictures } from '../home/mainBars.ts';
import { ornaments } from '../ornaments.ts';
import { cloud, moon, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;

// ---- the room

/** Dark boards from top to bottom, so that the middle can stretch. */
const boards = down('boards', [0, '#2a1712'], [1, '#2a1712']) + rect(0, 0, 720, 1280, 0, tone('#341d16'))
  + Array.from({ length: 12 }, (_, index) => rect(index * 60, 0, 60, 1280, 0, tone(index % 2 ? '#3b2219' : '#321b15'))
    + rect(index * 60, 0, 2, 1280, 0, tone('#1b0d0a', .8)) + rect(index * 60 + 3, 0, 1, 1280, 0, tone('#8a5636', .35))).join('');

/** The land behind the keeper. */
const outlook = '<clipPath id="moonGate"><circle cx="360" cy="276" r="138"/></clipPath>' + '<g clip-path="url(#moonGate)">'
  + down('evening', [0, '#12283c'], [.45, '#3d7383'], [.75, '#c9b48f'], [1, '#f3d8aa']) + rect(220, 130, 280, 290, 0, tone('url(#evening)'))
  + at(0, -30, stars(3, 40, 330)) + at(176, 96, moon(236, 116, 26, '#fff6dc'))
  + at(60, -96, `<g transform="scale(.83)">${ridge({ y: 520, rise: 150, seed: 61, colour: '#55868d', haze: '#e6d3ab', depth: 90, towers: [[260, .5]] })}</g>`)
  + at(0, -30, cloud(300, 380, .8, .8)) + at(60, -40, `<g transform="scale(.83)">${ridge({ y: 540, rise: 90, seed: 72, colour: '#1e4750', haze: '#7fa19a',
    depth: 80, pines: 12 })}</g>`) + '</g>';

const gate = circle(360, 276, 146, outline('#140a08', 22)) + circle(360, 276, 145, outline('#6b3320', 14)) + circle(360, 276, 139, outline('url(#gold)', 3))
  + circle(360, 276, 152, outline('url(#gold)', 2)) + circle(360, 276, 136, outline(night, 3, .5));

/** What the keeper doesn't sell today. */
const jars: Cast[] = ['amphora_azure', 'painted-pottery_cinnabar', 'teapot_jade', 'tied-scroll_wood', 'round-potion_violet', 'gem-pendant_jade', 'secret-book_wood',
  'porcelain-vase_azure', 'standing-potion_rose', 'scroll-unfurled_gold', 'potion-ball_jade', 'jug_wood'];

/** A high cupboard beside the window. */
const cupboard = (left: number, first: number) => rect(left, 128, 186, 320, 6, edged('#1d0f0c', '#6b3320', 5)) + rect(left + 5, 133, 176, 310, 3, outline('url(#gold)', 1.4, .7))
  + round('lamp', [0, '#ffc978', .62], [1, '#ffb35c', 0])
  + [0, 1, 2].map(row => {
    const y = 140 + row * 96;
    return ellipse(left + 93, y + 40, 190, 104, tone('url(#lamp)')) + [0, 1, 2].map(place =>
      cast(jars[(first + row * 3 + place) % jars.length], left + 14 + place * 55, y + 34, 48)).join('')
      + rect(left + 4, y + 82, 178, 11, 1, tone('#7a4226')) + rect(left + 4, y + 82, 178, 2.5, 0, tone('#d99a5a'));
  }).join('');

/** The beam under the roof, with cloths that sway in no wind. */
const beam = rect(0, 84, 720, 40, 0, tone('#5a2a1b')) + rect(0, 84, 720, 5, 0, tone('#a35c36')) + rect(0, 118, 720, 3, 0, tone('url(#gold)'))
  + rect(0, 121, 720, 12, 0, tone('#000', .35))
  + Array.from({ length: 10 }, (_, index) => path(`M${index * 72 + 16},103 q10,-12 20,0 t20,0 M${index * 72 + 26},108 h20`, outline(gilt, 2, .5))).join('');

/** Light that falls from the lanterns onto the floor. */
const glow = round('warmth', [0, '#ffc36e', .5], [.6, '#ff9f48', .16], [1, '#ff9f48', 0])
  + ellipse(360, 300, 900, 620, tone('url(#warmth)')) + [90, 630].map(x => ellipse(x, 190, 330, 330, tone('url(#warmth)'))).join('');

const floor = down('dusk', [0, '#120a08', 0], [1, '#120a08', .85]) + rect(0, 1040, 720, 240, 0, tone('url(#dusk)'));

const room: Picture = { width: 576, height: 1024, quality: 88, body: at(0, 0, boards + outlook + gate + cupboard(8, 0) + cupboard(526, 5) + beam + glow + floor, 'scale(.8)') };

/** Stands before the keeper: red lacquer with a golden key pattern, and what he needs to count. */
function counter(): Picture {
  const key = Array.from({ length: 18 }, (_, index) => path(`M${index * 40 + 6},74 v-16 h22 v10 h-12 v-4`, outline('url(#gold)', 2, .75))).join('');
  return picture(720, 104, down('lacquered', [0, '#b5432f'], [.5, '#8a281b'], [1, '#4d130d'])
    + rect(0, 26, 720, 78, 0, tone('url(#lacquered)')) + rect(0, 26, 720, 7, 0, tone('#000', .3)) + key
    + rect(0, 84, 720, 3, 0, tone('url(#gold)', .8)) + rect(0, 92, 720, 12, 0, tone('#1d0a08', .8))
    + rect(0, 12, 720, 16, 0, tone('#d98a4f')) + rect(0, 12, 720, 4, 0, tone('#ffdca6')) + rect(0, 26, 720, 2.5, 0, tone('url(#gold)')));
}

// ---- the shelves

/** The back of three niches, each in the light of its own lamp, over a board. */
function shelf(): Picture {
  const niche = (x: number) => rect(x, 0, 230, 200, 0, tone('#24130f')) + ellipse(x + 115, 84, 250, 210, tone('url(#nicheLight)'))
    + rect(x, 0, 230, 9, 0, tone('#000', .45)) + rect(x, 0, 7, 200, 0, tone('#000', .3)) + rect(x + 223, 0, 7, 200, 0, tone('#000', .3));
  const post = (x: number) => rect(x, 0, 8, 232, 0, tone('#7a4226')) + rect(x, 0, 2, 232, 0, tone('#d99a5a', .8)) + rect(x + 6, 0, 2, 232, 0, tone('#3a1c11'));
  return picture(708, 232, round('nicheLight', [0, '#ffcf86', .8], [.5, '#d98545', .42], [1, '#8a4a28', 0])
    + down('plank', [0, '#c07a45'], [.35, '#8a4c2a'], [1, '#4f2716']) + [5, 239, 473].map(niche).join('') + [0, 234, 467, 700].map(post).join('')
    + rect(0, 196, 708, 36, 0, tone('url(#plank)')) + rect(0, 196, 708, 3, 0, tone('#f0b876')) + rect(0, 226, 708, 6, 0, tone('#2a120b', .8))
    + line('M0,222 H708', '#e9bb62', 1.4, 'opacity=".7"'));
}

/** A slip of paper with a name. */
const slip = picture(60, 36, path('M4,2 H56 L59,18 56,34 H4 L1,18Z', edged('#fbf0d6', '#a8763c', 1.6)) + path('M7,5.5 H53 M7,30.5 H53', outline('#cfa86c', 1, .8)), [14, 8, 32, 20]);

const tag = picture(60, 42, rect(1, 2, 58, 39, 9, tone('#000', .35)) + rect(1.5, 1.5, 57, 37, 8, edged('url(#lacquer)', 'url(#gold)', 2.2))
  + rect(5, 5, 50, 30, 5, outline(gilt, 1, .3)), [16, 12, 28, 16]);

/** A strip of lacquer between shelves, for buttons. */
const rail = picture(80, 72, rect(0, 0, 80, 72, 0, tone('url(#lacquer)')) + rect(0, 0, 80, 2.5, 0, tone('url(#gold)')) + rect(0, 69.5, 80, 2.5, 0, tone('url(#gold)'))
  + rect(0, 6, 80, 1, 0, tone(gilt, .25)) + rect(0, 65, 80, 1, 0, tone(gilt, .25)), [10, 12, 60, 48]);

/** One by itself, on paper: a window into the evening, with a sill of lacquer for words. */
const ownNiche = picture(166, 142, round('within', [0, '#fff0c4', .95], [.45, '#f0b46a', .5], [1, '#d98545', 0]) + down('nightfall', [0, '#1b3a4a'], [.5, '#3d7383'], [.8, '#d9a877'])
  + '<clipPath id="inside"><rect x="2" y="2" width="162" height="138" rx="11"/></clipPath><g clip-path="url(#inside)">' + rect(0, 0, 166, 142, 0, tone('url(#nightfall)'))
  + ellipse(83, 58, 176, 150, tone('url(#within)')) + path('M0,92 Q18,62 34,76 Q50,50 70,84 Q96,96 118,72 Q134,48 166,82 V142 H0Z', tone('#24505b', .75))
  + path('M0,108 Q40,88 83,104 Q130,86 166,104 V142 H0Z', tone('#183a45', .9)) + rect(0, 112, 166, 30, 0, tone('url(#lacquer)')) + rect(0, 111, 166, 2, 0, tone('url(#gold)')) + '</g>'
  + rect(2, 2, 162, 138, 11, outline('url(#gold)', 2.6)));

/** The pavilion of the contests stands in the open: a roof on two posts, with carved wood under its beam. */
function pavilion(): Picture {
  const post = (x: number) => rect(x, 92, 34, 272, 0, tone('#7c2319')) + rect(x + 5, 92, 7, 272, 0, tone('#d0674a', .7)) + rect(x + 25, 92, 9, 272, 0, tone('#3d0f0b', .6))
    + [112, 330].map(y => rect(x - 3, y, 40, 16, 3, edged('url(#gold)', '#5a2c10', 2))).join('');
  const carved = (x: number, side: number) => at(x, 124, path('M0,0 H112 Q104,16 82,18 Q70,42 44,40 Q34,64 0,66Z', edged('#5a2415', 'url(#gold)', 2.2))
    + path('M8,8 H92 M8,22 q16,-8 26,2 t26,-4 M8,40 q12,-8 20,0', outline(gilt, 2, .55)), `scale(${side} 1)`);
  return picture(720, 364, post(10) + post(676) + carved(44, 1) + carved(676, -1) + rect(0, 92, 720, 34, 0, tone('#5a2415')) + rect(0, 92, 720, 3, 0, tone('#d98a4f'))
    + rect(0, 122, 720, 3.5, 0, tone('url(#gold)')) + Array.from({ length: 10 }, (_, index) => path(`M${index * 72 + 16},107 q10,-12 20,0 t20,0`, outline(gilt, 2.2, .6))).join('')
    + at(360, 90, roof(366, 310, 78, { tiles: ['#4f8b86', '#1d4a4c'], wall: '#7a3b22' })));
}

/** Below the shelves: drawers for what comes another day. */
function drawers(): Picture {
  const drawer = (x: number, y: number) => rect(x, y, 110, 104, 5, edged('url(#drawer)', '#2a120b', 2.5)) + rect(x + 5, y + 5, 100, 94, 3, outline('#e9bb62', 1.4, .4))
    + rect(x + 25, y + 18, 60, 30, 3, edged('#f3e2bb', '#8a5a2c', 1.6)) + line(`M${x + 35},${y + 28} h40 M${x + 35},${y + 37} h26`, '#8a6b4a', 2, 'opacity=".55"')
    + circle(x + 55, y + 66, 5, edged('url(#gold)', '#3a1d0a', 1.6)) + circle(x + 55, y + 78, 10, outline('#3a1d0a', 5)) + circle(x + 55, y + 78, 10, outline('#e9bb62', 2.6));
  return picture(720, 232, down('drawer', [0, '#8a4c2a'], [.5, '#6b3820'], [1, '#4a2415']) + rect(0, 0, 720, 232, 0, tone('#3a1c11'))
    + [0, 1, 2, 3, 4, 5].map(place => [6, 118].map(y => drawer(12 + place * 117.2, y)).join('')).join('') + rect(0, 0, 720, 5, 0, tone('#000', .4)));
}

/** A seal over what is sold out. */
const soldOut = picture(130, 82, at(65, 41, rect(-58, -27, 116, 54, 9, 'fill="#fff8e6" fill-opacity=".93" stroke="#a3301f" stroke-width="4.5"')
  + rect(-51, -20, 102, 40, 5, outline('#a3301f', 1.5, .75)) + `<text x="0" y="12" font-family="Ma Shan Zheng" font-size="35" text-anchor="middle" fill="#a3301f">已购买</text>`,
'rotate(-13)'));

const bargain = picture(64, 50, path('M2,2 H62 V34 L32,47 2,34Z', edged('url(#cinnabar)', 'url(#gold)', 2.4)) + path('M7,7 H57 V31 L32,42 7,31Z', outline('#ffe2b0', 1.2, .6)));

// ---- the names over the shops

/** A board on two chains. */
function sign(name: string): Picture {
  const chain = (x: number) => line(`M${x},0 V22`, '#e9bb62', 4, 'stroke-dasharray="3 5"');
  return picture(300, 96, chain(58) + chain(242) + rect(10, 20, 280, 74, 12, tone('#000', .4)) + down('board', [0, '#7a3b22'], [.5, '#5a2415'], [1, '#35130b'])
    + rect(10, 18, 280, 72, 12, edged('url(#board)', 'url(#gold)', 4)) + rect(18, 26, 264, 56, 7, outline(gilt, 1.4, .6))
    + brush(name, 150, 71, 48, `text-anchor="middle" ${edged('#fff0c8', '#35130b', 5)} paint-order="stroke"`));
}

/** By their tabs. */
const names: Record<number, string> = {
  1: '道具坊市', 3: '丹气坊市', 4: '斗仙坊市', 5: '宗门坊市', 6: '兑换坊市', 8: '乾坤坊市', 9: '天道坊市', 10: '天道坊市', 12: '论道坊市', 13: '群英坊市', 14: '飞剑坊市', 15: '八卦坊市', 16: '仙界坊市', 101: '修士坊市',
  102: '妖灵坊市', 103: '神秘坊市', 105: '法宝坊市',
};

pictureFiles({
  'ui/shop/bg.jpg': room,
  ...Object.fromEntries(Object.entries(names).map(([tab, name]) => [`ui/shop/shop_title_${tab}.png`, () => sign(name)])),
});

tabPictures({
  fs_tab_djfs: 'shopping-bag', fs_tab_xsfs: 'cloak', fs_tab_dxfs: 'laurel-crown', fs_tab_smfs: 'ringing-bell', fs_tab_ylfs: 'monster-grasp',
  fs_tab_zmfs: 'flying-flag', fs_tab_dhfs: 'gem-pendant', fs_tab_fbfs: 'magic-swirl', fs_tab_dqfs: 'cauldron', fs_tab_fjfs: 'sword-spin',
  qkfs_tab_qkfs: 'yin-yang', fs_tab_ldfs: 'sword-array', tdfs_tab_tdfs: 'trophy-cup',
});

// ---- the market

/** A bench before the stalls, with a sheet of paper for each of three things. */
function stall(): Picture {
  const note = (x: number) => rect(x + 3, 7, 220, 222, 12, tone(night, .4)) + rect(x, 3, 220, 222, 12, edged('url(#paper)', 'url(#gold)', 3.5))
    + rect(x + 7, 10, 206, 208, 8, outline('#c9a266', 1.2, .8)) + ellipse(x + 110, 92, 190, 130, tone('url(#glow)', .55));
  return picture(708, 232, [11, 244, 477].map(note).join(''));
}

/** The street at night, under rows of lanterns. */
const street = (part: Part) => cut(page(down('lateSky', [0, '#0d1c30'], [.3, '#1f4257'], [.5, '#7b6a62'], [.62, '#d99a5e']) + rect(0, 0, 720, 1560, 0, tone('url(#lateSky)'))
  + stars(8, 70, 500) + moon(590, 250, 42, '#fff3d0')
  + ridge({ y: 620, rise: 210, seed: 44, colour: '#3f6470', haze: '#c79a74', depth: 150, towers: [[150, .8], [470, .6]] }) + cloud(200, 520, 1.8, .4)
  + ridge({ y: 720, rise: 120, seed: 91, colour: '#1d3d48', haze: '#5d5a58', depth: 120, pines: 14 })
  + down('stones', [0, '#4a4348'], [1, '#15171d']) + rect(0, 700, 720, 860, 0, tone('url(#stones)'))
  + line(Array.from({ length: 15 }, (_, row) => `M0,${720 + row * row * 4.2} H720`).join(''), '#0e1218', 2.5, 'opacity=".55"')
  + line(Array.from({ length: 17 }, (_, place) => `M${360 + (place - 8) * 46},700 L${360 + (place - 8) * 190},1560`).join(''), '#0e1218', 2, 'opacity=".4"')
  + [[110, 880, 260], [600, 960, 300], [330, 1120, 380], [90, 1330, 340], [640, 1400, 380]].map(([x, y, size]) =>
    ellipse(x, y, size, size * .34, tone('url(#glow)', .5))).join('')
  + [0, 1].map(side => at(side * 720, 0, `<g transform="translate(70 724) scale(1.5)">${cottage(0, 46, { tiles: ['#7a4a3a', '#3d1f1c'], wall: '#8a3d2d' })}</g>`
    + `<g transform="translate(200 706) scale(.95)">${cottage(0, 46, { tiles: ['#4f7a74', '#1f3f44'], wall: '#7a4226' })}</g>`, side ? 'scale(-1 1)' : '')).join('')
  + [0, 1].map(row => { const y = 300 + row * 130; return path(`M0,${y} Q360,${y + 90} 720,${y}`, outline('#2a1712', 3))
    + Array.from({ length: 7 }, (_, i) => { const x = 60 + i * 100; const hang = y + 90 * 2 * (x / 720) * (1 - x / 720);
      return circle(x, hang + 22, 40, tone('url(#glow)', .8)) + at(x - 20, hang - 12, ornaments.lantern.body, 'scale(.36)'); }).join(''); }).join('')), part);

pictureFiles({
  'ui/market/js_bg_diban.jpg': () => street('middle'),
  'ui/market/js_bg_diban_xia.jpg': () => street('down'),
});

sheet('market', { market_stall: stall, market_bargain: bargain });
sheet('market2', { market_sold: soldOut, market_own: picture(64, 40, rect(1.5, 1.5, 61, 37, 9, edged('url(#jade)', gilt, 2))
  + brush('已有', 32, 28, 25, 'text-anchor="middle" fill="#fffaf0"')) });

sheet('shop', { shop_counter: counter, shop_shelf: shelf, shop_slip: slip, shop_tag: tag, shop_sold: soldOut, shop_bargain: bargain, shop_rail: rail, shop_niche: ownNiche,
  shop_pavilion: pavilion, shop_drawers: drawers });
