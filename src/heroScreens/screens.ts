export { HAttRsUi } from './results/HAttRsUi.ts';
export { HeroItemRemderer } from './HeroItemRemderer.ts';
export { HeroMainUi } from './HeroMainUi.ts';
export { HeroResonanceGroupUi } from './HeroResonanceGroupUi.ts';
export { HeroSystemUi } from './HeroSystemUi.ts';
