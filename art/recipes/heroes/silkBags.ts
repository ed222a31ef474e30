/** The window of a hero's silk bags. */
import { at, circle, edged, outline, path, picture, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { cast } from '../icons.ts';

/** A knot in the cord, between two bags. */
const knot = path('M0,-9 L9,0 0,9 -9,0Z', `${tone(colours.cinnabar)} stroke="url(#gold)" stroke-width="2"`);

sheet('hero1', {
  /** On the button that opens it. */
  hero_silk: picture(44, 44, circle(22, 22, 20, edged('#3b2450', 'url(#gold)', 2.5)) + cast('swap-bag_gold', 9, 8, 26)),
  /** A cord on the paper: the bags hang on it, around the hero. */
  silk_ring: picture(540, 540, at(270, 270, circle(0, 0, 250, tone('#2f8a73', .07)) + circle(0, 0, 197, outline('#b98d4c', 5, .55))
    + circle(0, 0, 197, outline('#fff6da', 1.5, .8)) + circle(0, 0, 138, tone('url(#glow)', .55))
    + Array.from({ length: 20 }, (_, index) => at(0, 0, at(0, -197, knot), `rotate(${index * 18 + 9})`)).join(''))),
});
