/** Funds. */
import { i16, i32, type RecordOf, text, u32, u8 } from '../kinds.ts';

/** A fund that the player has bought; it pays a reward a day. */
const fundInfo = {
  id: u32,
  day: i16,
  /** The rewards taken. */
  reward_his: [{ reward_id: i32 }],
  active_time: i32,
  expire_time: i32,
};
export type FundInfo = RecordOf<typeof fundInfo>;

export const requests = {
  /** The funds. */
  12303: {},
  /** Takes a day's reward of a fund. */
  12304: { reward_id: i32 },
};

export const answers = {
  12303: {
    fund_list: [fundInfo],
    /** The month cards owned; a fund is sold only to the owner of its card. */
    card_list: [{ id: i32 }],
    buy_start_time: i32,
    buy_end_time: i32,
  },
  12304: { res: u8, msg: text, reward_id: i32 },
};
