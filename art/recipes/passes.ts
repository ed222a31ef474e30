/** Battle passes: a road of rewards, and a sealed side of it for those who pay. */
import { at, brush, circle, edged, glint, outline, path, picture, type Picture, rect, tone } from '../draw.ts';
import { colours, down, round } from '../palette.ts';
import { pictureFiles, sheet } from '../register.ts';
import { cast } from './icons.ts';
import { tabPictures } from './mainBars.ts';
import { cloud } from './scenery.ts';
import { silk, titles } from './words.ts';

const { bronze, gilt, night } = colours;

// ---- the road

/** The bar runs through all rows: it has no ends. */
const road = picture(16, 60, rect(0, 0, 16, 60, 0, tone(night)) + rect(0, 0, 1.5, 60, 0, tone(bronze)) + rect(14.5, 0, 1.5, 60, 0, tone(bronze)), [4, 10, 8, 40]);
const travelled = picture(10, 60, '<linearGradient id="travelled"><stop stop-color="#fff0b8"/><stop offset=".5" stop-color="#eeb445"/><stop offset="1" stop-color="#a3681c"/></linearGradient>'
  + rect(0, 0, 10, 60, 0, tone('url(#travelled)')), [3, 10, 4, 40]);

/** A threshold: a plate of jade on the road. */
const step = picture(80, 60, path('M12,4 H68 L78,30 68,56 H12 L2,30Z', `${edged('url(#lacquer)', 'url(#gold)', 3)} filter="url(#shadow)"`)
  + path('M16,9 H64 L72,30 64,51 H16 L8,30Z', outline(gilt, 1.2, .5)));

const row = picture(80, 80, rect(2, 4, 76, 75, 14, tone(night, .35)) + rect(2, 2, 76, 74, 14, edged('url(#paper)', 'url(#gold)', 3))
  + rect(7, 7, 66, 64, 10, outline('#d9b878', 1.4, .8)), [24, 24, 32, 32]);
const divide = picture(3, 60, rect(0, 0, 3, 60, 1.5, tone(bronze, .55)), [0, 20, 3, 20]);

const taken = picture(116, 66, at(58, 33, rect(-52, -25, 104, 50, 8, 'fill="#fff8e6" fill-opacity=".9" stroke="#a3301f" stroke-width="4"')
  + rect(-45, -18, 90, 36, 4, outline('#a3301f', 1.4, .75)) + brush('已领取', 0, 11, 31, 'text-anchor="middle" fill="#a3301f"'), 'rotate(-8) scale(.92)'));

// ---- what sells the other side

/** Light over a sheet of paper, with a crown in it. */
export const offer = (width: number, height: number, mark: Picture['body']): Picture => picture(width, height,
  rect(4, 8, width - 8, height - 10, 24, tone(night, .5)) + rect(4, 4, width - 8, height - 10, 24, edged('url(#paper)', 'url(#gold)', 6))
  + `<clipPath id="sheet"><rect x="8" y="8" width="${width - 16}" height="${height - 18}" rx="20"/></clipPath><g clip-path="url(#sheet)">`
  + down('crown', [0, '#8f2318'], [.7, '#c8553a'], [1, '#c8553a', 0]) + rect(0, 0, width, 236, 0, tone('url(#crown)'))
  + round('sun', [0, '#fff3c4', .95], [.4, '#ffd57a', .55], [1, '#ffd57a', 0]) + circle(width / 2, 96, 250, tone('url(#sun)'))
  + [...Array(12)].map((_, index) => at(width / 2, 96, path('M-7,-60 L0,-300 7,-60Z', tone('#fff3c4', .28)), `rotate(${index * 30 + 15})`)).join('')
  + cloud(90, 214, 1.1, .9) + cloud(width - 90, 214, 1.1, .9) + cloud(width / 2, 236, 1.5, .8) + '</g>' + mark
  + rect(15, 15, width - 30, height - 32, 16, outline(gilt, 1.6, .75)) + glint(70, 60, 13, '#fffbe2') + glint(width - 76, 84, 10, '#fffbe2'));

sheet('gradeZL', {
  pass_title: silk('段位战令'), mountain_title: silk('禁制战令'),
  track_tall: road, fill_tall: travelled, pass_step: step, pass_card: row, pass_divide: divide, pass_taken: taken,
});
sheet('zhanling', titles('进阶战令'));

pictureFiles({ 'icon/gradeZL/dj_bg_jinjie.png': () => offer(660, 800, cast('crown_gold', 280, 112, 100)) });
tabPictures({ dwzl_tab_dwzl: 'trophy-cup' });
