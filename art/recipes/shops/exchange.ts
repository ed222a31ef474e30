/** The exchange for coin: a handful, a bag and a chest, each on a card. */
import { edged, ellipse, glint, outline, picture, type Picture, rect, tone } from '../../draw.ts';
import { colours, down } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { type Cast, cast } from '../icons.ts';

const { night } = colours;

const card = ([from, to, rim]: string[], things: [mark: Cast, x: number, y: number, size: number][]): Picture => picture(184, 330,
  down(`ground${rim.slice(1)}`, [0, from], [.62, to], [1, '#fbf3df']) + rect(3, 6, 178, 321, 16, tone(night, .28)) + rect(3, 3, 178, 320, 16, edged(`url(#ground${rim.slice(1)})`, rim, 3.5))
  + rect(9, 9, 166, 308, 11, outline('#fffbe8', 1.5, .6)) + ellipse(92, 92, 176, 160, tone('url(#light)', .75)) + ellipse(92, 152, 130, 18, tone(night, .3))
  + things.map(([mark, x, y, size]) => cast(mark, x, y, size)).join('') + glint(40, 42, 9, '#fffbe2') + glint(146, 64, 12, '#fffbe2'));

sheet('taxesLevy', {
  tax_1: card(['#7cc3a4', '#cfe8d4', '#2c7a5e'], [['two-coins_gold', 40, 46, 104]]),
  tax_2: card(['#8cbbe0', '#d7e6f0', '#2f6596'], [['swap-bag_gold', 30, 34, 122]]),
  tax_3: card(['#e8b96a', '#f6e3b6', '#a0661c'], [['open-treasure-chest_gold', 22, 24, 140]]),
});
