export { AnimationNode } from './AnimationNode.ts';
export { BonesAni } from './BonesAni.ts';
export { BonesMgr } from './BonesMgr.ts';
export { McMgr } from './McMgr.ts';
