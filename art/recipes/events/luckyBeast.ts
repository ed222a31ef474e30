/** The lucky beast: its altar before a moon gate, high above the clouds; treasures, bags and what lies in them. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, type Mood, page } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import type { Effect } from '../effects.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion, paper } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { leaves, tree } from '../home/city/islands.ts';
import { risingSun } from '../lights.ts';
import { ornaments } from '../ornaments.ts';
import { cloud, ridge } from '../scenery.ts';
import { blossoms, raised } from '../shops/welfare.ts';
import { silk } from '../words.ts';

/**
 * Paints the page of the lucky beast, its chest and bag with their two animations, and the buttons
 * and titles around them. The functions chest and pouch draw one thing either open or closed: the
 * sheet shows them closed, the animations open. Both animations work out a whole frame from time
 * alone and keep nothing between frames, so frames can be drawn in any order. Pictures are
 * registered when the module loads, while the animations leave it through beastLights.
 */
const { cinnabar, gilt, night } = colours;
const { PI, sin } = Math;

// ---- where it stands

const morning: Mood = { light: '#fff8dc', shine: risingSun, ridges: [], sky: ['#17355a', '#3f6c8e', '#93a7a8', '#f2c79a', '#ffe6b8'] };

/** A ring of lacquer that frames the sunrise. */
const gate = at(360, 684, circle(0, 0, 330, tone('url(#glow)', .55)) + circle(0, 0, 226, outline('#2b0f10', 52)) + circle(0, 0, 226, outline('#a23524', 44)) + circle(0, 0, 235, outline('#d2583a', 9, .75))
  + [249, 203].map(radius => circle(0, 0, radius, outline('#5a2c10', 8)) + circle(0, 0, radius, outline('#f0c667', 4.5))).join('')
  + Array.from({ length: 16 }, (_, index) => at(0, 0, path('M0,-238 l9,12 -9,12 -9,-12Z', edged('#f7dc92', '#6b3512', 1.6)), `rotate(${index * 22.5})`)).join('')
  + at(0, -252, path('M-64,20 Q-40,-26 0,-34 Q40,-26 64,20 Q32,4 0,4 Q-32,4 -64,20Z', edged('url(#gold)', '#5a2c10', 3)) + circle(0, -10, 13, edged('#e2503a', '#5a1611', 2.5)) + circle(-4, -14, 4, tone('#fff', .7))));

/** Two round steps of pale stone, with a carpet of clouds in gold. */
const altar = at(360, 876, ellipse(0, 86, 660, 96, tone(night, .35))
  + [[300, 40, 46], [226, 0, 40]].map(([half, top, height]) => path(`M${-half},${top} V${top + height} A${half},${half * .2} 0 0 0 ${half},${top + height} V${top}Z`, edged('url(#steps)', '#4a3a35', 3))
    + line(`M${-half},${top + height * .55} A${half},${half * .2} 0 0 0 ${half},${top + height * .55}`, '#c99a5a', 4, 'opacity=".85"')
    + ellipse(0, top, half * 2, half * .4, edged('#f1e3c8', '#4a3a35', 3))).join('')
  + ellipse(0, 0, 380, 74, outline('#d3a24c', 4)) + ellipse(0, 0, 330, 62, edged('#c0452f', '#e8bd62', 3)) + ellipse(0, 0, 230, 42, outline('#f4cf7c', 2.5, .8)));

/**
 * Built from back to front: the court and the altar come after the gate and cover its foot, so the
 * ring seems to stand behind them. The altar is a ready string that fills its sides with
 * url(#steps), so that gradient must be defined in this page. The paving lines lie 80, 120 and 160
 * apart, which makes the floor come nearer.
 */
const summit = () => page(heaven(morning, 360, 640) + ridge({ y: 830, rise: 260, rough: .57, seed: 31, colour: '#8fa9ae', haze: '#f4d3a8', depth: 160 }) + cloud(120, 620, 1.8, .7) + cloud(620, 560, 1.5, .6)
  + ridge({ y: 900, rise: 170, seed: 77, colour: '#56808a', haze: '#cfc3a4', depth: 160, pines: 9 }) + cloud(360, 800, 3.4, .75) + gate
  + cloud(120, 880, 2.3, .9) + cloud(610, 890, 2.2, .9) + down('steps', [0, '#f3e4c6'], [.5, '#cdb592'], [1, '#8d7a6a'])
  + between('court', 890, 1560, [0, '#d9bf96'], [.25, '#8d7a6c'], [1, '#2a3640']) + path('M0,914 Q360,872 720,914 V1560 H0Z', tone('url(#court)'))
  + [960, 1040, 1160, 1320].map(y => line(`M0,${y} Q360,${y - 36} 720,${y}`, '#3a322e', 2.5, 'opacity=".3"')).join('') + altar
  + tree(44, 952, 2.3, leaves.plum, 5) + tree(680, 958, 2.4, leaves.plum, 8)
  + [[40, 220, .95], [680, 220, .95]].map(([x, y, size]) => at(x - 55 * size, y, ornaments.lantern.body, `scale(${size})`)).join(''));

/** A garden at night, for pages that need a calm ground. */
pictureFiles(inThree('ui/propitiousActivity', () => raised('night', 73, 330, blossoms), { up: 'gardenUp', middle: 'garden', down: 'gardenDown' }));
// Here summit itself is passed, as it needs no arguments; the garden above is wrapped in a
// function because raised does.
pictureFiles(inThree('ui/propitiousActivity', summit, { up: 'xr_bg_xrxlUp', middle: 'xr_bg_xrxl', down: 'xr_bg_xrxlDown' }));

// ---- treasures

/** Lacquer with golden bands; open, it shines. */
function chest(isOpen: boolean): string {
  // The seam between body and lid lies at y 0, with the body below it. Each band is 14 wide at the
  // top and 12 at the foot, following the body as it narrows.
  const body = path('M-58,0 H58 L52,50 Q0,58 -52,50Z', edged('#b23a28', '#4d100d', 3)) + path('M-58,0 H58 L57,12 H-57Z', edged('url(#goldStuff)', '#5c2f0a', 2)) + [-36, 36].map(x => path(`M${x - 7},6 h14 l-1,46 h-12Z`, edged('url(#goldStuff)', '#5c2f0a', 2))).join('');
  // The bands stop at -33, short of the crown at -42, because the lid curves down towards its
  // sides.
  const lid = path('M-60,0 Q-60,-40 0,-42 Q60,-40 60,0Z', edged('#cf4a32', '#4d100d', 3)) + path('M-52,-18 Q0,-34 52,-18', outline('#ff9a78', 3, .6)) + [-36, 36].map(x => path(`M${x - 7},0 V${-33} h14 V0Z`, edged('url(#goldStuff)', '#5c2f0a', 2))).join('');
  // The lock reaches from -4 to 20 across the seam, so it is kept apart and put on last.
  const lock = circle(0, 8, 12, edged('url(#goldStuff)', '#5c2f0a', 2.5)) + rect(-2.5, 4, 5, 10, 2, tone('#5c2f0a'));
  if (!isOpen) return body + lid + lock;
  // The order makes the depth: the lid, flattened to half its height and lifted by 26, stands
  // behind; then come the dark opening and the treasure. The body is painted over them and hides
  // whatever reaches below the seam, so coins and gem seem to lie inside.
  return at(0, -26, lid, 'scale(1 .5)') + ellipse(0, -4, 112, 30, edged('#5a1a14', '#4d100d', 3)) + cast('square-coin_gold', -40, -38, 38) + cast('emerald_jade', -6, -46, 40) + cast('square-coin_gold', 12, -30, 36) + body + lock;
}

/**
 * One full wave for time 0 to 1, ending where it began. Callers pass time * 2 for two waves in a
 * run.
 */
const twist = (time: number) => sin(time * 2 * PI);

/** It leaps, for it can be opened. */
const treasure: Effect = { size: [220, 220], frames: 24, rate: 14, draw(time, [light, hue]) {
  // Ten rays stand 36 degrees apart, the odd ones narrower and fainter. Ray 3 at time .5 points to
  // 126 degrees.
  const rays = Array.from({ length: 10 }, (_, index) => at(0, 0, path(`M0,0 L${index % 2 ? 9 : 15},-104 Q0,-110 ${index % 2 ? -9 : -15},-104Z`, tone('url(#beam)', index % 2 ? .3 : .5)), `rotate(${(index + time) * 36})`)).join('');
  // Only the upper half of each wave counts, which gives two hops with a rest between them: 9 high
  // at time .125, on the ground at .375.
  const hop = Math.max(0, twist(time * 2)) * 9;
  const sparks = Array.from({ length: 9 }, (_, index) => {
    // Each spark is .382 of a climb ahead of the one before, and the remainder sends it back to
    // the bottom: spark 3 starts a run at .146.
    const height = (time + index * .382) % 1;
    // A spark has size 0 at the foot and at the top of its climb, so its jump back down can't be
    // seen. The remainder of index * .618 scatters the sparks over a width of 150: spark 2 gets
    // .236 and stands at -39.6.
    return glint((index * .618 % 1 - .5) * 150, 40 - height * 130, (5 + index % 3 * 3) * sin(height * PI), index % 2 ? light : hue);
  }).join('');
  // The chest leans by the same wave that lifts it: 3 degrees one way at the top of a hop, 3 the
  // other way in the middle of the rest.
  return circle(0, 0, 92 + 6 * twist(time), tone('url(#spot)', .75)) + rays + at(0, 26 - hop, chest(true), `rotate(${(3 * twist(time * 2)).toFixed(1)})`) + sparks;
} };

// ---- the lucky bag

/** Red silk, tied with gold. */
function pouch(isOpen: boolean): string {
  // Drawn around the neck, with the mouth a little above y 0. The golden disc is centred at 34,
  // but the word is placed at 47, because text stands on its baseline.
  const belly = path('M-46,-14 C-74,16 -74,66 -34,76 Q0,84 34,76 C74,66 74,16 46,-14Z', edged('url(#cinnabar)', '#5a1611', 3)) + path('M-50,6 Q-58,40 -38,62', outline('#ffb08a', 5, .5))
    + circle(0, 34, 27, edged('#f7d98a', '#8a4a12', 2.5)) + brush('福', 0, 47, 36, `text-anchor="middle" ${tone(cinnabar)}`);
  // Open, the neck is a dark hole seen from above; closed, it is gathered silk.
  const neck = isOpen ? ellipse(0, -18, 104, 32, edged('#6d160d', '#5a1611', 3)) : path('M-30,-16 Q-52,-44 -34,-54 Q-18,-46 -12,-54 Q0,-44 12,-54 Q18,-46 34,-54 Q52,-44 30,-16Z', edged('#d8503a', '#5a1611', 3));
  const cord = path('M-48,-16 Q0,-2 48,-16 L46,-6 Q0,8 -46,-6Z', edged('url(#goldStuff)', '#5c2f0a', 2)) + line('M30,-6 q14,18 4,38 M34,-6 q22,10 20,30', '#e8b04a', 4);
  // An open neck goes behind the belly, whose upper edge then covers its front half; a closed one
  // goes over it. The cord comes last in both cases and hides the join.
  return (isOpen ? neck : '') + belly + (isOpen ? '' : neck) + cord;
}

/** Coins leap out of it, one after the other. */
const bag: Effect = { size: [170, 190], frames: 24, rate: 14, draw(time, [light, hue]) {
  const coins = Array.from({ length: 6 }, (_, index) => {
    // Six coins follow each other at a sixth of a run; at time .5, coin 4 has passed 1 and is at
    // .167 of its next leap.
    const share = (time + index / 6) % 1;
    // Spreads the coins between -1, far left, and 1, far right, the same for a coin in every
    // frame: coin 0 gets -1, coin 1 gets .236.
    const side = (index * .618 % 1 - .5) * 2;
    // A coin grows to 30 in the first quarter of its leap and shrinks in the last .15, so it is
    // tiny when it starts again: 12 at share .1, and 12 again at .94.
    const size = 30 * Math.min(1, share * 4) * (share > .85 ? (1 - share) / .15 : 1);
    // The arc starts at -20, is at about -69 halfway and ends at 24, lower than it began. Half the
    // size is taken off both ways, so a growing coin stays centred on its path. Coins of size 1 or
    // less are left out.
    return size > 1 ? cast('square-coin_gold', side * 74 * share - size / 2, -20 - 190 * share * (1 - share) * 1.5 + 44 * share - size / 2, size) : '';
  }).join('');
  // Width and height change in opposite ways, 1.03 against .97 at time .125, so the bag seems to
  // breathe instead of growing. The coins are painted after it and fall in front. The four glints
  // are a quarter of a run apart and so don't flash together.
  return circle(0, 8, 80 + 4 * twist(time), tone('url(#spot)', .6)) + at(0, 14, ellipse(0, -18, 96, 26, tone('url(#spot)')) + pouch(true), `scale(${(1 + .03 * twist(time * 2)).toFixed(3)} ${(1 - .03 * twist(time * 2)).toFixed(3)})`) + coins
    + [[-52, -60], [58, -46], [-64, 20], [66, 30]].map(([x, y], index) => glint(x, y, 11 * Math.abs(sin((time + index / 4) * PI)), index % 2 ? light : hue)).join('');
} };

/**
 * Code outside knows the two animations by these keys, not by the names used above.
 */
export const beastLights = { beastTreasure: treasure, beastBag: bag };

// ---- its page

const button = (ground: string, mark: Cast) => medallion(ground, cast(mark, 17, 15, 50));

/** A coin lies on it, until it is given. */
const dish = picture(196, 150, ellipse(98, 128, 168, 34, tone(night, .45)) + path('M14,98 Q22,142 98,142 Q174,142 182,98Z', edged('#7a2a1c', '#3a100c', 3)) + path('M34,122 Q98,142 162,122', outline('#e8b04a', 3, .8))
  + ellipse(98, 98, 172, 48, edged('url(#goldStuff)', '#5c2f0a', 3)) + ellipse(98, 97, 144, 36, edged('#9c3424', '#5c2f0a', 2.5)) + ellipse(98, 100, 110, 24, tone('#5d1a12', .6)));

// Chest and pouch are placed so that they rest on their shadows: the chest's lowest point is 54
// below its seam, and 58 + 54 is 112, the middle of the shadow. Moving one means moving the other.
sheet('propitiousActivity', {
  beast_help: button('#2f5a63', 'tied-scroll_wood'), beast_ranks: button('#9a6226', 'trophy-cup_gold'), beast_bag: button('#b5432f', 'swap-bag_gold'),
  beast_shop: button('#2b6f5c', 'shop_gold'), beast_signIn: button('#2f5b8a', 'calendar_rose'),
  beast_box: picture(150, 130, ellipse(75, 112, 128, 20, tone(night, .4)) + at(75, 58, chest(false))), beast_dish: dish,
  beast_pouch: picture(190, 200, circle(95, 104, 94, tone('url(#glow)', .5)) + ellipse(95, 186, 130, 18, tone(night, .35)) + at(95, 92, pouch(false), 'scale(1.15)')),
});

/** Under the bag: a sheet between red curtains. */
const bagSheet = (): Picture => picture(560, 620, round('shine', [0, '#ffe9a8', .95], [.6, '#f6b25a', .4], [1, '#f6b25a', 0]) + paper(560, 620) + rect(22, 22, 516, 576, 12, tone('#b5362a')) + rect(22, 22, 516, 576, 12, tone('url(#shade)'))
  + `<clipPath id="sheet">${rect(22, 22, 516, 576, 12, '')}</clipPath><g clip-path="url(#sheet)">`
  + Array.from({ length: 12 }, (_, index) => at(280, 250, path('M0,0 L26,-420 H-26Z', tone('#ffd98a', .13)), `rotate(${index * 30})`)).join('') + circle(280, 250, 220, tone('url(#shine)'))
  + rect(22, 22, 516, 576, 12, outline(gilt, 2.5, .8)) + cloud(130, 420, 1.2, .4) + cloud(440, 440, 1.3, .4) + '</g>');

// In bagSheet the rays are 420 long, while the edge of the red sheet is only 258 from their
// middle, so rays, shine and clouds are held inside by a clip path.
pictureFiles({ 'ui/propitiousActivity/xr_bg_xrsc.png': bagSheet, 'ui/propitiousActivity/xr_title_fd.png': () => silk('瑞兽福袋'), 'ui/propitiousActivity/shopTitle.png': plaque('瑞兽坊市') });

tabPictures({ beast_shop_tab: 'shop' });
