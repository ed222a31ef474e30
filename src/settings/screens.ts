export { SystemSettingUi } from './SystemSettingUi.ts';
