/** The way in: roles of an account, entering the game, heartbeat. */
import { i16, i32, i64, i8, secret, text } from '../kinds.ts';

const entry = { rid: i64, time: i32, ticket: secret, currentpf: text };

const entered = { code: i8, msg: text, /** The server's clock in seconds. */ timestamp: i32, world_lev: i16 };

export const requests = {
  10000: {
    account: text,
    tstamp: i32,
    ticket: secret,
    pf: text,
    zoneid: i32,
    channel_reg: text,
    dispense: text,
    device_id: text,
    device_type: i8,
    sign: secret,
    cli_ver: text,
  },
  10002: {},
  /** Makes a role. */
  10004: { realm: i8, career: i8, sex: i8, name: text, reg_pf: text, zone_id: i32, sdkuid: text },
  /** Enters the game. */
  10006: entry,
  /** Enters it again after the line dropped. */
  10007: entry,
  10008: { name: text },
  /** The heartbeat. */
  10010: {},
  10012: {},
  10013: {},
  10014: { platform: text },
  12020: {},
  12022: { device_key: secret },
};

export const answers = {
  10000: {
    /** 0 refused, 1 accepted, 2 the list of zones is out of date. */
    code: i8,
    msg: text,
    roles: [{ rid: i64, name: text, career: i8, sex: i8, lev: i32, reg_time: i32 }],
    version: text,
  },
  10002: { role_list: [{ role_id: i64, role_name: text, career: i8, sex: i8, lev: i32 }] },
  10004: {
    code: i8,
    id: i64,
    msg: text,
    name: text,
    pf: text,
    zone_id: i32,
    sex: i8,
    lev: i16,
    vip_lev: i32,
    gold: i32,
    time: i32,
  },
  10006: entered,
  10007: entered,
  10008: { res: i8 },
  10010: { now: i32 },
  10012: { now: i32, /** When the zone opened, in seconds. */ open_time: i32 },
  10014: { version: text },
  10015: { version: text, msg: text },
  /** The role was logged out: type 0 quits the game, any other leads back to the login. */
  12021: { type: i8, code: text },
};
