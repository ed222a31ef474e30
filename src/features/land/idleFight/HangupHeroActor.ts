import { NBoneFrameName, NBonesActNameGroup } from '../actors/EntityConst.ts';
import { PlayerBonesActor } from '../actors/PlayerBonesActor.ts';
import { newShadow } from '../actors/shadow.ts';
import { g } from '../../../core/g.ts';
import type { Point } from '../../../engine/display/DisplayObject.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import type { RoadNode } from '../roads/RoadNode.ts';
import { distance, lengthOf, placeBeside, roadTo, walkAside } from './places.ts';

/** The attack value of a party's hero. It is told, but takes one life like any other. */
const heroAttack = 1000;
const shadowScale = .8;
/** Within a clearing nobody goes farther, in pixels: the next one may lie as near, but the roads there are longer. */
const fewSteps = 400;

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
  /** Where he goes to strike. */
  private place?: Point;
  /** The cells that lead there. */
  private road: RoadNode[] = [];
  /** How he runs, seen from the middle of the road. */
  lane: Point = { x: 0, y: 0 };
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

  /** His shadow, and what stands over his head, wait for it. */
  override setBody(body: BonesAni): void {
    super.setBody(body);
    const appear = (isThere: boolean) => {
      this.isShadowVisiable(isThere);
      this.headNode.visible = isThere;
    };
    appear(body.isBonesExist);
    body.bonesLoadedCb = () => appear(true);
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
    this.startRangeDetection();
    if (!this.isAttacking && !this.canStrikeFrom(this.destination, target.destination)) this.follow(target);
  }

  /** Where he stands, or will stand when he has arrived. */
  get destination(): Point {
    return this.isMoving && this.place || this;
  }

  /** Sets out for a place beside the target. */
  private follow(target: HangupHeroActor) {
    const { destination } = target;
    this.place = placeBeside(this, destination, this.m_atkDistance, everybodyBut(this).map(one => one.destination));
    const shortest = roadTo(this, this.place);
    this.road = lengthOf(shortest) > fewSteps ? roadTo(this, this.place, this.findGuide()?.wayFrom(this)) : shortest;
    this._roadNodeArr = walkAside(this.road, this, this.place, this.lane);
    this.followPathWithTween();
  }

  /** Of two roads that lead to the same place, all take that of who has set out first. */
  private findGuide(): HangupHeroActor | undefined {
    return everybodyBut(this).find(one => one.isMoving && one.place && one.getWayLeft(one.place) > fewSteps);
  }

  /** The cells that he still passes on the way to his place, for who joins him there. */
  wayFrom(follower: Point): RoadNode[] {
    const left = this.road.slice(-1 - this._roadNodeArr.length, -1);
    const distances = left.map(cell => distance(follower, cell));
    const nearest = distances.indexOf(Math.min(...distances));
    const next = left[nearest + 1];
    const isBehind = next && distance(follower, next) < distance({ x: left[nearest].px, y: left[nearest].py }, next);
    return left.slice(isBehind ? nearest + 1 : nearest);
  }

  override followPathWithTween(): void {
    if (g.HangupCtrl.pauseHangUp) this.stopAttack();
    else super.followPathWithTween();
  }

  /** Whoever comes to him is awaited; whoever isn't there yet, too. */
  protected override checkRange(): void {
    const { m_atkTarget: target } = this;
    if (!target || this.isAttacking) return;
    if (!this.canStrikeFrom(this.destination, target.destination)) this.follow(target);
    else if (!this.isMoving && this.canStrikeFrom(this, target) && isStruck(target)) this.attack(target);
  }

  private canStrikeFrom(place: Point, target: Point): boolean {
    return Math.hypot(target.x - place.x, target.y - place.y) <= this.m_atkDistance;
  }

  // ---- striking

  get target(): HangupHeroActor | undefined {
    return this.m_atkTarget;
  }

  /** Whether he has a target that lives. */
  isInFighting(): boolean {
    if (this.isDie) return false;
    if (this.m_atkTarget && !isAlive(this.m_atkTarget)) this.m_atkTarget = undefined;
    return !!this.m_atkTarget;
  }

  /** Strikes once, and looks what comes next: the same again, as long as the target stands within reach. */
  private attack(target: HangupHeroActor) {
    if (g.HangupCtrl.pauseHangUp) return this.stopAttack();
    this.stopRangeDetection();
    this.isAttacking = true;
    this.faceTowards(target);
    this.playSkill(NBonesActNameGroup.atk, () => {
      this.isAttacking = false;
      this.startRangeDetection();
      if (this.isInFighting()) this.checkRange();
    });
    this.m_showEffectCallback?.(this.getHangupSkillId(), this, target);
  }

  /** If he has got another target meanwhile, that one is hit only within reach. */
  private strike() {
    const { m_atkTarget: target } = this;
    this.m_mtCallback?.();
    if (target && isStruck(target) && this.canStrikeFrom(this, target)) target.attackedByEnemy(this.getHangupAtkValue());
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
const isStruck = (actor: HangupHeroActor) => isAlive(actor) && actor.isFinishInit && actor.getBodyIsLoaded();

/** Who else stands on the map. */
const everybodyBut = (one: HangupHeroActor) =>
  [g.EntityMgr.myActor, g.EntityMgr.enemyActor].flatMap(group => group?.getChildren() ?? []).filter(other => other !== one);
