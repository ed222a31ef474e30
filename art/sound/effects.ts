/** The short sounds: of buttons and screens by name, of heroes and skills by families. */
import { lookOf } from '../puppet/hero/lookOf.ts';
import { lots } from '../puppet/lots.ts';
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

/** Drums that roll for so many seconds, faster and louder. */
function roll(seconds: number, start = 0): Part[] {
  const strokes: Part[] = [];
  for (let at = 0, gap = .13; at < seconds; at += gap) {
    const share = at / seconds;
    strokes.push([start + at, drum(96 + strokes.length % 2 * 12, .35), .15 + .55 * share ** 1.5]);
    gap = .13 - .075 * share;
  }
  return strokes;
}

/** Puts the parts into a room; small sounds stay dry. */
const scene = (loudness: number, room: number, ...parts: Part[]): Wave => {
  const dry = mix(parts);
  return ending(level(room ? inHall(dry, room, { seconds: .4 + room * 2 }) : dry, loudness));
};

const named: Record<string, () => Wave> = {
  'ui/btnclick': () => scene(.08, 0, [0, wood(880), .8], [.004, jade(D * 6), .35]),
  'ui/viewclick': () => scene(.08, 0, [0, whoosh(.12, 1800, 3800), .35], [.03, wood(1170), .5], [.035, pluck(D * 4, .5, .5), .3]),
  'ui/pageClose': () => scene(.08, 0, [0, wood(700), .8], [.07, wood(520), .5], [.01, whoosh(.16, 2600, 900), .25]),
  'ui/barrageClose': () => scene(.07, 0, [0, whoosh(.22, 2200, 500), .6], [.05, wood(590), .3]),
  'ui/battleBegins': () => scene(.17, .5,
    [0, drum(98, .8)], [.26, drum(98, .8)], [.4, drum(130, .5), .7], [.53, drum(82, 1.2, 1), 1.2],
    [.53, cymbal(1.6), .5], [.53, bell(D / 2, 2.5), .5], [.6, ring(1480, 1.3), .25]),
  'ui/win': () => scene(.17, .5,
    ...notes('1,2,3,5, 6,123 5', 3), ...notes('0 0 1', 3), ...notes('0 0 3\'', 3, chime, .35),
    [0, drum(98), .5], [.667, drum(82, .9), .9], [.667, cymbal(1.5), .35]),
  'ui/fail': () => scene(.13, .6,
    ...notes('3, 2, 1, 6,,', 2.4), ...notes('0 0 0 6,,,', 2.4), [1.25, bell(D / 2, 3), .5], [1.25, drum(70, 1), .5]),
  'ui/gainsound1': () => scene(.13, .3, ...notes('51\'2\'5\'', 3, jade), ...notes('0 5\'', 3, chime, .25)),
  /** A coin falls among others: it's heard five times a second. */
  'ui/coin': () => scene(.05, 0, [0, ring(3100, .16), .5], [.045, ring(4150, .2), .6]),
  /** The hero speaks over it. */
  'ui/newcomer': () => scene(.15, .6, [0, whoosh(.34, 400, 3600), .5], [.3, drum(82, 1.1), .9], [.3, bell(D / 2, 3), .5],
    ...notes('0 0 5\'1\'\'', 3, chime, .3)),
  'ui/normalAdvanced': () => scene(.16, .5,
    ...notes('135 1\'', 3), ...notes('0 1\'3\'5\' 1\'\'', 3, chime, .3), [.333, bell(D, 2.5), .4], [.32, drum(98), .5]),
  'ui/normalUpgrade': () => scene(.13, .3, ...notes('356 1\'', 4), ...notes('0 3\'', 4, chime, .3)),
  'ui/obtainSpiritStones': () => scene(.13, .3,
    ...notes('3\'5\'2\'6\'1\'3\'5\'1\'\'', 1.4, jade), ...notes('0 1\'', 2, chime, .2)),
  'ui/playerLevelUpgrade': () => scene(.17, .6,
    ...notes('5,6,123561\'2\'3\' 5\'', 1.6), ...notes('0 1', 1.6), ...notes('0 3\'5\'1\'\'3\'\'', 1.6, chime, .3),
    [.6, drum(82, 1), .7], [.6, bell(D, 3), .5], [.6, cymbal(1.8), .3]),
  'ui/recruitGathering': () => scene(.16, .5,
    ...roll(1.95), [0, whoosh(2, 300, 3600), .5], [.9, whoosh(1.15, 500, 5200), .7],
    ...notes('1,2,3,5,6,1235 61\'2\'3\'5\'6\'', 1.75, jade, .35), [1.95, cymbal(1.4), .6]),
  'ui/recruitOpening': () => scene(.18, .6,
    [.42, drum(82, 1, 1), 1], [.42, ring(1175, 1.4), .35], [.42, bell(D / 2, 2.6), .35], ...notes('0 0 5 1\'', 2.2, chime, .25),
    [.7, whoosh(.85, 400, 4200), .6], [1.5, drum(70, 1.2, 1), 1.2], [1.5, cymbal(1.8), .7], ...notes('1\'3\'5\'1\'\'', 3, chime, .3, 1.52)),
  'ui/recruitCard': () => scene(.16, .5,
    ...[.1, .25, .38, .5, .62, .76].map((at, i): Part => [at, whoosh(.14, 1500 + i * 250, 3400), .4]), ...roll(.38, .9),
    [1.3, drum(88, .9, 1), 1], [1.3, cymbal(1.4), .4], [1.3, bell(D, 2.4), .35], ...notes('135 1\'3\'5\'', 3.2, zither, .6, 1.3), ...notes('0 1\'\'', 3, chime, .35, 1.3)),
  'ui/recruitCards': () => scene(.16, .5,
    ...Array.from({ length: 10 }, (_, i): Part => [.1 + i * .07, whoosh(.16, 1300 + i * 130, 3200), .45]),
    ...Array.from({ length: 10 }, (_, i): Part => [.6 + i * .07, wood(660 + i * 45), .35]), ...roll(.36, 1.34),
    [1.7, drum(82, 1.1, 1), 1.1], [1.7, cymbal(1.6), .5], [1.7, bell(D / 2, 2.8), .4],
    ...notes('1356 1\'2\'3\'5\'', 3.2, zither, .6, 1.7), ...notes('0 3\'5\'1\'\'', 3, chime, .3, 1.7)),
  /** A bow is drawn, and let go after 0.8 seconds. */
  'ui/bowShot': () => scene(.13, .3, [.2, whoosh(.5, 240, 700), .25], ...[.3, .42, .55].map((at, i): Part => [at, wood(240 + i * 40), .18]),
    [.8, pluck(D, .95, .5), .8], [.8, drum(120, .25), .4], [.82, whoosh(.42, 900, 4600), .8]),
  /** Light leaps from one to the next, ever slower, for 1.8 seconds. */
  'ui/leapingLight': () => scene(.11, .2, ...Array.from({ length: 12 }, (_, i): Part => [1.8 * (1 - (1 - i / 12) ** .62), jade(D * (4 + i % 3)), .5])),
  /** An arrow comes down, and strikes after 0.8 seconds. */
  'ui/arrowHit': () => scene(.14, .3, [.1, whoosh(.72, 500, 4200), .7], [.8, wood(300), 1], [.8, drum(96, .35, 1), .9], [.84, pluck(D, .3, .4), .3], ...notes('5 1\'', 5, chime, .25, .95)),
  /** A spade goes into the earth three times, and finds something. */
  'ui/digging': () => scene(.12, .15, ...[0, .39, .78].flatMap((at): Part[] => [[at + .12, drum(84, .2, 1.4), .6], [at + .1, whoosh(.16, 2600, 900), .5], [at + .26, whoosh(.14, 1500, 500), .3]]),
    ...notes('3\'5\'', 6, jade, .5, 1.08)),
  /** A chest trembles, springs open after 0.8 seconds, and shines. */
  'ui/chestOpens': () => scene(.14, .4, ...[.08, .22, .34, .45, .55, .64, .72].map((at, i): Part => [at, wood(250 + i % 2 * 50), .15 + i * .04]),
    [.78, drum(92, .6, 1), .8], [.78, ring(980, .9), .35], [.8, whoosh(.55, 500, 5000), .5], ...notes('1\'3\'5\'1\'\'', 9, chime, .4, .9), [1.27, cymbal(1.2), .3]),
  'ui/wearUniversal': () => scene(.1, .15, [0, whoosh(.14, 900, 2400), .4], [.09, ring(1760, .6), .5], [.09, wood(440), .7]),
};

/** What heroes speak with, by faction: a lute struck hard, a flute, a zither, chimes; and what answers them from afar. */
const voices: [speaker: Instrument, answer: () => Wave][] = [
  [pitch => pluck(pitch, .95, 1.3), () => drum(82, .9)],
  [flute, () => chime(D * 4, 1.5)],
  [pitch => pluck(pitch, .4, 2.4), () => wood(590)],
  [(pitch, seconds) => chime(pitch, 1 + seconds), () => bell(D / 2, 2.5)],
];
const beginnings = ['56', '3\'2\'', '61\'', '5 3', '1\'6', '23'];
const ends = ['1\'', '2\'', '5', '32', '65', '6 1\''];

/** A hero's call: a turn of a few notes, an octave lower for men. */
function call(id: string): Wave {
  const { faction, woman } = lookOf(id);
  const [speaker, answer] = voices[faction - 1];
  const lot = lots(id);
  const pick = (turns: string[]) => turns[Math.floor(lot() * turns.length)];
  const speak: Instrument = (pitch, seconds) => speaker(woman ? pitch : pitch / 2, seconds);
  const turn = notes(`${pick(beginnings)} ${pick(ends)}`, 3 + lot(), speak);
  return scene(.15, .5, ...turn, [turn.at(-1)![0], answer(), .2]);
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
  frost: (seconds, pitch) => [
    [0, whoosh(.3 * seconds, 3500, 1500), .4],
    ...(pitch < 1 ? [6, 8, 9, 12] : [4.5, 6, 8, 9])
      .map((step, i): Part => [(.08 + i * .05 * pitch) * seconds, chime(D * step, .9 * seconds), .4]),
  ],
  wood: (seconds, pitch) => [
    ...notes(pitch < 1 ? '3612356' : '5123561\'', 1.8 * pitch / seconds, zither, .7),
    [.4 * seconds, wood(590), .5],
    [.4 * seconds, whoosh(.3 * seconds, 900, 2500), .5],
  ],
};

/** The seconds that a skill's sound lasts, by the speed of the battle at the end of its name. */
const lengths = [1.5, 1, .8, .65];

/** A skill's sound, as in "1304002_1". Speed 0 stands for a hero's great skill, which draws breath first. */
function skill(id: string, speed: number): Wave {
  const lot = lots(id);
  const drawn = Object.values(elements)[Math.floor(lot() * 5)];
  // Short ids are those of plain blows.
  const element = id.length < 5 ? elements.blade : drawn;
  const parts = element(lengths[speed] ?? 1, .8 + lot() / 2);
  if (speed) return scene(.15, .2, ...parts);
  const strike = parts.map(([at, wave, volume]): Part => [at + .45, wave, volume]);
  return scene(.18, .5, [0, whoosh(.6, 250, 3000), .8], ...strike, [.6, drum(70, 1.1, 1)], [.6, bell(D / 2, 1.8), .3]);
}

export const effectNames = Object.keys(named);

/** An effect by its name below the folder of sounds; one that nobody has named gets a plain stroke. */
export function effect(name: string): Wave {
  const [family, id = ''] = name.split('/');
  const [kind, speed = 1] = id.split('_');
  if (family === 'hero') return call(kind);
  if (family === 'skill') return skill(kind, Number(speed));
  if (family === 'packin') return scene(.13, .4, ...notes('5 1\'', 5, flute, .5));
  return (named[name] ?? (() => scene(.08, 0, [0, wood(740)])))();
}
