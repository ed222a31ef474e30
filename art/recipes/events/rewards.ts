/** Pages of rewards for what was paid and spent. */
import { blossoms, maples, raised } from '../shops/welfare.ts';
import { eventPage } from './pages.ts';

// Registers four pages through eventPage, which calls the landscape function again for each of
// three cuts, so its arguments are fixed numbers.
eventPage('swingGift/ljxf', '散玉有礼', 'two-coins', () => raised('autumn', 33, 330, maples));
eventPage('swingGift/sxhl', '升星贺礼', 'stars-stack', () => raised('spring', 41, 330, blossoms));
eventPage('swingGift/ljcz', '累充有礼', 'cut-diamond', () => raised('autumn', 37, 330, maples));
eventPage('desenoActivity/tnsp', '穹衡碎片', 'crystal-shine', () => raised('night', 41, 250));
