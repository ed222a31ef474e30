/** Login, roles of an account, entering the game, heartbeat. */
import { i16, i32, i64, i8, text, u16, u32, u8 } from './kinds.ts';

/** A look that a player has chosen: head, frame, figure, title … */
export const look = { key: i32, val: i32, str: text };

const entry = { rid: i64, time: i32, ticket: text, currentpf: text };
const entered = { code: i8, msg: text, /** The server's clock in seconds. */ timestamp: i32, world_lev: i16 };

export const requests = {
  10000: {
    account: text,
    tstamp: i32,
    ticket: text,
    pf: text,
    zoneid: i32,
    channel_reg: text,
    dispense: text,
    device_id: text,
    device_type: i8,
    sign: text,
    cli_ver: text,
  },
  10004: { realm: i8, career: i8, sex: i8, name: text, reg_pf: text, zone_id: i32, sdkuid: text },
  /** Enters the game. */
  10006: entry,
  /** Enters it again after the line dropped. */
  10007: entry,
  /** The heartbeat. */
  10010: {},
  10012: {},
};

export const answers = {
  10000: {
    /** 0 refused, 1 accepted, 2 the zone is full. */
    code: i8,
    msg: text,
    roles: [{ rid: i64, name: text, career: i8, sex: i8, lev: i32, reg_time: i32 }],
    version: text,
  },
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
  10010: { now: i32 },
  10012: { now: i32, /** When the zone opened, in seconds. */ open_time: i32 },
  /** The full role. */
  12011: {
    rid: i64,
    name: text,
    zone_aid: i32,
    zone_id: i32,
    reg_pf: text,
    career: i8,
    realm: i8,
    lev: i16,
    sex: i8,
    map_id: i64,
    map_base_id: i32,
    xpos: i32,
    ypos: i32,
    gold: u32,
    gold_bind: u32,
    coin: u32,
    coin_bind: u32,
    charge: u32,
    money: u32,
    exp: i64,
    exp_max: i64,
    vip_lev: i8,
    vip_exp: u32,
    guild_name: text,
    guild_id: i64,
    guild_job: i16,
    guild_iden_name: text,
    every_day_charge: u32,
    energy: u32,
    hero_soul: u32,
    prestige: u32,
    exploit: u32,
    explore: u32,
    contribution: u32,
    hero_exp: u32,
    travel: u32,
    artifact_soul: u32,
    strategy: u32,
    jade: u32,
    call_score: u32,
    call_score_max: u32,
    /** Combat power. */
    fc: u32,
    looks: [look],
    rename_cnt: u16,
    province: text,
    city: text,
    secret: u32,
    devote_score: u32,
    zl_score: u32,
    ware_soul: u32,
    ancient_iron: u32,
    knife_stone: u32,
    zone_name: text,
    account: text,
    honour: u32,
    cloth: u32,
    sword_door: u32,
    is_new_eight_login: u8,
    reputation: u32,
    horse_soul: u32,
    horse_exp: u32,
    seal_destiny_exp: u32,
    country_pass_sum: u32,
    regress_point: u32,
    crystal: u32,
    magic_weapon_score: u32,
    /** Amounts of assets without a field of their own. */
    assets_list: [{ key: i16, val: u32 }],
  },
  /** The role was logged out: type 0 quits the game, any other leads back to the login. */
  12021: { type: i8, code: text },
};
