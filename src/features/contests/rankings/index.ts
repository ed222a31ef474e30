export { RankCtrl } from './RankCtrl.ts';
export { RankRwCtrl } from './RankRwCtrl.ts';
