export { ActBsSkRd, ActBsUi } from './ActBsUi.ts';
export { ActBsAw, ActBsAwRd, ActBsBf, ActBsBfRd, ActBsRank, ActBsRankRd } from './popups.ts';
