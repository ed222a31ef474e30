/** The short sounds: of buttons and screens by name, of heroes and skills by families. */
import { bell, chime, cymbal, drum, flute, jade, pluck, ring, wood } from './instruments.ts';
import { D, play, tune, type Instrument } from './score.ts';
import { ending, inHall, level, mix, wind, type Part, type Wave } from './wave.ts';

const zither: Instrument = pitch => pluck(pitch, .7, 2);

/** A few notes, `speed` of them a second. */
const notes = (text: string, speed: number, instrument = zither, volume = .6, start = 0): Part[] =>
  play(tune(text, D * 2), 1 / speed, volume, instrument, start);

/** A rush of air that swells and passes. */
const whoosh = (seconds: number, from: number, to: number): Wave =>
  wind(seconds, share => from * (to / from) ** share, share => Math.sin(Math.PI * share ** .7) ** 2, .6);

/** Puts the parts into a room; small sounds stay dry. */
const scene = (loudness: number, room: number, ...parts: Part[]): Wave => {
  const dry = mix(parts);
  return ending(level(room ? inHall(dry, room, { seconds: .4 + room * 2 }) : dry, loudness));
};

const named: Record<string, () => Wave> = {
  'ui/btnclick': () => scene(.5, 0, [0, wood(880), .8], [.004, jade(D * 6), .35]),
  'ui/viewclick': () => scene(.45, 0, [0, whoosh(.12, 1800, 3800), .35], [.03, wood(1170), .5], [.035, pluck(D * 4, .5, .5), .3]),
  'ui/pageClose': () => scene(.45, 0, [0, wood(700), .8], [.07, wood(520), .5], [.01, whoosh(.16, 2600, 900), .25]),
  'ui/barrageClose': () => scene(.35, 0, [0, whoosh(.22, 2200, 500), .6], [.05, wood(590), .3]),
  'ui/battleBegins': () => scene(.85, .5,
    [0, drum(98, .8)], [.26, drum(98, .8)], [.4, drum(130, .5), .7], [.53, drum(82, 1.2, 1), 1.2],
    [.53, cymbal(1.6), .5], [.53, bell(D / 2, 2.5), .5], [.6, ring(1480, 1.3), .25]),
  'ui/win': () => scene(.8, .5,
    ...notes('1,2,3,5, 6,123 5', 3), ...notes('0 0 1', 3), ...notes('0 0 3\'', 3, chime, .35),
    [0, drum(98), .5], [.667, drum(82, .9), .9], [.667, cymbal(1.5), .35]),
  'ui/fail': () => scene(.7, .6,
    ...notes('3, 2, 1, 6,,', 2.4), ...notes('0 0 0 6,,,', 2.4), [1.25, bell(D / 2, 3), .5], [1.25, drum(70, 1), .5]),
  'ui/gainsound1': () => scene(.55, .3, ...notes('51\'2\'5\'', 3, jade), ...notes('0 5\'', 3, chime, .25)),
  'ui/normalAdvanced': () => scene(.7, .5,
    ...notes('135 1\'', 3), ...notes('0 1\'3\'5\' 1\'\'', 3, chime, .3), [.333, bell(D, 2.5), .4], [.32, drum(98), .5]),
  'ui/normalUpgrade': () => scene(.6, .3, ...notes('356 1\'', 4), ...notes('0 3\'', 4, chime, .3)),
  'ui/obtainSpiritStones': () => scene(.55, .3,
    ...notes('3\'5\'2\'6\'1\'3\'5\'1\'\'', 1.4, jade), ...notes('0 1\'', 2, chime, .2)),
  'ui/playerLevelUpgrade': () => scene(.8, .6,
    ...notes('5,6,123561\'2\'3\' 5\'', 1.6), ...notes('0 1', 1.6), ...notes('0 3\'5\'1\'\'3\'\'', 1.6, chime, .3),
    [.6, drum(82, 1), .7], [.6, bell(D, 3), .5], [.6, cymbal(1.8), .3]),
  'ui/wearUniversal': () => scene(.55, .15, [0, whoosh(.14, 900, 2400), .4], [.09, ring(1760, .6), .5], [.09, wood(440), .7]),
};

/** A hero's call: a turn of a few notes on one of the instruments. */
function call(nature: number): Wave {
  const turns = ['56 1\'', '3\'2\' 1\'', '61\' 2\'', '5 32', '1\'6 5', '23 5 6', '6 5\'', '3 561\''];
  const players: Instrument[] = [
    zither,
    flute,
    (pitch, seconds) => chime(pitch, 1 + seconds),
    (pitch, seconds) => flute(pitch / 2, seconds),
  ];
  return scene(.6, .5, ...notes(turns[nature % 8], 3 + nature % 11 / 10, players[nature % 7 % 4]));
}

/** What skills are made of, by the seconds that they last and a pitch around 1. */
const elements: Record<string, (seconds: number, pitch: number) => Part[]> = {
  blade: (seconds, pitch) => [
    [0, whoosh(.25 * seconds, 700, 4000), .8],
    [.16 * seconds, ring(1200 * pitch, seconds), .6],
    [.16 * seconds, drum(110, .3), .5],
  ],
  fire: (seconds, pitch) => [
    [0, whoosh(.5 * seconds, 300 * pitch, 1500), 1.2],
    [.25 * seconds, drum(90, .7 * seconds, 1)],
    [.25 * seconds, whoosh(.6 * seconds, 1200, 250), .9],
  ],
  thunder: (seconds, pitch) => [
    [0, cymbal(.3 * seconds), .9],
    [.03, drum(78, .8 * seconds, 1.2), 1.1],
    [.18 * seconds, cymbal(.5 * seconds), .5],
    [.2 * seconds, drum(62 * pitch, .7 * seconds), .6],
  ],
  frost: seconds => [
    [0, whoosh(.3 * seconds, 3500, 1500), .4],
    ...[6, 8, 9, 12].map((multiple, i): Part => [(.08 + i * .05) * seconds, chime(D * multiple, .9 * seconds), .4]),
  ],
  wood: seconds => [
    ...notes('5123561\'', 1.8 / seconds, zither, .7),
    [.4 * seconds, wood(590), .5],
    [.4 * seconds, whoosh(.3 * seconds, 900, 2500), .5],
  ],
};

/** The seconds that a skill's sound lasts, by the speed of the battle at the end of its name. */
const lengths = [1.5, 1, .8, .65];

/** A skill's sound, as in "1304002_1". Speed 0 stands for a hero's great skill, which draws breath first. */
function skill(speed: number, nature: number): Wave {
  const element = Object.values(elements)[nature % 5];
  const parts = element(lengths[speed] ?? 1, .8 + nature % 11 / 20);
  if (speed) return scene(.65, .2, ...parts);
  const strike = parts.map(([at, wave, volume]): Part => [at + .45, wave, volume]);
  return scene(.8, .5, [0, whoosh(.6, 250, 3000), .8], ...strike, [.6, drum(70, 1.1, 1)], [.6, bell(D / 2, 1.8), .3]);
}

export const effectNames = Object.keys(named);

/** A number that belongs to an id: what is made of it differs from id to id, but never changes. */
const natureOf = (id: string): number =>
  [...id].reduce((sum, letter) => Math.imul(sum ^ letter.charCodeAt(0), 16777619) >>> 0, 2166136261) >>> 8;

/** An effect by its name below the folder of sounds; one that nobody has named gets a plain stroke. */
export function effect(name: string): Wave {
  const [family, id = ''] = name.split('/');
  const [kind, speed = 1] = id.split('_');
  if (family === 'hero') return call(natureOf(kind));
  if (family === 'skill') return skill(Number(speed), natureOf(kind));
  if (family === 'packin') return scene(.4, .4, ...notes('5 1\'', 5, flute, .5));
  return (named[name] ?? (() => scene(.5, 0, [0, wood(740)])))();
}
