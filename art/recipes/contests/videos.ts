/** The hall of recorded battles: a strip of film for each battle, and what can be done with it. */
import { at, circle, edged, family, outline, path, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { sheetOf } from '../../tables.ts';
import { type Cast, cast } from '../icons.ts';

const { gilt, night } = colours;

const film = picture(108, 120, rect(1.5, 1.5, 105, 117, 14, edged('#fffaf0', '#cfae74', 2.5)) + rect(1.5, 1.5, 105, 42, 14, edged('url(#lacquer)', '#b98d4c', 2))
  + rect(2.5, 30, 103, 14, 0, tone('#1b3841')) + rect(2, 42, 104, 2, 0, tone('url(#gold)')) + rect(6, 48, 96, 66, 9, outline('#f1e2bf', 1.5)), [24, 48, 60, 44]);

const deed = (name: string, ground: string, fill = '#fff3d3'): Picture => picture(60, 60,
  circle(30, 32, 25, tone(night, .28)) + circle(30, 30, 25, edged(ground, 'url(#gold)', 3)) + circle(30, 30, 20.5, outline('#fff2c9', 1.2, .3))
  + symbol(name, 16, 16, 28, fill));

/** A small place beside the team; it may be closed. */
const place = (more = ''): Picture => picture(30, 30, circle(15, 15, 13, edged('#2d4a4e', '#b98d4c', 2)) + circle(15, 15, 9.5, outline(gilt, 1, .3)) + more);

/** Turns behind a result. */
const rays = picture(260, 260, Array.from({ length: 12 }, (_, index) =>
  at(130, 130, path('M-10,-40 L-26,-126 H26 L10,-40Z', tone('#f0c667', .34)), `rotate(${index * 30})`)).join('') + circle(130, 130, 44, tone('#f7e2a8', .5)));

/** God animals that stood by a team. */
const artefacts = Object.fromEntries(Object.keys(sheetOf('god_animal_data', '1')).map(id => [id, sheetOf<{ icon: Cast }>('item_data', 'get_data')[id].icon]));

sheet('video', {
  vd_rays: rays,
  vd_film: film,
  vd_share: deed('share', '#2f5a63'), vd_like: deed('hearts', '#a93322'), vd_keep: deed('round-star', '#7b6a4e', '#e8dfc4'),
  vd_kept: deed('round-star', '#9a6226', '#ffd76a'),
  vd_open: picture(24, 18, path('M4,4 H20 L12,15Z', edged('#a0713f', '#5d3217', 1.5))),
  ...family('ft', artefacts, icon => place(cast(icon, 6, 5.5, 18))),
  ftnull: place(), vd_lock: place(symbol('padlock', 8, 7.5, 14, '#d9c79a')),
  vd_rank: picture(40, 26, rect(0, 0, 40, 26, 13, tone(night, .82)) + rect(1, 1, 38, 24, 12, outline(gilt, 1, .35)), [13, 12, 14, 2]),
});
