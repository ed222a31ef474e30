export { SevenLoginCtrl } from './calendar/SevenLoginCtrl.ts';
export { MxActCtrl } from './firstTasks/MxActCtrl.ts';
export { BnqdCtrl } from './halfYear/BnqdCtrl.ts';
export { CGCtrl } from './onlineGifts/CGCtrl.ts';
export { BackRwdCtrl } from './returning/BackRwdCtrl.ts';
