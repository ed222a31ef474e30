/** What lies on item cells: what kind of thing it is, what is special about it, and what has become of it. */
import { at, brush, circle, edged, family, outline, path, picture, type Picture, rect, symbol, tone } from '../draw.ts';
import { colours, type Material } from '../palette.ts';
import { sheet } from '../register.ts';
import { type Cast, cast } from './icons.ts';
import { marks } from './marks.ts';

const { gilt, night } = colours;

/** A small lacquer disc with a golden rim in a corner of the cell. */
const disc = (ground: string, mark: string): Picture => picture(40, 40,
  circle(20, 21, 18, tone(night, .45)) + circle(20, 20, 17, edged(ground, 'url(#gold)', 2.5))
  + circle(20, 20, 17, tone('url(#shade)')) + path('M6,17 A15,15 0 0 1 34,17 A22,17 0 0 0 6,17Z', tone('#fff', .16)) + mark);

const plain = (name: string, size: number) => symbol(name, 20 - size / 2, 20 - size / 2, size, '#fff6dc');

/** By what a magic weapon is for: attack, defence, support. */
const uses: Record<number, [symbol: Cast, ground: string]> = {
  1: ['crossed-swords_cinnabar', '#6f2a20'], 101: ['round-shield_azure', '#27496f'], 201: ['lotus_jade', '#23604f'],
};

/** A plaque that hangs from the upper edge, with the word for what is special. */
const plaque = ([word, fill]: readonly [string, string]): Picture => picture(54, 30,
  path('M5,4 H49 V20 L27,29 L5,20Z', tone(night, .35))
  + path('M4,2 H50 V19 L27,28 L4,19Z', edged(`url(#${fill})`, 'url(#gold)', 2))
  + path('M6,4 H48 V9 H6Z', tone('#fff', .18))
  + brush(word, 27, 19.5, 20, `text-anchor="middle" ${edged('#fffaf0', '#3a1710', 2.4)} paint-order="stroke"`));

const plaques = {
  double: ['双倍', 'cinnabar'], common: ['通用', 'jade'], first_pass: ['首通', 'quality3'], first: ['首奖', 'cinnabar'],
  first_drop: ['首掉', 'quality2'], use: ['在用', 'jade'],
} as const;

/** It lies over a whole cell: what is below has had its day. */
const veil = rect(0, 0, 94, 94, 11, tone(night, .5));

/** A stamp that somebody has set, around its middle. */
export const stamp = (words: string, colour: string, material: Material): string => at(47, 47,
  rect(-41, -18, 82, 36, 6, `fill="#fff8e6" fill-opacity=".92" stroke="${colour}" stroke-width="3.5"`)
  + rect(-36.5, -13.5, 73, 27, 3, outline(colour, 1.2, .7))
  + brush(words, 0, 9, 25, `text-anchor="middle" fill="url(#${material}Stuff)" stroke="${colour}" stroke-width=".9"`), 'rotate(-14)');

sheet('common2', {
  ...family('magicWeaponType_', uses, ([mark, ground]) => disc(ground, cast(mark, 9, 8, 22))),
  ...family('cell_', plaques, plaque),
  cell_piece: disc('#4a3a86', plain('jigsaw-piece', 22)),
  cell_limited: disc('#8a4a12', plain('hourglass', 23)),
  cell_spirit: picture(30, 30, cast('soul-vessel_violet', 1, 1, 28)),
  cell_veil: picture(94, 94, veil),
  cell_ticked: picture(94, 94, veil + at(15, 19, marks.common_sel.body)),
  cell_got: picture(94, 94, veil + stamp('已领取', '#a3301f', 'cinnabar')),
  cell_overdue: picture(94, 94, veil + stamp('已过期', '#43565c', 'ink')),
  stamp_got: picture(94, 64, at(0, -15, stamp('已领取', '#a3301f', 'cinnabar'))),
  cell_plus: picture(48, 48, circle(24, 24, 19, tone(night, .3)) + path('M24,10 V38 M10,24 H38',
    `fill="none" stroke="${night}" stroke-width="9" stroke-linecap="round" opacity=".5"`)
    + path('M24,10 V38 M10,24 H38', `fill="none" stroke="${gilt}" stroke-width="5.5" stroke-linecap="round"`)),
});
