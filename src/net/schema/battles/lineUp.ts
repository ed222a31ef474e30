/** Line-ups, and heroes lent for them. */
import { i32, i64, i8, text, u32, u8 } from '../kinds.ts';
import { heroCard, lineupHero, place, result } from '../shapes.ts';

/** A hero that its player lends to others. */
const assistHero = {
  ...heroCard,
  skin_id: i8,
  wake_lev: u8,
  dragon_vein_status: u8,
  role_id: i64,
  role_name: text,
  /** In seconds. */
  return_end_time: i32,
};

export const requests = {
  /** Saves a line-up: `type` says which one, `sign` for which fight (0 for none). */
  14010: { type: u8, sign: u8, list: [place] },
  14011: {},
  /** Fetches a line-up. */
  14012: { type: u8, sign: u8 },

  // ---- heroes lent between players; `type`: 1 for the endless trial, 2 for expeditions, 3 for the camp towers
  14020: { type: u8 },
  /** Lends a hero of one's own. */
  14021: { type: u8, hero_id: i32 },
  /** Picks the hero that another player lends. */
  14022: { type: u8, role_id: i64 },
  /** Drops it again. */
  14023: { type: u8, role_id: i64 },
};

export const answers = {
  14010: result,
  14012: {
    res: i8,
    msg: text,
    type: u8,
    sign: u8,
    pos_list: [place],
    /** Heroes hired for the maze. */
    assist_list: [{ pos: i8, ...lineupHero }],
    /** Heroes that have fought already, and the hit points they have left. */
    hp_list: [{ rid: i64, id: i32, hp: u32 }],
  },
  14020: {
    res: i8,
    msg: text,
    type: u8,
    /** Heroes of others that the player has picked. */
    select_list: [assistHero],
    /** Heroes of others to pick from. */
    friend_list: [assistHero],
    /** The player's own heroes, lent to others. */
    public_list: [assistHero],
    /** Picked heroes that have had their fight. */
    use_list: [assistHero],
  },
  14021: { res: i8, msg: text, type: u8 },
  14022: { res: i8, msg: text, type: u8, role_id: i64 },
  14023: { res: i8, msg: text, type: u8, role_id: i64 },
};
