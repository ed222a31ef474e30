/** Archery: a range under lanterns, a board with nine prizes, and who shoots at them. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { framesOf } from '../../puppet/bake.ts';
import { drawn } from '../../puppet/drawn.ts';
import type { Figure } from '../../puppet/figure.ts';
import { heroOf } from '../../puppet/hero/hero.ts';
import { land, type Motion, type Pose, rate, rush, through } from '../../puppet/rig.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, type Mood, page } from '../backgrounds.ts';
import type { Effect } from '../effects.ts';
import { fullMoon } from '../lights.ts';
import { ornaments } from '../ornaments.ts';
import { cloud, dice, pavilion, ridge } from '../scenery.ts';

const { gilt, night } = colours;
const { sin, PI } = Math;

// ---- the range

const dusk: Mood = { light: '#fff0cf', shine: fullMoon, stars: true, ridges: [], sky: ['#1a1533', '#3c2a55', '#8a4a66', '#e08a5e', '#ffd79a'] };

/** A pole with a long flag. */
const banner = (x: number, y: number, side: number): string => at(x, y, line('M0,0 V-360', '#2a1a16', 9) + line('M-2,0 V-360', '#a8683a', 2.4) + circle(0, -364, 9, edged('url(#gold)', '#3c230c', 2))
  + path('M5,-344 Q40,-330 66,-346 Q58,-260 70,-180 Q56,-140 62,-92 L40,-116 18,-88 Q10,-200 5,-344Z', edged('url(#cinnabar)', 'url(#gold)', 3))
  + circle(36, -240, 22, edged('#7c2a1c', gilt, 2.4)) + circle(36, -240, 11, tone(gilt)), `scale(${side} 1)`);

/** Small flags on a cord that hangs through. */
function pennants(from: [number, number], to: [number, number], sag: number, count: number): string {
  // Each flag hangs at the middle of its own share of the cord, which keeps half a gap free at
  // both ends.
  const flags = Array.from({ length: count }, (_, index) => {
    const share = (index + .5) / count;
    // The same parabola as the cord below. From -20,470 to 380,430 with a sag of 34, the fifth of
    // nine flags has share .5 and hangs at 180,484.
    const [x, y] = [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share + sag * 4 * share * (1 - share)];
    return path(`M${x - 17},${y} h34 l-17,46Z`, edged(['#c9402c', '#e0a63c', '#2f7a6c', '#f3e3b8'][index % 4], '#3c1a1c', 1.6));
  });
  // The control point lies twice the sag below the middle, since such a curve goes just half the
  // way to it. Change this and the flags leave their cord.
  return line(`M${from} Q${(from[0] + to[0]) / 2},${(from[1] + to[1]) / 2 + sag * 2} ${to}`, '#3c1a1c', 3.4) + flags.join('');
}

function range(): Picture {
  const roll = dice(23);
  // Ninety blades in a single path, each with four numbers from the roll: where it stands, how it
  // bends and where its tip leans.
  const blades = Array.from({ length: 90 }, () => `M${roll() * 720},${900 + roll() * 640} q${roll() * 8 - 4},-14 ${roll() * 10 - 5},-22`).join('');
  // From the sky to the nearest things. The pale lane and its two edge lines share their corners,
  // and both cords of pennants meet at 380,430, so these numbers must move together.
  return page(heaven(dusk, 560, 330) + ridge({ y: 700, rise: 260, seed: 51, colour: '#7a5470', haze: '#f0b27e', depth: 150 }) + cloud(140, 560, 1.9, .5)
    + ridge({ y: 780, rise: 170, seed: 97, colour: '#4a3a5c', haze: '#c47a68', depth: 120, pines: 9 }) + pavilion(80, 748, 1.25) + pavilion(654, 752, 1.15) + cloud(420, 770, 2.5, .35)
    + between('lawn', 780, 1560, [0, '#c98a5a'], [.12, '#6d7a52'], [.45, '#35594c'], [1, '#14302f']) + path('M0,806 Q360,764 720,806 V1560 H0Z', tone('url(#lawn)'))
    + path('M276,796 L444,796 700,1560 H20Z', tone('#f0c88a', .16)) + line('M276,796 L20,1560 M444,796 L700,1560', '#ffe2a8', 3, 'opacity=".35"') + line(blades, '#a9c08a', 2, 'opacity=".4"')
    + pennants([-20, 470], [380, 430], 34, 9) + pennants([380, 430], [740, 478], 30, 8) + banner(34, 1010, 1) + banner(686, 1010, -1)
    + [[10, 240, .9], [600, 224, .95]].map(([x, y, size]) => circle(x + 55 * size, y + 78 * size, 120 * size, tone('url(#glow)', .75)) + at(x, y, ornaments.lantern.body, `scale(${size})`)).join(''));
}

pictureFiles(inThree('ui/swingGift', range, { up: 'lf_bg_jwxfUp', middle: 'lf_bg_jwxf', down: 'lf_bg_jwxfDown' }));

// ---- the board

/** Of plaited straw in a frame of wood, on two legs. */
function board(): Picture {
  // Radii from 238 down to 28 in steps of 21, light and dark in turn.
  const rings = Array.from({ length: 11 }, (_, index) => circle(262, 262, 238 - index * 21, outline(index % 2 ? '#a8713a' : '#e9c07a', 3, .55))).join('');
  // The legs come first, so that the disc hides their tops; side spreads them outwards. The
  // sixteen studs sit at radius 249, on the rim between the wood's edge at 256 and the straw's at
  // 242.
  return picture(524, 640, down('leg', [0, '#8a5a36'], [1, '#3a2018']) + [[96, -1], [428, 1]].map(([x, side]) => path(`M${x - 14},440 h28 L${x + side * 34 + 14},630 h-28Z`, edged('url(#leg)', '#24130d', 3))).join('')
    + ellipse(262, 628, 470, 20, tone(night, .35)) + circle(262, 268, 258, tone(night, .4)) + circle(262, 262, 256, edged('#6d3a20', 'url(#gold)', 5)) + round('straw', [0, '#f4d798'], [.75, '#d3a25c'], [1, '#a06e34'])
    + circle(262, 262, 242, edged('url(#straw)', '#4a2612', 4)) + rings + circle(262, 262, 249, outline('#f7e2a8', 1.6, .5))
    + Array.from({ length: 16 }, (_, index) => at(262, 262, circle(0, -249, 4.5, edged('url(#gold)', '#3c230c', 1.2)), `rotate(${index * 22.5})`)).join(''));
}

/** Under a prize: the rings of a target. */
const ring = picture(132, 132, circle(66, 69, 62, tone(night, .35)) + circle(66, 66, 62, edged('#f6ecd2', '#4a2612', 3)) + circle(66, 66, 53, outline('#2f6a62', 9)) + circle(66, 66, 40, outline('#f6ecd2', 8)) + circle(66, 66, 34, tone('#b23a28')));

/** Its arrow still sticks in it. */
const hit = picture(96, 96, circle(48, 50, 34, tone(night, .45)) + circle(48, 48, 34, edged('url(#jade)', 'url(#gold)', 4)) + line('M31,49 L44,61 66,36', '#fff8df', 9));

// ---- arrows

/** Along a line from 0, 0, where its tip is, back to the feathers. */
const arrow = (length: number): string => line(`M-12,0 H${-length}`, '#3c230c', 8) + line(`M-12,0 H${-length}`, '#d99a55', 4.4) + path('M2,0 L-20,-8 -14,0 -20,8Z', edged('#f2f8f8', '#28363f', 2))
  + path(`M${-length + 34},-1 L${-length + 8},-13 H${-length - 12} L${-length + 4},0 ${-length - 12},13 H${-length + 8} L${-length + 34},1Z`, edged('#e8623f', '#5c160c', 2)) + line(`M${-length + 28},0 H${-length - 4}`, '#ffe0a0', 2);

/** Leaves the bow for the upper right, with the wind behind it. */
const rising = picture(162, 150, `<linearGradient id="wind">${[[0, 0], [1, .9]].map(([offset, opacity]) => `<stop offset="${offset}" stop-color="#fff6d8" stop-opacity="${opacity}"/>`).join('')}</linearGradient>`
  + at(152, 47, path('M-10,-3 L-170,-9 V9 L-10,3Z', tone('url(#wind)', .8)) + arrow(112), 'rotate(-34)'));

/** Comes down upon a prize: its tip is at 8, 168. */
const falling = picture(86, 180, at(8, 168, path('M-16,-3 L-176,-8 V8 L-16,3Z', tone('#fff6d8', .3)) + arrow(132), 'rotate(110)'));

/**
 * Each stroke is drawn dark and wide, then bright and narrow, which leaves an edge of 2 on either
 * side. The four marks run from 38 to 70 and so cross the ring at its radius of 54.
 */
const aim = picture(150, 150, round('sight', [0, '#fff3c4', 0], [.7, '#ffb04d', .18], [1, '#ffb04d', 0]) + circle(75, 75, 75, tone('url(#sight)')) + circle(75, 75, 54, outline('#5c160c', 9, .7)) + circle(75, 75, 54, outline('#ffd45e', 5))
  + [0, 90, 180, 270].map(turn => at(75, 75, line('M0,-70 V-38', '#5c160c', 9) + line('M0,-70 V-38', '#ffd45e', 5), `rotate(${turn})`)).join('') + circle(75, 75, 5, edged('#ff6a3d', '#5c160c', 2)));

// ---- the archer

/** In his hand, as it lies to the right of it: the string is drawn so far. */
const bow = (pull: number, isNocked: boolean): string => line('M-20,-78 Q-4,-72 2,-44 Q10,-18 5,0 Q10,18 2,44 Q-4,72 -20,78', '#2b140c', 11) + line('M-20,-78 Q-4,-72 2,-44 Q10,-18 5,0 Q10,18 2,44 Q-4,72 -20,78', '#b5652f', 6.4)
  + line('M3,-40 Q8,-18 4,-9 M3,40 Q8,18 4,9', '#f7d08a', 2.4) + rect(-1, -12, 11, 24, 4, edged('url(#gold)', '#3c230c', 1.6)) + line(`M-20,-78 L${-20 - pull},0 L-20,78`, '#fff6df', 2.2) + (isNocked ? at(52, 0, arrow(72 + pull)) : '');

/**
 * How far the string is drawn back. In bows these come after the empty one, so pulls[0] is picture
 * 1: nocked, but not yet drawn. The arrow's length is 72 + pull with its tip fixed at 52, so the
 * shaft ends at -20 - pull, right on the string.
 */
const pulls = [0, 12, 24, 36, 48, 58];
/** At rest; drawn further and further; and without its arrow. */
const bows = [bow(0, false), ...pulls.map(pull => bow(pull, true))];

const calm: Pose['bones'] = { armFront: [0, 0, -.35], foreFront: [0, 0, .3], weapon: [0, 0, -.3], armBack: [0, 0, .1] };
const raised: Pose['bones'] = { hips: [0, 2], chest: [0, 0, -.06], armFront: [0, 0, -1.6], foreFront: [0, 0, .5], weapon: [0, 0, .07], armBack: [0, 0, -.9], foreBack: [0, 0, -1.3], footFront: [9, 0], footBack: [-9, 0] };
/**
 * Builds on raised, and what is named after the spread wins. The front forearm, the bow's turn and
 * the feet carry over, so a change to those in raised shows here and in loosed as well.
 */
const full: Pose['bones'] = { ...raised, hips: [-4, 4], chest: [0, 0, -.12], head: [-2, 0, -.06], armFront: [0, 0, -1.54], armBack: [0, 0, .95], foreBack: [0, 0, -2.6] };
const loosed: Pose['bones'] = { ...full, chest: [0, 0, -.2], armFront: [0, 0, -1.62], armBack: [0, 0, 1.25], foreBack: [0, 0, -1.5] };

const base = heroOf('304010');
/**
 * Copies the figure and its weapon part rather than writing into base. The pictures are swapped
 * for the bows, so that the motion can choose among them by index.
 */
const archer: Figure = { ...base, parts: base.parts.map(part => part.name === 'weapon' ? { ...part, pictures: bows } : part) };

/** The arrow leaves the string after 0.8 of 1.44 seconds. */
const release = .8 / 1.44;
/**
 * Keys are shares of the whole motion. He is fully drawn at about .496, holds until the release at
 * about .556, has let go by .606, and ends in the pose he began with.
 */
const pose = through([[0, calm], [.16, raised], [release - .06, full, { ease: land }], [release, full], [release + .05, loosed, { ease: rush }], [.78, loosed], [1, calm]]);
const drawing: Motion = { seconds: 1.44, at: share => {
  // Runs from 0 at share .16 to 1 at release - .06, the same span in which the pose goes from
  // raised to full. Outside it the clamp holds the ends.
  const drawnBy = Math.min(1, Math.max(0, (share - .16) / (release - .22)));
  // Before .1 and from the release on, the empty bow; between them, pictures 1 to 6. The easing is
  // the one the pose uses, so string and hand keep together.
  return { ...pose(share), pictures: { weapon: share < .1 || share >= release ? 0 : 1 + Math.round(land(drawnBy) * (pulls.length - 1)) } };
} };
const slots = archer.parts.map(({ name, alpha = 1 }) => ({ name, alpha }));
const frames = framesOf(archer.rig, slots, drawing);
/** Every second frame of the motion is painted. */
const step = 2;

const size = 1.12;
/**
 * His feet are at 0, 0, and the scale works from there; the shadow keeps its own size, so it must
 * be fitted by hand if size changes.
 */
const standing = (values: number[]) => ellipse(0, 0, 104, 18, tone(night, .4)) + at(0, 0, drawn(archer, values), `scale(${size})`);

/** Where he stands in his picture. */
const [feetX, feetY] = [96, 250];

sheet('archery', {
  jwxf_board: board(), jwxf_ring: ring, jwxf_hit: hit, jwxf_arrow_up: rising, jwxf_arrow_down: falling, jwxf_aim: aim,
  jwxf_archer: picture(230, 270, at(feetX, feetY, standing(frames[0]))),
});

/** What is seen of a shot; both are put where the page has fixed it. */
export const archeryShows: Record<string, Effect> = {
  archer: { size: [260, 300], frames: Math.ceil(frames.length / step), rate: rate / step, isFine: true, right: 80, ground: 30, draw(time) {
    // At time 1 the product equals the count of frames, one past the last, hence the cap.
    const frame = Math.min(frames.length - 1, Math.round(time * frames.length));
    // Brightest at release + .02, and gone .071 to either side. At the release itself it is
    // already .72.
    const flash = Math.max(0, 1 - Math.abs(time - release - .02) * 14);
    // Comes to -34, 96. The 80 and the 30 are the same as right and ground above and must change
    // with them. The glint is placed outside of this shift.
    return at(feetX - 50 - 80, 826 + feetY - 1010 + 30, standing(frames[frame])) + (flash ? glint(56, -64, 34 * flash, '#fffbe2') : '');
  } },

  /** Light leaps from prize to prize, ever slower. It is shown twice as large. */
  lots: { size: [256, 256], frames: 27, rate: 15, draw(time, [light, hue]) {
    // Made anew for every frame, so that each one deals the same places; a roll kept between
    // frames would scatter the light.
    const roll = dice(31);
    // The starts move apart: the second jump comes at about .05, the last at about .79, where the
    // light then stays to the end. Places run from 0 to 8.
    const jumps = Array.from({ length: 12 }, (_, index) => ({ from: 1 - (1 - index / 12) ** .62, place: Math.floor(roll() * 9) }));
    // The first jump starts at exactly 0, so from time 0 on there is one to be found.
    const now = jumps.findLastIndex(({ from }) => from <= time);
    // Full until five sixths of the time, then down to nothing at the end.
    const fade = Math.min(1, (1 - time) * 6);
    // The oldest trace is painted first, so the present light lies on top.
    return [2, 1, 0].map(ago => {
      const jump = jumps[now - ago];
      // Early on there are no earlier jumps to show. A trace on the lit prize itself is left out
      // too; the test for ago keeps the present light from being dropped by comparison with
      // itself.
      if (!jump || ago && jumps[now].place === jump.place) return '';
      // Column and row around the middle: place 5 is column 2 and row 1, thus 78, -2.
      const [x, y] = [(jump.place % 3 - 1) * 78, (Math.floor(jump.place / 3) - 1) * 75 - 2];
      const strength = fade * [1, .4, .15][ago];
      return circle(x, y, 46, tone('url(#spot)', .75 * strength)) + circle(x, y, 33, outline(hue, 5, .8 * strength)) + circle(x, y, 33, outline(light, 2, strength))
        + (ago ? '' : [0, 1, 2, 3].map(index => glint(x + 33 * sin((time * 3 + index / 4) * 2 * PI), y + 33 * Math.cos((time * 3 + index / 4) * 2 * PI), 7, light, fade)).join(''));
    }).join('');
  } },
};
