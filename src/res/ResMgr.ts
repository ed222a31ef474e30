import { g } from '../core/g.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import { RemoteRes } from './RemoteRes.ts';

/** The game's files: what is loaded, what comes from afar, and what each screen holds. */
export class ResMgr extends RemoteRes {
  /** How many screens hold a sheet, by the sheet's key. */
  private readonly m_uiResCaches = new Map<string, number>();
  /** The sheets and pictures that a screen holds, as it names them. */
  private readonly m_uiExistPaths = new Map<string, Set<string>>();
  /** The screens whose files are under way. */
  private readonly loading = new Set<string>();
  /** Timers of the closed screens whose files will be let go. */
  private readonly releases = new Map<string, number>();

  /**
   * Loads a screen's sheets ("hero.json") and pictures ("hero/back.png"). It answers once, also if the screen is asked for again
   * meanwhile: within the call, if all are there.
   */
  loadUiUrlRes(view: string, paths: readonly string[], callback: (isLoaded: boolean, view: string) => void): void {
    if (this.loading.has(view)) return;
    this.loading.add(view);
    this.cancelRelease(view);
    let left = paths.length;
    let isWhole = true;
    for (const path of paths) {
      this.loadUiFile(path, isLoaded => {
        if (isLoaded) this.hold(view, path);
        isWhole &&= isLoaded;
        if (--left) return;
        this.loading.delete(view);
        if (!isWhole) this.destroyUiViewRes(view);
        callback(isWhole, view);
      });
    }
  }

  private loadUiFile(path: string, callback: (isLoaded: boolean) => void) {
    const received = (content: unknown) => callback(content !== undefined);
    if (path.endsWith('.json')) resources.load(keyOf(path), received);
    else if (/\.(jpg|png)$/.test(path)) this.loadUrlRes(remotePathOf(path), 'image', received);
    else callback(false);
  }

  /** A screen holds each file once, however often it names or loads it. */
  private hold(view: string, path: string) {
    const held = this.m_uiExistPaths.get(view) ?? new Set();
    if (held.has(path)) return;
    this.m_uiExistPaths.set(view, held.add(path));
    if (!path.endsWith('.json')) return this.changeRemoteReferCount(remotePathOf(path), 1);
    const key = keyOf(path);
    this.m_uiResCaches.set(key, (this.m_uiResCaches.get(key) ?? 0) + 1);
  }

  /**
   * Lets a screen's files go, at once or after so many ms, unless it opens again before. Those under way belong to whoever gets
   * the answer.
   */
  destroyUiViewRes(view: string, waitTime = 0): void {
    if (this.loading.has(view) || !this.m_uiExistPaths.has(view)) return;
    this.cancelRelease(view);
    if (waitTime) this.releases.set(view, g.Schedule.onceCall(waitTime, () => this.release(view)));
    else this.release(view);
  }

  private cancelRelease(view: string) {
    g.Schedule.removeTimesCall(this.releases.get(view));
    this.releases.delete(view);
  }

  private release(view: string) {
    const paths = this.m_uiExistPaths.get(view)!;
    this.m_uiExistPaths.delete(view);
    this.releases.delete(view);
    for (const path of paths) {
      if (path.endsWith('.json')) this.releaseSheet(keyOf(path));
      else this.removeGameRemoteRes(remotePathOf(path));
    }
  }

  private releaseSheet(key: string) {
    const count = this.m_uiResCaches.get(key)! - 1;
    if (count) return void this.m_uiResCaches.set(key, count);
    this.m_uiResCaches.delete(key);
    this.destroyRes(key);
  }
}

const keyOf = (sheet: string) => sheet.replace(/\.json$/, '_json');
const remotePathOf = (picture: string) => `assets/ui/${picture}`;
