/** The devil sea: waves under a dark moon, and far below them a wreck with all that it has lost. */
import { at, brush, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, type Part, page } from '../backgrounds.ts';
import { seal } from '../goals/passes.ts';
import { tabPictures } from '../home/mainBars.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { eclipse } from '../lights.ts';
import { cloud, dice, ridge, stars } from '../scenery.ts';
import { silk } from '../words.ts';

const { bronze, gilt, night } = colours;

// ---- above the water

/** A wave that breaks: crests roll over one after another, with claws of foam. */
function breaker(y: number, size: number, shift: number, colour: string, foam: string): string {
  // The width of one crest. It has to equal what curl moves to the right, or the crests would no
  // longer join.
  const step = 180 * size;
  // One crest starts a step left of the page and there are enough to pass its right edge. At size
  // 1 the step is 180, so six crests start from -180 to 720, plus the shift. To leave no gap at
  // either side, shift must stay between -step and step.
  const crests = Array.from({ length: Math.ceil(720 / step) + 2 }, (_, index) => (index - 1) * step + shift);
  // Only relative moves, so that one curl can follow another. They add up to 78 + 52 - 14 + 64 =
  // 180 across and -62 - 30 + 44 + 48 = 0 down, times size: each crest ends at the height where
  // the next begins.
  const curl = `q${50 * size},${-6 * size} ${78 * size},${-62 * size} q${12 * size},${-34 * size} ${52 * size},${-30 * size}
    q${-30 * size},${16 * size} ${-14 * size},${44 * size} q${14 * size},${26 * size} ${64 * size},${48 * size}`;
  // Here every crest starts with its own M, while the body below strings the curls together after
  // a single start. Both lie on the same curve just because a curl is as wide as a step.
  const rim = crests.map(x => `M${x},${y} ${curl}`).join('');
  // Drops around the tip of the crest, which lies 130 to the right and 92 up at size 1.
  const spray = crests.map(x => [[118, -96, 5], [132, -82, 3.4], [104, -108, 3], [140, -66, 2.4]]
    .map(([left, top, radius]) => circle(x + left * size, y + top * size, radius * size, tone(foam, .85))).join('')).join('');
  const ribs = crests.map(x => `M${x + 26 * size},${y + 16 * size} q${44 * size},${-12 * size} ${62 * size},${-62 * size} M${x + 60 * size},${y + 24 * size} q${34 * size},${-20 * size} ${42 * size},${-56 * size}`).join('');
  // The body reaches down to 1640, past the 1560 that the sky fills, so no lower edge shows. Ribs,
  // rim and spray come after it, or it would cover them.
  return path(`M${crests[0]},1640 V${y} ${crests.map(() => curl).join(' ')} V1640Z`, tone(colour)) + line(ribs, foam, 2.2 * size, 'opacity=".35"')
    + line(rim, foam, 5 * size, 'opacity=".9"') + spray;
}

/**
 * The colours of one sea. The function tide reads waves at the places 0 to 4, so the list needs
 * five, although its type does not say so.
 */
interface Tide {
  /**
   * From the top down to the horizon; tide sets them at 0, 1/3, 2/3 and 1 of the way.
   */
  sky: [string, string, string, string];
  moon: string;
  /** From the far wave to the near one. */
  waves: string[];
  /**
   * Shared by all five waves, for rim, ribs and spray.
   */
  foam: string;
}

/**
 * The waves darken toward the viewer, which sets each one off against the paler one behind it.
 */
const storm: Tide = { sky: ['#140c24', '#2f1a48', '#6a2f5c', '#c2605a'], moon: '#ffb08a', foam: '#ffe4d8', waves: ['#5a3560', '#43305e', '#2f2a56', '#1f2148', '#121634'] };
const calm: Tide = { sky: ['#0a1a30', '#123a56', '#2c6f80', '#9cc8b4'], moon: '#dffff4', foam: '#eafff6', waves: ['#3f7f8c', '#2a6477', '#1c4c64', '#123850', '#0a2438'] };

/** In the middle the water turns: whoever lives there stands in it. */
const maelstrom = (y: number, light: string): string => round('eye', [0, light, .9], [.4, light, .35], [1, light, 0]) + ellipse(360, y, 620, 170, tone('url(#eye)'))
  + [260, 210, 160, 108, 60].map((radius, index) => ellipse(360, y + index * 3, radius * 2, radius * .52, outline(light, 2 + index * .6, .3 + index * .1))).join('');

/**
 * Waves go from far to near, each larger and lower than the last. With the horizon at 560 they
 * start at 630, 700, 890, 1080 and 1320. What is passed as turning is laid after the second, so
 * the three near waves can wash over its front; a maelstrom at 744 therefore belongs between 700
 * and 890. Left out, it is an empty string and adds nothing. The far ridge borrows the colours of
 * the first two waves, so it blends with them.
 */
const tide = ({ sky, moon, waves, foam }: Tide, horizon: number, turning = ''): Picture => page(
  between('heaven', 0, horizon + 60, ...sky.map((colour, index): [number, string] => [index / 3, colour])) + rect(0, 0, 720, 1560, 0, tone('url(#heaven)')) + stars(11, 70, 420)
  + at(360, 378, eclipse(moon)) + cloud(120, 330, 1.8, .16) + cloud(610, 420, 2, .2) + cloud(300, 520, 2.2, .14)
  + ridge({ y: horizon + 10, rise: 120, rough: .62, seed: 67, colour: waves[1], haze: waves[0], depth: 60 })
  + breaker(horizon + 70, .5, -30, waves[0], foam) + breaker(horizon + 140, .74, 20, waves[1], foam) + turning
  + breaker(horizon + 330, 1, -70, waves[2], foam) + breaker(horizon + 520, 1.3, 40, waves[3], foam) + breaker(horizon + 760, 1.6, -120, waves[4], foam));

// ---- below it

/** The ribs of a junk that sank long ago, with a lantern that still burns. */
const wreck = (colour: string): string => path('M-210,10 Q-190,-70 -150,-96 L-120,-60 Q0,-30 130,-64 L176,-120 196,-96 Q190,-10 120,26 Q-60,60 -210,10Z', tone(colour))
  + line('M-120,-50 Q-110,10 -90,36 M-64,-40 Q-58,14 -44,40 M-6,-36 Q-4,16 6,40 M52,-40 Q52,10 56,34 M106,-54 Q102,0 100,26', '#000', 5, 'opacity=".28"')
  + line('M-30,-44 L-74,-250 M64,-52 L92,-196', colour, 13) + line('M-128,-214 Q-70,-210 -14,-236 M-110,-150 Q-62,-146 -6,-166 M52,-172 Q90,-168 136,-182', colour, 7)
  + path('M-122,-212 Q-70,-208 -20,-232 L-12,-170 Q-40,-176 -52,-156 Q-74,-150 -84,-166 L-108,-152Z', tone(colour, .8))
  + circle(182, -132, 46, tone('url(#glow)')) + circle(182, -132, 7, tone('#ffe7b0'));

/** Weed that sways from the ground. */
function weed(x: number, y: number, height: number, colour: string): string {
  // Four blades fan out from nearly one root. A lean moves the root by half of itself and the tip
  // by 2.1 times: for 20, the root is at x + 10 and the tip at x + 42.
  const blades = [-20, -8, 6, 20].map((lean, index) => {
    // The blades reach .7, .86, 1.02 and .7 of the height, so one slightly passes it: for 260 they
    // are 182, about 224, about 265 and 182 tall.
    const tall = height * (.7 + index % 3 * .16);
    // Two halves of equal height. The t mirrors the bend of the q before it, which gives the blade
    // its double curve without a kink.
    return `M${x + lean * .5},${y} q${-18 + lean},${-tall * .25} ${lean * .6},${-tall * .5} t${lean},${-tall * .5}`;
  });
  return line(blades.join(''), colour, 9);
}

/** Branches of coral. */
const coral = (x: number, y: number, size: number, colour: string): string => at(x, y,
  line('M0,0 V-44 M0,-18 Q-26,-26 -30,-62 M-20,-42 Q-42,-46 -46,-70 M0,-34 Q22,-38 28,-74 M20,-54 Q40,-58 44,-82 M0,-44 Q-4,-66 4,-92', colour, 9)
  + line('M-2,-6 V-40 M-28,-40 V-56 M26,-50 V-68', '#fff', 2.4, 'opacity=".35"'), `scale(${size})`);

/**
 * The colours of one view below the water. The bottom colour of the water is also the haze of the
 * nearest ground, which ties the two together.
 */
interface Depth {
  water: [string, string, string];
  light: string;
  /**
   * From far to near, exactly the four that abyss takes apart. Each ridge but the last uses the
   * next colour as its haze, and the front one also paints the wreck and the weed.
   */
  rocks: string[];
  reef: string;
}

/**
 * With satisfies the names stay known to the compiler, so a misspelt depths.azure is an error; a
 * plain Record<string, Depth> would accept it.
 */
const depths = {
  azure: { water: ['#1f7f92', '#0f4560', '#061a2e'], light: '#bff8f0', rocks: ['#1b5f76', '#114660', '#0a2e46', '#061e32'], reef: '#c8566a' },
  violet: { water: ['#6a4a9c', '#3a2a6a', '#120f34'], light: '#f0d8ff', rocks: ['#54408a', '#3d2f70', '#292054', '#171338'], reef: '#e08a5a' },
  jade: { water: ['#2f9478', '#145a58', '#06242e'], light: '#e8ffd8', rocks: ['#23766a', '#185a58', '#0f4048', '#082a34'], reef: '#e0a04a' },
} satisfies Record<string, Depth>;

/**
 * One seed serves the whole view: the bubbles take it as it is, the ridges with 3, 8, 14 and 21
 * added, so that each gets a number of its own.
 */
function abyss({ water: [high, middle, low], light, rocks: [far, mid, near, front], reef }: Depth, seed: number): Picture {
  const roll = dice(seed);
  // Beams start above the page and spread as they fall. For lean 90 the top goes from 375 to 445
  // and the foot, at 1180, from 448 to 628. Width and strength change with the index, so that
  // neighbours differ.
  const shafts = [-210, -110, -20, 90, 190].map((lean, index) =>
    path(`M${330 + lean * .5},-20 h${40 + index % 2 * 30} L${430 + lean * 2.2},1180 H${250 + lean * 2.2}Z`, tone('url(#shaft)', .5 + index % 3 * .2))).join('');
  const bubbles = Array.from({ length: 34 }, () => {
    // Rolled once and kept, because the ring and the gleam on it must share the same place and
    // size.
    const [x, y, radius] = [roll() * 720, 260 + roll() * 1100, 3 + roll() * 8];
    return circle(x, y, radius, outline(light, 1.6, .5)) + circle(x - radius * .3, y - radius * .3, radius * .24, tone('#fff', .8));
  }).join('');
  // The glow around a pearl asks for the gradient shine, which is defined in the page below;
  // renaming it there has to be followed here.
  const pearls = [[92, 1282], [628, 1262], [300, 1330], [470, 1318], [196, 1360]].map(([x, y]) => circle(x, y, 30, tone('url(#shine)')) + circle(x, y, 8, tone('#fbfff6')) + glint(x + 5, y - 6, 8, '#ffffff')).join('');
  // The order makes the depth: light and beams first, so that the rocks stand before them; then
  // two far ridges, the wreck, and a nearer ridge in front of it. Weed, coral and pearls follow
  // that ridge because they stand on it. The front ground comes after them, and the bubbles rise
  // before everything.
  return page(between('abyss', 0, 1400, [0, high], [.42, middle], [1, low]) + rect(0, 0, 720, 1560, 0, tone('url(#abyss)'))
    + round('surface', [0, light, .75], [.4, light, .25], [1, light, 0]) + ellipse(360, 60, 1000, 620, tone('url(#surface)')) + between('shaft', 0, 1180, [0, light, .32], [1, light, 0]) + shafts
    + ridge({ y: 640, rise: 300, rough: .6, seed: seed + 3, colour: far, haze: mid, depth: 300 }) + ridge({ y: 900, rise: 260, rough: .58, seed: seed + 8, colour: mid, haze: near, depth: 300 })
    + at(380, 1150, wreck(front), 'rotate(-7) scale(1.25)') + round('shine', [0, '#fffbe0', .8], [1, light, 0])
    + ridge({ y: 1290, rise: 90, rough: .5, seed: seed + 14, colour: near, haze: front, depth: 120 }) + [[40, 1300, 260], [106, 1320, 190], [690, 1300, 300], [626, 1322, 200]].map(([x, y, tall]) => weed(x, y, tall, front)).join('')
    + coral(150, 1330, 1.1, reef) + coral(566, 1326, 1.3, reef) + coral(660, 1350, .9, reef) + pearls + ridge({ y: 1440, rise: 50, rough: .5, seed: seed + 21, colour: front, haze: low, depth: 90 }) + bubbles);
}

/**
 * Each value is a function, so naming a page here does not draw it yet. The keys are paths below
 * ui, without the ending for the part.
 */
const pages: Record<string, () => Picture> = {
  'devilsea/mhmb_mhmbBg': () => abyss(depths.azure, 5), 'devilsea/mhxb_mhlbBg': () => abyss(depths.violet, 23), 'devilsea/mhxb_mhlcBg': () => abyss(depths.jade, 41),
  'devilsea/mhxb_mhtzBg': () => tide(storm, 560, maelstrom(744, '#ff9ac0')), 'zhanling/zhanLing_3': () => tide(calm, 640),
};
/**
 * The middle part keeps the bare name: devilsea/mhmb_mhmbBg, then the same with Up and with Down.
 * The type demands an entry for every Part.
 */
const parts: Record<Part, string> = { middle: '', up: 'Up', down: 'Down' };
for (const [name, whole] of Object.entries(pages)) {
  pictureFiles(inThree('ui', whole, { middle: name + parts.middle, up: name + parts.up, down: name + parts.down }));
}
pictureFiles({ 'ui/zhanling/zl_title_3_1.png': () => silk('魔海战令'), 'ui/zhanling/zl_icon_3_1.png': () => seal('魔海战令') });
tabPictures({ mhxb_tab_mhmb: 'oyster-pearl', mhxb_tab_mhtz: 'sea-serpent', mhxb_tab_mhlc: 'medal', mhxb_tab_mhlb: 'present', mhxb_tab_hjzl: 'two-coins', army_devilSea: 'sea-serpent' });

// ---- the board

const [left, top, across, height, side] = [37, 36, 102, 105, 5];
/**
 * Serves rows and columns alike, which works because the board is square.
 */
const steps = Array.from({ length: side }, (_, index) => index);

/** A slab of stone from the ground of the sea: grooves lead from each row and column to its reward. */
function slab(): Picture {
  const [width, tall] = [676, 692];
  // The last cell ends at 37 + 4 * 102 + 92 = 537, and half a gap further lies the edge, at 542.
  // In the same way foot is 556. Beyond them the slab keeps about 135 to the right and below.
  const edge = left + side * across - 5;
  const foot = top + side * height - 5;
  // The lines run through the middles of the cells, 47 down and 46 across: the first row at y 83,
  // the first column at x 83.
  const grooves = steps.map(step => `M${left + 40},${top + step * height + 47} H${edge + 2}`).join('') + steps.map(step => `M${left + step * across + 46},${top + 40} V${foot + 2}`).join('');
  // Drawn pointing right, so a turn of 0 serves the rows, 90 the columns and 45 the corner where
  // both ways meet.
  const arrow = (x: number, y: number, turn: number) => at(x, y, path('M-7,-8 L8,0 -7,8 -3,0Z', edged('#ffe08a', '#5c2f0a', 1.5)), `rotate(${turn})`);
  // The same grooves are drawn twice, wide and dark, then narrow and bright, which makes a channel
  // with light in it. The arrows come last because they cross the rim of the bed: it ends at 549,
  // a row's arrow at 552.
  return picture(width, tall, down('slab', [0, '#2f5f70'], [.5, '#1c4456'], [1, '#0f2a3a']) + rect(4, 8, width - 8, tall - 10, 26, tone(night, .5)) + rect(4, 4, width - 8, tall - 10, 26, edged('url(#slab)', 'url(#gold)', 5))
    + rect(13, 13, width - 26, tall - 28, 18, outline(gilt, 1.5, .4)) + line('M40,30 q60,16 90,2 M560,26 q40,18 80,6 M30,640 q50,-14 110,4 M420,664 q70,-12 130,0', '#bfe8e4', 2, 'opacity=".25"')
    + rect(left - 12, top - 12, side * across + 14, side * height + 14, 16, edged('#0b2030', bronze, 2.5)) + line(grooves, '#04121c', 13) + line(grooves, '#4fd0c8', 3, 'opacity=".5"')
    + steps.map(step => arrow(edge + 2, top + step * height + 47, 0) + arrow(left + step * across + 46, foot + 2, 90)).join('') + arrow(edge + 3, foot + 3, 45));
}

/** Under a seal: a hollow in the stone. */
const hollow = picture(92, 95, down('pit', [0, '#07161f'], [1, '#1d4a58']) + rect(2, 2, 88, 91, 13, edged('url(#pit)', '#2f6a74', 3)) + rect(6, 6, 80, 83, 10, outline('#04101a', 3, .6)) + line('M18,87 H74', '#8fe8dc', 1.4, 'opacity=".35"'));

/** A lid of bronze that a charm holds shut. */
const lid = picture(92, 95, down('lid', [0, '#5f8f96'], [.5, '#2f5f6c'], [1, '#173642']) + rect(2, 4, 88, 90, 13, tone(night, .5)) + rect(2, 2, 88, 90, 13, edged('url(#lid)', '#0a1f2a', 2.5)) + rect(5, 5, 82, 84, 10, outline('#bfe8e0', 1.6, .5))
  + line('M8,10 L84,84 M84,10 L8,84', '#0c222c', 8) + line('M8,10 L84,84 M84,10 L8,84', '#b98d4c', 4.5, 'stroke-dasharray="5 7"') + circle(46, 47, 27, edged('#7c2a1c', 'url(#gold)', 3.5)) + circle(46, 47, 21.5, outline('#ffd98a', 1.2, .6))
  + brush('封', 46, 59, 34, `text-anchor="middle" ${tone('#ffe6a8')}`) + path('M10,30 Q10,10 30,9 H62 Q40,14 26,24 Q16,32 10,44Z', tone('#fff', .16)));

const marks: Record<string, [ground: string, mark: Cast]> = {
  rules: ['#2f5a63', 'scroll-unfurled_gold'], exchange: ['#4a3a86', 'crystal-growth_violet'], ranks: ['#9a6226', 'trophy-cup_gold'], trial: ['#2b7a86', 'notebook_gold'],
};

/** On the bar of damage: reached, and not yet. */
const point = (isReached: boolean): Picture => picture(30, 30, path('M15,2 L28,15 15,28 2,15Z', edged(isReached ? 'url(#goldStuff)' : '#43565c', isReached ? '#5c2f0a' : '#0c1a20', 2.5)) + (isReached ? glint(11, 10, 6, '#fff') : ''));

// The names tie the pictures to their use: sea_cell and sea_seal have one size, so that a lid
// covers its hollow exactly.
sheet('devilsea', {
  sea_board: slab(), sea_cell: hollow, sea_seal: lid, mhxb_bg_5_1: point(true), mhxb_bg_5_2: point(false),
  ...family('sea_', marks, ([ground, mark]) => medallion(ground, cast(mark, 17, 15, 50))),
  sea_chest: picture(96, 96, circle(48, 50, 46, tone('url(#glow)')) + cast('open-treasure-chest_gold', 8, 8, 80)),
  sea_title_packs: silk('魔海礼包'), sea_title_payments: silk('魔海累充'),
});
