/** The ladder of seasons: stairs of jade that lead up to a gate of light, the summit of the best, and what its windows are made of. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { drawn } from '../../puppet/drawn.ts';
import { heroOf } from '../../puppet/hero/hero.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { cast } from '../icons.ts';
import { medallion } from '../kit.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, pavilion, pine, ridge, stars } from '../scenery.ts';
import { signs } from '../signs.ts';

const { gilt, night } = colours;

const sky = (id: string, ...stops: string[]) => down(id, ...stops.map((colour, index): [number, string] => [index / (stops.length - 1) * .62, colour]))
  + rect(0, 0, 720, 1560, 0, tone(`url(#${id})`));

/** A wheel of light with the eight signs, in which the player's tier hangs. */
const wheel = (x: number, y: number, size: number): string => at(x, y,
  round('wheel', [0, '#fff6d2', .85], [.45, '#ffd98a', .4], [1, '#ffd98a', 0]) + circle(0, 0, 420, tone('url(#wheel)'))
  + circle(0, 0, 292, outline('#fff0c4', 3, .55)) + circle(0, 0, 206, outline('#fff0c4', 2, .5)) + circle(0, 0, 282, outline('#fff0c4', 1, .35))
  + `<g opacity=".5">${signs('#fff0c4')}</g>`, `scale(${size})`);

/** A crag that hangs in the air, with a tower and a pine on it. */
const island = (x: number, y: number, size: number): string => at(x, y,
  path('M-120,0 Q-60,-26 0,-18 T120,0 Q96,44 52,62 Q30,120 4,176 Q-20,108 -48,70 Q-104,46 -120,0Z', edged('#2c5763', '#12303b', 2))
  + line('M-84,14 Q-60,40 -40,62 M-30,8 Q-22,70 0,130 M40,10 Q30,50 28,72 M84,12 Q70,34 58,48', '#0f2c36', 3, 'opacity=".35"')
  + path('M-120,0 Q-60,-26 0,-18 T120,0 Q60,16 0,8 T-120,0Z', tone('#5f9a8c')) + pavilion(16, -26, .62) + pine(-78, -4, .8, '#1d4a4a'), `scale(${size})`);

/** Each step is wider than the one above it. */
const stairs = (top: number, foot: number, count: number): string => between('jade', top, foot, [0, '#f4f8e6'], [.5, '#a9d3c4'], [1, '#4d8b86'])
  + Array.from({ length: count }, (_, index) => {
    const [near, next] = [index, index + 1].map(step => (step / count) ** 1.7);
    const [y, below] = [near, next].map(share => top + share * (foot - top));
    const half = 46 + 250 * near;
    return path(`M${360 - half},${y} H${360 + half} L${360 + half + 4},${below} H${356 - half}Z`, edged('url(#jade)', '#2d6a6a', 1.2))
      + rect(360 - half, y, half * 2, Math.max(1.5, (below - y) * .3), 0, tone('#fffdf0', .65));
  }).join('');

const ascent = (): Picture => page(sky('high', '#0b1a35', '#173a5c', '#3b7286', '#a9c3ac', '#f6e2b4') + stars(21, 120, 460) + wheel(360, 560, .92)
  + ridge({ y: 800, rise: 210, rough: .56, seed: 212, colour: '#7fa9ab', haze: '#efdfb8', depth: 120 }) + cloud(120, 690, 1.8, .8) + cloud(620, 700, 1.8, .8)
  + island(96, 560, .78) + island(632, 520, .7) + cloud(90, 690, 1.2, .75) + cloud(640, 640, 1.1, .75)
  + ridge({ y: 960, rise: 170, seed: 77, colour: '#42777e', haze: '#a5c0ae', depth: 170, pines: 9 })
  + stairs(720, 1240, 17) + cloud(90, 900, 2.1, .8) + cloud(640, 930, 2.2, .8) + cloud(360, 742, 1.2, .6)
  + ridge({ y: 1290, rise: 90, seed: 41, colour: '#1d4751', haze: '#10303a', depth: 170, pines: 14 }) + cloud(360, 1230, 2.8, .4)
  + between('deep', 1080, 1400, [0, '#0c222c', 0], [1, '#0c222c', .92]) + rect(0, 1080, 720, 480, 0, tone('url(#deep)')));

/** Where the best of a season stand: a ring of floating stones under the stars. */
const summit = (): Picture => page(sky('late', '#0a1330', '#1b2f5c', '#4a4f7c', '#b98574', '#f7cd95') + stars(8, 190, 700) + wheel(360, 470, .72)
  + ridge({ y: 860, rise: 230, rough: .57, seed: 131, colour: '#6f6a8c', haze: '#f0c9a0', depth: 150 }) + cloud(160, 740, 2, .75) + cloud(590, 760, 2, .75)
  + ridge({ y: 1030, rise: 170, seed: 58, colour: '#3c4a70', haze: '#a08a92', depth: 170, pines: 8, towers: [[90, .8], [650, .74]] }) + cloud(360, 960, 2.8, .6)
  + ridge({ y: 1290, rise: 140, seed: 23, colour: '#1e2c4c', haze: '#121c34', depth: 190, pines: 12 }) + cloud(200, 1250, 2.6, .3)
  + between('deep', 1180, 1450, [0, '#0d1628', 0], [1, '#0d1628', .9]) + rect(0, 1180, 720, 380, 0, tone('url(#deep)')));

/** A stalk of bamboo, whose leaves hang to one side. */
function bamboo(x: number, tint: number, way: number): string {
  const [light, deep] = [['#4f9a6c', '#1f5240'], ['#3d7f60', '#184436'], ['#2c6450', '#12362d']][tint];
  const leaf = path('M0,0 Q34,-9 78,6 Q36,12 0,0Z', edged(light, deep, 1.4));
  const spray = (y: number) => at(x + 8, y, [12, 42, 74, 100].map((turn, index) => at(0, 0, leaf, `rotate(${turn}) scale(${1 - index * .12})`)).join(''), `scale(${way * (1 - tint * .15)} ${1 - tint * .15})`);
  return Array.from({ length: 10 }, (_, joint) => rect(x, joint * 168 - tint * 54, 17, 163, 6, edged(light, deep, 2)) + rect(x + 3, joint * 168 - tint * 54 + 6, 4, 150, 2, tone('#fff', .16))).join('')
    + Array.from({ length: 5 }, (_, index) => spray(90 + index * 336 - tint * 54)).join('');
}

/** Old battles are read in the shade of a grove. */
const grove = (): Picture => page(sky('shade', '#0d2a2e', '#1c4a4b', '#3d7a70', '#86ab8c', '#d8dcae')
  + ridge({ y: 760, rise: 220, seed: 15, colour: '#3f7a72', haze: '#a9c4a0', depth: 180 }) + cloud(360, 690, 2.6, .5)
  + ridge({ y: 1180, rise: 120, seed: 52, colour: '#2a5f58', haze: '#173d3c', depth: 260 }) + cloud(360, 1130, 2.8, .35)
  + [[96, 2, 1], [598, 2, -1], [44, 1, 1], [650, 1, -1], [-4, 0, 1], [706, 0, -1]].map(([x, tint, way]) => bamboo(x, tint, way)).join('')
  + rect(0, 0, 720, 1560, 0, tone('#0b2226', .3)));

/** The sky tears where two sides meet. */
const rift = 'M0,432 L250,401 232,382 L430,385 412,366 L680,340';

/** Above the opponent in cinnabar, below the player in jade, and at the foot what he can do. */
const meeting = picture(680, 1000, `<clipPath id="frame"><rect x="6" y="6" width="668" height="988" rx="26"/></clipPath>`
  + rect(3, 3, 674, 994, 28, edged('#0c1a20', 'url(#gold)', 6)) + '<g clip-path="url(#frame)">'
  + between('own', 340, 800, [0, '#2f8a78'], [1, '#123f44']) + between('other', 0, 440, [0, '#5a1722'], [1, '#a33a2c'])
  + rect(0, 0, 680, 440, 0, tone('url(#other)')) + path(`${rift} V1000 H0Z`, tone('url(#own)'))
  + [[590, 120], [90, 700]].map(([x, y]) => at(x, y, `<g opacity=".12">${signs('#fff')}</g>`, 'scale(.9)')).join('')
  + cloud(120, 330, 2, .2) + cloud(580, 450, 2, .2) + line(rift, '#fff3c4', 14, 'opacity=".35"') + line(rift, '#fffdf0', 4)
  + rect(0, 790, 680, 210, 0, tone('url(#lacquer)')) + rect(0, 789, 680, 2.5, 0, tone('url(#gold)')) + '</g>'
  + rect(14, 14, 652, 972, 21, outline(gilt, 1.6, .45)));

pictureFiles({
  ...inThree('ui/kfLol', ascent, { up: 'kf_bg_top', middle: 'kf_bg_middle', down: 'kf_bg_bottom' }),
  ...inThree('ui/kfLol', summit, { up: 'kf_bg_sjcq_top', middle: 'kf_bg_sjcq_middle', down: 'kf_bg_sjcq_bottom' }),
  ...inThree('ui/kfLol', grove, { up: 'kf_bg_tzjl_top', middle: 'kf_bg_tzjl_middle', down: 'kf_bg_tzjl_bottom' }),
  'ui/kfLol/kf_bg_dw.jpg': meeting,
  ...Object.fromEntries(Object.entries({ shengli: ['胜利', 'gold'], shibai: ['失败', 'silver'] }).map(([name, [word, stuff]]) => [`icon/commonBg/${name}.png`, () =>
    picture(420, 150, ellipse(210, 84, 400, 120, tone('url(#glow)', stuff === 'gold' ? .8 : .25)) + brush(word, 210, 116, 116, `${edged('#3c1208', '#3c1208', 14)} text-anchor="middle"`)
      + brush(word, 210, 114, 116, `${tone(`url(#${stuff}Shine)`)} text-anchor="middle"`))])),
});

tabPictures({ kfdws_tab_sjpp: 'stairs-goal', kfdws_tab_sjcq: 'laurel-crown', kfdws_tab_tzjl: 'tied-scroll' });

/** Under the player's tier: a scroll of lacquer between two clouds of gold. */
const plate = picture(340, 76, path('M34,8 H306 Q322,8 334,38 Q322,68 306,68 H34 Q18,68 6,38 Q18,8 34,8Z', `${edged('url(#lacquer)', 'url(#gold)', 3.5)} filter="url(#shadow)"`)
  + path('M38,14 H302 Q314,15 325,38 Q314,61 302,62 H38 Q26,61 15,38 Q26,15 38,14Z', outline(gilt, 1.3, .5))
  + [30, 310].map(x => path(`M${x},31 l7,7 -7,7 -7,-7Z`, edged('url(#gold)', '#5c2f0a', 1))).join(''), [60, 20, 220, 36]);

/** A seal for each bout of a series. */
const bout = (word: string, ground: string, rim: string): Picture => picture(64, 64, circle(32, 33, 29, tone(night, .4)) + circle(32, 32, 28, edged(ground, rim, 3.5))
  + circle(32, 32, 23, outline('#fff', 1.3, .35)) + brush(word, 32, 45, 36, `${edged('#fff6dc', '#2a1208', 3)} paint-order="stroke" text-anchor="middle"`));

/** Over a button: this one costs nothing. */
const free = picture(74, 36, path('M4,4 H70 L64,18 70,32 H4Z', `${edged('url(#cinnabar)', 'url(#gold)', 2.5)} filter="url(#shadow)"`)
  + brush('免费', 33, 26, 25, 'fill="#fff3d3" text-anchor="middle"'));

/** Says in which contest somebody is, or that he is sought for. */
const banner = (word: string, ground: string): Picture => picture(300, 72, path('M0,36 L26,10 H274 L300,36 274,62 H26Z', `${edged(ground, 'url(#gold)', 3)} filter="url(#shadow)"`)
  + path('M12,36 L31,17 H269 L288,36 269,55 H31Z', outline('#ffe9b8', 1.3, .55)) + brush(word, 150, 51, 44, `${edged('#fff3d3', '#3c1208', 5)} paint-order="stroke" text-anchor="middle"`));

/** Somebody unknown, who changes as long as the search goes on: a hero against the light. */
const stranger = (hero: string): Picture => picture(340, 330, round('veil', [0, '#fff3c4', .95], [.5, '#ffcf8a', .4], [1, '#ffcf8a', 0]) + ellipse(170, 170, 338, 318, tone('url(#veil)'))
  + `<filter id="unlit" color-interpolation-filters="sRGB" x="-20%" y="-20%" width="140%" height="140%"><feColorMatrix values="0 0 0 0 .17  0 0 0 0 .05  0 0 0 0 .09  0 0 0 1 0"/></filter>`
  + ellipse(170, 300, 230, 40, tone('#2b0d16', .55)) + ellipse(170, 298, 250, 46, outline('#ffe0a0', 2.5, .7)) + at(170, 300, `<g filter="url(#unlit)">${drawn(heroOf(hero))}</g>`, 'scale(1.15)')
  + brush('?', 170, 262, 104, `${edged('#fff3d3', '#5a1722', 8)} paint-order="stroke" text-anchor="middle"`));

/** Before a team: whose it is. */
const flag = (ground: string): Picture => picture(86, 40, path('M2,2 H84 L74,20 84,38 H2Z', edged(ground, 'url(#gold)', 2.5)));

/** How a fight went for one side. */
const result = (word: string, ground: string): Picture => picture(46, 52, path('M3,3 H43 V40 L23,50 3,40Z', edged(ground, 'url(#gold)', 2.5))
  + brush(word, 23, 33, 30, `${edged('#fff3d3', '#2a1208', 3)} paint-order="stroke" text-anchor="middle"`));

/** A stone that floats, with a rim of metal for who stands on it. */
const stone = (metal: string, light: string): Picture => picture(220, 130, round(`under${metal}`, [0, light, .6], [1, light, 0]) + ellipse(110, 56, 220, 110, tone(`url(#under${metal})`))
  + path('M14,40 Q20,76 62,92 Q84,128 112,126 Q140,112 158,90 Q200,76 206,40Z', edged('#3a4766', '#131c34', 2.5)) + line('M52,66 Q76,92 104,112 M166,66 Q146,84 130,108', '#131c34', 3, 'opacity=".4"')
  + ellipse(110, 38, 204, 60, edged('#66708c', `url(#${metal}Stuff)`, 6)) + ellipse(110, 37, 160, 42, outline(light, 1.8, .6)) + ellipse(110, 36, 112, 28, tone(light, .3)));

const sign = (name: string) => symbol(name, 20, 19, 44, '#fff3d3');

sheet('kfLol', {
  kf_plate: plate, kf_free: free, kf_icon_jinji1: bout('胜', 'url(#cinnabar)', 'url(#gold)'), kf_icon_jinji2: bout('负', 'url(#grey)', '#d3dedb'),
  kfdws_bg_cgszb0024: banner('常规赛', 'url(#jade)'), kfdws_bg_wzszb0029: banner('仙尊赛', 'url(#violetStuff)'), kfdws_bg_ppzb0022: banner('寻觅对手', 'url(#cinnabar)'),
  kf_pic_dwr1: stranger('105020'), kf_pic_dwr2: stranger('103010'), kf_pic_dwr3: stranger('405030'),
  tddbxzs_com_bg_5: flag('url(#jade)'), tddbxzs_com_bg_4: flag('url(#cinnabar)'),
  kf_count: medallion('#2f5a63', sign('histogram')), kf_replay: medallion('#2f5a63', sign('anticlockwise-rotation')),
  kfdws_result1: result('胜', 'url(#cinnabar)'), kfdws_result2: result('负', 'url(#grey)'), kf_artf_s: result('胜', 'url(#cinnabar)'), kf_artf_b: result('负', 'url(#grey)'),
  kf_stone1: stone('gold', '#ffe9a0'), kf_stone2: stone('silver', '#dff2ff'), kf_stone3: stone('wood', '#ffdcb8'),
  kf_area: medallion('#2f5a63', sign('treasure-map')), kf_rank: picture(120, 40, path('M4,20 L18,4 H102 L116,20 102,36 H18Z', edged('url(#cinnabar)', 'url(#gold)', 2.5)), [40, 10, 40, 20]),
  kf_play: medallion('#b5432f', sign('play-button')),
  kf_battle: medallion('#2f5a63', sign('swords-emblem')), kf_zhanji: medallion('#2f5a63', sign('scroll-unfurled')), kf_reward: medallion('#8e2f55', sign('open-treasure-chest')),
  kf_shop: medallion('#b5432f', sign('shop')), kf_desc: medallion('#2f5a63', sign('help')),
  kf_icon_wzzz: medallion('#b5432f', cast('crown_gold', 17, 15, 50)), kf_icon_tzzz: medallion('#9a6226', sign('crown')),
});
