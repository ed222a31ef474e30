import { g } from '../../../core/g.ts';
import { askAdmin } from '../../../core/http/adminRequests.ts';
import { ADMIN_PF } from '../../../core/lists/PlatformConst.ts';
import { parseRecord } from '../../../core/utils/data.ts';
import type { ServerListMsgVo } from '../login/ServerZoneVo.ts';
import { Channel } from './Channel.ts';
import { AdminPlatformWeb } from './channels/AdminPlatformWeb.ts';

/** The answer to the question which zones there are. */
interface ServerListReply {
  /** 0: there is no list. */
  success?: number;
  error_msg?: string;
  message?: ServerListMsgVo;
  /** 1: the notices open by themselves. */
  popup_notice?: number;
}

interface NoticesReply {
  message?: string;
  data?: { type: number; content: string }[];
}

/** What the operator tells players before the game: which zones there are, and his notices. */
export class OperatorNews extends Channel {
  /** Whose list is under way. */
  private waitingAccount?: string;
  /** No list has opened the notices yet. */
  private firstReqServerList = true;
  /** Why there is no list. */
  serverListErrorMsg = '';

  requestServerList(): void {
    if (this.getPlatformName() === ADMIN_PF) return AdminPlatformWeb.connectServer();
    const account = this.getAccount();
    if (this.waitingAccount === account || !this.m_curPlatform) return;
    this.waitingAccount = account;
    this.serverListErrorMsg = '';
    const end = () => {
      if (this.waitingAccount === account) this.waitingAccount = undefined;
    };
    const receive = (text?: string) => {
      end();
      // Somebody else may have logged in meanwhile.
      if (account === this.getAccount()) this.recvServerList(text);
    };
    if (!this.isOutside()) return loadGlobalFile('InsideListConfig.json', receive, end);
    askAdmin('/Client/server_list', {
      account, date_time: Date.now(), platform: this.getPlatformName(), ver: hostVersion(),
    }, 3, receive, end);
  }

  private recvServerList(text?: string) {
    const reply = parseRecord<ServerListReply>(text);
    if (!reply) return g.ViewMgr.showTips('获取服务器列表失败');
    const { success, error_msg, message, popup_notice } = reply;
    if (Number(success ?? 1) === 0) {
      if (error_msg) this.serverListErrorMsg = error_msg;
      return g.ViewMgr.showTips(error_msg || '服务器列解析失败');
    }
    g.LoginCtrl.updateServerListData(message);
    if (!this.firstReqServerList || Number(popup_notice) !== 1) return;
    this.firstReqServerList = false;
    g.LoginCtrl.showGgUi();
  }

  reqNoticeContent(): void {
    if (!this.isOutside()) return loadGlobalFile('notice.json', recvNoticeContent, recvNoticeContent);
    askAdmin('/Client/notice', {
      platform: this.getPlatformName(), server_id: g.LoginCtrl.getCurServerServerId(), ver: hostVersion(),
    }, 3, recvNoticeContent, recvNoticeContent);
  }
}

/** Where none come, whoever has opened their window still hears it: it shows those that came before, or closes. */
function recvNoticeContent(text?: string) {
  const { message, data } = parseRecord<NoticesReply>(text) ?? {};
  if (message === 'success') for (const { type, content } of data ?? []) g.LoginCtrl.setGg(type, content);
  g.LoginCtrl.sdGgEvt();
}

/** The version that a mini-game's host or a store has of the game. */
const hostVersion = () => g.GameConfig.wxVersion || g.GameConfig.iosVersion || '';

/** Our own edition has its zones and notices in files, which change while it runs. */
function loadGlobalFile(name: string, success: (text?: string) => void, fail?: () => void) {
  g.Http.httpGet(g.ResMgr.getResAbsolutePath(`config/global/${name}`), 3, success, fail);
}
