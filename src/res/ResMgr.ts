import type { Texture } from 'pixi.js';
import { g } from '../core/g.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import { isLoaded, remoteAddress } from './remote.ts';

type IconCallback = (texture: Texture | null) => void;

/** The game's files: what is loaded by key, the pictures of screens, icons. */
export class ResMgr {
  /** The files that screens hold, by the screen's name. */
  private readonly uiFiles = new Map<string, string[]>();
  /** Timers of the screens whose files will be let go. */
  private readonly releases = new Map<string, number>();
  /** Who waits for an icon. */
  private readonly iconWaits = new Set<{ address: string; owner: unknown }>();

  /** The content of a key, if it is loaded: a table, a texture. */
  getDefaultRes<T = any>(name: string): T | undefined {
    return resources.get<T>(name);
  }

  isRemoteResExist(path: string): boolean {
    return isLoaded(path);
  }

  // ---- the files of screens

  /** Loads a screen's sheets ("hero.json") and pictures ("hero/back.png"); within the call, if they are all there. */
  loadUiUrlRes(view: string, files: readonly string[], callback: (isLoaded: boolean, view: string) => void): void {
    g.Schedule.removeTimesCall(this.releases.get(view));
    this.releases.delete(view);
    // What it held when it was closed stays its own.
    this.uiFiles.set(view, [...new Set([...this.uiFiles.get(view) ?? [], ...files.map(keyOf)])]);
    let left = files.length;
    let isWhole = true;
    const received = (content: unknown) => {
      isWhole &&= !!content;
      if (--left) return;
      if (!isWhole) this.destroyUiViewRes(view);
      callback(isWhole, view);
    };
    for (const file of files) {
      if (file.endsWith('.json')) resources.load(keyOf(file), received);
      else resources.loadAddress(keyOf(file), 'image', received);
    }
  }

  /** Lets a screen's files go after a while, unless it opens again; what other screens hold stays, and what is there for all. */
  destroyUiViewRes(view: string, delay = 0): void {
    if (!this.uiFiles.has(view)) return;
    g.Schedule.removeTimesCall(this.releases.get(view));
    if (delay) this.releases.set(view, g.Schedule.onceCall(delay, () => this.destroyUiViewRes(view)));
    else this.release(view);
  }

  private release(view: string) {
    const files = this.uiFiles.get(view)!;
    this.uiFiles.delete(view);
    this.releases.delete(view);
    const held = new Set([...this.uiFiles.values()].flat());
    for (const file of files) if (!held.has(file) && !resources.isInGroup(file)) resources.destroy(file);
  }

  // ---- icons

  /** Loads a picture of the icon folder. */
  loadRemoteIcon(path: string, callback: IconCallback, owner: unknown): void {
    this.loadRemoteFullIcon(iconFolder + path, callback, owner);
  }

  loadRemoteFullIcon(path: string, callback: IconCallback, owner: unknown): void {
    const wait = { address: remoteAddress(path), owner };
    this.iconWaits.add(wait);
    resources.loadAddress(wait.address, 'image', texture => {
      if (this.iconWaits.delete(wait)) callback.call(owner, texture ?? null);
    });
  }

  /** Whoever waited for it no longer wants it. */
  removeIcon(path: string, owner: unknown): void {
    this.removeFullIcon(iconFolder + path, owner);
  }

  removeFullIcon(path: string, owner: unknown): void {
    const address = remoteAddress(path);
    for (const one of this.iconWaits) if (one.address === address && one.owner === owner) this.iconWaits.delete(one);
  }
}

const iconFolder = 'assets/icon/';

/** A sheet is known by its key, a picture by its address. */
const keyOf = (file: string) => file.endsWith('.json') ? file.replace(/\.json$/, '_json') : remoteAddress(`assets/ui/${file}`);
