export { AlertCtrl } from './AlertCtrl.ts';
export { BagItemDropOutNode } from './BagItemDropOutNode.ts';
export { ChangePowerCtrl } from './ChangePowerCtrl.ts';
export { ChangePowerUi } from './ChangePowerUi.ts';
export { ComNormalAlertUi } from './ComNormalAlertUi.ts';
export { FloatTips } from './FloatTips.ts';
