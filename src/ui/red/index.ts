export { RedBindMgr } from './RedBindMgr.ts';
export { RedMgr } from './RedMgr.ts';
