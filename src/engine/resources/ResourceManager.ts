import type { AssetAdapter } from '../assets.ts';
import { release, textureOf } from '../display/textures.ts';
import { sendAhead } from '../display/upload.ts';
import { atEnd } from '../end.ts';
import { EventDispatcher, type GameEvent } from '../events.ts';
import type { ResourceFile, ResourceRow, ResourceType } from '../formats.ts';
import { attempt, warn } from '../warn.ts';
import { fetchJson, LineDown } from './fetch.ts';
import { type LoadedFile, readers, type Sheet } from './readers.ts';

/** Knows under which addresses the files of the version in use are published. */
export interface VersionController {
  init(): Promise<void>;
  getVirtualUrl(address: string): string;
}

/** A file that the game can ask for. */
export interface ResourceItem extends ResourceRow {
  /** Its key in the configuration; its address where it isn't listed there. */
  key: string;
  /** Its folder and `url` together. */
  address: string;
}

/** What the group events carry. */
export interface GroupReport {
  group: string;
  loaded: number;
  total: number;
  /** The keys of what couldn't be had. */
  missing: string[];
}

/** Gets the content and the source as it was given; no content but the reason where it can't be had. */
export type LoadCallback = (content: any, source: string, error?: Error) => void;

type Answer = (error?: Error) => void;

/** So many files of a group come side by side. Browsers open six lines: the others are for what the player asks for meanwhile. */
const lines = 4;

/**
 * Loads files once and keeps them, by key, by a sheet's frame name, or by address.
 * Raises "groupProgress", "groupComplete" and "groupError" with a GroupReport, and "itemError" with the ResourceItem that is missing.
 */
export class ResourceManager extends EventDispatcher implements AssetAdapter {
  /** Asked for the true address of every file of the game's own. */
  versionController?: VersionController;
  /** Absolute addresses that begin like one of these are the game's own too. */
  readonly roots = new Set<string>();
  private readonly items = new Map<string, ResourceItem>();
  /** The sheets that have a frame of a name. */
  private readonly sheets = new Map<string, ResourceItem[]>();
  private readonly groups = new Map<string, string[]>();
  private readonly loadingGroups = new Set<string>();
  /** By address. */
  private readonly files = new Map<string, LoadedFile>();
  /** Who waits for the files under way. */
  private readonly waiting = new Map<string, Answer[]>();

  /** Reads the configuration in a folder, once the version controller is ready. Fails if one of the two can't be had. */
  async loadConfig(root: string, name = 'default.res.json'): Promise<void> {
    await this.versionController?.init();
    this.roots.add(root);
    const { groups, resources }: ResourceFile = await fetchJson(this.locate(root + name));
    for (const [key, row] of Object.entries(resources)) {
      const item = { ...row, key, address: root + row.url };
      this.items.set(key, item);
      for (const frame of row.frames ?? []) {
        const others = this.sheets.get(frame)?.filter(one => one.key !== key) ?? [];
        this.sheets.set(frame, [...others, item]);
      }
    }
    for (const [group, keys] of Object.entries(groups)) this.groups.set(group, keys);
  }

  /** The true address of a file, for who fetches it without this manager. */
  readonly locate = (address: string): string => {
    const foreign = /^(\w+:|\/\/)/.test(address) && ![...this.roots].some(root => address.startsWith(root));
    return foreign ? address : this.versionController?.getVirtualUrl(address) ?? address;
  };

  /** What the configuration says of a key, or of a sheet's frame; none if it doesn't know it. */
  find(name: string): ResourceItem | undefined {
    return this.items.get(name) ?? this.sheets.get(name)?.find(one => this.files.has(one.address)) ?? this.sheets.get(name)?.[0];
  }

  /** The content by key, frame name or address, if it is loaded; never loads. */
  get<T = any>(name: string): T | undefined {
    const item = this.find(name);
    const content = this.files.get(item?.address ?? name)?.content;
    return (item && item.key !== name ? (content as Sheet)?.[name] : content) as T;
  }

  /** Loads by key or frame name. Answers within the call when it is loaded already. */
  load(name: string, callback?: LoadCallback, owner?: unknown): void {
    const answer: Answer = error => callback?.call(owner, this.get(name), name, error);
    const item = this.find(name);
    if (item) return this.want(item, answer);
    const text = `there is no resource ${name}`;
    warn(text);
    answer(new Error(text));
  }

  /** Loads by address. Answers within the call when it is loaded already, of whichever type. */
  loadAddress(address: string, type: ResourceType, callback?: LoadCallback, owner?: unknown): void {
    const answer: Answer = error => callback?.call(owner, this.files.get(address)?.content, address, error);
    this.want({ key: address, url: address, address, type }, answer);
  }

  /** For skins: a name that the configuration knows is loaded by it, any other as an image's address. */
  getAsset(source: string, callback: LoadCallback, owner: unknown): void {
    if (this.find(source)) this.load(source, callback, owner);
    else this.loadAddress(source, 'image', callback, owner);
  }

  /** Whether somebody waits for the file at an address. */
  isUnderWay(address: string): boolean {
    return this.waiting.has(address);
  }

  private want(item: ResourceItem, answer: Answer) {
    const { address } = item;
    if (this.files.has(address)) return answer();
    const waiting = this.waiting.get(address);
    if (waiting) return void waiting.push(answer);
    this.waiting.set(address, [answer]);
    void this.fetch(item);
  }

  private async fetch(item: ResourceItem) {
    const { address, type, grid } = item;
    let error: Error | undefined;
    try {
      this.files.set(address, await readers[type](address, this.locate, grid));
    } catch (reason) {
      error = reason as Error;
    }
    const answers = this.waiting.get(address) ?? [];
    this.waiting.delete(address);
    if (error) {
      warn(`${address} can't be loaded (${error.message})`);
      answers.unshift(() => this.dispatchEventWith('itemError', false, item));
    }
    for (const answer of answers) {
      if (error || this.files.has(address)) attempt(`what waited for ${address}`, () => answer(error));
      // An earlier one has freed it already.
      else this.want(item, answer);
    }
  }

  /** Frees a file by key or address; what still shows its picture draws nothing from now on. */
  destroy(name: string): boolean {
    const address = this.items.get(name)?.address ?? name;
    const source = this.files.get(address)?.source;
    if (source) release(source);
    return this.files.delete(address);
  }

  /** Files that are there stay; nobody waits for others any more. */
  leaveAll(): void {
    this.listenerLists = this.versionController = undefined;
    this.waiting.clear();
    this.loadingGroups.clear();
  }

  /** Makes a group of keys, and of what other groups hold. */
  createGroup(name: string, keys: string[]): void {
    this.groups.set(name, [...new Set(keys.flatMap(key => this.groups.get(key) ?? key))]);
  }

  /** Whether a group names a file, given by its key or address. */
  isInGroup(name: string, group: string): boolean {
    return !!this.groups.get(group)?.some(key => key === name || this.items.get(key)?.address === name);
  }

  /** The pictures of a group that has come go ahead to the graphics card, and stay there however long nothing shows them. */
  keepReady(group: string): void {
    for (const key of this.groups.get(group) ?? []) {
      const source = this.files.get(this.items.get(key)?.address ?? key)?.source;
      if (!source) continue;
      source.autoGarbageCollect = false;
      sendAhead(textureOf(source));
    }
  }

  /** Whether any group is on its way. */
  get isLoadingGroup(): boolean {
    return this.loadingGroups.size > 0;
  }

  /** Loads all that a group names; one that is under way isn't started again. It ends early if the line is down. */
  loadGroup(group: string): void {
    if (this.loadingGroups.has(group)) return;
    const keys = this.groups.get(group);
    if (!keys) return warn(`there is no resource group ${group}`);
    this.loadingGroups.add(group);
    const report: GroupReport = { group, loaded: 0, total: keys.length, missing: [] };
    const waiting = [...keys];
    // Every other line begins at the end: the many small files there pass beside the few large ones.
    const loadNext = (line: number) => {
      const key = line % 2 ? waiting.pop() : waiting.shift();
      if (key !== undefined) this.load(key, (content, _, error) => received(line, key, content, error));
    };
    const end = () => {
      this.loadingGroups.delete(group);
      this.dispatchEventWith(report.missing.length ? 'groupError' : 'groupComplete', false, report);
    };
    const received = (line: number, key: string, content: unknown, error?: Error) => {
      if (content === undefined) {
        report.missing.push(key);
        if (error instanceof LineDown) report.missing.push(...waiting.splice(0));
      } else {
        report.loaded++;
        this.dispatchEventWith('groupProgress', false, { ...report });
      }
      if (report.loaded + report.missing.length === report.total) end();
      else loadNext(line);
    };
    if (!keys.length) end();
    for (let line = 0; line < lines; line++) loadNext(line);
  }

  /** Loads a group for who waits, and can't do without any of its files. */
  async wholeGroup(group: string): Promise<void> {
    if (!this.groups.has(group)) throw new Error(`there is no resource group ${group}`);
    const waiting = {};
    const { missing } = await new Promise<GroupReport>(done => {
      const hear = ({ data }: GameEvent<GroupReport>) => data.group === group && done(data);
      for (const end of ['groupComplete', 'groupError']) this.addEventListener(end, hear, waiting);
      this.loadGroup(group);
    });
    this.removeListenersOf(waiting);
    if (missing.length) throw new Error(`${group} lacks ${missing.join(', ')}`);
  }
}

/** The one that the game uses. */
export const resources = new ResourceManager();
atEnd(() => resources.leaveAll());
