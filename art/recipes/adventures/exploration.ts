/** The eight trigrams: a stone disc that floats between the stars, the cells on it, and what lies under them. */
import { at, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page, vista } from '../backgrounds.ts';
import type { Effect } from '../effects.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { cloud, dice, ridge, stars } from '../scenery.ts';
import { signs } from '../signs.ts';
import { strip } from './training.ts';

const { gilt, night } = colours;

// ---- the land

/** Rows of rolling clouds, narrower towards the rim. */
const billows = [[-57, -208, 3], [-95, -178, 5], [-114, -148, 6]].map(([x, y, count]) => `M${x},${y}${' q19,-30 38,0'.repeat(count)}`).join('');

/** Light and dark, each with the other's seed: the gentle way on the left, the fierce one on the right. */
const bothWays = round('gentle', [0, '#b9f7dc'], [.45, '#3da58c'], [1, '#124a50']) + round('fierce', [0, '#ffd79a'], [.45, '#d4582f'], [1, '#5b1820'])
  + down('fierceTail', [0, '#4f1522'], [.5, '#b5402c']) + down('gentleTail', [0, '#2f9a84'], [1, '#0e3a44'])
  + circle(0, 0, 250, tone(night)) + circle(0, 0, 244, tone('url(#fierceTail)')) + path('M-244,0 A244,244 0 0 0 244,0 A122,122 0 0 1 0,0 A122,122 0 0 0 -244,0Z', tone('url(#gentleTail)'))
  + circle(-122, 0, 122, tone('url(#gentle)')) + circle(122, 0, 122, tone('url(#fierce)'))
  + line('M-244,0 A122,122 0 0 1 0,0 A122,122 0 0 0 244,0', '#ffe9b0', 4, 'opacity=".85"') + circle(0, 0, 244, outline('url(#gold)', 5))
  + path('M-196,-118 A229,229 0 0 1 150,-172', outline('#ffc58a', 5, .4)) + path('M196,118 A229,229 0 0 1 -150,172', outline('#a4f5d6', 5, .4))
  + line(billows, '#ffb27a', 4, 'opacity=".4"') + at(0, 0, line(billows, '#8ff0cc', 4, 'opacity=".4"'), 'rotate(180)');

/** The rock that it was cut from. */
const underside = path('M-334,6 L-316,120 -262,190 -248,262 -176,300 -150,372 -92,384 -58,448 -34,430 -8,486 26,424 64,440 92,372 150,360 182,292 246,268 268,186 318,112 334,6Z', edged('#0f2531', '#27485a', 3))
  + path('M-262,190 L-248,262 -176,300 -150,372 -92,384 -58,448 -70,340 -150,290 -190,230Z M92,372 L150,360 182,292 246,268 268,186 200,250 130,300Z M-34,430 L-8,486 26,424 0,380Z', tone('#2b5063', .8))
  + line('M-120,360 q-14,30 -2,62 M120,352 q16,24 4,50 M210,276 q14,26 4,58', '#2f6152', 4);

/** A stone that floats in the night, carved all around, and lit from within. */
const disc = round('stone', [0, '#3d6672'], [.7, '#2d5560'], [1, '#142b36']) + round('halo', [0, '#9ff0dc', .0], [.5, '#9ff0dc', .5], [.72, '#9ff0dc', .14], [1, '#9ff0dc', 0])
  + circle(0, 0, 600, tone('url(#halo)')) + underside
  + circle(0, 12, 338, tone(night, .8)) + circle(0, 0, 336, edged('url(#stone)', 'url(#gold)', 6)) + circle(0, 0, 324, outline(gilt, 1.6, .5))
  + at(0, 0, signs('#ffe7a6'), 'scale(1.165)') + bothWays;

/** Pieces of rock that the disc has shed. */
const shards = (): string => {
  const roll = dice(57);
  return Array.from({ length: 16 }, (_, index) => {
    const [x, y, size] = [index % 2 ? 20 + roll() * 150 : 550 + roll() * 150, 1180 + roll() * 190, 8 + roll() * 22];
    return path(`M${x - size},${y} L${x - size * .3},${y - size * .7} L${x + size},${y - size * .2} L${x + size * .2},${y + size}Z`, edged('#2d4f62', '#4f7c8d', 1.5));
  }).join('');
};

/** Light that the stone sends up into the sky. */
const rays = between('ray', 60, 760, [0, '#9ff0dc', 0], [1, '#9ff0dc', .3])
  + [[-330, -210], [-120, -60], [40, 130], [230, 300]].map(([left, right]) => path(`M${360 + left * .35},760 L${360 + left * 1.3},60 H${360 + right * 1.3} L${360 + right * .35},760Z`, tone('url(#ray)', .6))).join('');

const land = (): Picture => page(between('deep', 0, 1560, [0, '#080c20'], [.3, '#13204a'], [.6, '#23486c'], [.85, '#4b7f8f'], [1, '#a9bfae'])
  + rect(0, 0, 720, 1560, 0, tone('url(#deep)')) + stars(41, 170, 1000) + rays
  + ridge({ y: 1290, rise: 170, rough: .57, seed: 83, colour: '#33607a', haze: '#7ba6a8', depth: 120 }) + cloud(120, 1210, 2.2, .5) + cloud(620, 1230, 2.1, .5)
  + at(360, 770, disc) + shards() + cloud(70, 1150, 1.5, .4) + cloud(670, 1120, 1.4, .35)
  + ridge({ y: 1400, rise: 110, rough: .5, seed: 29, colour: '#173544', haze: '#3f6a74', depth: 120, pines: 14 }) + cloud(360, 1370, 2.8, .5));

pictureFiles(inThree('ui/explore', land, { middle: 'qm_bg_di', up: 'qm_bg_diUp', down: 'qm_bg_diDown' }));
/** On the tab of the shop. */
pictureFiles({ 'icon/activityIcon/sc_icon_bgscl.png': picture(72, 112, cast('coinflip_gold', 10, 14, 52)) });

// ---- the cells

/** Stones with eight sides. */
const octagon = (inset: number, cut = 26): string => {
  const [left, top, right, bottom] = [5 + inset, 5 + inset, 145 - inset, 115 - inset];
  const corner = cut - inset * .6;
  return `M${left + corner},${top} H${right - corner} L${right},${top + corner} V${bottom - corner} L${right - corner},${bottom} H${left + corner} L${left},${bottom - corner} V${top + corner}Z`;
};

const tile = (ground: string, front: string, rim: string, more: string): Picture => picture(150, 122, at(0, 7, path(octagon(0), edged(front, night, 2)))
  + path(octagon(0), edged(ground, rim, 2.5)) + more);

/** Nobody knows yet what lies under it. */
const covered = tile('url(#covered)', '#0d222b', '#5f9296', down('covered', [0, '#396d74'], [.5, '#285660'], [1, '#1b3f4a'])
  + path(octagon(9), outline('#a9dcd0', 1.5, .3)) + path('M32,9 H118 L139,30 V40 Q75,26 11,40 V30Z', tone('#d8fff0', .1)));

const open = tile('url(#opened)', '#8a6a3c', 'url(#gold)', down('opened', [0, '#fff6df'], [1, '#dfc590']) + path(octagon(7), outline('#a87b3a', 1.5, .4)) + ellipse(75, 62, 110, 78, tone('#fff', .4)));

/** What the stones lie on. */
const edge = 'M56,3 H144 L197,52 V140 L144,188 H56 L3,140 V52Z';
const board = picture(200, 200, at(0, 9, path(edge, edged('#0a1a22', '#8b5a1c', 3))) + path(edge, edged('#17333e', 'url(#gold)', 4))
  + path('M59,12 H141 L188,56 V136 L141,179 H59 L12,136 V56Z', outline(gilt, 1.5, .4)), [60, 60, 80, 70]);

/** Each stone bears one of the eight signs. */
const carved = (sign: number): Picture => picture(64, 52, [0, 1, 2].map(row => {
  const way = sign >> row & 1 ? `M8,${9 + row * 17} H56` : `M8,${9 + row * 17} H25 M39,${9 + row * 17} H56`;
  return at(0, 2, line(way, '#0b2a30', 9, 'opacity=".75"')) + line(way, '#fff0bd', 7);
}).join(''));

const lying = (more: string): Picture => picture(96, 96, ellipse(48, 86, 72, 14, tone(night, .3)) + more);

/** Three strokes, as the disc bears them too. */
const trigram = (size: number): string => at(48, 48, circle(0, 0, 36, edged('url(#jade)', 'url(#gold)', 3.5))
  + line('M-19,-13 H19 M-19,0 H-5 M5,0 H19 M-19,13 H19', '#fff6d8', 6.5), `scale(${size})`);

/** The way up: light between two rocks. */
const gate = round('way', [0, '#ffffff'], [.4, '#bff5ff'], [1, '#3aa0d0', 0]) + ellipse(62, 54, 122, 108, tone('url(#way)', .85))
  + path('M24,98 V50 Q24,12 62,12 Q100,12 100,50 V98', `fill="none" stroke="#1c3c47" stroke-width="15"`)
  + path('M24,98 V50 Q24,12 62,12 Q100,12 100,50 V98', `fill="none" stroke="url(#gold)" stroke-width="9"`)
  + path('M34,98 V52 Q34,24 62,24 Q90,24 90,52 V98Z', tone('url(#way)'));

const mark = (colour: string, symbol: Cast) => medallion(colour, cast(symbol, 17, 15, 50));
const emblem = (symbol: Cast): Picture => picture(150, 150, circle(75, 75, 74, tone('url(#light)', .55)) + cast(symbol, 24, 22, 102));

sheet('explore', {
  qm_icon_gezi2: covered,
  qm_icon_gezi1: open,
  /** Around what can be opened. */
  qm_frame: picture(160, 130, at(5, 4, round('near', [0, '#2f8f7c', .95], [.55, '#4dbb9c', .95], [1, '#b9ffe2', .95]) + path(octagon(0), tone('url(#near)'))
    + path(octagon(-1), outline('#ffdf8a', 9, .4)) + path(octagon(0), outline('#fff3c0', 3.5)))),
  qm_board: board,
  qm_light: picture(96, 96, round('inner', [0, '#a6f5df', .75], [.5, '#6fd6c4', .3], [1, '#6fd6c4', 0]) + circle(48, 48, 48, tone('url(#inner)'))),
  ...family('qm_sign', Object.fromEntries([0, 1, 2, 3, 4, 5, 6, 7].map(sign => [`${sign}`, sign])), carved),
  /** An eye has seen it. */
  qm_seen: picture(40, 40, circle(20, 20, 18, edged('#2c4a70', 'url(#gold)', 2)) + cast('third-eye_gold', 7, 6, 26)),
  qm_icon_zhandou: lying(cast('crossed-swords_cinnabar', 12, 8, 74)),
  zc_icon_bgp: lying(trigram(1)),
  zc_icon_ty: lying(circle(48, 46, 38, tone('url(#glow)', .7)) + cast('third-eye_gold', 12, 10, 72)),
  qm_icon_bxsj: lying(cast('locked-chest_gold', 8, 6, 80)),
  qm_icon_xyc1: picture(124, 108, gate + cast('upgrade_gold', 40, 34, 44)),
  qm_icon_xyczd2: picture(124, 108, gate + cast('crossed-swords_cinnabar', 32, 32, 60)),
  qm_easy: emblem('lotus-flower_jade'),
  qm_hard: emblem('flame_cinnabar'),
  qm_shop: mark('#8a4a12', 'coinflip_gold'),
  qm_rank: mark('#2f5a63', 'podium_gold'),
  qm_prizes: mark('#2f5a63', 'trophy-cup_gold'),
  qm_reset: mark('#2f5a63', 'backward-time_gold'),
  qm_attributes: mark('#2f7a69', 'beams-aura_gold'),
  qm_look: mark('#2c4a70', 'third-eye_gold'),
});

// ---- the hub of explorations

pictureFiles({
  ...inThree('ui/hero', () => vista('autumn', 19), { middle: 'll_bg_1', up: 'll_bg_1Up', down: 'll_bg_1Down' }),
  'icon/relicsAdv/ancientGods.png': () => strip('ll_floors'),
  'icon/relicsAdv/fairyland.png': () => strip('ll_fairyland'),
  'icon/relicsAdv/mountain.png': () => strip('ll_mountain'),
  'icon/relicsAdv/dice.png': () => strip('ll_dice'),
});

/** At the end of a maze, or of the trigrams: what was locked lies open. */
sheet('common3', {
  road_end: picture(420, 236, at(210, 118, circle(0, 0, 118, tone('url(#glow)', .9)) + `<g opacity=".55">${at(0, 0, signs('#b98d4c'), 'scale(.4)')}</g>`)
    + cast('open-treasure-chest_gold', 132, 40, 156) + glint(96, 60, 17, '#fffbe2') + glint(326, 84, 13, '#fffbe2') + glint(300, 30, 9, '#ffd45e') + glint(120, 170, 9, '#ffd45e')),
});

// ---- light

const wave = (time: number) => Math.sin(time * Math.PI);

/** A cell turns over, another one dissolves, and an eye opens over all of them. */
export const trigramLights: Record<string, Effect> = {
  turnedOver: { size: [190, 160], frames: 12, rate: 22, draw(time, [light, hue]) {
    const grown = .55 + .45 * time;
    return at(0, 0, rect(-72, -57, 144, 114, 18, outline(hue, 16 * (1 - time), .7)) + rect(-72, -57, 144, 114, 18, outline(light, 5 * (1 - time) + .1)), `scale(${grown * 1.15})`)
      + circle(0, 0, 74 * wave(time), tone('url(#spot)', .9 * (1 - time)));
  } },
  dissolved: { size: [190, 160], frames: 12, rate: 22, draw(time, [light, hue]) {
    const roll = dice(19);
    return circle(0, 0, 60 * wave(time), tone('url(#spot)', .8 * (1 - time))) + Array.from({ length: 18 }, (_, index) => {
      const [angle, way] = [index / 18 * 2 * Math.PI + roll(), 18 + (26 + roll() * 48) * time];
      return glint(Math.cos(angle) * way, Math.sin(angle) * way * .8 - 14 * time, (7 + roll() * 7) * (1 - time) + .1, index % 2 ? light : hue);
    }).join('');
  } },
  openedEye: { size: [260, 200], frames: 20, rate: 16, draw(time, [light, hue, deep]) {
    const lid = 62 * Math.min(1, wave(time) * 1.7);
    const shape = `M-108,0 Q0,${-lid * 1.9} 108,0 Q0,${lid * 1.9} -108,0Z`;
    return circle(0, 0, 96 * wave(time), tone('url(#spot)', .65)) + path(shape, `fill="${deep}" fill-opacity="${(.45 * wave(time)).toFixed(2)}" stroke="${light}" stroke-width="4"`)
      + circle(0, 0, lid * .62, edged(hue, light, 3)) + circle(0, 0, lid * .26, tone('#13242d')) + glint(lid * .2, -lid * .22, lid * .2 + .1, '#ffffff');
  } },
};
