/** The page of a hero's jade. */
import { at, circle, outline, path, picture, tone } from '../../draw.ts';
import { colours, round } from '../../palette.ts';
import { pictureFiles } from '../../register.ts';
import { signs } from '../signs.ts';

const { gilt, night } = colours;

/** The two halves of all things, lit from within. */
const halves = circle(0, 0, 74, tone('#123039')) + path('M0,-74 A74,74 0 0 1 0,74 A37,37 0 0 1 0,0 A37,37 0 0 0 0,-74Z', tone('#d9efe0'))
  + circle(0, -37, 12, tone('#d9efe0')) + circle(0, 37, 12, tone('#123039')) + circle(0, 0, 74, outline('url(#gold)', 4));

pictureFiles({
  /** A disc of dark jade: eight pieces lie on it, and between them the signs show. */
  'ui/hero/hero_jzxt_com_bg_2.png': picture(480, 480, round('disc', [.2, '#3f8076'], [.6, '#1d4a4e'], [1, '#0f2a33']) + at(240, 240,
    circle(0, 4, 234, tone(night, .35)) + circle(0, 0, 228, tone('url(#disc)', .94)) + circle(0, 0, 228, outline('url(#gold)', 7))
    + circle(0, 0, 218, outline(gilt, 1.4, .6)) + circle(0, 0, 156, outline(gilt, 2, .35)) + circle(0, 0, 100, outline(gilt, 2, .5))
    + at(0, 0, signs(gilt), 'rotate(22.5) scale(.77)') + circle(0, 0, 130, tone('url(#glow)', .5)) + halves)),
});
