export { ItemSlot } from './ItemSlot.ts';
export { PropsCtrl } from './PropsCtrl.ts';
