export { PostRewardAskItem, PostRewardDispatchUi, PostRewardHeroItem } from './PostRewardDispatchUi.ts';
export { PostRewardMianUI } from './PostRewardMianUI.ts';
export { PostRewardTaskItem } from './PostRewardTaskItem.ts';
