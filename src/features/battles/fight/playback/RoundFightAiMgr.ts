import { EBuffExeType, EFightAttrType, ERoundAtkType, ERoundObjType, NBonesActNameGroup } from '../../../land/actors/EntityConst.ts';
import { EAttrType } from '../../../land/actors/NFightFloatConst.ts';
import { startTick, stopTick, tickerTime } from '../../../../engine/ticker.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { g } from '../../../../core/g.ts';
import { EBuffActType, ESkillType } from '../../../../core/lists/FightConst.ts';
import { printER } from '../../../../core/log/Logger.ts';
import { FightModel } from '../FightModel.ts';
import { applyChanges } from './aftermath.ts';
import { hearSkill, landRest } from './blows.ts';
import { playBuff, refreshBuffs } from './buffPlays.ts';
import { fadeAway, playDeadSpecial } from './deaths.ts';
import { playSkillEffects } from './effects.ts';
import type { FrameAttkInfo, FrameBuffInfo } from './frames.ts';
import { strikingPoint, walkTime } from './striking.ts';
import { meet, type Target, valueOf } from './targets.ts';
import { say } from './words.ts';

/** The steps of a frame. In `none` it waits for something that sets the next one. */
export const ERoundAiStatus = {
  none: 0, move: 1, atk: 2, buf: 3, waitFinish: 4, attackBack: 7, showSkiName: 8, attrChangeBack: 9, useSkillDead: 10, artifactSki: 11,
  unyield: 12, ovdus: 13,
} as const;
type Status = (typeof ERoundAiStatus)[keyof typeof ERoundAiStatus];

const Key = EFightAttrType;
/** Pauses between two frames, and within one, in ms. */
const [framePause, shortPause] = [100, 50];
/** So long the playback waits for those who still fall or run home, and for anything at all, in ms. */
const [longestShow, longestWait] = [3000, 10_000];
/** Who has one of these was struck: he stays in sight of a great skill. */
const strikes: readonly number[] = [Key.avoid, Key.invincible, Key.hp, Key.immune_all_damage, Key.crit];

/** Plays a battle one frame at a time, one small step with each picture; it asks for the next frame when one is over. */
export class RoundFightAiMgr {
  frame?: FrameAttkInfo;
  buffs: FrameBuffInfo[] = [];
  /** Who acts: a hero, or an animal. */
  attacker?: BonesActor;
  animal?: BonesActor;
  enemies: Target[] = [];
  friends: Target[] = [];
  /** Their deaths go on after the frame. */
  readonly dying = new Set<BonesActor>();
  private m_status: Status = ERoundAiStatus.none;
  private isStartAi = false;
  private _isPause = false;
  /** When the present step began, on the ticker's clock. */
  private since = 0;
  private hasGivenUp = false;

  private readonly steps: { readonly [S in Status]: () => void } = {
    [ERoundAiStatus.none]: () => this.watch(),
    [ERoundAiStatus.showSkiName]: () => this.announce(),
    [ERoundAiStatus.move]: () => this.approach(),
    [ERoundAiStatus.atk]: () => this.strike(),
    [ERoundAiStatus.attackBack]: () => this.calmDown(),
    [ERoundAiStatus.attrChangeBack]: () => this.wait(applyChanges(this), ERoundAiStatus.buf),
    [ERoundAiStatus.buf]: () => this.takeBuffs(),
    [ERoundAiStatus.useSkillDead]: () => this.leaveField(),
    [ERoundAiStatus.unyield]: () => this.leaveField(),
    [ERoundAiStatus.ovdus]: () => this.lastSkill(),
    [ERoundAiStatus.artifactSki]: () => this.callAnimal(),
    [ERoundAiStatus.waitFinish]: () => this.endFrame(),
  };

  // ---- who is whose target

  /** Who is confused strikes his own side. */
  get isConfused(): boolean {
    return !!this.attacker && !this.attacker.isDestroy() && this.attacker.isBuffExist(EBuffActType.confuse);
  }

  get targets(): Target[] {
    return this.isConfused ? this.friends : this.enemies;
  }

  get allies(): Target[] {
    return this.isConfused ? this.enemies : this.friends;
  }

  /** Whom the attacker faces, if he is on the field. */
  get faced(): BonesActor | undefined {
    return this.enemies.at(-1)?.actor;
  }

  /** He is no longer changed by this frame. */
  forget(actor: BonesActor): void {
    this.enemies = this.enemies.filter(one => one.actor !== actor);
    this.friends = this.friends.filter(one => one.actor !== actor);
  }

  /** What was still on its way to him has killed him. */
  removeExceptionalActor(actor: BonesActor): void {
    this.forget(actor);
    playDeadSpecial(actor);
  }

  // ---- the battle

  startAi(): void {
    this.isStartAi = true;
    this._isPause = false;
    startTick(this.aiTick, this);
  }

  /** Nothing of it goes on. */
  stopAi(): void {
    this.isStartAi = false;
    removeTweens(this);
    stopTick(this.aiTick, this);
    const all = [this.attacker, ...this.enemies.map(one => one.actor), ...this.friends.map(one => one.actor), ...this.dying];
    for (const actor of all) {
      if (!actor) continue;
      removeTweens(actor);
      actor.resetAllCallBack();
      actor.playIdle();
    }
    this.animal?.resetAllCallBack();
    this.dying.clear();
    this.reset();
  }

  get isPause(): boolean {
    return this._isPause;
  }
  set isPause(isPaused: boolean) {
    if (!this.isStartAi || isPaused === this._isPause) return;
    this._isPause = isPaused;
    this.since = tickerTime();
    if (isPaused) stopTick(this.aiTick, this);
    else startTick(this.aiTick, this);
  }

  private reset() {
    this.frame = this.attacker = this.animal = undefined;
    this.enemies = [];
    this.friends = [];
    this.buffs = [];
    this.hasGivenUp = false;
    this.changeState(ERoundAiStatus.none);
  }

  private aiTick() {
    this.steps[this.m_status]();
  }

  changeState(status: Status): void {
    this.m_status = status;
    this.since = tickerTime();
  }

  /** Goes on with another step, at once without a time. */
  private wait(time: number, next: Status) {
    if (!time) return this.changeState(next);
    this.changeState(ERoundAiStatus.none);
    tween(this).wait(time).call(this.changeState, this, next);
  }

  /** Something that should have gone on never did: what the frame changes is applied, and the battle goes on. */
  private watch() {
    if (!this.frame && !this.buffs.length || tickerTime() - this.since < longestWait) return;
    printER(`RoundFightAiMgr, 等待超时, skillId:${this.frame?.skillId}`);
    removeTweens(this);
    landRest(this);
    g.EntityMgr.stage.finishSkillShow();
    this.changeState(this.hasGivenUp ? ERoundAiStatus.waitFinish : ERoundAiStatus.attrChangeBack);
    this.hasGivenUp = true;
  }

  // ---- a frame begins

  executeOneFrame(frame?: FrameAttkInfo, buffs: FrameBuffInfo[] = []): void {
    this.frame = frame;
    this.buffs = buffs;
    if (!frame) {
      for (const { tagId, tagType, tagExeType, tagAttrGroup } of buffs) {
        const actor = g.EntityMgr.getHeroById(tagId, tagType);
        if (actor && tagExeType === EBuffExeType.timeEffect && valueOf(tagAttrGroup, Key.blhDie) !== undefined) actor.isBlh = true;
      }
      return this.changeState(buffs.length ? ERoundAiStatus.buf : ERoundAiStatus.waitFinish);
    }
    this.enemies = frame.enemies.map(one => meet(one, frame.enemyType));
    this.friends = frame.friends.map(one => meet(one, frame.playerType));
    this.changeState(frame.atkObjType === ERoundObjType.hero ? this.beginHero(frame) : this.beginAnimal(frame));
  }

  private beginHero({ atkId, playerType, skillId, own }: FrameAttkInfo): Status {
    const attacker = this.attacker = g.EntityMgr.getHeroById(atkId, playerType);
    if (!skillId) {
      const last = attacker && own.find(({ key, val }) => key === Key.ovDUSki || (key === Key.unyield && val === 0));
      if (!last) return ERoundAiStatus.attrChangeBack;
      return last.key === Key.ovDUSki ? ERoundAiStatus.ovdus : ERoundAiStatus.unyield;
    }
    if (attacker && !attacker.getIsDead()) {
      attacker.setSkillFrameCb((name, value, showType) => hearSkill(this, name, value, showType));
      return ERoundAiStatus.showSkiName;
    }
    // Nobody is there to show it, but it has happened.
    landRest(this);
    return ERoundAiStatus.attrChangeBack;
  }

  private beginAnimal({ atkId, playerType }: FrameAttkInfo): Status {
    this.animal = g.EntityMgr.getArtifactById(atkId, playerType);
    this.animal?.setSkillFrameCb((name, value, showType) => hearSkill(this, name, value, showType));
    if (this.animal) return ERoundAiStatus.artifactSki;
    landRest(this);
    return ERoundAiStatus.attrChangeBack;
  }

  // ---- a hero's act

  private get isGreat(): boolean {
    return g.FightCtrl.getSkillType(this.frame!.skillId) === ESkillType.anger;
  }

  /** An extra attack says so; a great skill holds its breath. */
  private announce() {
    const frame = this.frame!;
    if (frame.atkType === ERoundAtkType.addAtk || frame.atkType === ERoundAtkType.addSkill) {
      frame.atkType = ERoundAtkType.none;
      say(this.attacker!, EAttrType.addAtk);
      this.wait(shortPause, ERoundAiStatus.showSkiName);
    } else if (this.isGreat) {
      this.changeState(ERoundAiStatus.none);
      const sound = FightModel.getSkillSoundUrl(frame.skillId, 0);
      g.EntityMgr.stage.showSkillNameEffect(sound, () => this.changeState(ERoundAiStatus.move));
    } else {
      this.changeState(ERoundAiStatus.move);
    }
  }

  private approach() {
    const { stage } = g.EntityMgr;
    const attacker = this.attacker!;
    const stand = attacker.getFightAttri('stand')!;
    if (this.isGreat) stage.startSkillShow(new Map([...this.standsInSight(), [stand, true]]));
    else stage.actorJump(attacker);
    if (this.isConfused) attacker.scaleX = -1;
    const point = strikingPoint(this);
    if (!point) return this.changeState(ERoundAiStatus.atk);
    attacker.setTopNodeVisible(false);
    attacker.bodyPlayAction(NBonesActNameGroup.move);
    this.walk(attacker, point, ERoundAiStatus.atk);
  }

  private standsInSight(): [number, boolean][] {
    const struck = this.enemies.filter(({ changes }) => changes.some(({ key }) => strikes.includes(key)));
    return (this.enemies.length ? struck : this.friends).filter(one => one.actor).map(one => [one.actor!.getFightAttri('stand')!, false]);
  }

  private walk(actor: BonesActor, point: { x: number; y: number }, next: Status) {
    this.changeState(ERoundAiStatus.none);
    tween<BonesActor>(actor).to(point, walkTime(actor, point)).call(this.changeState, this, next);
  }

  private strike() {
    const { frame, attacker } = this;
    refreshBuffs(this);
    if (!attacker || !frame?.atkAct) return this.finishBlows(ERoundAiStatus.attackBack);
    this.changeState(ERoundAiStatus.none);
    attacker.setTopNodeVisible(false);
    attacker.setBuffVisible(false);
    this.soundSkill(attacker, frame.skillId);
    playSkillEffects(this, attacker);
    attacker.playSkill(frame.atkAct, () => this.goHome());
  }

  private soundSkill(actor: BonesActor, sign: number) {
    const sound = FightModel.getSkillSoundUrl(sign, g.GlobalCtrl.curSpeedIndex);
    const delay = g.FightCtrl.getSkillSoundDelay(this.frame!.skillId);
    if (delay) tween(actor).wait(delay).call(() => g.SoundMgr.playSkillSound(sound));
    else g.SoundMgr.playSkillSound(sound);
  }

  /** What the animation hasn't landed lands now; the bars of those who were struck go down. */
  private finishBlows(next: Status) {
    landRest(this);
    for (const { actor } of this.targets) if (actor && !actor.getIsDead()) actor.startHpMoving();
    this.changeState(next);
  }

  private goHome() {
    const attacker = this.attacker!;
    this.finishBlows(ERoundAiStatus.attackBack);
    attacker.scaleX = 1;
    const home = { x: attacker.getFightAttri('x')!, y: attacker.getFightAttri('y')! };
    if (!attacker.isDeadUseSkill && (attacker.x !== home.x || attacker.y !== home.y)) this.walk(attacker, home, ERoundAiStatus.attackBack);
  }

  private calmDown() {
    const { stage } = g.EntityMgr;
    if (this.isGreat || this.animal) stage.finishSkillShow();
    else stage.finishCurJump();
    this.hideTotal();
    this.attacker?.setTopNodeVisible(true);
    this.attacker?.setBuffVisible(true);
    this.changeState(this.attacker?.isDeadUseSkill ? ERoundAiStatus.useSkillDead : ERoundAiStatus.attrChangeBack);
  }

  private hideTotal() {
    tween(this).wait(this.friends.length ? 500 : 300).call(() => g.EntityMgr.stage.fightUi!.hideTotal());
  }

  // ---- buffs

  /** Those who were thrown come home first, if they don't take too long. */
  private get isSomebodyShowing(): boolean {
    return this.targets.some(one => one.actor?.getIsShowing()) && tickerTime() - this.since < longestShow;
  }

  private takeBuffs() {
    if (this.isSomebodyShowing) return;
    if (!this.buffs.length) return this.changeState(ERoundAiStatus.waitFinish);
    this.changeState(ERoundAiStatus.none);
    this.playNextBuff([...this.buffs], new Set());
  }

  /** One with each picture, from the last on. */
  private playNextBuff(left: FrameBuffInfo[], shownWords: Set<string>) {
    playBuff(left.pop()!, shownWords);
    if (left.length) tween(this).wait(1).call(this.playNextBuff, this, left, shownWords);
    else this.wait(shortPause, ERoundAiStatus.waitFinish);
  }

  // ---- special ends

  /** He has used his last skill, or yields at last. */
  private leaveField() {
    if (this.attacker) {
      g.EntityMgr.removeHero(this.attacker);
      this.attacker = undefined;
    }
    if (!this.isSomebodyShowing) this.wait(this.buffs.length ? 0 : shortPause, this.buffs.length ? ERoundAiStatus.buf : ERoundAiStatus.waitFinish);
  }

  private lastSkill() {
    const actor = this.attacker!;
    this.changeState(ERoundAiStatus.none);
    actor.setTopNodeVisible(false);
    this.dying.add(actor);
    actor.playSkill(NBonesActNameGroup.skill, () => {
      fadeAway(actor);
      this.changeState(ERoundAiStatus.waitFinish);
    });
  }

  // ---- an animal's act

  private callAnimal() {
    const { frame, animal } = this;
    if (!frame!.skillId || !frame!.atkAct) return this.finishBlows(ERoundAiStatus.attrChangeBack);
    const { stage } = g.EntityMgr;
    stage.startSkillShow(new Map((this.enemies.length ? this.enemies : this.friends).filter(one => one.actor)
      .map(one => [one.actor!.getFightAttri('stand')!, false])));
    this.changeState(ERoundAiStatus.none);
    // With the next picture: growing dark is enough for one.
    tween(this).wait(1).call(this.letAnimalAct, this, animal!, frame!.atkAct);
  }

  private letAnimalAct(animal: BonesActor, act: string) {
    Object.assign(animal, strikingPoint(this), { visible: true });
    this.soundSkill(animal, animal.getFightAttri('baseId')!);
    playSkillEffects(this, animal);
    animal.playSkill(act, () => {
      animal.visible = false;
      this.finishBlows(ERoundAiStatus.none);
      this.wait(1, ERoundAiStatus.attackBack);
    });
  }

  // ---- the frame is over

  private endFrame() {
    const skillId = this.frame?.skillId;
    this.attacker?.setSkillFrameCb();
    this.animal?.setSkillFrameCb();
    if (skillId) g.EntityMgr.preloads.release(skillId);
    this.reset();
    tween(this).wait(framePause).call(() => g.EntityMgr.executeRemainFrames());
  }
}
