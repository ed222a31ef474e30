import { g } from '../core/g.ts';
import type { BonesFiles } from '../core/global/GlobalModel.ts';
import { printER, printf } from '../core/log/Logger.ts';
import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { FrameNotice, Skeleton } from '../engine/skeleton/Skeleton.ts';
import { removeTweens, tween } from '../engine/tween.ts';
import { getWrapMode, WrapMode, type WrapModeKind } from '../core/lists/WrapMode.ts';
import { AnimationHolder } from './AnimationHolder.ts';

/** The bone that carries the ornament on a hero's back. */
const backBone = 'beishi';
/** A skeleton that nobody plays shows after so many ms, as it is at rest. */
const longestWait = 500;

/** Shows a skeleton once it has loaded. A play asked for before then begins on arrival; the last one wins. */
export class BonesAni extends AnimationHolder {
  /** Takes the place of what follows from the animation's name. */
  forceWrapMode: WrapModeKind = WrapMode.NONE;
  /** What follows a play that was forced to run once. */
  m_defAction?: string;
  bonesLoadedCb?: () => void;
  /** A play begins. */
  starPlayCb?: () => void;
  bonesCompleteCb?: () => void;
  bonesFrameCb?: (event: FrameNotice) => void;
  protected declare shown?: Skeleton;
  /** What was asked for last. */
  private files?: BonesFiles;
  /** Its files are on their way. */
  private isLoading = false;
  private m_curAniName = '';
  private waiting?: { name: string; times: number };
  private m_bonesPlaySpeed = 1;
  private m_backVis = false;
  /** How every skeleton lies in the player. */
  private offset = { x: 0, y: 0 };
  /** The wait until it shows at rest hangs on this. */
  private readonly atRest = {};

  constructor(skeDataUrl = '', texDataUrl = '', texUrl = '', name = '') {
    super();
    this.loadBones(skeDataUrl, texDataUrl, texUrl, name);
  }

  // ---- loading

  /** Shows another skeleton as soon as it has come. */
  loadBones(bonesDataUrl: string, texDataUrl: string, texUrl: string, bonesName: string): void {
    if (!bonesDataUrl || !texDataUrl || !texUrl) return;
    this.resetBones();
    this.files = { bonesDataUrl, texDataUrl, texUrl, bonesName };
    this.loadBonesAgain();
  }

  /** Loads the skeleton of a model path. */
  loadBonesByUrl(path: string): void {
    const { bonesDataUrl, texDataUrl, texUrl, bonesName } = g.GlobalCtrl.getCurlModel().getBoneResPath(path);
    this.loadBones(bonesDataUrl, texDataUrl, texUrl, bonesName);
  }

  /** Asks once more for a skeleton that couldn't be had. */
  loadBonesAgain(): void {
    if (!this.files || this.shown) return;
    const { bonesDataUrl, texDataUrl, texUrl, bonesName } = this.files;
    g.BonesMgr.removeLoadBones(bonesDataUrl, this);
    this.isLoading = true;
    g.BonesMgr.createBonesByUrl(bonesDataUrl, texDataUrl, texUrl, bonesName, display => this.finishLoadBones(display), this);
  }

  /** It stays hidden until its first play has begun: nobody sees it as it was built. */
  private finishLoadBones(display?: Skeleton) {
    this.isLoading = false;
    if (!display) return this.skipPlay();
    this.shown = this.addChildAt(Object.assign(display, this.offset), 0);
    display.visible = false;
    this.showAtRest(longestWait);
    display.addEventListener('start', this.showBones, this);
    display.addEventListener('complete', this.played, this);
    display.addEventListener('frame', (event: FrameNotice) => this.bonesFrameCb?.(event), this);
    display.timeScale = this.m_bonesPlaySpeed;
    display.showBone(backBone, this.m_backVis);
    const { waiting } = this;
    this.waiting = undefined;
    if (waiting) this.playAni(waiting.name, waiting.times);
    // Whoever heard of the play may have destroyed the player.
    if (this.shown === display) this.bonesLoadedCb?.();
  }

  private showAtRest(delay: number) {
    removeTweens(this.atRest);
    tween(this.atRest).wait(delay).call(this.showBones, this);
  }

  private showBones() {
    this.shown!.visible = true;
  }

  get isBonesExist(): boolean {
    return !!this.shown;
  }

  override get isComing(): boolean {
    return this.isLoading;
  }

  /** Figures are what players look for first. */
  override get leastShare(): number {
    return .04;
  }

  /** Whether it waits for no files, also if they couldn't be had: a battle begins without them. */
  get isFinishLoaded(): boolean {
    return !this.isLoading;
  }

  // ---- playing

  /** Plays an animation: one that ends runs once, any other as often as asked, 0 being without end. The delay is in ms. */
  playAni(name: string, times = 0, delay = 0): void {
    if (!name) return;
    this.m_curAniName = name;
    if (!this.shown) {
      this.waiting = { name, times };
      this.skipPlay();
    } else if (delay > 0) {
      this.showAtRest(delay + longestWait);
      tween(this.putOff).wait(delay).call(this.startPlay, this, name, this.countOf(name, times));
    } else {
      this.startPlay(name, this.countOf(name, times));
    }
  }

  /** How often an animation really plays; 0 is without end. */
  private countOf(name: string, times: number): number {
    const mode = this.forceWrapMode || getWrapMode(name);
    return mode === WrapMode.LOOP ? times : 1;
  }

  private startPlay(name: string, count: number) {
    this.starPlayCb?.();
    this.shown?.play(name, count);
  }

  /** A play that would end is over in the next frame if no skeleton comes: nobody waits for it in vain. Only the last one counts. */
  private skipPlay() {
    removeTweens(this.putOff);
    tween(this.putOff).wait(1).call(() => {
      const { waiting } = this;
      if (this.isLoading || !waiting || !this.countOf(waiting.name, waiting.times)) return;
      this.waiting = undefined;
      this.played();
    });
  }

  private played() {
    const { files } = this;
    this.bonesCompleteCb?.();
    // Whoever heard it may have destroyed the player, or had it show another skeleton.
    if (this.files !== files) return;
    if (this.forceWrapMode === WrapMode.DISPOSE) this.destroy();
    else if (this.forceWrapMode === WrapMode.ONCE && this.m_defAction) this.playAni(this.m_defAction);
  }

  stopAni(): void {
    this.shown?.stop();
  }

  /** Stands still as in a frame (from 1) of an animation. */
  freezeFrame(name: string, frame = 1): void {
    if (!this.isAniExist(name)) return;
    this.shown!.goToAndStop(name, frame);
    this.showBones();
  }

  isAniExist(name: string): boolean {
    return !!this.shown?.has(name);
  }

  get animationNames(): string[] | undefined {
    return this.shown?.animationNames;
  }

  /** What was asked for last. */
  get curAniName(): string {
    return this.m_curAniName;
  }

  /** How fast it plays. */
  set bonesPlaySpeed(speed: number) {
    this.m_bonesPlaySpeed = speed;
    if (this.shown) this.shown.timeScale = speed;
  }

  // ---- its look

  /** Whether the ornament on its back shows. */
  set backVisible(visible: boolean) {
    this.m_backVis = visible;
    this.shown?.showBone(backBone, visible);
  }

  setMcScale(x: number, y: number): void {
    Object.assign(this, { scaleX: x, scaleY: y });
  }

  /** Moves the skeleton within the player. */
  setOffset(x = 0, y = 0): void {
    this.offset = { x, y };
    if (this.shown) Object.assign(this.shown, this.offset);
  }

  /** Puts something in the place of one of its pictures. */
  setSlotDisplay(slotName: string, display: DisplayObject | undefined): void {
    if (!this.shown || !display) return;
    if (this.shown.replaceSlot(slotName, display)) printf('成功替换插槽显示对象！');
    else printER('插槽不存在，请检查插槽名称是否正确！');
  }

  // ---- the end

  /** Gives the skeleton back. Another one may follow, and then begins with the play that waits. */
  resetBones(): void {
    const { files, shown } = this;
    this.files = this.shown = undefined;
    this.isLoading = false;
    removeTweens(this.putOff);
    removeTweens(this.atRest);
    if (!files) return;
    if (!shown) return g.BonesMgr.removeLoadBones(files.bonesDataUrl, this);
    removeTweens(shown);
    g.BonesMgr.removeBones(shown, files.bonesDataUrl);
  }

  override destroy(): void {
    super.destroy();
    this.resetBones();
    this.m_curAniName = '';
    this.waiting = this.bonesFrameCb = this.bonesCompleteCb = undefined;
    this.setMcScale(1, 1);
    this.setOffset();
  }
}
