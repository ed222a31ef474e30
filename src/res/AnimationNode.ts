import { EResHttpItemType, type ResKind } from '../core/lists/NResMgrConst.ts';
import { g } from '../core/g.ts';
import type { Clip } from '../engine/clip/Clip.ts';
import type { Group } from '../engine/display/Group.ts';
import { tween } from '../engine/tween.ts';
import { ClipHolder } from './ClipHolder.ts';

/** An effect: plays a frame animation as often as asked, and can't be seen between plays. */
export class AnimationNode extends ClipHolder {
  /** Whether `setParentEx` puts it above its siblings, or below them. */
  isUpChild = true;
  private m_back_fun?: () => void;
  /** The play to begin with once the clip has come. */
  private waiting?: { times: number; delay: number };
  /** How every clip lies in the node. */
  private readonly pose = { x: 0, y: 0, scaleX: 1, scaleY: 1, touchEnabled: false };
  /** The clip's own frames a second. */
  private m_origFrameRate = 1;
  private m_playScale = 1;

  /** @param m_isAllowVisible whether it shows and hides the clip by itself. */
  constructor(private m_isAllowVisible = true) {
    super();
  }

  initAniByUrl(dataUrl: string, texUrl: string, name: string, itemType: ResKind = EResHttpItemType.uiEft): void {
    if (dataUrl && texUrl && name) this.load(dataUrl, texUrl, name, itemType);
  }

  /** The same for an animation that is shown elsewhere already; without one it stays empty. */
  initAniByRes(dataUrl: string, name: string): void {
    this.resetMc();
    this.m_curDataPath = dataUrl;
    this.receive(g.McMgr.createMcInCache(dataUrl, name));
  }

  protected override arrived(clip: Clip | undefined): void {
    if (!clip) return this.skipPlay();
    Object.assign(clip, this.pose);
    clip.visible = !this.m_isAllowVisible;
    this.m_origFrameRate = clip.frameRate;
    this.aniPlayScale = this.m_playScale;
    const { waiting } = this;
    this.waiting = undefined;
    if (waiting) this.playAni(waiting.times, waiting.delay);
  }

  protected override completed(): void {
    const clip = this.shown!;
    if (this.m_isAllowVisible) clip.visible = false;
    clip.goToAndStop(clip.totalFrames);
    this.m_back_fun?.();
  }

  // ---- playing

  /** Plays from the first frame, below 0 without end, after a delay in ms; before the clip has come, it waits for it. */
  playAni(times = 1, delay = 0): void {
    if (!this.shown) {
      this.waiting = { times, delay };
      this.skipPlay();
    } else if (delay > 0) {
      tween(this.putOff).wait(delay).call(() => {
        this.setMovieVisible(true);
        this.playAni(times);
      });
    } else {
      if (this.m_isAllowVisible) this.shown.visible = true;
      this.shown.play(times);
    }
  }

  /** A play that would end is over in the next frame if nothing comes that could be seen: nobody waits for it in vain. */
  private skipPlay() {
    tween(this.putOff).wait(1).call(() => {
      if (!this.isNullEff || !this.waiting || this.waiting.times < 0) return;
      this.waiting = undefined;
      this.m_back_fun?.();
    });
  }

  stopAni(): void {
    this.shown?.stop();
  }

  resetFirstFrame(): void {
    this.shown?.goToAndStop(1);
  }

  /** Called whenever a play ends. */
  setBackFun(callback: (() => void) | undefined): void {
    this.m_back_fun = callback;
  }

  getFrameRate(): number | undefined {
    return this.shown?.frameRate;
  }

  setFrameRate(rate: number): void {
    if (this.shown) this.shown.frameRate = rate;
  }

  /** How many times as fast as it was made for. */
  set aniPlayScale(factor: number) {
    this.m_playScale = factor;
    this.setFrameRate(this.m_origFrameRate * factor);
  }

  // ---- how the clip lies in the node

  setOffset(x = 0, y = 0): void {
    this.place({ x, y });
  }

  setMcScale(scaleX: number, scaleY: number): void {
    this.place({ scaleX, scaleY });
  }

  private place(change: Partial<typeof this.pose>) {
    Object.assign(this.pose, change);
    if (this.shown) Object.assign(this.shown, change);
  }

  setMcRotate(rotation: number): void {
    if (this.shown) this.shown.rotation = rotation;
  }

  // ---- who sees and touches it

  setMovieVisible(visible: boolean): void {
    if (this.shown) this.shown.visible = visible;
  }

  setIsAllowAutoVisible(allowed: boolean): void {
    this.m_isAllowVisible = allowed;
  }

  set isTouch(touched: boolean) {
    this.touchEnabled = touched;
    this.place({ touchEnabled: touched });
  }

  setParentEx(parent: Group): void {
    parent.addChildAt(this, this.isUpChild ? parent.numChildren : 0);
  }

  // ---- what it shows

  isLoadFinish(): boolean {
    return !!this.shown;
  }

  /** Whether it shows that data file already, or waits for it. */
  isSame(dataUrl: string): boolean {
    return !!this.m_curDataPath && this.m_curDataPath === dataUrl;
  }

  /** Whether there is nothing that it shows or waits for. */
  get isNullEff(): boolean {
    return !this.m_curDataPath;
  }

  override destroy(): void {
    super.destroy();
    this.m_back_fun = this.waiting = undefined;
  }
}
