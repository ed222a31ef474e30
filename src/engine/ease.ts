/** How a change is spread over its time: from the share of time that has passed to the share of the way. */
export type EaseFunction = (share: number) => number;

const mirror = (ease: EaseFunction): EaseFunction => share => 1 - ease(1 - share);
const both = (ease: EaseFunction): EaseFunction => share => share < .5 ? ease(share * 2) / 2 : 1 - ease(2 - share * 2) / 2;

const quad: EaseFunction = share => share * share;
const quint: EaseFunction = share => share ** 5;
const sine: EaseFunction = share => 1 - Math.cos(share * Math.PI / 2);
const circ: EaseFunction = share => 1 - Math.sqrt(1 - share * share);
/** Draws back first, by a tenth of the way at the usual strength. */
const back = (strength: number): EaseFunction => share => share * share * ((strength + 1) * share - strength);

function bounceOut(share: number): number {
  if (share < 1 / 2.75) return 7.5625 * share ** 2;
  if (share < 2 / 2.75) return 7.5625 * (share - 1.5 / 2.75) ** 2 + .75;
  if (share < 2.5 / 2.75) return 7.5625 * (share - 2.25 / 2.75) ** 2 + .9375;
  return 7.5625 * (share - 2.625 / 2.75) ** 2 + .984375;
}

export const Ease = {
  linear: (share: number) => share,
  sineIn: sine,
  sineOut: mirror(sine),
  sineInOut: both(sine),
  quadIn: quad,
  quadOut: mirror(quad),
  quadInOut: both(quad),
  quintIn: quint,
  quintOut: mirror(quint),
  circOut: mirror(circ),
  circInOut: both(circ),
  backOut: mirror(back(1.70158)),
  backInOut: both(back(1.70158 * 1.525)),
  bounceOut,
};
