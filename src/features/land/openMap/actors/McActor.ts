import { BaseActor } from '../../actors/BaseActor.ts';
import { EActorType, EEffectNodeType, EEntityDir, EMovieClipDir } from '../../actors/EntityConst.ts';
import type { DisplayObject, Rect } from '../../../../engine/display/DisplayObject.ts';
import { Group } from '../../../../engine/display/Group.ts';
import { removeTweens } from '../../../../engine/tween.ts';
import type { McAni } from '../../../../res/McAni.ts';

/** What an actor does, which is also what his clips are known by; those of skills have names of their own. */
export const McActNameGroup = {
  none: 'none',
  /** The name of the one animation in every clip. */
  action: 'action',
  idle: 'idle', walk: 'walk', atk: 'atk', hit: 'hit', skill: 'skill', dead: 'dead',
} as const;

export type MovieClipDir = (typeof EMovieClipDir)[keyof typeof EMovieClipDir];

/** Whose body is a frame animation: a clip for each thing that he does, one for when he looks up, and one for when he doesn't. */
export class McActor extends BaseActor {
  /** The clip that shows, unless a skill takes its place. */
  protected m_body?: McAni;
  protected m_curPlayAction: string = McActNameGroup.none;
  /** How often it plays, and who waits for its end. */
  private playTimes = -1;
  private playDone?: () => void;
  protected m_movieClipDir: MovieClipDir = EMovieClipDir.none;
  private readonly m_effectDownNode = this.addChild(new Group());
  private readonly m_effectUpNode = this.addChild(new Group());
  private readonly clips = { up: new Map<string, McAni>(), down: new Map<string, McAni>() };
  /** The skill that plays. */
  private m_skillBody?: McAni;

  constructor(handler?: number) {
    super(handler);
    this.m_actorType = EActorType.mc;
  }

  // ---- his clips

  setIdleBody(clip?: McAni, dir?: MovieClipDir): void {
    this.setClip(McActNameGroup.idle, clip, dir);
  }

  /** In place of the one before. It shows at once if that is what he does. */
  protected setClip(name: string, clip?: McAni, dir: MovieClipDir = EMovieClipDir.none): void {
    if (!clip) return;
    const clips = this.clipsOf(dir);
    const before = clips.get(name);
    clips.set(name, clip);
    if (name === this.m_curPlayAction && clips === this.clipsOf(this.m_movieClipDir)) this.playBody(name, this.playTimes, this.playDone);
    before?.destroy();
    this.updateDir();
  }

  updateSkillBody(name: string, clip?: McAni, dir: MovieClipDir = EMovieClipDir.none): void {
    if (!clip) return;
    const clips = this.clipsOf(dir);
    // Whoever waits for the end of the skill hears of it.
    if (clips.get(name) === this.m_skillBody) this.m_skillBody?.finishCallback?.();
    clips.get(name)?.destroy();
    clips.set(name, clip);
    this.updateDir();
  }

  private clipsOf(dir: MovieClipDir): Map<string, McAni> {
    return dir === EMovieClipDir.up ? this.clips.up : this.clips.down;
  }

  private get allClips(): McAni[] {
    return [...this.clips.up.values(), ...this.clips.down.values()];
  }

  // ---- what he does

  playIdle(): void {
    if (this.m_curPlayAction !== McActNameGroup.idle) this.playBody(McActNameGroup.idle);
  }

  /** Shows what he does; without a clip for it the one before plays again. Below 0 it plays without end. */
  protected playBody(name: string, times = -1, done?: () => void): void {
    Object.assign(this, { m_curPlayAction: name, playTimes: times, playDone: done });
    const clip = this.clipsOf(this.m_movieClipDir).get(name) ?? this.m_body;
    if (!clip) return done?.();
    if (clip !== this.m_body) this.updateBody(clip);
    clip.finishCallback = done;
    clip.playAct(McActNameGroup.action, times);
  }

  protected updateBody(clip: McAni): void {
    if (this.m_body) leave(this.m_body);
    this.m_body = this.addChildAt(clip, 0);
    clip.visible = !this.m_skillBody;
  }

  /** A skill plays once in place of the body. Calls back when it is over, or at once if he has no clip of that name. */
  playSkill(name: string, done?: () => void): void {
    const clip = this.clipsOf(this.m_movieClipDir).get(name);
    if (!clip) return done?.();
    this.endSkill();
    this.m_skillBody = this.addChildAt(clip, this.m_body ? 1 : 0);
    if (this.m_body) this.m_body.visible = false;
    clip.finishCallback = () => {
      this.endSkill();
      this.playIdle();
      done?.();
    };
    clip.playAct(McActNameGroup.action, 1);
  }

  /** The body shows again; nobody hears of it. */
  protected endSkill(): void {
    if (this.m_skillBody) leave(this.m_skillBody);
    this.m_skillBody = undefined;
    if (this.m_body) this.m_body.visible = true;
  }

  getIsAttacking(): boolean {
    return !!this.m_skillBody;
  }

  // ---- where he looks

  /** Everything that he shows is mirrored alike. */
  override updateDir(): void {
    const sign = this.m_isFaceRight ? EEntityDir.right : EEntityDir.left;
    for (const one of [...this.allClips, this.m_effectUpNode, this.m_effectDownNode]) one.scaleX = Math.abs(one.scaleX) * sign;
  }

  /** Who stands or walks goes on with it in the new direction. */
  setMovieClipDir(dir: MovieClipDir): void {
    const before = this.clipsOf(this.m_movieClipDir);
    this.m_movieClipDir = dir;
    if (before === this.clipsOf(dir)) return;
    const { m_curPlayAction: name } = this;
    if (name === McActNameGroup.idle || name === McActNameGroup.walk) this.playBody(name);
  }

  // ---- the effects around him

  getBodyBounds(): Rect {
    return this.m_body?.getMcBound() ?? { x: 0, y: 0, width: 0, height: 0 };
  }

  /** At his head or his middle; elsewhere it stays where it is. */
  addSkillEffect(effect: DisplayObject, isUpper: boolean, place?: number): void {
    const { y, height } = this.getBodyBounds();
    if (place === EEffectNodeType.head) effect.y = y;
    if (place === EEffectNodeType.middle) effect.y = y + height / 2;
    (isUpper ? this.m_effectUpNode : this.m_effectDownNode).addChild(effect);
  }

  removeSkillEffect(effect: DisplayObject): void {
    effect.removeFromParent();
  }

  // ---- his end

  override destroy(): void {
    super.destroy();
    for (const clip of this.allClips) clip.destroy();
    for (const clips of Object.values(this.clips)) clips.clear();
    this.m_body = this.m_skillBody = this.playDone = undefined;
    for (const effect of [...this.m_effectUpNode.children, ...this.m_effectDownNode.children]) {
      removeTweens(effect);
      effect.destroy();
    }
  }
}

/** What it was waited for never comes. */
function leave(clip: McAni) {
  clip.finishCallback = undefined;
  clip.stopAct();
  clip.removeFromParent();
}
