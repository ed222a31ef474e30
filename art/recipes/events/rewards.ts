/** Pages of rewards for what was paid and spent. */
import { blossoms, lamps, raised } from '../shops/welfare.ts';
import { eventPage } from './pages.ts';

eventPage('swingGift/ljxf', '散玉有礼', 'two-coins', () => raised('autumn', 33, 330, lamps));
eventPage('swingGift/sxhl', '升星贺礼', 'stars-stack', () => raised('dawn', 41, 330, blossoms));
eventPage('swingGift/ljcz', '累充有礼', 'cut-diamond', () => raised('spring', 37, 330, blossoms));
eventPage('desenoActivity/tnsp', '穹衡碎片', 'crystal-shine', () => raised('night', 41, 250));
