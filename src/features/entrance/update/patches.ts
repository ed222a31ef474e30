/** Which patches lead from one version to another. */
import type { PatchTaskVo } from '../platform/channels/BasePlatform.ts';
import { compareVersions } from './versions.ts';

/** The patch that leads to the version under which it stands in the manifest. */
export interface PatchEntryVo {
  /** In bytes. */
  patchSize: number;
  /** The patch's number. */
  patchTime: number;
  fileCount: number;
  /** The version that it builds on. */
  prevVerCode: string;
  /** SHA-256 of the archive. The app, which alone gets to see the archive, holds it against this before it unpacks anything. */
  digest: string;
}
export type PatchManifest = Record<string, PatchEntryVo>;

/** What is still to be downloaded, the oldest first, and how many files are in there. */
export interface PatchSet {
  patches: PatchTaskVo[];
  fileCount: number;
}

const isDigest = (text: unknown) => /^[\da-f]{64}$/i.test(`${text}`);

/** Goes back from the target to the installed version. Answers with a text if the manifest knows no safe way. */
export function findPatches(
  manifest: PatchManifest, target: string, installed: string, isUnpacked: (version: string) => boolean,
): PatchSet | string {
  const found: PatchSet = { patches: [], fileCount: 0 };
  let left = Object.keys(manifest).length;
  for (let version = target; compareVersions(version, installed); version = manifest[version].prevVerCode) {
    // Who has passed all entries goes in a circle.
    if (!version || manifest[version] && !left--) return '更新包后置搜索信息缺失!';
    if (!manifest[version]) return '更新包前置搜索信息缺失!';
    if (isUnpacked(version)) continue;
    const { patchSize: size, patchTime: time, fileCount, digest } = manifest[version];
    if (!isDigest(digest)) return '更新包缺少校验信息，无法确认安全!';
    found.patches.unshift({ version, size, time, digest });
    found.fileCount += fileCount;
  }
  return found;
}
