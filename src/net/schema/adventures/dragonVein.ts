/** The dragon vein. */
import { i16, i32, i8, text } from '../kinds.ts';
import { result } from '../shapes.ts';

/** A hero that stands on the dragon vein before it is active; places count from 1 to 6. */
const veinEnvoy = { index: i16, hero_id: i32 };

/** A slot of the dragon vein; slots count from 1. */
const veinSlot = {
  index: i16,
  /** 0 in an empty slot. */
  hero_id: i32,
  /** When an emptied slot can be used again, in seconds. */
  cd: i32,
  /** The level that the hero returns to when it is taken out. */
  put_lev: i16,
};

export const requests = {
  12601: {},
  /** Activates the vein. */
  12604: {},
  /** Raises the vein by a level. */
  12605: {},
  /** Puts a hero into a slot. */
  12606: { index: i16, hero_id: i32 },
  /** Takes the hero out of a slot. */
  12607: { index: i16 },
  /** Opens the next slot, at a price. */
  12608: { index: i16 },
  /** Makes an emptied slot usable at once, at a price. */
  12609: { index: i16 },
};

export const answers = {
  12601: {
    dragon_level: i32,
    max_dragon_level: i32,
    /** 0 not ready yet, 1 can be activated, 2 active. */
    active_status: i8,
    /** Open slots, and how many of them the player has bought. */
    slot_num: i16,
    player_unlock_num: i16,
    envoy_list: [veinEnvoy],
    slot_hero_list: [veinSlot],
  },
  /** The envoys have changed. */
  12602: { envoy_list: [veinEnvoy] },
  /** The slots have changed. */
  12603: { slot_hero_list: [veinSlot] },
  12604: result,
  12605: { res: i8, msg: text, dragon_level: i32 },
  12606: { res: i8, msg: text, index: i16, hero_id: i32 },
  12607: { res: i8, msg: text, index: i16 },
  12608: { res: i8, msg: text, index: i16 },
  12609: { res: i8, msg: text, index: i16 },
};
