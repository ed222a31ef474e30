export { GoodsRndr } from './GoodsRndr.ts';
export { ItemBarSlot } from './ItemBarSlot.ts';
export { ItemOneRenderer } from './ItemOneRenderer.ts';
export { ItemSlot } from './ItemSlot.ts';
export { MoneyButton } from './MoneyButton.ts';
export { PropsCtrl } from './PropsCtrl.ts';
export { BagGAwIRen, BagGAwIRen2, BagGAwIRen3, CommonItemRen } from './rows.ts';
export { SmallIcon } from './SmallIcon.ts';
