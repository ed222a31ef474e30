/** What pages of draws have in common, and the pages behind 限时. */
import { ellipse, picture, tone } from '../../draw.ts';
import { colours } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { cast } from '../icons.ts';

/** Beside a draw: its rules, its chances, a wish. */
const medallion = (mark: Parameters<typeof cast>[0]) => picture(92, 92, ellipse(46, 48, 86, 86, tone(colours.night, .4)) + ellipse(46, 46, 84, 84, tone('#1d4450'))
  + `<circle cx="46" cy="46" r="40" fill="none" stroke="url(#gold)" stroke-width="4"/>` + cast(mark, 20, 20, 52));

sheet('desenoActivity', {
  draw_tips: medallion('tied-scroll_wood'), draw_award: medallion('medal_gold'), draw_record: medallion('crossed-swords_silver'),
  draw_wish: medallion('scroll-unfurled_rose'), draw_shop: medallion('shop_gold'),
});
