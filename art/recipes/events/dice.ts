/** The board of dice: a trail through the seasons, the stones on it, what lies there, and an ivory die. */
import table from '../../../resource/config/game/travel_world_data.json' with { type: 'json' };
import { at, brush, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, heaven, land, type MoodName, moods, type Part, page } from '../backgrounds.ts';
import { leaves, tree } from '../home/city/islands.ts';
import { tabPictures } from '../home/mainBars.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { cloud, dice, pavilion, pine, ridge } from '../scenery.ts';
import { dieAt, faceUp } from './die.ts';

const { night, gilt } = colours;

/**
 * Written into a path as text, a spot becomes "x,y", since that is how an array turns into a
 * string. The line of the trail relies on this.
 */
type Spot = [x: number, y: number];

// ---- the land

interface Season {
  /**
   * Picks the sky and the hills from moods; the ground has its own colours.
   */
  mood: MoodName;
  /** From the far end of the ground to the near one. */
  ground: [string, string, string, string];
  /** The trail and its edge, tufts of grass, and what blooms there. */
  trail: [string, string];
  tuft: string;
  /**
   * Taken in turn by index, so a list of any length works as long as it is not empty.
   */
  flowers: string[];
  /**
   * Each crown holds light, middle and dark, in that order. They are also taken in turn, so naming
   * one twice makes it more frequent.
   */
  crowns: readonly (readonly string[])[];
  /** Light, middle and dark side of stones. */
  boulder: [string, string, string];
  /** Of pines; none grow elsewhere. */
  needles?: string;
  house: Spot;
  /**
   * Feeds the hills and the scattering, and is added to the index of each broad tree.
   */
  seed: number;
}

/**
 * Each key does double duty: it names the files, and trackOf looks for it as bg in the table of
 * the game. A key without such a map fails there, when undefined is taken apart.
 */
const seasons: Record<string, Season> = {
  yt_bg_chun: { mood: 'spring', ground: ['#d8e7b6', '#a9d08f', '#72ad76', '#3c7a66'], trail: ['#f0e2b8', '#a58f5e'], tuft: '#4c8f62', flowers: ['#fff6fa', '#ffc4d4', '#ffe58a'],
    crowns: [leaves.plum, leaves.plum, leaves.jade], boulder: ['#e3ead6', '#9db3a2', '#4f6f68'], house: [268, 452], seed: 5 },
  yt_bg_qiu: { mood: 'autumn', ground: ['#fbe6ae', '#ecc676', '#cf9650', '#84553a'], trail: ['#fbeccb', '#a8743f'], tuft: '#9a5f30', flowers: ['#ffe9a0', '#f2803e', '#c8452c'],
    crowns: [leaves.maple, leaves.ginkgo, leaves.maple], boulder: ['#fbe7c4', '#c99f72', '#74492f'], house: [148, 448], seed: 12 },
  yt_bg_dong: { mood: 'snow', ground: ['#fbfcfa', '#e6eff3', '#c3d6e2', '#86a4bb'], trail: ['#b9cbd8', '#7b97ac'], tuft: '#8fabbd', flowers: ['#ffffff', '#e5f4ff', '#d9486a'],
    crowns: [['#ffd9dc', '#e5566e', '#97223f']], boulder: ['#ffffff', '#a9c0cf', '#54748a'], needles: '#2f5a66', house: [360, 446], seed: 21 },
};

/** Where the cells of a map lie, on a page that begins 140 above the screen. */
const trackOf = (background: string): Spot[] => {
  // The first map with this background wins. Its key is text, hence the Number when it is compared
  // with maze_id.
  const [map] = Object.entries(table[2]).find(([, { bg }]) => bg === background)!;
  // The order of the rows matters, as the trail joins the cells in just this order.
  return Object.values(table[3]).filter(({ maze_id }) => maze_id === Number(map)).map(({ coordinate }): Spot => {
    const [x, y] = coordinate.split(',').map(Number);
    // From the corner of a stone's picture to the middle of its top, 66 and 51, and then 140 down
    // for the part of the page above the screen. A coordinate of "100,200" becomes 166, 391.
    return [x + 66, y + 51 + 140];
  });
};

/** One soft line through all of them. */
const throughAll = (spots: Spot[]) => `M${spots[0]} ${spots.slice(1).map((spot, index) => {
  const [before, from, after] = [spots[Math.max(0, index - 1)], spots[index], spots[Math.min(spots.length - 1, index + 2)]];
  const leaving = [0, 1].map(way => (from[way] + (spot[way] - before[way]) / 6).toFixed(1));
  const coming = [0, 1].map(way => (spot[way] - (after[way] - from[way]) / 6).toFixed(1));
  return `C${leaving} ${coming} ${spot}`;
}).join(' ')}`;

/** How near something that stands there and is so tall comes to the trail. */
const distance = (track: Spot[], x: number, y: number, tall: number) =>
  Math.min(...track.map(([left, top]) => Math.hypot(left - x, Math.max(0, y - tall - top, top - y))));

/**
 * Scatters grass, flowers, bushes, stones and trees around the trail, then lays them over the
 * land. All of them draw from one roll in turn, so another number of tries for the grass also
 * moves everything that is placed after it.
 */
function season(name: string): Picture {
  const { mood, ground, trail, tuft, flowers, crowns, boulder, needles, house: [houseX, houseY], seed } = seasons[name];
  const roll = dice(seed);
  const track = trackOf(name);
  // A cubic curve joins each pair of cells. Its handles are a sixth of the way between the
  // neighbours on both sides, so it passes each cell without a kink; at the ends the last cell
  // stands in for the missing neighbour. For 0,0 then 60,0 then 120,60 the first handles are 10,0
  // and 40,-10.
  const way = throughAll(track);
  const [far, high, middle] = land(moods[mood], seed);
  // The count is that of tries, not of results: what comes too near a cell is dropped. Height
  // matters because a tall thing hides what is behind it. Something 92 tall at 300,700 covers y
  // 608 to 700, so a cell at 340,650 is just 40 away, and a room of 74 rules it out.
  const spots = (count: number, tall: number, room: number): Spot[] => Array.from({ length: count }, (): Spot => [roll() * 720, 470 + roll() * 1090])
    .filter(([x, y]) => distance(track, x, y, tall) > room);
  // Three strokes from one root, all gathered into a single path.
  const grass = line(spots(260, 6, 40).map(([x, y]) => `M${x.toFixed()},${y.toFixed()} l-4,-9 M${x.toFixed()},${y.toFixed()} l1,-12 M${x.toFixed()},${y.toFixed()} l6,-8`).join(''), tuft, 2.2, 'opacity=".55"');
  const blooms = spots(150, 4, 42).map(([x, y], index) => circle(x, y, 2.4 + roll() * 2.4, tone(flowers[index % flowers.length], .95))).join('');
  // Where no tree has room: bushes, and stones.
  const low = spots(130, 26, 58).filter((_, index) => index % 2).map(([x, y], index) => {
    // Half of the places found were dropped by the filter before, and the index counts those that
    // are left.
    const size = .7 + roll() * .5;
    // Every third place gets a stone: the middle tone fills it, the dark one edges it, and the
    // light one lies on top.
    if (index % 3 === 2) return at(x, y, ellipse(4, 2, 46, 12, tone(night, .2)) + path('M-20,2 L-15,-14 -3,-22 12,-17 21,2 Q0,8 -20,2Z', edged(boulder[1], boulder[2], 1.5)) + path('M-15,-14 L-3,-22 12,-17 2,-9Z', tone(boulder[0])), `scale(${size})`);
    // Indices with a remainder of 2 have gone to the stones, so of three crowns the bushes use the
    // first two: plum in spring, maple and ginkgo in autumn.
    const [light, middle, deep] = crowns[index % crowns.length];
    return at(x, y, ellipse(4, 2, 56, 13, tone(night, .2)) + [[-14, -8, 13], [13, -8, 14], [0, -15, 15]].map(([left, top, radius]) => circle(left, top, radius, tone(deep)) + circle(left - 2, top - 3, radius * .78, tone(middle))).join('')
      + [[-16, -14], [-4, -24], [8, -18], [16, -12], [-8, -8], [4, -8]].map(([left, top]) => circle(left, top, 2.6, tone(light))).join(''), `scale(${size * .8})`);
  }).join('');
  const grown: Spot[] = [];
  // Earlier places have precedence: a new one is kept if it is more than 78 from all trees so far.
  // Height counts one and a half times, so trees 60 apart side by side are too close, but 60 apart
  // one behind the other count as 90 and may stay.
  for (const [x, y] of spots(420, 92, 74)) if (grown.every(one => Math.hypot(one[0] - x, (one[1] - y) * 1.5) > 78)) grown.push([x, y]);
  // Sorted from far to near, so that a nearer tree covers the one behind it.
  const wood = grown.toSorted((one, other) => one[1] - other[1]).map(([x, y], index) => {
    // Trees grow toward the viewer, from .62 at y 470 to 1.12 at y 1560, with up to .12 added by
    // chance.
    const size = .62 + (y - 470) / 1090 * .5 + roll() * .12;
    const shade = ellipse(x + 8, y + 2, 92 * size, 20 * size, tone(night, .2));
    // Without needles every tree is a broad one. With them, one in four still is, which puts some
    // red crowns among the pines of the snow.
    if (!needles || index % 4 === 1) return shade + tree(x, y, size, crowns[index % crowns.length], index + seed);
    return shade + pine(x, y, size * 1.35, needles) + at(x, y, path('M-34,-58 q20,-10 34,0 M-8,-72 q20,-10 40,0 M-20,-88 q20,-10 34,-1', outline('#ffffff', 5, .9)), `scale(${size * 1.2})`);
  }).join('');
  // Faint bands that give the ground its swells. By turns their first bend lies 50 above and 20
  // below the start, so no two neighbours run alike.
  const hills = [560, 700, 860, 1040, 1240].map((y, index) => path(`M0,${y} Q${180 + index * 60 % 200},${y - 50 + index % 2 * 70} 400,${y - 4} T720,${y - 20} V${y + 120} Q360,${y + 40} 0,${y + 120}Z`, tone('#fff', .1))).join('');
  // The trail is one path stroked four times, each narrower than the last: edge 66, ground 56,
  // light 40 and a dotted line of 3. What grows comes after it and may lean over it, which is why
  // the places were measured against the cells. A cloud at 470 veils the seam between hills and
  // ground.
  return page(heaven(moods[mood], 520, 250) + cloud(150, 210, 1.5, .7) + ridge({ ...far, y: 420, rise: 250, rough: .57, depth: 120 }) + cloud(600, 330, 1.7, .8)
    + ridge({ ...high, y: 460, rise: 170, depth: 120, pines: 6 }) + cloud(180, 410, 2, .75) + ridge({ ...middle, y: 490, rise: 90, rough: .5, depth: 90, pines: 12 })
    + between('ground', 430, 1560, ...ground.map((colour, index): [number, string] => [index / 3, colour]))
    + path('M0,462 Q180,432 380,456 T720,446 V1560 H0Z', tone('url(#ground)')) + hills + cloud(360, 470, 3, .6)
    + at(houseX, houseY, pavilion(0, 0, .62))
    + line(way, trail[1], 66, 'opacity=".4"') + line(way, trail[0], 56, 'opacity=".85"') + line(way, '#fff', 40, 'opacity=".25"') + line(way, trail[1], 3, 'stroke-dasharray="2 15" opacity=".7"')
    + grass + blooms + low + wood);
}

const parts = { middle: '', up: '1', down: '2' } satisfies Record<Part, string>;
pictureFiles(Object.fromEntries(Object.keys(seasons).flatMap(name => Object.entries(parts).map(([part, ending]) =>
  [`ui/dice/${name}${ending}.jpg`, () => ({ ...cut(season(name), part as Part), quality: 66 })]))));

// ---- the stones of the trail

type Stone = [top: string, low: string, side: string, rim: string];

/** Its top lies around 66, 51. */
const stone = ([top, low, side, rim]: Stone, isRich: boolean): Picture => picture(132, 102, down('stone', [0, top], [1, low])
  + ellipse(66, 66, 98, 42, tone(night, .3)) + path('M22,51 V60 A44,25 0 0 0 110,60 V51Z', edged(side, night, 1.5))
  + ellipse(66, 51, 88, 50, edged('url(#stone)', isRich ? 'url(#gold)' : rim, isRich ? 4 : 2.5))
  + ellipse(66, 51, 69, 37, outline(isRich ? '#fff0b8' : '#ffffff', 1.8, isRich ? .9 : .5)) + path('M30,45 A38,20 0 0 1 102,45 A44,16 0 0 0 30,45Z', tone('#fff', .35))
  + (isRich ? [[-36, 0], [36, 0], [0, 19]].map(([x, y]) => glint(66 + x, 51 + y, 6, '#fff8d8')).join('') : ''));

/**
 * In the order top, low, side, rim. The rim shows just on plain stones, as a rich one has gold in
 * its place.
 */
const stones: Record<string, Stone> = {
  a: ['#f4f6e2', '#c3cfae', '#6c8566', '#7f9c76'], b: ['#fff1d6', '#e0bd8a', '#8f5e3a', '#b07c4a'], c: ['#ffffff', '#cfe0ea', '#6f8ea4', '#8fb0c6'],
};
// The ending 1 is the plain stone and 2 the rich one, so each look gives two files.
pictureFiles(Object.fromEntries(Object.entries(stones).flatMap(([name, look]) =>
  [false, true].map(isRich => [`icon/dice/yt_icon_dk${name}${isRich ? 2 : 1}.png`, () => stone(look, isRich)]))));

// ---- what lies on them, and around the board

const lying = (mark: Cast, size: number, light = 0): Picture => picture(90, 84, (light ? circle(45, 44, 42, tone('url(#glow)', light)) : '')
  + ellipse(45, 72, size * .9, 13, tone(night, .3)) + cast(mark, 45 - size / 2, 76 - size, size));

/** Its tail points at the cell. */
const bubble = (fill: string, rim: string): Picture => picture(86, 94, path('M34,80 H52 L43,92Z', edged(fill, rim, 3)) + rect(3, 3, 80, 78, 13, edged(fill, rim, 3.5))
  + rect(7, 7, 72, 70, 10, outline('#fff', 1.5, .5)) + path('M36,77 H50 L43,87Z', tone(fill)), [20, 20, 8, 50]);

/** A flag marks the end of the trail. */
const pennon = picture(66, 76, line('M10,74 V6', '#5c2f0a', 6) + line('M10,72 V8', '#f6c64b', 3) + path('M13,8 Q34,0 62,12 Q52,24 60,38 Q34,30 13,40Z', edged('url(#cinnabar)', 'url(#gold)', 2))
  + brush('终', 24, 31, 24, tone('#fff0b8')));

/** Of jade, in a golden ring; the die falls into it. */
const bowl = picture(176, 160, round('hollow', [0, '#0c3b38'], [.72, '#1d6a5e'], [1, '#0f4a44']) + ellipse(88, 92, 172, 116, tone(night, .4))
  + path('M6,76 Q10,146 88,148 Q166,146 170,76Z', edged('url(#jade)', 'url(#gold)', 3.5)) + path('M22,102 Q34,134 88,137 Q142,134 154,102', outline('#c9ffe6', 2, .4))
  + ellipse(88, 74, 168, 96, edged('url(#goldStuff)', '#5c2f0a', 2.5)) + ellipse(88, 74, 148, 80, edged('url(#hollow)', '#5c2f0a', 2))
  + path('M22,64 A70,34 0 0 1 154,64 A76,30 0 0 0 22,64Z', tone('#bff5dc', .2)) + brush('掷', 88, 95, 58, `text-anchor="middle" ${tone('#ffe9a8', .85)}`));

/** Of clouds, a quarter of its size: it is soft all over. */
function curtain(): Picture {
  const roll = dice(37);
  // Every third one lies at an edge.
  const billows = Array.from({ length: 210 }, (_, index) => {
    // From y -15 to about 413, past both ends of the 390, so that neither end is left bare. As y
    // grows with the index, each billow overlaps the one above it.
    const [y, size] = [index / 210 * 430 - 15, 22 + roll() * 22];
    // By turns near the left edge, near the right, or anywhere from 50 to 175, then moved by up to
    // 12 either way. The roll in the list is made for each billow, even where its value is not
    // picked.
    const x = [40, 185, 50 + roll() * 125][index % 3] + (roll() - .5) * 24;
    return ellipse(x, y + 2.5, size * 1.9, size, tone('url(#under)')) + ellipse(x, y, size * 1.9, size, tone('url(#billow)'));
  }).join('');
  // The clip cuts off billows that reach past the picture, and the plain rect behind them closes
  // gaps in the middle.
  return picture(225, 390, `<clipPath id="edge">${rect(0, 0, 225, 390, 0, '')}</clipPath>${down('billow', [0, '#ffffff'], [.55, '#f3f7f4'], [1, '#d3e3e4'])}${down('under', [0, '#bdd3d6', .2], [1, '#a9c4ca', .5])}
    <g clip-path="url(#edge)">${rect(45, 0, 135, 390, 0, tone('#eef4f1')) + billows}</g>`);
}

const plate = (text: string, fill: string): Picture => picture(176, 52, path('M14,4 H162 L173,26 162,48 H14 L3,26Z', edged(fill, 'url(#gold)', 2.5)) + path('M18,9 H158 L166,26 158,43 H18 L10,26Z', outline(gilt, 1.2, .5))
  + brush(text, 88, 38, 35, `text-anchor="middle" ${tone('#fff8e2')}`));

// Things that lie on a stone keep their foot at 76 whatever their size: at 50 the drawing runs
// from 26 to 76, at 74 from 2 to 76. The names after fall_ repeat the keys of seasons, so a new
// season needs its own entry here.
sheet('dice', {
  ...family('yt_icon_s', { 1: 1, 2: 2, 3: 3, 4: 4, 5: 5, 6: 6 }, (points: number) => picture(132, 132, ellipse(66, 104, 92, 26, tone(night, .45)) + at(66, 62, dieAt(faceUp(points), 37)))),
  yt_icon_dz: lying('swap-bag_gold', 50), yt_icon_mh: lying('emerald_jade', 46), yt_icon_yj: lying('spell-book_azure', 46),
  yt_icon_bx1: lying('locked-chest_wood', 60, .5), yt_icon_bx2: lying('open-treasure-chest_gold', 74, 1),
  yt_artf_gl: bubble('#fffaf0', '#2f8f7c'), yt_artf_bd: bubble('#fff3c4', '#d9912a'), yt_artf_ks: pennon,
  yt_pic_yun: curtain(),
  // What falls on a map, by its background: petals, leaves, snow.
  fall_yt_bg_chun: picture(22, 18, path('M2,10 Q6,0 16,3 Q21,5 20,9 Q14,18 2,10Z', edged('#ffc9d6', '#e88aa4', 1)) + line('M4,10 Q10,7 17,7', '#fff', 1.4, 'opacity=".7"')),
  fall_yt_bg_qiu: picture(26, 24, path('M13,1 L16,7 22,5 20,11 25,14 18,16 17,20 13,17 9,20 8,16 1,14 6,11 4,5 10,7Z', edged('#f2803e', '#9c3322', 1)) + line('M13,5 V23 M13,13 L6,12 M13,13 L20,12', '#ffd08a', 1.2)),
  fall_yt_bg_dong: picture(20, 20, circle(10, 10, 9, tone('#ffffff', .35)) + line('M10,2 V18 M3,6 L17,14 M17,6 L3,14', '#ffffff', 1.8) + circle(10, 10, 2.4, tone('#ffffff'))),
  dice_shade: picture(84, 26, ellipse(42, 13, 84, 26, tone(night, .32))),
  dice_bowl: bowl, dice_free: plate('免费掷骰', 'url(#cinnabar)'), dice_paid: plate('掷 骰', 'url(#jade)'),
  dice_light: picture(220, 130, ellipse(110, 65, 220, 130, tone('url(#glow)', .95))),
  dice_rules: medallion('#2f5a63', cast('scroll-unfurled_gold', 17, 15, 50)), dice_rewards: medallion('#9a6226', cast('open-treasure-chest_gold', 17, 15, 50)),
});
tabPictures({ jxtx_icon_jxtx: 'rolling-dices' });
