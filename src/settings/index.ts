export { SettingCtrl } from './SettingCtrl.ts';
export { SystemSettingUi } from './SystemSettingUi.ts';
