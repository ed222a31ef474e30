import { EResHttpItemType, type ResKind } from '../core/lists/NResMgrConst.ts';
import { g } from '../core/g.ts';
import type { Clip } from '../engine/clip/Clip.ts';
import { removeTweens } from '../engine/tween.ts';
import { AnimationHolder } from './AnimationHolder.ts';

/** What shows a frame animation: it asks for a clip, holds it, and gives it back. */
export abstract class ClipHolder extends AnimationHolder {
  protected declare shown?: Clip;
  /** The data file of what it shows or waits for. */
  protected m_curDataPath = '';
  private m_itemType: ResKind = EResHttpItemType.none;

  /** Shows another clip in place of the present one. */
  protected load(dataUrl: string, texUrl: string, name: string, itemType: ResKind): void {
    this.resetMc();
    this.m_curDataPath = dataUrl;
    this.m_itemType = itemType;
    g.McMgr.createMcByUrl(dataUrl, texUrl, itemType, name, clip => this.receive(clip), this);
  }

  protected receive(clip: Clip | undefined): void {
    this.shown = clip && this.addChild(clip);
    if (!clip) this.m_curDataPath = '';
    clip?.addEventListener('complete', this.completed, this);
    this.arrived(clip);
  }

  override get isComing(): boolean {
    return !!this.m_curDataPath && !this.shown;
  }

  /** The clip has come, or couldn't be had. */
  protected abstract arrived(clip: Clip | undefined): void;

  /** It has played as often as it should. */
  protected abstract completed(): void;

  /** Gives the clip back, or no longer waits for it; another may follow. */
  resetMc(): void {
    const { shown, m_curDataPath } = this;
    this.shown = undefined;
    this.m_curDataPath = '';
    removeTweens(this.putOff);
    if (!shown) return g.McMgr.removeLoadMc(m_curDataPath, this);
    removeTweens(shown);
    shown.removeListenersOf(this);
    // A battle needs the memory at once.
    g.McMgr.removeMc(shown, m_curDataPath, this.m_itemType === EResHttpItemType.roundFightEft);
  }

  override destroy(): void {
    super.destroy();
    // Others may time something by it.
    removeTweens(this);
    this.resetMc();
  }
}
