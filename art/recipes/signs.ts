import { at, circle, line, outline, path, tone } from '../draw.ts';

/** The eight signs around a middle, as three whole or broken strokes each; they reach from 220 to 270. */
export const signs = (colour: string): string => [0b111, 0b011, 0b010, 0b001, 0b000, 0b100, 0b101, 0b110].map((sign, index) =>
  at(0, 0, [0, 1, 2].map(place => {
    const y = -262 + place * 17;
    return line(sign >> place & 1 ? `M-30,${y} H30` : `M-30,${y} H-6 M6,${y} H30`, colour, 7);
  }).join(''), `rotate(${index * 45})`)).join('');

/** What is carved into the floor: rings, signs, and the two halves of all things in the middle. */
export const circleOfSigns = circle(0, 0, 345, tone('#fff', .05)) + circle(0, 0, 345, outline('#fff', 5, .14))
  + circle(0, 0, 330, outline('#fff', 1.5, .14)) + circle(0, 0, 196, outline('#fff', 3, .14))
  + `<g opacity=".12">${signs('#fff')}</g>` + circle(0, 0, 120, outline('#fff', 3, .13))
  + path('M0,-120 A120,120 0 0 1 0,120 A60,60 0 0 1 0,0 A60,60 0 0 0 0,-120Z', tone('#fff', .1));
