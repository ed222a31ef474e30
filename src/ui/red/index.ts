export { RedBindMgr } from './RedBindMgr.ts';
export { RedCtrl } from './RedCtrl.ts';
export { RedMark } from './RedMark.ts';
export { RedMgr } from './RedMgr.ts';
