/** Spirit animals, and their garden. */
import { i16, i32, i8, type RecordOf, text } from '../kinds.ts';
import { result } from '../shapes.ts';

/** How much of a material an animal was fed towards its next stage. */
const spiritAnimalStageMaterial = { material_id: i32, value: i32 };
export type SpiritAnimalStageMaterial = RecordOf<typeof spiritAnimalStageMaterial>;

/** A spirit animal that the player owns. */
const spiritAnimalInfo = {
  base_id: i32,
  star: i8,
  /** The level within the star. */
  star_lv: i8,
  /** Not 0: awakened. */
  wake_up: i8,
  stage: i16,
  stage_material_list: [spiritAnimalStageMaterial],
};
export type SpiritAnimalInfo = RecordOf<typeof spiritAnimalInfo>;

export const requests = {
  /** All animals of the player. */
  32010: {},
  /** One animal afresh. */
  32011: { base_id: i32 },
  /** Activates an animal, or raises its star by a level. */
  32012: { base_id: i32 },
  /** Feeds it towards its next stage. */
  32013: { base_id: i32, /** 0 one unit, 1 all there are. */ feed_type: i8, material_id: i32 },
  /** Awakens it. */
  32014: { base_id: i32 },
  /** The handbook. */
  32015: {},
  /** Activates an animal in the handbook, or raises its star there. */
  32016: { base_id: i32 },
  /** Which animal is deployed where. */
  32017: {},
  32018: { /** 0 deploys, 1 withdraws. */ type: i8, base_id: i32, pos: i8 },
  /** The garden and its enclosures. */
  32019: {},
  /** Raises the level of the garden. */
  32020: {},
  /** Claims the reward of a garden level. */
  32021: { home_lv: i8 },
  /** Collects the produce. */
  32022: {},
  /** The enclosure for which the player is about to fight. */
  32023: { type: i8 },
  /** The battle pass. */
  32024: {},
  /** Claims all that can be claimed in a term of the battle pass. */
  32025: { term_id: i8 },
};

export const answers = {
  32010: { spirit_animal_list: [spiritAnimalInfo] },
  32011: spiritAnimalInfo,
  /** `star` and `star_lv` are both 0 when the animal was activated. */
  32012: { res: i8, msg: text, base_id: i32, star: i8, star_lv: i8 },
  32013: { res: i8, msg: text, base_id: i32, stage: i16, material_list: [spiritAnimalStageMaterial] },
  32014: { res: i8, msg: text, base_id: i32 },
  32015: { ids: [{ base_id: i32, star: i8 }] },
  32016: { res: i8, msg: text, base_id: i32, star: i8 },
  32017: { list: [{ pos: i8, base_id: i32 }] },
  32018: { res: i8, msg: text, type: i8 },
  32019: {
    home_lv: i8,
    /** When the produce was last reckoned, in seconds. */
    last_time: i32,
    /** The garden levels whose reward was claimed. */
    home_lv_list: [{ home_lv: i8 }],
    enclosure_list: [{
      type: i8,
      lv: i32,
      /** Produce that waits to be collected. */
      list: [{ base_id: i32, num: i32, bind: i8 }],
      /** How long each product had been growing at `last_time`. */
      type_remain_list: [{ id: i8, sec: i32 }],
    }],
  },
  32020: { res: i8, msg: text, home_lv: i8 },
  32021: { res: i8, msg: text, home_lv: i8 },
  32022: result,
  32024: {
    /** The spirit energy that was collected. */
    reiki_val: i32,
    list: [{
      term_id: i8,
      /** Not 0: the advanced rewards are bought. */
      is_buy: i8,
      /** The rewards that were claimed. */
      general_ids: [{ id: i32 }],
      advanced_ids: [{ id: i32 }],
    }],
  },
};
