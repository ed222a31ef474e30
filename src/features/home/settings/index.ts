export { SettingCtrl } from './SettingCtrl.ts';
