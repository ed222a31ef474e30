export { ComHeroHeadSlot } from './ComHeroHeadSlot.ts';
export { HeadSlot } from './HeadSlot.ts';
export { HeroHeadSlot } from './HeroHeadSlot.ts';
export { HeroItemSlot } from './HeroItemSlot.ts';
export { HeroSealItemSlot } from './HeroSealItemSlot.ts';
export { RtSkill } from './RtSkill.ts';
export { ShenBingItemSlot } from './ShenBingItemSlot.ts';
export { YsItemSlot } from './YsItemSlot.ts';
