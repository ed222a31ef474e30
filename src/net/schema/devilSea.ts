/** The devil sea. */
import { i32, i64, i8, type RecordOf, text } from './kinds.ts';
import { itemNum } from './shapes.ts';

/**
 * One entry of `grid_award_list` in 19370. Answer 19374 has entries of only `id` and `state`, so
 * `items` can't be read from there.
 */
const devilSeaGridAwardVo = { id: i32, state: i8, items: [itemNum] };
/**
 * Derived from the schema, so a field added or retyped above changes this type too.
 */
export type DevilSeaGridAwardVo = RecordOf<typeof devilSeaGridAwardVo>;

/**
 * Listed by 30040 under one `type` for the whole list; 30042 has the same three fields for a
 * single task, with its `type` beside them.
 */
const taskInfoListVo = { id: i32, status: i8, value: i32 };
export type TaskInfoListVo = RecordOf<typeof taskInfoListVo>;

export const requests = {
  19370: {},
  19371: { times: i8 },
  19372: {},
  19373: {},
  19375: {},
  19376: {},
  19377: {},
  19378: {},
  19379: { id: i8 },
  19380: {},
  30040: { type: i8 },
  30041: { type: i8, id: i32 },
};

/**
 * 19374 and 30042 have no request of their own number, so a handler can't count on having just
 * asked for them.
 */
export const answers = {
  19370: {
    times: i32,
    round: i32,
    get_times: i32,
    unlock_grid_list: [{ id: i32, items: [itemNum] }],
    grid_award_list: [devilSeaGridAwardVo],
  },
  19371: { res: i8, msg: text, times: i32, unlock_grid_list: [{ id: i32, items: [itemNum] }] },
  19372: { res: i8, msg: text, grid_id_list: [{ grid_id: i32 }] },
  19373: { res: i8, msg: text, times: i32, get_times: i32 },
  19374: { list: [{ id: i32, state: i8 }] },
  19375: { hurt: i64, his_hurt: i64, hurt_award_ids: [{ id: i32 }], unique_id: i32 },
  19376: { res: i8, msg: text, hurt: i64 },
  19377: { res: i8, msg: text, hurt_award_ids: [{ id: i32 }] },
  19378: { charge_money: i32, ids: [{ id: i8 }] },
  19379: { res: i8, msg: text, id: i8 },
  19380: { buy_list: [{ gift_id: i32, buy_times: i32 }] },
  30040: { type: i8, task_list: [taskInfoListVo] },
  30041: { res: i8, msg: text, type: i8, id: i32 },
  30042: { type: i8, id: i32, status: i8, value: i32 },
};
