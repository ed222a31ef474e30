import { g } from '../../../core/g.ts';
import { askAdmin } from '../../../core/http/adminRequests.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { parseRecord } from '../../../core/utils/data.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { EStateGroup } from '../../../core/world/StateMgr.ts';
import type { PatchTaskVo } from '../platform/channels/BasePlatform.ts';
import { EResHttpItemType, EResHttpType } from '../../../core/lists/NResMgrConst.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import { clearPatchInfoCache, type InstalledVo, isUnpacked, readInstalled, saveInstalled, saveUnpacked } from './installed.ts';
import { findPatches, type PatchManifest } from './patches.ts';
import { percentOf, sizesOf } from './progress.ts';
import { ESwitchType, EUpdateCode, type SwitchType, UPDATE_CONTENT_EVT, UPDATE_PROGRESS_EVT } from './UpdateConst.ts';
import { type ChannelList, compareVersions, type VersionInfoVo } from './versions.ts';

/** Comes with the package, and tells its versions. */
const packageFile = 'version.manifest';

/** What the app's download may fail with. */
const failures: Record<number, string> = {
  [EUpdateCode.netDisconnect]: '下载更新包失败，检查网络',
  [EUpdateCode.patchSizeErr]: '更新包错误',
  [EUpdateCode.patchCountErr]: '更新包数量错误',
  [EUpdateCode.patchMiss]: '本地缺失更新包',
  [EUpdateCode.patchException]: '更新流程出错',
};

/** Brings the app's files up to the operator's version before the login. */
export class UpdateCtrl extends CtrlBase {
  override m_curModel = new ModelBase();
  /** What the operator says; none until it has answered. */
  m_remoteInfo?: VersionInfoVo;

  // ---- the patches under way

  /** The version that they lead to. */
  private m_newVersion = '';
  private m_updatePatchGroup: PatchTaskVo[] = [];
  /** How many files they have, and how many of these are unpacked. */
  private m_updateFileMaxCount = 0;
  private m_updateFileCount = 0;
  /** How many bytes have come. */
  private m_curUpdateSize = 0;

  // ---- what the operator says

  /** Looks for a newer version. In the end the login begins, or the game starts anew. */
  checkUpdate(): void {
    if (g.PlatformMgr.checkSwitchGameURL(g.PlatformMgr.gameURL)) return;
    this.m_remoteInfo = undefined;
    askAdmin('/Client/get_ver', { platform: g.PlatformMgr.getPlatformName() }, 3,
      text => this.checkUpdateResp(text), () => this.errorUpdateAgain('获取更新版本信息失败!'));
    this.showViewThen(ViewConst.updateUi, () => this.showProgress('检查版本信息', 0));
  }

  private checkUpdateResp(text?: string) {
    if (!text) return this.errorUpdateAgain('获取更新版本信息失败!');
    const info = parseRecord<VersionInfoVo>(text);
    if (!info?.version) return this.errorUpdateAgain('版本信息解析失败!');
    this.m_remoteInfo = info;
    this.loadPackage(versions => this.loadLocalVersionFile(versions));
  }

  // ---- what is installed

  private loadPackage(received: (versions: InstalledVo) => void) {
    g.ResMgr.loadGameRemoteRes(packageFile, EResHttpType.icon, EResHttpItemType.icon, this, (versions: InstalledVo | null) => {
      g.ResMgr.removeGameRemoteRes(packageFile, this, true);
      if (!versions) this.errorUpdateAgain('获取本地版本信息失败!');
      else if (!versions.version || !versions.tasteVersion || !versions.baseVersion) this.errorUpdateAgain('本地版本信息解析失败!');
      else received(versions);
    });
  }

  /** What was downloaded for another package is of no use: the app throws it away first. */
  private loadLocalVersionFile(packaged: InstalledVo) {
    const known = readInstalled();
    const isSamePackage = known.baseVersion
      ? known.baseVersion === packaged.baseVersion
      : compareVersions(known.version, packaged.baseVersion) >= 0;
    if (isSamePackage) return this.compareVersion({ ...packaged, ...known });
    this.sendEvent(UPDATE_CONTENT_EVT, '正在整理版本资源');
    g.PlatformMgr.clearDownDir();
  }

  /** The app has thrown it away. If the game runs from there, it has to start anew. */
  recvClearResult(isSuccess: boolean, isReload: boolean): void {
    if (!isSuccess) return ask('整理版本资源失败，请确定再次尝试', () => this.checkUpdate());
    this.loadPackage(versions => this.enterloadLocalVerFile(versions, isReload));
  }

  private enterloadLocalVerFile(packaged: InstalledVo, isReload: boolean) {
    clearPatchInfoCache();
    saveInstalled(packaged);
    if (isReload) restartGame(50);
    else this.compareVersion(packaged);
  }

  private compareVersion(installed: InstalledVo) {
    const { version, tasteVersion, baseVersion } = installed;
    saveInstalled(installed);
    g.PlatformMgr.submitOtherInfo('verToBugly', `c${version}&t${tasteVersion}&p${baseVersion}`);
    const info = this.m_remoteInfo;
    if (!info) return this.errorUpdateAgain('缺失更新版本信息，请点击重新获取!');
    if (compareVersions(info.package_version, baseVersion) > 0) {
      return ask('游戏版本内容过低，需要重新下载新的安装包', () => g.PlatformMgr.shutDownGame());
    }
    const [own, target = '', number = ''] = g.PlatformMgr.isNormalVersion
      ? [version, info.version, info.patch_time]
      : [tasteVersion, info.taste_version, info.taste_patch_time];
    if (this.isListed('ban_channelids') || compareVersions(own, target) >= 0) return g.StateMgr.setState(EStateGroup.login);
    this.startHotUpdate(target, own, g.PlatformMgr.getPatchVerInfoUrl(target, number));
  }

  // ---- the way to the newer version

  private startHotUpdate(target: string, own: string, manifestUrl: string) {
    this.sendEvent(UPDATE_CONTENT_EVT, '正在准备更新版本');
    g.Http.httpGet(manifestUrl, 3, text => this.recvRemotePatchInfo(target, own, text), () => this.errorUpdateAgain('获取更新包信息失败!'));
  }

  private recvRemotePatchInfo(target: string, own: string, text?: string) {
    if (!text) return this.errorUpdateAgain('获取更新包信息失败!');
    const manifest = parseRecord<PatchManifest>(text);
    if (!manifest) return this.errorUpdateAgain('更新包信息解析失败!');
    const found = findPatches(manifest, target, own, isUnpacked);
    if (typeof found === 'string') return this.errorUpdateAgain(found);
    if (!found.patches.length) return g.StateMgr.setState(EStateGroup.login);
    this.sendEvent(UPDATE_CONTENT_EVT, '开始更新版本');
    this.m_newVersion = target;
    this.m_updatePatchGroup = found.patches;
    this.m_updateFileMaxCount = found.fileCount;
    this.goOnDownPatch();
  }

  /** The app downloads the patches, from the first one on. */
  private goOnDownPatch() {
    this.m_curUpdateSize = this.m_updateFileCount = 0;
    this.updateDownProgress();
    g.PlatformMgr.updatePatch(this.m_updatePatchGroup);
  }

  /** The app tells how it goes. */
  exeUpdateEvent(code: number, params = ''): void {
    switch (code) {
      case EUpdateCode.patchDownSize:
        this.m_curUpdateSize += Number.parseInt(params) || 0;
        return this.updateDownProgress();
      case EUpdateCode.startCompess:
        return this.updateCompessProgress();
      case EUpdateCode.compessFile:
        this.m_updateFileCount++;
        return this.updateCompessProgress();
      case EUpdateCode.compessSuccess:
        return saveUnpacked(params);
      case EUpdateCode.updateSucess:
        return this.finishUpdate();
      default:
        if (failures[code]) this.errorDownAgain(failures[code]);
    }
  }

  private finishUpdate() {
    this.sendEvent(UPDATE_CONTENT_EVT, '更新完成');
    saveInstalled({ [g.PlatformMgr.isNormalVersion ? 'version' : 'tasteVersion']: this.m_newVersion });
    restartGame(100);
  }

  private updateDownProgress() {
    const whole = this.m_updatePatchGroup.reduce((sum, { size }) => sum + size, 0);
    this.showProgress(`当前更新包下载进度：${sizesOf(this.m_curUpdateSize, whole)}`, percentOf(this.m_curUpdateSize, whole));
  }

  private updateCompessProgress() {
    const percent = percentOf(this.m_updateFileCount, this.m_updateFileMaxCount);
    this.showProgress(`正在解压更新包资源:进度${percent}%`, percent);
  }

  private showProgress(text: string, percent: number) {
    this.sendEvent(UPDATE_PROGRESS_EVT, text, percent);
  }

  // ---- what goes wrong: the player decides when to try again

  /** The whole check begins anew. */
  private errorUpdateAgain(reason: string) {
    ask(`${reason}\n请检查网络，确定重新尝试更新`, () => this.checkUpdate());
  }

  private errorDownAgain(reason: string) {
    ask(`${reason}\n确定重新尝试更新`, () => this.goOnDownPatch());
  }

  // ---- what others want to know

  /** Whether the operator has this channel in a list; nobody knows as long as there is none. */
  isListed(list: ChannelList): boolean | undefined {
    const channels = this.m_remoteInfo?.[list];
    return Array.isArray(channels) ? channels.some(id => `${id}` === g.PlatformMgr.channelId) : undefined;
  }

  /** Which other build a zone needs, if any: pioneers play on zones of their own, as long as their build is ahead. */
  getSwitchType(platform: string, zoneId: number): SwitchType {
    if (!g.PlatformMgr.isOutside()) return ESwitchType.none;
    const isTasteZone = platform === g.PlatformMgr.getPlatformName() && !!this.m_remoteInfo?.taste_servers?.includes(zoneId);
    if (!g.PlatformMgr.isNormalVersion) return isTasteZone ? ESwitchType.none : ESwitchType.normal;
    return isTasteZone && this.isTasteAhead() ? ESwitchType.taste : ESwitchType.none;
  }

  private isTasteAhead(): boolean {
    const { version, tasteVersion } = readInstalled();
    return !!version && !!tasteVersion
      && [tasteVersion, this.m_remoteInfo?.taste_version].some(taste => compareVersions(taste, version) > 0);
  }

  /** Whether new players are spread over the recommended zones. */
  isRdServer(platform: string, zoneId: number): boolean {
    return Number(this.m_remoteInfo?.rd_channelids?.[platform]) >= zoneId;
  }
}

/** Nothing goes on before the player has answered. */
function ask(str: string, backFun: () => void) {
  g.AlertCtrl.showAlert({ type: alertType.normal, str, isSingle: true, rightName: '确定', isEmptyClose: true, backFun });
}

const restartGame = (delay: number) => void g.Schedule.onceCall(delay, g.GlobalCtrl.flushGame, g.GlobalCtrl);
