/** The cat's wheel: a hall of treasure at dusk, and before it a disc of lacquer and gold, in whose middle a cat beckons. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, page, vista } from '../backgrounds.ts';
import { plaque } from '../contests/rankings.ts';
import { cast } from '../icons.ts';
import { ornaments } from '../ornaments.ts';
import { cloud, dice, pavilion } from '../scenery.ts';

const { gilt, night } = colours;

// ---- the hall

/** Coins that have run into a heap; its top lies at the height of the place. */
function hoard(x: number, y: number, width: number, rows: number, seed: number): string {
  // A seed for each heap makes the two in the hall differ, yet come out alike each time they are
  // drawn.
  const roll = dice(seed);
  // Rows grow by two coins, from 3 in the first; seven rows end with 15 and hold 63. Upper rows
  // are painted first, so that lower ones overlap them as nearer coins should.
  return Array.from({ length: rows }, (_, row) => Array.from({ length: 3 + row * 2 }, (__, place) => {
    // The place of a coin within its row, measured from the middle of the heap: in a row of three,
    // about -.33, 0 and .33.
    const share = (place + .5) / (3 + row * 2) - .5;
    // Rows widen as they descend: at a width of 330 and seven rows, the first spans about 75 and
    // the last about 358. Coins away from the middle sink by up to nearly 15, which rounds the
    // heap, and the two rolls loosen the order a little.
    const [left, top] = [x + share * width * (row + 1.6) / rows + roll() * 8, y + row * 17 + Math.abs(share) * 30 + roll() * 7];
    // The dark ellipse 5 lower shows as the coin's thickness, so it must come first.
    return ellipse(left, top + 5, 40, 17, tone('#6b3c10')) + ellipse(left, top, 40, 17, edged('url(#gold)', '#7a4a16', 1.6)) + ellipse(left, top, 24, 9, outline('#fff3c4', 1.4, .7));
  }).join('')).join('');
}

/**
 * The dusky veil lies over the landscape alone, since clouds, pavilions and all that follows are
 * painted after it and keep their colours. Twenty beams, 18 degrees apart, fill the circle around
 * 360,655, where the glow is centred too. The lanterns' shift of 55 grows with their scale, so the
 * same point of the drawing lands on x at any size.
 */
const hall = (): Picture => page(vista('autumn', 10).body + rect(0, 0, 720, 1560, 0, tone('#2a1220', .34)) + cloud(360, 560, 3.4, .5) + pavilion(100, 600, 1.7) + pavilion(620, 600, 1.7)
  + round('fortune', [0, '#ffe9a8', .9], [.45, '#f7b14e', .42], [1, '#f08a3a', 0]) + circle(360, 655, 520, tone('url(#fortune)'))
  + at(360, 655, Array.from({ length: 20 }, (_, index) => path('M0,0 L34,-760 H-34Z', `fill="#fff0b8" opacity=".09" transform="rotate(${index * 18})"`)).join(''))
  + down('floor', [0, '#8a3a28'], [.3, '#5c2420'], [1, '#2a1418']) + path('M0,1000 Q360,950 720,1000 V1560 H0Z', tone('url(#floor)')) + line('M0,1002 Q360,952 720,1002', '#f0c667', 4, 'opacity=".8"')
  + hoard(60, 930, 330, 7, 4) + hoard(664, 926, 330, 7, 9) + cast('open-treasure-chest_gold', 6, 850, 118) + cast('open-treasure-chest_gold', 600, 846, 118)
  + [[52, 250, 1.25], [668, 250, 1.25], [150, 190, .8], [570, 190, .8]].map(([x, y, size]) => at(x - 55 * size, y, ornaments.lantern.body, `scale(${size})`)).join(''));

pictureFiles(inThree('ui/voucherwheel', hall, { up: 'zcjb_zcjbBgUp', middle: 'zcjb_zcjbBg', down: 'zcjb_zcjbDown' }));

// ---- the wheel

const [size, rim, inner] = [600, 294, 258];
/**
 * Pictures of the wheel are moved by this much both ways, so that their shapes can be written and
 * turned around 0,0.
 */
const middle = size / 2;
/**
 * Angles here start above and grow clockwise, while sine and cosine start at the right; hence the
 * 90 taken away.
 */
const radians = (degrees: number) => (degrees - 90) * Math.PI / 180;
/**
 * At radius 258, 0 degrees gives 0.00,-258.00 and 90 gives 258.00,0.00. A slice joins two such
 * points by the shorter arc, so it has to span less than 180 degrees; the longest slice of the
 * trail, 175, keeps just within that.
 */
const spot = (degrees: number, radius: number) => `${(Math.cos(radians(degrees)) * radius).toFixed(2)},${(Math.sin(radians(degrees)) * radius).toFixed(2)}`;
/** A slice around the middle, from one angle to another; 0 is above. */
const slice = (from: number, to: number, radius: number) => `M0,0 L${spot(from, radius)} A${radius},${radius} 0 0 1 ${spot(to, radius)}Z`;
/**
 * Numbers of the pieces. Piece 0 is centred above and each next one lies 45 degrees further
 * clockwise, so a piece spans 22.5 degrees to either side of its centre.
 */
const eight = [0, 1, 2, 3, 4, 5, 6, 7];

/**
 * Both gradients are measured in the wheel's own units from its middle; measured by the box of
 * each slice, the colours would not meet in rings. Even pieces are warm and odd ones deep, which
 * works out all round because eight is even. The bars between pieces start at 86, and the gold
 * ring is drawn after them to cover their outer ends. The dark channel at 276, halfway between rim
 * and pieces, is where the lamps sit.
 */
const disc = picture(size, size, at(middle, middle,
  `<radialGradient id="warm" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${inner}"><stop stop-color="#ffefb9"/><stop offset=".6" stop-color="#f6c765"/><stop offset="1" stop-color="#d98f2f"/></radialGradient>
  <radialGradient id="deep" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${inner}"><stop stop-color="#e8694a"/><stop offset=".6" stop-color="#b93a28"/><stop offset="1" stop-color="#821f1c"/></radialGradient>`
  + circle(0, 6, rim, tone(night, .45)) + circle(0, 0, rim - 2, edged('url(#cinnabar)', 'url(#gold)', 6)) + circle(0, 0, rim - 8, outline('#4d100d', 2, .6)) + circle(0, 0, (rim + inner) / 2, outline('#5f150f', 19, .55))
  + eight.map(index => path(slice(index * 45 - 22.5, index * 45 + 22.5, inner), tone(index % 2 ? 'url(#deep)' : 'url(#warm)'))).join('')
  // Clouds at the feet of the pieces, coins at their rim.
  + eight.map(index => at(0, 0, line(`M-70,-238 q14,-16 28,0 t28,0 t28,0 t28,0 t28,0`, index % 2 ? '#ffcf8a' : '#a8561c', 2.4, 'opacity=".4"')
    + circle(0, -132, 40, outline(index % 2 ? '#ffcf8a' : '#b8661f', 2, .28)), `rotate(${index * 45})`)).join('')
  + eight.map(index => at(0, 0, line(`M0,-86 V${-inner}`, '#6b2a14', 7) + line(`M0,-86 V${-inner}`, 'url(#gold)', 4) + line(`M.01,-86 V${-inner}`, '#f7d684', 3.4), `rotate(${index * 45 + 22.5})`)).join('')
  + circle(0, 0, inner, outline('#6b2a14', 9)) + circle(0, 0, inner, outline('url(#gold)', 6)) + circle(0, 0, inner - 7, outline('#fff6cf', 1.5, .5))
  + eight.map(index => at(0, 0, path('M0,-262 l8,8 -8,8 -8,-8Z', edged('url(#jade)', gilt, 1.6)), `rotate(${index * 45 + 22.5})`)).join('')));

/** Every other lamp of the rim. */
const lamps = (first: number): Picture => picture(size, size, at(middle, middle, round('lamp', [0, '#fffdf0', 1], [.28, '#fff3b8', .95], [.5, '#ffd45e', .5], [1, '#ffb52e', 0])
  + Array.from({ length: 12 }, (_, index) => at(0, 0, circle(0, -(rim + inner) / 2, 17, tone('url(#lamp)')) + circle(0, -(rim + inner) / 2, 5.5, tone('#fffbe6')), `rotate(${(index * 2 + first) * 15 + 7.5})`)).join('')));

/** Lies on the piece that has won; its tip is the wheel's middle. */
const sector = picture(206, 264, at(103, 262, `<radialGradient id="won" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${inner}"><stop stop-color="#fff" stop-opacity=".2"/><stop offset=".5" stop-color="#fff7cf" stop-opacity=".5"/>
  <stop offset="1" stop-color="#fff3a8" stop-opacity=".85"/></radialGradient>` + path(slice(-22.5, 22.5, inner - 2), `${edged('url(#won)', '#fffbe0', 6)}`)));

/** Light that the arrow draws behind it: slices that lie over each other, each a little longer. */
const trail = picture(size, size, at(middle, middle, Array.from({ length: 40 }, (_, index) => path(slice(-(((index + 1) / 40) ** 1.6) * 175, 0, inner - 4), tone('#fff3b0', .035))).join('')));

/** Turns around the cat. */
const arrow = picture(230, 330, at(115, 165, circle(0, 3, 97, tone(night, .4)) + path('M0,-142 L27,-86 Q0,-102 -27,-86Z', edged('#6b1a10', '#4d100d', 7)) + path('M0,-141 L25,-84 Q0,-100 -25,-84Z', edged('url(#gold)', '#fff6cf', 2.4))
  + path('M0,-133 L0,-97 Q-10,-96 -19,-90Z', tone('#fffbe0', .75)) + circle(0, 0, 95, edged('url(#cinnabar)', 'url(#gold)', 7)) + circle(0, 0, 88, outline('#fff0b8', 1.6, .6))
  + Array.from({ length: 12 }, (_, index) => at(0, 0, circle(0, -91.5, 2.6, tone('#fff6cf')), `rotate(${index * 30})`)).join('')));

// ---- the cat

const fur = '#fffaf0';
/**
 * The left ear; the cat draws it again mirrored for the right. Both are painted before the head,
 * whose ellipse hides their roots.
 */
const ear = path('M-50,-30 Q-60,-78 -44,-84 Q-24,-76 -10,-56Z', edged(fur, '#7a4a2c', 3)) + path('M-44,-42 Q-49,-66 -42,-72 Q-30,-66 -22,-56Z', tone('#f39a8c'));
/** Its eyes laugh; below the face it wears a bell, and holds a coin of gold. */
const cat = picture(190, 190, at(95, 98, `<clipPath id="seat"><circle r="84"/></clipPath><g clip-path="url(#seat)">${path('M-56,96 Q-66,30 -34,18 H34 Q66,30 56,96Z', edged(fur, '#7a4a2c', 3))}</g>`
  + ear + at(0, 0, ear, 'scale(-1 1)') + ellipse(0, -20, 122, 96, edged(fur, '#7a4a2c', 3)) + path('M-18,-66 Q0,-72 18,-66 Q12,-44 0,-44 Q-12,-44 -18,-66Z', tone('#f0a04a', .85))
  + line('M-38,-20 q10,-13 20,0 M18,-20 q10,-13 20,0', '#4a2a20', 4.4) + ellipse(-38, -4, 20, 11, tone('#f6a79a', .75)) + ellipse(38, -4, 20, 11, tone('#f6a79a', .75))
  + path('M-5,-9 H5 L0,-3Z', tone('#d9584a')) + line('M0,-3 V2 M0,2 q-7,8 -14,1 M0,2 q7,8 14,1', '#7a3a2c', 2.8) + line('M-64,-14 l-18,-4 M-64,-5 l-18,2 M64,-14 l18,-4 M64,-5 l18,2', '#7a4a2c', 2.2, 'opacity=".6"')
  + path('M-44,22 Q0,42 44,22 L42,33 Q0,52 -42,33Z', edged('url(#cinnabar)', '#6b1a10', 2)) + circle(0, 42, 10, edged('url(#gold)', '#6b3c10', 2.2)) + line('M-9,42 H9 M0,44 V50', '#6b3c10', 2)
  + at(-22, 62, ellipse(0, 0, 38, 46, edged('url(#gold)', '#7a4a16', 2.4)) + rect(-6, -7, 12, 14, 1.5, edged('#c9741c', '#7a4a16', 1.6)) + ellipse(0, 0, 29, 37, outline('#fff3c4', 1.5, .7)), 'rotate(-14)')));

/** The light in which it sits. */
const seat = picture(170, 170, round('cushion', [0, '#fff0b8'], [.7, '#f3b548'], [1, '#c9741c']) + circle(85, 85, 84, tone('url(#cushion)')));

/** Its raised paw; it turns about the shoulder, at the foot of the picture. */
const paw = picture(56, 104, path('M10,96 Q8,60 12,34 Q6,6 28,5 Q50,6 44,34 Q48,60 46,96 Q28,104 10,96Z', tone(fur)) + line('M12,84 Q9,56 12,34 Q6,6 28,5 Q50,6 44,34 Q48,60 46,96', '#7a4a2c', 3) + path('M17,26 Q28,38 39,26 Q38,46 28,46 Q18,46 17,26Z', tone('#f6a79a'))
  + [15, 28, 41].map((x, index) => circle(x, index === 1 ? 13 : 18, 4.6, tone('#f6a79a'))).join('') + path('M11,58 Q28,66 45,58 L45,67 Q28,75 11,67Z', edged('url(#cinnabar)', '#6b1a10', 1.6)) + glint(28, 63, 5, '#fff3c4'));

// The two lamp pictures hold twelve lamps each, one set from 7.5 degrees and the other from 22.5,
// both in steps of 30, so they interlock and can be shown by turns. The sector is drawn for piece
// 0: for piece 3 it must be turned by 135 degrees about its tip, at 103,262. The trail lies to the
// left of the upright line and is densest there, where its forty faint slices add up to about .76;
// the arrow points up as well, so both take the same turn.
sheet('voucherWheel', {
  wheel_title: plaque('招财聚宝'), wheel_disc: disc, wheel_lamps_0: lamps(0), wheel_lamps_1: lamps(1), wheel_sector: sector, wheel_trail: trail, wheel_arrow: arrow, wheel_seat: seat, wheel_cat: cat, wheel_paw: paw,
});
