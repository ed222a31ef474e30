/** The bosses of events: a village on the last night of the year, to which a beast has come, and an altar in ashes. */
import { at, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, moods, page } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { type Cast, cast, skill } from '../icons.ts';
import { medallion } from '../kit.ts';
import { eclipse } from '../lights.ts';
import { ornaments } from '../ornaments.ts';
import { cloud, dice, pavilion, pine, ridge, stars } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { night } = colours;

/**
 * x is the column under which the point 55 units into the drawing comes to hang. That offset is
 * multiplied by size because the drawing is scaled as well: at x 64 and size 1.1 it starts at 64 -
 * 60.5 = 3.5.
 */
const lantern = (x: number, y: number, size: number) => at(x - 55 * size, y, ornaments.lantern.body, `scale(${size})`);

// ---- the village

/** A cottage under snow, with a lit window and red paper beside its door. */
function cottage(x: number, y: number, size: number, seed: number): string {
  // Half the width of the walls, which run from -wide to wide. Seeds 1 and 4 give 110, seed 3
  // gives 96; the roof and its snow are measured from the same number, so they widen with the
  // house.
  const wide = 96 + seed % 3 * 14;
  // An odd seed puts the door left of the middle, an even one right of it. The window is drawn
  // around -door, so it changes sides too: door at -34, window at 34.
  const door = seed % 2 ? -34 : 22;
  // Later shapes cover earlier ones: wall, shadow under the eaves, window, door and papers, then
  // the roof, whose lower edge hides the top of the wall, and last the snow with its shaded left
  // end.
  return at(x, y, rect(-wide, -84, wide * 2, 88, 3, tone('#5b3a34')) + rect(-wide, -84, wide * 2, 26, 0, tone('#2a1c28', .6))
    + circle(-door, -40, 70, tone('url(#glow)', .8)) + rect(-door - 22, -56, 44, 36, 3, tone('#ffdf95')) + line(`M${-door},-56 V-20 M${-door - 22},-38 H${-door + 22}`, '#7a4a2c', 3)
    + rect(door - 17, -62, 34, 66, 2, tone('#3a221f')) + rect(door - 27, -58, 8, 44, 0, tone('#c8322a')) + rect(door + 19, -58, 8, 44, 0, tone('#c8322a'))
    + path(`M${-wide - 30},-76 Q${-wide * .6},-92 ${-wide * .5},-132 H${wide * .5} Q${wide * .6},-92 ${wide + 30},-76 Q0,-64 ${-wide - 30},-76Z`, tone('#31475c'))
    + path(`M${-wide - 32},-80 Q${-wide * .6},-100 ${-wide * .52},-142 Q0,-152 ${wide * .52},-142 Q${wide * .6},-100 ${wide + 32},-80 Q${wide * .7},-92 ${wide * .45},-86 T${wide * .05},-90 T${-wide * .5},-86 T${-wide - 32},-80Z`, tone('#eef4f7'))
    + path(`M${-wide - 32},-80 Q${-wide * .6},-100 ${-wide * .52},-142 L${-wide * .4},-143 Q${-wide * .46},-104 ${-wide * .5},-88Z`, tone('#b9cbd8')), `scale(${size})`);
}

/** A rocket that has burst. */
const firework = (x: number, y: number, radius: number, colour: string) => circle(x, y, radius * 1.3, tone('url(#glow)', .35))
  + Array.from({ length: 14 }, (_, index) => {
    // Fourteen steps of π/7 are exactly one turn. Change the number of rays and this angle
    // together, or the burst gets a gap or runs over itself.
    const [cos, sin] = [Math.cos(index * Math.PI / 7), Math.sin(index * Math.PI / 7)];
    // A ray leaves the middle empty up to .35 of the radius, and its spark sits just past the tip.
    // For radius 62 the ray goes from 21.7 to 62 and the spark lies at about 67.
    return line(`M${x + cos * radius * .35},${y + sin * radius * .35} L${x + cos * radius},${y + sin * radius}`, colour, 2.6, 'stroke-dasharray="9 5" opacity=".85"')
      + circle(x + cos * radius * 1.08, y + sin * radius * 1.08, 2.6, tone(colour));
  }).join('');

/** Where the beast has walked. */
const track = (x: number, y: number, size: number, turn: number) => at(x, y, ellipse(0, 4, 34, 22, tone('#8ba5ba', .7))
  + [-17, -6, 6, 17].map((left, index) => ellipse(left, -14 + Math.abs(index - 1.5) * 4, 9, 11, tone('#8ba5ba', .7))).join(''), `scale(${size}) rotate(${turn})`);

/**
 * Paints from the back to the front, as what comes later covers what came before: sky and rockets,
 * three ridges with clouds between them, cottages, the field of snow, tracks, and last pines,
 * lanterns and flakes.
 */
function village(): Picture {
  const roll = dice(12);
  // Three sets of options for ridge. Below, each is spread first and then given its own colour,
  // haze and heights, so the order inside those objects matters: a spread put last would undo
  // them.
  const [far, high, middle] = land(moods.snow, 9);
  // Flakes are made here but laid over everything at the end. Their radius goes from 1.4 to 4.8 as
  // the roll goes from 0 to 1, and their opacity from .35 to .85.
  const flakes = Array.from({ length: 150 }, () => circle(roll() * 720, roll() * 1560, 1.4 + roll() * 3.4, tone('#ffffff', .35 + roll() * .5))).join('');
  // The field follows the cottages so that its upper edge can bury a foot: near x 110 it reaches
  // up to about 831, while that cottage stands at 842. The tracks grow from .7 at y 1000 to 1.1 at
  // y 1190, which brings them nearer, and turn left and right by turns like steps. The gradient's
  // name, snowfield, must match the url that asks for it.
  return page(heaven({ ...moods.night, sky: ['#0b1430', '#1a2a52', '#3d4a7a', '#9a6f86', '#f0b48c'] }, 560, 360)
    + firework(150, 300, 62, '#ffd27a') + firework(388, 236, 44, '#ff9a8a') + firework(262, 420, 34, '#a8e0ff')
    + ridge({ ...far, colour: '#6f7fa6', haze: '#d9a79c', y: 660, rise: 240, rough: .57, depth: 140 }) + cloud(170, 560, 1.8, .5)
    + ridge({ ...high, colour: '#4d6288', haze: '#b99aa6', y: 720, rise: 190, depth: 150, pines: 12 }) + pavilion(598, 742, .9) + cloud(420, 700, 2.4, .5)
    + ridge({ ...middle, colour: '#dfe9f0', haze: '#ffffff', y: 800, rise: 60, rough: .45, depth: 120 })
    + cottage(110, 842, .82, 4) + cottage(330, 800, .62, 1) + cottage(620, 850, .86, 3)
    + down('snowfield', [0, '#e9f1f6'], [.25, '#b7cbdc'], [.6, '#6f8cab'], [1, '#2b4260'])
    + path('M0,846 Q180,812 360,838 T720,842 V1560 H0Z', tone('url(#snowfield)'))
    + path('M0,930 Q200,886 420,918 T720,900 V938 Q520,930 340,948 T0,972Z', tone('#ffffff', .45))
    + [[300, 1000, .7, -16], [404, 1050, .86, 10], [286, 1120, 1, -12], [430, 1190, 1.1, 14]].map(([x, y, size, turn]) => track(x, y, size, turn)).join('')
    + pine(44, 1010, 2.2, '#2f4a5c') + pine(684, 1030, 2.5, '#28425a') + lantern(64, 150, 1.1) + lantern(656, 142, 1.1) + lantern(196, 92, .7) + lantern(532, 90, .7) + flakes);
}

// ---- the altar

/** Stones around a circle of signs; behind them a fire that nobody puts out. */
function altar(): Picture {
  const [far, high, middle] = land(moods.ember, 14);
  const roll = dice(31);
  // The foot is at 0 and the broken top around -tall, before scaling: 180 tall at size .66 gives
  // about 119 on the page. The glowing cracks start 20 and 30 below that height and end just above
  // the foot, so tall has to stay well above 46.
  const pillar = (x: number, y: number, size: number, tall: number) => at(x, y, path(`M-30,0 L-24,${-tall} L-8,${-tall - 16} L10,${-tall + 8} L26,${-tall - 6} L30,0Z`, edged('#3b2230', '#160c1c', 3))
    + line(`M-14,${-tall + 20} V-16 M8,${-tall + 30} V-12`, '#ff8a4a', 3, 'opacity=".55"') + rect(-38, -8, 76, 16, 4, edged('#2a1824', '#160c1c', 3)), `scale(${size})`);
  // Each spark takes five rolls in order: x, y, radius, colour, opacity. They fly between y 200
  // and 1400 and are laid over the finished page.
  const sparks = Array.from({ length: 90 }, () => circle(roll() * 720, 200 + roll() * 1200, 1.2 + roll() * 2.8, tone(roll() > .5 ? '#ffd08a' : '#ff8a4a', .4 + roll() * .5))).join('');
  // The ash comes after the four far pillars and hides their feet: at x 96 its edge lies near y
  // 842, the foot at 880. The circle of signs is pressed to .36 of its height so that it seems to
  // lie on the ground, and the two large pillars follow because they stand in front of it.
  return page(heaven({ ...moods.ember, shine: eclipse }, 360, 400) + stars(17, 50, 400)
    + ridge({ ...far, y: 700, rise: 280, rough: .6, depth: 150 }) + cloud(160, 600, 2, .35) + ridge({ ...high, y: 770, rise: 190, rough: .58, depth: 150 }) + cloud(560, 740, 2.4, .4)
    + ridge({ ...middle, y: 830, rise: 90, rough: .5, depth: 120 }) + pillar(96, 880, 1, 210) + pillar(622, 884, 1.05, 250) + pillar(214, 846, .66, 180) + pillar(512, 846, .66, 140)
    + down('ashes', [0, '#7a3f3a'], [.22, '#4a2632'], [1, '#170c18']) + path('M0,852 Q360,810 720,852 V1560 H0Z', tone('url(#ashes)'))
    + round('embers', [0, '#ffb45a', .75], [.5, '#ff6a3a', .3], [1, '#ff6a3a', 0]) + ellipse(360, 990, 620, 210, tone('url(#embers)')) + at(360, 990, circleOfSigns, 'scale(.86 .36)')
    + pillar(40, 1120, 1.5, 190) + pillar(690, 1130, 1.5, 160) + sparks);
}

// The functions themselves are handed over, not their pictures, each with one file name for the
// middle, one for the upper and one for the lower part.
pictureFiles({
  ...inThree('ui/actboss', village, { middle: 'cj_bg_ns', up: 'cj_bg_ns1', down: 'cj_bg_ns2' }),
  ...inThree('ui/swingGift', altar, { middle: 'zzxsztBg', up: 'zzxsztBgUp', down: 'zzxsztBgDown' }),
});

// ---- small things

/** What makes the beast stronger, by the names that its table gives them. */
const buffs = ['fangs_cinnabar', 'heart-shield_jade', 'fire-breath_cinnabar', 'dorsal-scales_gold', 'evil-eyes_violet', 'paw-print_azure', 'lion_gold', 'evil-moon_violet'] satisfies Cast[];
/**
 * The keys count twice: they end the file names box1 to box3 below, and they go to family for the
 * sheet. A new chest here therefore appears in both places.
 */
const chests = { 1: 'chest_wood', 2: 'locked-chest_cinnabar', 3: 'open-treasure-chest_gold' } satisfies Record<number, Cast>;
/**
 * The drawing of 84 leaves a margin of 6 on each side of the 96.
 */
const chest = (mark: Cast) => picture(96, 96, cast(mark, 6, 6, 84));

// A mark is used unchanged as a file name, as in icon/yearBeast/lion_gold.png. Two equal paths
// would not fail: Object.fromEntries keeps the last one.
pictureFiles(Object.fromEntries([
  ...buffs.map(mark => [`icon/yearBeast/${mark}.png`, () => skill(mark)]),
  ...Object.entries(chests).map(([number, mark]) => [`icon/yearBeast/box${number}.png`, () => chest(mark)]),
]));

/**
 * Keys go to family with the prefix boss_; the pair is the ground of the medallion and the mark
 * upon it.
 */
const marks: Record<string, [ground: string, mark: Cast]> = {
  help: ['#2f5a63', 'scroll-unfurled_gold'], rank: ['#9a6226', 'podium_gold'], rewards: ['#a3402a', 'trophy-cup_gold'], shop: ['#4a3a86', 'shop_gold'],
};

// Unlike the files above, these pictures are made at once, while the module loads.
sheet('actboss', {
  beast_title: plaque('年兽来袭'), ...family('boss_', marks, ([ground, mark]) => medallion(ground, cast(mark, 17, 15, 50))),
  ...family('boss_box', chests, chest),
  /** Points the way to more. */
  boss_more: picture(44, 30, path('M4,4 L22,24 40,4 22,12Z', edged('url(#goldStuff)', '#5c2f0a', 2.5)) + glint(22, 14, 4, '#fff')),
  boss_shine: picture(150, 150, circle(75, 75, 74, tone('url(#glow)')) + circle(75, 75, 50, outline('#ffe9a8', 2, .6)) + circle(75, 75, 34, tone(night, .01))),
});
