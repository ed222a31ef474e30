/** The workshop: the forge's hall, in which heroes, gear and pieces of animals become something else. */
import { at, circle, edged, ellipse, glint, line, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { across, round } from '../../palette.ts';
import { animalOf } from '../../puppet/animal/animal.ts';
import { drawn } from '../../puppet/drawn.ts';
import type { Figure } from '../../puppet/figure.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cut } from '../backgrounds.ts';
import { hall } from './forge.ts';
import { tabPictures } from '../home/mainBars.ts';

pictureFiles({
  'ui/tianGongLu/tg_16.jpg': () => cut(hall, 'middle'),
  'ui/tianGongLu/tg_14.jpg': () => cut(hall, 'up'),
  'ui/tianGongLu/tg_15.jpg': () => cut(hall, 'down'),
});

/** The shadow of whoever stands on the sundial, from the middle to its rim. */
const shadow = picture(240, 240, round('shade', [0, '#1c0e0a', .75], [.8, '#1c0e0a', .5], [1, '#1c0e0a', 0]) + path('M104,120 L82,8 Q120,-4 158,8 L136,120 Q120,138 104,120Z', tone('url(#shade)')));

/** What casts it while nobody does. */
const needle = picture(40, 190, path('M20,2 L29,166 Q20,176 11,166Z', edged('url(#gold)', '#3c230c', 3)) + line('M19,22 L16,158', '#fff6cf', 2.4, 'opacity=".8"')
  + ellipse(20, 172, 36, 16, edged('url(#gold)', '#3c230c', 3)) + glint(20, 12, 12, '#fffbe6'));

/** A thread of light from one star to the next. */
const thread = picture(64, 20, across('ray', '#fff0bd', 1) + rect(0, 8.5, 64, 3, 1.5, tone('url(#ray)')) + glint(32, 10, 9, '#fffbe6'));

/** Light that rises around who gains a star. */
const light = picture(240, 240, round('star', [0, '#fffbe6', .95], [.4, '#ffdf96', .5], [1, '#ffb25c', 0]) + circle(120, 120, 118, tone('url(#star)'))
  + Array.from({ length: 20 }, (_, index) => at(120, 120, path(`M-3,-60 L0,${index % 2 ? -90 : -116} L3,-60Z`, tone('#fff6d2', .55)), `rotate(${index * 18})`)).join('')
  + glint(40, 60, 14, '#fffbe6') + glint(204, 84, 11, '#fffbe6') + glint(64, 190, 10, '#fffbe6'));

/** An animal that sleeps with its head on its paws. */
function asleep(figure: Figure): Picture {
  const lying: Record<string, number[]> = {
    body: [0, -20, 0, 1.08, .92], head: [36, 4, .16, 1, 1], tail: [-30, 4, .7, 1, 1], hindFront: [-24, 0, 0, 1.25, .55], hindBack: [-14, 0, 0, 1.2, .5],
    foreFront: [28, 2, 0, 1.2, .6], foreBack: [46, 0, 0, 1.2, .6],
  };
  const pose = drawn(figure, [
    ...figure.rig.flatMap(({ name, rest: [x, y], scale = 1 }) => lying[name] ?? [x, y, 0, scale, scale]),
    ...figure.parts.flatMap(({ name, alpha = 1 }) => [alpha, name === 'face' ? 1 : 0]),
  ]);
  return picture(260, 170, ellipse(130, 146, 220, 34, tone('#06181c', .5)) + at(112, 144, pose, 'scale(1.1)'));
}

sheet('tianGongLu', { tgl_shadow: shadow, tgl_needle: needle, tgl_thread: thread, tgl_light: light, tgl_asleep: asleep(animalOf('13020010')) });

tabPictures({ tgl_tab_zbhc: 'anvil', tgl_tab_xsfj: 'spark-spirit', tgl_tab_xsht: 'backward-time' });
