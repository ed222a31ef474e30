export { GuildCtrl } from './GuildCtrl.ts';
