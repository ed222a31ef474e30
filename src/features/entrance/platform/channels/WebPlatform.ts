import { HAIR_SIZE_TYPE, OUT_SWITCH_TYPE } from '../../../../core/lists/PlatformConst.ts';
import { copyToClipboard } from '../../../../engine/page.ts';
import { handleUserAgree, showAgeTips } from '../policyTexts.ts';
import { BasePlatform } from './BasePlatform.ts';

/** In ms: as soon as an app would answer. */
const startDelay = 16;

/** A channel whose game runs in a browser's page: what an app would do, the page does. */
export class WebPlatform extends BasePlatform {
  override switchAccount(): void {
    this.feed({ evtName: OUT_SWITCH_TYPE });
  }

  /** A browser tells nothing of the device. */
  override reqDeviceInfo(): void {}

  /** Nor of a notch. */
  override adjustHairSize(): void {
    this.feed({ evtName: HAIR_SIZE_TYPE, height: 0, isNormal: true }, startDelay);
  }

  override copyText(content: string): void {
    copyToClipboard(content);
  }

  override showAgeTips(): void {
    showAgeTips();
  }

  override userPolicyDetail(type: number): void {
    handleUserAgree(type);
  }
}
