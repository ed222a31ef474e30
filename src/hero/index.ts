export { HeroCtrl } from './HeroCtrl.ts';
export { StandingHero } from './StandingHero.ts';
