/** Red envelopes: sealed ones and opened ones, and the one that floats over the game. */
import { at, brush, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cast } from '../icons.ts';
import { ornaments } from '../ornaments.ts';
import { cloud, moon, ridge, stars } from '../scenery.ts';

const { gilt, night } = colours;

const silk = down('silk', [0, '#e2523a'], [.55, '#bf3424'], [1, '#8f1f18']);
const flap = down('flap', [0, '#f0684a'], [1, '#c63a28']);

/** Waves of clouds in thin gold, as paper for presents has them. */
const clouds = (width: number, height: number) => Array.from({ length: Math.ceil(height / 46) }, (_, row) => Array.from({ length: Math.ceil(width / 64) + 1 }, (_none, column) =>
  at(column * 64 - (row % 2) * 32, row * 46, path('M4,30 A14,14 0 0 1 32,30 A14,14 0 0 1 60,30', outline('#ffcf7a', 1.4, .2)))).join('')).join('');

/** The envelope; its seal is whole, or broken. */
const envelope = (seal: string, dim = 0): Picture => picture(300, 372, silk + flap + rect(6, 10, 288, 360, 20, tone(night, .35))
  + rect(4, 4, 292, 360, 20, edged('url(#silk)', 'url(#gold)', 4)) + `<g transform="translate(10 150)">${clouds(270, 200)}</g>`
  + path('M6,24 Q6,6 24,6 H276 Q294,6 294,24 V96 Q150,196 6,96Z', edged('url(#flap)', '#ffd27f', 2.5)) + rect(10, 10, 280, 348, 16, outline(gilt, 1.5, .35))
  + (dim ? rect(4, 4, 292, 360, 20, tone('#3a1410', dim)) : '') + at(150, 148, seal));

const seal = circle(0, 3, 44, tone(night, .35)) + circle(0, 0, 44, edged('url(#gold)', '#8a4a12', 3)) + circle(0, 0, 36, outline('#fff6cf', 1.6, .8))
  + brush('抢', 0, 18, 52, 'text-anchor="middle" fill="#a3301f"');
const opened = circle(0, 3, 44, tone(night, .35)) + circle(0, 0, 44, edged('#d8c199', '#8a6b3f', 3)) + at(-32, -32, cast('two-coins_gold', 0, 0, 64));

const small = at(46, 50, rect(-31, -37, 62, 80, 9, tone(night, .4)) + rect(-32, -40, 64, 80, 9, edged('url(#silk)', 'url(#gold)', 3))
  + path('M-31,-30 Q-31,-39 -22,-39 H22 Q31,-39 31,-30 V-14 Q0,10 -31,-14Z', edged('url(#flap)', '#ffd27f', 1.5)) + circle(0, -4, 13, edged('url(#gold)', '#8a4a12', 1.8))
  + brush('福', 0, 3, 20, 'text-anchor="middle" fill="#a3301f"') + glint(24, -34, 9, '#fffbe2') + glint(-25, 26, 6, '#ffe9a8'));

const stamp = picture(150, 76, at(75, 38, rect(-64, -28, 128, 56, 9, outline('#ffd98c', 4)) + rect(-57, -21, 114, 42, 5, outline('#ffd98c', 1.4, .75))
  + brush('已拆开', 0, 12, 34, 'text-anchor="middle" fill="#ffd98c"'), 'rotate(-8) scale(.95)'));

sheet('chatHB', {
  hb_envelope: picture(92, 100, silk + flap + circle(46, 50, 46, tone('url(#glow)', .6)) + small),
  hb_com_bg_1: envelope(seal), hb_com_bg_2: envelope(opened, .28),
  /** Inside an envelope, and a slip of paper in it. */
  hb_com_bg_3: picture(160, 330, silk + flap + rect(3, 3, 154, 324, 26, edged('url(#silk)', 'url(#gold)', 5)) + path('M6,30 Q6,6 30,6 H130 Q154,6 154,30 V150 Q80,196 6,150Z', tone('url(#flap)', .8))
    + rect(9, 9, 142, 312, 21, outline(gilt, 1.5, .4)), [40, 210, 80, 80]),
  hb_com_bg_4: picture(100, 100, down('slip', [0, '#fffaf0'], [1, '#f6e2bd']) + rect(2, 4, 96, 95, 14, tone('#3a1410', .4)) + rect(2, 2, 96, 94, 14, edged('url(#slip)', '#e8b565', 2))
    + line('M16,90 H84', '#e8b565', 1, 'opacity=".5"'), [30, 30, 40, 40]),
  btdl_bg_0006: stamp,
  hb_none: picture(180, 160, silk + flap + ellipse(90, 150, 110, 12, tone(night, .3)) + at(44, 44, `<g opacity=".8">${small}</g>`)),
});

/** A string of lanterns from side to side, each with its light. */
const garland = (y: number, sag: number, count: number, size: number) => path(`M0,${y} Q320,${y + 2 * sag} 640,${y}`, outline('#2a1712', 3))
  + Array.from({ length: count }, (_, index) => {
    const share = (index + .5) / count;
    const hang = y + 4 * sag * share * (1 - share);
    return circle(640 * share, hang + 44 * size, 76 * size, tone('url(#glow)', .75)) + at(640 * share - 55 * size, hang - 2, ornaments.lantern.body, `scale(${size})`);
  }).join('');

const coins: [x: number, y: number, size: number][] = [[150, 640, 92], [232, 622, 108], [330, 616, 112], [424, 630, 96], [96, 676, 100], [186, 668, 116], [288, 662, 122], [390, 668, 116], [478, 682, 100]];

/** Behind the envelopes: the court on a night of presents, with what is left for who comes late. */
const court = (): Picture => ({ ...picture(640, 780, down('presents', [0, '#14293b'], [.4, '#3d6675'], [.66, '#d9a06a'], [.8, '#f0cd92']) + rect(0, 0, 640, 780, 0, tone('url(#presents)'))
  + stars(5, 60, 300) + moon(500, 190, 52, '#fff3d0')
  + ridge({ y: 520, rise: 190, seed: 44, colour: '#47717b', haze: '#dcb284', depth: 130, towers: [[150, .8], [500, .6]] }) + cloud(180, 440, 1.8, .5)
  + ridge({ y: 610, rise: 110, seed: 91, colour: '#24505b', haze: '#8f8f80', depth: 110, pines: 12 }) + cloud(500, 560, 1.8, .4)
  + down('carpet', [0, '#8a3a2a'], [1, '#4d130d']) + rect(0, 650, 640, 130, 0, tone('url(#carpet)')) + rect(0, 650, 640, 3, 0, tone('url(#gold)'))
  + ellipse(320, 680, 620, 260, tone('url(#glow)', .8)) + coins.map(([x, y, size]) => cast('two-coins_gold', x - size / 2 + 32, y - 30, size)).join('')
  + [[70, 640, -14], [560, 640, 12]].map(([x, y, turn]) => at(x, y, silk + flap + at(-46, -50, small), `rotate(${turn}) scale(1.5)`)).join('')
  + garland(-20, 46, 5, .5) + garland(60, 70, 4, .62) + rect(3, 3, 634, 774, 0, outline('url(#gold)', 5)) + rect(9, 9, 622, 762, 0, outline(gilt, 1.4, .5))), quality: 88 });

pictureFiles({ 'ui/envelopes/court.jpg': court });
