export { RecruitCtrl } from './RecruitCtrl.ts';
