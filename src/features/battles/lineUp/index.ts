export { ComEmbattleCtrl } from './ComEmbattleCtrl.ts';
export { EmbattleCtrl } from './EmbattleCtrl.ts';
