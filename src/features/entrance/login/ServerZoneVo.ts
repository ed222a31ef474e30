/** A zone, as the operator's list tells it. */
export interface ServerZoneVo {
  zone_id: number;
  zone_name: string;
  /** The channel whose players meet there. */
  platform: string;
  ip: string;
  port2: number | string;
  /** When it opens, in seconds; 0 if it has opened. */
  open_time?: number;
  /** Other than "0" while nobody gets in: 1 usual maintenance, 2 a new version, 3 zones are put together. */
  is_maintain?: string | number;
  /** 1: marked as new, as recommended; the account's roles may enter, but no new ones. */
  isnew?: number;
  recomed?: number;
  forbid_create_role?: number;
  /** The account's roles there by any key; an empty list if it has none. */
  roles?: Record<string, { lv: number; login_time: number }> | [];
}

/** The list of zones. */
export interface ServerListMsgVo {
  /** 1: the account gets in before a zone opens, and while it is in maintenance. */
  is_white?: number | boolean;
  server_list?: ServerZoneVo[];
  /** These vouch for the account when it logs in to a zone. */
  sign?: string;
  time?: number | string;
}
