/** The land of each faction, behind its heroes on their cards: 0, 0 is the upper left corner within the frame. */
import { at, circle, ellipse, family, line, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { down, round } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { cloud, pavilion } from '../scenery.ts';

interface Land {
  sky: [top: string, middle: string, horizon: string];
  /** Falls from behind the hero's head. */
  light: string;
  near: string;
  /** Between the sky and the nearer ground. */
  scene: string;
}

const [width, height] = [140, 200];

const dots = (places: [number, number, number][], colour: string): string =>
  places.map(([x, y, radius]) => circle(x, y, radius, tone(colour, .85))).join('');

const bamboo = (x: number, colour: string): string => line(`M${x},200 Q${x + 3},110 ${x - 2},4`, colour, 5)
  + line(`M${x - 3},150 h7 M${x - 1},104 h7 M${x - 2},60 h6`, '#dff0c4', 1.4, 'opacity=".5"')
  + path(`M${x},62 q18,-4 26,12 q-16,2 -26,-12Z M${x},58 q-18,-10 -28,4 q14,8 28,-4Z M${x},106 q16,-2 22,14 q-14,0 -22,-14Z`, tone(colour));

/** By the numbers of the factions; 5 is for those without a side. */
const lands: Record<number, Land> = {
  1: { sky: ['#221338', '#58337c', '#b06f9c'], light: '#e2a8ea', near: '#2b1742', scene: circle(123, 68, 11, tone('#ffb3b9'))
    + path('M0,132 L10,96 16,120 26,62 36,118 44,92 52,134 88,130 98,88 106,116 118,70 128,114 134,98 140,120 V200 H0Z', tone('#553270')) },
  2: { sky: ['#2c6280', '#7fb2b8', '#f4ddab'], light: '#fff3cf', near: '#3f7180', scene: path('M0,128 Q28,92 54,116 T104,104 T140,120 V200 H0Z', tone('#6f9aa4'))
    + pavilion(114, 100, .26) + pavilion(22, 108, .2) },
  3: { sky: ['#34100f', '#8c3020', '#f2924c'], light: '#ffc27a', near: '#36110f', scene: path('M0,146 L34,92 Q46,84 54,92 L84,138 L106,112 Q114,106 120,112 L140,136 V200 H0Z', tone('#70241b'))
    + path('M36,92 Q46,84 54,92 L50,104 46,98 42,118 40,100Z', tone('#ffb04a')) + dots([[30, 70, 1.8], [52, 54, 1.4], [20, 40, 1.3], [112, 78, 1.8], [124, 50, 1.4], [98, 30, 1.2]], '#ffc65a') },
  4: { sky: ['#08182f', '#1c4f82', '#6fb9cf'], light: '#b8ecf5', near: '#0f2f4e', scene: dots([[18, 24, 1.2], [40, 12, 1], [104, 28, 1.3], [70, 8, 1], [12, 62, 1]], '#f2fbff')
    + circle(118, 66, 12, tone('#a9dcec')) + at(118, 66, ellipse(0, 0, 40, 10, 'fill="none" stroke="#eafaff" stroke-width="2"'), 'rotate(-18)')
    + path('M4,104 H40 L30,122 20,132 12,118Z M104,116 H138 L130,130 120,140 110,128Z M0,152 Q40,126 70,142 T140,138 V200 H0Z', tone('#275f86')) },
  5: { sky: ['#1c4a42', '#4d9276', '#d5e6b4'], light: '#f3fad2', near: '#24594a', scene: path('M0,140 Q30,104 62,128 T140,112 V200 H0Z', tone('#5b9a7c'))
    + bamboo(14, '#2f6d52') + bamboo(126, '#2f6d52') },
};

/** The sky's colour makes its gradients its own: all lands lie in one sheet. */
function land({ sky: [top, middle, horizon], light, near, scene }: Land): Picture {
  const own = top.slice(1);
  return picture(width, height, down(`sky${own}`, [0, top], [.42, middle], [.72, horizon])
    + round(`head${own}`, [0, light, .8], [.45, light, .35], [1, light, 0]) + down(`feet${own}`, [0, near, 0], [1, near, .9])
    + `<clipPath id="card">${rect(0, 0, width, height, 9, '')}</clipPath>` + `<g clip-path="url(#card)">`
    + rect(0, 0, width, height, 0, tone(`url(#sky${own})`)) + scene + ellipse(70, 78, 136, 140, tone(`url(#head${own})`))
    + cloud(30, 150, .34, .5) + cloud(116, 158, .34, .45) + path('M0,172 Q34,152 70,166 T140,160 V200 H0Z', tone(near))
    + rect(0, 120, width, 80, 0, tone(`url(#feet${own})`)) + '</g>');
}

sheet('heroLands', family('hero_land', lands, land));
