export { FusionSpot } from './FusionSpot.ts';
export { HeroStars } from './HeroStars.ts';
export { HFuChUi } from './HFuChUi.ts';
export { HFuUi } from './HFuUi.ts';
export { HTranTip } from './HTranTip.ts';
