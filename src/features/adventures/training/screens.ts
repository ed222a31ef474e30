export { EpncRndr, EpncUi } from './EpncUi.ts';
export { ZhuZhenUi } from './ZhuZhenUi.ts';
