/** A treasure of old opens: its chest trembles and springs open, rays break out of it, a ring of light runs outwards, and all goes white. */
import { at, circle, glint, outline, path, tone } from '../../draw.ts';
import { round } from '../../palette.ts';
import type { Effect } from '../effects.ts';
import { cast } from '../icons.ts';

/** When the lid springs open. */
const opens = .62;

/** Rays that fade outwards. */
const beams = (count: number, length: number, width: number, turn: number, opacity: number) => Array.from({ length: count }, (_, index) =>
  path(`M0,0 L${width},${-length} H${-width}Z`, `fill="url(#beam)" opacity="${opacity.toFixed(2)}" transform="rotate(${turn + index * 360 / count})"`)).join('');

/**
 * Checking with satisfies keeps the four names in the type, so a misspelt one fails to compile,
 * while each entry must still fit Effect.
 */
export const treasureLights = {
  relicChest: { size: [200, 200], frames: 20, rate: 16, isFine: true, draw(time, [light]) {
    if (time < opens) {
      // Grows from 0 to 1 just as the lid is due; time .31 gives .5. Glow, trembling and size all
      // hang on it.
      const force = time / opens;
      const glow = circle(0, 6, 60 + 24 * force, tone('url(#spot)', .25 + .5 * force));
      return glow + at(0, 0, cast('locked-chest_gold', -58, -52, 116), `rotate(${(Math.sin(time * 90) * 5 * force).toFixed(2)}) scale(${(1 + .06 * force).toFixed(3)})`);
    }
    // Starts again at 0 when the lid opens and reaches 1 at the end: time .81 gives .5.
    const since = (time - opens) / (1 - opens);
    // One bounce: the chest swells to 1.22 at since .2 and is back at 1 by .4, where min holds it.
    // Without min the sine would go on and shrink it.
    const sprung = 1 + .22 * Math.sin(Math.min(1, since * 2.5) * Math.PI);
    return beams(12, 97, 13, since * 30, 1 - since * .4) + circle(0, -12, 84, tone('url(#spot)', .9)) + at(0, 0, cast('open-treasure-chest_gold', -62, -60, 124), `scale(${sprung.toFixed(3)})`)
      + Array.from({ length: 9 }, (_, index) => {
        // Nine steps of 40 degrees close the circle evenly.
        const turn = (index * 40 - 170) * Math.PI / 180;
        // Sparks start 24 from the middle and end at 76, 86 or 96 by turns, so the ring breaks up
        // as it spreads.
        const way = 24 + since * (52 + index % 3 * 10);
        return glint(Math.cos(turn) * way, -14 + Math.sin(turn) * way, 11 * (1 - since * .5), light, 1 - since * .5);
      }).join('');
  } },
  relicRays: { size: [240, 240], frames: 9, rate: 20, draw: time => beams(14, 44 + 74 * Math.min(1, time * 2), 12, time * 24, 1 - time) + beams(8, 34 + 84 * Math.min(1, time * 2), 7, 11 - time * 20, 1 - time) },
  relicRing: { size: [240, 240], frames: 6, rate: 24, draw: (time, [light, hue]) => circle(0, 0, 26 + 84 * time, outline(hue, 13 * (1 - time) + 2, .6 * (1 - time * .7))) + circle(0, 0, 26 + 84 * time, outline(light, 4, 1 - time * .7)) },
  relicFlash: { size: [240, 240], frames: 3, rate: 24, draw: (time, [light]) => round('white', [0, '#ffffff', 1], [.5, light, .85], [1, light, 0]) + circle(0, 0, 70 + 48 * time, tone('url(#white)', .55 + .45 * time)) },
} satisfies Record<string, Effect>;
