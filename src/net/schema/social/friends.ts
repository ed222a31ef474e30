/** Friends, requests and presents among them. */
import { i16, i32, i64, i8, type RecordOf, text, u16, u32, u8 } from '../kinds.ts';
import { look, otherPlayer } from '../shapes.ts';

/** What a list says about another player. */
const profile = {
  name: text,
  online: u8,
  sex: u8,
  classes: u8,
  lev: u16,
  fc: u32,
  total_fc: u32,
  face: u32,
  glamor: u32,
  signature: text,
  city: text,
  /** When the player was last online, in seconds. */
  online_time: u32,
  guild: text,
  looks: [look],
  offline_push: u8,
  tx_figure: u32,
};

/** A friend or a black-listed player. */
const friendInfo = {
  id: i64,
  platform: text,
  zone_id: u32,
  /** 0 friend, 1 black-listed. */
  type: u8,
  intimacy: u32,
  ...profile,
  /** 1 once a present is given. */
  energy_give_status: u8,
  /** 0 no present came, 1 taken, 2 one waits. */
  energy_accept_status: u8,
  realm_lev: i16,
};
export type FriendInfo = RecordOf<typeof friendInfo>;

/** Somebody who wants to be the player's friend. */
const applicant = {
  id: i64,
  ...otherPlayer,
  lev: u16,
  fc: u32,
  total_fc: u32,
  face: u32,
  tx_figure: u32,
  online: u8,
  online_time: u32,
  guild: text,
  looks: [look],
};

export const requests = {
  11800: {},
  /** All friends and black-listed players. */
  11801: {},
  11802: {},
  11803: { signature: text },
  /** Asks a player to be a friend. */
  11804: { id: i64, platform: text, zone_id: u32 },
  /** Answers somebody who asked that. */
  11805: { /** 0 refuse, 1 accept. */ flag: u8, name: text, id: i64, platform: text, zone_id: u32 },
  /** Puts a player on the black list. */
  11806: { id: i64, platform: text, zone_id: u32 },
  /** Ends a friendship, or takes a player off the black list. */
  11807: { id: i64, platform: text, zone_id: u32 },
  /** Finds a player by the whole name. */
  11808: { name: text },
  11809: {},
  /** Suggests new friends. */
  11810: { /** Always 2. */ type: i8 },
  /** Who wants to be a friend. */
  11811: {},
  /** Gives friends a present of friendship points. */
  11812: { ids: [{ id: i64 }] },
  /** Takes the presents that they gave. */
  11813: { ids: [{ id: i64 }] },
};

export const answers = {
  11800: { signature: text, fans: u16, glamor: u32, offline_push: u8, max_num: u16 },
  /** The counts are the presents given and taken. */
  11801: { list: [friendInfo], energy_give_count: u8, energy_accept_count: u8 },
  /** Some of them have changed. */
  11802: { /** 1 added, 2 changed, 3 removed. */ type: u8, attrs: [friendInfo] },
  11803: { result: u8, msg: text },
  11804: { res: u8, code: i32, id: i64 },
  11805: {},
  11806: { /** 1 done. */ flag: u8 },
  11807: { /** 1 done. */ flag: u8, msg: text },
  11808: { id: i64, ...otherPlayer, lev: u16, fc: u32, guild: text, online: u8, looks: [look] },
  /** Somebody asks to be the player's friend. */
  11809: applicant,
  11810: { type: i8, attrs: [{ id: i64, platform: text, zone_id: u32, ...profile, realm_lev: i16 }] },
  11811: { friend_request: [{ ...applicant, realm_lev: i16 }] },
  11812: { res: i8, code: i32, ids: [{ id: i64 }], energy_give_count: u8 },
  11813: { res: i8, code: i32, ids: [{ id: i64 }], energy_accept_count: u8 },
  /** A friend gave the player a present. */
  11814: { id: i64 },
  /** A request was refused. */
  11899: { code: i32 },
};
