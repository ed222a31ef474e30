/** The places for what heroes wear, where they look different from other cells. */
import { at, circle, edged, family, line, outline, path, picture, type Picture, tone } from '../draw.ts';
import { colours, qualities } from '../palette.ts';
import { sheet } from '../register.ts';

/** A jade lies on a round disc. */
function jadeGround(quality: number): Picture {
  const [deep, , rim] = qualities[quality];
  return picture(100, 100, circle(50, 51, 47, tone(colours.night, .35))
    + circle(50, 50, 46, edged(`url(#quality${quality})`, 'url(#gold)', 4))
    + circle(50, 50, 42, outline(rim, 2)) + circle(50, 50, 34, outline(deep, 1.5, .45))
    + path('M14,44 A37,37 0 0 1 86,44 A50,38 0 0 0 14,44Z', tone('#fff', .14)));
}

/** By quality, counted from 1; the first is that of an empty place. */
const jadeGrounds = Object.fromEntries(qualities.slice(0, 7).map((_, quality) => [quality + 1, quality]));

/** A silk bag's is a pouch, tied with a cord. */
function pouch(quality: number): Picture {
  const [deep, light, rim] = qualities[quality];
  const body = 'M36,25 C18,38 6,54 8,72 C10,90 28,95 50,95 C72,95 90,90 92,72 C94,54 82,38 64,25Z';
  return picture(100, 100, at(0, 2, path(body, tone(colours.night, .35)))
    + path('M34,24 L27,7 Q34,11 39,6 Q45,11 50,6 Q55,11 61,6 Q66,11 73,7 L66,24Z', edged(light, deep, 2.5))
    + path(body, edged(`url(#quality${quality})`, 'url(#gold)', 4))
    + path('M37,31 C23,43 13,57 15,71 C17,85 31,89 50,89 C69,89 83,85 85,71 C87,57 77,43 63,31Z', outline(rim, 1.8, .8))
    + line('M33,25 H67', '#5c2f0a', 9) + line('M33,25 H67', colours.amber, 5.5)
    + line('M62,26 Q72,34 68,46 M62,26 Q78,31 79,42', colours.amber, 2.6));
}

/** The lowest quality is that of an empty place here too. */
const pouches = Object.fromEntries([0, 1, 2, 3, 4, 5].map(quality => [quality + 1, quality]));

sheet('common3', {
  ...family('sys_icon_ysbg', jadeGrounds, jadeGround),
  ...family('wj_bg_jntb', pouches, pouch),
});
