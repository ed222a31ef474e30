import { g, tell } from '../../../core/g.ts';
import { ADMIN_PF, ESubmitType, ESyNewStep, GL_DEFAULT_PF, type RoleReportVo } from '../../../core/lists/PlatformConst.ts';
import { timeLayout } from '../../../core/utils/time.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { callEach, ctrlsWith } from '../../../core/world/life.ts';
import { EStateGroup } from '../../../core/world/StateMgr.ts';
import { runtime } from '../../../engine/page.ts';
import { errorCode, socketClosedEvent, socketConnectedEvent } from '../../../net/NNetConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { emptyRecord } from '../../../net/schema/kinds.ts';
import { answers } from '../../../net/schema/known.ts';
import * as StorageUtils from '../../../core/utils/StorageUtils.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import { ESwitchType } from '../update/UpdateConst.ts';
import { LOGIN_BY_CHANNEL_EVT, VERSION_TEXT_EVT } from './LoginConst.ts';
import type { LoginRoleVo, PayRoleVo } from './LoginRoleVo.ts';
import { Reconnection } from './Reconnection.ts';
import { isFull } from './ZoneChoice.ts';

/** In ms: a zone that neither lets the player in nor refuses him doesn't keep him from trying again. */
const longestLogin = 10_000;
/** What the player reads when the zone gives no reason. */
const loginFailed = '登陆服务器失败，请重新登陆';
/** So many names are tried for a new role. */
const mostNames = 5;
/** The sex of roles that are made by themselves, and that their names go with. */
const [usualSex, usualNames] = [0, 1];
/** The channel under which our own edition registers. */
const insideChannel = '73_0';

/** Carries the player from the channel's login into play. */
export class LoginCtrl extends Reconnection {
  /** The channel's login is under way. */
  isLogining = false;
  /** What was typed in our own edition. */
  private m_account = '';
  /** The role on the chosen zone; none if the account has none yet. */
  private m_roleData?: LoginRoleVo;
  /** How many names the zone has refused. */
  private refusedNames = 0;

  constructor() {
    super();
    g.NetMgr.addEventListener(socketConnectedEvent, this.recvServerConnect, this);
    g.NetMgr.addEventListener(socketClosedEvent, this.recvSocketClosed, this);
    // The zone may answer before the others are there.
    this.regNetLit();
  }

  override regNetLit(): void {
    this.hear(10000, this.recvLoginServer);
    this.hear(10006, this.recvEnterGame);
    this.aNetLit(10004, this.recvCreateRole);
    this.aNetLit(10007, this.recvReEnterGame);
    this.aNetLit(12021, this.recvLogout);
  }

  /** An answer that can't be read refuses too: nobody waits for what won't come. */
  private hear<N extends 10000 | 10006>(command: N, handler: (answer: Answer<N>) => void) {
    g.NetMgr.addNetEventListener(command, ({ netData }) => {
      handler.call(this, (netData ?? emptyRecord(answers[command])) as Answer<N>);
    }, this);
  }

  // ---- the screens before the game

  showLoginBgUi(): void {
    g.PlatformMgr.initJsDone();
    if (g.ViewMgr.viewIsVisible(ViewConst.loginBgUi)) return;
    const hostVersion = runtime() === 'socialGame' ? g.GameConfig.wxVersion : g.PlatformMgr.packVer;
    const version = `版本号：${g.VersionController.curVer}${hostVersion ? `_${hostVersion}` : ''}`;
    this.showViewThen(ViewConst.loginBgUi, () => this.sendEvent(VERSION_TEXT_EVT, version));
  }

  showLoginUi(): void {
    this.showLoginBgUi();
    this.showViewThen(ViewConst.loginUi, () => this.sendEvent(LOGIN_BY_CHANNEL_EVT, g.PlatformMgr.isOutside()));
  }

  startLogin(account: string): void {
    if (!account && !g.PlatformMgr.isOutside()) return g.ViewMgr.showTips('请输入账号');
    this.m_account = account;
    g.PlatformMgr.login();
  }

  getRandomName(sex: number): string {
    return this.m_curModel.getRandomNamedNodeMap(sex);
  }

  // ---- into the zone

  /** Enters the chosen zone, unless something speaks against it. */
  connectServer(): void {
    const zone = this.m_curSelectServerData;
    if (isFull(zone)) return g.ViewMgr.showTips('注册人数已达到上限');
    if (!this.isSelectPolicy) return g.ViewMgr.showTips('请先阅读用户政策和隐私协议并确认同意');
    this.poyIsSlt = true;
    if (!zone) return this.fetchZones('正在加载服务器');
    if (!this.m_isWhiteAccount) {
      const { open_time = 0 } = zone;
      if (Math.floor(Date.now() / 1000) < open_time) return g.ViewMgr.showTips(`服务器暂未开放，${timeLayout(open_time)} 准时开服`);
      if (Number(zone.is_maintain)) return this.showGgUi();
    }
    if (this.isEntering) return g.ViewMgr.showTips('正在登录服务器');
    const otherBuild = g.UpdateCtrl.getSwitchType(zone.platform, zone.zone_id);
    if (otherBuild !== ESwitchType.none) return this.checkSwitchClient(otherBuild === ESwitchType.normal);
    StorageUtils.setItem(StorageUtils.SAVE_ZONE_ID, zone.zone_id);
    StorageUtils.setItem(StorageUtils.SAVE_ZONE_NAME, zone.zone_name);
    this.openLine();
    g.PlatformMgr.uploadNewPlayerGuide(ESyNewStep.connectServer);
  }

  /** Connects to the chosen zone. */
  openLine(): void {
    const { ip, port2 } = this.m_curSelectServerData!;
    g.NetMgr.setServerIpAndPort(ip, Number(port2));
    // A page that came over a secure line may open no other.
    g.NetMgr.setIsWss(g.PlatformMgr.isNeedWss() || globalThis.location?.protocol === 'https:');
    this.m_isLoginServer = true;
    this.awaitZone();
    g.NetMgr.connectServer();
  }

  /** The zone was asked for something that the way into play leads through. */
  private awaitZone() {
    g.Schedule.onceCall(longestLogin, this.endSilence, this);
  }

  /** It has answered, or won't on this line. */
  private stopWaiting() {
    g.Schedule.removeTimesCallByCallback(this.endSilence, this);
  }

  private endSilence() {
    if (this.m_isLoginServer) return g.NetMgr.closeSocket();
    g.ViewMgr.showTips(loginFailed);
    this.backToLogin();
  }

  /** Some zones are played with the build for pioneers, the others with the usual one. */
  private checkSwitchClient(toNormal: boolean) {
    const what = toNormal
      ? '从先锋服切换回正式服需要重启加载资源'
      : `[${this.m_curSelectServerData?.zone_name ?? ''}]为先锋服，与其他服务器相互切换需要重启加载资源`;
    g.AlertCtrl.showAlert({
      type: alertType.normal, str: `${what}，确定${g.PlatformMgr.restartWords}`, leftName: '取消', rightName: '确定', isEmptyClose: true,
      backFun: () => g.PlatformMgr.switchClientVer(toNormal),
    });
  }

  private recvSocketClosed() {
    this.stopWaiting();
    if (this.m_isLoginServer) {
      this.m_isLoginServer = false;
      g.ViewMgr.showTips('登录服务器失败');
    } else if (!this.m_isKick) {
      if (this.m_isReconnecting) this.reconnectAgain();
      else this.startReconnect();
    }
  }

  private recvServerConnect() {
    const { platform, zone_id } = this.m_curSelectServerData!;
    this.snMsg(10000, {
      ...this.credentials(), pf: g.GameConfig.localTest ? GL_DEFAULT_PF : platform, zoneid: zone_id, dispense: '',
      device_id: g.PlatformMgr.deviceId, device_type: 1, cli_ver: g.GlobalCtrl.baseClientVer,
    });
  }

  /** Who plays, and what vouches for him: the operator's list of zones, or what the administrator's page brought. */
  private credentials() {
    if (!g.PlatformMgr.isOutside()) return { account: this.m_account, tstamp: Date.now(), ticket: '', channel_reg: insideChannel, sign: '' };
    const { uid = '', token = '', channelId = '', timestamp, sign = '' } = g.PlatformMgr.getPlatformLoginData() ?? {};
    const proof = g.PlatformMgr.isPlatform(ADMIN_PF) ? { tstamp: Number(timestamp) || 0, sign } : { tstamp: this.time, sign: this.sign };
    return { account: uid, ticket: token, channel_reg: channelId, ...proof };
  }

  /** Rooms have opened: their controllers register the answers that they handle. */
  registerAllNetLinstener(rooms: object[]): void {
    callEach(ctrlsWith('regNetLit').filter(name => rooms.some(room => name in room)), 'regNetLit');
  }

  private recvLoginServer({ code, msg, roles: [role] }: Answer<10000>) {
    this.stopWaiting();
    this.m_isLoginServer = false;
    if (code !== errorCode.success) return this.refuseLogin(code, msg || loginFailed);
    this.m_isKick = false;
    this.m_roleData = role && { id: role.rid, name: role.name, level: role.lev, time: role.reg_time };
    // Without his role, the player begins anew.
    if (role && this.m_isReconnecting && g.StateMgr.isCurState(EStateGroup.main)) return this.reqEnterGame();
    this.finishReconnect();
    // At once: should the last file come before the next tick, the role would be brought in twice.
    if (g.StateMgr.isCurState(EStateGroup.load)) g.LoadCtrl.loadGameRes();
    else g.StateMgr.setState(EStateGroup.load);
  }

  private refuseLogin(code: number, reason: string) {
    g.NetMgr.resetSocket();
    if (this.m_isReconnecting) return this.showDisconnect(reason);
    if (code !== errorCode.refreshServerList) return g.ViewMgr.showTips(reason);
    g.AlertCtrl.showAlert({
      type: alertType.normal, str: '该服务器注册人数过多，请选择其他服务器\n\n点击刷新服务器列表', isSingle: true, rightName: '马上刷新',
      isEmptyClose: true, backFun: () => this.refreshServerList(),
    });
  }

  // ---- the role

  /** Enters with the role; a new account gets one by itself. */
  checkIsCreateRole(): void {
    // The line is being taken up again: the login's answer leads here once more.
    if (this.m_isReconnecting) return;
    this.refusedNames = 0;
    if (this.m_roleData) this.reqEnterGame();
    else this.autoCreateRole();
  }

  private autoCreateRole() {
    this.createRole(this.getRandomName(usualNames));
    g.PlatformMgr.uploadNewPlayerGuide(ESyNewStep.createRole);
  }

  createRole(name: string): void {
    const { platform: reg_pf, zone_id } = this.m_curSelectServerData!;
    const sdkuid = g.PlatformMgr.getPlatformLoginData()?.sdkUid ?? '';
    this.awaitZone();
    this.snMsg(10004, { realm: 0, career: 0, sex: usualSex, name, reg_pf, zone_id, sdkuid });
  }

  private recvCreateRole({ code, id, name, lev: level, time, zone_id, msg }: Answer<10004>) {
    this.stopWaiting();
    if (code === errorCode.success) {
      this.m_roleData = { id, name, level, time, zone_id };
      this.reqEnterGame();
      g.PlatformMgr.submitRoleInfo(ESubmitType.createRole, this.getSubmitRoleInfo());
      g.PlatformMgr.uploadPlayerInfo(this.m_roleData);
    } else if (++this.refusedNames < mostNames) {
      // Somebody else has it.
      this.createRole(this.getRandomName(usualNames));
    } else {
      g.ViewMgr.showTips(msg || loginFailed);
      this.backToLogin();
    }
  }

  private reqEnterGame() {
    const { token: ticket = '', timestamp } = g.PlatformMgr.getPlatformLoginData() ?? {};
    const time = g.PlatformMgr.isOutside() ? Number(timestamp) || 0 : Date.now();
    const currentpf = this.getCurServerPlatformName();
    // Who comes back into play is asked by himself how it goes on.
    if (!this.m_isReconnecting) this.awaitZone();
    this.snMsg(this.m_isReconnecting ? 10007 : 10006, { rid: this.m_roleData!.id, time, ticket, currentpf });
    g.PlatformMgr.submitRoleInfo(ESubmitType.login, this.getSubmitRoleInfo());
  }

  private recvEnterGame({ code, msg, timestamp }: Answer<10006>) {
    this.stopWaiting();
    if (code !== errorCode.success) {
      g.ViewMgr.showTips(msg || loginFailed);
      return this.backToLogin();
    }
    g.NetMgr.setTime(timestamp);
    g.StateMgr.setState(EStateGroup.main);
    tell('ScsmCtrl', 'backScsmData');
    this.reqGg();
  }

  /** The server sends the role out: it can only log in anew. */
  private recvLogout({ type, code }: Answer<12021>) {
    this.m_isKick = true;
    this.finishReconnect();
    // On his way in, he goes no further: the next state would cover the notice, or close it. So would the end of a battle, or a guide.
    this.stopWaiting();
    g.StateMgr.stay();
    for (const ctrl of ['FightCtrl', 'GuideCtrl'] as const) tell(ctrl, 'clearCtrlState');
    // While the guide's story shows, nothing else opens.
    this.closeView(ViewConst.guideStoryUi);
    g.AlertCtrl.showAlert({
      type: alertType.normal, str: code || '您的账号已在其他设备登录，请检查账号安全性！', isSingle: true, rightName: '确定', isEmptyClose: true,
      backFun: () => {
        if (type === 0) g.PlatformMgr.shutDownGame();
        // A page can't be ended.
        this.backToLogin();
      },
    });
  }

  /** The account at the channel is another one now, or none: nothing of the one before is left. */
  switchHCloseConnect(): void {
    this.backToLogin();
    this.forgetZones();
    this.m_roleData = undefined;
  }

  override backToLogin(): void {
    this.stopWaiting();
    this.m_isLoginServer = false;
    super.backToLogin();
  }

  // ---- what others are told of the role

  /** For channels; the caller adds what he knows better. */
  getSubmitRoleInfo(): RoleReportVo {
    const { m_curSelectServerData: zone, m_roleData: role } = this;
    return {
      serverId: `${zone?.zone_id ?? ''}`, serverName: zone?.zone_name ?? '', roleId: role?.id.dataStr ?? '', roleName: role?.name ?? '',
      roleLv: `${role?.level ?? ''}`, roleCreateTime: role?.time ?? 0, roleVip: '',
    };
  }

  /** For payments and reports; nothing before the login. */
  getPayRoleInfo(): PayRoleVo | null {
    const { m_curSelectServerData: zone, m_roleData: role } = this;
    if (!zone || !role) return null;
    const inPlay = g.RoleCtrl.getRoleInfo();
    return {
      serverId: `${zone.zone_id}`, serverName: zone.zone_name, roleId: role.id.dataStr,
      ...inPlay && { roleName: inPlay.name, roleLv: inPlay.lev, roleVip: `${inPlay.vip_lev}` },
    };
  }
}
