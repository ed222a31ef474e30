export { ComHeroHeadSlot } from './ComHeroHeadSlot.ts';
export { HeadSlot } from './HeadSlot.ts';
export { HeroHeadSlot } from './HeroHeadSlot.ts';
