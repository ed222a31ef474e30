export { CityCtrl } from './CityCtrl.ts';
export { GuideCtrl } from './GuideCtrl.ts';
export { MainCtrl } from './MainCtrl.ts';
export { SettingCtrl } from './SettingCtrl.ts';
