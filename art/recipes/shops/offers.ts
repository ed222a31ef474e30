/** What offers itself: the first charge, gifts for a while, and funds that pay like trees bear fruit. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, heaven, land, type MoodName, moods, page, type Part } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { stoneLamp, tree } from '../entrance/loginLandscape.ts';
import { tabPictures } from '../home/mainBars.ts';
import { plaque } from '../contests/rankings.ts';
import { cloud, dice, ridge, water } from '../scenery.ts';
import { circleOfSigns } from '../signs.ts';

const { gilt, night } = colours;

// ---- landscapes behind the windows

/** A view in a golden frame; what it shows is drawn 720 wide, from a height on. */
function view(width: number, height: number, from: number, body: string): Picture {
  const scale = width / 720;
  const top = Math.round(from * scale);
  const frame = (inset: number, radius: number, look: string) => rect(inset, top + inset, width - inset * 2, height - inset * 2, radius, look);
  return {
    width, height: Math.round(1560 * scale), part: [0, top, width, height],
    body: `<clipPath id="pane">${frame(3, 18, '')}</clipPath><g clip-path="url(#pane)">${at(0, 0, body, `scale(${scale})`)}
      ${down('dim', [0, night, 0], [.7, night, 0], [1, night, .7])}${frame(0, 0, tone('url(#dim)'))}</g>`
      + frame(3, 18, outline('url(#gold)', 5)) + frame(10, 13, outline(gilt, 1.4, .5)),
  };
}

/** Ridges under a sky, as far as a shore at a height. */
function valley(name: MoodName, seed: number, shore: number, lightAt = 500): string {
  const [far, high, middle] = land(moods[name], seed);
  return heaven(moods[name], lightAt, shore - 330)
    + ridge({ ...far, y: shore - 60, rise: 250, rough: .57, depth: 150 }) + cloud(170, shore - 190, 1.6, .7)
    + ridge({ ...high, y: shore - 10, rise: 170, depth: 150, pines: 7, towers: [[170, .7]] }) + cloud(570, shore - 90, 1.7, .7)
    + ridge({ ...middle, y: shore + 30, rise: 90, rough: .5, depth: 140, pines: 14 });
}

/** Needles of ice that grow out of one foot. */
const ice = (x: number, y: number, size: number) => at(x, y, [[-32, 60], [30, 66], [-16, 96], [15, 88], [0, 124]].map(([turn, tall]) => at(0, 0,
  path(`M-10,0 L-13,${-tall * .7} L0,${-tall} L12,${-tall * .72} L10,0Z`, edged('url(#azureStuff)', '#285a86', 1.5))
  + path(`M-10,0 L-13,${-tall * .7} L0,${-tall} L-3,0Z`, tone('#ffffff', .55)), `rotate(${turn})`)).join(''), `scale(${size})`);

/** Where the first hero waits who joins for money: a lake that he has frozen. */
const frozenLake = valley('snow', 14, 640) + water(660, 420, 500, '#e6eff0', '#7fa9c4')
  + down('frost', [0, '#f4fbff', .95], [1, '#8fbcd8', .9]) + path('M-20,820 Q180,742 360,752 T740,800 V1100 H-20Z', tone('url(#frost)'))
  + line('M60,880 L170,820 L240,870 M430,800 L520,860 L640,830 M300,930 L380,880', '#ffffff', 3, 'opacity=".8"')
  + ice(88, 842, 1.2) + ice(640, 832, 1.5) + ice(560, 800, .8) + at(706, 850, tree(9), 'scale(-.95 .95)')
  + Array.from({ length: 40 }, (_, index) => circle(index * 173 % 720, 330 + index * 97 % 560, 1.5 + index % 4, tone('#ffffff', .8))).join('');

/** Over the abyss: a wheel of signs behind whoever rules it. */
const abyss = valley('night', 31, 760, 360) + round('halo', [0, '#fff2c0', .95], [.35, '#f0a848', .6], [.7, '#7a3a9c', .35], [1, '#2a1450', 0])
  + circle(360, 560, 430, tone('url(#halo)')) + circle(360, 560, 236, tone('#160c33', .75)) + circle(360, 560, 236, outline('url(#gold)', 7))
  + circle(360, 560, 216, outline(gilt, 1.8, .6)) + at(360, 560, circleOfSigns, 'scale(.66)')
  + down('stone', [0, '#5a4a86'], [.2, '#30255c'], [1, '#120c2c']) + path('M-20,850 Q360,770 740,850 V1400 H-20Z', tone('url(#stone)'))
  + line('M-20,850 Q360,770 740,850', '#e8c8ff', 3, 'opacity=".6"') + cloud(90, 860, 1.8, .35) + cloud(640, 880, 1.9, .35)
  + [70, 650].map(x => at(x, 880, stoneLamp, 'scale(1.3)')).join('');

/** Goods of all sizes before an evening market. */
const goods = (things: [mark: Cast, x: number, y: number, size: number][]) => things.map(([mark, x, y, size]) =>
  ellipse(x + size / 2, y + size * .96, size * .9, size * .16, tone(night, .45)) + cast(mark, x, y, size)).join('');

const lantern = (x: number, y: number, size: number) => at(x, y, circle(0, 0, 120, tone('url(#glow)', .75)) + line('M0,-150 V-42', '#5a2415', 3)
  + ellipse(0, 0, 76, 84, edged('url(#cinnabar)', 'url(#gold)', 3)) + line('M-18,-38 Q-30,0 -18,38 M18,-38 Q30,0 18,38 M0,-42 V42', '#ffd98a', 2, 'opacity=".6"')
  + rect(-18, -48, 36, 9, 3, tone('url(#gold)')) + rect(-18, 39, 36, 9, 3, tone('url(#gold)')) + line('M-7,48 V76 M0,48 V84 M7,48 V76', '#d9a441', 3), `scale(${size})`);

const counter = (colour: string) => down('cloth', [0, colour], [1, '#4a120d']) + rect(0, 838, 720, 300, 0, tone('url(#cloth)')) + rect(0, 832, 720, 12, 0, tone('url(#gold)'))
  + Array.from({ length: 12 }, (_, index) => path(`M${index * 60 + 12},880 v-20 h30 v14 h-16 v-6`, outline(gilt, 2.4, .6))).join('');

const market = valley('dusk', 22, 760) + [[96, 560, 1], [250, 510, .7], [640, 540, 1.1]].map(([x, y, size]) => lantern(x, y, size)).join('') + counter('#a93a28')
  + goods([['locked-chest_wood', 60, 690, 170], ['present_cinnabar', 230, 730, 120], ['open-treasure-chest_gold', 330, 660, 200], ['scroll-unfurled_azure', 540, 730, 120], ['swap-bag_gold', 180, 790, 70]]);

const grotto = valley('spring', 41, 760) + round('vein', [0, '#d9ffe9', .9], [1, '#4fb58e', 0]) + circle(360, 700, 330, tone('url(#vein)')) + counter('#1f6a5a')
  + goods([['emerald_jade', 110, 700, 140], ['present_jade', 270, 660, 190], ['emerald_jade', 470, 710, 130], ['gems_jade', 220, 790, 70], ['emerald_jade', 440, 800, 56]]);

/** Who was beaten is looked after here. */
const herbGarden = valley('dawn', 12, 700) + down('meadow', [0, '#a9c98f'], [.3, '#5b947a'], [1, '#234f52']) + path('M-20,800 Q300,730 740,790 V1200 H-20Z', tone('url(#meadow)'))
  + at(120, 850, tree(3), 'scale(.9)') + [250, 420, 520, 610, 680].map((x, index) => at(x, 830 + index % 3 * 26, cast(index % 2 ? 'herbs-bundle_jade' : 'lotus-flower_rose', -30, -50, 56))).join('')
  + at(640, 850, stoneLamp, 'scale(1.2)') + cloud(560, 780, 1.6, .5);

const palace = valley('autumn', 8, 720) + down('steps', [0, '#f0c98a'], [.3, '#a5623c'], [1, '#4a2420']) + path('M-20,830 H740 V1200 H-20Z', tone('url(#steps)'))
  + line('M-20,830 H740 M-20,872 H740 M-20,926 H740', '#ffe9b8', 3, 'opacity=".6"') + lantern(96, 560, 1.1) + lantern(624, 560, 1.1)
  + goods([['crown_gold', 260, 610, 200], ['cut-diamond_azure', 160, 740, 100], ['gem-pendant_violet', 460, 740, 100]]);

pictureFiles({
  'ui/firstCharge/sc_bg_1.png': () => view(680, 470, 440, frozenLake),
  'ui/firstCharge/cz_bg_648.png': () => view(700, 900, 190, abyss),
  'ui/songliGif/xszk_lb_xianshizhekou.png': () => view(612, 330, 520, market),
  'ui/songliGif/xs_bg_tuisong2.png': () => view(612, 330, 520, grotto),
  'ui/songliGif/xslb_bg_1.png': () => view(612, 330, 520, herbGarden),
  'ui/superVip/contact.png': () => houseSeal,
  'ui/superVip/cjhy_bg_1.png': () => view(612, 330, 540, palace),
});

// ---- marks

/** How much less is asked, or how much more it's worth. */
const seal = picture(136, 136, at(68, 68, Array.from({ length: 12 }, (_, index) => at(0, 0, path('M-15,-50 L0,-66 15,-50Z', edged('url(#cinnabar)', 'url(#gold)', 2)), `rotate(${index * 30})`)).join('')
  + circle(0, 0, 54, edged('url(#cinnabar)', 'url(#gold)', 4)) + circle(0, 0, 45, outline('#ffe9b8', 1.8, .8)) + path('M-40,-16 A43,43 0 0 1 40,-16 A60,46 0 0 0 -40,-16Z', tone('#fff', .16))));

/** Leads to a battle. */
const watch = picture(150, 150, at(0, 0, medallion('#7a2f8a').body, 'scale(1.786)') + cast('crossed-swords_gold', 36, 22, 78));

/** Beside a row: what its day is called. */
const ribbon = (fill: string): Picture => picture(140, 58, path('M2,6 H122 L138,29 122,52 H2Z', edged(`url(#${fill})`, 'url(#gold)', 2.5)) + path('M6,11 H119 L131,27 H6Z', tone('#fff', .16)), [12, 20, 90, 18]);

const pageDot = (isOn: boolean): Picture => picture(26, 26, circle(13, 13, isOn ? 9 : 7, edged(isOn ? 'url(#gold)' : '#d8c08e', '#7a4a16', 2)));

/** The seal of the house, for who has no code of his own. */
const houseSeal = picture(240, 240, rect(6, 6, 228, 228, 14, tone('#a3301f')) + rect(18, 18, 204, 204, 6, outline('#fff3dc', 5))
  + [['青', 122, 110], ['石', 122, 208], ['仙', 28, 110], ['山', 28, 208]].map(([word, x, y]) => brush(`${word}`, Number(x), Number(y), 92, tone('#fff3dc'))).join(''));

/** A code to be read by a phone comes into it. */
const codeFrame = picture(60, 60, rect(2, 2, 56, 56, 10, edged('#ffffff', 'url(#gold)', 4)), [20, 20, 20, 20]);

sheet('firstCharge', {
  sc_title: plaque('首充豪礼'), sc_title_day: plaque('每日充值礼'), sc_title_double: plaque('双倍厚礼'), sc_worth: seal, sc_watch: watch, sc_ribbon: ribbon('cinnabar'), sc_ribbon_day: ribbon('jade'),
});
sheet('songli', {
  songli_title1: plaque('限时折扣'), songli_title2: plaque('机缘之礼'), songli_title3: plaque('重整旗鼓'), songli_seal: seal, songli_dot: pageDot(false), songli_dot_on: pageDot(true),
});
sheet('superVip', { superVip_title: plaque('尊享礼遇'), superVip_frame: codeFrame });

// ---- funds

/** Coins, or pieces of jade, hang in a tree and lie under it. */
function moneyTree(mood: MoodName, seed: number, fruit: Cast, ground: [string, string, string]): Picture {
  const roll = dice(seed);
  const hanging = Array.from({ length: 22 }, (_, index) => {
    const [turn, far] = [index * 2.4, Math.sqrt((index + .5) / 22)];
    return cast(fruit, 350 + Math.cos(turn) * far * 250, 470 + Math.sin(turn) * far * 105, 34 + roll() * 22);
  }).join('');
  return page(valley(mood, seed, 800) + down('hill', ...ground.map((colour, index): [number, string] => [[0, .25, 1][index], colour]))
    + path('M-20,900 Q260,800 740,880 V1600 H-20Z', tone('url(#hill)')) + line('M-20,900 Q260,800 740,880', '#fff2c4', 2.5, 'opacity=".6"')
    + circle(370, 500, 340, tone('url(#glow)', .8)) + ellipse(340, 868, 420, 46, tone(night, .35)) + at(288, 866, tree(seed), 'scale(1.32)') + hanging
    + Array.from({ length: 9 }, (_, index) => cast(fruit, 170 + index * 42 + roll() * 20, 842 + roll() * 44, 34)).join('')
    + [64, 656].map(x => at(x, 930, stoneLamp, 'scale(1.2)')).join('') + Array.from({ length: 16 }, () => glint(120 + roll() * 480, 230 + roll() * 420, 5 + roll() * 10, '#fff8d8', .8)).join('')
    + down('foot', [0, night, 0], [1, night, .6]) + rect(0, 1000, 720, 560, 0, tone('url(#foot)')));
}

const gold = (part: Part) => cut(moneyTree('autumn', 6, 'two-coins_gold', ['#e0a860', '#8a4a34', '#2f1a24']), part);
const jade = (part: Part) => cut(moneyTree('spring', 4, 'emerald_jade', ['#8fc29a', '#2f6f62', '#12343a']), part);

pictureFiles({
  'icon/overFlowFunds/zhijunBg.jpg': () => gold('middle'), 'icon/overFlowFunds/zhijunBgUp.jpg': () => gold('up'), 'icon/overFlowFunds/zhijunBgDown.jpg': () => gold('down'),
  'icon/overFlowFunds/gongmianBg.jpg': () => jade('middle'), 'icon/overFlowFunds/gongmianBgUp.jpg': () => jade('up'), 'icon/overFlowFunds/gongmianBgDown.jpg': () => jade('down'),
});

/** Under a day of a fund: to come, and taken. */
const dayCard = (from: string, to: string, rim: string): Picture => picture(60, 90, down(`day${from.slice(1)}`, [0, from], [1, to]) + rect(2, 2, 56, 86, 12, edged(`url(#day${from.slice(1)})`, rim, 2.5))
  + rect(6, 6, 48, 78, 9, outline('#ffffff', 1.2, .5)), [20, 36, 20, 30]);

sheet('overFlowFunds', {
  jj_com_bg_6: dayCard('#f4fbee', '#c6dfc6', '#3f8a70'), jj_com_bg_7: dayCard('#c3cdc4', '#98a8a0', '#6f8078'),
  jj_com_bg_8: dayCard('#fff8e0', '#f0d494', '#b9812c'), jj_com_bg_9: dayCard('#d6cfc0', '#b0a68f', '#8a7c60'),
  jj_title_81: plaque('共勉基金'), jj_title_82: plaque('至尊基金'),
});

tabPictures({ jj_tab_zzjj: 'crown-coin', jj_tab_gmjj: 'receive-money' });
