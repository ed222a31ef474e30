/** The rows of the tables of spirit animals. Costs and rewards are texts such as "3600002,0,30". Rows hold totals: only the present one counts. */
import type { AttributeMap } from '../../../core/role/AttrNameConst.ts';
import type { MaterialKey } from './SpiritAnimalConst.ts';

/** A step: of a star, or, with both at 0, the animal as it has just been activated. The next one has the id that follows. */
export interface AnimalStarRow {
  id: number;
  base_id: number;
  star: number;
  star_lv: number;
  name: string;
  /** What it costs to get there, the animal's pieces first. */
  loss: string[];
  attr: AttributeMap;
}

/** By animal. */
export interface AnimalAwakeRow {
  /** Here it has to be awakened before it can go on, and then goes on to there. */
  wake_up_star: number;
  star_limit: number;
  loss: string[];
}

/** What a star brings: a level of the skill, or something else. */
export interface AnimalSkillRow {
  id: number;
  base_id: number;
  star: number;
  /** Only levels of the skill have these two. */
  skill_lv?: number;
  performance?: number;
  name: string;
  /** What the skill does, and what it does once the animal is awakened. */
  skill_desc: string;
  wake_up_skill_desc: string;
  /** The same in numbers: each who is struck loses so many percent of the attack. */
  hurt?: number;
  wake_hurt?: number;
}

/**
 * A stage. Of each material it names the item, how much of it was ever fed by the time that the stage is reached, and what each unit
 * of it gives.
 */
export type AnimalStageRow = {
  base_id: number;
  stage: number;
  stage_attr: AttributeMap;
} & Record<`${MaterialKey}_base` | `${MaterialKey}_limit`, number> & Record<`${MaterialKey}_attr`, AttributeMap>;

export interface AnimalBookRow {
  base_id: number;
  star: number;
  name: string;
  attr: AttributeMap;
  /** By so many ten-thousandths it raises what all entries of the handbook give. */
  all_rate: number;
}

/** A place for a deployed animal, and what opens it. */
export interface AnimalPlaceRow {
  pos: number;
  lv: number;
  wake_up_num: number;
  desc: string;
}

export interface GardenRow {
  home_lv: number;
  role_lv: number;
  loss: string[];
  reward: string[];
  /** So many seconds' produce finds room. */
  time_limit: number;
}

/** An enclosure at a level: up to two products, and how many seconds one of each takes. */
export interface EnclosureRow {
  type: number;
  enclosure_lv: number;
  name: string;
  items_one: string[];
  time_one: number;
  items_two: string[];
  time_two: number;
  /** What it adds to the points of the pass. */
  current_reiki: number;
  lv_reward: string[];
  /** Who guards this level, how strong they are, and the garden's level that it asks for. */
  unit_id: number;
  home_lv: number;
  fight_num: number;
}

export interface GardenTermRow {
  term_id: number;
  name: string;
  charge_id: number;
}

export interface GardenRewardRow {
  id: number;
  term_id: number;
  /** The points that it takes. */
  num: number;
  general_award: string[];
  advanced_award: string[];
}
