export { DisconnectUi, ReconnectUi } from './DisconnectUi.ts';
export { LoginBgUi } from './LoginBgUi.ts';
export { LoginCtrl } from './LoginCtrl.ts';
export { LoginUi } from './LoginUi.ts';
export { PlatformMgr } from './PlatformMgr.ts';
export { SelectServerUi } from './SelectServerUi.ts';
export { StatisticsMgr } from './StatisticsMgr.ts';
