export { DisconnectUi, ReconnectUi } from './DisconnectUi.ts';
export { GgSysUi, GgUi } from './GgSysUi.ts';
export { LoginBgUi } from './LoginBgUi.ts';
export { LoginCtrl } from './LoginCtrl.ts';
export { LoginUi } from './LoginUi.ts';
export { SelectServerUi } from './SelectServerUi.ts';
export { BigServerRender, ServerListUi, SmallServerRender } from './ServerListUi.ts';
