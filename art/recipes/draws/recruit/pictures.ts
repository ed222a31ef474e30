/** What the recruiting hall is furnished with: its landscapes, the plates of its pools, its round buttons. */
import { at, brush, circle, edged, family, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../../draw.ts';
import { colours, down } from '../../../palette.ts';
import { pictureFiles, sheet } from '../../../register.ts';
import { cut, page, type Part } from '../../backgrounds.ts';
import { type Cast, cast } from '../../icons.ts';
import { medallion } from '../../kit.ts';
import { tabPictures } from '../../home/mainBars.ts';
import { cauldron } from '../../items/forge.ts';
import { cloud, stars } from '../../scenery.ts';
import { circleOfSigns } from '../../signs.ts';
import { silk } from '../../words.ts';
import { hall } from './hall.ts';

const { gilt, night } = colours;

// ---- the pools of heroes

type Plate = [words: string, mark: Cast, top: string, foot: string];

/** Friendship, fame, factions: by the numbers of their buttons. */
const pools: Record<number, Plate> = {
  2: ['友情招募', 'shaking-hands_rose', '#a84f6f', '#48193a'], 3: ['名士招募', 'order-token_gold', '#c8572f', '#5a1616'],
  4: ['阵营招募', 'yin-yang_silver', '#3a7a94', '#14304f'],
};

const shape = 'M20,4 H196 L212,20 V92 L196,108 H20 L4,92 V20Z';

const plate = ([words, mark, top, foot]: Plate): Picture => picture(216, 114, down(`plate${top.slice(1)}`, [0, top], [1, foot])
  + at(0, 4, path(shape, tone(night, .4))) + path(shape, edged(`url(#plate${top.slice(1)})`, 'url(#gold)', 4))
  + path('M23,11 H193 L205,23 V89 L193,101 H23 L11,89 V23Z', outline(gilt, 1.3, .5)) + path('M22,8 H194 L207,21 V44 Q108,62 9,44 V21Z', tone('#fff', .1))
  + circle(108, 38, 34, tone('url(#glow)', .7)) + cast(mark, 82, 9, 52)
  + brush(words, 108, 96, 38, `text-anchor="middle" ${edged('#fff6df', foot, 6)} paint-order="stroke"`));

const veil = picture(216, 114, path(shape, tone(night, .46)));

// ---- the factions

const factions: Record<string, [mark: Cast, ground: string]> = {
  mo: ['devil-mask_violet', '#4a2763'], xian: ['fluffy-cloud_gold', '#9a6420'], ni: ['flame_cinnabar', '#6f211b'], yi: ['moon-orbit_azure', '#22507e'],
};

const faction = ([mark, ground]: [Cast, string]): Picture => picture(90, 90, at(3, 3, medallion(ground).body) + cast(mark, 22, 21, 46));

// ---- round buttons

const sign = (name: string, size = 46) => symbol(name, 42 - size / 2, 41 - size / 2, size, '#fff3d3');

/** Recruit points fill its ring. */
const orb = picture(120, 120, circle(60, 62, 53, tone(night, .4)) + circle(60, 60, 53, edged('#10212a', 'url(#gold)', 3)) + circle(60, 60, 44, outline('#2f4d57', 9))
  + circle(60, 60, 36, edged('url(#quality3)', 'url(#gold)', 2.5)) + cast('star-swirl_gold', 36, 35, 48));
const orbRing = picture(120, 120, circle(60, 60, 44, outline('#e8811a', 9)) + circle(60, 60, 44, outline('#ffd45e', 6)) + circle(60, 60, 46, outline('#fffbe2', 1.6, .8)));

/** A band over the foot of the altar, on which is written what is certain. */
const promise = picture(560, 52, `<linearGradient id="promise"><stop stop-color="#7d1f14" stop-opacity="0"/><stop offset=".22" stop-color="#8f2a1c" stop-opacity=".92"/>
  <stop offset=".78" stop-color="#8f2a1c" stop-opacity=".92"/><stop offset="1" stop-color="#7d1f14" stop-opacity="0"/></linearGradient>`
  + rect(0, 4, 560, 44, 0, tone('url(#promise)')) + rect(0, 4, 560, 2, 0, tone('url(#thread)')) + rect(0, 46, 560, 2, 0, tone('url(#thread)')), [250, 12, 60, 28]);

// ---- magic weapons and spirit animals

/** A bubble in which a treasure floats, by its quality. */
const bubble = (quality: number): Picture => picture(112, 112, circle(56, 59, 50, tone(night, .35))
  + circle(56, 56, 50, edged(`url(#quality${quality})`, 'url(#gold)', 3.5)) + circle(56, 56, 44, outline('#fff', 1.5, .45))
  + path('M18,46 A40,40 0 0 1 94,46 A54,40 0 0 0 18,46Z', tone('#fff', .26)) + circle(56, 56, 40, tone('url(#glow)', .8)));

/** It comes more often. */
const favoured = picture(50, 32, path('M3,3 H47 V21 L25,30 3,21Z', edged('url(#cinnabar)', 'url(#gold)', 2))
  + line('M13,8 V14 a4.5,4.5 0 0 0 9,0 V8 M28,19 V8 H33 a3.6,3.6 0 0 1 0,7.2 H28', '#fff3d3', 3.2));

/** Luck fills its ring, like the recruit points theirs. */
const luck = picture(260, 260, circle(130, 130, 112, edged('#10212a', 'url(#gold)', 4)) + circle(130, 130, 100, outline('#2f4d57', 13))
  + circle(130, 130, 88, outline(gilt, 1.5, .5)) + circle(130, 130, 84, tone('url(#glow)', .5)));
const luckRing = picture(260, 260, circle(130, 130, 100, outline('#1f7a62', 13)) + circle(130, 130, 100, outline('#7ce8b2', 9)) + circle(130, 130, 103, outline('#f0fff4', 2, .8)));

const sold = picture(120, 70, at(60, 35, rect(-54, -24, 108, 48, 8, `fill="#fff8e6" fill-opacity=".92" stroke="#43565c" stroke-width="4"`)
  + brush('已售罄', 0, 12, 34, 'text-anchor="middle" fill="#43565c"'), 'rotate(-10)'));

const banner = (text: string): Picture => ({ ...silk(text), width: 392, height: 133, body: at(0, 0, silk(text).body, 'scale(.7)') });

sheet('recruit', {
  ...Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map(quality => [`common_bg_pop${quality}`, bubble(quality)])),
  recruit_up: favoured, recruit_luck: luck, recruit_luck_ring: luckRing, recruit_sold: sold,
  recruit_furnace: () => picture(330, 260, at(165, 70, cauldron, 'scale(.84)')),
  fbzm_lb_fbhl: () => banner('寻宝豪礼'), lsjs_bg_009: () => banner('寻灵豪礼'),
  ...family('recruit_pool_', pools, plate), recruit_pool_veil: veil, ...family('fbzm_icon_', factions, faction),
  recruit_help: medallion('#2f5a63', brush('?', 42, 62, 58, 'text-anchor="middle" fill="#fff3d3"')),
  recruit_exchange: medallion('#9a6226', sign('trade')), recruit_office: medallion('#7a2f4a', sign('three-friends')), recruit_shop: medallion('#9a6226', sign('shop')),
  recruit_gifts: medallion('#b5432f', sign('present')), recruit_book: medallion('#2f5a63', sign('book-cover')),
  recruit_orb: orb, recruit_orb_ring: orbRing, recruit_promise: promise,
});

// ---- landscapes

const parts: [name: string, Part][] = [['', 'middle'], ['Up', 'up'], ['Down', 'down']];

const landscape = (whole: () => Picture, files: Record<Part, string>): Record<string, () => Picture> =>
  Object.fromEntries(parts.map(([, part]) => [`ui/recruit/${files[part]}.jpg`, () => cut(whole(), part)]));
const inThree = (name: string): Record<Part, string> => ({ middle: name, up: `${name}Up`, down: `${name}Down` });

/** Between the worlds, where those who were called appear. */
const between = (): Picture => page(down('void', [0, '#06101f'], [.3, '#123050'], [.55, '#1f5668'], [.78, '#143747'], [1, '#07131d'])
  + rect(0, 0, 720, 1560, 0, tone('url(#void)')) + stars(5, 320, 1560) + circle(360, 780, 560, tone('url(#glow)', .3))
  + at(360, 780, circleOfSigns, 'scale(1.25)')
  + [[90, 1290, 2.3], [630, 1330, 2.5], [340, 1420, 3], [60, 210, 1.9], [680, 160, 2.1]].map(([x, y, size]) => cloud(x, y, size, .3)).join('')
  + [[250, 1230, 1.3], [520, 1180, 1.1], [180, 300, 1]].map(([x, y, size]) => cloud(x, y, size, .16)).join(''));

/** Over the hall's popups: its gate, with the moon in it. */
const header = (hour: 'dusk' | 'night' | 'spring' = 'dusk'): Picture =>
  ({ width: 640, height: 1560, body: at(-40, 0, hall(hour).body), part: [0, 600, 640, 190] });

pictureFiles({
  'ui/recruit/xunx_bg1.jpg': () => header(), 'ui/recruit/fbzm_bg_1.png': () => header('night'), 'ui/recruit/lsjs_bg_010.png': () => header('spring'),
  ...landscape(() => hall('dusk'), inThree('fbzmBg2')), ...landscape(() => hall('spring'), inThree('lsjsBg')),
  ...landscape(() => hall('night', true), { ...inThree('fbzm_zjmBg'), down: 'fbzm_zjmDown' }),
  ...landscape(between, { middle: 'xunx_bg3', up: 'bg3_top', down: 'bg3_bottom' }),
});

tabPictures({ xxt_tab_icon: 'magic-portal', fbzm_tab_qctc: 'treasure-map', lsjs_tab_lsjs: 'paw-heart' });
