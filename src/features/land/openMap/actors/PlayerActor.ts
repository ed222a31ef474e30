import { EActorType, EMovieClipDir } from '../../actors/EntityConst.ts';
import type { DisplayObject, Point } from '../../../../engine/display/DisplayObject.ts';
import { Group } from '../../../../engine/display/Group.ts';
import { Image } from '../../../../engine/display/Image.ts';
import type { GameEvent } from '../../../../engine/events.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { PosData } from '../../../../core/utils/geometry.ts';
import type { McAni } from '../../../../res/McAni.ts';
import type { MovieClipDir } from './McActor.ts';
import { MoveActor } from './MoveActor.ts';

/** The label of the frame in which a blow lands. */
const blowLabel = '@normal';
/** The bar of hit points is so long within its frame, in four parts. */
const barLength = 48;

/** Who fights: plays skills, and has a small bar and a notice over his head. */
export class PlayerActor extends MoveActor {
  private readonly m_topNode = this.addChild(new Group());
  /** The bar of hit points, and what it shows of them. */
  private hpBar?: Group;
  protected m_hpProgress?: Image;
  private m_noticeAni?: DisplayObject;
  private m_atkFrameCb?: () => void;
  private m_hangupSkillId = 0;
  private m_hangupAtkValue = 0;

  constructor(handler?: number) {
    super(handler);
    this.m_actorType = EActorType.player;
  }

  // ---- striking

  override updateSkillBody(name: string, clip?: McAni, dir?: MovieClipDir): void {
    super.updateSkillBody(name, clip, dir);
    if (clip) clip.frameCallback = event => this.recvFrameEvent(event);
  }

  /** Nobody who waits for the end of the skill hears of it. */
  stopAttack(): void {
    if (!this.getIsAttacking()) return;
    this.endSkill();
    this.playIdle();
  }

  setAtkFrameCallback(callback?: () => void): void {
    this.m_atkFrameCb = callback;
  }

  private recvFrameEvent({ data }: GameEvent) {
    if (data === blowLabel) this.m_atkFrameCb?.();
  }

  setHangupSkillId(id: number): void {
    this.m_hangupSkillId = id;
  }

  getHangupSkillId(): number {
    return this.m_hangupSkillId;
  }

  setHangupAtkValue(value: number): void {
    this.m_hangupAtkValue = value;
  }

  getHangupAtkValue(): number {
    return this.m_hangupAtkValue;
  }

  // ---- where he looks, and what is in front of him

  getIsFront(): boolean {
    return this.m_movieClipDir !== EMovieClipDir.up;
  }

  /** So far from him along the diagonal that he looks at; nowhere while he hasn't looked up or down yet. */
  private ahead(distance: number): Point | undefined {
    if (this.m_movieClipDir === EMovieClipDir.none) return undefined;
    const x = distance * Math.cos(Math.PI / 6) * (this.m_isFaceRight ? 1 : -1);
    return { x, y: distance / 2 * (this.getIsFront() ? 1 : -1) };
  }

  /** Where someone stands who fights him. */
  getEnemyAtkPos(): PosData {
    const way = this.ahead(70);
    return way ? new PosData(this.x + way.x, this.y + way.y) : new PosData();
  }

  /** Who dies is thrown back. */
  backForDead(): void {
    const way = this.ahead(20);
    if (way) tween<PlayerActor>(this).to({ x: this.x - way.x, y: this.y - way.y }, 100);
  }

  // ---- over his head

  protected override updateBody(clip: McAni): void {
    super.updateBody(clip);
    this.updateTopPos();
    // Until it has come, nobody knows how tall it is.
    clip.loadCallback = () => this.updateTopPos();
  }

  updateTopPos(): void {
    this.m_topNode.y = -this.getBodyBounds().height;
  }

  setTopNodeVisible(visible: boolean): void {
    this.m_topNode.visible = visible;
  }

  setNoticeAni(animation?: DisplayObject): void {
    if (!animation) return;
    this.m_noticeAni?.destroy();
    this.m_noticeAni = this.m_topNode.addChild(animation);
    animation.y = 10;
  }

  setNoticeAniVisible(visible: boolean): void {
    if (this.m_noticeAni) this.m_noticeAni.visible = visible;
  }

  setHpVisible(visible: boolean): void {
    this.hpBar ??= this.addHpBar();
    this.hpBar.visible = visible;
  }

  private addHpBar(): Group {
    const bar = this.m_topNode.addChild(new Group());
    const add = (source: string, values: Partial<Image>) => bar.addChild(Object.assign(new Image(source), values));
    const fill: Partial<Image> = { scale9Grid: [3, 3, 1, 2], width: barLength, height: 8, x: -barLength / 2, y: -9 };
    add('xuetiao_di', { scale9Grid: [4, 4, 1, 2], width: 50, height: 10, x: -25, y: -10 });
    add('hongse_xue', fill);
    this.m_hpProgress = add('lvsexue', fill);
    for (const part of [1, 2, 3]) add('zc11', { x: (part / 4 - .5) * barLength, y: -9 });
    return bar;
  }

  cutAllHp(): void {
    if (!this.m_hpProgress) return;
    removeTweens(this.m_hpProgress);
    tween(this.m_hpProgress).to({ width: 0 }, 150);
  }

  override destroy(): void {
    super.destroy();
    this.m_noticeAni?.destroy();
    if (this.m_hpProgress) removeTweens(this.m_hpProgress);
    removeTweens(this);
    this.m_topNode.removeChildren();
    this.hpBar = this.m_hpProgress = this.m_noticeAni = this.m_atkFrameCb = undefined;
  }
}
