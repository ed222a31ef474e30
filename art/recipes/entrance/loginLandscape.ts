/** What stands before the game: its gate high in the mountains, where somebody waits under a blossoming tree. */
import { at, circle, ellipse, line, path, picture, rect, tone } from '../../draw.ts';
import { between } from '../../palette.ts';
import { pictureFiles } from '../../register.ts';
import { cloud, dice, moon, pine, ridge, stars } from '../scenery.ts';

type Point = [x: number, y: number];

/** What a tree wears: its crown from the shade to where the moon meets it, what glitters in it, and the middle of that. */
interface Foliage {
  /**
   * From shade to light: tuft paints them in this order, so the last one lies on top.
   */
  crown: [string, string, string, string];
  /**
   * Flowers take these in turn by index % 3, so the count of three is fixed there too.
   */
  petals: [string, string, string];
  heart: string;
}
const plum: Foliage = { crown: ['#6d4a63', '#9d6880', '#cf8f9b', '#f0bdb4'], petals: ['#ffe4d8', '#f3bdb6', '#d995a0'], heart: '#c2505c' };
export const maple: Foliage = { crown: ['#5a2a2e', '#98402f', '#d06a3c', '#f0a55c'], petals: ['#ffd68c', '#f29a52', '#cf5638'], heart: '#8a2a20' };
const wood = '#14232c';

/**
 * Five petals, 72 degrees apart, around a heart. The size is a scale, not a width: a petal reaches
 * 8.1 units out, so at .3 the flower is about 2.4 in radius.
 */
const flower = ([x, y]: Point, size: number, colour: string, heart: string, turn: number) => at(x, y,
  [0, 72, 144, 216, 288].map(angle => at(0, 0, ellipse(0, -4.4, 6, 7.4, tone(colour)), `rotate(${angle})`)).join('')
  + circle(0, 0, 1.8, tone(heart)), `rotate(${turn}) scale(${size})`);

/** A cloud of blossoms, lit from the upper right. */
function tuft([x, y]: Point, size: number, { crown, petals, heart }: Foliage, roll: () => number): string {
  // Spreads points evenly over a flat oval. Each index turns by 2.4 radians, close to the golden
  // angle, so neighbours don't line up; the square root keeps the middle from crowding. The index
  // may be a fraction, which is how the callers add their jitter.
  const within = (index: number, count: number): Point => {
    const far = Math.sqrt((index + .5) / count) * size;
    return [Math.cos(index * 2.4) * far * 1.3, Math.sin(index * 2.4) * far * .55];
  };
  /** Puffs that lie nearer to the light are smaller, and fewer. */
  const layer = (colour: string, count: number, part: number, right: number, up: number) => Array.from({ length: count }, (_, index) => {
    const [left, top] = within(index + roll() * .6, count);
    // Up is subtracted because y grows downwards. For size 30 and part .42 a puff's radius lies
    // between about 4 and 5.8.
    return circle(left * part + right * size, top * part - up * size, size * part * (.2 + roll() * .14) + 1.5, tone(colour));
  }).join('');
  // Taken from the roll before the layers are, though painted after them. Swapping the two would
  // deal out other numbers and change the tree.
  const flowers = Array.from({ length: Math.round(size / 3.4) }, (_, index) => {
    // Steps of three through a count of size carry few flowers over the whole oval: at size 30
    // there are 9, and the last index is below 26.
    const [left, top] = within(index * 3 + roll() * 2, size);
    // A turn of up to 72 degrees is enough, since five petals look the same after that.
    return flower([left * .95 + 3, top * .95 - size * .06], .3 + roll() * .42, petals[index % 3], heart, roll() * 72);
  }).join('');
  return at(x, y, layer(crown[0], 18, 1, -.04, -.12) + layer(crown[1], 18, .92, .03, .02) + layer(crown[2], 16, .7, .12, .14)
    + layer(crown[3], 9, .42, .24, .26) + flowers);
}

/** A branch that grows thinner towards its end; the moon shines on its right. */
function limb([x, y]: Point, [toX, toY]: Point, bend: number, thick: number, thin: number): string {
  const length = Math.hypot(toX - x, toY - y);
  // A unit vector across the branch, pointing right when it grows upwards. The two ends must
  // differ, or the division by length fails.
  const [acrossX, acrossY] = [(y - toY) / length, (toX - x) / length];
  // This is the control point of the curve, so the wood itself swerves by just half of bend.
  const middle = [(x + toX) / 2 + acrossX * bend, (y + toY) / 2 + acrossY * bend, (thick + thin) / 2];
  const edge = (side: number) => [[x, y, thick], middle, [toX, toY, thin]]
    .map(([pointX, pointY, width]) => `${pointX + acrossX * side * width / 2},${pointY + acrossY * side * width / 2}`);
  const [left, right] = [edge(-1), edge(1)];
  // Up the left edge, across the end, and back down the right one. The round cap fills the gap
  // where the next branches set off at another angle.
  return path(`M${left[0]} Q${left[1]} ${left[2]} L${right[2]} Q${right[1]} ${right[0]}Z`, tone(wood))
    + circle(toX, toY, thin / 2, tone(wood)) + line(`M${right[0]} Q${right[1]} ${right[2]}`, '#d8c9a8', 1.8, 'opacity=".4"');
}

/** An old tree; its branches end in blossoms, or in what else it wears. */
export function tree(seed: number, foliage = plum): string {
  const roll = dice(seed);
  const limbs: string[] = [];
  const crowns: [Point, number][] = [];
  // Way is in degrees, with -90 straight up. Depth counts down from 4 to 0, which gives 1 + 2 + 4
  // + 8 + 16 = 31 limbs. Every call draws from the shared roll, so a new draw here alters all that
  // follows.
  const grow = (from: Point, way: number, length: number, thick: number, depth: number) => {
    const angle = way * Math.PI / 180;
    const end: Point = [from[0] + Math.cos(angle) * length, from[1] + Math.sin(angle) * length];
    limbs.push(limb(from, end, (roll() - .5) * length * .35, thick, thick * .62));
    // The trunk and the first fork stay bare; the other 28 limbs each carry a crown, with larger
    // ones further in.
    if (depth < 3) crowns.push([end, 20 + roll() * 16 + depth * 4]);
    if (!depth) return;
    // One branch to the left by 18 to 34 degrees, one to the right by 18 to 42. Both turns are
    // rolled before the first of them grows.
    for (const turn of [-34 + roll() * 16, 18 + roll() * 24]) {
      // The factor .62 must match the thin end given to limb above, so that a branch starts as
      // thick as its parent ends.
      grow(end, way + turn, length * (.62 + roll() * .18), thick * .62, depth - 1);
    }
  };
  grow([0, 0], -74, 150, 40, 4);
  // Wood first, then the crowns from the lowest to the highest, so that upper ones overlap those
  // below. The tufts are rolled in this sorted order.
  return limbs.join('') + path('M-62,12 Q-10,2 15,-66 L24,-46 Q26,0 66,13 Q24,6 6,14 Q-20,5 -62,12Z', tone(wood))
    + crowns.sort((a, b) => b[0][1] - a[0][1]).map(([place, size]) => tuft(place, size, foliage, roll)).join('');
}

/** Somebody lights it every evening. */
export const stoneLamp = circle(0, -82, 74, tone('url(#glow)')) + ellipse(0, 2, 74, 14, tone('#0a1c22', .5))
  + path('M-25,2 L-19,-8 H19 L25,2Z M-8,-8 L-6,-52 H6 L8,-8Z M-20,-60 H20 L15,-50 H-15Z', tone('#2b4a52'))
  + path('M2,-8 V-52 H6 L8,-8Z M19,-8 L25,2 H8 L6,-8Z', tone('#47696d'))
  + rect(-15, -88, 30, 28, 2, tone('#2b4a52')) + rect(-9, -84, 18, 20, 2, tone('#ffdf95')) + rect(-9, -84, 18, 9, 2, tone('#fff4cf'))
  + line('M0,-84 V-64', '#2b4a52', 2) + path('M-32,-86 Q-14,-92 -9,-106 H9 Q14,-92 32,-86 Q0,-80 -32,-86Z', tone('#213f4b'))
  + line('M9,-106 Q14,-92 32,-86', '#d8c9a8', 1.6, 'opacity=".5"') + circle(0, -110, 5, tone('#213f4b'));

/** The terrace, and the steps that lead up to it out of the dark. */
function terrace(y: number): string {
  const rim = `M-20,${y + 30} Q150,${y} 360,${y} T740,${y + 30}`;
  // Moves down as the steps are built, so they have to be made from the top one on.
  let top = y + 58;
  const steps = Array.from({ length: 8 }, (_, step) => {
    // The first step runs from 184 to 536 and is 18 tall, the eighth from 30 to 690 and 46 tall:
    // they grow as they come nearer.
    const [left, right, tall] = [184 - step * 22, 536 + step * 22, 18 + step * 4];
    // Reads top at the moment it is called. With 22 for wider, its lower corners meet the upper
    // ones of the next step.
    const slab = (wider: number, deep: number) => `M${left},${top} H${right} L${right + wider},${top + deep} H${left - wider}Z`;
    // Light fades by .08 a step, down to .06 here and .04 on the edge; a ninth step would fall
    // below zero.
    const whole = path(slab(22, tall), tone('#0d242e', .8)) + path(slab(9, tall * .4), tone('#44757a', .62 - step * .08))
      + line(`M${left},${top} H${right}`, '#d5dfc2', 1.6, `opacity="${.6 - step * .08}"`);
    top += tall;
    return whole;
  }).join('');
  return between('rock', y, 1280, [0, '#5b8a8b'], [.1, '#2f5a64'], [.28, '#17343f'], [.7, '#0b1c25'], [1, '#08161d'])
    + path(`${rim} V1290 H-20Z`, tone('url(#rock)')) + line(rim, '#e9e8c8', 2, 'opacity=".6"') + steps;
}

/** How much sky lies above the screen's top on the tallest phones. */
const above = 580;

/**
 * Shifted down by above, so that 0 is the screen's top and the sky starts at -580. Painted from
 * far to near: the moon goes behind the ridges, clouds lie between them, and lamp and tree stand
 * on the terrace.
 */
const landscape = picture(720, above + 1280, at(0, above,
  between('dusk', -above, 720, [0, '#081525'], [.34, '#10304a'], [.66, '#2a5d71'], [.82, '#7f9f98'], [.95, '#f2d6a6'])
  + rect(0, -above, 720, above + 1280, 0, tone('url(#dusk)')) + at(0, -above, stars(3, 330, 1020)) + moon(476, 500, 104, '#fff4d6')
  + ridge({ y: 710, rise: 330, rough: .57, seed: 51, colour: '#7ea2a5', haze: '#e6d3ab', depth: 160 })
  + cloud(170, 560, 1.6, .6)
  + ridge({ y: 770, rise: 270, seed: 88, colour: '#55868d', haze: '#d9cdae', depth: 200, pines: 5, towers: [[608, 1]] })
  + cloud(560, 680, 1.9, .8)
  + ridge({ y: 840, rise: 150, rough: .53, seed: 125, colour: '#33646b', haze: '#a9b9a6', depth: 160, pines: 10 })
  + cloud(220, 800, 2.4, .8) + cloud(640, 830, 1.8, .7)
  + pine(694, 878, 1.4, '#1c4450') + terrace(850) + at(628, 896, stoneLamp)
  + at(64, 892, tree(2))));

pictureFiles({ 'ui/login/loginbg.jpg': landscape });
