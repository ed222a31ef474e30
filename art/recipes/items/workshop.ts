/** The workshop: the forge's hall, in which heroes, gear and pieces of animals become something else. */
import { at, circle, edged, ellipse, glint, line, outline, path, picture, tone } from '../../draw.ts';
import { colours, round } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut } from '../backgrounds.ts';
import { hall } from './forge.ts';
import { tabPictures } from '../home/mainBars.ts';

const { gilt, night } = colours;

pictureFiles({
  'ui/tianGongLu/tg_16.jpg': () => cut(hall, 'middle'),
  'ui/tianGongLu/tg_14.jpg': () => cut(hall, 'up'),
  'ui/tianGongLu/tg_15.jpg': () => cut(hall, 'down'),
});

/** Bronze that floats over the fire: on it stands who is to begin anew. */
const disc = picture(320, 84, round('heat', [0, '#fff0b8', .9], [.5, '#ff9a3c', .4], [1, '#ff7a24', 0]) + ellipse(160, 52, 320, 64, tone('url(#heat)'))
  + ellipse(160, 46, 250, 50, edged('#4a2c14', night, 3)) + ellipse(160, 38, 250, 50, edged('url(#gold)', '#4a2c14', 3))
  + ellipse(160, 38, 222, 40, edged('#7d4f22', '#ffe6ac', 2)) + ellipse(160, 38, 150, 26, outline(gilt, 2, .7))
  + line('M160,22 V26 M160,50 V54 M60,38 H74 M246,38 H260 M92,28 L102,30 M218,46 L228,48 M92,48 L102,46 M218,30 L228,28', '#ffe6ac', 3, 'opacity=".8"'));

/** Light that rises around who gains a star. */
const light = picture(240, 240, round('star', [0, '#fffbe6', .95], [.4, '#ffdf96', .5], [1, '#ffb25c', 0]) + circle(120, 120, 118, tone('url(#star)'))
  + Array.from({ length: 20 }, (_, index) => at(120, 120, path(`M-3,-60 L0,${index % 2 ? -90 : -116} L3,-60Z`, tone('#fff6d2', .55)), `rotate(${index * 18})`)).join('')
  + glint(40, 60, 14, '#fffbe6') + glint(204, 84, 11, '#fffbe6') + glint(64, 190, 10, '#fffbe6'));

sheet('tianGongLu', { tgl_disc: disc, tgl_light: light });

tabPictures({ tgl_tab_zbhc: 'anvil', tgl_tab_xsfj: 'spark-spirit', tgl_tab_xsht: 'backward-time' });
