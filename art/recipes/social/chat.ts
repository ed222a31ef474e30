/** The chat: old paper on which lines hang, the far hills at its foot, and the bubbles that players speak in. */
import { at, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cast } from '../icons.ts';
import { ridge } from '../scenery.ts';

const { bronze, night } = colours;

const wall = picture(80, 80, down('oldPaper', [0, '#efdfb9'], [1, '#e2cb9a']) + rect(1, 1, 78, 78, 14, edged('url(#oldPaper)', '#b98d4c', 2))
  + rect(4, 4, 72, 72, 11, outline('#fff6dd', 1.5, .6)), [20, 20, 40, 40]);

/** Ink that fades upwards into the paper. */
const hills: Picture = picture(640, 200, '<clipPath id="foot"><path d="M0,0 H640 V188 Q640,200 628,200 H12 Q0,200 0,188Z"/></clipPath><g clip-path="url(#foot)">'
  + at(0, 0, ridge({ y: 210, rise: 130, seed: 61, colour: '#b7a782', haze: '#e4cf9f', depth: 90 }))
  + at(0, 0, ridge({ y: 236, rise: 110, seed: 14, colour: '#93916f', haze: '#d9c596', depth: 90, pines: 5 })) + '</g>');

const persons = picture(60, 60, path('M0,12 Q0,0 12,0 H48 Q60,0 60,12 V60 H0Z', tone('#fff8e6', .72)) + line('M0,59 H60', bronze, 2, 'opacity=".7"'), [16, 16, 28, 28]);

const time = picture(44, 34, rect(0, 0, 44, 34, 17, tone(night, .42)), [18, 16, 8, 2]);

const notice = picture(60, 44, rect(1, 1, 58, 42, 12, edged('#fff4d2', '#c99b45', 1.75)) + rect(4, 4, 52, 36, 9, outline('#fffdf2', 1.2, .9)), [16, 14, 28, 16]);

/** A seal with a horn: the server speaks. */
const herald = picture(92, 32, rect(1, 1, 90, 30, 15, edged('url(#cinnabar)', 'url(#gold)', 1.75))
  + symbol('megaphone', 9, 6, 20, '#fff3d3') + `<text x="34" y="22" font-size="18" font-weight="bold" fill="#fff3d3">系统</text>`);

/** It smiles. */
const smile = picture(48, 48, circle(24, 24, 20, edged('#ffd766', '#8b5a1c', 2.5)) + circle(17, 20, 2.6, tone('#5d3217')) + circle(31, 20, 2.6, tone('#5d3217'))
  + line('M14,28 Q24,39 34,28', '#5d3217', 3) + path('M10,17 A16,16 0 0 1 38,17 A20,14 0 0 0 10,17Z', tone('#fff', .4)));

/** Where nobody has spoken. */
const silence = picture(190, 140, ellipse(95, 130, 120, 12, tone('#6b5a43', .18)) + symbol('conversation', 33, 0, 124, '#8a7048', 'opacity=".5"'));

sheet('chat', {
  lt_silence: silence,
  lt_bg_wall: wall, lt_bg_hills: hills, lt_bg_persons: persons, lt_bg_time: time, lt_bg_notice: notice, lt_bg_xitong: herald, lt_icon_face: smile,
});

/** Words lie on them, so only a corner is adorned. */
const bubble = (ground: string, rim: string, ornament = ''): Picture => picture(120, 100,
  `<g filter="url(#shadow)">${rect(9, 8, 102, 82, 20, edged(ground, rim, 3))}</g>` + rect(13.5, 12.5, 93, 73, 16, outline('#fffdf2', 1.5, .75))
  + ornament);

/** So small that only plain shapes can be read. */
const bamboo = [-62, -20, 24].map(turn => at(104, 29, path('M0,0 Q7,-11 0,-25 Q-7,-11 0,0Z', edged('#5cb56a', '#2c6e3d', 1.5)), `rotate(${turn})`)).join('');
const lantern = line('M101,1 V6 M101,25 V33', '#b8862f', 2) + ellipse(101, 15, 26, 18, edged('#d8402f', '#7c1d1a', 1.5)) + ellipse(101, 15, 11, 18, outline('#ffc46b', 1.5))
  + rect(95, 4, 12, 3.5, 1.5, tone('#f2c75c')) + rect(95, 22.5, 12, 3.5, 1.5, tone('#f2c75c'));

pictureFiles({
  'icon/bubble/20000001.png': () => bubble('#fffaf0', '#c9a566'),
  'icon/bubble/20000002.png': () => bubble('#eaf6dd', '#4c9a55', bamboo),
  'icon/bubble/20000003.png': () => bubble('#ffe9d2', '#d8693c', cast('sunrise_gold', 87, 0, 30)),
  'icon/bubble/20000004.png': () => bubble('#fff0c8', '#a8283a', lantern),
});
