/** The trial without end: a stair of stone up into the night, past the gates of the four factions. */
import { at, brush, circle, edged, line, outline, path, picture, type Picture, rect, tone } from '../draw.ts';
import { colours, down } from '../palette.ts';
import { pictureFiles, sheet } from '../register.ts';
import { heaven, inThree, land, moods, page } from './backgrounds.ts';
import { tabPictures } from './mainBars.ts';
import { cloud, ridge } from './scenery.ts';

/**
 * Paints the background of the trial, a stair that climbs through four gates into the night, and
 * the sheet of its ranks, card and stage plate. Depth comes from size and order: steps and gates
 * shrink towards the top, and nearer things are painted later. The background is drawn when asked
 * for, the sheet on load.
 */
const { gilt, night } = colours;

/** Each faction has its colour and its sign. */
const factions: [colour: string, sign: string][] = [['#8c3450', '魔'], ['#2d6fa0', '仙'], ['#b0602a', '逆'], ['#4c7d4a', '异']];

const stone = edged('#2f4a5a', '#0c1c28', 3);

/** Two pillars under a roof, and a banner between them. */
const gate = (x: number, y: number, size: number, [colour, sign]: [string, string]): string => at(x, y, rect(-96, -150, 24, 152, 3, stone) + rect(72, -150, 24, 152, 3, stone)
  + rect(-112, -8, 56, 14, 3, stone) + rect(56, -8, 56, 14, 3, stone)
  + path('M-140,-150 Q-80,-168 -70,-196 H70 Q80,-168 140,-150 Q70,-158 0,-158 Q-70,-158 -140,-150Z', edged('#1c3a4a', gilt, 3))
  + rect(-40, -154, 80, 84, 3, edged(colour, gilt, 3)) + path('M-40,-72 L0,-48 40,-72Z', edged(colour, gilt, 3))
  + brush(sign, 0, -92, 54, `text-anchor="middle" ${tone('#ffefc4')}`)
  + circle(-84, -120, 26, tone('url(#glow)')) + circle(84, -120, 26, tone('url(#glow)')) + circle(-84, -120, 6, tone('#ffe7b0')) + circle(84, -120, 6, tone('#ffe7b0')), `scale(${size})`);

/** Steps that grow wider towards who looks at them. */
const steps = (from: number, to: number): string => Array.from({ length: 22 }, (_, step) => {
  // Runs from 0 to exactly 1, since 22 steps have 21 gaps. The power crowds the far steps
  // together: step 7, a third of the way, has gone just .19 of the height, to y 774 between 620
  // and 1420.
  const part = (step / 21) ** 1.5;
  const y = from + (to - from) * part;
  // Half the width, 40 at the top and 290 at the foot, so the lowest step reaches from x 70 to
  // 650.
  const half = 40 + 250 * part;
  return rect(360 - half, y, half * 2, 6 + 26 * part, 2, edged(step % 2 ? '#46667a' : '#3d5b6e', '#12283a', 1.5));
}).join('');

function pass(): Picture {
  const mood = moods.night;
  const [far, high, middle, low, shore] = land(mood, 57);
  // The slope must come before the steps, and these before the gates, or it would bury them. A
  // gate's y is the foot of its pillars. The gates go from the farthest, .42 in size, to the
  // nearest, 1.35, so that a nearer roof covers what stands behind; the factions are thus taken
  // from last to first, and who climbs meets the first one first.
  return page(heaven(mood, 360, 300)
    + ridge({ ...far, y: 690, rise: 330, rough: .57, depth: 160 }) + cloud(150, 520, 1.7, .55)
    + ridge({ ...high, y: 780, rise: 250, depth: 200, pines: 6 }) + cloud(590, 650, 1.8, .6)
    + ridge({ ...middle, y: 900, rise: 190, rough: .5, depth: 220, pines: 12 }) + cloud(250, 800, 2, .5)
    + down('pass', [0, '#1d4258'], [1, '#0a1f2e']) + path('M0,960 Q230,880 320,600 H400 Q490,880 720,960 V1560 H0Z', tone('url(#pass)'))
    + steps(620, 1420) + gate(360, 640, .42, factions[3]) + gate(360, 760, .62, factions[2]) + gate(360, 930, .9, factions[1])
    + cloud(80, 1010, 2, .4) + cloud(650, 1040, 2, .4) + gate(360, 1180, 1.35, factions[0])
    + ridge({ ...low, y: 1480, rise: 60, rough: .5, depth: 100, pines: 8 }) + cloud(120, 1400, 2.4, .3) + ridge({ ...shore, y: 1540, rise: 50, rough: .5 }));
}

pictureFiles(inThree('ui/endlesstrial', pass, { middle: 'swzmBg', up: 'swzmBgUp', down: 'swzmBgDown' }));
tabPictures({ swsp_tab_swsp: 'guarded-tower' });

/** Where the strongest stand. */
const crown = (sign: string, ground: string): Picture => picture(64, 64, circle(32, 32, 27, edged(ground, 'url(#gold)', 4)) + circle(32, 32, 21, outline('#fff3d3', 1.5, .5))
  + brush(sign, 32, 45, 36, `text-anchor="middle" ${tone('#fff6dc')}`));

// The names count from 0 and the signs from one: et_rank0 bears 壹, the first. The box at the end
// of et_card leaves 30 on each side, 30 + 140 + 30 = 200 and 30 + 240 + 30 = 300, so it must
// change with the card's size.
sheet('endlesstrial', {
  et_rank0: crown('壹', '#b0602a'), et_rank1: crown('贰', '#5b7890'), et_rank2: crown('叁', '#7a5236'),
  et_card: picture(200, 300, rect(4, 4, 192, 292, 16, edged('#f6ead0', 'url(#gold)', 5)) + rect(14, 14, 172, 272, 10, outline('#b98a4a', 1.5, .6))
    + circle(100, 92, 62, tone('#1f4a55', .12)) + line('M30,180 H170', '#b98a4a', 2, 'opacity=".6"'), [30, 30, 140, 240]),
  et_stage: picture(360, 84, path('M10,42 L44,8 H316 L350,42 L316,76 H44Z', edged(`${night}`, 'url(#gold)', 4)) + path('M24,42 L50,17 H310 L336,42 L310,67 H50Z', outline(gilt, 1.4, .5))),
});
