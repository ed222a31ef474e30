export { WarlordsCtrl } from './WarlordsCtrl.ts';
export { WarlordsKfCtrl } from './WarlordsKfCtrl.ts';
