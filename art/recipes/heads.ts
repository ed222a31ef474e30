/** What lies on and around the heads of players and heroes. */
import { at, brush, circle, edged, ellipse, outline, path, picture, type Picture, rect, tone } from '../draw.ts';
import { colours } from '../palette.ts';
import { sheet } from '../register.ts';

const { gilt, night } = colours;

/** Where nobody's portrait is: a wanderer with his hair tied up, in thin ink. */
const nobody = picture(94, 94, `<g opacity=".3">${at(47, 0, path('M-39,94 Q-36,66 -13,62 V50 H13 V62 Q36,66 39,94Z', tone(night))
  + ellipse(0, 38, 42, 46, tone(night)) + circle(0, 11, 8, tone(night)))}</g>`);

/** It isn't known yet who it is. */
const unknown = picture(100, 100, rect(6, 6, 88, 88, 10, tone(night, .72))
  + brush('?', 50, 77, 78, 'text-anchor="middle" fill="#fff1cf" stroke="#13242d" stroke-width="3" paint-order="stroke"'));

/** A ribbon across the upper left corner. */
const ribbon = (words: string, fill: string): Picture => picture(66, 66,
  path('M0,34 L34,0 H66 L0,66Z', edged(`url(#${fill})`, gilt, 1.5))
  + at(25.5, 25.5, brush(words, 0, 8, 22, 'text-anchor="middle" fill="#fffaf0"'), 'rotate(-45)'));

/** A short word on a strip over the lower part of a cell. */
const strip = picture(40, 28, rect(0, 0, 40, 28, 0, tone(night, .78)) + rect(0, 0, 40, 1.5, 0, tone('url(#gold)')), [8, 8, 24, 12]);

/** Over the head of who has fallen. */
const veil = picture(40, 40, rect(0, 0, 40, 40, 10, tone(night, .7)), [12, 12, 16, 16]);

const vip = picture(42, 24, brush('VIP', 21, 19, 21, `text-anchor="middle" ${edged('#7d1f14', '#7d1f14', 5)}`)
  + brush('VIP', 21, 19, 21, 'text-anchor="middle" fill="#ffe08a"'));

/** The seal that tells what somebody wears now. */
const worn = picture(30, 30, circle(15, 15, 13, edged('url(#jade)', gilt, 2)) + circle(15, 15, 10, outline('#fff', 1, .3))
  + path('M8.5,15.5 L13.5,20.5 22,10.5', 'fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round"'));

sheet('common3', {
  head_nobody: nobody, head_unknown: unknown, head_back: ribbon('归来', 'cinnabar'), head_strip: strip, head_veil: veil, head_vip: vip,
  head_worn: worn,
});
