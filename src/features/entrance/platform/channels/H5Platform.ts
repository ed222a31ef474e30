import { g } from '../../../../core/g.ts';
import type { ProductInfo } from '../../../../core/global/GlobalCtrl.ts';
import { askAdmin, type Parameters } from '../../../../core/http/adminRequests.ts';
import { ESubmitType, LOGIN_TYPE, type RoleReportVo, type SubmitType } from '../../../../core/lists/PlatformConst.ts';
import { printLogin } from '../../../../core/log/Logger.ts';
import { capitalizeFirstLetter } from '../../../../core/text/StringUtil.ts';
import { parseRecord } from '../../../../core/utils/data.ts';
import { call, pageOption } from '../../../../engine/page.ts';
import type { PayRoleVo } from '../../login/LoginRoleVo.ts';
import type { Order } from './BasePlatform.ts';
import { WebPlatform } from './WebPlatform.ts';

/** What the channel calls the occasions on which it hears of the role. */
const actions: Partial<Record<SubmitType, string>> = {
  [ESubmitType.login]: 'vq_begingame', [ESubmitType.upgrade]: 'vq_upgrade', [ESubmitType.createRole]: 'vq_createrole',
};

/** Tells the page around the game something. */
const tellPage = (message: unknown) => call('postMessageToSDK', message);

/** A channel on the web: its page opens the game with the player's login among the options. */
export class H5Platform extends WebPlatform {
  static get appid(): number {
    return Number(pageOption('appid'));
  }
  /** 1: the channel can put the game on the desktop. */
  static get showdeskicon(): number {
    return Number(pageOption('showdeskicon'));
  }

  override getAccount(): string {
    return pageOption('userid');
  }

  // ---- the login

  /** Has the operator check what the page brought. */
  override login(): void {
    const [time, userid, openid, sign] = ['time', 'userid', 'openid', 'sign'].map(pageOption);
    const login_data = JSON.stringify({ appid: H5Platform.appid, time, userid, openid, sign });
    askAdmin('/Client/web_login_check', { login_data, platform: g.PlatformMgr.getPlatformName() }, 3, reply => {
      const refusal = refusalIn(reply);
      if (refusal) this.refuseLogin(refusal);
      else this.feed({ evtName: LOGIN_TYPE, uid: userid, channelId: 'web', timestamp: time, sign, token: '' });
    }, () => this.refuseLogin('请求登陆接口失败'), ' ');
  }

  /** The player may try again at once. */
  private refuseLogin(reason: string) {
    g.LoginCtrl.isLogining = false;
    g.ViewMgr.showTips(reason);
  }

  // ---- payment: the page takes the money

  protected override orderOf(product: ProductInfo, role: PayRoleVo): Parameters {
    return { ...super.orderOf(product, role), appid: H5Platform.appid, h5: 1, rolename: role.roleName ?? '' };
  }

  protected override payOrder(_productId: number, order?: Order): void {
    if (!order) return this.payOrderFailResp();
    tellPage(order.order_expand);
    this.holdPayment();
  }

  // ---- the rest

  override openUrl(url: string): void {
    tellPage({ action: 'open_url', url });
  }

  override addDeskTop(): void {
    tellPage({ action: 'wx_addShortcut' });
  }

  /** The operator puts the report into the channel's words, and the page passes it on. */
  override submitRoleInfo(type: SubmitType, role: RoleReportVo): void {
    const action = actions[type];
    if (!action) return;
    askAdmin(`/uploadrole/${capitalizeFirstLetter(g.PlatformMgr.getPlatformName())}`, {
      action, userid: this.getAccount(), appid: H5Platform.appid, roleid: role.roleId, rolename: role.roleName, rolelevel: role.roleLv,
      serverid: role.serverId, servername: role.serverName, time: Math.floor(Date.now() / 1000), vip: 0, profession: '', rolelevelext: 0,
      rolepower: type === ESubmitType.upgrade ? g.RoleCtrl.getRoleInfo()?.fc ?? 0 : 0,
    }, 3, reply => {
      const told = parseRecord(reply);
      if (told) tellPage(told);
      else printLogin('uploadRoleResp error,JSON.parse');
    });
  }

  /** There is no app that would listen. */
  override sendMsgToNative(): void {}
}

/** Why the operator doesn't let the player in; nothing if he does. */
function refusalIn(reply?: string): string | undefined {
  if (!reply) return '登陆验证失败 data=null';
  const answer = parseRecord(reply);
  return !answer || Number(answer.code) === 0 ? '登陆验证失败' : undefined;
}
