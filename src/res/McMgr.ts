import { EResHttpItemType, EResHttpType, type ResKind } from '../core/lists/NResMgrConst.ts';
import { g } from '../core/g.ts';
import { printfR } from '../core/log/Logger.ts';
import { Clip } from '../engine/clip/Clip.ts';
import { ClipFactory } from '../engine/clip/ClipFactory.ts';
import { callLater } from '../engine/ticker.ts';
import { SharedFiles } from './SharedFiles.ts';

/** What a data file and its picture became. */
interface Animations {
  factory: ClipFactory;
  /** Handed out and not yet given back. */
  clips: Set<Clip>;
}

/** Frame animations, known by their data files: loaded once, however many players show them, and let go with the last clip. */
export class McMgr {
  private readonly m_mcFactoryCache = new SharedFiles<Animations>((_name, [data, picture]) =>
    ({ factory: new ClipFactory(data, picture), clips: new Set() }));
  /** Those whose files stay, whether somebody shows them or not. */
  private readonly m_alwaysAniCache = new SharedFiles(() => true);
  private keepsUnused = false;

  /** Makes a clip, within the call if its files are there; the callback gets nothing if one can't be had. */
  createMcByUrl(
    dataUrl: string, texUrl: string, itemType: ResKind, name: string, callback: (clip?: Clip) => void, owner: unknown,
  ): void {
    this.m_mcFactoryCache.want([dataUrl, texUrl], channelOf(itemType), itemType, owner, made => callback(made && makeClip(made, name)));
  }

  createMcInCache(dataUrl: string, name: string): Clip | undefined {
    const made = this.m_mcFactoryCache.get(dataUrl);
    return made && makeClip(made, name);
  }

  isMcInCache(dataUrl: string): boolean {
    return !!this.m_mcFactoryCache.get(dataUrl);
  }

  /** Somebody no longer waits for a clip. */
  removeLoadMc(dataUrl: string, owner: unknown): void {
    this.m_mcFactoryCache.leave(dataUrl, owner);
  }

  /** Takes a clip back. After the last one the files go, unless another is asked for before the next picture. */
  removeMc(clip: Clip, dataUrl: string, clearNow = false): void {
    clip.destroy();
    const made = this.m_mcFactoryCache.get(dataUrl);
    // One of an earlier load changes nothing.
    if (made?.clips.delete(clip)) callLater(this.removeUnused, this, dataUrl, made, clearNow);
  }

  private removeUnused(dataUrl: string, made: Animations, clearNow: boolean) {
    const isUnused = !made.clips.size && made === this.m_mcFactoryCache.get(dataUrl);
    if (isUnused && !this.keepsUnused) this.removeFactoryCacheByName(dataUrl, clearNow);
  }

  /** In a battle the same effects come again and again: they stay until it's over. */
  keepUnused(isWanted: boolean): void {
    this.keepsUnused = isWanted;
    if (!isWanted) for (const [dataUrl, made] of this.m_mcFactoryCache.all) this.removeUnused(dataUrl, made, false);
  }

  /** Forgets an animation, and whoever waits for it. Clips that were handed out no longer count. */
  removeFactoryCacheByName(dataUrl: string, clearNow = false): void {
    this.m_mcFactoryCache.get(dataUrl)?.factory.clear();
    this.m_mcFactoryCache.remove(dataUrl, clearNow);
  }

  /** Frees the files whoever shows them, except those that are kept for good. */
  forceRemoveMcRes(dataUrl: string, texUrl: string, itemType: ResKind, clearNow = false): void {
    if (this.m_alwaysAniCache.names.includes(dataUrl)) return;
    this.removeFactoryCacheByName(dataUrl, clearNow);
    for (const path of [dataUrl, texUrl]) g.ResMgr.forceClearRemoteRes(path, channelOf(itemType));
  }

  // ---- loaded before they are shown

  /** Loads the files for whoever will show them; they may be kept for good. */
  preLoadMcRes(dataUrl: string, texUrl: string, itemType: ResKind, isAlways = false): void {
    if (this.m_alwaysAniCache.names.includes(dataUrl)) return;
    const paths = [dataUrl, texUrl];
    const channel = channelOf(itemType);
    if (isAlways) this.m_alwaysAniCache.want(paths, channel, itemType, this, () => {});
    else for (const path of paths) g.ResMgr.loadGameRemoteRes(path, channel, itemType);
  }

  isMcResInAlways(dataUrl: string): boolean {
    return !!this.m_alwaysAniCache.get(dataUrl);
  }

  removeAlwaysMc(dataUrl: string): void {
    this.m_alwaysAniCache.remove(dataUrl);
  }

  clearAllAlwaysMc(): void {
    for (const dataUrl of this.m_alwaysAniCache.names) this.removeAlwaysMc(dataUrl);
  }

  /** For developers: the animations with the number of their clips. */
  checkMcRefs(): void {
    for (const [dataUrl, { clips }] of this.m_mcFactoryCache.all) printfR(`tvek:mc res name = ${dataUrl},ref = ${clips.size}`);
  }
}

const channelOf = (itemType: ResKind) => itemType === EResHttpItemType.mc ? EResHttpType.model : EResHttpType.effect;

function makeClip({ factory, clips }: Animations, name: string): Clip {
  const clip = new Clip(factory.clipData(name));
  clips.add(clip);
  return clip;
}
