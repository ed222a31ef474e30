/** The restriction mountain: tools, put into slots, bring products to collect; with a battle pass of its own. */
import { i16, i32, i8, text, u32, u8 } from '../kinds.ts';
import { result } from '../shapes.ts';

/** … and for a number of things collected on the restriction mountain. */
const passCount = { count: i16, is_reward: i8, is_adv_reward: i8 };

export const requests = {
  20101: {},
  /** Puts a tool into a slot. */
  20102: { shovel_id: u32, id: u8 },
  /** Finishes the work in a slot at once. */
  20103: { id: u8 },
  /** Collects the product of a slot. */
  20104: { id: u8 },
  20105: {},
  /** Collects all products. */
  20106: {},
  /** The battle pass. */
  20110: {},
  /** Takes the rewards for a number of things collected. */
  20112: { count: i16 },
};

export const answers = {
  20101: {
    res: i8,
    msg: text,
    /** 1 while the player holds the privilege that some slots need. */
    is_active_privilege: i8,
    /** 1 when finishing a slot's work at once costs nothing. */
    is_free: i8,
    privilege_expire_time: i32,
    /** The slots: the product, the tool (0 in an empty slot), and when its work is done. */
    list: [{ id: u8, item_id: i32, shovel_id: u32, end_time: i32 }],
  },
  20102: result,
  20103: result,
  20104: result,
  20105: result,
  20106: result,
  20110: {
    res: i8,
    msg: text,
    /** The season. */
    id: i32,
    /** Above 0 once the paid tier was bought. */
    is_adv: i8,
    end_time: i32,
    /** 1 while the season runs. */
    status: i8,
    /** How many things the player has collected. */
    count: i16,
    count_award: [passCount],
  },
  /** Rewards were taken. */
  20111: { count_award: [passCount] },
  20112: result,
};
