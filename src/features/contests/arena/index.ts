export { ArenaCtrl } from './ArenaCtrl.ts';
