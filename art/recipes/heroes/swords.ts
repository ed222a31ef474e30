/** The page and the training of flying swords. */
import { at, circle, edged, ellipse, line, outline, path, picture, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { stamp } from '../cells.ts';
import { cloud, ridge } from '../scenery.ts';

const { gilt, night } = colours;

/** What a sword leaves behind where it has flown. */
const trail = (x: number, y: number, length: number) => line(`M${x},${y} q${length / 2},-${length / 9} ${length},-${length / 5}`, gilt, 2, 'opacity=".5"');

/** A sword in the rock above the clouds, which waits for who can draw it. The cell hangs in the sky above it. */
const waiting = picture(304, 328, '<clipPath id="frame"><rect width="304" height="328" rx="14"/></clipPath><g clip-path="url(#frame)">'
  + down('height', [0, '#173642'], [.42, '#2f626b'], [.72, '#a99d7b'], [1, '#e2bb82']) + rect(0, 0, 304, 328, 0, tone('url(#height)'))
  + circle(152, 76, 100, tone('url(#glow)', .5)) + circle(256, 40, 16, tone('#fff6da', .9)) + trail(14, 62, 64) + trail(28, 80, 48) + trail(222, 84, 62)
  + ridge({ y: 236, rise: 90, seed: 208, colour: '#2c5b62', haze: '#8aa08c', depth: 70 }) + cloud(50, 214, 1, .7) + cloud(270, 226, 1.1, .7)
  + path('M96,328 L106,268 128,246 176,244 200,266 214,328Z', edged('#31545a', night, 2.5)) + path('M128,246 L176,244 200,266 162,262Z', tone('#7fa39a', .55))
  + at(152, 250, path('M-7,0 L-6,-64 H6 L7,0Z', edged('url(#silverStuff)', night, 2)) + line('M0,-60 V-4', '#fff', 1.5, 'opacity=".7"')
    + rect(-22, -72, 44, 9, 4, edged('url(#gold)', night, 1.8)) + rect(-4.5, -96, 9, 25, 3, edged('#8f3a2a', night, 1.8)) + circle(0, -99, 6, edged('url(#jade)', night, 1.8)))
  + ellipse(152, 252, 30, 7, tone(night, .35)) + cloud(74, 296, 1.5, .8) + cloud(236, 304, 1.5, .8)
  + down('nearNight', [0, night, 0], [1, night, .82]) + rect(0, 244, 304, 84, 0, tone('url(#nearNight)')) + '</g>'
  + rect(1, 1, 302, 326, 13, outline('url(#gold)', 2.5)) + rect(5, 5, 294, 318, 10, outline(night, 1, .25)));

sheet('hero1', {
  sword_waiting: waiting,
  /** A pair of the sword book is activated. */
  stamp_active: picture(132, 90, at(66, 45, at(-47, -47, stamp('已激活', '#a3301f', 'cinnabar')), 'scale(1.35)')),
  /** An evening sky above the clouds: a hero's sword hangs in it. */
  sword_sky: picture(304, 136, down('evening', [0, '#173642'], [.6, '#3f7378'], [1, '#d8b27c']) + rect(0, 0, 304, 136, 14, tone('url(#evening)'))
    + circle(152, 66, 86, tone('url(#glow)', .55)) + circle(248, 34, 15, tone('#fff6da', .9))
    + path('M0,104 L40,78 66,96 104,70 140,104Z', tone('#1b4049', .7)) + path('M176,104 L216,74 246,94 276,72 304,92 V108Z', tone('#1b4049', .6))
    + [[40, 112, 130, 26], [160, 120, 190, 30], [262, 110, 110, 24]].map(([x, y, w, h]) => ellipse(x, y, w, h, tone('#fff3d8', .42))).join('')
    + trail(18, 52, 64) + trail(34, 66, 48) + trail(222, 64, 62) + rect(1, 1, 302, 134, 13, outline('url(#gold)', 2.5)) + rect(5, 5, 294, 126, 10, outline(night, 1, .25))),
});
