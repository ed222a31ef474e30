import { g } from '../../../core/g.ts';
import * as PlatformConst from '../../../core/lists/PlatformConst.ts';
import { isWebAddress, type Runtime, runtime, storage } from '../../../engine/page.ts';
import type { LoginRoleVo } from '../login/LoginRoleVo.ts';
import { AdminPlatformWeb } from './channels/AdminPlatformWeb.ts';
import { BasePlatform, type PatchTaskVo } from './channels/BasePlatform.ts';
import { H5Platform } from './channels/H5Platform.ts';
import { InsidePlatform, InsidePlatformApp } from './channels/InsidePlatform.ts';
import { PlimoPlatform } from './channels/PlimoPlatform.ts';
import { TiktokPlatform } from './channels/TiktokPlatform.ts';
import { WxPlatform } from './channels/WxPlatform.ts';
import type { LoginRecord } from './messages.ts';

/** The apps and mini-games that differ from the main channels' app. */
const apps: Record<string, new () => BasePlatform> = {
  [PlatformConst.PLIMO_WEIXIN]: WxPlatform,
  [PlatformConst.PLIMO_TIKTOK]: TiktokPlatform,
  [PlatformConst.PLIMO_RADEVI_PF]: BasePlatform,
};

function adapterOf(id: string): BasePlatform | undefined {
  if (id === PlatformConst.NONE_PF) return undefined;
  if (id === PlatformConst.INSIDE_PF) return runtime() === 'native' ? new InsidePlatformApp() : new InsidePlatform();
  if (runtime() === 'web') return id === PlatformConst.ADMIN_PF ? new AdminPlatformWeb() : new H5Platform();
  return new (apps[id] ?? PlimoPlatform)();
}

/** The channel that the game came by: what it is and knows, and what the game wants of it. Where there is none, nothing happens. */
export class Channel {
  private readonly m_curPlatformName = g.GameConfig.platformId || PlatformConst.NONE_PF;
  protected readonly m_curPlatform = adapterOf(this.m_curPlatformName);

  // ---- what the app tells at the start

  /** The usual build; otherwise the one for pioneers, who play ahead of the others. */
  isNormalVersion = true;
  /** The address that the app has loaded the game from. */
  gameURL = '';
  /** The app's own version. */
  packVer = '';
  /** A small app that loads all files from the net. */
  isMicro = false;

  // ---- which channel

  getPlatformName(): string {
    return this.m_curPlatformName;
  }

  /** In our own edition a test may put another channel in the place of ours. */
  isPlatform(id: string, host?: Runtime): boolean {
    if (!g.LoadCtrl.isInitPlatform) return false;
    const own = this.m_curPlatformName === PlatformConst.INSIDE_PF && g.GameConfig.testPlatform || this.m_curPlatformName;
    return own === id && (!host || host === runtime());
  }

  /** Whether it is somebody else's channel, with a login of its own. */
  isOutside(): boolean {
    return this.m_curPlatformName !== PlatformConst.NONE_PF && this.m_curPlatformName !== PlatformConst.INSIDE_PF;
  }

  /** Whether its zones are reached over secure lines only. */
  isNeedWss(): boolean {
    return this.isOutside() && this.m_curPlatformName !== PlatformConst.RELEASE;
  }

  // ---- what it knows

  getAccount(): string {
    return this.m_curPlatform?.getAccount() ?? '';
  }

  /** What the channel's login has answered. */
  getPlatformLoginData(): LoginRecord | null {
    return this.m_curPlatform?.m_loginMsgData ?? null;
  }

  get deviceId(): string {
    return this.m_curPlatform?.m_deviceInfo.deviceNum ?? '';
  }
  /** What kind of app the game runs in ("Android", "IOS"); none in a browser. */
  get channelType(): string {
    return this.m_curPlatform?.m_deviceInfo.channelType ?? '';
  }
  get channelId(): string {
    return this.m_curPlatform?.m_deviceInfo.channelId ?? '';
  }

  /** What follows when the player agrees to load other files: on IOS the app can't start anew by itself. */
  get restartWords(): string {
    return this.channelType === 'IOS' ? '退出游戏，需自行重启游戏' : '自动刷新游戏';
  }

  getWarningInfo(): string[] {
    return this.m_curPlatform?.getWarningInfo() ?? [];
  }

  // ---- the player and his role

  switchAccount(): void {
    this.m_curPlatform?.switchAccount();
  }
  submitRoleInfo(type: PlatformConst.SubmitType, role: PlatformConst.RoleReportVo): void {
    this.m_curPlatform?.submitRoleInfo(type, role);
  }
  uploadPlayerInfo(created?: LoginRoleVo): void {
    this.m_curPlatform?.uploadPlayerInfo(created);
  }
  uploadNewPlayerGuide(step: PlatformConst.NewStep): void {
    this.m_curPlatform?.uploadNewPlayerGuide(step);
  }
  pay(productId: number): void {
    if (!this.m_curPlatform?.m_isPaying) this.m_curPlatform?.pay(productId);
  }

  // ---- the device and the app

  /** The first start on a device is counted. */
  activeDevice(): void {
    if (!storage.getItem('isActive')) this.m_curPlatform?.activeDevice();
  }
  reqDeviceInfo(): void {
    this.m_curPlatform?.reqDeviceInfo();
  }
  adjustHairSize(): void {
    this.m_curPlatform?.adjustHairSize();
  }
  initJsDone(): void {
    this.m_curPlatform?.initJsDone();
  }
  showAgeTips(): void {
    this.m_curPlatform?.showAgeTips();
  }
  userPolicyDetail(type: number): void {
    this.m_curPlatform?.userPolicyDetail(type);
  }
  addDeskTop(): void {
    this.m_curPlatform?.addDeskTop();
  }
  openUrl(address: string): void {
    if (isWebAddress(address)) this.m_curPlatform?.openUrl(address);
  }
  copyText(text: string): void {
    if (text) this.m_curPlatform?.copyText(text);
  }
  submitOtherInfo(itemName: string, content?: string): void {
    if (!itemName) return;
    this.m_curPlatform?.sendMsgToNative({ evtName: PlatformConst.OTHER_INFO_TYPE, itemName, ...content && { content } });
  }
  quit(): void {
    this.m_curPlatform?.quit();
  }
  /** Ends the app. */
  shutDownGame(): void {
    this.m_curPlatform?.gameToQuit();
  }

  // ---- versions and addresses

  /** The folder of all patches. */
  getPatchUrl(): string {
    return this.m_curPlatform ? PlatformConst.getPatchUrl(this.m_curPlatformName) : '';
  }

  /** Tells which patches lead to a version; the number is that of its newest set. */
  getPatchVerInfoUrl(version: string, number: number | string): string {
    return this.m_curPlatform ? `${this.getPatchUrl()}${version}/patch/${number}/patch-version.manifest` : '';
  }

  updatePatch(patches: PatchTaskVo[]): void {
    this.m_curPlatform?.updatePatch(patches, this.getPatchUrl());
  }
  clearDownDir(): void {
    this.m_curPlatform?.clearDownDir();
  }
  switchClientVer(isNormal: boolean): void {
    this.m_curPlatform?.switchClientVer(isNormal);
  }

  /** Whether the player is asked to load the game from another address. */
  checkSwitchGameURL(address: string): boolean {
    return this.isOutside() && !!this.m_curPlatform?.checkSwitchGameURL(address);
  }
}
