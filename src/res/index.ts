export { AnimationNode } from './AnimationNode.ts';
export { BonesAni } from './BonesAni.ts';
export { BonesMgr } from './BonesMgr.ts';
export { LoadCtrl } from './LoadCtrl.ts';
export { LoadUi } from './LoadUi.ts';
export { McMgr } from './McMgr.ts';
export { ResMgr } from './ResMgr.ts';
export { SoundMgr } from './SoundMgr.ts';
