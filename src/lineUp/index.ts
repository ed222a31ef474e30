export { EmbattleCtrl } from './EmbattleCtrl.ts';
