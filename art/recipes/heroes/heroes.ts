/** Heroes' cells and screens: name plates, ribbons, medals of quality, the pictures of tabs. */
import { at, brush, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours, down, qualities } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, evening } from '../backgrounds.ts';
import { grove } from './grove.ts';
import { cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { circleOfSigns } from '../signs.ts';
import { silk as titleSilk } from '../words.ts';

const { bronze, gilt, night } = colours;

/** Under the name of a hero, in the colour of its frame. */
const plateColours = { 0: 0, 3: 2, 4: 3, 5: 4, 6: 5, 7: 6, 8: 7, 888: 8 };

/** Grows out of the picture: the stars stand above its line, the name below. */
function plate(quality: number): Picture {
  const [deep, , rim] = qualities[quality];
  const shape = 'M0,0 H150 V49 Q150,58 141,58 H9 Q0,58 0,49Z';
  return picture(150, 58, down('plate', [0, night, 0], [.22, night, .7], [1, night, .95]) + down(`tint${quality}`, [0, deep, 0], [.4, deep, .55], [1, deep, .4])
    + path(shape, tone('url(#plate)')) + path(shape, tone(`url(#tint${quality})`)) + rect(14, 25, 122, 1, 0, tone(rim, .45)), [30, 27, 90, 16]);
}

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

/** A round button at the side of a hero. */
const round = (ground: string, shape: string): Picture => medallion(ground, symbol(shape, 20, 18, 44, '#fff3d3'));

/** A brush stroke that points to the next hero. */
export const arrow = (turn: string): Picture => picture(64, 88, at(32, 44,
  path('M-10,-30 L18,0 -10,30 -2,0Z', edged('url(#gold)', night, 3)) + line('M-14,-22 L-6,0 -14,22', gilt, 2, 'opacity=".6"'), turn));

const stage = (isLit: boolean): Picture => picture(104, 104, (isLit ? circle(52, 52, 51, tone('#ffe08a', .35)) : '')
  + circle(52, 52, 42, edged(isLit ? '#6b4aa8' : '#2b4650', isLit ? 'url(#gold)' : '#7f979c', 4)) + circle(52, 52, 42, tone('url(#shade)'))
  + circle(52, 52, 35, outline(isLit ? '#ffe9a8' : '#a9bcc0', 1.2, .45)) + cast(`star-formation_${isLit ? 'gold' : 'silver'}`, 24, 24, 56));

/** A plaque of dark lacquer with pointed ends, in a frame of gold. */
const power = picture(240, 72, down('plaque', [0, '#31535c'], [.5, '#1a3039'], [1, '#0c1a20'])
  + path('M30,5 H210 L236,37 210,69 H30 L4,37Z', tone(night, .45)) + path('M30,3 H210 L236,34 210,65 H30 L4,34Z', edged('url(#plaque)', 'url(#gold)', 4))
  + path('M33,9 H207 L228,34 207,59 H33 L12,34Z', outline(gilt, 1.3, .5)) + path('M33,10 H207 L221,27 Q120,36 19,27Z', tone('#fff', .08))
  + [18, 222].map(x => path(`M${x},28 l6,6 -6,6 -6,-6Z`, edged('url(#cinnabar)', gilt, 1.2))).join(''), [60, 20, 120, 30]);

sheet('hero1', {
  hero_locked: round('#9a6226', 'padlock'),
  hero_unlocked: round('#2f5a63', 'padlock-open'),
  hero_skin: round('#8e2f55', 'robe'),
  hero_reset: round('#2f5a63', 'cycle'),
  /** Shows a hero to everybody, to the guild, and to all zones. */
  hero_to_world: round('#2c5a86', 'conversation'),
  hero_to_guild: round('#2f7a5f', 'pagoda'),
  hero_to_all: round('#9a6226', 'mountains'),
  /** Between stage and sheet: how strong a hero is. */
  hero_power: power,
  /** A sheet of paper that rises from the foot of the screen: what is to be said of a hero lies on it. */
  hero_sheet: picture(120, 120, path('M2,120 V24 Q2,4 22,4 H98 Q118,4 118,24 V120Z', tone('url(#paper)'))
    + path('M2,120 V24 Q2,4 22,4 H98 Q118,4 118,24 V120', outline('url(#gold)', 4))
    + path('M9,120 V27 Q9,11 25,11 H95 Q111,11 111,27 V120', outline(bronze, 1.5, .7)), [40, 40, 40, 60]),
  /** Behind lists of heroes. */
  hero_lattice: picture(64, 64, rect(0, 0, 64, 64, 14, `fill="${night}" fill-opacity=".26" stroke="${bronze}" stroke-opacity=".55" stroke-width="1.5"`)
    + rect(4, 4, 56, 56, 11, outline(gilt, 1, .14)), [20, 20, 24, 24]),
  /** An awakening has succeeded, or an artefact's next star. */
  wj_art_jxcg: titleSilk('觉醒成功'),
  wj_art_sxcg: titleSilk('升星成功'),
  /** A stage of a high star: a stone with a star in it, which lights up. */
  star_stage_off: stage(false),
  star_stage_on: stage(true),
  hero_before: arrow('scale(-1 1)'),
  hero_after: arrow(''),
});

/** The tabs of a hero's screen, for all that he may come to have, and of the player's own. */
tabPictures({
  wj_tab_attr: 'scroll-unfurled', wj_tab_star: 'star-formation', wj_tab_wd: 'meditation', wj_tab_st: 'mighty-force', wj_tab_zb: 'breastplate',
  wj_tab_fb: 'magic-swirl', mb_tab_mb: 'gem-pendant', jzxt_tab_jz: 'rune-stone', xsfj_tab_fj: 'winged-sword', zhuangban_grxx_zb: 'mirror-mirror',
});

/** Two steps of stone, inlaid with jade. */
function altar(): Picture {
  const step = (y: number, wide: number, deep: number, tall: number) => path(`M${300 - wide / 2},${y} v${tall} A${wide / 2},${deep / 2} 0 0 0 ${300 + wide / 2},${y + tall} v${-tall}Z`,
    edged('url(#side)', '#0b1c24', 2)) + ellipse(300, y, wide, deep, edged('url(#top)', '#f4ecca', 3)) + ellipse(300, y + 1, wide - 24, deep - 9, outline('#2f5a5c', 2, .5));
  const studs = Array.from({ length: 9 }, (_, index) => {
    const x = (index - 4) * 50;
    return at(300 + x, 74 + Math.sqrt(1 - (x / 232) ** 2) * 48, path('M0,-8 L7,0 0,8 -7,0Z', edged('url(#jade)', gilt, 1.4)));
  }).join('');
  return picture(600, 210, `<linearGradient id="side"><stop offset="0" stop-color="#10303a"/><stop offset=".3" stop-color="#3f7070"/><stop offset=".6" stop-color="#8fb3a2"/>
    <stop offset="1" stop-color="#10303a"/></linearGradient>` + down('top', [0, '#7da597'], [1, '#b9cdb4']) + ellipse(300, 118, 596, 150, tone(night, .3))
    + step(92, 560, 126, 26) + step(52, 464, 96, 30) + studs + at(300, 52, circleOfSigns, 'scale(.6 .122)') + ellipse(300, 52, 230, 46, tone('#fff3cf', .3)));
}

pictureFiles({
  /** Behind an awakened hero. */
  'ui/hero/wj_bg_sx.jpg': () => evening('night', 21),
  /** Behind the list of heroes: the grove while nobody practises there, with the altar below the first rows. */
  'ui/hero/wj_pic_bb.png': () => ({ width: 576, height: 1024,
    body: at(0, 128, grove().body + at(60, 790, altar().body), 'scale(.8)') + rect(0, 0, 576, 1024, 0, tone('#0c1f28', .34)) }),
  'icon/hero1/wj_pic_bj01.jpg': () => cut(grove(), 'middle'),
  'icon/hero1/wj_top_bg_1.jpg': () => cut(grove(), 'up'),
  'icon/hero1/wj_bottom_bg1.jpg': () => cut(grove(), 'down'),
  /** The stone on which a hero stands by himself. */
  'ui/hero/wj_pic_bj01.png': altar,
  /** Behind a row of filters. */
  'ui/hero/hero_jzxtBg.jpg': picture(64, 96, down('strip', [0, '#21454f'], [1, '#142c35']) + rect(0, 0, 64, 96, 0, tone('url(#strip)'))
    + rect(0, 0, 64, 2, 0, tone('url(#gold)')) + rect(0, 94, 64, 2, 0, tone('url(#gold)')), [8, 8, 48, 80]),
});
