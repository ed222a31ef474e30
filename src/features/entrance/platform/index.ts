export { PlatformCtrl } from './PlatformCtrl.ts';
export { PlatformMgr } from './PlatformMgr.ts';
export { StatisticsMgr } from './StatisticsMgr.ts';
