export { SerItem, ServiceUi } from './ServiceUi.ts';
export { ChangeNameUi, CommitBugUi, ServiceWelfareUi } from './popups.ts';
export { FigureShow } from './FigureShow.ts';
export { SettingTabUi } from './SettingTabUi.ts';
export { SettingUi } from './SettingUi.ts';
export { SystemSettingUi } from './SystemSettingUi.ts';
export { LookCell, LookRow } from './looks/LookRow.ts';
