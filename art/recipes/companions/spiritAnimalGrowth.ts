/** Marks and buttons where spirit animals grow. */
import { at, circle, line, picture, rect, symbol, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { stamp } from '../cells.ts';
import { arrow } from '../heroes/heroes.ts';
import { medallion } from '../kit.ts';
import { silk } from '../words.ts';

const { bronze } = colours;

sheet('spiritAnimal', {
  ls_talent: medallion('#9a6226', symbol('polar-star', 17, 16, 50, 'url(#snow)')),
  ls_before: arrow('scale(-1 1)'), ls_after: arrow(''),
  /** The steps of a star: the way along them, a step, one that is reached, and the star itself. */
  ls_way: picture(30, 12, rect(0, 0, 30, 12, 6, tone('#0b1a20', .8)), [8, 4, 14, 4]),
  ls_walked: picture(30, 12, rect(1.5, 1.5, 27, 9, 4.5, tone('url(#gold)')), [8, 4, 14, 4]),
  ls_step: picture(40, 40, circle(20, 20, 16, `fill="#20404a" stroke="${bronze}" stroke-width="3"`)),
  ls_reached: picture(40, 40, circle(20, 20, 16, 'fill="#2c8a62" stroke="url(#gold)" stroke-width="3"') + line('M12,20 l6,6 10,-12', '#fff8e6', 4)),
  ls_star: picture(40, 40, circle(20, 20, 18, 'fill="#b5432f" stroke="url(#gold)" stroke-width="3"') + symbol('round-star', 8, 7, 24, '#ffe9a0')),
  ls_awakened: silk('觉醒成功'),
  ls_topmost: picture(160, 100, at(80, 50, at(-47, -47, stamp('已满星', '#a3301f', 'cinnabar')), 'scale(1.5)')),
  ls_fullest: picture(94, 94, stamp('已满阶', '#a3301f', 'cinnabar')),
});
