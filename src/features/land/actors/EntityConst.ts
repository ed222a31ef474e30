/** What actors, battles and the idle campaign share: sides, directions, the keys of changes, and the names inside skeletons. */

/** The names of the animations inside skeletons. */
export const NBonesActNameGroup = {
  none: 'none',
  stand: 'stand',
  move: 'move',
  hit: 'hit',
  dead: 'dead',
  /** The attack of the animal that fights beside the heroes. */
  atkArtifact: 'attack',
  atk: 'attack1',
  skill: 'attack2',
  loop: 'loop',
  effect: 'effect',
  /** How a spirit animal enters its screens. */
  enter: 'enter',
} as const;

/** The attributes of actors that walk: `speed` in pixels a second. */
export const NAttrName = { speed: 'speed' } as const;

/** The names of the events inside skeletons' animations. */
export const NBoneFrameName = {
  /** A segment of the damage lands; its number counts from 1, its text is how the targets are moved. */
  atkHurt: 'atk',
  /** A segment of the healing lands. */
  treat: 'treat',
  /** Effects play on the targets: their ids as "1;2". */
  hitEffect: 'hit',
  /** The field shakes for so many ms. */
  shock: 'sho',
  /** Effects play on the friends. */
  treatEffect: 'tre',
  /** Lightning: every target flinches. */
  lgnEft: 'lgn',
} as const;

/** What an actor is. */
export const EActorType = {
  base: 0, mc: 1, bones: 2, monster: 3, move: 4, player: 5, major: 6, atkBase: 7, atkPlayer: 8, ghost: 9,
} as const;

/** The sign of an actor's horizontal scale: of frame animations, and of skeletons. */
export const EEntityDir = { left: -1, right: 1 } as const;
export const EBonesActorDir = { left: -1, right: 1 } as const;

/** Whether a frame animation looks up or down. */
export const EMovieClipDir = { none: 0, up: 1, down: 2 } as const;

/** The sides of a battle: attackers stand at the left and face right. */
export const EPlayerType = { attack: 1, defend: 2 } as const;
export type PlayerType = (typeof EPlayerType)[keyof typeof EPlayerType];

/** Who acts in a battle: a hero, or the animal beside the heroes. */
export const ERoundObjType = { none: 0, hero: 1, artifact: 2 } as const;

/** How an act came about; extra ones say so first. */
export const ERoundAtkType = { none: 0, attack: 1, addAtk: 2, addSkill: 3 } as const;

/**
 * Where an attacker strikes from: his own place, the middle of the field, beside the last target, at that one's height or below
 * it on the middle lines, or beside any target.
 */
export const EFightAtkType = { none: 0, self: 1, middle: 2, single: 3, horizontal: 4, vertical: 5, local: 6, random: 7 } as const;

/** How a hero strikes in the idle campaign. */
export const ELittleAtkType = { none: 0, close: 1, far: 2 } as const;

/** What an effect hangs on, whether it lies above or below it, and where. */
export const EEffectBindType = { hero: 1, scene: 2 } as const;
export const EEffectFloor = { up: 1, down: 2 } as const;
export const EEffectNodeType = {
  head: 1, middle: 2, foot: 3,
  /** In the scene: its middle, its edge, at the targets' place in several ways, at the attacker's own. */
  scCenter: 100, scOrder: 101, scHoriz: 102, scVert: 103, scSelf: 104, scVertOrder: 105,
} as const;

/** What happens to a buff: it ends, begins, takes effect, or failed to begin. */
export const EBuffExeType = { clear: 0, add: 1, timeEffect: 2, addFail: 3 } as const;

/** What follows when the party of the idle campaign has arrived: the next fight, the show before a boss, or his challenge. */
export const EMajorMoveExeType = { normal: 0, beforeAtk: 1, attack: 2 } as const;

/** The keys of the changes that a battle's report tells of heroes. */
export const EFightAttrType = {
  avoid: 1, hp: 2, crit: 3, anger: 4,
  /** Hit points outside of the blows: what a hero does to itself, heals that ride on a blow, ticks. */
  otherHp: 5,
  passive: 6, setMaxHp: 7, beHunt: 8, hideAnger: 9, invincible: 10, revive: 11, setAnger: 12, setCurHp: 13, deadUseSkill: 14,
  taoHp: 15, clearInvincible: 16, untreat: 17, unInvincible: 18, immunity: 19, clearImmunity: 20, clearPoison: 21, clearCont: 22,
  unyield: 23, shareHp: 24, lightning: 25, lgnHurt: 26, bufHp: 27, clearDeBuf: 28, suckHp: 29, bufAnger: 30, wdHurt: 31,
  wdBanRe: 32, xjyHurt: 33, hurtCg: 34, redCg: 35, ovDUSki: 36, linkHt: 37, missInv: 38, blhHp: 39, blhDie: 40, ftkill: 41,
  immune_all_damage: 42,
} as const;

/** Pixels a frame of a battle's hero who runs to his place. */
export const ACTOR_MOVE_SPEED = 5;
/** Where the pictures of skills' names lie. */
export const SKILL_NAME_PRE_PATH = 'assets/unpack/skillname/';
