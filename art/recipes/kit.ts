/** The interface kit: the windows, buttons, marks and bars that every screen is made of. */
import { at, circle, corners, edged, line, outline, path, picture, type Picture, rect, tone } from '../draw.ts';
import { colours, down, qualities } from '../palette.ts';
import { pictureFiles, sheet } from '../register.ts';
import { cast } from './icons.ts';

const { bronze, cinnabar, gilt, ink, jade, night } = colours;

/** The key pattern in the corner of a window; short enough for the closing button to cover it. */
const cornerKey = line('M13,51 V30 Q13,13 30,13 H51', cinnabar, 3.5)
  + line('M22,45 V22 H45 M30,37 V30 H37', cinnabar, 2.2, 'opacity=".75"');

/** A sheet of warm paper in a golden frame. */
export const paper = (width: number, height: number, key = cornerKey): string => rect(3, 3, width - 6, height - 6, 20, edged('url(#paper)', 'url(#gold)', 6))
  + rect(6.5, 6.5, width - 13, height - 13, 17, outline('#fffdf2', 1.5, .9))
  + rect(13, 13, width - 26, height - 26, 13, outline(bronze, 1.5, .8)) + corners(width, height, key);

const card = picture(60, 60,
  rect(1, 1, 58, 58, 13, edged('#fffaf0', '#cfae74', 2))
  + rect(4, 4, 52, 52, 10, outline('#f1e2bf', 1.5)), [18, 18, 24, 24]);

/** A pill with a golden rim, light from above and its own shadow below. */
export function button(fill: string, rim = 'url(#gold)'): Picture {
  const body = rect(2.5, 6, 135, 60.5, 30.25, tone(night, .34))
    + rect(3, 2.5, 134, 60, 30, edged(`url(#${fill})`, rim, 3))
    + rect(5.5, 5, 129, 55, 27.5, outline('#000', 1.5, .2))
    + rect(12, 7, 116, 23, 11.5, tone('url(#gloss)'));
  return picture(140, 68, body, [38, 33, 64, 2]);
}

const tab = (fill: string, rim: string, more: string): Picture => picture(80, 56,
  rect(1.5, 1.5, 77, 53, 11, edged(fill, rim, 2)) + more, [20, 26, 40, 4]);

/** A lacquer bar over the whole width; the gold line is at the side that faces the game. */
const bar = (height: number, lineAt: number): Picture => picture(64, height,
  rect(0, 0, 64, height, 0, tone('url(#lacquer)', .95))
  + rect(0, lineAt, 64, 3, 0, tone('url(#gold)'))
  + rect(0, lineAt < 9 ? lineAt + 5 : lineAt - 3, 64, 1, 0, tone(gilt, .22)), [16, 12, 32, height - 24]);

/** A round button; what it stands for lies on it. */
export const medallion = (fill: string, symbol = ''): Picture => picture(84, 84,
  circle(42, 44.5, 38, tone(night, .35))
  + circle(42, 42, 38, edged(fill, 'url(#gold)', 4.5))
  + circle(42, 42, 38, tone('url(#shade)'))
  + circle(42, 42, 33, outline('#fff2c9', 1.5, .28))
  + path('M14,36 A29,29 0 0 1 70,36 A40,30 0 0 0 14,36Z', tone('#fff', .13)) + symbol);

/** An item's ground in the colour of its quality. */
function cell(quality: number): Picture {
  const [deep, , rim] = qualities[quality];
  const sparks = quality < 5 ? '' : corners(100, 100, path('M13,7 l2,5 5,2 -5,2 -2,5 -2,-5 -5,-2 5,-2Z', tone(rim)));
  return picture(100, 100,
    rect(2, 2, 96, 96, 14, edged(`url(#quality${quality})`, deep, 4))
    + rect(3.5, 3.5, 93, 93, 12.5, outline(rim, 2.5))
    + rect(8, 8, 84, 84, 9, outline('#fff', 1.5, .28))
    + path('M9,60 V17 q0,-8 8,-8 H83 q8,0 8,8 V30 Q52,34 9,60Z', tone('#fff', .1))
    + rect(8, 8, 84, 84, 9, tone(deep, .62)) + rect(8, 8, 84, 84, 9, tone('url(#hollow)'))
    + line('M17,91 H83', rim, 1.5, 'opacity=".55"')
    + sparks, [22, 22, 56, 56]);
}

/** A dark niche in a bronze frame, into which something can be put. */
const niche = picture(100, 100, down('niche', [0, '#0b161b'], [.5, '#1a2f36'], [1, '#2d4a4e'])
  + rect(2, 2, 96, 96, 14, edged('url(#niche)', '#5b4020', 4))
  + rect(4, 4, 92, 92, 12.5, outline(bronze, 3.5))
  + rect(3.5, 3.5, 93, 93, 13, outline(gilt, 1.2, .55))
  + rect(7.5, 7.5, 85, 85, 9.5, outline('#050b0e', 2.5, .55))
  + line('M18,90.5 H82', gilt, 1.2, 'opacity=".22"'), [22, 22, 56, 56]);

const emptyCell = picture(100, 100,
  rect(2, 2, 96, 96, 14, edged('#e3d2ab', '#c3a56d', 2.5))
  + rect(7, 7, 86, 86, 10, tone('#d8c497', .55))
  + rect(9, 9, 82, 82, 9, outline('#fff8e2', 1.5, .5)), [22, 22, 56, 56]);

const checkBox = (more = ''): Picture => picture(40, 40,
  rect(2, 2, 36, 36, 8, edged('#fffaf0', bronze, 2.5))
  + rect(5.5, 5.5, 29, 29, 5, outline('#ecd9b2', 1.5)) + more);

const radio = (more = ''): Picture => picture(40, 40,
  circle(20, 20, 17.5, edged('#fffaf0', bronze, 2.5))
  + circle(20, 20, 13.5, outline('#ecd9b2', 1.5)) + more);

const fill = (colour: string): Picture => picture(40, 14,
  rect(0, 0, 40, 14, 7, tone(`url(#${colour})`)) + rect(3, 2, 34, 5, 2.5, tone('#fff', .32)), [10, 6, 20, 2]);

const roundButton = (colour: string, size: number, mark: string): Picture => picture(size, size,
  circle(size / 2, size / 2 + 1.5, size / 2 - 2, tone(night, .35))
  + circle(size / 2, size / 2, size / 2 - 2.5, edged(`url(#${colour})`, gilt, 2.5))
  + path(`M${size * .18},${size * .44} A${size * .33},${size * .33} 0 0 1 ${size * .82},${size * .44}
    A${size * .5},${size * .4} 0 0 0 ${size * .18},${size * .44}Z`, tone('#fff', .2))
  + at(size / 2, size / 2, mark));

const star = (fillLook: string): Picture => picture(36, 36, path(
  'M18,2.5 L22.6,12.6 33.6,13.8 25.4,21.2 27.7,32 18,26.5 8.3,32 10.6,21.2 2.4,13.8 13.4,12.6Z', fillLook));

const arrow = (body: string) => picture(44, 60, at(22, 30, body));

export const kit = {
  ...sheet('common', {
    window: picture(200, 200, paper(200, 200), [98, 98, 4, 4]),
    card,
    button_jade: button('jade'),
    button_cinnabar: button('cinnabar'),
    button_plain: button('plain', '#a07a40'),
    button_grey: button('grey', '#d8c9a8'),
    tab_on: tab('url(#jade)', '#174a3f', rect(3.25, 3.25, 73.5, 49.5, 9.5, outline(gilt, 1.5, .8))
      + rect(6, 6, 68, 18, 7, tone('url(#gloss)', .7))),
    tab_off: tab('url(#sand)', bronze, rect(3.25, 3.25, 73.5, 49.5, 9.5, outline('#fff6df', 1.5, .5))),
    close: roundButton('cinnabar', 60, line('M-9,-9 L9,9 M9,-9 L-9,9', '#fff', 5.5)),
    check_off: checkBox(),
    check_on: checkBox(line('M10,20 L17.5,28 31,11', jade, 5.5)),
    radio_off: radio(),
    radio_on: radio(circle(20, 20, 9, tone('url(#jade)'))),
    track: picture(40, 18, rect(0, 0, 40, 18, 9, tone(night))
      + rect(.75, .75, 38.5, 16.5, 8.25, outline(bronze, 1.5)), [12, 8, 16, 2]),
    fill_jade: fill('jade'),
    fill_gold: fill('gold'),
    thumb: roundButton('jade', 44, circle(0, 0, 5, tone(gilt))),
    input: picture(60, 60, rect(1, 1, 58, 58, 12, edged('#fff8e6', bronze, 2))
      + path('M2,18 V13 Q2,2 13,2 H47 Q58,2 58,13 V18 Q58,6 47,6 H13 Q2,6 2,18Z', tone('#8a6b4a', .2)), [18, 18, 24, 24]),
    /** Behind words on a picture, and behind colours that paper would drown. */
    dark_plate: picture(40, 28, rect(0, 0, 40, 28, 14, tone(night, .9)), [14, 13, 12, 2]),
    scroll_thumb: picture(8, 32, rect(0, 0, 8, 32, 4, tone(bronze, .8)), [2, 6, 4, 20]),
    underline: picture(312, 14, rect(0, 6.25, 312, 1.5, 0, tone('url(#strand)'))
      + path('M156,0 l7,7 -7,7 -7,-7Z', tone(cinnabar))
      + circle(138, 7, 2.2, tone(cinnabar)) + circle(174, 7, 2.2, tone(cinnabar))),
    panel: picture(60, 60, rect(1, 1, 58, 58, 14, `fill="${ink}" fill-opacity=".93" stroke="url(#gold)" stroke-width="2"`)
      + rect(4.5, 4.5, 51, 51, 11, outline(gilt, 1.5, .2)), [20, 20, 20, 20]),
    pill: picture(60, 44, rect(1, 1, 58, 42, 21, `fill="${night}" fill-opacity=".86" stroke="#c99b45" stroke-width="1.75"`),
      [24, 21, 12, 2]),
    toast: picture(320, 56, rect(0, 0, 320, 56, 0, tone('url(#band)')) + rect(0, 1, 320, 1.5, 0, tone('url(#thread)'))
      + rect(0, 53.5, 320, 1.5, 0, tone('url(#thread)')), [130, 20, 60, 16]),
  }),
  ...sheet('city', {
    bar_top: bar(96, 93),
    bar_bottom: bar(126, 0),
    plus: roundButton('jade', 34, line('M-7,0 H7 M0,-7 V7', '#fff', 4)),
    medallion_teal: medallion('#2f5a63'),
    red_dot: picture(26, 26, circle(13, 13, 10.5, edged('#e2382c', '#fff', 2.5))
      + path('M7,11 A6.5,6.5 0 0 1 19,11 A9,7 0 0 0 7,11Z', tone('#fff', .45))),
    arrow_left: arrow(path('M12,-24 L-14,0 12,24 4,0Z', edged('url(#gold)', ink, 2.5))),
    arrow_right: arrow(path('M-12,-24 L14,0 -12,24 -4,0Z', edged('url(#gold)', ink, 2.5))),
    lock: picture(44, 44, cast('padlock_gold', 3, 2, 38)),
  }),
  ...sheet('common2', {
    tab_on_amber: tab('url(#gold)', '#7a4a16', rect(3.25, 3.25, 73.5, 49.5, 9.5, outline(gilt, 1.5, .8))
      + rect(6, 6, 68, 18, 7, tone('url(#gloss)', .7))),
    /** On dark ground and in the same shape: waiting, and chosen. */
    tab_dark: tab('url(#lacquer)', '#0c1a20', rect(3.25, 3.25, 73.5, 49.5, 9.5, outline(bronze, 1.5, .9))
      + rect(6, 6, 68, 16, 7, tone('#fff', .06))),
    tab_on_light: tab('url(#snow)', '#7a4a16', rect(3.25, 3.25, 73.5, 49.5, 9.5, outline('url(#gold)', 2))
      + rect(6, 6, 68, 18, 7, tone('url(#gloss)', .7))),
    /** Under the name of the chosen one, where tabs have no ground. */
    tab_underline: picture(72, 12, path('M0,6 Q30,3.5 36,3.5 T72,6 Q42,8.5 36,8.5 T0,6Z', tone('url(#jade)'))
      + path('M36,0 l6,6 -6,6 -6,-6Z', edged('url(#jade)', gilt, 1.2))),
    /** Under the open one of a bar of tabs. */
    tab_open: picture(60, 112, down('openTab', [0, '#43897a'], [1, '#184644']) + rect(2, 3, 56, 106, 15, edged('url(#openTab)', 'url(#gold)', 2.5))
      + rect(5.5, 6.5, 49, 99, 12, outline(gilt, 1.2, .35)), [20, 20, 20, 72]),
    /** Sinks the land behind a list into dusk: between the rows it would only show in slits. */
    haze: picture(8, 170, down('haze', [0, '#17333d', 0], [.35, '#17333d', .42], [.7, '#17333d', .74], [1, '#17333d', .74]) + rect(0, 0, 8, 170, 0, tone('url(#haze)')), [2, 120, 4, 40]),
    /** For panels that are full to their corners. */
    window_plain: picture(200, 200, paper(200, 200, ''), [98, 98, 4, 4]),
    tab_line: picture(3, 60, rect(0, 0, 3, 60, 1.5, tone(gilt, .35)), [0, 20, 3, 20]),
    gauge: picture(96, 96, circle(48, 48, 40, outline('#8b5a1c', 13)) + circle(48, 48, 40, outline('url(#gold)', 10))
      + circle(48, 48, 43, outline('#fff6cf', 1.5, .6))),
    minus: roundButton('jade', 34, line('M-7,0 H7', '#fff', 4)),
    fill_cinnabar: fill('cinnabar'),
    medallion_cinnabar: medallion('#b5432f'),
    medallion_amber: medallion('#9a6226'),
    medallion_plum: medallion('#8e2f55'),
    bubble: picture(80, 72, path(`M14,2 H66 Q78,2 78,14 V46 Q78,58 66,58 H38 L28,70 27,58 H14 Q2,58 2,46 V14 Q2,2 14,2Z`,
      edged('#fffaf0', bronze, 2.5)), [42, 18, 20, 22]),
    selected: picture(112, 112, rect(5, 5, 102, 102, 18, outline('#ffe9a0', 10, .4))
      + rect(5, 5, 102, 102, 18, outline('#7a3510', 7.5))
      + rect(5, 5, 102, 102, 18, outline('#ffc93c', 4.5))
      + rect(4, 4, 104, 104, 19, outline('#fff6cf', 1.2)), [40, 40, 32, 32]),
    selected_round: picture(112, 112, circle(56, 56, 49, outline('#ffe9a0', 12, .4)) + circle(56, 56, 49, outline('#7a3510', 8.5))
      + circle(56, 56, 49, outline('#ffc93c', 5.5)) + circle(56, 56, 51, outline('#fff6cf', 1.2))),
    star: star(edged('url(#star)', '#8b4a12', 2)),
    star_off: star('fill="#8b8578" fill-opacity=".55" stroke="#4d4a43" stroke-opacity=".6" stroke-width="2"'),
    sys_icon_djbg0: niche,
    sys_icon_djbg1: cell(1),
    sys_icon_djbg2: cell(2),
    sys_icon_djbg3: cell(3),
    sys_icon_djbg4: cell(4),
    sys_icon_djbg5: cell(5),
    sys_icon_djbg6: cell(6),
    cell_empty: emptyCell,
  }),
};

pictureFiles({ 'icon/hero1/wj_tab_bg.png': kit.bar_bottom });
