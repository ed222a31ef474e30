/** Versions, as texts such as "1.00.61", and what the operator says of them. */

/** What the operator says of the versions in use, and of the channels. */
export interface VersionInfoVo extends Partial<Record<ChannelList, (number | string)[]>> {
  /** The newest version of the usual build, and the number of its newest set of patches. */
  version: string;
  patch_time?: number | string;
  /** The same of the build for pioneers. */
  taste_version?: string;
  taste_patch_time?: number | string;
  /** Zones of this channel that are played with the build for pioneers: their ids. */
  taste_servers?: number[];
  /** Packages with an older base can't be brought up to date. */
  package_version?: string;
  /** By channel: up to this zone, new players are spread over the recommended ones. */
  rd_channelids?: Record<string, number | string>;
  /** "1": the city offers the channel's gifts. */
  xcopen?: string;
}

/** Lists of channels: those that don't look for newer versions, those without notices, and those without advertisements. */
export type ChannelList = 'ban_channelids' | 'scsm_channelids' | 'ad_channelids';

/** Above 0 if the first is newer, below 0 if it is older; none at all is older than any. */
export function compareVersions(one = '', other = ''): number {
  const [parts, others] = [one, other].map(text => text.split('.').map(Number));
  for (let index = 0; index < Math.max(parts.length, others.length); index++) {
    const difference = (parts[index] || 0) - (others[index] || 0);
    if (difference) return difference;
  }
  return 0;
}
