import { g } from '../../../../core/g.ts';
import { LOGIN_TYPE } from '../../../../core/lists/PlatformConst.ts';
import { printLogin } from '../../../../core/log/Logger.ts';
import { base64decode } from '../../../../core/text/Base64.ts';
import { pageOption } from '../../../../engine/page.ts';
import { WebPlatform } from './WebPlatform.ts';

/** Leads an administrator from the operator's pages straight to a zone, under a player's account. */
export class AdminPlatformWeb extends WebPlatform {
  override getAccount(): string {
    return pageOption('account');
  }

  override login(): void {
    const [uid, sign] = ['account', 'sign'].map(pageOption);
    this.feed({ evtName: LOGIN_TYPE, uid, channelId: 'admin', timestamp: '', sign, token: '' });
  }

  /** Connects to the zone that the page names, if it's one of ours: anybody can write such an address. */
  static connectServer(): void {
    const login = pageOption('login');
    if (!login) return console.error('AdminPlatformWeb loginStr is null');
    const [ip, port2 = ''] = String.fromCharCode(...base64decode(login).split(',').map(Number)).split(':');
    const hosts: string[] = g.GameConfig.getDynamicValue('adminHosts') ?? [globalThis.location?.hostname];
    if (!hosts.includes(ip)) {
      g.ViewMgr.showTips('该服务器不在允许的名单中');
      return console.error(`AdminPlatformWeb: ${ip} isn't among the hosts that the setting adminHosts allows`);
    }
    const [zone_id, platform] = [Number(pageOption('zone_id')), pageOption('platform')];
    printLogin(`AdminPlatformWeb.connectServer, ip:${ip}, port:${port2}, zone:${zone_id}, platform:${platform}`);
    g.LoginCtrl.setServerDataByAdmin({ zone_id, platform, ip, port2, zone_name: '', is_maintain: 0 });
    g.LoginCtrl.openLine();
  }
}
