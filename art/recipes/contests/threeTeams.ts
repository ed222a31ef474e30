/** 群英会: a terrace above the clouds on an autumn evening, where three flags call three teams each. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, type Mood, moods, page } from '../backgrounds.ts';
import type { Effect } from '../effects.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { cloud, pavilion, pine, ridge } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { gilt, night } = colours;

// ---- the terrace

/** A tall flag with a word: each calls a team. */
const flag = (x: number, y: number, size: number, word: string, silk: string): string => at(x, y,
  line('M0,0 V-330', '#2a1a1c', 10) + line('M-2,0 V-330', '#a98a68', 2.4, 'opacity=".7"') + circle(0, -338, 10, edged('url(#gold)', '#3c230c', 2))
  + line('M-62,-318 H62', '#5f3a22', 8) + path('M-56,-316 H56 V-92 Q28,-104 0,-78 Q-28,-104 -56,-92Z', edged(silk, 'url(#gold)', 3.4))
  + path('M-47,-307 H47 V-108 Q24,-116 0,-92 Q-24,-116 -47,-108Z', outline(gilt, 1.6, .55)) + circle(0, -254, 42, edged('#2a1216', 'url(#gold)', 2.5))
  + brush(word, 0, -231, 64, `text-anchor="middle" ${tone('#ffe9bd')}`), `scale(${size})`);

function terrace(): Picture {
  const mood: Mood = moods.autumn;
  const [far, high, middle, low, shore] = land(mood, 64);
  return page(heaven(mood, 360, 330) + ridge({ ...far, y: 700, rise: 280, rough: .57, depth: 150 }) + cloud(120, 520, 1.7, .8) + cloud(620, 560, 1.8, .8)
    + ridge({ ...high, y: 770, rise: 220, depth: 170, pines: 6 }) + pavilion(96, 690, .74) + pavilion(630, 700, .8) + cloud(350, 690, 2.6, .85)
    + ridge({ ...middle, y: 840, rise: 110, rough: .5, depth: 150, pines: 14 }) + cloud(120, 800, 2.1, .8) + cloud(600, 806, 2.2, .8)
    + between('floor', 800, 1560, [0, low.haze], [.14, middle.colour], [.5, low.colour], [1, shore.colour]) + path('M0,832 Q360,786 720,832 V1560 H0Z', tone('url(#floor)'))
    + path('M0,832 Q360,786 720,832', outline('url(#gold)', 4)) + round('lit', [0, '#ffe3a0', .42], [1, '#ffe3a0', 0]) + ellipse(360, 970, 860, 330, tone('url(#lit)'))
    + at(360, 990, circleOfSigns, 'scale(1.1 .36)') + pine(18, 838, 1.4, shore.colour) + pine(704, 836, 1.5, shore.colour)
    + flag(130, 800, 1.02, '天', 'url(#cinnabar)') + flag(360, 796, 1.1, '地', '#2f6a62') + flag(590, 800, 1.02, '人', '#6a3f86')
    + cloud(80, 1210, 2.2, .2) + cloud(650, 1230, 2.3, .2) + between('feet', 1040, 1380, [0, '#1d1119', 0], [1, '#1d1119', .88]) + rect(0, 1040, 720, 520, 0, tone('url(#feet)')));
}

pictureFiles(inThree('ui/dzrarena', terrace, { middle: 'slzzBg', up: 'slzzBgup', down: 'slzzBgDown' }));

/** Behind a defeat: rain clouds over the terrace. */
const defeat = picture(720, 300, `<radialGradient id="gloom"><stop offset="0" stop-color="#3b4f5c" stop-opacity=".9"/><stop offset="1" stop-color="#18242c" stop-opacity="0"/></radialGradient>`
  + ellipse(360, 130, 720, 260, tone('url(#gloom)')) + cloud(190, 150, 1.6, .35) + cloud(530, 140, 1.7, .35));

// ---- boxes

/** By their order: wood, silver and gold. */
const stuffs = ['wood', 'silver', 'gold'] as const;
const box = (shape: string, stuff: string): Picture => picture(84, 80, cast(`${shape}_${stuff}` as Cast, 8, 4, 68));

/** Boxes that wait to be opened: they shake in their light. */
export const readyBoxes: Record<string, Effect> = Object.fromEntries(stuffs.map((stuff, index) => [`readyBox${index + 1}`, {
  size: [130, 130], frames: 16, rate: 16, isFine: true, draw(time: number) {
    const shake = time < .5 ? Math.sin(time * 8 * Math.PI) * 7 * (1 - time * 2) : 0;
    const glow = .55 + .35 * Math.sin(time * 2 * Math.PI);
    const stars = [[-34, -48, 0], [40, -40, .35], [36, 10, .7]].map(([x, y, start]) => glint(x, y, 12 * Math.sin((time + start) % 1 * Math.PI), '#fff6cf')).join('');
    return circle(3, -19, 46, tone('url(#spot)', glow)) + circle(3, -19, 42, tone('url(#spot)', glow)) + stars + at(3, 1, cast(`locked-chest_${stuff}`, -34, -54, 68), `rotate(${shake})`);
  },
} satisfies Effect]));

// ---- marks

const board = picture(120, 60, rect(1, 1, 118, 58, 14, `fill="${night}" fill-opacity=".8" stroke="#c99b45" stroke-width="1.8"`)
  + rect(5, 5, 110, 50, 10, outline(gilt, 1, .2)), [24, 24, 72, 12]);

/** A round step of stone under a figure. */
const stand = picture(220, 92, ellipse(110, 54, 218, 72, tone(night, .4)) + down('side', [0, '#8a5a46'], [1, '#2c1820']) + path('M10,36 V52 A100,30 0 0 0 210,52 V36Z', edged('url(#side)', '#1c0f14', 2))
  + ellipse(110, 36, 200, 58, edged('#c79a74', 'url(#gold)', 3.4)) + ellipse(110, 36, 172, 46, edged('#8a5f4c', '#f0cf95', 1.2)) + ellipse(110, 36, 112, 28, outline('#ffe9bd', 1.5, .5)));

/** On the steps of the best three: their places. */
const place = (word: string, silk: string): Picture => picture(130, 36, path('M2,2 H128 L118,18 128,34 H2 L12,18Z', edged(silk, 'url(#gold)', 2.4))
  + brush(word, 65, 27, 25, `text-anchor="middle" ${tone('#fff3d3')}`));

const arrow = (colour: string, isDown = false): Picture => picture(26, 26, at(13, 13, path('M0,-10 L10,1 H4 V10 H-4 V1 H-10Z', edged(colour, '#fff6dc', 1.6)), isDown ? 'rotate(180)' : ''));

/** How a match went for the player: a seal pressed across the row. */
const stamp = (word: string, colour: string): Picture => picture(150, 84, at(75, 42, rect(-66, -28, 132, 56, 10, outline(colour, 4, .9)) + rect(-59, -21, 118, 42, 6, outline(colour, 1.5, .6))
  + brush(word, 0, 15, 42, `text-anchor="middle" ${tone(colour, .95)}`), 'rotate(-8)'));

const word = (text: string, ink: string, edge: string): Picture => picture(320, 130, brush(text, 160, 98, 100, `text-anchor="middle" fill="${ink}" stroke="${edge}" stroke-width="12" stroke-linejoin="round" paint-order="stroke"`));
const ornament = (colour: string): Picture => picture(420, 16, line('M0,8 H170 M250,8 H420', colour, 2.4, 'opacity=".8"') + path('M210,1 L222,8 210,15 198,8Z', tone(colour)) + circle(184, 8, 3, tone(colour)) + circle(236, 8, 3, tone(colour)));

const sign = (name: string) => symbol(name, 20, 19, 44, '#fff3d3');
const swap = symbol('card-exchange', 4, 4, 36, '#7a3c22');

sheet('dzrarena', {
  dzr_board: board, dzr_stand: stand,
  dzr_defend: medallion('#2f5a63', sign('shield')), dzr_record: medallion('#2f5a63', sign('scroll-unfurled')), dzr_reward: medallion('#8e2f55', sign('open-treasure-chest')),
  dzr_shop: medallion('#b5432f', sign('shop')), dzr_ranking: medallion('#9a6226', sign('trophy')), dzr_rules: medallion('#2f5a63', sign('help')),
  dzr_stats: medallion('#2f5a63', sign('histogram')), dzr_play: medallion('#b5432f', sign('play-button')),
  dzr_worship: picture(44, 44, circle(22, 22, 20, edged('url(#cinnabar)', gilt, 2)) + symbol('thumb-up', 9, 8, 26, '#fff3c4')),
  dzr_swap: picture(44, 44, swap), dzr_swap_round: picture(64, 64, circle(32, 33, 27, tone(night, .35)) + circle(32, 32, 26, edged('#2f5a63', 'url(#gold)', 3)) + symbol('card-exchange', 15, 15, 34, '#fff3d3')),
  dzr_bout: picture(40, 40, circle(20, 20, 16, edged('#22343d', '#c99b45', 2)) + circle(20, 20, 5, tone('#c99b45', .6))),
  dzr_versus: picture(60, 60, circle(30, 31, 27, tone(night, .35)) + circle(30, 30, 26, edged('url(#cinnabar)', 'url(#gold)', 3)) + cast('crossed-swords_gold', 13, 12, 34)),
  kf_icon_01bg: place('魁首', 'url(#cinnabar)'), kf_icon_02bg: place('次席', '#3d5f8a'), kf_icon_03bg: place('三席', '#6a4f86'),
  sys_icon_1shang: arrow('#2d8948'), sys_icon_2shang: arrow('#b0361f', true),
  sys_art_1cg: stamp('攻胜', '#b0361f'), sys_art_2sb2: stamp('攻败', '#5f6f74'), sys_art_1cg2: stamp('守胜', '#b0361f'), sys_art_2sb: stamp('守败', '#5f6f74'),
  ...Object.fromEntries(stuffs.flatMap((stuff, index) => [
    [`sys_icon_qdbx${index * 2 + 1}`, box('locked-chest', stuff)], [`sys_icon_qdbx${index * 2 + 2}`, box('open-treasure-chest', stuff)]])),
  zz_pic_sl1: word('胜利', '#ffe9a8', '#5a1208'), zz_pic_sl3: ornament('#ffe9a8'), zz_pic_sl4: word('失败', '#d6e0e4', '#22323b'), zz_pic_sl5: ornament('#9fb0b8'),
  sys_bg_jsdi2: defeat,
});
