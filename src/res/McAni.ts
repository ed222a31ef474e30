import { EResHttpItemType, type ResKind } from '../core/lists/NResMgrConst.ts';
import type { Clip } from '../engine/clip/Clip.ts';
import type { Rect } from '../engine/display/DisplayObject.ts';
import type { GameEvent } from '../engine/events.ts';
import { tween } from '../engine/tween.ts';
import { ClipHolder } from './ClipHolder.ts';

/** How long whoever made it has, to say who hears of the arrival; in ms. */
const noticeDelay = 100;

/** Plays a frame animation, without end unless it is told otherwise. */
export class McAni extends ClipHolder {
  finishCallback?: () => void;
  /** A labelled frame was reached: the event's data is the label. */
  frameCallback?: (event: GameEvent) => void;
  loadCallback?: (isLoaded: boolean) => void;
  /** How often to play once the clip has come. */
  private m_waitPlayTime?: number;

  constructor(dataUrl?: string, texUrl?: string, name?: string, itemType?: ResKind) {
    super();
    if (dataUrl && texUrl && name) this.loadMc(dataUrl, texUrl, name, itemType);
  }

  loadMc(dataUrl: string, texUrl: string, name: string, itemType: ResKind = EResHttpItemType.none): void {
    if (dataUrl && texUrl) this.load(dataUrl, texUrl, name, itemType);
  }

  protected override arrived(clip: Clip | undefined): void {
    clip?.addEventListener('frameLabel', (event: GameEvent) => this.frameCallback?.(event), this);
    const { m_waitPlayTime } = this;
    if (clip && m_waitPlayTime !== undefined) {
      this.m_waitPlayTime = undefined;
      clip.play(m_waitPlayTime);
    }
    tween(this.putOff).wait(noticeDelay).call(() => this.loadCallback?.(!!clip));
  }

  protected override completed(): void {
    this.finishCallback?.();
  }

  /** Plays from the first frame, below 0 without end; before the clip has come, it waits for it. */
  playAct(name: string, times = -1): void {
    if (!name) return;
    if (this.shown) this.shown.play(times);
    else this.m_waitPlayTime = times;
  }

  stopAct(): void {
    this.shown?.stop();
  }

  get isMcExist(): boolean {
    return !!this.shown;
  }

  /** The box that its picture fills; empty before the clip has come. */
  getMcBound(): Rect {
    return this.shown?.contentBounds ?? { x: 0, y: 0, width: 0, height: 0 };
  }

  override destroy(): void {
    super.destroy();
    this.finishCallback = this.frameCallback = this.loadCallback = this.m_waitPlayTime = undefined;
  }
}
