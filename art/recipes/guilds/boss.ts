/** The great boss of all guilds: a dragon's rock over a burning valley, with the banners of those who besiege it. */
import { at, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, type Mood, page } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, ridge } from '../scenery.ts';

const { gilt } = colours;

const mood: Mood = { light: '#ffd9a0', stars: true, sky: ['#1a0f24', '#45203a', '#8a3b3c', '#d9783f', '#ffc97a'],
  ridges: ['#9a5a55 #e8a070', '#6e3b4a #b56a55', '#472a42 #85483f', '#2a1c34 #5a3038', '#150f20 #2c1a26'] };

/** The sun goes down behind the place where it waits. */
const sun = round('ember', [0, '#fff3cf'], [.45, '#ffc56b'], [1, '#e2673a']) + circle(360, 560, 330, tone('url(#glow)', .6))
  + circle(360, 560, 196, edged('url(#ember)', '#ffe2a0', 3)) + circle(360, 560, 222, outline('#ffe2a0', 2, .35));

const rock = down('basalt', [0, '#7d5358'], [.3, '#4a3145'], [1, '#1d1426'])
  + path('M-10,1010 L60,905 L130,890 L190,842 L300,826 L430,830 L540,846 L600,892 L668,908 L730,1010Z', edged('url(#basalt)', '#1a1020', 4))
  + ellipse(360, 848, 420, 70, edged('#8d5f5e', '#ffb870', 2.5)) + ellipse(360, 848, 330, 50, tone('#ffcf8a', .22))
  + [[150, 930, 60], [300, 905, 80], [470, 915, 70], [590, 950, 44]].map(([x, y, height]) => path(`M${x},${y} l14,${height / 2} l-10,${height / 3} l12,${height / 2}`, outline('#ff9248', 3, .7))).join('');

const banner = (x: number, y: number, colour: string, size: number) => at(x, y, line('M0,0 V-190', '#2a1420', 8) + line('M0,-2 V-188', '#b98545', 4)
  + path('M4,-184 Q50,-196 92,-178 L80,-142 L96,-104 Q50,-118 4,-104Z', edged(colour, gilt, 3)) + circle(46, -144, 17, outline('#ffe6b0', 4, .85)), `scale(${size})`);

const siege = (): Picture => {
  const [far, high, middle, low, shore] = land(mood, 83);
  return page(heaven(mood, 360, 560) + sun + ridge({ ...far, y: 800, rise: 380, rough: .6, depth: 160 }) + cloud(110, 520, 1.9, .4) + cloud(630, 590, 1.8, .4)
    + ridge({ ...high, y: 890, rise: 260, rough: .6, depth: 180 }) + cloud(90, 780, 2, .35) + cloud(650, 790, 2, .35) + rock
    + banner(64, 930, '#2f7a69', .95) + banner(600, 936, '#a3402a', .95) + banner(126, 1000, '#2d5f9e', .8) + banner(540, 1004, '#7a4fa0', .8)
    + ridge({ ...middle, y: 1080, rise: 110, rough: .5, depth: 160 }) + cloud(120, 1010, 2.2, .3) + ridge({ ...low, y: 1210, rise: 120, rough: .5, depth: 170, pines: 10 })
    + cloud(360, 1140, 3, .3) + ridge({ ...shore, y: 1400, rise: 120, rough: .5, pines: 9 }));
};

pictureFiles(inThree('icon/guildWar', siege, { middle: 'zmbossBg', up: 'zmbossBgUp', down: 'zmbossBgDown' }));
tabPictures({ bzfn_tab_bzfn: 'dragon-head', army_guildBossJg: 'dragon-head', army_guildBossQd: 'grab' });

const mark = (colour: string, symbol: Cast) => medallion(colour, cast(symbol, 17, 15, 50));

sheet('guild', {
  guild_rules: mark('#2f7a69', 'scroll-unfurled_gold'),
  guild_snatches: mark('#7a4fa0', 'notebook_gold'),
  guild_fighter: picture(36, 36, circle(18, 18, 16, edged('#a3402a', 'url(#gold)', 2)) + cast('crossed-swords_gold', 7, 7, 22)),
  guild_own: picture(652, 56, rect(2, 2, 648, 52, 12, edged('#f7e2b4', 'url(#gold)', 3))),
});
