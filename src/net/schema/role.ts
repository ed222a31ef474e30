/** The role's attributes as they change, other players' cards, the state of contests with other servers. */
import { i16, i32, i64, i8, text, u32, u8 } from './kinds.ts';
import { look } from './login.ts';

const item = { id: i32, base_id: i32, pos: u8, exattr: [{ type: i16, target: i32, value: i32, desc: text }] };

/** A hero with all that it wears. */
export const hero = {
  id: i32,
  base_id: i32,
  realm: u8,
  career: u8,
  name: text,
  lev: i16,
  stage: u8,
  star: u8,
  fc: u32,
  attr_list: [{ key: i16, value: i32 }],
  eqm_list: [item],
  weapon_list: [item],
  jinnang_list: [item],
  seal_list: [item],
  skin_id: i8,
  wake_lev: u8,
  jade_list: [item],
  horse_list: [item],
  dragon_vein_status: u8,
  magic_weapon_list: [{ base_id: i32, star: i32, pos: i8 }],
};

export const requests = {
  /** Another player's card, with the line-up of a kind. */
  12064: { role_id: i64, type: u8 },
  12066: {},
  12072: { name: text },
};

export const answers = {
  /** Attributes that have changed: numbers, texts, large numbers. */
  12001: { attrs: [{ key: i16, val: u32 }] },
  12002: { attrs: [{ key: i16, val: text }] },
  12003: { attrs: [{ key: i16, val: i64 }] },
  12010: {},
  12064: {
    rid: i64,
    zone_id: i32,
    name: text,
    sex: i8,
    classes: i8,
    platform: text,
    lev: i16,
    fc: u32,
    guild_name: text,
    vip: i16,
    realm_lev: i16,
    hero_list: [hero],
    looks: [look],
    /** Which hero stands where in the line-up. */
    pos_list: [{ pos: i8, id: i32 }],
    guild_skill_list: [{ career: i8, lev: i16 }],
    ga_list: [{ base_id: i32, lev: i16, star: i8 }],
    kfdan_level: i16,
  },
  /** The server's level, and which contests are open. */
  12067: {
    world_lv: i16,
    kfwarlords_status: i8,
    kfrank_status: i8,
    kfdan_status: i8,
    kfarena_status: i8,
    kf_multiarena_status: i8,
  },
  /** The role's new name: 1 accepted. */
  12072: { res: i8, msg: text },
  /** A word from the server. */
  12096: { msg: text },
};
