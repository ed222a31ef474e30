/** Spirits of the bamboo groves and lotus ponds. */
import { at, circle, ellipse, line, tone } from '../../draw.ts';
import { around, bead, dark, darker, gleam, inlay, lighter, mix, piece } from '../paper.ts';
import { cheeks, facesOf } from './faces.ts';
import { type Kind, locks } from './kinds.ts';
import { fringe, grain, leaf } from './leaves.ts';

/** A stalk that grows upwards from a point, with a ring at each joint. */
const stalk = (x: number, y: number, turn: number, length: number, colour: string, width = 9) => at(x, y,
  piece(`M${-width / 2},0 L${-width * .42},${-length} Q0,${-length - 5} ${width * .42},${-length} L${width / 2},0Z`, colour)
  + Array.from({ length: Math.floor(length / 17) }, (_, index) => -9 - index * 17)
    .map(height => line(`M${-width * .55},${height} Q0,${height + 2.5} ${width * .55},${height}`, darker(colour, .4), 2.6)
      + line(`M${-width * .4},${height + 3.4} Q0,${height + 5} ${width * .4},${height + 3.4}`, lighter(colour, .5), 1.2)).join(''),
      `rotate(${turn})`);

const round = 'M-37,-34 C-40,-10 -22,4 4,5 C30,5 46,-9 45,-34 C44,-62 24,-73 4,-73 C-18,-73 -34,-60 -37,-34Z';

/** A shoot in its sheaths, as stout as a barrel: it stands before the others. */
export const shoot: Kind = {
  look: { woman: false, shoulders: 'armour', skirt: 'apron', weapon: 'hammer', stature: .98 },
  joints: { head: { rest: [1, -45], scale: 1.1 } },
  draw: ({ hair, skin, trim, robe, under, gem }) => {
    const sheath = darker(hair, .1);
    return {
      tail: '', lockBack: '', lockFront: '', sleeveBack: '', sleeveFront: '',
      head: piece(round, skin) + cheeks,
      hair: at(0, -12, leaf(3, -128, -34, 30, trim) + leaf(5, -128, 30, 32, trim) + leaf(4, -130, -3, 38, lighter(trim, .15))
        + piece('M-43,-12 C-60,-62 -30,-104 3,-140 C40,-104 68,-62 51,-12 C50,-38 42,-52 31,-57 Q4,-66 -22,-57 Q-38,-46 -43,-12Z', hair)
        + piece('M-43,-12 C-58,-56 -40,-86 -12,-108 C-22,-84 -14,-64 4,-58 Q-34,-60 -43,-12Z', sheath)
        + piece('M51,-12 C66,-56 48,-86 20,-108 C30,-84 22,-64 4,-58 Q42,-60 51,-12Z', lighter(hair, .1))
        + grain('M-38,-42 Q-38,-66 -22,-86 M46,-42 Q46,-66 30,-86 M-4,-74 Q-8,-96 2,-122 M12,-74 Q16,-96 8,-118', hair)
        + inlay('M-22,-57 Q4,-66 31,-57 Q24,-52 17,-57 Q11,-50 4,-56 Q-3,-50 -9,-56 Q-16,-51 -22,-57Z', lighter(trim, .35)), 'scale(1 .79)'),
      chest: piece('M-25,-46 C-36,-34 -34,-6 -28,6 L31,6 C37,-6 39,-34 29,-46 Q3,-53 -25,-46Z', robe)
        + [-21, -10, 1, 12, 23].map(x => stalk(x + 1, 3, 0, 40, mix(robe, trim, .35), 10)).join('')
        + line('M-28,-30 Q2,-24 32,-30 M-29,-10 Q2,-4 33,-10', darker(under, .2), 4)
        + line('M-28,-30 Q2,-24 32,-30 M-29,-10 Q2,-4 33,-10', under, 2.2),
      shoulders: [[-25, -44, -118], [29, -44, 118], [-20, -47, -92],
        [24, -47, 92]].map(([x, y, turn]) => leaf(x, y, turn, 32, trim, 10)).join(''),
      skirt: fringe(9, 27, share => leaf(0, -3, 180 - share * 24, 54, mix(robe, trim, (1 - Math.abs(share)) * .5), 9)),
      weapon: stalk(0, 42, 0, 128, mix(trim, '#5f8f3a', .3), 13) + leaf(5, -58, 62, 30, trim) + leaf(-5, -40, -58, 26, trim)
        + line('M-7,8 H7 M-7,13 H7', gem, 3),
    };
  },
  faces: look => facesOf(look),
};

/** A child under a lotus leaf, in a flower for a dress. */
export const lotus: Kind = {
  look: { woman: true, weapon: 'lantern', stature: .86 },
  joints: { head: { rest: [1, -44], scale: 1.16 }, tail: { rest: [0, -16] }, ...locks },
  draw: ({ hair, skin, trim, robe, under, gem }) => ({
    sash: '', lockBack: piece('M-3,-6 C-16,4 -15,24 -3,32 C5,22 6,6 3,-6Z', hair),
    lockFront: piece('M-3,-6 C-6,6 -5,22 3,32 C15,24 16,4 3,-6Z', hair),
    tail: piece('M-30,-22 C-44,4 -36,26 -22,30 C-6,34 12,32 22,22 C30,8 26,-10 14,-22Z', darker(hair, .12)),
    head: piece(round, skin) + cheeks,
    hair: piece('M45,-30 Q42,-48 33,-54 Q27,-45 19,-54 Q11,-44 3,-54 Q-6,-44 -14,-53 Q-24,-46 -37,-30 C-46,-62 -24,-82 4,-82 C34,-82 54,-62 45,-30Z', hair)
      // The leaf lies upside down, its stem looks up.
      + line('M4,-92 C2,-106 12,-112 8,-124', darker(trim, .5), 7.4) + line('M4,-92 C2,-106 12,-112 8,-124', trim, 4.2)
      + piece('M-66,-56 Q-58,-62 -50,-56 Q-40,-48 -30,-56 Q-20,-64 -10,-57 Q2,-50 14,-57 Q26,-65 36,-57 Q46,-49 56,-57 Q64,-62 72,-55'
        + ' C68,-84 38,-98 4,-98 C-32,-98 -62,-84 -66,-56Z', trim)
      + line('M4,-95 Q-22,-86 -46,-62 M4,-95 Q-8,-82 -16,-64 M4,-95 Q16,-82 22,-64 M4,-95 Q32,-86 54,-62', darker(trim, .3), 1.8)
      + inlay('M-48,-74 Q-34,-90 -8,-94 Q-32,-84 -42,-70Z', lighter(trim, .6), .5) + circle(-26, -72, 3.4, tone('#ffffff', .85))
      + circle(40, -78, 2.4, tone('#ffffff', .8)),
    shoulders: fringe(6, 24, share => at(0, -45 + 4 * share * share, piece('M-8,-2 Q-9,9 0,17 Q9,9 8,-2Z', lighter(robe, .3)),
      `rotate(${-28 * share})`)),
    skirt: fringe(7, 23, share => piece('M-11,-6 C-19,16 -16,40 0,55 C16,40 19,16 11,-6Z', mix(robe, under, .75 * (1 - Math.abs(share))))
      + line('M0,48 V16', darker(robe, .1), 1.4, 'opacity=".5"')),
    weapon: line('M0,44 Q5,0 0,-54', darker(trim, .5), 7) + line('M0,44 Q5,0 0,-54', trim, 4) + gleam(0, -72, 32, 32, gem, lighter(gem, .7))
      + at(0, -54, around([-52, 52, -27, 27, 0], piece('M0,0 C-12,-12 -9,-30 0,-38 C9,-30 12,-12 0,0Z', lighter(gem, .35))))
      + bead(0, -54, 5, trim),
  }),
  faces: look => facesOf(look),
};

const toad = 'M-52,-26 C-54,-44 -40,-58 4,-58 C48,-58 62,-44 60,-26 C58,-2 34,7 4,7 C-26,7 -50,-2 -52,-26Z';

/** A frog who keeps watch over the pond. */
export const frog: Kind = {
  look: { woman: false, shoulders: 'straw', skirt: 'slit', weapon: 'spear', stature: .92 },
  joints: { head: { rest: [1, -42], scale: 1.08 } },
  draw: ({ skin, trim, gem }) => ({
    tail: '', lockBack: '', lockFront: '',
    head: piece('M-40,-46 C-44,-78 -2,-80 -2,-50Z', skin) + piece('M10,-50 C10,-80 52,-78 48,-46Z', skin) + piece(toad, skin)
      + inlay('M-46,-14 Q4,2 55,-14 Q48,5 4,5.5 Q-40,5 -46,-14Z', lighter(skin, .55))
      + [[-38, -38, 4], [-30, -46, 2.6], [45, -40, 3.6], [38, -48, 2.4], [4, -50, 3]]
        .map(([x, y, size]) => circle(x, y, size, tone(darker(skin, .22)))).join('') + cheeks,
    hair: piece('M-26,-72 Q4,-100 36,-72 Q30,-64 22,-70 Q14,-62 5,-69 Q-4,-62 -12,-70 Q-20,-64 -26,-72Z', trim)
      + line('M4,-90 V-72 M4,-90 L-14,-74 M4,-90 L24,-74', darker(trim, .3), 1.6)
      + line('M4,-88 Q4,-100 12,-104', darker(trim, .45), 4) + bead(13, -106, 5, gem),
  }),
  faces: look => facesOf(look, { eyes: [[-21, -60], [29, -60]], mouth: [
    line('M-26,-19 Q-10,-8 6,-12 Q22,-8 36,-19', dark, 2.8), inlay('M-26,-20 Q6,-24 36,-20 Q30,-1 6,0 Q-18,-1 -26,-20Z', '#5c1d26')
      + inlay('M-10,-4 Q6,-13 22,-4 Q14,0 6,0 Q-4,0 -10,-4Z', '#ef8478'),
  ] }),
};

/** The lord of the groves: stalks grow out of his crown, and his face is a mask of old wood. */
export const grove: Kind = {
  look: { woman: false, shoulders: 'armour', skirt: 'apron', weapon: 'glaive', stature: 1.15 },
  joints: { tail: { parent: 'chest', rest: [-2, -44], loose: { length: 70, stiff: 60, calm: 8, along: .5 } }, lockBack: { rest: [-30, -14] },
    lockFront: { rest: [38, -14] } },
  draw: ({ hair, skin, trim, robe, under, gem }) => {
    const mane = [-112, -92, -74, -56, -38, -20, 20, 38, 56, 74, 92, 112];
    const fall = leaf(0, -6, 180, 50, trim, 9) + leaf(3, -6, 166, 38, lighter(trim, .2), 8);
    return {
      tail: fringe(7, 34, share => leaf(0, 0, 180 - 20 * share, 104 - 18 * Math.abs(share), mix(robe, darker(trim, .35), .6), 14)),
      lockBack: fall, lockFront: fall,
      head: at(4, -40, mane.map(turn => leaf(0, 0, turn, 66, Math.abs(turn) % 4 ? trim : darker(trim, .18), 11)).join(''))
        + stalk(-14, -70, -24, 52, hair, 11) + stalk(24, -70, 26, 52, hair, 11) + stalk(-30, -62, -46, 32, hair, 8)
        + stalk(40, -62, 48, 32, hair, 8)
        + leaf(-31, -108, -70, 28, trim) + leaf(-35, -116, -22, 26, lighter(trim, .2)) + leaf(43, -108, 70, 28, trim)
        + leaf(47, -116, 24, 26, lighter(trim, .2))
        + piece('M-35,-50 C-36,-16 -18,4 4,14 C28,4 46,-16 44,-50 C40,-72 22,-80 4,-80 C-16,-80 -32,-70 -35,-50Z', skin)
        + grain('M-28,-56 Q-30,-34 -22,-14 M37,-56 Q39,-34 31,-14 M-10,-76 Q-14,-66 -10,-58 M18,-76 Q22,-66 19,-58 M4,-78 V-64', skin),
      hair: bead(4, -62, 6.4, gem) + gleam(4, -62, 14, 14, gem, '#fffbe0'),
      shoulders: [[-24, -42], [28, -42]].map(([x, y], index) =>
        at(x, y, around([-50, -20, 10, 40], stalk(0, 6, 0, 26, mix(robe, trim, .5), 9)), `rotate(${index ? 50 : -60})`)).join('')
        + piece('M-24,-47 Q3,-56 29,-47 Q33,-36 26,-32 Q3,-42 -21,-32 Q-28,-37 -24,-47Z', under),
    };
  },
  faces: look => facesOf(look, { eyes: [[-11, -38, 1.1], [25, -38, 1.02]], mouth: [
    line('M-8,-8 L-2,-12 4,-7 10,-12 16,-7 22,-11', dark, 2.6),
      inlay('M-9,-14 L-2,-10 4,-15 10,-10 16,-15 24,-12 Q20,6 7,7 Q-6,6 -9,-14Z', '#3b2018')
      + gleam(7, -4, 9, 6, look.gem, '#fffbe0'),
  ] }),
};

/** The lady of the ponds: the oldest flower carries her crown, and its leaves are her cloak. */
export const pond: Kind = {
  look: { woman: true, weapon: 'staff', stature: 1.12 },
  joints: { tail: { parent: 'chest', rest: [0, -40], loose: { length: 70, stiff: 70, calm: 8, along: .6 } }, ...locks },
  draw: ({ hair, skin, trim, robe, under, gem }) => {
    const petals = (turns: number[], size: number, colour: string) => at(0, 0,
      around(turns, piece('M0,4 C-17,-14 -15,-44 0,-60 C15,-44 17,-14 0,4Z', colour)
        + line('M0,-10 V-44', darker(colour, .2), 1.5, 'opacity=".6"')),
      `scale(${size})`);
    const pod = (x: number, y: number, size: number) =>
      at(x, y, piece('M-15,-14 Q-12,8 -4,14 H4 Q12,8 15,-14Z', trim)
      + ellipse(0, -14, 31, 12, `fill="${lighter(trim, .35)}" stroke="${darker(trim, .6)}" stroke-width="2"`)
      + [[-8, -15], [0, -12.6], [8, -15], [0, -17]].map(([at, height]) => circle(at, height, 1.9, tone(darker(trim, .5)))).join(''),
      `scale(${size})`);
    const lobe = (side: number) =>
      piece('M0,-6 C-30,-30 -74,-14 -78,22 Q-70,30 -76,40 Q-64,50 -68,62 Q-52,66 -52,80 Q-36,76 -26,88 Q-14,70 0,74Z',
        darker(trim, .12 + .08 * side))
      + line('M0,0 Q-40,0 -72,24 M0,4 Q-36,20 -66,58 M0,8 Q-22,36 -30,80', darker(trim, .4), 2);
    return {
      tail: lobe(0) + at(6, 0, lobe(1), 'scale(-1 1)'),
      lockBack: piece('M-5,-4 C-13,18 -11,46 0,64 C8,44 8,16 5,-4Z', hair), lockFront: piece('M-5,-4 C-8,16 -8,44 0,64 C11,46 13,18 5,-4Z', hair),
      head: line('M-30,-74 C-40,-96 -50,-100 -54,-116 M40,-74 C50,-92 56,-98 60,-110', darker(trim, .5), 8)
        + line('M-30,-74 C-40,-96 -50,-100 -54,-116 M40,-74 C50,-92 56,-98 60,-110', trim, 4.6) + pod(-55, -124, .95) + pod(62, -118, .85)
        + at(4, -76, petals([-74, 74, -50, 50], .95, darker(robe, .1)) + petals([-26, 26, 0], 1.12, robe)) + piece(round, skin) + cheeks,
      hair: piece('M45,-34 Q44,-54 28,-60 Q12,-64 5,-74 Q0,-62 -16,-58 Q-32,-52 -38,-30 C-50,-72 -22,-90 4,-90 C32,-90 56,-70 45,-34Z', hair)
        + line('M-28,-68 Q-12,-81 8,-81', lighter(hair, .5), 3.2, 'opacity=".5"')
        + at(4, -72, petals([-62, 62, -34, 34, 0], .5, lighter(robe, .4))) + bead(4, -70, 5, gem) + line('M4,-64 V-55', under, 2)
        + inlay('M4,-56 Q8,-49 4,-44 Q0,-49 4,-56Z', gem),
      shoulders: fringe(8, 29, share => at(0, -46 + 5 * share * share,
        piece('M-9,-2 C-14,10 -9,22 0,27 C9,22 14,10 9,-2Z', mix(robe, under, .7 - .5 * Math.abs(share))), `rotate(${-36 * share})`))
        + bead(3, -40, 5, gem),
      skirt: fringe(9, 28, share => piece(`M-12,-6 C-21,18 -18,42 0,${59 - 6 * share * share} C18,42 21,18 12,-6Z`,
        mix(robe, under, .75 * (1 - Math.abs(share)))) + line('M0,50 V14', darker(robe, .1), 1.5, 'opacity=".5"')),
      weapon: line('M0,46 Q6,0 0,-52', darker(trim, .5), 7.4) + line('M0,46 Q6,0 0,-52', trim, 4.2)
        + gleam(0, -78, 38, 38, gem, lighter(gem, .7)) + at(0, -58, petals([-58, 58, -32, 32], .62, lighter(robe, .15))
        + petals([0], .7, lighter(robe, .4))) + pod(0, -52, .5),
    };
  },
  faces: look => facesOf(look, { mouth: [
    line('M3,-13 Q9,-9 15,-13', '#b8384c', 3), inlay('M1,-16 Q9,-19 17,-16 Q16,-6 9,-6 Q2,-6 1,-16Z', '#7d2038')
      + inlay('M3,-16.4 L5,-11 7,-17Z M11,-17 L13,-11 15,-16.4Z', '#fffdf2'),
  ] }),
};
