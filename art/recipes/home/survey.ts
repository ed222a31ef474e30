/** The questionnaire: a desk by the window, with paper and a brush that wait for the player, and a chest for his thanks. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down, round } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { cast } from '../icons.ts';
import { cloud, moon, pavilion, ridge } from '../scenery.ts';

const { gilt, night } = colours;

const window = rect(0, 0, 500, 320, 18, '');

/** Evening over the mountains; the desk stands before them. */
const view = down('dusk', [0, '#1d3f55'], [.4, '#4a7d8a'], [.66, '#e6cf9c'], [1, '#f2dfb4']) + rect(0, 0, 500, 320, 0, tone('url(#dusk)'))
  + moon(392, 74, 26, '#fff6dc')
  + at(0, 0, ridge({ y: 300, rise: 190, seed: 421, colour: '#5d8f95', haze: '#dcd8b4', depth: 90 }), 'scale(.7)')
  + at(0, 0, pavilion(112, 292, .52) + ridge({ y: 350, rise: 130, seed: 208, colour: '#2f5f68', haze: '#a9c2ae', depth: 90, pines: 6 }), 'scale(.7)')
  + cloud(330, 196, 1.1, .8) + cloud(90, 214, 1, .7);

/** A sheet with the first strokes on it, between two rollers. */
const sheetOfPaper = path('M118,248 L382,248 L410,306 H90Z', edged('#fff8e4', '#b98d4c', 2))
  + line('M168,262 H250 M160,275 H262 M152,288 H232', '#4b3524', 3.4, 'opacity=".55"')
  + [[116, 248, 88, 310], [384, 248, 412, 310]].map(([x, y, right, foot]) => line(`M${x},${y} L${right},${foot}`, '#5a1a12', 11)
    + line(`M${x},${y} L${right},${foot}`, '#c04a33', 6)).join('');

const desk = down('tabletop', [0, '#8a4a2c'], [1, '#4d2414']) + rect(-4, 234, 508, 90, 0, tone('url(#tabletop)')) + rect(0, 234, 500, 3, 0, tone('#e7b878', .8))
  + sheetOfPaper + ellipse(448, 282, 74, 26, edged('#26333a', '#0d171c', 2.5)) + ellipse(448, 279, 50, 14, tone('#0a1014'))
  + ellipse(440, 276, 20, 4, tone('#7fa0a8', .6)) + cast('paint-brush_wood', 276, 176, 104)
  + cast('teapot_jade', 14, 206, 66);

const scene: Picture = picture(500, 330, `<clipPath id="window">${window}</clipPath>` + rect(0, 5, 500, 322, 18, tone(night, .25))
  + `<g clip-path="url(#window)">${view}${desk}</g>` + rect(2, 2, 496, 316, 16, outline('url(#gold)', 5)) + rect(7, 7, 486, 306, 12, outline(gilt, 1.4, .5)));

const thanks = picture(360, 250, round('warmth', [0, '#fff0b8'], [.5, '#ffd98a', .55], [1, '#ffd98a', 0]) + circle(180, 125, 124, tone('url(#warmth)'))
  + ellipse(180, 222, 180, 18, tone(night, .2)) + cast('open-treasure-chest_gold', 92, 42, 176)
  + glint(74, 74, 16, '#fffbe2') + glint(292, 60, 20, '#fffbe2') + glint(306, 158, 12, '#fffbe2') + glint(58, 166, 10, '#fffbe2'));

sheet('survey', { survey_desk: scene, survey_thanks: thanks });
