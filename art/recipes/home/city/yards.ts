/** What stands around the houses of the city. */
import { at, circle, edged, ellipse, line, outline, path, rect, tone } from '../../../draw.ts';
import { gilt } from './houses.ts';

const wood = '#3d2018';
const shade = (width: number) => ellipse(0, 1, width, width * .2, tone('#254a44', .45));

/** A post from whose arm a lantern hangs. */
export const lampPost = (x: number, y: number): string =>
  at(x, y, shade(24) + line('M0,0 V-58 q0,-6 6,-6 h10', wood, 3.4) + line('M-1,-2 V-56', '#8a5b45', 1));

/** A pole for a pennant. */
export const pole = (x: number): string =>
  at(x, 4, shade(20) + line('M0,0 V-122', wood, 3.4) + circle(0, -125, 4, tone(gilt)) + line('M-2,-114 H25', wood, 2.6));

/** A market stall under a striped awning. */
export function stall(x: number, colour: string): string {
  const fruit = ['#f0764a', '#ffd45e', '#7ce8b2', '#b98cf0'].map((tint, index) => circle(index * 9 - 13, -22, 4.6, tone(tint))).join('');
  const stripe = (index: number) => {
    const [above, below] = [index * 7.7 - 23, index * 10.3 - 31];
    return path(`M${above},-50 h7.7 L${below + 10.3},-33 q-5,6 -10.3,0Z`, tone(index % 2 ? '#fdf1d6' : colour));
  };
  return at(x, 20, shade(58) + rect(-21, -15, 42, 16, 1, tone('#8a5a34')) + rect(-24, -18, 48, 5, 1, tone('#d8a566')) + fruit
    + line('M-23,-42 V0 M23,-42 V0', '#5d3217', 2.6) + [0, 1, 2, 3, 4, 5].map(stripe).join(''));
}

/** A great master's sword: nobody has drawn it from the rock yet. */
export const sword = (x: number): string => at(x, 12, shade(52) + circle(0, -66, 52, tone('url(#glow)', .6))
  + at(0, 0, path('M-8,0 V-92 H8 V0Z', edged('#dff6f4', '#1d4450', 2.5)) + path('M0,0 V-92 H8 V0Z', tone('#86b9c2'))
    + line('M0,-6 V-84', '#3c7884', 1.8) + path('M-19,-92 Q0,-102 19,-92 L16,-84 Q0,-90 -16,-84Z', edged('#f0c667', '#5c2f0a', 2))
    + rect(-4, -120, 8, 24, 2, edged('#a33a28', '#3d1410', 2)) + circle(0, -124, 6, edged('#f0c667', '#5c2f0a', 2)), 'rotate(-7)')
  + path('M-24,4 L-15,-14 -4,-6 6,-17 16,-5 25,4 Q0,12 -24,4Z', tone('#6b8d8b')) + path('M6,-17 L16,-5 25,4 Q14,8 4,8Z', tone('#36595f')));

const handles = 'M-56,-70 v-20 q10,-9 20,0 v20 M36,-70 v-20 q10,-9 20,0 v20';

/** A furnace of bronze on three legs, with a fire inside that never goes out. */
export const furnace: string = at(0, 2, circle(0, -58, 104, tone('url(#glow)', .8))
  + path('M-40,-22 L-50,6 h13 L-24,-18Z M40,-22 L50,6 h-13 L24,-18Z M-8,-16 h16 l4,26 h-24Z', edged('#6b3f1c', '#2c1607', 2))
  + path('M-56,-66 C-62,-20 -34,-8 0,-8 C34,-8 62,-20 56,-66Z', edged('url(#goldStuff)', '#3a1d0a', 3))
  + path('M-24,-26 Q-30,-52 0,-60 Q30,-52 24,-26 Q0,-16 -24,-26Z', edged('#5a1c10', '#3a1d0a', 3))
  + path('M-15,-26 Q-18,-42 -4,-52 Q-2,-42 6,-46 Q18,-38 14,-26 Q0,-20 -15,-26Z', tone('#ff9a3d'))
  + path('M-7,-26 Q-8,-36 1,-42 Q8,-34 6,-26 Q0,-23 -7,-26Z', tone('#fff0a8'))
  + path(handles, outline('#3a1d0a', 8)) + path(handles, outline('#d9922c', 4))
  + rect(-64, -74, 128, 13, 6, edged('#e0a53c', '#3a1d0a', 2.5))
  + path('M-44,-76 Q-40,-104 0,-108 Q40,-104 44,-76Z', edged('url(#goldStuff)', '#3a1d0a', 3))
  + line('M-30,-84 Q0,-94 30,-84', '#fff0b8', 2, 'opacity=".6"') + circle(0, -113, 8, edged('#f6c64b', '#3a1d0a', 2.5)), 'scale(1.12)');
