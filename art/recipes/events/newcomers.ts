/** What greets new and returning players: calendars, first tasks, gifts for staying and for coming back. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page, type Part } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { stoneLamp, tree } from '../entrance/loginLandscape.ts';
import { ornaments } from '../ornaments.ts';
import { heroHead, medal } from '../portraits.ts';
import { cloud, dice, moon, pavilion, ridge, stars, water } from '../scenery.ts';
import { silk } from '../words.ts';

/**
 * Composes scenes and small ornaments as SVG strings and registers them, under file paths or as
 * named entries of a sheet, for the windows that greet players. A scene is a chain of strings in
 * painting order: sky first, then ridges, clouds and foreground, with side shading or glints last,
 * so moving a piece changes what covers what. Gradients made by down and round are named by their
 * first argument and used as url(#name) within the same picture. The wide scenes go through view,
 * which clips them and lays the golden frame on top. Daybreak, homecoming, maelstrom and fireworks
 * are composed while the module loads; the gardens and the seven prizes are handed over as
 * functions.
 */
const { gilt, night } = colours;

/** A view in a golden frame, at the head of a window. */
const view = (width: number, height: number, body: string): Picture => picture(width, height,
  `<clipPath id="view${height}"><rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="14"/></clipPath><g clip-path="url(#view${height})">${body}</g>`
  + rect(3, 3, width - 6, height - 6, 14, outline('url(#gold)', 5)) + rect(8, 8, width - 16, height - 16, 10, outline(gilt, 1.4, .55)));

/** Light that falls in rays from a point. */
const rays = (x: number, y: number, length: number, colour: string, opacity: number): string => at(x, y, Array.from({ length: 20 }, (_, index) =>
  path(`M0,0 L${length * .07},${length} H${-length * .07}Z`, `fill="${colour}" opacity="${opacity * (index % 2 ? .5 : 1)}" transform="rotate(${index * 18})"`)).join(''));

// ---- the calendar of eight days

/** The sun rises over the clouds; a terrace awaits who comes. */
const daybreak = view(656, 384, down('morning', [0, '#2d5d7c'], [.34, '#6fa0a8'], [.62, '#f2cf9c'], [1, '#ffe9c4']) + rect(0, 0, 656, 384, 0, tone('url(#morning)'))
  + rays(452, 176, 620, '#fff3c4', .16) + moon(452, 176, 62, '#fffbe6')
  + ridge({ y: 300, rise: 150, rough: .57, seed: 421, colour: '#8fb0ae', haze: '#f6dfb4', depth: 70 }) + cloud(140, 214, 1.3, .85)
  + ridge({ y: 346, rise: 130, seed: 208, colour: '#4f8485', haze: '#e3d3ac', depth: 80, pines: 6 }) + pavilion(300, 286, .46) + cloud(560, 268, 1.5, .9) + cloud(236, 300, 1.6, .85)
  + down('terrace', [0, '#dfe2cf'], [1, '#7d968f']) + ellipse(452, 372, 420, 78, tone(night, .25)) + ellipse(452, 364, 410, 74, edged('url(#terrace)', '#f6ecc8', 3))
  + ellipse(452, 364, 330, 54, outline('#f6ecc8', 2, .8)) + at(636, 366, stoneLamp, 'scale(.7)') + at(276, 366, stoneLamp, 'scale(.7)')
  + `<linearGradient id="side"><stop stop-color="${night}" stop-opacity=".74"/><stop offset=".5" stop-color="${night}" stop-opacity="0"/></linearGradient>`
  + rect(0, 0, 656, 384, 0, tone('url(#side)')));

/** A day's tablet: its light tone, its deep tone and its rim. */
const tablet = ([light, deep, rim]: string[], more = ''): Picture => picture(156, 236, down(`tablet${deep.slice(1)}`, [0, light], [1, deep])
  + rect(3, 6, 150, 227, 16, tone(night, .28)) + rect(3, 3, 150, 226, 16, edged(`url(#tablet${deep.slice(1)})`, rim, 4)) + rect(9, 9, 138, 214, 11, outline('#fffbe8', 1.5, .6))
  + path('M9,20 Q9,9 20,9 H136 Q147,9 147,20 V50 H9Z', tone(deep, .75)) + line('M9,50 H147', '#fffbe8', 1.4, 'opacity=".6"')
  + ellipse(78, 122, 150, 138, tone('url(#light)', .5)) + more);

// ---- that of seven

const garden = (part: Part) => cut(page(down('spring', [0, '#2b4f74'], [.2, '#6790ab'], [.38, '#d9b9b4'], [.5, '#fbe0bd'])
  + rect(0, 0, 720, 1560, 0, tone('url(#spring)')) + moon(540, 420, 60, '#fffbe8')
  + ridge({ y: 860, rise: 330, rough: .57, seed: 62, colour: '#9aa9bb', haze: '#fbe0c4', depth: 170 }) + cloud(150, 640, 1.8, .8)
  + ridge({ y: 930, rise: 230, seed: 77, colour: '#5f8497', haze: '#ead0bd', depth: 190, pines: 6, towers: [[150, .9]] }) + cloud(610, 780, 1.9, .85)
  + water(980, 190, 540, '#ead0bd', '#4b7d8c') + down('lawn', [0, '#5f9183'], [.3, '#2f625f'], [1, '#123837'])
  + path('M0,1110 Q180,1050 380,1064 T720,1100 V1560 H0Z', tone('url(#lawn)')) + line('M0,1110 Q180,1050 380,1064 T720,1100', '#fdf0cf', 2, 'opacity=".5"')
  + [[70, 1140], [650, 1132]].map(([x, y]) => at(x, y, stoneLamp, 'scale(1.1)')).join('') + at(640, 1100, tree(3), 'scale(.9)') + cloud(120, 1420, 2.2, .2)), part);

/** What a day brings, in its own light: a thing, or somebody. */
function prize(mark: Cast | number): Picture {
  // A number is turned into a string and looked up as a hero's head, set in a medal at twice its
  // size; a string is a Cast and is drawn as a thing. The thing starts at x 80 and is 180 wide, so
  // its middle is at 80 + 90 = 170, the centre of the halo.
  const disc = typeof mark === 'number' ? at(70, 70, medal(heroHead(`${mark}`)).body, 'scale(2)') : cast(mark, 80, 76, 180);
  // Halo, rays and rings are laid down before the disc, and the glints after it, so the prize
  // covers the rays and the sparkles stay on top. The rays reach 168 from the centre at 170, and
  // their outer corners about 168.4, so they just fit the picture of 340. The halo's last stop has
  // opacity 0, which lets it fade out with no visible rim.
  return picture(340, 340, round('halo', [0, '#fffbe6', .95], [.5, '#ffe4a6', .7], [1, '#ffd27a', 0]) + rays(170, 170, 168, '#fff6cf', .35)
    + circle(170, 170, 168, tone('url(#halo)')) + circle(170, 170, 126, outline('url(#gold)', 5)) + circle(170, 170, 117, outline('#fffbe8', 1.6, .8)) + disc
    + glint(296, 82, 20, '#fffbe2') + glint(48, 250, 15, '#fffbe2') + glint(70, 66, 10, '#fffbe2'));
}

/**
 * The place in this list is the day: the first entry becomes qr_art_1 and the seventh qr_art_7.
 * The two heroes stand second and last, on the days that the two banners of the sheet below speak
 * of, so a reordering has to keep them there.
 */
const prizes: (Cast | number)[] = ['medicine-pills_jade', 205020, 'token_violet', 'potion-ball_azure', 'compass_gold', 'token_gold', 205030];

/**
 * The white crescent is the gloss. Its upper arc has radius 33 and runs just inside the gilt ring
 * of 34; the flatter arc back leaves a band from about y 13 to y 28 in the middle. The dark disc
 * sits 2 lower than the jade one, so that a sliver of it shows below as a shadow.
 */
const seal = picture(92, 92, circle(46, 48, 42, tone(night, .4)) + circle(46, 46, 41, edged('url(#jade)', 'url(#gold)', 4)) + circle(46, 46, 34, outline(gilt, 1.4, .6))
  + path('M14,38 A33,33 0 0 1 78,38 A45,32 0 0 0 14,38Z', tone('#fff', .16)));

/**
 * It is 16 wider and higher than the seal, so it needs an offset of 8 on either side to lie round
 * it: 46 + 8 gives its centre of 54. The yellow ring begins at radius 45.5, outside the seal's own
 * edge at 43, and the broad glow ends at 53, within the picture.
 */
const sealFrame = picture(108, 108, circle(54, 54, 48, outline('#ffe9a0', 10, .45)) + circle(54, 54, 48, outline('#ffc93c', 5)) + circle(54, 54, 51, outline('#fff6cf', 1.4)));

// The whole garden is composed anew for each of the three files and then cut. The part is used for
// nothing but the cut, so the pieces come from the same landscape and meet at their edges.
// Anything in garden that depended on the part would show as a seam.
pictureFiles({
  'ui/sevenLogin/qt_bg_datu.jpg': () => garden('middle'), 'ui/sevenLogin/qt_bg_datuUp.jpg': () => garden('up'), 'ui/sevenLogin/qt_bg_datuDown.jpg': () => garden('down'),
});

// The seal and its frame share a sheet but are separate pictures, so the frame can be laid over a
// seal or left away.
sheet('sevenLogin', { qt_bannerr_01: silk('两日迎玉衡'), qt_bannerr_02: silk('七日引惊雷'), qt_seal: seal, qt_seal_frame: sealFrame });
// The names count from 1 while the list counts from 0, so prizes[1], the first hero, becomes
// qr_art_2. The mapping itself draws nothing: it makes functions that call prize when they are
// run.
sheet('sevenLogin2', Object.fromEntries(prizes.map((mark, index) => [`qr_art_${index + 1}`, () => prize(mark)])));
// A tablet's gradient is named after its deep tone without the leading sign, as in tablet98968c.
// The deep tone must therefore be a plain hex colour, and tablets of different deep tones get
// different names. The rim is used only as an edge, which is why the middle tablet can take the
// gold gradient there; it is also the one with glints.
sheet('sevenLogin3', {
  btdl_scene: daybreak,
  /** Taken, to be taken, still to come. */
  btdl_bg_0003: tablet(['#cfcdc4', '#98968c', '#7d7b72']),
  btdl_bg_0004: tablet(['#ffe6a2', '#d9882f', 'url(#gold)'], glint(134, 64, 12, '#fffbe2') + glint(24, 176, 9, '#fffbe2')),
  btdl_bg_0005: tablet(['#d8e6c2', '#7fa377', '#4c7c52']),
});

// ---- first tasks

/** Where all waters end: a maelstrom under the stars. */
function maelstrom(): Picture {
  // The number given to dice is fixed, and two rolls are taken for a ring, in order. One more roll
  // inside the loop would change the line widths of the rings after it.
  const roll = dice(5);
  // Nine rings of foam, from the eye outwards, drawn round 0,0; the caller moves them to the eye
  // of the whirl at 452,326.
  const foam = Array.from({ length: 9 }, (_, ring) => {
    // Full width and height of the ring's ellipse. The innermost is 150 by 26 and the ninth 758 by
    // 146, wider than the view itself, whose clip trims it.
    const [wide, high] = [150 + ring * 76, 26 + ring * 15];
    // The first arc runs from left to right through the bottom, the near half of the ring; the
    // second goes back over the top but starts at .9 of the half width and stops at .6, so the
    // ring stays open and seems to turn. Opacity falls outwards, from .62 to .22 and from .5 to
    // .18; with these steps it would drop below zero from a fourteenth ring on.
    return path(`M${-wide / 2},0 A${wide / 2},${high / 2} 0 0 0 ${wide / 2},0`, outline('#bfe9ff', 2 + roll() * 3, .62 - ring * .05))
      + path(`M${wide / 2 * .9},${-high * .2} A${wide / 2},${high / 2} 0 0 0 ${-wide / 2 * .6},${-high * .38}`, outline('#8f9dff', 2 + roll() * 2, .5 - ring * .04));
  }).join('');
  // The sea is painted after the ridge and hides its foot, and the dark pool goes under the foam.
  // The side gradient darkens the left and is clear from .55 of the width, about x 361, so the
  // whirl at x 452 keeps its full light. View adds the frame after all this, and so the shading
  // doesn't dull the gold.
  return view(656, 384, down('abyss', [0, '#0a0f2c'], [.45, '#27326e'], [.62, '#7a6bb0'], [.7, '#e0b9c9']) + rect(0, 0, 656, 384, 0, tone('url(#abyss)'))
    + stars(11, 90, 230) + moon(588, 96, 30, '#f6f0ff')
    + ridge({ y: 300, rise: 140, rough: .57, seed: 96, colour: '#5b5a9a', haze: '#d3b3cc', depth: 60 }) + cloud(520, 206, 1.5, .5)
    + down('sea', [0, '#5d63a8'], [.3, '#2c3a7a'], [1, '#0c1436']) + rect(0, 262, 656, 122, 0, tone('url(#sea)')) + at(452, 326, ellipse(0, 0, 300, 62, tone('#070b24', .8)) + foam)
    + path('M372,352 Q390,326 452,324 Q516,326 532,352 Q452,374 372,352Z', edged('#3b4270', '#aab4f0', 2)) + cloud(60, 330, 1.2, .25)
    + `<linearGradient id="side"><stop stop-color="#070b20" stop-opacity=".7"/><stop offset=".55" stop-color="#070b20" stop-opacity="0"/></linearGradient>`
    + rect(0, 0, 656, 384, 0, tone('url(#side)')));
}

// The call stands here, so the scene is composed while the module loads; what is registered is the
// finished picture.
sheet('newbieActivity', { mx_scene: maelstrom() });

// ---- gifts for time online

/** Sand runs while one plays. */
const clock = picture(176, 150, circle(88, 78, 72, tone('url(#glow)')) + cast('hourglass_gold', 28, 14, 120) + glint(150, 38, 13, '#fffbe2') + glint(28, 108, 9, '#fffbe2'));

// The hourglass starts at x 28 and is 120 wide, which centres it on 88, the middle of the glow and
// of the picture.
sheet('createGift', { cg_clock: clock });

// ---- coming back

/** A gate in autumn, its lanterns lit: somebody has waited. */
const homecoming = view(656, 400, down('evening', [0, '#33355a'], [.36, '#96627a'], [.62, '#f0a96c'], [1, '#ffe0a6']) + rect(0, 0, 656, 400, 0, tone('url(#evening)'))
  + moon(328, 170, 66, '#fff3cf') + ridge({ y: 300, rise: 160, rough: .57, seed: 31, colour: '#b07a6c', haze: '#fbcf96', depth: 70 }) + cloud(130, 200, 1.4, .6)
  + ridge({ y: 340, rise: 120, seed: 19, colour: '#7a4a4c', haze: '#dfa272', depth: 70, pines: 7 }) + cloud(570, 250, 1.5, .65)
  + down('path', [0, '#f3c58a'], [1, '#8a5340']) + down('ground', [0, '#a0604a'], [1, '#4a2a30']) + rect(0, 326, 656, 80, 0, tone('url(#ground)'))
  + path('M292,326 H364 L460,400 H196Z', tone('url(#path)'))
  + [196, 460].map(x => rect(x - 13, 150, 26, 190, 4, edged('#8f2f22', '#4a130d', 2.5)) + rect(x - 19, 330, 38, 16, 3, edged('#b9b0a0', '#5d574c', 2))).join('')
  + rect(170, 168, 316, 20, 4, edged('#a93a28', '#4a130d', 2.5)) + path('M92,112 Q146,150 216,148 H440 Q510,150 564,112 Q524,110 502,78 H154 Q132,110 92,112Z', edged('#2b4a55', '#f0c667', 3))
  + path('M196,82 V146 M262,82 V148 M328,82 V148 M394,82 V148 M460,82 V146', outline('#5f8a91', 2, .6)) + rect(148, 70, 360, 12, 5, edged('#3c6470', '#f0c667', 2)) + rect(262, 150, 132, 56, 6, edged('#24414b', 'url(#gold)', 3)) + brush('归来', 328, 192, 42, 'text-anchor="middle" fill="#ffe9b8"')
  + [[232, 188], [424, 188]].map(([x, y]) => ellipse(x, y + 50, 120, 120, tone('url(#glow)', .9)) + at(x - 33, y - 4, ornaments.lantern.body, 'scale(.6)')).join('')
  + at(6, 372, tree(5), 'scale(.5)') + at(654, 376, tree(8), 'scale(.48)'));

// A view has rounded corners with nothing painted outside them. PNG can keep these transparent;
// JPEG, which serves for the gardens that fill their page, can't.
pictureFiles({ 'ui/backAct/hg_bg_hghd.png': homecoming });

/**
 * Takes the bare name of a gradient, such as jade, and wraps it as url(#jade) itself; a colour
 * code passed here would point to nothing. The points at y 100 on both sides and 86 in the middle
 * cut the swallowtail, and the gilt line repeats that notch further in.
 */
const ribbon = (fill: string): Picture => picture(44, 104, path('M4,2 H40 V100 L22,86 4,100Z', edged(`url(#${fill})`, 'url(#gold)', 2.5)) + path('M9,7 H35 V88 L22,78 9,88Z', outline(gilt, 1.2, .5)));

sheet('backAct', { hg_ribbon_first: ribbon('cinnabar'), hg_ribbon: ribbon('jade') });

// ---- half a year

/** Fireworks over the roofs. */
function fireworks(): Picture {
  // Eighteen sparks, 20 degrees apart, close the circle. A trail starts at .3 of the size and ends
  // at the full size, a tenth of it aside: for size 74 it runs from 22.2,0 to 74,7.4, where its
  // bright head sits. The bend is turned along with the spark, so the burst curls one way all
  // round and doesn't droop towards the ground.
  const burst = (x: number, y: number, size: number, colour: string) => at(x, y, circle(0, 0, size, `fill="${colour}" opacity=".16"`)
    + Array.from({ length: 18 }, (_, index) => at(0, 0, line(`M${size * .3},0 Q${size * .7},${-size * .06} ${size},${size * .1}`, colour, 2.6) + circle(size, size * .1, 3, tone('#fffbe8')),
      `rotate(${index * 20})`)).join('') + circle(0, 0, size * .12, tone('#fffbe8')));
  // The bursts come before the ridge, so its towers stand out against them. The present starts at
  // x 206 and is 168 wide, so its middle is at 290, half the width, on the same axis as the glow
  // and the shadow beneath it.
  return view(580, 330, down('feast', [0, '#0b1230'], [.5, '#2a2f66'], [.8, '#8a4f78'], [1, '#e09a7a']) + rect(0, 0, 580, 330, 0, tone('url(#feast)')) + stars(8, 60, 200)
    + burst(130, 92, 74, '#ffd76a') + burst(440, 84, 84, '#ff9a7a') + burst(286, 58, 50, '#9fe6d0')
    + ridge({ y: 290, rise: 90, seed: 12, colour: '#3a3560', haze: '#a8657a', depth: 60, towers: [[90, .6], [500, .7]] }) + cloud(120, 286, 1.5, .4) + cloud(470, 292, 1.6, .4)
    + ellipse(290, 250, 320, 200, tone('url(#glow)')) + ellipse(290, 312, 200, 24, tone(night, .5)) + cast('present_cinnabar', 206, 150, 168) + glint(392, 176, 16, '#fffbe2') + glint(196, 222, 12, '#fffbe2'));
}

// Composed once, here, while the module loads.
sheet('bnqd', { bnqd_scene: fireworks() });
