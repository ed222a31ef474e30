/** Weapons, held at 0, 0 and pointing up. */
import { at, circle, line, tone } from '../../draw.ts';
import { bead, darker, edge, inlay, lighter, mix, piece, ring } from '../paper.ts';
import type { Look } from './look.ts';

/** How a weapon is used: swung, thrust, or raised to cast. */
export type Style = 'swing' | 'thrust' | 'cast';

const steel = '#dcebf2';
const wood = '#7a4a2c';

const tassel = (x: number, y: number, colour: string) =>
  line(`M${x},${y} q-3,5 0,9 M${x},${y} v10 M${x},${y} q3,5 1,9`, colour, 2);
const pole = (from: number, to: number, colour = wood) =>
  line(`M0,${from} V${to}`, darker(colour, .6), 6.4) + line(`M0,${from} V${to}`, colour, 3.8);
const light = (way: string) => line(way, '#ffffff', 1.8, 'opacity=".8"');

const kinds: { style: Style; draw: (look: Look) => string }[] = [
  // A straight sword.
  {
    style: 'swing',
    draw: ({ trim, gem }) =>
      piece('M-5,-12 L-4.4,-80 L0,-92 L4.4,-80 L5,-12Z', steel)
      + light('M-1.5,-16 V-80')
      + pole(-8, 13, darker(gem, .5))
      + piece('M-13,-14 Q0,-8 13,-14 L11,-8 Q0,-3 -11,-8Z', trim)
      + bead(0, 14, 3.6, trim)
      + tassel(0, 18, gem),
  },
  // A broad blade.
  {
    style: 'swing',
    draw: ({ trim, gem }) =>
      piece('M-5,-12 C-9,-40 -8,-62 -12,-84 Q4,-80 11,-62 Q13,-36 6,-12Z', steel)
      + inlay('M-5,-14 C-8,-40 -7,-62 -10,-80 L-5,-76 Q-2,-44 0,-14Z', '#9fb6c4', .8)
      + pole(-8, 14, wood)
      + piece('M-11,-14 H12 V-8 H-11Z', trim)
      + ring(0, 16, 4.4, trim, 2.2)
      + tassel(0, 20, gem),
  },
  // A spear with a tuft.
  {
    style: 'thrust',
    draw: ({ gem, trim }) =>
      pole(-70, 46)
      + inlay('M-8,-66 Q0,-72 8,-66 L6,-48 L2,-56 L0,-46 L-3,-56 L-6,-48Z', gem)
      + piece('M0,-106 Q9,-90 5,-72 L-5,-72 Q-9,-90 0,-106Z', steel)
      + light('M0,-100 V-78')
      + line('M-4,-69 H4', trim, 4),
  },
  // A staff with rings.
  {
    style: 'cast',
    draw: ({ gem, trim }) =>
      pole(-64, 44, mix(wood, trim, .3))
      + `<path d="M0,-66 C-24,-72 -20,-104 0,-104 C20,-104 24,-72 0,-66Z" fill="none" ${edge(trim, 7)}/>`
      + `<path d="M0,-66 C-24,-72 -20,-104 0,-104 C20,-104 24,-72 0,-66Z" fill="none" stroke="${trim}" stroke-width="4.4"/>`
      + bead(0, -86, 6.5, gem)
      + circle(-2, -88, 2, tone('#fff', .9))
      + line('M-17,-84 q-5,6 0,9 M17,-84 q5,6 0,9', trim, 2.2),
  },
  // A folding fan.
  {
    style: 'cast',
    draw: ({ under, trim, gem, robe }) =>
      piece('M0,2 L-46,-42 Q-30,-68 0,-70 Q30,-68 46,-42Z', lighter(under, .3))
      + inlay('M-40,-38 Q-26,-60 0,-62 Q26,-60 40,-38 L33,-31 Q22,-48 0,-49 Q-22,-48 -33,-31Z', mix(gem, robe, .3), .7)
      + line('M0,2 L-46,-42 M0,2 L-26,-62 M0,2 V-70 M0,2 L26,-62 M0,2 L46,-42', darker(trim, .25), 2)
      + bead(0, 1, 4, trim)
      + tassel(0, 5, gem),
  },
  // A whisk of white hair.
  {
    style: 'cast',
    draw: ({ trim }) =>
      pole(-34, 16, wood)
      + piece('M-5,-34 C-8,-62 14,-78 40,-66 Q30,-62 30,-56 Q20,-58 17,-46 Q10,-48 6,-34Z', '#f8f6f0')
      + line('M0,-38 Q4,-60 28,-64 M2,-37 Q10,-54 25,-58', '#b9c4c8', 1.5)
      + line('M-5,-33 H6', trim, 5),
  },
  // A great brush.
  {
    style: 'cast',
    draw: ({ trim, gem }) =>
      pole(-58, 30, '#8a5a34')
      + piece('M-8,-58 C-13,-74 -4,-84 2,-98 C8,-84 12,-72 8,-58Z', '#f7f0e2')
      + inlay('M-6,-78 Q-2,-86 2,-98 Q7,-86 8,-76 Q0,-70 -6,-78Z', darker(gem, .35))
      + line('M-7,-58 H7', trim, 5.4)
      + tassel(0, 32, gem),
  },
  // A lantern on a stick.
  {
    style: 'cast',
    draw: ({ trim, gem }) =>
      pole(-66, 26)
      + line('M0,-66 Q12,-72 20,-62 V-54', trim, 2.6)
      + piece('M8,-50 Q4,-34 10,-22 H30 Q36,-34 32,-50Z', mix(gem, '#ffd98a', .35))
      + inlay('M15,-46 Q12,-34 16,-25 H24 Q28,-34 25,-46Z', '#fff3c4', .85)
      + line('M9,-51 H31 M11,-21 H29', trim, 4)
      + tassel(20, -18, gem),
  },
  // A glaive.
  {
    style: 'swing',
    draw: ({ trim, gem }) =>
      pole(-52, 46)
      + piece('M-4,-52 C-8,-72 -4,-92 14,-108 Q20,-84 8,-64 L12,-58 L4,-52Z', steel)
      + light('M2,-60 Q2,-82 12,-98')
      + line('M-6,-52 H7', trim, 5)
      + tassel(-5, -49, gem),
  },
  // A parasol.
  {
    style: 'thrust',
    draw: ({ robe, under, trim, gem }) =>
      pole(-70, 24, wood)
      + piece('M0,-98 Q9,-74 13,-34 L5,-40 L0,-32 L-5,-40 L-13,-34 Q-9,-74 0,-98Z', mix(robe, gem, .35))
      + line('M0,-96 L-5,-40 M0,-96 L5,-40', lighter(under, .2), 2)
      + line('M0,-98 V-104', trim, 4),
  },
  // Two-handed hammer for the strong, a gourd on a string for the merry.
  {
    style: 'swing',
    draw: ({ trim, gem, woman }) =>
      woman
        ? pole(-34, 14, '#8a5a34')
          + piece(
            'M-14,-46 C-18,-62 -6,-66 -6,-72 C-14,-80 -8,-92 0,-92 C8,-92 14,-80 6,-72'
                + ' C6,-66 18,-62 14,-46 C10,-32 -10,-32 -14,-46Z',
            '#d99a4a'
          )
          + line('M-7,-71 H7', gem, 4)
          + inlay('M-8,-54 Q-8,-60 -3,-61 Q-5,-54 -4,-46Z', '#ffe9b8', .8)
        : pole(-56, 40)
          + piece('M-20,-88 L20,-88 L25,-72 L20,-54 L-20,-54 L-25,-72Z', '#7f8b9a')
          + line('M-20,-80 H20 M-20,-62 H20', trim, 3)
          + bead(0, -71, 6, gem),
  },
];

export const weaponOf = (look: Look): string => at(0, 0, kinds[look.weapon % kinds.length].draw(look));
export const styleOf = (look: Look): Style => kinds[look.weapon % kinds.length].style;
