import { BONES_SGC, DATA_SGC, getSource, RES_SGC, TEX_SGC } from '../core/lists/GlobalConst.ts';
import { SkeletonFactory } from '../engine/skeleton/factory.ts';
import type { Skeleton } from '../engine/skeleton/Skeleton.ts';
import { loadAll } from './remote.ts';

type BonesCallback = (display?: Skeleton) => void;

/** The skeletons that have been loaded: each once, however many players show it. */
export class BonesMgr {
  private readonly m_bonesFactory = new SkeletonFactory();
  /** By the address of the skeleton's data. */
  private readonly cached = new Set<string>();

  /** Builds an armature, within the call if its skeleton is there; the callback gets nothing if a file is missing. */
  createBonesByUrl(skeDataUrl: string, texDataUrl: string, texUrl: string, name: string, callback?: BonesCallback): void {
    const answer = () => callback?.(this.m_bonesFactory.build(name, skeDataUrl));
    if (this.cached.has(skeDataUrl)) return answer();
    loadAll([[skeDataUrl, 'binary'], [texDataUrl, 'json'], [texUrl, 'image']], files => {
      if (files && !this.cached.has(skeDataUrl)) {
        this.m_bonesFactory.addData(skeDataUrl, files[0]);
        this.m_bonesFactory.addAtlas(skeDataUrl, files[1], files[2]);
        this.cached.add(skeDataUrl);
      }
      answer();
    });
  }

  bonesIsInCache(skeDataUrl: string): boolean {
    return this.cached.has(skeDataUrl);
  }

  /** Loads the skeleton of a model path, for whoever will show it. */
  preLoadBonesRes(path: string): void {
    const files = RES_SGC + path;
    this.createBonesByUrl(files + BONES_SGC, files + DATA_SGC, files + TEX_SGC, getSource(path));
  }
}
