/** The powers of nature. Those that come out of the ground have their own 0 some 60 above it. */
import { at, circle, edged, ellipse, glint, line, outline, path, rect, symbol, tone } from '../../../draw.ts';
import type { Effect } from '../../effects.ts';
import { along, clamp, cos, during, fade, faded, flame, leaf, many, max, motes, PI, type Point, rush, sin, splinters, spot, stroke, wave,
  whole } from './strokes.ts';

/** Light on the ground, as wide as it has become. */
const glow = (y: number, wide: number, strong: number): string =>
  strong > 0 ? ellipse(0, y, wide, wide * .26, tone('url(#spot)', strong)) : '';

/** Flames leap up around the feet and close over the head. */
const fire: Effect = { size: [180, 230], ground: 88, frames: 14, rate: 24, draw(time, [light, hue, deep]) {
  // Reaches its height near time .49 and is almost nothing again from .98 on. Wave clamps before
  // it takes the sine, so the power .6 never meets a negative number, which would give NaN; it
  // makes the fire rise steeply and stay high.
  const strong = wave(time * 1.02) ** .6;
  const tongues = (count: number, seed: number, high: number, wide: number, colour: string, opacity: number) => many(count, seed,
    (roll, index) => {
    // Spreads the tongues evenly from edge to edge: 7 of them over 116 stand from -58 to 58. The
    // division needs a count of at least 2.
    const x = (index / (count - 1) - .5) * wide;
    const flicker = .72 + .28 * sin((time * 3 + roll()) * whole);
    // The outermost tongues, at half of wide, keep 1 - (1 / 1.5) ** 2, or about .56 of the height:
    // 93 of 168 when the flicker is at its fullest.
    const tall = high * (1 - (2 * x / (wide * 1.5)) ** 2) * flicker * strong;
    return tall > 4 ? at(x, 88 - 6 * cos(x / wide * PI), flame(tall, 34 * (.7 + roll() * .5), sin((time * 2 + roll()) * whole) * .5,
      colour, opacity)) : '';
  });
  // Painted from back to front, each layer lower and narrower than the one before, so that the
  // deep colour stays visible as a rim around the bright core.
  return glow(88, 170, strong) + spot(0, 30, 84, .55 * strong) + tongues(7, 4, 168, 116, deep, .75) + tongues(6, 9, 128, 88, hue, .9)
    + tongues(5, 14, 84, 58, light, .95) + motes(time, 14, 130, [70, -110], [light, hue], 8 * strong);
} };

/** Crystals of ice shoot up, stand, and burst. */
const ice: Effect = { size: [200, 220], ground: 84, frames: 15, rate: 24, draw(time, [light, hue, deep]) {
  const grown = rush(during(time, 0, .3));
  const gone = during(time, .62, 1);
  // Each row holds the foot's x, the full height and the lean in degrees. Later rows are painted
  // over earlier ones and also start later.
  const crystals = ([[-62, 62, -26], [58, 70, 24], [-34, 112, -13], [36, 104, 15], [0, 150, 2], [-14, 62, -9], [20, 54, 12]] as const)
    .map(([x, high, lean], index) => {
      // Every crystal lags .05 behind the one before it. The factor 1.25 lets the first six reach
      // their full height; the seventh ends at 1.25 - .3 = .95 of 54, about 51.
      const tall = high * clamp(grown * 1.25 - index * .05);
      // Taken from the full height and not from the present one, so a crystal has its final width
      // from the start and only shoots upwards.
      const half = 9 + high * .07;
      return at(x * (1 + .2 * gone), 84 - 4 * cos(x / 40),
        path(`M${-half},0 L${-half * .8},${-tall * .72} 0,${-tall} ${half * .8},${-tall * .66} ${half},0Z`, tone(hue, .88))
        + path(`M${-half},0 L${-half * .8},${-tall * .72} 0,${-tall} ${-half * .1},${-tall * .6} 0,0Z`, tone(light, .92))
        + path(`M${half * .4},0 L${half * .35},${-tall * .6} ${half * .8},${-tall * .66} ${half},0Z`, tone(deep, .55)),
        `rotate(${lean})`);
    }).join('');
  const snow = many(9, 21, (roll, index) => {
    const angle = index / 9 * whole + roll();
    const far = (40 + roll() * 46) * rush(gone);
    const size = 22 * (.5 + roll() * .6) * (1 - gone);
    // Half the size is taken off to keep the shrinking flake centred on its way. Nothing is drawn
    // until the burst begins at .62, but all three rolls have been taken by then, so the dice run
    // alike in every frame.
    return gone ? symbol('snowflake-1', cos(angle) * far - size / 2, 10 + sin(angle) * far - size / 2, size, light) : '';
  });
  return glow(84, 180, wave(time) * .9) + ellipse(0, 84, 170 * grown, 40 * grown, outline(light, 3, fade(time, .5)))
    + faded((1 - gone) ** 1.2, crystals) + at(0, 10, splinters(gone, 16, 92, [light, hue])) + snow
    + (time < .4 ? glint(0, -56, 46 * wave(time / .4), light) : '');
} };

/** A bolt's way, with new corners in every frame. */
function jagged([fromX, fromY]: Point, [toX, toY]: Point, seed: number, swing: number, count = 9): Point[] {
  const points: Point[] = [];
  // Called only for its dice and its count: the corners gather in points, and the joined empty
  // strings are dropped.
  many(count, seed, (roll, index) => {
    const share = index / (count - 1);
    // The first and last points stay exactly where the caller put them, so a bolt meets its
    // target. Between them a swing of 62 moves a corner up to 31 sideways and, by the factor .2
    // below, about 6 up or down.
    const off = share === 0 || share === 1 ? 0 : (roll() - .5) * swing;
    points.push([fromX + (toX - fromX) * share + off, fromY + (toY - fromY) * share + off * .2]);
    return '';
  });
  return points;
}

/**
 * One way drawn three times, from a wide faint halo to a narrow bright core. A width of 11 gives
 * lines of 26.4, 14.3 and 6.6. Only the first two colours of the tint are used.
 */
const bolt = (points: Point[], width: number, [light, hue]: string[], strong: number): string => {
  const way = `M${points.map(point => point.map(Math.round).join()).join(' L')}`;
  return line(way, hue, width * 2.4, `opacity="${.35 * strong}"`) + line(way, hue, width * 1.3, `opacity="${.8 * strong}"`)
    + line(way, light, width * .6, `opacity="${strong}"`);
};

/** Where lightning strikes: it runs along the ground, and up around the body. */
function struck(time: number, tint: string[], ground: number): string {
  // Changes at every thirteenth of the time, so that the sparks jump to new places instead of
  // gliding: at .5 it is 3 + 6 = 9.
  const seed = 3 + Math.floor(time * 13);
  const sparks = many(7, seed, roll => {
    const from: Point = [(roll() - .5) * 120, ground - roll() * 130];
    return bolt(jagged(from, [from[0] + (roll() - .5) * 70, from[1] + (roll() - .5) * 50], seed + Math.floor(roll() * 90), 26, 5), 3,
      tint, fade(time, .4));
  });
  return ellipse(0, ground, 190 * rush(time), 46 * rush(time), outline(tint[1], 7 * (1 - time), 1 - time))
    + glow(ground, 170, (1 - time) ** .7)
    + sparks + at(0, ground, splinters(time, 14, 92, [tint[0], tint[1]], .4));
}

/** Falls from the sky, twice in quick succession. */
const sky = (high: number): Effect['draw'] => (time, tint) => {
  // Where the bolt ends, 22 above the lower edge: 103 for a height of 250 and 168 for 380. The
  // ground given in thunder and strike has to agree with it.
  const ground = high / 2 - 22;
  const seed = 40 + Math.floor(time * 14);
  // The larger of two flashes. The first falls from 1 to 0 by about .38; the second peaks with .9
  // at .46 and spans .28 to .64. They cross near .32 at about .18, so the bolt dims between the
  // strokes but does not vanish.
  const strong = max(1 - time * 2.6, .9 - Math.abs(time - .46) * 5, 0);
  // The main bolt and its two branches take different seeds, or their corners would swing alike.
  // The light on the ground follows .06 later and goes on after the bolt is gone.
  return (strong > .05 ? bolt(jagged([26, -high / 2], [0, ground], seed, 62), 9 * strong + 2, tint, clamp(strong * 1.4))
    + bolt(jagged([8, -high * .2], [-54, high * .12], seed + 7, 30, 6), 3, tint, strong)
    + bolt(jagged([6, 0], [58, high * .22], seed + 9, 30, 6), 3, tint, strong) + spot(0, ground - 40, 74, .7 * strong) : '')
    + struck(during(time, .06, 1), tint, ground);
};

const thunder: Effect = { size: [200, 250], ground: 103, frames: 13, rate: 24, draw: sky(250) };
const strike: Effect = { size: [200, 380], ground: 168, frames: 13, rate: 20, draw: sky(380) };

/** A mist of poison that boils around its prey. */
const poison: Effect = { size: [200, 190], frames: 14, rate: 20, draw(time, [light, hue, deep]) {
  const puffs = many(11, 6, (roll, index) => {
    // Each puff starts up to .27 late by its own roll, and the last has run its course by about
    // .93, before the time is up.
    const own = clamp(time * 1.5 - roll() * .4);
    const angle = index / 11 * whole;
    const size = (30 + roll() * 18) * rush(own) * fade(own, .6);
    const [x, y] = [cos(angle + time) * (46 + 12 * own), sin(angle + time) * 34 + 16 - 34 * own];
    // Three circles make one puff: a shadow 5 lower, the body, and a highlight up to the left.
    return size > 1 ? circle(x, y + 5, size, tone(deep, .42)) + circle(x, y, size * .86, tone(hue, .45))
      + circle(x - size * .25, y - size * .3, size * .42, tone(light, .4)) : '';
  });
  const bubbles = many(10, 33, roll => {
    // Bubbles start over at the bottom once they reach the top. Their size follows wave and is nil
    // at both ends, so the jump is not seen.
    const way = (time * 1.2 + roll()) % 1;
    const [x, size] = [(roll() - .5) * 130, (4 + roll() * 6) * wave(way)];
    return size > 1 ? circle(x, 64 - way * 140, size, outline(light, 2, .9))
      + circle(x - size * .3, 64 - way * 140 - size * .3, size * .25, tone(light)) : '';
  });
  const skull = wave(during(time, .2, .95));
  return spot(0, 0, 88, .4 * wave(time)) + puffs
    + (skull ? symbol('dread-skull', -30, -48 - 16 * time, 60, light, `opacity="${(.8 * skull).toFixed(2)}"`) : '') + bubbles;
} };

/** A wave rolls over it, and breaks. */
const surge: Effect = { size: [230, 190], frames: 14, rate: 24, draw(time, [light, hue, deep]) {
  const [up, x] = [wave(time) ** .7, 62 - 110 * time];
  const size = 176 * (.55 + .45 * up);
  // Subtracting the size from 74 keeps the foot of the wave at one height while it grows from
  // about 97 to 176. The shift sets the three colours apart, so that each shows beside the next.
  const crest = (shift: number, colour: string, opacity: number) =>
    symbol('big-wave', x - size / 2 + shift, 74 - size + shift * .6, size, colour, `opacity="${(opacity * clamp(up * 1.6)).toFixed(2)}"`);
  const drops = many(20, 15, (roll, index) => {
    const own = clamp(time * 1.5 - roll() * .5);
    const far = rush(own) * (40 + roll() * 72);
    // Runs from -.12 to -.88 of PI, a fan that opens upwards because y grows downwards. The term
    // 90 * own * own in the next step then pulls the drops down, faster and faster.
    const angle = -PI * (.12 + roll() * .76);
    return own && own < 1 ? circle(cos(angle) * far, 46 + sin(angle) * far + 90 * own * own, (2 + roll() * 5) * (1 - own),
      tone(index % 3 ? light : hue)) : '';
  });
  const foam = stroke(along(share => [(share - .5) * 200 * rush(time * 1.4), 78 + 5 * sin(share * 14 + time * 9)]), 16 * fade(time, .4),
    tone(light, .85));
  // The back of the wave is lost in spray; all frames are one drawing, so that each needs a mask of its own.
  const back = `back${Math.round(time * 100)}`;
  // White shows and black hides, so the left 8 percent of the wave is gone and its right half is
  // whole. The mask's bounds repeat the size of 230 by 190 around the middle; change them
  // together, or the wave is cut off.
  const spray = `<linearGradient id="spray"><stop offset=".08" stop-color="#000"/><stop offset=".5" stop-color="#fff"/></linearGradient>
    <mask id="${back}" maskUnits="userSpaceOnUse" x="-115" y="-95" width="230" height="190">${rect(x - size / 2, -95, size, 190, 0,
      tone('url(#spray)'))}</mask>`;
  return spot(0, 10, 90, .45 * up) + spray
    + `<g mask="url(#${back})">${crest(7, deep, .7)}${crest(0, hue, .95)}${crest(-4, light, .85)}</g>` + foam + drops;
} };

/** Stars fall on it, each with a long tail. */
const stars: Effect = { size: [220, 220], frames: 14, rate: 24, draw(time, [light, hue]) {
  return many(6, 19, (roll, index) => {
    // The stars set out .09 apart and fly for .42 each: the third, with index 2, is under way from
    // .18 to .6.
    const own = during(time, index * .09, .42 + index * .09);
    const [x, y] = [(roll() - .5) * 110 - 12, (roll() - .25) * 104];
    const [fromX, fromY] = [x + 64, y - 104];
    const place = (share: number): Point => [fromX + (x - fromX) * share, fromY + (y - fromY) * share];
    // The impact begins .02 before the flight ends, so that no gap opens between the two.
    const after = during(time, .4 + index * .09, .75 + index * .09);
    const [nowX, nowY] = place(own);
    // The tail covers the last half of the way already flown; max keeps it from reaching back
    // beyond the starting point.
    const flight = own > 0 && own < 1 ? stroke(along(place, max(0, own - .5), own, 6), 11, tone(hue, .85 * clamp(own * 3)), .9)
      + glint(nowX, nowY, 21 * clamp(own * 3), light) : '';
    return flight + (after > 0 && after < 1 ? spot(x, y, 40 * rush(after), 1 - after) + glint(x, y, 36 * (1 - after), light)
      + at(x, y, splinters(after, 7, 40, [light, hue])) : '');
  });
} };

/** Cold fires with hollow eyes close in on it. */
const ghost: Effect = { size: [210, 200], frames: 15, rate: 22, draw(time, [light, hue, deep]) {
  const wisps = [0, 1, 2, 3, 4].map(index => {
    const turn = index / 5 * whole + time * 4.2;
    // The circle closes from 86 to nothing between .15 and .8, slowly at first because of the
    // power 1.6. The wisps meanwhile go about two thirds of the way round.
    const far = 86 * (1 - during(time, .15, .8) ** 1.6);
    const size = clamp(time * 5) * fade(time, .72) * (index % 2 ? .8 : 1);
    const [x, y] = [cos(turn) * far, sin(turn) * far * .62 + 6];
    // Told from share 1 down to 0, so that the last point is the wisp itself. The stroke is
    // heaviest near its end, which puts the thick part at the head.
    const tail = along(share => [cos(turn - share * 1.1) * far, sin(turn - share * 1.1) * far * .62 + 6], 1, 0, 10);
    return size < .05 ? '' : stroke(tail, 20 * size, tone(deep, .5), .9) + at(x, y + 18 * size, spot(0, -18, 32, .8)
      + flame(54, 36, .35 * sin(time * 14 + index), hue, .95) + flame(38, 23, .3 * sin(time * 14 + index + 1), light)
      + ellipse(-5, -15, 6, 9, tone(deep)) + ellipse(6, -15, 6, 9, tone(deep)) + ellipse(.5, -6, 5, 5, tone(deep)),
      `scale(${size.toFixed(2)})`);
  }).join('');
  // Starts at .68, shortly before the wisps meet and while they begin to fade, so the flash takes
  // over from them.
  return wisps + (time > .68 ? spot(0, 0, 80 * rush(during(time, .68, 1)), fade(time, .68))
    + splinters(during(time, .68, 1), 12, 86, [light, hue]) : '');
} };

/** A whirlwind, with leaves in it. */
const wind: Effect = { size: [210, 220], frames: 14, rate: 24, draw(time, [light, hue]) {
  const strong = clamp(time * 6) * fade(time, .65);
  const rings = Array.from({ length: 8 }, (_, index) => {
    // The rings climb from 92 to -83 and widen from 34 to about 94, which gives the funnel; the
    // sine lets each one breathe by 6.
    const [y, wide] = [92 - index * 25, 34 + index * 8.5 + 6 * sin(time * 12 + index)];
    // Lower rings spin faster, 2.4 turns at the foot and 1.56 at the top, and each starts .23 of a
    // turn further on, so that their ends do not line up.
    const start = time * (2.4 - index * .12) + index * .23;
    const way = (share: number): Point => {
      const [x, down] = onTilt(start + share * .62, wide);
      return [x + 7 * sin(time * 9 + index), y + down];
    };
    return stroke(along(way), 9, tone(index % 2 ? hue : light, .85 * strong), .7)
      + stroke(along(way, -.1, .7), 20, tone(hue, .22 * strong), .6);
  }).join('');
  const blown = many(9, 28, (roll, index) => {
    const high = (time * 1.1 + roll()) % 1;
    // The same tilted circle as the rings use, so the leaves seem to be carried by them.
    const [x, down] = onTilt(time * 2.2 + roll(), 44 + high * 50);
    return at(x, 84 - high * 176 + down, leaf(9, index % 2 ? hue : light, light),
      `rotate(${time * 700 + index * 60}) scale(${strong.toFixed(2)})`);
  });
  return spot(0, 0, 80, .35 * strong) + rings + blown;
} };
/**
 * Used by wind further up, which works because draw is called only after this constant has been
 * set.
 */
const onTilt = (share: number, wide: number): Point => [cos(share * whole) * wide, sin(share * whole) * wide * .24];

/** Needles of rain, and rings where they fall. */
const rain: Effect = { size: [220, 210], frames: 14, rate: 24, draw(time, [light, hue, deep]) {
  const strong = fade(time, .7);
  return spot(0, 0, 84, .3 * wave(time)) + many(26, 41, (roll, index) => {
    const own = clamp(time * 2.6 - roll() * 1.3);
    const [x, ground] = [(roll() - .5) * 170, 62 + roll() * 34];
    const y = ground - 210 * (1 - own);
    // Has a roll of its own and is not tied to the needle of the same index: rings open between
    // about .38 and .62.
    const after = clamp((time * 2.6 - 1 - roll() * .6) * 1.4);
    // The slant: a needle begins 210 above its ground and 46 to the right of it, and comes down
    // exactly on x.
    const left = x + (ground - y) * .22;
    const needle = stroke([[left + 10, y - 44], [left + 4, y - 18], [left, y]], 6, tone(index % 3 ? light : hue, clamp((y + 62) / 60)), .8);
    const ring = ellipse(x, ground, 34 * after, 11 * after, outline(index % 4 ? light : deep, 2.5 * (1 - after), strong));
    // The choice comes last, after every drop has taken its four rolls, so that one drop's state
    // cannot shift the dice of the next. Only those with an odd index make rings.
    return (own > 0 && own < 1 ? needle : '') + (after > 0 && after < 1 && index % 2 ? ring : '');
  });
} };

/** The young moon swings down, and leaves its light. */
const moon: Effect = { size: [220, 210], frames: 14, rate: 24, draw(time, [light, hue, deep]) {
  const come = rush(during(time, 0, .45));
  const turn = 200 - 230 * come;
  const size = .55 + .5 * come + .25 * during(time, .5, 1);
  const crescent = 'M-34,-62 A70,70 0 1 0 62,34 A58,58 0 1 1 -34,-62Z';
  // The late angle holds a copy back on its swing. The deep one trails by up to 44 degrees and the
  // middle one by 20; both close up with the bright moon as come reaches 1.
  const shape = (colour: string, wide: number, opacity: number, late: number) =>
    faded(opacity, at(-4, 0, path(crescent, edged(colour, colour, wide)), `rotate(${turn + late}) scale(${size.toFixed(3)})`));
  const strong = fade(time, .6);
  return spot(0, 0, 96 * come, .75 * strong)
    + faded(strong, shape(deep, 10, .25, 44 * (1 - come)) + shape(hue, 8, .5, 20 * (1 - come)) + shape(light, 2, 1, 0))
    + motes(time, 14, 170, [80, -90], [light, hue], 9 * strong * come) + splinters(during(time, .4, 1), 12, 92, [light, hue]);
} };

/**
 * The keys are the names seen outside. Strike and surge differ from theirs because bolt and wave
 * already mean a function here.
 */
export const elements = { fire, ice, thunder, bolt: strike, poison, wave: surge, stars, ghost, wind, rain, moon };
