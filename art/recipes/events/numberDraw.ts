/** The draw of numbers: luck falls from the sky over a terrace, and each slip of bamboo bears a number. */
import { at, brush, circle, edged, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, type Mood, page } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { tabPictures } from '../home/mainBars.ts';
import { crescent } from '../lights.ts';
import { cloud, dice, pavilion, ridge } from '../scenery.ts';
import { signs } from '../signs.ts';

/**
 * Paints the page for a draw of numbers and the small pieces that lie on it. The terrace is one
 * tall page of 720 by 1560 that inThree registers as three files, and it takes its sky from the
 * mood below. Slips, seals and the dashed place for a number are separate pictures on one sheet,
 * so a window can set them out as the draw goes on.
 */
const { night } = colours;

/**
 * The list of ridges is empty: terrace gives this mood to heaven alone and colours its two ridges
 * itself.
 */
const evening: Mood = { light: '#fff3d0', shine: crescent, stars: true, ridges: [], sky: ['#160f33', '#3a2260', '#74407c', '#d0787c', '#ffc99a'] };

/** A coin on a red cord. */
const coin = (x: number, y: number, size: number, turn: number): string => at(x, y, line('M0,-60 Q8,-40 0,-20 M0,20 V46 M-5,26 V60 M5,26 V60', '#d8452f', 3) + circle(0, 0, 21, edged('url(#gold)', '#5c2f0a', 2.4)) + circle(0, 0, 15.5, outline('#8b5a1c', 1.6, .7)) + rect(-6, -6, 12, 12, 1, edged('#5a2a4c', '#5c2f0a', 2)), `rotate(${turn}) scale(${size})`);

/**
 * Handed to inThree without being called. It takes no arguments and its dice have a fixed number,
 * so repeated runs scatter the coins alike.
 */
function terrace(): Picture {
  const roll = dice(19);
  // Four rolls make a coin, in the order x, y, size and turn. With all four at .5 it hangs at
  // 360,570 with size .8 and no tilt. The turn stays within 25 degrees to either side.
  const coins = Array.from({ length: 17 }, () => coin(30 + roll() * 660, 120 + roll() * 900, .5 + roll() * .6, (roll() - .5) * 50)).join('');
  // The coins come after the hills and before the floor. The floor's edge lies at y 1046 at the
  // sides and 1026 in the middle, so the cords of the lowest coins vanish behind it. The joints of
  // the floor bow likewise: the one at 1090 rises to 1073 in the middle.
  return page(heaven(evening, 580, 330) + at(360, 520, circle(0, 0, 340, tone('url(#glow)', .3)) + signs('#ffe3a0') + circle(0, 0, 300, outline('#ffe3a0', 5, .5)) + circle(0, 0, 208, outline('#ffe3a0', 3, .45)), 'scale(1.1)')
    + ridge({ y: 900, rise: 250, seed: 63, colour: '#6a4a80', haze: '#e8a08a', depth: 140 }) + cloud(140, 760, 2.1, .5) + ridge({ y: 980, rise: 180, seed: 29, colour: '#3f2f5c', haze: '#a8687c', depth: 130, pines: 9 }) + pavilion(104, 946, 1.3) + pavilion(630, 952, 1.15)
    + cloud(500, 960, 2.6, .4) + coins + between('floor', 1000, 1560, [0, '#b98a7c'], [.1, '#6a4a5c'], [1, '#1d1530']) + path('M0,1046 Q360,1006 720,1046 V1560 H0Z', tone('url(#floor)')) + [1090, 1160, 1260, 1390].map(y => line(`M0,${y} Q360,${y - 34} 720,${y}`, '#1d1530', 2.5, 'opacity=".4"')).join(''));
}

pictureFiles(inThree('ui/swingGift', terrace, { up: 'gy_bg_tjhyUp', middle: 'gy_bg_tjhy', down: 'gy_bg_tjhyDown' }));

/** What a draw is worth, as a seal of its colour. */
const prize = (word: string, fill: string): Picture => picture(66, 66, path('M33,2 L43,9 55,8 58,20 65,30 58,41 56,54 43,55 33,64 23,55 10,54 8,41 1,30 8,20 11,8 23,9Z', edged(fill, 'url(#gold)', 2.6)) + circle(33, 32, 21, outline('#fff6d8', 1.4, .6))
  + brush(word, 33, 41, 26, `text-anchor="middle" ${edged('#fffbe6', '#2a1410', 3.4)} paint-order="stroke"`));

/** A slip of bamboo, for a number or for words in its place. */
const slip = (words: string, ink: string, stuff: [string, string] = ['#f4e6b8', '#d0a860']): Picture => picture(136, 96, down(`slip${stuff[0].slice(1)}`, [0, stuff[0]], [1, stuff[1]]) + rect(2, 5, 132, 88, 10, tone(night, .25)) + rect(2, 3, 132, 88, 10, edged(`url(#slip${stuff[0].slice(1)})`, '#7a4a20', 2.4)) + line('M10,22 H126 M10,74 H126', '#7a4a20', 1.4, 'opacity=".5"')
  + circle(68, 13, 3.4, edged('#a93322', '#5c160c', 1)) + (words ? brush(words, 68, 59, 30, `text-anchor="middle" ${tone(ink)}`) : ''));

/** Where a number will lie. */
const awaited = picture(136, 96, rect(3, 4, 130, 86, 10, `fill="#efe0bb" fill-opacity=".5" stroke="#c3a872" stroke-width="2" stroke-dasharray="7 6"`)
  + brush('待得号', 68, 57, 26, `text-anchor="middle" ${tone('#b09a70')}`));

// Slips and the dashed place are both 136 by 96, so one can replace the other without a shift. On
// the seals the special prize comes first, which puts the numerals one behind the keys: t2 bears
// the numeral one and t4 the numeral three.
sheet('swingGift', {
  tjhy_title: plaque('天降鸿运'), tjhy_slip: slip('', ''), tjhy_none: awaited, tjhy_overdue: slip('已过期', '#7f8b8c', ['#d8d8cc', '#a8a89c']),
  tjhy_rule: picture(60, 2, rect(0, 0, 60, 2, 0, tone('#c99b45', .4))),
  gy_arft_t1: prize('特', 'url(#cinnabar)'), gy_arft_t2: prize('壹', '#8a46c0'), gy_arft_t3: prize('贰', '#2f74c0'), gy_arft_t4: prize('叁', 'url(#jade)'),
});
tabPictures({ tjhy_tab: 'coinflip' });
