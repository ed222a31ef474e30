import { g } from '../../core/g.ts';
import { getGameKey } from '../../core/lists/PlatformConst.ts';
import { call, letHostCall } from '../../engine/page.ts';
import { BasePlatform, type Sent } from './BasePlatform.ts';

/** A game inside a platform of short videos: its host takes the place of the app. */
export class TiktokPlatform extends BasePlatform {
  constructor() {
    super();
    this.setGameKey(getGameKey());
    letHostCall('TiktokPlatform', { tiktokReturnMsg: (json: string) => g.PlatformMgr.recvMsgFromNative(json) });
  }

  override sendMsgToNative(message: Sent): void {
    call('sendMsgToTiktok', message);
  }
}
