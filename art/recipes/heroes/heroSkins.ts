/** Where heroes change their clothes: a chamber with a moon gate, and the cards of their skins. */
import { at, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { across, between, colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { stamp } from '../cells.ts';
import { cloud, dice, pavilion, ridge, stars } from '../scenery.ts';

const { bronze, gilt, night } = colours;

/** Plum blossoms along a branch. */
function blossoms(seed: number, points: [x: number, y: number][]): string {
  const roll = dice(seed);
  return points.flatMap(([x, y]) => Array.from({ length: 4 }, () => {
    const size = 5 + roll() * 5;
    const petals = Array.from({ length: 5 }, (_, turn) => at(0, 0, ellipse(0, -size * .62, size, size * 1.25, tone(roll() > .5 ? '#ffd3dc' : '#f7a8bb')), `rotate(${turn * 72})`));
    return at(x + (roll() - .5) * 40, y + (roll() - .5) * 26, petals.join('') + circle(0, 0, size * .22, tone('#b23a66')));
  })).join('');
}

/** Silk that is gathered at its side; it falls as far as the floor. */
const curtain = (height: number) => path(`M0,0 H128 Q122,${height * .42} 58,${height * .62} Q78,${height * .8} 66,${height} H0Z`, edged('url(#silkFold)', '#3a1230', 2.5))
  + line(`M30,0 Q34,${height * .4} 20,${height * .6} M64,0 Q66,${height * .36} 36,${height * .6} M98,0 Q94,${height * .34} 48,${height * .6} M24,${height * .68} V${height} M46,${height * .7} L48,${height}`, '#451336', 6, 'opacity=".4"')
  + line(`M46,0 Q50,${height * .38} 28,${height * .6} M82,0 Q80,${height * .34} 42,${height * .6}`, '#ffc2d4', 2.2, 'opacity=".4"')
  + path(`M8,${height * .595} Q40,${height * .64} 66,${height * .6} l-2,20 Q38,${height * .7} 8,${height * .65}Z`, edged('url(#gold)', '#5c2f0a', 2));

/** A robe hangs over a stand of dark wood. */
const rack = line('M-46,150 V-72 M46,150 V-72', '#3a1f16', 7) + line('M-66,-72 H66', '#5b3220', 8) + line('M-62,-74 H62', '#c99a5f', 2, 'opacity=".6"')
  + circle(-68, -72, 6, tone('url(#gold)')) + circle(68, -72, 6, tone('url(#gold)')) + symbol('robe', -62, -76, 124, 'url(#jadeStuff)', 'stroke="#0c3b33" stroke-width="9"')
  + line('M-60,150 h28 M32,150 h28', '#3a1f16', 8);

/** A bronze mirror on its stand. */
const mirror = line('M0,60 V120 M-34,122 H34', '#3a1f16', 8) + circle(0, 0, 58, edged('url(#goldStuff)', '#5c2f0a', 3)) + circle(0, 0, 45, edged('#bfe3de', '#5c2f0a', 2.5))
  + path('M-30,22 L20,-34 34,-20 -14,34Z', tone('#fff', .4)) + [0, 90, 180, 270].map(turn => at(0, 0, circle(0, -51.5, 3.4, tone('#a93322')), `rotate(${turn})`)).join('');

/** The chamber; its ground begins at a height of its own. */
function chamber(width: number, height: number, floor: number, isFull: boolean): Picture {
  const middle = width / 2;
  const radius = floor * .43;
  const gate = floor * .5;
  const view = between('evening', gate - radius, gate + radius, [0, '#1a3355'], [.45, '#5b6f96'], [.75, '#e0a59a'], [1, '#ffe0b4'])
    + rect(middle - radius, gate - radius, radius * 2, radius * 2, 0, tone('url(#evening)')) + at(middle - 360, gate - radius, stars(9, 150, 160))
    + round('moonshine', [0, '#fff6dc', .95], [.3, '#fff0cc', .5], [1, '#fff0cc', 0]) + circle(middle + radius * .42, gate - radius * .42, radius * .5, tone('url(#moonshine)'))
    + circle(middle + radius * .42, gate - radius * .42, radius * .17, tone('#fffbe8'))
    + at(middle - 360, gate + radius - 300, ridge({ y: 290, rise: 150, rough: .57, seed: 88, colour: '#7d7fa6', haze: '#f3c6ab', depth: 80 }) + pavilion(250, 224, .34)
      + cloud(380, 250, 1.4, .7) + ridge({ y: 330, rise: 90, seed: 45, colour: '#4e5a80', haze: '#c99a9c', depth: 70, pines: 9 }))
    + line(`M${middle - radius},${gate - radius * .1} q${radius * .4},${-radius * .2} ${radius * .7},${-radius * .5} q${radius * .1},${-radius * .1} ${radius * .34},${-radius * .14}`, '#2c1a24', 6)
    + blossoms(31, [[-.8, -.16], [-.58, -.3], [-.36, -.56], [-.1, -.72]].map(([x, y]) => [middle + x * radius, gate + y * radius]));
  const lattice = Array.from({ length: Math.ceil(width / 44) + 1 }, (_, index) => `M${index * 44},0 V${floor}`).join('');
  const body = `<clipPath id="room">${path(`M0,${height} V26 Q0,0 26,0 H${width - 26} Q${width},0 ${width},26 V${height}Z`, '')}</clipPath><clipPath id="gate">${circle(middle, gate, radius, '')}</clipPath>`
    + down('wall', [0, '#1d2338'], [.6, '#3a3550'], [1, '#51415a']) + down('boards', [0, '#6d4650'], [1, '#26182a']) + down('silkFold', [0, '#b8466f'], [.5, '#8a2b57'], [1, '#5a173f'])
    + `<g clip-path="url(#room)">${rect(0, 0, width, height, 0, tone('url(#wall)'))}${line(lattice, '#12172a', 2.5, 'opacity=".5"')}
      <g clip-path="url(#gate)">${view}</g>${circle(middle, gate, radius, outline('#1a0f1c', 22))}${circle(middle, gate, radius, outline('#6b3a34', 15))}
      ${circle(middle, gate, radius + 9, outline('url(#gold)', 3.5))}${circle(middle, gate, radius - 8, outline('url(#gold)', 3))}
      ${rect(0, floor, width, height - floor, 0, tone('url(#boards)'))}${rect(0, floor, width, 4, 0, tone('#d9a441', .6))}
      ${line([.25, .55].map(share => `M0,${floor + (height - floor) * share} H${width}`).join(''), '#1c1120', 2, 'opacity=".5"')}
      ${isFull ? at(width - 112, floor - 126, rack) + at(112, floor - 104, mirror) : ''}
      ${at(0, 0, curtain(height))}${at(width, 0, curtain(height), 'scale(-1 1)')}
      ${ellipse(middle, floor + 24, width * .56, 92, edged('#8e2f4a', 'url(#gold)', 4))}${ellipse(middle, floor + 24, width * .49, 74, outline(gilt, 2, .7))}
      ${ellipse(middle, floor + 24, width * .36, 50, tone('#ffe3b0', .28))}${ellipse(middle, floor + 10, width * .9, 220, tone('url(#glow)', .3))}</g>`
    + path(`M2,${height} V28 Q2,2 28,2 H${width - 28} Q${width - 2},2 ${width - 2},28 V${height}`, outline('url(#gold)', 4))
    + path(`M9,${height} V30 Q9,9 30,9 H${width - 30} Q${width - 9},9 ${width - 9},30 V${height}`, outline(gilt, 1.2, .5));
  return picture(width, height, body);
}

pictureFiles({
  /** Behind a hero who tries on his skins, and behind a skin that an item holds. */
  'ui/hero/wj_bg_pifu.png': () => chamber(660, 560, 470, true),
  'ui/hero/wj_bg_pftips.png': () => chamber(560, 400, 330, false),
});

/** The ground of a card: plain for a hero's own looks, of rose silk with blossoms for others. */
const ground = (isSkin: boolean): Picture => picture(150, 216, (isSkin ? down('roseGround', [0, '#c2537c'], [.6, '#7d2a58'], [1, '#3c1233']) : down('tealGround', [0, '#4f8a8a'], [.6, '#27505a'], [1, '#12303a']))
  + rect(1.5, 1.5, 147, 213, 14, edged(`url(#${isSkin ? 'rose' : 'teal'}Ground)`, isSkin ? 'url(#gold)' : bronze, 3)) + rect(6, 6, 138, 204, 10, outline(gilt, 1.2, .4))
  + circle(75, 84, 66, tone('url(#glow)', .4)) + (isSkin ? blossoms(12, [[24, 26], [128, 40], [122, 150]]) : ''));

sheet('hero1', {
  sys_bg_wujiangpf1: ground(false),
  sys_bg_wujiangpf2: ground(true),
  /** Round the card of the skin that is being tried on. */
  skin_chosen: picture(166, 232, rect(3, 3, 160, 226, 20, outline('#ffb52e', 7, .3)) + rect(5, 5, 156, 222, 18, outline('url(#gold)', 5)) + rect(7.5, 7.5, 151, 217, 16, outline('#fffbe0', 1.5, .9)), [40, 40, 86, 152]),
  /** On the one that is worn. */
  stamp_worn: picture(94, 64, at(0, -15, stamp('穿戴中', '#1b5e50', 'jade'))),
  /** Under words that lie over a picture. */
  skin_band: picture(240, 44, across('bandFade', night, .8) + rect(0, 0, 240, 44, 0, tone('url(#bandFade)'))),
  /** Paper below the chamber. */
  skin_sheet: picture(120, 120, path('M2,0 V96 Q2,118 24,118 H96 Q118,118 118,96 V0Z', tone('url(#paper)')) + rect(2, 0, 116, 4, 0, tone('url(#gold)'))
    + path('M2,0 V96 Q2,118 24,118 H96 Q118,118 118,96 V0', outline('url(#gold)', 4)) + path('M9,10 V94 Q9,111 26,111 H94 Q111,111 111,94 V10Z', outline(bronze, 1.5, .7)), [40, 20, 40, 60]),
});
