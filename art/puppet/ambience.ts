/** What lives in the sky over the home city: cranes that circle, and lanterns that somebody lets rise out of the valley. */
import { circle, ellipse, line, path, tone } from '../draw.ts';
import { dice } from '../recipes/scenery.ts';
import type { Figure, Part } from './figure.ts';
import { gleam } from './paper.ts';
import type { Joint, Shift } from './rig.ts';

/**
 * Draws two looping scenes as figures of joints, pictures and one motion called `effect`, and
 * picks one by its id. The drawings and the places of cranes and lanterns are made once, when the
 * module loads. From then on a motion gets `share`, how much of the loop has passed, and works out
 * shifts and alphas from that alone, with nothing kept between calls. Joint, part and shift names
 * are built from the same indexes and must stay alike.
 */
const { sin, cos, PI } = Math;
const whole = 2 * PI;

// ---- cranes

const ink = '#16323c';
/**
 * Drawn upwards from a root near 0, 0, so that squeezing its height beats it about the shoulder.
 */
const wing = (white: string, shade: string) =>
  path('M-13,1 Q-17,-24 -36,-47 Q-22,-45 -14,-37 Q2,-30 10,0 Q0,5 -13,1Z', tone(white))
  + path('M-36,-47 Q-22,-45 -14,-37 L-21,-20 Q-26,-35 -36,-47Z', tone(ink))
  + line('M-11,-4 Q-12,-20 -20,-32 M-3,-4 Q-3,-18 -10,-30', shade, 1.3);
const trunk = line('M-16,2 L-46,6 M-16,3 L-44,9', ink, 1.6) + path('M-12,-3 L-29,-1 -26,5 -10,5Z', tone(ink))
  + path('M-20,2 Q-10,-8 8,-6 Q26,-5 38,-13 L40,-10 Q28,0 16,4 Q-2,9 -20,2Z', tone('#fbf7ea')) + line('M25,-5 Q33,-8 39,-12', ink, 3)
  + circle(41, -12, 3.6, tone('#fbf7ea')) + ellipse(41, -14.6, 5, 3, tone('#d23b2c')) + line('M44,-12 L54,-10', '#6b6a52', 1.8);

/** Each on a ring of its own around the peaks: half as wide and high, how much lower, and how far round it begins. */
const flock = [
  { across: 300, down: 44, lower: 0, start: 0, size: .78 },
  { across: 250, down: 38, lower: -34, start: .07, size: .62 },
  { across: 330, down: 60, lower: 26, start: .55, size: .9 },
];

function fly(share: number): Record<string, Shift> {
  const bones: Record<string, Shift> = {};
  flock.forEach(({ across, down, lower, start }, index) => {
    // `start` is a share of the ring: .55 begins a little past half way round.
    const turn = (share + start) * whole;
    // At the ends of its ring it turns about like a leaf of paper.
    const wide = -Math.tanh(4 * sin(turn));
    const near = 1 + .22 * sin(turn);
    // `wide` takes the sign of the flight's direction: in the lower half the crane moves left, so
    // the picture, which looks right, is mirrored.
    bones[`crane${index}`] = [cos(turn) * across, sin(turn) * down + lower, .12 * cos(turn) * Math.sign(wide), wide * near, near];
    // Now and then it only glides.
    const beats = .5 + .5 * sin((share * 3 + start) * whole);
    // Three glides and 14 beats are whole numbers, so the loop closes without a jerk. With `beats`
    // at 0 the wing rests at .5 of its height; at 1 it swings between -.45 and 1.05, below the
    // body and above.
    bones[`near${index}`] = [0, 0, 0, 1, .5 + beats * (.75 * cos((share * 14 + start * 3) * whole) - .2)];
  });
  return bones;
}

/**
 * The far wing hangs on the near one and beats with it, so `fly` has no shift for it.
 */
const cranes: Figure = {
  density: 1.1,
  rig: flock.flatMap(({ size: scale }, index): Joint[] => [
    { name: `crane${index}`, rest: [0, 0], scale },
    { name: `near${index}`, parent: `crane${index}`, rest: [0, -2] },
    { name: `far${index}`, parent: `near${index}`, rest: [5, -2, .2], scale: .9 },
  ]),
  parts: flock.flatMap((_, index): Part[] => [
    { name: `far${index}`, bone: `far${index}`, pictures: [wing('#cfd6cc', '#9fb0ab')] },
    { name: `trunk${index}`, bone: `crane${index}`, pictures: [trunk] },
    { name: `near${index}`, bone: `near${index}`, pictures: [wing('#fffdf2', '#c4ccc0')] },
  ]),
  motions: { effect: { seconds: 16, blend: 0, loop: true, at: share => ({ bones: fly(share) }) } },
};

// ---- lanterns

const paper = gleam(0, 0, 46, 46, '#ffb35c', '#ffe9b0') + path('M-11,-17 Q0,-23 11,-17 L8,14 H-8Z', tone('#ff9d4a'))
  + path('M-6,-17 Q0,-20 6,-17 L4,14 H-4Z', tone('#ffd98a')) + ellipse(0, 14, 16, 5, tone('#fff3c4')) + line('M-8,14 H8', '#a8481f', 1.6);

/** They rise in three groups, one after the other. */
const groups = 3;
const roll = dice(23);
const lights = Array.from({ length: 10 }, (_, index) => ({
  group: index % groups, x: (roll() - .5) * 620, y: (roll() - .5) * 170, size: .34 + roll() * .42,
}));

const lanterns: Figure = {
  density: 1,
  rig: [
    ...Array.from({ length: groups }, (_, group): Joint => ({ name: `group${group}`, rest: [0, 0] })),
    ...lights.map(({ group, x, y, size }, index): Joint => ({ name: `light${index}`, parent: `group${group}`, rest: [x, y], scale: size })),
  ],
  parts: lights.map((_, index) => ({ name: `light${index}`, bone: `light${index}`, pictures: [paper], alpha: 0 })),
  motions: { effect: { seconds: 20, blend: 0, loop: true, at: share => {
    // With three groups, group 1 is a third ahead: at share .7 it is at .03 again. A lantern has
    // faded to 0 at either end of its way, which hides the leap from -530 back to 90.
    const way = (group: number) => (share + group / groups) % 1;
    // The list 0, 1, 2 has to go along with `groups`.
    return {
      bones: Object.fromEntries([0, 1, 2].map(group => [`group${group}`, [24 * sin(way(group) * 7 + group), 90 - way(group) * 620]])),
      alphas: Object.fromEntries(lights.map(({ group }, index) =>
        [`light${index}`, Math.min(1, way(group) * 6, (1 - way(group)) * 4)])),
    };
  } } },
};

const figures: Record<string, Figure> = { 1000317: cranes, 1000318: lanterns };

/**
 * Unknown names get the lanterns.
 */
export const ambienceOf = (name: string): Figure => figures[name] ?? lanterns;
