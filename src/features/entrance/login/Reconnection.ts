import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { callAll } from '../../../core/world/life.ts';
import { EStateGroup } from '../../../core/world/StateMgr.ts';
import { errorCode } from '../../../net/NNetConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { DisconnectUi } from './DisconnectUi.ts';
import { ZoneChoice } from './ZoneChoice.ts';

/** In seconds: for how long attempts are made, the pause before each but the first, and how long the player waits at most. */
const patience = 7;
const pause = 1;
const longestWait = 10;
const lineLost = '网络连接已断开';

/** Brings the player back into play when the line has dropped, without leaving it. */
export class Reconnection extends ZoneChoice {
  /** The line dropped, and the role isn't back yet. */
  m_isReconnecting = false;
  /** For how many seconds attempts are being made. */
  private secondsWaited = 0;
  /** The server has sent the role out: the line isn't taken up again by itself. */
  protected m_isKick = false;

  /** The line dropped; nobody asked for that. */
  protected startReconnect(): void {
    this.m_isReconnecting = true;
    if (g.StateMgr.isCurState(EStateGroup.main)) this.handleBeforeReconnect();
    // Play may be about to begin: what it asks for then would be lost.
    else g.StateMgr.setState(EStateGroup.load);
    this.reconnectServer();
  }

  /** An attempt has failed. While the player is asked, nothing goes on by itself. */
  protected reconnectAgain(): void {
    if (g.ViewMgr.isUpViewVisible(ViewConst.disconnectUi)) return;
    if (this.secondsWaited < patience) g.Schedule.onceCall(pause * 1000, g.NetMgr.connectServer, g.NetMgr);
    else this.showDisconnect(lineLost);
  }

  /** Takes the line up again, until the role is back or the time is over. */
  reconnectServer(): void {
    this.closeWindows();
    this.secondsWaited = 0;
    this.showUpView(ViewConst.reconnectUi);
    g.Schedule.timesCall(1000, longestWait, this.countSecond, this);
    g.NetMgr.connectServer();
  }

  /**
   * Counted one by one: while the game is in the background, or the machine asleep, nobody waits. An attempt that neither succeeds
   * nor fails goes on behind the window: on a slow line it may still succeed.
   */
  private countSecond() {
    if (++this.secondsWaited === longestWait) this.showDisconnect(lineLost);
  }

  /** The player says how it goes on. The other window goes once this one has opened: between them the game would light up. */
  protected showDisconnect(reason: string): void {
    this.stopTrying();
    (this.showUpView(ViewConst.disconnectUi) as DisconnectUi | undefined)?.setReason(reason);
  }

  /** The role is back, or isn't to come back. */
  protected finishReconnect(): void {
    this.m_isReconnecting = false;
    this.closeWindows();
  }

  private stopTrying() {
    g.Schedule.removeTimesCallByCallback(g.NetMgr.connectServer, g.NetMgr);
    g.Schedule.removeTimesCallByCallback(this.countSecond, this);
  }

  private closeWindows() {
    this.stopTrying();
    this.closeUpView(ViewConst.reconnectUi);
    this.closeUpView(ViewConst.disconnectUi);
  }

  /** Answers the request to come back into play; refused, it is made again on a new line. */
  protected recvReEnterGame({ code, timestamp }: Answer<10007>): void {
    if (code !== errorCode.success) return g.NetMgr.closeSocket();
    g.NetMgr.setTime(timestamp);
    this.finishReconnect();
    this.handleAfterReconnect();
  }

  handleBeforeReconnect(): void {
    callAll('startAutoConnect');
  }

  handleAfterReconnect(): void {
    callAll('finishAutoConnect');
  }

  /** Leaves the game, or whatever comes before it, for the login screen. */
  backToLogin(): void {
    this.finishReconnect();
    this.m_isKick = false;
    g.NetMgr.resetSocket();
    g.StateMgr.setState(EStateGroup.login);
  }
}
