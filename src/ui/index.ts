export { CustomImage } from './CustomImage.ts';
export { ItemSlot } from './ItemSlot.ts';
export { PropsCtrl } from './PropsCtrl.ts';
export { RedBindMgr } from './RedBindMgr.ts';
export { RedMgr } from './RedMgr.ts';
export { TabButton1 } from './TabButton1.ts';
export { TipsCtrl } from './TipsCtrl.ts';
export { UiTabRenderer15 } from './UiTabRenderer15.ts';
