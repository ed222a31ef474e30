export { ExchangeResult } from './ExchangeResult.ts';
export { FightCountItem } from './FightCountItem.ts';
export { FightCountUi } from './FightCountUi.ts';
export { FightExchangSuccessUi } from './FightExchangSuccessUi.ts';
export { FightFailUi } from './FightFailUi.ts';
export { FightSuccessItem } from './FightSuccessItem.ts';
export { FightSuccessUi } from './FightSuccessUi.ts';
export { GardenYield } from './GardenYield.ts';
