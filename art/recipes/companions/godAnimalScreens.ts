/** Where artefacts are kept: islands of stone in a river of stars, and the mirror in which the player searches for them. */
import { at, brush, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { cloud, dice, pavilion, pine, ridge, stars } from '../scenery.ts';
import { signs } from '../signs.ts';

const { gilt, night } = colours;
const { PI, cos, sin } = Math;

// ---- the river of stars

/** Light that runs from the upper right into the valley: thousands of stars, the densest in its middle. */
function river(): string {
  // The rolls are dealt out in the order in which the loop asks for them, so one call more or
  // fewer per star moves and recolours the stars after it.
  const roll = dice(58);
  // Each T mirrors the control point before it, which gives (280,590) and then (100,1090); moving
  // the first one, 560,250, therefore bends the whole course. Only the blurred bands follow this
  // path. The dust reckons its way by a formula of its own, so whoever moves one has to move the
  // other.
  const course = 'M760,40 Q560,250 420,420 T190,840 T300,1230';
  const dust = Array.from({ length: 420 }, () => {
    const way = roll();
    // Three rolls added together gather near 1.5, so after the subtraction stars crowd about the
    // middle and thin out towards the edges. The bounds widen on the way down: 135 to either side
    // at the top, where way is 0, and 270 at the bottom.
    const spread = (roll() + roll() + roll() - 1.5) * (90 + way * 90);
    // The sine lets the middle of the stream swing: way 0 gives (740,40), way .5 about (516,615),
    // way 1 about (80,1190). A share of the spread goes into y as well, so the stream is strewn
    // along a slant and not in level rows.
    const [x, y] = [740 - 560 * way + 130 * sin(way * 5.4) + spread, 40 + 1150 * way + spread * .35];
    // Two rolls multiplied are mostly small, so large stars are rare: the radius lies between .7
    // and 3, but averages about 1.3. The index into the three colours relies on a roll staying
    // below 1.
    return circle(x, y, .7 + roll() * roll() * 2.3, tone(['#ffffff', '#ffe9b8', '#bff3ff'][Math.floor(roll() * 3)], .35 + roll() * .6));
  }).join('');
  // The bands go from wide and blue to narrow and pale, so that the brightest lies on top, and
  // they are blurred together as one group. The dust is added outside that group and keeps its
  // sharp points. The filter's box is measured without the width of strokes, hence the margins
  // around it for the broad band and its blur.
  return '<filter id="milk" x="-30%" y="-10%" width="160%" height="120%"><feGaussianBlur stdDeviation="26"/></filter>'
    + `<g filter="url(#milk)">${line(course, '#5f8fd0', 210, 'opacity=".26"') + line(course, '#8fd6e6', 110, 'opacity=".3"') + line(course, '#fff3cf', 36, 'opacity=".4"')}</g>` + dust;
}

/** Rings of bronze that turn about each other, with the eight signs on the widest. */
const armillary = (size: number, opacity: number): string => {
  // A ring is an ellipse as wide as the great circle, 600 for a radius of 300, so its ends meet
  // the circle; the smaller its height, the more it seems to tip. The dark stroke is 5 wider and
  // shows 2.5 on either side. The bright line is drawn .45 of the width further in: 5.4 for a
  // width of 12, just inside the bronze.
  const ring = (wide: number, turn: number, width: number) => at(0, 0, ellipse(0, 0, 600, wide, outline('#3a2410', width + 5, .5)) + ellipse(0, 0, 600, wide, outline('url(#bronzeRing)', width))
    + ellipse(0, 0, 600 - width * .9, wide - width * .9, outline('#fff0b8', 1.4, .7)), `rotate(${turn})`);
  // Opacity on the group fades the figure as a whole, so crossing rings do not shine through each
  // other. With a string as its pattern, replace changes the first match only: the scale lands on
  // the outer group and leaves the groups inside alone. At 1.08 the outermost line has a radius of
  // about 339, which still fits a page 720 wide.
  return `<g opacity="${opacity}">${circle(0, 0, 300, outline('#3a2410', 34, .4)) + circle(0, 0, 300, outline('url(#bronzeRing)', 26)) + circle(0, 0, 314, outline('#fff0b8', 1.6, .8)) + circle(0, 0, 286, outline('#fff0b8', 1.6, .8))
    + at(0, 0, signs('#ffe3a0'), 'scale(.94)') + ring(190, -24, 12) + ring(250, 38, 10) + ring(110, 82, 9)}</g>`.replace('<g ', `<g transform="scale(${size})" `);
};
/**
 * Neither the armillary nor the mirror brings this gradient along, so a page that shows one of
 * them must add it too, as both pages here do.
 */
const bronzeRing = down('bronzeRing', [0, '#ffe7a6'], [.45, '#c98f3e'], [1, '#6b3d18']);

/** A small island far away. */
const islet = (x: number, y: number, size: number, colour: string): string => at(x, y, pavilion(4, -12, .42) + pine(-46, 2, .5, colour) + pine(48, 2, .42, colour)
  + path('M-78,0 Q-60,-12 0,-12 T78,0 Q56,26 30,40 Q16,84 0,98 Q-20,66 -34,42 Q-62,24 -78,0Z', tone(colour)) + path('M-78,0 Q-60,-12 0,-12 T78,0 Q40,10 0,10 T-78,0Z', tone('#7fc0a4', .6)) + cloud(0, 66, .7, .5), `scale(${size})`);

/**
 * Painted from the farthest to the nearest, since what comes later covers what came before: sky,
 * stars, river, rings, islets, then ridges with clouds between them. The dusk at the foot has its
 * span written twice, as 1300 to 1560 in the gradient and as 1300 plus 260 in the rectangle; the
 * two must change together, or the darkening ends too early or too late.
 */
const heavens = (): Picture => page(between('heavens', 0, 1560, [0, '#0a1030'], [.28, '#173463'], [.52, '#2f6d8e'], [.7, '#8fa9a8'], [.8, '#f3cf9a'], [.9, '#ffe6b8']) + rect(0, 0, 720, 1560, 0, tone('url(#heavens)'))
  + stars(58, 240, 900) + river() + bronzeRing + at(360, 700, circle(0, 0, 420, tone('url(#glow)', .3)) + armillary(1.08, .4))
  + islet(96, 236, .62, '#2b5a78') + islet(610, 470, .5, '#2f6680') + islet(636, 1010, .56, '#3b6f80')
  + ridge({ y: 1290, rise: 250, rough: .57, seed: 40, colour: '#5f8f9c', haze: '#ffe2b0', depth: 130 }) + cloud(150, 1150, 2, .75) + cloud(600, 1190, 2.3, .8)
  + ridge({ y: 1370, rise: 170, rough: .54, seed: 97, colour: '#2f6370', haze: '#c9c0a0', depth: 170, pines: 12, towers: [[128, .8], [590, .66]] })
  + cloud(360, 1300, 3, .7) + cloud(80, 1380, 2.2, .6) + cloud(660, 1400, 2.4, .6) + between('nearDusk', 1300, 1560, [0, '#0d2a38', 0], [1, '#0d2a38', .9]) + rect(0, 1300, 720, 260, 0, tone('url(#nearDusk)')));

// ---- the mirror

/** Round it seven places are set into the bronze: so many artefacts there are. */
function mirror(): string {
  const roll = dice(12);
  const arms = Array.from({ length: 300 }, (_, index) => {
    // The remainder deals the 300 stars out evenly, a hundred to each arm.
    const [way, arm] = [roll(), index % 3];
    // Arms start a third of a turn apart and wind through 5.2 radians, nearly 300 degrees, from
    // the middle to the rim. The scatter shrinks on the way, from .45 radians to either side down
    // to .25; as the same angle covers more ground farther out, the arms would otherwise fray.
    const angle = arm * 2 * PI / 3 + way * 5.2 + (roll() - .5) * (.9 - way * .4);
    // This runs from 18 to 244, so the stars stay clear of the clip at 256 and none is cut in
    // half.
    const far = 18 + way * 226;
    // Stars shrink outwards: the largest radius is about 4 near the middle and 1.4 at the rim.
    return circle(cos(angle) * far, sin(angle) * far, .9 + roll() * 2.6 * (1.2 - way), tone(['#ffffff', '#ffe2a0', '#a9f2ff', '#e2c4ff'][Math.floor(roll() * 4)], .4 + roll() * .6));
  }).join('');
  // One hooked stroke from the middle outwards; three of them, turned by 0, 120 and 240 degrees,
  // lie beneath the three arms of stars as their haze.
  const swirl = (turn: number, colour: string) => at(0, 0, line('M0,0 Q70,-20 96,40 T30,190 T-150,150', colour, 34, 'opacity=".34"'), `rotate(${turn})`);
  // The order hides the seams. The glass reaches 262 and its contents are clipped at 256, while
  // the dark stroke of the rim, 38 wide about 276, begins at 257 and covers the edge of the glass.
  // The 56 notches make eight to each of the seven jewels, so the pattern meets every jewel alike.
  // A jewel is first moved up to the rim and then turned about the middle. Seven cannot alternate
  // all the way round: the first and the last, side by side, are both cinnabar.
  return '<filter id="whirl" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="15"/></filter>' + round('glass', [0, '#f3ffff'], [.14, '#9fe6ee'], [.4, '#2f6fa6'], [.75, '#1b2c6a'], [1, '#0b1136'])
    + circle(0, 0, 372, tone('url(#glow)', .5)) + circle(0, 0, 290, tone('#170d10', .45)) + circle(0, 0, 262, tone('url(#glass)'))
    + `<clipPath id="inGlass"><circle r="256"/></clipPath><g clip-path="url(#inGlass)"><g filter="url(#whirl)">${swirl(0, '#bff6ff') + swirl(120, '#ffe0a0') + swirl(240, '#cfa8ff')}</g>${arms}</g>`
    + circle(0, 0, 276, outline('#2a160a', 38)) + circle(0, 0, 276, outline('url(#bronzeRing)', 32)) + circle(0, 0, 293, outline('#fff3c4', 2.4)) + circle(0, 0, 259, outline('#fff3c4', 2.4)) + circle(0, 0, 276, outline('#5a3214', 15, .55))
    + Array.from({ length: 56 }, (_, index) => at(0, 0, line('M-6,-276 q6,-8 12,0', '#ffdf95', 2.4, 'opacity=".8"'), `rotate(${index * 360 / 56})`)).join('')
    + Array.from({ length: 7 }, (_, index) => at(0, 0, at(0, -276, circle(0, 0, 27, edged('#3a2010', 'url(#gold)', 5)) + circle(0, 0, 17, edged(`url(#${index % 2 ? 'jade' : 'cinnabar'})`, gilt, 2)) + circle(-5, -6, 4, tone('#fff', .7))), `rotate(${index * 360 / 7})`)).join('');
}

/** It stands on the backs of two clouds of bronze, high above the sea of mist. */
const sanctum = (): Picture => page(between('depths', 0, 1560, [0, '#0d0a26'], [.3, '#2a1d54'], [.52, '#5d3f78'], [.68, '#c27f78'], [.77, '#ffcf94'], [.86, '#ffe9bd']) + rect(0, 0, 720, 1560, 0, tone('url(#depths)')) + stars(7, 220, 860)
  + bronzeRing + at(360, 640, Array.from({ length: 18 }, (_, index) => at(0, 0, path('M0,0 L34,-900 H-34Z', tone('#ffe2a8', index % 2 ? .05 : .09)), `rotate(${index * 20 + 6})`)).join(''))
  + ridge({ y: 1090, rise: 290, rough: .57, seed: 73, colour: '#7d6a94', haze: '#ffd6a4', depth: 140 }) + cloud(120, 900, 1.9, .6) + cloud(620, 930, 2, .6)
  + ridge({ y: 1170, rise: 190, rough: .54, seed: 29, colour: '#4c4a7a', haze: '#e6b59a', depth: 170, pines: 12, towers: [[66, .78], [654, .72]] })
  + path('M138,960 Q180,880 250,880 L276,816 H444 L470,880 Q540,880 582,960 Q470,1016 360,1016 T138,960Z', edged('url(#bronzeRing)', '#3a2010', 4)) + path('M206,946 q14,-34 44,-30 q22,8 8,26 M514,946 q-14,-34 -44,-30 q-22,8 -8,26 M300,960 q60,24 120,0', outline('#5a3214', 6, .7))
  + at(360, 640, mirror()) + cloud(120, 1010, 2.4, .95) + cloud(610, 1020, 2.6, .95) + cloud(360, 1056, 3, .95)
  + between('nearNight', 1000, 1300, [0, '#1c1440', 0], [1, '#150f33', .94]) + rect(0, 1000, 720, 560, 0, tone('url(#nearNight)')) + cloud(180, 1190, 2.6, .16) + cloud(560, 1260, 2.8, .14));

// The painters are handed over uncalled, each with the names for its middle, upper and lower part.
// Names must differ between the two spreads, as an equal key in the second would replace the
// first.
pictureFiles({
  ...inThree('ui/godAnimal', heavens, { middle: 'ss_bg_cj', up: 'ss_bg_cj_shang', down: 'ss_bg_cj_xia' }),
  ...inThree('ui/godAnimal', sanctum, { middle: 'ss_bg_cq', up: 'ss_bg_cq_shang', down: 'ss_bg_cq_xia' }),
});

// ---- parts of screens

/** A place for an artefact: a dais on a rock that floats. */
const island = (): Picture => picture(320, 190, '<clipPath id="rockShape"><path d="M14,54 Q30,34 160,32 T306,54 Q288,92 240,106 Q214,150 164,184 Q118,158 92,110 Q34,94 14,54Z"/></clipPath>'
  + down('rock', [0, '#5b7f86'], [.4, '#345863'], [1, '#132c3a']) + `<g clip-path="url(#rockShape)">${rect(0, 20, 320, 170, 0, tone('url(#rock)'))
  + path('M14,54 L92,110 118,62Z M118,62 L92,110 160,186 176,74Z', tone('#0d2430', .28)) + path('M176,74 L160,186 236,108 250,62Z', tone('#a9d2c8', .12)) + line('M60,74 l20,30 M130,100 l14,44 M204,90 l-14,50 M262,72 l-24,30', '#dff3e6', 2, 'opacity=".3"')}</g>`
  + down('turf', [0, '#a9d9a0'], [1, '#4d957f']) + ellipse(160, 50, 296, 50, edged('url(#turf)', '#24505a', 2.5)) + pine(34, 50, .7, '#245a58') + pine(290, 52, .6, '#245a58')
  + at(160, 44, circle(0, 8, 92, tone('#0d2430', .5)) + circle(0, 0, 90, edged('#dfe8dc', 'url(#gold)', 5)) + circle(0, 0, 70, edged('#7fb4ac', '#2a5a60', 3)) + circle(0, 0, 52, outline('#eafff4', 3, .9)) + at(0, 0, signs('#f7e2a8'), 'scale(.3)'), 'scale(1 .3)')
  + cloud(40, 116, .5, .55) + cloud(270, 128, .46, .5));

/** The same, large, for the one that the player looks after. */
const dais = (): Picture => picture(440, 150, at(220, 70, circle(0, 14, 208, tone('#08161d', .5)) + circle(0, 0, 206, edged('#1d4655', 'url(#gold)', 7)) + circle(0, 0, 182, outline('#8ff0c4', 4, .9)) + circle(0, 0, 168, edged('#cfe0d4', '#1b3c48', 3))
  + at(0, 0, signs('#1f5a63'), 'scale(.6)') + circle(0, 0, 108, edged('#2f7a78', 'url(#gold)', 4)) + circle(0, 0, 76, outline('#eafff4', 3, .8)), 'scale(1 .31)'));

/** A word in the brush face beside its sign. */
const tab = (word: string, sign: Cast, isOpen: boolean): Picture => picture(170, 72, `<g opacity="${isOpen ? 1 : .72}">${cast(sign, 18, 12, 48)}</g>` + brush(word, 76, 50, 38, isOpen ? 'fill="#fffaf0" stroke="#0d3a30" stroke-width="5" paint-order="stroke"' : 'fill="#d9cfae"'));

/**
 * A medallion is a whole picture; only its body is taken here, so that it can be set 6 in from the
 * corner of a larger one.
 */
const privilege = (isActive: boolean): Picture => picture(96, 96, `<g opacity="${isActive ? 1 : .94}">${at(6, 6, medallion(isActive ? '#8e2f55' : '#3b4a55', cast(isActive ? 'ticket_gold' : 'ticket_silver', 17, 14, 50)).body)}</g>`);

/** Two words in a seal, pressed on at a slant. */
const stamp = (first: string, second: string, colour: string): Picture => picture(104, 104, at(52, 52, rect(-41, -41, 82, 82, 13, edged(colour, gilt, 2.5)) + rect(-34, -34, 68, 68, 9, outline('#fff3d3', 2, .8))
  + brush(first, -31, 3, 35, 'fill="#fff3d3"') + brush(second, -3, 29, 35, 'fill="#fff3d3"'), 'rotate(-12)'));

const round3 = (fill: string, sign: Cast): Picture => medallion(fill, cast(sign, 17, 14, 50));
/**
 * Grounds of the round buttons: red is kept for the search and plum for rebirth, while teal and
 * amber are shared by several.
 */
const [teal, amber, red, plum] = ['#2f5a63', '#9a6226', '#b5432f', '#6a3a86'];

// Island and dais are passed as functions, the rest as finished pictures. Where a picture has four
// numbers at its end, they mark a middle field by x, y, width and height: 40, 10, 40, 20 in a
// plate of 120 by 40 leaves 40 at the sides and 10 above and below. Points and round corners must
// stay outside that field, so change it along with the size. Tabs come in pairs, the name ending
// in 2 being the open one.
sheet('godAnimal', {
  ss_island: island, ss_dais: dais,
  /** Below an island: the artefact's name, on paper between two golden points. */
  ss_plate: picture(120, 40, path('M14,2 H106 L118,20 106,38 H14 L2,20Z', edged('url(#paper)', 'url(#gold)', 3)) + path('M18,6 H102 L111,20 102,34 H18 L9,20Z', outline('#b98d4c', 1, .5)), [40, 10, 40, 20]),
  ss_place: picture(44, 44, circle(22, 23, 19, tone(night, .5)) + circle(22, 22, 18, edged('url(#jade)', 'url(#gold)', 3))),
  ss_add: picture(76, 76, circle(38, 38, 36, tone('url(#glow)', .9)) + circle(38, 38, 28, edged('url(#jade)', 'url(#gold)', 4)) + line('M38,25 V51 M25,38 H51', '#0c3b33', 9, 'opacity=".4"') + line('M38,25 V51 M25,38 H51', '#ffffff', 6)),
  ss_closed: picture(76, 76, circle(38, 38, 28, edged('#22404c', 'url(#gold)', 3.5)) + cast('padlock_gold', 20, 18, 36)),
  /** What the overview offers. */
  ...family('ss_btn_', {
    mine: [teal, 'cauldron_gold'], book: [teal, 'open-book_gold'], gains: [teal, 'upgrade_jade'], melt: [amber, 'fire-bowl_cinnabar'], search: [red, 'compass_gold'], shop: [amber, 'shop_gold'],
    swap: [teal, 'card-exchange_gold'], off: [amber, 'exit-door_silver'], reborn: [plum, 'lotus-flower_rose'], odds: [teal, 'perspective-dice-six-faces-random_gold'], help: [teal, 'scroll-unfurled_gold'],
  } as Record<string, [string, Cast]>, ([fill, sign]) => round3(fill, sign)),
  ss_deployed: stamp('上', '阵', '#b8301f'), ss_active: stamp('激', '活', '#2f8a73'),
  ss_ribbon: picture(72, 32, path('M2,2 H70 L63,16 70,30 H2 L9,16Z', edged('url(#cinnabar)', gilt, 1.6))),
  bb_art_1py: tab('升级', 'upgrade_silver', false), bb_art_1py2: tab('升级', 'upgrade_gold', true),
  bb_art_3sx: tab('升星', 'falling-star_silver', false), bb_art_3sx2: tab('升星', 'falling-star_gold', true),
  ss_icon_sqtq1: privilege(false), ss_icon_sqtq2: privilege(true),
  /** What is below the mirror lies on dark silk. */
  ss_silk: picture(120, 120, rect(2, 2, 116, 116, 18, `fill="#17103a" fill-opacity=".78" stroke="url(#gold)" stroke-width="2.5"`) + rect(8, 8, 104, 104, 13, outline(gilt, 1.2, .35)), [30, 30, 60, 60]),
  /** Behind one that has come: a field of dusk between two threads of gold, and the light that turns in it. */
  ss_scroll: picture(200, 330, down('scroll', [0, '#1b1245'], [.5, '#6b2f52'], [1, '#1b1245']) + rect(0, 0, 200, 330, 0, tone('url(#scroll)', .96)) + rect(0, 4, 200, 4, 0, tone('url(#gold)')) + rect(0, 322, 200, 4, 0, tone('url(#gold)')) + rect(0, 13, 200, 1.4, 0, tone(gilt, .5)) + rect(0, 315, 200, 1.4, 0, tone(gilt, .5)), [10, 30, 180, 270]),
  ss_rays: picture(320, 320, at(160, 160, circle(0, 0, 158, tone('url(#glow)')) + Array.from({ length: 14 }, (_, index) => at(0, 0, path('M0,0 L20,-156 H-20Z', tone('url(#rays)', index % 2 ? .5 : .85)), `rotate(${index * 360 / 14})`)).join('') + circle(0, 0, 64, tone('url(#light)')))),
  ss_sparks: picture(130, 250, [[26, 40, 15], [88, 24, 8], [60, 92, 10], [22, 150, 8], [92, 176, 14], [44, 214, 9], [108, 118, 6]].map(([x, y, size]) => glint(x, y, size, '#fff3c4')).join('')),
  ss_art_found: picture(420, 110, path('M10,55 L60,20 H360 L410,55 360,90 H60Z', tone('url(#band)')) + brush('神器出世', 210, 82, 84, 'text-anchor="middle" fill="url(#snow)" stroke="#8f2417" stroke-width="9" paint-order="stroke" stroke-linejoin="round"')),
  ss_gift: picture(48, 48, cast('present_jade', 4, 3, 40)),
  ss_discount: picture(66, 36, path('M2,4 Q2,2 4,2 H58 L64,18 58,34 H4 Q2,34 2,32Z', edged('url(#cinnabar)', gilt, 2))),
});
