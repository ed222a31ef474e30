/** What a player meets in each mode of training, as its strip shows it: on the right, above the prizes. */
import { at, brush, circle, edged, line, outline, path, rect, symbol, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { type MoodName, moods } from '../backgrounds.ts';
import { island, leaves, tree } from '../home/city/islands.ts';
import { sealedPeak } from './mountain.ts';
import { cloud, pavilion, ridge } from '../scenery.ts';

const { night } = colours;

const towers = [['#8a2f50', '#b8503f'], ['#1f5f8a', '#3f8fa8'], ['#a3571f', '#c9743a'], ['#2f7a4a', '#5fa56f']];

const house = (x: number, y: number, size: number, [roof, wall]: readonly string[], floors = 3): string => pavilion(x, y, size, { roof, rib: '#f1d59a', wall }, floors);

/** A piece of land in the air, with a house and a tree. */
const islet = (x: number, y: number, size: number, paint: readonly string[], crown: readonly string[], seed: number): string =>
  at(x, y, house(0, -2, .8, paint) + island(seed) + tree(-82, 2, .5, crown, seed) + tree(88, 4, .42, crown, seed + 4) + cloud(20, 76, .5, .8), `scale(${size})`);

/** Stones on a winding way, each with its sign. */
const way = (spots: [x: number, y: number, sign: string, colour: string][]): string =>
  line(`M${spots.map(([x, y]) => `${x},${y}`).join(' L')}`, '#fff0b8', 5, 'stroke-dasharray="1 13" opacity=".95"')
  + spots.map(([x, y, sign, colour]) => circle(x, y, 44, tone('url(#glow)', .8)) + circle(x, y, 23, edged(colour, 'url(#gold)', 3.5))
    + brush(sign, x, y + 10, 28, `text-anchor="middle" ${tone('#fff3d3')}`)).join('');

const cell = (x: number, y: number, ground: string, rim: string): string => at(x, y, path('M-46,10 L0,34 46,10 V22 L0,46 -46,22Z', edged('#123640', night, 1.5))
  + path('M0,-34 L46,-12 V10 L0,34 -46,10 V-12Z', edged(ground, rim, 3)) + path('M0,-24 L34,-7 V6 L0,23 -34,6 V-7Z', outline(rim, 1.3, .6)));

/** A stone under a seal, between broken pillars. */
const tablet = (x: number, y: number, sign: string, ground: string): string => at(x, y, circle(0, 0, 60, tone('url(#glow)', .55)) + rect(-32, -30, 64, 66, 9, edged('#171436', night, 2))
  + rect(-32, -34, 64, 60, 9, edged(ground, '#a9c8ff', 2.5)) + circle(0, -4, 23, outline('#d7e6ff', 1.5, .6)) + brush(sign, 0, 7, 32, `text-anchor="middle" ${tone('#e6f3ff')}`));
const pillar = (x: number, top: number): string => path(`M${x - 11},210 V${top + 8} L${x - 3},${top} L${x + 4},${top + 10} L${x + 11},${top + 3} V210Z`, edged('#5b5690', '#24204a', 2)) + line(`M${x - 4},${top + 16} V210 M${x + 4},${top + 18} V210`, '#8f8ac4', 2, 'opacity=".6"');

const scenes = {
  heaven: house(562, 142, .6, ['#1f5563', '#b04a34'], 5) + cloud(480, 62, .34, .95) + cloud(648, 38, .3, .9) + cloud(640, 96, .42, .95),
  copies: house(502, 116, .46, ['#1f5563', '#b04a34']) + house(660, 96, .42, ['#1f5563', '#b04a34']) + way([[452, 66, '普', '#2f8f6a'], [546, 82, '困', '#2d5f9e'], [612, 36, '噩', '#6a3fa0']]),
  gates: towers.map((paint, place) => house(462 + place * 64, 118 - place % 2 * 12, .43, paint)).join('') + cloud(560, 122, .9, .6),
  dragon: round('fire', [0, '#ffe2a0', .95], [.45, '#ff9a3c', .5], [1, '#ff7a24', 0]) + circle(556, 66, 120, tone('url(#fire)'))
    + symbol('sea-dragon', 484, -6, 140, '#fff0c0', 'opacity=".55"') + symbol('sea-dragon', 487, -3, 134, '#8a1f1a') + cloud(480, 118, .5, .7) + cloud(640, 112, .5, .7),
  islands: islet(486, 84, .46, ['#1f6a78', '#2f8f8a'], leaves.jade, 5) + islet(622, 62, .46, ['#a3371f', '#d0703a'], ['#ffb46a', '#e2663a', '#9c3322'], 7),
  maze: cell(514, 50, '#2f7f80', '#9ff0d4') + cell(610, 50, '#27566b', '#7fb6c0') + cell(466, 98, '#27566b', '#7fb6c0') + cell(562, 98, '#3f9a8a', '#ffe9a0') + cell(658, 98, '#27566b', '#7fb6c0')
    + circle(562, 84, 40, tone('url(#glow)')) + symbol('locked-chest', 540, 62, 46, '#ffe2a0'),
  mountain: at(440, -88, sealedPeak(), 'scale(.33 .22)') + cloud(470, 116, .6, .8) + cloud(660, 112, .6, .8),
  ruins: pillar(446, 40) + pillar(674, 20) + pillar(524, 58) + tablet(484, 76, '封', '#2d5f9e') + tablet(560, 60, '禁', '#2f7a66') + tablet(636, 76, '封', '#2d5f9e'),
  heights: house(560, 120, .5, ['#2c465a', '#8fa3b6'], 4) + cloud(480, 100, .5, .9) + cloud(650, 70, .5, .9),
};
export type SceneName = keyof typeof scenes;

/** 696 wide and 200 high. */
export function trainingScene(name: SceneName, light: MoodName, seed: number): string {
  const { sky, ridges, light: sun } = moods[light];
  const [far, middle, near] = [0, 1, 2].map(index => ridges[index].split(' '));
  return down(`sky${seed}`, [0, sky[1]], [.45, sky[2]], [1, sky[3]]) + rect(0, 0, 696, 200, 0, tone(`url(#sky${seed})`))
    + round('sun', [0, sun, .9], [.25, sun, .5], [1, sun, 0]) + circle(606, 56, 120, tone('url(#sun)')) + circle(606, 56, 27, tone(sun))
    + ridge({ y: 150, rise: 110, rough: .56, seed, colour: far[0], haze: far[1], depth: 60 }) + cloud(330, 104, .9, .6)
    + ridge({ y: 190, rise: 90, seed: seed + 37, colour: middle[0], haze: middle[1], depth: 70, pines: 5 })
    + scenes[name] + ridge({ y: 214, rise: 56, seed: seed + 71, colour: near[0], haze: near[0], depth: 60, pines: 7 });
}
