export { DailyDungeonCtrl } from './DailyDungeonCtrl.ts';
