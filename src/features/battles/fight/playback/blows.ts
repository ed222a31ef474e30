/** The events of a skill's animation: its blows land, it heals, it shows its effects. */
import { EFightAttrType, EPlayerType, NBoneFrameName } from '../../../land/actors/EntityConst.ts';
import { EAttrType, type FloatKind } from '../../../land/actors/NFightFloatConst.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { EFightShowType } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { EFrameType, EShowType } from '../../../../core/lists/FightConst.ts';
import { playDeadSpecial } from './deaths.ts';
import { playEffect } from './effects.ts';
import type { AttrChange, FrameAttkInfo } from './frames.ts';
import type { RoundFightAiMgr } from './RoundFightAiMgr.ts';
import type { Target } from './targets.ts';
import { say, sayUnyielding } from './words.ts';

const Key = EFightAttrType;

/** Damage that comes with the blows: how it is shown, and whether the target flinches. */
const damages: Record<number, { word: FloatKind; flinches?: boolean } | undefined> = {
  [Key.hp]: { word: EAttrType.cutHp, flinches: true },
  [Key.crit]: { word: EAttrType.cutCrit, flinches: true },
  [Key.taoHp]: { word: EAttrType.taoCutHp },
  [Key.shareHp]: { word: EAttrType.shareHp },
  [Key.linkHt]: { word: EAttrType.linkHt },
  [Key.ftkill]: { word: EAttrType.ftkill },
};

/** What a target does instead of losing anything. */
const defences: Record<number, FloatKind | undefined> = {
  [Key.avoid]: EAttrType.avoid, [Key.invincible]: EAttrType.invincible, [Key.immune_all_damage]: EAttrType.immune_all_damage,
};

/** Healing that has landed so far in this frame. */
const healed = new WeakMap<FrameAttkInfo, Map<BonesActor, number>>();

/** The attacker's animation tells something. */
export function hearSkill(playback: RoundFightAiMgr, name: string, value?: number | string, showType = 0): void {
  const { atkHurt, treat, hitEffect, treatEffect, shock, lgnEft } = NBoneFrameName;
  const count = playback.frame?.frameInfo?.count ?? 0;
  if (name === atkHurt && Number(value) <= count) land(playback, Number(value), showType);
  else if (name === treat && Number(value) <= count) heal(playback, Number(value));
  else if (name === hitEffect) showOn(playback.targets, value);
  else if (name === treatEffect) showOn(playback.allies, value);
  else if (name === shock) g.EntityMgr.stage.fightShock(Number(value));
  else if (name === lgnEft) for (const { actor } of playback.enemies) actor?.playHit();
}

function showOn(targets: readonly Target[], effects: number | string | undefined) {
  for (const id of `${effects ?? ''}`.split(';')) for (const { actor } of targets) if (id && actor) playEffect(id, actor);
}

/** What one blow, counted from 1, brings of a change; the last one may have a share of its own. Sign and sum stay those of the whole. */
export function shareOf(whole: number, blow: number, { count, type, param }: NonNullable<FrameAttkInfo['frameInfo']>): number {
  if (count <= 1) return whole;
  const usual = type === EFrameType.maxLast ? Math.floor(whole * (1 - param / 100) / (count - 1)) : Math.floor(whole / count);
  return blow === count ? whole - usual * (count - 1) : usual;
}

// ---- damage

function land(playback: RoundFightAiMgr, blow: number, showType: number) {
  const { frame } = playback;
  const isLast = blow === frame!.frameInfo!.count;
  let total = 0;
  for (const target of [...playback.targets].reverse()) {
    const { actor, changes } = target;
    if (!actor || !changes.length) continue;
    let isHit = false;
    for (const change of changes) {
      const { damage, isStruck } = landChange(frame!, actor, change, blow);
      total += damage;
      isHit ||= isStruck;
    }
    if (isLast) sayUnyielding(actor);
    react(playback, actor, showType, isHit, isLast);
  }
  if (total) g.EntityMgr.stage.fightUi!.addToTotal(true, total);
}

function landChange(frame: FrameAttkInfo, actor: BonesActor, { key, val }: AttrChange, blow: number) {
  const defence = defences[key];
  if (defence !== undefined) say(actor, defence);
  const damage = damages[key];
  if (!damage || val >= 0) return { damage: 0, isStruck: defence !== undefined };
  actor.markSkillCutHpTotal(g.EntityMgr.getOrderKey(), key, -val, frame.frameInfo!.count);
  const amount = actor.takeBlow(key, blow, -shareOf(val, blow, frame.frameInfo!));
  if (amount) say(actor, damage.word, -amount);
  return { damage: amount, isStruck: !!damage.flinches };
}

/** How a blow moves its target. Who is dead falls with the last one. */
function react(playback: RoundFightAiMgr, actor: BonesActor, showType: number, isHit: boolean, isLast: boolean) {
  if (playback.dying.has(actor)) return;
  const { none, fly, air, both, local } = EShowType;
  const isDead = actor.getIsDead();
  if (isDead && (isLast || showType === fly)) {
    actor.setIsShowing(false);
    if (showType === air || showType === both) throwUp(actor);
    if (showType === none || showType === fly || showType === both) push(playback, actor, showType === none ? EFightShowType.die : EFightShowType.fly);
    playback.forget(actor);
    return playDeadSpecial(actor);
  }
  if (!isHit) return;
  if (showType === none) actor.playHit();
  else if (showType === local) actor.playDie(() => actor.playIdle());
  else throwBack(playback, actor, showType === air || showType === both, showType === fly || showType === both);
}

/** So far from the window's edge fighters stay when they are thrown. */
const margin = 70;

/** Away from the attacker, but not out of sight. */
function push(playback: RoundFightAiMgr, actor: BonesActor, kind: number) {
  const info = showInfo(actor, kind);
  const isLeft = playback.frame!.playerType === EPlayerType.attack === playback.isConfused;
  if (!info) return;
  const edge = Math.max(g.GameWorld.winWidth / 2 - margin, Math.abs(actor.x));
  const x = isLeft ? Math.max(actor.x - info.pixel, -edge) : Math.min(actor.x + info.pixel, edge);
  tween<BonesActor>(actor).to({ x }, info.time);
}

const showInfo = (actor: BonesActor, kind: number) =>
  g.GlobalCtrl.getModelFightShowInfo(actor.getFightAttri('baseId')!, actor.getFightAttri('star')!, kind);

/** He flies up, and falls back to where he stood. */
function throwUp(actor: BonesActor) {
  const flight = showInfo(actor, EFightShowType.air);
  if (!flight) return;
  const y = actor.getFightAttri('y')!;
  actor.y = y - flight.pixel;
  tween<BonesActor>(actor).to({ y }, flight.time);
}

/** He is thrown up, back, or both, and runs home afterwards. */
function throwBack(playback: RoundFightAiMgr, actor: BonesActor, isUp: boolean, isBack: boolean) {
  removeTweens(actor);
  actor.setIsShowing(true);
  const home = { x: actor.getFightAttri('x')!, y: actor.getFightAttri('y')! };
  if (isUp) throwUp(actor);
  if (isBack) push(playback, actor, EFightShowType.fly);
  actor.playDie(() => {
    removeTweens(actor);
    if (actor.x !== home.x || actor.y !== home.y) return actor.playRunToPos(home);
    actor.playIdle();
    actor.setIsShowing(false);
  });
}

// ---- healing

/** Whom the skill heals, and by how much in all. */
function healings({ frame, attacker, allies }: RoundFightAiMgr): { actor: BonesActor; whole: number; word: FloatKind }[] {
  const all = [{ actor: attacker, changes: frame!.own }, ...allies];
  return all.flatMap(({ actor, changes }) => {
    const change = changes.find(({ key }) => key === Key.hp || key === Key.crit);
    if (!actor || actor.isUnyield || !change || change.val <= 0) return [];
    return [{ actor, whole: change.val, word: change.key === Key.hp ? EAttrType.addHp : EAttrType.addCrit }];
  });
}

function heal(playback: RoundFightAiMgr, blow: number) {
  const frame = playback.frame!;
  const landed = healed.get(frame) ?? new Map<BonesActor, number>();
  healed.set(frame, landed);
  let total = 0;
  for (const { actor, whole, word } of healings(playback)) {
    const amount = shareOf(whole, blow, frame.frameInfo!);
    if (!amount) continue;
    landed.set(actor, (landed.get(actor) ?? 0) + amount);
    actor.addCurHp(amount);
    say(actor, word, amount);
    total += amount;
  }
  if (total) g.EntityMgr.stage.fightUi!.addToTotal(false, total);
}

// ---- the end of the skill

/** What no event of the animation has landed lands now: nobody loses more, or less, than was told. */
export function landRest(playback: RoundFightAiMgr): void {
  const { frame } = playback;
  if (!frame?.skillId) return;
  for (const { actor, changes } of [...playback.targets]) {
    for (const { key, val } of changes) {
      if (actor && damages[key] && val < 0) actor.markSkillCutHpTotal(g.EntityMgr.getOrderKey(), key, -val, 1);
    }
    actor?.settleBlows();
    if (actor?.getIsDead()) playback.removeExceptionalActor(actor);
  }
  for (const { actor, whole } of healings(playback)) actor.addCurHp(whole - (healed.get(frame)?.get(actor) ?? 0));
  healed.delete(frame);
}
