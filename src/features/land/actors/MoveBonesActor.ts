import { g } from '../../../core/g.ts';
import { printFight } from '../../../core/log/Logger.ts';
import type { Point } from '../../../engine/display/DisplayObject.ts';
import { FadeFilter } from '../../../engine/display/filters.ts';
import { PosData } from '../../../core/utils/geometry.ts';
import { getAngle } from '../../../core/utils/TwVector.ts';
import { PathFindingAgent } from '../roads/PathFindingAgent.ts';
import { type RoadNode, RoadNodeVale } from '../roads/RoadNode.ts';
import { BonesActor } from './BonesActor.ts';
import { EActorType, NAttrName, NBonesActNameGroup } from './EntityConst.ts';

/** A straight piece of a way, walked in so many ms. */
interface Stretch {
  from: Point;
  to: Point;
  duration: number;
  passed: number;
  arrived: () => void;
}

/** Who follows a target looks every so many ms whether he has reached it. */
const rangeInterval = 100;
/** For whoever walks through a grove. */
const halfHidden = new FadeFilter(.4);

/** An actor who walks on the stage's map, by its roads or straight. Time passes for him only while the map shows. */
export class MoveBonesActor extends BonesActor {
  isMoving = false;
  isDie = false;
  /** He strikes: his way waits. */
  isAttacking = false;
  /** Who is lower on the screen stands in front. */
  openSetYChangeZIndex = true;
  /** What is left of his way, the next place first. */
  _roadNodeArr: Pick<RoadNode, 'px' | 'py'>[] = [];
  /** Where he goes instead, seen from each cell. */
  randomOffPosX = 0;
  randomOffPosY = 0;
  /** Pixels a second. */
  protected m_moveSpeed = g.GameConfig.globalHangUpMoveSpeed;
  /** He walks so many times as fast, to keep up with others. */
  pace = 1;
  /** Ms until he looks at his target again; none while he has nobody to follow. */
  protected rangeTimer?: number;
  private finishMoveCb?: () => void;
  private stretch?: Stretch;
  /** The cell that he was on last. */
  private _lastRoadNode?: RoadNode;

  constructor() {
    super();
    this.m_actorType = EActorType.move;
  }

  override get y(): number {
    return super.y;
  }
  override set y(value: number) {
    if (this.openSetYChangeZIndex) this.zIndex = value;
    super.y = value;
  }

  // ---- where he goes

  /** Walks to a place; calls back when he stands there, or at once if there is no way. */
  navTo(x: number, y: number, callback?: () => void, isOffset = false, isByRoad = true): void {
    printFight(`MoveBonesActor.navTo, name:${this.name}, x:${x}, y:${y}`);
    if (!isByRoad) {
      this.stopMove();
      this.moveToPos({ x: x + this.randomOffPosX, y: y + this.randomOffPosY }, callback);
      return;
    }
    const path = PathFindingAgent.instance.seekPath2(this.x, this.y, x, y);
    this.finishMoveCb = callback;
    if (isOffset) this.randomOffPos();
    // The first cell is the one that he stands on.
    this._roadNodeArr = path.slice(1);
    if (this._roadNodeArr.length) this.followPathWithTween();
    else this.finishMove();
  }

  protected randomOffPos(): void {}

  /** Goes on to the next cell of his way. */
  followPathWithTween(): void {
    const node = this.isAttacking ? undefined : this._roadNodeArr.shift();
    if (!node) return;
    this.walk({ x: node.px + this.randomOffPosX, y: node.py + this.randomOffPosY }, () => {
      if (this._roadNodeArr.length) this.followPathWithTween();
      else this.finishMove();
    });
  }

  /** Walks straight to a point. */
  moveToPos(point: Point, callback?: () => void): void {
    this.stopMove();
    this.stopRangeDetection();
    this.walk({ ...point }, () => {
      printFight(`MoveBonesActor.moveToPos, name:${this.name}, x:${point.x}, y:${point.y}`);
      this.finishMove();
      callback?.();
    });
  }

  private walk(to: Point, arrived: () => void) {
    this.faceTowards(to);
    this.playRun();
    this.isMoving = true;
    this.stretch = { from: { x: this.x, y: this.y }, to, duration: this.calculateTweenDuration(to.x, to.y), passed: 0, arrived };
  }

  /** Straight up or down he looks where he looked before. */
  faceTowards({ x, y }: Point) {
    const angle = getAngle(new PosData(this.x - x, this.y - y));
    if (angle > 90 && angle < 270) this.setIsRight(false);
    else if (angle < 90 || angle > 270) this.setIsRight(true);
  }

  /** In ms. */
  calculateTweenDuration(x: number, y: number): number {
    return Math.hypot(x - this.x, y - this.y) / this.m_moveSpeed * 1000;
  }

  /** He has arrived. */
  finishMove(): void {
    const { finishMoveCb } = this;
    this.isMoving = false;
    this.stretch = this.finishMoveCb = undefined;
    this.playIdle();
    finishMoveCb?.();
  }

  /** He stays where he is; nobody who waits for his arrival hears of it. */
  stopMove(): void {
    if (!this.isMoving) return;
    this.isMoving = false;
    this.stretch = this.finishMoveCb = undefined;
    this._roadNodeArr = [];
    this.playIdle();
  }

  /** How far he has still to go on his way, if its last step led to this point. */
  getWayLeft(end: Point): number {
    const steps = this.stretch ? [this.stretch.to, ...this._roadNodeArr.map(({ px, py }) => ({ x: px, y: py }))] : [];
    const places: Point[] = [this, ...steps.slice(0, -1), end];
    return places.slice(1).reduce((sum, { x, y }, index) => sum + Math.hypot(x - places[index].x, y - places[index].y), 0);
  }

  getIsMoving(): boolean {
    return this.isMoving;
  }

  /** The run goes on from cell to cell without beginning anew. */
  playRun(isForced = false): void {
    if (isForced || !this.isMoving) this.bodyPlayAction(NBonesActNameGroup.move);
  }

  // ---- time

  /** So many ms have passed on the map. */
  render(ms: number): void {
    if (this.rangeTimer !== undefined && (this.rangeTimer -= ms) <= 0) {
      this.rangeTimer = rangeInterval;
      this.checkRange();
    }
    for (let left = ms * this.pace; this.stretch && left > 0;) left = this.advance(this.stretch, left);
    this.updateCharaterStateByNode();
  }

  /** Answers the time that is left when he has reached the end of the stretch. */
  private advance(stretch: Stretch, ms: number): number {
    const { from, to, duration } = stretch;
    stretch.passed += ms;
    const share = stretch.passed < duration ? stretch.passed / duration : 1;
    this.setCurPos({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
    if (share < 1) return 0;
    this.stretch = undefined;
    stretch.arrived();
    return stretch.passed - duration;
  }

  startRangeDetection(): void {
    this.rangeTimer ??= rangeInterval;
  }

  stopRangeDetection(): void {
    this.rangeTimer = undefined;
  }

  /** Looks whether his target is within reach. */
  protected checkRange(): void {}

  // ---- what hides him

  get roadNode(): RoadNode | undefined {
    return PathFindingAgent.instance.getRoadNodeByPixel(this.x, this.y);
  }

  /** In a grove he is half transparent, behind a gate nobody sees him. */
  updateCharaterStateByNode(): void {
    const node = this.roadNode;
    if (node === this._lastRoadNode) return;
    this._lastRoadNode = node;
    this.alpha = node?.value === RoadNodeVale.hide ? 0 : 1;
    if (this.m_body) this.m_body.filters = node?.value === RoadNodeVale.aphla ? halfHidden : null;
  }

  // ---- attributes, death, and a new life

  override updateAttr(name: string, value: number): void {
    if (name === NAttrName.speed) this.m_moveSpeed = value;
  }

  getAttr(name: string): number | undefined {
    return name === NAttrName.speed ? this.m_moveSpeed : undefined;
  }

  override playDie(done?: () => void): void {
    this.isDie = true;
    super.playDie(done);
  }

  /** It isn't a matter of hit points. */
  override getIsDead(): boolean {
    return this.isDie;
  }

  resetBodys(): void {
    this.isDie = false;
    this.randomOffPosX = this.randomOffPosY = 0;
    this.m_body?.stopAni();
  }

  override destroy(): void {
    super.destroy();
    this.isMoving = false;
    this.stretch = this.finishMoveCb = this.rangeTimer = undefined;
    this._roadNodeArr = [];
  }
}
