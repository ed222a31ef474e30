/** What the operator's version record says of the channel that the app came by. */
import { g } from '../core/g.ts';
import type { VersionInfoVo } from './versions.ts';

export const isListed = (channels: VersionInfoVo['ban_channelids']): boolean =>
  Array.isArray(channels) && channels.some(id => `${id}` === g.PlatformMgr.channelId);

/** Without a list, things stay as they are. */
export function applySwitches({ scsm_channelids, akfb_channelids, ad_channelids, xcopen }: VersionInfoVo): void {
  if (Array.isArray(scsm_channelids)) g.GlobalCtrl.isScsmChannel = !isListed(scsm_channelids);
  if (Array.isArray(akfb_channelids)) g.SettingCtrl.isAllKf = !isListed(akfb_channelids);
  if (Array.isArray(ad_channelids)) g.WelfareCtrl.isAdShow = !isListed(ad_channelids);
  g.CityCtrl.sfGiftShow = Number(xcopen) === 1;
}
