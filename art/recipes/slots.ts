/** The places for what heroes wear, where they look different from other cells. */
import { circle, edged, family, outline, path, picture, type Picture, tone } from '../draw.ts';
import { colours, qualities } from '../palette.ts';

/** A jade lies on a round disc. */
function jadeGround(quality: number): Picture {
  const [deep, , rim] = qualities[quality];
  return picture(100, 100, circle(50, 51, 47, tone(colours.night, .35)) + circle(50, 50, 46, edged(`url(#quality${quality})`, 'url(#gold)', 4))
    + circle(50, 50, 42, outline(rim, 2)) + circle(50, 50, 34, outline(deep, 1.5, .45))
    + path('M14,44 A37,37 0 0 1 86,44 A50,38 0 0 0 14,44Z', tone('#fff', .14)));
}

/** By quality, counted from 1; the first is that of an empty place. */
const jadeGrounds = Object.fromEntries(qualities.slice(0, 7).map((_, quality) => [quality + 1, quality]));

export const slots: Record<string, Picture> = family('sys_icon_ysbg', jadeGrounds, jadeGround);
