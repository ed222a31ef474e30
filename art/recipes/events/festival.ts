/** The festivals: a lake under lanterns, lit houses on its shores, lights that float on the water and rise into the sky. */
import { at, circle, ellipse, line, path, rect, tone } from '../../draw.ts';
import { between } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, type Mood, page } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { tabPictures } from '../home/mainBars.ts';
import { harvestMoon } from '../lights.ts';
import { ornaments } from '../ornaments.ts';
import { cloud, dice, pavilion, ridge } from '../scenery.ts';

const evening: Mood = {
  light: '#fff1cf', shine: harvestMoon, stars: true, ridges: [],
  sky: ['#0a1430', '#16305a', '#3b4a7c', '#8d5d7c', '#e39a6c'],
};

/** Of paper, carried by its flame. */
const skyLantern = (x: number, y: number, size: number): string => at(x, y, circle(0, 0, 44, tone('url(#glow)', .9))
  + path('M-15,-20 Q0,-30 15,-20 L11,18 Q0,23 -11,18Z', tone('url(#paperLight)')) + ellipse(0, 18, 20, 6, tone('#fff7d6'))
  + line('M-6,-23 L-5,19 M6,-23 L5,19', '#b8552c', 1.2, 'opacity=".5"'), `scale(${size})`);

/** A lotus of paper with a candle in it, and its light on the water. */
const waterLantern = (x: number, y: number, size: number): string => at(x, y, ellipse(0, 10, 130, 46, tone('url(#glow)', .85))
  + line('M-26,17 H26 M-18,24 H18 M-10,31 H10', '#ffd98a', 2.4, 'opacity=".55"')
  + path('M-30,2 Q-22,-12 -12,-6 Q-10,-20 0,-26 Q10,-20 12,-6 Q22,-12 30,2 Q16,16 0,16 Q-16,16 -30,2Z', tone('#f58aa0'))
  + path('M-14,8 Q-12,-8 0,-18 Q12,-8 14,8 Q0,16 -14,8Z', tone('#ffd3d0')) + path('M0,-12 Q7,0 0,6 Q-7,0 0,-12Z', tone('#fff3b0')), `scale(${size})`);

/** Lanterns on a cord between two points, which hangs through. */
function garland(from: [number, number], to: [number, number], sag: number, count: number, size: number): string {
  const [middleX, middleY] = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2 + sag * 2];
  const hung = Array.from({ length: count }, (_, index) => {
    const share = (index + 1) / (count + 1);
    const on = (a: number, b: number, c: number) => (1 - share) ** 2 * a + 2 * share * (1 - share) * b + share ** 2 * c;
    const [x, y] = [on(from[0], middleX, to[0]), on(from[1], middleY, to[1])];
    return circle(x, y + 62 * size, 92 * size, tone('url(#glow)', .7)) + at(x - 55 * size, y - 2, ornaments.lantern.body, `scale(${size})`);
  });
  return line(`M${from} Q${middleX},${middleY} ${to}`, '#3a1d18', 3) + hung.join('');
}

/** The lake: houses and moon lie on it in long strokes of light. */
function lake(): string {
  const roll = dice(17);
  const strokes = (x: number, spread: number, count: number) => Array.from({ length: count }, () => {
    const depth = roll();
    const width = 16 + roll() * 62 * (.4 + depth);
    return `M${x + (roll() - .5) * spread * (.5 + depth) - width / 2},${846 + depth * 560} h${width}`;
  }).join('');
  return between('lake', 820, 1560, [0, '#c98573'], [.1, '#5c4a72'], [.36, '#25375f'], [1, '#0b1a33']) + rect(0, 826, 720, 740, 0, tone('url(#lake)'))
    + line(strokes(520, 150, 44), '#ffe2a8', 2.6, 'opacity=".55"') + line(strokes(110, 210, 34), '#ffb56a', 2.4, 'opacity=".5"')
    + line(strokes(640, 180, 26), '#ffb56a', 2.4, 'opacity=".4"');
}

const lanternLake = () => page(between('paperLight', -24, 20, [0, '#f4914e'], [1, '#ffe9a8']) + heaven(evening, 520, 420)
  + ridge({ y: 790, rise: 240, rough: .57, seed: 71, colour: '#6d5a80', haze: '#e0a07c', depth: 130 }) + cloud(150, 640, 1.7, .3)
  + ridge({ y: 836, rise: 170, seed: 108, colour: '#3c4068', haze: '#a9707c', depth: 110, pines: 8, towers: [[300, .5], [404, .42]] })
  + cloud(380, 810, 2.6, .28) + lake()
  + pavilion(92, 792, 1.45) + pavilion(650, 800, 1.25) + path('M-10,826 Q120,806 232,834 Q130,852 -10,850Z M730,828 Q620,812 528,838 Q620,854 730,850Z', tone('#1b2440'))
  + [[330, 330, .62], [420, 250, .5], [236, 452, .8], [300, 560, .5], [610, 610, .6], [120, 520, .55], [446, 600, .42], [380, 460, .36]]
    .map(([x, y, size]) => skyLantern(x, y, size)).join('')
  + [[300, 880, .5], [430, 900, .6], [210, 940, .75], [560, 960, .8], [380, 1010, .95], [110, 1080, 1.1], [620, 1120, 1.15], [300, 1200, 1.3], [520, 1330, 1.5], [120, 1400, 1.6]]
    .map(([x, y, size]) => waterLantern(x, y, size)).join('')
  + garland([-20, 236], [330, 214], 30, 3, .62) + garland([330, 214], [740, 232], 34, 4, .62));

pictureFiles(inThree('ui/festival', lanternLake, { up: 'lanternLakeUp', middle: 'lanternLake', down: 'lanternLakeDown' }));

/** Each event of a festival has its own. */
tabPictures({
  festival_tasks: 'asian-lantern', festival_signIn: 'calendar', festival_rechargeDays: 'stars-stack', festival_treasures: 'open-treasure-chest',
  festival_chosenRecruit: 'bead-crown', festival_payments: 'coins-pile', festival_risingStars: 'star-medal', festival_archery: 'bow-arrow',
  festival_rarities: 'porcelain-vase', festival_market: 'shop', festival_packs: 'present', festival_skins: 'ample-dress', festival_jade: 'gem-pendant',
  festival_artifactPacks: 'swap-bag', festival_artifacts: 'magic-lamp', festival_pawnshop: 'scales', festival_boss: 'crossed-swords',
  festival_luckyBeast: 'deer-head',
});

/** Above their pages. */
sheet('festival', {
  festival_title_tasks: plaque('远见卓识'), festival_title_signIn: plaque('签到好礼'), festival_title_rechargeDays: plaque('连充馈赠'),
  festival_title_treasures: plaque('东汉秘宝'), festival_title_chosenRecruit: plaque('新将招募'), festival_title_payments: plaque('累充有礼'),
  festival_title_risingStars: plaque('升星有礼'), festival_title_archery: plaque('箭无虚发'), festival_title_rarities: plaque('珍奇宝阁'),
  festival_title_market: plaque('限时商市'), festival_title_packs: plaque('限时好礼'), festival_title_skins: plaque('时装礼包'),
  festival_title_jade: plaque('玉石特惠'), festival_title_artifactPacks: plaque('神器特惠'), festival_title_artifacts: plaque('神器宝阁'),
  festival_title_pawnshop: plaque('洛阳典当'), festival_title_boss: plaque('魏将来袭'), festival_title_luckyBeast: plaque('金玉良缘'),
});
