/** Offers that change with the week: gardens behind a moon gate, a merchants' ship, and a terrace under the stars. */
import { at, brush, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, land, type MoodName, moods } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { bamboo, fir, lotus } from '../land/plants.ts';
import { stoneLamp, tree } from '../entrance/loginLandscape.ts';
import { ornaments } from '../ornaments.ts';
import { plaque } from '../contests/rankings.ts';
import { cloud, dice, ridge, stars, water } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';
import { silk } from '../words.ts';

/**
 * Paints three sets of offers: gardens seen through a moon gate, a merchants' ship at its quay,
 * and a terrace for raising stars. The gardens are a table. Themes gives its rows their ids, and
 * from a row come the view through the gate, the title and the tab. The wall, the harbour and the
 * star terrace are single scenes that pass through framed, which clips the body and then lays the
 * gold over its edge. Scenes are strings in painting order, later parts covering earlier ones.
 * Scattered things take their places or sizes from dice with fixed numbers, so they fall the same
 * way in each build.
 */
const { gilt, night } = colours;

/** A view in a golden frame. */
const framed = (width: number, height: number, body: string): Picture => picture(width, height,
  `<clipPath id="pane">${rect(3, 3, width - 6, height - 6, 18, '')}</clipPath><g clip-path="url(#pane)">${body}</g>`
  + rect(3, 3, width - 6, height - 6, 18, outline('url(#gold)', 5)) + rect(10, 10, width - 20, height - 20, 13, outline(gilt, 1.4, .5)));

// ---- the gardens of the themes, which open one after the other

/** A garden's hour, what grows there, and what stands for it on its tabs. */
interface Garden {
  /**
   * Set on a plaque that is saved as a picture of its own, apart from the view.
   */
  title: string;
  /**
   * A key of moods; the sky and both ridges of the view take their colours from it.
   */
  mood: MoodName;
  /**
   * Drawn 64 wide on the tab. Four of the gardens also strew it among their plants, through hung.
   */
  mark: Cast;
  /**
   * The tone at the top of the soil, then the one at its foot.
   */
  ground: [string, string];
  /**
   * Finished SVG in the scene's own coordinates. The scene is moved by 34,14 behind a gate centred
   * on 220,200, so the middle of the opening is at 186,186 here, and with its radius of 180
   * nothing beyond 6 to 366 is seen either way.
   */
  plants: string;
}

/**
 * Being a constant, it has to stand above the table that calls it while the module loads.
 */
const hung = (mark: Cast, seed: number, places: [number, number][]) => {
  const roll = dice(seed);
  // One roll for each place gives a width from 34 up to 48, so a place added at the end leaves the
  // earlier ones as they were.
  return places.map(([x, y]) => cast(mark, x, y, 34 + roll() * 14)).join('');
};

/**
 * The order counts: a garden's id comes from its place, so a new one belongs at the end, or the
 * pictures of those behind it change their names. In the rows of four numbers stand x, y, size and
 * seed. Ginkgo and snow can be called here though they are written further down, because function
 * declarations are hoisted. The negative scale in the last garden mirrors its second tree.
 */
const gardens: Garden[] = [
  { title: '莲华礼', mood: 'night', mark: 'lotus_rose', ground: ['#5f9a94', '#173f52'],
    plants: [[66, 292, 1.5, 1], [300, 300, 1.7, 4], [176, 330, 2.1, 2], [250, 262, 1.1, 6], [110, 254, .9, 7], [330, 258, .9, 9]]
      .map(([x, y, size, seed]) => at(x, y, lotus(seed), `scale(${size})`)).join('') + cast('lotus_rose', 124, 190, 124) },
  { title: '青竹礼', mood: 'spring', mark: 'bamboo_jade', ground: ['#9cc98f', '#2b6b55'],
    plants: [[50, 268, 1.3, 2], [322, 264, 1.35, 3], [104, 282, 1, 5], [264, 284, 1.05, 7], [350, 320, 1.3, 8], [20, 320, 1.25, 9]]
      .map(([x, y, size, seed]) => at(x, y, bamboo(seed), `scale(${size})`)).join('') + at(186, 306, stoneLamp, 'scale(1.1)') },
  { title: '蟠桃礼', mood: 'dawn', mark: 'peach_rose', ground: ['#c9d08a', '#5d7f4a'],
    plants: at(150, 316, tree(5), 'scale(.78)') + hung('peach_rose', 3, [[92, 58], [150, 34], [206, 66], [258, 44], [300, 82], [236, 104], [128, 94]]) + cast('peach_rose', 232, 252, 84) },
  { title: '银杏礼', mood: 'autumn', mark: 'ginkgo-leaf_gold', ground: ['#f0c667', '#9a5a24'],
    plants: ginkgo() + hung('ginkgo-leaf_gold', 8, [[60, 276], [120, 304], [232, 288], [280, 310], [180, 320], [320, 270]]) },
  { title: '瑞雪礼', mood: 'snow', mark: 'snowflake-1_azure', ground: ['#ffffff', '#a9c4d4'],
    plants: [[62, 272, 1.3, 1], [318, 276, 1.45, 3], [252, 262, .95, 5], [122, 264, .9, 6], [20, 320, 1.4, 8]]
      .map(([x, y, size, seed]) => at(x, y, fir(seed, ['#7fa8a0', '#3f6f72', '#264e58'], true), `scale(${size})`)).join('') + at(190, 312, stoneLamp, 'scale(1.1)') + snow() },
  { title: '繁花礼', mood: 'dusk', mark: 'flower-emblem_rose', ground: ['#7fae86', '#2a5a56'],
    plants: at(118, 318, tree(9), 'scale(.84)') + at(330, 330, tree(3), 'scale(-.62 .62)')
      + hung('flower-emblem_rose', 5, [[190, 296], [252, 308], [70, 310], [146, 330]]) },
];

/** Its leaves are gold. */
function ginkgo(): string {
  // Two rolls go to a leaf, first for its radius and then for its colour.
  const roll = dice(14);
  const crown = Array.from({ length: 260 }, (_, index) => {
    // The square root spreads the leaves evenly: without it they would crowd in the middle, as
    // outer rings have more room. It runs from .04 for the first leaf to just under 1 for the
    // last.
    const far = Math.sqrt((index + .5) / 260);
    // A step of 2.4 radians is close to the golden angle, so neighbours in the list land far apart
    // and no spokes appear. The crown is an ellipse round 186,124 that reaches 142 sideways and 82
    // up and down.
    const [x, y] = [186 + Math.cos(index * 2.4) * far * 142, 124 + Math.sin(index * 2.4) * far * 82];
    // Leaves grow lighter upwards and to the right. At the top, y 42, the sum starts at 82 / 60 +
    // 1 = 2.37 and gives one of the two lightest tones. At the foot, y 206, a roll of .1 gives .24
    // - 1.37 + 1 = -.13, which rounds down to -1; no tone has that index, so the darkest is used
    // instead.
    return circle(x, y, 9 + roll() * 9, tone(['#b8741f', '#dd9a2c', '#f4c04a', '#ffe28a'][Math.min(3, Math.floor(roll() * 2.4 + (124 - y) / 60 + (x - 186) / 160 + 1))] ?? '#b8741f', .92));
  }).join('');
  // The crown is put on last: the trunk reaches up to y 150, and leaves hang down to about 206 and
  // hide its top.
  return ellipse(190, 318, 190, 24, tone('#5c2f0a', .35)) + path('M168,320 Q182,240 172,150 L200,150 Q196,240 214,320 Q190,308 168,320Z', tone('#4a2a20')) + crown;
}

function snow(): string {
  const roll = dice(21);
  // Flakes fall over 370 by 370, a little more than the gate lets through, so its opening is
  // covered to the rim. They come last in the garden's plants and so drift in front of the firs.
  return Array.from({ length: 70 }, () => circle(roll() * 370, roll() * 370, 1.4 + roll() * 3, tone('#ffffff', .85))).join('');
}

/** What is seen of a garden through the gate. */
function gardenView({ mood, ground: [light, deep], plants }: Garden): Picture {
  // Uses the first and third layers of the land and skips the second.
  const [far, , middle] = land(moods[mood], 7);
  // The layers are spread first and the numbers follow, so the height and rise given here win over
  // those of the full landscape. The plants end the chain and stand before soil, clouds and hills.
  const scene = at(0, -150, heaven(moods[mood], 470, 290), 'scale(.62)')
    + ridge({ ...far, y: 236, rise: 110, rough: .57, depth: 60 }) + cloud(90, 188, .9, .7)
    + ridge({ ...middle, y: 256, rise: 60, depth: 60, pines: 5, towers: [[300, .45]] }) + cloud(300, 232, 1, .6)
    + down('soil', [0, light], [1, deep]) + path('M-10,262 Q180,236 400,258 V400 H-10Z', tone('url(#soil)')) + plants;
  // The clip has a radius of 180, and the stone ring, 18 broad at 184, covers 175 to 193, so the
  // cut edge of the scene is hidden beneath it. The gold lines at 176 and 192 trim both sides of
  // the ring. Twenty-four strokes, 15 degrees apart, mark the joints of its stones.
  return picture(440, 400, circle(220, 204, 196, tone(night, .35)) + '<clipPath id="gate"><circle cx="220" cy="200" r="180"/></clipPath>'
    + `<g clip-path="url(#gate)">${at(34, 14, scene)}</g>`
    + circle(220, 200, 184, outline('#33434a', 18)) + circle(220, 200, 184, outline('#8fa3a0', 12)) + circle(220, 200, 176, outline('url(#gold)', 4)) + circle(220, 200, 192, outline('url(#gold)', 3))
    + Array.from({ length: 24 }, (_, index) => at(220, 200, line('M0,-178 V-190', '#4c5f64', 2), `rotate(${index * 15})`)).join(''));
}

/** A whitewashed wall under its tiles: the gate is open. */
const wall = framed(680, 470, down('wash', [0, '#c8cfc4'], [.5, '#a9b8b2'], [1, '#6f8a8c']) + rect(0, 0, 680, 470, 0, tone('url(#wash)'))
  + ellipse(340, 240, 760, 560, tone('url(#light)', .8)) + [[30, 190], [600, 150], [70, 360], [560, 380]].map(([x, y]) => ellipse(x, y, 150, 40, tone('#5f7a7c', .12))).join('')
  + down('eaves', [0, '#2b4a55'], [1, '#16303a']) + path('M-10,-10 H690 V40 Q680,58 660,58 H20 Q0,58 -10,40Z', tone('url(#eaves)'))
  + Array.from({ length: 28 }, (_, index) => line(`M${index * 25 + 4},0 V50`, '#4f7682', 5) + circle(index * 25 + 4, 54, 9, edged('#35596a', '#8fb0b4', 1.5))).join('') + rect(-5, 64, 690, 5, 0, tone('url(#gold)'))
  + down('paving', [0, '#7f9290'], [1, '#33505a']) + path('M-10,426 H690 V480 H-10Z', tone('url(#paving)')) + line('M-10,426 H690', '#e6ecd9', 2.5, 'opacity=".7"')
  + [[66, 92], [614, 92]].map(([x, y]) => ellipse(x, y + 58, 150, 150, tone('url(#glow)', .9)) + at(x - 33, y, ornaments.lantern.body, 'scale(.8)')).join('')
  + [[56, 440], [626, 440]].map(([x, y], index) => at(x, y, bamboo(index + 11), 'scale(.95)')).join(''));

/** On it hang the days, as the layout of their list puts them. */
const days = [[56, 48], [152, 70], [251, 85], [350, 88], [448, 81], [547, 66], [647, 40]];
/**
 * The rope passes 16 above the place of a day: the first, at 56,48, gives the point 56,32. That
 * point ends the opening curve, and the others follow as straight stretches. Both ends lie outside
 * the picture, so the rope seems to go on beyond it.
 */
const rope = `M-6,0 Q20,30 ${days.map(([x, y]) => `${x},${y - 16}`).join(' L')} Q680,16 706,-8`;
/**
 * The same rope is drawn three times, from broad to narrow: its shadow, the red cord, and the gold
 * dashes that look like a twist. Strings and knots come from the same list of days, so they move
 * along with the rope.
 */
const garland = picture(700, 230, line(rope, '#4a130d', 10, 'opacity=".35"') + line(rope, '#a93322', 7) + line(rope, '#f0c667', 2.4, 'stroke-dasharray="7 9"')
  + days.map(([x, y]) => line(`M${x},${y - 16} V${y + 2}`, '#a93322', 4) + circle(x, y - 15, 7, edged('url(#gold)', '#7a4a16', 1.5))).join(''));

/**
 * Both states share a square of 26 and one centre, so changing from one to the other moves
 * nothing.
 */
const dot = (isOn: boolean): Picture => picture(26, 26, circle(13, 13, isOn ? 9 : 7, edged(isOn ? 'url(#gold)' : '#d8c08e', '#7a4a16', 2)));

/**
 * The first garden becomes 1899101 and the sixth 1899106. The const assertion keeps a pair as
 * number and garden; without it either half would be typed as a mix of both, and the title
 * couldn't be read below.
 */
const themes = gardens.map((garden, index) => [1_899_101 + index, garden] as const);

// A garden yields three pairs of name and function, and flatMap joins these into the one flat list
// of pairs that Object.fromEntries needs. Wall and garland are finished pictures already.
pictureFiles({
  'ui/timeActivity/ztzg_bg_3.png': wall,
  'ui/timeActivity/ztzg_bg_4.png': garland,
  ...Object.fromEntries(themes.flatMap(([id, garden]) => [
    [`ui/timeActivity/ztzg_icon_${id}.png`, () => gardenView(garden)], [`ui/timeActivity/ztzg_title_${id}.png`, () => plaque(garden.title)],
    [`ui/timeActivity/ztzg_tab_${id}.png`, () => picture(74, 74, cast(garden.mark, 5, 3, 64))],
  ])),
});

// The stamp is moved to its centre at 85,50 before it is turned, so the frame and the words are
// laid out round 0,0 and tilt together. Turned by 10 degrees, its corners reach about 70 sideways
// and 39 up or down, which still fits 170 by 100.
sheet('timeActivity', {
  ztzg_dot: dot(false), ztzg_dot_on: dot(true), ztzg_star: picture(20, 20, glint(10, 10, 0, '#fff') + path('M10,1 L12.7,7 19,7.7 14.3,12 15.7,18.4 10,15.1 4.3,18.4 5.7,12 1,7.7 7.3,7Z', edged('#ffdf6a', '#7a3d0c', 1.6))),
  ztzg_tab_on: picture(118, 118, rect(8, 8, 102, 102, 20, outline('#fff6cf', 15, .55)) + rect(8, 8, 102, 102, 20, outline('#fffbe2', 5)) + rect(12, 12, 94, 94, 17, outline('#e08a1c', 4))),
  stamp_bought: picture(170, 100, at(85, 50, rect(-66, -28, 132, 56, 9, `fill="#fff8e6" fill-opacity=".93" stroke="#a3301f" stroke-width="4.5"`)
    + rect(-59, -21, 118, 42, 5, outline('#a3301f', 1.5, .75)) + brush('已购买', 0, 13, 38, 'text-anchor="middle" fill="#a3301f"'), 'rotate(-10)')),
});

// ---- merchants who come by ship

/** A sail of mats between its battens. */
const sail = (x: number, foot: number, wide: number, tall: number) => {
  // The heights in edge divide by this number, but the left side moves by a fixed .03 a step, so
  // another count of rows would also change the slant of the sail.
  const rows = 6;
  // Gives the left end, the right end and the height of a batten, counted from the foot. For the
  // first sail, at 226 with a width and height of 150, step 0 gives 163, 313 and 262, and step 6
  // gives 190, 268 and 112. The square keeps the right side nearly upright at first and draws it
  // in faster towards the top.
  const edge = (step: number) => [x - wide * (.42 - step * .03), x + wide * (.58 - (step / rows) ** 2 * .3), foot - tall * step / rows];
  // The mast is drawn first, and the cloth hides most of it.
  return line(`M${x},${foot + 40} V${foot - tall - 26}`, '#4a2a1c', 9) + Array.from({ length: rows }, (_, index) => {
    // The upper edge of one strip is the lower edge of the next, so the strips meet.
    const [[left, right, low], [highLeft, highRight, high]] = [edge(index), edge(index + 1)];
    // Both edges sag by the same amount, 4.5 in the middle, half the 9 of the control point;
    // different sags would open gaps between the strips.
    return path(`M${left},${low} Q${(left + right) / 2},${low + 9} ${right},${low} L${highRight},${high} Q${(highLeft + highRight) / 2},${high + 9} ${highLeft},${high}Z`, edged(index % 2 ? '#d0583a' : '#bb4430', '#f0c667', 2.5));
  }).join('') + path(`M${x},${foot - tall - 60} l34,10 -34,12Z`, edged('url(#gold)', '#7a4a16', 1.5));
};

/**
 * The hull follows the sails and hides the feet of the masts, which reach 40 below the cloth.
 * Lanterns and cargo come after the hull, so they stand in front of its rail.
 */
const ship = ellipse(356, 366, 560, 40, tone('#0c2434', .55)) + sail(226, 262, 150, 150) + sail(372, 256, 214, 208) + sail(520, 250, 124, 126)
  + down('hull', [0, '#a8683a'], [.45, '#6f3a22'], [1, '#32170f']) + path('M92,236 Q150,292 300,290 H470 Q560,288 632,216 Q628,320 560,362 H178 Q112,326 92,236Z', edged('url(#hull)', '#e9bb62', 3.5))
  + line('M110,274 Q180,316 300,316 H480 Q570,310 622,262', '#e9bb62', 2.5, 'opacity=".8"') + line('M136,312 Q200,338 300,338 H490 Q560,332 604,300', '#2b130c', 2, 'opacity=".7"')
  + path('M520,236 H620 L606,196 H534Z', edged('#8f2f22', '#f0c667', 2.5)) + path('M506,200 Q530,186 540,168 H600 Q610,186 636,198Z', edged('#2b4a55', '#f0c667', 2.5))
  + [[150, 262], [450, 276], [570, 208]].map(([x, y]) => circle(x, y, 62, tone('url(#glow)', .9)) + ellipse(x, y, 24, 28, edged('url(#cinnabar)', 'url(#gold)', 2))).join('')
  + cast('locked-chest_wood', 250, 236, 64) + cast('swap-bag_gold', 318, 246, 50) + cast('present_cinnabar', 196, 248, 46);

/** Below it lie the goods. */
const harbour = framed(712, 844, at(0, -190, heaven(moods.dusk, 560, 330)) + ridge({ ...land(moods.dusk, 6)[0], y: 262, rise: 200, rough: .57, depth: 100 }) + cloud(120, 176, 1.5, .7)
  + ridge({ ...land(moods.dusk, 6)[2], y: 276, rise: 90, depth: 70, pines: 8, towers: [[110, .7], [650, .6]] }) + cloud(600, 236, 1.6, .6) + water(270, 300, 560, '#c9b48f', '#1d4a5c')
  + at(0, 10, ship) + down('quay', [0, '#8a5a36'], [.05, '#6b3f26'], [1, '#2a1712']) + rect(0, 392, 712, 460, 0, tone('url(#quay)')) + rect(0, 388, 712, 8, 0, tone('url(#gold)'))
  + Array.from({ length: 7 }, (_, index) => line(`M0,${452 + index * 62} H712`, '#24130d', 3, 'opacity=".6"')).join(''));

// The quay is painted over the water from y 392 down to the bottom, more than half of the height,
// and its planks are 62 apart.
pictureFiles({ 'ui/swingGift/cz_bg_jzsh.png': harbour });
sheet('recharge2', { jzsh_title: plaque('商会特惠') });

// ---- a day to raise stars

const dipper = [[96, 186], [164, 150], [226, 160], [286, 190], [312, 244], [404, 252], [426, 184]];

/** Who stands here is nearer to them. */
const starTerrace = framed(680, 440, at(0, -60, heaven(moods.night, 560, 200)) + stars(31, 120, 360)
  + line(`M${dipper.map(one => one.join(',')).join(' L')} L${dipper[3].join(',')}`, '#bfe6ff', 2, 'stroke-dasharray="4 7" opacity=".75"')
  + dipper.map(([x, y], index) => circle(x, y, 26, tone('url(#glow)', .55)) + glint(x, y, index % 3 ? 17 : 23, '#fffbe2')).join('')
  + ridge({ ...land(moods.night, 5)[0], y: 350, rise: 120, rough: .57, depth: 70 }) + cloud(110, 300, 1.5, .5) + ridge({ ...land(moods.night, 5)[2], y: 372, rise: 70, depth: 60, pines: 9, towers: [[610, .7]] })
  + round('beam', [0, '#d8f4ff', .9], [.5, '#7fc8f0', .35], [1, '#7fc8f0', 0]) + ellipse(340, 250, 190, 420, tone('url(#beam)')) + cloud(560, 346, 1.7, .45)
  + down('dais', [0, '#7fa0b4'], [1, '#27465e']) + ellipse(340, 410, 560, 110, tone(night, .45)) + ellipse(340, 402, 540, 100, edged('url(#dais)', '#dff2ff', 3)) + at(340, 402, circleOfSigns, 'scale(.62 .115)')
  + cast('star-formation_gold', 262, 232, 156) + [110, 570].map(x => at(x, 400, stoneLamp, 'scale(1.05)')).join(''));

// The seven stars are joined in order, and the line then returns to the fourth, which closes the
// bowl and leaves the first three as the handle. The first, fourth and seventh shine larger. The
// sign of stars is 156 wide from x 262, so it stands at 340, in the middle of the beam and the
// dais.
pictureFiles({ 'ui/dailyUpStar/mrsx_bg_1.png': starTerrace });

/** A tab, with what its goal asks for. */
const goal = ([words, ...marks]: readonly [string, ...Cast[]]): Picture => picture(264, 88, down('lacquered', [0, '#2f5a63'], [.5, '#1b3a45'], [1, '#0e222b'])
  + rect(3, 4, 258, 80, 16, edged('url(#lacquered)', 'url(#gold)', 3.5)) + rect(10, 11, 244, 66, 11, outline(gilt, 1.3, .5))
  + marks.map((mark, index) => cast(mark, 18 + index * 34, 20, 48)).join('') + brush(words, 34 * marks.length + 36, 56, 36, `${edged('url(#snow)', '#0c1a20', 4)} paint-order="stroke"`));

// The marks on a tab are 48 wide but only 34 apart, so they overlap. The words start behind them:
// one mark ends at 66 and the words begin at 70, two end at 100 and the words begin at 104. The
// ring for the chosen tab is 10 wider and 8 higher than the tab, so it needs an offset of 5 and 4
// to lie round it.
sheet('dailyUpStar', {
  ...family('mrsx_btn_', { 1: ['每日升星', 'star-formation_gold'], 2: ['升星加礼', 'star-formation_gold', 'present_cinnabar'] } as const, goal),
  mrsx_on: picture(274, 96, rect(5, 5, 264, 86, 19, outline('#fff0b0', 9, .5)) + rect(5, 5, 264, 86, 19, outline('#ffc93c', 4))),
  mrsx_lb_meirishengxing: silk('每日升星'), mrsx_lb_shengxingwuci: silk('升星加礼'),
});
