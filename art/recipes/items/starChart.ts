/** Where heroes gain their stars: a great chart of the heavens, hung in a ring of bronze on a terrace above the clouds. */
import { at, brush, circle, ellipse, glint, line, outline, path, rect, tone } from '../../draw.ts';
import { between, down, round } from '../../palette.ts';
import { pictureFiles } from '../../register.ts';
import { inThree, page } from '../backgrounds.ts';
import { cloud, dice, ridge, stars } from '../scenery.ts';

/** The middle of the chart, and of its ring. */
const [x, y, radius] = [360, 474, 170];

/** A river of stars, across the whole sky. */
function riverOfStars(): string {
  const roll = dice(41);
  const drops = Array.from({ length: 240 }, () => {
    const off = (roll() + roll() + roll() - 1.5) * 150;
    return circle(Math.round(roll() * 1100 - 550), Math.round(off), .6 + roll() * 1.5, tone(roll() > .7 ? '#ffe6b8' : '#dfeaff', .35 + roll() * .6));
  });
  return at(360, 330, round('river', [0, '#b9c9ff', .5], [.5, '#8f8fe0', .2], [1, '#8f8fe0', 0])
    + ellipse(0, 0, 1300, 330, tone('url(#river)')) + drops.join(''), 'rotate(-34)');
}

const sky = between('heavens', 60, 760, [0, '#070c26'], [.38, '#16306a'], [.72, '#4a4f96'], [1, '#b58fb4']) + rect(0, 0, 720, 1560, 0, tone('url(#heavens)'))
  + stars(21, 130, 620) + riverOfStars()
  + ridge({ y: 690, rise: 180, rough: .55, seed: 87, colour: '#3c4784', haze: '#a98bb6', depth: 90, towers: [[70, .55], [652, .5]] })
  + cloud(110, 640, 1.9, .5) + cloud(630, 650, 2, .5) + cloud(360, 690, 2.6, .45);

/** The seven stars of the dipper, as the ring names them. */
const names = '天枢天璇天玑天权玉衡开阳摇光'.repeat(2);

const ring = circle(0, 0, radius + 17, outline('#1b1020', 46)) + circle(0, 0, radius + 17, outline('url(#gold)', 40))
  + circle(0, 0, radius + 17, outline('#3b2413', 28)) + circle(0, 0, radius + 34, outline('#fff3c4', 1.6, .8)) + circle(0, 0, radius, outline('#fff3c4', 1.6, .8))
  + Array.from(names, (name, index) => at(0, 0, brush(name, -10, -radius - 10, 20, tone(index % 2 ? '#e8b96a' : '#fff3c4')), `rotate(${index * 360 / names.length})`)).join('');

/** Figures of stars on the glass, each as its points. */
const figures = ['-116,-60 -84,-84 -48,-78 -20,-96 14,-82 46,-102 56,-72 20,-58 14,-82', '-128,30 -102,54 -110,88 -78,108 -56,84', '64,90 90,64 120,72 116,34 134,6',
  '-28,122 4,108 32,126', '88,-42 118,-58 130,-28'];

const glass = round('glass', [0, '#9fc4ff'], [.32, '#3f6fc4'], [.72, '#17357a'], [1, '#0b1a48']) + circle(0, 0, radius, tone('url(#glass)', .93))
  + [54, 96, 136].map(size => circle(0, 0, size, outline('#cfe0ff', 1.2, .35))).join('')
  + line(Array.from({ length: 12 }, (_, index) => {
    const [cos, sin] = [Math.cos(index * Math.PI / 6), Math.sin(index * Math.PI / 6)];
    return `M${54 * cos},${54 * sin} L${168 * cos},${168 * sin}`;
  }).join(''), '#cfe0ff', 1, 'opacity=".22"')
  + figures.map(points => line(`M${points.replaceAll(' ', ' L')}`, '#ffe9b8', 1.6, 'opacity=".6"')
    + points.split(' ').map(point => circle(...point.split(',').map(Number) as [number, number], 3.6, tone('#fffbe6'))).join('')).join('')
  + glint(-84, -84, 11, '#fffbe6') + glint(116, 34, 12, '#fffbe6') + glint(-110, 88, 10, '#fffbe6') + glint(46, -102, 10, '#fffbe6');

/** It rests on two curled clouds of bronze. */
const foot = [-1, 1].map(side => at(0, 0, ['#1b1020 19', 'url(#gold) 12', '#fff3c4 2'].map(look => look.split(' ')).map(([colour, width]) =>
  line('M0,216 Q70,214 118,160 q34,-34 58,-8 q16,30 -12,42 q-22,4 -22,-16 M40,214 Q100,226 190,222', colour, Number(width))).join(''), `scale(${side} 1)`)).join('');

/** Dark flags of stone, with a map of stars laid into them in gold. */
const terrace = down('flags', [0, '#3a3f78'], [.12, '#222a5a'], [.5, '#141b3e'], [1, '#0b1128']) + path('M0,712 Q360,680 720,712 V1560 H0Z', tone('url(#flags)'))
  + line('M0,712 Q360,680 720,712', '#ffd9a8', 3, 'opacity=".6"')
  + round('shine', [0, '#9fc4ff', .55], [1, '#9fc4ff', 0]) + ellipse(x, 760, 680, 190, tone('url(#shine)'))
  + at(0, 730, stars(57, 110, 900)) + at(200, 960, ellipse(0, 0, 620, 260, tone('url(#river)')), 'rotate(-18)') + at(600, 1230, ellipse(0, 0, 560, 220, tone('url(#river)', .7)), 'rotate(-18)')
  + [[520, 150], [860, 300], [1240, 480]].map(([wide, high]) => ellipse(x, 790, wide, high, outline('#e8c68a', 2, .3))).join('')
  + line('M60,860 L180,930 310,900 420,980 560,940 660,1010 M120,1120 L260,1070 400,1150 600,1100', '#e8c68a', 2, 'opacity=".28"')
  + [[60, 860], [180, 930], [310, 900], [420, 980], [560, 940], [660, 1010], [120, 1120], [260, 1070], [400, 1150], [600, 1100]]
    .map(([left, top]) => glint(left, top, 12, '#ffe9b8', .55)).join('');

const chart = at(x, y, round('aura', [0, '#bcd4ff', .75], [.6, '#8fa8ff', .35], [1, '#8fa8ff', 0]) + circle(0, 0, 330, tone('url(#aura)')) + foot + glass + ring);

pictureFiles(inThree('ui/tianGongLu', () => page(sky + terrace + chart), { up: 'tgl_starsUp', middle: 'tgl_stars', down: 'tgl_starsDown' }));
