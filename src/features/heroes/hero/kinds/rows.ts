/** What the tables of heroes tell: who they are, and how they grow. */
import type { AttributeMap } from '../../../../core/role/AttrNameConst.ts';

/** What a hero is, whatever its level. */
export interface HeroBaseRow {
  name: string;
  /** The faction. */
  realm: number;
  /** 1 output, 2 control, 3 tank, 4 support. */
  career: number;
  /** What it is good at, in a few words; some are good at two things. */
  position: string;
  position2?: string;
  /** 1 to 4; that of demons is 9. */
  quality: number;
  /** The stars and the stage with which it comes, and the most stars that it can have. */
  star: number;
  stage: number;
  max_star: number;
  /** 1: too precious to be given up unasked. */
  is_core: number;
  /** 1: the handbook lists it. */
  manual: number;
  /** Who stands by it: a row of `heroResonance`. */
  group: number;
  /** What its first entry in the handbook earns. */
  guide_reward: { label: string; num: number }[];
  normal_skill: number;
  anger_skill: number;
  /** All that it can have: what only talents bring begins at 0. */
  attr: AttributeMap;
  /** Of demons, who stand in the campaign and join nobody: the hero whose attributes and talents they have. */
  like?: number;
  /** How it looks and what it does in the idle campaign. */
  hangup_modelId?: number;
  hangup_skill?: number;
}

/** A cost: a currency by its label, or an item. */
export interface Cost {
  label: string;
  base_id?: number;
  num: number;
}

/** All that a career has gained by a level. */
export interface LevelRow {
  /** What the next level costs; empty at the last. */
  loss: Cost[] | '';
  attr: AttributeMap;
  /** What all levels up to here have cost. */
  return: string[] | '';
}

export interface StageRow {
  /** The highest level at this stage, and the level that the next one takes. */
  lev_limit: number;
  need_lev: number;
}

/** All that a career has gained by a stage. */
export interface CareerStageRow extends LevelRow {
  career: number;
  stage: number;
}

/** A star of a faction's heroes. */
export interface StarRow {
  star: number;
  realm: number;
  /** The highest level with so many stars. */
  lv_limit: number;
  /** The heroes that the next star takes: "{self,1},{realm_rand,5,2}". */
  loss: string;
  item_loss: string[] | '';
  /** What a hero with so many stars leaves when it is broken down, and how many copies of itself. */
  decompose: string[];
  decompose_get_self?: { self: number };
  /** What it costs to go back from there to the first stars. */
  decompose_loss?: string[];
}

/** What a career has gained by a star; the rates, in ten-thousandths, raise everything else. */
export interface CareerStarRow {
  career: number;
  star: number;
  attr: AttributeMap;
  hp: number;
  dmg: number;
  phy_def: number;
  spell_def: number;
}

/** One of the four steps from a high star to the next. */
export interface SuperStarRow extends Omit<StarRow, 'lv_limit'> {
  star_stage: number;
  attr: AttributeMap;
}

/** Heroes who help each other when they fight together: one or two, "id,id". */
export interface ResonanceRow {
  group_name: string;
  group_hero: string;
  buff_desc: string;
  attr: AttributeMap;
}

/** What all heroes of a team gain by their factions. */
export interface HaloRow {
  id: number;
  name: string;
  /** Which factions it takes. */
  desc: string;
  buff_desc: string;
  attr: AttributeMap;
}

/** A line-up that the handbook recommends. */
export interface StrategyRow {
  id: number;
  name: string;
  desc_highlights: string;
  desc: string;
  /** Its heroes: "id,id". */
  array: string;
  /** A reward for each of them, in the order of claiming. */
  reward: string[];
}

/** What a kind of hero is like; its columns `bat_1`, `bat_2` … each tell of a team: "title;id,name|id,name;why". */
export interface AdviceRow {
  hero_loc: string;
  hero_fea: string;
  [team: `bat_${number}`]: string | undefined;
}

export interface TalentRow {
  level: number;
  dec: string;
  /** How it reads once the hero is awakened, where that changes it. */
  wake_dec?: string;
  /** 1: it shows in battles, and has a mark. */
  performance?: number;
  /** All that the talents up to this one give. */
  attr: AttributeMap;
}

/** The talent that a stage or a star opens. */
export interface TalentLevelRow {
  stage: number;
  level: number;
}

/** A look that a hero can wear; its own is number 0. */
export interface SkinRow {
  hero_id: number;
  skin_id: number;
  item_id: number;
  /** 0: for good. */
  time: number;
  name: string;
  title_name: string;
  /** What it does for the heroes who can wear it, as long as the player has it. */
  att_txt: string;
  attr?: AttributeMap;
  /** Where it comes from, if not from the shop: a row of the ways to items. */
  link?: string;
}

/** A master level of destiny, and what it gives to all heroes. */
export interface DestinyRow {
  lv: number;
  /** The level that the six best have to reach together. */
  need_all_hero_lv: number;
  attr: AttributeMap;
}

/** A place for a god power: from which star it is open, and the talents that it offers, as "[id,id]". */
export interface GodPowerRow {
  pos: number;
  star: number;
  talent_ids: string;
}
