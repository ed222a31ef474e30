/** The guide, the first name, new levels. */
import { i16, i32, i8, text } from '../kinds.ts';
import { result } from '../shapes.ts';

export const requests = {
  /** Which guide the player is to follow next. */
  11201: {},
  /** A guide counts as done. */
  11202: { id: i32 },
  /** Gives a new role its name. */
  12071: { name: text, sex: i8 },
};

export const answers = {
  /** Also comes unasked; 0 none. */
  11201: { id: i32 },
  11202: { res: i8, msg: text, id: i32 },
  12071: result,
  /** The role rose to a new level. */
  12075: { old_lev: i16, new_lev: i16 },
};
