/** The welfare hall: the calendar of the sign-in, month cards under the moon, a shelf of treasures for the levels, and packs. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round, type Stops } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, heaven, land, type MoodName, moods, page, type Part, vista } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { maple, stoneLamp, tree } from '../entrance/loginLandscape.ts';
import { tabPictures } from '../home/mainBars.ts';
import { plaque } from '../contests/rankings.ts';
import { cloud, moon, pavilion, ridge } from '../scenery.ts';
import { silk } from '../words.ts';

const { gilt, night } = colours;

// ---- landscapes: windows cover their lower half

/** Mountains that stand higher than usual, with whatever lies before them; tall windows show a last slope below. */
export function raised(name: MoodName, seed: number, lift: number, more = ''): Picture {
  const [, , middle, low, { haze }] = land(moods[name], seed);
  return page(rect(0, 0, 720, 1560, 0, tone(haze)) + at(0, -lift, vista(name, seed).body) + cloud(180, 1190, 2.6, .3) + cloud(600, 1230, 2.4, .26)
    + ridge({ y: 1350, rise: 120, rough: .5, seed: seed + 3, colour: middle.colour, haze, depth: 150, pines: 9 }) + cloud(420, 1350, 2.6, .22)
    + ridge({ y: 1450, rise: 90, rough: .5, seed: seed + 8, colour: low.colour, haze, depth: 120, pines: 7 }) + more);
}

/** The palace of the moon, over a sea of clouds. */
function moonPalace(): string {
  const [, high, middle, low, shore] = land(moods.night, 12);
  return heaven(moods.night, 360, 420) + moon(360, 420, 236, '#fdf6dc')
    + [[250, 330, 46], [470, 470, 60], [220, 480, 30], [480, 290, 24]].map(([x, y, size]) => ellipse(x, y, size * 2, size * 1.6, tone('#e6d9ae', .5))).join('')
    + ridge({ ...high, y: 640, rise: 170, depth: 160, pines: 6 }) + pavilion(96, 512, .95) + pavilion(628, 520, .8) + cloud(120, 560, 2, .95) + cloud(610, 566, 2, .95)
    + cloud(360, 590, 2.8, .8) + ridge({ ...middle, y: 860, rise: 190, depth: 220, pines: 10 }) + cloud(200, 830, 2.4, .5)
    + ridge({ ...low, y: 1060, rise: 200, rough: .5, depth: 190, pines: 14 }) + cloud(560, 1040, 2.4, .4) + ridge({ ...shore, y: 1330, rise: 150, rough: .5, pines: 9 });
}

const trees = (foliage?: typeof maple) => at(36, 640, tree(5, foliage), 'scale(.95)') + at(700, 640, tree(8, foliage), 'scale(-.9 .9)');
export const blossoms = trees();
export const maples = trees(maple);
export const lamps = [54, 666].map(x => at(x, 660, stoneLamp, 'scale(1.15)')).join('');

const landscapes: Record<string, [draw: () => Picture, names: Record<Part, string>]> = {
  signIn: [() => raised('spring', 9, 330, blossoms), { up: 'mrqdBgUp', middle: 'mrqd_bg', down: 'mrqdBgDown' }],
  cards: [() => page(moonPalace()), { up: 'yk_1', middle: 'yk_3', down: 'yk_2' }],
  fund: [() => raised('autumn', 21, 360, lamps), { up: 'chengzhangjijinBgUp', middle: 'chengzhangjijinBg', down: 'chengzhangjijinDown' }],
  packs: [() => raised('dusk', 14, 330), { up: 'xglbBgUp', middle: 'xglbBg', down: 'xglbBgDown' }],
};
for (const [draw, names] of Object.values(landscapes)) {
  pictureFiles(Object.fromEntries(Object.entries(names).map(([part, name]) => [`icon/welfare/${name}.jpg`, () => cut(draw(), part as Part)])));
}

/** Those of pages that other halls will show. */
const others: Record<string, () => Picture> = {
  'ui/welfare/jjlbBg': () => raised('snow', 6, 330), 'ui/welfare/fxhlBg': () => raised('dawn', 18, 240, blossoms),
  'ui/recharge/czlbBg': () => raised('spring', 27, 330), 'ui/recharge/xfxgBg': () => raised('dawn', 31, 330, lamps),
};
for (const [path, draw] of Object.entries(others)) {
  pictureFiles({ [`${path}.jpg`]: () => cut(draw(), 'middle'), [`${path}Up.jpg`]: () => cut(draw(), 'up'), [`${path}Down.jpg`]: () => cut(draw(), 'down') });
}

pictureFiles({
  'icon/welfare/mrqd_lb_meiriqiandao.png': () => silk('每日签到'),
  'icon/welfare/xglb_lb_mzxglb.png': () => silk('每周限购'), 'icon/welfare/xglb_lb_myxglb.png': () => silk('每月限购'),
});

tabPictures({ mrqd_tab_mrqd: 'calendar', yk_tab_czyk: 'moon', jj_tab_czjj: 'growth', xglb_tab_xglb: 'swap-bag', jjlb_tab_jjlb: 'mountaintop', xfxg_tab_xfxg: 'present' });

// ---- the sign-in

/** A leaf of the calendar, held by a strip. */
const leaf = (from: string, to: string, rim: string, strip: string): Picture => picture(126, 145, down('leaf', [0, from], [1, to])
  + rect(3, 5, 120, 138, 14, tone(night, .3)) + rect(3, 2, 120, 138, 14, edged('url(#leaf)', rim, 2.5)) + rect(7, 6, 112, 130, 10, outline('#ffffff', 1.2, .5))
  + path('M8,110 H118 V126 Q118,135 109,135 H17 Q8,135 8,126Z', tone(strip)));

/** The same reward once more, for who recharges. */
const again = picture(122, 40, path('M2,3 H120 L112,20 120,37 H2 L10,20Z', edged('url(#cinnabar)', 'url(#gold)', 2))
  + brush('再领一次', 61, 28, 25, `text-anchor="middle" ${edged('#fff3d0', '#6b1a10', 4)} paint-order="stroke"`));

const chest = (mark: Cast, light: string): Picture => picture(110, 98, light + ellipse(55, 86, 84, 14, tone(night, .5)) + cast(mark, 13, 4, 84));
const shining = circle(55, 48, 48, tone('url(#light)', .95)) + glint(16, 20, 13, '#fffbe2') + glint(98, 30, 10, '#fffbe2');

// ---- month cards

/** A tablet with the moon at its head. */
function card(hue: string, deep: string): Picture {
  const id = hue.slice(1);
  return picture(334, 680, down(`head${id}`, [0, hue], [1, deep]) + round(`halo${id}`, [0, '#fffbe6', .95], [.5, '#ffe9a8', .5], [1, '#ffe9a8', 0])
    + rect(4, 10, 326, 668, 26, tone(night, .45)) + rect(4, 4, 326, 668, 26, edged('url(#paper)', 'url(#gold)', 6))
    + path('M9,30 Q9,9 30,9 H304 Q325,9 325,30 V150 Q167,206 9,150Z', tone(`url(#head${id})`)) + line('M9,150 Q167,206 325,150', '#f7e2a8', 4)
    + circle(167, 92, 104, tone(`url(#halo${id})`)) + circle(167, 92, 62, edged('#fff6d2', 'url(#gold)', 4))
    + path('M150,44 A50,50 0 1 0 212,112 A42,42 0 0 1 150,44Z', edged(hue, deep, 2)) + glint(196, 72, 14, '#fffdf0') + glint(218, 52, 8, '#fffdf0')
    + cloud(66, 142, .5, .85) + cloud(268, 142, .52, .85) + rect(14, 14, 306, 648, 18, outline(gilt, 1.5, .8)));
}

// ---- the growth fund

/** A shelf of old wood under a curved board. */
const shelf = picture(684, 568, down('wood', [0, '#9a5a34'], [.5, '#6b3720'], [1, '#3f1d12'])
  + rect(16, 40, 652, 524, 16, tone(night, .5)) + rect(16, 34, 652, 524, 16, edged('url(#wood)', 'url(#gold)', 4)) + rect(26, 44, 632, 504, 10, tone('#2a130c', .55))
  + path('M2,40 Q40,34 66,8 H618 Q644,34 682,40 V54 H2Z', edged('url(#wood)', 'url(#gold)', 3.5)) + line('M70,20 H614', '#f7e2a8', 2, 'opacity=".6"')
  + Array.from({ length: 9 }, (_, place) => path(`M${86 + place * 60},40 v-10 h26 v7 h-14 v-4`, outline(gilt, 2, .55))).join(''));

const niche = picture(149, 220, down('niche', [0, '#1c0e0a'], [1, '#53301d']) + rect(2, 2, 145, 216, 12, edged('url(#niche)', '#c98f4c', 2.5))
  + ellipse(74, 104, 150, 150, tone('url(#glow)', .55)) + path('M8,156 H141 L147,170 V206 Q147,218 135,218 H14 Q2,218 2,206 V170Z', edged('#7a4426', '#c98f4c', 2))
  + line('M10,161 H139', '#f7d9a0', 2, 'opacity=".6"'));

// ---- packs

const packRow = (name: string, paper: Stops, rim: string, line: string): Picture => picture(120, 120, down(name, ...paper) + rect(2, 6, 116, 112, 18, tone(night, .4))
  + rect(2, 2, 116, 112, 18, edged(`url(#${name})`, rim, 3)) + rect(8, 8, 104, 100, 13, outline(line, 1.3, .8)), [36, 40, 48, 40]);
const rows = {
  pack_row: packRow('slab', [[0, '#fffaf0'], [.55, '#f6ead0'], [1, '#e6d2a6']], 'url(#gold)', '#cfa86c'),
  // Something in it can be taken; all of it was taken.
  pack_row_due: packRow('slabDue', [[0, '#fff6c8'], [.5, '#ffe08e'], [1, '#f7b956']], '#c8502e', '#e08a34'),
  pack_row_taken: packRow('slabTaken', [[0, '#d9d6c8'], [1, '#b9b8a8']], '#8b8c7c', '#a3a292'),
};

/** Where a bar lies in such a row: a groove in the paper. */
const packTrack = picture(40, 20, rect(.75, .75, 38.5, 18.5, 9.25, edged('#cdb588', '#a8834a', 1.5)) + path('M2,10 Q2,2.5 10,2.5 H30 Q38,2.5 38,10 Q38,5.5 30,5.5 H10 Q2,5.5 2,10Z', tone('#5d3217', .35)), [12, 9, 16, 2]);

sheet('welfare3', {
  sign_day: leaf('#fffaf0', '#f3e3c0', '#cfae74', '#ecd6a6'), sign_today: leaf('#fff3c4', '#ffca62', '#c8641e', '#c8502e'), sign_past: leaf('#e8e0cc', '#cfc3a6', '#a8997a', '#b9ab8b'),
  com_lb_zailingyici: again,
  mrqd_icon_001: chest('chest_wood', ''), mrqd_icon_002: chest('chest_gold', shining), mrqd_icon_003: chest('open-treasure-chest_silver', ''),
  yk_title: plaque('超值月卡'), yk_card: card('#63a9c9', '#1f4f7a'), yk_card_gold: card('#efb04f', '#a3481f'),
  fund_title: plaque('成长基金'), fund_shelf: shelf, fund_niche: niche,
});

sheet('welfare', {
  ...rows, pack_track: packTrack, pack_title: plaque('进阶礼包'), server_title: plaque('新服限购'), growth_title: plaque('成长礼包'), share_title: plaque('分享有礼'), pack_strike: picture(130, 6, line('M3,3 H127', '#a3301f', 2.5)),
});
