// The land, and who walks on it.
export { SceneMap } from './SceneMap.ts';
export { GhostActor } from '../hangupFight/GhostActor.ts';
export { HangupHeroActor } from '../hangupFight/HangupHeroActor.ts';
