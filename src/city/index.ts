export { CityCtrl } from './CityCtrl.ts';
export { CityMainActBtn } from './CityMainActBtn.ts';
export { CityMainUi } from './CityMainUi.ts';
export { GuideCtrl } from './GuideCtrl.ts';
export { MainCtrl } from './MainCtrl.ts';
export { MainUpUi } from './MainUpUi.ts';
export { SettingCtrl } from './SettingCtrl.ts';
export { Trainee } from './Trainee.ts';
