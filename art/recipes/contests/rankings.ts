/** The hall of the best: niches with their statues, the summit where three of them stand, and what they stand on. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page, type Part } from '../backgrounds.ts';
import { medallion } from '../kit.ts';
import { stoneLamp } from '../entrance/loginLandscape.ts';
import { roof } from '../home/city/houses.ts';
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

/** What a shrine is adorned with. */
interface Metal {
  light: string;
  middle: string;
  deep: string;
  /** The light that stands behind the figure. */
  shine: string;
}

const metals = {
  gold: { light: '#fff0b8', middle: '#d99a33', deep: '#5c340c', shine: '#ffcf6e' },
  silver: { light: '#f4f8f8', middle: '#8fa3a8', deep: '#34474f', shine: '#a8dcec' },
  bronze: { light: '#ffdcb8', middle: '#b06c3c', deep: '#4a240f', shine: '#ffab6e' },
} satisfies Record<string, Metal>;

const shrineRoof = { tiles: ['#4f8b86', '#1d4a4c'] as [string, string], wall: '#7a3b22' };

/** Light behind whoever stands in a shrine: rays within two rings, with small flames around them. */
function halo(x: number, y: number, radius: number, { light, middle, deep, shine }: Metal): string {
  const around = (count: number, body: string) => Array.from({ length: count }, (_, index) => at(0, 0, body, `rotate(${index * 360 / count})`)).join('');
  return round(`shine${shine.slice(1)}`, [0, '#fffbe6', .95], [.4, shine, .62], [1, shine, 0])
    + circle(x, y, radius * 1.75, tone(`url(#shine${shine.slice(1)})`)) + at(x, y,
    around(24, path(`M0,0 L${radius * .06},${-radius * .98} H${-radius * .06}Z`, tone('#fffbe6', .17)))
    + circle(0, 0, radius, outline(deep, radius * .1)) + circle(0, 0, radius, outline(middle, radius * .065)) + circle(0, 0, radius, outline(light, 1.6, .9))
    + circle(0, 0, radius * .86, outline(light, 1.4, .55))
    + around(16, path(`M0,${-radius * 1.2} q${radius * .1},${radius * .1} 0,${radius * .16} q${-radius * .1},${-radius * .06} 0,${-radius * .16}Z`, edged(middle, light, 1))));
}

/** A lotus of metal to stand on; 0, 0 is where the feet are. */
function lotus(x: number, y: number, half: number, { light, middle, deep }: Metal): string {
  const petals = (count: number, drop: number, tall: number) => Array.from({ length: count }, (_, index) => {
    const share = (index + .5) / count * 2 - 1;
    return at(share * half * .92, drop - Math.abs(share) * half * .1, path(`M0,${tall} Q${-half * .24},${tall * .5} 0,${-tall * .1} Q${half * .24},${tall * .5} 0,${tall}Z`,
      edged(middle, deep, 1.8)) + line(`M0,${tall * .12} V${tall * .7}`, light, 1.4, 'opacity=".6"'), `rotate(${share * -24})`);
  }).join('');
  return at(x, y, ellipse(0, half * .42, half * 2.6, half * .4, tone('#000', .4)) + petals(7, half * .02, half * .42) + petals(6, half * .08, half * .44)
    + ellipse(0, 0, half * 2, half * .42, edged(middle, light, 2)) + ellipse(0, 0, half * 1.6, half * .3, tone(light, .4)));
}

/** The hall of a shrine, open to the front: a roof on red posts, and what shines within. */
function hallOf(width: number, eaves: number, floor: number, crest: number, metal: Metal): string {
  const [middle, post] = [width / 2, width * .045];
  const column = (x: number) => rect(x, eaves, post, floor - eaves, 0, tone('url(#post)')) + [eaves + 24, floor - 16].map(y =>
    rect(x - 2, y, post + 4, 10, 2, edged('url(#gold)', '#5a2c10', 1.4))).join('');
  return '<linearGradient id="post"><stop stop-color="#4d130d"/><stop offset=".4" stop-color="#c4513a"/><stop offset="1" stop-color="#3d0f0b"/></linearGradient>'
    + down('within', [0, '#1c0d12'], [.6, '#4a1d1c'], [1, '#6b2c20']) + rect(6, eaves - 8, width - 12, floor - eaves + 8, 0, tone('url(#within)'))
    + Array.from({ length: 9 }, (_, index) => rect(width * (index + 1) / 10, eaves, 1.6, floor - eaves, 0, tone('#12070a', .6))).join('')
    + `<clipPath id="hall${width}"><rect x="6" y="${eaves - 8}" width="${width - 12}" height="${floor - eaves + 8}"/></clipPath><g clip-path="url(#hall${width})">`
    + halo(middle, eaves + (floor - eaves) * .47, (floor - eaves) * .36, metal) + '</g>'
    + column(8) + column(width - 8 - post) + rect(4, eaves - 4, width - 8, 22, 0, tone('#5a2415')) + rect(4, eaves + 15, width - 8, 3, 0, tone('url(#gold)'))
    + Array.from({ length: Math.round(width / 46) }, (_, index) => path(`M${index * 46 + 10},${eaves + 8} q7,-8 13,0 t13,0`, outline(gilt, 1.8, .55))).join('')
    + at(middle, eaves, roof(width / 2 - 6, width * .36, crest, shrineRoof));
}

/** The altar before a shrine, where the name stands: its top in the light, lacquer below. */
const altar = (width: number, top: number, height: number): string => down('altar', [0, '#8a281b'], [.3, '#5c1a13'], [1, '#2f0d0b'])
  + rect(4, top + 8, width - 8, height - 10, 8, edged('url(#altar)', 'url(#gold)', 2.5)) + rect(11, top + 24, width - 22, height - 33, 5, `fill="${night}" fill-opacity=".5" stroke="#e9bb62" stroke-width="1.2"`)
  + rect(0, top, width, 15, 4, edged('#c9793f', '#3a1610', 2)) + rect(3, top + 2, width - 6, 4, 2, tone('#ffdca6', .85));

/** Incense in a small vessel, and its smoke. */
const incense = (x: number, y: number): string => at(x, y, circle(0, -52, 64, tone('url(#glow)', .75))
  + [-9, 0, 9].map(place => line(`M${place * .6},-24 L${place},-66`, '#b0522c', 3) + circle(place, -67, 3, tone('#fff0c0'))).join('')
  + path('M-24,-28 H24 Q28,0 0,2 Q-28,0 -24,-28Z', edged('url(#gold)', '#3a1d0a', 2.2)) + rect(-27, -32, 54, 7, 3, edged('url(#gold)', '#3a1d0a', 1.8))
  + path('M-4,-72 q-20,-30 2,-58 t-4,-62 M6,-72 q18,-30 -4,-60 t10,-56', outline('#fff6e0', 4, .2)));

/** A strip of silk for words from top to bottom. */
const pennon = (x: number, words = ''): string => at(x, 124, rect(-8, -8, 82, 11, 5, edged('url(#gold)', '#5a2c10', 1.6))
  + path('M0,0 H66 V236 L33,254 0,236Z', edged('url(#cinnabar)', 'url(#gold)', 2.5)) + path('M7,6 H59 V231 L33,245 7,231Z', outline(gilt, 1.3, .6))
  + [...words].map((word, index) => brush(word, 33, 52 + index * 52, 44, `text-anchor="middle" ${edged('#fff0c8', '#5a1509', 4)} paint-order="stroke"`)).join(''));

/** For the leader of the first board: a whole temple, with incense before him. */
const greatShrine = (): Picture => picture(690, 540, hallOf(690, 92, 436, 80, metals.gold) + pennon(56) + pennon(568, '万众景仰')
  + lotus(345, 398, 96, metals.gold) + altar(690, 430, 110) + incense(196, 432) + incense(494, 432));

/** For the others: a pavilion each. */
const smallShrine = (metal: Metal) => (): Picture => picture(341, 430, hallOf(341, 56, 280, 48, metal) + lotus(170.5, 254, 56, metal)
  + rect(78, 52, 185, 46, 8, edged('url(#lacquer)', 'url(#gold)', 2.6)) + rect(83, 57, 175, 36, 5, outline(gilt, 1.1, .45)) + altar(341, 276, 154));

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
  rank_great: greatShrine, rank_silver: smallShrine(metals.silver), rank_bronze: smallShrine(metals.bronze), rank_board: plaque('群仙榜'), rank_step1: step(steps[1]), rank_step2: step(steps[2]), rank_step3: step(steps[3]), rank_nobody: nobody,
  rank_name: picture(80, 62, rect(1, 1, 78, 60, 12, `fill="${night}" fill-opacity=".78" stroke="#c99b45" stroke-width="1.75"`), [18, 16, 44, 30]),
  rank_gifts: medallion('#b5432f', symbol('present', 19, 18, 46, '#fff3d3')),
  rank_charge: medallion('#9a6226', symbol('laurels-trophy', 19, 18, 46, '#fff3d3')),
  rank_own: strip('#a0432c', '#5a1f16', '#f0c667'),
});

tabPictures({ phb_tab_slbd: 'laurel-crown', phb_tab_mxbd: 'treasure-map', phb_tab_ph_1: 'crossed-swords', phb_tab_ph_2: 'upgrade', phb_tab_ph_3: 'laurels-trophy' });
