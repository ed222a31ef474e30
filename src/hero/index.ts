export { HeroCtrl } from './HeroCtrl.ts';
