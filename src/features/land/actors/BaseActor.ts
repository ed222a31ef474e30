import type { DisplayObject, Point } from '../../../engine/display/DisplayObject.ts';
import { Group } from '../../../engine/display/Group.ts';
import { g } from '../../../core/g.ts';
import { PosData } from '../../../core/utils/geometry.ts';
import { EActorType, EBonesActorDir } from './EntityConst.ts';

/** Whoever stands on a scene: knows who he is, where he looks, and takes his shadow along. */
export class BaseActor extends Group {
  /** How large his body is drawn. */
  commonScale = 1;
  protected m_actorType: number = EActorType.base;
  protected m_isFaceRight = true;
  /** Lies in another layer, below all actors. */
  protected m_shadow?: DisplayObject;
  private readonly curPos = new PosData();
  private m_isDestroy = false;
  private isTicking = false;

  /** @param m_handler by which a battle's report names him. */
  constructor(private m_handler = 0) {
    super();
  }

  /** Always the same point: copy it to keep it. */
  getCurPos(): PosData {
    return Object.assign(this.curPos, { x: this.x, y: this.y });
  }

  setCurPos({ x, y }: Point): void {
    Object.assign(this, { x, y });
  }

  getHandler(): number {
    return this.m_handler;
  }

  setHandler(id: number): void {
    this.m_handler = id;
  }

  getActorType(): number {
    return this.m_actorType;
  }

  /** Who walks takes his speed here. */
  updateAttr(_name: string, _value: number): void {}

  // ---- his shadow

  setShadowSprite(shadow?: DisplayObject): void {
    this.m_shadow?.removeFromParent();
    this.m_shadow = shadow;
    if (shadow) this.startCheckSelfTick();
  }

  isShadowVisiable(visible: boolean): void {
    if (this.m_shadow) this.m_shadow.visible = visible;
  }

  isAllVisible(visible: boolean): void {
    this.visible = visible;
    this.isShadowVisiable(visible);
  }

  /** From now on he looks after what follows him, once a frame. */
  startCheckSelfTick(): void {
    if (this.isTicking) return;
    this.isTicking = true;
    g.Schedule.addFrameCall(this.checkSelfTick, this);
  }

  protected checkSelfTick(): void {
    if (this.m_shadow) Object.assign(this.m_shadow, { x: this.x, y: this.y });
  }

  // ---- his looks

  dirIsRight(): boolean {
    return this.m_isFaceRight;
  }

  setIsRight(isRight: boolean): void {
    this.m_isFaceRight = isRight;
    this.updateDir();
  }

  /** His body, and what goes with it, turns as he does. */
  updateDir(): void {}

  getMCScaleX(): number {
    return (this.m_isFaceRight ? EBonesActorDir.right : EBonesActorDir.left) * this.commonScale;
  }

  getMCScaleY(): number {
    return this.commonScale;
  }

  // ---- his end

  isDestroy(): boolean {
    return this.m_isDestroy;
  }

  /** Whoever holds him takes him off the scene. */
  override destroy(): void {
    this.m_isDestroy = true;
    this.setShadowSprite();
    if (this.isTicking) g.Schedule.removeFrameCall(this.checkSelfTick, this);
    this.isTicking = false;
  }
}
