export { CityCtrl } from './CityCtrl.ts';
export { CityMainActBtn } from './CityMainActBtn.ts';
export { CityMainUi } from './CityMainUi.ts';
export { GuideCtrl } from './GuideCtrl.ts';
export { MainUpUi } from './MainUpUi.ts';
export { SettingCtrl } from './SettingCtrl.ts';
export { SystemSettingUi } from './SystemSettingUi.ts';
export { Trainee } from './Trainee.ts';
