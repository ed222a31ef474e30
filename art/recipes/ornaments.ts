/** What lies behind and around things: heroes' frames, strips, masks, rays, lanterns, hills. */
import { at, circle, edged, ellipse, family, line, outline, path, picture, type Picture, rect, symbol, tone } from '../draw.ts';
import { colours, down, qualities, round } from '../palette.ts';
import { pictureFiles, sheet } from '../register.ts';
import { cast } from './icons.ts';
import { cloud } from './scenery.ts';

const { bronze, gilt, night } = colours;

/** The frames of heroes grow richer with their colour: from 3 upwards, 888 for the rarest. */
const heroColours = { 0: 0, 3: 2, 4: 3, 5: 4, 6: 5, 7: 6, 8: 7, 888: 8 };
/** Those of the player's own portrait, which the city shows. */
const { 0: none, 5: fifth, ...otherColours } = heroColours;

const headFrame = (quality: number): Picture => picture(110, 110,
  rect(3, 3, 104, 104, 16, edged(`url(#quality${quality})`, 'url(#gold)', 5))
  + rect(8, 8, 94, 94, 11, outline(qualities[quality][2], 2.5)), [30, 30, 50, 50]);

/** On a card light falls from behind the hero's head, and hills lie in the haze at his feet. */
function cardFrame(quality: number): Picture {
  const [deep, light, rim] = qualities[quality];
  return picture(160, 220, round(`behind${quality}`, [0, light, .95], [.45, light, .4], [1, light, 0])
    + down('shaded', [0, night, .3], [.4, night, 0], [1, night, .42])
    + rect(3, 3, 154, 214, 16, edged(deep, 'url(#gold)', 5)) + rect(6, 6, 148, 208, 13, tone('url(#shaded)'))
    + ellipse(80, 84, 148, 152, tone(`url(#behind${quality})`))
    + path('M6,150 Q22,118 40,132 Q56,106 74,128 Q92,142 108,122 Q126,100 154,136 V201 Q154,214 141,214 H19 Q6,214 6,201Z', tone(night, .2))
    + rect(8, 8, 144, 204, 11, outline(rim, 2.5)), [30, 40, 100, 140]);
}

const flat = (colour: string, opacity: number): Picture =>
  picture(16, 16, rect(0, 0, 16, 16, 0, tone(colour, opacity)), [5, 5, 5, 5]);

/** The same body again and again around the middle. */
const around = (count: number, body: (index: number) => string): string =>
  Array.from({ length: count }, (_, index) => at(0, 0, body(index), `rotate(${index * 360 / count})`)).join('');

/** Turns slowly behind something precious. */
const rays = picture(320, 320, at(160, 160, around(16, index => index % 2
  ? path('M0,0 L8,-156 H-8Z', tone('url(#rays)', .45)) : path('M0,0 L15,-156 H-15Z', tone('url(#rays)', .8)))
  + circle(0, 0, 100, tone('url(#light)', .9))));

/** Lies on the ground under whoever stands there. */
const footShadow = picture(130, 36, round('footShadow', [0, '#0a1c22', .62], [.55, '#0a1c22', .42], [1, '#0a1c22', 0])
  + ellipse(65, 18, 130, 36, tone('url(#footShadow)')));

/** Turns while something loads: brush strokes around the two sides of all things. */
const loading = picture(154, 154, at(77, 77, circle(0, 0, 70, tone(night, .5))
  + around(12, index => path('M-5,-66 Q0,-70 5,-66 L3,-48 Q0,-45 -3,-48Z', tone('url(#gold)', .15 + index * .077)))
  + cast('yin-yang_silver', -32, -32, 64)));

/** Hangs from the top of its ribbon, so that it can sway. */
const lantern = picture(110, 170, at(55, 78, line('M0,-76 V-34', '#5d3217', 2.5)
  + path('M-25,0 C-25,-36 25,-36 25,0 C25,36 -25,36 -25,0Z', edged('url(#cinnabar)', '#7a2015', 1.5))
  + path('M0,-27 C-15,-24 -15,24 0,27 C15,24 15,-24 0,-27Z', tone('#ffd98a', .75))
  + line('M0,-27 V27 M-10,-25 C-20,-14 -20,14 -10,25 M10,-25 C20,-14 20,14 10,25', '#ffe7b0', 1.3, 'opacity=".7"')
  + rect(-13, -34, 26, 8, 2.5, tone('url(#gold)')) + rect(-13, 26, 26, 8, 2.5, tone('url(#gold)'))
  + line('M0,34 V44 M-6,36 V72 M-2,42 V80 M2,42 V80 M6,36 V72', '#e8623f', 2.2) + circle(0, 44, 4, tone('url(#jade)'))));

/** Far hills in thin ink, for the foot of a paper window. */
const hills = picture(600, 150, down('thinInk', [0, '#7a5a34', .3], [1, '#7a5a34', 0])
  + path('M0,70 Q40,20 76,46 Q110,6 150,52 Q190,78 230,60 Q300,96 360,66 Q420,24 452,50 Q500,4 536,44 Q570,30 600,60 V150 H0Z',
    tone('url(#thinInk)'))
  + path('M0,96 Q60,66 110,92 Q160,64 214,100 Q290,124 350,98 Q410,74 470,100 Q540,70 600,98 V150 H0Z', tone('url(#thinInk)')));

/** Where there is nothing yet: one thing alone before a pale sun, in thin ink on paper, or in faded gold on a dark ground. */
const alone = (thing: string, ink = '#7d6138', haze = '#fffaf0'): Picture => picture(220, 158, round('paleSun', [0, '#c78d45', .3], [.7, '#c78d45', .2], [1, '#c78d45', .1])
  + circle(110, 72, 62, tone('url(#paleSun)'))
  + path('M6,146 Q40,112 66,130 Q88,100 112,122 Q146,96 168,128 Q192,116 214,146Z', tone('#8a7048', .2))
  + [[40, 50, 40], [172, 88, 46]].map(([x, y, width]) => line(`M${x - width / 2},${y} h${width} M${x - width / 4},${y + 7} h${width * .8}`, haze, 4, 'opacity=".75"')).join('')
  + ellipse(110, 147, 150, 13, tone('#6b5a43', .2)) + symbol(thing, 57, 36, 106, ink, 'opacity=".72"'));

pictureFiles({ 'unpack/ui/bonesshadow.png': footShadow });

export const ornaments = {
  ...sheet('common3', {
    ...family('sys_bg_wjitem', otherColours, headFrame),
    ...family('sys_bg_wujiang', heroColours, cardFrame),
    rays,
    hills,
    ...family('none_', { report: 'tied-scroll', video: 'shinto-shrine-mirror', hero: 'lotus', rank: 'laurels-trophy' }, alone),
    none_hero_night: alone('lotus', '#d9b878', '#5d6a63'),
  }),
  ...sheet('common', {
    maskbg: flat('#0b161c', .62),
    sys_mask_hei: flat('#060c10', .82),
    sys_pic_loading: loading,
  }),
  ...sheet('login', {
    lantern,
    /** Shown much larger: light needs no more. */
    glow: picture(48, 48, circle(24, 24, 24, tone('url(#glow)'))),
    mist: picture(264, 56, cloud(132, 31, 1, 1)),
    bird: picture(44, 18, path('M2,3 Q13,0 22,12 Q31,0 42,3 Q31,4 22,16 Q13,4 2,3Z', tone('#1e4750'))),
  }),
  ...sheet('city', {
    ...family('sys_bg_wjitem', { 0: none, 5: fifth }, headFrame),
    name_plate: picture(60, 34,
      rect(1, 1, 58, 32, 16, tone(night, .72)) + rect(1, 1, 58, 32, 16, outline(gilt, 1, .5)), [20, 12, 20, 10]),
  }),
  ...sheet('common2', {
    divider: picture(60, 6, rect(0, 2.5, 60, 1.5, 0, tone(bronze, .55)), [20, 1, 20, 4]),
  }),
};
