import { g, tell } from '../../../../core/g.ts';
import { GAME_HUB_DATA, OUT_SWITCH_TYPE } from '../../../../core/lists/PlatformConst.ts';
import { call, hostHas, letHostCall } from '../../../../engine/page.ts';
import { BasePlatform, type Sent } from './BasePlatform.ts';

/** In ms: taps within this time share once. */
const shareDelay = 1000;

/** A game inside a social platform: its host takes the place of the app. */
export class WxPlatform extends BasePlatform {
  private static shareTimer = 0;

  constructor() {
    super();
    letHostCall('WxPlatform', { wxReturnMsg: (json: string) => g.PlatformMgr.recvMsgFromNative(json) });
  }

  override switchAccount(): void {
    this.feed({ evtName: OUT_SWITCH_TYPE });
  }

  override sendMsgToNative(message: Sent): void {
    call('sendMsgToWeixin', message);
  }

  /** Lets the player share the game; the server counts it. */
  static toshare(): void {
    if (!hostHas('toshare')) return;
    g.Schedule.removeTimesCall(this.shareTimer);
    this.shareTimer = g.Schedule.onceCall(shareDelay, () => tell('WeixinCtrl', 'sendShareCount'));
    call('toshare', g.RoleCtrl.getRoleInfo()?.rid.dataStr ?? '');
  }

  /** Asks how the player takes part in the game's hub. */
  static reqGameHub(): void {
    call('sendMsgToWeixin', { evtName: GAME_HUB_DATA });
  }

  static gotoGameHub(): void {
    call('gotoGameHub');
  }
}
