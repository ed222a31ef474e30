export { GuideNameUi } from './GuideNameUi.ts';
export { GuideRoleLevUpItem, GuideRoleLevUpUi } from './GuideRoleLevUpUi.ts';
export { GuideStoryItem, GuideStoryUi } from './GuideStoryUi.ts';
