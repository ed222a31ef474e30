import { areFeaturesThere, g } from '../core/g.ts';
import { printfR } from '../core/log/Logger.ts';
import type { ResourceType } from '../engine/formats.ts';
import { type LoadCallback, resources } from '../engine/resources/ResourceManager.ts';
import { warn } from '../engine/warn.ts';

/** What they hold serves all screens, so it stays. */
const lastingGroups = ['preload', 'base', 'screen', 'ui', 'fight'];
const uiFolder = 'assets/ui/';

/** What has been loaded: tables and sheets by key, remote files by path; and how many hold each remote file. */
export class ResCache {
  /** By path. A file that nobody holds any more goes with the next sweep; one that was never given to anybody stays. */
  private readonly m_remoteResCaches = new Map<string, number>();

  /** The address of a path below the folder of all resources; addresses of the web are left as they are. */
  getResAbsolutePath(path: string): string {
    return /https?:\/\//.test(path) ? path : g.GameConfig.getResRoot() + path;
  }

  /** The content of a key ("hero_data_json") or of a remote path, if it is loaded; never loads. */
  getDefaultRes<T = any>(name: string, isRemotePath = false): T | undefined {
    if (!areFeaturesThere() && resources.isInGroup(name, 'features')) {
      warn(`${name} comes with the features`, new Error('who shows the city by it names it in art/resources.ts'));
    }
    return resources.get<T>(isRemotePath ? this.getResAbsolutePath(name) : name);
  }

  /** A picture that came with a screen: "adventure/back.jpg". */
  getUIDefaultRes<T = any>(path: string): T | undefined {
    return this.getDefaultRes<T>(uiFolder + path, true);
  }

  isRemoteResExist(path: string): boolean {
    return this.getDefaultRes(path, true) !== undefined;
  }

  /** Loads a file at once, for whoever keeps it: nobody counts it. */
  loadUrlRes(path: string, type: ResourceType, callback?: LoadCallback, owner?: unknown): void {
    resources.loadAddress(this.getResAbsolutePath(path), type, callback, owner);
  }

  // ---- who holds what

  getRemoteReferCount(path: string): number {
    return this.m_remoteResCaches.get(path) ?? 0;
  }

  protected changeRemoteReferCount(path: string, change: number): void {
    this.m_remoteResCaches.set(path, Math.max(0, this.getRemoteReferCount(path) + change));
  }

  /** Frees a remote file, unless somebody holds it. */
  clearOneRemoteRes(path: string): void {
    if (!path || this.getRemoteReferCount(path)) return;
    this.m_remoteResCaches.delete(path);
    this.destroyRes(this.getResAbsolutePath(path));
  }

  /** Frees all remote files that were held and no longer are. */
  clearUnuseRemoteRes(): void {
    for (const path of [...this.m_remoteResCaches.keys()]) this.clearOneRemoteRes(path);
  }

  /** Frees a remote file whoever holds it; giving it back changes nothing then. One that nobody holds goes with the next sweep. */
  protected clearHeldRemoteRes(path: string): void {
    const count = this.getRemoteReferCount(path);
    if (!count) return this.changeRemoteReferCount(path, 0);
    printfR(`tvek:force clear,${path} res have other ref, this cacheCount = ${count}`);
    this.m_remoteResCaches.delete(path);
    this.clearOneRemoteRes(path);
  }

  /** Whether a file is never freed. @param name a key or an address. */
  isLasting(name: string): boolean {
    return lastingGroups.some(group => resources.isInGroup(name, group));
  }

  /** @param name a key or an address. */
  protected destroyRes(name: string): void {
    if (!this.isLasting(name)) resources.destroy(name);
  }

  /** For developers: the remote files with the number of those who hold them. */
  checkResCaches(): void {
    for (const [path, count] of this.m_remoteResCaches) printfR(`tvek:remote res name = ${path},ref = ${count}`);
  }
}
