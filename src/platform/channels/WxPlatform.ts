import { g } from '../../core/g.ts';
import { getGameKey, OUT_SWITCH_TYPE } from '../../core/lists/PlatformConst.ts';
import { call, hostHas, letHostCall } from '../../engine/page.ts';
import { BasePlatform, type Sent } from './BasePlatform.ts';

/** The host tells, and is asked for, how the player takes part in the game's hub. */
const GAME_HUB_DATA = 'GAME_HUB_DATA';
/** In ms: taps within this time share once. */
const shareDelay = 1000;

/** A game inside a social platform: its host takes the place of the app. */
export class WxPlatform extends BasePlatform {
  private static shareTimer = 0;

  constructor() {
    super();
    this.setGameKey(getGameKey());
    letHostCall('WxPlatform', { wxReturnMsg: WxPlatform.wxReturnMsg });
  }

  override switchAccount(): void {
    this.feed({ evtName: OUT_SWITCH_TYPE });
  }

  override sendMsgToNative(message: Sent): void {
    call('sendMsgToWeixin', message);
  }

  /** The host's answers. */
  static wxReturnMsg(json: string): void {
    const counts = hubCounts(json);
    if (counts) g.WeixinCtrl.updateGameHubCount(...counts);
    else g.PlatformMgr.recvMsgFromNative(json);
  }

  /** Lets the player share the game; the server counts it. */
  static toshare(): void {
    if (!hostHas('toshare')) return;
    g.Schedule.removeTimesCall(this.shareTimer);
    this.shareTimer = g.Schedule.onceCall(shareDelay, () => g.WeixinCtrl.sendShareCount());
    call('toshare', g.RoleCtrl.getRoleInfo()?.rid.dataStr ?? '');
  }

  static reqGameHub(): void {
    call('sendMsgToWeixin', { evtName: GAME_HUB_DATA });
  }

  static gotoGameHub(): void {
    call('gotoGameHub');
  }
}

/** The seconds since the player joined the hub, his likes and his posts; nothing if the message is another one. */
function hubCounts(json: string): [number, number, number] | undefined {
  try {
    const { evtName, joinTimeSec, likeCount, postCount } = JSON.parse(json);
    const counts = [joinTimeSec, likeCount, postCount].map(count => Number(count ?? 0)) as [number, number, number];
    return evtName === GAME_HUB_DATA && counts.every(Number.isFinite) ? counts : undefined;
  } catch {
    return undefined;
  }
}
