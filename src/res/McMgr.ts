import { Clip } from '../engine/clip/Clip.ts';
import { ClipFactory } from '../engine/clip/ClipFactory.ts';
import { isLoaded, loadAll } from './remote.ts';

/** The frame animations that have been loaded: each once, however many players show it. */
export class McMgr {
  /** By the address of the clips' data. */
  private readonly m_mcFactoryCache = new Map<string, ClipFactory>();
  /** Kept for good. */
  private readonly always = new Set<string>();

  /** Makes a clip, within the call if its files are there; the callback gets nothing if one is missing. */
  createMcByUrl(dataUrl: string, texUrl: string, name: string, callback: (clip?: Clip) => void): void {
    const answer = () => {
      const data = this.m_mcFactoryCache.get(dataUrl)?.clipData(name);
      callback(data && new Clip(data));
    };
    if (this.isMcInCache(dataUrl)) return answer();
    loadAll([[dataUrl, 'json'], [texUrl, 'image']], files => {
      if (files && !this.isMcInCache(dataUrl)) this.m_mcFactoryCache.set(dataUrl, new ClipFactory(files[0], files[1]));
      answer();
    });
  }

  isMcInCache(dataUrl: string): boolean {
    return this.m_mcFactoryCache.has(dataUrl);
  }

  isMcResInAlways(dataUrl: string): boolean {
    return this.always.has(dataUrl) && isLoaded(dataUrl);
  }

  preLoadMcRes(dataUrl: string, texUrl: string, isAlways = false): void {
    if (isAlways) this.always.add(dataUrl);
    loadAll([[dataUrl, 'json'], [texUrl, 'image']], () => {});
  }

  /** Forgets a clip at once; those that play go on. */
  forceRemoveMcRes(dataUrl: string): void {
    this.m_mcFactoryCache.delete(dataUrl);
  }
}
