/** Friends: an evening at a tea house over the mist, and what one does with the people whom one knows. */
import { at, brush, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, moods, page } from '../backgrounds.ts';
import { cottage } from '../home/city/houses.ts';
import { island, leaves, tree } from '../home/city/islands.ts';
import { lampPost } from '../home/city/yards.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, ridge } from '../scenery.ts';

const { gilt, night } = colours;

// ---- the tea house

const teaHouse = at(360, 1040, island(11) + tree(-104, 2, .95, leaves.maple) + tree(104, 2, .9, leaves.plum, 4)
  + cottage(0, 56, { tiles: ['#6fa08f', '#295549'], wall: '#a8402e' }) + lampPost(-66, 14) + lampPost(68, 14), 'scale(1.6)');

const evening = (): Picture => {
  const [far, high, middle, low, shore] = land(moods.autumn, 19);
  return page(heaven(moods.autumn, 210, 520)
    + ridge({ ...far, y: 820, rise: 320, rough: .57, depth: 160 }) + cloud(600, 640, 1.7, .8)
    + ridge({ ...high, y: 930, rise: 270, depth: 200, pines: 7, towers: [[110, .8]] }) + cloud(150, 800, 2, .85)
    + ridge({ ...middle, y: 1090, rise: 200, rough: .53, depth: 200, pines: 12 }) + cloud(560, 960, 2.2, .75) + teaHouse
    + cloud(170, 1190, 2.6, .8) + cloud(590, 1200, 2.4, .75)
    + ridge({ ...low, y: 1330, rise: 140, rough: .5, depth: 170, pines: 14 }) + ridge({ ...shore, y: 1470, rise: 100, rough: .5, pines: 9 }));
};

pictureFiles(inThree('ui/friend', evening, { middle: 'friendBg', up: 'friendBgUp', down: 'friendBgDown' }));
tabPictures({ hy_tab_hy: 'three-friends', hy_tab_sqlb: 'shaking-hands', hy_tab_hmd: 'imprisoned' });

// ---- what one does with people

const card = picture(100, 100, down('friendCard', [0, '#fffaf0'], [1, '#f3e4c2']) + rect(2, 4, 96, 95, 15, tone(night, .35))
  + rect(2, 2, 96, 94, 15, edged('url(#friendCard)', 'url(#gold)', 2.5)) + rect(6.5, 6.5, 87, 85, 11, outline('#dcbf84', 1.2, .8)), [30, 30, 40, 40]);

const mark = (colour: string, symbol: Cast) => medallion(colour, cast(symbol, 17, 15, 50));

const applied = picture(116, 66, at(58, 33, rect(-52, -25, 104, 50, 8, 'fill="#fff8e6" fill-opacity=".9" stroke="#2b7464" stroke-width="4"')
  + rect(-45, -18, 90, 36, 4, outline('#2b7464', 1.4, .75)) + brush('已申请', 0, 11, 31, 'text-anchor="middle" fill="#2b7464"'), 'rotate(-8) scale(.92)'));

/** Tea is ready, and nobody drinks. */
const bowl = path('M-19,-12 H19 Q19,6 8,11 V15 H-8 V11 Q-19,6 -19,-12Z', edged('#dbe3e0', night, 2.5)) + ellipse(0, -12, 38, 9, edged('#b9854a', night, 2));
const nobody = picture(180, 148, ellipse(90, 136, 150, 14, tone(night, .3)) + cast('teapot_silver', 22, 32, 102) + at(136, 120, bowl) + at(24, 122, bowl)
  + line('M136,98 q-7,-10 0,-18 t0,-16 M24,100 q-7,-10 0,-18 t0,-16', gilt, 2.5, 'opacity=".7"') + circle(90, 78, 60, tone('url(#glow)', .3)));

/** The buttons of a player's card, by their names. */
const deeds: Record<string, [colour: string, symbol: Cast]> = {
  jubao: ['#a3402a', 'banging-gavel_gold'], shanchu: ['#6d7f80', 'broken-heart_silver'], tianjiahaoyou: ['#2b7464', 'shaking-hands_gold'],
  lahei: ['#3d3a4c', 'imprisoned_silver'], quxiaolahei: ['#2d5f9e', 'prisoner_gold'], qiecuo: ['#8a5a1e', 'crossed-swords_gold'],
};

sheet('friend', {
  /** Where a god animal could stand. */
  sys_icon_ding: picture(100, 100, rect(2, 2, 96, 96, 14, edged('#e3d2ab', '#c3a56d', 2.5)) + rect(7, 7, 86, 86, 10, tone('#d8c497', .55)) + `<g opacity=".45">${cast('paw_ink', 20, 20, 60)}</g>`),
  friend_card: card, friend_applied: applied, friend_none: nobody,
  friend_take: mark('#a3402a', 'present_gold'), friend_give: mark('#8f3560', 'hearts_gold'), friend_talk: mark('#2b7464', 'conversation_gold'),
  ...family('hy_icon_', deeds, ([colour, symbol]) => mark(colour, symbol)),
  xy_icon_jcxy: mark('#8f3560', 'broken-heart_gold'),
});
