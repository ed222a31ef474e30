import { EActorType, EMovieClipDir, NAttrName } from '../../actors/EntityConst.ts';
import type { Point } from '../../../../engine/display/DisplayObject.ts';
import { tickerTime } from '../../../../engine/ticker.ts';
import { PosData } from '../../../../core/utils/geometry.ts';
import { getAngle, getLengthByTwoPos } from '../../../../core/utils/TwVector.ts';
import type { McAni } from '../../../../res/McAni.ts';
import { McActNameGroup, McActor, type MovieClipDir } from './McActor.ts';

const { walk, hit, dead } = McActNameGroup;

/** A straight way, by the clock. */
interface Stretch {
  from: Point;
  to: Point;
  start: number;
  duration: number;
  done?: () => void;
}

/** Who walks, is hit, and dies. */
export class MoveActor extends McActor {
  /** A command walks him, from point to point: between two of them he goes on running. */
  protected m_isDirMove = false;
  /** Pixels a second; a way that has begun keeps its own. */
  private m_moveSpeed = 300;
  private stretch?: Stretch;

  constructor(handler?: number) {
    super(handler);
    this.m_actorType = EActorType.move;
  }

  setRunBody(clip?: McAni, dir?: MovieClipDir): void {
    this.setClip(walk, clip, dir);
  }

  setHitBody(clip?: McAni, dir?: MovieClipDir): void {
    this.setClip(hit, clip, dir);
  }

  setDeadBody(clip?: McAni, dir?: MovieClipDir): void {
    this.setClip(dead, clip, dir);
  }

  // ---- walking

  /** Walks straight to a point. On arrival he stands, unless someone hears of it who can tell him to go on. */
  moveToPos({ x, y }: Point, done?: () => void): void {
    const [from, to] = [new PosData(this.x, this.y), new PosData(x, y)];
    this.faceTowards(to);
    this.playRun();
    this.stretch = { from, to, start: tickerTime(), duration: getLengthByTwoPos(to, from) / this.m_moveSpeed * 1000, done };
    this.startCheckSelfTick();
  }

  /** Straight up or down he looks to the side where he looked before, and the other way round. */
  private faceTowards({ x, y }: Point) {
    const angle = getAngle(new PosData(this.x - x, this.y - y));
    if (angle > 0 && angle < 180) this.setMovieClipDir(EMovieClipDir.down);
    else if (angle > 180) this.setMovieClipDir(EMovieClipDir.up);
    if (angle > 90 && angle < 270) this.setIsRight(false);
    else if (angle < 90 || angle > 270) this.setIsRight(true);
  }

  protected override checkSelfTick(): void {
    if (this.stretch) this.advance(this.stretch);
    super.checkSelfTick();
  }

  private advance({ from, to, start, duration, done }: Stretch) {
    const passed = tickerTime() - start;
    if (passed < duration) {
      const share = passed / duration;
      return this.setCurPos({ x: Math.ceil(from.x + (to.x - from.x) * share), y: Math.ceil(from.y + (to.y - from.y) * share) });
    }
    this.setCurPos(to);
    this.stretch = undefined;
    if (done) done();
    else this.playIdle();
  }

  /** He stays where he is; nobody who waits for his arrival hears of it. */
  stopMove(): void {
    if (!this.getIsMoving()) return;
    this.m_isDirMove = false;
    this.stretch = undefined;
    this.playIdle();
  }

  getIsMoving(): boolean {
    return !!this.stretch || this.m_isDirMove;
  }

  playRun(isForced = false): void {
    if (isForced || !this.getIsMoving()) this.playBody(walk);
  }

  override updateAttr(name: string, value: number): void {
    if (name === NAttrName.speed) this.m_moveSpeed = value;
  }

  getAttr(name: string): number | undefined {
    return name === NAttrName.speed ? this.m_moveSpeed : undefined;
  }

  // ---- being hit, and dying

  /** He flinches once; more blows meanwhile change nothing. */
  playHit(): void {
    if (!this.getIsHitting()) this.playBody(hit, 1, () => this.playIdle());
  }

  stopHit(): void {
    if (this.getIsHitting()) this.playIdle();
  }

  getIsHitting(): boolean {
    return this.m_curPlayAction === hit;
  }

  playDead(done?: () => void): void {
    this.stopMove();
    this.endSkill();
    this.playBody(dead, 1, done);
  }

  getIsDead(): boolean {
    return this.m_curPlayAction === dead;
  }

  override destroy(): void {
    super.destroy();
    this.stretch = undefined;
    this.m_isDirMove = false;
  }
}
