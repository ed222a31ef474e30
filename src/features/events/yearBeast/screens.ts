export { ActBsSkRd, ActBsUi } from './ActBsUi.ts';
export { ActBsAw, ActBsAwRd, ActBsBf, ActBsBfRd, ActBsRank } from './popups.ts';
