/** What follows an attack: changes that no blow brings, in the order in which the report tells them. */
import { EFightAttrType, NBonesActNameGroup } from '../../../land/actors/EntityConst.ts';
import { EAttrType, type FloatKind } from '../../../land/actors/NFightFloatConst.ts';
import { tween } from '../../../../engine/tween.ts';
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { g } from '../../../../core/g.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { angerEffects, lightning } from '../field/SkillPreloads.ts';
import { FightModel } from '../FightModel.ts';
import { playDeadSpecial, removeActor } from './deaths.ts';
import { playEffect } from './effects.ts';
import type { RoundFightAiMgr } from './RoundFightAiMgr.ts';
import { markUnyielding, type Target, valueOf } from './targets.ts';
import { say, sayAngerLost, sayUnyielding } from './words.ts';

const Key = EFightAttrType;
const scorched = 1010018;
/** Lightning strikes so long after its effects have begun, in ms at speed 1. */
const lightningTime = 1450;

/** Three heroes say, each in his own word, that they go after somebody. */
const hunters: Record<number, FloatKind | undefined> = {
  205030: EAttrType.kindness, 105050: EAttrType.saving, 105060: EAttrType.hunted,
};

/** What a key does to whom it is told of, apart from what only targets can suffer. */
type Change = (actor: BonesActor, value: number, playback: RoundFightAiMgr) => void;

export function changeAnger(actor: BonesActor, value: number): void {
  actor.changeAnger(value);
  if (value > 0) say(actor, EAttrType.addAngle, value);
  else sayAngerLost(actor, value);
  playEffect(value > 0 ? angerEffects.up : angerEffects.down, actor);
}

/** Healing passes by those who stand without hit points. */
export function changeHp(actor: BonesActor, value: number, loss: FloatKind = EAttrType.cutHp): void {
  if (value > 0 && !actor.isUnyield) {
    actor.addCurHp(value);
    say(actor, EAttrType.addHp, value);
  } else if (value < 0) {
    say(actor, loss, value);
    actor.skillCutHp(-value);
    if (actor.getIsDead()) g.RoundFightAiMgr.removeExceptionalActor(actor);
  }
}

/** His life no longer hangs on a thread. */
export function holdOn(actor: BonesActor, value: number): void {
  actor.isBlh = false;
  say(actor, EAttrType.blhHp);
  actor.updateFightAttri('curHp', value);
  say(actor, EAttrType.addHp, value);
}

const sayChange = (raised: FloatKind, lowered: FloatKind): Change => (actor, value) => say(actor, value ? raised : lowered);

/** For all. */
const changes: Record<number, Change | undefined> = {
  [Key.anger]: changeAnger,
  [Key.otherHp]: (actor, value) => changeHp(actor, value),
  [Key.unyield]: (actor, value, { frame }) => {
    if (value === 1 && (!frame!.skillId || actor === g.RoundFightAiMgr.attacker)) markUnyielding(actor);
  },
  [Key.redCg]: sayChange(EAttrType.reduceHurt, EAttrType.sRedHurt),
  [Key.hurtCg]: sayChange(EAttrType.addHurt, EAttrType.sAddHurt),
  [Key.blhHp]: holdOn,
};

/** For who acts. */
const ownChanges: typeof changes = {
  ...changes,
  [Key.hideAnger]: (actor, value) => actor.changeAnger(value),
  [Key.beHunt]: actor => {
    const word = hunters[actor.getFightAttri('baseId')!];
    if (word !== undefined) say(actor, word);
  },
  [Key.xjyHurt]: (actor, value) => {
    say(actor, EAttrType.cutHp, value);
    playEffect(scorched, actor);
  },
  [Key.immune_all_damage]: actor => say(actor, EAttrType.invincible),
};

/** For the others. What came with the blows of a skill has landed by now. */
const othersChanges: typeof changes = {
  ...changes,
  [Key.shareHp]: (actor, value, { frame }) => {
    if (!frame!.skillId) changeHp(actor, value, EAttrType.shareHp);
  },
  [Key.linkHt]: (actor, value, { frame }) => {
    if (!frame!.skillId) changeHp(actor, value, EAttrType.linkHt);
  },
  [Key.setAnger]: (actor, value) => actor.updateFightAttri('anger', value),
  [Key.setMaxHp]: (actor, value) => actor.updateFightAttri('maxHp', value),
  [Key.setCurHp]: (actor, value) => actor.updateFightAttri('curHp', value),
  [Key.wdHurt]: (actor, value) => {
    if (value >= 0) return;
    changeHp(actor, value, EAttrType.wdHurt);
    // It kills whatever he has left, unless something keeps him on his feet.
    if (!actor.isUnyield && !actor.isDeadUseSkill && !actor.isBlh) g.RoundFightAiMgr.removeExceptionalActor(actor);
  },
};

/** Answers how long the battle has to wait for it, in ms. */
export function applyChanges(playback: RoundFightAiMgr): number {
  const { frame, attacker } = playback;
  if (!frame) return 0;
  if (attacker && !attacker.isDestroy()) {
    for (const { key, val } of frame.own) ownChanges[key]?.(attacker, val, playback);
    sayUnyielding(attacker);
  }
  let delay = 0;
  for (const target of [...playback.allies, ...playback.targets].reverse()) {
    const actor = present(playback, target);
    if (!actor) continue;
    for (const { key, val } of target.changes) {
      if (key === Key.lgnHurt && val < 0) delay = Math.max(delay, strikeLightning(actor, val));
      else othersChanges[key]?.(actor, val, playback);
    }
    sayUnyielding(actor);
  }
  return delay;
}

/** Who has fallen takes part only if he is brought back. */
function present({ attacker, allies }: RoundFightAiMgr, target: Target): BonesActor | undefined {
  const { actor } = target;
  if (actor && !actor.isDestroy() && !actor.getIsDead()) return actor;
  if (valueOf(target.changes, Key.revive) === undefined) return undefined;
  if (actor) removeActor(actor);
  attacker?.playSkill(NBonesActNameGroup.atk);
  target.actor = g.EntityMgr.fightActorRevive(target.group, target.id);
  // Who calls back a friend says it himself.
  if (target.actor) say(attacker && allies.includes(target) ? attacker : target.actor, EAttrType.revive);
  return target.actor;
}

/** It strikes when its effects have gathered, or at once while they aren't there yet. */
function strikeLightning(actor: BonesActor, value: number): number {
  const animations = lightning.effects.map(id => g.FightCtrl.getEffectData(id)?.ani_id ?? 0);
  const isReady = animations.every(id => id && g.GlobalCtrl.isAniExist(id));
  if (!isReady) {
    for (const id of animations) if (id) g.GlobalCtrl.preLoadAniRes(id, EResHttpItemType.roundFightEft);
    hitByLightning(actor, value);
    return 0;
  }
  for (const id of lightning.effects) playEffect(id, actor);
  g.SoundMgr.playSkillSound(FightModel.getSkillSoundUrl(lightning.sound, g.GlobalCtrl.curSpeedIndex));
  const delay = Math.floor(lightningTime / g.GameConfig.globalSpeed);
  tween(actor).wait(delay).call(hitByLightning, undefined, actor, value);
  return delay;
}

function hitByLightning(actor: BonesActor, value: number) {
  say(actor, EAttrType.cutHp, value);
  actor.skillCutHp(-value);
  if (!actor.getIsDead()) return actor.playHit();
  g.RoundFightAiMgr.forget(actor);
  playDeadSpecial(actor);
}
