/** The backpack: items, and their use. */
import { i16, i32, i8 } from '../kinds.ts';
import { extraAttribute, itemNum, result } from '../shapes.ts';

/** Items of a storage: 2 the bag, 4 the god animals. */
const storedItems = {
  storagetype: i8,
  items: [{
    /** The single item or stack; `base_id` is its kind. */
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

export const requests = {
  /** All items of a storage. */
  17000: { storagetype: i8 },
  17003: { storagetype: i8 },
  17004: { storagetype: i8, id: i32, quantity: i32 },
  17005: { storagetype: i8, f_pos: i32, t_pos: i16 },
  17006: { f_storagetype: i8, f_pos: i32, t_storagetype: i8, t_pos: i16 },
  17007: { storagetype: i8, id: i32 },
  /** Uses an item; what comes of it arrives as changed items, 17021 or 17099. */
  17008: { id: i32, quantity: i32 },
  17009: { storage1: i8, storage2: i8 },
  17011: { sn: i32 },
  17013: { items: [{ drop_id: i32 }] },
  /** Sells items of the bag (`type` 2). */
  17017: { type: i8, list: [{ id: i32, quantity: i32 }] },
  17019: { type: i8, number: i16 },
  17035: { drop_id: i16 },
  17036: {},
  /** Opens gifts of which the player chooses the content. */
  17037: { id: i32, /** The kind of item chosen. */ select_id: i32, /** Gifts to be opened. */ num: i16 },
  /** Makes heroes of their debris. */
  17051: { list: [{ /** The kind of debris. */ id: i32, /** Heroes to be made. */ num: i32 }] },
  /** Makes god animals of their pieces. */
  17055: { pieces_bid: i32, num: i16 },
  /** Makes mounts of their chips. */
  17056: { pieces_bid: i32, num: i16 },
};

export const answers = {
  17000: storedItems,
  /** Items that are new or have changed. */
  17001: storedItems,
  /** Items that are gone. */
  17002: { storagetype: i8, items: [{ id: i32 }] },
  17017: { type: i8, id: [{ id: i32 }] },
  /** Items were granted; `notice_type` says how and when they are shown. */
  17021: { notice_type: i8, list: [itemNum] },
  17037: { res: i8, code: i32 },
  17051: { res: i8, err_code: i32, ids: [{ base_id: i32 }] },
  17055: result,
  17056: result,
  /** Why something about items was refused. */
  17099: { code: i32 },
};
