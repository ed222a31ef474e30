/** What lies on a fighter, as small signs over its head: burdens on red, help on green. */
import { edged, outline, picture, type Picture, rect, symbol, tone } from '../../draw.ts';
import { sheet } from '../../register.ts';

const side = 24;

const sign = (ground: string, rim: string) => (shape: string): Picture => picture(side, side,
  rect(1, 1, side - 2, side - 2, 6, edged(ground, rim, 1.5)) + rect(2.5, 2.5, side - 5, 9, 4, tone('#fff', .14))
  + rect(1.5, 1.5, side - 3, side - 3, 5.5, outline('#10181c', 1, .35)) + symbol(shape, 3.5, 3.5, side - 7, '#fff6dc'));

const burdens = {
  stun: 'star-struck', sleep: 'night-sleep', fear: 'terror', freeze: 'snowflake-1', numb: 'electric', silence: 'silenced', seal: 'padlock',
  confuse: 'misdirection', taunt: 'shouting', burn: 'flame', slow: 'snail', weak: 'sword-break', mark: 'falling-star',
};
const helps = {
  spring: 'sprout', shield: 'magic-shield', strong: 'broadsword', tough: 'upgrade', ward: 'round-shield', guard: 'backup', thorns: 'spiked-shield',
  stand: 'mountains',
};

const signs = (shapes: Record<string, string>, paint: (shape: string) => Picture) =>
  Object.fromEntries(Object.entries(shapes).map(([name, shape]) => [`buff_${name}`, paint(shape)]));

sheet('fightui', { ...signs(burdens, sign('#8d2c22', '#f0b98a')), ...signs(helps, sign('#1f6a58', '#b9ecc9')) });
