import { md5 } from 'js-md5';
import { g } from '../../../../core/g.ts';
import type { ProductInfo } from '../../../../core/global/GlobalCtrl.ts';
import { askAdmin, type Parameters } from '../../../../core/http/adminRequests.ts';
import * as PlatformConst from '../../../../core/lists/PlatformConst.ts';
import { printLogin } from '../../../../core/log/Logger.ts';
import { capitalizeFirstLetter } from '../../../../core/text/StringUtil.ts';
import { parseRecord } from '../../../../core/utils/data.ts';
import { call } from '../../../../engine/page.ts';
import type { LoginRoleVo, PayRoleVo } from '../../login/LoginRoleVo.ts';
import { alertType } from '../../../../ui/notices/AlertConst.ts';
import type { DeviceRecord, LoginRecord } from '../messages.ts';

/** A message for the app around the game. */
export interface Sent {
  evtName: string;
  [field: string]: unknown;
}

/** A patch to download. */
export interface PatchTaskVo {
  version: string;
  /** In bytes. */
  size: number;
  /** The patch's number. */
  time: number;
  /** Of the whole archive, as the manifest gives it. */
  digest: string;
}

/** What the operator has ordered: a native channel gets the id, a page the rest. */
export interface Order {
  order_id?: string;
  order_expand?: unknown;
}

/** The operator has made the order. */
const orderMade = 1000;
/** In ms: nobody pays twice within this time. */
const payingTime = 3000;

/** The channel that the game came by. This one is an app around the game; others change what their hosts do in another way. */
export class BasePlatform {
  // ---- what the app has told

  /** Who is logged in at the channel. */
  m_loginMsgData: LoginRecord | null = null;
  m_deviceInfo: DeviceRecord = {};
  guidId = '';

  m_isPaying = false;

  /** The licence notices at the foot of the login; a fourth one is markup. */
  getWarningInfo(): string[] {
    return g.GameConfig.getPlatConfigValue('warningInfos') ?? [];
  }

  // ---- messages

  sendMsgToNative(message: Sent): void {
    // Its name only: some carry what nobody else may read.
    printLogin(`sendToNative:${message.evtName}`);
    call('sendToNative', JSON.stringify(message));
  }

  /** Answers in the app's place, so that the game goes the same way where there is none. */
  protected feed(message: Sent, delay = 30): void {
    g.Schedule.onceCall(delay, () => g.PlatformMgr.recvMsgFromNative(JSON.stringify(message)));
  }

  // ---- the channel's login

  /** The account at the channel; "" before the login. */
  getAccount(): string {
    return this.m_loginMsgData?.uid ?? '';
  }

  login(): void {
    this.sendMsgToNative({ evtName: PlatformConst.LOGIN_TYPE });
    this.uploadNewPlayerGuide(PlatformConst.ESyNewStep.sdkLogin);
  }

  switchAccount(): void {
    this.sendMsgToNative({ evtName: PlatformConst.SWITCH_TYPE });
  }

  resetLoginMsgData(): void {
    this.m_loginMsgData = null;
    this.guidId = '';
  }

  /** By this the channel's login knows the game again. */
  getSign(time: number): string {
    if (!this.m_loginMsgData) return '';
    const { channelId = '', uid = '' } = this.m_loginMsgData;
    return md5(`${channelId}${time}${uid}_pwsdk${PlatformConst.getGameKey()}`);
  }

  getLoginParams(): string {
    if (!this.m_loginMsgData) return '';
    const { channelId = '', uid = '' } = this.m_loginMsgData;
    const now = Date.now();
    return `account=${uid}_pwsdk&channelId=${channelId}&date_time=${now}&sign=${this.getSign(now)}`;
  }

  // ---- the device and the app

  activeDevice(): void {
    this.sendMsgToNative({ evtName: PlatformConst.ACTIVE_DEVICE_TYPE });
  }

  reqDeviceInfo(): void {
    this.sendMsgToNative({ evtName: PlatformConst.DEVICE_INFO_TYPE });
  }

  /** Asks for the height of the notch, and for what else the game needs to start. */
  adjustHairSize(): void {
    this.sendMsgToNative({ evtName: PlatformConst.HAIR_SIZE_TYPE });
  }

  initJsDone(): void {
    this.sendMsgToNative({ evtName: PlatformConst.INIT_JS_DONE });
  }

  copyText(content: string): void {
    g.PlatformMgr.submitOtherInfo('clipText', content);
  }

  openUrl(address: string): void {
    g.PlatformMgr.submitOtherInfo('openUrl', address);
  }

  showAgeTips(): void {
    this.sendMsgToNative({ evtName: PlatformConst.SHOW_AGE_TIPS });
  }

  /** 0: the user agreement, 1: the privacy policy. */
  userPolicyDetail(type: number): void {
    this.sendMsgToNative({ evtName: PlatformConst.USER_POLICY_DETAIL, type });
  }

  /** Puts the game on the desktop, where the channel can do that. */
  addDeskTop(): void {}

  /** The channel asks what to do: that is up to the player. */
  executePfQuit(): void {
    g.AlertCtrl.showAlert({
      type: alertType.normal, str: '确认退出当前游戏！', leftName: '取 消', rightName: '退 出', backFun: () => this.gameToQuit(),
    });
  }

  quit(): void {
    this.sendMsgToNative({ evtName: PlatformConst.QUIT_TYPE });
  }

  gameToQuit(): void {
    this.sendMsgToNative({ evtName: PlatformConst.GAME_QUIT_TYPE });
  }

  // ---- versions and addresses

  updatePatch(updateInfo: PatchTaskVo[], patchUrl: string): void {
    this.sendMsgToNative({ evtName: PlatformConst.UPDATE_PACKAGE_TYPE, updateInfo, patchUrl });
  }

  switchClientVer(isNormalVer: boolean): void {
    this.sendMsgToNative({ evtName: PlatformConst.SWITCH_CLIENT_TYPE, isNormalVer });
  }

  clearDownDir(): void {
    this.sendMsgToNative({ evtName: PlatformConst.CLEAR_DIR_TYPE, versionCfg: g.VersionController.versionCfg });
  }

  /** Whether the app has loaded the game from a wrong address; the player is then asked to change to the right one. */
  checkSwitchGameURL(address: string): boolean {
    const end = address.lastIndexOf('/');
    const folder = PlatformConst.getGameUrl(g.PlatformMgr.getPlatformName());
    if (end < 0 || !folder) return false;
    printLogin(`checkSwitchGameURL, cur:${address.slice(0, end)}, need:${folder}`);
    if (address.slice(0, end) === folder) return false;
    if (g.PlatformMgr.isMicro) g.LoginCtrl.showLoginBgUi();
    g.AlertCtrl.showAlert({
      type: alertType.normal, str: `需要切换资源服务器，确定${g.PlatformMgr.restartWords}`, isSingle: true, rightName: '确定', isEmptyClose: true,
      backFun: () => this.sendMsgToNative({ evtName: PlatformConst.SWITCH_GAME_URL, url: folder + address.slice(end) }),
    });
    return true;
  }

  // ---- payment

  /** Has the operator make an order, which the player then pays at the channel. */
  pay(productId: number): void {
    const product = g.GlobalCtrl.getProductInfo(productId);
    const role = g.LoginCtrl.getPayRoleInfo();
    if (!product || !role) return;
    const path = `/order/${capitalizeFirstLetter(g.PlatformMgr.getPlatformName())}`;
    printLogin(`get pay order:${path}`);
    // Nobody pays for another role that has come into play meanwhile.
    const isStillHere = () => g.LoginCtrl.getPayRoleInfo()?.roleId === role.roleId;
    const made = (reply?: string) => isStillHere() && this.payOrderResp(productId, reply);
    askAdmin(path, this.orderOf(product, role), 3, made, () => isStillHere() && this.payOrderFailResp());
  }

  protected orderOf(product: ProductInfo, role: PayRoleVo): Parameters {
    return {
      charge_type: product.rechargeType, player_id: role.roleId, rmb: product.price, server_id: role.serverId, sub_type: product.id,
      time: Date.now(), username: g.PlatformMgr.getAccount(),
    };
  }

  private payOrderResp(productId: number, reply = '{}') {
    const order = parseRecord(reply);
    if (!order) printLogin('payOrderResp error,JSON.parse');
    else if (Number(order.code) === orderMade) this.payOrder(productId, order.data);
    else this.payOrderFailResp();
  }

  /** The order is made: the channel takes the money. */
  protected payOrder(productId: number, order?: Order): void {
    if (!order) return printLogin('payOrderResp error,!data');
    // Time has passed.
    const product = g.GlobalCtrl.getProductInfo(productId);
    const role = g.LoginCtrl.getPayRoleInfo();
    if (!product || !role) return;
    this.sendMsgToNative({
      evtName: PlatformConst.PAY_TYPE, productId: product.id, mapId: product.mapId, productName: product.name,
      productDesc: product.describe, price: product.price, serverID: role.serverId, serverName: role.serverName, roleID: role.roleId,
      roleName: role.roleName, roleLevel: role.roleLv, vip: role.roleVip, orderid: order.order_id,
    });
    this.holdPayment();
  }

  /** The channel is taking the money. */
  protected holdPayment(): void {
    this.m_isPaying = true;
    g.Schedule.onceCall(payingTime, this.executePfPay, this);
  }

  protected payOrderFailResp(): void {
    g.ViewMgr.showTips('获取充值订单失败!');
    this.executePfPay();
  }

  /** The payment is over. */
  executePfPay(): void {
    this.m_isPaying = false;
  }

  // ---- reports

  submitRoleInfo(dataType: PlatformConst.SubmitType, role: PlatformConst.RoleReportVo): void {
    this.sendMsgToNative({
      evtName: PlatformConst.SUBMIT_TYPE, dataType, serverID: role.serverId, serverName: role.serverName, roleID: role.roleId,
      roleName: role.roleName, roleLevel: role.roleLv, vipLevel: role.roleVip, roleCTime: role.roleCreateTime,
    });
  }

  /** How far a new player has come: where many give up, something is wrong. */
  uploadNewPlayerGuide(step: PlatformConst.NewStep): void {
    const { channelType } = g.PlatformMgr;
    printLogin(`上报登陆流程日志:${step}`);
    askAdmin('/Client/load_loss', {
      browser: 'nobrowser', os: channelType || 'web', platform: g.PlatformMgr.getPlatformName(), type: step,
      username: g.PlatformMgr.getAccount(),
    });
  }

  /** Tells the operator of the role: of one just created, else of that in play. */
  uploadPlayerInfo(created?: LoginRoleVo): void {
    const role = g.RoleCtrl.getRoleInfo();
    const told = created
      ? { level: created.level, name: created.name, player_id: created.id.dataStr, power: 0, server_id: created.zone_id ?? 0 }
      : role && { level: role.lev, name: role.name, player_id: role.rid.dataStr, power: role.fc, server_id: role.zone_id };
    if (!told) return;
    askAdmin('/Client/update_player', { ...told, platform: g.PlatformMgr.getPlatformName(), username: g.PlatformMgr.getAccount() });
  }
}
