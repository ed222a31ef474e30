/** Where line-ups are set: the court of a mountain monastery, seen from above, and the places on which heroes stand. */
import { embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, heaven, land, type Mood, type MoodName, moods, page, type Part } from '../backgrounds.ts';
import { cast } from '../icons.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, ridge } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { gilt, night } = colours;

/** The kinds of line-ups that are set on a screen of their own. */
export const courts: readonly number[] = Object.values(embattleType).filter(kind => ![2, 3, 4, 5, 8, 11, 12].includes(kind));

const hours: MoodName[] = ['dusk', 'autumn', 'night', 'spring', 'dawn', 'snow', 'ember'];

/** Where the court ends behind, and where its two halves meet. */
const [edge, seam] = [292, 552];

/** Flagstones, which grow towards the viewer. */
function flagstones(): string {
  const joints = Array.from({ length: 15 }, (_, i) => `M${360 + (i - 7) * 66},${edge} L${360 + (i - 7) * 205},1560`).join('');
  const rows = [322, 362, 414, 480, 566, 676, 816].map(y => `M0,${y + 8} Q360,${y - 8} 720,${y + 8}`).join('');
  return line(joints + rows, '#0b1c24', 2.4, 'opacity=".16"') + at(0, 2, line(rows, '#fff4d8', 1.2, 'opacity=".16"'));
}

/** A ring of signs in the ground, inlaid with gold: one for each side. */
const ring = (y: number, size: number, glow: string): string => round(`lit${y}`, [0, glow, .6], [.55, glow, .22], [1, glow, 0])
  + ellipse(360, y, 960 * size, 430 * size, tone(`url(#lit${y})`))
  + at(360, y, circleOfSigns + circle(0, 0, 338, outline('#ffe0a0', 5, .42)) + circle(0, 0, 196, outline('#ffe0a0', 3, .3)),
    `scale(${size} ${size * .4})`);

/** The rail over the abyss; a light burns on every other post. */
function rail(colour: string): string {
  const along = (height: number) => `M-10,${edge + 6 - height} Q360,${edge - 8 - height} 730,${edge + 6 - height}`;
  const post = rect(-5, -36, 10, 40, 2, tone(colour)) + rect(-5, -36, 3, 40, 1, tone('#fff4d8', .4)) + rect(-7, -39, 14, 5, 2, tone('#efe6cb'));
  const lamp = circle(0, -46, 24, tone('url(#glow)')) + rect(-4.5, -50, 9, 11, 2, tone('#ffe9b4'))
    + path('M-9,-49 Q-3,-51 0,-57 Q3,-51 9,-49Z', tone('#213f4b'));
  const pearl = circle(0, -43, 4.5, tone('#efe6cb'));
  const posts = Array.from({ length: 11 }, (_, index) =>
    at(index * 72, edge + 5 - 7 * (1 - ((index - 5) / 5) ** 2), post + (index % 2 ? lamp : pearl)));
  return line(along(26), colour, 7) + line(along(28.5), '#efe6cb', 2, 'opacity=".8"') + line(along(8), colour, 5) + posts.join('');
}

function view(name: MoodName, seed: number): Picture {
  const mood: Mood = moods[name];
  const [far, high, middle, low, shore] = land(mood, seed);
  return page(heaven(mood, seed % 2 ? 584 : 150, 212)
    + ridge({ ...far, y: 264, rise: 74, rough: .57, depth: 60 }) + cloud(150, 222, 1.4, .7)
    + ridge({ ...high, y: 298, rise: 66, depth: 60, pines: 7, towers: [[110 + seed * 53 % 480, .5]] })
    + cloud(580, 252, 1.6, .8) + cloud(160, 274, 2, .6)
    + between('court', edge, 1100, [0, middle.haze], [.1, middle.colour], [.5, low.colour], [1, shore.colour])
    + path(`M0,${edge + 6} Q360,${edge - 8} 720,${edge + 6} V1560 H0Z`, tone('url(#court)')) + flagstones()
    + ring(416, .8, '#ff9a5a') + ring(760, 1, '#7fe8c6') + rail(low.colour)
    // The seam between the two sides.
    + cloud(90, seam, 2.2, .32) + cloud(630, seam + 8, 2.4, .32) + cloud(360, seam + 4, 2.6, .16)
    + between('feet', 860, 1200, [0, '#0c1f28', 0], [1, '#0c1f28', .6]) + rect(0, 860, 720, 700, 0, tone('url(#feet)')));
}

const parts: Record<string, Part> = { bg: 'middle', topBg: 'up', bottomBg: 'down' };

/** The background of a kind of line-up. */
export const court = (part: string, kind: string): Picture => cut(view(hours[(Number(kind) - 1) % hours.length], Number(kind)), parts[part]);

pictureFiles({ 'icon/hero1/wj_bz_bg1.jpg': () => court('bg', '1') });

/** A drum of stone with a golden rim, on which a hero of the player's stands. */
const place = picture(196, 80, ellipse(98, 50, 194, 58, tone(night, .38))
  + path('M5,31 V43 A93,28 0 0 0 191,43 V31Z', edged('#17323b', 'url(#gold)', 2)) + line('M9,44 A89,26 0 0 0 187,44', gilt, 1.2, 'opacity=".5"')
  + ellipse(98, 31, 186, 56, edged('#4c8284', 'url(#gold)', 3.5)) + ellipse(98, 31, 170, 48, edged('#2b5760', '#12303a', 1.5))
  + ellipse(98, 31, 146, 38, outline(gilt, 1.5, .6)) + ellipse(98, 33, 110, 25, tone('#a9f0dc', .26)));

/** Where an enemy stands, or could: only a mark in the ground. */
const mark = picture(196, 80, ellipse(98, 31, 176, 50, tone(night, .2)) + ellipse(98, 31, 176, 50, outline('#ffe0b0', 2.5, .6))
  + ellipse(98, 31, 150, 40, outline('#ffb48a', 1.5, .5)) + line('M10,31 h14 M172,31 h14 M98,6 v5 M98,51 v5', '#ffe0b0', 3, 'opacity=".6"'));

/** Light that rises from it. */
const light = picture(196, 200, down('rise', [0, '#ffe9a0', 0], [.5, '#ffe08a', .28], [1, '#fff3c4', .85])
  + path('M22,168 L10,0 H186 L174,168Z', tone('url(#rise)')) + ellipse(98, 168, 168, 50, tone('#fff3c4', .55))
  + ellipse(98, 168, 168, 50, outline('#ffd45e', 4)) + ellipse(98, 168, 140, 38, outline('#fffbe0', 2, .9)));

/** Behind a side's name and power: the gold line is at the side that faces the court. */
const band = picture(120, 60, rect(0, 0, 120, 60, 0, tone('url(#lacquer)', .95)) + rect(0, 57, 120, 3, 0, tone('url(#gold)'))
  + rect(0, 53, 120, 1, 0, tone(gilt, .22)), [30, 16, 60, 28]);

/** Behind the tabs: they show before any sky. */
const tray = picture(120, 124, rect(0, 0, 120, 124, 0, tone('url(#lacquer)', .95))
  + [0, 121].map(y => rect(0, y, 120, 3, 0, tone('url(#gold)'))).join('') + [6, 117].map(y => rect(0, y, 120, 1, 0, tone(gilt, .22))).join(''), [30, 16, 60, 92]);

/** The lacquered table on which the heroes lie. */
const table = picture(120, 160, rect(0, 4, 120, 156, 0, tone('url(#lacquer)', .97)) + rect(0, 3, 120, 3, 0, tone('url(#gold)'))
  + rect(0, 9, 120, 1, 0, tone(gilt, .25)) + rect(0, 0, 120, 3, 0, tone(night, .3)), [30, 30, 60, 100]);

/** Inlaid at its foot, where few heroes leave it empty: mountains by night, in the lacquer's own colours. */
const inlay = (): Picture => picture(720, 250, '<clipPath id="tableEdge"><rect width="720" height="250"/></clipPath><g clip-path="url(#tableEdge)">'
  + ellipse(250, 66, 260, 200, tone('url(#glow)', .3)) + circle(250, 62, 30, tone('#f6e0ae', .55))
  + ridge({ y: 156, rise: 92, seed: 44, colour: '#3a6570', haze: '#1d343e', depth: 70, towers: [[530, .4]] }) + cloud(180, 132, 1.5, .16)
  + ridge({ y: 176, rise: 50, seed: 92, colour: '#2c5059', haze: '#182c35', depth: 60, pines: 8, towers: [[120, .52]] }) + cloud(470, 160, 1.8, .14)
  + ridge({ y: 206, rise: 36, seed: 17, colour: '#1f3d47', haze: '#13242d', depth: 40, pines: 10 }) + '</g>');

const leave = picture(120, 120, rect(2, 2, 116, 116, 20, `fill="${night}" fill-opacity=".86" stroke="#f0c667" stroke-width="3" stroke-dasharray="14 9"`),
  [40, 40, 40, 40]);

sheet('hero1', { emb_place: place, emb_mark: mark, emb_light: light, emb_band: band, emb_tray: tray, emb_sheet: table, emb_inlay: inlay, emb_leave: leave });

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
