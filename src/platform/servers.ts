import { g } from '../core/g.ts';
import * as StorageUtils from '../registry/StorageUtils.ts';

/** A zone, as the operator's list tells it. */
export interface ServerZoneVo {
  zone_id: number;
  zone_name: string;
  platform: string;
  ip: string;
  port2: number | string;
  /** Not 0 while nobody gets in. */
  is_maintain: string | number;
  isnew: number;
  /** When it opens, in seconds. */
  open_time: number;
  /** 1: the account's roles may enter, but no new ones. */
  forbid_create_role: number;
  roles?: object;
}

export interface ServerList {
  success: number;
  message: { is_white: number; default_zone: ServerZoneVo; server_list: ServerZoneVo[] };
}

/** Asks for the zones; the callback gets nothing if they can't be had. */
export function loadServerList(callback: (list?: ServerList['message']) => void): void {
  g.Http.httpGet(g.ResMgr.getResAbsolutePath('config/global/InsideListConfig.json'), 3, text => callback(read(text)), () => callback());
}

function read(text = ''): ServerList['message'] | undefined {
  try {
    const { success, message } = JSON.parse(text) as ServerList;
    return success && message.server_list.length ? message : undefined;
  } catch {
    return undefined;
  }
}

/** The zone that the player was in last, else the one that the operator proposes. */
export function usualZone({ default_zone, server_list }: ServerList['message']): ServerZoneVo {
  const [id, name] = [StorageUtils.SAVE_ZONE_ID, StorageUtils.SAVE_ZONE_NAME].map(key => StorageUtils.getItemToDic(key));
  const last = g.GameConfig.needSaveServerId ? server_list.filter(zone => zone.zone_id === id) : [];
  return last.find(zone => zone.zone_name === name) ?? last[0] ?? default_zone;
}
