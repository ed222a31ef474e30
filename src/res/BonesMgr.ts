import { EResHttpItemType, EResHttpType } from '../core/lists/NResMgrConst.ts';
import { g } from '../core/g.ts';
import { printRes } from '../core/log/Logger.ts';
import { SkeletonFactory } from '../engine/skeleton/factory.ts';
import type { Skeleton } from '../engine/skeleton/Skeleton.ts';
import { SharedFiles } from './SharedFiles.ts';

type BonesCallback = (display?: Skeleton) => void;

interface CachedBones {
  factory: SkeletonFactory;
  /** Those that somebody shows; none before the first was built. */
  displays?: Set<Skeleton>;
  /** The server's time when it was last asked for. Heroes have it: they stay for a while. */
  cacheTimeSec?: number;
}

/** Seconds between two looks for skeletons that nobody shows, and those that a hero's skeleton stays after it was last asked for. */
const CHECK_INTERVAL_SEC = 180;
const CACHE_TIME_SEC = 300;

/** The skeletons that have been loaded: each once, however many players show it. They are known by the address of their data. */
export class BonesMgr {
  private readonly cached = new SharedFiles<CachedBones>((_, [data, sheet, picture]) => ({
    factory: new SkeletonFactory(data, sheet, picture),
  }));
  /** What is never let go. */
  private foreverCache: readonly string[] = [];

  constructor() {
    g.Schedule.timesCall(CHECK_INTERVAL_SEC * 1000, 0, this.checkRemoveCache, this);
  }

  /** Builds a display, within the call if its skeleton is there; the callback gets nothing if it can't be had. */
  createBonesByUrl(
    skeDataUrl: string, texDataUrl: string, texUrl: string, name: string, callback: BonesCallback | undefined, useObject: object,
  ): void {
    const { model } = EResHttpType;
    this.cached.want([skeDataUrl, texDataUrl, texUrl], model, EResHttpItemType.bones, useObject, bones => {
      if (bones && skeDataUrl.includes('hero')) bones.cacheTimeSec = g.NetMgr.getTime();
      callback?.(bones && build(bones, name));
    });
  }

  /** Loads the skeleton of a model path, for whoever will show it; it may be kept for good. */
  preLoadBonesRes(path: string, isAlways = false): void {
    const { bonesDataUrl, texDataUrl, texUrl, bonesName } = g.GlobalCtrl.getCurlModel().getBoneResPath(path);
    // A display that nobody gives back keeps it.
    this.createBonesByUrl(bonesDataUrl, texDataUrl, texUrl, bonesName, isAlways ? () => {} : undefined, this);
  }

  bonesIsInCache(skeDataUrl: string): boolean {
    return !!this.cached.get(skeDataUrl);
  }

  /** How many displays of a skeleton there are. */
  getReferCount(skeDataUrl: string): number {
    return this.cached.get(skeDataUrl)?.displays?.size ?? 0;
  }

  // ---- giving back

  /** Takes a display back. Its skeleton stays until the next check. */
  removeBones(display: Skeleton, skeDataUrl: string): void {
    display.destroy();
    this.cached.get(skeDataUrl)?.displays?.delete(display);
  }

  /** Somebody no longer waits for a skeleton. */
  removeLoadBones(skeDataUrl: string, useObject: object): void {
    this.cached.leave(skeDataUrl, useObject);
  }

  /** From now on these stay, and no others. */
  updateForeverCache(skeDataUrls: readonly string[]): void {
    this.foreverCache = skeDataUrls;
  }

  /** Lets go of what was shown and no longer is; never in a battle, which may need it again. */
  checkRemoveCache(): void {
    if (g.GameWorld.isFighting) return printRes('-------检查清理龙骨未执行：战斗中-----------');
    printRes('------------开始检查清理龙骨start-----------');
    for (const [skeDataUrl, bones] of this.cached.all) {
      if (!this.mayGo(skeDataUrl, bones)) continue;
      printRes(`删除龙骨----, url:${skeDataUrl},time:${bones.cacheTimeSec}`);
      this.cached.remove(skeDataUrl);
    }
    printRes('------------结束检查清理龙骨end-----------');
  }

  private mayGo(skeDataUrl: string, { displays, cacheTimeSec = -Infinity }: CachedBones): boolean {
    return displays?.size === 0 && !this.foreverCache.includes(skeDataUrl) && g.NetMgr.getTime() - cacheTimeSec >= CACHE_TIME_SEC;
  }
}

function build(bones: CachedBones, name: string): Skeleton | undefined {
  const display = bones.factory.build(name);
  bones.displays ??= new Set();
  if (display) bones.displays.add(display);
  return display;
}
