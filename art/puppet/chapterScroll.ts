/** A painting that unrolls while a chapter begins, and is rolled up again: there is room on it for what is written. */
import { circle, edged, ellipse, line, outline, path, rect, tone } from '../draw.ts';
import { down } from '../palette.ts';
import { cloud, pavilion, pine } from '../recipes/scenery.ts';
import type { Figure, Part } from './figure.ts';
import { gleam, inlay } from './paper.ts';
import { land, type Motion, type Shift, smooth } from './rig.ts';

const { sin, PI, min, max } = Math;
const [half, height] = [326, 330];
const seconds = 4.4;
/** In seconds: the painting is unrolled, and rolled up. */
const [opening, open, closing, closed] = [.2, .95, 3.7, 4.3];

const top = -height / 2;
const border = (y: number) => rect(-half, y, 2 * half, 22, 0, tone('#9c2f21')) + rect(-half, y + 19 * +(y < 0), 2 * half, 3, 0, tone('url(#gold)'))
  + line(Array.from({ length: 16 }, (_, index) => `M${-half + 20 + index * 41},${y + 11} l9,-6 9,6 -9,6Z`).join(''), '#f0c667', 1.6, 'opacity=".8"');

const painting = down('rice', [0, '#f6e7c4'], [.5, '#fdf6e4'], [1, '#efdcb2']) + rect(-half, top, 2 * half, height, 0, tone('url(#rice)'))
  + circle(214, -70, 34, tone('#d8553a', .8)) + down('wash', [0, '#6f9088', .6], [1, '#6f9088', 0]) + down('ink', [0, '#35605f', .75], [1, '#35605f', .05])
  + inlay(`M${-half},20 Q-270,-50 -230,-6 Q-190,-70 -140,-10 Q-90,30 -30,36 Q60,44 120,8 Q170,-46 214,2 Q262,-36 ${half},14 V128 H${-half}Z`, 'url(#wash)')
  + pavilion(-232, 66, .42) + pavilion(250, 74, .34) + pine(-290, 92, 1, '#35605f') + pine(196, 104, .8, '#35605f') + pine(298, 96, 1.1, '#35605f')
  + inlay(`M${-half},84 Q-250,50 -180,88 Q-90,116 0,104 Q110,116 190,88 Q260,58 ${half},92 V143 H${-half}Z`, 'url(#ink)')
  + cloud(-120, 92, .9, .8) + cloud(110, 100, 1, .75) + border(top) + border(-top - 22);

const roller = rect(-13, top - 16, 26, height + 32, 11, edged('#7a3a20', '#2d120a', 2.5)) + rect(-8, top - 12, 6, height + 24, 3, tone('#c98a5a', .55))
  + [top - 30, -top + 6].map(y => rect(-11, y, 22, 24, 7, edged('url(#gold)', '#5a3210', 2))).join('') + line(`M0,${-top + 30} v34`, '#b5432f', 3)
  + path(`M-6,${-top + 60} h12 l3,30 h-18Z`, edged('#b5432f', '#5a1a12', 1.5));

const motes = Array.from({ length: 10 }, (_, index) => `mote${index}`);
const part = (time: number, from: number, to: number) => min(1, max(0, (time - from) / (to - from)));

const show: Motion = { seconds, blend: 0, at: share => {
  const time = share * seconds;
  const width = land(part(time, opening, open)) * (1 - smooth(part(time, closing, closed)));
  const shown = part(time, 0, opening) * (1 - part(time, closed - .15, seconds));
  const x = 14 + width * (half - 4);
  const alphas: Record<string, number> = { light: .9 * width * shown, painting: width > .01 ? shown : 0, left: shown, right: shown };
  const bones: Record<string, Shift> = {
    light: [0, 0, 0, .3 + .7 * width, 1], painting: [0, 0, 0, max(.01, width), 1], left: [-x], right: [x],
  };
  motes.forEach((name, index) => {
    const risen = (time / 2.6 + index * .618) % 1;
    bones[name] = [-290 + index * 64 + 16 * sin(risen * 6 + index), 150 - 330 * risen, risen * 3];
    alphas[name] = width * shown * sin(risen * PI);
  });
  return { bones, alphas };
} };

const petal = path('M0,-8 Q8,0 0,9 Q-8,0 0,-8Z', edged('#f3b0ac', '#c2606a', 1)) + ellipse(0, 2, 3, 6, outline('#c2606a', .8, .6));

export const chapterScroll: Figure = {
  density: 1.3,
  rig: ['light', 'painting', 'left', 'right', ...motes].map(name => ({ name, rest: [0, 0] })),
  parts: [
    { name: 'light', bone: 'light', pictures: [gleam(0, 0, 470, 260, '#ffcf7a', '#ffe9b8')], fine: .2 },
    { name: 'painting', bone: 'painting', pictures: [painting] },
    { name: 'left', bone: 'left', pictures: [roller] },
    { name: 'right', bone: 'right', pictures: [roller] },
    ...motes.map((name): Part => ({ name, bone: name, pictures: [petal] })),
  ].map((one): Part => ({ alpha: 0, ...one })),
  motions: { show },
};
