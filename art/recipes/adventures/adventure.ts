/** The adventure: a sanctum of forgotten gods, its slabs under seals, and what lies behind them. */
import { at, brush, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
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

/** A forgotten god, as large as a mountain: he still watches. */
const colossus = at(360, 606, circle(0, -180, 330, tone('url(#godlight)')) + circle(0, -190, 118, outline('#ffdca0', 5, .6)) + circle(0, -190, 132, outline('#ffdca0', 1.5, .5))
  + path('M-250,60 Q-240,-60 -120,-92 Q-60,-104 -52,-130 Q-78,-180 -62,-232 Q-40,-282 0,-284 Q40,-282 62,-232 Q78,-180 52,-130 Q60,-104 120,-92 Q240,-60 250,60Z', tone('url(#god)'))
  + path('M-66,-236 L-78,-292 -40,-268 0,-318 40,-268 78,-292 66,-236 Q0,-262 -66,-236Z', tone('#3d3563')) + line('M-62,-234 Q0,-260 62,-234', '#ffdca0', 3, 'opacity=".7"')
  + line('M-46,-206 Q-26,-214 -10,-202 M46,-206 Q26,-214 10,-202 M0,-200 V-164 M-16,-146 Q0,-138 16,-146', '#221d44', 5, 'opacity=".8"')
  + [-28, 28].map(x => circle(x, -188, 24, tone('url(#glow)')) + path(`M${x - 15},-188 Q${x},-198 ${x + 15},-188 Q${x},-180 ${x - 15},-188Z`, tone('#fff0bd'))).join('')
  + line('M-120,-88 Q-60,-20 0,10 Q60,-20 120,-88 M-190,-56 Q-150,10 -140,60 M190,-56 Q150,10 140,60', '#221d44', 5, 'opacity=".5"'));

function sanctum(): Picture {
  const [far, high, , low, shore] = land(mood, 43);
  return page(heaven(mood, 360, -400) + ridge({ ...far, y: 440, rise: 260, rough: .57, depth: 150 }) + cloud(120, 330, 1.7, .4) + cloud(610, 280, 1.5, .4)
    + round('godlight', [0, '#ffcf8a', .75], [.4, '#e08a7a', .35], [1, '#8a5a9a', 0]) + between('god', 300, 560, [0, '#7d6a94'], [.5, '#4f4676'], [1, '#383a68']) + colossus
    + ridge({ ...high, y: 470, rise: 70, depth: 110, pines: 6 }) + cloud(360, 470, 2.8, .4)
    + between('ground', 460, 1560, [0, '#6a629a'], [.2, '#403f70'], [1, '#12172f']) + path('M0,480 Q360,440 720,480 V1560 H0Z', tone('url(#ground)'))
    + pillar(46, 530, .8, false) + pillar(674, 530, .8, true) + cloud(120, 500, 1.6, .25) + cloud(620, 505, 1.6, .25)
    + round('heart', [0, '#ffb77a', .5], [.5, '#b06a9a', .22], [1, '#b06a9a', 0]) + ellipse(360, 790, 760, 620, tone('url(#heart)'))
    + at(360, 790, circleOfSigns, 'scale(1.16 1)') + at(360, 790, `<g opacity=".3">${signs('#ffd9a0')}</g>`, 'scale(1.3 1.15)')
    + ridge({ ...low, y: 1440, rise: 60, rough: .5, depth: 100, pines: 8 }) + cloud(90, 1360, 2.2, .2) + ridge({ ...shore, y: 1520, rise: 60, rough: .5 }));
}

pictureFiles(inThree('ui/adventure', sanctum, { middle: 'gszd_dycBg', up: 'gszd_dycBgUp', down: 'gszd_dycDown' }));
tabPictures({ gszd_tab_gszd: 'temple-gate' });

// ---- slabs

/** Stones that have lain here for ages: no edge of them is straight any more. */
const worn = 'M14,15 L58,13 62,16 116,14 Q127,15 127,27 L125,62 128,66 127,90 Q126,101 114,101 L74,103 70,100 18,102 Q5,101 5,88 L7,52 4,48 5,26 Q5,16 14,15Z';

/** Seen from a little above: its front edge lies in the shade. */
const slab = (top: string, front: string, rim: string, more = ''): Picture => picture(132, 124,
  ellipse(66, 112, 128, 20, tone('#070a1a', .45)) + at(0, 14, path(worn, edged(front, '#11152e', 3))) + path(worn, edged(top, '#11152e', 3))
  + at(66, 58, path(worn, outline(rim, 2, .45)), 'scale(.9 .88) translate(-66 -58)') + more);

const floor = slab('#575a90', '#282c52', '#b9b8e8', line('M26,40 l14,10 -6,12 M92,78 l10,-8 12,6', '#2f3360', 2.5, 'opacity=".7"'));
const guarded = slab('#7d4d60', '#38233c', '#ffc9a0', ellipse(66, 62, 108, 70, tone('url(#glow)', .7)) + ellipse(66, 64, 84, 50, outline('#ffdca8', 2.5, .7)));

/** A closed stone lies flat, and nothing shows but its top. */
const closed = (name: string, front: string, rim: string, more: string): Picture =>
  picture(130, 110, at(-1, -2, at(0, 5, path(worn, edged(front, night, 2.5))) + path(worn, edged(`url(#${name})`, rim, 2.5)) + more));

/** Nobody has been there yet: the stone sleeps, and moss grows on it. */
const cover = (name: string, hue: string, deep: string, light: string, moss: string, sign: string): Picture => closed(name, '#0e1630', '#0b1024',
  down(name, [0, hue], [1, deep]) + line('M14,20 L58,18 M66,20 L114,19', light, 2, 'opacity=".35"') + path(moss, tone('#4f8a6c', .75))
  + circle(66, 58, 31, outline(light, 1.6, .35)) + brush(sign, 66, 71, 36, `text-anchor="middle" ${tone(light, .6)}`));
const mossLeft = 'M6,76 q9,0 9,8 q9,-2 10,6 q9,-2 10,5 q8,0 8,7 L18,102 Q5,101 6,88Z';
const mossRight = 'M127,36 q-8,2 -9,-6 q-8,2 -9,-5 q-9,2 -10,-5 q-8,0 -8,-5 L116,14 Q127,15 127,27Z';

/** A strip of paper with a spell, which holds the chains. */
const talisman = at(66, 57, rect(-17, -33, 34, 68, 3, tone('#1a0810', .5)) + path('M-17,-36 H17 V30 L11,34 5,30 -2,35 -9,30 -17,33Z', edged('#ffe08a', '#8b5a1c', 2)) + line('M-12,-30 H12', '#b3301f', 2.5)
  + brush('镇', 0, 8, 30, `text-anchor="middle" ${tone('#b3301f')}`) + line('M-7,16 Q0,12 7,16 Q0,20 -6,24', '#b3301f', 2.5));
const crossed = 'M10,22 L122,94 M122,22 L10,94';
const chains = line(crossed, '#2a1018', 9) + line(crossed, '#c98a52', 6, 'stroke-dasharray="9 7"') + line(crossed, '#ffdf9f', 2, 'stroke-dasharray="5 11"');
const sealed = closed('guard', '#2a0f1c', '#16070f', down('guard', [0, '#8c3f46'], [1, '#4a1a2a']) + chains + talisman);

/** Under it lies the god whom the greatest guard keeps. */
const godSeal = closed('godstone', '#5a2a18', 'url(#gold)', down('godstone', [0, '#d98a4a'], [.5, '#a8442f'], [1, '#5a1c28'])
  + circle(66, 58, 52, tone('url(#glow)')) + circle(66, 58, 38, edged('#3d1420', 'url(#gold)', 3)) + at(66, 58, `<g opacity=".8">${signs('#ffd98a')}</g>`, 'scale(.13)')
  + brush('神', 66, 74, 46, `text-anchor="middle" ${edged('#fff3c8', '#c2551f', 5)} paint-order="stroke"`));

/** Shines around the slab of the great guard, until the stairs open there. */
const altar = picture(240, 210, round('crownLight', [.3, '#ffe2a0', .95], [.6, '#ff9d5a', .5], [1, '#ff7a5a', 0]) + ellipse(120, 105, 240, 210, tone('url(#crownLight)'))
  + Array.from({ length: 12 }, (_, index) => at(120, 105, path('M-5,-70 L0,-112 5,-70Z', tone('#ffe9b0', .55)), `rotate(${index * 30}) scale(1 .92)`)).join(''));

const versus = picture(120, 96, glint(60, 48, 48, '#ffd98a', .8) + brush('战', 60, 72, 66, `text-anchor="middle" ${edged('#fff3d0', '#7a1f14', 7)} paint-order="stroke"`));

/** What the player carries lies on one shelf. */
const carried = (symbol: Cast): Picture => picture(84, 84, circle(42, 42, 40, tone('url(#glow)', .45)) + cast(symbol, 11, 9, 62));
const button = (symbol: Cast): Picture => medallion('#2f5a63', cast(symbol, 17, 15, 50));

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
    5: 'two-coins_gold', 7: 'scroll-unfurled_jade', 8: 'key_gold', 9: 'scroll-quill_azure', 14: 'talk_jade', 15: 'round-potion_jade', 16: 'death-skull_violet',
    17: 'locked-chest_gold', 18: 'crossroad_gold', 19: 'token_gold', 20: 'medicine-pills_rose', 22: 'rock_silver', 24: 'shop_cinnabar', 25: 'cycle_gold',
  }, find),
  gszd_floor: floor, gszd_floor_boss: guarded, gszd_grid_boss: sealed, gszd_grid_god: godSeal, gszd_altar: altar, gszd_versus: versus,
  gszd_ring: picture(96, 50, ellipse(48, 25, 96, 50, tone('url(#glow)')) + ellipse(48, 25, 88, 42, outline('#ffe9b8', 2.5, .7))),
  gszd_grid_bg_1: cover('blueSeal', '#4a5c8c', '#283460', '#c4dcff', mossLeft, '封'), gszd_grid_bg_2: cover('greenSeal', '#47707c', '#233f56', '#c8f5e6', mossRight, '禁'),
  gszd_challenge: picture(80, 28, rect(1, 1, 78, 26, 13, edged('url(#cinnabar)', 'url(#gold)', 2))),
  ...family<Cast>('gszd_fun_', {
    target: 'trophy-cup_gold', life: 'round-potion_jade', soul: 'death-skull_violet', merchant: 'token_gold', shop: 'open-treasure-chest_gold', buff: 'aura_azure',
  }, carried),
  ...family<Cast>('gszd_fun_', { rank: 'podium_gold', help: 'scroll-unfurled_gold' }, button),
});
