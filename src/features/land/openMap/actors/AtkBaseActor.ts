import { EActorType } from '../../actors/EntityConst.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { McAni } from '../../../../res/McAni.ts';
import { McActNameGroup, McActor } from './McActor.ts';

const { walk, hit } = McActNameGroup;

/** Who fights in turns: he never looks up, and wears the effects of buffs. */
export class AtkBaseActor extends McActor {
  private readonly m_roundEffectGroup = new Map<number, DisplayObject>();
  /** On which stand of the field he is. */
  private m_stayPos = 0;

  constructor(handler?: number) {
    super(handler);
    this.m_actorType = EActorType.atkBase;
  }

  setWalkBody(clip?: McAni): void {
    this.setClip(walk, clip);
  }

  setHitBody(clip?: McAni): void {
    this.setClip(hit, clip);
  }

  playWalk(): void {
    this.playBody(walk);
  }

  playHit(done?: () => void): void {
    this.playBody(hit, 1, done);
  }

  /** @param buffId of the buff that it shows, if any. */
  override addSkillEffect(effect: DisplayObject, isUpper: boolean, place?: number, buffId?: number): void {
    super.addSkillEffect(effect, isUpper, place);
    if (!buffId) return;
    this.removeEffectByBuffId(buffId);
    this.m_roundEffectGroup.set(buffId, effect);
  }

  removeEffectByBuffId(buffId: number): void {
    this.m_roundEffectGroup.get(buffId)?.removeFromParent();
    this.m_roundEffectGroup.delete(buffId);
  }

  setCurStayPos(stand: number): void {
    this.m_stayPos = stand;
  }

  getCurStayPos(): number {
    return this.m_stayPos;
  }

  override destroy(): void {
    super.destroy();
    this.m_roundEffectGroup.clear();
  }
}

/** One of the player's side. */
export class AtkPlayerActor extends AtkBaseActor {
  constructor(handler?: number) {
    super(handler);
    this.m_actorType = EActorType.atkPlayer;
  }
}
