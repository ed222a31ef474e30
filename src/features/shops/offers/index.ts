export { SongliGifCtrl } from './SongliGifCtrl.ts';
export { SuperVipCtrl } from './SuperVipCtrl.ts';
