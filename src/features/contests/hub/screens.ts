export { ContestEntry } from './ContestEntry.ts';
export { DouXianTaiMainUi } from './DouXianTaiMainUi.ts';
