/** The forge. */
import { i16, i32, i8, u32 } from '../kinds.ts';
import { itemNum, result } from '../shapes.ts';

export const requests = {
  /** Combines lower items into higher ones. */
  17050: { /** The recipe. */ id: i16, num: i16, bind: i8 },
  /** What combining all there is would make and cost; `group` 1: equipment of a slot, 2: seals of a faction. */
  17052: { group: i8, type: i8 },
  /** Combines all there is. */
  17053: { group: i8, type: i8 },
  /** Makes a silk bag of others. */
  17054: { /** The kind to be made. */ aim_bid: i32, cost_items: [{ item_id: i32 }] },
};

export const answers = {
  17050: { res: i8, err_code: i32 },
  17052: { coin: u32, group: i8, type: i8, list: [itemNum] },
  17053: result,
  17054: result,
};
