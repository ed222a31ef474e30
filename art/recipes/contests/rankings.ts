/** The hall of the best: niches with their statues, the summit where three of them stand, and what they stand on. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page, type Part } from '../backgrounds.ts';
import { medallion } from '../kit.ts';
import { stoneLamp } from '../entrance/loginLandscape.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, moon, pavilion, ridge, stars } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { gilt, night } = colours;

// ---- the hall

/** A red column with rings of gold. */
const column = (x: number) => `<linearGradient id="column"><stop offset="0" stop-color="#3b1110"/><stop offset=".35" stop-color="#a53a28"/>
  <stop offset=".55" stop-color="#7c2319"/><stop offset="1" stop-color="#2a0b0b"/></linearGradient>`
  + rect(x, 0, 44, 1360, 0, tone('url(#column)')) + [150, 1300].map(y => rect(x - 4, y, 52, 26, 3, edged('url(#gold)', '#5a2c10', 2))
    + path(`M${x + 2},${y + 13} h40`, outline('#7a4216', 2, .7))).join('')
  + path(`M${x - 8},1330 h60 l8,34 h-76Z`, edged('#54666c', '#16252d', 2));

/** A bronze vessel on three legs, in which incense burns. */
const censer = at(360, 1336, circle(0, -96, 170, tone('url(#glow)', .5)) + ellipse(0, 44, 240, 34, tone('#000', .4))
  + path('M-62,0 L-74,44 H-52 L-40,4Z M62,0 L74,44 H52 L40,4Z M-9,8 L-11,50 H11 L9,8Z', edged('#5d4420', '#1b120a', 2))
  + path('M-86,-62 H86 Q92,14 0,18 Q-92,14 -86,-62Z', edged('#9a7030', '#2b1a0a', 3)) + path('M-80,-40 H80', outline(gilt, 2, .7))
  + Array.from({ length: 7 }, (_, index) => path(`M${index * 22 - 74},-22 q8,-10 14,0 t-4,10`, outline(gilt, 2, .5))).join('')
  + rect(-96, -72, 192, 14, 5, edged('#c49240', '#2b1a0a', 2.5)) + path('M-92,-66 q-26,-30 -6,-46 M92,-66 q26,-30 6,-46', outline('#9a7030', 9))
  + [-26, 0, 26].map(x => line(`M${x},-72 V-132`, '#b0522c', 4) + circle(x, -134, 4, tone('#ffd98a'))).join('')
  + path('M0,-140 q-26,-46 4,-84 t-6,-92 M26,-140 q20,-40 -6,-80 t14,-90', outline('#fff6e0', 5, .14)));

const hall = page(down('wood', [0, '#140b0f'], [.3, '#2b1416'], [.8, '#35191a'], [1, '#1a0d11']) + rect(0, 0, 720, 1560, 0, tone('url(#wood)'))
  + Array.from({ length: 13 }, (_, index) => rect(index * 60 - 2, 0, 3, 1340, 0, tone('#0e0709', .7))).join('')
  + round('warm', [0, '#ffb765', .5], [1, '#ffb765', 0]) + ellipse(360, 480, 980, 1100, tone('url(#warm)', .55))
  + between('floor', 1330, 1560, [0, '#6a4031'], [.3, '#3a2220'], [1, '#160d11']) + rect(0, 1330, 720, 230, 0, tone('url(#floor)'))
  + line(Array.from({ length: 15 }, (_, place) => `M${360 + (place - 7) * 62},1330 L${360 + (place - 7) * 150},1560`).join(''), '#120a0c', 2, 'opacity=".6"')
  + line([1362, 1408, 1476].map(y => `M0,${y} H720`).join(''), '#120a0c', 2, 'opacity=".6"')
  + rect(0, 1326, 720, 5, 0, tone('url(#gold)', .7)) + column(-14) + column(690) + censer);

/** A shrine for whoever leads a board: a round window with a pedestal before it, and a scroll for the name. */
function shrine(): Picture {
  const scroll = path('M312,34 H664 V262 H312Z', edged('url(#paper)', '#a8763c', 2.5)) + rect(320, 42, 336, 212, 4, outline('#c9a266', 1.4, .8))
    + [300, 654].map(x => rect(x, 22, 22, 252, 8, edged('#5a2415', 'url(#gold)', 2)) + [16, 268].map(y => rect(x + 3, y, 16, 12, 4, tone('url(#gold)'))).join('')).join('');
  return picture(690, 302, down('panel', [0, '#3d1d1a'], [.5, '#5a2a20'], [1, '#2a1312']) + rect(2, 2, 686, 298, 12, edged('url(#panel)', 'url(#gold)', 3))
    + rect(9, 9, 672, 284, 8, outline(gilt, 1.2, .35)) + '<clipPath id="window"><circle cx="150" cy="142" r="122"/></clipPath><g clip-path="url(#window)">'
    + down('outside', [0, '#12283c'], [.5, '#3d7383'], [.85, '#d9c391'], [1, '#f3d8aa']) + rect(20, 10, 270, 270, 0, tone('url(#outside)'))
    + at(0, -10, stars(4, 40, 120)) + at(22, 20, moon(128, 86, 34, '#fff6dc'))
    + at(-60, -150, `<g transform="scale(.62)">${ridge({ y: 590, rise: 130, seed: 61, colour: '#55868d', haze: '#e6d3ab', depth: 90, towers: [[250, .5]] })}</g>`)
    + cloud(90, 200, .9, .7) + cloud(230, 216, .9, .6) + '</g>'
    + circle(150, 142, 126, outline('#190c0c', 12)) + circle(150, 142, 126, outline('#7c2319', 8)) + circle(150, 142, 121, outline('url(#gold)', 2.5))
    + circle(150, 142, 131, outline('url(#gold)', 2.5)) + circle(150, 190, 110, tone('url(#glow)', .6))
    + path('M78,262 L90,240 H210 L222,262 V288 H78Z', edged('#6f8a8e', '#16252d', 2.5)) + ellipse(150, 240, 124, 22, edged('#a9bfbc', '#e9e2c4', 2))
    + Array.from({ length: 9 }, (_, index) => path(`M${82 + index * 15.4},288 q7.6,-22 15.4,0`, edged('#8ba3a3', '#27414a', 1.5))).join('') + scroll);
}

/** A name on dark lacquer, which hangs over a hall. */
export const plaque = (name: string): Picture => picture(420, 112, [70, 350].map(x => line(`M${x},0 V26`, '#e9bb62', 5, 'stroke-dasharray="3 6"')).join('')
  + down('lacquered', [0, '#2f5a63'], [.5, '#1b3a45'], [1, '#0e222b']) + rect(8, 22, 404, 88, 14, tone('#000', .4))
  + rect(8, 20, 404, 84, 14, edged('url(#lacquered)', 'url(#gold)', 5)) + rect(18, 30, 384, 64, 8, outline(gilt, 1.6, .6))
  + brush(name, 210, 84, 62, `text-anchor="middle" ${edged('url(#snow)', '#0c1a20', 6)} paint-order="stroke"`));

// ---- the summit

const summit = page(down('late', [0, '#0b1a30'], [.2, '#1a3c58'], [.34, '#447c8b'], [.44, '#d3b98e'], [.52, '#f8dfae']) + rect(0, 0, 720, 1560, 0, tone('url(#late)'))
  + stars(12, 150, 480) + moon(360, 400, 170, '#fff3d0') + ridge({ y: 700, rise: 270, rough: .57, seed: 33, colour: '#7ea2a5', haze: '#ecd7ab', depth: 150 })
  + pavilion(70, 560, .8) + pavilion(650, 580, .74) + cloud(150, 590, 1.8, .85) + cloud(600, 620, 1.9, .85)
  + ridge({ y: 780, rise: 150, seed: 90, colour: '#3d6f77', haze: '#a9b9a6', depth: 150, pines: 12 }) + cloud(360, 730, 2.6, .7)
  + between('stone', 740, 1560, [0, '#55787b'], [.2, '#274a54'], [.6, '#122c37'], [1, '#0b1c24']) + path('M-10,766 Q360,716 730,766 V1570 H-10Z', tone('url(#stone)'))
  + at(360, 830, circleOfSigns, 'scale(1.1 .24)') + [44, 676].map(x => at(x, 800, stoneLamp, 'scale(1.1)')).join(''));

/** What a place stands on: the metal of its medal, its number, and its height. */
type Step = [number: string, height: number, light: string, middle: string, deep: string];
const steps: Record<number, Step> = {
  1: ['一', 196, '#fff0b8', '#c98f2f', '#5c340c'], 2: ['二', 150, '#f4f8f8', '#8fa3a8', '#34474f'], 3: ['三', 124, '#ffdcb8', '#b06c3c', '#4a240f'],
};

function step([number, height, light, middle, deep]: Step): Picture {
  return picture(220, height, `<linearGradient id="step${height}"><stop stop-color="${deep}"/><stop offset=".4" stop-color="${middle}"/><stop offset="1" stop-color="${deep}"/></linearGradient>`
    + path(`M18,22 Q20,70 4,${height} H216 Q200,70 202,22Z`, edged(`url(#step${height})`, deep, 2)) + path(`M17,56 Q110,84 203,56`, outline(light, 2, .7))
    + ellipse(110, 22, 190, 38, edged(middle, light, 3)) + ellipse(110, 22, 150, 27, outline(light, 1.6, .6)) + ellipse(110, 21, 112, 18, tone(light, .35))
    + circle(110, 69, 21, edged(deep, light, 2.5)) + brush(number, 110, 81, 32, `text-anchor="middle" fill="${light}"`));
}

/** Nobody stands here yet. */
const nobody = picture(120, 200, round('ghost', [0, '#dff2ee', .55], [1, '#dff2ee', 0]) + ellipse(60, 100, 118, 198, tone('url(#ghost)'))
  + path('M60,22 q26,0 26,30 q0,22 -12,30 q30,12 32,86 q-46,20 -92,0 q2,-74 32,-86 q-12,-8 -12,-30 q0,-30 26,-30Z', 'fill="#0f2b36" opacity=".55" stroke="#cfe6df" stroke-width="2" stroke-dasharray="6 6"')
  + brush('?', 60, 142, 56, 'text-anchor="middle" fill="#e9f6ef" opacity=".8"'));

/** A strip for a player; his own is lit. */
const strip = (top: string, foot: string, rim: string): Picture => picture(696, 96, down('strip', [0, top], [1, foot])
  + rect(1.5, 1.5, 693, 93, 12, edged('url(#strip)', rim, 2.5)) + rect(6, 6, 684, 84, 8, outline(gilt, 1.2, .25)), [30, 30, 636, 36]);

const parts: [ending: string, part: Part][] = [['', 'middle'], ['Up', 'up'], ['Down', 'down']];
const inThree = (name: string, whole: Picture) => Object.fromEntries(parts.map(([ending, part]) => [`ui/rank/${name}${ending}.jpg`, () => cut(whole, part)]));

pictureFiles({
  ...inThree('rankBg', hall), ...inThree('rankListBg', summit),
  'ui/rank/phb_bj_y11.png': strip('#27444f', '#152932', '#8a6a3a'), 'ui/rank/phb_bj_y12.png': strip('#a0432c', '#5a1f16', '#f0c667'),
});

sheet('rank', {
  rank_shrine: shrine, rank_board: plaque('群仙榜'), rank_step1: step(steps[1]), rank_step2: step(steps[2]), rank_step3: step(steps[3]), rank_nobody: nobody,
  rank_name: picture(80, 62, rect(1, 1, 78, 60, 12, `fill="${night}" fill-opacity=".78" stroke="#c99b45" stroke-width="1.75"`), [18, 16, 44, 30]),
  rank_gifts: medallion('#b5432f', symbol('present', 19, 18, 46, '#fff3d3')),
  rank_charge: medallion('#9a6226', symbol('laurels-trophy', 19, 18, 46, '#fff3d3')),
  rank_own: strip('#a0432c', '#5a1f16', '#f0c667'),
});

tabPictures({ phb_tab_slbd: 'laurel-crown', phb_tab_mxbd: 'treasure-map', phb_tab_ph_1: 'crossed-swords', phb_tab_ph_2: 'upgrade', phb_tab_ph_3: 'laurels-trophy' });
