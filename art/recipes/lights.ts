/** What shines in the sky: for each mood its own light, around 0, 0. */
import { at, circle, ellipse, line, outline, path, tone } from '../draw.ts';
import { round } from '../palette.ts';
import { moon } from './scenery.ts';

export type Light = (colour: string) => string;

/** A glow around a light; by its name, for a sky may have several. */
const halo = (name: string, colour: string, radius: number, strength: number): string =>
  round(name, [0, colour, strength], [.3, colour, strength * .55], [.62, colour, strength * .16], [1, colour, 0]) + circle(0, 0, radius, tone(`url(#${name})`));

/** They fade on their way. */
const beams = (name: string, count: number, reach: number, colour: string, strength: number): string =>
  `<radialGradient id="${name}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${reach}"><stop offset=".2" stop-color="${colour}" stop-opacity="${strength}"/>
    <stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`
  + Array.from({ length: count }, (_, index) =>
    at(0, 0, path(`M0,0 L${reach * .08},${-reach} H${-reach * .08}Z`, tone(`url(#${name})`, index % 2 ? .6 : 1)), `rotate(${index * 360 / count + 8})`)).join('');

export const fullMoon: Light = colour => moon(0, 0, 58, colour);

/** It comes up behind thin clouds. */
export const risingSun: Light = colour => beams('dawnBeams', 14, 460, colour, .3) + halo('rising', colour, 330, .85) + circle(0, 0, 50, tone(colour))
  + ellipse(-34, 16, 190, 13, tone('#f0b9a8', .75)) + ellipse(40, 32, 150, 9, tone('#e9a99d', .6)) + ellipse(66, -14, 110, 7, tone('#f7cdb4', .6));

export const crescent: Light = colour => halo('crescent', colour, 250, .55)
  + path('M20,-52 A56,56 0 1 0 50,24 A46,46 0 1 1 20,-52Z', tone(colour)) + circle(118, -54, 3.4, tone('#fff')) + circle(118, -54, 16, tone(colour, .22));

/** Large and low, with geese before it. */
export const harvestMoon: Light = colour => halo('harvest', '#ffd890', 360, .8) + circle(0, 0, 92, tone(colour)) + circle(0, 0, 92, tone('#f2a94e', .34))
  + circle(-30, -24, 17, tone('#d98a3a', .16)) + circle(26, 20, 26, tone('#d98a3a', .13))
  + line([[-120, 6], [-92, -8], [-64, -22], [-36, -36], [-8, -30], [20, -24], [48, -18]].map(([x, y]) => `M${x - 10},${y - 5} q7,-3 10,5 q4,-8 11,-5`).join(''), '#4a2b33', 2.6);

/** Only its light comes through the haze, in broad bands. */
export const veiledSun: Light = colour => halo('veiled', colour, 380, 1) + circle(0, 0, 64, tone(colour, .55))
  + [-34, -12, 12, 36].map((turn, index) => at(0, 0, path('M-14,0 H14 L76,640 H-76Z', tone(colour, [.1, .14, .12, .08][index])), `rotate(${turn})`)).join('');

/** Frost draws a ring around it. */
export const frostySun: Light = colour => halo('frosty', colour, 300, .8) + circle(0, 0, 34, tone(colour)) + circle(0, 0, 128, outline(colour, 5, .5)) + circle(0, 0, 136, outline('#ffe9c9', 3, .4))
  + [-128, 128].map(x => ellipse(x, 0, 18, 26, tone(colour, .7))).join('');

/** The moon stands before it. */
export const eclipse: Light = colour => halo('eclipse', colour, 330, .9) + beams('corona', 18, 210, colour, .75) + circle(0, 0, 66, tone('#fff0cf')) + circle(0, 0, 61, tone('#2a0f17'))
  + circle(46, -41, 9, tone('#fffdf2'));
