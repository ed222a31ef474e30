// The land, and who walks on it.
export { SceneMap } from './SceneMap.ts';
export { GhostActor } from '../idleFight/GhostActor.ts';
export { HangupHeroActor } from '../idleFight/HangupHeroActor.ts';
