import { g } from '../core/g.ts';
import type { Clip } from '../engine/clip/Clip.ts';
import { Group } from '../engine/display/Group.ts';
import { removeTweens, tween } from '../engine/tween.ts';

/** Plays a frame animation once it has loaded, as often as asked; between plays it can't be seen. */
export class AnimationNode extends Group {
  /** Whether `setParentEx` puts it above its siblings, or below them. */
  isUpChild = true;
  m_back_fun?: () => void;
  private m_movieClip?: Clip;
  private m_curDataPath = '';
  private waiting?: { times: number; delay: number };
  private offset = { x: 0, y: 0 };
  private m_playScale = 1;
  /** The clip's own frames a second. */
  private m_origFrameRate = 1;

  constructor() {
    super();
    this.includeInLayout = false;
    this.touchEnabled = this.touchChildren = false;
  }

  initAniByUrl(dataUrl: string, texUrl: string, name: string): void {
    if (!dataUrl || !texUrl || !name) return;
    this.resetMc();
    this.m_curDataPath = dataUrl;
    g.McMgr.createMcByUrl(dataUrl, texUrl, name, clip => {
      if (clip && dataUrl === this.m_curDataPath && !this.m_movieClip) this.mcLoadBack(clip);
    });
  }

  private mcLoadBack(clip: Clip) {
    this.m_movieClip = this.addChild(Object.assign(clip, this.offset, { visible: false }));
    this.m_origFrameRate = clip.frameRate;
    this.aniPlayScale = this.m_playScale;
    clip.addEventListener('complete', this.played, this);
    const { waiting } = this;
    this.waiting = undefined;
    if (waiting) this.playAni(waiting.times, waiting.delay);
  }

  private played() {
    this.m_movieClip!.visible = false;
    this.m_back_fun?.();
  }

  /** Plays from the first frame, after a delay in ms; asked for before the clip has come, it waits for it. */
  playAni(times = 1, delay = 0): void {
    const clip = this.m_movieClip;
    if (!clip) this.waiting = { times, delay };
    else if (delay > 0) tween(this).wait(delay).call(() => this.playAni(times));
    else {
      clip.visible = true;
      clip.play(times);
    }
  }

  stopAni(): void {
    this.m_movieClip?.stop();
  }

  /** Moves the clip within the node. */
  setOffset(x = 0, y = 0): void {
    this.offset = { x, y };
    if (this.m_movieClip) Object.assign(this.m_movieClip, this.offset);
  }

  /** How many times as fast as it was made for. */
  set aniPlayScale(factor: number) {
    this.m_playScale = factor;
    if (this.m_movieClip) this.m_movieClip.frameRate = this.m_origFrameRate * factor;
  }

  setParentEx(parent: Group): void {
    parent.addChildAt(this, this.isUpChild ? parent.numChildren : 0);
  }

  /** Whether it shows that data file already. */
  isSame(dataUrl: string): boolean {
    return !!this.m_curDataPath && this.m_curDataPath === dataUrl;
  }

  resetMc(): void {
    removeTweens(this);
    this.m_movieClip?.removeListenersOf(this);
    this.m_movieClip?.stop();
    this.m_movieClip?.removeFromParent();
    this.m_movieClip = undefined;
    this.m_curDataPath = '';
  }

  override destroy(): void {
    super.destroy();
    this.m_back_fun = undefined;
    this.resetMc();
  }
}
