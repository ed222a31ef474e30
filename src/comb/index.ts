export { CombCtrl } from './CombCtrl.ts';
export { TianGongLuCtrl } from './TianGongLuCtrl.ts';
