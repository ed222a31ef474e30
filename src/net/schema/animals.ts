/** God animals and spirit animals. */
import { i16, i32, i8, type RecordOf, text, u8 } from './kinds.ts';
import { result } from './shapes.ts';

/**
 * One entry of a material list. 32010 and 32011 carry such entries as stage_material_list and
 * 32013 as material_list, so a field changed here changes all three answers.
 */
const spiritAnimalStageMaterial = { material_id: i32, value: i32 };
/**
 * Derived from the schema object above, so a field is added or retyped there and the type follows.
 */
export type SpiritAnimalStageMaterial = RecordOf<typeof spiritAnimalStageMaterial>;

/**
 * The whole body of 32011 and, wrapped in a list, of 32010: one reader can serve both. Neither has
 * a res or msg to check first.
 */
const spiritAnimalInfo = {
  base_id: i32,
  star: i8,
  star_lv: i8,
  wake_up: i8,
  stage: i16,
  stage_material_list: [spiritAnimalStageMaterial],
};
export type SpiritAnimalInfo = RecordOf<typeof spiritAnimalInfo>;

/**
 * An empty object is a request without fields. A number need not come back in the answers: 32023
 * and 32025 have no entry there.
 */
export const requests = {
  31301: {},
  31302: {},
  31303: { id: i32 },
  31304: { id: i32 },
  31305: { list: [{ id: i32 }] },
  31306: { id: i32 },
  31307: { id: i32, pos: i32 },
  31308: { id: i32 },
  31309: { id: i32 },
  31401: {},
  31402: { type: u8, times: u8 },
  32010: {},
  32011: { base_id: i32 },
  32012: { base_id: i32 },
  32013: { base_id: i32, feed_type: i8, material_id: i32 },
  32014: { base_id: i32 },
  32015: {},
  32016: { base_id: i32 },
  32017: {},
  32018: { type: i8, base_id: i32, pos: i8 },
  32019: {},
  32020: {},
  32021: { home_lv: i8 },
  32022: {},
  32023: { type: i8 },
  32024: {},
  32025: { term_id: i8 },
};

/**
 * Some answers repeat only part of a larger one. 31402 brings the three counters of 31401 again,
 * but not active; 32012 brings star and star_lv of an animal, 32013 its stage and materials, each
 * with the base_id to find it by. 32018 returns type alone, without the base_id and pos that were
 * sent.
 */
export const answers = {
  31301: { list: [{ id: i32, pos: i32 }] },
  31302: { handbook_list: [{ handbood_id: i32, status: i8, god_animal_1: i32, god_animal_2: i32 }] },
  31303: { res: i8, msg: text, id: i32 },
  31304: { res: i8, msg: text, id: i32, lev: i16 },
  31305: result,
  31306: result,
  31307: result,
  31308: result,
  31309: result,
  31401: { left_free_times: i32, next_free_time: i32, left_buy_times: i32, active: i8 },
  31402: { res: i8, msg: text, left_free_times: i32, next_free_time: i32, left_buy_times: i32, item_list: [{ base_id: i32 }] },
  32010: { spirit_animal_list: [spiritAnimalInfo] },
  32011: spiritAnimalInfo,
  32012: { res: i8, msg: text, base_id: i32, star: i8, star_lv: i8 },
  32013: { res: i8, msg: text, base_id: i32, stage: i16, material_list: [spiritAnimalStageMaterial] },
  32014: { res: i8, msg: text, base_id: i32 },
  32015: { ids: [{ base_id: i32, star: i8 }] },
  32016: { res: i8, msg: text, base_id: i32, star: i8 },
  32017: { list: [{ pos: i8, base_id: i32 }] },
  32018: { res: i8, msg: text, type: i8 },
  32019: {
    home_lv: i8,
    last_time: i32,
    home_lv_list: [{ home_lv: i8 }],
    enclosure_list: [{
      type: i8,
      lv: i32,
      list: [{ base_id: i32, num: i32, bind: i8 }],
      type_remain_list: [{ id: i8, sec: i32 }],
    }],
  },
  32020: { res: i8, msg: text, home_lv: i8 },
  32021: { res: i8, msg: text, home_lv: i8 },
  32022: result,
  32024: { reiki_val: i32, list: [{ term_id: i8, is_buy: i8, general_ids: [{ id: i32 }], advanced_ids: [{ id: i32 }] }] },
};
