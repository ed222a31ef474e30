/** What buffs do in a frame: they end, begin, take effect, or fail to begin. */
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { EBuffExeType, EFightAttrType, NBonesActNameGroup } from '../../../land/actors/EntityConst.ts';
import { EAttrType, type FloatKind } from '../../../land/actors/NFightFloatConst.ts';
import { g } from '../../../../core/g.ts';
import { EBuffActType } from '../../../../core/lists/FightConst.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { changeAnger, changeHp, holdOn } from './aftermath.ts';
import { playBuffEffect } from './effects.ts';
import type { AttrChange, FrameBuffInfo } from './frames.ts';
import type { RoundFightAiMgr } from './RoundFightAiMgr.ts';
import { markFlags, valueOf } from './targets.ts';
import { say, sayUnyielding } from './words.ts';

const Key = EFightAttrType;
const Type = EBuffActType;

/** The word that a buff begins with. */
const beginnings: Record<number, FloatKind | undefined> = {
  [Type.invincible]: EAttrType.invincible, [Type.poison]: EAttrType.poison, [Type.burn]: EAttrType.burn, [Type.dizzy]: EAttrType.dizzy,
  [Type.benumb]: EAttrType.benumb, [Type.silent]: EAttrType.silent, [Type.reduceHurt]: EAttrType.reduceHurt,
  [Type.addHurt]: EAttrType.addHurt, [Type.addRdcHurt]: EAttrType.addHurt, [Type.fightCtl]: EAttrType.fightCtl,
  [Type.adAtk]: EAttrType.adHit, [Type.exile]: EAttrType.exile, [Type.link]: EAttrType.link, [Type.confuse]: EAttrType.conf,
};

/** Marks beside the bars, where the build shows them. */
const marks: Record<number, { kind: 'addHurt' | 'weak'; aniId: number } | undefined> = {
  [Type.addHurt]: { kind: 'addHurt', aniId: 1010012 }, [Type.addRdcHurt]: { kind: 'addHurt', aniId: 1010012 },
  [Type.weak]: { kind: 'weak', aniId: 1010017 },
};

/** Protections whose effects stay until the next blow shows that they are gone. */
const lasting: readonly number[] = [Type.invincible, Type.hpInvincible, Type.poison, Type.freeCtl];
/**
 * Kept apart from the types above because the type alone does not decide: `end` leaves an effect
 * standing only if the buff is of a lasting type and its changes also carry one of these keys.
 */
const lastingKeys: readonly number[] = [Key.clearInvincible, Key.clearImmunity, Key.clearPoison];

/** `shownWords` are the pictures of words that others of the same frame have shown. */
export function playBuff(buff: FrameBuffInfo, shownWords: Set<string>): void {
  const actor = g.EntityMgr.getHeroById(buff.tagId, buff.tagType);
  // Nobody found, or nobody with a body left, means that the entry is dropped whole: no buff is
  // recorded, no word said, no hit points moved.
  if (!actor?.isExistBody()) return;
  const { clear, add, timeEffect, addFail } = EBuffExeType;
  const type = g.FightCtrl.getBuffActType(buff.tagBuffId);
  if (buff.tagExeType === clear) end(actor, type, buff);
  if (buff.tagExeType === add) startBuff(actor, type, buff, shownWords);
  if (buff.tagExeType === timeEffect) tick(actor, type, buff.tagAttrGroup);
  if (buff.tagExeType === addFail) fail(actor, buff.tagAttrGroup);
}

/**
 * Works in two halves. First the buff itself goes, with its effect, shock and mark, even from
 * someone dead; then what its end brings is applied, to the living only.
 */
function end(actor: BonesActor, type: number, buff: FrameBuffInfo) {
  const { tagAttrGroup } = buff;
  // Stands before the check on `removeBuff`, so he is unfrozen even if that call answers that
  // there was nothing to remove.
  if (type === Type.exile) actor.isFreeze = false;
  if (actor.removeBuff(type, buff)) {
    // The effect stays on and only the type is noted. Taking the effect away is then left to
    // `drop`, which `refreshBuffs` calls before a blow.
    if (lasting.includes(type) && tagAttrGroup.some(({ key }) => lastingKeys.includes(key))) actor.nextHitBuffType = type;
    else actor.removeBuffEffect(type);
    if (type === Type.confuse) actor.hStopBodyShock();
    if (marks[type]) actor.setStatusMark(marks[type].kind);
  }
  // Asked once, before the loop: if one change kills him, those after it in the list are still
  // applied.
  if (actor.getIsDead()) return;
  for (const { key, val } of tagAttrGroup) {
    if (key === Key.otherHp) changeHp(actor, val);
    if (key === Key.clearCont) say(actor, EAttrType.clearCont);
    if (key === Key.anger) changeAnger(actor, val);
    if (key === Key.clearDeBuf) say(actor, EAttrType.clear);
  }
}

/**
 * Callers must pass the same `shownWords` for all buffs of a frame, since it is filled here. If
 * three fighters get buffs with one picture, the first says it and adds it to the set, and the
 * other two find it there and stay silent.
 */
export function startBuff(actor: BonesActor, type: number, buff: FrameBuffInfo, shownWords: Set<string>) {
  const { tagBuffId, tagAttrGroup } = buff;
  // A second buff of a type whose effect is already showing adds no second effect, but it is still
  // recorded and its words are still said.
  if (!actor.isBuffEffectExist(type)) {
    for (const row of (g.FightCtrl.getBuffEffectDatas(tagBuffId) ?? []).reverse()) if (row) playBuffEffect(type, row, actor);
  }
  actor.addBuff(type, buff);
  showMark(actor, type);
  const word = beginnings[type];
  if (word !== undefined) say(actor, word);
  // This type has two words: `addHurt` has just come from `beginnings`, and this is the other.
  if (type === Type.addRdcHurt) say(actor, EAttrType.reduceHurt);
  if (type === Type.exile) actor.isFreeze = true;
  if (type === Type.confuse) actor.hBodyShock();
  // Over the first of several who get the same.
  const picture = g.FightCtrl.getBuffRes(tagBuffId);
  if (picture && !shownWords.has(picture)) say(actor, EAttrType.com_str, undefined, picture);
  if (picture) shownWords.add(picture);
  // Only the presence of the key counts here and in the next line; a value of 0 would do as well.
  if (type === Type.poison && valueOf(tagAttrGroup, Key.untreat) !== undefined) say(actor, EAttrType.untreat);
  if (type === Type.burn && valueOf(tagAttrGroup, Key.unInvincible) !== undefined) say(actor, EAttrType.unInvincible);
}

function showMark(actor: BonesActor, type: number) {
  const mark = marks[type];
  // With the setting on, the word for `weak` is left out too, not just the picture, because it is
  // said at the end of this method.
  if (!mark || g.GameConfig.PING_BI_FIGHT_BUFF_EFF) return;
  const player = g.GlobalCtrl.getAnimation(mark.aniId, EResHttpItemType.roundFightEft);
  player.playAni(-1);
  actor.setStatusMark(mark.kind, player);
  if (type === Type.weak) say(actor, EAttrType.weak);
}

/**
 * The sign and the buff's type choose the way. A `bufHp` of -50 hurts whatever the type, an
 * `otherHp` of -50 only with poison or burn and is otherwise passed over, and +50 under either key
 * heals through `changeHp`, which skips the unyielding.
 */
function tick(actor: BonesActor, type: number, changes: readonly AttrChange[]) {
  const isPain = type === Type.poison || type === Type.burn;
  markFlags(actor, changes);
  for (const { key, val } of changes) {
    if (val < 0 && (key === Key.bufHp || (key === Key.otherHp && isPain))) hurt(actor, type, val);
    else if ((key === Key.otherHp || key === Key.bufHp) && val > 0) changeHp(actor, val);
    else if (key === Key.bufAnger) changeAnger(actor, val);
    else if (key === Key.blhHp && val > 0) holdOn(actor, val);
  }
  actor.startHpMoving();
}

/**
 * Expects a negative value: -120 is said as it is, while `skillCutHp` gets 120.
 */
function hurt(actor: BonesActor, type: number, value: number) {
  const word = type === Type.poison ? EAttrType.poisonCutHp : type === Type.burn ? EAttrType.burnCutHp : EAttrType.cutHp;
  say(actor, word, value);
  actor.skillCutHp(-value, true);
  sayUnyielding(actor);
  // Must follow the cut, which may have killed him. A survivor flinches unless his `dead`
  // animation is running, which the hit would break off.
  if (actor.getIsDead()) g.RoundFightAiMgr.removeExceptionalActor(actor);
  else if (!actor.isCurPlayAct(NBonesActNameGroup.dead)) actor.playHit();
}

function fail(actor: BonesActor, changes: readonly AttrChange[]) {
  if (valueOf(changes, Key.immunity) !== undefined) say(actor, EAttrType.immunity);
  if (valueOf(changes, Key.missInv) !== undefined) say(actor, EAttrType.failIn);
}

/** Before a blow lands: protections that have ended since the last one are seen to go. */
export function refreshBuffs({ targets, allies, attacker }: RoundFightAiMgr): void {
  // Targets lose the signs of ended protections, while the attacker and his allies, further down,
  // lose only those of poison.
  for (const { actor, changes } of targets) {
    if (!actor) continue;
    // Both kinds of invincibility share one call and so one word; `freeCtl` has its own, so a
    // target with both pending says `clear` twice.
    drop(actor, EAttrType.clear, Type.invincible, Type.hpInvincible);
    drop(actor, EAttrType.clear, Type.freeCtl);
    for (const { key, val } of changes) if (key === Key.suckHp) say(actor, EAttrType.suckHurt, val);
  }
  for (const actor of [attacker, ...allies.map(one => one.actor)]) if (actor) drop(actor, EAttrType.clearPoison, Type.poison);
}

/**
 * Does nothing, and says nothing, unless one of `types` is pending. With invincible and poison
 * pending, a call for the two invincible types finds just the first, removes its effect and says
 * the word once. The pending types are dropped afterwards, or the next blow would announce them
 * again.
 */
function drop(actor: BonesActor, word: FloatKind, ...types: number[]) {
  const ended = actor.nextHitBuffTypeGroup.filter(type => types.includes(type));
  if (!ended.length) return;
  for (const type of ended) actor.removeBuffEffect(type);
  actor.dropNextHitBuffTypes(...types);
  say(actor, word);
}
