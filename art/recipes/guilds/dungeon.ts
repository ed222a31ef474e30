/** The dungeon of the guilds: a round terrace before a moon gate, under which their bosses wait. */
import { at, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, type Mood, page } from '../backgrounds.ts';
import { stamp } from '../cells.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, ridge } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { gilt, night } = colours;

const mood: Mood = { light: '#f4e9ff', stars: true, sky: ['#120f2b', '#2a2452', '#51457f', '#8f7aa6', '#e0b9a8'],
  ridges: ['#7d6f9c #cfaeb0', '#574f80 #a48fa8', '#3b3a66 #7d759a', '#262a4c #5a5c82', '#141a33 #10152a'] };

/** The gate through which they come: light stands in it. */
const gate = round('depth', [0, '#fdf3ff'], [.3, '#c9a8f2'], [.75, '#5d3f9a'], [1, '#241a4a']) + circle(360, 600, 300, tone('url(#glow)', .5))
  + path('M120,850 V600 A240,240 0 0 1 600,600 V850Z', edged('#4b5470', '#161a33', 5)) + path('M150,850 V600 A210,210 0 0 1 570,600 V850Z', edged('#39415c', gilt, 3))
  + Array.from({ length: 13 }, (_, index) => at(360, 600, line('M0,-212 V-238', '#161a33', 3, 'opacity=".6"'), `rotate(${(index - 6) * 15})`)).join('')
  + circle(360, 620, 178, edged('url(#depth)', 'url(#gold)', 6)) + circle(360, 620, 160, outline('#fff', 2, .35))
  + `<g opacity=".5">${at(360, 620, circleOfSigns, 'scale(.45)')}</g>`;

const terrace = down('stone', [0, '#8c86a6'], [1, '#4a4a70']) + ellipse(360, 900, 660, 210, tone('#0c1024', .5)) + path('M40,850 V890 A320,100 0 0 0 680,890 V850Z', edged('#2c3054', '#10142c', 3))
  + ellipse(360, 850, 640, 196, edged('url(#stone)', gilt, 3.5)) + at(360, 850, circleOfSigns, 'scale(.9 .27)') + ellipse(360, 850, 560, 168, outline('#e7dcff', 2, .5))
  + ellipse(360, 846, 330, 96, tone('#e8d4ff', .16));

const lantern = (x: number, y: number) => circle(x, y - 92, 90, tone('url(#glow)', .6)) + rect(x - 7, y - 60, 14, 62, 2, edged('#474b6c', '#14182f', 2))
  + path(`M${x - 26},${y - 62} H${x + 26} L${x + 18},${y - 72} V${y - 104} H${x - 18} V${y - 72}Z`, edged('#5b6080', '#14182f', 2.5)) + rect(x - 11, y - 98, 22, 26, 3, tone('#ffdf94'))
  + path(`M${x - 36},${y - 102} Q${x},${y - 116} ${x + 36},${y - 102} L${x},${y - 132}Z`, edged('#3a3f60', gilt, 2));

const realm = (): Picture => {
  const [far, high, middle, low, shore] = land(mood, 47);
  return page(heaven(mood, 566, 300) + ridge({ ...far, y: 820, rise: 420, rough: .58, depth: 160 }) + cloud(130, 540, 1.9, .5) + cloud(620, 610, 1.8, .5)
    + ridge({ ...high, y: 900, rise: 300, depth: 180, pines: 6, towers: [[84, .8], [652, .7]] }) + cloud(90, 790, 2, .45) + cloud(650, 800, 2, .45) + gate
    + ridge({ ...middle, y: 1040, rise: 120, rough: .5, depth: 160 }) + cloud(110, 900, 2.2, .35) + cloud(620, 910, 2.2, .35) + terrace + lantern(92, 880) + lantern(628, 880)
    + ridge({ ...low, y: 1200, rise: 130, rough: .5, depth: 170, pines: 12 }) + cloud(360, 1130, 3, .35) + ridge({ ...shore, y: 1400, rise: 120, rough: .5, pines: 10 }));
};

pictureFiles(inThree('ui/guild', realm, { middle: 'zmmjBg', up: 'zmmjBgUp', down: 'zmmjBgDown' }));
tabPictures({ army_guildDungeon: 'magic-gate' });

const mark = (colour: string, symbol: Cast) => medallion(colour, cast(symbol, 17, 15, 50));
const chapter = (fill: string, rim: string, width: number) => picture(112, 152, rect(3, 4, 106, 146, 14, tone(night, .4)) + rect(2, 2, 108, 146, 14, edged(fill, rim, width))
  + rect(8, 8, 96, 92, 10, tone('#fff', .08)) + path('M10,106 H102', `stroke="${gilt}" stroke-opacity=".45" stroke-width="1.5"`));

sheet('guild', {
  guild_inspire: mark('#a3402a', 'rally-the-troops_gold'),
  guild_rally: mark('#8a4a12', 'drum_gold'),
  guild_ranks: mark('#2d5f9e', 'podium_gold'),
  guild_chapter: chapter('#27364a', '#8c7a52', 2),
  guild_chapterOn: chapter('#2f7a69', 'url(#gold)', 4),
  guild_fallen: picture(94, 64, at(0, -15, stamp('已击败', '#a3301f', 'cinnabar'))),
  guild_killed: picture(230, 150, at(115, 75, at(-47, -47, stamp('已击败', '#a3301f', 'cinnabar')), 'scale(2.2)')),
});
