export { MainUpUi } from './MainUpUi.ts';
export { RollNotices } from './RollNotices.ts';
