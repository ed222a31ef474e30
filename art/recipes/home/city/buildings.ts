/** The houses of the home city, each on an island that floats in the mist. */
import {
  at, brush, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, symbol, tone,
} from '../../../draw.ts';
import { sheet } from '../../../register.ts';
import { cottage, gilt, mansion, type Paint, plinth, tower } from './houses.ts';
import { fall, island, leaves, tree } from './islands.ts';
import { furnace, lampPost, pole, stall, sword } from './yards.ts';

const amber: Paint = { tiles: ['#d98a4a', '#8f4526'], wall: '#a33a28' };
const jade: Paint = { tiles: ['#5aa58b', '#24604f'], wall: '#8c4a2c' };
const slate: Paint = { tiles: ['#6c9ca6', '#274c5b'], wall: '#a33a28' };
const plum: Paint = { tiles: ['#a276b4', '#553468'], wall: '#93384a' };
const night: Paint = { tiles: ['#6d8fc4', '#2b4274'], wall: '#a33a28' };

/** They stand in view when the city opens. */
const nearHouses: Record<string, string> = {
  /** Heroes are called here. */
  recruit: island(3) + tree(104, 2, .84, leaves.maple) + mansion(86, amber) + pole(-126) + pole(98),
  /** Spirit animals live among the trees. */
  garden: island(8) + fall(76, 22, 92) + tree(-78, 4, 1.42, leaves.plum) + tree(70, 0, 1.2, leaves.jade, 3)
    + tree(108, 10, .7, leaves.plum, 5) + cottage(0, 42, jade),
  /** Heroes measure their strength. */
  tower: island(5) + tree(104, 2, .8, leaves.jade) + tower(slate) + sword(-102) + lampPost(84, 12),
};

/** They come while the player looks at the others. */
const farHouses: Record<string, string> = {
  /** Goods under lanterns. */
  shop: island(12) + tree(-98, -2, .9, leaves.ginkgo) + mansion(78, plum) + stall(-80, '#c8503c') + stall(80, '#2f8a73') + lampPost(112, 8),
  /** The guild gathers. */
  guild: island(21) + cottage(-98, 24, night) + cottage(98, 24, night) + mansion(76, night) + pole(-128) + pole(100),
  /** Equipment is melted together in a great furnace. */
  forge: island(17) + tree(-106, 0, .78, leaves.ginkgo) + cottage(-86, 24, amber) + cottage(90, 24, amber) + plinth(62, 18) + furnace,
};

const [cinnabar, azure] = ['#b33524', '#2d5f9e'];

/** Cloth with one great word. */
const pennant = ([word, colour]: string[]) => picture(28, 74, path('M2,2 H26 V72 L14,62 2,72Z', edged(colour, gilt, 2))
  + path('M4,4 H24 V12 H4Z', tone('#fff', .16)) + brush(word, 14, 39, 22, 'text-anchor="middle" fill="#ffe9b0"'));

/** The plate with a house's name. */
const plate = (fill: string, rim: string, more = ''): Picture => picture(156, 48,
  path('M16,6 H140 L152,26 140,46 H16 L4,26Z', tone('#0c1a20', .45))
  + path('M16,4 H140 L152,24 140,44 H16 L4,24Z', edged(fill, rim, 2.5))
  + path('M19,8 H137 L147,24 137,40 H19 L9,24Z', outline(rim, 1.2, .35)) + more);

/** The hanging scroll on which a column of activities lies, at the left edge of the screen: silk in a darker mount, and a roller below. */
const scroll = picture(120, 120, rect(0, 0, 113, 110, 0, tone('#0a1a22', .93)) + rect(18, 0, 90, 102, 0, tone('#3b6670', .3))
  + line('M18,-4 V102 H108 V-4', gilt, 1.4, 'opacity=".6"') + line('M112.4,0 V108', '#050d12', 1.2, 'opacity=".5"')
  + rect(-10, 107, 124, 8, 3, edged('#6b3f22', '#23140b', 1.5)) + rect(0, 108.5, 112, 2, 1, tone('#d8a566', .7))
  + rect(111, 105, 8, 12, 3.5, edged('url(#gold)', '#3a1d0a', 1.2)), [20, 10, 80, 80]);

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

const house = (drawing: string) => picture(300, 370, at(150, 225, drawing));

sheet('city2', family('building_', farHouses, house));
sheet('city', {
  wooden_man: woodenMan,
  city_scroll: scroll,
  ...family('building_', nearHouses, house),
  ...family('pennant_', { worthy: ['贤', cinnabar], scholar: ['士', cinnabar], one: ['同', azure], heart: ['心', azure] }, pennant),
  zc_artf_titleBg: plate('url(#lacquer)', '#f0c667'),
  zc_artf_titleBg1: plate('#3e4e54', '#9fb0b0', symbol('padlock', 18, 14, 19, '#c9d4cf')),
});
