/** What is installed, as the browser remembers it. */
import { g } from '../../../core/g.ts';
import { storage } from '../../../engine/page.ts';

/** The versions of the usual build and of that for pioneers, and the package's, on which both build. */
export interface InstalledVo {
  version: string;
  tasteVersion: string;
  baseVersion: string;
}

const keys: Record<keyof InstalledVo, string> = { version: 'localVersion', tasteVersion: 'localTasteVersion', baseVersion: 'parentVer' };
const names = Object.keys(keys) as (keyof InstalledVo)[];

/** What it remembers: nothing at the first start. */
export function readInstalled(): Partial<InstalledVo> {
  return Object.fromEntries(names.map(name => [name, storage.getItem(keys[name])]).filter(([, version]) => version));
}

export function saveInstalled(versions: Partial<InstalledVo>): void {
  for (const name of names) if (versions[name]) storage.setItem(keys[name], versions[name]);
}

// ---- patches that the app has unpacked, though perhaps not yet all that belong to the same version

const getPatchVerSaveName = (version: string) => (g.PlatformMgr.isNormalVersion ? 'normal' : 'taste') + version;

export const isUnpacked = (version: string): boolean => storage.getItem(getPatchVerSaveName(version)) === 'true';

export const saveUnpacked = (version: string): void => storage.setItem(getPatchVerSaveName(version), 'true');

/** The app has thrown them away. */
export function clearPatchInfoCache(): void {
  for (const key of storage.keys()) if (/^(normal|taste)[\d.]+$/.test(key)) storage.removeItem(key);
}
