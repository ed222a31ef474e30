/** The festivals: a lake under lanterns, lit houses on its shores, lights that float on the water and rise into the sky. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, down, round, type Stops } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, type Mood, page } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { plaque } from '../contests/rankings.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, dice, moon, pavilion, ridge } from '../scenery.ts';
import { blossoms, raised } from '../shops/welfare.ts';

/**
 * Paints the festival pages, a lake full of lanterns, the same lake with a stage, and a pawnshop,
 * and registers them with the lanterns, rope, sign and titles shown on top. Builders return markup
 * that is joined from back to front, and gradients are found by their names within one picture.
 * The evening mood has no ridges of its own, because lanternLake places them itself between sky
 * and water. Nothing is exported; loading the module does the registering.
 */
const evening: Mood = {
  light: '#fff1cf', shine: colour => moon(0, 0, 84, colour), stars: true, ridges: [],
  sky: ['#0a1a30', '#123c56', '#3a7080', '#b08b78', '#f4bb80'],
};

/** Of paper, carried by its flame. */
const skyLantern = (x: number, y: number, size: number): string => at(x, y, circle(0, 0, 44, tone('url(#glow)', .9))
  + path('M-15,-20 Q0,-30 15,-20 L11,18 Q0,23 -11,18Z', tone('url(#paperLight)')) + ellipse(0, 18, 20, 6, tone('#fff7d6'))
  + line('M-6,-23 L-5,19 M6,-23 L5,19', '#b8552c', 1.2, 'opacity=".5"'), `scale(${size})`);

/** A lotus of paper with a candle in it, and its light on the water. */
const waterLantern = (x: number, y: number, size: number): string => at(x, y, ellipse(0, 10, 130, 46, tone('url(#glow)', .85))
  + line('M-26,17 H26 M-18,24 H18 M-10,31 H10', '#ffd98a', 2.4, 'opacity=".55"')
  + path('M-30,2 Q-22,-12 -12,-6 Q-10,-20 0,-26 Q10,-20 12,-6 Q22,-12 30,2 Q16,16 0,16 Q-16,16 -30,2Z', tone('#f58aa0'))
  + path('M-14,8 Q-12,-8 0,-18 Q12,-8 14,8 Q0,16 -14,8Z', tone('#ffd3d0')) + path('M0,-12 Q7,0 0,6 Q-7,0 0,-12Z', tone('#fff3b0')), `scale(${size})`);

/** The lake: houses and moon lie on it in long strokes of light. */
function lake(): string {
  // One row of rolls feeds all strokes, three for each: depth, width, then shift to the side.
  // Changing a count, or the order of these calls, therefore moves the strokes that come after it
  // too.
  const roll = dice(17);
  const strokes = (x: number, spread: number, count: number) => Array.from({ length: count }, () => {
    // The same depth sets width, spread and height of a stroke, so that the three agree: low on
    // the page means near, long and widely scattered.
    const depth = roll();
    // At depth 0 a roll adds at most 24.8 to the 16, at depth 1 at most 86.8.
    const width = 16 + roll() * 62 * (.4 + depth);
    // Half the width is taken off so that the stroke is centred on its shifted place. With x 520
    // and all three rolls at .5, the width is 43.9 and the stroke starts at 498.05, at height
    // 1126. Every piece begins with its own M, so the joined text is one path of separate dashes.
    return `M${x + (roll() - .5) * spread * (.5 + depth) - width / 2},${846 + depth * 560} h${width}`;
  }).join('');
  // The water reaches to 1566, a little below the page, so no gap shows at its foot. The strokes
  // around 110 and 640 lie below the two pavilions that lanternLake puts at 92 and 650.
  return between('lake', 820, 1560, [0, '#dba27c'], [.1, '#5b7278'], [.34, '#1f4a5a'], [1, '#0a2230']) + rect(0, 826, 720, 740, 0, tone('url(#lake)'))
    + line(strokes(520, 150, 44), '#ffe2a8', 2.6, 'opacity=".55"') + line(strokes(110, 210, 34), '#ffb56a', 2.4, 'opacity=".5"')
    + line(strokes(640, 180, 26), '#ffb56a', 2.4, 'opacity=".4"');
}

/**
 * The gradient paperLight is defined here, at the very start, for every skyLantern in the picture,
 * including those that come in with ashore. The lake follows the ridges and covers their feet, and
 * the spits of land cover the waterline below the pavilions. Water lanterns grow as they come
 * nearer, from .5 at height 880 to 1.6 at 1400; keep that when adding one. Ashore is painted last,
 * over all of them.
 */
const lanternLake = (ashore = '') => page(between('paperLight', -24, 20, [0, '#f4914e'], [1, '#ffe9a8']) + heaven(evening, 606, 404)
  + ridge({ y: 790, rise: 240, rough: .57, seed: 71, colour: '#5f8288', haze: '#ecb888', depth: 130 }) + cloud(150, 640, 1.7, .3)
  + ridge({ y: 836, rise: 170, seed: 108, colour: '#2a5560', haze: '#a98a7c', depth: 110, pines: 8, towers: [[300, .5], [404, .42]] })
  + cloud(380, 810, 2.6, .28) + lake()
  + pavilion(92, 792, 1.45) + pavilion(650, 800, 1.25) + path('M-10,826 Q120,806 232,834 Q130,852 -10,850Z M730,828 Q620,812 528,838 Q620,854 730,850Z', tone('#12303a'))
  + [[330, 330, .62], [420, 250, .5], [236, 452, .8], [300, 560, .5], [610, 610, .6], [120, 520, .55], [446, 600, .42], [380, 460, .36]]
    .map(([x, y, size]) => skyLantern(x, y, size)).join('')
  + [[300, 880, .5], [430, 900, .6], [210, 940, .75], [560, 960, .8], [380, 1010, .95], [110, 1080, 1.1], [620, 1120, 1.15], [300, 1200, 1.3], [520, 1330, 1.5], [120, 1400, 1.6]]
    .map(([x, y, size]) => waterLantern(x, y, size)).join('')
  + line('M-20,232 Q360,276 740,232', '#1c1114', 6, 'opacity=".5"') + line('M-20,230 Q360,274 740,230', '#b98d4c', 3) + ashore);

/** Heroes are welcomed on a stage in the lake, under two tall lamps. */
const stage = () => down('stone', [0, '#f7e3bd'], [1, '#b98f6c']) + down('rim', [0, '#a4785a'], [1, '#3a2a34'])
  + ellipse(360, 884, 660, 120, tone('#081a26', .45)) + path('M60,846 V872 A300,56 0 0 0 660,872 V846Z', edged('url(#rim)', '#2a1a20', 2.5))
  + ellipse(360, 846, 600, 112, edged('url(#stone)', 'url(#gold)', 5)) + ellipse(360, 846, 500, 88, outline('#b23a2a', 4, .7)) + ellipse(360, 846, 330, 56, outline('#c98f3c', 3, .8))
  + [168, 552].map(x => ellipse(x, 846, 44, 14, tone('#2a1a20', .5)) + rect(x - 5, 640, 10, 204, 3, edged('#8f2f22', '#3a0f0a', 2)) + skyLantern(x, 622, 1.5)).join('');

// The stage has two sky lanterns but no paperLight of its own, so it can only be used inside
// lanternLake. It hides the two farthest water lanterns, at heights 880 and 900.
pictureFiles({
  ...inThree('ui/festival', lanternLake, { up: 'lanternLakeUp', middle: 'lanternLake', down: 'lanternLakeDown' }),
  ...inThree('ui/midAutumnActivity', () => lanternLake(stage()), { up: 'dd_bg_qlyyUp', middle: 'dd_bg_qlyy', down: 'dd_bg_qlyyDown' }),
});

/** A shelf of what was left in pawn. */
const shelf = (y: number, things: readonly (readonly [name: Cast, x: number, size: number])[]): string => things.map(([thing, x, size]) =>
  ellipse(x, y, size * .9, 12, tone('#120a06', .5)) + cast(thing, x - size / 2, y - size * .96, size)).join('')
  + rect(0, y, 720, 16, 0, edged('#8a5a30', '#2a160a', 2)) + rect(0, y + 16, 720, 12, 0, tone('#120a06', .45));

/** The sign of the house hangs at both sides of its name. */
const pawnSign = picture(132, 150, line('M66,0 V18', '#e9bb62', 3) + path('M66,16 L128,78 L66,140 L4,78Z', edged('url(#cinnabar)', 'url(#gold)', 5))
  + brush('当', 66, 100, 64, `text-anchor="middle" ${tone('#fff3cf')}`));

/** A high room of dark wood, with drawers below its shelves. */
const pawnshop = () => page(between('wood', 0, 1560, [0, '#2c170d'], [.22, '#6b4223'], [.6, '#4a2b17'], [1, '#1d0f08']) + rect(0, 0, 720, 1560, 0, tone('url(#wood)'))
  + ellipse(360, 380, 900, 620, tone('url(#glow)', .55))
  + Array.from({ length: 11 }, (_, index) => line(`M${index * 72},0 V1560`, '#1a0c06', 3, 'opacity=".35"')).join('')
  + shelf(430, [['painted-pottery_azure', 44, 74], ['amphora_jade', 116, 68], ['jug_wood', 290, 70], ['painted-pottery_cinnabar', 430, 72], ['amphora_gold', 604, 72], ['jug_azure', 676, 70]])
  + Array.from({ length: 40 }, (_, index) => {
    // Five columns of 144 fill the width of 720, and forty drawers make eight rows. Index 7 is
    // column 2 of row 1, at 296, 608. The first row starts at 476, below the shelf, whose shadow
    // ends at 458.
    const [x, y] = [index % 5 * 144 + 8, 476 + Math.floor(index / 5) * 132];
    // A drawer is 16 smaller than its cell both ways, which leaves the gaps. The inner frame is
    // inset by 9 on every side, and the knob sits at 64, 58, the middle of the drawer.
    return rect(x, y, 128, 116, 6, edged('#5d381d', '#1f0f07', 3)) + rect(x + 9, y + 9, 110, 98, 4, outline('#8a5a30', 2, .7)) + circle(x + 64, y + 58, 11, edged('url(#gold)', '#3a1f0a', 2));
  }).join(''));

// These go into the same folder as the lantern lake, so their names must not repeat those given
// there.
pictureFiles({
  ...inThree('ui/festival', pawnshop, { up: 'pawnshopUp', middle: 'pawnshop', down: 'pawnshopDown' }),
  ...inThree('ui/festival', () => raised('snow', 77, 330, blossoms), { up: 'rechargeDaysUp', middle: 'rechargeDays', down: 'rechargeDaysDown' }),
});

/** Each event of a festival has its own; those that dress their pages themselves bring theirs. */
tabPictures({
  festival_tasks: 'asian-lantern', festival_signIn: 'calendar', festival_rechargeDays: 'coins',
  festival_chosenRecruit: 'throne-king', festival_archery: 'bow-arrow', festival_pawnshop: 'scales', festival_boss: 'crossed-swords',
  festival_luckyBeast: 'lion',
});

// ---- the sign-in

const litSilk: Stops = [[0, '#f0764a'], [.5, '#d8452f'], [1, '#9c2a20']];
/**
 * The silk is chosen by isLit, which also becomes part of the gradient's name, silktrue or
 * silkfalse. The lit and the dark lantern thus never claim the same name with different colours;
 * the fill has to build the name in the same way.
 */
const darkSilk: Stops = [[0, '#4f7480'], [.5, '#345663'], [1, '#213d4a']];

/**
 * The side ribs mirror each other around x 105, the middle of a lantern 210 wide: 62 and 148, 22
 * and 188. They end at 222 at the latest, just above the lower rim at 224.
 */
const ribs = (colour: string) => line('M105,48 V222 M62,50 C22,92 22,178 62,220 M148,50 C188,92 188,178 148,220', colour, 2, 'opacity=".45"');

/** A lantern of silk, wide enough for a gift; a dark one waits for its day. */
const palaceLantern = (isLit: boolean): Picture => picture(210, 256, (isLit ? ellipse(105, 134, 210, 236, tone('url(#glow)', .95)) : '')
  + down(`silk${isLit}`, ...(isLit ? litSilk : darkSilk))
  + round('flame', [0, '#fff0b8', .95], [.6, '#ffc468', .5], [1, '#ffc468', 0])
  + path('M46,44 H164 C212,92 212,178 164,226 H46 C-2,178 -2,92 46,44Z', edged(`url(#silk${isLit})`, isLit ? '#6d1a12' : '#16222f', 2.5))
  + (isLit ? ellipse(105, 132, 170, 176, tone('url(#flame)')) : '') + ribs(isLit ? '#ffe0a0' : '#8fa6ba')
  + line('M105,0 V26', '#e9bb62', 3) + circle(105, 24, 6, tone('url(#gold)'))
  + rect(42, 30, 126, 16, 6, edged(isLit ? 'url(#gold)' : '#7c7458', '#4a2b10', 2)) + rect(42, 224, 126, 14, 6, edged(isLit ? 'url(#gold)' : '#7c7458', '#4a2b10', 2))
  + line('M105,238 V256', '#e9bb62', 3));

/** Lanterns hang from it. */
const rope = picture(720, 40, line('M0,4 Q360,46 720,4', '#1c1114', 5, 'opacity=".5"') + line('M0,2 Q360,44 720,2', '#b98d4c', 3.5));

/** What their pages show, and above it their names. */
sheet('festival', {
  festival_lantern: palaceLantern(false), festival_lantern_lit: palaceLantern(true), festival_rope: rope, festival_pawnSign: pawnSign,
  festival_title_tasks: plaque('远见卓识'), festival_title_signIn: plaque('签到好礼'), festival_title_rechargeDays: plaque('连充馈赠'),
  festival_title_chosenRecruit: plaque('新将招募'),
  festival_title_archery: plaque('箭无虚发'), festival_title_pawnshop: plaque('洛阳典当'), festival_title_boss: plaque('魏将来袭'), festival_title_luckyBeast: plaque('金玉良缘'),
});
