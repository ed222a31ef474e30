/** Rewards of the mini-game edition: 1 for sharing, 2 for the game hub. */
import { i32, i8, text } from '../kinds.ts';

export const requests = {
  30130: {},
  30131: { type: i8, id: i8 },
  /** Reports a share; type 1 counts it for the week. */
  30132: { type: i8 },
};

export const answers = {
  30130: { /** The rewards taken. */ list: [{ type: i8, id_list: [{ id: i8 }] }], weekly_share_times: i32 },
  30131: { res: i8, msg: text, type: i8, id: i8 },
  30132: { res: i8, msg: text, /** Shares this week. */ times: i32 },
};
