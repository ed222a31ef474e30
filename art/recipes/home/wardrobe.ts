/** The player's dressing room: he stands before a moon gate, between racks of robes. With the marks of the settings, titles and chat bubbles. */
import {
  at, brush, circle, edged, ellipse, family, glint, line, outline, path, picture, type Picture, rect, symbol, tone,
} from '../../draw.ts';
import { colours, down, type Material, materials, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { sheetOf } from '../../tables.ts';
import { cut, page } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { paper } from '../kit.ts';
import { tabPictures } from './mainBars.ts';
import { ornaments } from '../ornaments.ts';
import { cloud, moon, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;

// ---- the room

/** Panels of dark wood with a lattice above. */
const wall = rect(0, 0, 720, 1560, 0, tone('#2b1a1a')) + Array.from({ length: 6 }, (_, index) => rect(index * 120 + 5, 208, 110, 452, 3, edged('#3a2220', '#170c0c', 4))
  + rect(index * 120 + 13, 216, 94, 436, 2, outline('#7a4a32', 1.4, .7))).join('')
  + line(Array.from({ length: 25 }, (_, index) => `M${index * 30},140 V200`).join('') + 'M0,160 H720 M0,180 H720', '#7a4a32', 2.5, 'opacity=".6"')
  + rect(0, 198, 720, 12, 0, tone('#5a2f20')) + rect(0, 207, 720, 2.5, 0, tone('url(#gold)'));

const centre = { x: 360, y: 440, radius: 182 };

/** The garden mountains on the other side. */
const outlook = `<clipPath id="gate"><circle cx="${centre.x}" cy="${centre.y}" r="${centre.radius}"/></clipPath><g clip-path="url(#gate)">`
  + down('evening', [0, '#12283c'], [.42, '#3d7383'], [.72, '#c9b48f'], [1, '#f3d8aa']) + rect(170, 250, 380, 390, 0, tone('url(#evening)'))
  + at(60, 200, stars(5, 60, 200)) + moon(432, 350, 30, '#fff6dc')
  + ridge({ y: 520, rise: 170, seed: 61, colour: '#55868d', haze: '#e6d3ab', depth: 110, towers: [[270, .62]] }) + cloud(440, 470, 1, .8)
  + ridge({ y: 580, rise: 120, seed: 72, colour: '#2a5a62', haze: '#a9b9a6', depth: 100, pines: 12 }) + cloud(290, 560, 1.2, .7) + '</g>';

const frame = [[12, '#120908', 26], [10, '#7a3322', 17], [2, 'url(#gold)', 3], [19, 'url(#gold)', 2.4], [-2, night, 4]]
  .map(([more, colour, width]) => circle(centre.x, centre.y, centre.radius + Number(more), outline(`${colour}`, Number(width)))).join('');

/** A robe on its stand, arms wide. */
function robe(x: number, y: number, stuff: Material, pattern: string): string {
  const [light, middle, deep, edge] = materials[stuff];
  const half = path('M0,4 L62,0 Q68,0 68,8 L66,112 Q52,120 38,112 L36,64 L44,258 Q22,268 0,264Z', edged(middle, edge, 2.5))
    + path('M38,30 L66,22 66,112 Q52,120 38,112Z', tone(deep, .45)) + path('M40,104 Q53,111 66,103 V112 Q52,120 38,112Z', tone(gilt, .9))
    + path('M14,120 L20,262 M28,118 L36,260', outline(deep, 2.5, .55)) + path('M0,252 Q22,256 44,247 V258 Q22,268 0,264Z', tone(gilt, .9));
  return at(x, y, rect(-84, -10, 168, 8, 4, edged('#a35c36', '#3a1c11', 1.5)) + circle(-84, -6, 6, tone('url(#gold)')) + circle(84, -6, 6, tone('url(#gold)'))
    + rect(-4, 250, 8, 46, 0, tone('#5a2f20')) + rect(-40, 290, 80, 9, 4, edged('#7a4226', '#3a1c11', 1.5))
    + half + `<g transform="scale(-1 1)">${half}</g>`
    + path('M-16,2 L0,58 16,2 24,2 L4,76 H-4 L-24,2Z', edged(light, edge, 1.5)) + rect(-37, 92, 74, 22, 3, edged(deep, edge, 2)) + rect(-37, 101, 74, 3, 0, tone(gilt, .8))
    + symbol(pattern, -26, 150, 52, light, 'opacity=".55"'));
}

/** Where he stands: a round dais with a woven rug. */
const dais = ellipse(360, 690, 420, 92, tone('#000', .4)) + ellipse(360, 680, 400, 88, edged('#5a2f20', '#170c0c', 3)) + ellipse(360, 672, 400, 86, edged('#8a3d2d', 'url(#gold)', 3))
  + ellipse(360, 672, 348, 70, outline(gilt, 2, .6)) + ellipse(360, 672, 300, 58, tone('#a9452f')) + ellipse(360, 672, 230, 42, outline(gilt, 1.6, .5));

const floor = down('planks', [0, '#4a2a20'], [.25, '#2c1814'], [1, '#150b0a']) + rect(0, 660, 720, 900, 0, tone('url(#planks)')) + rect(0, 658, 720, 5, 0, tone('#7a4a32'))
  + line(Array.from({ length: 13 }, (_, index) => `M${360 + (index - 6) * 66},664 L${360 + (index - 6) * 220},1560`).join(''), '#120908', 2.5, 'opacity=".6"');

const lamp = (x: number) => ellipse(x, 300, 340, 340, tone('url(#warmth)')) + line(`M${x},210 V250`, '#c99b45', 2.5) + at(x - 34, 240, ornaments.lantern.body, 'scale(.6)');

const room = page(round('warmth', [0, '#ffc36e', .5], [.6, '#ff9f48', .15], [1, '#ff9f48', 0]) + wall + outlook + frame + floor
  + robe(84, 372, 'cinnabar', 'lotus') + robe(636, 372, 'jade', 'paper-crane') + dais + ellipse(360, 560, 760, 520, tone('url(#warmth)', .55)) + lamp(64) + lamp(656));

// ---- popups

/** Stands over a popup, and says what it is about. */
const emblem = (name: Cast): Picture => picture(150, 150, circle(75, 75, 74, tone('url(#glow)')) + circle(75, 78, 55, tone(night, .4)) + circle(75, 75, 54, edged('#24505a', 'url(#gold)', 5))
  + circle(75, 75, 47, outline(gilt, 1.5, .5)) + cast(name, 40, 39, 70));

pictureFiles({
  'ui/setting/zb_8.jpg': () => cut(room, 'middle'), 'ui/setting/zb_8Up.jpg': () => cut(room, 'up'), 'ui/setting/zb_8Down.jpg': () => cut(room, 'down'),
  ...family('ui/setting/zb_', { '10.png': 'quill-ink_gold', '11.png': 'present_cinnabar', '12.png': 'cog_gold' }, emblem),
});

tabPictures({ zhuangban_tab_zb: 'kimono' });

/** On what his name stands, before the dais. */
const plate = picture(200, 64, path('M14,2 H186 L198,32 186,62 H14 L2,32Z', edged('url(#lacquer)', 'url(#gold)', 3)) + path('M18,8 H182 L191,32 182,56 H18 L9,32Z', outline(gilt, 1.2, .45)),
  [60, 20, 80, 24]);

sheet('setting', {
  /** Paper without ornaments, which would look out between what lies on it. */
  setting_sheet: picture(120, 120, paper(120, 120, ''), [40, 40, 40, 40]),
  setting_plate: plate, setting_pen: picture(40, 40, cast('quill-ink_gold', 2, 2, 36)),
});

// ---- titles and chat bubbles

/** A name on silk between two clouds, in the colours of its rank. */
function title([name, stuff]: readonly [string, Material]): Picture {
  const [light, middle, deep, edge] = materials[stuff];
  const wing = path('M62,20 Q40,6 22,18 Q4,16 6,34 Q-6,44 10,54 Q14,70 34,66 Q46,78 64,68Z', edged(deep, 'url(#gold)', 2.5))
    + path('M56,28 Q40,18 30,30 Q18,30 20,42 Q24,54 40,48', outline(light, 2, .7));
  return picture(300, 88, `<g filter="url(#shadow)">${at(4, 2, wing)}${at(296, 2, wing, 'scale(-1 1)')}`
    + down('silk', [0, middle], [.55, deep], [1, edge]) + path('M44,14 H256 L270,44 256,74 H44 L30,44Z', edged('url(#silk)', 'url(#gold)', 4)) + '</g>'
    + path('M48,20 H252 L263,44 252,68 H48 L37,44Z', outline(light, 1.4, .55)) + path('M48,20 H252 L258,33 Q150,44 42,33Z', tone('#fff', .14))
    + brush(name, 150, 59, 44, `text-anchor="middle" fill="#fff6d8" stroke="${edge}" stroke-width="5" stroke-linejoin="round" paint-order="stroke"`)
    + glint(252, 20, 11, '#fffbe8') + glint(50, 68, 7, '#fffbe8', .8));
}

/** By the titles' ids. */
const silks: Record<string, Material> = {
  3000002: 'azure', 3000005: 'gold', 3000011: 'cinnabar', 3000012: 'violet', 3000016: 'gold', 3000017: 'cinnabar', 3000018: 'violet', 3000103: 'gold',
  3000105: 'cinnabar', 3000210: 'rose', 3000214: 'violet', 3000409: 'azure', 3000412: 'rose',
};
const titles = Object.entries(sheetOf<{ name: string }>('designation_data', '1')).map(([id, { name }]) => [`${id}.png`, [name, silks[id] ?? 'jade']] as const);

/** A few words on their ground, as others will read them. */
const bubble = ([ground, rim, ink, ornament]: string[]): Picture => picture(280, 116, `<g filter="url(#shadow)">${
  path('M26,6 H254 Q272,6 272,24 V70 Q272,88 254,88 H96 L74,110 72,88 H26 Q8,88 8,70 V24 Q8,6 26,6Z', edged(ground, rim, 4))}</g>`
  + rect(15, 13, 250, 68, 12, outline(rim, 1.4, .5)) + symbol(ornament, 206, 20, 58, rim, 'opacity=".5"') + symbol(ornament, 18, 52, 28, rim, 'opacity=".35"')
  + brush('道友请了', 122, 61, 40, `text-anchor="middle" fill="${ink}"`));

pictureFiles({
  ...family('icon/designation/', Object.fromEntries(titles), title),
  ...family('icon/bubble/XZ_', {
    '20000001.png': ['#fbf3df', '#b98d4c', '#5d3217', 'paint-brush'], '20000002.png': ['#dff0d2', '#4c9a55', '#1d4a2c', 'bamboo'],
    '20000003.png': ['#ffd9b8', '#d8693c', '#7a2718', 'sunrise'], '20000004.png': ['#6b1f2a', '#f0c667', '#ffe9b8', 'paper-lantern'],
  }, bubble),
});
