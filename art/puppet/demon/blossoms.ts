/** Ghosts of peach trees and flowers. */
import { at, circle, ellipse, line, tone } from '../../draw.ts';
import { around, bead, dark, darker, gleam, inlay, lighter, mix, piece } from '../paper.ts';
import { cheeks, facesOf } from './faces.ts';
import { type Kind, locks } from './kinds.ts';
import { blossom, fringe, grain, knot, leaf } from './leaves.ts';

const twig = (way: string, colour: string, width: number) => line(way, darker(colour, .55), width + 3) + line(way, colour, width);

/** A stump that has pulled its roots out of the ground. */
export const stump: Kind = {
  look: { woman: false, shoulders: 'straw', skirt: 'apron', weapon: 'hammer', stature: .98 },
  joints: { head: { rest: [1, -45], scale: 1.1 } },
  draw: ({ hair, skin, trim, gem, robe }) => {
    const arm = piece('M-9,-6 Q0,-11 9,-6 L11,12 Q16,20 14,30 L8,24 4,34 -1,25 -7,33 -9,23 -15,26 Q-14,16 -11,10Z', hair)
      + grain('M-3,-2 Q-5,8 -3,16', hair);
    return {
      tail: '', lockBack: '', lockFront: '', sleeveBack: '', sleeveFront: '', foreBack: arm, foreFront: arm,
      head: twig('M-24,-74 C-34,-92 -30,-104 -46,-116 M-33,-94 L-52,-96', hair, 7)
        + twig('M30,-74 C38,-92 36,-110 50,-124 M37,-98 L56,-102', hair, 7)
        + piece('M-40,-30 C-44,-50 -36,-66 -40,-82 Q4,-96 48,-82 C44,-66 54,-50 48,-30 Q52,-8 40,6 L28,1 18,9 6,3 -6,9 -16,1 -32,6 Q-44,-8 -40,-30Z', hair)
        + ellipse(4, -82, 86, 22, `fill="${skin}" stroke="${darker(hair, .6)}" stroke-width="2"`)
        + ellipse(4, -82, 58, 13, `fill="none" stroke="${darker(skin, .25)}" stroke-width="2"`)
        + ellipse(4, -82, 28, 6, `fill="none" stroke="${darker(skin, .25)}" stroke-width="2"`)
        + grain('M-32,-62 Q-36,-40 -30,-14 M41,-62 Q46,-40 39,-12 M-14,-66 Q-18,-60 -16,-52 M24,-66 Q27,-60 25,-54', hair)
        + knot(-30, -4, hair)
        + inlay('M-28,-34 C-30,-52 -12,-56 -6,-50 Q4,-42 14,-50 C24,-56 42,-52 38,-32 C36,-10 22,-2 5,-2 C-14,-2 -27,-12 -28,-34Z',
          darker(hair, .5)),
      hair: blossom(-47, -118, 1.1, trim) + blossom(-54, -97, .9, trim) + blossom(51, -126, 1.2, trim) + blossom(58, -102, .85, trim)
        + blossom(34, -88, 1, lighter(trim, .3)) + leaf(-38, -106, -74, 20, gem) + leaf(42, -112, 80, 20, gem),
      shoulders: fringe(7, 28, share => at(0, -46 + 4 * share * share,
        piece('M-7,-4 Q-10,12 0,24 Q10,12 7,-4Z', mix(gem, robe, .3 + .3 * Math.abs(share))), `rotate(${-34 * share})`))
        + blossom(3, -40, 1, trim),
      weapon: piece('M-8,40 L-10,-50 Q-20,-66 -15,-92 Q0,-102 16,-90 Q20,-64 10,-50 L7,40Z', hair)
        + ellipse(0, -92, 30, 12, `fill="${skin}" stroke="${darker(hair, .6)}" stroke-width="2"`)
        + grain('M-4,30 V-50 M8,-54 Q12,-70 9,-82', hair) + leaf(11, -56, 64, 24, gem) + blossom(-12, -66, .9, trim),
    };
  },
  faces: look => facesOf(look, { lids: darker(look.hair, .5), mouth: [
    line('M-8,-13 L0,-10 6,-13 12,-10 19,-14', look.gem, 2.8), inlay('M-8,-17 L0,-13 6,-17 12,-13 20,-18 Q18,-5 6,-4.6 Q-6,-5 -8,-17Z', look.gem),
  ] }),
};

/** What is left of a flower that nobody has seen in bloom: it has no feet. */
export const petal: Kind = {
  look: { woman: true, weapon: 'lantern', stature: .88 },
  joints: { head: { rest: [1, -44], scale: 1.12 }, ...locks },
  draw: ({ hair, skin, trim, robe, under, gem }) => ({
    footBack: '', footFront: '', sash: '', tail: '',
    head: at(4, -40, [-150, 150, -120, 120, -90, 90, -60, 60, -30, 30,
      0].map((turn, index) => around([turn], piece('M-12,-18 C-30,-44 -22,-72 0,-70 C22,-72 30,-44 12,-18Z',
      index % 2 ? lighter(hair, .22) : hair)
      + line('M0,-30 V-58', darker(hair, .25), 1.6, 'opacity=".7"'))).join(''))
      + piece('M-35,-34 C-38,-10 -22,4 4,4 C28,4 44,-9 43,-34 C42,-62 24,-73 4,-73 C-18,-73 -32,-60 -35,-34Z', skin) + cheeks,
    hair: piece('M45,-32 Q40,-54 26,-52 Q16,-50 12,-60 Q2,-46 -16,-50 Q-30,-50 -37,-30 C-44,-62 -24,-82 4,-82 C32,-82 52,-62 45,-32Z',
      lighter(hair, .35)) + at(4, -76, fringe(5, 16, share => line(`M0,0 L${share * 8},-14`, '#ffc93d', 2)
      + circle(share * 8, -15, 2.4, tone('#ffe08a')))),
    lockBack: piece('M-4,-4 C-14,10 -12,30 0,44 C7,30 7,10 4,-4Z', hair), lockFront: piece('M-4,-4 C-7,10 -7,30 0,44 C12,30 14,10 4,-4Z', hair),
    shoulders: fringe(6, 24, share => at(0, -45 + 4 * share * share, piece('M-8,-2 Q-9,10 0,19 Q9,10 8,-2Z', lighter(robe, .25)),
      `rotate(${-28 * share})`)),
    skirt: piece('M-17,-5 C-32,16 -34,34 -24,44 C-14,52 -6,44 0,52 C8,64 -4,72 -16,66 C4,82 26,70 26,50 C40,44 38,18 20,-5Z', robe)
      + inlay('M-4,0 C-10,20 -10,36 2,46 C14,38 14,18 9,0Z', under, .85)
      + line('M-22,14 Q-26,28 -18,38 M26,14 Q31,28 24,40', lighter(robe, .5), 2.4, 'opacity=".8"') + gleam(4, 60, 30, 14, gem, lighter(gem, .5)),
    weapon: twig('M0,34 C4,6 -6,-24 2,-64 M0,-30 L14,-44', '#8a5f48', 3) + line('M2,-64 Q14,-76 26,-66 V-58', '#8a5f48', 3)
      + gleam(26, -40, 28, 30, gem, lighter(gem, .6))
      + piece('M14,-54 C6,-40 12,-24 26,-20 C40,-24 46,-40 38,-54 L32,-48 26,-57 20,-48Z', lighter(gem, .25))
      + ellipse(26, -36, 12, 16, tone('#fff8dc')) + blossom(-2, -34, .8, trim) + blossom(4, -58, .7, trim),
  }),
  faces: look => facesOf(look),
};

/** A sleeper whom a charm on his brow should keep asleep. */
export const charm: Kind = {
  look: { woman: false, tail: 'braid', weapon: 'branch', stature: 1 },
  draw: ({ hair, skin, trim, robe, under, gem }) => ({
    lockBack: piece('M-4,-4 C-7,6 -5,20 1,28 C4,20 5,8 4,-4Z', hair), lockFront: '',
    head: piece('M-35,-36 C-38,-12 -24,3 4,4 C28,4 43,-12 42,-36 C41,-64 22,-74 4,-74 C-17,-74 -33,-62 -35,-36Z', skin)
      + inlay('M-22,-20 Q-10,-26 2,-20 Q-8,-12 -22,-20Z M15,-20 Q27,-26 37,-20 Q28,-12 15,-20Z', mix(skin, '#7a4a8a', .3), .8),
    hair: piece('M-52,-60 Q4,-78 60,-60 Q62,-50 52,-48 Q4,-62 -44,-48 Q-54,-50 -52,-60Z', darker(robe, .35))
      + piece('M-36,-62 C-38,-92 -14,-104 4,-104 C24,-104 48,-92 44,-62 Q4,-76 -36,-62Z', robe)
      + line('M-35,-67 Q4,-81 43,-67', trim, 3.6) + line('M4,-104 V-112', trim, 4) + bead(4, -115, 6, gem) + blossom(-30, -68, 1.25, gem)
      + blossom(-14, -76, .8, lighter(gem, .35))
      + at(24, -68, piece('M-11,0 H11 L10,46 Q0,42 -10,46Z', '#f6d66a')
        + line('M0,7 V36 M-5,11 H5 M-6,18 Q0,14 6,18 M-5,25 H5 M-6,35 Q0,27 6,35', '#c8322a', 2.2), 'rotate(-5)'),
    shoulders: piece('M-24,-47 Q3,-56 29,-47 Q34,-34 26,-30 Q3,-40 -21,-30 Q-29,-36 -24,-47Z', under) + line('M-21,-33 Q3,-43 26,-33', trim, 2.4),
    chest: piece('M-20,-46 C-29,-36 -23,-14 -20,4 L23,4 C26,-14 32,-34 24,-46 Q3,-52 -20,-46Z', robe)
      + at(3, -17, circle(0, 0, 12, `fill="${under}"`) + circle(0, 0, 12, `fill="none" stroke="${trim}" stroke-width="2.4"`)
      + blossom(0, 0, .7, gem)),
  }),
  faces: look => facesOf(look, { eyes: [[-7, -32], [25, -31, .01]], mouth: [
    line('M-6,-11 Q2,-8 9,-12', dark, 2.4) + inlay('M-4,-10.4 L-1.4,-3 1,-9.6Z M5,-10 L7.4,-3.6 9,-11.6Z', '#fffdf2'),
    inlay('M-8,-14 Q2,-17 12,-14 Q11,-3 2,-3 Q-7,-3 -8,-14Z', '#5c1d26')
      + inlay('M-6,-14.4 L-3.4,-7 -1,-15.4Z M5,-15.4 L7.6,-7 10,-14.4Z', '#fffdf2'),
  ] }),
};

/** The lady of the peach wood: she blooms when others wither. */
export const orchard: Kind = {
  look: { woman: true, shoulders: 'feathers', skirt: 'slit', weapon: 'branch', stature: 1.13 },
  joints: { tail: { rest: [0, -20], loose: { length: 80, stiff: 40, calm: 6, along: .3 } }, ...locks },
  draw: ({ hair, skin, trim, robe, under, gem }) => {
    const bough = (turn: string) => at(4, -72,
      twig('M10,0 C22,-18 44,-20 48,-48 C50,-60 62,-66 66,-80 M30,-20 C32,-36 24,-48 30,-64 M49,-44 L70,-48 M44,-26 L64,-24', '#7a5040', 5.4)
      + blossom(66, -84, 1.3, trim) + blossom(30, -68, 1.25, trim) + blossom(73, -49, 1.15, lighter(trim, .3)) + blossom(49, -52, 1.05, trim)
      + blossom(67, -23, 1, trim) + blossom(24, -28, .9, lighter(trim, .3)) + leaf(54, -62, -34, 18, gem)
      + leaf(40, -24, 120, 17, gem), `${turn} scale(.76)`);
    return {
      tail: piece('M-34,-26 C-66,10 -64,78 -50,134 Q-42,116 -32,138 Q-20,116 -8,136 Q4,112 16,132 Q26,110 34,122 C44,70 42,10 26,-24Z', hair)
        + line('M-42,4 Q-54,60 -44,112 M-20,6 Q-28,64 -20,114 M8,6 Q10,60 10,110', lighter(hair, .35), 2.6, 'opacity=".5"')
        + blossom(-44, 62, 1, trim) + blossom(-18, 96, .9, lighter(trim, .3)) + blossom(26, 74, .9, trim) + blossom(-34, 112, .7, trim),
      head: bough('') + bough('scale(-1 1)')
        + piece('M-35,-36 C-38,-12 -22,2 5,6 C28,2 43,-12 42,-36 C41,-64 22,-74 4,-74 C-17,-74 -33,-62 -35,-36Z', skin) + cheeks
        + inlay('M-30,-42 Q-34,-22 -16,-20 Q-2,-20 4,-30 Q12,-20 26,-20 Q42,-24 39,-42 Q22,-54 4,-44 Q-14,-54 -30,-42Z', darker(robe, .15))
        + line('M-30,-42 Q-14,-54 4,-44 Q22,-54 39,-42', under, 2),
      hair: piece('M45,-34 Q44,-54 28,-60 Q12,-64 5,-76 Q0,-62 -16,-58 Q-32,-52 -38,-30 C-50,-72 -22,-92 4,-92 C32,-92 56,-70 45,-34Z', hair)
        + line('M-28,-70 Q-12,-83 8,-83', lighter(hair, .5), 3.2, 'opacity=".5"')
        + blossom(4, -80, 1.7, trim) + blossom(-18, -76, 1.1, lighter(trim, .3)) + blossom(27, -77, 1.1, lighter(trim, .3))
        + line('M4,-66 V-58', under, 2) + bead(4, -55, 3.6, gem),
      lockBack: piece('M-5,-4 C-13,20 -11,52 0,74 C8,50 8,18 5,-4Z', hair), lockFront: piece('M-5,-4 C-8,18 -8,50 0,74 C11,52 13,20 5,-4Z', hair),
      shoulders: fringe(8, 30, share => at(0, -46 + 5 * share * share,
        piece('M-9,-2 C-15,10 -9,24 0,27 C9,24 15,10 9,-2Z', mix(trim, robe, .15 + .5 * Math.abs(share))), `rotate(${-36 * share})`))
        + blossom(3, -40, 1.15, under),
      skirt: fringe(9, 30, share => piece(`M-12,-6 C-22,18 -20,42 0,${60 - 6 * share * share} C20,42 22,18 12,-6Z`,
        mix(robe, under, .7 * (1 - Math.abs(share)) ** 2)) + line('M0,50 V14', darker(robe, .2), 1.6, 'opacity=".45"')),
    };
  },
  faces: look => facesOf(look, { lids: darker(look.robe, .15), mouth: [
    line('M3,-13 Q9,-9 15,-13', '#b8384c', 3), inlay('M1,-16 Q9,-19 17,-16 Q16,-6 9,-6 Q2,-6 1,-16Z', '#7d2038')
      + inlay('M3,-16.4 L5,-11 7,-17Z M11,-17 L13,-11 15,-16.4Z', '#fffdf2'),
  ] }),
};
