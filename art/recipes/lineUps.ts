/** Where line-ups are set: the court of a mountain monastery, seen from above, and the places on which heroes stand. */
import { embattleType } from '../../src/core/lists/EmbattleConst.ts';
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../draw.ts';
import { between, colours, down, round } from '../palette.ts';
import { pictureFiles, sheet } from '../register.ts';
import { cut, heaven, land, type Mood, type MoodName, moods, page, type Part } from './backgrounds.ts';
import { cast } from './icons.ts';
import { stoneLamp } from './loginLandscape.ts';
import { tabPictures } from './mainBars.ts';
import { cloud, pine, ridge } from './scenery.ts';
import { circleOfSigns } from './signs.ts';

const { gilt, night } = colours;

/** The kinds of line-ups that are set on a screen of their own. */
export const courts: readonly number[] = Object.values(embattleType).filter(kind => ![2, 3, 4, 5, 8, 11, 12].includes(kind));

const hours: MoodName[] = ['dusk', 'autumn', 'night', 'spring', 'dawn', 'snow', 'ember'];

/** Where the court begins behind, and the point in which its joints would meet. */
const [edge, vanishing] = [262, -260];

/** Flagstones, which grow towards the viewer. */
function flagstones(): string {
  const joints = Array.from({ length: 13 }, (_, i) => {
    const foot = 360 + (i - 6) * 190;
    const share = (edge - vanishing) / (1560 - vanishing);
    return `M${360 + (foot - 360) * share},${edge} L${foot},1560`;
  }).join('');
  const rows = Array.from({ length: 14 }, (_, i) => `M0,${edge + 26 * 1.22 ** i * i ** .6} H720`).join('');
  return line(joints, '#0b1c24', 3, 'opacity=".13"') + line(rows, '#0b1c24', 3, 'opacity=".13"');
}

/** A ring of signs in the ground: one for each side. */
const ring = (y: number, glow: string): string => round(`lit${y}`, [0, glow, .5], [.6, glow, .16], [1, glow, 0])
  + ellipse(360, y, 900, 420, tone(`url(#lit${y})`)) + at(360, y, circleOfSigns, 'scale(.98 .42)');

function view(name: MoodName, seed: number): Picture {
  const mood: Mood = moods[name];
  const [far, high, middle, low, shore] = land(mood, seed);
  return page(heaven(mood, 520 - seed * 97 % 320, 96)
    + ridge({ ...far, y: 250, rise: 150, rough: .57, depth: 90 }) + cloud(150, 190, 1.3, .7)
    + ridge({ ...high, y: 290, rise: 120, depth: 90, pines: 7, towers: [[100 + seed * 53 % 480, .45]] }) + cloud(580, 236, 1.5, .75)
    + between('court', edge, 1560, [0, middle.haze], [.12, middle.colour], [.55, low.colour], [1, shore.colour])
    + path(`M0,${edge + 10} Q360,${edge - 12} 720,${edge + 10} V1560 H0Z`, tone('url(#court)')) + flagstones()
    + ring(410, '#ff9a6a') + ring(742, '#8ff0d2')
    // The seam between the two sides.
    + cloud(120, 556, 2.2, .3) + cloud(600, 560, 2.4, .3)
    + pine(26, 330, 1.5, shore.colour) + pine(700, 322, 1.3, shore.colour)
    + at(40, 470, stoneLamp, 'scale(.72)') + at(680, 470, stoneLamp, 'scale(.72)')
    + cloud(20, 900, 2.2, .2) + cloud(700, 940, 2, .2)
    + between('feet', 820, 1200, [0, '#0c1f28', 0], [1, '#0c1f28', .6]) + rect(0, 820, 720, 740, 0, tone('url(#feet)')));
}

const parts: Record<string, Part> = { bg: 'middle', topBg: 'up', bottomBg: 'down' };

/** The background of a kind of line-up. */
export const court = (part: string, kind: string): Picture => cut(view(hours[(Number(kind) - 1) % hours.length], Number(kind)), parts[part]);

pictureFiles({ 'icon/hero1/wj_bz_bg1.jpg': () => court('bg', '1') });

/** A round stone in the ground. */
const place = picture(196, 66, ellipse(98, 37, 190, 56, tone(night, .4))
  + ellipse(98, 33, 186, 54, edged('#274a55', 'url(#gold)', 2.5)) + ellipse(98, 31, 172, 46, edged('#3d6a74', '#16323c', 1.5))
  + ellipse(98, 31, 150, 38, outline(gilt, 1.4, .55)) + ellipse(98, 31, 96, 23, tone('#8fd0c4', .16)));

/** Light that rises from it. */
const light = picture(196, 200, down('rise', [0, '#ffe9a0', 0], [.5, '#ffe08a', .28], [1, '#fff3c4', .85])
  + path('M22,168 L10,0 H186 L174,168Z', tone('url(#rise)')) + ellipse(98, 168, 168, 50, tone('#fff3c4', .55))
  + ellipse(98, 168, 168, 50, outline('#ffd45e', 4)) + ellipse(98, 168, 140, 38, outline('#fffbe0', 2, .9)));

/** Behind a side's name and power. */
const band = picture(720, 56, `<linearGradient id="veil">${[[0, .85], [.5, .35], [1, .85]].map(([offset, opacity]) =>
  `<stop offset="${offset}" stop-color="${night}" stop-opacity="${opacity}"/>`).join('')}</linearGradient>`
  + rect(0, 0, 720, 56, 0, tone('url(#veil)')) + rect(0, 0, 720, 1.5, 0, tone('url(#thread)')) + rect(0, 54.5, 720, 1.5, 0, tone('url(#thread)')));

/** The lacquered table on which the heroes lie. */
const table = picture(120, 160, rect(0, 4, 120, 156, 0, tone('url(#lacquer)', .97)) + rect(0, 3, 120, 3, 0, tone('url(#gold)'))
  + rect(0, 9, 120, 1, 0, tone(gilt, .25)) + rect(0, 0, 120, 3, 0, tone(night, .3)), [30, 30, 60, 100]);

const leave = picture(120, 120, rect(2, 2, 116, 116, 20, `fill="${night}" fill-opacity=".86" stroke="#f0c667" stroke-width="3" stroke-dasharray="14 9"`),
  [40, 40, 40, 40]);

sheet('hero1', { emb_place: place, emb_light: light, emb_band: band, emb_sheet: table, emb_leave: leave });

sheet('hero', {
  /** Two who belong together. */
  wj_icon_resonance: picture(96, 96, circle(48, 50, 42, tone(night, .4)) + circle(48, 48, 42, edged('#2f5a63', 'url(#gold)', 4.5))
    + circle(48, 48, 36, outline('#fff2c9', 1.5, .28)) + cast('linked-rings_gold', 20, 20, 56)),
  sys_icon_tjtb2: picture(40, 40, line('M20,6 V34 M6,20 H34', '#5c2f0a', 11) + line('M20,6 V34 M6,20 H34', '#f6c64b', 6)),
});

tabPictures({ army_main: 'sword-array', army_arena: 'crossed-swords' });

const ordinals = { 1: '一', 2: '二', 3: '三' };

/** A plaque that names a team: waiting, and chosen. */
const plaque = (isOn: boolean) => (ordinal: string): Picture => picture(160, 72,
  path('M14,4 H146 L156,36 146,66 H14 L4,36Z', edged(isOn ? 'url(#jade)' : 'url(#lacquer)', isOn ? 'url(#gold)' : '#b98d4c', 3))
  + path('M18,9 H142 L150,36 142,61 H18 L10,36Z', outline(gilt, 1.2, isOn ? .7 : .3))
  + brush(`第${ordinal}队`, 80, 48, 36, `text-anchor="middle" ${tone(isOn ? '#fffbe6' : '#c9cfc4')}`));

/** On a hero who stands in another team. */
const badge = (ordinal: string): Picture => picture(64, 64, circle(32, 33, 29, tone(night, .45))
  + circle(32, 32, 28, edged('url(#cinnabar)', 'url(#gold)', 3.5)) + brush(ordinal, 32, 45, 40, `text-anchor="middle" ${tone('#fff6df')}`));

const plaques = (end: string, recipe: (ordinal: string) => Picture) =>
  Object.fromEntries(Object.entries(ordinals).map(([number, ordinal]) => [`com_embattle_troop${number}_${end}`, recipe(ordinal)]));

sheet('embattle', { ...plaques('1', plaque(false)), ...plaques('2', plaque(true)) });

pictureFiles(Object.fromEntries(Object.entries(ordinals).map(([number, ordinal]) => [`icon/commonBg/common_troop${number}.png`, badge(ordinal)])));
