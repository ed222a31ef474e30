/** Small pictures with a meaning: currencies, factions, careers, ranks, stars, qualities, attributes. */
import { at, brush, circle, line, path, type Picture, rect } from '../draw.ts';
import { colours, type Material, qualities } from '../palette.ts';
import { cast, icon } from './icons.ts';

const { bronze, cinnabar, gilt, night } = colours;

/** The same recipe for a list of rows, named by a prefix and the row's key. */
function named<Row>(prefix: string, rows: Record<string, Row>, recipe: (row: Row, key: string) => Picture): Record<string, Picture> {
  return Object.fromEntries(Object.entries(rows).map(([key, row]) => [prefix + key, recipe(row, key)]));
}

type Cast = [symbol: string, material: Material];

/** By number: what the game calls them is in the table of currencies. */
const currencies: Record<number, Cast> = {
  1: ['star-formation', 'azure'], 2: ['emerald', 'jade'], 4: ['two-coins', 'gold'], 5: ['soul-vessel', 'violet'], 6: ['laurel-crown', 'gold'],
  7: ['crossed-swords', 'silver'], 8: ['treasure-map', 'wood'], 9: ['flower-emblem', 'jade'], 10: ['shaking-hands', 'rose'],
  13: ['book-aura', 'azure'], 14: ['walking-boot', 'wood'], 16: ['crystal-shine', 'azure'], 17: ['tied-scroll', 'wood'],
  18: ['gem-pendant', 'jade'], 19: ['flying-flag', 'cinnabar'], 20: ['token', 'gold'], 22: ['shatter', 'azure'], 25: ['ticket', 'gold'],
  26: ['cauldron', 'cinnabar'], 27: ['paper-lantern', 'rose'], 28: ['asian-lantern', 'cinnabar'], 29: ['heart-bottle', 'rose'],
  30: ['spell-book', 'violet'], 31: ['lotus', 'rose'], 32: ['ore', 'silver'], 33: ['compass', 'gold'], 34: ['fire-gem', 'cinnabar'],
  36: ['stone-block', 'silver'], 37: ['wine-bottle', 'azure'], 38: ['medal', 'gold'], 39: ['firework-rocket', 'cinnabar'],
  40: ['rolled-cloth', 'rose'], 42: ['broadsword', 'azure'], 44: ['lotus-flower', 'violet'], 47: ['trumpet-flag', 'gold'],
  48: ['yin-yang', 'silver'], 49: ['horse-head', 'wood'], 53: ['moon-orbit', 'azure'], 82: ['magic-swirl', 'violet'], 89: ['crystal-growth', 'violet'],
  98: ['dragon-orb', 'cinnabar'], 99: ['dragon-orb', 'azure'],
};

const disc = (fill: string, size: number, body: string): Picture => ({ width: size, height: size,
  body: circle(size / 2, size / 2 + 1, size / 2 - 2, `fill="${night}" opacity=".4"`)
    + circle(size / 2, size / 2, size / 2 - 3, `fill="${fill}" stroke="url(#gold)" stroke-width="3"`)
    + circle(size / 2, size / 2, size / 2 - 3, 'fill="url(#shade)"') + body });

const badge = ([name, material, fill]: [...Cast, string], size: number): Picture =>
  disc(fill, size, cast(name, material, size * .2, size * .18, size * .6));

/** All, the demons' way, the immortal court, the renegades, the other world, and those without a side. */
const factions: Record<number, [...Cast, string]> = {
  0: ['yin-yang', 'silver', '#3f5c63'], 1: ['devil-mask', 'violet', '#4a2763'], 2: ['fluffy-cloud', 'gold', '#9a6420'],
  3: ['flame', 'cinnabar', '#6f211b'], 4: ['moon-orbit', 'azure', '#22507e'], 5: ['lotus', 'jade', '#1f5f50'],
};

/** Attack, control, defence, support. */
const careers: Record<number, [...Cast, string]> = {
  1: ['crossed-swords', 'cinnabar', '#6f2a20'], 2: ['magic-swirl', 'violet', '#4a2f6b'], 3: ['round-shield', 'azure', '#27496f'],
  4: ['lotus', 'jade', '#23604f'],
};

/** Gold, silver and bronze with a ribbon. */
const medal = ([material, place]: [Material, string]): Picture => ({ width: 64, height: 64,
  body: path('M16,34 L8,60 20,55 28,62 34,40Z M48,34 L56,60 44,55 36,62 30,40Z', `fill="${cinnabar}" stroke="#5a1611" stroke-width="1.5"`)
    + path('M32,3 l6,5 8,-1 3,7 7,4 -2,8 2,8 -7,4 -3,7 -8,-1 -6,5 -6,-5 -8,1 -3,-7 -7,-4 2,-8 -2,-8 7,-4 3,-7 8,1Z',
      `fill="url(#${material}Stuff)" stroke="#4a2b12" stroke-width="2" stroke-linejoin="round"`)
    + circle(32, 26, 14.5, 'fill="#fff8e2" opacity=".5"')
    + brush(place, 32, 38, 32, 'text-anchor="middle" fill="#5a2413"') });

const medals: Record<number, [Material, string]> = { 1: ['gold', '1'], 2: ['silver', '2'], 3: ['wood', '3'] };

const starLine = 'M0,-15.5 L4.6,-5.4 15.6,-4.2 7.4,3.2 9.7,14 0,8.5 -9.7,14 -7.4,3.2 -15.6,-4.2 -4.6,-5.4Z';

/** A star in one of the tones that rise with the stage: gold, violet, cinnabar, azure. */
function star(material: Material, size = 32): Picture {
  const scale = `scale(${size / 34})`;
  return { width: size, height: size, body: at(size / 2, size / 2, path(starLine, `fill="url(#${material}Stuff)" stroke="#3d1a10" stroke-width="2.4"
    stroke-linejoin="round"`) + path('M0,-11 L3.2,-3.6 -8,-3Z', 'fill="#fff" opacity=".55"'), scale) };
}

const tiers: Material[] = ['gold', 'violet', 'cinnabar', 'azure'];

/** The word for a hero's quality on a seal of its colour. */
const seal = (word: string, quality: string): Picture => {
  const [deep, light, rim] = qualities[Math.min(6, Number(quality))];
  return { width: 46, height: 46, body: rect(2, 3, 42, 42, 10, `fill="${night}" opacity=".4"`)
    + rect(2, 2, 42, 41, 10, `fill="${deep}" stroke="${rim}" stroke-width="2.5"`) + rect(6, 6, 34, 15, 6, `fill="${light}" opacity=".35"`)
    + brush(word, 23, 33, 30, 'text-anchor="middle" fill="#fff9e4"') };
};

/** The frames of heroes grow richer with their colour: from 3 upwards, 888 for the rarest. */
const heroColours = { 0: 0, 3: 2, 4: 3, 5: 4, 6: 5, 7: 6, 8: 7, 888: 8 };

const headFrame = (quality: number): Picture => ({ width: 110, height: 110, grid: [30, 30, 50, 50],
  body: rect(3, 3, 104, 104, 16, `fill="url(#quality${quality})" stroke="url(#gold)" stroke-width="5"`)
    + rect(8, 8, 94, 94, 11, `fill="none" stroke="${qualities[quality][2]}" stroke-width="2.5"`) });

const heroCard = (quality: number): Picture => ({ width: 160, height: 220, grid: [30, 40, 100, 140],
  body: rect(3, 3, 154, 214, 16, `fill="url(#quality${quality})" stroke="url(#gold)" stroke-width="5"`)
    + rect(8, 8, 144, 204, 11, `fill="none" stroke="${qualities[quality][2]}" stroke-width="2.5"`)
    + path('M10,176 H150 V201 Q150,210 141,210 H19 Q10,210 10,201Z', `fill="${night}" opacity=".6"`) });

/** The strip behind the title of an item's tip. */
const titleStrip = (quality: number): Picture => ({ width: 120, height: 56, grid: [40, 12, 40, 32],
  body: rect(0, 0, 120, 56, 12, `fill="${qualities[quality][0]}"`) + rect(4, 4, 112, 20, 9, `fill="${qualities[quality][1]}" opacity=".35"`)
    + rect(1, 1, 118, 54, 12, `fill="none" stroke="${qualities[quality][2]}" stroke-width="2"`) });

const attributes: Record<string, Cast> = {
  11: ['hearts', 'cinnabar'], 13: ['broadsword', 'gold'], 29: ['round-shield', 'silver'], 30: ['magic-shield', 'azure'], levmax: ['upgrade', 'jade'],
};

const change = (material: Material, turn = ''): Picture => ({ width: 28, height: 32, body: at(14, 16, path(
  'M0,-14 L12,0 H5.5 V13 H-5.5 V0 H-12Z', `fill="url(#${material}Stuff)" stroke="#1c2a2e" stroke-width="2" stroke-linejoin="round"`), turn) });

const lamp = (light: string, deep: string): Picture => ({ width: 24, height: 24, body: circle(12, 12, 10, `fill="${light}" opacity=".25"`)
  + circle(12, 12, 7, `fill="${deep}" stroke="#fff" stroke-opacity=".75" stroke-width="1.5"`) + circle(10, 9.5, 2.4, `fill="${light}"`) });

const flat = (colour: string, opacity: number): Picture =>
  ({ width: 16, height: 16, grid: [5, 5, 5, 5], body: rect(0, 0, 16, 16, 0, `fill="${colour}" opacity="${opacity}"`) });

/** Rays to turn slowly behind something precious. */
const rays: Picture = { width: 320, height: 320, body: at(160, 160, Array.from({ length: 16 }, (_, index) =>
  at(0, 0, path(`M0,0 L${index % 2 ? 8 : 15},-156 H${index % 2 ? -8 : -15}Z`, `fill="url(#rays)" opacity="${index % 2 ? .45 : .8}"`),
    `rotate(${index * 22.5})`)).join('') + circle(0, 0, 100, 'fill="url(#light)" opacity=".9"')) };

/** Hangs from its ribbon's top, so that it can sway. */
const lantern: Picture = { width: 110, height: 170, body: at(55, 78, circle(0, 0, 52, 'fill="url(#glow)"')
  + line('M0,-76 V-34', '#5d3217', 2.5) + path('M-25,0 C-25,-36 25,-36 25,0 C25,36 -25,36 -25,0Z', 'fill="url(#cinnabar)" stroke="#7a2015" stroke-width="1.5"')
  + path('M0,-27 C-15,-24 -15,24 0,27 C15,24 15,-24 0,-27Z', 'fill="#ffd98a" opacity=".75"')
  + line('M0,-27 V27 M-10,-25 C-20,-14 -20,14 -10,25 M10,-25 C20,-14 20,14 10,25', '#ffe7b0', 1.3, 'opacity=".7"')
  + rect(-13, -34, 26, 8, 2.5, 'fill="url(#gold)"') + rect(-13, 26, 26, 8, 2.5, 'fill="url(#gold)"')
  + line('M0,34 V44 M-6,36 V72 M-2,42 V80 M2,42 V80 M6,36 V72', '#e8623f', 2.2) + circle(0, 44, 4, 'fill="url(#jade)"')) };

/** Behind the card of an item's tip: paper that takes on the colour of its quality. */
export function tipGround(quality: string): Picture {
  const [deep, light] = qualities[Number(quality)];
  return { width: 480, height: 200, body: rect(0, 0, 480, 200, 16, `fill="${deep}"`)
    + rect(0, 0, 480, 200, 16, `fill="url(#quality${quality})" opacity=".8"`)
    + path('M0,200 V150 Q60,96 120,134 T240,118 T350,96 T480,128 V200Z', `fill="${deep}" opacity=".4"`)
    + path('M0,200 V176 Q90,130 170,160 T330,148 T480,166 V200Z', `fill="${light}" opacity=".22"`) };
}

/** Far hills in thin ink, for the foot of a paper window. */
const hills: Picture = { width: 600, height: 150, body: `<linearGradient id="thinInk" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#7a5a34" stop-opacity=".3"/>
  <stop offset="1" stop-color="#7a5a34" stop-opacity="0"/></linearGradient>` + [
  'M0,70 Q40,20 76,46 Q110,6 150,52 Q190,78 230,60 Q300,96 360,66 Q420,24 452,50 Q500,4 536,44 Q570,30 600,60 V150 H0Z',
  'M0,96 Q60,66 110,92 Q160,64 214,100 Q290,124 350,98 Q410,74 470,100 Q540,70 600,98 V150 H0Z'].map(line => path(line, 'fill="url(#thinInk)"')).join('') };

/** Turns while something loads: a ring of brush strokes around the two sides of all things. */
const loading: Picture = { width: 154, height: 154, body: at(77, 77, circle(0, 0, 70, `fill="${night}" opacity=".5"`) + Array.from({ length: 12 }, (_, index) =>
  at(0, 0, path('M-5,-66 Q0,-70 5,-66 L3,-48 Q0,-45 -3,-48Z', `fill="url(#gold)" opacity="${(.15 + index * .077).toFixed(2)}"`), `rotate(${index * 30})`)).join('')
  + cast('yin-yang', 'silver', -32, -32, 64)) };

export const marks: Record<string, Picture> = {
  ...named('tubiao_', currencies, ([name, material]) => icon(name, material, 48)),
  ...named('sys_icon_zy', factions, row => badge(row, 40)),
  ...named('sys_icon_zhenying', factions, row => badge(row, 64)),
  ...named('common_career0', careers, row => badge(row, 64)),
  ...named('common3_hero_pos', careers, row => badge(row, 40)),
  ...named('sys_icon_pm0', medals, medal),
  ...named('common_rank', medals, medal),
  ...named('sys_icon_star', { 1: 'gold', 2: 'violet', 3: 'cinnabar' }, material => star(material as Material)),
  sys_icon_star0: star('silver'),
  sys_icon_star6: star('cinnabar', 52),
  sys_icon_star10: star('azure', 52),
  ...Object.fromEntries([1, 2, 3].flatMap(kind => tiers.map((material, tier) => [`common_star_${kind}_${tier}`, star(material)]))),
  ...named('sys_icon_pz', { 1: '凡', 2: '良', 3: '优', 4: '极', 5: '绝', 6: '仙', 7: '神', 8: '圣' }, seal),
  ...named('sys_bg_wjitem', heroColours, headFrame),
  ...named('sys_bg_wujiang', heroColours, heroCard),
  ...named('bb_bg_tips', { 0: 0, 1: 1, 2: 2, 3: 3, 4: 4, 5: 5, 6: 6 }, titleStrip),
  ...named('sys_attr_icon_', attributes, ([name, material]) => icon(name, material, 36)),
  common_up: change('jade'),
  common_down1: change('cinnabar', 'rotate(180)'),
  common_sel: { width: 64, height: 56, body: line('M9,30 L25,46 54,10', '#0d3a30', 15) + line('M9,30 L25,46 54,10', '#7ce0b4', 9) },
  login_icon_lvdian: lamp('#c9ffd8', '#2fae6d'),
  login_icon_hongdian: lamp('#ffd9c9', '#d8402c'),
  login_icon_huidian: lamp('#eef2f1', '#7d8a8b'),
  maskbg: flat('#0b161c', .62),
  sys_mask_hei: flat('#060c10', .82),
  name_plate: { width: 60, height: 34, grid: [20, 12, 20, 10], body: rect(1, 1, 58, 32, 16, `fill="${night}" fill-opacity=".72" stroke="${gilt}" stroke-opacity=".5"`) },
  sys_pic_loading: loading,
  rays,
  hills,
  lantern,
  divider: { width: 60, height: 6, grid: [20, 1, 20, 4], body: rect(0, 2.5, 60, 1.5, 0, `fill="${bronze}" opacity=".55"`) },
};
