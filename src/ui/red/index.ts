export { RedBindMgr } from './RedBindMgr.ts';
export { RedCtrl } from './RedCtrl.ts';
export { RedMgr } from './RedMgr.ts';
