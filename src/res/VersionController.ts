import { g } from '../core/g.ts';
import { printLogin } from '../core/log/Logger.ts';
import { parseRecord } from '../core/utils/data.ts';
import { call } from '../engine/page.ts';

const resourceRoot = 'resource/';
const publishedFolders = ['assets/', 'config/'];
const versionName = 'version.json';
/** The version of the files that is built into the client. */
const currentVersion = '1.01.77';

/** The published name of each file, without its ending, by its path without "assets/" or "config/" in front. */
type VersionMap = Readonly<Record<string, string>>;

/** Knows under which addresses the files of the version in use are published: they are named after what is in them. */
export class VersionController {
  /** In-house files keep their own names, and none is taken from a cache. */
  isInside = false;
  /** None until it has loaded: all addresses stay as they are. */
  versionCfg?: VersionMap;

  get isNeedVsn(): boolean {
    return !this.isInside;
  }

  /** The version in use. */
  get curVer(): string {
    const { wxTrialEnv, resVersionTrial, resVersion } = g.GameConfig;
    return wxTrialEnv && resVersionTrial || resVersion || currentVersion;
  }

  /** Loads the map of the version in use; fails if it can't be had. */
  async init(): Promise<void> {
    printLogin(`VersionController.init isInside=${this.isInside}`);
    if (this.isInside) return;
    printLogin(`VersionController.init version = ${this.curVer}`);
    const address = `${g.GameConfig.resPath || resourceRoot}${this.curVer.replace('.', '_')}_${versionName}`;
    printLogin(`VersionController.init url = ${address}`);
    const text = await fetchMap(address).catch(() => fail(`post error : ${address}`));
    this.versionCfg = parseRecord<VersionMap>(text) ?? fail(`VersionController.init can't read ${address}`);
    printLogin(`VersionController.init complete ${address}`);
    call('loadVersionComplete');
  }

  /** The address to fetch a file from. */
  getVirtualUrl(address: string): string {
    if (this.isNeedVsn) return this.getResUrlByVersion(address);
    return g.GameConfig.IS_ALL_RES_ADD_RANDOM && !address.includes('myFont') ? `${address}?v=${Math.random()}` : address;
  }

  /** The address under which a file is published; one that the map doesn't know lies under its own name. */
  getResUrlByVersion(address: string): string {
    const start = address.indexOf(resourceRoot);
    if (start < 0) {
      printLogin(`getResUrlByVersion return url11 ${address}`);
      return address;
    }
    const root = address.slice(0, start + resourceRoot.length);
    const [path] = address.slice(root.length).split('?v=');
    const folder = publishedFolders.find(one => path.startsWith(one)) ?? '';
    const name = this.versionCfg?.[path.slice(folder.length)];
    return name ? root + folder + name + path.slice(path.lastIndexOf('.')) : address;
  }
}

const fetchMap = (address: string) => new Promise<string | undefined>((done, refuse) => g.Http.httpGet(address, 3, done, refuse));

/** The operator hears of it too. */
function fail(text: string): never {
  printLogin(text);
  g.StatisticsMgr.reportErrorLog(text);
  throw new Error(text);
}
