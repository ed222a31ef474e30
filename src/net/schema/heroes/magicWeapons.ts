/** Magic weapons. */
import { i32, i8, text } from '../kinds.ts';

/** Magic weapons, by base id, and their positions on a hero. */
const weaponPlaces = { hero_id: i32, list: [{ pos: i32, item_id: i32 }] };

export const requests = {
  /** Book, weapons and resonances. */
  32000: {},
  /** Raises the level of the book. */
  32001: {},
  /** Activates a weapon. */
  32002: { item_id: i32 },
  /** Raises its star. */
  32003: { item_id: i32, loss_list: [{ item_id: i32, num: i32 }] },
  /** Activates a resonance or raises its star. */
  32004: { group_id: i32 },
  /** Puts weapons on. */
  32005: weaponPlaces,
  /** Takes them off. */
  32006: weaponPlaces,
  /** Takes a weapon from the hero that wears it and gives it to another. */
  32007: { old_hero_id: i32, hero_id: i32, pos: i32, item_id: i32 },
};

export const answers = {
  32000: {
    /** Level and points of the book. */
    lv: i32,
    val: i32,
    /** The activated weapons and resonances; they begin with star 0. */
    magic_weapon_list: [{ item_id: i32, star: i32 }],
    resonance_list: [{ group_id: i32, star: i32 }],
  },
  32001: { res: i8, msg: text, lv: i32, val: i32 },
  32002: { res: i8, msg: text, item_id: i32, star: i32 },
  32003: { res: i8, msg: text, item_id: i32, star: i32 },
  32004: { res: i8, msg: text, group_id: i32, star: i32 },
  32005: { res: i8, msg: text, hero_id: i32 },
  32006: { res: i8, msg: text, hero_id: i32 },
  32007: { res: i8, msg: text, old_hero_id: i32, hero_id: i32 },
  /** Why something about magic weapons was refused. */
  32099: { msg: text },
};
