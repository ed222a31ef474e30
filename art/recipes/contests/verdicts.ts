/** Who has won a battle, and who has lost it: seals that lists of battles set beside both. */
import { brush, circle, edged, outline, picture, type Picture, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { sheet } from '../../register.ts';

const seal = (word: string, ground: string, rim: string): Picture => picture(64, 64,
  circle(32, 34, 28, tone(colours.night, .3)) + circle(32, 32, 28, edged(ground, rim, 3)) + circle(32, 32, 23.5, outline('#fff2c9', 1.4, .5))
  + brush(word, 32, 45, 38, `text-anchor="middle" ${tone('#fff6dc')}`));

sheet('common2', { lt_icon_1sheng: seal('胜', '#b0361f', 'url(#gold)'), lt_icon_2bai: seal('败', '#6b7a7e', '#c4ccca') });
