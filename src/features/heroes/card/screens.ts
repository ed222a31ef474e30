export { HeroSkRndr, HeroTips } from './HeroTips.ts';
