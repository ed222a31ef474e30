/** What a buff looks like while it lasts: small loops over the head, around the body or at the feet. */
import { at, circle, ellipse, glint, line, outline, path, rect, symbol, tone } from '../../../draw.ts';
import type { Effect } from '../../effects.ts';
import { along, cos, fade, faded, flames, leaf, many, motes, onRing, type Point, rush, sin, spot, stroke, wave, whole } from './strokes.ts';

/** A loop that ends as it begins. */
const loop = (size: Effect['size'], draw: Effect['draw'], more: Partial<Effect> = {}): Effect =>
  ({ size, frames: 12, rate: 12, draw, ...more });

/**
 * The paint order puts the line beneath the fill, so only its outer half shows and the shape
 * itself is not thinned.
 */
const framed = (fill: string, edge: string, width: number) =>
  `fill="${fill}" stroke="${edge}" stroke-width="${width}" stroke-linejoin="round" paint-order="stroke"`;

/** A symbol with a broad line around it. */
const badge = (shape: string, x: number, y: number, size: number, colour: string, edge: string) =>
  symbol(shape, x, y, size, edge, `stroke="${edge}" stroke-width="50" stroke-linejoin="round"`) + symbol(shape, x, y, size, colour);

// ---- over the head

const star = 'M0,-10 L2.9,-3.4 10,-3 4.5,1.6 6.3,8.6 0,4.8 -6.3,8.6 -4.5,1.6 -10,-3 -2.9,-3.4Z';

/** Stars circle around it; those behind it are smaller. */
const dizzy = loop([110, 52], (time, [light, hue, deep]) => {
  // Sorted by height on the ring, so that the stars behind are painted first and the near ones
  // cover them. After one loop each star stands where the next one began, which hides the seam.
  const turns = [0, 1, 2, 3].map(index => (index + time) / 4).sort((a, b) => sin(a * whole) - sin(b * whole));
  return turns.map(turn => {
    const [x, y] = onRing(turn, 42, 12);
    // Depth by size: .7 at the back of the ring, where y is -12, and 1.3 at the front.
    return stroke(along(share => onRing(turn - share * .13, 42, 12), 1, 0, 8), 6, tone(hue, .7), .9)
      + at(x, y, path(star, framed(light, deep, 2.6)), `scale(${1 + .3 * y / 12})`);
  }).join('');
});

/** Its breath rises from it. */
const asleep = loop([100, 90], (time, [light, , deep]) => [0, 1, 2].map(index => {
  // Each letter goes a third of its way in one loop and ends where the next one began; the last
  // ends unseen, since wave is nil there.
  const way = (time + index) / 3;
  const letter = 'M-8,-8 H8 L-8,8 H8';
  // Faded cuts the doubled wave off at 1, so a letter is fully there from a sixth to five sixths
  // of its way.
  return faded(2 * wave(way), at(-18 + 44 * way + 4 * sin(way * 9), 34 - 66 * way, line(letter, deep, 8) + line(letter, light, 4.2),
    `scale(${.45 + .6 * way}) rotate(${-12 + 14 * way})`));
}).join(''), { rate: 9 });

/** A face of terror trembles there. */
const fear = loop([84, 80], (time, [light, hue, deep]) => {
  // Three whole trembles to a loop. A fraction here would make the face jump when the loop starts
  // again.
  const x = -23 + 1.6 * sin(time * whole * 3);
  return spot(0, 0, 38 + 3 * sin(time * whole), .75) + badge('terror', x, -23, 46, sin(time * whole) > 0 ? light : hue, deep);
});

/** A slip of paper with a spell forbids to speak. */
const sealed = loop([70, 90], (time, [light, hue, deep]) => {
  // The slip hangs down from 0, 0, the middle of its upper edge, so that the rotation below swings
  // it from the pin and not about its centre.
  const paper = rect(-17, 0, 34, 66, 3, framed('#ffe9a6', '#8a4a12', 2.5)) + rect(-13, 4, 26, 58, 2, outline('#c9452c', 1.4))
    + line('M-7,12 H7 M0,12 V24 M-8,24 H8 M-6,24 Q-9,36 7,33 Q-3,42 7,50 M-4,50 Q0,58 5,55', '#b3301f', 3);
  return spot(0, 4, 34, .7 + .2 * sin(time * whole)) + at(0, -34, paper, `rotate(${5 * sin(time * whole)})`) + circle(0, -34, 4, tone(deep))
    + glint(15, -26, 10 * wave(time), light) + glint(-14, 26, 8 * wave((time + .5) % 1), hue);
});

/** A sign that waits for the next blow. */
const mark = loop([70, 70], (time, [light, hue, deep]) => {
  const sign = circle(0, 0, 24, outline(hue, 2.5)) + path('M0,-24 L6,-6 24,0 6,6 0,24 -6,6 -24,0 -6,-6Z', framed(light, deep, 3));
  // A quarter turn is enough for a loop: the sign has four equal points and looks the same after
  // 90 degrees.
  return spot(0, 0, 33, .8) + at(0, 0, sign, `rotate(${time * 90})`) + circle(0, 0, 5, tone(deep));
});

/** He has seen his enemy: a stroke springs up, trembles, and goes. */
const noticed: Effect = { size: [90, 110], frames: 18, rate: 18, ground: 54, draw(time, [light, hue, deep]) {
  // Overshoots and settles. Rush is full at .22, and the extra wave between .1 and .35 peaks at
  // about the same moment, so grown reaches 1.28 and the scale about 1.22 before it returns to 1.
  const grown = rush(time / .22) + .28 * wave((time - .1) / .25);
  const body = 'M-9,-50 Q0,-56 10,-50 Q8,-22 3,0 Q0,3 -3,0 Q-8,-22 -9,-50Z M-7,12 A7.5,7.5 0 1 0 8,12 A7.5,7.5 0 1 0 -7,12Z';
  const flicks = [-1, 1].map(side => line(`M${side * 18},-30 L${side * 30},-40 M${side * 17},-12 L${side * 29},-12`, hue, 4.5)).join('');
  // The trembling weakens with the time left, the small strokes at the sides last only for the
  // first half, and the whole fades from .72 on. It plays as a single run, not as a loop.
  return faded(fade(time, .72), at(0, 30, spot(0, -22, 40, .55) + faded(wave(time / .5), flicks) + path(body, framed(light, deep, 9))
    + path(body, tone(hue)) + path('M-5,-47 Q-1,-50 2,-48 Q0,-26 -1,-10 Q-5,-24 -5,-47Z', tone(light, .8)),
  `scale(${(.2 + .8 * grown).toFixed(2)}) rotate(${(7 * sin(time * whole * 3) * (1 - time)).toFixed(1)})`));
} };

// ---- around the body

/** Small lightnings crackle. */
const sparks = loop([150, 180], (time, [light, hue]) => many(5, 3 + Math.round(time * 12) * 5, roll => {
  const turn = roll() * whole;
  // Five corners, .2 radians apart, follow the outline of the body for .8 radians; the rolls push
  // them outwards by up to 16. The glow below sits on the third corner, so there must be at least
  // three.
  const points = Array.from({ length: 5 }, (_, index): Point => {
    const way = turn + index * .2;
    return [cos(way) * (54 + roll() * 16), sin(way) * (70 + roll() * 14)];
  });
  const way = `M${points.map(point => point.map(Math.round).join()).join(' L')}`;
  return line(way, hue, 7, 'opacity=".55"') + line(way, light, 2.8) + spot(points[2][0], points[2][1], 15, .7);
}));

/** Whirls circle before the eyes. */
const confused = loop([150, 60], (time, [light, hue, deep]) => ellipse(0, 0, 108, 28, outline(hue, 2, .6)) + [0, 1, 2].map(index => {
  const [x, y] = onRing((index + time) / 3, 54, 14);
  // The darker swirl is larger and the bright one lies slightly above its centre, which leaves a
  // rim that is thicker below.
  return symbol('magic-swirl', x - 16, y - 16, 32, deep) + symbol('magic-swirl', x - 14, y - 15, 28, index % 2 ? hue : light);
}).join(''), { ground: 52 });

/** Leaves wind upwards. */
const leaves = loop([150, 190], (time, [light, hue]) => many(7, 9, (roll, index) => {
  // Seven leaves at even distances on one way upwards. A leaf that passes the top starts again at
  // the feet, and there its size is nil, so the jump stays hidden.
  const way = (time + index / 7) % 1;
  const turn = (way + index / 7 + roll() * .1) * whole;
  // A quarter larger in front of the body and a quarter smaller behind it, as the sine also lowers
  // or lifts the leaf.
  const size = wave(way) * (1 + .25 * sin(turn));
  return at(cos(turn) * 56, 82 - way * 164 + 10 * sin(turn), leaf(9, hue, light), `rotate(${turn * 80}) scale(${size.toFixed(2)})`);
}) + motes(time, 9, 110, [80, -80], [light, hue], 6) + ellipse(0, 84, 120, 28, tone('url(#spot)', .5)), { ground: 84, rate: 10 });

/** A thin shell of light. */
const aura = loop([170, 210], (time, [light, hue]) => {
  const breath = 1 + .02 * sin(time * whole);
  const shell = (look: string, more = 0) => ellipse(0, 0, 148 * breath + more, 188 * breath + more, look);
  // Each light runs half a round per loop, and the two start half a round apart, so each ends
  // where the other began. The radii 74 and 94 are half the shell's 148 and 188; keep them in
  // step, or the lights leave its edge.
  const runner = (start: number) =>
    stroke(along(share => onRing(time / 2 + start + share * .22, 74 * breath, 94 * breath), 0, 1, 18), 9, tone(light, .95), .8);
  return shell(tone(hue, .07)) + shell(outline(hue, 5, .5)) + shell(outline(light, 1.6, .8), 2) + runner(0) + runner(.5)
    + path('M-52,-50 Q-38,-78 -8,-84 Q-34,-66 -52,-50Z', tone(light, .7));
}, { rate: 10 });

/** Anger burns as high as the shoulders. */
const anger = loop([160, 200], (time, [light, hue, deep]) =>
  flames(time, 88, [-52, -28, 0, 28, 52], [[deep, 150, 40, .5], [hue, 116, 30, .55], [light, 70, 18, .5]])
  + motes(time, 9, 120, [70, -90], [light, hue], 7));

// ---- at the feet

const crystals = [[-58, 34, -22], [-34, 62, -9], [0, 46, 3], [32, 68, 9], [58, 38, 22], [-14, 34, -5], [18, 30, 8]];

/** Ice holds them. */
const frozen = loop([170, 110], (time, [light, hue, deep]) => crystals.map(([x, high, lean]) => {
  // The lit and the dark face reuse corners of the body, worked out from the same height, so they
  // fit a crystal of any size. A change to one corner has to be made in all the paths that share
  // it.
  const [body, lit, dark] = [
    `M-15,4 L-12,${-high * .7} 0,${-high} 12,${-high * .62} 15,4Z`, `M-15,4 L-12,${-high * .7} 0,${-high} -2,${-high * .55} 0,4Z`,
    `M6,4 L5,${-high * .5} 12,${-high * .62} 15,4Z`,
  ];
  return at(x, 42, path(body, `fill="${hue}" fill-opacity=".72" stroke="${light}" stroke-width="1.8"`) + path(lit, tone(light, .75))
    + path(dark, tone(deep, .4)), `rotate(${lean})`);
}).join('') + ellipse(0, 46, 150, 16, tone(light, .7)) + glint(-34 + 60 * time, -8 + 8 * sin(time * 9), 17 * wave(time), '#ffffff'),
{ ground: 42, rate: 8 });

/**
 * Layers go from the deepest to the brightest. The outer tongues are lower, as flames takes off a
 * share of the distance: at 46 the deep layer keeps 1 - 46 / 110, about 45 of 78.
 */
const burning = loop([150, 100], (time, [light, hue, deep]) => ellipse(0, 40, 130, 26, tone('url(#spot)', .8))
  + flames(time, 42, [-46, -24, 0, 23, 46], [[deep, 78, 30, .85], [hue, 60, 24, .95], [light, 35, 15, 1]])
  + motes(time, 8, 110, [30, -44], [light, hue], 6), { ground: 40 });

// ---- beside the bars over the head

const small = (draw: Effect['draw']): Effect =>
  loop([46, 46], (time, tint) => spot(0, 0, 22, .6 + .25 * sin(time * whole)) + draw(time, tint), { isFine: true });

/** A peach blossom, for sworn brothers. */
const sworn = small((time, [light, , deep]) => [0, 72, 144, 216, 288].map(turn =>
  at(0, 0, path('M0,-2 C-9,-6 -8,-16 -2.5,-17.5 L0,-15 2.5,-17.5 C8,-16 9,-6 0,-2Z', framed('#ffb3c4', '#a83a5c', 2)),
    `rotate(${turn + 6 * sin(time * whole)})`)).join('') + circle(0, 0, 3.6, framed(light, deep, 2)));

const arrowed = (shape: string, way: 1 | -1) => small((time, [light, hue, deep]) => {
  const arrow = path('M0,-9 L8,0 H3.4 V8 H-3.4 V0 H-8Z', framed(hue, deep, 2));
  // The sign of way both flips the arrow and turns its motion round, so each arrow first moves the
  // way it points: up for 1, down for -1.
  return badge(shape, -15, -17, 28, light, deep)
    + at(11, 8 - way * 3 * sin(time * whole), arrow, `scale(1 ${way})`);
});
const stronger = arrowed('crossed-swords', 1);
const weaker = arrowed('broken-heart', -1);

/**
 * All of these come from loop and can run on without end, except noticed, which has a beginning
 * and an end.
 */
export const states = {
  noticed, dizzy, asleep, fear, sealed, mark, sparks, confused, leaves, aura, anger, frozen, burning, sworn, stronger, weaker,
};
