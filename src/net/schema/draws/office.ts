/** The general office. */
import { i32, i8, text, u8 } from '../kinds.ts';
import { result } from '../shapes.ts';

export const requests = {
  /** Summons heroes of a faction, 1 to 4. */
  30301: { realm_id: u8, count: u8 },
  /** The swapped heroes that the player has neither kept nor refused. */
  30302: {},
  /** Swaps a hero for another of its faction; it stays what it was until 30304 keeps the result. */
  30303: { id: i32 },
  /** Keeps the result of a swap. */
  30304: { id: i32 },
  /** Refuses it. */
  30305: { id: i32 },
};

export const answers = {
  30301: result,
  30302: { res: i8, msg: text, change_list: [{ id: i32, /** The kind of hero that it would become. */ base_id: i32 }] },
  30303: { res: i8, msg: text, id: i32, base_id: i32 },
  30304: { res: i8, msg: text, id: i32 },
  30305: { res: i8, msg: text, id: i32 },
};
