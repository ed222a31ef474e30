import { EResHttpItemType, EResHttpType, type ResChannel, type ResKind } from '../core/lists/NResMgrConst.ts';
import { g } from '../core/g.ts';
import { sendAhead } from '../engine/display/upload.ts';
import type { ResourceType } from '../engine/formats.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import { getTimer, startTick } from '../engine/ticker.ts';
import { warn } from '../engine/warn.ts';
import { ResCache } from './ResCache.ts';

/** Gets the content, or null if it can't be had. With content it holds the file, until whoever asked gives it back. */
export type RemoteCallback = (content: any, path: string) => void;

/** Somebody's wish for a file. */
interface HttpWaitInfo {
  urlPath: string;
  itemType: ResKind;
  resType: ResourceType;
  /** Who may withdraw it, if anybody. */
  owner?: object | null;
  callback?: RemoteCallback;
  thisObj: unknown;
}

const resTypes: Record<string, ResourceType> = {
  json: 'json', manifest: 'json', jpg: 'image', png: 'image', jmap: 'binary', dbbin: 'binary', m4a: 'sound', ogg: 'sound',
};

const { map, model, effect, icon } = EResHttpType;
const channels = [map, model, effect, icon];
/** Those that help out where others are busy; the last free one does it. */
const lenders = [map, model, effect];
/** What goes ahead of everything else that waits for the same channel, in this order. */
const urgent: ResKind[] = [EResHttpItemType.roundFightEft, EResHttpItemType.uiEft, EResHttpItemType.bones, EResHttpItemType.sound];
/** Unused files are freed every so many ms. */
const sweepInterval = 240_000;
const iconFolder = 'assets/icon/';

/** Remote files: they come over four channels, one at a time on each, the urgent ones first. */
export class RemoteRes extends ResCache {
  private readonly busy = new Set<ResChannel>();
  private readonly queues: Record<ResChannel, HttpWaitInfo[]> = { [map]: [], [model]: [], [effect]: [], [icon]: [] };
  /** What comes when no one else waits. */
  private m_idleHttpWaitInfos: { channel: ResChannel; ask: () => void }[] = [];
  /** While it isn't 0, that comes only after so many ms in which nothing was under way. */
  calm = 0;
  private lastWork = 0;
  /** Wishes whose files are under way. */
  private readonly m_loadingRemoteInfos = new Set<HttpWaitInfo>();
  /** What couldn't be had, by who asked for it: he may give it back all the same, and takes it from nobody else. */
  private readonly missing = new WeakMap<object, Set<string>>();

  /** From now on those that wait get their turns. */
  initMgr(): void {
    // The channel may keep its files elsewhere than what the start needs.
    resources.roots.add(g.GameConfig.getResRoot());
    startTick(this.loadRemoteResTick, this);
    g.Schedule.timesCall(sweepInterval, 0, this.clearUnuseRemoteRes, this);
  }

  // ---- asking

  /** Asks for a file; the callback runs within the call if it is there already. Asked for twice, it answers and is held twice. */
  loadGameRemoteRes(
    urlPath: string, channel: ResChannel, itemType: ResKind, owner?: object | null, callback?: RemoteCallback, thisObj?: unknown,
  ): void {
    const resType = resTypes[urlPath.slice(urlPath.lastIndexOf('.') + 1)];
    if (!resType) {
      warn(`nobody knows what kind of file ${urlPath} is`);
      return callback?.call(thisObj, null, urlPath);
    }
    const wish = { urlPath, itemType, resType, owner, callback, thisObj };
    if (this.answerWithoutChannel(wish)) return;
    const carrier = this.busy.has(channel) ? this.getFreeHttpExceptPoint(channel) : channel;
    if (carrier) this.useHttpLoad(carrier, wish);
    else enqueue(this.queues[channel], wish);
  }

  /** Loads a picture of the icon folder. Without an owner, the callback's object may withdraw it. */
  loadRemoteIcon(path: string, callback: RemoteCallback, thisObj?: object, owner?: object | null): void {
    this.loadRemoteFullIcon(iconFolder + path, callback, thisObj, owner);
  }

  loadRemoteFullIcon(path: string, callback: RemoteCallback, thisObj?: object, owner?: object | null): void {
    if (path) this.loadGameRemoteRes(path, icon, EResHttpItemType.icon, owner ?? thisObj, callback, thisObj);
  }

  /** Loads a file when nothing else is wanted. It can't be withdrawn. */
  idleLoadRemoteRes(path: string, channel: ResChannel, itemType: ResKind, callback?: RemoteCallback, thisObj?: unknown): void {
    this.whenIdle(channel, () => this.loadGameRemoteRes(path, channel, itemType, undefined, callback, thisObj));
  }

  /** Whatever asks for files, first of all over that channel: its turn comes when nothing else is wanted. */
  whenIdle(channel: ResChannel, ask: () => void): void {
    this.m_idleHttpWaitInfos.push({ channel, ask });
  }

  /** The background of heroes' pictures: many screens show it. */
  idlePreloadImportantRes(): void {
    this.idleLoadRemoteRes(`${iconFolder}hero1/wj_bz_bg1.jpg`, icon, EResHttpItemType.icon);
  }

  // ---- giving back

  /** Withdraws the owner's wish for a file, or gives the file back; with `clearNow` it is freed at once if nobody else holds it. */
  removeGameRemoteRes(path: string, owner?: object | null, clearNow = false): void {
    if (owner && (this.removeHttpWaitInfo(path, owner) || this.missing.get(owner)?.delete(path))) return;
    if (!this.getRemoteReferCount(path)) return;
    this.changeRemoteReferCount(path, -1);
    if (clearNow) this.clearOneRemoteRes(path);
  }

  removeIcon(path: string, owner?: object | null): void {
    this.removeFullIcon(iconFolder + path, owner);
  }

  removeFullIcon(path: string, owner?: object | null): void {
    this.removeGameRemoteRes(path, owner);
  }

  private removeHttpWaitInfo(path: string, owner: object): boolean {
    const isMeant = (one: HttpWaitInfo) => one.urlPath === path && one.owner === owner;
    for (const channel of channels) {
      const index = this.queues[channel].findIndex(isMeant);
      if (index >= 0) return !!this.queues[channel].splice(index, 1);
    }
    const underWay = [...this.m_loadingRemoteInfos].find(isMeant);
    return !!underWay && this.m_loadingRemoteInfos.delete(underWay);
  }

  /** Frees a file whoever holds it, and withdraws all wishes for it on that channel or under way. */
  forceClearRemoteRes(path: string, channel: ResChannel): void {
    this.queues[channel] = this.queues[channel].filter(one => one.urlPath !== path);
    for (const one of this.m_loadingRemoteInfos) if (one.urlPath === path) this.m_loadingRemoteInfos.delete(one);
    this.clearHeldRemoteRes(path);
  }

  // ---- the channels

  /** A free channel that nobody waits for, to help out another one. */
  private getFreeHttpExceptPoint(channel: ResChannel): ResChannel | undefined {
    return lenders.findLast(one => one !== channel && !this.busy.has(one) && !this.queues[one].length);
  }

  /** A file that is there, or under way for somebody else, needs no channel of its own. */
  private answerWithoutChannel(wish: HttpWaitInfo): boolean {
    const content = this.getDefaultRes(wish.urlPath, true);
    if (content !== undefined) this.answer(wish, content);
    else if (!resources.isUnderWay(this.getResAbsolutePath(wish.urlPath))) return false;
    else this.fetch(wish);
    return true;
  }

  private useHttpLoad(channel: ResChannel, wish: HttpWaitInfo) {
    this.busy.add(channel);
    this.fetch(wish, () => this.busy.delete(channel));
  }

  private fetch(wish: HttpWaitInfo, ended?: () => void) {
    this.m_loadingRemoteInfos.add(wish);
    this.loadUrlRes(wish.urlPath, wish.resType, content => {
      ended?.();
      // A battle loads its effects shortly before it shows them.
      if (wish.itemType === EResHttpItemType.roundFightEft) sendAhead(content);
      if (this.m_loadingRemoteInfos.delete(wish)) this.answer(wish, content);
      // Withdrawn meanwhile: unless somebody else wants the file, it goes with the next sweep.
      else if (content !== undefined) this.changeRemoteReferCount(wish.urlPath, 0);
    });
  }

  private answer({ urlPath, owner, callback, thisObj }: HttpWaitInfo, content: unknown) {
    if (!callback) return;
    if (content !== undefined) {
      this.changeRemoteReferCount(urlPath, 1);
      this.missing.get(owner!)?.delete(urlPath);
    } else if (owner) {
      this.missing.set(owner, (this.missing.get(owner) ?? new Set()).add(urlPath));
    }
    callback.call(thisObj, content ?? null, urlPath);
  }

  /** Gives the free channels to those that wait; what is wanted some day comes only when nobody got a turn. */
  private loadRemoteResTick() {
    let isIdle = true;
    for (const channel of channels) if (!this.busy.has(channel) && this.serve(channel, channel)) isIdle = false;
    for (const channel of channels) if (this.serve(channel, this.getFreeHttpExceptPoint(channel))) isIdle = false;
    const now = getTimer();
    if (!isIdle || resources.isLoadingGroup || this.calm && this.m_loadingRemoteInfos.size) this.lastWork = now;
    else if (now - this.lastWork >= this.calm) this.serveIdle();
  }

  /** Takes those that wait, up to the first that needs the carrier. Answers whether anybody got a turn. */
  private serve(channel: ResChannel, carrier: ResChannel | undefined): boolean {
    if (!carrier || !this.queues[channel].length) return false;
    for (let wish; !this.busy.has(carrier) && (wish = this.queues[channel].shift());) {
      if (!this.answerWithoutChannel(wish)) this.useHttpLoad(carrier, wish);
    }
    return true;
  }

  private serveIdle() {
    const index = this.m_idleHttpWaitInfos.findIndex(({ channel }) => !this.busy.has(channel));
    if (index >= 0) this.m_idleHttpWaitInfos.splice(index, 1)[0].ask();
  }

  /** For developers: which channels are free, and how many wait for each. */
  printHttpStatus(): void {
    const free = channels.map(channel => `${channel}:${!this.busy.has(channel)}`);
    const waiting = Object.entries({ icon, map, model, effect }).map(([name, channel]) => `${name}列表:${this.queues[channel].length}`);
    console.log(['网络状态：', ...free, ...waiting, `idle列表:${this.m_idleHttpWaitInfos.length}`].join('\n'));
  }
}

/** The latest small map picture is wanted first; of all others, the earliest of the most urgent. */
function enqueue(queue: HttpWaitInfo[], wish: HttpWaitInfo) {
  if (wish.itemType === EResHttpItemType.mini) queue.unshift(wish);
  else queue.splice(queue.findLastIndex(one => turnOf(one) <= turnOf(wish)) + 1, 0, wish);
}

const turnOf = ({ itemType }: HttpWaitInfo) => urgent.includes(itemType) ? urgent.indexOf(itemType) : urgent.length;
