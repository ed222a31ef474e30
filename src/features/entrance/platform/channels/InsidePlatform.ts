import { LOGIN_TYPE, OUT_SWITCH_TYPE } from '../../../../core/lists/PlatformConst.ts';
import { openPage, storage } from '../../../../engine/page.ts';
import { accountKey } from '../../login/LoginConst.ts';
import { BasePlatform } from './BasePlatform.ts';
import { appRecord } from './PlimoPlatform.ts';
import { WebPlatform } from './WebPlatform.ts';

/** Nobody to ask: whoever types a name is let in. */
const anybody = { evtName: LOGIN_TYPE, uid: '', channelId: '', sign: '' };

/** Our own edition in a browser. */
export class InsidePlatform extends WebPlatform {
  override getWarningInfo(): string[] {
    return [...super.getWarningInfo(), appRecord()];
  }

  override getAccount(): string {
    return storage.getItem(accountKey) ?? '';
  }

  override login(): void {
    this.feed(anybody);
  }

  override openUrl(address: string): void {
    openPage(address);
  }
}

/** The same inside the app. */
export class InsidePlatformApp extends BasePlatform {
  override login(): void {
    this.feed(anybody);
  }

  override switchAccount(): void {
    this.feed({ evtName: OUT_SWITCH_TYPE });
  }
}
