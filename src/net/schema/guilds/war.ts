/** Wars between guilds. */
import { i16, i32, i64, i8, text, u16, u8 } from '../kinds.ts';
import { place } from '../shapes.ts';

/** A player in a damage ranking. */
const warRoleRank = { rank_lev: i32, role_id: i64, role_name: text, damage: i64, vip: i16, zone_id: i32, realm_lev: i16 };

export const requests = {
  // ---- a contest of guilds fought on lines, which the client neither asks for nor shows
  18101: {},
  18102: {},
  18103: {},
  18104: { line_id: u8 },
  18105: {},
  18106: {},
  18107: {},
  18110: {},
  18111: { list: [{ type: i8, pos_list: [place], line_id: u8 }] },
  18112: { role_id: i64, type: u8, old_line_id: u8, new_line_id: u16 },
  18115: {},
  18116: { id: i8 },
  18118: { id: i64 },
  18119: {},

  // ---- the guild war over ten cities
  18120: {},
  18121: { board: text },
  /** The phase of the war, and the challenges that the player has used. */
  18125: {},
  /** Which guild holds which city. */
  18126: {},
  /** The damage ranking of the guilds in a city. */
  18127: { city_id: i8 },
  /** The damage ranking of the players in a city. */
  18128: { city_id: i8 },
  /** The ranking of the guilds over all cities. */
  18129: {},
  /** The ranking of the players over all cities. */
  18130: {},
  /** The guild's award boxes, and who has taken which. */
  18131: {},
  /** Takes a box; the positions count from 1. */
  18132: { pos: i16 },
  /** Challenges the defenders of a city. */
  18133: { city_id: i8 },
  /** Whether the player has a box to take, and may challenge. */
  18134: {},
  /** The servers that take part in a war across servers. */
  18135: {},
};

export const answers = {
  18125: {
    /** In all answers of the war: 0 refused, with the reason, 1 done. */
    code: i8,
    msg: text,
    /** 1 a war across servers. */
    is_cls: i8,
    /** 1 cities can be challenged. */
    status: i8,
    /** When challenges open (next) and close, in seconds. */
    challenge_stime: i32,
    challenge_etime: i32,
    /** Until when award boxes can be taken, in seconds. */
    box_etime: i32,
    /** Challenges used. */
    challenge_times: i32,
  },
  18126: {
    code: i8,
    msg: text,
    city_occupy: [{
      city_id: i8,
      /** 0 nobody holds the city. */
      guild_id: i64,
      guild_name: text,
      /** The unit that defends it. */
      combat_id: i32,
      zone_id: i32,
    }],
  },
  18127: {
    code: i8,
    msg: text,
    city_id: i8,
    /** Here and below: 0 not ranked. */
    my_rank: i32,
    /** Members of the player's guild. */
    my_gmb_num: i32,
    my_gdamage: i64,
    my_zone_id: i32,
    city_guild_rank: [{ rank_lev: i32, guild_id: i64, guild_name: text, guild_members_num: i32, damage: i64, zone_id: i32 }],
  },
  18128: { code: i8, msg: text, city_id: i8, my_rank: i32, my_damage: i64, my_zone_id: i32, city_role_rank: [warRoleRank] },
  18129: {
    code: i8,
    msg: text,
    my_rank: i32,
    my_gmb_num: i32,
    /** Cities that it holds. */
    my_city_num: i32,
    my_gdamage: i64,
    my_zone_id: i32,
    guild_rank: [{
      rank_lev: i32,
      guild_id: i64,
      guild_name: text,
      guild_members_num: i32,
      damage: i64,
      occupy_cities: i32,
      zone_id: i32,
    }],
  },
  18130: { code: i8, msg: text, my_rank: i32, my_damage: i64, my_zone_id: i32, role_rank: [warRoleRank] },
  18131: {
    code: i8,
    msg: text,
    all_num: i32,
    /** Boxes for 1 the champion, 2 the second, 3 the third, from 4 on the other guilds. */
    type: i8,
    /** The boxes taken. */
    award_list: [{ pos: i16, role_id: i64, role_name: text, award_id: i32 }],
  },
  /** A box was taken, by the player or another member; award_id 0: none was. */
  18132: { code: i8, msg: text, award_id: i32, pos: i16, role_id: i64, role_name: text },
  18133: { code: i8, msg: text, damage: i64 },
  18134: { has_box: i8, /** 1 the player joined the guild before the challenges opened. */ is_before: i8 },
  18135: { my_zone_id: i32, zone_list: [{ zone_id: i32 }] },
};
