/** Guilds. */
import { i16, i32, i64, i8, text, u16, u32, u8 } from '../kinds.ts';
import { look, result } from '../shapes.ts';

/** A member as the list in the guild hall shows it. */
const guildMember = {
  role_id: i64,
  name: text,
  lev: i16,
  vip: i16,
  looks: [look],
  /** 10 member, 60 elder, 80 vice leader, 100 leader. */
  post: u8,
  fc: u32,
  /** Contribution given today. */
  daily_value: i32,
  active_lev: i16,
  /** 1 online. */
  status: i8,
  /** In seconds. */
  last_login: i32,
  realm_lev: i16,
};

/** Somebody gave somebody fragments. In the player's own list `role_name1` is always the other one. */
const aidRecord = {
  /** In seconds. */
  time: i32,
  role_name1: text,
  role_name2: text,
  vip_lev: i8,
  vip_lev2: i8,
  /** In the player's own list: 1 the player gave, anything else the player received. */
  opera_type: i8,
  base_id: u32,
  num: i32,
};

export const requests = {
  // ---- the guild, its members, and who may join
  /** The player's guild. */
  18000: {},
  /** Its members. */
  18001: {},
  18002: { name: text },
  /** Founds a guild. */
  18003: {
    name: text,
    /** The notice. */
    board: text,
    /** 1 anyone may join, 2 applications need approval. */
    join_type: u8,
    /** The lowest role level that may join. */
    need_lev: u8,
    flag_id: u8,
    /** The two characters on the flag. */
    banner: text,
  },
  /** Applies to a guild, or joins it at once where no approval is needed. */
  18004: { id: i64 },
  /** Leaves the guild; its leader dissolves it. */
  18005: {},
  /** The guilds to choose from. */
  18006: {},
  /** Gives a member another post. */
  18008: { role_id: i64, post: u8 },
  /** Expels a member. */
  18009: { role_id: i64 },
  /** Changes the notice. */
  18012: { content: text },
  /** Sets who may join: type 1 anyone, 2 after approval, from a role level on. */
  18013: { type: u8, lev: u16 },
  /** Who has applied to the guild. */
  18014: {},
  /** Decides on an application: type 1 accepts, 0 refuses. */
  18015: { role_id: i64, type: u8 },
  18016: {},
  18017: {},
  18018: {},
  /** Renames the guild. */
  18019: { name: text },
  /** Publishes an announcement that the guild looks for members. */
  18020: {},
  /** Hands the leadership over to a member. */
  18021: { role_id: i64 },

  // ---- activity: guild deeds earn the player points, points a level with rewards
  18025: {},
  /** Claims the next level. */
  18026: {},

  18028: { banner: text },
  18029: { flag_id: text },

  // ---- guild skills: six positions for each career, raised in turn
  18030: {},
  /** Raises the next position of a career by one level. */
  18031: { career: u8 },
  /** Resets a career. */
  18032: { career: u8 },

  // ---- worship in the ancestral hall, once a day
  18035: {},
  /** Worships at a level from 1 to 3. */
  18036: { type: u8 },
  /** Opens the reward box that needs so much progress. */
  18037: { num: u32 },

  // ---- fragment aid: members ask for fragments and give them to each other
  18040: {},
  /** Asks for a fragment, in slot 1 or 2. */
  18041: { pos: u8, base_id: u32 },
  /** Gives aid to the request that a member has in a slot. */
  18042: { id: i64, pos: u8 },
  /** Claims what the own request in a slot has received. */
  18043: { pos: u8 },
  /** Claims the final reward, once all requests of the day are filled and claimed. */
  18044: {},
  /** Calls on the guild to fill the player's requests. */
  18046: {},
  /** Who has aided whom. */
  18047: {},

  /** Sends a guild mail. */
  18048: { title: text, content: text },

  // ---- the guild dungeon: bosses that the members wear down together
  /** The boss at which the guild stands, and which are killed. */
  18050: {},
  /** One boss, with its damage ranking. */
  18051: { id: u32 },
  /** The player's attempts, and the bonuses of the guild. */
  18052: {},
  /** Fights a boss. */
  18053: { id: u32 },
  /** Sweeps it: spends an attempt without a battle, for the damage recorded before. */
  18054: { id: u32 },
  /** Inspires the guild: everybody's attack rises for a time. */
  18055: {},
  /** Rings the rally. */
  18056: {},
  /** Buys an attempt: type 0 to keep, 1 to fight at once, 2 to sweep at once. */
  18057: { type: u8 },
};

export const answers = {
  18000: {
    name: text,
    leader_name: text,
    lev: i16,
    exp: i64,
    mem_num: i32,
    max_mem_num: i32,
    fc: i64,
    board: text,
    flag_id: u8,
    /** The player's own post. */
    post: u8,
    /** 1 anyone may join, 2 applications need approval. */
    join_type: u8,
    join_lev: u16,
    /** Announcements published; the first is free. */
    recruit_count: i32,
    /** Guild mails sent today. */
    mail_count: i32,
  },
  18001: { members: [guildMember] },
  18003: result,
  18004: result,
  18005: result,
  18006: {
    guild_list: [{
      guild_id: i64,
      name: text,
      lev: i16,
      board: text,
      leader_name: text,
      leader_id: i64,
      leader_lev: i16,
      mem_num: i32,
      max_mem_num: i32,
      /** 1 the player has applied. */
      in_apply: i8,
      fc: i64,
      join_lev: u16,
      join_type: u8,
      flag_id: u8,
      banner: text,
    }],
  },
  18008: result,
  18009: result,
  /** Members have changed: flag 1 new or altered, 2 gone. */
  18010: { flag: i8, members: [guildMember] },
  18012: { res: i8, msg: text, content: text },
  18013: { res: i8, msg: text, type: u8, lev: u16 },
  18014: { list: [{ role_id: i64, name: text, lev: i16, vip: i16, looks: [look] }] },
  18015: result,
  18019: result,
  18020: result,
  18021: result,
  /** How many announcements the guild has published. */
  18022: { count: i32 },
  /** How many guild mails were sent today. */
  18023: { count: i32 },
  /** The player has earned activity points. */
  18024: { add_exp: i32 },
  18025: {
    lev: i16,
    /** Points at this level, then today's and this week's. */
    exp: i32,
    daily_exp: i32,
    week_exp: i32,
    /** How often the player has done which deed. */
    events: [{ type: i32, count: i32 }],
  },
  18026: result,
  /** The guild has gained experience. */
  18027: { lev: i16, exp: i64 },
  18030: { list: [{ career: u8, pos_lev_list: [{ pos: u8, lev: i16 }] }], reset_count: i32 },
  18031: result,
  18032: result,
  18035: {
    /** The level of today's worship, 0 not yet. */
    fate_type: u8,
    /** Today's progress. */
    fate_num: u32,
    /** The boxes opened today, each by the progress that it needs. */
    raward_list: [{ num: u32 }],
  },
  18036: result,
  18037: result,
  18040: {
    /** Free aids given today. */
    count: i32,
    max_count: i32,
    /** Aids given today that cost gold. */
    vip_count: i32,
    max_vip_count: i32,
    /** The player's own requests: how many aids have come (`be_count`), and how many of them are claimed. */
    my_list: [{ pos: u8, base_id: u32, be_count: i32, max_count: i32, reward_count: i32 }],
    /** Those of other members. */
    list: [{ id: i64, pos: u8, base_id: u32, be_count: i32, max_count: i32, name: text }],
    /** 1 the final reward is claimed. */
    is_final_reward: i8,
  },
  18041: { res: i8, msg: text, pos: u8, base_id: u32 },
  18042: { res: i8, msg: text, id: i64, pos: u8, be_count: i32 },
  18043: { res: i8, msg: text, pos: u8 },
  18044: result,
  /** Lights the red dot of fragment aid while the player has free aids left. */
  18045: { id: i64 },
  18046: result,
  18047: { my_list: [aidRecord], other_list: [aidRecord] },
  18048: result,
  18050: { cur_id: u32, list: [{ id: u32, /** 1 killed. */ is_fin: i8 }] },
  18051: {
    id: u32,
    /** 1 killed. */
    is_fin: i8,
    hp: i64,
    hp_max: i64,
    rank_list: [{ role_id: i64, role_name: text, role_lev: i16, role_vip: i8, role_looks: [look], total_hurt: i64 }],
  },
  18052: {
    max_count: i32,
    /** Attempts used today. */
    fight_count: i32,
    /** Attempts bought today. */
    buy_count: i16,
    /** The damage that a sweep does. */
    max_hurt: i64,
    /** How often the guild was inspired. */
    gw_count: i32,
    /** When that wears off, in seconds. */
    gw_end_time: i32,
    /** From when the rally may be rung again, in seconds. */
    next_mass_time: i32,
  },
  18053: { res: i8, msg: text, hurt: i64 },
  18054: result,
  18055: result,
  18056: result,
  18057: { res: i8, msg: text, type: u8 },
  /** The guild was inspired; a field that is 0 has not changed. */
  18058: { gw_end_time: i32, gw_count: i32 },
  /** The rally was rung. */
  18059: { next_mass_time: i32 },
  /** Something was refused, and why. */
  18099: { msg: text },
};
