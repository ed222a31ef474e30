export { ZhanLingGridItem } from './ZhanLingGridItem.ts';
