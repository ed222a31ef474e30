/** The treasure dig: a vault that immortals have buried, its earth, and what a spade does to it. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import type { Effect } from '../effects.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cast } from '../icons.ts';
import { cloud, dice } from '../scenery.ts';
import { circleOfSigns, signs } from '../signs.ts';

const { gilt, night } = colours;
const { sin, PI, min, max } = Math;

// ---- the vault

/** A pillar out of the rock, with a guardian's lamp before it. */
const pillar = (x: number): string => down(`pillar${x}`, [0, '#0f2a30'], [.3, '#2d5a58'], [.75, '#3c6a60'], [1, '#1a3a3a']) + rect(x - 46, 120, 92, 560, 6, edged(`url(#pillar${x})`, '#0a1c20', 4)) + line(`M${x - 26},150 V650 M${x - 8},150 V650 M${x + 10},150 V650 M${x + 28},150 V650`, '#0a1c20', 4, 'opacity=".4"')
  + [126, 642].map(y => rect(x - 58, y, 116, 34, 5, edged('#4a7a6c', '#0a1c20', 3)) + line(`M${x - 50},${y + 17} H${x + 50}`, gilt, 2.4, 'stroke-dasharray="9 7" opacity=".7"')).join('')
  + circle(x, 600, 120, tone('url(#glow)', .8)) + path(`M${x - 24},610 h48 l-8,26 h-32Z`, edged('url(#gold)', '#3c230c', 2)) + path(`M${x},560 q16,22 9,40 q-9,12 -18,0 q-7,-16 9,-40Z`, tone('#ffb84d')) + path(`M${x},578 q7,12 3,22 q-4,5 -7,0 q-2,-10 4,-22Z`, tone('#fff6cf'));

/** Riches in a heap. */
const heap = (x: number, y: number, side: number): string => at(x, y, ellipse(0, 6, 200, 28, tone(night, .4)) + path('M-96,4 Q-70,-36 -34,-40 Q0,-74 34,-42 Q76,-34 96,4 Q0,18 -96,4Z', edged('url(#gold)', '#6a3d10', 2.5))
  + [[-60, -6], [-30, -22], [6, -36], [40, -18], [66, -4], [-6, -8], [24, -6]].map(([left, top]) => ellipse(left, top, 20, 11, edged('#ffe08a', '#8b5a1c', 1.6))).join('')
  + cast('emerald_jade', -52, -66, 42) + cast('painted-pottery_azure', 4, -92, 62) + glint(36, -46, 10, '#fffbe2') + glint(-72, -18, 7, '#fffbe2'), `scale(${side} 1)`);

/**
 * Paints the page from back to front, so the order of the pieces matters. The pillars reach down
 * to 680 while the earth's edge lies near 658 where they stand, so the earth has to follow them to
 * cover their feet. Stones lie on the earth, and the two heaps come last, over any stone they
 * meet.
 */
function vault(): Picture {
  const roll = dice(41);
  // Each stone takes four rolls in a fixed order: x, y, width, then shade. One roll more or less
  // would shift the stones that follow.
  const stones = Array.from({ length: 46 }, () => {
    const [x, y, wide] = [roll() * 720, 600 + roll() * 940, 14 + roll() * 40];
    return ellipse(x, y, wide, wide * .5, tone(roll() > .5 ? '#8a6440' : '#3a2418', .45));
  }).join('');
  // Each ray is narrow above and 90 wide at its foot, and the lean is multiplied by 9 on the way
  // down, so the rays spread. A lean of -26 starts at 326 and lands between 66 and 156; a lean of
  // 28 starts at 380 and lands between 552 and 642. Widths alternate between 14 and 24, and
  // strengths run .5, .65, .8 and begin again.
  const rays = [-26, -12, 3, 16, 28].map((lean, index) => path(`M${352 + lean},-20 h${14 + index % 2 * 10} L${390 + lean * 9},640 h-90Z`, tone('url(#ray)', .5 + index % 3 * .15))).join('');
  // Shapes find their gradients by id, so an id must mean one thing within the page; that is why a
  // pillar works its x into the name of its own. The second heap is the first one mirrored, by its
  // side of -1.
  return page(between('deep', 0, 640, [0, '#071a20'], [.4, '#12383c'], [1, '#2a5a52']) + rect(0, 0, 720, 1560, 0, tone('url(#deep)'))
    + path('M0,0 H720 V210 Q650,150 590,186 Q520,120 440,150 Q360,92 276,148 Q200,116 136,180 Q70,150 0,220Z', tone('#050f14', .8)) + between('ray', 0, 640, [0, '#fff3c4', .5], [1, '#fff3c4', 0])
    + circle(360, 440, 330, tone('url(#glow)', .55)) + circle(360, 440, 214, edged('#24504e', '#0a1c20', 10)) + circle(360, 440, 204, outline('url(#gold)', 5)) + at(360, 440, signs('#ffe3a0') + circleOfSigns, 'scale(.7)') + circle(360, 440, 120, tone('#ffe3a0', .12)) + rays
    + pillar(70) + pillar(650) + cloud(360, 640, 3, .16)
    + between('earth', 610, 1560, [0, '#a87a4c'], [.06, '#7a5232'], [.5, '#4a2f20'], [1, '#20140f']) + path('M0,668 Q180,636 360,656 Q540,636 720,668 V1560 H0Z', tone('url(#earth)')) + stones + heap(116, 700, 1) + heap(606, 704, -1));
}

// The drawing is handed over uncalled, so inThree decides when it runs.
pictureFiles(inThree('ui/swingGift', vault, { up: 'gy_bg_sdgzUp', middle: 'gy_bg_sdgz', down: 'gy_bg_sdgzDown' }));

/** Where the final treasure waits. */
const altar = picture(240, 176, round('halo', [0, '#fff6cf', .95], [.4, '#ffd45e', .5], [1, '#ffb52e', 0]) + circle(120, 80, 80, tone('url(#halo)'))
  + Array.from({ length: 12 }, (_, index) => at(120, 80, path('M-4,-52 L-11,-84 H11 L4,-52Z', tone('#ffe9a8', .4)), `rotate(${index * 30})`)).join('')
  + down('altar', [0, '#8fb0a4'], [1, '#2a4a48']) + ellipse(120, 152, 230, 40, tone(night, .45)) + path('M30,132 H210 L226,160 Q120,178 14,160Z', edged('url(#altar)', '#0c2426', 3)) + ellipse(120, 132, 180, 26, edged('#a8c6b8', 'url(#gold)', 3)) + rect(66, 26, 108, 108, 18, tone(night, .5)) + rect(66, 26, 108, 108, 18, outline('url(#gold)', 4)));

/** The frame around what can be dug. */
const pit = picture(120, 120, down('plank', [0, '#b07a48'], [.5, '#7d4f2c'], [1, '#4a2c1a']) + rect(0, 4, 120, 116, 14, tone(night, .5)) + rect(1, 1, 118, 114, 14, edged('url(#plank)', '#24130d', 3)) + rect(8, 9, 104, 98, 8, edged('#2a1a12', '#150c08', 4))
  + [[14, 14], [106, 14], [14, 102], [106, 102]].map(([x, y]) => circle(x, y, 6, edged('url(#gold)', '#3c230c', 1.6))).join(''), [26, 26, 68, 62]);

/**
 * Shares the lid's box of 92 and its rounded square of 88, so that hole and lid cover each other
 * when laid on the same spot. The dark strip along the upper edge gives the depth.
 */
const hole = picture(92, 92, down('hollowed', [0, '#0f0806'], [1, '#3a2418']) + rect(2, 2, 88, 88, 16, edged('url(#hollowed)', '#6a4428', 3)) + path('M8,22 Q10,8 24,7 H68 Q84,8 85,24 Q60,14 46,15 Q24,14 8,22Z', tone('#000', .4)));

/** Earth that nobody has touched. */
const lid = picture(92, 92, down('clod', [0, '#c2935c'], [.4, '#9a6a3e'], [1, '#694326']) + rect(2, 3, 88, 88, 16, tone('#150c08', .7)) + path('M6,20 Q4,5 20,5 Q44,0 70,4 Q88,4 88,22 Q91,46 87,70 Q86,87 70,87 Q44,91 22,87 Q5,88 5,70 Q2,44 6,20Z', edged('url(#clod)', '#3a2214', 2.5))
  + path('M10,20 Q12,9 24,9 Q46,5 68,8 Q80,9 83,18 Q60,12 44,14 Q24,12 10,20Z', tone('#fff0cc', .3)) + [[26, 32, 12], [62, 28, 9], [70, 58, 13], [36, 66, 10], [52, 46, 7]].map(([x, y, wide]) => ellipse(x, y + 1.5, wide + 1, wide * .66, tone('#3a2214', .6)) + ellipse(x, y, wide, wide * .6, tone('#c9ab84'))).join('')
  + line('M18,50 l7,5 5,-4 M50,72 l8,-3 6,5 M44,24 l4,6 -3,6', '#3a2214', 2, 'opacity=".55"'));

/**
 * With paint-order set to stroke, the outline of the question mark is painted first and the fill
 * over it; otherwise the line of 4 would eat into the thin glyph.
 */
const mark = picture(80, 80, circle(40, 40, 40, tone('url(#glow)')) + cast('open-treasure-chest_gold', 8, 6, 64) + brush('?', 40, 36, 30, `text-anchor="middle" ${edged('#fffbe2', '#5c2f0a', 4)} paint-order="stroke"`));

// The plaque's shadow is its own rounded shape one unit lower, so change both together.
sheet('swingGift', {
  sdgc_plaque: picture(420, 84, down('lacquered', [0, '#2f5a63'], [.5, '#1b3a45'], [1, '#0e222b']) + rect(8, 2, 404, 78, 14, tone('#000', .4)) + rect(8, 1, 404, 76, 14, edged('url(#lacquered)', 'url(#gold)', 5)) + rect(17, 10, 386, 58, 8, outline(gilt, 1.6, .6))),
  sdgc_altar: altar, sdgc_pit: pit, sdgc_hole: hole, sdgc_lid: lid, sdgc_mark: mark,
});
tabPictures({ sdgz_tab: 'spade' });

// ---- what moves

/** Pushed in, and thrown up: from 0 to 1 and back, each time. */
const strokes = 3;

/**
 * Both draw functions work from the time they are given, and keep nothing between calls. Whatever
 * must stay steady from frame to frame therefore comes from dice started again with the same seed.
 */
export const digShows: Record<string, Effect> = {
  /** Put on the corner of a cell, and shown twice as large. */
  spade: { size: [90, 90], frames: 14, rate: 12, isFine: true, right: 26, ground: -16, draw(time) {
    // Where the present stroke stands, from 0 up to but not including 1. A time of .5 gives 1.5,
    // so the second stroke is half done.
    const turn = time * strokes % 1;
    // Down on a quarter of a sine wave until turn .45, fast at first and slowing, then straight
    // back up within .3. At .225 the depth is about .71, at .45 it is 1, at .6 it is .5, and from
    // .75 it stays 0. After .45 the sine is held at 1, so the second factor alone rules.
    const depth = sin(min(1, turn / .45) * PI / 2) * (turn < .45 ? 1 : max(0, 1 - (turn - .45) / .3));
    // The throw begins where the push ends: 0 up to turn .45, then rising evenly, with .5 at turn
    // .725.
    const fling = max(0, (turn - .45) / .55);
    // The seed changes with the stroke and not with the frame: 7, 8, then 9. Clods thus keep their
    // paths throughout one throw, and the next throw looks different.
    const roll = dice(7 + Math.floor(time * strokes));
    const clods = Array.from({ length: 9 }, () => {
      // The rolls are taken before it is known whether the clod shows, so a clod still waiting
      // does not upset the numbers of the others. Taking .35 away instead of .5 sends more of them
      // to the right.
      const [way, size, late] = [(roll() - .35) * 46, 2 + roll() * 3.2, roll() * .2];
      const gone = max(0, fling - late);
      // A clod rises and falls on a parabola: from height 10 it climbs to about -3 when gone is
      // .42, and is back at 10 near .84. While gone is 0 it is left out, so late clods do not lie
      // waiting in the air.
      return gone ? ellipse(-4 + way * gone * 1.5, 10 - gone * 62 + gone ** 2 * 74, size * 2, size * 1.5, edged('#a87444', '#3a2214', .8)) : '';
    }).join('');
    // Follows the whole time and not the single stroke, so the hole grows through all three and is
    // full from about .83 on.
    const dug = min(1, time * 1.2);
    // The hole and its rim lie behind the spade, the flying clods before it. The spade tilts from
    // 14 degrees to -3 in mid-throw and returns to 14, so one stroke runs into the next without a
    // jump. The last fifth adds a gleam that swells and dies, strongest at time .9.
    return ellipse(-3, 13, 36 * dug, 17 * dug, tone('#24130d', .85)) + [[-20, 18, 9], [14, 19, 10], [-10, 22, 8], [4, 23, 9]].map(([x, y, wide]) => ellipse(x * dug, y, wide * dug, wide * .6 * dug, edged('#a87444', '#3a2214', .8))).join('')
      + at(4, -12 + depth * 17, line('M0,-26 V12', '#3c230c', 5.4) + line('M0,-26 V12', '#c98a4e', 3) + line('M-6,-27 H6', '#3c230c', 5.4) + line('M-6,-27 H6', '#c98a4e', 3)
        + path('M-8,7 H8 V20 Q6,28 0,32 Q-6,28 -8,20Z', edged('#dfe9ea', '#28363f', 1.6)) + line('M0,10 V26', '#8fa3a8', 1.4), `rotate(${14 - 34 * fling * (1 - fling) * 2})`) + clods
      + (time > .8 ? glint(-2, 6, 26 * sin((time - .8) / .2 * PI), '#fffbe2') + circle(-2, 6, 20, tone('url(#spot)', sin((time - .8) / .2 * PI))) : '');
  } },

  /** Runs down a column of five cells, from the corner of its first. */
  unveil: { size: [110, 520], frames: 5, rate: 22, right: 39, ground: -243, draw(time, [light, hue]) {
    // The same seed in each frame keeps the sparks at fixed distances from the bright edge, so
    // they travel with it and do not flicker about.
    const roll = dice(3);
    // The edge runs from -250 to 310, past the foot of the column, so that its glow can leave.
    // Halfway it stands at 30.
    const y = -250 + time * 560;
    // The tinted band reaches from the top down to the edge, and max keeps its height from falling
    // below 0. Sparks trail above the edge, never below it.
    return rect(-44, -250, 88, max(0, y + 250), 14, tone(hue, .22)) + ellipse(0, y, 130, 190, tone('url(#spot)', .95)) + rect(-46, y - 4, 92, 8, 4, tone(light, .95))
      + Array.from({ length: 12 }, () => glint((roll() - .5) * 84, y - roll() * 150, 5 + roll() * 7, light, .9)).join('');
  } },
};

