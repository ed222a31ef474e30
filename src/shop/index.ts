export { ShopCtrl } from './ShopCtrl.ts';
