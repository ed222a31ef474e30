/** The page and the training of flying swords. */
import { at, circle, ellipse, line, outline, path, picture, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { stamp } from '../cells.ts';

const { gilt, night } = colours;

/** What a sword leaves behind where it has flown. */
const trail = (x: number, y: number, length: number) => line(`M${x},${y} q${length / 2},-${length / 9} ${length},-${length / 5}`, gilt, 2, 'opacity=".5"');

sheet('hero1', {
  /** A pair of the sword book is activated. */
  stamp_active: picture(132, 90, at(66, 45, at(-47, -47, stamp('已激活', '#a3301f', 'cinnabar')), 'scale(1.35)')),
  /** An evening sky above the clouds: a hero's sword hangs in it. */
  sword_sky: picture(304, 136, down('evening', [0, '#173642'], [.6, '#3f7378'], [1, '#d8b27c']) + rect(0, 0, 304, 136, 14, tone('url(#evening)'))
    + circle(152, 66, 86, tone('url(#glow)', .55)) + circle(248, 34, 15, tone('#fff6da', .9))
    + path('M0,104 L40,78 66,96 104,70 140,104Z', tone('#1b4049', .7)) + path('M176,104 L216,74 246,94 276,72 304,92 V108Z', tone('#1b4049', .6))
    + [[40, 112, 130, 26], [160, 120, 190, 30], [262, 110, 110, 24]].map(([x, y, w, h]) => ellipse(x, y, w, h, tone('#fff3d8', .42))).join('')
    + trail(18, 52, 64) + trail(34, 66, 48) + trail(222, 64, 62) + rect(1, 1, 302, 134, 13, outline('url(#gold)', 2.5)) + rect(5, 5, 294, 126, 10, outline(night, 1, .25))),
});
