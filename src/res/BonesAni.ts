import { g } from '../core/g.ts';
import { Group } from '../engine/display/Group.ts';
import type { FrameNotice, Skeleton } from '../engine/skeleton/Skeleton.ts';
import { removeTweens, tween } from '../engine/tween.ts';
import { WrapMode, type WrapModeKind } from '../registry/WrapMode.ts';

/** What repeats unless it is told otherwise. */
const endless = ['stand', 'move', 'loop'];

/** Shows a skeleton once it has loaded. What is asked of it before then is done on arrival. */
export class BonesAni extends Group {
  /** Takes the place of what follows from the animation's name. */
  forceWrapMode: WrapModeKind = WrapMode.NONE;
  /** What follows a play that was forced to run once. */
  m_defAction?: string;
  bonesLoadedCb?: () => void;
  bonesCompleteCb?: () => void;
  bonesFrameCb?: (event: FrameNotice) => void;
  private m_curBonesDataUrl = '';
  private m_bones?: Skeleton;
  private waiting?: { name: string; times: number };
  private speed = 1;
  private backVis = false;

  constructor() {
    super();
    this.includeInLayout = false;
  }

  loadBones(skeDataUrl: string, texDataUrl: string, texUrl: string, name: string): void {
    if (!skeDataUrl || !texDataUrl || !texUrl) return;
    this.resetBones();
    this.m_curBonesDataUrl = skeDataUrl;
    g.BonesMgr.createBonesByUrl(skeDataUrl, texDataUrl, texUrl, name, display => {
      // Another one may have been asked for since.
      if (display && skeDataUrl === this.m_curBonesDataUrl && !this.m_bones) this.finishLoadBones(display);
    });
  }

  /** Loads the skeleton of a model path. */
  loadBonesByUrl(path: string): void {
    const { bonesDataUrl, texDataUrl, texUrl, bonesName } = g.GlobalCtrl.getCurlModel().getBoneResPath(path);
    this.loadBones(bonesDataUrl, texDataUrl, texUrl, bonesName);
  }

  private finishLoadBones(display: Skeleton) {
    this.m_bones = this.addChildAt(display, 0);
    display.timeScale = this.speed;
    display.showBone('beishi', this.backVis);
    display.addEventListener('complete', this.completed, this);
    display.addEventListener('frame', (event: FrameNotice) => this.bonesFrameCb?.(event), this);
    const { waiting } = this;
    this.waiting = undefined;
    if (waiting) this.playAni(waiting.name, waiting.times);
    this.bonesLoadedCb?.();
  }

  private completed() {
    this.bonesCompleteCb?.();
    if (this.forceWrapMode === WrapMode.DISPOSE) this.destroy();
    else if (this.forceWrapMode === WrapMode.ONCE && this.m_defAction) this.playAni(this.m_defAction);
  }

  /** Plays an animation: without end if its name says so, else once. The last one asked for before the arrival runs then. */
  playAni(name: string, times = 0, delay = 0): void {
    if (!name) return;
    const mode = this.forceWrapMode || (endless.includes(name) ? WrapMode.LOOP : WrapMode.ONCE);
    const count = mode === WrapMode.LOOP ? times : 1;
    if (!this.m_bones) this.waiting = { name, times };
    else if (delay > 0) tween(this).wait(delay).call(() => this.m_bones?.play(name, count));
    else this.m_bones.play(name, count);
  }

  stopAni(): void {
    this.m_bones?.stop();
  }

  get isBonesExist(): boolean {
    return !!this.m_bones;
  }

  /** How fast it plays. */
  set bonesPlaySpeed(speed: number) {
    this.speed = speed;
    if (this.m_bones) this.m_bones.timeScale = speed;
  }

  /** Whether the ornament on its back shows. */
  set backVisible(visible: boolean) {
    this.backVis = visible;
    this.m_bones?.showBone('beishi', visible);
  }

  /** Gives the skeleton back; another one may follow. */
  resetBones(): void {
    removeTweens(this);
    this.m_bones?.removeListenersOf(this);
    this.m_bones?.destroy();
    this.m_bones = undefined;
    this.m_curBonesDataUrl = '';
  }

  override destroy(): void {
    super.destroy();
    this.resetBones();
    this.waiting = this.bonesCompleteCb = this.bonesFrameCb = undefined;
  }
}
