/** Heroes have come: a token breaks open, and cards fly out of its light and turn up. */
import { at, brush, circle, edged, line, outline, path, rect, tone } from '../../draw.ts';
import { placesOf, sizeOf, turnTimeOf } from '../../../src/features/draws/recruit/result/places.ts';
import { gleam } from '../paper.ts';
import {
  arriving, both, chance, comet, fanOfRays, gathering, gold, many, mix, pale, part, pulse, ringOfMarks, ringOfSigns, type Scene, shock, soft,
  spark, stage, whole,
} from './stage.ts';

/**
 * Draws the result of a recruitment in two kinds of show: opening lets a token fall, heat up and
 * burst, and cards sends one or ten cards from the middle to their places. Both are stages whose
 * scene is computed from the time alone, and both call burst to add the same named sparks to the
 * scene they have begun. Places, size and the moment of turning come from places.ts, so the flight
 * follows the layout given there. The cards here show their backs and vanish edge-on at that
 * moment.
 */
const { sin, cos, abs, PI } = Math;
const dark = '#0d2a33';

/**
 * Being solid and last in the list of opening, it covers the other layers. It is full until .05
 * seconds and gone at .5.
 */
const white = { name: 'white', picture: rect(-400, -900, 800, 1800, 0, tone('#fffdf2')), solid: true, fine: .02 };
const sparks = many(26, index => `spark${index}`);
/**
 * A stage whose effect calls burst needs these layers, as burst writes one entry for each of their
 * names.
 */
const sparkLayers = sparks.map(name => ({ name, picture: spark }));

/** They burst out of the middle, and sink. */
function burst(scene: Scene, time: number, from: number, y = 0): void {
  sparks.forEach((name, index) => {
    // Each spark lasts between .5 and .95 seconds and fades over its final .35.
    const last = from + .5 + .45 * chance(index, 2);
    const share = arriving(time, from, last);
    const way = index / sparks.length * whole + chance(index);
    const far = share * (170 + 300 * chance(index, 1));
    // The test for time is needed because part is 0 before the start: without it the sparks would
    // wait in the middle at full strength.
    scene[name] = [time < from ? 0 : 1 - part(time, last - .35, last), cos(way) * far, y + sin(way) * far + 60 * share ** 2, share * 3,
      ...both(1.7 - share)];
  });
}

// ---- the token

const cloudlet = (x: number, y: number) => line(`M${x - 18},${y} q0,-12 12,-12 q4,-12 14,-6 q12,-2 10,10 q8,2 4,10`, gold, 2.4);

/** "寻仙令": a plaque of jade, with a knot and tassels. */
const token = line('M0,-176 V-140 M0,152 V186', '#c8402c', 7) + circle(0, -182, 13, edged('#c8402c', gold, 4))
  + line('M-11,186 L-16,262 M-4,188 L-5,270 M4,188 L5,270 M11,186 L16,262', '#c8402c', 6) + circle(0, 178, 12, edged('url(#jade)', gold, 3))
  + path('M-58,-144 H58 L92,-106 V112 L58,150 H-58 L-92,112 V-106Z', edged('url(#gold)', '#5c2f0a', 5))
  + path('M-51,-128 H51 L77,-99 V104 L51,134 H-51 L-77,104 V-99Z', edged(dark, '#7a4a16', 3))
  + path('M-46,-118 H46 L67,-94 V99 L46,124 H-46 L-67,99 V-94Z', outline('#6fd0a6', 2.5, .8))
  + circle(0, 2, 56, edged('url(#jade)', gold, 4)) + circle(0, 2, 48, outline('#eafff2', 1.6, .6))
  + brush('仙', 0, 31, 86, `text-anchor="middle" ${edged(pale, '#0c3b33', 7)} paint-order="stroke"`)
  + cloudlet(-4, -78) + cloudlet(-4, 98);

const length = 2;

/** Out of the white comes a token; light breaks out of it, and it bursts. */
export const opening = stage([
  { name: 'signs', picture: ringOfSigns, fine: .8 },
  { name: 'marks', picture: ringOfMarks },
  { name: 'halo', picture: gleam(0, 0, 320, 320, gold, pale), fine: .2 },
  { name: 'rays', picture: fanOfRays, fine: .4 },
  { name: 'token', picture: token, solid: true, fine: 1.2 },
  { name: 'heat', picture: gleam(0, 0, 130, 190, gold, '#ffffff'), fine: .3 },
  { name: 'first', picture: shock, fine: .7 }, { name: 'last', picture: shock, fine: .7 },
  ...sparkLayers, white,
], { effect: [length, time => {
  // The token shrinks from 3.4 to its own size, as if falling from the viewer's side. It appears
  // at .12, when the white is still about .93 strong, which hides the sudden start.
  const fallen = gathering(time, .12, .5);
  const heat = soft(time, .75, 1.5);
  const bursting = arriving(time, 1.5, length);
  // Takes signs, marks, halo and rays down to nothing exactly at the end.
  const gone = 1 - part(time, 1.72, length);
  // Up to 7 units aside, growing with heat; as heat is 0 until .75, the shaking starts there,
  // though the test opens at .55.
  const tremble = time > .55 && time < 1.5 ? 7 * heat * sin(time * 95) : 0;
  const scene: Scene = {
    white: [1 - soft(time, .05, .5)],
    signs: [soft(time, 0, .5) * gone, 0, 0, time * .9, ...both(1.12 - .3 * heat + 1.6 * bursting)],
    marks: [soft(time, 0, .5) * gone, 0, 0, -time * 1.3, ...both(1.35 - .25 * heat + 1.2 * bursting)],
    halo: [(.35 + .65 * heat) * gone, 0, 0, 0, ...both(.8 + .5 * heat + bursting)],
    rays: [soft(time, .6, 1.3) * gone, 0, 0, time * .8, ...both(.35 + .65 * heat + .9 * bursting)],
    token: [time < .12 || time > 1.56 ? 0 : 1, tremble, 0, .02 * tremble, ...both(mix(3.4, 1, fallen) + .12 * heat)],
    heat: [heat * (1 - part(time, 1.55, 1.9)), 0, 0, 0, ...both(.5 + .8 * heat + 2.4 * bursting)],
    first: [time < .48 ? 0 : 1 - part(time, .5, .95), 0, 0, 0, ...both(.8 + 3.4 * arriving(time, .48, .95))],
    last: [time < 1.5 ? 0 : 1 - bursting, 0, 0, 0, ...both(.5 + 5 * bursting)],
  };
  // The same 1.5 at which bursting starts; change them together.
  burst(scene, time, 1.5);
  return scene;
}] });

// ---- cards

/** The back of a card, as large as the heroes' own. */
const back = rect(-80, -110, 160, 220, 15, edged('url(#gold)', '#5c2f0a', 2)) + rect(-74, -104, 148, 208, 11, edged(dark, '#7a4a16', 2))
  + rect(-67, -97, 134, 194, 8, outline('#6fd0a6', 1.6, .7)) + circle(0, 0, 50, outline(gold, 2.5)) + circle(0, 0, 43, outline(gold, 1.2, .7))
  + at(0, 0, ringOfSigns, 'scale(.17)')
  + path('M0,-32 A32,32 0 0 1 0,32 A16,16 0 0 1 0,0 A16,16 0 0 0 0,-32Z', tone(pale)) + circle(0, 0, 32, outline(pale, 2.4))
  + circle(0, 16, 4.5, tone(pale)) + circle(0, -16, 4.5, tone(dark))
  + at(0, -73, cloudlet(-4, 4), 'scale(.9)') + at(0, 80, cloudlet(-4, 4), 'scale(.9)');

/** They leave the middle one after the other, come to rest in their places, and turn all at once. */
function cards(count: number, seconds: number) {
  const places = placesOf(count);
  const size = sizeOf(count);
  // From milliseconds to seconds. It has to lie before the end of the show, or after would have no
  // time to run from 0 to 1.
  const turning = turnTimeOf(count) / 1000;
  const names = places.map((_, index) => `card${index}`);
  // Trails lie under all the cards and lights above them, so a card never flies behind another's
  // trail.
  return stage([
    { name: 'core', picture: gleam(0, 0, 150, 150, gold, '#ffffff'), fine: .3 },
    ...names.map(name => ({ name: `${name}trail`, picture: comet, fine: .8 })),
    ...names.map(name => ({ name, picture: back, solid: true, fine: size * 1.1 })),
    ...names.map(name => ({ name: `${name}light`, picture: gleam(0, 0, 120, 150, gold, '#ffffff'), fine: .3 })),
    { name: 'ring', picture: shock, fine: .7 }, ...sparkLayers,
  ], { effect: [seconds, time => {
    const after = arriving(time, turning, seconds);
    // The centre of a card whose lower edge is at 142, as cards are 220 tall and half of that is
    // 110: at size 1 it is 32.
    const middle = count === 1 ? 142 - 110 * size : 0;
    const scene: Scene = {
      core: [1 - soft(time, .3, turning * .75), 0, middle, 0, ...both(.6 + 1.3 * pulse(time, 0, .7))],
      ring: [time < turning ? 0 : 1 - after, 0, middle, 0, ...both(.6 + (count === 1 ? 4 : 6) * after)],
    };
    places.forEach(([toX, toBottom], index) => {
      // The tenth card leaves at .08 + 9 * .07 = .71 and rests at 1.31. The turning must come
      // later, since a card is hidden from then on.
      const start = .08 + index * .07;
      const rest = start + (count === 1 ? .8 : .6);
      const share = arriving(time, start, rest);
      // Places give the lower edge, while the picture is drawn around its middle.
      const toY = toBottom - 110 * size;
      // On a bow, not straight.
      const bow = sin(share * PI) * 70 * (index % 2 ? 1 : -1) * (count === 1 ? 0 : 1);
      // The bow is 0 at share 0 and 1, so it changes neither the start nor the place of rest.
      const [x, y] = [toX * share + bow * (toY ? 1 : 0), mix(middle, toY, share) - bow * (toX > 0 ? .6 : -.6)];
      // Turns round itself while it flies; at last it shows its edge.
      const turn = cos((1 - share) * PI * (count === 1 ? 6 : 4)) * cos(gathering(time, turning - .22, turning) * PI / 2);
      // The index shifts the phase, so that the cards don't swell in step.
      const breath = 1 + .025 * sin(time * 9 + index);
      const isThere = time >= start && time < turning;
      const name = `card${index}`;
      // The width takes abs because turn swings below 0 in flight and would mirror the back. At
      // the turning it reaches 0, so hiding the card then leaves no visible jump.
      scene[name] = [isThere ? 1 : 0, x, y, (1 - share) * .5, abs(turn) * size * breath, (.35 + .65 * share) * size * breath];
      scene[`${name}trail`] = [pulse(time, start, rest) * (count === 1 ? 0 : 1), x, y, Math.atan2(toY, toX), 1.1, 2];
      // Both halves meet at 1 at the turning, so the light is strongest just when the card goes.
      const glow = time < turning ? soft(time, turning - .45, turning) : 1 - part(time, turning, turning + .5);
      scene[`${name}light`] = [glow, toX, toY, 0, ...both(size * (.55 + .6 * glow))];
    });
    burst(scene, time, turning, middle);
    return scene;
  }] });
}

export const oneCard = cards(1, 2.3);
export const tenCards = cards(10, 2.7);
