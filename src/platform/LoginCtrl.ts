import { g } from '../core/g.ts';
import {
  FINISH_AUTO_DATA_CTRL_GROUP, REGISTER_CTRL_GROUP, START_AUTO_DATA_CTRL_GROUP,
} from '../core/lists/GlobalConst.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { timeLayout } from '../core/utils/time.ts';
import { ViewConst } from '../core/view/ViewConst.ts';
import { callEach, EStateGroup } from '../core/world/StateMgr.ts';
import { errorCode, socketClosedEvent, socketConnectedEvent } from '../net/NNetConst.ts';
import { type Answer, answers } from '../net/schema/index.ts';
import { emptyRecord } from '../net/schema/kinds.ts';
import * as StorageUtils from '../registry/StorageUtils.ts';
import { alertType } from '../ui/notices/AlertConst.ts';
import type { DisconnectUi } from './DisconnectUi.ts';
import { loadServerList, type ServerZoneVo, usualZone } from './servers.ts';

/** On the login's model: another zone was chosen. Carries it. */
export const zoneChosenEvent = 'zoneChosen';

export class LoginModel extends ModelBase {}

/** The role that the account enters with. */
type LoginRole = Pick<Answer<10000>['roles'][number], 'rid' | 'name' | 'lev' | 'reg_time'>;

/** In seconds: for how long a dropped line is tried anew, the pause before that, and how long the player waits at most. */
const patience = 7;
const pause = 1;
const longestWait = 10;
/** What the player reads when the zone gives no reason. */
const loginFailed = '登陆服务器失败，请重新登陆';
/** So many names are tried for a new role. */
const mostNames = 5;

/** Carries the player from the login into play, and back in when the line has dropped. */
export class LoginCtrl extends CtrlBase<LoginModel> {
  override m_curModel = new LoginModel();
  /** The zone that will be entered. */
  m_curSelectServerData?: ServerZoneVo;
  private serverList: ServerZoneVo[] = [];
  private isWhiteAccount = false;
  /** What the player has typed. */
  private m_account = '';
  /** The role on that zone; none if the account has none yet. */
  private role?: LoginRole;
  /** How many names the zone has refused. */
  private refusedNames = 0;
  /** The first connection is under way. */
  private m_isLoginServer = false;
  /** The line ends for good: it isn't taken up again by itself. */
  private m_isKick = false;
  /** The line is being taken up again, and the player has waited for so many seconds. */
  private m_isReconnecting = false;
  private secondsWaited = 0;

  constructor() {
    super();
    g.NetMgr.addEventListener(socketConnectedEvent, this.recvServerConnect, this);
    g.NetMgr.addEventListener(socketClosedEvent, this.recvSocketClosed, this);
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
    this.showView(ViewConst.loginBgUi);
  }

  showLoginUi(): void {
    this.showLoginBgUi();
    this.showView(ViewConst.loginUi);
  }

  /** The player has said who he is: he chooses a zone, while the game's files begin to come. */
  startLogin(account: string): void {
    if (!account) return g.ViewMgr.showTips('请输入账号');
    this.m_account = account;
    this.closeView(ViewConst.loginUi);
    this.showView(ViewConst.selectServerUi);
    this.loadZones();
    g.LoadCtrl.preloadGameRes();
  }

  private loadZones() {
    loadServerList(list => {
      if (!list) return g.ViewMgr.showTips('获取服务器列表失败');
      this.serverList = list.server_list;
      this.isWhiteAccount = list.is_white === 1;
      this.chooseZone(usualZone(list));
    });
  }

  /** The zones to choose from; they are asked for again if they couldn't be had. */
  showServerListView(): void {
    if (this.serverList.length) return void this.showView(ViewConst.serverListUi);
    g.ViewMgr.showTips('正在获取服务器中');
    this.loadZones();
  }

  chooseZone(zone: ServerZoneVo): void {
    this.m_curSelectServerData = zone;
    this.sendEvent(zoneChosenEvent, zone);
  }

  getServerNameByZoneId(id: number): string | undefined {
    return this.serverList.find(zone => zone.zone_id === id)?.zone_name;
  }

  // ---- into the zone

  connectServer(): void {
    const zone = this.m_curSelectServerData;
    const refusal = !zone ? '正在加载服务器' : this.refusalOf(zone) || this.m_isLoginServer && '正在登录服务器';
    if (!zone || refusal) return g.ViewMgr.showTips(refusal || '');
    StorageUtils.setItem(StorageUtils.SAVE_ZONE_ID, zone.zone_id);
    StorageUtils.setItem(StorageUtils.SAVE_ZONE_NAME, zone.zone_name);
    g.NetMgr.setServerIpAndPort(zone.ip, Number(zone.port2));
    g.NetMgr.setIsWss(globalThis.location?.protocol === 'https:');
    this.m_isLoginServer = true;
    g.Schedule.onceCall(longestWait * 1000, this.endSilentLogin, this);
    g.NetMgr.connectServer();
  }

  /** A zone that neither lets the player in nor refuses him doesn't keep him from trying again. */
  private endSilentLogin() {
    if (this.m_isLoginServer) g.NetMgr.closeSocket();
  }

  /** Why a zone lets nobody in. */
  private refusalOf({ forbid_create_role, roles, open_time, is_maintain }: ServerZoneVo): string {
    if (forbid_create_role === 1 && !Object.keys(roles ?? {}).length) return '注册人数已达到上限';
    if (this.isWhiteAccount) return '';
    if (open_time * 1000 > Date.now()) return `服务器暂未开放，${timeLayout(open_time)} 准时开服`;
    return Number(is_maintain) ? '服务器维护中' : '';
  }

  private recvServerConnect() {
    const { platform, zone_id } = this.m_curSelectServerData!;
    this.snMsg(10000, {
      account: this.m_account, tstamp: Date.now(), ticket: '', pf: platform, zoneid: zone_id, channel_reg: '73_0',
      dispense: '', device_id: '', device_type: 1, sign: '', cli_ver: g.GlobalCtrl.baseClientVer,
    });
    if (!this.m_isReconnecting) this.registerAllNetLinstener();
  }

  registerAllNetLinstener(): void {
    callEach(REGISTER_CTRL_GROUP, 'regNetLit');
  }

  private recvLoginServer({ code, msg, roles }: Answer<10000>) {
    this.m_isLoginServer = false;
    if (code !== errorCode.success) return this.refuseLogin(msg || loginFailed);
    this.m_isKick = false;
    this.role = roles[0];
    if (this.m_isReconnecting && g.StateMgr.isCurState(EStateGroup.main)) return this.checkIsCreateRole();
    this.finishReconnect();
    g.StateMgr.setState(EStateGroup.load);
  }

  private refuseLogin(reason: string) {
    this.m_isKick = true;
    g.NetMgr.closeSocket();
    if (this.m_isReconnecting) this.showDisconnect(reason);
    else g.ViewMgr.showTips(reason);
  }

  // ---- the role

  /** Enters with the role; a new account gets one by itself, which bears the account's name if it can. */
  checkIsCreateRole(): void {
    // The line is being taken up again: the login's answer leads here once more.
    if (this.m_isReconnecting && !g.StateMgr.isCurState(EStateGroup.main)) return;
    this.refusedNames = 0;
    if (this.role) this.reqEnterGame();
    else this.createRole(this.m_account);
  }

  createRole(name: string): void {
    const { platform: reg_pf, zone_id } = this.m_curSelectServerData!;
    this.snMsg(10004, { realm: 0, career: 0, sex: 0, name, reg_pf, zone_id, sdkuid: '' });
  }

  private recvCreateRole({ code, id: rid, name, lev, time: reg_time, msg }: Answer<10004>) {
    if (code === errorCode.success) {
      this.role = { rid, name, lev, reg_time };
      this.reqEnterGame();
    } else if (++this.refusedNames < mostNames) {
      this.createRole(`${this.m_account}${Math.floor(Math.random() * 10000)}`);
    } else {
      g.ViewMgr.showTips(msg);
      this.backToLogin();
    }
  }

  private reqEnterGame() {
    const currentpf = this.m_curSelectServerData!.platform;
    this.snMsg(this.m_isReconnecting ? 10007 : 10006, { rid: this.role!.rid, time: Date.now(), ticket: '', currentpf });
  }

  private recvEnterGame({ code, msg, timestamp }: Answer<10006>) {
    if (code !== errorCode.success) {
      g.ViewMgr.showTips(msg || loginFailed);
      return this.backToLogin();
    }
    g.NetMgr.setTime(timestamp);
    g.StateMgr.setState(EStateGroup.main);
  }

  /** What a channel is told of the role; the caller adds what he knows better. */
  getSubmitRoleInfo() {
    const { m_curSelectServerData: zone, role } = this;
    return {
      serverId: `${zone?.zone_id ?? ''}`, serverName: zone?.zone_name ?? '', roleId: role?.rid.dataStr ?? '', roleName: role?.name ?? '',
      roleLv: `${role?.lev ?? ''}`, roleCreateTime: role?.reg_time ?? 0, roleVip: '',
    };
  }

  // ---- the way back

  /** Leaves the game, or whatever comes before it, for the login screen. */
  backToLogin(): void {
    this.finishReconnect();
    this.m_isLoginServer = false;
    this.m_isKick = true;
    g.NetMgr.closeSocket();
    g.StateMgr.setState(EStateGroup.login);
  }

  /** The server sends the role out: it can only log in anew. */
  private recvLogout({ code }: Answer<12021>) {
    this.m_isKick = true;
    this.finishReconnect();
    // While the guide's story shows, nothing else opens.
    this.closeView(ViewConst.guideStoryUi);
    g.AlertCtrl.showAlert({
      type: alertType.normal, str: code || '您的账号已在其他设备登录，请检查账号安全性！', isSingle: true, isEmptyClose: true,
      backFun: () => this.backToLogin(),
    });
  }

  private recvSocketClosed() {
    if (this.m_isLoginServer) {
      this.m_isLoginServer = false;
      return g.ViewMgr.showTips('登录服务器失败');
    }
    if (this.m_isKick) return;
    if (!this.m_isReconnecting) {
      if (g.StateMgr.isCurState(EStateGroup.main)) this.handleBeforeReconnect();
      // Play may be about to begin: what it asks for then would be lost.
      else g.StateMgr.setState(EStateGroup.load);
      this.reconnectServer();
    } else if (this.secondsWaited < patience) {
      g.Schedule.onceCall(pause * 1000, g.NetMgr.connectServer, g.NetMgr);
    } else {
      this.giveUp();
    }
  }

  /** Takes the line up again, until the role is back or the time is over. */
  reconnectServer(): void {
    this.finishReconnect();
    this.m_isKick = false;
    this.m_isReconnecting = true;
    this.secondsWaited = 0;
    this.showUpView(ViewConst.reconnectUi);
    g.Schedule.timesCall(1000, 0, this.countSecond, this);
    g.NetMgr.connectServer();
  }

  /** Counted one by one: while the game is in the background, or the machine asleep, nobody waits. */
  private countSecond() {
    // An attempt may neither succeed nor fail.
    if (++this.secondsWaited === longestWait) this.giveUp();
  }

  private giveUp() {
    this.m_isKick = true;
    g.NetMgr.closeSocket();
    this.showDisconnect('网络连接已断开');
  }

  private recvReEnterGame({ code, timestamp }: Answer<10007>) {
    if (code !== errorCode.success) return g.NetMgr.closeSocket();
    g.NetMgr.setTime(timestamp);
    this.finishReconnect();
    this.handleAfterReconnect();
  }

  private finishReconnect() {
    this.m_isReconnecting = false;
    g.Schedule.removeTimesCallByCallback(g.NetMgr.connectServer, g.NetMgr);
    g.Schedule.removeTimesCallByCallback(this.countSecond, this);
    this.closeUpView(ViewConst.reconnectUi);
    this.closeUpView(ViewConst.disconnectUi);
  }

  /** Nobody gets back in without a word from the player. */
  private showDisconnect(reason: string) {
    this.finishReconnect();
    (this.showUpView(ViewConst.disconnectUi) as DisconnectUi | undefined)?.setReason(reason);
  }

  handleBeforeReconnect(): void {
    callEach(START_AUTO_DATA_CTRL_GROUP, 'startAutoConnect');
  }

  handleAfterReconnect(): void {
    callEach(FINISH_AUTO_DATA_CTRL_GROUP, 'finishAutoConnect');
  }
}
