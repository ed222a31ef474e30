export { OpenSceneNode } from './OpenSceneNode.ts';
export { SceneMgr } from './SceneMgr.ts';
