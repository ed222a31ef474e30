import type { Point } from '../../../../engine/display/DisplayObject.ts';
import type { MajorActor } from '../actors/MajorActor.ts';
import { type ActionType, BaseAction, EActionType } from './BaseAction.ts';

/** The directions of the wheel by which the player steers, clockwise. */
export const EWheelDir = { up: 0, rightUp: 1, right: 2, rightDown: 3, down: 4, leftDown: 5, left: 6, leftUp: 7 } as const;
export type WheelDir = (typeof EWheelDir)[keyof typeof EWheelDir];

const dirAddVec: readonly Point[] = [
  { x: 0, y: -1 }, { x: 1, y: -1 }, { x: 1, y: 0 }, { x: 1, y: 1 }, { x: 0, y: 1 }, { x: -1, y: 1 }, { x: -1, y: 0 }, { x: -1, y: -1 },
];
/** Pixels: farther than any map reaches. */
const WHEEL_MAX_DIS = 100_000;

/** Walks to a point, round what is in the way. */
export class MoveAction extends BaseAction {
  readonly type: ActionType = EActionType.move;
  /** What is left of the way, the destination first. */
  protected m_findGroup: Point[] = [];
  /** Where he walks now. */
  private m_movePos?: Point;

  constructor(entity: MajorActor, private readonly m_tagPos: Point) {
    super(entity);
  }

  protected override isExecute(): boolean {
    if (this.isAt(this.m_tagPos)) {
      this.m_entity.stopMove();
      this.finishAction();
    } else if (this.calculatePath(this.m_tagPos)) {
      return true;
    } else {
      this.stopAction();
    }
    return false;
  }

  protected calculatePath({ x, y }: Point): boolean {
    const { m_entity: actor } = this;
    this.m_findGroup = actor.map?.getWalkPath(actor.x, actor.y, x, y) ?? [];
    return this.m_findGroup.length > 0;
  }

  protected override onDoing(): void {
    if (this.m_movePos && !this.isAt(this.m_movePos)) return;
    this.m_movePos = this.m_findGroup.pop();
    if (this.m_movePos) this.m_entity.onMoveTo(this.m_movePos, this.m_findGroup.length > 0);
    else this.finishAction();
  }

  private isAt({ x, y }: Point): boolean {
    return Math.abs(this.m_entity.x - x) <= 1 && Math.abs(this.m_entity.y - y) <= 1;
  }

  protected override onFail(isWalkingOn: boolean): void {
    if (!isWalkingOn) this.m_entity.stopMove();
  }
}

/** Walks as the wheel points: to a point, and from there straight on until something is in the way. */
export class DirAction extends MoveAction {
  override readonly type = EActionType.dir;

  constructor(entity: MajorActor, target: Point, private readonly m_towardDir: WheelDir) {
    super(entity, target);
  }

  protected override calculatePath(target: Point): boolean {
    if (!super.calculatePath(target)) return false;
    const [{ x, y }] = this.m_findGroup;
    const { x: stepX, y: stepY } = dirAddVec[this.m_towardDir];
    const onwards = this.m_entity.map!.getWalkPath(x, y, x + stepX * WHEEL_MAX_DIS, y + stepY * WHEEL_MAX_DIS);
    this.m_findGroup.unshift(...onwards ?? []);
    return true;
  }
}
