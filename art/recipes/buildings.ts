/** The houses of the home city, each on an island that floats in the mist. */
import { at, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, tone } from '../draw.ts';
import { type Cast, cast } from './icons.ts';
import { cloud, type Paint, pavilion, pine, spire, storey } from './scenery.ts';

const slate: Paint = { roof: '#24505c', rib: '#8ec3c4', wall: '#96402e' };
const amber: Paint = { roof: '#a8542b', rib: '#ffcf8d', wall: '#6b2f24' };
const jade: Paint = { roof: '#2a7563', rib: '#a5e0c2', wall: '#7d4a2b' };
const plum: Paint = { roof: '#5d3a6e', rib: '#d2aee6', wall: '#7c2f3c' };
const night: Paint = { roof: '#2b3f66', rib: '#9fbdf0', wall: '#5a3350' };

/** Rock below, grass above, mist around. */
const island = path('M-104,4 Q-92,40 -58,52 L-40,86 -18,70 2,112 22,74 44,92 60,50 Q94,38 104,4Z', tone('#3d5a5f'))
  + path('M-58,52 L-40,86 -18,70 -24,30 -80,22Z M2,112 L22,74 18,36 -8,44Z', tone('#557a7c'))
  + path('M44,92 L60,50 Q94,38 104,4 L50,30Z', tone('#2b454c'))
  + ellipse(0, 4, 210, 42, tone('#6d9a6c')) + ellipse(-6, 0, 184, 30, tone('#9dc285'))
  + path('M-16,-2 H16 L26,20 H-26Z', tone('#ead9b4')) + line('M-19,4 H19 M-22,10 H22 M-25,16 H25', '#b99f70', 1.6);

const lamps = (...places: number[]) => places.map(x => line(`M${x},-34 V-4`, '#4a2b1e', 3)
  + circle(x, -36, 20, tone('url(#glow)'))
  + ellipse(x, -36, 13, 16, tone('#f0764a')) + ellipse(x, -36, 5, 16, tone('#ffd98a'))).join('');

const banner = (x: number, colour: string) => line(`M${x},-86 V0`, '#5d3217', 3)
  + path(`M${x},-84 h22 l-4,7 4,7 h-22Z M${x},-66 h16 v34 l-8,-7 -8,7Z`, edged(colour, '#f0c667', 1.2));

/** What the house is for, floating over its roof. */
const emblem = (name: Cast, y: number) => circle(0, y, 34, tone('url(#glow)')) + cast(name, -19, y - 19, 38);

/** A market stall under a striped awning. */
const stall = (colour: string) => rect(-21, -14, 42, 15, 1, tone('#8a5a34')) + rect(-24, -17, 48, 5, 1, tone('#c99a5f'))
  + circle(-11, -20, 4, tone('#f0764a')) + circle(-2, -20, 4, tone('#ffd45e')) + circle(8, -20, 4, tone('#7ce8b2'))
  + line('M-22,-40 V0 M22,-40 V0', '#5d3217', 2.5) + path('M-22,-46 H22 L30,-30 H-30Z', tone('#fdf1d6'))
  + path('M-22,-46 h11 l-4,16 h-15Z M0,-46 h11 l4,16 h-15Z', tone(colour));

/** A hall of one wide floor, and a small one above. */
const hall = (paint: Paint, half = 92) => at(0, -24, storey(half, paint, 7)) + at(0, -70, storey(half * .58, paint, 3))
  + spire(-96, paint);

const steps = line(Array.from({ length: 9 }, (_, step) =>
  `M${step * 1.7 - 28},${-12 - step * 12} H${28 - step * 1.7}`).join(''), '#c3a878', 2);

const houses: Record<string, string> = {
  /** Heroes are called here. */
  recruit: banner(-92, '#a93322') + banner(72, '#a93322') + hall(amber) + emblem('three-friends_gold', -150),
  /** Spirit animals live among the trees. */
  garden: pine(-66, 2, 1.25, '#2c6350') + pine(70, 2, 1.45, '#22564a') + at(0, -24, storey(62, jade, 3)) + spire(-50, jade)
    + pine(40, 6, .7, '#3c7c62') + emblem('paw_jade', -112),
  /** The tower of trials. */
  tower: pavilion(0, -24, .78, slate, 4) + lamps(-76, 76),
  /** Goods under lanterns. */
  shop: hall(plum, 84) + at(-58, 10, stall('#c8503c')) + at(58, 10, stall('#2f8a73')) + lamps(-94, 94)
    + emblem('two-coins_gold', -150),
  /** The guild gathers. */
  guild: at(-62, -22, storey(40, night, 2)) + at(62, -22, storey(40, night, 2)) + hall(night, 80) + banner(-100, '#2f6fae')
    + banner(82, '#2f6fae'),
  /** Steps that lead up through a gate into the clouds. */
  gate: path('M-30,-2 H30 L14,-118 H-14Z', tone('#f4e6c6')) + steps
    + rect(-62, -92, 11, 92, 2, tone('#a93322')) + rect(51, -92, 11, 92, 2, tone('#a93322'))
    + path('M-86,-88 Q0,-108 86,-88 L78,-104 Q0,-126 -78,-104Z', tone('#24505c')) + rect(-66, -84, 132, 11, 2, tone('#c8503c'))
    + rect(-18, -102, 36, 22, 3, edged('#1d3a45', '#f0c667', 1.5)) + at(0, -128, cloud(0, 0, .42, .95)),
};

/** The plate with a house's name; grey while it is locked. */
const plate = (fill: string, rim: string): Picture => picture(156, 48,
  path('M16,4 H140 L152,24 140,44 H16 L4,24Z', edged(fill, rim, 2.5))
  + path('M19,8 H137 L147,24 137,40 H19 L9,24Z', outline(rim, 1.2, .35)));

export const buildings: Record<string, Picture> = {
  ...family('building_', houses, house => picture(240, 300,
    at(120, 180, cloud(0, 70, .8, .5) + island + house + cloud(-60, 34, .55, .75) + cloud(64, 40, .5, .65)))),
  zc_artf_titleBg: plate('url(#lacquer)', '#f0c667'),
  zc_artf_titleBg1: plate('#4b5557', '#a9b4b3'),
};
