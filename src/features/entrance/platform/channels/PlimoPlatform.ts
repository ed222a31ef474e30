import { g } from '../../../../core/g.ts';
import { PLIMO_Emulator, PLIMO_IOS, PLIMO_PF2 } from '../../../../core/lists/PlatformConst.ts';
import { link } from '../../../../core/text/HtmlUtil.ts';
import { osName } from '../../../../engine/page.ts';
import { BasePlatform } from './BasePlatform.ts';

/** The number under which the state knows the game: a link to the registry. */
const record = (title: string) => `${title}：${link(g.GameConfig.getPlatConfigValue('recordNumber') ?? '')}`;

export const appRecord = (): string => record('APP备案号');
const siteRecord = () => record('备案号');

/** The main channels' app. */
export class PlimoPlatform extends BasePlatform {
  override getWarningInfo(): string[] {
    return [...super.getWarningInfo(), ...this.records()];
  }

  private records(): string[] {
    if (g.GameConfig.iosAudit) return [appRecord()];
    const platform = g.PlatformMgr.getPlatformName();
    const needsRecord = platform === PLIMO_Emulator || platform === PLIMO_PF2 || platform === PLIMO_IOS && osName() === 'Android';
    return needsRecord ? [siteRecord()] : [];
  }
}
