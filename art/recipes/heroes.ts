/** Heroes' cells and screens: name plates, ribbons, medals of quality, the pictures of tabs. */
import { at, brush, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, tone } from '../draw.ts';
import { colours, down, qualities } from '../palette.ts';
import { pictureFiles, sheet } from '../register.ts';
import { evening, terraceOf } from './backgrounds.ts';
import { cast } from './icons.ts';
import { tabPictures } from './mainBars.ts';
import { silk as titleSilk } from './words.ts';

const { bronze, gilt, night } = colours;

/** Under the name of a hero, in the colour of its frame. */
const plateColours = { 0: 0, 3: 2, 4: 3, 5: 4, 6: 5, 7: 6, 8: 7, 888: 8 };

const plate = (quality: number): Picture => picture(150, 44,
  down('plate', [0, night, .2], [.3, night, .82], [1, night, .95]) + rect(0, 0, 150, 44, 9, tone('url(#plate)'))
  + rect(0, 10, 150, 34, 9, tone(qualities[quality][0], .5)) + rect(10, 9, 130, 1.5, 0, tone(qualities[quality][2], .8)), [30, 14, 90, 16]);

const smallPlate = (quality: number): Picture => picture(60, 28,
  rect(0, 0, 60, 28, 9, tone(night, .72)) + rect(0, 0, 60, 28, 9, outline(qualities[quality][1], 1.2, .7)), [14, 10, 32, 8]);

const named = (prefix: string, recipe: (quality: number) => Picture) =>
  Object.fromEntries(Object.entries(plateColours).map(([colour, quality]) => [`${prefix}${colour}_1`, recipe(quality)]));

/** Hangs out of a card at its left edge. */
const ribbon = (fill: string): Picture => picture(66, 28,
  path('M0,1 H64 L54,14 64,27 H0Z', edged(`url(#${fill})`, gilt, 1.6)) + rect(0, 3, 56, 7, 0, tone('#fff', .16)), [20, 10, 10, 8]);

/** A glass: look at it closely. */
const look = picture(44, 44, circle(22, 22, 20, edged('#16323c', 'url(#gold)', 2.5)) + cast('magnifying-glass_gold', 9, 9, 26));

sheet('common3', {
  ...named('sys_bg_wujiang', plate),
  ...named('sys_bg_wjitem', smallPlate),
  hero_ribbon_jade: ribbon('jade'),
  hero_ribbon_cinnabar: ribbon('cinnabar'),
  hero_look: look,
  /** From factions to careers, and back. */
  hero_turn: picture(60, 60, circle(30, 30, 27, edged('#1d3f49', 'url(#gold)', 2.5)) + cast('cycle_gold', 13, 13, 34)),
});

/** The words for the qualities of heroes, on the silk that hangs beside a name. */
const words: Record<number, [words: string, quality: number]> = { 1: ['凡品', 1], 2: ['良品', 2], 3: ['优品', 3], 4: ['极品', 4] };

const silk = picture(60, 100, down('silk', [0, '#31525b', .95], [1, '#142a33', .95])
  + path('M3,2 H57 V86 L30,98 3,86Z', edged('url(#silk)', 'url(#gold)', 2.5)) + path('M8,7 H52 V83 L30,92.5 8,83Z', outline(gilt, 1, .4)));

const word = ([text, quality]: [string, number]): Picture => picture(44, 76, [...text].map((letter, i) =>
  brush(letter, 22, 32 + i * 35, 34, `text-anchor="middle" ${edged(qualities[quality][2], night, 4)} paint-order="stroke"`)).join(''));

sheet('hero', {
  wj_pz_bg1: silk,
  ...family('wj_pz_pos', words, word),
  /** The promotion pill. */
  sys_icon_jjd: picture(48, 48, cast('medicine-pills_jade', 4, 4, 40)),
});

/** A round lacquer button at the side of a hero. */
const round = (mark: string): Picture => picture(72, 72, circle(36, 38, 32, tone(night, .35))
  + circle(36, 36, 32, edged('#1d3f49', 'url(#gold)', 3)) + circle(36, 36, 32, tone('url(#shade)'))
  + circle(36, 36, 27.5, outline('#fff2c9', 1.2, .25)) + mark);

const symbolOf = (name: `${string}_gold` | `${string}_jade` | `${string}_silver`) => round(cast(name, 15, 14, 42));

/** A brush stroke that points to the next hero. */
const arrow = (turn: string): Picture => picture(64, 88, at(32, 44,
  path('M-10,-30 L18,0 -10,30 -2,0Z', edged('url(#gold)', night, 3)) + line('M-14,-22 L-6,0 -14,22', gilt, 2, 'opacity=".6"'), turn));

const stage = (isLit: boolean): Picture => picture(104, 104, (isLit ? circle(52, 52, 51, tone('#ffe08a', .35)) : '')
  + circle(52, 52, 42, edged(isLit ? '#6b4aa8' : '#2b4650', isLit ? 'url(#gold)' : '#7f979c', 4)) + circle(52, 52, 42, tone('url(#shade)'))
  + circle(52, 52, 35, outline(isLit ? '#ffe9a8' : '#a9bcc0', 1.2, .45)) + cast(`star-formation_${isLit ? 'gold' : 'silver'}`, 24, 24, 56));

sheet('hero1', {
  hero_locked: symbolOf('padlock_gold'),
  hero_unlocked: symbolOf('padlock-open_silver'),
  hero_skin: symbolOf('robe_jade'),
  /** Shows a hero to everybody, to the guild, and to all zones. */
  hero_to_world: symbolOf('conversation_gold'),
  hero_to_guild: symbolOf('pagoda_gold'),
  hero_to_all: symbolOf('mountains_gold'),
  hero_reset: symbolOf('cycle_silver'),
  /** A sheet of paper that rises from the foot of the screen: what is to be said of a hero lies on it. */
  hero_sheet: picture(120, 120, path('M2,120 V24 Q2,4 22,4 H98 Q118,4 118,24 V120Z', tone('url(#paper)'))
    + path('M2,120 V24 Q2,4 22,4 H98 Q118,4 118,24 V120', outline('url(#gold)', 4))
    + path('M9,120 V27 Q9,11 25,11 H95 Q111,11 111,27 V120', outline(bronze, 1.5, .7)), [40, 40, 40, 60]),
  /** Behind lists of heroes. */
  hero_lattice: picture(64, 64, rect(0, 0, 64, 64, 14, `fill="${night}" fill-opacity=".42" stroke="${bronze}" stroke-opacity=".55" stroke-width="1.5"`)
    + rect(4, 4, 56, 56, 11, outline(gilt, 1, .14)), [20, 20, 24, 24]),
  /** An awakening has succeeded. */
  wj_art_jxcg: titleSilk('觉醒成功'),
  /** A stage of a high star: a stone with a star in it, which lights up. */
  star_stage_off: stage(false),
  star_stage_on: stage(true),
  hero_before: arrow('scale(-1 1)'),
  hero_after: arrow(''),
});

/** What the tabs of a hero's screen show. */
tabPictures({
  wj_tab_attr: 'scroll-unfurled', wj_tab_star: 'star-formation', wj_tab_wd: 'meditation', wj_tab_zb: 'broadsword', wj_tab_st: 'mighty-force',
  wj_tab_fb: 'magic-swirl', zhuangban_grxx_zb: 'mirror-mirror',
});

const stone = picture(420, 130, at(210, 52,
  ellipse(0, 22, 400, 104, tone(night, .45)) + path('M-196,0 V22 A196,48 0 0 0 196,22 V0Z', edged('#2b4f58', night, 2))
  + path('M-196,14 A196,48 0 0 0 196,14 V20 A196,48 0 0 1 -196,20Z', tone('url(#gold)', .7))
  + ellipse(0, 0, 392, 96, edged('#54808a', 'url(#gold)', 3)) + ellipse(0, 0, 330, 78, outline(gilt, 2, .55))
  + ellipse(0, 0, 314, 73, outline(gilt, 1, .35)) + ellipse(0, 0, 220, 50, tone('#7fb0b4', .5)) + ellipse(0, 0, 120, 26, tone('#d9efe4', .35))));

pictureFiles({
  /** Behind an awakened hero. */
  'ui/hero/wj_bg_sx.jpg': () => evening('night', 21),
  'ui/hero/wj_pic_bb.png': () => evening('dusk', 16),
  ...terraceOf({ middle: 'icon/hero1/wj_pic_bj01.jpg', up: 'icon/hero1/wj_top_bg_1.jpg', down: 'icon/hero1/wj_bottom_bg1.jpg' }, 'dusk', 8),
  /** The stone on which a hero stands by himself. */
  'ui/hero/wj_pic_bj01.png': stone,
  /** Behind a row of filters. */
  'ui/hero/hero_jzxtBg.jpg': picture(64, 96, down('strip', [0, '#21454f'], [1, '#142c35']) + rect(0, 0, 64, 96, 0, tone('url(#strip)'))
    + rect(0, 0, 64, 2, 0, tone('url(#gold)')) + rect(0, 94, 64, 2, 0, tone('url(#gold)')), [8, 8, 48, 80]),
});
