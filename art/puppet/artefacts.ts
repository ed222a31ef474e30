/** God animals: artefacts that float above 0, 0, turn slowly, and strike with light. */
import { at, circle, ellipse, glint, line, outline, path, tone } from '../draw.ts';
import type { Figure, Part } from './figure.ts';
import { around, bead, darker, edge, gleam, inlay, lighter, mix, pair, piece, ring } from './paper.ts';
import { land, type Motion, type Rig, rush, type Shift, through } from './rig.ts';

/**
 * Builds a floating artefact from an id: `artefactOf` calls one of seven makers, which returns a
 * drawing and the colour of its light, and adds a glow on the ground, a halo and a burst in that
 * colour. All of them share one rig and the same three motions, so a drawing has to fit around the
 * centre to turn well. The makers are functions, so the pictures are drawn when an artefact is
 * asked for. The shifts name joints of the rig, and `heart` is moved even where an artefact has no
 * picture for it.
 */
const { sin, PI } = Math;

/**
 * Body and heart are drawn around the same centre, and the heart is laid on top. It turns by
 * itself, which so far the orrery alone makes use of.
 */
interface Artefact {
  /** The colour of its light. */
  light: string;
  /** Around 0, 0, some 60 in each direction. */
  body: string;
  /** Turns in it. */
  heart?: string;
}

/**
 * Names and values pair up by place: a colour put in between needs its name at the same place.
 */
const [gold, bronze, jade, wood, lacquer, silver, violet] = ['#e9b44a', '#b4743a', '#57b394', '#9a5b3a', '#a83a34', '#bccbd6', '#7c62b8'];

/**
 * The dark line below is 3 wider, which leaves a rim of 1.5 on each side of the coloured one.
 */
const band = (way: string, colour: string, width = 4): string => line(way, darker(colour, .6), width + 3) + line(way, colour, width);
/**
 * Hangs from x, y: a cord of 14, a bead over its end, and a skirt from 18 to 42 below that widens
 * from 10 to 16. The threads come last, over the skirt.
 */
const tassel = (x: number, y: number, colour: string): string =>
  line(`M${x},${y} v14`, darker(colour, .3), 2.4) + bead(x, y + 14, 4.4, jade) + piece(`M${x - 5},${y + 18} h10 l3,24 h-16Z`, colour) + line(`M${x},${y + 22} v18 M${x - 4},${y + 24} l-2,15 M${x + 4},${y + 24} l2,15`, darker(colour, .35), 1.2);

/** Mountains stand in its water. */
const cauldron = (): string => pair(0, 0, 44, piece('M-6,-26 C-8,-50 16,-54 18,-32 L14,-20 H2Z', bronze) + inlay('M2,-28 C2,-40 11,-42 11,-31 L9,-24 H4Z', darker(bronze, .7)))
  + piece('M-38,22 L-30,62 -14,62 -16,26Z', bronze) + piece('M38,22 L30,62 14,62 16,26Z', bronze) + piece('M-8,34 L-7,68 7,68 8,34Z', darker(bronze, .1))
  + inlay('M-40,-26 L-22,-52 -10,-36 6,-64 24,-38 32,-46 42,-26Z', '#3f8f8a') + inlay('M-1,-51 L6,-64 13,-54 7,-49Z M-28,-43 L-22,-52 -16,-44 -22,-40Z', '#f2fbf6')
  + ellipse(0, -24, 112, 24, `fill="#8fe0e8" ${edge(gold, 3)}`) + line('M-34,-24 q8,-6 16,0 t16,0 t16,0 t16,0', '#e9fffc', 2.2)
  + piece('M-56,-24 Q-56,44 0,46 Q56,44 56,-24 Q28,-10 0,-10 T-56,-24Z', bronze) + band('M-54,-6 Q0,14 54,-6', gold) + band('M-42,26 Q0,42 42,26', gold, 3)
  + line('M-36,14 q5,-10 12,-4 q3,8 -5,7 M-12,20 q5,-10 12,-4 q3,8 -5,7 M14,19 q5,-10 12,-4 q3,8 -5,7', lighter(gold, .3), 2.6);

/** Rings of bronze about a star. */
const orrery = (): string => piece('M-9,50 H9 L13,64 H-13Z', bronze) + piece('M-34,72 Q-30,62 0,62 T34,72Z', bronze) + line('M-40,46 Q-26,58 0,56 T40,46', gold, 5) + bead(-42, 44, 5, jade) + bead(42, 44, 5, jade)
  + ring(0, 0, 54, gold, 6) + Array.from({ length: 24 }, (_, index) => at(0, 0, line('M0,-57 v6', darker(gold, .5), 1.6), `rotate(${index * 15})`)).join('') + gleam(0, 0, 30, 30, '#7fc4ff');
/**
 * `tall` is half of an orbit's height, hence the doubling. Orbits are 96 wide, so the bead at 48
 * sits right on the end of its ring and is turned with it. The casts are there because each row
 * mixes numbers and a colour. The star is added after the rings and covers their crossing.
 */
const orbits = (): string => [[20, 25, bronze], [-48, 18, gold], [78, 22, silver]].map(([turn, tall, colour]) =>
  at(0, 0, ellipse(0, 0, 96, 2 * (tall as number), outline(darker(colour as string, .6), 6.4)) + ellipse(0, 0, 96, 2 * (tall as number), outline(colour as string, 3.6)) + bead(48, 0, 4.6, '#8fd8ff'), `rotate(${turn})`)).join('')
  + circle(0, 0, 12, `fill="#fff3c0" ${edge(gold, 2.4)}`) + glint(0, 0, 20, '#ffffff');

/** Its seven strings sound by themselves. */
const zither = (): string => at(0, 0, piece('M-16,-70 Q0,-78 16,-70 L19,-34 Q13,-28 18,-20 L22,58 Q0,72 -22,58 L-18,-20 Q-13,-28 -19,-34Z', wood) + inlay('M-12,-66 Q0,-72 12,-66 L14,-36 Q9,-28 13,-20 L17,54 Q0,64 -17,54 L-13,-20 Q-9,-28 -14,-36Z', darker(wood, .35), .6)
  + band('M-16,-56 H16', gold, 3) + band('M-19,46 H19', gold, 3) + [-12, -8, -4, 0, 4, 8, 12].map(x => line(`M${x * .8},-56 L${x},46`, '#fff6da', 1.2)).join('')
  + [-38, -24, -10, 4, 18, 32].map(y => circle(16, y, 1.9, tone('#fff0b8'))).join('') + tassel(-10, 60, lacquer) + tassel(10, 60, jade), 'rotate(24)') + line('M-58,-30 q10,-16 22,-4 M44,36 q12,-12 20,2 M-54,20 q8,-10 16,-2', '#d8fff0', 3, 'opacity=".8"');

/** Who looks into it shows what he is. */
const mirror = (): string => tassel(0, 56, lacquer) + ring(0, 0, 52, silver, 12) + Array.from({ length: 8 }, (_, index) => at(0, 0, bead(0, -52, 4.4, index % 2 ? jade : '#e07a8a'), `rotate(${index * 45})`)).join('')
  + '<radialGradient id="glassOfTruth" cx=".4" cy=".3"><stop offset="0" stop-color="#ffffff"/><stop offset=".5" stop-color="#a8e0f0"/><stop offset="1" stop-color="#3f7fae"/></radialGradient>'
  + circle(0, 0, 43, `fill="url(#glassOfTruth)" ${edge(silver, 2)}`) + inlay('M-30,14 Q-18,-30 20,-34 Q-8,-18 -16,24Z', '#ffffff', .65) + path('M-12,8 q12,-12 24,0 q-12,12 -24,0Z', `fill="#fff3c0" ${edge(gold, 1.4)}`) + circle(0, 8, 4.6, tone('#5a2a35'));

/**
 * The outer beads sit a little higher: at 24 from the middle the upper row is at -20.9, at 8 it is
 * at -19. So the rows sag towards the middle as the golden bands do.
 */
const bell = (): string => piece('M-12,-54 C-20,-78 20,-78 12,-54 L6,-54 C10,-66 -10,-66 -6,-54Z', gold) + piece('M-24,-54 H24 Q36,-44 38,-10 L46,42 Q0,58 -46,42 L-38,-10 Q-36,-44 -24,-54Z', '#4f8d96')
  + band('M-33,-36 Q0,-28 33,-36', gold, 3.4) + band('M-40,10 Q0,22 40,10', gold, 3.4) + band('M-45,38 Q0,54 45,38', gold, 5) + [-24, -8, 8, 24].map(x => bead(x, -18 - Math.abs(x) * .12, 4.4, gold) + bead(x, -2 - Math.abs(x) * .12, 4.4, gold)).join('')
  + line('M-28,26 q6,-9 13,0 t13,1 t13,-1 t13,-1', '#dffaf6', 2.6) + inlay('M-18,-50 H-8 Q-24,-20 -28,8 L-34,10 Q-32,-34 -18,-50Z', '#ffffff', .28);

/** A heaven of its own is in it. */
const gourd = (): string => band('M-18,-22 Q-44,-6 -40,24', lacquer, 4) + piece('M-7,-66 H7 L9,-52 H-9Z', gold) + piece('M-12,-54 H12 Q28,-44 24,-26 Q20,-14 14,-12 Q46,0 44,32 Q40,62 0,62 T-44,32 Q-46,0 -14,-12 Q-20,-14 -24,-26 Q-28,-44 -12,-54Z', violet)
  + inlay('M-14,-46 Q-22,-36 -18,-22 Q-12,-36 -6,-48Z M-32,14 Q-38,34 -24,48 Q-28,26 -18,6Z', '#ffffff', .35) + band('M-16,-13 Q0,-5 16,-13', lacquer, 6) + tassel(14, -12, lacquer)
  + at(0, 28, circle(0, 0, 19, `fill="#fff6da" ${edge(gold, 3)}`) + path('M0,-18 A18,18 0 0 1 0,18 A9,9 0 0 1 0,0 A9,9 0 0 0 0,-18Z', tone('#2a1f3e')) + circle(0, -9, 3, tone('#2a1f3e')) + circle(0, 9, 3, tone('#fff6da')));

/** Seven storeys, each with its light. */
const tower = (): string => Array.from({ length: 7 }, (_, storey) => {
  // Storeys go from the ground up, each 16 higher and 3.6 narrower on either side: the first has
  // 34 at 58, the seventh 12.4 at -38.
  const [wide, y] = [34 - storey * 3.6, 58 - storey * 16];
  // A wall takes .72 of the half width, and the roof reaches 9 beyond it. The roof's top is 19
  // above the storey's base, but the next wall starts at 14, so it covers the top by 5. This needs
  // the storeys to be joined from below upwards. The walls get paler with the height, up to half
  // way at the top.
  return piece(`M${-wide * .72},${y - 12} H${wide * .72} V${y + 2} H${-wide * .72}Z`, mix(gold, '#fff0c8', storey / 12)) + inlay(`M-4,${y + 1} V${y - 6} Q0,${y - 11} 4,${y - 6} V${y + 1}Z`, '#fff9d8')
    + piece(`M${-wide - 9},${y - 9} Q${-wide * .6},${y - 11} ${-wide * .5},${y - 19} H${wide * .5} Q${wide * .6},${y - 11} ${wide + 9},${y - 9} Q0,${y - 4} ${-wide - 9},${y - 9}Z`, storey % 2 ? jade : '#3f8f9c');
}).join('') + piece('M-44,60 H44 L50,70 H-50Z', bronze) + line('M0,-58 V-76', darker(gold, .5), 4) + bead(0, -64, 5, gold) + bead(0, -76, 4, '#8fe8ff');

/** In the order of their ids. */
const artefacts: readonly (() => Artefact)[] = [
  () => ({ light: '#6fd8d0', body: cauldron() }), () => ({ light: '#7fb8ff', body: orrery(), heart: orbits() }), () => ({ light: '#8ff0c4', body: zither() }),
  () => ({ light: '#bfe8ff', body: mirror() }), () => ({ light: '#7fd0e8', body: bell() }), () => ({ light: '#c89aff', body: gourd() }), () => ({ light: '#ffd36a', body: tower() }),
];

/**
 * The aura hangs on the figure and stays on the ground, while the rest follows `root`, 84 above
 * it, or 105 after the scale. `strike` hangs on the root and not on the body, so the body's
 * tilting and swelling doesn't bend the burst. The heart's turn comes on top of the body's.
 */
const rig: Rig = [
  { name: 'figure', rest: [0, 0], scale: 1.25 }, { name: 'aura', parent: 'figure', rest: [0, 0] }, { name: 'root', parent: 'figure', rest: [0, -84] },
  { name: 'halo', parent: 'root', rest: [0, 0] }, { name: 'body', parent: 'root', rest: [0, 0] }, { name: 'heart', parent: 'body', rest: [0, 0] }, { name: 'strike', parent: 'root', rest: [40, 10] },
];

/**
 * Floats up and down once in 4 seconds.
 */
const stand: Motion = {
  seconds: 4, loop: true, blend: 150,
  // The heart makes one whole turn in a loop, so its end looks like its beginning. The halo's size
  // and alpha share the delay of 1.4: it is brightest, at .92, when it is widest.
  at: share => {
    const wave = (late: number) => sin(share * 2 * PI - late);
    return {
      bones: { root: [0, 5 * wave(0)], body: [0, 0, .045 * wave(1)], heart: [0, 0, 2 * PI * share], halo: [0, 0, 0, 1 + .07 * wave(1.4), 1 + .07 * wave(1.4)], aura: [0, 0, 0, 1 - .06 * wave(0), 1] },
      alphas: { halo: .72 + .2 * wave(1.4) },
    };
  },
};

/**
 * The pose before the throw, held with a slight drift from .28 to .34. The heart is wound back by
 * 1.6 here, then runs on through 2 and 3 to a full turn, which looks the same as no turn when
 * standing begins again. Its small `strike` also opens the attack, so the burst grows from .2
 * while it can't be seen yet.
 */
const gathered: Record<string, Shift> = { root: [-14, -26], body: [0, 0, -.24, 1.08, 1.08], halo: [0, 0, 0, 1.5, 1.5], heart: [0, 0, -1.6], strike: [0, 0, 0, .2, .2] };

/** Rises, gathers its light, and throws it. */
const attack: Motion = {
  seconds: 1.15, blend: 80, events: [[.42, 'atk', 1]],
  at: through([
    [0, { strike: gathered.strike }],
    [.28, gathered, { alphas: { halo: 1 }, ease: land }],
    [.34, { ...gathered, root: [-16, -27] }, { alphas: { halo: 1 } }],
    [.42, { root: [34, -8], body: [0, 0, .2, 1.12, 1.12], heart: [0, 0, 2], halo: [0, 0, 0, 1.9, 1.9], strike: [0, 0, 0, 1.1, 1.1] }, { alphas: { strike: 1, halo: 1 }, ease: rush }],
    [.6, { root: [30, -4], body: [0, 0, .08], heart: [0, 0, 3], halo: [0, 0, 0, 2.2, 2.2], strike: [20, 0, .5, 2, 2] }, { alphas: { halo: .2 } }],
    [1, { heart: [0, 0, 2 * PI], strike: [20, 0, .5, 2, 2] }],
  ]),
};

/** Comes down out of the light. */
const enter: Motion = {
  seconds: 1.1, blend: 0,
  at: through([
    [0, { root: [0, -170], halo: [0, 0, 0, .3, .3], body: [0, 0, -.5, .6, .6] }, { alphas: { halo: .2 } }],
    [.5, { halo: [0, 0, 0, 1.8, 1.8], body: [0, 4, .06, 1.06, .96] }, { alphas: { halo: 1 }, ease: land }],
    [1, {}, { alphas: { halo: .72 } }],
  ]),
};

/** An artefact by its id. */
export function artefactOf(id: string): Figure {
  // Ids go up by tens from 10: 10 gives 0, the cauldron, and 1030 gives 102, then 2, the zither.
  // After seven they begin again, so 80 is a cauldron too. Other ids don't work: 15 gives .5,
  // where the list has nothing to call, and that throws.
  const { light, body, heart } = artefacts[(Number(id) / 10 - 1) % 100 % artefacts.length]();
  // Four spikes that go through the centre, 45 degrees apart, make a star of eight points.
  const burst = gleam(0, 0, 46, 46, light) + around([0, 45, 90, 135], path('M0,-62 Q4,-8 0,62 Q-4,-8 0,-62Z', tone('#ffffff', .9))) + circle(0, 0, 44, outline(lighter(light, .5), 3));
  // Laid from back to front, with the halo behind the body and the burst over everything. The
  // halo's .72 is also the middle of its pulse in `stand` and the last key of `enter`, so a change
  // here belongs in those places too.
  const parts: Part[] = [
    { name: 'aura', bone: 'aura', pictures: [gleam(0, 0, 62, 14, light, lighter(light, .5)) + ellipse(0, 0, 100, 22, outline(lighter(light, .6), 2))], alpha: .6, fine: .6 },
    { name: 'halo', bone: 'halo', pictures: [gleam(0, 0, 92, 92, light, lighter(light, .7))], alpha: .72, fine: .4 },
    { name: 'body', bone: 'body', pictures: [body] },
    ...heart ? [{ name: 'heart', bone: 'heart', pictures: [heart] }] : [],
    { name: 'strike', bone: 'strike', pictures: [burst], alpha: 0, fine: .7 },
  ];
  // The rig and the motions are the same objects for every artefact, so changing them on one
  // figure would change the others.
  return { rig, parts, density: 2, motions: { stand, attack, enter } };
}
