/** Before heroes come: the altar wakes, light streams together above it, and all turns white. */
import { rect, tone } from '../../draw.ts';
import { gleam } from '../paper.ts';
import {
  arriving, both, chance, comet, fanOfRays, gathering, gold, many, mix, pale, part, pillar, pulse, ringOfMarks, ringOfSigns, type Scene, shock, soft, spark,
  stage, whole,
} from './stage.ts';

/**
 * Builds three light shows of 2.1 seconds by giving stage a list of layers, lowest first, and a
 * function from seconds to a scene. These functions keep no state: alpha, x, y, turn, width and
 * height are worked out afresh from the time, and chance gives the same number for the same index,
 * so a drop keeps its path from frame to frame. A layer finds its entry in the scene by name
 * alone, so both must be spelt alike.
 */
const { sin, cos } = Math;

/** In seconds. */
const length = 2.1;
/** Where the light meets, above whoever stands on the altar. */
const heart = -250;

/** It grows dark; rings of signs turn on the ground, and behind whoever stands there. */
export const waking = stage([
  { name: 'dusk', picture: rect(-400, -1000, 800, 2000, 0, tone('#050d18')), solid: true, fine: .02 },
  { name: 'halo', picture: gleam(0, 0, 330, 330, gold, pale), fine: .2 },
  { name: 'rays', picture: fanOfRays, fine: .4 },
  { name: 'signs', picture: ringOfSigns, fine: .8 },
  { name: 'marks', picture: ringOfMarks },
  { name: 'floor', picture: ringOfSigns, parent: 'ground', fine: .8 },
  { name: 'ripple', picture: shock, parent: 'ground', fine: .6 },
  { name: 'pillar', picture: pillar, fine: .3 },
], { effect: [length, time => {
  // Used as an angle in radians. The cube makes the turning quicken: 1 second gives 2.4, and the
  // end at 2.1 about 15.1.
  const speed = time + 1.4 * time ** 3;
  const late = soft(time, .35, 1.1);
  const close = gathering(time, 1.2, length);
  // Grows to 1.12 by 1.1 seconds, then shrinks to half of that, .56, as close reaches 1.
  const size = mix(.72, 1.12, late) * (1 - .5 * close);
  return {
    ground: [1, 0, 0, 0, 1, .26],
    dusk: [.78 * soft(time, 0, .6)],
    floor: [soft(time, 0, .4), 0, 0, speed * .8, .95, .95],
    ripple: [1 - part(time % .7, 0, .7), 0, 0, 0, ...both(mix(.4, 3.6, arriving(time % .7, 0, .7)))],
    halo: [.75 * late, 0, heart, 0, ...both(.5 + .6 * late + .5 * close)],
    rays: [.7 * soft(time, .9, 1.6), 0, heart, time * .7, ...both(.6 + .6 * close)],
    signs: [late, 0, heart, -speed * .6, ...both(size)],
    marks: [soft(time, .5, 1.2), 0, heart, speed, ...both(size)],
    pillar: [.9 * soft(time, 1, 1.7), 0, 0, 0, .25 + 1.5 * close, 1],
  };
}] }, [{ name: 'ground', rest: [0, 0] }]);

const comets = many(20, index => `comet${index}`);

/** Drops of light come from all sides, in narrowing circles. */
export const streaming = stage([
  { name: 'core', picture: gleam(0, 0, 130, 130, gold, '#ffffff'), fine: .4 },
  { name: 'ring', picture: shock, fine: .7 },
  ...comets.map(name => ({ name, picture: comet, fine: .8 })),
], { effect: [length, time => {
  const scene: Scene = {
    core: [soft(time, .3, 1.2), 0, heart, 0, ...both(.25 + .75 * soft(time, .3, 1.5) + .08 * sin(time * 22) + 2.2 * gathering(time, 1.5, length))],
    ring: [pulse(time, 1.25, 1.8), 0, heart, 0, ...both(mix(4.4, .2, soft(time, 1.25, 1.8)))],
  };
  comets.forEach((name, index) => {
    // Starts lie between .1 and .85, so the last drop has faded by 1.85, before the show ends.
    const start = .1 + chance(index) * .75;
    const share = gathering(time, start, start + .95);
    // The term with share bends the fall into a spiral. As share is cubed, a drop halfway through
    // its time has share .125 and is still about 491 away.
    const way = index / comets.length * whole + 2.6 * share + chance(index, 2);
    const far = mix(560, 10, share);
    const [x, y] = [cos(way) * far * .82, heart + sin(way) * far];
    // It flies inwards, and more and more around the middle.
    scene[name] = [pulse(time, start, start + 1), x, y, way + Math.PI - .95 * share, mix(1.5, .6, share), mix(1.5, .9, share)];
  });
  return scene;
}] });

const sparks = many(22, index => `spark${index}`);

/** Sparks rise in front, and at last light covers everything. */
export const whitening = stage([
  ...sparks.map(name => ({ name, picture: spark })),
  { name: 'flash', picture: gleam(0, 0, 300, 300, pale, '#ffffff'), fine: .2 },
  { name: 'white', picture: rect(-400, -1000, 800, 2000, 0, tone('#fffdf2')), solid: true, fine: .02 },
], { effect: [length, time => {
  const scene: Scene = {
    flash: [soft(time, 1.55, 1.9), 0, heart, 0, ...both(.2 + 5 * gathering(time, 1.5, length))],
    white: [gathering(time, 1.7, 2.05)],
  };
  sparks.forEach((name, index) => {
    // The latest start is just under 1.1, and a spark lives one second, so it fits into the 2.1
    // seconds.
    const start = chance(index) * 1.1;
    const share = part(time, start, start + 1);
    // Up to 310 to either side; the factor below draws this in to three tenths by the end, so 300
    // becomes 90.
    const x = (chance(index, 3) - .5) * 620;
    scene[name] = [pulse(time, start, start + 1), x * (1 - .7 * share ** 2), 70 * (1 - chance(index, 5)) - share * (360 + 160 * chance(index, 1)),
      share * 4, ...both(.6 + chance(index, 4))];
  });
  return scene;
}] });
