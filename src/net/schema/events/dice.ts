/** The board of dice. */
import { i32, i8, text } from '../kinds.ts';
import { itemNum, result } from '../shapes.ts';

export const requests = {
  20501: {},
  /** Throws the die. */
  20502: {},
  /** Begins the next round. */
  20503: {},
};

export const answers = {
  20501: {
    /** The map. */
    maze_id: i32,
    round: i32,
    /** Rounds that today allows. */
    max_round: i32,
    /** The cell that the player stands on. */
    index: i32,
    /** How much of the map is explored. */
    percent: i32,
    left_free_times: i32,
    /** Paid throws so far. */
    buy_times: i32,
    /** 1 asks for the notice that the map is complete. */
    is_show: i8,
    /** The cells; status 1 once the treasure is collected. */
    treasure_list: [{ index: i32, status: i8 }],
  },
  20502: {
    res: i8,
    msg: text,
    /** What the die shows. */
    point: i32,
    /** The cell reached. */
    index: i32,
    left_free_times: i32,
    buy_times: i32,
    percent: i32,
    is_show: i8,
    /** What each cell on the way gave. */
    reward_list: [{ index: i32, item_list: [{ item_id: i32, num: i32 }] }],
    /** All that the map has given. */
    acc_list: [itemNum],
  },
  20503: result,
};
