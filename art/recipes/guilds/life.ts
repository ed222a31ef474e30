/** What members of a guild see every day: the hall of their ancestors, with what they bring there. */
import { at, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { stamp } from '../cells.ts';
import { type Cast, cast } from '../icons.ts';
import { moon, ridge } from '../scenery.ts';

const { gilt, night } = colours;

// ---- the hall of the ancestors: lacquered pillars before a scroll with their mountain

const pillar = (x: number, width: number, foot: number) => rect(x - width / 2, 0, width, foot, 0, tone('url(#pillar)'))
  + [150, foot - 70].map(y => rect(x - width / 2 - 2, y, width + 4, 22, 3, edged('url(#goldStuff)', '#3a1d0a', 1.5))).join('')
  + path(`M${x - width * .8},${foot + 26} L${x - width * .62},${foot - 6} H${x + width * .62} L${x + width * .8},${foot + 26}Z`, edged('#4d6468', '#12262c', 2));

const candle = (x: number, height: number) => circle(x, 742 - height, 58, tone('url(#glow)', .9)) + rect(x - 7, 748 - height, 14, height + 14, 3, tone('#c23b28'))
  + path(`M${x},${722 - height} q11,16 0,26 q-11,-10 0,-26Z`, tone('#fff0a8')) + path(`M${x - 14},762 H${x + 14} L${x + 8},772 H${x - 8}Z`, edged('url(#goldStuff)', '#3a1d0a', 1.5));

const scroll = rect(232, 452, 256, 300, 4, edged('#e9d9b4', '#3d2018', 4)) + `<svg x="246" y="468" width="228" height="270" viewBox="130 330 460 545">`
  + rect(0, 0, 720, 1560, 0, tone('#f6ecd0')) + moon(420, 450, 44, '#fff8e0') + ridge({ y: 760, rise: 260, seed: 31, colour: '#6d9494', haze: '#e9e2c4', depth: 160, pines: 3 })
  + ridge({ y: 880, rise: 220, seed: 12, colour: '#2f5c62', haze: '#b8c4ae', depth: 180, pines: 8, towers: [[300, 1]] }) + '</svg>'
  + rect(216, 440, 288, 18, 9, edged('#6a3a20', gilt, 2));

const altar = path('M150,772 H570 L596,790 H124Z', edged('#9a3a26', gilt, 2.5)) + rect(136, 790, 448, 110, 4, edged('#6d2419', '#2a0f0c', 3))
  + [0, 1, 2, 3].map(index => rect(152 + index * 106, 806, 98, 78, 6, outline(gilt, 2, .6)) + circle(201 + index * 106, 845, 20, outline(gilt, 2, .55))).join('')
  + [200, 520].map((x, index) => candle(x, index ? 40 : 40)).join('') + [252, 468].map(x => candle(x, 18)).join('')
  + ellipse(360, 730, 90, 66, edged('url(#goldStuff)', '#3a1d0a', 3)) + rect(308, 700, 104, 15, 6, edged('url(#goldStuff)', '#3a1d0a', 2.5))
  + line('M334,760 L326,774 M386,760 L394,774', '#3a1d0a', 8) + line('M348,700 V664 M360,700 V656 M372,700 V664', '#a33a28', 3.5)
  + [348, 360, 372].map((x, index) => circle(x, index === 1 ? 655 : 663, 3.6, tone('#ffd45e'))).join('');

const hall = (): Picture => page(down('wall', [0, '#0f2027'], [.32, '#2b3f42'], [.58, '#4b3a2c'], [1, '#1c1512']) + down('floor', [0, '#54412f'], [1, '#150f0d'])
  + '<linearGradient id="pillar"><stop stop-color="#4a130e"/><stop offset=".35" stop-color="#b8402b"/><stop offset="1" stop-color="#3a0f0c"/></linearGradient>'
  + round('altarLight', [0, '#ffdf9a', .75], [.5, '#e29a4a', .28], [1, '#e29a4a', 0])
  + rect(0, 0, 720, 900, 0, tone('url(#wall)')) + [60, 180, 300, 420, 540, 660].map(x => rect(x - 54, 200, 108, 640, 4, outline('#c99b45', 1.6, .28))).join('')
  + path('M0,870 H720 V1560 H0Z', tone('url(#floor)')) + [-3, -2, -1, 0, 1, 2, 3].map(step => line(`M${360 + step * 90},870 L${360 + step * 330},1560`, '#000', 2, 'opacity=".25"')).join('')
  + [920, 1000, 1120, 1290].map(y => line(`M0,${y} H720`, '#000', 2, 'opacity=".22"')).join('')
  + circle(360, 660, 420, tone('url(#altarLight)')) + scroll + altar
  + path('M250,900 H470 L600,1560 H120Z', tone('#7c2418', .85)) + line('M262,900 L140,1560 M458,900 L580,1560', gilt, 3, 'opacity=".6"')
  + pillar(166, 44, 880) + pillar(554, 44, 880) + pillar(50, 76, 1010) + pillar(670, 76, 1010)
  + rect(0, 96, 720, 54, 0, edged('#3b2018', '#c99b45', 2)) + path('M0,150 H720 V186 Q660,262 600,190 Q540,262 480,190 Q420,262 360,190 Q300,262 240,190 Q180,262 120,190 Q60,262 0,186Z', edged('#8e2c1e', gilt, 2.5)));

pictureFiles(inThree('ui/guild', hall, { middle: 'guildBg_2', up: 'guildBgUp_2', down: 'guildBgDown_2' }));

/** What lies on the altar, by the level of worship. */
export const offerings: Record<string, [symbol: Cast, ground: string]> = {
  1: ['incense_gold', '#2f5a63'], 2: ['fruit-bowl_cinnabar', '#2f6b4f'], 3: ['amphora_violet', '#6a3f9c'],
};
const offering = ([symbol, ground]: [Cast, string]) => picture(160, 150, circle(80, 75, 72, tone('url(#glow)', .6)) + circle(80, 77, 62, tone(night, .35))
  + circle(80, 74, 61, edged(ground, 'url(#gold)', 4)) + circle(80, 74, 61, tone('url(#shade)')) + circle(80, 74, 52, outline(gilt, 1.4, .5)) + cast(symbol, 36, 29, 88));

sheet('guild', {
  ...family('guild_offer_', offerings, offering),
  guild_worshipped: picture(140, 96, at(70, 48, at(-47, -47, stamp('已供奉', '#a3301f', 'cinnabar')), 'scale(1.4)')),
});
