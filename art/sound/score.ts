/** Music in numbered notes, as it is written for the zither. */
import type { Part, Wave } from './wave.ts';

/** Gives a note's samples. */
export type Instrument = (pitch: number, seconds: number) => Wave;

/** The first step of everything that sounds, in Hz: so that no effect grates on the music below it. */
export const D = 293.66;

export interface Note {
  /** In beats. */
  at: number;
  length: number;
  /** In Hz. */
  pitch: number;
}

const scale = [0, 2, 4, 5, 7, 9, 11];

/**
 * Reads a tune: a beat is what stands between blanks, and its notes share it. "5" is the fifth step, "5'" an octave higher,
 * "5," an octave lower; "0" is silence, "-" goes on with the note before. Bars, "|", are only for the eye.
 */
export function tune(text: string, key = D): Note[] {
  const notes: Note[] = [];
  let last: Note | undefined;
  text.split(/[\s|]+/).filter(Boolean).forEach((beat, at) => {
    const marks = beat.match(/[\d-][',]*/g)!;
    const length = 1 / marks.length;
    marks.forEach((mark, i) => {
      if (mark === '-') {
        if (last) last.length += length;
        return;
      }
      last = undefined;
      if (mark[0] === '0') return;
      const octave = mark.split('\'').length - mark.split(',').length;
      last = { at: at + i * length, length, pitch: key * 2 ** (octave + scale[Number(mark[0]) - 1] / 12) };
      notes.push(last);
    });
  });
  return notes;
}

/** Strokes on a drum: sixteen to a bar, each a loudness from 1 to 9 or a point. */
export const strokes = (text: string): { at: number; volume: number }[] => [...text.replace(/[\s|]/g, '')]
  .flatMap((mark, i) => mark === '.' ? [] : [{ at: i / 4, volume: Number(mark) / 9 }]);

/** The notes of a tune on one instrument; a beat lasts some seconds. The same note is made only once. */
export function play(notes: Note[], beat: number, volume: number, instrument: Instrument, start = 0): Part[] {
  const made = new Map<string, Wave>();
  return notes.map(({ at, length, pitch }, i) => {
    const name = `${pitch} ${length}`;
    const wave = made.get(name) ?? instrument(pitch, length * beat);
    made.set(name, wave);
    // Fingers are never quite alike: small differences in time and strength, the first of a bar the strongest.
    const touch = (at % 4 === 0 ? 1 : .86) - .09 * (i * 7 % 5) / 4;
    return [start + at * beat + i * 5 % 7 * .002, wave, volume * touch];
  });
}
