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

/** A furnace of bronze on three legs, with a fire inside that never goes out. */
const furnace = circle(0, -58, 96, tone('url(#glow)', .8))
  + path('M-40,-22 L-50,6 h13 L-24,-18Z M40,-22 L50,6 h-13 L24,-18Z M-8,-16 h16 l4,26 h-24Z', edged('#6b3f1c', '#2c1607', 2))
  + path('M-56,-66 C-62,-20 -34,-8 0,-8 C34,-8 62,-20 56,-66Z', edged('url(#goldStuff)', '#3a1d0a', 3))
  + path('M-24,-26 Q-30,-52 0,-60 Q30,-52 24,-26 Q0,-16 -24,-26Z', edged('#5a1c10', '#3a1d0a', 3))
  + path('M-15,-26 Q-18,-42 -4,-52 Q-2,-42 6,-46 Q18,-38 14,-26 Q0,-20 -15,-26Z', tone('#ff9a3d'))
  + path('M-7,-26 Q-8,-36 1,-42 Q8,-34 6,-26 Q0,-23 -7,-26Z', tone('#fff0a8'))
  + path('M-56,-70 v-20 q10,-9 20,0 v20 M36,-70 v-20 q10,-9 20,0 v20', outline('#3a1d0a', 8))
  + path('M-56,-70 v-20 q10,-9 20,0 v20 M36,-70 v-20 q10,-9 20,0 v20', outline('#d9922c', 4)) + rect(-64, -74, 128, 13, 6, edged('#e0a53c', '#3a1d0a', 2.5))
  + path('M-44,-76 Q-40,-104 0,-108 Q40,-104 44,-76Z', edged('url(#goldStuff)', '#3a1d0a', 3))
  + line('M-30,-84 Q0,-94 30,-84', '#fff0b8', 2, 'opacity=".6"') + circle(0, -113, 8, edged('#f6c64b', '#3a1d0a', 2.5));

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
  /** Equipment is melted together in a great furnace. */
  forge: at(-66, -22, storey(34, amber, 2)) + at(66, -22, storey(34, amber, 2)) + furnace
    + at(16, -140, cloud(0, 0, .3, .7)) + at(-6, -164, cloud(0, 0, .22, .45)),
};

/** The plate with a house's name; grey while it is locked. */
const plate = (fill: string, rim: string): Picture => picture(156, 48,
  path('M16,4 H140 L152,24 140,44 H16 L4,24Z', edged(fill, rim, 2.5))
  + path('M19,8 H137 L147,24 137,40 H19 L9,24Z', outline(rim, 1.2, .35)));

/** What heroes train on: a post wrapped in straw, with arms to parry and a face to be cross with. */
const woodenMan = picture(120, 190, at(60, 178, ellipse(0, 0, 104, 22, tone('#0a1c22', .4))
  + path('M-34,2 L-6,-18 6,-18 34,2 Z', edged('#5d3a20', '#2a170a', 2.5))
  + line('M-46,-104 L46,-116 M-42,-74 L42,-82', '#2a170a', 15) + line('M-46,-104 L46,-116 M-42,-74 L42,-82', '#b98550', 10)
  + line('M-44,-107 L44,-119 M-40,-77 L40,-85', '#e3b87f', 2.5, 'opacity=".7"')
  + rect(-18, -168, 36, 164, 12, edged('url(#woodStuff)', '#361c0b', 3))
  + rect(-22, -134, 44, 66, 9, edged('#e4c27c', '#6b431b', 2.5))
  + line('M-20,-124 H20 M-20,-113 H20 M-20,-102 H20 M-20,-91 H20 M-20,-80 H20', '#a8793a', 2, 'opacity=".7"')
  + circle(0, -101, 13, edged('#c8503c', '#7a2015', 2)) + circle(0, -101, 6, tone('#ffe9bd'))
  + line('M-10,-157 l7,3 M10,-157 l-7,3 M-6,-142 q6,-5 12,0', '#361c0b', 2.6) + circle(-5, -150, 2, tone('#361c0b'))
  + circle(5, -150, 2, tone('#361c0b')) + line('M-18,-163 q18,-7 36,0', '#c8503c', 6)));

export const buildings: Record<string, Picture> = {
  wooden_man: woodenMan,
  ...family('building_', houses, house => picture(240, 300,
    at(120, 180, cloud(0, 70, .8, .5) + island + house + cloud(-60, 34, .55, .75) + cloud(64, 40, .5, .65)))),
  zc_artf_titleBg: plate('url(#lacquer)', '#f0c667'),
  zc_artf_titleBg1: plate('#4b5557', '#a9b4b3'),
};
