/** What the screens of the login have for themselves. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, rect, symbol, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { roundButton } from '../home/mainScreen.ts';
import { cloud } from '../scenery.ts';

/** Carried by the wind. */
const petal = picture(22, 18, path('M2,10 Q4,1 13,2 Q17,3 20,7 Q17,8 19,12 Q10,19 2,10Z', tone('#f3bdb6'))
  + path('M2,10 Q9,8 17,5', 'fill="none" stroke="#fff0e6" stroke-width="1.6" opacity=".7"'));

/** Holds a zone, or the name of who wants in. */
const bar = picture(120, 76, rect(2, 5, 116, 70, 35, tone(colours.night, .35))
  + rect(2, 2, 116, 70, 35, edged('url(#lacquer)', 'url(#gold)', 3)) + rect(6.5, 6.5, 107, 61, 30.5, outline(colours.gilt, 1.2, .32))
  + rect(16, 8, 88, 22, 11, tone('#fff', .05)), [38, 36, 44, 4]);

/** From which age on the game is meant to be played; the words stand on it. */
const age = picture(84, 104, rect(2, 5, 80, 98, 12, tone(colours.night, .4))
  + rect(2, 2, 80, 98, 12, edged('#fffaf0', '#fffaf0', 3)) + path('M6,66 V17 Q6,6 17,6 H67 Q78,6 78,17 V66Z', tone('#e9a21f'))
  + path('M6,34 V17 Q6,6 17,6 H67 Q78,6 78,17 V34 Q42,44 6,34Z', tone('#fff', .2)));

/** Its string has torn: it drifts off among the clouds. */
const kite = at(150, 70, cloud(0, 0, .36, .9)) + at(60, 96, cloud(0, 0, .24, .8))
  + line('M112,74 Q96,92 102,104 T86,122', '#8a6b4a', 2) + line('M30,128 q8,-12 20,-8', '#8a6b4a', 2)
  + at(66, 0, symbol('kite', 0, 0, 92, 'url(#cinnabarStuff)'));

/** A word on a seal. */
const seal = (word: string, fill: string) => picture(42, 42, rect(2, 3, 38, 38, 9, tone(colours.night, .3))
  + rect(2, 2, 38, 37, 9, edged(`url(#${fill})`, '#fff1cf', 2))
  + brush(word, 21, 30, 27, 'text-anchor="middle" fill="#fffaf0"'));

sheet('login', {
  petal,
  firefly: picture(28, 28, circle(14, 14, 14, tone('url(#glow)')) + circle(14, 14, 2.6, tone('#fffbe0'))),
  /** Under her who waits there; shown much larger. */
  login_shadow: picture(46, 8, round('standing', [0, colours.night, .75], [.6, colours.night, .4], [1, colours.night, 0])
    + ellipse(23, 4, 46, 8, tone('url(#standing)'))),
  login_bar: bar, login_age: age, login_notice: roundButton(['scroll-unfurled', 'teal']),
  login_new: seal('新', 'jade'),
  login_recommended: seal('荐', 'cinnabar'),
  login_tab: picture(60, 64, rect(1.5, 1.5, 57, 61, 11, edged('#fff3cf', '#c98a2c', 2.5))
    + rect(5, 5, 50, 54, 8, outline('#f0c667', 1.2, .7)) + rect(1, 16, 5, 32, 2.5, tone(colours.cinnabar)), [20, 52, 20, 4]),
  /** Text that scrolls on a window's paper comes out of it, and goes into it. */
  login_fade: picture(16, 24, down('fade', [0, '#f5eace'], [1, '#f5eace', 0]) + rect(0, 0, 16, 24, 0, tone('url(#fade)')), [6, 1, 4, 22]),
  login_role: picture(36, 36, circle(18, 18, 16, edged('#9a6226', 'url(#gold)', 2.5)) + symbol('meditation', 7, 6, 22, '#fff6df')),
});

sheet('common3', {
  login_kite: picture(220, 130, kite),
});
