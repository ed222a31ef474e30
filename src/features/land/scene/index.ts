export { OpenSceneNode } from './OpenSceneNode.ts';
export { SceneMgr } from './SceneMgr.ts';
export { HgRealTimeAiMgr } from '../idleFight/HgRealTimeAiMgr.ts';
