/** Heroes who have just come: the gate through which they step, the light that falls on them, the silk with their names. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, qualities, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page } from '../backgrounds.ts';
import { stoneLamp } from '../entrance/loginLandscape.ts';
import { summit } from '../battles/results.ts';
import { cloud, moon, pavilion, ridge, stars } from '../scenery.ts';
import { signs } from '../signs.ts';

const { gilt, night } = colours;

/** How far the summit of the battles lies above this one. */
const lower = 106;

/** A ring of stone and gold over the clouds; behind it lies another sky. */
const gate = circle(0, 0, 330, tone('url(#halo)')) + circle(0, 0, 240, tone('url(#beyond)'))
  + circle(0, 0, 252, outline('#0d1b2b', 40)) + circle(0, 0, 252, outline('#2a4a5c', 34)) + circle(0, 0, 270, outline('url(#gold)', 4))
  + circle(0, 0, 234, outline('url(#gold)', 5)) + at(0, 0, signs('#f7d88a'), 'scale(1.026)');

const scene = page(down('deep', [0, '#0a1024'], [.24, '#16264a'], [.42, '#2b4f72'], [.54, '#5d8b9a'], [.62, '#c9c3a4'])
  + rect(0, 0, 720, 1560, 0, tone('url(#deep)')) + stars(17, 130, 640) + moon(604, 236, 34, '#eef4ff')
  + round('halo', [0, '#ffe9ae', .9], [.62, '#ffcf7a', .5], [1, '#ffb35c', 0])
  + round('beyond', [0, '#fffbe6'], [.34, '#ffe6a4'], [.72, '#d99a5c'], [1, '#5f3a52'])
  + ridge({ y: 880, rise: 300, rough: .57, seed: 421, colour: '#35597a', haze: '#8fb0b4', depth: 180 }) + cloud(120, 700, 1.8, .45)
  + ridge({ y: 930, rise: 240, seed: 96, colour: '#27475f', haze: '#7a9ea4', depth: 180, pines: 7 })
  + pavilion(70, 850, .62) + pavilion(662, 838, .56) + cloud(610, 800, 1.9, .5)
  + at(360, 640, gate) + cloud(150, 868, 2.2, .85) + cloud(580, 872, 2.2, .85)
  + at(0, lower, summit({ stone: ['#8698a4', '#41586a', '#122a3a'], rim: '#ffe9bd', mist: .6 }))
  + [120, 600].map(x => at(x, 800 + lower, stoneLamp, 'scale(.85)')).join('')
  + down('foot', [0, night, 0], [.45, night, .86], [1, night]) + rect(0, 960, 720, 600, 0, tone('url(#foot)')));

/** A swallow-tailed banner in the colour of a quality, which a seal names. */
const names: Record<number, [word: string, quality: number]> = { 1: ['凡品', 1], 2: ['良品', 2], 3: ['优品', 3], 4: ['极品', 4] };

function banner([word, quality]: [string, number]): Picture {
  const [deep, , rim] = qualities[quality];
  const tail = path('M96,34 H20 L46,72 20,110 H96Z', edged(deep, 'url(#gold)', 3)) + path('M96,34 H20 L46,72 20,110 H96Z', tone(night, .45));
  return picture(560, 132, down('cloth', [0, deep], [.5, deep], [1, night, .96])
    + tail + at(560, 0, tail, 'scale(-1 1)')
    + path('M70,22 Q280,4 490,22 V104 Q280,86 70,104Z', edged('url(#cloth)', 'url(#gold)', 4))
    + path('M80,31 Q280,14 480,31 V94 Q280,77 80,94Z', outline(gilt, 1.4, .6))
    + path('M72,24 Q280,6 488,24 V46 Q280,28 72,46Z', tone('#fff', .13))
    + at(100, 34, rect(0, 0, 34, 58, 6, edged('#a93322', '#ffe2c4', 1.5))
      + [...word].map((letter, index) => brush(letter, 17, 25 + index * 26, 25, 'text-anchor="middle" fill="#fff1dc"')).join(''))
    + line('M446,62 l8,-10 8,10 -8,10Z', rim, 2));
}

/** White, so that each hero lights it in his own colour. */
const white = round('white', [0, '#fff', .95], [.3, '#fff', .5], [1, '#fff', 0]);

const fan = picture(512, 512, `<radialGradient id="fan" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="256">
  <stop offset=".1" stop-color="#fff" stop-opacity=".8"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>`
  + at(256, 256, Array.from({ length: 16 }, (_, index) =>
    at(0, 0, path(`M0,0 L${index % 2 ? 12 : 30},-256 H${index % 2 ? -12 : -30}Z`, tone('url(#fan)', index % 2 ? .6 : 1)), `rotate(${index * 22.5})`)).join('')));

const pillar = picture(160, 512, `<linearGradient id="shaft"><stop offset="0" stop-color="#fff" stop-opacity="0"/><stop offset=".36" stop-color="#fff"
  stop-opacity=".55"/><stop offset=".5" stop-color="#fff"/><stop offset=".64" stop-color="#fff" stop-opacity=".55"/>
  <stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>` + rect(0, 0, 160, 512, 0, tone('url(#shaft)')));

sheet('heroPreview', {
  newcomer_rays: fan,
  newcomer_pillar: pillar,
  newcomer_light: picture(256, 256, white + circle(128, 128, 128, tone('url(#white)'))),
  /** Runs over the ground when he has landed. */
  newcomer_wave: picture(400, 120, ellipse(200, 60, 380, 104, outline('#fff', 7)) + ellipse(200, 60, 340, 90, outline('#fff', 3, .5))),
});

pictureFiles({
  'ui/recruit/xunx_bg2.jpg': () => cut(scene, 'middle'),
  'ui/recruit/bg2_top.jpg': () => cut(scene, 'up'),
  'ui/recruit/bg2_bottom.jpg': () => cut(scene, 'down'),
  ...Object.fromEntries(Object.entries(names).map(([quality, row]) => [`icon/recruit/xunx_quality${quality}.png`, () => banner(row)])),
  /** Dark lacquer, on which it says what the hero can do. */
  'ui/hero/js_pic_5x.jpg': picture(720, 316, down('panel', [0, '#24505a'], [1, '#0f232c']) + rect(0, 0, 720, 316, 0, tone('url(#panel)'))
    + [110, 610].map(x => circle(x, 158, 150, outline(gilt, 1.5, .08)) + circle(x, 158, 120, outline(gilt, 1.5, .08))).join('')
    + [0, 313].map(y => rect(0, y, 720, 3, 0, tone('url(#gold)'))).join('') + [9, 306].map(y => rect(0, y, 720, 1, 0, tone(gilt, .45))).join('')),
});
