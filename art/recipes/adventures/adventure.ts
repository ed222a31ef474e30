/** The adventure: a sanctum of forgotten gods, its slabs under seals, and what lies behind them. */
import { at, brush, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, type Mood, page } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, ridge } from '../scenery.ts';
import { circleOfSigns, signs } from '../signs.ts';

const { night } = colours;

// ---- the land

const mood: Mood = { light: '#f3e9ff', stars: true, sky: ['#0d1230', '#232654', '#4c4680', '#8f78a6', '#dcb6b4'],
  ridges: ['#7d719c #c9a9b4', '#584f82 #9d86a6', '#3c3a68 #6f648f', '#272a50 #474674', '#141a34 #10152b'] };

/** A pillar of the old gate: some have lost their heads. */
const pillar = (x: number, y: number, size: number, isBroken: boolean): string => at(x, y, ellipse(0, 4, 92, 20, tone(night, .4))
  + rect(-30, -22, 60, 24, 3, edged('#4f5480', '#1a1d3c', 3)) + path(isBroken ? 'M-20,-22 V-190 L-6,-214 6,-196 20,-206 V-22Z' : 'M-20,-22 V-290 H20 V-22Z', edged('#666a98', '#1a1d3c', 3))
  + path(isBroken ? 'M-16,-24 V-186 L-8,-200 V-24Z' : 'M-16,-24 V-286 H-6 V-24Z', tone('#a9a6cc', .7)) + line('M2,-60 V-170 M10,-40 V-120', '#3b3e68', 3)
  + (isBroken ? '' : rect(-32, -316, 64, 28, 3, edged('#5a5e8c', '#1a1d3c', 3)) + glint(0, -334, 12, '#ffe9b8', .9)), `scale(${size})`);

function sanctum(): Picture {
  const [far, high, middle, low, shore] = land(mood, 43);
  return page(heaven(mood, 360, 330) + ridge({ ...far, y: 560, rise: 300, rough: .57, depth: 150 }) + cloud(130, 430, 1.7, .45)
    + ridge({ ...high, y: 600, rise: 210, depth: 150, pines: 5, towers: [[120, .8], [610, .7]] }) + cloud(590, 520, 1.8, .5)
    + ridge({ ...middle, y: 640, rise: 90, rough: .5, depth: 140, pines: 9 })
    + down('ground', [0, '#57548a'], [.3, '#383a68'], [1, '#12172f']) + path('M0,600 Q360,560 720,600 V1560 H0Z', tone('url(#ground)'))
    + pillar(64, 640, .85, false) + pillar(656, 640, .85, true) + cloud(360, 610, 2.6, .28)
    + at(360, 930, circleOfSigns, 'scale(1.2 1.1)') + at(360, 930, `<g opacity=".35">${signs('#c9b6ff')}</g>`, 'scale(1.2 1.1)')
    + ridge({ ...low, y: 1440, rise: 60, rough: .5, depth: 100, pines: 8 }) + cloud(90, 1360, 2.2, .2) + ridge({ ...shore, y: 1520, rise: 60, rough: .5 }));
}

pictureFiles(inThree('ui/adventure', sanctum, { middle: 'gszd_dycBg', up: 'gszd_dycBgUp', down: 'gszd_dycDown' }));
tabPictures({ gszd_tab_gszd: 'temple-gate' });

// ---- slabs

/** Seen from a little above: its front edge lies in the shade. */
const slab = (top: string, front: string, rim: string, more = ''): Picture => picture(132, 124,
  ellipse(66, 112, 128, 20, tone('#070a1a', .45)) + rect(4, 26, 124, 90, 13, edged(front, '#11152e', 3)) + rect(4, 14, 124, 90, 13, edged(top, '#11152e', 3))
  + rect(9, 19, 114, 80, 9, outline(rim, 2, .5)) + more);

const floor = slab('#4d5182', '#282c52', '#a9a8d8', line('M26,40 l14,10 -6,12 M92,78 l10,-8 12,6', '#2f3360', 2.5, 'opacity=".7"'));
const guarded = slab('#6b4a68', '#38233c', '#f0b7a0', circle(66, 59, 30, outline('#ffcfa8', 2, .5)) + circle(66, 59, 22, outline('#ffcfa8', 1.4, .35)));

/** Nobody has been there yet: a seal keeps it shut. */
const cover = (hue: string, deep: string, light: string) => (sign: string): Picture => picture(130, 110,
  down(`seal${hue.slice(1)}`, [0, hue], [1, deep]) + rect(3, 12, 124, 92, 13, edged(`url(#seal${hue.slice(1)})`, '#0e1c30', 3)) + rect(8, 17, 114, 82, 9, outline(light, 2, .6))
  + circle(65, 58, 33, outline(light, 2, .55)) + at(65, 58, `<g opacity=".5">${signs(light)}</g>`, 'scale(.13)') + brush(sign, 65, 71, 38, `text-anchor="middle" ${tone(light, .95)}`));

const sealed = picture(130, 110, down('guard', [0, '#8c3f46'], [1, '#3d1626']) + rect(3, 12, 124, 92, 13, edged('url(#guard)', '#220b18', 3)) + rect(8, 17, 114, 82, 9, outline('#ffcf9a', 2, .7))
  + line('M12,24 L118,92 M118,24 L12,92', '#c98a52', 6) + line('M12,24 L118,92 M118,24 L12,92', '#ffdf9f', 2) + circle(65, 58, 27, edged('#4a1a28', 'url(#gold)', 3.5)) + cast('padlock_gold', 46, 37, 38));

/** Shines around the slab of the great guard, until the stairs open there. */
const altar = picture(180, 168, round('crownLight', [.45, '#ffd98a', .95], [1, '#ff9d5a', 0]) + ellipse(90, 84, 180, 168, tone('url(#crownLight)')) + rect(18, 22, 144, 120, 20, edged('#3d1626', 'url(#gold)', 4)));

const versus = picture(120, 96, glint(60, 48, 48, '#ffd98a', .8) + brush('战', 60, 72, 66, `text-anchor="middle" ${edged('#fff3d0', '#7a1f14', 7)} paint-order="stroke"`));

const button = ([colour, symbol]: [string, Cast]): Picture => medallion(colour, cast(symbol, 17, 15, 50));

// ---- what lies behind them

/** Floats above its slab in a light of its own. */
const find = (symbol: Cast): Picture => picture(96, 96, round('halo', [0, '#fff6d8', .75], [.5, '#cbb8ff', .35], [1, '#cbb8ff', 0]) + circle(48, 48, 47, tone('url(#halo)')) + cast(symbol, 15, 13, 66));

// ---- games of chance

/** A stake: idle, or chosen. */
const stake = ([symbol, isChosen]: [Cast, boolean]): Picture => picture(130, 150, rect(3, 5, 124, 143, 14, tone(night, .35))
  + rect(3, 3, 124, 143, 14, edged(isChosen ? 'url(#jade)' : '#f3e2bd', isChosen ? 'url(#gold)' : '#b98d4c', isChosen ? 5 : 2.5)) + cast(symbol, 23, 12, 84));

/** A hand: on the table it lies on a disc, which is lit for who shows it. */
const hand = ([symbol, colour, isLit]: [Cast, string, boolean]): Picture => picture(140, 140, (isLit ? circle(70, 70, 69, tone('url(#glow)', .9)) : '') + circle(70, 73, 60, tone(night, .35))
  + circle(70, 70, 60, edged(colour, 'url(#gold)', isLit ? 6 : 4)) + cast(symbol, 30, 28, 82));

const [stone, scissors, cloth]: [Cast, string][] = [['rock_silver', '#3d5f8e'], ['scissors_cinnabar', '#8a4a3a'], ['rolled-cloth_jade', '#2f6b5d']];
const coins: Cast[] = ['two-coins_gold', 'coins_gold', 'cut-diamond_jade', 'gems_jade'];

/** Lies over an answer: it was right, or wrong. */
const verdict = (colour: string, way: string): Picture => picture(62, 62, circle(31, 32, 28, tone(night, .35)) + circle(31, 31, 28, edged(colour, '#fff7df', 4)) + line(way, '#fffaf0', 8));

/** The hub of the lottery. */
const wheel = picture(232, 232, circle(116, 116, 114, tone('url(#glow)', .8)) + circle(116, 116, 104, edged('#f3e2bd', 'url(#gold)', 4)) + at(116, 116, `<g opacity=".5">${signs('#b98d4c')}</g>`, 'scale(.36)'));

sheet('adventure', {
  gszd_wheel: wheel,
  gszd_discount: picture(70, 34, rect(1, 1, 68, 32, 8, edged('url(#cinnabar)', 'url(#gold)', 2))),
  sys_icon_xztb: verdict('#2d8948', 'M14,34 L26,46 48,18'), sys_icon_xzx: verdict('#c23b28', 'M18,18 L44,44 M44,18 L18,44'),
  ...family('dh_icon_0', Object.fromEntries(coins.flatMap((coin, index): [string, [Cast, boolean]][] => [[`${index * 2 + 1}`, [coin, false]], [`${index * 2 + 2}`, [coin, true]]])), stake),
  ...family('dh_icon_cq', Object.fromEntries([stone, scissors, cloth].flatMap((one, index): [string, [Cast, string, boolean]][] =>
    [[`0${index + 1}`, [...one, false]], [`${index + 1}`, [...one, true]]])), hand),
  ...family<Cast>('gszd_icon_', {
    5: 'two-coins_gold', 7: 'scroll-unfurled_jade', 8: 'key_gold', 9: 'scroll-quill_azure', 14: 'conversation_jade', 15: 'round-potion_jade', 16: 'death-skull_violet',
    17: 'locked-chest_gold', 18: 'crossroad_gold', 19: 'token_gold', 20: 'medicine-pills_rose', 22: 'rock_silver', 24: 'shop_cinnabar', 25: 'cycle_gold',
  }, find),
  gszd_floor: floor, gszd_floor_boss: guarded, gszd_grid_boss: sealed, gszd_altar: altar, gszd_versus: versus,
  gszd_ring: picture(96, 50, ellipse(48, 25, 92, 44, outline('#cfc6ff', 2, .5))),
  gszd_grid_bg_1: cover('#3d6f8e', '#1d3a5a', '#c4ecff')('封'), gszd_grid_bg_2: cover('#4a7f74', '#1f4a4a', '#d0ffe6')('禁'),
  gszd_challenge: picture(80, 28, rect(1, 1, 78, 26, 13, edged('url(#cinnabar)', 'url(#gold)', 2))),
  ...family<[string, Cast]>('gszd_fun_', {
    target: ['#a3402a', 'trophy-cup_gold'], life: ['#2f6b5d', 'round-potion_jade'], soul: ['#5a3a8e', 'death-skull_violet'], merchant: ['#8a5a1e', 'token_gold'],
    shop: ['#8e2f55', 'open-treasure-chest_gold'], buff: ['#2d5f9e', 'aura_azure'], rank: ['#8a4a12', 'podium_gold'], help: ['#2f5a63', 'scroll-unfurled_gold'],
  }, button),
});
