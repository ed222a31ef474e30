import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** Texts such as "1000160,0,2": an item, whether it's bound, and how many. */
type Rewards = string[];
/** Values by the attributes' ids. */
type Attributes = Record<number, number>;

export interface BaseRow {
  name: string;
  /** What it does in battle, in a few words. */
  position: string;
  max_lev: number;
  base_attr: Attributes;
  /** What a rebirth returns for the kind; the star's `num` multiplies it. */
  return: Rewards;
  /** What it's broken down into. */
  soul_score: Rewards;
  modelId: number;
}

export interface PairRow {
  god_animal_id1: number;
  god_animal_id2: number;
  title: string;
  attr: Attributes;
  power: number;
}

/** All that a level adds in sum, and what the next one costs; `item_cost` is "" at the last one. */
export interface LevelRow {
  attr: Attributes;
  item_cost: Rewards | '';
  return: Rewards;
}

export interface StarRow {
  /** What it adds to all attributes, in ten-thousandths. */
  attr_per: number;
  /** So many copies of itself for the next star: "{self,2}". */
  loss: string;
  item_loss: Rewards;
  num: number;
  return: Rewards;
}

export interface SkillRow {
  skill_id: number;
  skill_desc: string;
  star: number;
}

export interface ModelRow {
  filePath: string;
  /** Effects that play as it stands: "1000237;1000238". */
  stand_eff: string;
}

/** What draws of a type cost, an item or 仙玉, and how many of these a day allows. */
export interface DrawCostRow {
  type: number;
  single_item_loss: Rewards;
  single_gold_loss: Rewards;
  multi_item_loss: Rewards;
  multi_gold_loss: Rewards;
  gold_times: number;
}

/** A line of the odds, as players read it. */
export interface ChanceRow {
  id: number;
  type: number;
  award_type: number;
  award_title: string;
  item_id: number;
  number: number;
  prob: string;
}

type Sheet<Row> = Record<string, Row | undefined>;

/** What god animals are and how they grow, and what their draw brings. */
export class GAModel extends ModelBase {
  private sheet<Row>(key: number): Sheet<Row> | undefined {
    return this.gConfData('god_animal_data_json', key);
  }

  getBaseInfo(): Sheet<BaseRow> | undefined {
    return this.sheet(1);
  }
  getHbookInfo(): Sheet<PairRow> | undefined {
    return this.sheet(2);
  }
  getLvUpCfg(): Sheet<LevelRow> | undefined {
    return this.sheet(3);
  }
  getStUpCfg(): Sheet<StarRow> | undefined {
    return this.sheet(4);
  }
  getPosCfg(): Sheet<{ role_lv: number }> | undefined {
    return this.sheet(5);
  }
  getSkillCfg(): Sheet<SkillRow> | undefined {
    return this.sheet(6);
  }
  getGodAnimalModelConfig(): Sheet<ModelRow> | undefined {
    return this.sheet(7);
  }
  getGodAnimalModelInfo(baseId: number): ModelRow | undefined {
    return this.getGodAnimalModelConfig()?.[this.getBaseInfo()?.[baseId]?.modelId ?? 0];
  }

  // ---- the draw

  private drawSheet<Row>(key: number): Row[] {
    return Object.values(this.gConfData<Record<string, Row>>('search_artifact_data_json', key) ?? {});
  }

  getGodAnimalLottoLossConfig(type: number): DrawCostRow | undefined {
    return this.drawSheet<DrawCostRow>(1).find(row => row.type === type);
  }

  /** The odds of a type of draw, the best first. */
  getProbabilityListByType(type: number): ChanceRow[] {
    return this.drawSheet<ChanceRow>(4).filter(row => row.type === type).sort((one, other) => one.id - other.id);
  }
  getProbabilityListByTypeAndSign(type: number, awardType: number): ChanceRow[] {
    return this.getProbabilityListByType(type).filter(row => row.award_type === awardType);
  }
}
