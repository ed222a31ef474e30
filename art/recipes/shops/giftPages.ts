/** The pages of gifts: a blossoming tree that bears one for each day, and a terrace where those for stages are set out. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { battlefield, cut, page, type Part } from '../backgrounds.ts';
import { stoneLamp, tree } from '../entrance/loginLandscape.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, moon, pavilion, ridge, water } from '../scenery.ts';

const { gilt, night } = colours;

const orchard = (part: Part) => cut(page(down('spring', [0, '#274f6c'], [.2, '#5d93a2'], [.4, '#bfd0b4'], [.52, '#f7e3b8'])
  + rect(0, 0, 720, 1560, 0, tone('url(#spring)')) + moon(590, 330, 56, '#fffbe8')
  + ridge({ y: 980, rise: 330, rough: .57, seed: 978, colour: '#8fb8ae', haze: '#f0ecc9', depth: 170 }) + cloud(150, 700, 1.8, .7)
  + ridge({ y: 1060, rise: 230, seed: 208, colour: '#5d978c', haze: '#d5e2c0', depth: 190, pines: 6 }) + cloud(610, 880, 1.9, .8)
  + water(1130, 190, 560, '#d5e2c0', '#4d8a86') + down('hill', [0, '#4f8a72'], [.25, '#2b645f'], [1, '#123837'])
  + path('M0,1270 Q180,1190 380,1204 T720,1250 V1560 H0Z', tone('url(#hill)')) + line('M0,1270 Q180,1190 380,1204 T720,1250', '#e8f0c4', 2, 'opacity=".5"')
  + [[96, 1300], [634, 1292]].map(([x, y]) => at(x, y, stoneLamp, 'scale(1.05)')).join('')
  + ellipse(306, 1226, 420, 50, tone(night, .3)) + at(296, 1226, tree(6), 'scale(1.72)') + cloud(120, 1420, 2.2, .2)), part);

const terrace = (part: string) => () => battlefield(part, '1');

// ---- gifts for days

/** Hangs in the tree; what is ripe shines. */
const fruit = (isReady: boolean): Picture => picture(132, 132, round('ripe', [0, '#fff6cf'], [.62, '#ffd266'], [1, '#e08a2a'])
  + round('unripe', [0, '#f9ecd0'], [.7, '#e4cfa2'], [1, '#bb9660']) + (isReady ? circle(66, 66, 65, tone('url(#light)', .9)) : circle(66, 69, 54, tone(night, .3)))
  + circle(66, 66, 51, edged(`url(#${isReady ? 'ripe' : 'unripe'})`, 'url(#gold)', 5)) + circle(66, 66, 45, outline('#fffbe8', 1.6, .8))
  + path('M66,15 Q58,4 44,4 Q50,16 66,17 Q82,16 90,4 Q74,4 66,15Z', edged('#6fbf8a', '#1d5a44', 2))
  + (isReady ? glint(108, 30, 16, '#fffbe2') + glint(22, 92, 11, '#fffbe2') : ''));

// ---- gifts for stages

/** Each floats over a seat of white stone with the petals of a lotus. */
const seat = picture(204, 236, ellipse(102, 222, 200, 26, tone(night, .4))
  + down('marble', [0, '#f3f4ea'], [.5, '#b9c6c1'], [1, '#70868a']) + path('M20,200 H184 L194,226 Q102,240 10,226Z', edged('url(#marble)', '#2c444c', 2.5))
  + [-3, -2, -1, 0, 1, 2, 3].sort((a, b) => Math.abs(b) - Math.abs(a)).map(place => at(102 + place * 24, 204, path('M-19,0 Q-22,-24 0,-38 Q22,-24 19,0 Q0,8 -19,0Z', edged('url(#marble)', '#2c444c', 2))
    + line('M0,-30 V-4', '#ffffff', 2, 'opacity=".6"'), `rotate(${place * 9})`)).join('')
  + ellipse(102, 172, 138, 22, edged('#e6ebe2', '#2c444c', 2.5)) + ellipse(102, 170, 108, 14, tone('#fff7d8', .8)) + line('M22,214 Q102,226 182,214', '#ffffff', 1.6, 'opacity=".6"'));

/** The light that it floats in. */
const shine = picture(190, 190, round('dawnlight', [0, '#fffbe6'], [.45, '#ffe09a', .95], [.75, '#f0a050', .6], [1, '#f0a050', 0]) + circle(95, 95, 94, tone('url(#dawnlight)'))
  + circle(95, 95, 74, outline('url(#gold)', 3)) + circle(95, 95, 67, outline('#fffbe8', 1.4, .7)));

const namePlate = picture(200, 44, path('M12,3 H188 L198,22 188,41 H12 L2,22Z', edged('url(#lacquer)', 'url(#gold)', 3)) + path('M16,8 H184 L191,22 184,36 H16 L9,22Z', outline(gilt, 1.2, .5)));

/** Where the road of the stages leads. */
const goal = picture(110, 92, cloud(55, 82, .42, .9) + pavilion(55, 62, .4) + cloud(38, 84, .3, .8));

/** From a gift to its place on the road. */
const arrow = picture(32, 24, path('M3,3 H29 L16,21Z', edged('url(#gold)', '#6b3c10', 2)));

/** A hand that points up at something. */
const hand = picture(72, 84, `<g filter="url(#shadow)">${path(`M28,8 Q34,2 40,8 L41,36 Q48,31 52,38 Q58,35 61,42 Q67,41 67,49 V60 Q66,76 52,78 H36 Q26,77 21,66 L9,48
  Q8,41 15,41 Q20,42 27,50Z`, edged('#fff3dc', '#7a3a20', 3))}</g>` + line('M41,38 V50 M52,41 V52 M61,45 V54', '#c99a78', 2.4)
  + path('M22,74 H62 L64,83 H20Z', edged('url(#cinnabar)', '#5a1a12', 2)));

/** A seal on what is taken. */
const taken = picture(120, 72, at(60, 36, rect(-54, -26, 108, 52, 9, 'fill="#fff8e6" fill-opacity=".94" stroke="#a3301f" stroke-width="4.5"')
  + rect(-47, -19, 94, 38, 5, outline('#a3301f', 1.5, .75)) + `<text x="0" y="12" font-family="Ma Shan Zheng" font-size="34" text-anchor="middle" fill="#a3301f">已领取</text>`,
'rotate(-12) scale(.88)'));

pictureFiles({
  'icon/hangup/ljdlBg.jpg': () => orchard('middle'),
  'icon/hangup/ljdlBgUp.jpg': () => orchard('up'),
  'icon/hangup/ljdlBgDown.jpg': () => orchard('down'),
  'icon/hangup/zzhl_bg_3.jpg': terrace(''),
  'icon/hangup/zzhl_bg_1.jpg': terrace('up'),
  'icon/hangup/zzhl_bg_2.jpg': terrace('down'),
});

tabPictures({ ljdl_tab_dlhl: 'calendar', zxcg_tab_zzhl: 'present' });

sheet('hangup', {
  gift_fruit: fruit(false), gift_fruit_ready: fruit(true),
  zxcg_bj_y17: seat, gift_shine: shine, gift_goal: goal, zxcg_com_bj_y6: namePlate, zxcg_bj_y16: arrow, ui_zhishi: hand, com_lb_ylq: taken,
});
