export { HeroCtrl } from './HeroCtrl.ts';
export { HeroFilterBaseComp } from './filters/HeroFilterBaseComp.ts';
export { HeroItemRdBase } from './filters/HeroItemRdBase.ts';
export { HeroFilterRelife, HeroFilterUpStar } from './resolve/filters.ts';
export { StandingHero } from './figures/StandingHero.ts';
