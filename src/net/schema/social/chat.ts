/** Chat: channels, private talk, what is shown in it. */
import { bytes, i16, i32, i64, i8, text, u16, u32, u8 } from '../kinds.ts';
import { extraAttribute, look, otherPlayer } from '../shapes.ts';

/** A line on a public channel and who says it. */
const publicLine = {
  ...otherPlayer,
  lev: u16,
  msg: text,
  guild_name: text,
  vip_lev: i8,
  looks: [look],
  city: text,
  realm_lev: i16,
};

/** A private line: to whom (`t_`), from whom. */
const privateLine = {
  t_id: i64,
  t_platform: text,
  t_zone_id: u32,
  rid: i64,
  platform: text,
  zone_id: u32,
  name: text,
  face: u32,
  sex: u8,
  lev: u16,
  classes: u8,
  guild: text,
  msg: text,
  looks: [look],
};

/** Items that the server keeps for a query. */
const cachedItems = {
  platform: text,
  zone_id: u32,
  query_id: u32,
  item: [{ id: i32, pos: i16, base_id: i32, bind: i8, quantity: i32, lev: i16, color: i8, exattr: [extraAttribute] }],
};

export const requests = {
  /** Says something on a channel. The answer is what anybody says there, the player included. */
  10400: { /** 1 world, 4 guild, 8 across servers. */ channel: u8, msg: text },
  /** Says something to one player; `id`, `platform` and `zone_id` are the receiver's. The answer goes to both. */
  10402: { id: i64, platform: text, zone_id: u32, msg: text },
  10403: { channel: u8, voice: bytes, time: u8, text: text, id: u32 },
  10404: { platform: text, zone_id: u32, id: u32 },
  10405: {},
  10406: { type: u8, base_id: u32 },
  10407: { platform: text, zone_id: u32, query_id: u32 },
  10409: { platform: text, zone_id: u32, query_id: u32 },
  /** Keeps a hero as it is now, to be shown on a channel. */
  10411: { hero_id: u32, /** The channel. */ sign: i8 },
  /** What was said before the player entered. */
  10413: {},
  /** The private talk with a player was deleted. */
  10414: { rid: i64, channel: u8 },
  /** The equipment that can be shown in the chat. */
  10415: {},
  /** Keeps an item as it is now, to be shown in the chat. */
  10416: { hero_id: u32, /** The item's group, as in the bag. */ group: u8, id: i32 },
  /** The item behind a link in the chat. */
  10417: { platform: text, zone_id: u32, /** The `cache_id` of 10416. */ query_id: u32 },
  /** What a player has said, for a report about it. */
  10418: { id: i64 },
};

export const answers = {
  10400: { channel: u8, rid: i64, ...publicLine },
  10402: { ...privateLine, realm_lev: i16 },
  10403: { channel: u8, rid: i64, ...otherPlayer, lev: u16, special: [{ type: u8, val: u32 }], id: u32, time: u8, text: text },
  10404: { platform: text, zone_id: u32, id: u32, chat_voice: [{ voice: bytes }] },
  10405: { platform: text, zone_id: u32, id: u32 },
  10406: { flag: u8, type: u8, base_id: u32, id: u32 },
  10407: cachedItems,
  10409: cachedItems,
  /** A notice from the server; the type decides where it shows. */
  10410: { type: u8, msg: text, limit: [{ type: u8, value: u32 }] },
  10411: { res: u8, msg: text, hero_id: u32, /** Of the hero as it was kept. */ id: u32, sign: i8 },
  /** All that this player has said disappears from the channels. */
  10412: { rid: i64 },
  10413: {
    arr1: [{ channel: u8, rid: i64, sendtime: u32, ...publicLine }],
    arr2: [{
      sendtime: u32,
      ...privateLine,
      /** 1 when it came while the player was offline. */
      is_offline: i8,
      realm_lev: i16,
    }],
  },
  10415: { eqm_list: [{ hero_id: i32, base_id: i32, group: u8, id: i32, exattr: [extraAttribute] }] },
  10416: { res: u8, msg: text, base_id: i32, platform: text, zone_id: u32, id: i32, cache_id: u32 },
  10417: { res: i8, msg: text, group: u8, id: i32, base_id: i32, exattr: [extraAttribute] },
  10418: { id: i64, chat_log_list: [{ channel: i8, content: text }] },
  /** A request was refused. */
  10499: { code: i32 },
};
