/** Where heroes take their leave: a stone gate before the evening mountains, beyond which the way home begins. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut, page } from '../backgrounds.ts';
import { cast } from '../icons.ts';
import { cloud, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;
const dark = '#0d1a20';

/** The last light, with the moon right behind the gate. */
const evening = between('evening', 100, 700, [0, '#15263f'], [.35, '#34506f'], [.65, '#a08a8e'], [1, '#f2c894']) + rect(0, 0, 720, 1560, 0, tone('url(#evening)'))
  + stars(12, 60, 380)
  + round('halo', [0, '#fff6de', .95], [.3, '#ffe9bd', .5], [.65, '#ffd49a', .16], [1, '#ffd49a', 0])
  + circle(360, 350, 320, tone('url(#halo)')) + circle(360, 350, 132, tone('#fff3d6'))
  + ridge({ y: 610, rise: 300, rough: .57, seed: 19, colour: '#7d8aa0', haze: '#e8c7a0', depth: 120 }) + cloud(140, 470, 1.5, .6)
  + ridge({ y: 650, rise: 220, rough: .54, seed: 77, colour: '#4c637c', haze: '#c3a894', depth: 130, pines: 7, towers: [[108, .5]] })
  + cloud(610, 540, 1.7, .6)
  + ridge({ y: 690, rise: 110, rough: .5, seed: 41, colour: '#2b4459', haze: '#6d7680', depth: 120, pines: 14 }) + cloud(300, 640, 2.2, .4);

/** Steps that rise to the gate; the light of the moon lies on them. */
const stairs = down('stone', [0, '#8c8f8e'], [.3, '#4b5a62'], [1, '#152630'])
  + between('slope', 660, 1100, [0, '#5d6a72', 0], [.25, '#2b4450'], [1, '#0f222b']) + rect(0, 640, 720, 920, 0, tone('url(#slope)'))
  + path('M252,610 H468 L760,1560 H-40Z', tone('url(#stone)'))
  + Array.from({ length: 26 }, (_, index) => {
    const y = 610 + index * (9 + index * 1.15);
    const half = 108 + (y - 610) * .31;
    return line(`M${360 - half},${y} H${360 + half}`, '#0f1f28', 1.6 + index * .12, 'opacity=".65"') + line(`M${360 - half},${y + 2.5} H${360 + half}`, '#ffe9c4', 1.2, 'opacity=".3"');
  }).join('')
  + round('pool', [0, '#ffeec4', .6], [1, '#ffeec4', 0]) + ellipse(360, 640, 420, 170, tone('url(#pool)'));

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

const wayHome: Picture = page(evening + stairs + gate + lamp(150, 700, 1) + lamp(570, 700, 1) + lamp(76, 860, 1.4) + lamp(644, 860, 1.4)
  + cloud(60, 700, 1.6, .3) + cloud(670, 740, 1.6, .3));

pictureFiles({
  'ui/hero/wj_bg_fjdi.jpg': () => cut(wayHome, 'middle'),
  'ui/hero/wj_bg_fjdi_shang.jpg': () => cut(wayHome, 'up'),
  'ui/hero/wj_bg_fjdi_xia.jpg': () => cut(wayHome, 'down'),
});

sheet('hero1', {
  /** Dark lacquer, through which the landscape shimmers: lists lie on it. */
  resolve_ground: picture(64, 64, rect(1, 1, 62, 62, 14, `fill="${night}" fill-opacity=".78" stroke="url(#gold)" stroke-width="2"`)
    + rect(5, 5, 54, 54, 11, outline(gilt, 1.2, .2)), [22, 22, 20, 20]),
  /** The souls that heroes leave, and for which others can be had. */
  hero_soul: picture(64, 64, cast('soul_violet', 4, 4, 56)),
});
