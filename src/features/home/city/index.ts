export { ActivityArea } from './activities/ActivityArea.ts';
export { CityMainActBtn } from './activities/CityMainActBtn.ts';
export { CityCtrl } from './CityCtrl.ts';
export { CityMainUi } from './CityMainUi.ts';
export { Trainee } from './court/Trainee.ts';
export { WoodenMan } from './court/WoodenMan.ts';
export { CTUiRenIt } from './CTUiRenIt.ts';
export { JingJieShowTaskUi } from './JingJieShowTaskUi.ts';
