export { OpenSceneNode } from './OpenSceneNode.ts';
