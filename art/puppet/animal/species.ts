/** Spirit animals, drawn part by part around the joints of their rig. */
import { at, circle, line, path, tone } from '../../draw.ts';
import { around, bead, dark, darker, edge, inlay, lighter, mix, pair, piece } from '../paper.ts';

/**
 * Holds the drawings of eight animals as functions of a coat, so that one set of shapes serves
 * several colourings. `draw` returns pictures keyed by joint, each drawn around that joint as 0,
 * 0, and `muzzle` the lower half of the face, which is laid apart because faces change. Shapes
 * that animals share, such as heads, legs, collar and beak, come first and are put together in
 * `species`. Within a picture, what is added later lies on top, so the order of the sums matters.
 */
export interface Coat {
  fur: string;
  belly: string;
  /** Stones, eyes and light. */
  gem: string;
}

export interface Animal {
  /** How far the body stands above the ground. */
  height: number;
  /**
   * Needs at least one, as ids are spread over them by a remainder. Another coat changes which one
   * later ids get.
   */
  coats: Coat[];
  /** Everything but the faces, by the bone that carries it. */
  draw: (coat: Coat) => Record<string, string>;
  /** Below the eyes. */
  muzzle: (coat: Coat) => string;
  /** How much higher the face lies than on a short neck. */
  neck?: number;
}

/**
 * Both head shapes hang on the neck joint and reach from about 52 above it to 15 below, so the
 * same eyes fit on either.
 */
const round = 'M-35,-20 C-37,6 -18,15 2,15 C24,15 40,4 39,-20 C38,-42 22,-52 2,-52 C-18,-52 -34,-42 -35,-20Z';
const pointed =
  'M-40,-14 C-34,8 -16,15 2,15 C22,15 38,8 44,-14 C38,-18 39,-24 36,-32 C28,-48 16,-51 2,-51'
  + ' C-14,-51 -26,-46 -32,-32 C-35,-24 -34,-18 -40,-14Z';
/**
 * A stem and two tines as open lines, to be drawn twice in different widths.
 */
const antler = 'M0,4 C0,-14 12,-20 12,-40 M5,-14 Q14,-16 22,-26 M11,-26 Q6,-32 3,-38';
/**
 * Its lowest point lies 20 below the body's joint. At the fox's height of 32 that is 12 above the
 * ground, so legs must be long enough to overlap it.
 */
const barrel = 'M-32,-2 C-34,-22 -14,-26 4,-24 C24,-24 32,-14 30,2 C28,18 14,20 0,20 C-18,20 -31,14 -32,-2Z';

/** Open at the top, where it grows out of the body. */
const open = (line: string, colour: string) => inlay(line, colour) + path(line, `fill="none" ${edge(colour)}`);

/**
 * Stands on 0, 0 with the toes to the right. The filling goes higher than the outline: at length
 * 20 it reaches 23 up at the sides, while the outline starts at 16. So a leg laid over the body
 * melts into it without an edge across.
 */
const leg = (colour: string, paw: string, length = 20, width = 8) =>
  inlay(`M${-width},${-length - 3} L${-width},-3 H${width} V${-length - 3} Q0,${-length - 8} ${-width},${-length - 3}Z`, colour)
  + inlay(`M${-width},-4 Q${-width},4 0,4 L${width},4 Q${width + 4},3 ${width + 2},-4Z`, paw)
  + path(
    `M${-width},${-length + 4} V-3 Q${-width},4 0,4 L${width},4 Q${width + 4},3 ${width + 2},-3 L${width},${-length + 4}`,
    `fill="none" ${edge(colour)}`
  );

/**
 * The far pair is darker, for depth. A length or width left out is passed on as undefined, which
 * lets the defaults of `leg` apply.
 */
const legs = (colour: string, paw: string, length?: number, width?: number) => ({
  hindBack: leg(darker(colour, .18), paw, length, width),
  foreBack: leg(darker(colour, .18), paw, length, width),
  hindFront: leg(colour, paw, length, width),
  foreFront: leg(colour, paw, length, width),
});

/**
 * Names the two ears for spreading into a drawing; animals without ears leave them out.
 */
const both = (back: string, front: string) => ({ earBack: back, earFront: front });
/**
 * Centred on 11 rather than 0, because the face is turned to the right. The colour changes the
 * nose alone; the mouth stays dark.
 */
const nose = (colour = dark) =>
  inlay('M6,-7 Q11,-9 16,-7 Q14,-2 11,-2 Q8,-2 6,-7Z', colour) + line('M11,-2 V1 M4,2 Q8,5 11,1 Q14,5 18,2', dark, 2);
/**
 * Starts near the middle of the face and points right; those who use it move it into place.
 */
const beak = (colour: string) =>
  piece('M4,-11 Q20,-13 34,-3 Q18,1 5,-1Z', colour) + line('M7,-5 L28,-4', darker(colour, .4), 1.4);
/**
 * Part of the head's picture, so it nods along with the head. It lies just under the chin and has
 * to be added after the head's shape.
 */
const collar = (gem: string) =>
  line('M-20,13 Q2,24 25,12', '#c8402f', 5) + bead(3, 20, 5.4, gem) + circle(1.5, 18.4, 1.6, tone('#fff', .8));
/**
 * Short strokes at the brow and on both cheeks, placed for the round head; the middle stays free
 * for the eyes.
 */
const stripes = (colour: string) =>
  line(
    'M2,-50 V-40 M-8,-49 L-6,-41 M12,-49 L10,-41 M-33,-18 L-25,-16 M-33,-9 L-26,-9 M37,-18 L30,-16 M37,-9 L31,-9',
    colour,
    3.4
  );

/**
 * The order of these entries is part of what an id means. Even a ninth at the end would move
 * others: kind 8 is now a fox, as 8 leaves 0 when divided by eight, but by nine it leaves 8, the
 * new one.
 */
export const species: Record<string, Animal> = {
  fox: {
    height: 32,
    coats: [
      { fur: '#e8833f', belly: '#fff4e0', gem: '#ffb03d' },
      { fur: '#8d78c9', belly: '#f0e6ff', gem: '#7fd8ff' },
      { fur: '#f4efe8', belly: '#ffe3dc', gem: '#ff7f9c' },
    ],
    // One tail is drawn and repeated at five angles, 28 degrees apart, up to the upright one. The
    // body's light patch sits on the right, where the chest is.
    draw: ({ fur, belly, gem }) => ({
      ...legs(fur, darker(fur, .45)),
      body: piece(barrel, fur) + inlay('M6,-22 Q30,-14 29,4 Q20,14 8,12 Q14,-4 6,-22Z', belly),
      tail: around(
        [-112, -84, -56, -28, 0],
        piece('M-5,2 C-26,-26 -18,-62 2,-84 C20,-60 22,-26 5,2Z', fur)
          + inlay('M-11,-58 Q-5,-74 2,-83 Q12,-72 14,-58 Q8,-64 3,-56 Q-4,-64 -11,-58Z', belly)
      ),
      head:
        piece(pointed, fur)
        + inlay('M-36,-12 C-28,8 -14,14 2,14 C20,14 34,7 41,-12 Q24,-16 11,-6 Q-10,-18 -36,-12Z', belly)
        + inlay('M2,-46 Q7,-39 2,-32 Q-3,-39 2,-46Z', gem)
        + collar(gem),
      ...both(
        piece('M-13,6 C-20,-14 -14,-32 -7,-38 Q10,-24 14,0Z', fur)
          + inlay('M-8,2 C-13,-10 -10,-22 -6,-28 Q5,-16 8,0Z', '#ffb7a6'),
        piece('M-14,0 Q-8,-26 8,-38 C16,-30 20,-12 12,8Z', fur) + inlay('M-8,0 Q-4,-18 7,-28 C11,-22 13,-10 8,4Z', '#ffb7a6')
      ),
    }),
    muzzle: () => nose(),
  },
  tiger: {
    height: 32,
    coats: [
      { fur: '#f7f3ea', belly: '#ffffff', gem: '#5fb8ff' },
      { fur: '#f0a63f', belly: '#fff6e2', gem: '#6fdc9a' },
    ],
    // The stripes have one fixed colour for both coats, while `belly` colours the paws and the
    // patch around the mouth.
    draw: ({ fur, belly, gem }) => ({
      ...legs(fur, belly, 20, 9.5),
      body: piece(barrel, fur) + line('M-18,-22 L-14,-10 M-6,-24 L-4,-12 M-29,-8 L-20,-4', '#3b3540', 4),
      tail:
        piece('M4,-6 C-30,-2 -36,-30 -32,-52 C-30,-60 -18,-60 -18,-51 C-20,-32 -12,-18 6,-16Z', fur)
        + line('M-33,-40 H-19 M-29,-25 L-17,-30 M-17,-13 L-12,-22', '#3b3540', 4),
      head:
        piece(round, fur) + inlay('M-14,13 Q-18,-8 11,-10 Q36,-8 24,12 Q4,17 -14,13Z', belly) + stripes('#3b3540') + collar(gem),
      ...both(
        bead(-3, -4, 13, fur) + circle(-2, -2, 7, tone('#ffb7a6')),
        bead(3, -2, 13, fur) + circle(2, 0, 7, tone('#ffb7a6'))
      ),
    }),
    // The whiskers belong to the face and are laid over the head, so they may reach past its edge.
    muzzle: () => nose('#c85a56') + line('M-8,0 L-26,-3 M-8,4 L-25,6 M29,0 L44,-3 M29,4 L43,6', '#8a8088', 1.3),
  },
  turtle: {
    height: 27,
    coats: [
      { fur: '#7fb98a', belly: '#f3eec6', gem: '#3f8f7f' },
      { fur: '#8aa9c4', belly: '#eef0dc', gem: '#4f6fb0' },
    ],
    // Here the stone's colour makes the shell. Its rim lies lowest, then the dome, the middle
    // plate and the seams, and the whole is enlarged by 1.35. Short legs of 16 go with the low
    // body; there are no ears or wings, and those joints stay without pictures.
    draw: ({ fur, belly, gem }) => ({
      ...legs(fur, darker(fur, .2), 16, 10),
      tail: piece('M2,4 Q-16,6 -24,-4 Q-10,-8 4,-6Z', fur),
      body: at(
        -9,
        4,
        piece('M-34,6 Q0,20 33,6 L30,14 Q0,26 -31,14Z', belly)
          + piece('M-38,8 C-38,-36 -12,-46 0,-46 C18,-46 36,-30 35,8 Q0,20 -38,8Z', gem)
          + piece('M-10,-32 L10,-32 L18,-14 L8,2 L-10,2 L-20,-14Z', lighter(gem, .28))
          + line(
            'M-10,-32 L-16,-41 M10,-32 L16,-42 M18,-14 L33,-18 M8,2 L14,12 M-10,2 L-16,12 M-20,-14 L-36,-16',
            darker(gem, .45),
            2.6
          ),
        'scale(1.35)'
      ),
      head:
        piece(round, fur)
        + inlay('M-24,11 Q-20,-6 11,-7 Q36,-6 30,9 Q4,18 -24,11Z', belly, .7)
        + line('M-14,-44 Q-6,-50 2,-46 M8,-46 Q16,-50 22,-44', lighter(fur, .4), 2.6),
    }),
    muzzle: () => line('M2,1 Q11,8 20,1', dark, 2.4) + circle(8, -7, 1.2, tone(dark)) + circle(14, -7, 1.2, tone(dark)),
  },
  crane: {
    height: 50,
    neck: 26,
    coats: [
      { fur: '#fbfaf4', belly: '#2f3340', gem: '#e2473a' },
      { fur: '#eaf4fb', belly: '#3d5f8f', gem: '#f2a33a' },
    ],
    // Has two legs, so it uses the two front joints alone. These lie at -22 and 12, too far apart
    // for a bird; the lines are drawn off centre by 8 and -6, which puts the legs at -14 and 6.
    // The neck is part of the head's picture and goes in first, so that the smaller head, 28
    // higher, covers its upper end.
    draw: ({ fur, belly, gem }) => ({
      hindFront: line('M8,-40 L6,-20 L8,0 M8,0 L20,2 M8,0 L0,3', '#4d4650', 4.4),
      foreFront: line('M-6,-40 L-10,-20 L-6,0 M-6,0 L6,2 M-6,0 L-14,3', '#4d4650', 4.4),
      body: piece('M-36,-4 C-30,-26 -6,-28 8,-24 C28,-20 32,-4 24,8 C14,22 -18,20 -36,-4Z', fur),
      tail: piece('M12,-10 C-12,-14 -30,-4 -42,14 Q-26,12 -24,18 Q-12,12 -8,18 Q2,8 14,8Z', belly),
      wingBack: piece(
        'M8,8 C-6,-14 -34,-40 -62,-44 Q-54,-34 -58,-28 Q-44,-26 -44,-18 Q-30,-14 -26,-6 Q-8,12 8,8Z',
        darker(fur, .1)
      ),
      wingFront:
        piece('M14,6 C4,-12 -26,-30 -52,-30 Q-44,-22 -48,-16 Q-34,-14 -34,-6 Q-22,-4 -18,4 Q0,14 14,6Z', fur)
        + inlay('M-52,-30 Q-44,-22 -48,-16 L-38,-14 Q-32,-22 -36,-27Z', belly)
        + line('M-30,-20 Q-10,-12 4,2', darker(fur, .2), 1.8),
      head:
        open('M-14,12 Q-8,0 -12,-16 L13,-12 Q8,2 12,12', fur)
        + at(-1, -28, piece(round, fur), 'scale(.86)')
        + piece('M-20,-66 C-18,-78 16,-80 20,-66 Q2,-60 -20,-66Z', gem),
    }),
    // Written as for a short neck: the lift comes from `neck`, together with the eyes.
    muzzle: () => at(2, 3, beak('#e8b04b')),
  },
  deer: {
    height: 38,
    coats: [
      { fur: '#d9a066', belly: '#fff1dc', gem: '#7fe0a8' },
      { fur: '#bcd7e8', belly: '#f7fbff', gem: '#7fa8ff' },
    ],
    // The antlers go in before the head, which hides their roots. The dark line of 7.4 under the
    // light one of 4.4 leaves a rim of 1.5 on either side. Legs of 27 match the height of 38;
    // changing one without the other would part them from the body or sink them into it.
    draw: ({ fur, belly, gem }) => ({
      ...legs(fur, '#5a4038', 27, 6.5),
      tail: piece('M4,-6 Q-16,-16 -18,0 Q-12,10 4,6Z', belly),
      body:
        piece(barrel, fur)
        + circle(-20, -10, 3, tone(belly))
        + circle(-8, -17, 3, tone(belly))
        + circle(-12, -3, 3, tone(belly))
        + circle(4, -15, 3, tone(belly)),
      head:
        pair(4, -48, 11, line(antler, darker(gem, .55), 7.4) + line(antler, mix(gem, '#f3dca0', .5), 4.4))
        + piece(round, fur)
        + inlay('M-14,13 Q-14,-8 11,-9 Q34,-8 24,12 Q4,17 -14,13Z', belly)
        + collar(gem),
      ...both(
        piece('M4,8 Q-26,8 -34,-8 Q-14,-14 6,-4Z', fur) + inlay('M0,4 Q-18,4 -26,-5 Q-12,-8 2,-2Z', '#ffb7a6'),
        piece('M-2,6 Q24,8 32,-8 Q14,-14 -4,-6Z', fur) + inlay('M2,3 Q18,4 25,-5 Q12,-8 0,-3Z', '#ffb7a6')
      ),
    }),
    muzzle: () => nose('#5a4038'),
  },
  dragon: {
    height: 34,
    coats: [
      { fur: '#4f9fc0', belly: '#fbe9b8', gem: '#ffc247' },
      { fur: '#d8573f', belly: '#ffe6a8', gem: '#ffd65c' },
      { fur: '#5fae86', belly: '#fff2c4', gem: '#ff9a4d' },
    ],
    // The mane is the first piece of the head and the horns the second, so both seem to grow from
    // behind it. The long whiskers are drawn here and not with the muzzle, so they are the same
    // for all three faces.
    draw: ({ fur, belly, gem }) => ({
      ...legs(fur, gem, 20, 8.5),
      body:
        piece(barrel, fur)
        + inlay('M4,-22 Q28,-16 28,4 Q18,17 2,18 Q14,-2 4,-22Z', belly)
        + line('M10,-15 L24,-12 M12,-6 L28,-4 M11,4 L27,5 M6,13 L20,13', darker(belly, .22), 1.8),
      tail:
        piece('M6,10 C-30,14 -44,-12 -34,-44 C-32,-50 -24,-48 -24,-42 C-28,-18 -12,-6 8,-8Z', fur)
        + piece('M-29,-36 C-46,-44 -40,-64 -28,-74 C-26,-66 -16,-64 -18,-52 C-18,-44 -22,-38 -29,-36Z', gem),
      head:
        piece('M-30,8 C-58,-4 -50,-42 -30,-50 L-34,-62 L-16,-56 L-6,-68 L6,-56 Q-10,-20 -30,8Z', gem)
        + pair(4, -46, 14, piece('M-5,4 C-4,-12 4,-22 16,-30 C16,-18 10,-4 6,4Z', belly))
        + piece(round, fur)
        + inlay('M-18,12 Q-20,-10 11,-11 Q40,-10 28,11 Q4,18 -18,12Z', belly)
        + line('M-16,2 Q-34,-4 -44,8 M35,2 Q50,-6 58,6', gem, 2.6),
      ...both(piece('M4,4 Q-20,2 -26,-12 Q-8,-14 8,-4Z', gem), piece('M-4,4 Q20,2 26,-12 Q8,-14 -8,-4Z', gem)),
    }),
    // The tooth comes last, to lie over the line of the mouth.
    muzzle: () =>
      circle(6, -5, 1.7, tone(dark))
      + circle(16, -5, 1.7, tone(dark))
      + line('M0,3 Q11,10 22,3', dark, 2.4)
      + inlay('M4,5 L7,10 L9,6.4Z', '#fff'),
  },
  rabbit: {
    height: 29,
    coats: [
      { fur: '#fdf8f2', belly: '#ffe9ee', gem: '#ff8fb0' },
      { fur: '#d8cdea', belly: '#fbf7ff', gem: '#a98cff' },
    ],
    // The moon on the forehead is made of two arcs of the same radius: the long way round out, and
    // the short way back.
    draw: ({ fur, belly, gem }) => ({
      ...legs(fur, belly, 17, 9),
      body: piece(barrel, fur),
      tail: bead(-6, -2, 12, belly),
      head: piece(round, fur) + at(2, -42, inlay('M2,-7 A7,7 0 1 0 7,3 A7,7 0 0 1 2,-7Z', gem)) + collar(gem),
      ...both(
        piece('M-9,6 C-24,-22 -22,-56 -10,-60 C4,-58 10,-24 10,2Z', fur)
          + inlay('M-5,0 C-16,-20 -15,-46 -9,-50 C0,-46 4,-20 5,0Z', '#ffb7c0'),
        piece('M-10,2 C-6,-24 4,-56 16,-58 C28,-52 22,-18 9,8Z', fur)
          + inlay('M-4,0 C-1,-20 7,-44 14,-48 C21,-42 15,-16 6,3Z', '#ffb7c0')
      ),
    }),
    muzzle: () => nose('#e06a7c'),
  },
  phoenix: {
    height: 40,
    coats: [
      { fur: '#e8603c', belly: '#ffd36b', gem: '#ffb03d' },
      { fur: '#4fa3a0', belly: '#d6f3c4', gem: '#8ff0c8' },
    ],
    // Like the crane it stands on the two front joints, with lines moved by 6 and -4 to bring the
    // legs together at -16 and 8. Three tail feathers and three crest feathers are each one
    // drawing repeated at angles. The crest goes in before the head, so its lower ends are hidden.
    draw: ({ fur, belly, gem }) => ({
      hindFront: line('M6,-28 V0 M6,0 L16,2 M6,0 L-2,3', '#a8662c', 4.4),
      foreFront: line('M-4,-28 V0 M-4,0 L6,2 M-4,0 L-12,3', '#a8662c', 4.4),
      tail: around(
        [-104, -76, -48],
        piece('M-4,2 C-18,-34 -14,-74 2,-96 C18,-74 18,-34 5,2Z', mix(fur, gem, .3))
          + line('M1,-4 V-72', belly, 2.4)
          + bead(2, -74, 8, belly)
          + circle(2, -74, 3.8, tone(fur))
      ),
      body:
        piece('M-32,-2 C-30,-26 -6,-30 8,-26 C28,-22 32,-4 24,10 C12,24 -22,20 -32,-2Z', fur)
        + inlay('M6,-22 Q28,-16 24,6 Q14,18 0,17 Q14,0 6,-22Z', belly),
      wingBack: piece(
        'M8,8 C0,-22 -24,-50 -48,-60 Q-44,-46 -50,-42 Q-36,-34 -38,-26 Q-24,-20 -22,-8 Q-8,10 8,8Z',
        darker(fur, .18)
      ),
      wingFront:
        piece('M14,6 C6,-16 -20,-40 -46,-44 Q-40,-32 -46,-28 Q-32,-22 -34,-12 Q-22,-8 -18,2 Q0,14 14,6Z', fur)
        + inlay('M-46,-44 Q-40,-32 -46,-28 L-35,-23 Q-28,-32 -33,-39Z', gem),
      head:
        at(0, -46, around([-32, -8, 16], piece('M-3,0 C-8,-16 -4,-26 2,-32 C9,-24 9,-12 4,0Z', gem)))
        + piece(round, fur)
        + inlay('M-22,11 Q-20,-8 11,-10 Q38,-8 31,9 Q4,18 -22,11Z', belly),
    }),
    // Set lower than the crane's, and without a lift, as this animal gives no `neck`.
    muzzle: () => at(-1, 5, beak('#f2b53f')),
  },
};
