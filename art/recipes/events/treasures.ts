/** Treasures of the Eastern Han: a vault of dark brick, in which coins still grow on bronze trees, and its chest on a dais of stone. */
import { at, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles } from '../../register.ts';
import { page } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cast } from '../icons.ts';
import { dice } from '../scenery.ts';
import { eventPage } from './pages.ts';

const { night } = colours;
const { cos, sin, PI } = Math;

/** Rounds of bricks that lead towards the light at the vault's end. */
const arches = [470, 400, 338, 286, 242].map((radius, depth) => {
  // Pairs run from the dark outer arch to the light inner one, one for each radius. A sixth radius
  // would need a sixth pair, or taking the pair apart would throw.
  const [brick, gap] = [['#173036', '#0a1a20'], ['#21424a', '#10262c'], ['#30575a', '#183438'], ['#4c7268', '#24484a'], ['#7d8f70', '#3c5c54']][depth];
  const count = 26 - depth * 2;
  // One more joint than there are bricks, since both ends of the half circle need one. The outer
  // arch has 26 bricks, the innermost 18.
  const joints = Array.from({ length: count + 1 }, (_, index) => {
    // From PI to two PI the sine is negative, which on a page whose y grows downwards means over
    // the top. In the outer arch, index 13 points straight up.
    const turn = PI + index * PI / count;
    return `M${cos(turn) * radius},${sin(turn) * radius} L${cos(turn) * (radius - 60 + depth * 8)},${sin(turn) * (radius - 60 + depth * 8)}`;
  }).join('');
  const courses = Array.from({ length: 9 }, (_, index) => `M${-radius},${index * 52 + 20} h${60 - depth * 8} M${radius},${index * 52 + 20} h${-60 + depth * 8}`).join('');
  const shape = (size: number) => `M${-size},480 V0 A${size},${size} 0 0 1 ${size},0 V480Z`;
  // The opening is painted last, over the inner ends of the joints. As the radii fall, each
  // smaller arch then lies within the opening before it: the first opens at 410 and the second
  // begins at 400.
  return path(shape(radius), edged(brick, '#081419', 5)) + line(joints + courses, gap, 3) + path(shape(radius - 60 + depth * 8), edged(gap, '#081419', 3));
}).join('');

/** A tree of bronze whose leaves are coins. */
function moneyTree(x: number, y: number, side: number): string {
  // The square hole is .56 of the coin's size, so it shrinks with the coin.
  const coin = (left: number, top: number, size: number) => circle(left, top, size, edged('url(#gold)', '#4a3210', 1.8)) + rect(left - size * .28, top - size * .28, size * .56, size * .56, 1, tone('#3c2a10'));
  const tiers = [0, 1, 2, 3].map(tier => {
    // Higher tiers are shorter: the lowest sits at -150 and reaches 104, the topmost at -432 and
    // reaches 47.
    const [height, reach] = [-150 - tier * 94, 104 - tier * 19];
    // Both hands share one drawing, mirrored through the sign of x. The middle coin hangs 10
    // higher than its neighbours, to follow the arch of the branch.
    return [-1, 1].map(hand => line(`M0,${height + 26} C${hand * reach * .4},${height + 20} ${hand * reach * .7},${height - 30} ${hand * reach},${height - 8}`, '#3f6a58', 7)
      + line(`M0,${height + 24} C${hand * reach * .4},${height + 18} ${hand * reach * .7},${height - 32} ${hand * reach},${height - 10}`, '#9cc0a0', 2)
      + [.34, .66, 1].map((share, index) => line(`M${hand * reach * share},${height - 6 - (index === 1 ? 12 : 0)} v18`, '#9cc0a0', 2) + coin(hand * reach * share, height + 20 - (index === 1 ? 10 : 0), 12 - tier)).join('')).join('');
  }).join('');
  // The patina gradient is not made here but in the vault, so a page that wants such a tree has to
  // define it too.
  return at(x, y, ellipse(0, 6, 150, 34, tone(night, .55)) + path('M-50,0 Q-46,-44 -22,-62 Q0,-74 22,-62 Q46,-44 50,0 Q0,16 -50,0Z', edged('url(#patina)', '#0d2420', 3))
    + line('M-38,-14 Q0,0 38,-14 M-30,-36 Q0,-24 30,-36', '#b9d4b0', 2, 'opacity=".5"') + rect(-6, -470, 12, 412, 5, edged('url(#patina)', '#0d2420', 2.5)) + tiers
    + at(0, -486, cast('bird-mask_gold', -34, -34, 68)), `scale(${side} 1)`);
}

/**
 * Without as const the rows would widen to lists of mixed strings and numbers, and the sums on x,
 * y and size would not compile.
 */
const jars = [['painted-pottery_cinnabar', 146, 1010, 84], ['amphora_jade', 214, 1040, 70], ['jug_wood', 506, 1038, 74], ['painted-pottery_azure', 574, 1012, 86]] as const;

function vault(): Picture {
  const roll = dice(25);
  // Joints fan out from the middle, 62 apart at the far edge and 230 apart at the foot of the
  // page. The cross joints widen too, from 42 to 170, which makes the floor seem to lie flat.
  const slabs = Array.from({ length: 11 }, (_, index) => line(`M${360 + (index - 5) * 62},952 L${360 + (index - 5) * 230},1560`, '#0a1a1e', 3, 'opacity=".6"')).join('')
    + [978, 1020, 1086, 1180, 1310, 1480].map(y => line(`M0,${y} H720`, '#0a1a1e', 3, 'opacity=".5"')).join('');
  const strewn = Array.from({ length: 34 }, () => {
    // One roll sets both place and size: a coin further down counts as nearer and is drawn larger,
    // 14 wide at 1040 and up to 30 at 1300.
    const [x, depth] = [roll() * 720, roll()];
    return ellipse(x, 1040 + depth * 260, 14 + depth * 16, 7 + depth * 7, edged('#f2c562', '#5f3d10', 1.4));
  }).join('');
  // The arches' legs run down to 1000, and the floor, whose edge lies between 950 and 980, is laid
  // over them. The dais follows the strewn coins and hides those beneath it. Its steps go from the
  // widest and lowest to the smallest and highest, each above a dark copy 16 lower that serves as
  // its side.
  return page(between('wall', 0, 980, [0, '#07151b'], [.6, '#12303a'], [1, '#0e252c']) + rect(0, 0, 720, 1560, 0, tone('url(#wall)'))
    + down('patina', [0, '#8fb596'], [.45, '#4f7f6a'], [1, '#23483f']) + round('far', [0, '#fff6d2'], [.35, '#ffdc8c'], [.7, '#d9924a', .85], [1, '#7a4a2c', 0])
    + at(360, 520, arches + ellipse(0, 150, 400, 720, tone('url(#far)')))
    + between('floor', 940, 1560, [0, '#c08a52'], [.1, '#5f6a5c'], [.4, '#274348'], [1, '#0a1c22']) + path('M0,980 Q360,920 720,980 V1560 H0Z', tone('url(#floor)')) + slabs
    + ellipse(360, 1000, 660, 150, tone('url(#glow)', .7)) + moneyTree(92, 1010, 1) + moneyTree(628, 1010, -1)
    + jars.map(([thing, x, y, size]) => ellipse(x, y + size * .46, size * 1.1, 20, tone(night, .5)) + cast(thing, x - size / 2, y - size / 2, size)).join('') + strewn
    + [[470, 78, 46], [370, 60, 22], [280, 46, 0]].map(([width, height, y]) => ellipse(360, 960 + y + 16, width, height, tone('#24302e')) + ellipse(360, 960 + y, width, height, edged('#b9b491', '#4c4a38', 3)) + ellipse(360, 960 + y, width * .88, height * .8, outline('#7a7454', 2, .7))).join('')
    + ellipse(360, 950, 420, 130, tone('url(#glow)', .6)));
}

eventPage('midAutumnActivity/dhmb', '东汉秘宝', 'open-treasure-chest', vault);

/** As it stands there before it springs open. */
const chest = (): Picture => picture(240, 240, circle(120, 126, 116, tone('url(#glow)', .5)) + ellipse(120, 214, 190, 28, tone(night, .45)) + cast('locked-chest_gold', 4, 16, 232));

pictureFiles({ 'ui/midAutumnActivity/dhmbChest.png': chest, 'ui/midAutumnActivity/lanternShopTitle.png': plaque('庆典坊市') });
tabPictures({ festival_shop_tab: 'shop' });
