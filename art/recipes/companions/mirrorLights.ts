/** What the mirror of artefacts shows: a whirl of stars that never rests, and the light that breaks out of it. */
import { circle, glint, line, outline, tone } from '../../draw.ts';
import type { Effect } from '../effects.ts';
import { dice } from '../scenery.ts';

const { PI, cos, sin } = Math;
const point = (angle: number, far: number) => `${(cos(angle) * far).toFixed(1)},${(sin(angle) * far).toFixed(1)}`;

export const mirrorLights: Record<string, Effect> = {
  /** Its three arms are alike: a third of a turn brings it back to where it was. */
  whirl: { size: [250, 250], frames: 24, rate: 10, draw(time, [light, hue]) {
    const turn = time * 2 * PI / 3;
    const arms = [0, 1, 2].map(arm => {
      // Sixteen points lead from 10 out to 109 and wind through 3.6 radians, a little over half a
      // turn.
      const way = Array.from({ length: 16 }, (_, step) => point(turn + arm * 2 * PI / 3 + step * .24, 10 + step * 6.6)).join(' L');
      return line(`M${way}`, hue, 11, 'opacity=".12"') + line(`M${way}`, light, 3, 'opacity=".3"');
    }).join('');
    // Made anew for each frame, so that a spark keeps its distance and beat from one frame to the
    // next.
    const roll = dice(77);
    const sparks = Array.from({ length: 15 }, (_, index) => {
      // Rolled once for all three arms: were the copies to differ, a third of a turn would no
      // longer close the loop.
      const [far, beat] = [24 + roll() * 88, roll()];
      // The sine is 0 at both ends, so the jump from 1 back to 0 is not seen.
      const shine = sin(((time + beat) % 1) * PI);
      return [0, 1, 2].map(arm => {
        const angle = turn + arm * 2 * PI / 3 + index * 1.7;
        return glint(cos(angle) * far, sin(angle) * far, 3 + 5 * shine, light, .35 + .5 * shine);
      }).join('');
    }).join('');
    return circle(0, 0, 42 + 4 * sin(time * 2 * PI), tone('url(#spot)', .55)) + arms + sparks;
  } },
  /** It is shown four times as large. */
  revelation: { size: [240, 240], frames: 20, rate: 16, draw(time, [light, hue]) {
    const roll = dice(238);
    const open = Math.min(1, time / .55);
    // Full until .6, then down to nothing at the end; at .8 it is half.
    const fade = time < .6 ? 1 : (1 - time) / .4;
    const rays = Array.from({ length: 18 }, (_, index) => {
      const [angle, long] = [index * PI / 9 + roll() * .2 + time * .5, (50 + roll() * 68) * open];
      return line(`M${point(angle, 10 * open)} L${point(angle, long)}`, index % 2 ? hue : light, 1.4 + roll() * 3.4, `opacity="${(.62 * fade).toFixed(2)}"`);
    }).join('');
    const stars = Array.from({ length: 26 }, () => {
      const [angle, far, late] = [roll() * 2 * PI, 24 + roll() * 90, roll() * .35];
      // The latest star sets out at .35 and needs .6, so it has arrived by .95.
      const way = Math.max(0, Math.min(1, (time - late) / .6));
      // A star that has not set out yields 0, which the filter drops before it is joined into the
      // drawing as text.
      return way && glint(cos(angle + way) * far * way, sin(angle + way) * far * way, 6 * sin(way * PI) + .5, light, sin(way * PI));
    }).filter(Boolean).join('');
    return circle(0, 0, 20 + 98 * open, tone('url(#spot)', sin(Math.min(1, time * 1.15) * PI))) + circle(0, 0, 108 * open, outline(light, 5 * (1 - open) + .6, fade * .8)) + rays + stars;
  } },
};
