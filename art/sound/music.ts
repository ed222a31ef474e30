/** The music: a still tune for the city, a driving one for battles. Each is a loop without a seam. */
import { bell, chime, cymbal, drum, flute, pluck, reeds, wood } from './instruments.ts';
import { D, play, strokes, tune, type Note } from './score.ts';
import { inHall, level, mix, type Part, type Wave } from './wave.ts';

const beatDrum = (text: string, beat: number, volume: number, wave: Wave): Part[] =>
  strokes(text).map(stroke => [stroke.at * beat, wave, stroke.volume ** 1.5 * volume]);

/** Broken chords under the city's tune, by their lowest step. */
const chords: Record<string, string> = {
  1: '1,5, 6,1 31 6,5,',
  2: '2,6, 12 52 16,',
  5: '5,,2, 5,6, 26, 5,2,',
  6: '6,,3, 6,1 31 6,3,',
};

export function city(): Wave {
  const beat = 60 / 72;
  const melody = `3 - 5 6 | 5 - 32 1 | 2 - 3 5 | 2 - - -
    | 3 - 5 6 | 1' - 65 6 | 5 32 1 2 | 1 - - -
    | 6 - 1' 2' | 3' - 2'1' 6 | 5 - 6 1' | 6 - - 5
    | 3 - 5 61' | 5 - 32 1 | 2 3 56 32 | 1 - - -`;
  const answer = `${'0 0 0 0 | '.repeat(3)} 0 0 6 5 | ${'0 0 0 0 | '.repeat(3)} 0 0 3 5
    | 6 - - - | 3' - - - | 5 - - - | 6 - - - | 3 - - - | 5 - - - | 2 - - - | 1 - - -`;
  const ground = [...'1155662116165615'];
  return level(inHall(mix([
    ...play(tune(melody), beat, .8, pitch => pluck(pitch, .55)),
    ...play(tune(ground.map(chord => chords[chord]).join(' ')), beat, .36, pitch => pluck(pitch, .25, 2)),
    ...play(tune(answer), beat, .13, flute),
    ...play(tune(ground.map(chord => `${chord}, - - -`).join(' ')), beat, .12, (pitch, seconds) => reeds(pitch, seconds * 1.3)),
    ...[0, 8].map((bar): Part => [bar * 4 * beat, bell(D / 2), .16]),
    ...[3, 7, 11, 15].flatMap((bar): Part[] => [
      [(bar * 4 + 2) * beat, chime(D * 6, 2.5), .05],
      [(bar * 4 + 2.5) * beat, chime(D * 8, 2), .035],
    ]),
  ], 64 * beat), .5, { seconds: 2.2, loops: true }), .13);
}

/** Long notes as the lute plays them: struck again and again. */
const trembling = (notes: Note[]): Note[] => notes.flatMap(note => note.length < 1.5 ? [note]
  : Array.from({ length: note.length * 6 }, (_none, i) => ({ ...note, at: note.at + i / 6, length: 1 / 6 })));

export function fight(): Wave {
  const beat = 60 / 138;
  const lute = `66 61' 1'2' 1'6 | 5 56 3 - | 66 61' 1'2' 3'2' | 1'6 1'2' 6 -
    | 3' 3'5' 2'1' 2'3' | 2' 1'2' 6 - | 5 6 1'6 53 | 6 - 66 6
    | ${'0 0 0 0 | '.repeat(7)} 6 35 61' 2'3'
    | 6' 0 0 0 | 66 0 66 0 | 5' 0 0 0 | 66 66 1'1' 2'2'
    | 3' 3'5' 2'1' 2'3' | 2' 1'2' 6 - | 5 6 1'6 53 | 6 0 66 6`;
  const flutes = `${'0 0 0 0 | '.repeat(8)} 3' - 2' 3' | 5' - 3' 2' | 1' - 2' 1' | 6 - - -
    | 2' - 1' 2' | 3' - 5' 3' | 2' 1' 6 5 | 6 - - - ${'| 0 0 0 0'.repeat(4)} | 3' - 2' - | 2' - 6 - | 5 - 1' - | 6 - - -`;
  const ground = [...'656665566163256666666556'];
  const run = (step: string) => `${step},${step}, ${step}${step}, ${step},${step}, ${step}${step},`;
  const bigDrum = `${'9..3..6.9.3...6.'.repeat(7)} 9..3..6.9.6.7899 ${'9.....6.9.......'.repeat(7)} 9..3..6.9.6.7899
    9.......9.9..... 9.9.....9.9..... 9.......9.9..... 9.9.9.9.99999999 ${'9..3..6.9.3...6.'.repeat(3)} 9...9...9.9.7899`;
  const sticks = `${'..5...5.4.5...55'.repeat(8)} ${'....5.......5.3.'.repeat(8)}
    ${'3355335533553355'.repeat(4)} ${'..5...5.4.5...55'.repeat(4)}`;
  return level(inHall(mix([
    ...play(trembling(tune(lute)), beat, .95, pitch => pluck(pitch, .95, 1.5)),
    ...play(tune(flutes), beat, .42, flute),
    ...play(tune(ground.map(run).join(' '), D / 2), beat, .4, pitch => pluck(pitch, .8, .9)),
    ...play(tune(ground.map(step => `${step}, - - -`).join(' '), D / 2), beat, .13, reeds),
    ...beatDrum(bigDrum, beat, .8, drum(82, .6, .8)),
    ...beatDrum(sticks, beat, .3, wood(820)),
    ...[0, 8, 16, 20].map((bar): Part => [bar * 4 * beat, cymbal(2), .5]),
    ...[0, 16].map((bar): Part => [bar * 4 * beat, bell(98, 4), .3]),
  ], 96 * beat), .25, { seconds: 1.2, loops: true }), .13);
}
