export { FightFloatMgr } from './floats/FightFloatMgr.ts';
export { RoundFightAiMgr } from './playback/RoundFightAiMgr.ts';
export { RoundFightNode } from './stage/RoundFightNode.ts';
