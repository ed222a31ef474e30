/** The red envelope of the day: it flies in, can hardly hold what is in it, opens, and somebody small wishes all the best. */
import { at, brush, circle, ellipse, line, outline, tone } from '../draw.ts';
import type { Figure, Part } from './figure.ts';
import { heroOf } from './hero/hero.ts';
import { greeting } from './hero/motions.ts';
import { lots } from './lots.ts';
import { around, darker, edge, gleam, inlay, lighter, pair, piece } from './paper.ts';
import { type Joint, land, type Motion, type Pose, type Rig, rush, type Shift, smooth, through } from './rig.ts';

/**
 * Describes the envelope as one figure: pictures, a tree of bones, and three motions. Helpers such
 * as air, fountain, heap and flapAt each turn a time into a pose for their own bones, and together
 * lays these over one another, later ones winning. The motion bainian plays the arrival, the
 * opening and the greeting; its end matches the start of stand, which loops, and gain starts from
 * the same opened pose. Names tie bones, parts and poses together, and the order of parts decides
 * what covers what. The coins' speeds are drawn once at loading and shared by all frames.
 */
const { sin, cos, PI, min, max, abs, sign } = Math;
const red = '#d8352b';
const gold = '#f4c04a';
const pale = '#ffe9a8';

// ---- what there is to see, around the envelope's middle

const rays = `<radialGradient id="festive" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="330"><stop offset=".1" stop-color="#ffc65a"
  stop-opacity=".8"/><stop offset="1" stop-color="#ff8a2c" stop-opacity="0"/></radialGradient>`
  + around([0, 45, 90, 135, 180, 225, 270, 315], inlay('M0,0 L-34,-330 H34Z', 'url(#festive)'));

/**
 * The golden lining reaches down to -60, below the lowest point of the front's mouth at -105, so
 * no red shows between them.
 */
const back = piece('M-130,-165 H130 V151 Q130,165 116,165 H-116 Q-130,165 -130,151Z', darker(red, .45))
  + inlay('M-121,-158 H121 V-60 H-121Z', '#ffd778', .9);

const cloud = line('M0,0 q-16,0 -16,-13 q0,-12 12,-12 q9,0 9,8 q0,6 -6,6 M0,0 H52 q14,0 14,-11 q0,-10 -11,-10'
  + ' q-3,-15 -19,-15 q-13,0 -16,12 M42,-12 q0,-8 8,-8', gold, 3.2, 'opacity=".85"');

/** Rings that run into each other: old coins without end. */
const coinage = [-91, -65, -39, -13, 13, 39, 65, 91].flatMap(x =>
  [-52, -26, 0, 26, 52, 78, 104, 130].map(y => circle(x, y, 18.4, outline('#ff9a78', 1.2, .28)))).join('');

/**
 * Painted after the well-wisher, so it hides whatever of the figure is still inside; its lower
 * corners match those of the back.
 */
const front = piece('M-130,-148 Q0,-62 130,-148 V151 Q130,165 116,165 H-116 Q-130,165 -130,151Z', red) + coinage
  + inlay('M-128,-144 Q-96,-124 -58,-113 L-86,163 H-116 Q-128,163 -128,151Z', '#ffffff', .07)
  + line('M-119,-129 Q0,-49 119,-129 V144 Q119,154 109,154 H-109 Q-119,154 -119,144Z', gold, 2.6)
  + pair(0, 138, 92, at(0, 0, cloud, 'scale(-1 1)'))
  + circle(0, 36, 64, `fill="${gold}" ${edge(gold, 2.4)}`) + circle(0, 36, 56, outline('#b0271f', 2.4))
  + circle(0, 36, 60, outline('#fff3c4', 1.6)) + brush('福', 0, 69, 96, 'text-anchor="middle" fill="#b0271f"');

/** The flap hangs from its upper edge; outside it is red, inside golden. */
const flap = (colour: string, seam: string) => piece('M-130,0 H130 Q128,34 92,54 Q34,88 0,134 Q-34,88 -92,54 Q-128,34 -130,0Z', colour)
  + line('M-112,12 Q-104,32 -80,46 Q-30,74 0,112 Q30,74 80,46 Q104,32 112,12', seam, 2.6);
const closed = flap(lighter(red, .06), gold)
  + circle(0, 98, 17, `fill="${gold}" ${edge(gold, 2.2)}`) + inlay('M0,88 L10,98 0,108 -10,98Z', '#b0271f');
/**
 * The inside of the flap is a picture of its own on the same bone. It lies under the back and the
 * figure, while the closed one lies over the front, so the flap changes its layer as it turns
 * over.
 */
const open = flap('#e9a23a', pale);

const coin = circle(0, 0, 17, `fill="${gold}" ${edge(gold, 2)}`) + circle(0, 0, 12.5, outline('#b9771c', 1.8))
  + inlay('M-5,-5 H5 V5 H-5Z', '#8f4a12') + line('M-11,-9 Q-7,-14 0,-14.5', '#fffbe2', 2.4);
const ingot = piece('M-40,-9 Q-44,-24 -34,-22 Q-20,-7 0,-7 Q20,-7 34,-22 Q44,-24 40,-9 Q34,20 0,20 Q-34,20 -40,-9Z', gold)
  + ellipse(0, -9, 38, 25, `fill="${lighter(gold, .4)}" ${edge(gold, 1.8)}`) + line('M-31,2 Q-26,12 -14,15', '#fff6cf', 3)
  + ellipse(-5, -13, 14, 7, tone('#ffffff', .8));
const burst = circle(0, 0, 120, outline('#ffb347', 6)) + circle(0, 0, 106, outline('#ff8a2c', 2.5));
const papers = ['#ff6a4a', '#ffd65c', '#ff9db0', '#fff3c4'].map(colour => inlay('M-5,-9 Q1,-10 5,-8 L4,9 Q-2,8 -6,9Z', colour));

// ---- who is in it

const wellWisher = heroOf('wellWisher');
/**
 * Drops these pictures by name; their bones stay in the rig, so motions that name them still find
 * them.
 */
const unseen = ['aura', 'beishi', 'strike', 'weapon', 'footBack', 'footFront'];

/**
 * Each name serves as bone, as part and as key in the poses. The first eight coins are painted
 * behind the front, the rest before it.
 */
const coins = Array.from({ length: 16 }, (_, index) => `coin${index}`);
const ingots = Array.from({ length: 5 }, (_, index) => `ingot${index}`);
const scraps = Array.from({ length: 12 }, (_, index) => `scrap${index}`);
const free = (name: string): Joint => ({ name, parent: 'all', rest: [0, 0] });

/**
 * Joints of the well-wisher without a parent are hung into the envelope, so the figure flies and
 * trembles with it. Coins, ingots and scraps hang on all, and stay out of the trembling.
 */
const rig: Rig = [
  { name: 'all', rest: [0, 0], scale: 1.2 },
  free('rays'), free('beams'), free('light'), free('burst'),
  { name: 'envelope', parent: 'all', rest: [0, 0] },
  { name: 'flap', parent: 'envelope', rest: [0, -165] },
  ...wellWisher.rig.map((joint): Joint => joint.parent ? joint : { ...joint, parent: 'envelope', rest: [4, 158], scale: 1.6 }),
  ...[...coins, ...ingots, ...scraps].map(free),
];

/** Something on a bone of its name, out of sight until its moment comes. */
const later = (name: string, drawing: string, more: Partial<Part> = {}): Part =>
  ({ name, bone: name, pictures: [drawing], alpha: 0, ...more });

const parts: Part[] = [
  ...['rays', 'beams'].map(name => later(name, rays, { glow: true, fine: .3 })),
  later('light', gleam(0, 0, 260, 260, '#ffb52e', '#fff3c4'), { glow: true, fine: .2 }),
  later('open', open, { bone: 'flap', fine: .7 }),
  { name: 'back', bone: 'envelope', pictures: [back], fine: .6 },
  ...wellWisher.parts.filter(part => !unseen.includes(part.name)),
  ...coins.slice(0, 8).map(name => later(name, coin)),
  { name: 'front', bone: 'envelope', pictures: [front], fine: .8 },
  { name: 'closed', bone: 'flap', pictures: [closed], fine: .8 },
  ...coins.slice(8).map(name => later(name, coin)),
  ...ingots.map(name => later(name, ingot)),
  ...scraps.map((name, index) => later(name, papers[index % papers.length])),
  later('burst', burst, { glow: true, fine: .4 }),
];

// ---- the show

const length = 3.2;
/** When the flap springs open, in seconds. */
const opening = 1.3;
/**
 * Both the length of stand and the period of air. They must be equal, or the light and the scraps
 * would jump where the loop closes.
 */
const restTime = 4;

const part = (time: number, from: number, to: number) => min(1, max(0, (time - from) / (to - from)));

/** Light that turns and scraps of paper that fall, from before the end of the show and on without end. */
function air(time: number, strength: number): Pose {
  // Negative during bainian, which passes time - length and so arrives at 0 just where stand
  // begins.
  const round = time / restTime;
  const bones: Record<string, Shift> = {
    rays: [0, -70, .24 * sin(round * 2 * PI)], beams: [0, -70, .39 - .3 * sin(round * 2 * PI), .7, .85], light: [0, -90],
  };
  const alphas: Record<string, number> = {
    rays: .8 * strength, beams: .5 * strength, light: (.6 + .08 * sin(round * 4 * PI)) * strength,
  };
  scraps.forEach((name, index) => {
    // The remainder keeps the sign in JavaScript, so 9 is added to stay above 0: round goes down
    // to -.8. Steps of .618 spread the scraps over the height; at round 0 scrap 1 has fallen .618
    // of the way.
    const fallen = (round + index * .618 + 9) % 1;
    const turn = fallen * 9 + index;
    bones[name] = [(index - 5.5) * 44 + 16 * sin(turn), -330 + 560 * fallen, turn * .7, cos(turn * 1.6), 1];
    // It is 0 at the top and at the bottom, which hides the leap from 230 back up to -330.
    alphas[name] = strength * sin(fallen * PI) ** .6;
  });
  return { bones, alphas };
}

/**
 * Drawn from while the module loads, not inside fountain: a coin must have the same speeds at each
 * moment, or it would jitter.
 */
const lot = lots('fountain');
/** How fast each coin goes aside, and up. */
const leaps = coins.map((_, index) => [(index % 2 ? 1 : -1) * (90 + 260 * lot()), 560 + 330 * lot()]);

/** Coins leap out of the envelope's mouth, one after the other, and are gone below. */
function fountain(time: number, gap: number): Pose {
  const bones: Record<string, Shift> = {};
  const alphas: Record<string, number> = {};
  coins.forEach((name, index) => {
    // Each coin has one second of its own. Before the start this is 0, and the coin stays hidden,
    // so a negative time is fine.
    const own = part(time, index * gap, index * gap + 1);
    const [aside, up] = leaps[index];
    // A throw with gravity. With up at 630 it peaks at own = .35, about 220 high, and ends at
    // -160, below the middle.
    const height = 110 + up * own - 900 * own * own;
    bones[name] = [sign(aside) * 70 + aside * own, -height, own * 3 + index % 6, cos(own * 11 + index), 1];
    alphas[name] = own > 0 ? 1 - part(own, .75, 1) : 0;
  });
  return { bones, alphas };
}

/**
 * Where the ingots come to rest, one entry for each; a sixth ingot would need a sixth place, as
 * heap takes its entry apart without a check.
 */
const places: [x: number, y: number, turn: number][] =
  [[-112, 158, -.14], [108, 160, .12], [-42, 172, .05], [44, 174, -.06], [2, 182, .02]];

/** Ingots come down at the envelope's foot, and stay. */
function heap(time: number): Pose {
  const bones: Record<string, Shift> = {};
  const alphas: Record<string, number> = {};
  ingots.forEach((name, index) => {
    const [x, y, turn] = places[index];
    const flown = part(time, index * .11, index * .11 + .5);
    const bounce = 12 * abs(sin(part(time, index * .11 + .5, index * .11 + .7) * PI));
    // The product flown * (1 - flown) is 0 at both ends and lifts the path by 105 halfway. Turn
    // and x reach their values in places as flown becomes 1.
    bones[name] = [x * (.7 + .3 * flown), -120 + (y + 120) * flown - 420 * flown * (1 - flown) - bounce, turn + (1 - flown) * 4];
    alphas[name] = part(time, index * .11, index * .11 + .05);
  });
  return { bones, alphas };
}

/**
 * Poses aren't added up: when two name the same bone, the later one replaces its whole shift. So
 * the order of the arguments matters, and a motion that refines a bone must come after the one it
 * refines.
 */
const together = (...poses: Pose[]): Pose => ({
  bones: Object.assign({}, ...poses.map(pose => pose.bones)),
  alphas: Object.assign({}, ...poses.map(pose => pose.alphas)),
  pictures: Object.assign({}, ...poses.map(pose => pose.pictures)),
});

/** The flap folds up about the envelope's upper edge: 1 closed, -1 open. */
const flapAt = (tall: number): Pose =>
  ({ bones: { flap: [0, 0, 0, 1, tall] }, alphas: { closed: tall > 0 ? 1 : 0, open: tall > 0 ? 0 : 1 } });

/** How the envelope comes: thrown from afar, it lands, and trembles more and more. */
const arrival = through([
  [0, { envelope: [-330, -620, -3.4, .2, .2] }],
  [.16, { envelope: [0, -26, .14, 1.12, 1.12] }, { ease: land }],
  [.2, { envelope: [0, 14, -.03, 1.07, .92] }, { ease: rush }],
  [.25, { envelope: [0, -6, 0, .98, 1.03] }],
  [.29, {}],
  [1, {}],
]);

/**
 * Swings about eight times a second, from nothing at .85 to .06 radians, and stops when the flap
 * opens.
 */
const tremble = (time: number): number => time < opening ? .06 * part(time, .85, opening) * sin(time * 52) : 0;

/** How far the well-wisher has come out. */
const risen = 150;
/**
 * Keys are shares of the show, not seconds. The opening falls at 1.3 / 3.2, about .41; it must
 * stay below the next key at .5, which is 1.6 seconds. The figure shoots 26 too high, sinks 8 too
 * low and then settles.
 */
const rise = through([
  [0, { figure: [0, 0, 0, .6, .6] }], [opening / length, { figure: [0, 0, 0, .6, .6] }],
  [.5, { figure: [0, -risen - 26, 0, .96, 1.08] }, { ease: land }], [.56, { figure: [0, -risen + 8, 0, 1.03, .96] }],
  [.61, { figure: [0, -risen] }], [1, { figure: [0, -risen] }],
]);

/** Hands joined, as the greeting ends. */
const joined = .92;

const bainian: Motion = {
  seconds: length, blend: 0,
  at: share => {
    const time = share * length;
    const came = arrival(share);
    // Once landed, the envelope may have no shift, hence the defaults. It is taken apart so that
    // trembling can be added to its turn, as together would replace the one with the other.
    const [x = 0, y = 0, turn = 0, wide, tall] = came.bones.envelope ?? [];
    const spread = part(time, opening, opening + .5);
    // Rise comes after the greeting, so its place for the figure wins. The cosine takes the flap
    // from 1 to -1 between 1.24 and 1.48 seconds; it is edge-on at 1.36, where the pictures are
    // exchanged. The last ingot has settled by 2.64.
    return together(
      greeting.at(.15 + (joined - .15) * smooth(part(time, opening + .5, length))), rise(share),
      { bones: { envelope: [x, y, turn + tremble(time), wide, tall] } },
      flapAt(cos(part(time, opening - .06, opening + .18) * PI)),
      air(time - length, land(spread)), fountain(time - opening, .07), heap(time - opening - .2),
      { bones: { burst: [0, -120, 0, .3 + 2.6 * land(spread), .3 + 2.6 * land(spread)] },
        alphas: { burst: time > opening ? 1 - spread : 0 } },
    );
  },
};

/** All of it as the greeting leaves it. */
const opened = (time: number): Pose => together(greeting.at(joined), flapAt(-1), air(time, 1), heap(9));

const stand: Motion = {
  seconds: restTime, loop: true, blend: 0,
  at: share => {
    // Two breaths in each loop, and below one sway of the head. Both are 0 at its ends, so the
    // loop closes and takes over smoothly from bainian.
    const breath = sin(share * 4 * PI);
    return together(opened(share * restTime), { bones: {
      figure: [0, -risen + 2.5 * breath], head: [0, 0, .05 * sin(share * 2 * PI)],
    } });
  },
};

/** It is taken: up with the arms, and out with the rest of the coins. */
const gain: Motion = {
  seconds: .9, blend: 60,
  at: share => {
    const leap = sin(share * PI);
    // Here the share is passed as seconds, so light and scraps move on by one second. With a gap
    // of .015 the last coin leaves after .225 seconds, nearly all at once.
    const pose = together(opened(share), fountain(share * .9, .015));
    // Leap goes from 0 to 1 and back, so the figure rises 24 above its resting height and returns
    // to it.
    return together(pose, { bones: {
      figure: [0, -risen - 24 * leap, 0, 1, 1 + .05 * leap], armBack: [0, 0, -1 + 3.2 * leap], foreBack: [0, 0, -1.4 * (1 - leap)],
      armFront: [0, 0, -.1 - 2.4 * leap], foreFront: [0, 0, 1.9 * (1 - leap)],
    } });
  },
};

export const redEnvelope: Figure = { rig, parts, density: 1.9, motions: { bainian, stand, gain } };
