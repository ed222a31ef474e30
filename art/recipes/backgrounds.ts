/** The large pictures behind the screens: 720 wide and 1560 high, so that tall phones are covered too. */
import { at, circle, path, picture, type Picture, rect, tone } from '../draw.ts';
import { colours, down } from '../palette.ts';
import { pictureFiles } from '../register.ts';
import { homeland } from './home/city/homeland.ts';
import { crescent, eclipse, frostySun, fullMoon, harvestMoon, type Light, risingSun, veiledSun } from './lights.ts';
import { cloud, dice, type Ridge, ridge, stars, water } from './scenery.ts';
import { bridge, falls, junk, rock } from './sights.ts';
import { circleOfSigns } from './signs.ts';

/** The light of an hour and a season. */
export interface Mood {
  /** The sky from top to horizon. */
  sky: [string, string, string, string, string];
  /** The colour of sun or moon, and how it shines: without a word, as the full moon. */
  light: string;
  shine?: Light;
  /** Ridges from far to near: each its colour and the haze at its feet. */
  ridges: string[];
  stars?: boolean;
}

export const moods = {
  dusk: { light: '#fff6dc', stars: true, sky: ['#0f2438', '#1b4057', '#457c89', '#c9b48f', '#f3d8aa'],
    ridges: ['#7ea2a5 #e6d3ab', '#55868d #d9cdae', '#33646b #a9b9a6', '#1e4750 #7fa19a', '#10303a #0d252e'] },
  dawn: { shine: risingSun, light: '#fffbe8', sky: ['#33507a', '#6f86a8', '#c7a9b4', '#f5c5a6', '#ffe7c4'],
    ridges: ['#a9a3bd #fbdcc0', '#8189a8 #f0cfc0', '#55708c #c7bcc0', '#35566f #8fa2ae', '#1f3c52 #18303f'] },
  night: { shine: crescent, light: '#eef7ff', stars: true, sky: ['#070f22', '#0f2340', '#1d4465', '#3d7286', '#7ea9a4'],
    ridges: ['#4a7890 #8fb3ad', '#31617c #6c9a9c', '#1f4a64 #4a7c86', '#13354c #2f6070', '#0a2233 #071a28'] },
  autumn: { shine: harvestMoon, light: '#fff3cf', sky: ['#3a3a55', '#7a6470', '#c98f6e', '#f3bf7b', '#ffe2a8'],
    ridges: ['#c99a76 #fbdca0', '#b0714c #f1c58c', '#8a4a34 #cf9a70', '#5f3330 #a06b55', '#3a2228 #2a181f'] },
  spring: { shine: veiledSun, light: '#fffdf0', sky: ['#2f6f7c', '#67a5a2', '#b5d3b8', '#e8e4bd', '#fbf3d2'],
    ridges: ['#9cc4b4 #f0ecc9', '#72aa98 #dde6c2', '#47867a #b2ceb0', '#2b645f #84ae9a', '#184644 #123837'] },
  snow: { shine: frostySun, light: '#ffffff', sky: ['#2b4763', '#5d7f9a', '#a3bccb', '#dbe3e4', '#f7f2e8'],
    ridges: ['#c3d3da #f5f1e8', '#9fb6c3 #e6eaea', '#738fa2 #c6d3d8', '#4b6a80 #9db2bf', '#2c465a #22384a'] },
  ember: { shine: eclipse, light: '#ffd9a0', stars: true, sky: ['#160c1c', '#3a1a2a', '#7d2f2c', '#d2693a', '#f8b464'],
    ridges: ['#a35a44 #f0a860', '#7a3a36 #cf7a4c', '#552831 #98503f', '#361a28 #6b3538', '#1d0f1b #150b15'] },
} satisfies Record<string, Mood>;

export type MoodName = keyof typeof moods;

export const page = (body: string): Picture => picture(720, 1560, body);

/** The sky with its light, and what shines in it. */
export function heaven({ sky, light, shine = fullMoon, stars: starry }: Mood, x: number, y: number): string {
  const offsets = [0, .16, .36, .52, .6];
  return down('sky', ...sky.map((colour, index): [number, string] => [offsets[index], colour]))
    + rect(0, 0, 720, 1560, 0, tone('url(#sky)')) + (starry ? stars(3, 90, 520) : '') + at(x, y, shine(light));
}

/** The colours of the ridges, and the seeds that shape them. */
export const land = ({ ridges }: Mood, seed: number) => ridges.map((pair, index) => {
  const [colour, haze] = pair.split(' ');
  return { colour, haze, seed: seed * 5 + index * 37 + 11 };
});

type Layer = Pick<Ridge, 'colour' | 'haze' | 'seed'>;

/** Mountains over still water, with a tower on the nearer ridge. */
const lake = (middle: Layer, low: Layer, shore: Layer, towerAt: number) =>
  ridge({ ...middle, y: 1010, rise: 250, rough: .53, depth: 220, pines: 10, towers: [[towerAt, 1.15]] }) + cloud(290, 930, 2.1, .85) + waterside(low, shore);

const waterside = (low: Layer, shore: Layer) => ridge({ ...low, y: 1180, rise: 200, rough: .5, depth: 190, pines: 16 }) + cloud(560, 1110, 2.4, .6)
  + water(1290, 270, 520, low.haze, low.colour) + cloud(160, 1290, 2.4, .5) + cloud(600, 1296, 2, .4)
  + ridge({ ...shore, y: 1410, rise: 110, rough: .5, pines: 9 });

/** A river falls from a cliff into the mist. */
const waterfall = (middle: Layer, low: Layer, shore: Layer) =>
  ridge({ ...middle, y: 1030, rise: 200, rough: .53, depth: 220, pines: 8 }) + cloud(560, 900, 2, .7) + falls(middle.colour, low.haze) + waterside(low, shore);

/** A covered bridge from crag to crag. */
const gorge = (middle: Layer, low: Layer, shore: Layer) =>
  ridge({ ...middle, y: 1080, rise: 170, rough: .53, depth: 220, pines: 8 }) + cloud(360, 960, 2.8, .85) + bridge(low.colour, middle.haze) + cloud(330, 1080, 2.6, .7) + waterside(low, shore);

/** Junks between the rocks of an open sea. */
const sea = (middle: Layer, low: Layer, shore: Layer) => water(900, 660, 520, middle.haze, low.colour) + cloud(160, 902, 2.6, .7) + cloud(560, 908, 2.4, .6)
  + rock(96, 1010, .8, middle.colour) + junk(300, 984, .5, middle.colour) + rock(610, 1130, 1.25, low.colour) + junk(384, 1130, .95, low.colour)
  + cloud(620, 1150, 1.6, .6) + rock(60, 1300, 1.7, low.colour) + cloud(90, 1316, 2, .5) + ridge({ ...shore, y: 1480, rise: 90, rough: .5, pines: 7 });

const sights = [lake, waterfall, gorge, lake, sea];

/** A landscape in the light of a mood; the seed shapes it, and decides what is to be seen. */
export function vista(name: MoodName, seed: number): Picture {
  const mood: Mood = moods[name];
  const roll = dice(seed);
  const left = roll() > .5;
  const [far, high, middle, low, shore] = land(mood, seed);
  const body = heaven(mood, 520, 500 + roll() * 40) + ridge({ ...far, y: 810, rise: 330, rough: .57, depth: 160 }) + cloud(170, 640, 1.6, .8)
    + ridge({ ...high, y: 900, rise: 300, depth: 200, pines: 5, towers: [[190 + roll() * 60, .8]] }) + cloud(590, 760, 1.7, .85)
    + sights[seed % sights.length](middle, low, shore, 500 + roll() * 60);
  return page(left ? body : at(720, 0, body, 'scale(-1 1)'));
}

/** An open terrace before the mountains, where the fighters stand: those behind have their feet at 660, those in front at 1120. */
function arena(name: MoodName, seed: number): Picture {
  const mood: Mood = moods[name];
  const [far, high, middle, low, shore] = land(mood, seed + 3);
  return page(heaven(mood, 360 + (seed % 5 - 2) * 70, 280)
    + ridge({ ...far, y: 520, rise: 250, rough: .57, depth: 140 }) + cloud(170, 360, 1.6, .7)
    + ridge({ ...high, y: 570, rise: 200, depth: 160, pines: 5, towers: [[130 + seed % 4 * 150, .75]] })
    + cloud(570, 480, 1.8, .8)
    + ridge({ ...middle, y: 630, rise: 120, rough: .5, depth: 160, pines: 14 }) + cloud(250, 570, 2.2, .75)
    + down('ground', [0, low.haze], [.2, middle.colour], [1, shore.colour])
    + path('M0,615 Q360,570 720,615 V1560 H0Z', tone('url(#ground)')) + at(360, 900, circleOfSigns, 'scale(1.12 .8)')
    + cloud(90, 670, 1.8, .35) + cloud(650, 1300, 2.4, .22) + cloud(80, 1450, 2.2, .2));
}

export type Part = 'up' | 'middle' | 'down';

/** A page as the game's screens take it: the part of 720×1280, and what lies above and below; drawn larger by 1.25. */
export function cut({ body }: Picture, part: Part): Picture {
  const [top, height] = { up: [0, 112], middle: [112, 1024], down: [1136, 112] }[part];
  return { width: 576, height: 1248, body: at(0, 0, body, 'scale(.8)'), part: [0, top, 576, height] };
}

/** A landscape in the three files that a screen takes, by the folder and their names in it. */
export const inThree = (folder: string, whole: () => Picture, names: Record<Part, string>): Record<string, () => Picture> => Object.fromEntries(
  Object.entries(names).map(([part, name]) => [`${folder}/${name}.jpg`, () => cut(whole(), part as Part)]));

const seedOf = (name: string) => [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);

/** Any screen's background: the name decides the hour and the land, and "Up" or "Down" in it the part. */
export function backdrop(name: string): Picture {
  const part: Part = /up|top/i.test(name) ? 'up' : /down|bottom/i.test(name) ? 'down' : 'middle';
  const seed = seedOf(name.replace(/up|top|down|bottom|middle/i, '').toLowerCase());
  const names = Object.keys(moods) as MoodName[];
  return cut(vista(names[seed % names.length], seed), part);
}

/** A screen's own landscape, in the files that it is cut into. */
const vistaOf = (path: string, mood: MoodName, seed: number): Record<string, () => Picture> => ({
  [`${path}.jpg`]: () => cut(vista(mood, seed), 'middle'),
  [`${path}Up.jpg`]: () => cut(vista(mood, seed), 'up'),
  [`${path}Down.jpg`]: () => cut(vista(mood, seed), 'down'),
});

/** A landscape that lies in the dark, so that what stands before it is seen well. */
export const evening = (mood: MoodName, seed: number): Picture => ({ width: 576, height: 1024,
  body: at(0, -112, vista(mood, seed).body + rect(0, 0, 720, 1560, 0, tone('#0c1f28', .45)), 'scale(.8)') });

const fields: MoodName[] = ['dusk', 'spring', 'autumn', 'night', 'snow', 'dawn', 'ember'];

/** The ground of a battle by its scene's number. */
export const battlefield = (part: string, scene: string): Picture =>
  cut(arena(fields[Number(scene) % fields.length], Number(scene)), part ? part as Part : 'middle');

const city = (part: Part): Picture => cut(page(homeland()), part);

/** Left of the stage in wide windows, and mirrored on its right: the land goes on into the night. Only its edge stretches. */
const side: Picture = { width: 720, height: 1280, part: [0, 0, 420, 1280], body:
  down('side', [0, '#0d1f2f'], [.34, '#1f4555'], [.5, '#396570'], [.6, '#21454d']) + rect(0, 0, 720, 1280, 0, tone('url(#side)'))
  + ridge({ y: 620, rise: 220, rough: .55, seed: 31, colour: '#2d5661', haze: '#3d6a72', depth: 120 }) + cloud(300, 560, 1.7, .16)
  + ridge({ y: 720, rise: 190, rough: .53, seed: 77, colour: '#214650', haze: '#2f5963', depth: 130, pines: 9 })
  + [[212, 622], [238, 600], [256, 612], [318, 588], [352, 606]].map(([x, y]) =>
    circle(x, y, 20, tone('url(#glow)')) + circle(x, y, 2.4, tone('#ffe7b0'))).join('')
  + cloud(160, 690, 2, .14)
  + ridge({ y: 860, rise: 170, rough: .5, seed: 19, colour: '#15333d', haze: '#0d222b', depth: 200, pines: 12 }) + cloud(330, 850, 2, .08)
  + `<linearGradient id="night">${[[0, 1], [.08, 1], [.34, .78], [.7, .3], [.92, .2], [1, .6]].map(([offset, opacity]) =>
    `<stop offset="${offset}" stop-color="#08131b" stop-opacity="${opacity}"/>`).join('')}</linearGradient>`
  + rect(0, 0, 420, 1280, 0, tone('url(#night)')) + rect(418, 0, 2, 1280, 0, tone(colours.bronze)) };

pictureFiles({
  'ui/login/loginfixbg.jpg': side,
  'ui/city/zc_bg_2.jpg': () => city('up'),
  'ui/city/zc_bg_3.jpg': () => city('down'),
  'ui/city/zc_bg_4.jpg': () => city('middle'),
  'ui/welfare/fl_bg_diban.jpg': () => cut(vista('dusk', 31), 'middle'),
  ...vistaOf('ui/weixin/yxqBg', 'dawn', 4),
  ...vistaOf('ui/weixin/yxqBg2', 'dusk', 11),
});
