export { HeroCtrl } from './HeroCtrl.ts';
export { HeroFilterBaseComp } from './HeroFilterBaseComp.ts';
export { HeroItemRdBase } from './HeroItemRdBase.ts';
export { HeroFilterRelife, HeroFilterUpStar } from './resolve/filters.ts';
export { StandingHero } from './StandingHero.ts';
