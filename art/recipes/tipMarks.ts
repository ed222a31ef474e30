/** Small marks within tips. */
import { brush, edged, line, path, picture, rect } from '../draw.ts';
import { sheet } from '../register.ts';

/** Points from a bubble up at what it speaks of; its foot covers the bubble's edge. */
const tail = picture(44, 30, path('M2,27 L22,3 42,27Z', edged('#fffaf0', '#cfae74', 2)) + line('M5,28 H39', '#fffaf0', 3));

/** Before the text of a talent that is to be seen in battle. */
const effect = picture(58, 28, rect(1.5, 1.5, 55, 25, 7, edged('url(#cinnabar)', '#ffe3b0', 1.5))
  + brush('特效', 29, 21, 21, 'text-anchor="middle" fill="#fffaf0"'));

sheet('common2', { bubble_tail: tail, talent_effect: effect });
