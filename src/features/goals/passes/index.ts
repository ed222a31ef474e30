export { GzlCtrl } from './GzlCtrl.ts';
export { ZhanLingGridItem } from './ZhanLingGridItem.ts';
