export { TabButton1 } from './TabButton1.ts';
export { UiTabRenderer15 } from './UiTabRenderer15.ts';
