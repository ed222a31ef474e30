/** Magic weapons are sought in a furnace: stars circle it, and when somebody draws, light rushes into its fire. */
import { gleam } from '../paper.ts';
import {
  arriving, both, chance, comet, dawn, fanOfRays, gathering, gold, many, mix, pale, part, pillar, pulse, ringOfMarks, ringOfSigns, type Scene, shock,
  soft, spark, stage, whole,
} from './stage.ts';

const { sin, cos } = Math;

/** Where the fire is, above the furnace's middle. */
const fire = -10;
const stars = many(9, index => `star${index}`);

/** On a slanting way round the furnace: half of it lies behind. */
function circling(time: number, isFront: boolean): Scene {
  const scene: Scene = {};
  stars.forEach((name, index) => {
    const way = (time / 8 + index / stars.length) * whole;
    const isHere = sin(way) > 0 === isFront;
    scene[name] = [isHere ? .95 : 0, cos(way) * 230, fire + sin(way) * 62 - cos(way) * 34, way, ...both(1.15 + .4 * sin(way))];
  });
  return scene;
}

const starLayers = stars.map(name => ({ name, picture: spark }));

/** Goes on for ever, behind the furnace and before it. */
export const circlingBehind = stage([
  { name: 'halo', picture: gleam(0, 0, 300, 300, dawn, gold), fine: .2 }, { name: 'signs', picture: ringOfSigns, fine: .8 },
  { name: 'marks', picture: ringOfMarks }, ...starLayers,
], { effect: [8, time => ({
  halo: [.5 + .1 * sin(time / 8 * whole * 3), 0, fire, 0, ...both(1 + .05 * sin(time / 8 * whole * 3))],
  signs: [.55, 0, fire, time / 8 * whole / 8, ...both(.86)], marks: [.5, 0, fire, -time / 8 * whole / 8, ...both(.86)], ...circling(time, false),
}), true] });
export const circlingBefore = stage(starLayers, { effect: [8, time => circling(time, true), true] });

const length = 1.7;

/** The rings close in, and a pillar rises. */
export const kindling = stage([
  { name: 'rays', picture: fanOfRays, fine: .4 }, { name: 'signs', picture: ringOfSigns, fine: .8 }, { name: 'pillar', picture: pillar, fine: .3 },
], { effect: [length, time => {
  const close = soft(time, 0, 1.1);
  const after = part(time, 1.15, length);
  return {
    rays: [soft(time, .5, 1.1) * (1 - after), 0, fire, time, ...both(.4 + .8 * arriving(time, .9, length))],
    signs: [pulse(time, 0, 1.3), 0, fire, 2 * time ** 2, ...both(mix(1.5, .3, close))],
    pillar: [pulse(time, .85, length), 0, 40, 0, .4 + arriving(time, .9, 1.3), 1],
  };
}] });

const comets = many(16, index => `comet${index}`);

/** Drops of light fall into the fire, which flares up. */
export const flaring = stage([
  { name: 'core', picture: gleam(0, 0, 150, 150, gold, '#ffffff'), fine: .3 }, { name: 'ring', picture: shock, fine: .7 },
  ...comets.map(name => ({ name, picture: comet, fine: .8 })), { name: 'flash', picture: gleam(0, 0, 300, 300, pale, '#ffffff'), fine: .2 },
], { effect: [length, time => {
  const scene: Scene = {
    core: [soft(time, .2, .9) * (1 - part(time, 1.3, length)), 0, fire, 0, ...both(.3 + .9 * soft(time, .2, 1.1))],
    ring: [time < 1.1 ? 0 : 1 - arriving(time, 1.1, length), 0, fire, 0, ...both(.5 + 4 * arriving(time, 1.1, length))],
    flash: [pulse(time, 1, length), 0, fire, 0, ...both(.3 + 1.6 * soft(time, 1, 1.3))],
  };
  comets.forEach((name, index) => {
    const start = .45 * chance(index);
    const share = gathering(time, start, start + .7);
    const way = index / comets.length * whole + 1.6 * share;
    const far = mix(430, 8, share);
    scene[name] = [pulse(time, start, start + .75), cos(way) * far * .85, fire + sin(way) * far, way + Math.PI - .8 * share, ...both(mix(1.3, .6, share))];
  });
  return scene;
}] });
