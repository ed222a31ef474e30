import { at, line } from '../draw.ts';

/** The eight signs around a middle, as three whole or broken strokes each; they reach from 220 to 270. */
export const signs = (colour: string): string => [0b111, 0b011, 0b010, 0b001, 0b000, 0b100, 0b101, 0b110].map((sign, index) =>
  at(0, 0, [0, 1, 2].map(place => {
    const y = -262 + place * 17;
    return line(sign >> place & 1 ? `M-30,${y} H30` : `M-30,${y} H-6 M6,${y} H30`, colour, 7);
  }).join(''), `rotate(${index * 45})`)).join('');
