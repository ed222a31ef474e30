/** What stands on a land and was there before anybody, or was built; everything stands on 0, 0. */
import { at, circle, ellipse, line, outline, path, rect, tone } from '../../draw.ts';
import { between, down } from '../../palette.ts';
import { type Paint, roof, walls } from '../home/city/houses.ts';
import { dice } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';
import { gatehouse } from './ground.ts';
import { shade } from './plants.ts';
import { type Spot, wayThrough } from './shapes.ts';

/** Some crags that lean on each other, about 100 wide, lit from the left; moss or snow lies on them. */
export function boulder(seed: number, cover: string): string {
  const roll = dice(seed);
  // Moves a corner by up to 12% of its distance from 0, separately for x and y. Corners near an
  // axis thus hardly leave it.
  const wild = (x: number, y: number): Spot => [x * (.88 + roll() * .24), y * (.88 + roll() * .24)];
  const face = (look: string, ...spots: Spot[]) => path(`${wayThrough(spots)}Z`, look);
  const crag = (x: number, y: number, wide: number, high: number): string => {
    const [left, right, front, corner]: Spot[] = [[-wide, -2], [wide, -4], wild(-wide * .1, wide * .3), [wide * .5, wide * .2]];
    const [peak, back]: Spot[] = [[-wide * .2, -high], [wide * .2, -high * 1.06]];
    // These corners, like `front`, are rolled once per crag and shared by the faces that meet
    // there; rolling them anew for a face would tear gaps between the faces.
    const [shoulder, ledge, dip] = [wild(wide * .5, -high * .72), wild(-wide * .72, -high * .5), wild(wide * .1, -high * .78)];
    // The cover is painted after the stone faces because it lies over their upper parts. In the
    // two edge lines a spot turns into text as `x,y`, which is just what a path needs.
    return at(x, y, face(tone('#8fa79c'), left, ledge, peak, front) + face(tone('#5f7f7f'), front, peak, shoulder, corner)
      + face(tone('#3a5a62'), corner, shoulder, right) + face(tone(cover), ledge, peak, back, shoulder, dip)
      + line(`M${ledge} L${peak}`, '#f2f3dc', 1.8, 'opacity=".7"') + line(`M${front} L${peak}`, '#dfe6cf', 1.2, 'opacity=".35"'));
  };
  // Painted from the back to the front by their y of -8, 0 and 6, so that the small crag overlaps
  // the others.
  return shade(124, .38) + crag(20, -8, 28, 46 + roll() * 16) + crag(-16, 0, 32, 58 + roll() * 18) + crag(30, 6, 18, 22 + roll() * 8);
}

const tiles: Paint = { tiles: ['#5c9694', '#1f4a55'], wall: '#8f3a2c' };

/** A gatehouse over a road: masonry with an arch, and two roofs. */
export function gate(): string {
  // The walking grid uses these same measures to block the masonry and leave the passage open, so
  // changing them moves picture and grid together.
  const { half, opening } = gatehouse;
  // Seven courses, each 15 high. Odd rows shift their upright joints by 16, half a stone's 32, so
  // that joints don't run on from one row to the next.
  const courses = Array.from({ length: 7 }, (_, row) => `M${-half},${-8 - row * 15} H${half}`
    + Array.from({ length: 10 }, (_stone, column) => `M${-half + column * 32 + (row % 2) * 16},${-8 - row * 15} v-15`).join('')).join('');
  const arch = `M${-opening},4 V-62 Q${-opening},-106 0,-108 Q${opening},-106 ${opening},-62 V4Z`;
  return ellipse(0, 6, half * 2.1, 34, tone('#10303a', .4)) + down('masonry', [0, '#93a79c'], [1, '#4a686b'])
    + rect(-half, -118, half * 2, 124, 4, tone('url(#masonry)')) + line(courses, '#2d4d54', 1.6, 'opacity=".5"')
    + between('passage', -108, 4, [0, '#0d2027'], [.55, '#2c3b38'], [1, '#e8bd84'])
    + path(arch, `${tone('url(#passage)')} stroke="#d8d4b8" stroke-width="7"`)
    + rect(-half - 6, -124, half * 2 + 12, 10, 3, tone('#c9cfb6'))
    + at(0, -122, walls(half - 34, 30, 7, tiles)) + at(0, -150, roof(half + 28, half * .62, 40, tiles))
    + at(0, -186, walls(half * .42, 26, 3, tiles)) + at(0, -210, roof(half * .72, half * .28, 36, tiles))
    + [-1, 1].map(side => at(side * (opening + 28), -84, circle(0, 14, 44, tone('url(#glow)')) + line('M0,-14 V0', '#3d2018', 2)
      + ellipse(0, 12, 22, 26, tone('#e2583c')) + ellipse(0, 12, 10, 26, tone('#ff9d5c')) + rect(-6, -3, 12, 4, 1, tone('#f0c667'))
      + rect(-6, 23, 12, 4, 1, tone('#f0c667')))).join('');
}

/** A round floor of old flagstones, with the circle of signs in it. */
export function court(seed: number, [light, deep]: readonly string[]): string {
  const roll = dice(seed);
  const stone = (radius: number, from: number, to: number) => {
    // The gap is an angle, so dividing by the radius gives 2.4 pixels at the outer edge of any
    // ring. At radius 170 it is .014 radians, taken off both ends of the stone.
    const gap = 2.4 / radius;
    const corner = (turn: number, far: number) => `${(Math.cos(turn) * far).toFixed(1)},${(Math.sin(turn) * far).toFixed(1)}`;
    const arc = (far: number, turn: number, way: 0 | 1) => `A${far},${far} 0 0 ${way} ${corner(turn, far)}`;
    // Stones are 35 deep while rings lie 38 apart, which leaves joints of 3: the ring at 170 ends
    // at 135 and the next begins at 132. The innermost ends at 59, around the middle disc of 56.
    const inner = radius - 35;
    const rim = `M${corner(from + gap, radius)} ${arc(radius, to - gap, 1)} L${corner(to - gap, inner)} ${arc(inner, from + gap, 0)}Z`;
    return path(rim, tone(roll() > .5 ? light : '#fff6dc', .35 + roll() * .4));
  };
  const rings = [[170, 26], [132, 20], [94, 14]].flatMap(([radius, count]) => Array.from({ length: count }, (_, index) => {
    // One stone's share of the circle. The remainder of the radius by 4 turns the ring by part of
    // a stone: 170 and 94 give half a stone, 132 gives none.
    const part = 2 * Math.PI / count;
    // Some are gone.
    return roll() < .1 ? '' : stone(radius, (index + radius % 4 / 4) * part, (index + 1 + radius % 4 / 4) * part);
  }));
  // Recolours the white signs and evens out their fractional opacities, so that they look worn
  // into the floor.
  const signs = circleOfSigns.replaceAll('#fff', deep).replaceAll(/opacity="\.\d+"/g, 'opacity=".5"');
  const floor = circle(0, 0, 174, tone(deep, .5)) + rings.join('') + circle(0, 0, 56, tone(light, .8)) + at(0, 0, signs, 'scale(.16)');
  // Flattened only at the end, so that everything above can reckon with true circles: the floor
  // reaches 174 to each side but about 132 up and down.
  return at(0, 0, floor, 'scale(1 .76)');
}

/** A wooden bridge along a line, with railings. */
export function bridge(way: Spot[], half: number): string {
  // Shifts the line sideways by `half`, at right angles to the direction between each point's
  // neighbours; the ends use themselves as the missing one. On a way to the right, side 1 lies
  // below and -1 above. The way needs at least two points, and neighbours that coincide would give
  // a length of 0 and no usable numbers.
  const beside = (side: number, rise = 0) => way.map(([x, y], index): Spot => {
    const [[ax, ay], [bx, by]] = [way[Math.max(0, index - 1)], way[Math.min(way.length - 1, index + 1)]];
    const length = Math.hypot(bx - ax, by - ay);
    return [x + (ay - by) / length * side * half, y + (bx - ax) / length * side * half - rise];
  });
  const deck = wayThrough(way);
  const stroke = (colour: string, width: number, more = '') => path(deck, `${outline(colour, width)} ${more}`);
  const railing = (side: number) => {
    // A post at every fourth point, from 4 below the deck's edge to 34 above it, just over the top
    // rail at 30 to 32.
    const posts = beside(side).filter((_, index) => index % 4 === 0).map(([x, y]) => `M${x},${y + 4} v-38`).join('');
    return line(wayThrough(beside(side, 30)), '#4d2417', 7) + line(wayThrough(beside(side, 32)), '#d8794c', 3)
      + line(wayThrough(beside(side, 14)), '#6e3320', 3.4) + line(posts, '#4d2417', 8) + line(posts, '#c2603b', 4);
  };
  // Shadow and the deck's thickness go below the deck, the railings on top. The planks are one
  // stroke as wide as the bridge, whose dashes of 2.4 with gaps of 15 become thin seams across it.
  return at(6, 34, stroke('#0d2f3a', half * 2, 'opacity=".4"')) + at(0, 13, stroke('#4a2a1c', half * 2))
    + stroke('#c08a58', half * 2) + stroke('#dcae78', half * 1.2, 'opacity=".5"') + stroke('#7b4c2e', half * 2, 'stroke-dasharray="2.4 15"')
    + railing(-1) + railing(1);
}
