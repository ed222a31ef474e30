/** Bounties: the board at the edge of a village, and the bills that hang there. */
import { at, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, qualities } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cast } from '../icons.ts';
import { stoneLamp, tree } from '../entrance/loginLandscape.ts';
import { cloud, moon, pavilion, ridge } from '../scenery.ts';

const { gilt, night } = colours;

/** A slip of paper on a nail, with a red seal. */
const bill = (x: number, y: number, width: number, height: number, turn: number): string => at(x, y,
  rect(-width / 2 + 2, 3, width, height, 2, tone(night, .4)) + rect(-width / 2, 0, width, height, 2, edged('url(#paper)', '#8a6238', 1.6))
  + Array.from({ length: Math.floor(width / 10) - 1 }, (_, index) => line(`M${width / 2 - 9 - index * 10},10 V${height - 12 - index * 13 % 17}`, '#4b3524', 2.4, 'opacity=".6"')).join('')
  + rect(-width / 2 + 5, height - 17, 12, 12, 2, tone('#b3352a')) + circle(0, 4, 3.4, edged('#d9a441', '#4a2413', 1)), `rotate(${turn})`);

const post = (x: number): string => rect(x - 8, 44, 16, 190, 3, edged('url(#woodStuff)', '#2f170a', 2.5));

const board = at(0, 0, post(206) + post(450) + rect(190, 74, 276, 116, 5, edged('#8a5a30', '#2f170a', 3))
  + [93, 112, 131, 150, 169].map(y => line(`M194,${y} H462`, '#5d3718', 1.6, 'opacity=".6"')).join('')
  + path('M160,66 Q204,58 328,34 Q452,58 496,66 L482,80 Q440,68 328,50 Q216,68 174,80Z', edged('#35606a', '#10262e', 3))
  + line('M172,66 Q220,58 328,36 Q436,58 484,66', gilt, 2.2, 'opacity=".75"')
  + bill(226, 84, 44, 68, -3) + bill(280, 90, 50, 80, 2) + bill(334, 82, 40, 62, -1) + bill(384, 92, 46, 74, 3) + bill(434, 84, 40, 84, -2));

const header: Picture = picture(656, 240, '<clipPath id="head"><rect x="0" y="0" width="656" height="240" rx="16"/></clipPath><g clip-path="url(#head)">'
  + down('dusk', [0, '#1b3d57'], [.45, '#5a8792'], [.8, '#eec892'], [1, '#f8dfae']) + rect(0, 0, 656, 240, 0, tone('url(#dusk)')) + moon(556, 66, 26, '#fff6dc')
  + ridge({ y: 190, rise: 130, rough: .57, seed: 90, colour: '#7fa3a4', haze: '#ecd7ab', depth: 60 }) + cloud(130, 116, 1, .8)
  + ridge({ y: 214, rise: 90, seed: 208, colour: '#47777e', haze: '#b9c0a6', depth: 60, pines: 8 }) + pavilion(560, 170, .4) + cloud(586, 168, 1.1, .85)
  + down('lane', [0, '#5b8576'], [1, '#1b4344']) + path('M0,208 Q330,184 656,206 V240 H0Z', tone('url(#lane)')) + ellipse(328, 228, 330, 20, tone(night, .35))
  + board + at(84, 226, tree(4), 'scale(.42)') + at(520, 228, stoneLamp, 'scale(.5)')
  + down('under', [0, night, 0], [.62, night, 0], [1, night, .78]) + rect(0, 0, 656, 240, 0, tone('url(#under)')) + '</g>');

// ---- by rarity, the rarest first

const rarities: Record<number, number> = { 1: 6, 2: 5, 3: 4, 4: 3, 5: 2, 6: 1 };

/** A bill at full length, its edge in the colour of its rarity. */
function row(quality: number): Picture {
  const [deep, light, rim] = qualities[quality];
  return picture(624, 144, rect(2, 4, 620, 138, 14, tone(night, .28)) + rect(2, 2, 620, 137, 14, edged('url(#paper)', deep, 3))
    + `<linearGradient id="tint${quality}"><stop stop-color="${light}" stop-opacity=".85"/><stop offset=".5" stop-color="${light}" stop-opacity=".16"/>`
    + `<stop offset="1" stop-color="${light}" stop-opacity=".3"/></linearGradient>` + rect(5, 5, 614, 131, 11, tone(`url(#tint${quality})`)) + rect(7, 7, 610, 127, 10, outline(rim, 1.6))
    + path('M2,16 Q2,2 16,2 H22 V139 H16 Q2,139 2,125Z', tone(deep)) + line('M17,8 V133', rim, 1.6, 'opacity=".8"'));
}

/** A ribbon for the name of the rarity. */
function ribbon(quality: number): Picture {
  const [deep, light, rim] = qualities[quality];
  return picture(84, 34, down(`silk${quality}`, [0, light], [.3, deep], [1, deep]) + path('M2,2 H82 L74,17 82,32 H2 L10,17Z', edged(`url(#silk${quality})`, rim, 2)));
}

pictureFiles({
  'icon/travel/xs_bg_y1.png': () => header,
  ...Object.fromEntries(Object.entries(rarities).map(([name, quality]) => [`icon/travel/com_bg_xs_y${name}.png`, () => row(quality)])),
});

sheet('travel', {
  ...Object.fromEntries(Object.entries(rarities).map(([name, quality]) => [`com_bg_xs_yy${name}`, ribbon(quality)])),
  com_itemBg_shuaxinjuan: picture(48, 48, cast('paper-crane_azure', 2, 2, 44)),
  com_itemBg_xingxing: picture(72, 72, circle(36, 37.5, 33, tone(night, .4)) + circle(36, 36, 33, edged('#6a4a1c', 'url(#gold)', 3)) + circle(36, 36, 33, tone('url(#shade)'))
    + at(36, 35, path('M0,-26 L7.6,-9 26,-7 12.4,5.4 16.2,23.4 0,14.2 -16.2,23.4 -12.4,5.4 -26,-7 -7.6,-9Z', edged('url(#star)', '#5a2f0a', 2)))),
});
