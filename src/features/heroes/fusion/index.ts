export { FusionSpot } from './FusionSpot.ts';
export { HeroFuseCtrl } from './HeroFuseCtrl.ts';
export { HeroStars } from './HeroStars.ts';
