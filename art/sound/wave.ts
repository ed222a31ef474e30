/** Sound as samples: laid together, filtered, put into a room, and brought to one loudness. */

/** Samples a second: enough for what phones can play. */
export const RATE = 32000;

export type Wave = Float32Array;

/** When a sound starts, in seconds, and how loud it is. */
export type Part = [at: number, wave: Wave, volume?: number];

export const samples = (seconds: number) => Math.round(seconds * RATE);

/** Lays sounds together. With a length they form a loop: what hangs over its end is heard at its start. */
export function mix(parts: Part[], loopLength?: number): Wave {
  const length = loopLength ? samples(loopLength) : Math.max(...parts.map(([at, wave]) => samples(at) + wave.length));
  const all = new Float32Array(length);
  for (const [at, wave, volume = 1] of parts) {
    for (let start = samples(at) % length; start > -wave.length; start -= length) {
      const end = Math.min(wave.length, length - start);
      for (let i = Math.max(-start, 0); i < end; i++) all[start + i] += wave[i] * volume;
    }
  }
  return all;
}

/** A second of white noise, the same each time. */
const hiss = new Float32Array(RATE);
for (let i = 0, grain = 1; i < RATE; i++) {
  grain = Math.imul(grain, 1664525) + 1013904223 | 0;
  hiss[i] = grain / 2 ** 31;
}

/** Noise through a band whose centre, in Hz, and loudness change with the share of its time that has passed. */
export function wind(seconds: number, centre: (share: number) => number, volume: (share: number) => number, width = 1): Wave {
  const wave = new Float32Array(samples(seconds));
  let low = 0;
  let band = 0;
  for (let i = 0; i < wave.length; i++) {
    const share = i / wave.length;
    const step = 2 * Math.sin(Math.PI * Math.min(centre(share), RATE / 7) / RATE);
    low += step * band;
    band += step * (hiss[i % RATE] - low - width * band);
    wave[i] = band * volume(share);
  }
  return wave;
}

/** Delay in samples, damping of the highs, and how much comes back. */
const walls = [951, 1187, 1319, 1399];

/** A sound in a hall. The room of a loop still rings with the loop's end when it starts again. */
export function inHall(wave: Wave, wet: number, { seconds = 1.6, loops = false } = {}): Wave {
  const tail = samples(seconds);
  const length = wave.length;
  const all = new Float32Array(loops ? length : length + tail);
  const lines = walls.map(size => ({ line: new Float32Array(size), at: 0, dull: 0, back: 10 ** (-3 * size / tail) }));
  const spread = new Float32Array(307);
  for (let i = loops ? -tail : 0; i < all.length; i++) {
    const dry = wave[i < 0 ? i + length : i] ?? 0;
    let echo = 0;
    for (const one of lines) {
      const heard = one.line[one.at];
      echo += heard;
      one.dull += (heard - one.dull) * .6;
      one.line[one.at] = dry + one.dull * one.back;
      if (++one.at === one.line.length) one.at = 0;
    }
    const slot = (i + tail) % spread.length;
    const old = spread[slot];
    spread[slot] = echo + old * .6;
    if (i >= 0) all[i] = dry + (old - spread[slot] * .6) * wet / walls.length;
  }
  return all;
}

/** How loud the loudest eighth of a second is, as phones play it: without the low notes. */
function loudnessOf(wave: Wave): number {
  let low = 0;
  let power = 0;
  let highest = 0;
  for (const one of wave) {
    low += (one - low) * 1250 / RATE;
    power += ((one - low) ** 2 - power) * 8 / RATE;
    highest = Math.max(highest, power);
  }
  return Math.sqrt(highest);
}

/** Brings a sound to a loudness, and rounds off the few peaks that would stand far above the rest. */
export function level(wave: Wave, loudness: number): Wave {
  const factor = loudness / loudnessOf(wave);
  return wave.map(one => {
    const height = Math.abs(one * factor);
    return Math.sign(one) * (height < .5 ? height : .5 + .35 * Math.tanh((height - .5) / .35));
  });
}

/** Cuts off the end that nobody hears. */
export function ending(wave: Wave): Wave {
  const fade = samples(.06);
  const heard = wave.findLastIndex(one => Math.abs(one) > .004);
  return wave.slice(0, heard + fade).map((one, i) => one * Math.min((heard + fade - i) / fade, 1));
}
