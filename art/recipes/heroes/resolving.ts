/** Where heroes take their leave: a stone gate before the evening mountains, beyond which the way home begins. */
import { at, brush, circle, edged, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page } from '../backgrounds.ts';
import { cast } from '../icons.ts';
import { cloud, pine, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;
const dark = '#0d1a20';

/** The last light over the mountains; a brighter one shines from beyond the gate. */
const evening = between('evening', 90, 660, [0, '#11193a'], [.36, '#3b3c72'], [.7, '#9a6a92'], [1, '#f4b48c']) + rect(0, 0, 720, 1560, 0, tone('url(#evening)'))
  + stars(12, 90, 420)
  + ridge({ y: 560, rise: 330, rough: .57, seed: 19, colour: '#6a6797', haze: '#e3a794', depth: 120 }) + cloud(120, 440, 1.5, .4)
  + ridge({ y: 620, rise: 220, rough: .54, seed: 77, colour: '#46507f', haze: '#b98a97', depth: 120, pines: 7, towers: [[74, .55]] })
  + cloud(630, 520, 1.7, .45)
  + ridge({ y: 670, rise: 110, rough: .5, seed: 41, colour: '#293a5c', haze: '#5d5674', depth: 110, pines: 14 });

/** The way home: what lies beyond the gate is nothing but light. */
const beyond = round('home', [0, '#fffef4'], [.22, '#fff3c8', .96], [.45, '#ffd488', .6], [.75, '#ffab6a', .2], [1, '#ff9d5c', 0]) + circle(360, 520, 400, tone('url(#home)'))
  + Array.from({ length: 22 }, (_, index) => at(360, 520, path(`M-7,-110 L0,${index % 2 ? -420 : -330} L7,-110Z`, tone('#fff3cf', .2)), `rotate(${index * 16.4 + 4})`)).join('');

/** Woods on both sides of the steps, lower and lower into the night. */
const woods = Array.from({ length: 16 }, (_, index) => {
  const [row, side] = [index >> 1, index % 2 ? 1 : -1];
  const off = 206 + row * 22 + index * 53 % 70;
  return pine(360 + side * off, 800 + row * 82, 1.1 + row * .1, row % 2 ? '#1b2a4c' : '#18244a');
}).join('');

/** Steps that rise to the gate; its light runs down over them. */
const stairs = down('stone', [0, '#a58f86'], [.14, '#5c5a6b'], [.5, '#2c3550'], [1, '#141c33'])
  + between('slope', 640, 1100, [0, '#5b5672', 0], [.2, '#283455'], [1, '#0e1730']) + rect(0, 630, 720, 930, 0, tone('url(#slope)')) + woods
  + path('M236,616 H484 L790,1560 H-70Z', tone('url(#stone)'))
  + Array.from({ length: 26 }, (_, index) => {
    const y = 616 + index * (9 + index * 1.15);
    const half = 124 + (y - 616) * .324;
    return line(`M${360 - half},${y} H${360 + half}`, '#0d1430', 1.6 + index * .12, 'opacity=".6"') + line(`M${360 - half},${y + 2.5} H${360 + half}`, '#ffe3b4', 1.2, 'opacity=".3"');
  }).join('')
  + between('spilt', 616, 960, [0, '#fff0c0', .8], [.4, '#ffcf8a', .3], [1, '#ffb26a', 0]) + [[88, 1], [66, .6], [44, .5]].map(([half, strength]) =>
    path(`M${360 - half},616 H${360 + half} L${360 + half * 1.9},960 H${360 - half * 1.9}Z`, tone('url(#spilt)', strength))).join('');

/** A roof with raised corners; 0, 0 is the middle of its lower edge. */
const roof = (half: number, height: number) => path(`M${-half},-6 q${half * .3},-2 ${half * .42},-${height} H${half * .58} q${half * .12},${height - 2} ${half * .42},${height}
    q-8,10 -18,8 H${18 - half} q-10,2 -18,-8Z`, edged('#24414d', dark, 3))
  + line(Array.from({ length: 13 }, (_, index) => {
    const x = (index - 6) / 6;
    return `M${x * half * .56},${4 - height} L${x * half * .86},-2`;
  }).join(''), '#6d97a0', 1.8, 'opacity=".45"')
  + line(`M${-half * .58},${-height - 2} H${half * .58}`, '#d7a95e', 4) + line(`M${20 - half},3 H${half - 20}`, '#e0aa5c', 2, 'opacity=".75"');

const post = (x: number, top: number, width: number) => rect(x - width / 2, top, width, 616 - top, 2, edged('url(#shaft)', dark, 2.6))
  + rect(x - width / 2 - 8, 590, width + 16, 30, 4, edged('#56666c', dark, 2.6)) + line(`M${x - width / 2 - 4},597 h${width + 8}`, '#c9d2c8', 1.6, 'opacity=".5"');

const gate = '<linearGradient id="shaft"><stop stop-color="#3d1813"/><stop offset=".35" stop-color="#a8402f"/><stop offset=".6" stop-color="#8a3327"/><stop offset="1" stop-color="#2e110e"/></linearGradient>'
  + [196, 524].map(x => post(x, 440, 24)).join('') + [272, 448].map(x => post(x, 372, 28)).join('')
  + rect(180, 452, 360, 18, 2, edged('#7c2d22', dark, 2.4)) + rect(254, 388, 212, 20, 2, edged('#7c2d22', dark, 2.4))
  + line('M186,461 H534 M260,398 H460', '#e8b565', 2.4, 'stroke-dasharray="3 9" opacity=".8"')
  + at(222, 446, roof(76, 26)) + at(498, 446, roof(76, 26)) + at(360, 378, roof(142, 42))
  + rect(312, 394, 96, 48, 6, edged(night, 'url(#gold)', 3.4)) + brush('归山', 323, 430, 37, tone(gilt))
  + circle(360, 326, 8, edged('#f0c667', dark, 2)) + line('M360,318 V306', '#f0c667', 3);

/** A lamp of stone beside the steps. */
const lamp = (x: number, y: number, size: number) => at(x, y, circle(0, -58, 66, tone('url(#glow)', .8))
  + path('M-9,0 L-6,-34 H6 L9,0Z', edged('#5d6d73', dark, 2.4)) + rect(-18, -6, 36, 12, 3, edged('#4d5d64', dark, 2.4))
  + rect(-16, -70, 32, 34, 4, edged('#43535a', dark, 2.4)) + rect(-10, -64, 20, 22, 2, tone('#ffe09a')) + rect(-10, -64, 20, 9, 2, tone('#fffbe2', .8))
  + path('M-26,-70 Q-8,-74 0,-92 Q8,-74 26,-70Z', edged('#2c4049', dark, 2.4)), `scale(${size})`);

const wayHome: Picture = page(evening + beyond + stairs + at(-54, -92, gate, 'scale(1.15)') + lamp(122, 712, 1.15) + lamp(598, 712, 1.15)
  + cloud(40, 700, 1.6, .25) + cloud(690, 720, 1.6, .25) + cloud(70, 960, 1.9, .1) + cloud(660, 1100, 2, .1));

pictureFiles({
  'ui/hero/wj_bg_fjdi.jpg': () => cut(wayHome, 'middle'),
  'ui/hero/wj_bg_fjdi_shang.jpg': () => cut(wayHome, 'up'),
  'ui/hero/wj_bg_fjdi_xia.jpg': () => cut(wayHome, 'down'),
});

sheet('hero1', {
  /** Dark lacquer, through which the landscape shimmers: lists lie on it. */
  resolve_ground: picture(64, 64, rect(1, 1, 62, 62, 14, `fill="${night}" fill-opacity=".78" stroke="url(#gold)" stroke-width="2"`)
    + rect(5, 5, 54, 54, 11, outline(gilt, 1.2, .2)), [22, 22, 20, 20]),
  /** A beam of lacquer across the whole screen: choices lie on it, and a list begins below. */
  resolve_ledge: picture(64, 96, down('under', [0, '#050b14', .5], [1, '#050b14', 0]) + rect(0, 86, 64, 10, 0, tone('url(#under)')) + rect(0, 0, 64, 88, 0, tone('url(#lacquer)', .96))
    + rect(0, 0, 64, 3, 0, tone('url(#gold)')) + rect(0, 5, 64, 1, 0, tone(gilt, .25)) + rect(0, 81, 64, 1, 0, tone(gilt, .25)) + rect(0, 84, 64, 4, 0, tone('url(#gold)')), [16, 20, 32, 50]),
  /** The souls that heroes leave, and for which others can be had. */
  hero_soul: picture(64, 64, cast('soul_violet', 4, 4, 56)),
});
