/** Weapons, held at 0, 0 and pointing up. */
import { at, circle, line, tone } from '../../draw.ts';
import { around, bead, darker, edge, gleam, inlay, lighter, mix, piece, ring } from '../paper.ts';
import type { Look, Weapon } from './look.ts';

/** How a weapon is used: swung, thrust, or raised to cast. */
export type Style = 'swing' | 'thrust' | 'cast';

/**
 * The colours here need all six digits, because mix() in paper.ts reads the channels at fixed
 * places and would get NaN out of a short form such as #fff.
 */
const steel = '#dcebf2';
const wood = '#7a4a2c';

const tassel = (x: number, y: number, colour: string) =>
  line(`M${x},${y} q-3,5 0,9 M${x},${y} v10 M${x},${y} q3,5 1,9`, colour, 2);
/**
 * The wide dark stroke has to come first: the narrower one on top leaves (6.4 - 3.8) / 2 = 1.3
 * units of it on either side as the pole's edge. The upper end is the smaller number.
 */
const pole = (from: number, to: number, colour = wood) =>
  line(`M0,${from} V${to}`, darker(colour, .6), 6.4) + line(`M0,${from} V${to}`, colour, 3.8);
const light = (way: string) => line(way, '#ffffff', 1.8, 'opacity=".8"');

/**
 * The Record type asks for an entry for each Weapon, so a new name there does not compile until it
 * is drawn here. A draw joins SVG text, and what stands later in the sum covers what stands before
 * it. The hand is at 0, 0, with negative y above it and positive y below.
 */
const kinds: Record<Weapon, { style: Style; draw: (look: Look) => string }> = {
  // A straight sword.
  sword: {
    style: 'swing',
    // The crosspiece is painted after the grip to hide its upper end: at the middle it spans about
    // -11 to -5.5, and the grip starts at -8.
    draw: ({ trim, gem }) =>
      piece('M-5,-12 L-4.4,-80 L0,-92 L4.4,-80 L5,-12Z', steel)
      + light('M-1.5,-16 V-80')
      + pole(-8, 13, darker(gem, .5))
      + piece('M-13,-14 Q0,-8 13,-14 L11,-8 Q0,-3 -11,-8Z', trim)
      + bead(0, 14, 3.6, trim)
      + tassel(0, 18, gem),
  },
  // A broad blade.
  blade: {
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
  spear: {
    style: 'thrust',
    // The trim band at -69 is 4 wide and closes the seam between the head, which starts at -72,
    // and the tuft below.
    draw: ({ gem, trim }) =>
      pole(-70, 46)
      + inlay('M-8,-66 Q0,-72 8,-66 L6,-48 L2,-56 L0,-46 L-3,-56 L-6,-48Z', gem)
      + piece('M0,-106 Q9,-90 5,-72 L-5,-72 Q-9,-90 0,-106Z', steel)
      + light('M0,-100 V-78')
      + line('M-4,-69 H4', trim, 4),
  },
  // A staff with rings.
  staff: {
    style: 'cast',
    // The loop is stroked twice along the same path, dark and wide, then narrow in the trim
    // colour, so both paths must change together. Without a fill, what lies behind shows through
    // around the gem.
    draw: ({ gem, trim }) =>
      pole(-64, 44, mix(wood, trim, .3))
      + `<path d="M0,-66 C-24,-72 -20,-104 0,-104 C20,-104 24,-72 0,-66Z" fill="none" ${edge(trim, 7)}/>`
      + `<path d="M0,-66 C-24,-72 -20,-104 0,-104 C20,-104 24,-72 0,-66Z" fill="none" stroke="${trim}" stroke-width="4.4"/>`
      + bead(0, -86, 6.5, gem)
      + circle(-2, -88, 2, tone('#fff', .9))
      + line('M-17,-84 q-5,6 0,9 M17,-84 q5,6 0,9', trim, 2.2),
  },
  // A folding fan.
  fan: {
    style: 'cast',
    // The ribs end on the rim of the leaf: the one to -26,-62 meets the middle of the curve from
    // -46,-42 to 0,-70, which lies at -26.5,-62. Whoever reshapes the leaf must move the ribs too.
    draw: ({ under, trim, gem, robe }) =>
      piece('M0,2 L-46,-42 Q-30,-68 0,-70 Q30,-68 46,-42Z', lighter(under, .3))
      + inlay('M-40,-38 Q-26,-60 0,-62 Q26,-60 40,-38 L33,-31 Q22,-48 0,-49 Q-22,-48 -33,-31Z', mix(gem, robe, .3), .7)
      + line('M0,2 L-46,-42 M0,2 L-26,-62 M0,2 V-70 M0,2 L26,-62 M0,2 L46,-42', darker(trim, .25), 2)
      + bead(0, 1, 4, trim)
      + tassel(0, 5, gem),
  },
  // A whisk of white hair.
  whisk: {
    style: 'cast',
    draw: ({ trim }) =>
      pole(-34, 16, wood)
      + piece('M-5,-34 C-8,-62 14,-78 40,-66 Q30,-62 30,-56 Q20,-58 17,-46 Q10,-48 6,-34Z', '#f8f6f0')
      + line('M0,-38 Q4,-60 28,-64 M2,-37 Q10,-54 25,-58', '#b9c4c8', 1.5)
      + line('M-5,-33 H6', trim, 5),
  },
  // A great brush.
  brush: {
    style: 'cast',
    draw: ({ trim, gem }) =>
      pole(-58, 30, '#8a5a34')
      + piece('M-8,-58 C-13,-74 -4,-84 2,-98 C8,-84 12,-72 8,-58Z', '#f7f0e2')
      + inlay('M-6,-78 Q-2,-86 2,-98 Q7,-86 8,-76 Q0,-70 -6,-78Z', darker(gem, .35))
      + line('M-7,-58 H7', trim, 5.4)
      + tassel(0, 32, gem),
  },
  // A lantern on a stick.
  lantern: {
    style: 'cast',
    // The stick stays at x 0, but the lantern hangs from the end of the arm, so its parts are
    // centred on x 20: the foot runs from 10 to 30.
    draw: ({ trim, gem }) =>
      pole(-66, 26)
      + line('M0,-66 Q12,-72 20,-62 V-54', trim, 2.6)
      + piece('M8,-50 Q4,-34 10,-22 H30 Q36,-34 32,-50Z', mix(gem, '#ffd98a', .35))
      + inlay('M15,-46 Q12,-34 16,-25 H24 Q28,-34 25,-46Z', '#fff3c4', .85)
      + line('M9,-51 H31 M11,-21 H29', trim, 4)
      + tassel(20, -18, gem),
  },
  // A glaive.
  glaive: {
    style: 'swing',
    draw: ({ trim, gem }) =>
      pole(-52, 46)
      + piece('M-4,-52 C-8,-72 -4,-92 14,-108 Q20,-84 8,-64 L12,-58 L4,-52Z', steel)
      + light('M2,-60 Q2,-82 12,-98')
      + line('M-6,-52 H7', trim, 5)
      + tassel(-5, -49, gem),
  },
  // A parasol.
  parasol: {
    style: 'thrust',
    draw: ({ robe, under, trim, gem }) =>
      pole(-70, 24, wood)
      + piece('M0,-98 Q9,-74 13,-34 L5,-40 L0,-32 L-5,-40 L-13,-34 Q-9,-74 0,-98Z', mix(robe, gem, .35))
      + line('M0,-96 L-5,-40 M0,-96 L5,-40', lighter(under, .2), 2)
      + line('M0,-98 V-104', trim, 4),
  },
  // A stone on a pole.
  hammer: {
    style: 'swing',
    // The stone is even about y -73, halfway between -92 and -54, and covers the pole's upper end
    // at -56.
    draw: ({ trim, gem }) =>
      pole(-56, 40)
      + piece('M-24,-92 L24,-92 L30,-73 L24,-54 L-24,-54 L-30,-73Z', '#7f8b9a')
      + line('M-24,-83 H24 M-24,-63 H24', trim, 3.4)
      + bead(0, -73, 7, gem),
  },
  // A gourd of wine on a stick.
  gourd: {
    style: 'cast',
    draw: ({ gem }) =>
      pole(-34, 14, '#8a5a34')
      + piece(
        'M-14,-46 C-18,-62 -6,-66 -6,-72 C-14,-80 -8,-92 0,-92 C8,-92 14,-80 6,-72'
          + ' C6,-66 18,-62 14,-46 C10,-32 -10,-32 -14,-46Z',
        '#d99a4a'
      )
      + line('M-7,-71 H7', gem, 4)
      + tassel(5, -70, gem)
      + inlay('M-8,-54 Q-8,-60 -3,-61 Q-5,-54 -4,-46Z', '#ffe9b8', .8),
  },
  scythe: {
    style: 'swing',
    draw: ({ trim, gem }) =>
      pole(-86, 40, '#3a2730')
      + piece('M-4,-88 C16,-106 44,-98 58,-66 C40,-82 22,-82 2,-74Z', steel)
      + light('M8,-90 Q34,-94 50,-76')
      + line('M-5,-82 H6', trim, 6)
      + bead(0, -92, 4.4, gem)
      + tassel(-4, -76, gem),
  },
  // A flame that no wind puts out, in a bowl of horns.
  candle: {
    style: 'cast',
    // The bowl comes last so that its rim closes over the foot of the flame; the glow comes before
    // both, or it would veil them.
    draw: ({ trim, gem }) =>
      pole(-62, 40, '#4a1a2a')
      + gleam(0, -92, 30, 34, gem, '#fffbe0')
      + piece('M0,-122 C14,-102 14,-90 8,-80 Q0,-74 -8,-80 C-14,-90 -8,-98 0,-122Z', '#ff9c3a')
      + inlay('M0,-106 C7,-96 7,-88 3,-82 Q0,-80 -3,-82 C-7,-90 -4,-96 0,-106Z', '#fff3b0')
      + piece('M-20,-92 C-20,-74 -10,-64 0,-64 C10,-64 20,-74 20,-92 C14,-80 8,-76 0,-76 C-8,-76 -14,-80 -20,-92Z', trim),
  },
  // A crooked stick with a small gourd.
  cane: {
    style: 'cast',
    // pole() can only draw a straight upright, so the crook repeats its two strokes by hand, 9.4
    // under 6, along paths that must stay alike.
    draw: ({ trim, gem }) =>
      line('M2,42 C-4,10 6,-10 0,-34 C-6,-56 -2,-76 12,-82 C26,-86 28,-66 15,-66', darker('#8a5f38', .55), 9.4)
      + line('M2,42 C-4,10 6,-10 0,-34 C-6,-56 -2,-76 12,-82 C26,-86 28,-66 15,-66', '#a87645', 6)
      + line('M13,-65 V-56', trim, 1.8)
      + bead(13, -52, 4.6, '#e0a352')
      + bead(13, -42, 7, '#e0a352')
      + line('M10,-47 H16', gem, 2.6),
  },
  // A twig in blossom.
  branch: {
    style: 'cast',
    draw: ({ trim }) => {
      // The stalk end is the leaf's own 0, 0, so the turn swings it about the place where it
      // grows: below 0 it leans left, above 0 right.
      const leaf = (x: number, y: number, turn: number) => at(x, y, piece('M0,0 Q10,-9 0,-22 Q-10,-9 0,0Z', trim), `rotate(${turn})`);
      const bloom = (x: number, y: number) => at(x, y, around([0, 72, 144, 216, 288], circle(0, -5, 4.4, tone('#ffd9e4')))
        + circle(0, 0, 2.8, tone('#ffc93d')));
      // Wood, then leaves, then blossoms: in another order the leaves would hide the flowers.
      return (
        line('M0,18 C2,-16 -6,-40 4,-84 M0,-36 L16,-58', darker('#7a5a34', .4), 5)
        + line('M0,18 C2,-16 -6,-40 4,-84 M0,-36 L16,-58', '#8d6b40', 2.6)
        + leaf(-1, -30, -58) + leaf(2, -22, 62) + leaf(0, -58, -50) + leaf(3, -72, 48) + leaf(4, -82, -8) + leaf(17, -58, 30)
        + bloom(-8, -50) + bloom(12, -44) + bloom(7, -68) + bloom(20, -68)
      );
    },
  },
  // A fan of a great bird's feathers.
  plume: {
    style: 'cast',
    draw: ({ robe, trim, gem }) =>
      around([-54, -36, -18, 0, 18, 36, 54],
        piece('M0,-8 Q11,-44 0,-78 Q-11,-44 0,-8Z', mix(robe, trim, .35)) + circle(0, -60, 5, tone(gem))
          + circle(0, -60, 2.4, tone('#fff3c4')))
      + piece('M-12,-14 Q0,-22 12,-14 L4,12 H-4Z', trim)
      + bead(0, -8, 4, gem)
      + tassel(0, 13, gem),
  },
  // A staff with the young moon.
  crescent: {
    style: 'cast',
    // Both arcs pass below their shared ends at y -98. The outer one, of radius 25, gets down to
    // about -54.7 and the inner one, of radius 18, to about -74, which leaves the moon thick at
    // the bottom and open at the top.
    draw: ({ trim, gem }) =>
      pole(-58, 40, '#8d7bb8')
      + gleam(0, -84, 30, 30, gem, '#fffdf0')
      + piece('M-17,-98 A25,25 0 1 0 17,-98 A18,18 0 1 1 -17,-98Z', '#ffeeb8')
      + bead(0, -90, 5, gem)
      + line('M-5,-58 H5', trim, 5)
      + tassel(-4, -55, gem),
  },
  trident: {
    style: 'thrust',
    // The right half of the fork is the left half mirrored by hand, so a change to one side needs
    // its twin.
    draw: ({ trim, gem }) =>
      pole(-66, 46, '#2f6f78')
      + piece(
        'M-4,-62 V-74 C-20,-74 -24,-88 -20,-108 C-14,-100 -14,-88 -5,-86 L-5,-98 L0,-116 L5,-98 L5,-86'
          + ' C14,-88 14,-100 20,-108 C24,-88 20,-74 4,-74 V-62Z',
        lighter(trim, .25)
      )
      + bead(0, -68, 5, gem)
      + tassel(-4, -62, gem),
  },
};

/**
 * The picture and the style come from the same entry, so they cannot disagree about the weapon.
 */
export const weaponOf = (look: Look): string => kinds[look.weapon].draw(look);
export const styleOf = (look: Look): Style => kinds[look.weapon].style;
