/** Effects as skeletons: light that bursts, rises or whirls, with petals, flames or stars flying in it. */
import { circle, line, outline } from '../draw.ts';
import type { Figure, Part } from './figure.ts';
import { lots } from './lots.ts';
import { around, gleam, inlay, lighter } from './paper.ts';
import type { Motion, Pose, Rig, Shift } from './rig.ts';

const sparks = Array.from({ length: 10 }, (_, index) => `spark${index}`);

const rig: Rig = [
  { name: 'figure', rest: [0, 0] },
  ...['pillar', 'ring', 'rays', 'core', ...sparks].map(name => ({ name, parent: 'figure', rest: [0, 0] as [number, number] })),
];

const colours = ['#ff7a3d', '#ffb83d', '#4fd8a0', '#52b8ff', '#b07cff', '#ff7fae'];

/** What flies: petals, flames, leaves, stars, slips of paper with a spell. */
const flying = [
  (pale: string, deep: string) => inlay('M0,-13 Q12,-2 0,13 Q-12,-2 0,-13Z', pale) + line('M0,-8 V9', deep, 1.4),
  (pale: string, deep: string) =>
    inlay('M0,-17 Q11,-2 7,7 Q0,15 -7,7 Q-10,0 -4,-4 Q0,-8 0,-17Z', deep) + inlay('M0,-5 Q6,4 2,9 Q-3,10 -4,5 Q-3,1 0,-5Z', pale),
  (pale: string, deep: string) => inlay('M-13,4 Q-4,-12 13,-8 Q8,10 -13,4Z', deep) + line('M-11,3 Q0,-1 10,-6', pale, 1.6),
  (pale: string, deep: string) =>
    inlay('M0,-16 L4,-4 16,0 4,4 0,16 -4,4 -16,0 -4,-4Z', deep) + inlay('M0,-12 L2,-2 12,0 2,2 0,12 -2,2 -12,0 -2,-2Z', pale),
  (pale: string, deep: string) =>
    inlay('M-7,-14 H7 V14 H-7Z', pale) + line('M-3,-9 H3 M0,-9 V-2 M-4,-2 H4 M-3,3 Q0,10 4,4', deep, 1.8),
];

const { sin, cos, PI, min, max } = Math;
/** Comes quickly, goes slowly: 0 at both ends. */
const swell = (share: number, peak = .25) =>
  share < peak ? sin(((share / peak) * PI) / 2) : cos((((share - peak) / (1 - peak)) * PI) / 2);
const clamp = (value: number) => min(1, max(0, value));
const out = (share: number) => 1 - (1 - clamp(share)) ** 3;

/** Where a spark is and how large; each goes its own way. */
type Flight = (share: number, index: number) => Shift;

const flights: Flight[] = [
  // Bursts from the middle and sinks.
  (share, index) => {
    const way = (index / sparks.length) * 2 * PI + (index % 3) * .2;
    const far = out(share) * (70 + (index % 4) * 18);
    return [cos(way) * far, sin(way) * far + share * share * 40, way + share * 5, ...same(swell(share, .2))];
  },
  // Rises from the ground.
  (share, index) => {
    const own = clamp(share * 1.5 - (index % 5) * .1);
    return [
      (index - 4.5) * 13 + sin(own * 6 + index) * 9,
      40 - own * (130 + (index % 3) * 30),
      sin(own * 5 + index),
      ...same(swell(own, .3)),
    ];
  },
  // Whirls inwards.
  (share, index) => {
    const way = (index / sparks.length) * 2 * PI + share * 7;
    const far = 105 * (1 - share ** 2);
    return [cos(way) * far, sin(way) * far * .5, way, ...same(swell(share, .35))];
  },
];

const same = (size: number): [number, number] => [size, size];

function burst(flight: Flight, rising: boolean): (share: number) => Pose {
  return share => {
    const light = swell(share);
    const bones: Record<string, Shift> = {
      core: [0, 0, share, ...same(.3 + 1.1 * out(share * 2))],
      ring: [0, rising ? 40 : 0, rising ? 0 : share, .2 + 1.3 * out(share), (rising ? .3 : 1) * (.2 + 1.3 * out(share))],
      rays: [0, 0, share * 1.2, ...same(.4 + .9 * out(share * 1.6))],
      pillar: [0, 40, 0, rising ? .3 + light : 0, out(share * 3)],
    };
    sparks.forEach((name, index) => (bones[name] = flight(share, index)));
    const alphas: Record<string, number> = {
      core: light,
      ring: (1 - share) * min(1, share * 12),
      rays: swell(share, .15) * .8,
      pillar: rising ? light * .85 : 0,
    };
    for (const name of sparks) alphas[name] = min(1, 4 * (1 - share)) * min(1, share * 12);
    return { bones, alphas };
  };
}

/** Glows without end: rays turn, sparks circle. */
function glowing(share: number): Pose {
  const turn = share * 2 * PI;
  const bones: Record<string, Shift> = {
    core: [0, 0, 0, ...same(.8 + .08 * sin(turn))],
    ring: [0, 0, turn / 4, ...same(1 + .05 * sin(turn + 1))],
    rays: [0, 0, turn / 6, ...same(.9 + .06 * sin(turn + 2))],
    pillar: [0, 0, 0, 0, 0],
  };
  const alphas: Record<string, number> = { core: .6 + .15 * sin(turn), ring: .8, rays: .5 + .15 * cos(turn), pillar: 0 };
  sparks.forEach((name, index) => {
    const way = ((share + index) / sparks.length) * 2 * PI;
    bones[name] = [cos(way) * 74, sin(way) * 74 - 5 * sin(turn + index), way, ...same(.6 + .15 * sin(turn + index * 2))];
    alphas[name] = .9;
  });
  return { bones, alphas };
}

/** The flight of each kind, once and for ever; "stand" is for screens that show an effect as they show a figure. */
const kinds = flights.map((flight, index): Record<string, Motion> => {
  const once: Motion = { seconds: .95, blend: 0, at: burst(flight, index === 1) };
  const loop: Motion = { seconds: 2.4, blend: 0, loop: true, at: glowing };
  return {
    effect: once,
    effect1: { ...once, at: burst(flights[(index + 1) % flights.length], index === 0) },
    enter: once,
    loop,
    stand: loop,
  };
});

/** An effect by its name. */
export function effectOf(id: string): Figure {
  const lot = lots(id);
  const pick = <T>(list: T[]): T => list[Math.floor(lot() * list.length)];
  const deep = pick(colours);
  const pale = lighter(deep, .55);
  const spark = pick(flying)(pale, deep);
  const rays = (length: number, first: number) =>
    around(
      [0, 60, 120, 180, 240, 300].map(turn => turn + first),
      inlay(`M-4,0 L0,${-length} L4,0Z`, pale, .8)
    );
  const parts: Part[] = [
    { name: 'pillar', pictures: [gleam(0, -70, 34, 92, deep, pale)] },
    {
      name: 'ring',
      pictures: [
        circle(0, 0, 70, outline(deep, 7, .85))
          + circle(0, 0, 70, outline(pale, 3))
          + circle(0, 0, 60, `${outline(pale, 1.6)} stroke-dasharray="10 7"`),
      ],
    },
    { name: 'rays', pictures: [rays(96, 0) + rays(62, 30)] },
    { name: 'core', pictures: [gleam(0, 0, 62, 62, deep, lighter(deep, .75))] },
    ...sparks.map(name => ({ name, pictures: [spark] })),
  ].map(part => ({ ...part, bone: part.name, alpha: 0, ...(['rays', 'core', 'pillar'].includes(part.name) && { glow: true }) }));
  return { rig, parts, density: 1.3, motions: pick(kinds) };
}
