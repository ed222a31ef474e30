/*
 * Gives a fighter's body a strike flag and a node over its head that carries a notice and a bar of
 * hit points. playSkill raises the flag, and the skill's end or stopAttack lowers it. The node's
 * height depends on the body, so it is set again for a new body and whenever updateHpPos runs. The
 * bar's images are made by the first setHpVisible; until then the methods that change its width do
 * nothing.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { Group } from '../../../engine/display/Group.ts';
import { Image } from '../../../engine/display/Image.ts';
import { removeTweens, tween } from '../../../engine/tween.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import { EActorType } from './EntityConst.ts';
import { MoveBonesActor } from './MoveBonesActor.ts';

/** The small bar of hit points. */
const bar = { width: 50, height: 10 };

/** Who fights on the stage's map: strikes, and has a small bar and a notice over his head. */
export class PlayerBonesActor extends MoveBonesActor {
  /** Stands over his head. */
  protected readonly headNode = this.addChild(new Group());
  protected m_hpBg?: Image;
  protected m_hpProgress?: Image;
  private m_noticeAni?: DisplayObject;
  /** An animation is being played to strike. */
  private m_isAttacking = false;
  private m_hangupSkillId = 0;
  private m_normalSkillId = 0;
  private m_hangupAtkValue = 0;

  constructor() {
    super();
    this.m_actorType = EActorType.player;
  }

  // ---- striking

  override playSkill(name: string, done?: () => void): void {
    this.m_isAttacking = true;
    super.playSkill(name, () => {
      // The skill may end after the actor is destroyed; then the flag stays as it is and the
      // caller isn't told.
      if (this.isDestroy()) return;
      this.m_isAttacking = false;
      done?.();
    });
  }

  stopAttack(): void {
    // Who isn't striking keeps his present animation, so a runner isn't put into idle by this.
    if (!this.m_isAttacking) return;
    this.m_isAttacking = false;
    this.playIdle();
  }

  getIsAttacking(): boolean {
    return this.m_isAttacking;
  }

  setHangupSkillId(id: number): void {
    this.m_hangupSkillId = id;
  }

  getHangupSkillId(): number {
    return this.m_hangupSkillId;
  }

  setNormalSkillId(id: number): void {
    this.m_normalSkillId = id;
  }

  getNormalSkillId(): number {
    return this.m_normalSkillId;
  }

  setHangupAtkValue(value: number): void {
    this.m_hangupAtkValue = value;
  }

  getHangupAtkValue(): number {
    return this.m_hangupAtkValue;
  }

  // ---- over his head

  override setBody(body: BonesAni): void {
    super.setBody(body);
    this.updateTopPos();
  }

  protected override updateHpPos(): void {
    super.updateHpPos();
    this.updateTopPos();
  }

  /** The box of his body is that of the unscaled model. */
  updateTopPos(): void {
    // Up is negative: a body 200 high at a scale of 0.5 puts the node at -100.
    this.headNode.y = -this.getBodyBounds().height * this.commonScale;
  }

  setNoticeAni(animation?: DisplayObject): void {
    if (!animation) return;
    // The node holds one notice at a time, so the former goes before the new one takes its field.
    this.m_noticeAni?.destroy();
    this.m_noticeAni = this.headNode.addChild(animation);
    animation.y = 10;
  }

  setNoticeAniVisible(visible: boolean): void {
    if (this.m_noticeAni) this.m_noticeAni.visible = visible;
  }

  setHpVisible(visible: boolean): void {
    // The background is added first, so that the progress image lies on top of it.
    this.m_hpBg ??= this.addBar('zz_name_xue_bg');
    this.m_hpProgress ??= this.addBar('zz_name_xue1');
    this.m_hpBg.visible = this.m_hpProgress.visible = visible;
  }

  private addBar(source: string): Image {
    return this.headNode.addChild(Object.assign(new Image(source), { ...bar, scale9Grid: [6, 3, 6, 4], x: -bar.width / 2 }));
  }

  /** The bar shows so much of his life. */
  protected showLife(share: number): void {
    if (!this.m_hpProgress) return;
    removeTweens(this.m_hpProgress);
    // Rounded up, so that any life left still shows: 2 of 3 lives give 33.3, thus 34 pixels, and
    // only a share of 0 empties the bar.
    tween(this.m_hpProgress).to({ width: Math.ceil(bar.width * share) }, 150);
  }

  cutAllHp(): void {
    this.showLife(0);
  }

  resetHpProgress(): void {
    if (!this.m_hpProgress) return;
    // A tween still running would go on writing the width and undo the full bar.
    removeTweens(this.m_hpProgress);
    this.m_hpProgress.width = bar.width;
  }

  override destroy(): void {
    super.destroy();
    // Needs the image, so it comes before the fields are emptied below.
    if (this.m_hpProgress) removeTweens(this.m_hpProgress);
    this.m_noticeAni?.destroy();
    this.headNode.removeChildren();
    this.m_hpBg = this.m_hpProgress = this.m_noticeAni = undefined;
  }
}
