/** Gifts of the first days and of the weekends, and a dress that is offered for a few days. */
import type { Picture } from '../../draw.ts';
import { pictureFiles, sheet } from '../../register.ts';
import { cast } from '../icons.ts';
import { page, vista } from '../backgrounds.ts';
import { jadeCave } from '../shops/recharge.ts';
import { blossoms, lamps, maples, raised } from '../shops/welfare.ts';
import { silk } from '../words.ts';
import { eventPage } from './pages.ts';

// Registers six event pages, each from a path, a title, a sign and a function that paints its
// ground, and then a title and three window pictures cut out of full landscapes.
eventPage('desenoActivity/zzlc', '征战累充', 'cut-diamond', () => raised('dusk', 61, 330, lamps));
eventPage('desenoActivity/lshl', '灵石豪礼', 'two-coins', () => raised('autumn', 62, 330));
eventPage('desenoActivity/sjhl', '升级豪礼', 'growth', () => raised('spring', 63, 330, blossoms));
eventPage('desenoActivity/lbqg', '礼包抢购', 'swap-bag', () => raised('autumn', 64, 330, maples));
eventPage('desenoActivity/mzfl', '每周福利', 'calendar', () => raised('spring', 65, 240, blossoms));
eventPage('desenoActivity/jthl', '积天豪礼', 'stairs-goal', () => raised('snow', 66, 330, lamps));

/** A view out of a landscape, in a window. */
const view = ({ body }: Picture, x: number, y: number, width: number, height: number): Picture => ({ width: 720, height: 1560, body, part: [x, y, width, height] });

sheet('swingGift', { jade_again_title: silk('仙玉加倍') });

// Each window keeps the landscape at its full size and shows only a part of it. All three are
// centred on a width of 720, as in 48 + 624 + 48. The diamond spans 290 to 430 and 480 to 620, so
// it lies wholly inside its window, which starts at 80, 420.
pictureFiles({
  'ui/desenoActivity/xh_bg_pfzg1.png': () => view(raised('spring', 67, 330, blossoms), 30, 280, 660, 560),
  'ui/swingGift/xh_bg_xcsc.png': () => view(jadeCave(), 48, 590, 624, 520),
  'ui/desenoActivity/cj_bg_cz.png': () => view(page(vista('dawn', 68).body + cast('cut-diamond_gold', 290, 480, 140)), 80, 420, 560, 300),
});
