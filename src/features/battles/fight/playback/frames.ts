/** What the playback of a battle is handed for each frame: one act, with all that it changes. */
import type { PlayerType } from '../../../land/actors/EntityConst.ts';

/** A change of one of a hero's values, by its `EFightAttrType`. */
export interface AttrChange {
  key: number;
  val: number;
}

/** The effects of a skill: on who acts, and on whom it hits. */
export interface SkillEffects {
  atkGroup?: string[];
  hitGroup?: string[];
}

/** What an act changes for one hero. */
export interface TargetChanges {
  id: number;
  /** One entry for each key. */
  changes: AttrChange[];
}

/** One use of a skill, or changes without one. */
export interface FrameAttkInfo {
  /** Who acts: a hero or an animal (`ERoundObjType`), by its id and side. */
  atkObjType: number;
  atkId: number;
  playerType: PlayerType;
  /** The other side. */
  enemyType: PlayerType;
  /** How the act came about (`ERoundAtkType`). */
  atkType: number;
  /** 0 for changes without a skill; the next four come with skills only. */
  skillId: number;
  /** The skeleton's animation. */
  atkAct?: string;
  /** Where the attacker strikes from (`EFightAtkType`), and how far he stays off it. */
  atkActInfo?: { atkType: number; offset: number };
  /** How the damage is split over the blows. */
  frameInfo?: { count: number; type: number; param: number };
  effectInfo?: SkillEffects;
  /** What changes for the hero who acts; animals have nothing to lose. */
  own: AttrChange[];
  /** The others, on the other side and on his own. The last enemy is the one whom he faces. */
  enemies: TargetChanges[];
  friends: TargetChanges[];
}

/** What one buff does to the hero that carries it. */
export interface FrameBuffInfo {
  /** The same from the buff's start to its end. */
  onlyId: number;
  /** Who carries it. */
  tagId: number;
  tagType: PlayerType;
  tagBuffId: number;
  /** What happens to it (`EBuffExeType`). */
  tagExeType: number;
  /** Who cast it. */
  atkId: number;
  atkType: PlayerType;
  tagAttrGroup: AttrChange[];
}
