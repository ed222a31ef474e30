export { GzlActUi, GzlUi } from './GzlUi.ts';
export { ZhanLingAdvZl2Ui, ZhanLingAdvZlUi } from './ZhanLingAdvZlUi.ts';
export { ZhanLingUi } from './ZhanLingUi.ts';
