/** Where heroes go back to their first stars: a sundial of bronze in a garden of maples, over which the sun stands still. */
import { at, brush, circle, edged, ellipse, line, outline, path, rect, tone } from '../../draw.ts';
import { between, down, round } from '../../palette.ts';
import { pictureFiles } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { cloud, dice, ridge } from '../scenery.ts';

const dark = '#2a1712';
/** The middle of the dial. */
const [x, y] = [360, 600];

const sky = between('morning', 80, 640, [0, '#3f7f95'], [.38, '#9cc3b0'], [.7, '#f6d898'], [1, '#ffe7b6']) + rect(0, 0, 720, 1560, 0, tone('url(#morning)'))
  + round('sun', [0, '#fffef2'], [.2, '#fff6cf', .95], [.45, '#ffe3a0', .55], [1, '#ffd98a', 0]) + circle(x, 400, 420, tone('url(#sun)')) + circle(x, 400, 118, tone('#fffdf0'))
  + Array.from({ length: 18 }, (_, index) => at(x, 400, path('M-9,-150 L0,-460 L9,-150Z', tone('#fff6d2', .2)), `rotate(${index * 20 + 6})`)).join('')
  + ridge({ y: 600, rise: 190, rough: .56, seed: 33, colour: '#8fb0a0', haze: '#f8e2b0', depth: 80 }) + cloud(140, 500, 1.5, .7)
  + ridge({ y: 640, rise: 140, rough: .52, seed: 58, colour: '#5f8d84', haze: '#e6cf9c', depth: 80, pines: 9, towers: [[612, .6]] }) + cloud(600, 560, 1.7, .7);

/** A leaf of maple, about 20 wide. */
const leaf = (colour: string, opacity = 1) => path('M0,-10 L2.6,-4 9,-6 5,0 8,6 2,4 0,10 -2,4 -8,6 -5,0 -9,-6 -2.6,-4Z', tone(colour, opacity));

/** Leaves on the ground, fewer in the middle. */
function fallen(): string {
  const roll = dice(83);
  return Array.from({ length: 54 }, () => {
    const off = 60 + roll() ** .5 * 300;
    const [left, top] = [360 + (roll() > .5 ? off : -off), 700 + roll() * 800];
    const size = .7 + (top - 700) / 900;
    return at(Math.round(left), Math.round(top), leaf(['#e0602c', '#c23a24', '#f0923a'][Math.floor(roll() * 3)], .5 + roll() * .3), `scale(${size.toFixed(2)} ${(size * .6).toFixed(2)}) rotate(${Math.round(roll() * 90)})`);
  }).join('');
}

/** A bough of maple that reaches into the picture from its left edge. */
function maple(seed: number): string {
  const roll = dice(seed);
  const leaves = Array.from({ length: 130 }, () => {
    const along = roll();
    const size = 7 + roll() * 9;
    const colour = ['#c23a24', '#e0602c', '#f0923a', '#a62a22', '#f4b04c'][Math.floor(roll() * 5)];
    return at(Math.round(along * 215 - 20), Math.round(-46 + along * 34 + (roll() + roll() - 1) * 78 * (1.15 - along * .7)),
      leaf(colour), `rotate(${Math.round(roll() * 90)}) scale(${(size / 9).toFixed(2)})`);
  });
  return line('M-30,-60 Q60,-66 150,-24 M40,-60 Q64,-84 92,-82 M80,-52 Q104,-20 112,8', '#4a2a1e', 9) + leaves.join('');
}

/** A railing of pale stone before the valley. */
const railing = rect(0, 604, 720, 12, 0, edged('#d9c8a4', dark, 2.4)) + rect(0, 650, 720, 18, 0, edged('#bda882', dark, 2.4))
  + Array.from({ length: 9 }, (_, index) => {
    const left = index * 90;
    return rect(left - 10, 590, 20, 76, 3, edged('#e6d7b4', dark, 2.4)) + circle(left, 584, 11, edged('#f0e2c0', dark, 2.4))
      + path(`M${left + 26},640 q19,-24 38,0 q-19,14 -38,0Z`, edged('#d9c8a4', dark, 2));
  }).join('');

const floor = down('paving', [0, '#d3a672'], [.07, '#a07a55'], [.18, '#5f5f50'], [.42, '#2c4546'], [1, '#11232a']) + rect(0, 664, 720, 900, 0, tone('url(#paving)'))
  + line([-560, -330, -170, -50, 50, 170, 330, 560].map(off => `M${360 + off * .5},664 L${360 + off * 2},1420`).join('')
    + [690, 726, 776, 846, 944, 1080, 1262].map(top => `M0,${top} H720`).join(''), '#0d1c20', 2.4, 'opacity=".45"')
  + [[640, 170], [960, 340], [1340, 560]].map(([wide, high]) => ellipse(x, 716, wide, high, outline('#f0c98a', 2.4, .3))).join('')
  + round('warmth', [0, '#ffe7b0', .75], [1, '#ffe7b0', 0]) + ellipse(x, 706, 760, 200, tone('url(#warmth)'))
  + fallen();

const hours = '子丑寅卯辰巳午未申酉戌亥';

/** Seen from above at a slant; on it lie the hours. */
const face = circle(0, 0, 230, tone('url(#gold)')) + circle(0, 0, 230, outline('#fff3c4', 3)) + circle(0, 0, 216, edged('#6b3f1c', '#3c230c', 3))
  + circle(0, 0, 156, edged('url(#gold)', '#3c230c', 3)) + circle(0, 0, 146, tone('#b9823c', .8)) + circle(0, 0, 70, outline('#ffe9b0', 3, .7))
  + Array.from(hours, (name, index) => at(0, 0, brush(name, -24, -168, 48, tone('#ffe6a6')) + line('M0,-146 V-78', '#5a3213', 3, 'opacity=".55"'), `rotate(${index * 30})`)).join('')
  + line(Array.from({ length: 48 }, (_, index) => {
    const [cos, sin] = [Math.cos(index * Math.PI / 24), Math.sin(index * Math.PI / 24)];
    return `M${218 * cos},${218 * sin} L${227 * cos},${227 * sin}`;
  }).join(''), '#5a3213', 3);

const dial = ellipse(x, y + 94, 560, 90, tone('#2a1712', .4)) + path(`M${x - 128},${y + 40} Q${x - 90},${y + 70} ${x - 150},${y + 108} H${x + 150} Q${x + 90},${y + 70} ${x + 128},${y + 40}Z`, edged('#a98d6a', dark, 3))
  + path(`M${x - 230},${y} V${y + 26} A230,76 0 0 0 ${x + 230},${y + 26} V${y}Z`, edged('#5c3516', dark, 3.5)) + line(`M${x - 222},${y + 22} A222,72 0 0 0 ${x + 222},${y + 22}`, '#f0c667', 2.4, 'opacity=".7"')
  + at(x, y, face, 'scale(1 .33)');

pictureFiles(inThree('ui/tianGongLu', () => page(sky + railing + floor + dial + at(0, 300, maple(7)) + at(720, 270, maple(19), 'scale(-1 1)')),
  { up: 'tgl_dialUp', middle: 'tgl_dial', down: 'tgl_dialDown' }));
