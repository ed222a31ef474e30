import { g } from '../../../../core/g.ts';
import { call, letHostCall } from '../../../../engine/page.ts';
import { BasePlatform, type Sent } from './BasePlatform.ts';

/** A game inside a platform of short videos: its host takes the place of the app. */
export class TiktokPlatform extends BasePlatform {
  constructor() {
    super();
    letHostCall('TiktokPlatform', { tiktokReturnMsg: (json: string) => g.PlatformMgr.recvMsgFromNative(json) });
  }

  override sendMsgToNative(message: Sent): void {
    call('sendMsgToTiktok', message);
  }
}
