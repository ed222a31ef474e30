/** The land around the home city, 720 wide and 1560 high: evening over a sea of clouds, and a court high above it. */
import { at, circle, edged, ellipse, line, outline, path, rect, tone } from '../../../draw.ts';
import { between, round } from '../../../palette.ts';
import { leaves, tree } from './islands.ts';
import { cloud, moon, ridge, stars } from '../../scenery.ts';
import { circleOfSigns } from '../../signs.ts';

/** The sky burns low over the mountains while the night comes down from above. */
const sky = between('evening', 0, 900,
  [0, '#0b1c30'], [.2, '#143a55'], [.42, '#2f6b80'], [.6, '#86a096'], [.72, '#e8bd84'], [.82, '#ffdca0'])
  + rect(0, 0, 720, 1560, 0, tone('url(#evening)')) + stars(3, 110, 460);

/** Where the court ends, and the deep begins. */
const edge = (x: number) => 974 + 24 * ((x - 360) / 360) ** 2;
/** Along the edge, higher by so much. */
const along = (height: number) => `M-10,${edge(-10) - height} Q360,${edge(360) - 24 - height} 730,${edge(730) - height}`;

/** A post of the balustrade; on every other one a light burns. */
function post(x: number, index: number): string {
  const light = circle(0, -78, 34, tone('url(#glow)'))
    + rect(-8, -88, 16, 17, 3, tone('#ffe3a0')) + rect(-8, -88, 16, 6, 3, tone('#fffbe6'))
    + line('M-2.7,-88 V-71 M2.7,-88 V-71', '#7a4a24', 1.4) + path('M-14,-87 Q-6,-90 0,-100 Q6,-90 14,-87Z', tone('#2b4a52'));
  const pearl = circle(0, -75, 7, tone('#d8d4b8')) + circle(-2, -77, 2.6, tone('#fffbe6'));
  return at(x, edge(x), rect(-8, -64, 16, 70, 2, tone('#a9ad98')) + rect(-8, -64, 5, 70, 2, tone('#efe6cb', .85))
    + rect(-11, -70, 22, 7, 3, tone('#e9e3c9')) + (index % 2 ? light : pearl));
}

/** The court: paved, with the circle of signs in its floor, and a balustrade over the sea of clouds. */
function court(): string {
  const joints = Array.from({ length: 15 }, (_, index) => `M${360 + (index - 7) * 58},966 L${360 + (index - 7) * 190},1560`);
  const rows = [1002, 1042, 1098, 1178, 1290, 1440].map(y => `M0,${y + 16} Q360,${y - 16} 720,${y + 16}`);
  const panels = Array.from({ length: 10 }, (_, index) => {
    const x = index * 72 + 36;
    return at(x, edge(x), rect(-22, -42, 44, 24, 3, edged('#8fa096', '#e9e3c9', 2.5))
      + line('M-12,-30 q6,-9 12,0 q6,9 12,0', '#e9e3c9', 2));
  });
  return between('paving', 950, 1560, [0, '#b9b798'], [.1, '#90a394'], [.34, '#4c7a7c'], [.7, '#285058'], [1, '#173a45'])
    + path(`M0,${edge(0)} Q360,${edge(360) - 24} 720,${edge(720)} V1560 H0Z`, tone('url(#paving)'))
    + line([...joints, ...rows].join(''), '#12343d', 1.8, 'opacity=".26"') + at(0, 2, line(rows.join(''), '#f4edcf', 1, 'opacity=".22"'))
    + round('warmth', [0, '#ffd48a', .5], [1, '#ffd48a', 0]) + ellipse(360, 1120, 760, 300, tone('url(#warmth)'))
    + at(360, 1120, circleOfSigns + circle(0, 0, 338, outline('#ffe0a0', 5, .5)), 'scale(.9 .28)')
    + panels.join('') + line(along(50), '#b9bba2', 10) + line(along(53), '#f7efd6', 3) + line(along(13), '#9fae9f', 8)
    + Array.from({ length: 11 }, (_, index) => post(index * 72, index)).join('');
}

export const homeland = (): string => sky + moon(206, 474, 68, '#fff4d6')
  + ridge({ y: 800, rise: 230, rough: .57, seed: 71, colour: '#7f9d9b', haze: '#f2cf9c', depth: 90 })
  + cloud(120, 690, 1.8, .5)
  + ridge({ y: 850, rise: 210, seed: 108, colour: '#4f8088', haze: '#c9c3a4', depth: 120, pines: 7, towers: [[600, .42], [96, .5]] })
  + cloud(560, 770, 2.2, .6)
  + ridge({ y: 930, rise: 170, rough: .53, seed: 145, colour: '#2f626c', haze: '#93aca0', depth: 120, pines: 14 })
  + cloud(200, 880, 2.6, .6) + cloud(650, 900, 2.2, .6) + cloud(380, 950, 2.8, .5)
  + tree(636, 990, 1.5, leaves.plum, 9) + tree(700, 1000, 2.3, leaves.plum, 4) + court();
