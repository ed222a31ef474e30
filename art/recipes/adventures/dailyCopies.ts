/** The daily copies: islands with a pavilion along a winding path, each with the seal of its grade. */
import { at, brush, circle, edged, line, outline, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, vista } from '../backgrounds.ts';
import { island, leaves, tree } from '../home/city/islands.ts';
import { tabPictures } from '../home/mainBars.ts';
import { pavilion } from '../scenery.ts';

const { gilt, night } = colours;

pictureFiles(inThree('ui/dailydungeon', () => vista('dusk', 41), { middle: 'dailydungeonBg', up: 'dailydungeonBgUp', down: 'dailydungeonBgDown' }));

tabPictures({ fb_tab_fbfb: 'magic-lamp', fb_tab_xsfb: 'cloak', fb_tab_jyfb: 'spell-book', fb_tab_lsfb: 'two-coins' });

/** By grade: the sign of its name, and how its seal glows. */
const grades: [sign: string, ground: string][] = [
  ['简', '#2f7a5a'], ['普', '#2b7a86'], ['困', '#2f5c9a'], ['噩', '#5b3fa0'], ['深', '#86357f'], ['地', '#a3452c'], ['修', '#a62a2a'], ['天', '#a3741c'],
];

const seal = ([sign, ground]: [string, string]): Picture => picture(112, 112, circle(56, 58, 50, tone(night, .45)) + circle(56, 56, 50, edged(ground, 'url(#gold)', 4.5))
  + circle(56, 56, 42, outline(gilt, 1.6, .5)) + brush(sign, 56, 76, 60, `text-anchor="middle" ${tone('#fff3d3')}`));

const ground = picture(290, 180, at(145, 112, at(0, 2, pavilion(0, 0, .78)) + island(3) + tree(98, 0, .4, leaves.jade, 9), 'scale(.84)'));

/** From the island at the right down to the one at the left. */
const way = picture(400, 260, line('M360,10 C300,110 110,90 40,250', '#0c1f28', 15, 'opacity=".35" stroke-dasharray="1 27"')
  + line('M360,7 C300,107 110,87 40,247', '#ffe3a0', 10, 'stroke-dasharray="1 27"'));

const passed = picture(150, 66, at(75, 33, rect(-66, -26, 132, 52, 10, outline('#ff9a7a', 4)) + brush('已通关', 0, 13, 38, `text-anchor="middle" ${tone('#ff9a7a')}`), 'rotate(-6)'));

sheet('dailydungeon', {
  ...Object.fromEntries(grades.map((grade, place) => [`ui_nandu_0${place + 1}`, seal(grade)])),
  fb_island: ground, fb_path: way, fb_passed: passed,
  fb_notch: picture(26, 26, circle(13, 13, 11, edged('#1f4a55', 'url(#gold)', 3)) + circle(13, 13, 4, tone(gilt))),
});
