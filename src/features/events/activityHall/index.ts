export { DesenoActivityCtrl } from './DesenoActivityCtrl.ts';
