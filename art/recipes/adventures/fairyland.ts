/** The fairyland: four palaces above the clouds, each on its island and under the eyes of its beast. */
import { at, brush, circle, edged, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, moods, page } from '../backgrounds.ts';
import { island, leaves, tree } from '../home/city/islands.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, pavilion, ridge } from '../scenery.ts';

const { gilt, night } = colours;

/** A sea of clouds, with peaks far below. */
function aboveClouds(): Picture {
  const mood = moods.dawn;
  const [far, high, middle, low] = land(mood, 63);
  return page(heaven(mood, 360, 330) + cloud(140, 300, 1.7, .5) + cloud(610, 420, 1.8, .5) + cloud(90, 560, 2, .55)
    + ridge({ ...far, y: 830, rise: 220, rough: .57, depth: 170 }) + cloud(560, 720, 2.2, .7)
    + ridge({ ...high, y: 980, rise: 190, depth: 190, pines: 5 }) + cloud(170, 880, 2.4, .8) + cloud(600, 980, 2.3, .8)
    + ridge({ ...middle, y: 1150, rise: 150, depth: 200, pines: 9 }) + cloud(330, 1080, 3, .9) + cloud(90, 1210, 2.6, .85)
    + ridge({ ...low, y: 1400, rise: 90, rough: .5, depth: 120, pines: 8 }) + cloud(560, 1290, 3.2, .95) + cloud(160, 1400, 3.2, .9) + cloud(600, 1480, 3, .8));
}

pictureFiles(inThree('ui/fairyland', aboveClouds, { middle: 'sgmj_bg_middle', up: 'sgmj_bg_top', down: 'sgmj_bg_bottom' }));
tabPictures({ sgmj_tab_sgm: 'lotus-flower', army_fairyland: 'lotus-flower' });

// ---- the lands

interface Kingdom {
  beast: Cast;
  roof: string;
  wall: string;
  ground: string;
  trees: readonly string[];
}

const kingdoms: Kingdom[] = [
  { beast: 'dragon-head_azure', roof: '#1f6a78', wall: '#2f8f8a', ground: '#1b5563', trees: leaves.jade },
  { beast: 'tiger-head_silver', roof: '#7d8fa0', wall: '#b9c4cc', ground: '#56687a', trees: ['#eef3f2', '#c5d2d3', '#8fa4a8'] },
  { beast: 'eagle-emblem_cinnabar', roof: '#a3371f', wall: '#d0703a', ground: '#7a2a1a', trees: ['#ffb46a', '#e2663a', '#9c3322'] },
  { beast: 'tortoise_violet', roof: '#2f2f5a', wall: '#5a5a94', ground: '#23244a', trees: ['#8fa0d8', '#5c68a8', '#353f75'] },
];

/** The seal of a beast: it hangs before its palace, and keeps its colour while that is closed. */
const seal = ({ beast, ground }: Kingdom): Picture => picture(100, 100, at(50, 49, circle(0, 3, 46, tone(night, .45)) + circle(0, 0, 44, edged(ground, 'url(#gold)', 5)) + circle(0, 0, 36, outline('#fff2c9', 1.5, .5))
  + cast(beast, -29, -29, 58)));

const palace = (one: Kingdom, place: number): Picture => picture(320, 320,
  circle(160, 130, 150, tone('url(#glow)', .5)) + cloud(150, 268, .62, .8)
  + at(160, 212, pavilion(0, 0, .98, { roof: one.roof, rib: '#f1d59a', wall: one.wall }, 4) + island(place + 4) + tree(-88, 2, .46, one.trees, place + 3) + tree(94, 4, .4, one.trees, place + 8), 'scale(1.14)')
  + cloud(70, 292, .42, .85) + cloud(250, 300, .46, .85));

const tag = (words: string, ground: string): Picture => picture(56, 30, path('M3,3 H53 L47,15 L53,27 H3Z', edged(ground, '#ffe2a0', 2))
  + brush(words, 25, 22, 20, `text-anchor="middle" ${tone('#fffaf0')}`));

sheet('fairyland', {
  ...Object.fromEntries(kingdoms.flatMap((one, place) => [[`sgmj_build_${place + 1}`, palace(one, place)], [`sgmj_beast_${place + 1}`, seal(one)]])),
  sgmj_lock: picture(92, 92, circle(46, 46, 42, edged('#1b2b33', '#8fa3a6', 4)) + symbol('padlock', 20, 18, 52, '#d5dedb')),
  sgmj_rank: medallion('#2d5f9e', cast('podium_gold', 17, 15, 50)), sgmj_award: medallion('#a3402a', cast('trophy-cup_gold', 17, 15, 50)),
  sgmj_rules: medallion('#2f5a63', cast('scroll-unfurled_gold', 17, 15, 50)),
  sgmj_tag_chance: tag('概率', '#7a4fa0'), sgmj_tag_first: tag('首通', '#b23a22'),
  sgmj_demand: picture(60, 40, rect(2, 2, 56, 36, 8, edged('#f4e3bd', '#cfa868', 2)) + rect(6, 6, 48, 28, 5, outline(gilt, 1, .6)), [20, 16, 20, 8]),
});
