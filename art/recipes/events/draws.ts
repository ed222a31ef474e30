/** What pages of draws have in common, and the pages behind 限时. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page, vista } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { tabPictures } from '../home/mainBars.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { cloud, stars } from '../scenery.ts';
import { signs } from '../signs.ts';

/**
 * Draws two full page backgrounds, a carved disc floating in the dark and a round stage above the
 * clouds, with the buttons, titles and tabs that go with them. The builders return strings of SVG
 * markup that are joined in painting order, so whatever comes later covers what came before. A
 * gradient made by round or down is used through url(#name), so its definition has to end up in
 * the same picture as the shape it fills. Nothing is exported: loading the module runs the calls
 * to pictureFiles, sheet and tabPictures, which hand everything over.
 */
const { gilt, night } = colours;

// ---- restrictions: a disc of old stone that floats in the dark, eight signs set into it

const eight: Cast[] = ['tree-roots_jade', 'sword-array_gold', 'flame-spin_cinnabar', 'droplets_azure', 'shatter_rose', 'sands-of-time_gold', 'yin-yang_silver', 'ghost_violet'];

/**
 * Each seat is drawn around its own middle and then moved onto the ring; nothing is rotated, so
 * the signs all stand upright.
 */
const seat = (sign: Cast, index: number) => {
  // The quarter turn taken off puts index 0 at the top. As y points down, the others follow
  // clockwise by 45 degrees: index 2 gets angle 0 and lands at 176, 0.
  const angle = index * Math.PI / 4 - Math.PI / 2;
  // At 176 from the middle, a seat of radius 39 reaches from 137 to 215, which keeps it between
  // the rings of radius 124 and 218 on the disc.
  return at(Math.cos(angle) * 176, Math.sin(angle) * 176, circle(0, 3, 41, tone(night, .5)) + circle(0, 0, 39, edged('#241a3e', 'url(#gold)', 4))
    + circle(0, 0, 31, outline('#cfa8ff', 1.5, .6)) + cast(sign, -25, -25, 50));
};

/**
 * Drawn around 0, 0, so the caller chooses the place. The seats come last because the slab would
 * cover them; eight.map passes the index that seat turns into an angle.
 */
const disc = () => round('slab', [0, '#6b5a93'], [.55, '#3d3266'], [1, '#211a3f']) + circle(0, 0, 330, tone('url(#glow)', .35)) + circle(0, 12, 236, tone('#0a0718', .6))
  + circle(0, 0, 232, edged('url(#slab)', 'url(#gold)', 7)) + circle(0, 0, 218, outline('#0d0a20', 3, .6)) + circle(0, 0, 124, outline('#cfa8ff', 2.5, .7))
  + line('M-96,-196 l22,40 -14,30 M150,150 l-26,-20 -8,-34 M-206,60 l34,10 20,26', '#120c28', 3, 'opacity=".55"')
  + at(0, 0, signs('#d9c2ff'), 'scale(.36)') + eight.map(seat).join('');

/**
 * The fourteen beams share the disc's middle at 360, 620 and come before it, so the disc hides the
 * point where they meet. An even number lets faint and stronger beams alternate all the way round.
 * The dark ground is painted after the clouds and covers their lower parts.
 */
const vault = () => page(down('vault', [0, '#0b0820'], [.3, '#231a4a'], [.5, '#4a3576'], [.66, '#8a5f96'], [.8, '#32244f'], [1, '#120c26']) + rect(0, 0, 720, 1560, 0, tone('url(#vault)'))
  + stars(91, 150, 1000) + Array.from({ length: 14 }, (_, index) => at(360, 620, path('M0,0 L26,-860 H-26Z', tone('#dcc2ff', index % 2 ? .04 : .07)), `rotate(${index * 360 / 14 + 9})`)).join('')
  + path('M0,0 H720 V170 Q700,240 664,190 Q640,120 600,150 Q560,236 520,130 Q470,84 420,104 Q360,60 300,110 Q250,78 204,140 Q170,250 126,150 Q86,110 60,196 Q24,250 0,180Z', tone('#0a0718', .9))
  + path('M0,420 Q60,520 34,700 Q76,840 40,980 L0,1010Z M720,400 Q664,540 690,690 Q640,840 684,990 L720,1010Z', tone('#0d0922', .85))
  + at(360, 620, disc()) + cloud(110, 850, 2.2, .5) + cloud(610, 866, 2.4, .5) + cloud(360, 900, 3, .35)
  + path('M0,1010 Q160,930 360,960 T720,1000 V1560 H0Z', tone('#140e2c')) + [[96, 700, 9], [632, 560, 7], [590, 330, 6], [120, 350, 8], [660, 820, 8]].map(([x, y, size]) => glint(x, y, size, '#e9d4ff', .8)).join(''));

// ---- wishes: a stage of stone above the clouds, banners on both sides

const banner = (word: string, way: 1 | -1): string => at(0, 0, rect(-4, -330, 8, 346, 3, edged('#6d3a20', '#2e1710', 2)) + circle(0, -334, 9, edged('url(#gold)', '#5a3214', 2))
  + path('M6,-318 H92 Q84,-250 92,-190 T90,-96 L50,-116 8,-92Z', edged('#b23a2a', 'url(#gold)', 4)) + path('M14,-310 H84 Q78,-250 84,-192', outline('#ffd9a0', 1.5, .6)), `scale(${way} 1)`)
  + brush(word, way > 0 ? 20 : -78, -184, 58, 'fill="#ffe9b8" stroke="#5a1611" stroke-width="3" paint-order="stroke"');

/**
 * The round top is drawn as plain circles and then flattened to three tenths of its height: radius
 * 260 becomes an ellipse 520 wide and 156 high. The lines of the steps lie 58, 68 and 84 apart,
 * wider towards the viewer, and run past both sides of the page.
 */
const stage = () => down('steps', [0, '#f0dcb4'], [.4, '#b99a78'], [1, '#5a4650']) + ellipse(360, 880, 700, 150, tone(night, .35))
  + path('M60,852 L-20,1010 V1560 H740 V1010 L660,852Z', tone('url(#steps)')) + [910, 968, 1036, 1120].map(y => line(`M-20,${y} H740`, '#5a3f3a', 3, 'opacity=".4"')).join('')
  + at(360, 836, circle(0, 22, 262, tone('#3a2a34', .7)) + circle(0, 0, 260, edged('url(#paper)', 'url(#gold)', 9)) + circle(0, 0, 206, outline('#b23a2a', 6, .75)) + circle(0, 0, 150, outline(gilt, 4, .8))
    + at(0, 0, signs('#9a6a40'), 'scale(.44)'), 'scale(1 .3)');

/**
 * The poles stand at 34 and 686, equally far from the edges of a page 720 wide. Way -1 mirrors
 * only the pole and cloth; the word is brushed outside that scale, so it stays readable.
 */
const terrace = () => page(vista('dawn', 20).body + cloud(120, 800, 2.6, .9) + cloud(600, 810, 2.8, .9) + stage() + at(34, 1004, banner('点', 1)) + at(686, 1004, banner('将', -1))
  + cloud(40, 1010, 1.8, .5) + cloud(690, 1020, 2, .5));

// Both spreads land in one object, so the names must differ: a repeated key would replace the
// earlier picture without a word.
pictureFiles({
  ...inThree('ui/desenoActivity', vault, { up: 'jjzmBgUp', middle: 'jjzmBg', down: 'jjzmBgDown' }),
  ...inThree('ui/desenoActivity', terrace, { up: 'djtBgUp', middle: 'djtBg', down: 'djtBgDown' }),
});

/** Beside a draw: its rules, its chances, a wish. */
const beside = (ground: string, sign: Cast) => medallion(ground, cast(sign, 17, 14, 50));
/**
 * Colours are matched to names by position, so a colour inserted in the middle would shift all
 * those after it.
 */
const [teal, amber, plum, cinnabar, azure] = ['#2f5a63', '#9a6226', '#8e2f55', '#b5432f', '#2d5f9e'];

// The plus in draw_add is two bars of 16 by 72, both centred on 80, 80; they have the same solid
// colour, so their overlap doesn't show.
sheet('desenoActivity', {
  draw_tips: beside(teal, 'scroll-unfurled_gold'), draw_odds: beside(plum, 'perspective-dice-six-faces-random_silver'), draw_record: beside(cinnabar, 'crossed-swords_silver'),
  draw_award: beside(amber, 'open-treasure-chest_gold'), draw_rank: beside(azure, 'podium_gold'),
  draw_wish: beside(azure, 'lotus-flower_rose'), draw_shop: beside(amber, 'shop_gold'), draw_change: beside(teal, 'clockwise-rotation_jade'),
  draw_title_jade: plaque('禁制招募'), draw_title_wish: plaque('点将台'),
  /** Who isn't there yet. */
  draw_add: picture(160, 160, circle(80, 80, 74, edged('#12303c', 'url(#gold)', 5)) + circle(80, 80, 62, outline('#8ff0c4', 2, .8))
    + rect(72, 44, 16, 72, 6, tone('#ffe9b8')) + rect(44, 72, 72, 16, 6, tone('#ffe9b8'))),
});

// Tabs name a sign without the colour that cast expects after the underscore: scroll-unfurled
// here, scroll-unfurled_gold above.
tabPictures({ jjzm_tab: 'gem-pendant', djt_tab: 'scroll-unfurled' });
