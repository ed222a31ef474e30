/** The treasure hunt: a great disc of bronze and light over a haunted land, with eight places for what can be found. */
import { at, brush, circle, edged, family, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, qualities, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, type MoodName, page, type Part, vista } from '../backgrounds.ts';
import { cast } from '../icons.ts';
import { tabPictures } from '../home/mainBars.ts';
import { signs } from '../signs.ts';

const { gilt, night } = colours;

/** Where the boxes stand around the middle of the disc. */
const ring = 228;

/** Eight channels of light run from the middle to the boxes. */
const disc = (light: string, deep: string): string => round('disc', [0, light, .5], [.32, deep, .62], [.8, '#0a1820', .88], [1, '#0a1820', .94])
  + round('aura', [.6, light, .5], [1, light, 0]) + circle(0, 0, 380, tone('url(#aura)'))
  + circle(0, 0, 304, edged('url(#disc)', 'url(#gold)', 5)) + circle(0, 0, 292, outline(gilt, 1.4, .4)) + circle(0, 0, 286, outline('#2a1a10', 3, .7))
  + circle(0, 0, ring, outline(light, 20, .1)) + circle(0, 0, ring, outline(light, 2, .5))
  + Array.from({ length: 8 }, (_, index) => at(0, 0, line(`M0,-126 V${-ring}`, light, 7, 'opacity=".16"') + line(`M0,-126 V${-ring}`, light, 2, 'opacity=".6"')
    + path('M-9,-296 L0,-304 9,-296 0,-288Z', edged('url(#gold)', '#3c230c', 1.5)), `rotate(${index * 45})`)).join('')
  + at(0, 0, signs(light), 'rotate(22.5) scale(.56)') + circle(0, 0, 118, edged('#0c1c24', 'url(#gold)', 4)) + circle(0, 0, 109, outline(light, 1.5, .5));

/** The land in the dark, so that what stands before it is seen well. */
const lair = (mood: MoodName, seed: number, shade: string, light: string, deep: string) => (part: Part): Picture => cut(page(
  vista(mood, seed).body + rect(0, 0, 720, 1560, 0, tone(shade, .5)) + at(360, 696, disc(light, deep))), part);

const files = (path: string, paint: (part: Part) => Picture) => pictureFiles({
  [`${path}.jpg`]: () => paint('middle'), [`${path}Up.jpg`]: () => paint('up'), [`${path}Down.jpg`]: () => paint('down'),
});

files('ui/treasure/xb_ylwcBg', lair('night', 17, '#062029', '#8ff0d0', '#1c6f66'));
files('ui/treasure/xb_ylncBg', lair('ember', 52, '#1a0a22', '#ffb08a', '#8a2c3c'));

tabPictures({ xunbao_tab_wc: 'cave-entrance', xunbao_tab_lc: 'dragon-orb' });

const grounds = Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map(quality => [quality, quality]));

/** A lotus of light in the colour of a quality, on which a thing floats. */
function lotus(quality: number): Picture {
  const [deep, light, rim] = qualities[quality];
  const petal = (turn: number, size: number, look: string) => at(60, 60, path('M0,0 C-17,-20 -15,-44 0,-57 C15,-44 17,-20 0,0Z', look), `rotate(${turn}) scale(${size})`);
  return picture(120, 120, circle(60, 63, 50, tone(night, .5))
    + Array.from({ length: 8 }, (_, index) => petal(index * 45 + 22.5, 1, edged(deep, rim, 1.4))).join('')
    + Array.from({ length: 8 }, (_, index) => petal(index * 45, .92, edged(`url(#quality${quality})`, rim, 1.6))).join('')
    + circle(60, 60, 39, edged(`url(#quality${quality})`, 'url(#gold)', 3)) + circle(60, 60, 34, outline(light, 1.5, .6)));
}

const plaque = (quality: number): Picture => picture(60, 30, path('M9,1.5 H51 L58.5,15 51,28.5 H9 L1.5,15Z',
  `fill="${night}" fill-opacity=".9" stroke="${qualities[quality][2]}" stroke-width="1.8"`), [16, 8, 28, 14]);

/** It shines on the box over which it stands. */
const lamp = picture(140, 140, round('lamp', [.5, '#ffe9a0', 0], [.72, '#ffd45e', .8], [.84, '#fff6cf', .9], [1, '#ffb52e', 0])
  + circle(70, 70, 70, tone('url(#lamp)')) + circle(70, 70, 53, outline('#fffbe2', 4)) + circle(70, 70, 57, outline('#ffb52e', 2.5))
  + [0, 90, 180, 270].map(turn => at(70, 70, glint(0, -56, 17, '#fff'), `rotate(${turn})`)).join(''));

/** The ring is dealt anew: for free, or for gold. */
const again = (ground: string, more: string): Picture => picture(96, 96, circle(48, 51, 43, tone(night, .45)) + circle(48, 48, 43, edged(`url(#${ground})`, 'url(#gold)', 4.5))
  + circle(48, 48, 37, outline('#fff2c9', 1.5, .35)) + cast('cycle_gold', 18, 17, 60) + more);

sheet('treasure', {
  ...family('common_bg_pop', grounds, lotus),
  ...family('xb_bg_name', grounds, plaque),
  xb_lamp: lamp,
  xb_3: again('cinnabar', path('M12,62 H84 L78,75 84,88 H12 L18,75Z', edged('url(#gold)', '#6b2a14', 2)) + brush('免费', 48, 84, 27, `text-anchor="middle" ${tone('#6b1d12')}`)),
  xb_18: again('lacquer', cast('emerald_jade', 60, 58, 32)),
});
