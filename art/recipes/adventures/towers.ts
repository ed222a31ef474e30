/** The towers: the storeys of the one that reaches heaven, and those of the four factions, which stand in a valley of clouds. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, type MoodName, moods, page } from '../backgrounds.ts';
import { cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, pavilion, ridge } from '../scenery.ts';

const { gilt, night } = colours;

/** Far above the mountains. */
function heights(name: MoodName, seed: number): Picture {
  const mood = moods[name];
  const [far, high, middle, low] = land(mood, seed);
  return page(heaven(mood, 560, 400) + cloud(160, 330, 1.8, .35) + cloud(600, 520, 2, .4) + cloud(90, 700, 2.2, .45)
    + ridge({ ...far, y: 1000, rise: 240, rough: .57, depth: 160 }) + cloud(560, 860, 2.2, .7)
    + ridge({ ...high, y: 1110, rise: 220, depth: 180, pines: 5 }) + cloud(140, 1010, 2.6, .8) + ridge({ ...middle, y: 1240, rise: 170, depth: 200, pines: 9 })
    + cloud(600, 1150, 2.8, .85) + cloud(220, 1280, 3, .8) + ridge({ ...low, y: 1480, rise: 120, rough: .5, depth: 120, pines: 10 }) + cloud(520, 1400, 3, .7));
}

pictureFiles({
  ...inThree('ui/runningMan', () => heights('dusk', 14), { middle: 'rm_bg_middle', up: 'rm_bg_top', down: 'rm_bg_bottom' }),
  ...inThree('ui/singCamp', () => heights('night', 33), { middle: 'sxt_bg_middle', up: 'sxt_bg_top', down: 'sxt_bg_bottom' }),
});
tabPictures({ sxt_tab_ttt: 'pagoda', sxt_tab_sxt: 'stupa', army_runningMan: 'pagoda', army_singCamp: 'stupa' });

// ---- a storey: a hall between two pillars, under its roof; the next one stands on it

const pillar = (x: number): string => rect(x, 62, 26, 262, 4, edged('#8c3526', '#3a1a17', 2.5)) + rect(x + 4, 64, 5, 258, 2, tone('#d9795a', .6))
  + rect(x - 4, 300, 34, 24, 4, edged('#c99a55', '#4a2b12', 2));

const lattice = [186, 470].map(x => rect(x - 36, 158, 72, 112, 4, edged('#ffd98a', '#4a2b1a', 4)) + rect(x - 32, 162, 64, 40, 2, tone('#fff2c4', .6))
  + line(`M${x - 12},160 V268 M${x + 12},160 V268 M${x - 34},195 H${x + 34} M${x - 34},232 H${x + 34}`, '#4a2b1a', 3.5)).join('');

const lamp = (x: number): string => at(x, 112, circle(0, 0, 62, tone('url(#glow)')) + line('M0,-38 V-22', '#3a1a17', 3)
  + ellipse(0, 0, 50, 38, edged('#e8603a', '#7a2318', 2.5)) + ellipse(0, 0, 22, 37, tone('#ffc27a', .75)) + line('M-15,-14 Q-22,0 -15,14 M15,-14 Q22,0 15,14', '#a3331f', 1.8)
  + line('M-11,-20 H11 M-11,20 H11', '#f0c667', 5) + line('M0,23 V42 M-5,23 V36 M5,23 V36', '#e8b565', 2.5));

const storey = picture(656, 380, down('hall', [0, '#142c38'], [.6, '#24505a'], [1, '#3b7471']) + down('roof', [0, '#2f5a68'], [1, '#152f3b'])
  + rect(118, 320, 420, 60, 0, edged('#1d3b47', '#0c1c26', 2)) + line('M160,330 V380 M244,330 V380 M328,330 V380 M412,330 V380 M496,330 V380', '#0c1c26', 4, 'opacity=".5"')
  + rect(112, 58, 432, 264, 0, edged('url(#hall)', '#0c1c26', 3)) + circle(328, 210, 190, tone('url(#glow)', .55)) + lattice
  + pillar(112) + pillar(518) + lamp(160) + lamp(496)
  + rect(66, 316, 524, 20, 4, edged('#9a5436', '#3a1a17', 2.5)) + line('M72,320 H584', '#f0b070', 2.5, 'opacity=".7"')
  + path('M4,70 Q104,62 138,2 H518 Q552,62 652,70 Q640,90 612,84 Q328,98 44,84 Q16,90 4,70Z', edged('url(#roof)', '#0c1c26', 3))
  + line('M96,58 Q130,40 148,6 M182,74 Q198,40 204,4 M268,80 Q274,40 276,4 M388,80 Q382,40 380,4 M474,74 Q458,40 452,4 M560,58 Q526,40 508,6', '#6d98a0', 3, 'opacity=".55"')
  + line('M12,72 Q328,102 644,72', '#e0aa5c', 3.5));

const plaque = picture(190, 50, rect(2, 3, 186, 46, 10, edged('#10303a', 'url(#gold)', 3.5)) + rect(8, 9, 174, 34, 6, outline(gilt, 1.2, .4)));

sheet('runningMan', {
  rm_storey: storey, rm_plaque: plaque, rm_record: medallion('#2f5a63', cast('shinto-shrine-mirror_silver', 17, 15, 50)),
  rm_help: medallion('#2b7a86', cast('team-upgrade_gold', 17, 15, 50)),
  rm_taken: picture(120, 60, at(60, 30, rect(-52, -21, 104, 42, 5, outline('#a3301f', 3)) + brush('已领取', 0, 12, 33, `text-anchor="middle" ${tone('#a3301f')}`), 'rotate(-8)')),
});

// ---- the towers of the factions

const factions: [sign: string, roof: string, wall: string, ground: string][] = [
  ['魔', '#6a2540', '#a34a3a', '#3b1f33'], ['仙', '#1f5f8a', '#3f8fa8', '#1b3a52'], ['逆', '#8a4a1f', '#b86a3a', '#45301f'], ['异', '#2f6a44', '#5a9a6a', '#1f4230'],
];

const tower = ([, roof, wall, ground]: (typeof factions)[number]): Picture => picture(300, 380,
  cloud(150, 342, .62, .7) + circle(150, 190, 150, tone('url(#glow)', .35)) + path('M34,330 Q150,286 266,330 Q240,372 150,374 Q60,372 34,330Z', edged(ground, night, 3))
  + pavilion(150, 292, 1.34, { roof, rib: '#e9c98a', wall }, 5) + cloud(80, 348, .4, .75) + cloud(230, 354, .4, .7));

/** Keeps its colour while the tower is closed. */
const sign = ([name, roof]: (typeof factions)[number]): Picture => picture(92, 92, circle(46, 49, 42, tone(night, .45)) + circle(46, 46, 42, edged(roof, 'url(#gold)', 5))
  + circle(46, 46, 34, outline(gilt, 1.4, .5)) + brush(name, 46, 63, 49, `text-anchor="middle" ${tone('#fff3d3')}`));

sheet('singCamp', {
  ...Object.fromEntries(factions.flatMap((one, place) => [[`sc_tower${place}`, tower(one)], [`sc_sign${place}`, sign(one)]])),
  sc_milestones: medallion('#9a6226', cast('laurels-trophy_gold', 17, 15, 50)),
});
