/** The first moment of a battle: two blades meet, and the word strikes between them. */
import { at, brush, circle, edged, glint, outline, path, tone } from '../../../draw.ts';
import type { Effect } from '../../effects.ts';
import { cast } from '../../icons.ts';
import { during, fade, faded, rush, splinters, spot, wave } from './strokes.ts';

/**
 * Drawn once when the module loads and reused by every frame. The sign stands there twice: a broad
 * dark one beneath, and a golden one 2 higher.
 */
const medal = circle(0, 4, 64, tone('#0c1a20', .45)) + circle(0, 0, 62, edged('url(#cinnabar)', 'url(#gold)', 7))
  + circle(0, 0, 53, outline('#ffe2a0', 2, .7))
  + path('M-46,-18 A50,50 0 0 1 46,-18 A66,50 0 0 0 -46,-18Z', tone('#fff', .2))
  + brush('战', 0, 31, 96, `${edged('#5a140c', '#5a140c', 11)} text-anchor="middle"`)
  + brush('战', 0, 29, 96, 'fill="url(#goldShine)" text-anchor="middle"');

const opening: Effect = { size: [290, 250], frames: 12, rate: 14, draw(time, [light, hue]) {
  const blades = rush(during(time, 0, .28));
  const struck = during(time, .16, .36);
  const after = during(time, .34, .8);
  const gone = fade(time, .82);
  // The medal drops from 1.75 to 1, speeding up as it lands: halfway, at .26, it is still 1.56.
  // While everything fades it swells again to 1.14.
  const size = 1.75 - .75 * struck ** 2 + .14 * during(time, .82, 1);
  // One sword serves for both sides: -1 mirrors it and lets it come from the left. Both slide in
  // from 150 and cross in the middle at .28.
  const blade = (way: 1 | -1) => at(way * 150 * (1 - blades), 0, at(0, 0, cast('broadsword_silver', -104, -104, 208), `scale(${way} 1)`));
  const shock = after > 0 && after < 1 ? circle(0, 0, 62 + 56 * rush(after), outline(light, 9 * (1 - after), 1 - after)) : '';
  return faded(gone, spot(0, 0, 122 * rush(after), .9 * (1 - after)) + faded(time * 8, blade(1) + blade(-1)) + shock
    + splinters(after, 20, 128, [light, hue]) + (struck ? '' : glint(0, 0, 60 * blades, light))
    + faded(struck * 2, at(0, 0, medal, `scale(${size.toFixed(3)})`)) + glint(34, -44, 34 * wave(during(time, .5, .8)), '#ffffff'));
} };

export const openings = { opening };
