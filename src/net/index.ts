export { NetMgr } from './NetMgr.ts';
