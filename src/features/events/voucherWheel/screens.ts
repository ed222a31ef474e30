export { VoucherWheelLogRndr, VoucherWheelUi } from './VoucherWheelUi.ts';
