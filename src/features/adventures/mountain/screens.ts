export { YsEctAdvUi, YsEctZlRen, YsEctZlUi } from './passScreens.ts';
export { YsEctKcUi } from './YsEctKcUi.ts';
export { YsEctSlot } from './YsEctSlot.ts';
export { YsEctUi } from './YsEctUi.ts';
