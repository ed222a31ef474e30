import { g } from '../../../core/g.ts';
import { EShowType } from '../../../core/lists/FightConst.ts';
import { printER } from '../../../core/log/Logger.ts';
import type { DisplayObject, Point } from '../../../engine/display/DisplayObject.ts';
import { Group } from '../../../engine/display/Group.ts';
import type { FrameNotice } from '../../../engine/skeleton/Skeleton.ts';
import { callLater } from '../../../engine/ticker.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { RectData } from '../../../core/utils/geometry.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import { BaseActor } from './BaseActor.ts';
import { ACTOR_MOVE_SPEED, EActorType, EBonesActorDir, EEffectNodeType, NBoneFrameName, NBonesActNameGroup } from './EntityConst.ts';

/** What a skill's animation tells of itself: the event's name, a number or a text, and how a blow moves its targets. */
export type SkillFrameCallback = (name: string, value?: number | string, showType?: number) => void;

/** The box of a body, from its feet: `top` is above, so below 0. */
export interface BodyBounds {
  x: number;
  y: number;
  width: number;
  height: number;
  top: number;
  bottom: number;
  left: number;
  right: number;
}

/** The one hero whose model is drawn larger. */
const largeHero = { baseId: 204080, scale: 1.17 };
const skills: readonly string[] = [NBonesActNameGroup.atk, NBonesActNameGroup.skill, NBonesActNameGroup.atkArtifact];
const lastClientId = 1_000_000;
let nextClientId = 1;

/** An actor whose body is a skeleton: what it plays, where it looks, and the effects around it. */
export class BodyActor extends BaseActor {
  protected readonly m_effectDownNode = this.addChild(new Group());
  protected readonly m_effectUpNode = this.addChild(new Group());
  protected m_body?: BonesAni;
  /** By which the playback and the floating numbers tell actors apart. */
  private m_clientId = makeClientIndex();
  private m_curPlayAction: string = NBonesActNameGroup.none;
  private playSpeed = 1;
  private m_showRect?: RectData;
  /** He runs home, flies back or falls: the playback waits for him. */
  private m_isShowing = false;
  private m_skillFrameCb?: SkillFrameCallback;
  private m_skillCallback?: () => void;
  private m_dieCallback?: () => void;

  constructor(handler?: number) {
    super(handler);
    this.m_actorType = EActorType.bones;
    this.commonScale = g.GameConfig.globalRoundFightEffScale;
  }

  getClientIndex(): number {
    return this.m_clientId;
  }

  /** Set by the fighter that he is. */
  getIsDead(): boolean {
    return false;
  }

  protected get baseId(): number {
    return 0;
  }

  // ---- the body

  setBody(body: BonesAni): void {
    this.m_body?.destroy();
    this.m_body = this.addChildAt(body, this.getChildIndex(this.m_effectUpNode));
    body.bonesFrameCb = notice => this.recvBodyEvent(notice);
    body.bonesCompleteCb = () => this.recvBodyCompleteEvt();
    body.bonesPlaySpeed = this.playSpeed;
    this.updateDir();
  }

  /** The same body takes another shape. */
  reloadBody(dataUrl: string, texDataUrl: string, texUrl: string, name: string): void {
    this.m_body?.loadBones(dataUrl, texDataUrl, texUrl, name);
  }

  isExistBody(): boolean {
    return !!this.m_body;
  }

  /** Also true when its files couldn't be had: a battle begins without them. */
  getBodyIsLoaded(): boolean {
    return !!this.m_body?.isFinishLoaded;
  }

  setPlaySpeed(speed: number): void {
    this.playSpeed = speed;
    if (this.m_body) this.m_body.bonesPlaySpeed = speed;
  }

  /** A new body goes on with what the old one did. */
  fixCurActionPlay(): void {
    const { none, stand, move } = NBonesActNameGroup;
    if (this.m_curPlayAction === none) this.playIdle();
    else if (this.m_curPlayAction === stand || this.m_curPlayAction === move) this.bodyPlayAction(this.m_curPlayAction);
  }

  // ---- what it plays

  bodyPlayAction(name: string, times = 0): void {
    this.m_curPlayAction = name;
    this.m_body?.playAni(name, times);
  }

  playIdle(): void {
    this.bodyPlayAction(NBonesActNameGroup.stand);
  }

  playHit(): void {
    this.bodyPlayAction(NBonesActNameGroup.hit, 1);
  }

  playDie(done?: () => void): void {
    this.m_dieCallback = done;
    this.bodyPlayAction(NBonesActNameGroup.dead, 1);
  }

  playSkill(name: string, done?: () => void): void {
    if (!skills.includes(name)) return printER(`BonesActor.playSkill, 动作名异常:${name}`);
    this.m_skillCallback = done;
    this.bodyPlayAction(name, 1);
  }

  /** Runs in a straight line, and stands when he has arrived. */
  playRunToPos({ x, y }: Point, done?: () => void): void {
    const { frameTime, globalSpeed } = g.GameConfig;
    const distance = Math.hypot(x - this.x, y - this.y);
    this.bodyPlayAction(NBonesActNameGroup.move);
    this.setIsShowing(true);
    tween<BodyActor>(this).to({ x, y }, Math.floor(distance / ACTOR_MOVE_SPEED * frameTime / globalSpeed)).call(() => {
      this.setIsShowing(false);
      this.playIdle();
      done?.();
    });
  }

  isCurPlayAct(name: string): boolean {
    return this.m_curPlayAction === name;
  }

  getIsShowing(): boolean {
    return this.m_isShowing;
  }

  setIsShowing(isShowing: boolean): void {
    this.m_isShowing = isShowing;
  }

  private recvBodyCompleteEvt() {
    const { hit, dead } = NBonesActNameGroup;
    const { m_dieCallback, m_skillCallback } = this;
    if (this.m_curPlayAction === hit) {
      if (!this.getIsDead()) this.playIdle();
    } else if (this.m_curPlayAction === dead) {
      this.m_dieCallback = undefined;
      m_dieCallback?.();
    } else if (skills.includes(this.m_curPlayAction)) {
      this.m_skillCallback = undefined;
      this.playIdle();
      m_skillCallback?.();
    }
  }

  /** Whoever plays a battle hears what the animation of the skill tells. */
  setSkillFrameCb(callback?: SkillFrameCallback): void {
    this.m_skillFrameCb = callback;
  }

  private recvBodyEvent({ name, numbers, texts }: FrameNotice) {
    const { atkHurt, shock, treat, hitEffect, treatEffect } = NBoneFrameName;
    if (name === atkHurt) this.m_skillFrameCb?.(name, numbers[0], Number(texts[0] ?? EShowType.none));
    else if (name === shock || name === treat) this.m_skillFrameCb?.(name, numbers[0]);
    else if (name === hitEffect || name === treatEffect) this.m_skillFrameCb?.(name, texts[0]);
    else this.m_skillFrameCb?.(name);
  }

  // ---- where he looks

  /** The body, and the effects around it, are mirrored together. */
  override updateDir(): void {
    if (!this.m_body) return;
    const scale = this.baseId === largeHero.baseId ? largeHero.scale : 1;
    this.m_body.setMcScale(this.getMCScaleX() * scale, this.getMCScaleY() * scale);
    this.m_effectUpNode.scaleX = this.m_effectDownNode.scaleX = this.m_isFaceRight ? EBonesActorDir.right : EBonesActorDir.left;
  }

  // ---- the room that the body takes

  setShowRect(rect: RectData): void {
    this.m_showRect = rect;
  }

  getShowRect(): RectData | undefined {
    return this.m_showRect;
  }

  getBodyBounds(): BodyBounds {
    const { orgX = 0, orgY = 0, width = 0, height = 0 } = this.m_showRect ?? {};
    return { x: orgX, y: orgY, width, height, top: orgY - height, bottom: orgY, left: orgX, right: orgX + width };
  }

  // ---- the effects around it. PixiJS has methods of these names for filters and masks: those go on the body, never on the actor

  addEffect(effect: DisplayObject, isUpper: boolean, nodeType: number): void {
    (isUpper ? this.m_effectUpNode : this.m_effectDownNode).addChild(effect);
    const { orgY, height } = this.m_showRect ?? {};
    if (orgY === undefined || height === undefined) return;
    if (nodeType === EEffectNodeType.head) effect.y = orgY - height;
    if (nodeType === EEffectNodeType.middle) effect.y = orgY - height / 2;
  }

  removeEffect(effect: DisplayObject, isUpper: boolean): void {
    (isUpper ? this.m_effectUpNode : this.m_effectDownNode).removeChild(effect);
  }

  clearAllEffect(): void {
    for (const layer of [this.m_effectUpNode, this.m_effectDownNode]) for (const effect of [...layer.children]) effect.destroy();
  }

  /** His shadow follows when all that moves or hides him in this frame has done so. */
  protected override checkSelfTick(): void {
    callLater(this.takeShadowAlong, this);
  }

  private takeShadowAlong() {
    if (this.parent) super.checkSelfTick();
    this.isShadowVisiable(!!this.parent && this.visible);
  }

  resetAllCallBack(): void {
    this.m_skillFrameCb = this.m_skillCallback = this.m_dieCallback = undefined;
  }

  /** He comes out of the park, as somebody new. */
  clearOldInfo(): void {
    this.clearAllEffect();
    this.resetAllCallBack();
    this.setIsShowing(false);
    this.m_clientId = makeClientIndex();
  }

  // ---- states that show on the body

  /** He shakes until he is told to stop. */
  hBodyShock(): void {
    if (this.m_body) tween(this.m_body, { loop: true }).to({ x: 4 }, 100).to({ x: 0 }, 100).to({ x: -4 }, 100).to({ x: 10 }, 100);
  }

  hStopBodyShock(): void {
    if (!this.m_body) return;
    removeTweens(this.m_body);
    this.m_body.x = 0;
  }

  /** He stands as if turned to stone. */
  set isFreeze(isFrozen: boolean) {
    if (isFrozen) this.m_body?.freezeFrame(NBonesActNameGroup.hit, 2);
    else this.m_body?.playAni(NBonesActNameGroup.stand);
  }

  /** Whether the ornament on his back shows. */
  set wakeLv(level: number) {
    if (this.m_body) this.m_body.backVisible = level === 1;
  }

  override destroy(): void {
    super.destroy();
    this.clearAllEffect();
    this.resetAllCallBack();
    if (this.m_body) removeTweens(this.m_body);
    this.m_body?.destroy();
    this.m_body = undefined;
    this.m_isShowing = false;
  }
}

function makeClientIndex(): number {
  const id = nextClientId;
  nextClientId = id < lastClientId ? id + 1 : 1;
  return id;
}
