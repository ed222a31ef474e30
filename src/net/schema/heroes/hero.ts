/** Heroes: growth, equipment, skins and magic weapons. */
import { i16, i32, i8, type RecordOf, text, u32, u8 } from '../kinds.ts';
import { attribute, extraAttribute, heroCard, heroWear, itemNum, result } from '../shapes.ts';

/** The talent chosen for a position of a hero's god power. */
const godPower = { pos: i8, talent_id: i32 };

/** A hero that the player owns, with all that it wears. */
const heroInfo = {
  ...heroCard,
  /** 1: the player has locked it. */
  lock_status: i8,
  /** 1: a swap holds it. */
  replace_status: i8,
  /** 1: the arena holds it. */
  arena_status: i8,
  /** The star stages that it has activated. */
  star_stage_list: [{ stage_id: i8 }],
  /** The kinds of line-up in which it stands. */
  field_list: [{ type: u8 }],
  ...heroWear,
  pos_talent_list: [godPower],
};
export type HeroInfo = RecordOf<typeof heroInfo>;

/** A jade or a mount that another hero wears, and who that is. */
const wornElsewhere = { hero_id: i32, hero_name: text, pos: u8, base_id: i32, exattr: [extraAttribute] };

/** What is given up for a hero's star or star stage. */
const materials = {
  /** Copies of the hero itself. */
  self_list: [{ id: i32 }],
  /** Other heroes. */
  loss_list: [{ id: i32 }],
  /** Items that stand in for heroes: base id and count. */
  item_list: [{ key: i32, value: i32 }],
};

/** Takes what the source hero wears in a slot, and puts it into a slot of the target hero. */
const takeOver = { src_hero_id: i32, src_pos: i32, tar_hero_id: i32, tar_pos: i32 };

/** A skin that the player may use, and when it lapses, in seconds; 0 never. */
const activeSkin = { skin_id: i8, expire: i32 };

export const requests = {
  /** Takes a hero out of every line-up. */
  14024: { id: i32 },
  /** All heroes. */
  20000: {},
  /** One hero afresh; the answer opens its screen. */
  20001: { id: i32 },
  /** Raises the level. */
  20004: { id: i32 },
  /** Promotes the hero to its next stage. */
  20005: { id: i32 },
  /** Raises the star of heroes. */
  20006: { up_list: [{ id: i32, ...materials }] },
  /** Buys room for more heroes. */
  20007: {},
  /** What the attributes would be at that stage. */
  20008: { id: i32, stage: u8 },
  20009: { id: i32, star: u8 },
  /** Puts on a piece of equipment. */
  20010: { hero_id: i32, item_id: i32 },
  /** Takes a piece of equipment off. */
  20011: { hero_id: i32, eqm_id: i32 },
  /** Breaks heroes down into materials. */
  20012: { ids: [{ id: i32 }] },
  /** The handbook: kinds of heroes that the player has had. */
  20013: {},
  20014: { hero_id: i32, /** 1 locks, 0 unlocks. */ status: i8 },
  /** Awakens the hero; one list of heroes a material. */
  20015: { id: i32, loss_list: [{ ids: [{ id: i32 }] }] },
  /** Resets level and stage to 1 and gives the materials back. */
  20016: { id: i32 },
  /** Takes a hero of 6 stars or more back to the star it began with. */
  20017: { id: i32 },
  /** Switches the breaking down of new 3-star heroes on or off. */
  20018: {},
  // ---- divine weapons: put on, take off, strengthen, recycle
  20020: { hero_id: i32, item_id: i32 },
  20021: { hero_id: i32, pos: i32 },
  20022: { hero_id: i32, pos: i32 },
  20023: { list: [{ id: i32, num: i16 }] },
  // ---- silk bags: put on, take off, take over, those that other heroes wear
  20030: { hero_id: i32, pos: i32, item_id: i32 },
  20031: { hero_id: i32, pos: i32 },
  20032: takeOver,
  20033: { hero_id: i32 },
  // ---- seals: put on, take off (`pos` 0: both), strengthen, refine, break down
  20040: { hero_id: i32, item_id_list: [{ item_id: i32 }] },
  20041: { hero_id: i32, pos: i32 },
  20042: { hero_id: i32, pos: i32 },
  20043: { hero_id: i32, pos: i32 },
  20044: { list: [{ id: i32, num: i16 }] },
  /** The skins that may be used for a kind of hero. */
  20045: { hero_base_id: i32 },
  /** Wears a skin. */
  20046: { hero_base_id: i32, skin_id: i8 },
  // ---- jade: put on, take off (`pos` 0: all), take over, those that other heroes wear, enhance
  20050: { hero_id: i32, wear_list: [{ pos: i32, item_id: i32 }] },
  20051: { hero_id: i32, pos: i32 },
  20052: takeOver,
  20053: { hero_id: i32 },
  20054: { hero_id: i32, pos: i32, item_list: [{ item_id: u32, num: i32 }] },
  // ---- mounts: put on, take off, take over, those that other heroes wear, raise level, raise star
  20055: { hero_id: i32, pos: i32, item_id: i32 },
  20056: { hero_id: i32, pos: i32 },
  20057: takeOver,
  20058: { hero_id: i32, pos: i8 },
  20059: { hero_id: i32, pos: i32 },
  20060: { hero_id: i32, pos: i32 },
  /** Breaks down mounts or their chips. */
  20061: { list: [{ id: i32, num: i16 }] },
  /** Takes a mount back to its beginnings, for a price. */
  20062: { item_id: i32 },
  /** The handbook of mounts. */
  20063: {},
  /** Activates an entry of that handbook. */
  20064: { id: i32 },
  /** Raises the spirit level of a seal. */
  20065: { hero_id: i32, pos: i32 },
  /** Activates a kind in the handbook of heroes. */
  20067: { hero_base_id: i32 },
  /** Raises its star there. */
  20068: { hero_base_id: i32 },
  /** What was claimed for the themed line-ups of the handbook. */
  20069: {},
  /** Claims the next reward of a themed line-up. */
  20070: { id: i32 },
  /** Activates a star stage. */
  20071: { id: i32, star_stage: i8, ...materials },
  /** Chooses talents for the god power. */
  20072: { id: i32, pos_talent_list: [godPower] },
  /** The destiny heroes and the levels they reached together. */
  31901: {},
  /** Raises the destiny master level. */
  31902: {},
};

export const answers = {
  14024: result,
  20000: {
    list: [heroInfo],
    /** 1: new heroes of 3 stars are broken down at once. */
    resolve_flag: i8,
    /** How many heroes the player has room for. */
    max_num: i32,
    /** How often more room was bought. */
    buy_count: i32,
  },
  20001: heroInfo,
  /** Heroes that are new or have changed. */
  20002: { /** 1 changed, otherwise new. */ flag: i8, list: [heroInfo] },
  /** Heroes that are gone. */
  20003: { ids: [{ id: i32 }] },
  20004: { res: i8, msg: text, id: i32, lev: i16 },
  20005: { res: i8, msg: text, id: i32 },
  20006: { res: i8, msg: text, up_star_info: [{ id: i32, star: u8 }] },
  20007: { res: i8, msg: text, max_num: i32, buy_count: i32 },
  20008: { id: i32, attr_list: [attribute] },
  /** `pos`: where the piece is worn now. */
  20010: { res: i8, msg: text, pos: u8 },
  20011: result,
  20012: result,
  20013: { ids: [{ base_id: i32, /** 0: not activated yet. */ star: u8, max_star: u8 }] },
  20014: { res: i8, msg: text, hero_id: i32, status: i8 },
  20015: { res: i8, msg: text, id: i32 },
  20016: result,
  /** What the player gets back: items, and heroes by base id. */
  20017: { res: i8, msg: text, list: [itemNum], ids: [{ base_id: i32 }] },
  20018: { res: i8, resolve_flag: i8 },
  20020: result,
  20021: result,
  20022: { res: i8, msg: text, hero_id: i32 },
  20023: result,
  20030: result,
  20031: result,
  20032: result,
  20033: { list: [{ hero_id: i32, hero_name: text, pos: u8, base_id: i32 }] },
  20040: result,
  20041: result,
  20042: { res: i8, msg: text, hero_id: i32 },
  20043: { res: i8, msg: text, hero_id: i32 },
  20044: result,
  20045: { res: i8, msg: text, hero_base_id: i32, active_skin_list: [activeSkin] },
  20046: result,
  /** Another skin is worn now. */
  20047: { res: i8, msg: text, hero_base_id: i32, skin_id: i8, active_skin_list: [activeSkin] },
  /** A skin item was used or received. */
  20049: { /** 1: offer to wear it now; 3: once the award popup has closed. */ op_type: i8, base_id: i32 },
  20050: result,
  20051: result,
  20052: result,
  20053: { list: [wornElsewhere] },
  20054: { res: i8, msg: text, lev: i32, exp: i32 },
  20055: result,
  20056: result,
  20057: result,
  20058: { res: i8, msg: text, list: [wornElsewhere] },
  20059: { res: i8, msg: text, hero_id: i32 },
  20060: { res: i8, msg: text, hero_id: i32 },
  20061: result,
  20062: result,
  20063: {
    horse_book_list: [{
      handbood_id: i32,
      /** 0 incomplete, 1 ready to be activated, otherwise activated. */
      status: i8,
      /** The two mounts of the entry, each once the player has collected it. */
      horse_id: i32,
      horse_id2: i32,
    }],
  },
  20064: result,
  20065: { res: i8, msg: text, hero_id: i32 },
  /** Floors passed in the camp towers, on which some attributes of seals depend. */
  20066: { sum_pass_fb: i32 },
  20069: { res: i8, msg: text, lineup_list: [{ id: i32, /** Rewards claimed so far. */ count: i32 }] },
  20071: result,
  20072: { res: i8, msg: text, pos_talent_list: [godPower] },
  /** Why something about heroes was refused. */
  20099: { msg: text },
  31901: { res: i8, msg: text, destiny_lev: i32, /** The master level. */ destiny_big_lev: i32, hero_list: [{ hero_id: i32 }] },
  31902: { res: i8, msg: text, destiny_big_lev: i32 },
};
