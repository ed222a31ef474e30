/** Shows of light: layers that come and go by the second. */
import { circle, glint, line, outline, path, tone } from '../../draw.ts';
import { signs } from '../../recipes/signs.ts';
import type { Figure } from '../figure.ts';
import { around, gleam, inlay } from '../paper.ts';
import type { Joint, Motion, Shift } from '../rig.ts';

/** A piece of the show; it moves with its parent, if it has one. */
export interface Layer {
  name: string;
  picture: string;
  parent?: string;
  /** Paint that covers, in place of light that is added. */
  solid?: boolean;
  /** How finely it is painted: soft things need little. */
  fine?: number;
}

/** How strong each layer is at a moment, and where; those that aren't named can't be seen. */
export type Scene = Record<string, [alpha: number, ...Shift]>;

const { sin, PI, min, max } = Math;
export const whole = 2 * PI;
const clamp = (value: number) => max(0, min(1, value));

/** How far a moment lies between two others: evenly, softly, arriving gently, gathering speed. */
export const part = (time: number, from: number, to: number): number => clamp((time - from) / (to - from));
export const soft = (time: number, from: number, to: number): number => {
  const share = part(time, from, to);
  return share * share * (3 - 2 * share);
};
export const arriving = (time: number, from: number, to: number): number => 1 - (1 - part(time, from, to)) ** 3;
export const gathering = (time: number, from: number, to: number): number => part(time, from, to) ** 3;
/** Comes and goes between two moments. */
export const pulse = (time: number, from: number, to: number): number => sin(part(time, from, to) * PI);
export const mix = (from: number, to: number, share: number): number => from + (to - from) * share;

/** A figure out of layers, the lowest first. `anchors` only hold others. */
export function stage(layers: Layer[], motions: Record<string, [seconds: number, at: (time: number) => Scene, loop?: boolean]>, anchors: Joint[] = []): Figure {
  const moving = ([seconds, at, loop]: (typeof motions)[string]): Motion => ({ seconds, blend: 0, loop, at: share => {
    const scene = Object.entries(at(share * seconds));
    return {
      bones: Object.fromEntries(scene.map(([name, [, ...shift]]) => [name, shift])),
      alphas: Object.fromEntries(scene.map(([name, [alpha]]) => [name, clamp(alpha)])),
    };
  } });
  return {
    density: 1,
    rig: [...anchors, ...layers.map(({ name, parent }): Joint => ({ name, parent, rest: [0, 0] }))],
    parts: layers.map(({ name, picture, solid, fine }) => ({ name, bone: name, pictures: [picture], alpha: 0, glow: !solid, fine })),
    motions: Object.fromEntries(Object.entries(motions).map(([name, motion]) => [name, moving(motion)])),
  };
}

// ---- what light is made of

export const gold = '#ffd76a';
export const pale = '#fff6d0';
export const jade = '#7ff0c8';
export const dawn = '#ff9a4a';

/** The eight signs between two rings, as lines of light. */
export const ringOfSigns = circle(0, 0, 280, outline(gold, 4)) + circle(0, 0, 206, outline(gold, 2.5)) + signs(pale)
  + circle(0, 0, 292, `${outline(jade, 2, .7)} stroke-dasharray="3 14"`);

/** A finer ring, with marks like those of a compass. */
export const ringOfMarks = circle(0, 0, 180, outline(pale, 2.5)) + circle(0, 0, 150, outline(gold, 1.6))
  + around(Array.from({ length: 48 }, (_, index) => index * 7.5), line('M0,-176 V-160', gold, 2))
  + around([0, 45, 90, 135, 180, 225, 270, 315], path('M0,-150 L9,-128 0,-106 -9,-128Z', tone(pale)));

/** Rays in all directions. */
export const fanOfRays = `<radialGradient id="fanOfRays" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="420">
  <stop offset="0" stop-color="${pale}" stop-opacity=".95"/><stop offset=".4" stop-color="${gold}" stop-opacity=".5"/>
  <stop offset="1" stop-color="${dawn}" stop-opacity="0"/></radialGradient>`
  + around(Array.from({ length: 12 }, (_, index) => index * 30), inlay('M0,0 L-26,-420 H26Z', 'url(#fanOfRays)'))
  + around(Array.from({ length: 12 }, (_, index) => index * 30 + 15), inlay('M0,0 L-9,-300 H9Z', 'url(#fanOfRays)'));

/** A drop of light with a long tail behind it, on its way to the right. */
export const comet = `<linearGradient id="comet"><stop offset="0" stop-color="${gold}" stop-opacity="0"/>
  <stop offset="1" stop-color="${pale}"/></linearGradient>` + path('M-190,0 Q-60,-7 0,-7 A7,7 0 0 1 0,7 Q-60,7 -190,0Z', tone('url(#comet)'))
  + gleam(0, 0, 30, 30, gold, pale) + glint(0, 0, 20, '#ffffff');

export const spark = gleam(0, 0, 13, 13, gold, pale) + glint(0, 0, 13, '#ffffff');
export const shock = circle(0, 0, 100, outline(gold, 9, .5)) + circle(0, 0, 100, outline(pale, 3.5));
/** From the ground to the sky. */
export const pillar = `<linearGradient id="pillar"><stop offset="0" stop-color="${gold}" stop-opacity="0"/><stop offset=".38" stop-color="${gold}" stop-opacity=".55"/>
  <stop offset=".5" stop-color="#ffffff"/><stop offset=".62" stop-color="${gold}" stop-opacity=".55"/><stop offset="1" stop-color="${gold}" stop-opacity="0"/></linearGradient>`
  + path('M-100,-900 H100 V0 Q0,34 -100,0Z', tone('url(#pillar)'));

/** Numbers for each of many, always the same. */
export const many = <T>(count: number, make: (index: number) => T): T[] => Array.from({ length: count }, (_, index) => make(index));
/** Anything between 0 and 1, the same for the same numbers. */
export const chance = (index: number, seed = 0): number => {
  const value = sin((index + 1) * 12.9898 + seed * 78.233) * 43758.5453;
  return value - Math.floor(value);
};
export const both = (size: number): [wide: number, tall: number] => [size, size];
