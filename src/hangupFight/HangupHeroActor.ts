import { PlayerBonesActor } from '../actors/PlayerBonesActor.ts';
import { newShadow } from '../actors/shadow.ts';
import { g } from '../core/g.ts';
import { NBoneFrameName, NBonesActNameGroup } from '../core/lists/EntityConst.ts';
import type { BonesAni } from '../res/BonesAni.ts';
import { PathFindingAgent } from '../roads/PathFindingAgent.ts';

/** The attack value of a party's hero. It is told, but takes one life like any other. */
const heroAttack = 1000;
const shadowScale = .8;

/** Hears of an attack as it begins: the skill, who strikes, and whom. */
export type ShowEffect = (skillId: number, attacker: HangupHeroActor, target: HangupHeroActor) => void;

/** Who fights on the stage's map, hero or monster: he follows his target, strikes until it has fallen, and falls when his lives are gone. */
export class HangupHeroActor extends PlayerBonesActor {
  /** His body stands. */
  isFinishInit = false;
  private m_baseId = 0;
  private m_maxLifeCount: number;
  private m_curLifeCount: number;
  private m_atkTarget?: HangupHeroActor;
  /** How far he reaches, in pixels. */
  private m_atkDistance = 0;
  /** Whoever takes him off the map when he has fallen. */
  private m_removeCallback?: (actor: HangupHeroActor) => void;
  private m_showEffectCallback?: ShowEffect;
  /** Hears of each blow, before it lands. */
  private m_mtCallback?: () => void;

  constructor(lifeCount = 50) {
    super();
    this.m_maxLifeCount = this.m_curLifeCount = lifeCount;
    this.commonScale = g.GameConfig.globalHangUpHeroScale;
    this.m_shadow = this.addChildAt(newShadow(), 0);
    this.m_shadow.scaleX = this.m_shadow.scaleY = shadowScale;
    this.setPlaySpeed(g.GameConfig.globalHangUpSpeed);
    this.setSkillFrameCb((name, value) => {
      if (name === NBoneFrameName.atkHurt && value === 1) this.strike();
    });
  }

  // ---- who he is

  /** His shadow waits for it. */
  override setBody(body: BonesAni): void {
    super.setBody(body);
    this.isShadowVisiable(body.isBonesExist);
    body.bonesLoadedCb = () => this.isShadowVisiable(true);
    this.isFinishInit = true;
  }

  protected override get baseId(): number {
    return this.m_baseId;
  }

  getBaseId(): number {
    return this.m_baseId;
  }

  /** With `isReloading` he takes the hero's shape, if he hasn't got it. */
  setBaseId(heroId: number, isReloading = false): void {
    const isOther = heroId !== this.m_baseId;
    this.m_baseId = heroId;
    if (isReloading && isOther) this.realodBodyByHero();
  }

  realodBodyByHero(): void {
    const files = g.GlobalCtrl.getHeroModelRes(this.m_baseId);
    if (!files) return;
    this.reloadBody(files.bonesDataUrl, files.texDataUrl, files.texUrl, files.bonesName);
    this.fixCurActionPlay();
    this.isFinishInit = true;
  }

  /** He is one of the party's heroes. */
  updateHangupInfo(heroId: number): void {
    const { GlobalCtrl, GameConfig } = g;
    this.setHangupSkillId(GlobalCtrl.getHeroHangupSkillId(heroId));
    this.setNormalSkillId(GlobalCtrl.getHeroNormalSkillId(heroId));
    this.setSkillDistance(GlobalCtrl.getHangupSkillDistance(this.getHangupSkillId()));
    this.setHangupAtkValue(heroAttack);
    this.setShowRect(GlobalCtrl.getHeroRect(heroId));
    this.m_moveSpeed = GameConfig.globalHangUpMoveSpeed;
    this.setBaseId(heroId);
    this.updateDir();
  }

  /** His place in the line-up is empty: he waits unseen. */
  resetHgBody(): void {
    this.stopMove();
    this.stopAttack();
    this.resetBodys();
    this.isFinishInit = false;
    this.isAllVisible(false);
  }

  /** Whatever he did in his shape before is forgotten: nobody hears how it ends. */
  showExistHgBody(): void {
    this.isFinishInit = true;
    this.isAllVisible(true);
    this.stopMove();
    this.stopAttack();
    this.playIdle();
  }

  // ---- what he is told

  setSkillDistance(distance: number): void {
    this.m_atkDistance = distance;
  }

  setMaxLifeCount(count: number): void {
    this.m_maxLifeCount = this.m_curLifeCount = count;
  }

  setRemoveCallback(callback?: (actor: HangupHeroActor) => void): void {
    this.m_removeCallback = callback;
  }

  setShowEffectCb(callback?: ShowEffect): void {
    this.m_showEffectCallback = callback;
  }

  setMtCallback(callback?: () => void): void {
    this.m_mtCallback = callback;
  }

  // ---- following

  attackHero(target: HangupHeroActor): void {
    this.m_atkTarget = target;
    this.follow();
  }

  /** Sets out for where the target is now. */
  private follow() {
    const { x, y } = this.m_atkTarget!;
    const path = PathFindingAgent.instance.seekPath2(this.x, this.y, x, y).slice(1);
    if (path.length) {
      this._roadNodeArr = path;
      this.followPathWithTween();
    }
    this.startRangeDetection();
  }

  override followPathWithTween(): void {
    if (g.HangupCtrl.pauseHangUp) this.stopAttack();
    else super.followPathWithTween();
  }

  protected override checkRange(): void {
    const { m_atkTarget: target } = this;
    if (!target || this.isAttacking) return;
    if (Math.hypot(target.x - this.x, target.y - this.y) > this.m_atkDistance) {
      if (!this.isMoving) this.follow();
      return;
    }
    this.stopRangeDetection();
    this.stopMove();
    this.attack();
  }

  // ---- striking

  /** Whether he has a target that lives. */
  isInFighting(): boolean {
    if (this.isDie) return false;
    if (this.m_atkTarget && !isAlive(this.m_atkTarget)) this.m_atkTarget = undefined;
    return !!this.m_atkTarget;
  }

  /** Strikes once, then again, as long as the target stands. */
  private attack() {
    if (g.HangupCtrl.pauseHangUp) return this.stopAttack();
    const { m_atkTarget: target } = this;
    this.isAttacking = isStruck(target);
    if (!isStruck(target)) {
      this.m_atkTarget = undefined;
      return;
    }
    this.playSkill(NBonesActNameGroup.atk, () => this.m_atkTarget && this.attack());
    this.m_showEffectCallback?.(this.getHangupSkillId(), this, target);
  }

  private strike() {
    this.m_mtCallback?.();
    if (isStruck(this.m_atkTarget)) this.m_atkTarget.attackedByEnemy(this.getHangupAtkValue());
  }

  /** He lets go of his target. */
  override stopAttack(): void {
    super.stopAttack();
    this.m_atkTarget = undefined;
    this.isAttacking = false;
  }

  // ---- being struck

  /** Each hit takes one life, whatever its value. */
  attackedByEnemy(_value: number): void {
    this.m_curLifeCount--;
    this.showLife(Math.max(0, this.m_curLifeCount) / this.m_maxLifeCount);
    if (this.m_curLifeCount !== 0) return;
    this.stopMove();
    this.stopRangeDetection();
    this.stopAttack();
    this.playDie(() => this.m_removeCallback?.(this));
  }

  override destroy(): void {
    super.destroy();
    this.m_removeCallback = this.m_showEffectCallback = this.m_mtCallback = this.m_atkTarget = undefined;
  }
}

const isAlive = (actor: HangupHeroActor) => !actor.isDestroy() && !actor.getIsDead();

/** Whoever isn't there yet can't be struck. */
const isStruck = (actor?: HangupHeroActor): actor is HangupHeroActor => !!actor && isAlive(actor) && actor.isFinishInit;
