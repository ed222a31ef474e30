/** The bag: the shelves on which things lie, and the icons of its pages. */
import { picture, rect, tone } from '../../draw.ts';
import { down } from '../../palette.ts';
import { sheet } from '../../register.ts';
import { tabPictures } from '../home/mainBars.ts';

/** A board seen from the front, with what lies on it in its light. It goes on from cell to cell. */
const shelf = picture(32, 18, down('board', [0, '#d9b583'], [.25, '#b98a55'], [1, '#8a5f36']) + down('under', [0, '#5d3217', .28], [1, '#5d3217', 0])
  + rect(0, 10, 32, 8, 0, tone('url(#under)')) + rect(0, 2, 32, 9, 0, tone('url(#board)')) + rect(0, 2, 32, 1.4, 0, tone('#fff0cc', .8))
  + rect(0, 0, 32, 2, 0, tone('#5d3217', .12)), [8, 4, 16, 10]);

sheet('backpack', { bag_shelf: shelf });

tabPictures({ beibao_tab_dj: 'knapsack', beibao_tab_sp: 'shatter', fb_tab_zbfb01: 'breastplate', jzxt_tab_jz01: 'rune-stone' });
