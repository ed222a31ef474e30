export { AcvCtrl } from './AcvCtrl.ts';
export { ZhanLingGridItem } from './ZhanLingGridItem.ts';
