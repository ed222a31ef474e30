import { g } from '../core/g.ts';
import { askAdmin } from '../core/http/adminRequests.ts';
import * as PlatformConst from '../core/lists/PlatformConst.ts';
import { printLogin } from '../core/log/Logger.ts';
import { isWebAddress, letHostCall, type Runtime, runtime, storage } from '../engine/page.ts';
import { UPDATE_LOGINBG_RECORD_EVT } from '../login/LoginConst.ts';
import type { LoginRoleVo } from '../login/LoginRoleVo.ts';
import type { ServerListMsgVo } from '../login/ServerZoneVo.ts';
import { AdminPlatformWeb } from './channels/AdminPlatformWeb.ts';
import type { BasePlatform, PatchTaskVo } from './channels/BasePlatform.ts';
import { H5Platform } from './channels/H5Platform.ts';
import { InsidePlatform, InsidePlatformApp } from './channels/InsidePlatform.ts';
import { PlimoPlatform, PlimoRadeviPlatform } from './channels/PlimoPlatform.ts';
import { TiktokPlatform } from './channels/TiktokPlatform.ts';
import { WxPlatform } from './channels/WxPlatform.ts';
import { openDeepLink } from './deepLinks.ts';
import { type LoginRecord, type Message, type MessageName, readMessage } from './messages.ts';

/** In ms: a channel that doesn't answer may be asked again after this time. */
const longestLogin = 15_000;

/** The channels whose apps or hosts differ from the main one's. */
const apps: Record<string, new () => BasePlatform> = {
  [PlatformConst.INSIDE_PF]: InsidePlatformApp,
  [PlatformConst.PLIMO_WEIXIN]: WxPlatform,
  [PlatformConst.PLIMO_TIKTOK]: TiktokPlatform,
  [PlatformConst.PLIMO_RADEVI_PF]: PlimoRadeviPlatform,
};
const pages: Record<string, new () => BasePlatform> = {
  [PlatformConst.INSIDE_PF]: InsidePlatform,
  [PlatformConst.ADMIN_PF]: AdminPlatformWeb,
};

/** The operator's answer to the question which zones there are. */
interface ServerListReply {
  /** 0: there is no list. */
  success?: number;
  error_msg?: string;
  message?: ServerListMsgVo;
  /** 1: the notices open by themselves. */
  popup_notice?: number;
}

/** The channel that the game came by: whatever the game wants of it, and whatever it tells the game, goes through here. */
export class PlatformMgr {
  m_curPlatformName: string = PlatformConst.NONE_PF;
  /** None if no channel is configured. */
  private m_curPlatform?: BasePlatform;

  // ---- what the app tells at the start

  /** The usual build; otherwise the one for pioneers, who play ahead of the others. */
  isNormalVersion = true;
  /** The address that the app has loaded the game from. */
  gameURL = '';
  /** The app's own version. */
  packVer = '';
  /** A small app that loads all files from the net. */
  isMicro = false;
  private appid = 0;
  /** With this address the app was opened. */
  private deepLinkEventURL = '';

  // ---- the list of zones

  private m_isReqServerList = false;
  /** No list has opened the notices yet. */
  private firstReqServerList = true;
  /** Why there is no list. */
  serverListErrorMsg = '';

  constructor() {
    this.initPlatform();
    if (runtime() === 'native') letHostCall('sendToGame', (json: string) => this.recvMsgFromNative(json));
  }

  private initPlatform() {
    const { platformId } = g.GameConfig;
    if (!platformId || platformId === PlatformConst.NONE_PF) return;
    this.m_curPlatformName = platformId;
    g.SettingCtrl.isShowKf = platformId !== PlatformConst.PLIMO_VANTORO;
    const Platform = runtime() === 'web' ? pages[platformId] ?? H5Platform : apps[platformId] ?? PlimoPlatform;
    this.m_curPlatform = new Platform();
  }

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

  // ---- what the channel knows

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

  get logoName(): string {
    return this.m_curPlatform?.m_logoName ?? '';
  }
  get loginBgName(): string {
    return this.m_curPlatform?.m_loginBgName ?? '';
  }
  getWarningInfo(): string[] {
    return this.m_curPlatform?.getWarningInfo() ?? [];
  }

  // ---- addresses

  getVersionInfoUrl(): string {
    return '/Client/get_ver';
  }

  /** The folder of all patches. */
  getPatchUrl(): string {
    return this.m_curPlatform ? PlatformConst.getPatchUrl(this.m_curPlatformName) : '';
  }

  /** Tells which patches lead to a version; the number is that of its newest set. */
  getPatchVerInfoUrl(version: string, number: number | string): string {
    return this.m_curPlatform ? `${this.getPatchUrl()}${version}/patch/${number}/patch-version.manifest` : '';
  }

  // ---- what the game wants of the channel: nothing happens where there is none

  switchAccount(): void {
    this.m_curPlatform?.switchAccount();
  }
  showAgeTips(): void {
    this.m_curPlatform?.showAgeTips();
  }
  addDeskTop(): void {
    this.m_curPlatform?.addDeskTop();
  }
  quit(): void {
    this.m_curPlatform?.quit();
  }
  /** Ends the app. */
  shutDownGame(): void {
    this.m_curPlatform?.gameToQuit();
  }
  submitRoleInfo(type: PlatformConst.SubmitType, role: PlatformConst.RoleReportVo): void {
    this.m_curPlatform?.submitRoleInfo(type, role);
  }
  uploadPlayerInfo(created?: LoginRoleVo): void {
    this.m_curPlatform?.uploadPlayerInfo(created);
  }
  userPolicyDetail(type: number): void {
    this.m_curPlatform?.userPolicyDetail(type);
  }
  uploadNewPlayerGuide(step: PlatformConst.NewStep): void {
    this.m_curPlatform?.uploadNewPlayerGuide(step);
  }
  initJsDone(): void {
    this.m_curPlatform?.initJsDone();
  }
  reqDeviceInfo(): void {
    this.m_curPlatform?.reqDeviceInfo();
  }
  adjustHairSize(): void {
    this.m_curPlatform?.adjustHairSize();
  }
  switchClientVer(isNormal: boolean): void {
    this.m_curPlatform?.switchClientVer(isNormal);
  }
  clearDownDir(): void {
    this.m_curPlatform?.clearDownDir();
  }
  updatePatch(patches: PatchTaskVo[]): void {
    this.m_curPlatform?.updatePatch(patches, this.getPatchUrl());
  }
  openUrl(address: string): void {
    if (isWebAddress(address)) this.m_curPlatform?.openUrl(address);
  }
  copyText(text: string): void {
    if (text) this.m_curPlatform?.copyText(text);
  }

  /** The first start on a device is counted. */
  activeDevice(): void {
    if (!storage.getItem('isActive')) this.m_curPlatform?.activeDevice();
  }

  pay(productId: number): void {
    if (!this.m_curPlatform?.m_isPaying) this.m_curPlatform?.pay(productId);
  }

  submitOtherInfo(itemName: string, content?: string): void {
    if (!itemName) return;
    this.m_curPlatform?.sendMsgToNative({ evtName: PlatformConst.OTHER_INFO_TYPE, itemName, ...content && { content } });
  }

  /** Whether the player is asked to load the game from another address. */
  checkSwitchGameURL(address: string): boolean {
    return this.isOutside() && !!this.m_curPlatform?.checkSwitchGameURL(address);
  }

  // ---- the channel's login

  login(): void {
    if (!this.m_curPlatform) return;
    if (g.LoginCtrl.isLogining) return g.GlobalCtrl.showErrorMsg('正在登录中，请稍后...');
    g.LoginCtrl.isLogining = true;
    g.Schedule.onceCall(longestLogin, this.endLogin, this);
    this.m_curPlatform.login();
  }

  private endLogin() {
    g.LoginCtrl.isLogining = false;
  }

  private reqGameServer() {
    this.requestServerList();
    g.LoginCtrl.showSelectUi();
    this.uploadNewPlayerGuide(PlatformConst.ESyNewStep.reqServerList);
  }

  // ---- the zones

  requestServerList(): void {
    if (this.m_curPlatformName === PlatformConst.ADMIN_PF) return AdminPlatformWeb.connectServer();
    if (this.m_isReqServerList || !this.m_curPlatform) return;
    this.m_isReqServerList = true;
    const fail = () => void (this.m_isReqServerList = false);
    if (!this.isOutside()) return loadGlobalFile('InsideListConfig.json', text => this.recvServerList(text), fail);
    askAdmin('/Client/server_list', {
      account: this.getAccount(), date_time: Date.now(), platform: this.m_curPlatformName, ver: hostVersion(),
    }, 3, text => this.recvServerList(text), fail);
  }

  private recvServerList(text?: string) {
    this.m_isReqServerList = false;
    const reply = parse<ServerListReply>(text);
    if (!reply) return g.ViewMgr.showTips('获取服务器列表失败');
    const { success, error_msg, message, popup_notice } = reply;
    if (success !== undefined && Number(success) === 0) {
      if (error_msg) this.serverListErrorMsg = error_msg;
      return g.ViewMgr.showTips(error_msg || '服务器列解析失败');
    }
    g.LoginCtrl.updateServerListData(message);
    if (!this.firstReqServerList || Number(popup_notice) !== 1) return;
    this.firstReqServerList = false;
    g.LoginCtrl.showGgUi();
  }

  // ---- the notices

  reqNoticeContent(): void {
    const receive = (text?: string) => recvNoticeContent(text);
    if (!this.isOutside()) return loadGlobalFile('notice.json', receive);
    askAdmin('/Client/notice', {
      platform: this.m_curPlatformName, server_id: g.LoginCtrl.getCurServerServerId(), ver: hostVersion(),
    }, 3, receive);
  }

  // ---- what the channel tells

  /** Takes a message of the app or the host; what isn't one is ignored. */
  recvMsgFromNative(json: string): void {
    const message = this.m_curPlatform && readMessage(json);
    if (!message) return;
    // Its name only: some carry what nobody else may read.
    printLogin(`PlatformMgr.recvMsgFromNative:${message.evtName}`);
    (this.receivers[message.evtName] as (message: Message) => void)(message);
  }

  private readonly receivers: { [N in MessageName]: (message: Message<N>) => void } = {
    [PlatformConst.LOGIN_TYPE]: record => {
      this.endLogin();
      this.m_curPlatform!.m_loginMsgData = record;
      this.reqGameServer();
    },
    [PlatformConst.SWITCH_TYPE]: record => {
      this.m_curPlatform!.m_loginMsgData = record;
      g.LoginCtrl.backToLogin();
    },
    [PlatformConst.OUT_SWITCH_TYPE]: () => this.leaveAccount(),
    [PlatformConst.LOGOUT_TYPE]: () => this.leaveAccount(),
    [PlatformConst.QUIT_TYPE]: () => this.m_curPlatform!.executePfQuit(),
    [PlatformConst.HOME_BACK_TYPE]: () => this.quit(),
    [PlatformConst.PAY_TYPE]: () => this.m_curPlatform!.executePfPay(),
    [PlatformConst.ACTIVE_DEVICE_TYPE]: () => {},
    [PlatformConst.SWITCH_CLIENT_TYPE]: () => g.GlobalCtrl.flushGame(),
    [PlatformConst.DEVICE_INFO_TYPE]: record => void (this.m_curPlatform!.m_deviceInfo = record),
    [PlatformConst.HAIR_SIZE_TYPE]: message => this.recvStart(message),
    [PlatformConst.DEEP_LINK]: ({ deepLinkURL = '' }) => {
      this.deepLinkEventURL = deepLinkURL;
      this.handleIosDeeplink();
    },
    [PlatformConst.SEND_GUID_TYPE]: ({ guidId = '' }) => void (this.m_curPlatform!.guidId = guidId),
    [PlatformConst.SHOW_TIPS]: ({ content = '' }) => g.ViewMgr.showTips(content),
    [PlatformConst.SHOW_HELP_TIPS]: ({ title, content = '' }) => g.TipsCtrl.showStringTips({ title, str: content }),
    [PlatformConst.SHOW_HELP_TIPS_LIST]: ({ title, content = [] }) => g.TipsCtrl.showStringTipsList({ title, strList: content }),
    [PlatformConst.UPDATE_PACKAGE_TYPE]: ({ code, params }) => g.UpdateCtrl.exeUpdateEvent(code, params),
    [PlatformConst.CLEAR_DIR_TYPE]: ({ isSuccess, isReload }) => g.UpdateCtrl.recvClearResult(!!isSuccess, !!isReload),
  };

  /** The player has left the account at the channel. */
  private leaveAccount() {
    this.m_curPlatform!.resetLoginMsgData();
    g.LoginCtrl.backToLogin();
  }

  private recvStart({ height = 0, isNormal = true, url = '', packVer = '', isMicro = false, appid = 0, deepLinkURL = '' }: Message<'hairSize'>) {
    Object.assign(this, { isNormalVersion: isNormal, gameURL: url, packVer, isMicro, appid, deepLinkEventURL: deepLinkURL });
    if (this.isPlatform(PlatformConst.PLIMO_IOS)) {
      g.GameConfig.iosVersion = packVer;
      g.LoginCtrl.sendEvent(UPDATE_LOGINBG_RECORD_EVT);
    }
    g.LoadCtrl.finishLoadGameRes(height);
  }

  /** Opens what the address that opened the app leads to. */
  handleIosDeeplink(): void {
    if (this.isPlatform(PlatformConst.PLIMO_IOS)) openDeepLink(this.deepLinkEventURL, this.appid);
  }
}

/** The version that a mini-game's host or a store has of the game. */
const hostVersion = () => g.GameConfig.wxVersion || g.GameConfig.iosVersion || '';

/** Our own edition has its zones and notices in files, which change while it runs. */
function loadGlobalFile(name: string, success: (text?: string) => void, fail?: () => void) {
  g.Http.httpGet(g.ResMgr.getResAbsolutePath(`config/global/${name}`), 3, success, fail);
}

function recvNoticeContent(text?: string) {
  const { message, data } = parse<{ message: string; data: { type: number; content: string }[] }>(text) ?? {};
  if (message !== 'success' || !data?.length) return;
  for (const { type, content } of data) g.LoginCtrl.setGg(type, content);
  g.LoginCtrl.sdGgEvt();
}

function parse<T>(text = ''): T | undefined {
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}
