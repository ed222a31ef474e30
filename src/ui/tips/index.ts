export { TipCard } from './TipCard.ts';
export { TipsCtrl } from './TipsCtrl.ts';
