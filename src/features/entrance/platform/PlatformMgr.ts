import { g, tell } from '../../../core/g.ts';
import * as PlatformConst from '../../../core/lists/PlatformConst.ts';
import { printLogin } from '../../../core/log/Logger.ts';
import { EStateGroup } from '../../../core/world/StateMgr.ts';
import { letHostCall, runtime } from '../../../engine/page.ts';
import { REVIEW_VERSION_KNOWN_EVT } from '../login/LoginConst.ts';
import { openDeepLink } from './deepLinks.ts';
import { type Message, type MessageName, readMessage } from './messages.ts';
import { OperatorNews } from './OperatorNews.ts';

/** In ms: a channel that doesn't answer may be asked again after this time. */
const longestLogin = 15_000;

/** The one way between the game and its channel: the login there, and whatever the channel tells. */
export class PlatformMgr extends OperatorNews {
  /** The channel's number for the game: addresses that open the app have it. */
  private appid = 0;
  /** With this address the app was opened. */
  private deepLinkEventURL = '';

  constructor() {
    super();
    if (runtime() === 'native') letHostCall('sendToGame', (json: string) => this.recvMsgFromNative(json));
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
      // The second answer to who has asked twice may come when he plays already.
      if (![EStateGroup.load, EStateGroup.main].some(state => g.StateMgr.isCurState(state))) this.reqGameServer();
    },
    [PlatformConst.SWITCH_TYPE]: record => {
      this.m_curPlatform!.m_loginMsgData = record;
      g.LoginCtrl.switchHCloseConnect();
    },
    [PlatformConst.OUT_SWITCH_TYPE]: () => this.leaveAccount(),
    [PlatformConst.LOGOUT_TYPE]: () => this.leaveAccount(),
    [PlatformConst.QUIT_TYPE]: () => this.m_curPlatform!.executePfQuit(),
    [PlatformConst.HOME_BACK_TYPE]: () => this.quit(),
    [PlatformConst.PAY_TYPE]: () => this.m_curPlatform!.executePfPay(),
    [PlatformConst.SWITCH_CLIENT_TYPE]: () => g.GlobalCtrl.flushGame(),
    [PlatformConst.DEVICE_INFO_TYPE]: record => void (this.m_curPlatform!.m_deviceInfo = record),
    [PlatformConst.HAIR_SIZE_TYPE]: message => this.recvStart(message),
    [PlatformConst.DEEP_LINK]: ({ deepLinkURL = '' }) => {
      this.deepLinkEventURL = deepLinkURL;
      this.handleIosDeeplink();
    },
    [PlatformConst.SEND_GUID_TYPE]: ({ guidId = '' }) => void (this.m_curPlatform!.guidId = guidId),
    [PlatformConst.GAME_HUB_DATA]: ({ joinTimeSec = 0, likeCount = 0, postCount = 0 }) =>
      tell('WeixinCtrl', 'updateGameHubCount', joinTimeSec, likeCount, postCount),
    [PlatformConst.SHOW_TIPS]: ({ content = '' }) => g.ViewMgr.showTips(content),
    [PlatformConst.SHOW_HELP_TIPS]: ({ title, content = '' }) =>
      g.LoadCtrl.whenScreensLoaded(() => g.TipsCtrl.showStringTips({ title, str: content })),
    [PlatformConst.SHOW_HELP_TIPS_LIST]: ({ title, content = [] }) =>
      g.LoadCtrl.whenScreensLoaded(() => g.TipsCtrl.showStringTipsList({ title, strList: content })),
    [PlatformConst.UPDATE_PACKAGE_TYPE]: ({ code, params }) => {
      if (code !== undefined) g.UpdateCtrl.exeUpdateEvent(code, params);
    },
    [PlatformConst.CLEAR_DIR_TYPE]: ({ isSuccess, isReload }) => g.UpdateCtrl.recvClearResult(!!isSuccess, !!isReload),
  };

  /** The player has left the account at the channel. */
  private leaveAccount() {
    this.m_curPlatform!.resetLoginMsgData();
    g.LoginCtrl.switchHCloseConnect();
  }

  private recvStart({ height = 0, isNormal = true, url = '', packVer = '', isMicro = false, appid = 0, deepLinkURL = '' }: Message<'hairSize'>) {
    Object.assign(this, { isNormalVersion: isNormal, gameURL: url, packVer, isMicro, appid, deepLinkEventURL: deepLinkURL });
    if (this.isPlatform(PlatformConst.PLIMO_IOS)) {
      g.GameConfig.iosVersion = packVer;
      g.LoginCtrl.sendEvent(REVIEW_VERSION_KNOWN_EVT);
    }
    g.LoadCtrl.finishLoadGameRes(height);
  }

  /** Opens what the address that opened the app leads to. */
  handleIosDeeplink(): void {
    if (this.isPlatform(PlatformConst.PLIMO_IOS)) openDeepLink(this.deepLinkEventURL, this.appid);
  }
}
