/*
 * Looks up rows of the configuration tables by id, by several columns together, or as groups. Each
 * lookup starts at one typed accessor, which yields an empty table where there is none, so a miss
 * ends as undefined or an empty list instead of an exception. Lookups by several columns build
 * their key with marriageLine. The only state held here is the summed rewards of each term.
 */
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { groupedBy, keyedBy, marriageLine } from '../../../core/utils/data.ts';
import { together } from '../../goals/passes/steps.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import type {
  AnimalAwakeRow, AnimalBookRow, AnimalPlaceRow, AnimalSkillRow, AnimalStageRow, AnimalStarRow, EnclosureRow, GardenRewardRow, GardenRow, GardenTermRow,
} from './rows.ts';

type Sheet<Row> = Record<string, Row>;

/**
 * Ties the name of each table to the type of its rows. The accessor below takes its result type
 * from here, so a new table needs an entry before it can be read.
 */
interface Sheets {
  spiritAnimalUpStarData: AnimalStarRow;
  spiritAnimalAwakeData: AnimalAwakeRow;
  spiritAnimalSkillData: AnimalSkillRow;
  spiritAnimalUpStageData: AnimalStageRow;
  spiritAnimalBookData: AnimalBookRow;
  spiritAnimalDeployData: AnimalPlaceRow;
  spiritAnimalHomeData: GardenRow;
  spiritAnimalProduceData: EnclosureRow;
  spiritAnimalZlTermData: GardenTermRow;
  spiritAnimalZlRewardData: GardenRewardRow;
}

/** The tables of spirit animals, their garden and its battle pass. What the player owns, `SpiritAnimalCtrl` knows. */
export class SpiritAnimalModel extends ModelBase {
  /** By term: all that it can bring. */
  private readonly m_spiritAnimalZlAdvRewardList: Record<number, RewardVo[] | undefined> = {};

  private sheet<Name extends keyof Sheets>(name: Name): Sheet<Sheets[Name]> {
    // One shared empty object stands in for whichever table is absent, so callers must not write
    // into what they get.
    return this.gConfData('spirit_animal_data_json', name) ?? noRows;
  }

  // ---- stars

  getSpiritAnimalUpStarVo(id: number): AnimalStarRow | undefined {
    return this.sheet('spiritAnimalUpStarData')[id];
  }
  getSpiritAnimalUpStarVoBy_BaseId_Star_Star_lv(baseId: number, star: number, starLv: number): AnimalStarRow | undefined {
    // The values must come in the same order as the column names: base_id, star, star_lv. Swapped
    // numbers would still form a key, but that of another row or of none.
    return keyedBy(this.sheet('spiritAnimalUpStarData'), 'base_id', 'star', 'star_lv')[marriageLine(baseId, star, starLv)];
  }
  getSpiritAnimalUpStarArrVoBy_BaseId_Star(baseId: number, star: number): AnimalStarRow[] | undefined {
    return groupedBy(this.sheet('spiritAnimalUpStarData'), 'base_id', 'star')[marriageLine(baseId, star)];
  }
  /** All animals that there are, each as it is when it has just been activated. */
  getSpiritAnimalUpStarAllZeroArr(): AnimalStarRow[] {
    // Grouped by star and step without the animal, so the group of 0 and 0 holds the starting rows
    // of different animals.
    return groupedBy(this.sheet('spiritAnimalUpStarData'), 'star', 'star_lv')[marriageLine(0, 0)] ?? [];
  }

  getSpiritAnimalAwakeDataVo(baseId: number): AnimalAwakeRow | undefined {
    return this.sheet('spiritAnimalAwakeData')[baseId];
  }

  getSpiritAnimalSkillDataVoBy_BaseId_Star(baseId: number, star: number): AnimalSkillRow | undefined {
    return keyedBy(this.sheet('spiritAnimalSkillData'), 'base_id', 'star')[marriageLine(baseId, star)];
  }
  getSpiritAnimalSkillDataVoBy_BaseId_SkillLv(baseId: number, skillLv: number): AnimalSkillRow | undefined {
    // Several rows can share a skill level; the last of them in the order of the table wins.
    return this.getSpiritAnimalSkillDataVoBaseIdArr(baseId)?.findLast(row => row.skill_lv === skillLv);
  }
  getSpiritAnimalSkillDataVoBaseIdArr(baseId: number): AnimalSkillRow[] | undefined {
    return groupedBy(this.sheet('spiritAnimalSkillData'), 'base_id')[baseId];
  }
  /** The level of the skill that an animal has with so many stars. */
  getSpiritAnimalSkillDataMinSkillCofVo(baseId: number, star: number): AnimalSkillRow | undefined {
    // Rests on the rows of an animal standing in ascending order of stars, as the last match is
    // taken, not the highest. With marked rows at 0, 5 and 10 stars, an animal with 7 would get
    // the one at 5. Rows without performance are passed over.
    return this.getSpiritAnimalSkillDataVoBaseIdArr(baseId)?.findLast(row => row.performance && row.star <= star);
  }

  // ---- stages, and the handbook

  getSpiritAnimalUpStageDataVoBy_BaseId_Stage(baseId: number, stage: number): AnimalStageRow | undefined {
    return keyedBy(this.sheet('spiritAnimalUpStageData'), 'base_id', 'stage')[marriageLine(baseId, stage)];
  }
  getSpiritAnimalUpStageDataVoBaseIdArr(baseId: number): AnimalStageRow[] | undefined {
    return groupedBy(this.sheet('spiritAnimalUpStageData'), 'base_id')[baseId];
  }

  getSpiritAnimalBookDataVo_BaseId_star(baseId: number, star: number): AnimalBookRow | undefined {
    return keyedBy(this.sheet('spiritAnimalBookData'), 'base_id', 'star')[marriageLine(baseId, star)];
  }
  getSpiritAnimalBookAllZeroArr(): AnimalBookRow[] {
    // With a single column the group's key is the plain value, so 0 finds the rows at no stars.
    return groupedBy(this.sheet('spiritAnimalBookData'), 'star')[0] ?? [];
  }
  getSpiritAnimalBookDataVoBaseIdArr(baseId: number): AnimalBookRow[] | undefined {
    return groupedBy(this.sheet('spiritAnimalBookData'), 'base_id')[baseId];
  }

  // ---- places

  getSpiritAnimalDeployDataConfig(): Sheet<AnimalPlaceRow> {
    return this.sheet('spiritAnimalDeployData');
  }
  getSpiritAnimalDeployDataVo(pos: number): AnimalPlaceRow | undefined {
    return this.getSpiritAnimalDeployDataConfig()[pos];
  }

  // ---- the garden

  getSpiritAnimalHomeCfgByLv(level: number): GardenRow | undefined {
    return keyedBy(this.sheet('spiritAnimalHomeData'), 'home_lv')[level];
  }
  getSpiritAnimalHomeList(): GardenRow[] {
    return Object.values(this.sheet('spiritAnimalHomeData'));
  }
  getSpiritAnimalHomeMaxLev(): number {
    // The leading 0 is the answer for an empty table; Math.max without arguments would give
    // -Infinity.
    return Math.max(0, ...this.getSpiritAnimalHomeList().map(row => row.home_lv));
  }

  getSpiritAnimalProduceCofById(type: number, level: number): EnclosureRow | undefined {
    return keyedBy(this.sheet('spiritAnimalProduceData'), 'type', 'enclosure_lv')[marriageLine(type, level)];
  }
  /** The kinds of enclosures. */
  getProduceTypeArr(): number[] {
    // The table has rows per kind and level, so each kind is reduced to one entry, in the order of
    // its first row.
    return [...new Set(Object.values(this.sheet('spiritAnimalProduceData')).map(({ type }) => type))];
  }

  // ---- its battle pass

  getSpiritAnimalZlTermCfg(termId: number): GardenTermRow | undefined {
    return this.sheet('spiritAnimalZlTermData')[termId];
  }
  getSAZlTermList(): GardenTermRow[] {
    return Object.values(this.sheet('spiritAnimalZlTermData'));
  }
  getSpiritAnimalZlRewardConfig(): Sheet<GardenRewardRow> {
    return this.sheet('spiritAnimalZlRewardData');
  }
  getSAZlRewardConfigById(id: number): GardenRewardRow | undefined {
    return this.getSpiritAnimalZlRewardConfig()[id];
  }
  getSAZlRewardConfigByTermId(termId: number): GardenRewardRow[] | undefined {
    return groupedBy(this.sheet('spiritAnimalZlRewardData'), 'term_id')[termId];
  }
  /** All that a term can bring. */
  getTermAllAdvRewardListByTermId(termId: number): RewardVo[] {
    const rows = this.getSAZlRewardConfigByTermId(termId) ?? [];
    // Free and paid rewards go in together. The first result for a term is kept, even an empty
    // one, so the tables must be there before anyone asks. Later calls get the same array, which
    // callers must therefore leave unchanged.
    return this.m_spiritAnimalZlAdvRewardList[termId] ??= together(rows.flatMap(row => [...row.general_award, ...row.advanced_award]));
  }
}

/**
 * Declared below the class, which works because it is read only when a method runs, after the
 * module has loaded.
 */
const noRows = {};
