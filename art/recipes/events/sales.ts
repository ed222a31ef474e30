/** Pages of what events sell: packs beside a hero, and markets. */
import { blossoms, lamps, raised } from '../shops/welfare.ts';
import { eventPage } from './pages.ts';

// Registers seven pages through eventPage, each with its title, its tab's sign and a landscape
// function that is called once for each cut.
eventPage('swingGift/xshl', '限时好礼', 'present', () => raised('dusk', 45, 200, lamps));
eventPage('swingGift/sqth', '神器特惠', 'broadsword', () => raised('ember', 46, 200));
eventPage('swingGift/yslb', '玉石特惠', 'gems', () => raised('night', 47, 200));
eventPage('swingGift/szlb', '时装礼包', 'robe', () => raised('spring', 48, 200, blossoms));
// From here on the third number is 330, where the pages above have 200.
eventPage('swingGift/zqbg', '珍奇宝阁', 'painted-pottery', () => raised('snow', 49, 330, lamps));
eventPage('swingGift/xssd', '限时商市', 'shop', () => raised('dawn', 50, 330, lamps));
eventPage('swingGift/wjsx', '升星有礼', 'stars-stack', () => raised('night', 51, 330, lamps));
