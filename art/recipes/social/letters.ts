/** Letters come as paper cranes over the morning mist; the mailbox lists them on paper. */
import { at, brush, circle, edged, ellipse, line, outline, path, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { heaven, inThree, land, moods, page } from '../backgrounds.ts';
import { type Cast, cast } from '../icons.ts';
import { tabPictures } from '../home/mainBars.ts';
import { cloud, ridge } from '../scenery.ts';

const { gilt, night } = colours;

const cranes = [[92, 760, 84, -8], [232, 690, 48, 6], [470, 900, 96, 8], [402, 740, 40, -10], [330, 1010, 60, -6], [600, 730, 54, 4]]
  .map(([x, y, size, turn]) => at(x, y, circle(size / 2, size / 2, size * .9, tone('url(#glow)', .5)) + cast('paper-crane_silver', 0, 0, size), `rotate(${turn})`)).join('');

const morning = (): Picture => {
  const [far, high, middle, low, shore] = land(moods.dawn, 37);
  return page(heaven(moods.dawn, 470, 560)
    + ridge({ ...far, y: 820, rise: 320, rough: .57, depth: 160 }) + cloud(150, 640, 1.7, .85) + cloud(620, 560, 1.6, .8)
    + ridge({ ...high, y: 920, rise: 290, depth: 200, pines: 6, towers: [[560, .9]] }) + cloud(380, 820, 2.2, .85)
    + ridge({ ...middle, y: 1060, rise: 230, rough: .53, depth: 220, pines: 12 }) + cloud(120, 990, 2.3, .8)
    + ridge({ ...low, y: 1230, rise: 180, rough: .5, depth: 200, pines: 16 }) + cloud(570, 1170, 2.5, .7)
    + ridge({ ...shore, y: 1430, rise: 110, rough: .5, pines: 9 }) + cranes);
};

pictureFiles(inThree('ui/email', morning, { middle: 'emailBg', up: 'emailBgUp', down: 'emailBgDown' }));
tabPictures({ email_tab_icon0: 'scroll-unfurled', email_tab_icon1: 'envelope' });

const blossom = (x: number, y: number, size: number): string => at(x, y, [0, 72, 144, 216, 288]
  .map(turn => `<g transform="rotate(${turn})">${ellipse(0, -size * .55, size * .8, size, tone('#d97a86', .55))}</g>`).join('') + circle(0, 0, size * .2, tone('#b8342a', .7)));

/** A sheet for a letter, with a ribbon at its left edge. */
const leaf = (id: string, light: string, deep: string, ribbon: string): Picture => picture(120, 100, down(id, [0, light], [1, deep])
  + rect(2, 4, 116, 95, 14, tone(night, .35)) + rect(2, 2, 116, 94, 14, edged(`url(#${id})`, 'url(#gold)', 2.5))
  + path('M4,16 Q4,4 16,4 H18 V94 H16 Q4,94 4,82Z', tone(ribbon)) + line('M20,4 V94', gilt, 1.6, 'opacity=".8"')
  + rect(6.5, 6.5, 107, 85, 10, outline('#fffdf2', 1.2, .8)), [40, 24, 56, 52]);

/** An envelope in a round frame: its seal is whole until it is read. */
const envelope = (symbol: Cast, ground: string, rim: string): Picture => picture(88, 88, circle(44, 47, 40, tone(night, .3))
  + circle(44, 44, 40, edged(ground, rim, 3.5)) + circle(44, 44, 40, tone('url(#shade)')) + circle(44, 44, 35, outline('#fff2c9', 1.4, .35)) + cast(symbol, 17, 16, 54));

/** A bough in ink at the foot of a letter, and the seal of who has signed it. */
const signature = picture(250, 130, `<g opacity=".3">${line('M250,112 Q190,98 150,104 Q96,112 40,78', '#6b5a43', 5)}${line('M176,101 Q160,70 122,58', '#6b5a43', 3.2)}${line('M104,105 Q84,116 58,116', '#6b5a43', 2.6)}</g>`
  + [[44, 78, 11], [70, 90, 8], [124, 58, 10], [148, 74, 8], [60, 116, 8], [92, 100, 6]].map(([x, y, size]) => blossom(x, y, size)).join('')
  + at(204, 52, rect(-29, -29, 58, 58, 7, tone('#b8342a', .86)) + rect(-24, -24, 48, 48, 4, outline('#fff1dc', 1.6, .8))
    + brush('飞书', 0, 9, 25, 'text-anchor="middle" fill="#fff1dc"'), 'rotate(-5)'));

sheet('email', {
  email_signature: signature,
  yj_bg_y4: leaf('letter', '#fffaf0', '#f2e3c0', '#b33524'),
  zmyj_come_bg_01: leaf('guildLetter', '#f3f8ef', '#cfe0cb', '#2b7464'),
  email_sealed: envelope('envelope_gold', '#a3402a', 'url(#gold)'),
  email_read: envelope('folded-paper_silver', '#6d7f80', '#dbe3e0'),
  email_none: picture(180, 146, ellipse(90, 136, 110, 12, tone(night, .3)) + `<g opacity=".85">${cast('paper-crane_silver', 30, 6, 120)}</g>`),
});
