export { HeroFuseCtrl } from './HeroFuseCtrl.ts';
