/** The instruments: each gives the samples of one note or stroke. */
import { RATE, samples, wind, type Wave } from './wave.ts';

/** One way in which a struck thing rings: its pitch as a multiple, how loud, and the seconds until it has died away. */
type Tone = [pitch: number, loudness: number, seconds: number];

/** Anything that is struck or plucked and then left alone. */
function struck(pitch: number, tones: Tone[]): Wave {
  const wave = new Float32Array(samples(Math.max(...tones.map(([, , seconds]) => seconds))));
  for (const [multiple, loudness, seconds] of tones) {
    const turn = 2 * Math.PI * pitch * multiple / RATE;
    if (turn > 2.8) continue;
    const fall = 10 ** (-3 / samples(seconds));
    const [next, last] = [2 * fall * Math.cos(turn), fall * fall];
    let before = 0;
    let now = loudness * fall * Math.sin(turn);
    for (let i = 1, end = samples(seconds); i < end; i++) {
      wave[i] += now;
      [before, now] = [now, next * now - last * before];
    }
  }
  return wave;
}

/** A zither string, plucked near its end with a nail: the harder, the brighter. Short ones are damped by the hand. */
export function pluck(pitch: number, hardness = .5, sustain = 3.4): Wave {
  const length = sustain * (220 / pitch) ** .35;
  const tones = Array.from({ length: 18 }, (_none, i): Tone => {
    const order = i + 1;
    const loudness = Math.sin(Math.PI * order * .13) / order ** .85 * (.6 + hardness * .4) ** (i * .5);
    return [order * Math.sqrt(1 + 1.2e-4 * order * order), loudness, length / (1 + .17 * i + .012 * i * i)];
  });
  // Each string sways in two directions, at pitches that differ by a hair.
  const doubles = tones.slice(0, 4)
    .map(([multiple, loudness, seconds]): Tone => [multiple * 1.0009, loudness * .5, seconds * .8]);
  const wave = struck(pitch, [...tones, ...doubles]);
  const nail = wind(.012, () => 3000, share => (1 - share) * .25 * hardness);
  nail.forEach((one, i) => wave[i] += one);
  return wave;
}

/** A small bronze chime. */
export const chime = (pitch: number, seconds = 2): Wave => struck(pitch,
  [[1, .6, seconds], [2.76, .3, seconds * .6], [5.4, .16, seconds * .35], [8.9, .06, seconds * .2], [1.003, .3, seconds * .9]]);

/** A piece of jade: short and clear. */
export const jade = (pitch: number): Wave => struck(pitch, [[1, .6, .35], [2.68, .35, .18], [5.2, .15, .08]]);

/** A temple bell, whose hum stands below the note. */
export const bell = (pitch: number, seconds = 5): Wave => struck(pitch, [
  [.5, .4, seconds], [.502, .3, seconds * .9], [1, .5, seconds * .7], [1.19, .35, seconds * .5], [1.5, .2, seconds * .4],
  [2, .3, seconds * .35], [2.74, .2, seconds * .2], [4.1, .1, seconds * .1],
]);

export const wood = (pitch: number): Wave => struck(pitch, [[1, .8, .09], [1.52, .4, .06], [2.9, .25, .03], [4.6, .12, .015]]);

/** A blade that was struck. */
export const ring = (pitch: number, seconds = 1.2): Wave => struck(pitch, [
  [1, .3, seconds], [1.007, .25, seconds], [1.83, .35, seconds * .7], [2.41, .3, seconds * .6],
  [3.57, .22, seconds * .4], [4.23, .15, seconds * .3], [5.9, .1, seconds * .15],
]);

/** How a skin swings: the pitch as a multiple, how loud, and how fast it fades. */
const skin = [[1, 1, 0], [1.59, .8, 8], [2.14, .6, 12], [3.6, .3, 25]];

/** A skin whose pitch falls while the stroke dies away, with the slap of the stick. */
export function drum(pitch: number, seconds = .6, slap = .5): Wave {
  const wave = new Float32Array(samples(seconds));
  let turn = 0;
  for (let i = 0; i < wave.length; i++) {
    const time = i / RATE;
    turn += 2 * Math.PI * pitch * (1 + 1.1 * Math.exp(-time * 38)) / RATE;
    const fade = Math.min(1, (wave.length - i) / 400);
    for (const [multiple, loudness, fall] of skin) {
      wave[i] += Math.sin(turn * multiple) * loudness * Math.exp(-time * (fall + 5 / seconds)) * fade;
    }
  }
  wind(.05, share => 1500 - 700 * share, share => (1 - share) ** 3 * slap * 2).forEach((one, i) => wave[i] += one);
  return wave;
}

export const cymbal = (seconds = 1): Wave =>
  wind(seconds, () => 4500, share => Math.min(share * 200, 1) * Math.exp(-share * 6) * .5, .9);

/** A bamboo flute: breath, then a tone that begins to sway. */
export function flute(pitch: number, seconds: number): Wave {
  const breath = wind(seconds, () => pitch * 2, share => .05 + .25 * Math.exp(-share * seconds * 25), .5);
  let turn = 0;
  return breath.map((air, i) => {
    const time = i / RATE;
    const sway = Math.min(Math.max(time - .25, 0), .5) * .012 * Math.sin(time * 33);
    turn += 2 * Math.PI * pitch * (1 + sway - .02 * Math.exp(-time * 40)) / RATE;
    const loudness = Math.min(time / .06, 1) * Math.min((seconds - time) / .09, 1);
    return (Math.sin(turn) + .28 * Math.sin(2 * turn) + .12 * Math.sin(3 * turn) + air) * loudness * .6;
  });
}

/** Reeds that swell and fade: the ground under a tune. */
export function reeds(pitch: number, seconds: number): Wave {
  const wave = new Float32Array(samples(seconds));
  const turn = 2 * Math.PI * pitch / RATE;
  for (let i = 0; i < wave.length; i++) {
    const swell = Math.sin(Math.PI * i / wave.length) ** .7;
    wave[i] = swell * (Math.sin(turn * i) + .5 * Math.sin(turn * 1.003 * i) + .3 * Math.sin(2.002 * turn * i)) * .4;
  }
  return wave;
}
