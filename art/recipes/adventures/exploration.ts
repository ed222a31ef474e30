/** The eight trigrams: a stone disc that floats between the stars, the cells on it, and what lies under them. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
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

/** Carved all around, and lit from within. */
const disc = round('stone', [0, '#3d6672'], [.62, '#27454f'], [.9, '#182f39'], [1, '#0f2029']) + round('halo', [0, '#9ff0dc', .0], [.72, '#9ff0dc', .28], [1, '#9ff0dc', 0])
  + circle(0, 0, 560, tone('url(#halo)')) + circle(0, 12, 424, tone(night, .6)) + circle(0, 0, 420, edged('url(#stone)', 'url(#gold)', 6))
  + circle(0, 0, 408, outline(gilt, 1.6, .5)) + `<g opacity=".85">${at(0, 0, signs('#f7d98c'), 'scale(1.46)')}</g>`
  + circle(0, 0, 306, outline('url(#gold)', 3, .7)) + circle(0, 0, 298, outline(gilt, 1.2, .4))
  + Array.from({ length: 24 }, (_, index) => at(0, 0, line('M0,-318 V-308', gilt, 2, 'opacity=".6"'), `rotate(${index * 15})`)).join('');

/** Pieces of rock that the disc has shed. */
const shards = (): string => {
  const roll = dice(57);
  return Array.from({ length: 16 }, (_, index) => {
    const [x, y, size] = [index % 2 ? 20 + roll() * 150 : 550 + roll() * 150, 1180 + roll() * 190, 8 + roll() * 22];
    return path(`M${x - size},${y} L${x - size * .3},${y - size * .7} L${x + size},${y - size * .2} L${x + size * .2},${y + size}Z`, edged('#35586a', '#9cc7c8', 1.5));
  }).join('');
};

const land = (): Picture => page(between('deep', 0, 1560, [0, '#0a0f26'], [.3, '#18244d'], [.6, '#2c4a70'], [.85, '#5f8a96'], [1, '#c7c9ae'])
  + rect(0, 0, 720, 1560, 0, tone('url(#deep)')) + stars(41, 170, 1000)
  + ridge({ y: 1290, rise: 170, rough: .57, seed: 83, colour: '#3f6a80', haze: '#8fb3ad', depth: 120 }) + cloud(120, 1210, 2.2, .6) + cloud(620, 1230, 2.1, .6)
  + at(360, 770, disc) + shards() + cloud(90, 1190, 1.7, .5) + cloud(650, 400, 1.5, .35) + cloud(60, 380, 1.5, .3)
  + ridge({ y: 1400, rise: 110, rough: .5, seed: 29, colour: '#173544', haze: '#3f6a74', depth: 120, pines: 14 }) + cloud(360, 1370, 2.8, .5));

pictureFiles(inThree('ui/explore', land, { middle: 'qm_bg_di', up: 'qm_bg_diUp', down: 'qm_bg_diDown' }));
/** On the tab of the shop. */
pictureFiles({ 'icon/activityIcon/sc_icon_bgscl.png': picture(72, 112, cast('coinflip_gold', 10, 14, 52)) });

// ---- the cells

const tile = (ground: string, rim: string, more: string): Picture => picture(150, 122, rect(5, 9, 140, 110, 16, tone(night, .45))
  + rect(5, 5, 140, 110, 16, edged(ground, rim, 3)) + rect(10, 10, 130, 100, 12, outline('#fff2c9', 1.4, .3)) + more);

/** Nobody knows yet what lies under it. */
const covered = tile('url(#covered)', '#d9ad62', down('covered', [0, '#6aa8a2'], [.5, '#3f7c80'], [1, '#28585f'])
  + path('M13,44 V24 Q13,13 26,13 H124 Q137,13 137,24 V34 Q75,30 13,44Z', tone('#fff', .16))
  + at(75, 61, circle(0, 0, 35, tone('#123640', .4)) + circle(0, 0, 35, outline('#f0cf8a', 2, .75))
    + [0, 1, 2].map(row => line(row === 1 ? 'M-18,0 H-5 M5,0 H18' : `M-18,${row * 13 - 13} H18`, '#f0dca6', 5.5, 'opacity=".8"')).join('')));

const open = tile('url(#opened)', 'url(#gold)', down('opened', [0, '#fff6df'], [1, '#e2cda0']) + rect(10, 10, 130, 100, 12, tone('url(#hollow)', .35)));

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

sheet('explore', {
  qm_icon_gezi2: covered,
  qm_icon_gezi1: open,
  /** Around what can be opened. */
  qm_frame: picture(160, 130, rect(9, 9, 142, 110, 16, tone('#ffe9a8', .3)) + rect(5, 5, 150, 118, 20, outline('#fff1a8', 9, .5)) + rect(6, 6, 148, 116, 19, outline('#ffd45e', 4)), [30, 30, 100, 70]),
  /** An eye has seen it. */
  qm_seen: picture(40, 40, circle(20, 20, 18, edged('#2c4a70', 'url(#gold)', 2)) + cast('third-eye_gold', 7, 6, 26)),
  qm_icon_zhandou: lying(cast('crossed-swords_cinnabar', 12, 8, 74)),
  zc_icon_bgp: lying(trigram(1)),
  zc_icon_ty: lying(circle(48, 46, 38, tone('url(#glow)', .7)) + cast('third-eye_gold', 12, 10, 72)),
  qm_icon_bxsj: lying(cast('locked-chest_gold', 8, 6, 80)),
  qm_icon_xyc1: picture(124, 108, gate + cast('upgrade_gold', 40, 34, 44)),
  qm_icon_xyczd2: picture(124, 108, gate + cast('crossed-swords_cinnabar', 32, 32, 60)),
  qm_easy: picture(200, 200, at(100, 100, circle(0, 0, 92, edged('url(#jade)', 'url(#gold)', 7)) + circle(0, 0, 80, outline(gilt, 1.6, .6)) + at(0, 0, signs('#eafff2'), 'scale(.29)'))
    + cast('lotus-flower_jade', 62, 60, 76)),
  qm_hard: picture(200, 200, at(100, 100, circle(0, 0, 92, edged('url(#cinnabar)', 'url(#gold)', 7)) + circle(0, 0, 80, outline(gilt, 1.6, .6)) + at(0, 0, signs('#ffe6d6'), 'scale(.29)'))
    + cast('flame_cinnabar', 62, 58, 76)),
  qm_shop: mark('#8a4a12', 'coinflip_gold'),
  qm_rank: mark('#2d5f9e', 'podium_gold'),
  qm_prizes: mark('#a3402a', 'trophy-cup_gold'),
  qm_reset: mark('#7a4fa0', 'backward-time_gold'),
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
