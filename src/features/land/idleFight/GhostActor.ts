import { EActorType } from '../actors/EntityConst.ts';
import { MoveBonesActor } from '../actors/MoveBonesActor.ts';
import { g } from '../../../core/g.ts';
import { EffID } from '../../../core/global/ComCt.ts';
import { printFight } from '../../../core/log/Logger.ts';
import type { DisplayObject, Point } from '../../../engine/display/DisplayObject.ts';
import { PosData } from '../../../core/utils/geometry.ts';
import { EResHttpItemType } from '../../../core/lists/NResMgrConst.ts';
import type { HangupHeroActor } from './HangupHeroActor.ts';

/** Where the members stand, seen from their leader, if they look to the right: three in front, and three behind them. */
const rightPosGroup: readonly Point[] = [
  { x: 0, y: 0 }, { x: 0, y: 100 }, { x: -100, y: 100 }, { x: -100, y: 0 }, { x: -100, y: -100 }, { x: 0, y: -100 },
];
/** Who stands here shows the notice of the group. */
const speaker = 1;
/** How they run, seen from the middle of the road: one behind the other, and each a step aside. */
const lanes: readonly Point[] = [{ x: 0, y: 0 }, { x: 30, y: 24 }, { x: -30, y: -24 }];
/** So many pixels lie between two who run beside each other; a third more if one runs above the other, for he would hide him. */
const spacing = 105;
/** From how far away groups see each other. */
const sight = 400;

/** Nobody sees him: he leads the party, or the monsters, and each has his stand beside him. */
export class GhostActor extends MoveBonesActor {
  /** The camera follows the member who is `aimHero` instead of the group's middle. */
  isOpenAimHero = false;
  aimHero?: HangupHeroActor;
  /** Whom his group fights. */
  enemies?: GhostActor;
  private readonly m_fightActorGroup: (HangupHeroActor | undefined)[] = rightPosGroup.map(() => undefined);

  constructor() {
    super();
    this.m_actorType = EActorType.ghost;
    this.m_isFaceRight = false;
  }

  // ---- who belongs to him

  addFightActor(actor: HangupHeroActor | undefined, stand: number): void {
    if (!actor) return;
    this.m_fightActorGroup[stand] = actor;
    actor.lane = lanes[stand % lanes.length];
    actor.setIsRight(this.m_isFaceRight);
    this.updateFightActorPos(stand);
  }

  getHeroByStand(stand: number): HangupHeroActor | undefined {
    return this.m_fightActorGroup[stand];
  }

  /** -1 for a stranger. */
  standOf(actor: HangupHeroActor): number {
    return this.m_fightActorGroup.indexOf(actor);
  }

  removeChildByIt(actor: HangupHeroActor): void {
    this.removeChildByStand(this.standOf(actor));
  }

  removeChildByStand(stand: number): HangupHeroActor | undefined {
    const actor = this.m_fightActorGroup[stand];
    if (actor) this.m_fightActorGroup[stand] = undefined;
    return actor;
  }

  clearAllChild(): void {
    this.m_fightActorGroup.fill(undefined);
  }

  private get members(): HangupHeroActor[] {
    return this.m_fightActorGroup.filter(one => one !== undefined);
  }

  /** By their stands; none if there is nobody. */
  getChildren(): HangupHeroActor[] | undefined {
    return someOf(this.members);
  }

  getChildrenCount(): number {
    return this.members.length;
  }

  // ---- where they stand

  updatePos(x: number, y: number, isPlacing = true): void {
    this.setCurPos({ x, y });
    if (isPlacing) for (let stand = 0; stand < rightPosGroup.length; stand++) this.updateFightActorPos(stand);
  }

  updateFightActorPos(stand: number): void {
    const { x, y } = this.getFightActorPos(stand);
    this.m_fightActorGroup[stand]?.setCurPos({ x: this.x + x, y: this.y + y });
  }

  /** Seen from him. */
  getFightActorPos(stand: number): PosData {
    const { x, y } = rightPosGroup[stand];
    return new PosData(this.m_isFaceRight ? x : -x, y);
  }

  /** They turn where they stand; the next placement puts them on the other side. */
  override setIsRight(isRight: boolean, isForAll = true): void {
    super.setIsRight(isRight);
    if (isForAll) for (const one of this.members) one.setIsRight(isRight);
  }

  setToPoint(x: number, y: number): void {
    printFight(`GhostActor.setToPoint, x:${x}, y:${y}`);
    this.stopAllMove();
    this.updatePos(x, y);
  }

  stopAllMove(): void {
    for (const one of this.members) {
      one.stopMove();
      one.playIdle();
    }
  }

  /** They run as a loose group: each keeps his distance to the one before him, and the first waits for who has stayed behind. */
  keepTogether(goal: Point): void {
    const runners = this.members.filter(one => one.isMoving).map(one => ({ one, left: one.getWayLeft(goal) })).sort((a, b) => a.left - b.left);
    const gaps = runners.slice(1).map(({ one }, index) => Math.hypot(one.x - runners[index].one.x, .75 * (one.y - runners[index].one.y)));
    for (const [place, { one }] of runners.entries()) {
      const change = place ? (gaps[place - 1] - spacing) / 80 : Math.min(0, 2 * spacing - Math.max(0, ...gaps)) / 300;
      one.pace = Math.min(1.5, Math.max(.6, 1 + change));
    }
  }

  // ---- what the fight asks

  getCanFightChildren(): HangupHeroActor[] | undefined {
    return someOf(this.members.filter(one => one.visible && !one.getIsDead() && !one.isInFighting()));
  }

  getCanAtkedChildren(): HangupHeroActor[] | undefined {
    return someOf(this.members.filter(one => one.visible && !one.getIsDead()));
  }

  getIsChildrenDead(): boolean {
    return this.members.every(one => one.getIsDead());
  }

  hadFightingChild(): boolean {
    return this.members.some(one => one.isInFighting());
  }

  /** All are there whom one can see, or would see if their bodies could be had: until then nobody sets out. */
  get isAllFinishInit(): boolean {
    return this.members.every(one => !one.visible || one.isFinishInit && one.getBodyIsLoaded());
  }

  clearTarget(): void {
    for (const one of this.members) {
      one.stopAttack();
      one.stopMove();
    }
  }

  resetChildrenIdle(): void {
    for (const one of this.members) {
      one.stopMove();
      one.stopAttack();
      one.playIdle();
    }
  }

  // ---- what shows of them

  setActorsHpVisible(visible: boolean): void {
    for (const one of this.members) one.setHpVisible(visible);
  }

  setFightNoticeAni(animation: DisplayObject): void {
    this.m_fightActorGroup[speaker]?.setNoticeAni(animation);
  }

  setFightNoticeShow(visible: boolean): void {
    this.m_fightActorGroup[speaker]?.setNoticeAniVisible(visible);
  }

  /** If enemies come near, they turn to them, and one starts up. */
  notice(enemies: GhostActor): boolean {
    const comer = enemies.members.find(one => Math.hypot(one.x - this.x, one.y - this.y) < sight);
    if (!comer) return false;
    for (const one of this.members) if (!one.isMoving && !one.isAttacking) one.faceTowards(comer);
    const animation = g.GlobalCtrl.getAnimation(EffID.EFF_1000003, EResHttpItemType.hgFightEft);
    this.setFightNoticeAni(animation);
    animation.playAni(1);
    return true;
  }

  reloadAllActor(): void {
    for (const one of this.members) {
      one.clearAllEffect();
      one.realodBodyByHero();
    }
  }

  // ---- what the camera follows

  getAimX(): number {
    return this.aim.x;
  }

  getAimY(): number {
    return this.aim.y;
  }

  /** The nearer the party comes to its enemies, the more of them it shows. */
  private get aim(): Point {
    if (!this.isOpenAimHero || !this.aimHero) return this;
    const { aimHero: { x, y }, enemies } = this;
    if (!enemies) return { x, y };
    const share = Math.max(0, 1 - Math.hypot(enemies.x - x, enemies.y - y) / sight);
    return { x: x + (enemies.x - x) * share, y: y + (enemies.y - y) * share };
  }
}

const someOf = (actors: HangupHeroActor[]) => actors.length ? actors : undefined;
