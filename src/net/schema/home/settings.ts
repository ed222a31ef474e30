/** Settings kept by the server, reports to the operator, gift codes, and the looks a player can choose. */
import { i16, i32, i64, i8, secret, text, u8 } from '../kinds.ts';
import { look, result } from '../shapes.ts';

/** A title or head border that the player has. */
const ownedLook = { id: i32, /** When it runs out, in seconds; 0 never. */ time: i32, /** 1 worn. */ state: i8 };

/** A head or figure, and how its two conditions stand: 1 met. A head can also be worn when `cond1` is 2. */
const conditionalLook = { id: i32, cond1: i8, cond2: i8 };

export const requests = {
  /** The settings that the server keeps, as JSON. */
  11101: {},
  /** Saves them. */
  11102: { content: text },
  11106: { is_enable: i8 },
  11108: { name: text, idcard: secret },
  11111: { state: i8 },
  11115: {},
  11117: { role_id: i64 },
  /** Reports a fault of the game. */
  11130: { type: i8, title: text, content: text },
  11131: { no: text },
  12076: { cid: i32 },
  /** Reports a player; `type` is the reason, 1 to 6, and `evidence` what he said in the chat. */
  12095: { id: i64, type: i8, content: text, evidence: text },

  // ---- looks: the first of each group lists them, the last puts one on
  /** Titles. */
  12211: {},
  12212: { id: i32 },
  12213: { id: i32 },
  /** Head borders. */
  12221: {},
  12222: { id: i32 },
  12223: { id: i32 },
  /** Heads. */
  12231: {},
  12232: { id: i32 },
  /** Figures. */
  12241: {},
  12242: { id: i32 },
  /** Chat bubbles. */
  12251: {},
  12253: { id: i32 },
};

export const answers = {
  11101: { content: text },
  11102: { res: i8, code: i32 },
  11107: { is_enable: i8, is_adult: i8, is_check_card: i8, state: i8, online_time: i32, offline_time: i32 },
  11109: { res: i8, code: i32 },
  11110: { state: i8, online_time: i32 },
  11116: { advance_lv_list: [{ advance_type: i8, advance_lv: i32 }] },
  11118: {
    advance_lv_list: [{
      role_id: i64,
      name: text,
      sex: i8,
      career: i8,
      vip: i16,
      fc: i32,
      detail_list: [{ group: i16, type: i16, fc: i32 }],
      lev: i16,
    }],
  },
  11130: result,
  11131: result,
  12076: result,
  12095: result,
  /** The role wears other looks. */
  12201: { list: [look] },
  12202: { list: [look] },
  12211: { arr: [ownedLook] },
  /** A title was taken off. */
  12212: { res: u8, msg: text, id: i32 },
  12213: { res: u8, msg: text, id: i32 },
  /** The player got a title. */
  12214: { id: i32, time: i32 },
  12215: { id: i32 },
  12221: { arr: [ownedLook] },
  /** A head border was taken off. */
  12222: { res: u8, msg: text, id: i32 },
  12223: { res: u8, msg: text, id: i32 },
  /** The player got a head border. */
  12224: { id: i32, time: i32 },
  12225: { id: i32 },
  12231: { /** The one worn. */ cur_id: i32, arr: [conditionalLook] },
  12232: { res: u8, msg: text, id: i32 },
  12241: { cur_id: i32, arr: [conditionalLook] },
  12242: { res: u8, msg: text, id: i32 },
  12251: { wear_id: i32, arr: [{ id: i32, /** When it runs out, in seconds. */ time: i32 }] },
  /** The player got a chat bubble. */
  12252: { id: i32, time: i32 },
  12253: { res: u8, msg: text, id: i32 },
};
