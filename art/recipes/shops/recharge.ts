/** The recharge hall: caves where jade and crystals grow, and what is sold there for money. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { dragonAlong, golden } from '../../puppet/dragon.ts';
import { colours, down, type Material, materials, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page, vista } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { kit } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { ornaments } from '../ornaments.ts';
import { cloud, dice, pavilion } from '../scenery.ts';
import { silk } from '../words.ts';

const { night } = colours;

// ---- the caves

/** What grows there, and the light that it gives. */
interface Vein {
  stuff: Material;
  light: string;
  rock: [far: string, middle: string, near: string];
  /** Inside a grotto: its air from above to below, and the light around a hoard. */
  air: [above: string, middle: string, below: string];
  halo: [inner: string, outer: string, rim: string];
}

const veins = {
  jade: { stuff: 'jade', light: '#c9ffe2', rock: ['#2b6b66', '#174449', '#0b242c'], air: ['#0b242c', '#174e4d', '#0a2028'], halo: ['#e9ffe9', '#8fe3bb', '#4fae91'] },
  crystal: { stuff: 'azure', light: '#d5ecff', rock: ['#3c4a8c', '#232a5e', '#10142f'], air: ['#141a40', '#2d3f86', '#10142f'], halo: ['#f1f7ff', '#8fbdf6', '#4a6fc4'] },
} satisfies Record<string, Vein>;

/** A crystal on its foot: one side in the light, one in the shade. */
function crystal(x: number, y: number, height: number, turn: number, stuff: Material): string {
  const [light, middle, deep, edge] = materials[stuff];
  const half = height * .17;
  const [top, shoulder] = [-height, -height * .76];
  return at(x, y, path(`M${-half},0 L${-half},${shoulder} L${-half * .2},${top} L${half},${shoulder * .94} L${half},0Z`, edged(middle, edge, 2.5))
    + path(`M${-half},0 L${-half},${shoulder} L${-half * .2},${top} L${-half * .3},${shoulder * .9} L${-half * .3},0Z`, tone(light, .85))
    + path(`M${half * .45},0 L${half * .45},${shoulder * .88} L${half},${shoulder * .94} L${half},0Z`, tone(deep, .75))
    + line(`M${-half * .3},${shoulder * .9} L${-half * .2},${top}`, '#ffffff', 2, 'opacity=".8"'), `rotate(${turn})`);
}

/** Some of them out of one root. */
function cluster(x: number, y: number, size: number, seed: number, stuff: Material): string {
  const roll = dice(seed);
  const turns = [-38, 34, -20, 19, -4];
  return ellipse(x, y - size * .3, size * 3, size * 2.4, tone('url(#shaft)', .5))
    + turns.map(turn => crystal(x + turn * size * .009, y, size * (1 - Math.abs(turn) * .011) * (.85 + roll() * .3), turn + roll() * 6, stuff)).join('');
}

/** Rock that hangs from above or rises from below, with an edge of teeth. */
function rock(y: number, rise: number, seed: number, colour: string, isAbove: boolean): string {
  const roll = dice(seed);
  const teeth = Array.from({ length: 13 }, (_, index) => {
    // Towards the sides it reaches further.
    const reach = rise * (.25 + Math.abs(index - 6) / 6 * (.55 + roll() * .4));
    return `L${index * 60 - 14 + roll() * 12},${y + (isAbove ? reach * .35 : -reach * .35)} L${index * 60 + 12 + roll() * 12},${y + (isAbove ? reach : -reach)}`;
  }).join(' ');
  const end = isAbove ? -10 : 1570;
  return path(`M-30,${end} L-30,${y} ${teeth} L750,${y} L750,${end}Z`, tone(colour));
}

function cave({ stuff, light, rock: [far, middle, near] }: Vein): Picture {
  const roll = dice(7);
  const [, glow] = materials[stuff];
  return page(down('deep', [0, near], [.3, middle], [.5, far], [.75, middle], [1, near]) + rect(0, 0, 720, 1560, 0, tone('url(#deep)'))
    + round('shaft', [0, light, .75], [.4, glow, .34], [1, glow, 0]) + ellipse(360, 560, 900, 1100, tone('url(#shaft)'))
    + [[250, 90], [330, 150], [450, 80]].map(([x, wide]) => path(`M${x},-10 h${wide} l${wide},1300 h${-wide * 3}Z`, tone(light, .05))).join('')
    + rock(250, 330, 31, far, true) + rock(1130, 260, 45, far, false)
    + cluster(120, 1060, 190, 3, stuff) + cluster(610, 1040, 220, 8, stuff) + cluster(360, 1090, 120, 12, stuff)
    + rock(160, 300, 77, middle, true) + rock(1230, 250, 58, middle, false)
    + at(0, 0, cluster(60, 180, 150, 21, stuff), 'rotate(180 60 180)') + at(0, 0, cluster(650, 210, 170, 24, stuff), 'rotate(180 650 210)')
    + cluster(40, 1290, 250, 15, stuff) + cluster(690, 1300, 270, 19, stuff)
    + rock(60, 190, 91, near, true) + rock(1390, 200, 66, near, false)
    + cloud(160, 1240, 2, .16) + cloud(560, 1200, 2.2, .14)
    + Array.from({ length: 26 }, () => glint(roll() * 720, 240 + roll() * 1000, 4 + roll() * 9, light, .35 + roll() * .5)).join(''));
}

export const jadeCave = (): Picture => cave(veins.jade);

pictureFiles({
  ...inThree('ui/recharge', jadeCave, { up: 'cz_3', middle: 'cz_5', down: 'cz_4' }),
  ...inThree('ui/recharge', () => cave(veins.crystal), { up: 'czBgUp', middle: 'czBg', down: 'czBgDown' }),
});

// ---- packs

/** Where the pieces of a heap lie, the lowest last: each its place and size. */
const heap: [x: number, y: number, size: number][] = [[63, 12, 50], [33, 28, 52], [88, 30, 52], [60, 36, 58], [12, 46, 48], [112, 48, 48], [38, 54, 54], [86, 56, 54]];

/** So many pieces in their own light; the largest packs come in a bowl of gold. */
function pack(mark: Cast, count: number, hasBowl: boolean): Picture {
  const places = heap.slice(heap.length - count);
  const shift = count < 4 ? (count - 4) * 3 : 0;
  return picture(172, 132, ellipse(86, 72, 170, 120, tone('url(#glow)', .75)) + ellipse(86, 110, 140, 22, tone(night, .35))
    + at(0, shift, places.map(([x, y, size]) => cast(mark, x, y, size)).join(''))
    + (hasBowl ? path('M14,92 H158 Q150,126 112,128 H60 Q22,126 14,92Z', edged('url(#gold)', '#6b3c10', 3)) + path('M26,99 H146', outline('#fff3c4', 2.5, .8))
      + path('M44,112 q8,-9 16,0 t16,0 t16,0 t16,0 t16,0', outline('#8b5a1c', 2.5, .8)) : ''));
}

/** What lies in a grotto; the last rows of a heap are its longest. */
type Hoard = (x: number, y: number, gem: Cast) => string;

/** Gems in a heap: each row longer than the one behind it. */
const gemHeap = (x: number, y: number, rows: number[], size: number, gem: Cast = 'emerald_jade'): string => rows.map((count, row) => Array.from({ length: count }, (_, place) =>
  cast(gem, x + (place - count / 2) * size * .7 - size * .15 + (row % 2) * 4, y - size - (rows.length - 1 - row) * size * .42, size)).join('')).join('');

/** Light that falls from a treasure in all directions. */
const gleam = (x: number, y: number, reach: number, strength: number): string => at(x, y, Array.from({ length: 18 }, (_, index) =>
  path(`M0,0 L${reach * .07},${-reach} H${-reach * .07}Z`, `fill="#fff3c4" opacity="${strength}" transform="rotate(${index * 20 + 10})"`)).join(''));

/** A grotto where so much lies as a pack holds: the more it is, the brighter it shines. Below there is room for words. */
function grotto(step: number, width: number, height: number, words: number, hoard: Hoard, vein: Vein = veins.jade, gem: Cast = 'emerald_jade'): Picture {
  const [middle, floor, clip] = [width / 2, height - words, `grotto${step}`];
  const { stuff, air, halo } = vein;
  const rocks = 40 + step * 9;
  return picture(width, height, `<clipPath id="${clip}"><rect x="4" y="4" width="${width - 8}" height="${height - 10}" rx="17"/></clipPath>`
    + down('grottoDeep', [0, air[0]], [.55, air[1]], [1, air[2]]) + round('grottoLight', [0, halo[0], .95], [.35, halo[1], .5], [1, halo[2], 0])
    + down('grottoFoot', [0, '#06161b', 0], [.22, '#06161b', .86], [1, '#06161b', .96]) + rect(1, 5, width - 2, height - 5, 19, tone(night, .45)) + `<g clip-path="url(#${clip})">`
    + rect(0, 0, width, height, 0, tone('url(#grottoDeep)')) + ellipse(middle, floor - 40, width * (.75 + step * .05), floor * 1.9, tone('url(#grottoLight)', .42 + step * .09))
    + (step > 2 ? gleam(middle, floor - 44, width * .62, .05 + step * .02) : '')
    + [0, 1].map(side => at(side * width, 0, [[22, -16], [50, 12], [4, 20]].map(([x, turn], index) => crystal(x, floor - 6, rocks * (1.25 - index * .3), turn + 4, stuff)).join(''),
      side ? 'scale(-1 1)' : '')).join('')
    + path(`M0,0 H${width} V26 ${Array.from({ length: 9 }, (_, index) => `L${width * (1 - (index + .5) / 9)},${index % 2 ? 14 : 38 - Math.abs(index - 4) * 3} L${width * (1 - (index + 1) / 9)},10`).join(' ')}Z`, tone('#071a20', .9))
    + ellipse(middle, floor, width * .74, 26, tone('#04140f', .6)) + hoard(middle, floor, gem) + rect(0, floor - 18, width, words + 18, 0, tone('url(#grottoFoot)')) + '</g>'
    + rect(3, 3, width - 6, height - 8, 18, outline(step > 5 ? '#fff0b8' : 'url(#gold)', 3.4)) + rect(8.5, 8.5, width - 17, height - 19, 13, outline('#f7e2a8', 1.2, .4)));
}

const leaf = (x: number, y: number, half: number): string => ellipse(x, y - 3, half * 2, half * .42, edged('#57b98a', '#0d3b2c', 2.2))
  + Array.from({ length: 9 }, (_, index) => line(`M${x},${y - 3} L${x + Math.cos(index * .7) * half * .9},${y - 3 + Math.sin(index * .7) * half * .18}`, '#a9e2bd', 1.2, 'opacity=".55"')).join('');

/** A wide bowl of gold, before what lies in it. */
const bowl = (x: number, y: number, half: number): string => at(x, y, path(`M${-half},-40 H${half} Q${half * .9},0 ${half * .5},2 H${-half * .5} Q${-half * .9},0 ${-half},-40Z`, edged('url(#gold)', '#5c340c', 2.6))
  + rect(-half - 5, -45, half * 2 + 10, 9, 4, edged('url(#gold)', '#5c340c', 2)) + path(`M${-half * .7},-20 ${'q7,-10 14,0 t14,0 '.repeat(Math.round(half / 20))}`, outline('#8b5a1c', 2.4, .8)));

/** What lies in the grottoes, by the packs. */
const hoards: Hoard[] = [
  (x, y, gem) => leaf(x, y - 14, 84) + gemHeap(x, y - 14, [2], 56, gem),
  (x, y, gem) => leaf(x, y - 14, 100) + gemHeap(x, y - 14, [2, 3], 54, gem),
  (x, y, gem) => leaf(x, y - 14, 116) + gemHeap(x, y - 14, [2, 3, 4], 50, gem),
  (x, y, gem) => gemHeap(x, y - 24, [2, 3, 4], 52, gem) + bowl(x, y + 4, 88),
  (x, y, gem) => cast('open-treasure-chest_gold', x - 62, y - 122, 124) + gemHeap(x - 82, y + 4, [1, 2], 44, gem) + gemHeap(x + 84, y + 4, [1, 2], 44, gem) + gemHeap(x, y + 8, [3], 42, gem),
  (x, y, gem) => cast('open-treasure-chest_gold', x - 76, y - 148, 152) + gemHeap(x - 100, y + 6, [1, 2, 3], 44, gem) + gemHeap(x + 102, y + 6, [1, 2, 3], 44, gem) + gemHeap(x, y + 10, [4], 44, gem),
];

/** It rises in a wave out of what it guards, from the tail at the left to the head. */
const guardian = dragonAlong(share => [176 - share * 500, -146 - 62 * Math.sin(7.6 - share * 8.1)], golden);

/** The greatest pack: a golden dragon over a whole mountain of jade. */
const dragonHoard = (x: number, y: number): string => cast('open-treasure-chest_gold', x + 172, y - 116, 116) + at(x - 34, y + 30, guardian, 'scale(.84)')
  + gemHeap(x - 226, y + 8, [2, 4], 42) + gemHeap(x + 222, y + 8, [2, 4], 42) + gemHeap(x - 10, y + 10, [4, 6, 7], 50)
  + [[-170, -186], [236, -202], [-40, -196], [292, -150], [-262, -150], [22, -176]].map(([dx, dy], index) => glint(x + dx, y + dy, 9 + index % 3 * 4, '#fffbe0')).join('');

/** A pack brings more: as the first of its kind, or for some days. */
const ribbon = (text: string): Picture => picture(118, 40, path('M2,2 H108 L116,20 108,38 H2 L12,20Z', edged('url(#cinnabar)', 'url(#gold)', 2.2))
  + brush(text, 60, 28, 25, `text-anchor="middle" ${edged('#fff3d0', '#6b1a10', 4)} paint-order="stroke"`));

const bonus = picture(60, 34, rect(1, 1, 58, 32, 16, edged('url(#jade)', 'url(#gold)', 1.8)) + rect(5, 4, 50, 12, 6, tone('#ffffff', .22)), [20, 12, 20, 10]);

// ---- daily gifts, and privileges

/** A wide card: a hue at its left, where its emblem stands in light, that runs out into paper. */
function card(mark: Cast, hue: string, deep: string, height: number, size = 124): Picture {
  const [middle, id] = [height / 2 - 4, hue.slice(1)];
  return picture(684, height, `<linearGradient id="hue${id}"><stop stop-color="${deep}"/><stop offset=".2" stop-color="${hue}"/><stop offset=".31" stop-color="${hue}" stop-opacity=".55"/>
    <stop offset=".46" stop-color="${hue}" stop-opacity="0"/></linearGradient>`
    + rect(2, 6, 680, height - 8, 20, tone(night, .45)) + rect(2, 2, 680, height - 8, 20, edged('url(#paper)', 'url(#gold)', 3)) + rect(4, 4, 676, height - 12, 18, tone(`url(#hue${id})`))
    + `<clipPath id="inner"><rect x="4" y="4" width="676" height="${height - 12}" rx="18"/></clipPath><g clip-path="url(#inner)">`
    + at(92, middle, Array.from({ length: 12 }, (_, turn) => path('M0,0 L13,-170 H-13Z', `fill="#fff3c4" opacity=".16" transform="rotate(${turn * 30 + 15})"`)).join(''))
    + cloud(40, height - 18, .9, .4) + cloud(190, height - 12, .7, .3) + '</g>'
    + rect(9, 9, 666, height - 22, 14, outline('#cfa86c', 1.3, .8)) + circle(92, middle, size * .66, tone('url(#light)', .55)) + cast(mark, 92 - size / 2, middle - size / 2, size));
}

/** By the cards' places: for everybody, and for one, six and twelve yuan. */
const gifts = [card('present_jade', '#5fae7c', '#2c6a4d', 214), card('swap-bag_azure', '#5f94c9', '#274f86', 214),
  card('chest_violet', '#a973cf', '#5a2b86', 214), card('open-treasure-chest_gold', '#e6a04c', '#a0561c', 214)];

/** By the privileges' places in their shop. */
const privileges: Cast[] = ['two-coins_gold', 'wingfoot_azure', 'treasure-map_wood', 'compass_violet', 'mountaintop_jade', 'fairy_rose', 'astrolabe_gold'];

const stamp = (text: string, colour: string): Picture => picture(150, 84, at(75, 42,
  rect(-62, -27, 124, 54, 9, `fill="#fff8e6" fill-opacity=".93" stroke="${colour}" stroke-width="4.5"`) + rect(-55, -20, 110, 40, 5, outline(colour, 1.5, .75))
  + brush(text, 0, 12, 35, `text-anchor="middle" fill="${colour}"`), 'rotate(-11)'));

sheet('recharge4', {
  ...Object.fromEntries(gifts.map((gift, index) => [`mr_${index + 1}`, gift])), privilege_owned: stamp('已拥有', '#1f6a5a'),
});

sheet('welfare', { pack_sold: stamp('已购买', '#a3301f'), pack_taken: stamp('已领取', '#a3301f') });

const hues = [['#e6a04c', '#a0561c'], ['#5f94c9', '#274f86'], ['#5fae7c', '#2c6a4d'], ['#a973cf', '#5a2b86'], ['#4fa39a', '#1c5a5c'], ['#d9869c', '#7d2f52'], ['#5b78c4', '#2a2f6e']];
pictureFiles(Object.fromEntries(privileges.map((mark, index) => [`ui/recharge/tq_${index + 1}.png`, () => card(mark, hues[index][0], hues[index][1], 236)])));

const [gold, azure, jade, violet, teal, rose, indigo] = hues;
type Emblem = [mark: Cast, hue: string[]];

/** What packs of the week and of the month are for. */
const [welfare, training, recruiting, factions, treasures, spirits, wishes]: Emblem[] = [
  ['present_jade', jade], ['meditation_azure', azure], ['order-token_gold', gold], ['yin-yang_violet', violet], ['compass_gold', teal], ['ringing-bell_gold', indigo], ['scroll-unfurled_rose', rose],
];

/** For a new server, by their charge ids; … */
const serverPacks: Record<string, Emblem> = { 16801: ['swap-bag_jade', jade], 16802: ['chest_violet', violet], 16803: ['open-treasure-chest_gold', gold] };
/** … for each week and month, for who has come far, and on markets, by what they cost. */
const packs: Record<string, Emblem> = {
  16101: welfare, 16102: training, 16103: recruiting, 16104: factions, 16105: treasures, 16106: wishes,
  16201: welfare, 16202: training, 16203: recruiting, 16204: factions, 16205: treasures, 16206: spirits, 16207: wishes,
  16401: ['meditation_jade', jade], 16402: ['broadsword_azure', azure], 16403: ['magic-swirl_violet', violet],
  16404: ['winged-sword_azure', teal], 16405: ['rune-stone_violet', indigo], 16406: ['astrolabe_gold', gold],
  free: ['present_jade', jade], small: ['swap-bag_azure', azure], large: ['chest_violet', violet], huge: ['open-treasure-chest_gold', gold],
};
const emblems = (all: Record<string, Emblem>, height: number, size: number) =>
  pictureFiles(Object.fromEntries(Object.entries(all).map(([name, [mark, [hue, deep]]]) => [`ui/recharge/pack_${name}.png`, () => card(mark, hue, deep, height, size)])));
emblems(serverPacks, 236, 132);
emblems(packs, 200, 120);

/** A terrace in the first light, where lanterns still burn. */
const terrace = (): Picture => page(vista('dawn', 41).body + [[70, 150, 1.15], [646, 130, 1.3], [170, 96, .7], [560, 86, .75]].map(([x, y, size]) =>
  at(x - 55 * size, y + 90, ornaments.lantern.body, `scale(${size})`)).join(''));

/** The palace of those who have privileges, above the clouds at night. */
const palace = (): Picture => page(vista('night', 17).body + cloud(360, 660, 3.4, .5) + pavilion(110, 640, 1.7) + pavilion(610, 640, 1.7) + pavilion(360, 650, 2.7, undefined, 4)
  + cloud(140, 680, 2.6, .85) + cloud(560, 690, 2.8, .85) + cloud(360, 730, 3.2, .6));

pictureFiles({
  ...inThree('ui/recharge', terrace, { up: 'mr_8', middle: 'mr_10', down: 'mr_9' }),
  ...inThree('ui/recharge', palace, { up: 'tq_10', middle: 'tq_12', down: 'tq_11' }),
});

sheet('recharge3', {
  ...Object.fromEntries(hoards.map((hoard, step) => [`cz_jade_${step + 1}`, () => grotto(step, 341, [212, 228, 244][step >> 1], 86, hoard)])),
  cz_jade_7: () => grotto(6, 690, 318, 92, dragonHoard),
  cz_first: ribbon('首充双倍'), cz_rebate: ribbon('限时返利'), cz_bonus: bonus,
});

/** The grottoes of 仙元 packs, by their prices, and how much closer their hoards lie: small ones fill them too. */
const crystalGrottoes = { 6: 1.7, 30: 1.5, 68: 1.35, 128: 1.25, 328: 1.1, 648: 1 };
pictureFiles(Object.fromEntries(Object.entries(crystalGrottoes).map(([price, scale], step) => [`ui/recharge/cz_crystal_${price}.png`, () =>
  grotto(step, 336, 284, 88, (x, y, gem) => at(x, y, hoards[step](0, 0, gem), `scale(${scale})`), veins.crystal, 'cut-diamond_azure')])));

/** Heaps of 仙元, by the prices of their packs. */
pictureFiles(Object.fromEntries([6, 30, 68, 128, 198, 328, 648].map((price, index) =>
  [`ui/recharge/cz_icon_${price}.png`, () => pack('cut-diamond_azure', index + 2, index > 4)])));

/** Tells of the rebate: silk over a cave full of crystals. */
const rebate = (): Picture => picture(640, 760, rect(3, 3, 634, 754, 26, edged(night, 'url(#gold)', 5)) + '<clipPath id="pane"><rect x="8" y="8" width="624" height="744" rx="21"/></clipPath>'
  + `<g clip-path="url(#pane)">${at(-40, -560, cave(veins.crystal).body)}${down('dim', [0, night, 0], [.3, night, .6], [1, night, .75])}${rect(0, 440, 640, 320, 0, tone('url(#dim)'))}</g>` + at(40, 30, silk('仙元返利').body)
  + at(150, 230, pack('cut-diamond_azure', 8, true).body, 'scale(2)') + rect(12, 12, 616, 736, 18, outline('#f7e2a8', 1.6, .6)));

pictureFiles({ 'ui/recharge/xyfl_bg_3.png': rebate, 'icon/commonBg/sys_bg_ejtc3.png': kit.bar_bottom });

tabPictures({
  chongzhi_tab_xycz: 'emerald', yuanjingchongzhi_tab_yjcz: 'cut-diamond', meirilibao_tab_mrlb: 'present',
  tequanstore_tab_tqsc: 'ticket',
}, 'tabAct');
