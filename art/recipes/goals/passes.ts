/** Battle passes: a road of rewards, and a sealed side of it for those who pay. */
import { at, brush, circle, edged, glint, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page, vista } from '../backgrounds.ts';
import { cast } from '../icons.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, pavilion, ridge } from '../scenery.ts';
import { silk, titles } from '../words.ts';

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

/** The name of a term in gold, over its offer. */
export const seal = (name: string): Picture => picture(420, 100, path('M30,8 H390 L412,50 390,92 H30 L8,50Z', `${edged('url(#cinnabar)', 'url(#gold)', 4)} filter="url(#shadow)"`)
  + path('M36,15 H384 L403,50 384,85 H36 L17,50Z', outline('#ffe2a0', 1.5, .7)) + brush(name, 210, 70, 56, `${edged('#6d160d', '#6d160d', 8)} text-anchor="middle"`)
  + brush(name, 210, 68, 56, `${tone('url(#goldShine)')} text-anchor="middle"`));

/** Stairs of cloud that lead up into the light. */
const sea: Picture = page(vista('night', 61).body + round('gate', [0, '#fff6d6', .9], [.35, '#bfe6ff', .5], [1, '#7fc4ff', 0]) + circle(360, 250, 330, tone('url(#gate)'))
  + pavilion(360, 262, .9) + cloud(360, 290, 1.6, .95) + Array.from({ length: 9 }, (_, index) => cloud(360 + 190 * Math.sin(index * .9), 360 + index * 130, .9 + index * .22, .55 - index * .04)).join(''));

/** For the paid side. */
const crown = picture(84, 84, circle(42, 44, 39, tone(night, .45)) + circle(42, 42, 39, edged('url(#cinnabar)', 'url(#gold)', 4)) + circle(42, 42, 33, outline(gilt, 1.4, .6))
  + cast('crown_gold', 17, 17, 50));

sheet('gradeZL', {
  pass_crown: crown,
  pass_title: silk('段位战令'), mountain_title: silk('禁制战令'),
  track_tall: road, fill_tall: travelled, pass_step: step, pass_card: row, pass_divide: divide,
});

// ---- the realm's own

/** A realm on the road: a tablet of jade once it is reached. */
const realm = (isReached: boolean): Picture => picture(140, 56, path('M16,4 H124 L136,28 124,52 H16 L4,28Z', `${edged(isReached ? 'url(#jade)' : 'url(#lacquer)', isReached ? 'url(#gold)' : bronze, 3)} filter="url(#shadow)"`)
  + path('M20,9 H120 L130,28 120,47 H20 L10,28Z', outline(gilt, 1.2, isReached ? .7 : .35)));

sheet('zhanling', {
  ...titles('进阶战令'), jj_com_bg_08: realm(true), jj_com_bg_09: realm(false), zl_road: road, zl_way: travelled, zl_row: row, zl_divide: divide,
});

const names = ['初窥门径', '登堂入室'];
pictureFiles({
  ...Object.fromEntries(names.flatMap((name, index) => [
    [`ui/zhanling/zl_title_1_${index + 1}.png`, silk(name)], [`ui/zhanling/zl_icon_1_${index + 1}.png`, () => seal(name)],
  ])),
  'ui/zhanling/zl_bg_1.png': () => offer(660, 790, cast('crown_gold', 285, 22, 90)),
  ...inThree('ui/zhanling', () => sea, { up: 'zhanLing_1Up', middle: 'zhanLing_1', down: 'zhanLing_1Down' }),
});
tabPictures({ jjzl_tab: 'stairs-goal' });


/** The hall of the great contest, in the last light. */
const contest = (): Picture => page(at(0, -300, vista('ember', 44).body) + pavilion(360, 330, 2.1) + cloud(200, 380, 1.9, .8) + cloud(540, 390, 1.9, .8)
  + ridge({ y: 1250, rise: 190, rough: .5, seed: 63, colour: '#361a28', haze: '#1d0f1b', depth: 160, pines: 12 }) + ridge({ y: 1460, rise: 120, rough: .5, seed: 29, colour: '#1d0f1b', haze: '#120a12', pines: 9 }));

pictureFiles({
  'icon/gradeZL/dj_bg_jinjie.png': () => offer(660, 800, cast('crown_gold', 285, 128, 90)),
  ...inThree('ui/kfLol', contest, { up: 'dwzlBgUp', middle: 'dwzlBg', down: 'dwzlBgDown' }),
});
tabPictures({ dwzl_tab_dwzl: 'trophy-cup' });
