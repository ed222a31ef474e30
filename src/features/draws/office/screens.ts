export { GnrlMain } from './GnrlMain.ts';
export { GnrlHeroRndr } from './GnrlMth.ts';
export { GnrlPro, GnrlProItem, ProRndr } from './GnrlPro.ts';
export { GnrlShop, GnrlShopRndr, GnrlShopTip } from './GnrlShop.ts';
