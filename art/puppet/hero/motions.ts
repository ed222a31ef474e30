/** How heroes move. Turns are clockwise; the front arm holds the weapon, and the enemy stands on the right. */
import { type Key, land, type Motion, rush, type Shift, through } from '../rig.ts';
import { faces } from './head.ts';
import type { Style } from './weapons.ts';

const { sin, cos, PI } = Math;
const face = (name: keyof typeof faces) => ({ pictures: { face: faces[name] } });

/** Breathing: the chest first, then head and arms. */
const stand = (seconds: number): Motion => ({
  seconds, loop: true, blend: 160,
  at: share => {
    const breath = (late: number) => sin(share * 2 * PI - late);
    return {
      bones: {
        hips: [.7 * breath(1.6), 1.1 * breath(0) + .3, .008 * breath(1.2)],
        chest: [0, 0, -.012 * breath(.4), 1 - .008 * breath(0), 1 - .02 * breath(0)],
        head: [.4 * breath(1), .9 * breath(.7), .022 * breath(1.1)],
        armBack: [0, 0, .05 * breath(.9)], foreBack: [0, 0, .05 * breath(1.4)],
        armFront: [0, 0, -.04 * breath(.9)], foreFront: [0, 0, -.05 * breath(1.4)], weapon: [0, 0, .05 * breath(1.8)],
      },
      ...face(share > .55 && share < .6 ? 'blink' : 'calm'),
    };
  },
});

/** A run: the feet circle, the body leans into it and dips whenever a foot carries it. */
const move: Motion = {
  seconds: .56, loop: true, blend: 90, wind: 16,
  at: share => {
    const turn = share * 2 * PI;
    const foot = (phase: number): Shift => [17 * cos(turn + phase), Math.min(0, -13 * sin(turn + phase)),
      .5 * sin(turn + phase + .6)];
    const dip = cos(2 * turn + .5);
    return {
      bones: {
        root: [0, 0, .05], hips: [0, 3 * dip - 2, .1], chest: [0, 0, .05 + .04 * sin(turn), 1, 1 - .02 * dip],
          head: [0, 1.2 * dip, -.07 - .025 * dip],
        footBack: foot(0), footFront: foot(PI), armBack: [0, 0, .1 - .6 * cos(turn)], foreBack: [0, 0, -.5 - .2 * cos(turn)],
        armFront: [0, 0, .12 + .28 * cos(turn)], foreFront: [0, 0, -.25], weapon: [0, 0, .35 + .08 * dip],
      },
    };
  },
};

const hit: Motion = {
  seconds: .5, blend: 40,
  at: through([
    [0, { root: [-5, 0, -.06], hips: [-4, 3, -.1], chest: [0, 0, -.12], head: [-2, 0, -.2], armBack: [0, 0, .5],
      armFront: [0, 0, -.5] }, face('hurt')],
    [.12, { root: [-11, 0, -.09], hips: [-6, 5, -.14], chest: [0, 0, -.16, 1.03, .96], head: [-4, 2, -.3], armBack: [0, 0, .9],
      foreBack: [0, 0, .3],
      armFront: [0, 0, -.9], foreFront: [0, 0, -.3], footFront: [4, -5, -.3] }, { ...face('hurt'), ease: land }],
    [.45, { root: [-9, 0, -.04], hips: [-3, 6, .03], chest: [0, 0, .08, 1, .97], head: [0, 2, .12], armBack: [0, 0, .3],
      armFront: [0, 0, -.2] }, face('hurt')],
    [1, {}],
  ]),
};

/** Clouds of dust, from where he falls to all sides. */
export const dust = ['dust0', 'dust1', 'dust2'];

function dusty(falls: Motion['at'], impact: number): Motion['at'] {
  return share => {
    const { bones, alphas, pictures } = falls(share);
    const gone = Math.max(0, (share - impact) / (1 - impact));
    const spread = land(gone);
    dust.forEach((name, index) => bones[name] = [(index - 1) * 74 * spread, -14 * spread * (index === 1 ? 1.6 : 1), 0, .8 + 1.2 * spread, .7 + .8 * spread]);
    return { bones, pictures, alphas: { ...alphas, ...Object.fromEntries(dust.map(name => [name, gone && 1 - gone])) } };
  };
}

/** His feet fly up before him, he falls, bounces once and lies still, with his middle where he stood: nobody falls out of the field. */
const dead: Motion = {
  seconds: 1.1, blend: 40,
  at: dusty(through([
    [0, { root: [-4, 0, -.1], head: [0, 0, -.2] }, face('hurt')],
    [.16, { root: [6, -22, -.45], hips: [0, 0, -.1], head: [0, 0, -.3], armBack: [0, 0, 1.2], armFront: [0, 0, -1.5],
      footFront: [8, -8, -.5], footBack: [6, -4, -.3] },
      { ...face('hurt'), ease: land }],
    [.46, { root: [48, -17, -1.5], chest: [0, 0, .1], head: [0, 0, .2], armBack: [0, 0, 1.5], armFront: [0, 0, -1.9],
      weapon: [0, 0, .8], footFront: [5, -8, -.4] }, { ...face('hurt'), ease: rush }],
    [.6, { root: [50, -27, -1.4], chest: [0, 0, -.05], head: [0, 0, -.1], armBack: [0, 0, 1.1], armFront: [0, 0, -1.5],
      weapon: [0, 0, 1], footFront: [4, -12, -.5] }, { ...face('blink'), ease: land }],
    [.76, { root: [52, -17, -1.53], armBack: [0, 0, .9], armFront: [0, 0, -1.1], weapon: [0, 0, 1.2], footFront: [3, 0, -.2] },
      { ...face('blink'), ease: rush }],
    [1, { root: [52, -17, -1.53], armBack: [0, 0, .8], armFront: [0, 0, -1], weapon: [0, 0, 1.2], footFront: [3, 0, -.2] },
      face('blink')],
  ]), .44),
};

// ---- blows: how the weapon is drawn back, and where it strikes

const drawn: Record<Style, Record<string, Shift>> = {
  swing: { root: [-7, 0], hips: [-4, 5, -.13], chest: [0, 0, -.16, 1, 1.03], head: [1, 0, .12], armFront: [0, 0, -1.55],
    foreFront: [0, 0, -.1], weapon: [0, 0, 1.2],
    armBack: [0, 0, -.7], foreBack: [0, 0, -.5], footBack: [-7, 0], footFront: [2, -4, -.2] },
  thrust: { root: [-9, 0], hips: [-7, 8, -.1], chest: [0, 0, -.2], head: [3, 0, .2], armFront: [0, 0, .95],
    foreFront: [0, 0, -1.25], weapon: [0, 0, 1.35],
    armBack: [0, 0, -1.2], foreBack: [0, 0, -.3], footBack: [-9, 0], footFront: [3, 0] },
  cast: { root: [-3, 0], hips: [-3, 2, -.08], chest: [0, 0, -.12, 1, 1.03], head: [0, 0, .04], armFront: [0, 0, -1.75],
    foreFront: [0, 0, .15], weapon: [0, 0, .75],
    armBack: [0, 0, .55], foreBack: [0, 0, .25], footBack: [-3, 0] },
};

const struck: Record<Style, Record<string, Shift>> = {
  swing: { root: [46, 0, .05], hips: [5, 9, .15], chest: [0, 0, .2, 1.03, .97], head: [1, 0, -.2], armFront: [0, 0, -.75],
    foreFront: [0, 0, .45], weapon: [0, 0, 1.25],
    armBack: [0, 0, .85], foreBack: [0, 0, .2], footBack: [-31, 0, .35], footFront: [13, 0] },
  thrust: { root: [54, 0, .05], hips: [6, 12, .18], chest: [0, 0, .18], head: [1, 0, -.24], armFront: [0, 0, -1.02],
    foreFront: [0, 0, .42], weapon: [0, 0, 1.6],
    armBack: [0, 0, 1.1], foreBack: [0, 0, .1], footBack: [-36, 0, .4], footFront: [15, 0] },
  cast: { root: [10, 0, .03], hips: [4, 5, .1], chest: [0, 0, .14, 1.02, .98], head: [1, 0, -.14], armFront: [0, 0, -.95],
    foreFront: [0, 0, .3], weapon: [0, 0, 1.15],
    armBack: [0, 0, -1.5], foreBack: [0, 0, .1], footBack: [-11, 0, .2], footFront: [5, 0] },
};

/** The same pose with some bones changed. */
const but = (pose: Record<string, Shift>, changes: Record<string, Shift>) => ({ ...pose, ...changes });

const between = (from: Shift, to: Shift, share: number) => from.map((value, i) => value! + (to[i]! - value!) * share) as Shift;

/** The light of a blow: where it starts, where it is brightest, where it has gone. */
const blaze: Record<Style, [Shift, Shift, Shift]> = {
  swing: [[0, 0, -1.5, .8, .8], [0, 0, 0, 1, 1], [4, 4, .5, 1.1, 1.1]],
  thrust: [[-40, 0, 0, .2, .6], [0, 0, 0, 1, 1], [26, 0, 0, 1.2, .3]],
  cast: [[0, 0, -1.4, .2, .2], [0, 0, 0, 1, 1], [14, 0, .7, 1.35, 1.35]],
};

/** How long before its damage a blow's effect begins, in seconds: what comes through the air needs longer. */
const lead: Record<Style, number> = { swing: .08, thrust: .08, cast: .2 };

/** Each blow's damage and healing, by the moments in which the weapon strikes; the last one may throw its targets. */
function blowsAt(style: Style, seconds: number, moments: number[], thrown?: ShowType): Motion['events'] {
  return moments.flatMap((moment, index): NonNullable<Motion['events']> => {
    const isLast = index === moments.length - 1;
    const before = moment - lead[style] / seconds;
    const effects: NonNullable<Motion['events']> = index === 0 || isLast ? [[before, 'hit', '']] : [];
    if (index === 0) effects.push([before, 'tre', '']);
    return [...effects, [moment, 'atk', index + 1, ...isLast && thrown ? [`${thrown}`] : []], [moment, 'treat', index + 1]];
  });
}

/** A step, a blow, and a hop back. */
const blow = (style: Style): Motion => {
  const [start, full, gone] = blaze[style];
  const after = but(struck[style], { hips: [4, 7, .1], chest: [0, 0, .14] });
  return {
    seconds: .9, blend: 70, events: blowsAt(style, .9, [style === 'cast' ? .52 : .42]),
    at: through([
      [0, {}],
      [.28, but(drawn[style], { strike: start }), { ...face('fierce'), ease: land }],
      [.34, but(drawn[style], { strike: start }), face('fierce')],
      [.42, but(struck[style], { strike: full }), { ...face('fierce'), alphas: { strike: 1 }, ease: rush }],
      [.5, but(after, { strike: between(full, gone, .4) }), { ...face('fierce'), alphas: { strike: .9 }, ease: land }],
      [.66, but(after, { strike: gone }), face('fierce')],
      [.82, { root: [struck[style].root[0]! * .45, -9, -.04], hips: [0, 2, -.04], footBack: [-6, -3, .2], footFront: [6, -4, -.2], strike: start }],
      [1, { strike: start }],
    ]),
  };
};

/** What the last blow of a great skill does to its targets: 1 throws them back, 2 up into the air, 3 both. */
type ShowType = 1 | 2 | 3;
const throws: Record<Style, ShowType> = { swing: 1, thrust: 3, cast: 2 };

/** Rises in a ring of light, gathers strength, and strikes three times. */
const skill = (style: Style): Motion => {
  const [start, full, gone] = blaze[style];
  const lifted = but(drawn[style], { root: [-6, -26, -.04], footBack: [-3, 6, .35], footFront: [0, 6, .2] });
  const charged: Omit<Key[2], 'ease'> = { ...face('calm'), alphas: { aura: 1 } };
  const strike = (at: number, turn: number, size: number, last = false): Key[] => [
    [at, but(struck[style], { strike: [full[0], full[1], turn, size, last ? size : -size], aura: [0, 0, 0, 1.2, 1.2] }),
      { ...face('fierce'), alphas: { strike: 1, aura: .6 }, ease: rush }],
    [at + .035, but(struck[style], { strike: [gone[0], gone[1], turn + .2, size * 1.1, (last ? size : -size) * 1.1],
      aura: [0, 0, 0, 1.2, 1.2] }),
      { ...face('fierce'), alphas: { aura: .5, strike: .9 }, ease: land }],
  ];
  return {
    seconds: 1.7, blend: 90, events: [...blowsAt(style, 1.7, [.5, .63, .78], throws[style])!, [.78, 'sho', 160]],
    at: through([
      [0, { aura: [0, 0, 0, .3, .3], strike: start }],
      [.1, { hips: [0, 12, .04], chest: [0, 0, .1, 1.04, .95], head: [0, 2, .1], armBack: [0, 0, -.4], armFront: [0, 0, .3],
        aura: [0, 0, 0, .5, .5], strike: start }, { ...face('blink'), alphas: { aura: .5 } }],
      [.28, but(lifted, { aura: [0, 0, 0, 1, 1], strike: start }), { ...charged, ease: land }],
      [.42, but(lifted, { root: [-8, -30, -.06], aura: [0, 0, 0, 1.1, 1.1], strike: start }), charged],
      ...strike(.5, -.25, .9),
      [.59, but(drawn[style], { root: [14, 0], strike: start, aura: [0, 0, 0, 1.2, 1.2] }),
        { ...face('fierce'), alphas: { aura: .6 } }],
      ...strike(.63, .3, 1),
      [.73, but(drawn[style], { root: [12, -16, -.05], strike: start, aura: [0, 0, 0, 1.3, 1.3] }),
        { ...face('fierce'), alphas: { aura: .8 }, ease: land }],
      ...strike(.78, 0, 1.3, true),
      [.88, but(struck[style], { strike: start, aura: [0, 0, 0, 1.4, 1.4] }), face('calm')],
      [1, { strike: start, aura: [0, 0, 0, 1.4, 1.4] }],
    ]),
  };
};

/** For admirers: a leap with a whirl of the weapon, a salute, a smile. */
const free: Motion = {
  seconds: 2.6, blend: 120,
  at: through([
    [0, {}],
    [.1, { hips: [0, 13, .03], chest: [0, 0, .1, 1.04, .95], head: [0, 2, .08], armBack: [0, 0, .5], armFront: [0, 0, .5] }],
    [.24, { root: [0, -36], hips: [0, -2, -.04], chest: [0, 0, -.06, 1, 1.04], head: [0, 0, -.08], armBack: [0, 0, 1.9],
      armFront: [0, 0, -2], weapon: [0, 0, 3.2], footBack: [-4, 5, .5], footFront: [3, 1, -.2] },
      { ...face('happy'), ease: land }],
    [.36, { hips: [0, 11, .02], chest: [0, 0, .04, 1.03, .96], head: [0, 2, .05], armBack: [0, 0, .9], armFront: [0, 0, -1.2],
      weapon: [0, 0, 6.28] }, { ...face('happy'), ease: rush }],
    [.46, { hips: [0, 0, -.03], chest: [0, 0, -.05], head: [0, 0, .09], armBack: [0, 0, -1], foreBack: [0, 0, -1.4],
      armFront: [0, 0, -.9], weapon: [0, 0, 6.5] }, face('happy')],
    [.6, { hips: [0, 1, -.03], chest: [0, 0, -.03], head: [0, 0, -.08], armBack: [0, 0, -1.05], foreBack: [0, 0, -1.5],
      armFront: [0, 0, -.95], weapon: [0, 0, 6.6] }, face('happy')],
    [.74, { hips: [0, 0, -.03], chest: [0, 0, -.05], head: [0, 0, .08], armBack: [0, 0, -1], foreBack: [0, 0, -1.4],
      armFront: [0, 0, -.9], weapon: [0, 0, 6.5] }, face('happy')],
    [1, { weapon: [0, 0, 6.2832] }],
  ]),
};

/** After a lost battle: the head sinks, the weapon trails on the ground, and he sighs. */
const beaten: Motion = {
  seconds: 2, loop: true, blend: 200,
  at: share => {
    const sigh = sin(share * 2 * PI);
    return {
      bones: {
        hips: [-2, 3 + .8 * sigh, .05], chest: [0, 0, .13 + .02 * sigh, 1, 1 - .02 * sigh], head: [2, 4 + sigh, .2 + .03 * sigh],
        armBack: [0, 0, -.28 + .03 * sigh], foreBack: [0, 0, -.1], armFront: [0, 0, .34 - .03 * sigh], foreFront: [0, 0, .2], weapon: [0, 0, .62],
      },
      ...face('sad'),
    };
  },
};

/** A new year's greeting: hands joined before the chest, and two bows. */
export const greeting: Motion = {
  seconds: 2.4, blend: 150,
  at: through(([[0, 0], [.15, 0], [.3, 1], [.42, 1], [.55, 0], [.7, 1], [.82, 1], [.92, 0]] as const).map(([share, bow]): Key =>
    [share, {
    hips: [-3 * bow, 3 * bow, .14 * bow], chest: [0, 0, .2 * bow], head: [0, 2 * bow, .16 * bow],
    ...share > 0 && { armBack: [0, 0, -1], foreBack: [0, 0, -1.4], armFront: [0, 0, -.1], foreFront: [0, 0, 1.9],
      weapon: [0, 0, -1.6] },
  }, face('happy')]).concat([[1, {}]])),
};

const styles = ['swing', 'thrust', 'cast'] as const;
/** For those who only tell something. */
export const rest = stand(2.6);
const stands = [stand(2.3), rest, stand(2.95)];
const blows = Object.fromEntries(styles.map(style => [style, blow(style)]));
const skills = Object.fromEntries(styles.map(style => [style, skill(style)]));

/** Everything that a hero with this kind of weapon can do; the taller he is, the slower he breathes. */
export const motionsOf = (style: Style, stature: number): Record<string, Motion> =>
  ({ stand: stands[stature < 1 ? 0 : stature < 1.05 ? 1 : 2], move, hit, dead, attack1: blows[style], attack2: skills[style], free, beaten });
