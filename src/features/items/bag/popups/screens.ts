export { BagBUseUi, BagDbComUi, BagSGUi } from './CountPopups.ts';
export { BagAlertUi, BagSSUi } from './EquipmentSale.ts';
export { BagGfSUi, BagGIRen } from './GiftChoice.ts';
export { BagSJRen, BagSJSUi } from './GiftContents.ts';
