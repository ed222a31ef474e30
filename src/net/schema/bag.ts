/** The backpack: items, their use, combining. */
import { i16, i32, i8, u32 } from './kinds.ts';
import { extraAttribute, itemNum, result } from './shapes.ts';

/**
 * Shared by 17000 and 17001, so a change here alters both. The storagetype stands once, outside
 * the list, and holds for each item in it.
 */
const storage = {
  storagetype: i8,
  items: [{
    id: i32,
    old_id: i32,
    pos: i16,
    base_id: i32,
    bind: i8,
    quantity: i32,
    lev: i16,
    color: i8,
    exattr: [extraAttribute],
  }],
};

/**
 * Widths differ between similar fields: f_pos is i32 where t_pos is i16, and num is i16 in 17050
 * but i32 in 17051.
 */
export const requests = {
  17000: { storagetype: i8 },
  17003: { storagetype: i8 },
  17004: { storagetype: i8, id: i32, quantity: i32 },
  17005: { storagetype: i8, f_pos: i32, t_pos: i16 },
  17006: { f_storagetype: i8, f_pos: i32, t_storagetype: i8, t_pos: i16 },
  17007: { storagetype: i8, id: i32 },
  17008: { id: i32, quantity: i32 },
  17009: { storage1: i8, storage2: i8 },
  17011: { sn: i32 },
  17013: { items: [{ drop_id: i32 }] },
  17017: { type: i8, list: [{ id: i32, quantity: i32 }] },
  17019: { type: i8, number: i16 },
  17035: { drop_id: i16 },
  17036: {},
  17037: { id: i32, select_id: i32, num: i16 },
  17050: { id: i16, num: i16, bind: i8 },
  17051: { list: [{ id: i32, num: i32 }] },
  17052: { group: i8, type: i8 },
  17053: { group: i8, type: i8 },
  17054: { aim_bid: i32, cost_items: [{ item_id: i32 }] },
  17055: { pieces_bid: i32, num: i16 },
  17056: { pieces_bid: i32, num: i16 },
};

/**
 * 17001, 17002, 17021 and 17099 have no request of their number, so a handler can't count on one
 * having been sent. In 17017 the list itself is named id, so the first item's number is read as
 * id[0].id. 17050 and 17051 tell a failure by err_code, 17037 by code, none with a text.
 */
export const answers = {
  17000: storage,
  17001: storage,
  17002: { storagetype: i8, items: [{ id: i32 }] },
  17017: { type: i8, id: [{ id: i32 }] },
  17021: { notice_type: i8, list: [itemNum] },
  17037: { res: i8, code: i32 },
  17050: { res: i8, err_code: i32 },
  17051: { res: i8, err_code: i32, ids: [{ base_id: i32 }] },
  17052: { coin: u32, group: i8, type: i8, list: [itemNum] },
  17053: result,
  17054: result,
  17055: result,
  17056: result,
  17099: { code: i32 },
};
