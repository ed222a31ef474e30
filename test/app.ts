/** The app around the game, for tests, and the operator's patches, which it downloads, checks and unpacks. */
import { createHash } from 'node:crypto';
import { vi } from 'vitest';
import type { PatchTaskVo } from '../src/features/entrance/platform/channels/BasePlatform.ts';
import { EUpdateCode } from '../src/features/entrance/update/UpdateConst.ts';

const digestOf = (archive: string) => createHash('sha256').update(archive).digest('hex');

/** Made before the game opens, it is what the game runs in. */
export class App {
  /** The version of its package. */
  base = '1.00.61';
  /** The patches beyond that: each builds on the one before, and has a file for each letter. */
  archives: Record<string, string> = { '1.00.62': 'ab', '1.00.63': 'cde' };
  /** This one arrives damaged, the first time. */
  damaged?: string;
  /** Before it has unpacked this one, the player switches it off. */
  unfinished?: string;
  /** The names of the messages that it got, and the versions that it was to download each time. */
  readonly heard: string[] = [];
  readonly downloads: string[][] = [];

  /** What the operator and the package say, by the last word of the address. */
  readonly answers: Record<string, () => object> = {
    get_ver: () => ({ version: Object.keys(this.archives).at(-1), patch_time: 7 }),
    'version.manifest': () => ({ version: this.base, tasteVersion: this.base, baseVersion: this.base }),
    'patch-version.manifest': () => Object.fromEntries(Object.entries(this.archives).map(([version, archive], index, all) => {
      const { length } = archive;
      const prevVerCode = all[index - 1]?.[0] ?? '1.00.61';
      return [version, { patchSize: length, patchTime: 7, fileCount: length, prevVerCode, digest: digestOf(archive) }];
    })),
  };

  constructor() {
    vi.stubGlobal('sendToNative', (json: string) => this.hear(JSON.parse(json)));
    const fetchNow = globalThis.fetch;
    vi.stubGlobal('fetch', async (address: URL | string, options?: RequestInit) => {
      const answer = this.answers[`${address}`.split('/').at(-1)!];
      return answer ? Response.json(answer()) : fetchNow(address, options);
    });
  }

  private hear({ evtName, updateInfo }: { evtName: string; updateInfo: PatchTaskVo[] }) {
    this.heard.push(evtName);
    if (evtName === 'deviceInfo') this.tell(evtName, { channelId: '5', deviceNum: 'a1', channelType: 'Android' });
    if (evtName === 'hairSize') this.tell(evtName, { height: 0, isNormal: true });
    if (evtName === 'clearDir') this.tell(evtName, { isSuccess: true, isReload: this.downloads.length > 0 });
    if (evtName === 'updateZip') this.update(updateInfo);
  }

  /** The game hears it a little later. */
  private tell(evtName: string, message: object) {
    setTimeout(() => (globalThis as any).sendToGame(JSON.stringify({ evtName, ...message })));
  }

  private update(patches: PatchTaskVo[]) {
    const report = (code: number, params?: number | string) => this.tell('updateZip', { code, params });
    this.downloads.push(patches.map(({ version }) => version));
    for (const { version, digest } of patches) {
      const archive = version === this.damaged ? 'damaged' : this.archives[version];
      report(EUpdateCode.patchDownSize, archive.length);
      if (digestOf(archive) === digest) continue;
      this.damaged = undefined;
      return report(EUpdateCode.patchSizeErr);
    }
    report(EUpdateCode.startCompess);
    for (const { version } of patches) {
      if (version === this.unfinished) return void (this.unfinished = undefined);
      for (const _ of this.archives[version]) report(EUpdateCode.compessFile);
      report(EUpdateCode.compessSuccess, version);
    }
    report(EUpdateCode.updateSucess);
  }
}
