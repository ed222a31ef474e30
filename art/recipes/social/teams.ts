/** Small teams: two rocks over the clouds that a red thread joins, and what two people share. */
import { at, brush, circle, edged, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, moods, page } from '../backgrounds.ts';
import { cottage } from '../home/city/houses.ts';
import { island, leaves, tree } from '../home/city/islands.ts';
import { lampPost } from '../home/city/yards.ts';
import { cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, ridge } from '../scenery.ts';

/**
 * Paints three tall landscapes and a sheet of small marks. The landscapes are handed in as
 * functions, so they are drawn when somebody asks for them, while the marks are built as soon as
 * the module loads. A scene is one long string of SVG in which later parts cover earlier ones, so
 * its layers run from the sky to the nearest shore, with rocks, thread and homes slipped in at
 * their depth.
 */
const { gilt, night } = colours;

// ---- the places

/** Where somebody stands, with a tree behind him. */
const rock = (x: number, seed: number, treeAt: number, foliage: Parameters<typeof tree>[3]) =>
  at(x, 800, island(seed) + tree(treeAt, 2, .95, foliage, seed), 'scale(1.25)');

/** It hangs from one rock to the other, with a knot in its middle. */
const thread = line('M262,842 Q360,930 458,842', '#5d130c', 9, 'opacity=".45"') + line('M262,838 Q360,926 458,838', '#d8432c', 5)
  + circle(346, 882, 11, outline('#d8432c', 5)) + circle(374, 882, 11, outline('#d8432c', 5)) + circle(360, 882, 7, edged('#f0a13c', '#8b3a12', 2))
  + line('M354,890 L346,926 M366,890 L374,926', '#d8432c', 4);

const bond = (): Picture => {
  // Named from the farthest to the nearest, which is also the order of painting. Below, y and rise
  // stand after the spread, so they win over values of the same name from land.
  const [far, high, middle, low, shore] = land(moods.dusk, 23);
  // The thread has fixed coordinates that fit these two rocks: its ends at 262 and 458 lie 82
  // inward of 180 and 540. Its red curve passes the middle at (838 + 2 * 926 + 838) / 4 = 882,
  // just where the knot sits. Whoever moves a rock must move the thread too. It follows the rocks
  // so as to lie over them.
  return page(heaven(moods.dusk, 360, 470)
    + ridge({ ...far, y: 820, rise: 320, rough: .57, depth: 160 }) + cloud(120, 620, 1.7, .8) + cloud(620, 660, 1.6, .7)
    + ridge({ ...high, y: 930, rise: 250, depth: 200, pines: 7, towers: [[620, .75]] }) + cloud(360, 850, 2.4, .8)
    + rock(180, 5, -84, leaves.plum) + rock(540, 8, 84, leaves.maple) + thread
    + ridge({ ...middle, y: 1180, rise: 140, rough: .53, depth: 200, pines: 12 }) + cloud(150, 1090, 2.4, .8) + cloud(590, 1080, 2.3, .8)
    + ridge({ ...low, y: 1330, rise: 120, rough: .5, depth: 170, pines: 14 }) + ridge({ ...shore, y: 1470, rise: 90, rough: .5, pines: 9 }));
};

/** Many houses, each on an island of its own. */
const neighbours = (): Picture => {
  const [far, high, middle, low, shore] = land(moods.night, 31);
  // The parts share one local space that is placed and scaled as a whole, so they keep their
  // places on the island whatever the size.
  const home = (x: number, y: number, seed: number, size: number) =>
    at(x, y, island(seed) + tree(-100, 2, .8, leaves.plum, seed) + cottage(0, 56, { tiles: ['#6fa08f', '#295549'], wall: '#a8402e' }) + lampPost(70, 14), `scale(${size})`);
  // Homes grow as they come lower and nearer: .5 at y 640, .6 at 730, .85 at 960. Each is painted
  // before the next ridge, which can then hide its foot.
  return page(heaven(moods.night, 560, 330)
    + ridge({ ...far, y: 800, rise: 330, rough: .57, depth: 160 }) + cloud(150, 560, 1.7, .6) + home(150, 640, 3, .5) + home(590, 730, 6, .6)
    + ridge({ ...high, y: 960, rise: 230, depth: 200, pines: 7 }) + cloud(380, 850, 2.2, .6) + home(330, 960, 9, .85)
    + ridge({ ...middle, y: 1160, rise: 180, rough: .53, depth: 200, pines: 12 }) + cloud(600, 1100, 2.3, .6)
    + ridge({ ...low, y: 1330, rise: 130, rough: .5, depth: 170, pines: 14 }) + ridge({ ...shore, y: 1470, rise: 100, rough: .5, pines: 9 }));
};

/** In the morning the day's tasks begin. */
const morning = (): Picture => {
  const [far, high, middle, low, shore] = land(moods.spring, 43);
  return page(heaven(moods.spring, 190, 420)
    + ridge({ ...far, y: 800, rise: 320, rough: .57, depth: 160 }) + cloud(560, 600, 1.8, .8)
    + ridge({ ...high, y: 920, rise: 260, depth: 200, pines: 7, towers: [[540, .9]] }) + cloud(200, 840, 2.2, .8)
    + ridge({ ...middle, y: 1100, rise: 200, rough: .53, depth: 200, pines: 12 }) + cloud(590, 1020, 2.3, .8)
    + ridge({ ...low, y: 1300, rise: 150, rough: .5, depth: 170, pines: 14 }) + ridge({ ...shore, y: 1460, rise: 100, rough: .5, pines: 9 }));
};

// The resource table makes a key from the last part of a path and drops the folder. Names must
// therefore differ even between ui/xianyuan and icon/hangup, or building the table throws.
pictureFiles({
  ...inThree('ui/xianyuan', bond, { middle: 'xyBg', up: 'xyBgUp', down: 'xyBgDown' }),
  ...inThree('ui/xianyuan', neighbours, { middle: 'xyBg1', up: 'xyBg1Up', down: 'xyBg1Down' }),
  ...inThree('icon/hangup', morning, { middle: 'xyBg2', up: 'xyBg2Up', down: 'xyBg2Down' }),
});
tabPictures({ hy_tab_xy: 'linked-rings' });

// ---- marks

const stamp = (text: string, colour: string): Picture => picture(116, 66, at(58, 33, rect(-52, -25, 104, 50, 8, `fill="#fff8e6" fill-opacity=".9" stroke="${colour}" stroke-width="4"`)
  + rect(-45, -18, 90, 36, 4, outline(colour, 1.4, .75)) + brush(text, 0, 11, 31, `text-anchor="middle" fill="${colour}"`), 'rotate(-8) scale(.92)'));

/** Two rings, one in the other, around the level. */
const level = picture(96, 96, circle(48, 50, 42, tone(night, .35)) + circle(48, 48, 42, edged('url(#cinnabar)', 'url(#gold)', 4)) + circle(48, 48, 42, tone('url(#shade)'))
  + circle(48, 48, 35, outline(gilt, 1.5, .6)) + path('M48,2 l6,7 -6,7 -6,-7Z M48,80 l6,7 -6,7 -6,-7Z', edged('url(#gold)', '#7a4a16', 1.2)));

// Screens ask for these names. Lone icons are centred by their numbers, 3 + 42 + 3 = 48 for
// xy_rename and 10 + 106 + 10 = 126 for xy_box, so a new size needs a new offset.
sheet('xianyuan', {
  xy_full: stamp('已满员', '#a3301f'), xy_invited: stamp('已邀请', '#2b7464'), xy_level: level,
  xy_task: medallion('#a3402a', cast('present_gold', 17, 15, 50)), xy_others: medallion('#2f5a63', cast('three-friends_gold', 17, 15, 50)),
  xy_rank: medallion('#8a4a12', cast('podium_gold', 17, 15, 50)), xy_help: medallion('#2f5a63', cast('scroll-unfurled_gold', 17, 15, 50)),
  xy_rename: picture(48, 48, cast('quill-ink_gold', 3, 3, 42)), xy_point: picture(36, 36, cast('linked-rings_cinnabar', 1, 1, 34)),
  xy_box: picture(126, 126, circle(63, 63, 60, tone('url(#glow)', .8)) + cast('open-treasure-chest_gold', 10, 10, 106)),
});
