/** The pavilion of magic weapons: shelves of dark wood by lantern light, and what their screens are made of. */
import { at, brush, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { rowsOf, sheetOf } from '../../tables.ts';
import { inThree, page } from '../backgrounds.ts';
import { stamp } from '../cells.ts';
import { type Cast, cast } from '../icons.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, moon, ridge, stars } from '../scenery.ts';

const { bronze, gilt, night } = colours;

// ---- the hall

/** Through it the night looks in. Before it the best weapon floats. */
const moonWindow = at(360, 420, '<clipPath id="window"><circle r="232"/></clipPath><g clip-path="url(#window)">'
  + down('eve', [0, '#0d2038'], [.55, '#2b5a74'], [1, '#d9bd92']) + rect(-240, -240, 480, 480, 0, tone('url(#eve)'))
  + at(-360, -260, stars(23, 60, 300) + moon(470, 150, 46, '#fff4d6') + ridge({ y: 420, rise: 150, seed: 41, colour: '#3f6f7c', haze: '#c9b48f', depth: 110 }) + cloud(300, 360, 1.2, .5)
    + ridge({ y: 500, rise: 110, seed: 77, colour: '#1c424d', haze: '#4f7c80', pines: 9 })) + '</g>'
  + circle(0, 0, 236, outline('#1b0f0a', 30)) + circle(0, 0, 236, outline('#5a3320', 20)) + circle(0, 0, 247, outline('url(#gold)', 3.5)) + circle(0, 0, 224, outline('url(#gold)', 2.5))
  + [0, 45, 90, 135].map(turn => at(0, 0, line('M-224,0 H-164 M164,0 H224', '#5a3320', 7), `rotate(${turn})`)).join('') + circle(0, 0, 162, outline('#5a3320', 6)) + circle(0, 0, 158, outline('url(#gold)', 1.5)), 'scale(.86)');

/** Round, with golden rings; the light falls on it from the middle of the hall. */
const pillar = (x: number) => rect(x, 0, 58, 1560, 0, tone('url(#lacquerPillar)')) + [180, 560, 1130, 1420].map(y => rect(x, y, 58, 12, 2, tone('url(#gold)')) + rect(x, y + 18, 58, 4, 2, tone('url(#gold)', .7))).join('');

const beam = (y: number, tall = 26) => rect(0, y + tall, 720, 16, 0, tone(night, .45)) + rect(0, y, 720, tall, 0, tone('url(#wood)')) + rect(0, y, 720, 2.5, 0, tone(bronze)) + rect(0, y + tall - 3, 720, 3, 0, tone('#1b0f0a', .7));

const lantern = (x: number, y: number) => at(x, y, circle(0, 0, 150, tone('url(#glow)', .75)) + line('M0,-90 V-30', '#1b0f0a', 3)
  + path('M-24,-26 H24 Q38,0 24,28 H-24 Q-38,0 -24,-26Z', edged('#f59a48', '#7a2d17', 3)) + ellipse(0, 0, 30, 50, tone('#ffe9a8', .8)) + line('M-18,-32 H18 M-18,33 H18', bronze, 6) + line('M0,36 V66', '#c2402a', 5));

/** What else the house has gathered, on a long table below the shelves. */
const table = at(360, 1438, ellipse(0, 66, 620, 60, tone(night, .5)) + `<g opacity=".62">${['-290,-112 painted-pottery_azure 112', '-186,-86 scroll-unfurled_wood 88', '-66,-142 cauldron_gold 142', '92,-92 crystal-ball_jade 94', '196,-116 bookshelf_wood 116'].map(thing => {
  const [place, mark, size] = thing.split(' ');
  const [x, y] = place.split(',').map(Number);
  return cast(mark as Cast, x, y, Number(size));
}).join('')}</g>` + rect(-300, -6, 600, 22, 6, edged('url(#wood)', bronze, 2.5)) + path('M-280,16 H280 L262,34 H-262Z', tone('#2b170e')) + path('M-276,16 V72 H-252 V34 M276,16 V72 H252 V34', edged('#4a2a1a', '#1b0f0a', 2)));

const treasureHall = (): Picture => page(between('wall', 0, 1560, [0, '#152630'], [.3, '#2a2b2c'], [.62, '#33241c'], [1, '#140c0a']) + rect(0, 0, 720, 1560, 0, tone('url(#wall)'))
  + '<linearGradient id="lacquerPillar"><stop stop-color="#2a0e0b"/><stop offset=".45" stop-color="#8c3526"/><stop offset=".7" stop-color="#5e2018"/><stop offset="1" stop-color="#230b09"/></linearGradient>'
  + down('wood', [0, '#6b4128'], [.4, '#4a2a1a'], [1, '#25140d']) + moonWindow
  + Array.from({ length: 9 }, (_, index) => line(`M${98 + index * 65},660 V1290`, '#1b0f0a', 2, 'opacity=".4"')).join('')
  + circle(360, 960, 430, tone('url(#glow)', .4)) + beam(40, 34) + beam(636) + beam(1122, 30) + beam(1290, 34)
  + between('ground', 1340, 1560, [0, '#3d271b'], [1, '#130b09']) + rect(0, 1340, 720, 220, 0, tone('url(#ground)'))
  + Array.from({ length: 11 }, (_, index) => line(`M${360 + (index - 5) * 74},1340 L${360 + (index - 5) * 150},1560`, '#120a08', 2.5, 'opacity=".6"')).join('')
  + table + pillar(-24) + pillar(686) + lantern(96, 500) + lantern(624, 500));

pictureFiles(inThree('ui/magicWeapon', treasureHall, { middle: 'MagicWeaponBookUiBg', up: 'MagicWeaponBookUiBg_up', down: 'MagicWeaponBookUiBg_down' }));
tabPictures({ fb_tab_tj: 'spell-book' });

// ---- the shelves

/** A place in the shelf, lit from within. */
const niche = picture(216, 252, rect(4, 8, 208, 242, 16, tone(night, .5)) + down('frame', [0, '#7b4c2e'], [.5, '#4f2e1d'], [1, '#2b170e']) + rect(4, 4, 208, 242, 16, edged('url(#frame)', 'url(#gold)', 3))
  + down('inside', [0, '#1c3038'], [.6, '#3a4a46'], [1, '#7a5f3d']) + path('M20,196 V78 Q20,20 108,20 Q196,20 196,78 V196Z', edged('url(#inside)', '#170d08', 3)) + ellipse(108, 120, 190, 180, tone('url(#glow)', .8))
  + path('M20,196 V78 Q20,20 108,20 Q196,20 196,78 V196', outline(gilt, 1.4, .5)) + ellipse(108, 186, 130, 18, tone(night, .4)) + rect(14, 194, 188, 8, 3, tone('url(#gold)')));

/** A ribbon that hangs from the upper edge. */
const ribbon = ([words, colour, ink]: readonly [string, string, string]): Picture => picture(112, 40, path('M6,5 H106 L98,20 106,36 H6 L14,20Z', tone(night, .45)) + path('M6,2 H106 L98,17 106,33 H6 L14,17Z', edged(colour, 'url(#gold)', 2.5))
  + brush(words, 56, 26, 25, `text-anchor="middle" ${edged(ink, '#2b120b', 3)} paint-order="stroke"`));

const book = picture(72, 72, cast('spell-book_gold', 4, 3, 64));

// ---- what floats before the window

const treasure = (body: string): Picture => picture(280, 280, circle(140, 140, 138, tone('url(#light)', .55)) + circle(140, 140, 130, tone('url(#glow)')) + at(140, 140, Array.from({ length: 12 }, (_, index) =>
  at(0, 0, path('M-7,-70 L0,-134 7,-70Z', tone('#fff3c4', .4)), `rotate(${index * 30})`)).join('')) + body + glint(52, 74, 16, '#fffbe2') + glint(232, 96, 12, '#fffbe2') + glint(206, 222, 14, '#ffe9a0'));

const items = sheetOf<{ icon: Cast }>('item_data', 'get_data');

/** By the id of the weapon; who has none sees the book. */
pictureFiles({
  'icon/magicWeapon/book.png': () => treasure(cast('spell-book_gold', 46, 44, 188)),
  ...Object.fromEntries(rowsOf<{ base_id: number; star: number }>('magic_weapon_data', 'magicWeaponUpStar').filter(row => !row.star)
    .map(({ base_id: id }) => [`icon/magicWeapon/${id}.png`, () => treasure(cast(items[id].icon, 46, 44, 188))])),
});

// ---- marks

/** What weapons are for: anything, attack, defence, support. */
const kinds: Record<number, readonly [string, Cast]> = {
  0: ['全部', 'sword-altar_gold'], 1: ['攻击', 'crossed-swords_cinnabar'], 2: ['防御', 'round-shield_azure'], 3: ['辅助', 'lotus_jade'],
};

const kind = ([words, mark]: typeof kinds[number]): Picture => picture(112, 44, cast(mark, 2, 3, 38) + brush(words, 76, 32, 28, `text-anchor="middle" ${edged('#fff8e6', '#3a2114', 4)} paint-order="stroke"`));

sheet('magicWeapon', {
  magic_niche: niche, magic_book: book,
  magic_details: picture(48, 48, cast('scroll-unfurled_gold', 3, 3, 42)),
  ...family('magic_', { can_activate: ['可激活', 'url(#jade)', '#f4fff0'], can_rise: ['可升星', 'url(#cinnabar)', '#fff8e6'], asleep: ['未激活', '#53656b', '#e2e8e4'] }, ribbon),
  magic_level: picture(84, 44, rect(2, 3, 80, 40, 20, tone(night, .35)) + rect(2, 2, 80, 39, 19, edged('url(#jade)', 'url(#gold)', 2.5))),
  magic_any: picture(80, 80, `<g opacity=".55">${cast('crossed-swords_silver', 8, 8, 64)}</g>` + brush('?', 40, 62, 66, `text-anchor="middle" ${edged('#fffbe2', '#3a2114', 6)} paint-order="stroke"`)),
  magic_full: picture(58, 32, rect(1, 1, 56, 30, 8, edged('url(#cinnabar)', 'url(#gold)', 2)) + brush('满星', 29, 23, 21, `text-anchor="middle" ${edged('#fff8e6', '#4a1a12', 2.5)} paint-order="stroke"`)),
  magic_topmost: picture(160, 100, at(80, 50, at(-47, -47, stamp('已满星', '#a3301f', 'cinnabar')), 'scale(1.5)')),
  ...family('fb_tab_type_', kinds, kind),
});
