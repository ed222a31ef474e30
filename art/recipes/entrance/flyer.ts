/** She who flies ahead of the bar while the game loads: on her sword, with light and wind behind her. */
import { at, ellipse, glint, tone } from '../../draw.ts';
import { framesOf } from '../../puppet/bake.ts';
import { drawn } from '../../puppet/drawn.ts';
import { heroOf } from '../../puppet/hero/hero.ts';
import { type Motion, rate } from '../../puppet/rig.ts';

const { sin, PI } = Math;
const figure = heroOf('flyer');
const [sword] = figure.parts.find(part => part.name === 'weapon')!.pictures;

/** She leans into the wind, points ahead, and sways with the air. */
const flight: Motion = {
  seconds: 1, loop: true, wind: 62,
  at: share => {
    const sway = (late: number) => sin(share * 2 * PI - late);
    return {
      bones: {
        root: [0, 0, .1 + .02 * sway(0)], hips: [-3, 5 + 1.5 * sway(.6), .1], chest: [0, 0, .1 + .03 * sway(1)],
        head: [1, 0, -.2 + .03 * sway(1.6)], footBack: [-9, 0, -.1], footFront: [9, 0, -.1],
        armFront: [0, 0, -.95 + .06 * sway(1.2)], foreFront: [0, 0, .2],
        armBack: [0, 0, .9 + .1 * sway(1.5)], foreBack: [0, 0, .4],
      },
      // In this wind it would lie across her face.
      alphas: { weapon: 0, lockFront: 0 },
    };
  },
};

const poses = framesOf(figure.rig, figure.parts.map(({ name, alpha = 1 }) => ({ name, alpha })), flight).slice(0, -1);
/** Of the motion's frames, every third is painted: the city waits for her file too. */
const step = 3;

/** Light that is left behind: streaks, and glints between them. */
function wake(time: number): string {
  const streaks = [[0, -8, 84, 6], [.4, 0, 72, 5], [.7, -26, 60, 3], [.2, -48, 44, 3]].map(([start, y, length, width]) => {
    const gone = (time * 2 + start) % 1;
    return ellipse(-16 - gone * 36, y, length, width, tone('url(#thread)', .95 * sin(gone * PI)));
  }).join('');
  const glints = [[.1, -14], [.35, 2], [.6, -36], [.85, -6]].map(([start, y]) => {
    const gone = (time * 2 + start) % 1;
    return glint(-30 - gone * 52, y + 4 * sin(gone * 5), 6 * sin(gone * PI), '#fff3c4');
  }).join('');
  return streaks + glints;
}

export const flyer = {
  size: [180, 118] as [number, number], frames: poses.length / step, rate: rate / step, isFine: true,
  draw(time: number): string {
    const sway = sin(time * 2 * PI);
    const blade = ellipse(0, 4, 130, 22, tone('url(#glow)', .8)) + at(-47, 3, sword, 'rotate(90)');
    const rider = at(-1, 0, drawn(figure, poses[Math.round(time * poses.length)]), 'scale(.53)');
    return at(0, 38 + 1.5 * sway, wake(time) + blade + rider, `rotate(${-5 + sway}) scale(.92)`);
  },
};
