export { ActivityArea } from './ActivityArea.ts';
export { CityCtrl } from './CityCtrl.ts';
export { CityMainActBtn } from './CityMainActBtn.ts';
export { CityMainUi } from './CityMainUi.ts';
export { CTUiRenIt } from './CTUiRenIt.ts';
export { JingJieShowTaskUi } from './JingJieShowTaskUi.ts';
export { Trainee } from './Trainee.ts';
export { WoodenMan } from './WoodenMan.ts';
