/** How companions move. */
import { land, type Motion, rush, type Shift, through } from '../rig.ts';

/**
 * Gives companions their three motions, as shifts of the joints by name: sideways, down, turn,
 * width and height. `stand` is computed from sines, while `attack` and `enter` go through keys,
 * each at a share of the whole time. The face is chosen by its number: 0 calm, 1 blinking, 2
 * fierce.
 */
const { sin, PI } = Math;

export const stand: Motion = {
  seconds: 2.4, loop: true, blend: 150,
  // `late` delays a joint by a part of the breath, so the head follows the body. One whole wave
  // fits the loop, so its ends meet. The blink lasts .05 of 2.4 seconds, or .12.
  at: share => {
    const breath = (late: number) => sin(share * 2 * PI - late);
    return {
      bones: {
        body: [0, 1.1 * breath(0), .012 * breath(.5), 1, 1 + .025 * breath(2)],
          head: [.6 * breath(1), 1.5 * breath(.8), .04 * breath(1.2)],
        wingBack: [0, 0, .1 * breath(.6)], wingFront: [0, 0, -.08 * breath(.6)], tail: [0, 0, .1 * breath(0)],
      },
      pictures: { face: share > .6 && share < .65 ? 1 : 0 },
    };
  },
};

/**
 * Spread into the keys of the attack that show the fierce face.
 */
const fierce = { pictures: { face: 2 } };
/**
 * The small, turned claws in here are also the first and last key of `strike`, where they can't be
 * seen.
 */
const crouch: Record<string, Shift> = { root: [-10, 0], body: [-3, 8, -.1], head: [-3, 5, .12], wingBack: [0, 0, .6],
  wingFront: [0, 0, .5], strike: [-30, 0, -.6, .3, .3] };
/**
 * Reached at .42, the same share as the `atk` event, about .48 seconds in; the two have to move
 * together.
 */
const pounce: Record<string, Shift> = { root: [52, -22, -.1], body: [0, -2, .12, 1.05, .97], head: [4, 0, .06],
  foreBack: [12, -8, -.8], foreFront: [12, -6, -.7], hindBack: [-12, 6, .7], hindFront: [-12, 6, .7],
  wingBack: [0, 0, -.7], wingFront: [0, 0, -.6], strike: [0, 0, 0, 1, 1] };

/** Crouches, pounces, and trots back. */
export const attack: Motion = {
  seconds: 1.15, blend: 80, events: [[.42, 'atk', 1]],
  at: through([
    [0, { strike: crouch.strike, aura: [0, 0, 0, .4, .4] }],
    [.24, { ...crouch, aura: [0, 0, 0, 1, 1] }, { ...fierce, alphas: { aura: 1 }, ease: land }],
    [.33, { ...crouch, aura: [0, 0, 0, 1, 1] }, { ...fierce, alphas: { aura: 1 } }],
    [.42, { ...pounce, aura: [0, 0, 0, 1.2, 1.2] }, { ...fierce, alphas: { strike: 1, aura: .6 }, ease: rush }],
    [.52, { root: [56, 0], body: [0, 5, .04, 1.04, .94], head: [0, 4, -.06], strike: [8, 0, .3, 1.2, 1.2],
      aura: [0, 0, 0, 1.3, 1.3] }, { ...fierce, alphas: { strike: .8 } }],
    [.64, { root: [48, 0], body: [0, 1], strike: [10, 0, .4, 1.3, 1.3], aura: [0, 0, 0, 1.3, 1.3] }, fierce],
    [.8, { root: [20, -14, .05], foreFront: [-4, -4, .3], hindFront: [4, -4, -.3], strike: [10, 0, .4, 1.3, 1.3] }],
    [1, { strike: crouch.strike, aura: [0, 0, 0, .4, .4] }],
  ]),
};

/** Comes down from above in a ring of light. */
export const enter: Motion = {
  seconds: 1.1, blend: 0,
  at: through([
    [0, { root: [0, -190], body: [0, 0, -.1], wingBack: [0, 0, -.7], wingFront: [0, 0, -.6], aura: [0, 0, 0, .2, .2] },
      { alphas: { aura: .3 } }],
    [.42, { root: [0, 0], foreFront: [4, 0], hindFront: [-4, 0], wingBack: [0, 0, .3], wingFront: [0, 0, .3],
      aura: [0, 0, 0, 1, 1] }, { alphas: { aura: 1 }, ease: rush }],
    [.52, { body: [0, 10, 0, 1.08, .86], head: [0, 8, .05], aura: [0, 0, 0, 1.5, 1.5] },
      { pictures: { face: 1 }, alphas: { aura: .8 }, ease: land }],
    [.7, { body: [0, -4, 0, .98, 1.04], head: [0, -3, -.05], aura: [0, 0, 0, 1.8, 1.8] }],
    [1, { aura: [0, 0, 0, 1.8, 1.8] }],
  ]),
};
