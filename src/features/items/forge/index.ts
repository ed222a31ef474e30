export { CombCtrl } from './CombCtrl.ts';
export { TianGongLuCtrl } from './workshop/TianGongLuCtrl.ts';
