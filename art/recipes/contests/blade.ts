import { at, circle, edged, ellipse, path, rect, tone } from '../../draw.ts';

/** A flying sword, its point up. */
export const blade = (x: number, y: number, size: number, turn: number, light = '#bfe8ff'): string => at(x, y, ellipse(0, -34, 26, 120, tone('url(#light)', .32)) + path('M0,-92 L7,-76 6,-8 H-6 L-7,-76Z', edged('#f4fbff', '#31506a', 1.6))
  + path('M0,-90 V-8 H5.5 L6.5,-75Z', tone(light, .8)) + path('M-16,-9 Q0,-15 16,-9 L13,-2 H-13Z', edged('url(#gold)', '#3c230c', 1.4)) + rect(-3.4, -2, 6.8, 22, 2, edged('#6a2b3a', '#2b1118', 1.2)) + circle(0, 23, 4.6, edged('url(#gold)', '#3c230c', 1.2)), `rotate(${turn}) scale(${size})`);
