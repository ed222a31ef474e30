/** What sits on a head, drawn around the neck: the top of the hair is some 88 above it. */
import { at, circle, ellipse, glint, line, outline, path, tone } from '../../draw.ts';
import { around, bead, darker, edge, gleam, inlay, lighter, mix, piece } from '../paper.ts';
import type { Headwear, Look } from './look.ts';

/** Below the hair of the brow, or above it. */
interface Layers {
  below?: string;
  above?: string;
}

const spread = (count: number, reach: number) => Array.from({ length: count }, (_, i) => -reach + 2 * reach * i / (count - 1));

/** The same on both sides of the head, drawn for the right one. */
const both = (body: string) => at(6, 0, body, 'scale(-1 1)') + body;

/** A line with a dark edge: horns, stems, wire. */
const rod = (way: string, colour: string, width: number) => line(way, darker(colour, .55), width + 3) + line(way, colour, width);

const knot = ({ hair }: Look) => piece('M-12,-84 C-18,-104 -6,-110 4,-110 C14,-110 24,-103 19,-84Z', hair);
const band = ({ trim }: Look) => piece('M-14,-90 Q4,-84 21,-90 L20,-82 Q4,-77 -13,-82Z', trim);
const pin = ({ trim, gem }: Look) => rod('M-21,-95 L27,-101', trim, 2.6) + bead(28, -101, 3.6, gem);

const flower = (x: number, y: number, size: number, colour: string, heart: string) => at(x, y,
  around([0, 72, 144, 216, 288], ellipse(0, -5, 7.6, 10, `fill="${lighter(colour, .45)}" ${edge(colour, 1)}`))
    + circle(0, 0, 2.8, tone(heart)),
  `scale(${size})`);

const loops = ({ hair }: Look) => both(
  piece('M26,-80 C52,-84 50,-112 32,-110 C18,-108 16,-92 20,-82Z', hair)
  + line('M38,-100 Q30,-103 26,-96', lighter(hair, .35), 2.4, 'opacity=".6"'));

const hat = (colour: string, seams: string) =>
  piece('M-58,-60 Q-30,-72 3,-106 Q36,-72 64,-60 Q3,-44 -58,-60Z', colour)
  + line('M3,-104 L-28,-61 M3,-104 L-8,-56 M3,-104 L14,-56 M3,-104 L36,-61', seams, 1.8, 'opacity=".6"')
  + line('M-54,-61 Q3,-47 60,-61', lighter(colour, .45), 2.2);

/** A tiger's stripes in the hair. */
const fur = 'M4,-86 V-70 M-9,-84 L-7,-71 M17,-84 L15,-71 M-34,-62 L-25,-58 M-36,-52 L-28,-49 M41,-62 L33,-58';

const wear: Record<Headwear, (look: Look) => Layers> = {
  pin: look => ({ below: knot(look) + band(look) + pin(look) }),
  flower: look => ({ below: knot(look) + flower(-12, -88, 1.25, look.gem, look.trim) + pin(look) }),
  loops: look => ({ below: loops(look) + flower(-20, -82, 1, look.gem, look.trim) + flower(29, -82, .9, look.gem, look.trim) }),
  crown: look => ({
    below: knot(look) + piece('M-13,-84 L-9,-104 L-3,-97 L4,-112 L11,-97 L17,-104 L21,-84 Q4,-78 -13,-84Z', look.trim)
      + bead(4, -85, 3.4, look.gem),
  }),
  horns: look => ({
    below: both(piece('M28,-76 Q48,-84 46,-108 Q36,-94 18,-86Z', mix(look.gem, '#3a2030', .55))) + knot(look) + band(look) + pin(look),
  }),
  straw: () => ({ below: hat('#d8b36a', '#9a7536') }),
  ears: look => ({
    below: both(piece('M36,-66 Q50,-96 38,-108 Q20,-98 16,-82Z', look.hair) + inlay('M34,-76 Q41,-92 36,-99 Q26,-93 23,-84Z', '#ffd9cd')),
    above: look.mark === 'stripes' ? line(fur, '#3a2a2e', 4.2) : '',
  }),

  antlers: look => ({
    below: both(rod('M20,-80 C28,-92 44,-92 47,-114 M34,-94 C30,-102 33,-108 30,-116 M45,-101 C52,-103 56,-107 58,-114', '#b98552', 5))
      + knot(look) + band(look),
  }),
  band: ({ hair, trim, gem }) => ({
    below: piece('M-34,-54 C-52,-62 -64,-50 -82,-56 L-78,-44 C-62,-42 -52,-48 -34,-44Z', trim)
      + piece('M-34,-50 C-48,-48 -58,-36 -74,-36 L-68,-27 C-54,-28 -46,-38 -32,-42Z', darker(trim, .15))
      + piece('M-16,-82 L-24,-100 L-8,-92 L-4,-108 L6,-94 L18,-104 L18,-90 L32,-94 L26,-78Z', hair),
    above: piece('M-41,-54 Q3,-71 47,-54 L46,-45 Q3,-61 -40,-45Z', trim) + bead(8, -61, 4.4, gem),
  }),
  bull: ({ trim }) => ({
    below: both(piece('M30,-80 C52,-70 66,-84 62,-110 C58,-96 46,-92 22,-88Z', '#d9cdb9')
      + line('M42,-78 L39,-89 M52,-82 L49,-93', trim, 3.4)),
  }),
  coral: ({ gem, trim }) => ({
    below: both(rod('M14,-82 L20,-102 L32,-112 M20,-102 L16,-118 M26,-107 L40,-106 M30,-78 L42,-92 L54,-96 M42,-92 L43,-106',
      '#f0706c', 4.4)),
    above: path('M-39,-56 Q3,-74 45,-56', outline(trim, 2))
      + spread(7, 36).map(x => bead(3 + x, -64.5 + x * x * .0065, 3, '#f4fbfa')).join('')
      + bead(4, -66, 5, gem),
  }),
  crane: look => ({
    below: piece('M2,-88 C-10,-112 -34,-126 -58,-120 C-50,-104 -30,-92 -8,-84Z', '#fbfaf5')
      + inlay('M-58,-120 C-50,-104 -42,-100 -34,-96 L-30,-106 C-40,-116 -48,-120 -58,-120Z', '#2a2a33')
      + piece('M2,-90 C0,-112 -14,-130 -34,-136 C-34,-118 -20,-98 -6,-84Z', '#ffffff')
        + inlay('M-34,-136 C-34,-126 -30,-118 -26,-111 L-19,-124Z', '#2a2a33')
      + knot(look) + band(look) + bead(4, -86, 4, '#d9333a'),
  }),
  dragon: look => ({
    below: both(rod('M18,-82 C34,-88 40,-100 34,-118 M36,-98 C42,-100 48,-104 50,-112', '#e9bd5a', 5.4)) + knot(look),
    above: path('M-37,-54 Q-16,-66 8,-66 Q30,-66 43,-54', outline(look.trim, 2))
      + both(bead(29, -61, 2.6, look.gem) + bead(39, -54, 2.6, look.gem)),
  }),
  fireflies: look => ({
    below: both(rod('M8,-84 C10,-104 20,-114 30,-118', look.hair, 1.6)) + loops(look)
      + both(gleam(31, -119, 13, 13, '#ffe25a', '#fffbe0') + circle(31, -119, 4, tone('#fffbe0'))),
    above: both(line('M22,-83 q6,-5 12,-1', look.trim, 4.6)),
  }),
  flames: ({ hair, trim }) => ({
    below: piece('M-36,-56 C-52,-78 -44,-96 -48,-112 C-34,-106 -28,-98 -24,-92 C-24,-108 -16,-120 -2,-134 C2,-118 12,-112 14,-98'
      + ' C22,-102 26,-110 28,-120 C42,-108 42,-96 38,-86 C46,-88 50,-92 54,-98 C58,-84 54,-68 42,-56Z', hair)
      + inlay('M-24,-74 C-34,-84 -34,-92 -36,-98 C-26,-94 -20,-86 -18,-80 C-18,-98 -10,-108 -2,-118 C0,-104 10,-98 10,-84'
        + ' C18,-88 24,-94 27,-102 C34,-90 32,-82 28,-74Z', lighter(trim, .1)),
  }),
  helmet: ({ trim, gem }) => ({
    below: piece('M6,-92 C-2,-118 -34,-128 -60,-108 C-48,-106 -42,-98 -34,-90 C-26,-84 -12,-84 0,-84Z', gem)
      + line('M-48,-106 Q-24,-108 -4,-92', darker(gem, .3), 2.4),
    above: piece('M-42,-44 C-50,-80 -24,-96 3,-96 C32,-96 56,-78 48,-44 L40,-50 Q36,-60 22,-62 L8,-52 L-8,-62 Q-28,-60 -34,-50Z', trim)
      + line('M3,-95 V-66', darker(trim, .3), 3) + piece('M-3,-92 L3,-112 L9,-92Z', lighter(trim, .4))
      + line('M-30,-62 Q-28,-82 -10,-88 M37,-62 Q36,-80 20,-87', lighter(trim, .5), 2.4, 'opacity=".8"') + bead(8, -62, 5.4, gem)
      + both(piece('M36,-50 Q47,-50 48,-40 Q47,-22 38,-16 Q34,-32 36,-50Z', darker(trim, .12))),
  }),
  lily: look => ({
    below: knot(look),
    above: at(-20, -80, around([0, 60, 120, 180, 240, 300], rod('M0,0 Q-2,-13 9,-16', '#e8303f', 2.6))
      + around([30, 90, 150, 210, 270, 330], line('M0,0 Q1,-14 -3,-22', '#ff7a6e', 1.3) + circle(-3, -22, 1.6, tone('#ffd98a')))
        + circle(0, 0, 3, tone('#8c1426'))),
  }),
  moon: look => ({
    below: gleam(4, -108, 30, 30, look.gem, '#fffdf0') + piece('M-15,-122 A27,27 0 1 0 23,-122 A20,20 0 1 1 -15,-122Z', '#ffeeb8')
      + glint(4, -113, 8, '#fffdf0'),
    above: path('M-36,-58 Q3,-74 42,-58', outline(look.trim, 2)) + line('M4,-67 V-60', look.trim, 1.6) + bead(4, -57, 3.6, look.gem),
  }),
  moss: ({ gem }) => ({
    below: piece('M2,-92 C-4,-112 -22,-118 -34,-112 C-28,-98 -14,-92 2,-92Z', lighter(gem, .12))
      + piece('M6,-92 C8,-114 26,-124 42,-118 C38,-102 22,-92 6,-92Z', gem)
      + line('M-26,-109 Q-10,-102 3,-92 M34,-114 Q16,-104 6,-92', darker(gem, .3), 1.8),
    above: piece('M-38,-62 C-38,-86 -14,-96 4,-95 C24,-96 44,-86 44,-62 Q36,-72 28,-64 Q18,-76 8,-68 Q-4,-78 -14,-67 Q-26,-74 -38,-62Z',
      darker(gem, .28))
      + [[-22, -78], [-4, -86], [16, -80], [30, -74]].map(([x, y]) => circle(x, y, 3, tone(lighter(gem, .25)))).join(''),
  }),
  phoenix: ({ trim, gem }) => ({
    below: at(4, -74, around(spread(7, 66), piece('M0,-10 Q9,-38 0,-60 Q-9,-38 0,-10Z', trim)
      + circle(0, -46, 4.6, tone('#e2483a')) + circle(0, -46, 2.2, tone(gem)))),
    above: piece('M4,-98 Q11,-92 9,-84 Q20,-90 30,-82 Q20,-74 4,-73 Q-12,-74 -22,-82 Q-12,-90 -1,-84 Q-3,-92 4,-98Z',
      lighter(trim, .12))
      + bead(4, -80, 4, gem)
      + both(line('M30,-80 V-66', trim, 1.8) + bead(30, -63, 3, '#e2483a')),
  }),
  ponytail: ({ hair, trim, gem }) => ({
    below: piece('M8,-84 C4,-116 -40,-124 -60,-98 C-78,-74 -74,-44 -60,-14 C-56,-30 -50,-38 -46,-52 C-42,-66 -30,-78 -8,-80Z', hair)
      + line('M-8,-100 C-34,-108 -56,-84 -60,-48 M-14,-92 C-34,-94 -48,-74 -52,-50', darker(hair, .2), 2),
    above: piece('M-12,-94 Q4,-102 18,-92 L15,-82 Q2,-90 -9,-83Z', trim) + bead(4, -91, 3.6, gem),
  }),
  scholar: ({ gem, trim }) => ({
    below: both(piece('M22,-86 C48,-96 66,-90 78,-80 C64,-76 44,-76 22,-76Z', '#2b2a38')),
    above: piece('M-32,-62 C-36,-94 -16,-108 4,-108 C26,-108 42,-94 38,-62 Q4,-78 -32,-62Z', '#2b2a38')
      + line('M-31,-68 Q4,-84 37,-68', trim, 3.4)
      + line('M-18,-84 Q4,-98 25,-84', '#54526b', 2.4) + bead(4, -77, 4.6, gem),
  }),
  snow: look => ({
    below: at(4, -98, around([0, 60, 120], line('M0,-24 V24 M-6,-18 L0,-11 6,-18 M-6,18 L0,11 6,18', darker(look.gem, .3), 5.4)
      + line('M0,-24 V24 M-6,-18 L0,-11 6,-18 M-6,18 L0,11 6,18', '#f4fcff', 2.8))),
    above: path('M-36,-58 Q3,-74 42,-58', outline(look.trim, 2.2)) + bead(4, -67, 4, look.gem)
      + both(line('M37,-60 V-44', look.trim, 1.5) + bead(37, -41, 3, '#dff5ff')),
  }),
  stars: look => ({
    below: path('M-46,-52 A53,53 0 1 1 54,-52', outline(darker(look.trim, .5), 6))
      + path('M-46,-52 A53,53 0 1 1 54,-52', outline(look.trim, 3))
      + at(4, -68, around(spread(5, 76),
        at(0, -53, piece('M0,-12 L3,-3 12,0 3,3 0,12 -3,3 -12,0 -3,-3Z', lighter(look.trim, .4))))) + knot(look),
    above: piece('M-12,-84 L-6,-98 L4,-108 L14,-98 L20,-84 Q4,-78 -12,-84Z', look.trim) + bead(4, -91, 4.4, look.gem),
  }),
  storm: ({ hair, gem }) => ({
    below: piece('M-38,-56 L-56,-74 L-38,-78 L-44,-98 L-22,-92 L-14,-112 L2,-96 L18,-114 L26,-94 L48,-100 L44,-80 L62,-76 L44,-56Z', hair)
      + both(piece('M14,-82 L30,-100 L23,-102 L50,-130 L41,-109 L50,-110 L28,-78Z', gem)),
    above: path('M-39,-54 Q3,-71 45,-54', outline(darker(gem, .35), 4.4)) + path('M-39,-54 Q3,-71 45,-54', outline(gem, 2.4))
      + piece('M9,-76 L0,-62 L6,-62 L2,-52 L15,-66 L8,-66Z', lighter(gem, .4)),
  }),
  veil: ({ robe, trim }) => ({
    above: both(inlay('M8,-54 Q44,-50 66,-59 Q72,-24 60,16 Q52,10 46,14 Q50,-22 44,-46 Q28,-50 8,-48Z', lighter(robe, .75), .5))
      + hat(mix(robe, '#22303c', .55), trim),
  }),
  wreath: ({ gem, trim, hair }) => {
    const leaves = inlay('M0,2 Q9,-4 5,-13 Q-5,-8 0,2Z', trim) + inlay('M0,2 Q-9,2 -11,-6 Q-2,-8 0,2Z', darker(trim, .25));
    const blossoms = [[-34, -60], [-16, -72], [5, -77], [26, -73], [42, -60]];
    return {
      below: piece('M-12,-82 C-18,-98 -6,-104 4,-104 C14,-104 24,-97 19,-82Z', hair),
      above: at(3, -36, around(spread(11, 72), at(0, -38, leaves)))
        + blossoms.map(([x, y], i) => flower(x, y, .95, i % 2 ? gem : '#ffb3c4', '#ffd65c')).join(''),
    };
  },
};

export const headwearOf = (look: Look): Layers => wear[look.headwear](look);
